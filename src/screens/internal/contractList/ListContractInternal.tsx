/*
 * Shows the open document list with its search, tabs, status chips, selection and row menus, and
 * leads on to reading or signing. What is listed and chosen lives in listContractStoreInternal,
 * which the smaller components read by themselves; the screen keeps only the open menu and the
 * keyboard height. A tapped row becomes the store's selected contract before the detail screen
 * opens. The sign button takes a single document through the detail store to signing and hands
 * several to the batch screen.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useCallback, useEffect, useState, type ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/basics/Button'
import { CommonCheckBox } from '@/components/basics/CommonCheckBox'
import { Text } from '@/components/basics/Text'
import { PagedRows } from '@/components/layout/PagedRows'
import { useKeyboard } from '@/components/layout/useKeyboard'
import { texts } from '@/components/styles/texts'
import { AppColors, ContractStatusNew, ListContractType, RouterName } from '@/core/constants'
import { busy } from '@/core/dialogs'
import { formatCurrency } from '@/core/format'
import { translate } from '@/core/i18n'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { ContractMenuBottomSheet } from '@/screens/contractList/ContractMenuBottomSheet'
import { ListContractHeader } from '@/screens/contractList/ListContractHeader'
import { RowPlaceholders } from '@/screens/contractList/RowPlaceholders'
import { TabBarContractStatus } from '@/screens/contractList/TabBarContractStatus'
import { TotalDigitalResult, TotalSearchResult } from '@/screens/contractList/TotalResults'
import { ContractCardInline } from '@/screens/internal/contractList/ContractCardInline'
import { ContractListItemInternal } from '@/screens/internal/contractList/ContractListItemInternal'
import type { DocumentRow } from '@/screens/internal/contractList/documentRow'
import { DocumentTabs } from '@/screens/internal/contractList/DocumentTabs'
import { ItemContractDigitization } from '@/screens/internal/contractList/ItemContractDigitization'
import { rowMenuInternal } from '@/screens/internal/contractList/rowMenuInternal'
import { DefaultMethodOffer } from '@/screens/internal/signing/DefaultMethodOffer'
import type { Contract } from '@/stores/contractList/types'

const { PENDING_CONTRACT, APPROVAL_WAITING_CONTRACT, KY_NHAY_CONTRACT, MY_RECEIVED_CONTRACT } = ListContractType
const { GRANTING_CONTRACT_NUMBERS, DIGITAL_CONTRACT } = ListContractType

/**
 * The row component by list type. Types missing here fall back to ContractCardInline, and the
 * undefined in the type reminds the compiler that they can be missing.
 */
const ROWS: Record<number, ComponentType<DocumentRow> | undefined> = {
  [PENDING_CONTRACT]: ContractListItemInternal,
  [APPROVAL_WAITING_CONTRACT]: ContractListItemInternal,
  [KY_NHAY_CONTRACT]: ContractListItemInternal,
  [MY_RECEIVED_CONTRACT]: ContractListItemInternal,
  [GRANTING_CONTRACT_NUMBERS]: ContractListItemInternal,
  [DIGITAL_CONTRACT]: ItemContractDigitization,
}

/** The documents of the internal edition: its lists, and the way to sign one document or many. */
export const ListContractInternal = observer(() => {
  const store = useStore()
  const { listContractStoreInternal: list, loginStore: user } = store
  const { listType, status, value, chips, isMyAuthorizationDocument } = list
  const navigation = useNavigation()
  const keyboardHeight = useKeyboard()
  const [menuOf, setMenuOf] = useState<Contract>()
  // A message may lead away while the menu is open: back in the list, nothing would tell whose menu it is.
  useFocusEffect(useCallback(() => () => setMenuOf(undefined), []))
  // Only a null status makes the screen open PENDING_CONTRACT at WAITING; otherwise it keeps the
  // list that the store already holds. React calls list.close on unmount without its receiver, so
  // close must not depend on how it is called.
  useEffect(() => {
    if (list.status === null) void list.comp(ContractStatusNew.WAITING, PENDING_CONTRACT)
    return list.close
  }, [list])
  // A message may have named another list for the document that it opened.
  useFocusEffect(
    useCallback(() => {
      // Asked on each focus, since the screen may stay mounted while another one covers it, and
      // the effect above would not run again then.
      if (list.isOutdated) void list.reopen()
    }, [list]),
  )

  const open = (contract: Contract) => {
    // The detail screen gets no parameter here, so the store has to know the contract before the
    // navigation.
    list.setSelectedContract(contract)
    navigation.navigate(list.isDigitalContract ? 'DetailContractDigitization' : RouterName.DETAIL_CONTRACT)
  }
  // A row asks only whether there are entries, the bottom sheet shows them. Both go through here,
  // so a menu button cannot lead to an empty menu by a difference in the rules.
  const entriesOf = (contract: Contract) => rowMenuInternal(contract, { listType, isMyAuthorizationDocument, user })
  // The header is shown for scans, for a search and where there are no chips. With chips and a
  // search text of blanks alone it is left out, because trim makes that text empty.
  const hasTotal = list.isDigitalContract || !!value.trim() || !chips.length
  // PagedRows below is keyed by the list type, so a change of list mounts it afresh and no scroll
  // position or other local state carries over.
  const Row = ROWS[listType] ?? ContractCardInline
  return (
    <View style={styles.screen}>
      <ListContractHeader titleTx="tabNavigation.documents" value={value} onSearch={list.searchContract} />
      <DocumentTabs />
      <TabBarContractStatus chips={chips} status={status} onSelect={(wanted) => void list.comp(wanted)} />
      <SelectionBar />
      <View style={[styles.fill, { marginBottom: keyboardHeight }]}>
        <PagedRows
          key={listType}
          list={list}
          header={hasTotal ? <Total /> : undefined}
          placeholder={<RowPlaceholders />}
          emptyTx={value.trim() ? 'listContract.noSearchResult' : 'listContract.noRecordsFound'}
          renderItem={(contract) => (
            <Row
              item={contract}
              listType={listType}
              hasMenu={entriesOf(contract).length > 0}
              onPressItem={open}
              onPressMenu={setMenuOf}
            />
          )}
          testID="contract-rows"
        />
        <SignButton />
      </View>
      <DefaultMethodOffer />
      <ContractMenuBottomSheet
        isVisible={!!menuOf}
        onClose={() => setMenuOf(undefined)}
        menuItems={
          menuOf &&
          entriesOf(menuOf).map((entry) => ({
            ...entry,
            onPress: () =>
              entry.run(store, {
                contract: menuOf,
                // The closure holds the list type from when the entry was tapped, the store the
                // present one. If the user has gone to another list before the action succeeds,
                // nothing is reloaded.
                onSuccess: () => (listType === list.listType ? list.comp() : undefined),
              }),
          }))
        }
      />
    </View>
  )
})

/** How many documents there are, where no chip tells it. */
const Total = observer(() => {
  const { listContractStoreInternal: list } = useStore()
  const total = String(formatCurrency(list.total))
  // Scans come first, so a search among them still shows their own figures and not the search
  // result.
  if (list.isDigitalContract) return <TotalDigitalResult info={list.InforCapacityContract} />
  if (list.value.trim()) return <TotalSearchResult total={total} keySearch={list.value.trim()} hasFilter={false} />
  return <Text text={`${translate('other.listFile')} (${total})`} style={texts.detail} />
})

/**
 * Ticks or unticks all rows. The bar stays away where the list allows no selection or has no rows,
 * and the count appears only once something is chosen.
 */
const SelectionBar = observer(() => {
  const { listContractStoreInternal: list } = useStore()
  const { canSelect, checkSelectAll, selected, dataSearch } = list
  if (!canSelect || !dataSearch.length) return null
  return (
    <View style={styles.selection}>
      <CommonCheckBox
        label={translate('addCustomer.selectedAll')}
        isChecked={checkSelectAll}
        onPress={() => list.setCheckSelectAll(!checkSelectAll)}
      />
      {selected.length > 0 && (
        <Text text={`${translate('addCustomer.selected')} ${formatCurrency(selected.length)}`} style={texts.detail} />
      )}
    </View>
  )
})

/** Leads on with the chosen documents: one is signed by itself, several in one go. */
const SignButton = observer(() => {
  const { listContractStoreInternal: list, detailContractStoreInternal: detail } = useStore()
  const navigation = useNavigation()
  const { selected, listType } = list
  if (!selected.length) return null
  const isMany = selected.length > 1
  const sign = async () => {
    // The batch screen gets the documents as a parameter; the selected contract and the detail
    // store stay as they are.
    if (isMany) return navigation.navigate(RouterName.LIST_SIGN_BATCH, { listContract: selected })
    const [document] = selected
    list.setSelectedContract(document)
    // Made before the wait and asked after it: signing must not open on a detail that was closed
    // in the meantime.
    const isOpen = detail.whileOpen()
    await busy(() => detail.comp())
    // Why it could not be read has been told.
    const isRefused = !detail.contract.id || detail.signersMissing === 'refused'
    // The focus is checked as well, because the user may have moved to another screen during the
    // wait and would be pulled away from it.
    if (!isOpen() || isRefused || !navigation.isFocused()) return
    // Somebody was faster, or the flow got lost: the document itself shows it.
    if (!detail.lead) return navigation.navigate(RouterName.DETAIL_CONTRACT)
    navigation.navigate(RouterName.SIGN_DOCUMENT, {
      isApproveDocument: false,
      hasCheckDefaultCertificate: true,
      signBatch: false,
    })
  }
  // Two documents in PENDING_CONTRACT give signBatch.btnSignBatch, a single one in another list
  // gives signBatch.btnFlashSign. All four combinations need a text.
  const verb = listType === PENDING_CONTRACT ? 'btnSign' : 'btnFlashSign'
  return (
    <View style={styles.sign}>
      <FilledButton
        label={translate(`signBatch.${verb}${isMany ? 'Batch' : ''}`)}
        onPressed={() => void sign()}
        testID="sign-selected"
      />
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.color_F4F4F4 },
  fill: { flex: 1 },
  selection: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: horizontalScale(16),
    paddingTop: verticalScale(12),
  },
  // Below the rows: over them it would hide the end of the last one.
  sign: { flexDirection: 'row', paddingHorizontal: horizontalScale(16), paddingVertical: verticalScale(12) },
})
