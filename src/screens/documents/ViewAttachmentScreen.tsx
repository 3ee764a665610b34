/*
 * Lets the reader go through the attachments passed in the route, as PDF pages, as a picture or,
 * for other types, as an offer to download. The selected index drives the file manager, which
 * fetches through the detail store and returns the current file with the props for the bar and the
 * viewer. Full screen only swaps the header; the viewer below keeps its place in the tree, and the
 * page is held here.
 */
import { useNavigation, useRoute } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { RetryView } from '@/components/basics/componentKit'
import { FileBar } from '@/components/documents/FileBar'
import { FileViewer } from '@/components/documents/FileViewer'
import { useFileManager } from '@/components/documents/usePdfFileManager'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { AppColors, type RouteOf } from '@/core/constants'
import { useStores } from '@/core/edition'
import { getFileExtention, isImageFileType } from '@/core/fileTypes'
import { translate } from '@/core/i18n'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { capitalizeFirst } from '@/core/text'
import { useBackKey } from '@/platform/backKey'
import { NoPreview } from '@/screens/documents/NoPreview'
import { useSelectedFile } from '@/screens/documents/useSelectedFile'
import { ViewerHeader } from '@/screens/documents/ViewerHeader'
import type { ContractFile } from '@/stores/contractList/types'

/**
 * A missing name counts as an empty one, and the extension is compared in lower case, so
 * "Plan.PDF" is a PDF too.
 */
const isPdf = ({ fileName = '' }: ContractFile) => getFileExtention(fileName).toLowerCase() === 'pdf'
const isPicture = ({ fileName = '' }: ContractFile) => isImageFileType(fileName)

/** What is attached to the open contract, one file at a time. */
export const ViewAttachmentScreen = observer(() => {
  const { detail: store } = useStores()
  const navigation = useNavigation()
  const { attachments, initialIndex = 0 } = useRoute<RouteOf<'/view-attachment'>>().params
  const { selectedFileIndex, selectFile, page, setPage } = useSelectedFile(initialIndex)
  const [isFullScreen, setFullScreen] = useState(false)

  // The manager's other results stay grouped as bar and viewer, to be spread into the two
  // components that need them.
  const { currentFile: file, ...manager } = useFileManager({
    files: attachments,
    selectedFileIndex,
    progressAnimationDuration: 0,
    entryOf: ({ id }) => store.getCachedAttachmentInfo(id),
    // Other types resolve to false without asking the store, so opening one does not start a
    // download that could not be shown.
    fetchFile: async (it) => (isPdf(it) || isPicture(it)) && store.loadAttachmentFile(it.id, it.fileName),
    markError: ({ id }) => store.markAttachmentError(id),
  })
  // False without a file as well, so exactly one of three bodies appears below: the empty notice,
  // the viewer or the download offer.
  const canBeShown = !!file && (isPdf(file) || isPicture(file))

  // The returned value is the one from this render, not the one just set: true if the press closed
  // full screen, false if there was nothing to close.
  useBackKey(() => {
    setFullScreen(false)
    return isFullScreen
  })

  // One bar serves both headers. Its full-screen button goes away when the file has no preview or
  // already fills the screen.
  const bar = (
    <FileBar
      {...manager.bar}
      onSelectFile={selectFile}
      hasPages={!!file && isPdf(file)}
      onPressViewFullScreen={canBeShown && !isFullScreen ? () => setFullScreen(true) : undefined}
    />
  )
  // The viewer is keyed by file id, so another file mounts a new one and no viewer state carries
  // over from the last.
  return (
    <View style={styles.screen}>
      {isFullScreen ? (
        <ViewerHeader onBack={() => setFullScreen(false)}>{bar}</ViewerHeader>
      ) : (
        <View>
          <CommonAppbar
            title={capitalizeFirst(translate('detailContract.attachments'))}
            onBackPress={navigation.goBack}
          />
          <View style={styles.bar}>{bar}</View>
        </View>
      )}
      {!file && <RetryView messageTx="detailContract.noAttachment" />}
      {canBeShown && (
        <FileViewer
          key={file.id}
          {...manager.viewer}
          isPicture={isPicture(file)}
          keepsRing
          page={page}
          onPage={setPage}
          maxZoom={6}
          freeBelow="20%"
        />
      )}
      {file && !canBeShown && <NoPreview onDownload={() => void store.handleDownloadAttachment(file)} />}
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.BACKGROUND },
  bar: { flexDirection: 'row', paddingHorizontal: horizontalScale(16), paddingVertical: verticalScale(8) },
})
