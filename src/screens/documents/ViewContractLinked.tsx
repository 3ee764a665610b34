/*
 * Shows the files of a linked contract, whose link arrives in the route. Reading starts at the
 * first file and page, the defaults of the selection hook; choosing a file in the bar changes the
 * index, and the manager returns that file's props for the bar and the viewer. The store's
 * vertical setting decides how far pages can be zoomed.
 */
import { useNavigation, useRoute } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { FileBar } from '@/components/documents/FileBar'
import { FileViewer } from '@/components/documents/FileViewer'
import { usePdfLinkedFileManager } from '@/components/documents/usePdfFileManager'
import { AppColors, type RouteOf } from '@/core/constants'
import { useStore } from '@/core/storeContext'
import { useSelectedFile } from '@/screens/documents/useSelectedFile'
import { ViewerHeader } from '@/screens/documents/ViewerHeader'

/** The files of a contract that the open one is linked to, to be read only. */
export const ViewContractLinked = observer(() => {
  const { detailContractStore: store } = useStore()
  const navigation = useNavigation()
  const { contractLink, isShowDownload } = useRoute<RouteOf<'/view-contract-linked'>>().params
  const { selectedFileIndex, selectFile, page, setPage } = useSelectedFile()

  const { currentFile, bar, viewer } = usePdfLinkedFileManager({
    store,
    contractLink,
    isShowDownload,
    selectedFileIndex,
    contractName: contractLink.name,
  })
  // With vertical viewing the zoom goes up to 6 and freeBelow is 30%; otherwise the zoom limit is
  // 1 and freeBelow is left out. The key mounts a new viewer for each file.
  return (
    <View style={styles.screen}>
      <ViewerHeader onBack={navigation.goBack}>
        <FileBar {...bar} onSelectFile={selectFile} hasPages />
      </ViewerHeader>
      <FileViewer
        key={currentFile?.id}
        {...viewer}
        keepsRing
        page={page}
        onPage={setPage}
        maxZoom={store.isViewPdfVertical ? 6 : 1}
        freeBelow={store.isViewPdfVertical ? '30%' : undefined}
      />
    </View>
  )
})

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: AppColors.BACKGROUND } })
