import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { RetryView } from '@/components/basics/RetryView'
import { BoxLayer } from '@/components/documents/BoxLayer'
import { FileBar } from '@/components/documents/FileBar'
import { FileViewer } from '@/components/documents/FileViewer'
import { PlannedSignature } from '@/components/documents/PlannedSignature'
import { usePdfFileManager } from '@/components/documents/usePdfFileManager'
import { RouterName } from '@/core/constants'
import { useStores } from '@/core/edition'
import { getFileExtention, isImageFileType } from '@/core/fileTypes'
import type { Sheet } from '@/core/pageGeometry'
import { horizontalScale, verticalScale } from '@/core/scaling'
import type { signaturesOver } from '@/screens/contractDetail/plannedSignatures'
import { PageImages } from '@/screens/documents/PageImages'

export type SignaturesOver = typeof signaturesOver

type Props = {
  /** The action bar covers the lower edge: keep its height free. */
  isShowBottomSpacer: boolean
  /** The files are all that the screen is for: pages can be typed, and scanned files come as pictures of theirs. */
  isViewer?: boolean
  /** What a file does not show yet. */
  signaturesOver?: SignaturesOver
}

/** Where the user is: a page belongs to its file. */
type Place = { file: number; page: number }

/** The service has not told of the contract. */
export const NotLoaded = () => {
  const { comp } = useStores().detail
  return <RetryView messageTx="detailContract.notLoaded" onRetry={() => void comp()} />
}

/** The files of the contract, page by page. */
export const DocumentTab = observer(({ isShowBottomSpacer, isViewer, ...props }: Props) => {
  const { detail: store } = useStores()
  const { contract, mainContractAttachments, selectedFileIndex } = store
  const navigation = useNavigation()
  const [place, setPlace] = useState<Place>({ file: 0, page: 1 })
  const page = place.file === selectedFileIndex ? place.page : 1

  const { currentFile, bar, viewer } = usePdfFileManager({
    store,
    mainContractAttachments,
    selectedFileIndex,
    contractName: contract.name,
    takesPageImages: isViewer,
  })
  // The service makes a PDF file of every other contract; a paper one may have been scanned as anything.
  const scannedAs = store.isDigitised && currentFile ? getFileExtention(currentFile.fileName).toLowerCase() : 'pdf'
  const isPicture = isImageFileType(scannedAs)
  const isUnknown = scannedAs !== 'pdf' && viewer.hasFailed && viewer.downloadProgress === 100

  const openFullScreen = () => {
    if (!mainContractAttachments.length) return
    const isOpen = store.whileOpen()
    navigation.navigate(RouterName.VIEW_CONTRACT_FILE, {
      attachments: mainContractAttachments,
      initialIndex: selectedFileIndex,
      initialPage: page,
      onBack: (readPage: number, file: number) => {
        // A message has opened another contract over the files.
        if (!isOpen()) return
        setPlace({ file, page: readPage })
        store.setSelectedFileIndex(file)
      },
    })
  }

  const signatures = props.signaturesOver?.(store, currentFile?.id) ?? []
  const overlay = (sheet: Sheet) => (
    <BoxLayer sheet={sheet} places={signatures.filter((it) => it.pageNumber === page)}>
      {({ name, picture }) => <PlannedSignature label={name} picture={picture} />}
    </BoxLayer>
  )

  const turnTo = (shown: number) => setPlace({ file: selectedFileIndex, page: shown })
  const isScan = isViewer && store.listImage.length > 0
  // Only here the service is asked first how a scanned file comes.
  const refusal = isViewer && store.textErrorFilePdf

  return (
    <View style={[styles.tab, isShowBottomSpacer && { marginBottom: store.bottomBarHeight }]}>
      <View style={styles.bar}>
        <FileBar
          {...bar}
          onSelectFile={store.setSelectedFileIndex}
          hasPages={!isScan && !isPicture}
          onPressAttachment={
            !isViewer && store.listFileAttach.length ? () => store.setShowAttachmentModal(true) : undefined
          }
          onPressViewFullScreen={isScan || isPicture ? undefined : openFullScreen}
        />
      </View>
      {!currentFile && (contract.id ? <RetryView messageTx="detailContract.noFiles" /> : <NotLoaded />)}
      {currentFile && isScan && <PageImages key={currentFile.id} fileId={currentFile.id} page={page} onPage={turnTo} />}
      {!!refusal && <RetryView message={refusal} onRetry={viewer.onRetry} />}
      {isUnknown && <RetryView messageTx="viewFile.errorFileNoPDF" />}
      {currentFile && !isScan && !isUnknown && !refusal && (
        <FileViewer
          key={currentFile.id}
          {...viewer}
          isPicture={isPicture}
          page={page}
          onPage={turnTo}
          hasPageField={isViewer}
          // Signatures over a page don't grow with it.
          maxZoom={props.signaturesOver ? 1 : 6}
          overlay={signatures.length ? overlay : undefined}
        />
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  tab: { flex: 1 },
  bar: { flexDirection: 'row', paddingHorizontal: horizontalScale(16), paddingVertical: verticalScale(8) },
})
