/*
 * Puts the whole contract list screen together around one shared store. The kind of list, the
 * filter, the search text and the flags of two dialogs live in `listContractStore`; the header,
 * tabs and chips read them as props and report back through callbacks that call the store, and as
 * an observer the screen redraws when they change. Only the header height and the contract whose
 * menu is open are kept here. Opening a row stores the contract first and then navigates, and a
 * new contract goes from the template dialog through the edit store to the edit screen.
 */
import { useFocusEffect, useIsFocused, useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useCallback, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { LoadingView } from '@/components/dialogs/Loading'
import { useKeyboard } from '@/components/layout/useKeyboard'
import { AppColors, ListContractType, RouterName } from '@/core/constants'
import { busy } from '@/core/dialogs'
import { translate } from '@/core/i18n'
import { useStore } from '@/core/storeContext'
import { showToastError } from '@/core/toasts'
import { logError } from '@/platform/monitoring'
import { ContractMenuBottomSheet } from '@/screens/contractList/ContractMenuBottomSheet'
import { ContractRows } from '@/screens/contractList/ContractRows'
import { CreateButton } from '@/screens/contractList/CreateButton'
import { CurrentFilter } from '@/screens/contractList/CurrentFilter'
import { ListContractHeader } from '@/screens/contractList/ListContractHeader'
import { ListContractTabBar } from '@/screens/contractList/ListContractTabBar'
import { ModalFilterContract, withStatus } from '@/screens/contractList/ModalFilterContract'
import { ModalTemplateContract } from '@/screens/contractList/ModalTemplateContract'
import { rowMenu } from '@/screens/contractList/rowMenu'
import { TabBarContractStatus } from '@/screens/contractList/TabBarContractStatus'
import { useOpenedList } from '@/screens/contractList/useOpenedList'
import type { Template } from '@/stores/contractList/templates'
import type { Contract } from '@/stores/contractList/types'

/** The lists of contracts: on the home tab, and opened by the dashboard on top of it. */
export const ListContract = observer(() => {
  const store = useStore()
  const { listContractStore: list, loginStore } = store
  const navigation = useNavigation()
  const { isFromMainDashboard, firstDates } = useOpenedList(list)
  // 70 serves until the header reports its real height, which limits how tall the filter dialog
  // may grow.
  const [appbarHeight, setAppbarHeight] = useState(70)
  // Both the contract whose menu is open and the sign that the menu shows: undefined means closed.
  const [menuOf, setMenuOf] = useState<Contract>()
  const keyboardHeight = useKeyboard()
  // The home tab stays below the lists that are opened on top of it: their dialogs are not its own.
  const isInFront = useIsFocused()
  // A message may lead away while the menu is open: back in the list, nothing would tell whose menu it is.
  useFocusEffect(useCallback(() => () => setMenuOf(undefined), []))
  const { listType, listStatus, filter, value, currentFilterItems } = list

  // Where no filter is offered, the header gets no filter button and `chips` stays empty, so the
  // rows are also told that no filter is set.
  const isFilterOffered = listType !== ListContractType.SHARED_FROM_PARTNER && !list.hasLimitContractPermission
  const chips = isFilterOffered ? currentFilterItems : []
  // Both conditions must hold: the user's own created contracts are listed and permission 12 is
  // present. The rows and the button itself share this one answer, so they can't disagree.
  const hasCreateButton = listType === ListContractType.MY_CREATED_CONTRACT && loginStore.permissions.includes(12)

  // Memoised, so that the rows get the same function until the store or the navigation object
  // changes.
  const openContract = useCallback(
    (contract: Contract) => {
      // The route is given no parameters, so the store must hold the contract before the detail
      // screen opens.
      list.setSelectedContract(contract)
      navigation.navigate(RouterName.DETAIL_CONTRACT)
    },
    [list, navigation],
  )
  // Runs once a template has been opened. The template dialog is closed first, so a failure leaves
  // the user on the list with a toast, not back in the dialog.
  const editNewContract = async (template: Template, templateDetail: object) => {
    list.setShowModalTemplate(false)
    try {
      await busy(() => store.editContractStrore.setSelectedContract({}, {}, template, templateDetail))
      // Loading takes a while, and the user may have left the list by then. Whoever is elsewhere
      // is not pulled into the editor.
      if (navigation.isFocused()) navigation.navigate('EditContract')
    } catch (error) {
      logError(error, 'New contract')
      showToastError(translate('errors.errorAll'))
    }
  }

  // With no status in the filter, the first of `listStatus` is shown as selected, and a chip whose
  // status is null is sent on as 0. The keyboard height is a margin under the rows, so that they
  // and the create button stay above the keys.
  return (
    <View style={styles.screen}>
      <ListContractHeader
        titleTx={isFromMainDashboard ? 'tabNavigation.managementDocuments' : 'tabNavigation.documents'}
        value={value}
        onSearch={list.searchContract}
        isShowFilter={list.isShowFilter}
        onFilterPress={isFilterOffered ? () => list.setIsShowFilter(true) : undefined}
        onBackPress={isFromMainDashboard ? navigation.goBack : undefined}
        onLayout={({ nativeEvent }) => setAppbarHeight(nativeEvent.layout.height)}
      />
      <ListContractTabBar isFromMainDashboard={isFromMainDashboard} />
      <TabBarContractStatus
        chips={list.chips}
        status={filter.status ?? listStatus[0]?.status}
        onSelect={(status) => void list.setFilterThenRefreshContractList(withStatus(status ?? 0))}
      />
      <CurrentFilter
        currentFilterItems={chips}
        onClear={(changes) => void list.setFilterThenRefreshContractList(changes)}
      />
      <View style={[styles.fill, { marginBottom: keyboardHeight }]}>
        <ContractRows
          hasFilter={chips.length > 0}
          hasCreateButton={hasCreateButton}
          onPressItem={openContract}
          onPressMenu={setMenuOf}
        />
        {hasCreateButton && <CreateButton />}
      </View>
      {list.isLoadingSign && <Busy />}
      <ContractMenuBottomSheet
        isVisible={!!menuOf}
        onClose={() => setMenuOf(undefined)}
        menuItems={
          menuOf &&
          rowMenu(menuOf, listType, true).map((entry) => ({
            ...entry,
            // The refresh names the list type of this render, which is the list the menu was
            // opened from unless a later render replaced the handler.
            onPress: () => entry.run(store, { contract: menuOf, onSuccess: () => list.compRefreshWaitSign(listType) }),
          }))
        }
      />
      {isInFront && list.isShowFilter && (
        <ModalFilterContract
          listType={listType}
          listStatus={listStatus}
          filter={filter}
          firstDates={firstDates}
          appbarHeight={appbarHeight}
          onClose={() => list.setIsShowFilter(false)}
          onApply={(changes) => void list.setFilterThenRefreshContractList(changes)}
        />
      )}
      {isInFront && list.isShowModalTemplate && (
        <ModalTemplateContract
          cancelCallback={() => list.setShowModalTemplate(false)}
          confirmCallBack={editNewContract}
        />
      )}
    </View>
  )
})

/** Only a slow answer dims the screen, and whoever has tapped the wrong list need not wait for it. */
const Busy = () => {
  // Starts false on each mount, and the screen mounts this only while `isLoadingSign` is set, so
  // each loading gets its own wait.
  const [isSlow, setSlow] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setSlow(true), 300)
    // An answer after 200 ms unmounts this before the 300 ms are over; the timer is cleared and no
    // dimming flashes up. After 900 ms the view has been visible for about 600.
    return () => clearTimeout(timer)
  }, [])
  return (
    isSlow && (
      <View style={StyleSheet.absoluteFill} pointerEvents="none">
        <LoadingView />
      </View>
    )
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.color_F4F4F4 },
  fill: { flex: 1 },
})
