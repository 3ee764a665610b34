/*
 * Shows the files of a linked document in a sheet over the open one. The field linkedDocument of
 * the detail store is the only switch: setting it opens the sheet, and closing clears it.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { Sheet } from '@/components/dialogs/Sheet'
import { FileBar } from '@/components/documents/FileBar'
import { FileViewer } from '@/components/documents/FileViewer'
import { usePdfLinkedFileManager } from '@/components/documents/usePdfFileManager'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { joined } from '@/core/text'
import { useSelectedFile } from '@/screens/documents/useSelectedFile'
import type { RelatedDocument } from '@/stores/internal/contractDetail/types'

/** The files of another document that the open one names, to be read only. */
export const LinkedFilesSheet = observer(() => {
  const { linkedDocument, set } = useStore().detailContractStoreInternal
  // Clearing the field also unmounts Files, so local state of its hooks doesn't carry over to the
  // next document.
  const close = () => set({ linkedDocument: undefined })
  return (
    <Sheet
      isVisible={!!linkedDocument}
      title={joined(linkedDocument?.code, linkedDocument?.name)}
      onClose={close}
      testID="linked-files"
    >
      {linkedDocument && <Files document={linkedDocument} />}
    </Sheet>
  )
})

const Files = observer(({ document: { id, name } }: { document: RelatedDocument }) => {
  const { detailContractStoreInternal: store } = useStore()
  const { selectedFileIndex, selectFile, page, setPage } = useSelectedFile()
  // Only the id of the linked document is passed as the link, and a name of null becomes
  // undefined.
  const { currentFile, bar, viewer } = usePdfLinkedFileManager({
    store,
    contractLink: { id },
    isShowDownload: true,
    selectedFileIndex,
    contractName: name ?? undefined,
  })
  // The key mounts a new viewer when the current file changes, so nothing the viewer keeps for one
  // file, such as its zoom, lasts into the next.
  return (
    <>
      <View style={styles.bar}>
        <FileBar {...bar} onSelectFile={selectFile} hasPages />
      </View>
      <FileViewer key={currentFile?.id} {...viewer} page={page} onPage={setPage} maxZoom={6} />
    </>
  )
})

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', paddingHorizontal: horizontalScale(16), paddingVertical: verticalScale(8) },
})
