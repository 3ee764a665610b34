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
  const {
    attachments = [],
    initialIndex = 0,
    initialPage = 1,
    contractName,
    ...params
  } = useRoute<RouteOf<'/view-contract-file'>>().params
  const { selectedFileIndex, selectFile, page, setPage } = useSelectedFile(initialIndex, initialPage)
  const [isSheetShown, setSheetShown] = useState(false)

  const tellPlace = useEffectEvent(() => params.onBack?.(page, selectedFileIndex))
  useEffect(() => navigation.addListener('beforeRemove', () => tellPlace()), [navigation])

  const { currentFile, bar, viewer } = usePdfFileManager({
    store,
    mainContractAttachments: attachments,
    selectedFileIndex,
    contractName,
    progressAnimationDuration: 0,
  })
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
      {currentFile ? (
        <FileViewer
          key={currentFile.id}
          {...viewer}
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
