import { useIsFocused, useNavigation, useRoute } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect, useState, type ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { AttachmentSheet } from '@/components/documents/AttachmentSheet'
import { CircularProgress } from '@/components/documents/CircularProgress'
import { ActionBar, type BarContent } from '@/components/layout/ActionBar'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { TabBar } from '@/components/layout/TabBar'
import { AppColors, type RouteOf } from '@/core/constants'
import { useEdition, useStores } from '@/core/edition'
import type { Navigation } from '@/core/navigationRef'
import { closeContractActions } from '@/core/session'
import { capitalizeFirst } from '@/core/text'
import { useEffectEvent } from '@/platform/useEffectEvent'
import { DocumentTab, NotLoaded, type SignaturesOver } from '@/screens/contractDetail/DocumentTab'
import { MissingSigners } from '@/screens/contractDetail/MissingSigners'

const DOCUMENT = 0
const INFORMATION = 1

const TABS = [
  { id: DOCUMENT, labelTx: 'detailContract.tabDetailSigned' },
  { id: INFORMATION, labelTx: 'detailContract.tabInfo' },
]

type Props = {
  /** Key of the title. */
  titleTx: string
  /** What the user may do. `leave` follows an action after which there is nothing left to see. */
  barOf: (navigation: Navigation, leave: () => void) => BarContent
  /** `isShowBottomSpacer`: the bar covers the lower edge, whose height stays free. */
  Information: ComponentType<{ isShowBottomSpacer: boolean }>
  signaturesOver?: SignaturesOver
}

/** Reads the selected contract while the screen is there, another one too that a message selects meanwhile. */
const useOpenContract = () => {
  const { detail, list } = useStores()
  const { listType } = useRoute<RouteOf<'DetailContract'>>().params ?? {}
  // Each selection has its own.
  const { abortController } = detail
  // No dialog is left over another contract when a message opens that, nor over the list when the user goes back.
  useEffect(() => {
    closeContractActions()
    return closeContractActions
  }, [abortController])
  useEffect(() => {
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
    if (listType !== undefined) list.setListType(listType)
  })
  useEffect(() => () => restoreList(), [])
}

/** Back to the list, which is read again. */
const useLeave = () => {
  const { detail, list } = useStores()
  const navigation = useNavigation()
  const { listType } = list
  const isOpen = detail.whileOpen()
  return () => {
    void list.compRefreshWaitSign(listType)
    // A message may have opened another contract meanwhile.
    if (isOpen() && navigation.isFocused()) navigation.goBack()
  }
}

/**
 * The store asks to leave a contract that the user may not see, or that has been dealt with. From a step that lies over
 * it the user comes back first.
 */
const useLeaving = () => {
  const { detail } = useStores()
  const isFocused = useIsFocused()
  const leave = useEffectEvent(useLeave())
  const mustLeave = detail.navigateWithNoPermission || detail.navigateContractWaitSign || detail.isNotPermission
  useEffect(() => {
    if (!mustLeave || !isFocused) return
    detail.setNavigateWithNoPermission(false)
    detail.setNavigateContractWaitSign(false)
    detail.setIsNotPermission(false)
    leave()
  }, [mustLeave, isFocused, detail])
}

/** A contract: its files, what is known of it, and what the user may do with it. */
export const DetailFrame = observer(({ titleTx, ...content }: Props) => {
  const { text } = useEdition()
  const { detail } = useStores()
  const navigation = useNavigation()
  useOpenContract()
  useLeaving()
  return (
    <View style={styles.screen}>
      <CommonAppbar
        title={capitalizeFirst(text(titleTx))}
        onBackPress={() => navigation.canGoBack() && navigation.goBack()}
      />
      <TabBar
        tabs={TABS}
        activeTabIndex={detail.activeTabIndex}
        onTabPress={(tab) => !detail.isShowLoading && detail.setActiveTabIndex(tab)}
      />
      {detail.isShowLoading ? (
        <CircularProgress />
      ) : detail.contract.id || detail.isDigitised ? (
        // The list tells enough of a digitised contract to show it, and to take it along.
        <OpenContract {...content} />
      ) : (
        <NotLoaded />
      )}
      <AttachmentSheet isVisible={detail.showAttachmentModal} onClose={() => detail.setShowAttachmentModal(false)} />
    </View>
  )
})

const OpenContract = observer(({ barOf, Information, signaturesOver }: Omit<Props, 'titleTx'>) => {
  const { detail } = useStores()
  const navigation = useNavigation()
  const { activeTabIndex } = detail
  const [hasSeenInfo, setSeenInfo] = useState(false)
  useEffect(() => {
    if (activeTabIndex === INFORMATION) setSeenInfo(true)
  }, [activeTabIndex])

  const bar = barOf(navigation, useLeave())
  const isShowBottomSpacer = bar.buttons.length > 0
  const page = (tab: number) => (tab === activeTabIndex ? styles.page : styles.hidden)
  return (
    <>
      {detail.signersMissing && <MissingSigners />}
      <View style={page(DOCUMENT)}>
        <DocumentTab isShowBottomSpacer={isShowBottomSpacer} signaturesOver={signaturesOver} />
      </View>
      {hasSeenInfo && (
        <View style={page(INFORMATION)}>
          <Information isShowBottomSpacer={isShowBottomSpacer} />
        </View>
      )}
      {isShowBottomSpacer && <ActionBar {...bar} onHeight={detail.setBottomBarHeight} testID="detail-actions" />}
    </>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.BACKGROUND },
  page: { flex: 1 },
  hidden: { display: 'none' },
})
