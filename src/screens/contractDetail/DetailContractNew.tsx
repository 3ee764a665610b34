import { useNavigation, useRoute } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { RetryView } from '@/components/basics/RetryView'
import { AttachmentSheet } from '@/components/documents/AttachmentSheet'
import { CircularProgress } from '@/components/documents/CircularProgress'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { TabBar } from '@/components/layout/TabBar'
import { AppColors, type RouteOf } from '@/core/constants'
import { translate } from '@/core/i18n'
import { closeContractActions } from '@/core/session'
import type { Store } from '@/core/store'
import { useStore } from '@/core/storeContext'
import { capitalizeFirst } from '@/core/text'
import { useEffectEvent } from '@/platform/useEffectEvent'
import { BottomBar } from '@/screens/contractDetail/BottomBar'
import { ContractInfo } from '@/screens/contractDetail/ContractInfo'
import { detailActions } from '@/screens/contractDetail/detailActions'
import { DocumentTab } from '@/screens/contractDetail/DocumentTab'

const DOCUMENT = 0
const INFORMATION = 1

const TABS = [
  { id: DOCUMENT, labelTx: 'detailContract.tabDetailSigned' },
  { id: INFORMATION, labelTx: 'detailContract.tabInfo' },
]

/** Reads the selected contract while the screen is there, another one too that a message selects meanwhile. */
const useOpenContract = ({ detailContractStore: detail, listContractStore }: Store) => {
  const { listType } = useRoute<RouteOf<'DetailContract'>>().params ?? {}
  // Each selection has its own.
  const { abortController } = detail
  useEffect(() => {
    // A message may have been opened over a dialog, which acts on another contract.
    closeContractActions()
    const isOpen = detail.whileOpen()
    void detail.comp()
    return () => {
      if (!isOpen()) return
      detail.cancelCompRequest()
      detail.setContractTerminations([])
      detail.setActiveTabIndex(DOCUMENT)
      detail.setIsFromNotificationScreen(false)
    }
  }, [detail, abortController])

  const restoreList = useEffectEvent(() => {
    if (listType !== undefined) listContractStore.setListType(listType)
  })
  useEffect(() => () => restoreList(), [])
}

/** The store asks to leave a contract that the user may not see, or that has been dealt with. */
const useLeaving = ({ detailContractStore: detail }: Store) => {
  const navigation = useNavigation()
  const mustLeave = detail.navigateWithNoPermission || detail.navigateContractWaitSign || detail.isNotPermission
  useEffect(() => {
    if (!mustLeave) return
    detail.setNavigateWithNoPermission(false)
    detail.setNavigateContractWaitSign(false)
    detail.setIsNotPermission(false)
    navigation.goBack()
  }, [mustLeave, detail, navigation])
}

/** A contract: its files, what is known of it, and what the user may do with it. */
export const DetailContractNew = observer(() => {
  const store = useStore()
  const { detailContractStore: detail } = store
  const navigation = useNavigation()
  useOpenContract(store)
  useLeaving(store)
  return (
    <View style={styles.screen}>
      <CommonAppbar
        title={capitalizeFirst(
          translate(`detailContract.${detail.isDigitised ? 'detailDigitizationContract' : 'detailContract'}`),
        )}
        onBackPress={() => navigation.canGoBack() && navigation.goBack()}
      />
      <TabBar
        tabs={TABS}
        activeTabIndex={detail.activeTabIndex}
        onTabPress={(tab) => !detail.isShowLoading && detail.setActiveTabIndex(tab)}
      />
      {detail.isShowLoading ? (
        <CircularProgress />
      ) : detail.contract.id ? (
        <OpenContract />
      ) : (
        <RetryView messageTx="detailContract.notLoaded" onRetry={() => void detail.comp()} />
      )}
      <AttachmentSheet isVisible={detail.showAttachmentModal} onClose={() => detail.setShowAttachmentModal(false)} />
    </View>
  )
})

const OpenContract = observer(() => {
  const store = useStore()
  const navigation = useNavigation()
  const { detailContractStore: detail, listContractStore: list } = store
  const { activeTabIndex } = detail
  const { listType } = list
  const isOpen = detail.whileOpen()
  const [hasSeenInfo, setSeenInfo] = useState(false)
  useEffect(() => {
    if (activeTabIndex === INFORMATION) setSeenInfo(true)
  }, [activeTabIndex])

  const leaveForList = () => {
    void list.compRefreshWaitSign(listType)
    // A message may have opened another contract meanwhile.
    if (isOpen() && navigation.isFocused()) navigation.goBack()
  }
  const actions = detailActions(store, navigation, leaveForList)
  const isShowBottomSpacer = actions.length > 0
  const page = (tab: number) => (tab === activeTabIndex ? styles.page : styles.hidden)
  return (
    <>
      <View style={page(DOCUMENT)}>
        <DocumentTab isShowBottomSpacer={isShowBottomSpacer} />
      </View>
      {hasSeenInfo && (
        <View style={page(INFORMATION)}>
          <ContractInfo isShowBottomSpacer={isShowBottomSpacer} />
        </View>
      )}
      {isShowBottomSpacer && (
        <BottomBar
          actions={actions}
          listType={list.listType}
          isDigital={detail.isDigitised}
          onHeight={detail.setBottomBarHeight}
        />
      )}
    </>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.BACKGROUND },
  page: { flex: 1 },
  hidden: { display: 'none' },
})
