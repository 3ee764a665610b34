/*
 * Reads the main files of a contract, either those passed in the route or those of the detail
 * store. A file path from the route can stand in for the first file until the manager has its own
 * source. When the screen is removed, it tells the caller the page and the file reached, so that
 * the caller can take up from there.
 */
import { useNavigation, useRoute } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { RetryView } from '@/components/basics/componentKit'
import { AttachmentSheet } from '@/components/documents/AttachmentSheet'
import { FileBar } from '@/components/documents/FileBar'
import { FileViewer } from '@/components/documents/FileViewer'
import { usePdfFileManager } from '@/components/documents/usePdfFileManager'
import { AppColors, type RouteOf } from '@/core/constants'
import { useStores } from '@/core/edition'
import { useEffectEvent } from '@/platform/useEffectEvent'
import { useSelectedFile } from '@/screens/documents/useSelectedFile'
import { ViewerHeader } from '@/screens/documents/ViewerHeader'

/** The contract's files over the whole screen. */
export const ViewContractFileScreen = observer(() => {
  const { detail: store } = useStores()
  const navigation = useNavigation()
  const params = useRoute<RouteOf<'/view-contract-file-internal'>>().params ?? {}
  const { initialPage = 1, contractName } = params
  // An empty list counts as none given, so the store's files are used instead.
  const given = params.attachments?.length ? params.attachments : undefined
  // Kept in state because it must go on naming the file the screen opened with, even if the
  // store's index moves. Given files without an index start at 0; without given files, the store's
  // selection is taken.
  const [initialIndex] = useState(params.initialIndex ?? (given ? 0 : store.selectedFileIndex))
  const [firstPath, setFirstPath] = useState(params.base64Data)
  const { selectedFileIndex, selectFile, page, setPage } = useSelectedFile(initialIndex, initialPage)
  const [isSheetShown, setSheetShown] = useState(false)

  // Reads the page and index of the moment it is called, so the listener below need not be added
  // again at every page turn.
  const tellPlace = useEffectEvent(() => params.onBack?.(page, selectedFileIndex))
  useEffect(() => navigation.addListener('beforeRemove', () => tellPlace()), [navigation])

  const { currentFile, bar, viewer } = usePdfFileManager({
    store,
    mainContractAttachments: given ?? store.mainContractAttachments,
    selectedFileIndex,
    contractName,
    progressAnimationDuration: 0,
  })
  // The passed path belongs to the opening file only, and gives way once the manager has a source.
  const isFirst = selectedFileIndex === initialIndex && !viewer.pdfSource
  // Spread after the manager's props, this overrides them. If the path proves broken it becomes
  // empty, nothing is overridden any more, and the manager's own state shows through.
  const first = isFirst && firstPath && { pdfSource: firstPath, hasFailed: false, onBroken: () => setFirstPath('') }
  return (
    <View style={styles.screen}>
      <ViewerHeader onBack={navigation.goBack}>
        <FileBar
          {...bar}
          onSelectFile={selectFile}
          hasPages
          onPressAttachment={store.listFileAttach.length ? () => setSheetShown(true) : undefined}
        />
      </ViewerHeader>
      {currentFile || first ? (
        <FileViewer
          key={currentFile?.id}
          {...viewer}
          {...first}
          keepsRing
          page={page}
          onPage={setPage}
          maxZoom={6}
          freeBelow="30%"
        />
      ) : (
        <RetryView messageTx="detailContract.noFiles" />
      )}
      <AttachmentSheet isVisible={isSheetShown} onClose={() => setSheetShown(false)} />
    </View>
  )
})

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: AppColors.BACKGROUND } })
