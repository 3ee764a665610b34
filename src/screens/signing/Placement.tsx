import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect, useState, type ComponentProps, type ComponentType, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { RetryView } from '@/components/basics/RetryView'
import { Text } from '@/components/basics/Text'
import { LoadingView } from '@/components/dialogs/Loading'
import { FileBar } from '@/components/documents/FileBar'
import { FileViewer } from '@/components/documents/FileViewer'
import { usePdfFileManager } from '@/components/documents/usePdfFileManager'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { texts } from '@/components/styles/texts'
import { AppColors, RouterName } from '@/core/constants'
import { useStores } from '@/core/edition'
import type { Sheet } from '@/core/pageGeometry'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { PlacementBar } from '@/screens/signing/PlacementBar'
import { SignatureItems } from '@/screens/signing/SignatureItems'
import { SigningDialogs } from '@/screens/signing/SigningDialogs'
import { useSigningSession } from '@/screens/signing/useSigningSession'
import { useSystemSignature } from '@/screens/signing/useSystemSignature'

type Props = Omit<ComponentProps<typeof PlacementBar>, 'capture' | 'onHeight'> & {
  title: string
  /** The user's boxes over a page, where they are not signatures. */
  Boxes?: ComponentType<{ sheet: Sheet }>
  /** Without it the back button leaves the screen. */
  onBack?: () => void
  /** A page can be typed. */
  hasPageField?: boolean
}

/** A step of a signature: the user drags it to its place in each file of the contract, and signs. */
export const Placement = observer(({ title, Boxes = SignatureItems, onBack, hasPageField, ...bar }: Props) => {
  const { isApproval = false, isDefaultCertificate, hasPicture = true } = bar
  const { viewFile } = useStores()
  const [barHeight, setBarHeight] = useState(0)
  // Some approvals show nothing on the document.
  const hasBoxes = viewFile.signPositionsStamp.some(({ width }) => width > 1)

  useEffect(() => {
    viewFile.setIsApproveContract(isApproval)
  }, [viewFile, isApproval])
  useSigningSession()
  const signature = useSystemSignature(isDefaultCertificate, hasPicture)
  return (
    <View style={styles.screen}>
      <CommonAppbar title={title} onBackPress={onBack} />
      {signature.hiddenCopy}
      <View style={[styles.content, { marginBottom: barHeight }]}>
        {hasPicture && hasBoxes && <Text tx="stepThree.chooseSignaturePosition" style={styles.heading} />}
        <Files
          hasPageField={hasPageField}
          overlay={(sheet) => signature.isReady && !!viewFile.pageNumber && <Boxes sheet={sheet} />}
        />
      </View>
      <PlacementBar {...bar} capture={signature.capture} onHeight={setBarHeight} />
      {viewFile.isLoadingSign && <LoadingView />}
      <SigningDialogs />
    </View>
  )
})

type FilesProps = Pick<Props, 'hasPageField'> & { overlay: (sheet: Sheet) => ReactNode }

const Files = observer((pages: FilesProps) => {
  const { detail, viewFile, stepTwo } = useStores()
  const { mainContractAttachments: files, contract } = detail
  const navigation = useNavigation()
  const [selectedFileIndex, setSelectedFileIndex] = useState(0)
  const { currentFile, bar, viewer } = usePdfFileManager({
    store: detail,
    mainContractAttachments: files,
    selectedFileIndex,
    contractName: contract.name,
    progressAnimationDuration: 300,
  })
  const fileId = currentFile?.id ?? ''
  useEffect(() => stepTwo.setIndexFilePdf(selectedFileIndex, fileId), [stepTwo, selectedFileIndex, fileId])
  const { pdfSource, hasFailed } = viewer
  useEffect(() => {
    if (!pdfSource) viewFile.setPageNumber(hasFailed ? 0 : '')
  }, [viewFile, pdfSource, hasFailed])

  const selectFile = (index: number, page = 1) => {
    if (index !== selectedFileIndex) {
      viewFile.resetNumber()
      viewFile.setShowSignText(true)
    }
    setSelectedFileIndex(index)
    viewFile.setCurrentPageNumber(page)
  }
  const readOverWholeScreen = () =>
    navigation.navigate(RouterName.VIEW_CONTRACT_FILE, {
      attachments: files,
      initialIndex: selectedFileIndex,
      initialPage: viewFile.currentPageNumber,
      onBack: (page: number, index: number) => selectFile(index, page),
    })

  if (!currentFile) return <RetryView messageTx="detailContract.noFiles" />
  return (
    <>
      <View style={styles.bar}>
        <FileBar {...bar} onSelectFile={selectFile} hasPages onPressViewFullScreen={readOverWholeScreen} />
      </View>
      <FileViewer
        key={fileId}
        {...viewer}
        page={viewFile.currentPageNumber}
        onPage={(page, pageCount) => {
          viewFile.setPageNumber(pageCount)
          viewFile.setCurrentPageNumber(page)
        }}
        {...pages}
      />
    </>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.BACKGROUND },
  content: { flex: 1 },
  heading: { ...texts.heading, marginTop: verticalScale(12), paddingHorizontal: horizontalScale(16) },
  bar: { flexDirection: 'row', paddingHorizontal: horizontalScale(16), paddingVertical: verticalScale(8) },
})
