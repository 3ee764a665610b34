import { useNavigation, useRoute } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { RetryView } from '@/components/basics/RetryView'
import { Text } from '@/components/basics/Text'
import { FullScreenButton } from '@/components/documents/FullScreenButton'
import { PageField } from '@/components/documents/PageField'
import { PdfPages } from '@/components/documents/PdfPages'
import { ZoomablePicture } from '@/components/documents/ZoomablePicture'
import { ActionBar } from '@/components/layout/ActionBar'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { texts } from '@/components/styles/texts'
import { AppColors, type RouteOf } from '@/core/constants'
import { getFileExtention, isImageFileType } from '@/core/fileTypes'
import { translate } from '@/core/i18n'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { capitalizeFirst } from '@/core/text'
import { bottomBar } from '@/screens/contractDetail/bottomBar'
import { detailActions } from '@/screens/contractDetail/detailActions'
import { DocumentTab } from '@/screens/contractDetail/DocumentTab'
import { signaturesOver } from '@/screens/contractDetail/plannedSignatures'
import { NoPreview } from '@/screens/documents/NoPreview'

const ATTACHMENT = 2
const DELETE = 'detailContract.delete'

/** An attachment on the phone: its pages, its picture, or the way to an app that can show it. */
const Attachment = observer(() => {
  const { pathFile, downloadCurrentAttachment } = useStore().detailContractStore
  const [page, setPage] = useState(1)
  const [pageCount, setPageCount] = useState(0)
  const [isBroken, setBroken] = useState(false)
  const fail = () => setBroken(true)

  if (isBroken) return <RetryView messageTx="viewFile.errorFile" onRetry={() => setBroken(false)} />
  if (isImageFileType(pathFile)) return <ZoomablePicture path={pathFile} onError={fail} />
  if (getFileExtention(pathFile).toLowerCase() !== 'pdf') {
    return <NoPreview onDownload={() => void downloadCurrentAttachment()} />
  }
  return (
    <View style={styles.pages}>
      <PdfPages uri={pathFile} horizontal page={page} onPage={setPage} onLoad={setPageCount} onError={fail} />
      <PageField page={page} pageCount={pageCount} onPage={setPage} />
      {pageCount > 0 && <FullScreenButton filePath={pathFile} />}
    </View>
  )
})

/** The contract's files, with what the user may do with it. */
const MainFiles = observer(() => {
  const store = useStore()
  const navigation = useNavigation()
  const { detailContractStore: detail, listContractStore: list } = store
  const isOpen = detail.whileOpen()

  /** Nothing is left to see, in the detail below neither: it closes itself. */
  const leave = () => {
    void list.compRefreshWaitSign(list.listType)
    if (!isOpen()) return
    if (navigation.isFocused()) navigation.goBack()
    detail.setNavigateContractWaitSign(true)
  }
  const actions = detailActions(store, navigation, leave).filter(({ tx }) => tx !== DELETE)
  return (
    <>
      <DocumentTab isShowBottomSpacer={actions.length > 0} isViewer signaturesOver={signaturesOver} />
      {actions.length > 0 && (
        <ActionBar
          {...bottomBar(actions, list.listType, detail.isDigitised)}
          onHeight={detail.setBottomBarHeight}
          testID="detail-actions"
        />
      )}
    </>
  )
})

/** The file that a contract's detail has chosen. */
export const ViewFile = observer(() => {
  const { detailContractStore: detail } = useStore()
  const navigation = useNavigation()
  const { fileName } = useRoute<RouteOf<'ViewFile'>>().params ?? {}
  const isAttachment = detail.index === ATTACHMENT
  const title = translate(isAttachment ? 'detailContract.attachments' : 'detailContract.mainContract')
  return (
    <View style={styles.screen}>
      <CommonAppbar title={capitalizeFirst(title)} onBackPress={navigation.goBack} />
      {isAttachment && <Text text={fileName ?? detail.fileAttachName} numberOfLines={2} style={styles.name} />}
      {isAttachment ? <Attachment key={detail.pathFile} /> : <MainFiles />}
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.BACKGROUND },
  name: { ...texts.heading, paddingHorizontal: horizontalScale(16), paddingVertical: verticalScale(12) },
  pages: { flex: 1, paddingBottom: verticalScale(8) },
})
