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
import { ActionBar, type BarContent } from '@/components/layout/ActionBar'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { texts } from '@/components/styles/texts'
import { AppColors, type RouteOf } from '@/core/constants'
import { useEdition, useStores } from '@/core/edition'
import { getFileExtention, isImageFileType } from '@/core/fileTypes'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { capitalizeFirst } from '@/core/text'
import { DocumentTab, type SignaturesOver } from '@/screens/contractDetail/DocumentTab'
import { NoPreview } from '@/screens/documents/NoPreview'

const ATTACHMENT = 2

/** An attachment on the phone: its pages, its picture, or the way to an app that can show it. */
const Attachment = observer(() => {
  const { pathFile, downloadCurrentAttachment } = useStores().detail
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

type Props = {
  /** What the user may do. `leave` follows an action after which there is nothing left to see. */
  barOf: (leave: () => void) => BarContent
  signaturesOver?: SignaturesOver
}

/** The contract's files, with what the user may do with it. */
const MainFiles = observer(({ barOf, signaturesOver }: Props) => {
  const { detail, list } = useStores()
  const navigation = useNavigation()
  const isOpen = detail.whileOpen()

  /** The detail below has nothing to show either: it closes itself. */
  const leave = () => {
    void list.compRefreshWaitSign(list.listType)
    if (!isOpen()) return
    if (navigation.isFocused()) navigation.goBack()
    detail.setNavigateContractWaitSign(true)
  }
  const bar = barOf(leave)
  const hasBar = bar.buttons.length > 0
  return (
    <>
      <DocumentTab isShowBottomSpacer={hasBar} isViewer signaturesOver={signaturesOver} />
      {hasBar && <ActionBar {...bar} onHeight={detail.setBottomBarHeight} testID="detail-actions" />}
    </>
  )
})

/** The file that a contract's detail has chosen. */
export const FileView = observer((props: Props) => {
  const { text } = useEdition()
  const { detail } = useStores()
  const { fileName } = useRoute<RouteOf<'ViewFile'>>().params ?? {}
  const isAttachment = detail.index === ATTACHMENT
  const title = text(isAttachment ? 'detailContract.attachments' : 'detailContract.mainContract')
  return (
    <View style={styles.screen}>
      <CommonAppbar title={capitalizeFirst(title)} />
      {isAttachment && <Text text={fileName ?? detail.fileAttachName} numberOfLines={2} style={styles.name} />}
      {isAttachment ? <Attachment key={detail.pathFile} /> : <MainFiles {...props} />}
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.BACKGROUND },
  name: { ...texts.heading, paddingHorizontal: horizontalScale(16), paddingVertical: verticalScale(12) },
  pages: { flex: 1, paddingBottom: verticalScale(8) },
})
