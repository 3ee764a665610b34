import { useNavigation, useRoute } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { RetryView } from '@/components/basics/RetryView'
import { Text } from '@/components/basics/Text'
import { LoadingView } from '@/components/dialogs/Loading'
import { MessageDialog } from '@/components/dialogs/MessageDialog'
import { FileBar } from '@/components/documents/FileBar'
import { FileViewer } from '@/components/documents/FileViewer'
import { usePdfFileManager } from '@/components/documents/usePdfFileManager'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { texts } from '@/components/styles/texts'
import { AppColors, RouterName, type RouteOf, SIGNING_METHOD } from '@/core/constants'
import { useEdition, useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { capitalizeFirst } from '@/core/text'
import { SignatureItems } from '@/screens/signing/SignatureItems'
import { SigningDialogs } from '@/screens/signing/SigningDialogs'
import { StepThreeBottomBar } from '@/screens/signing/StepThreeBottomBar'
import { useSigningSession } from '@/screens/signing/useSigningSession'
import { useSystemSignature } from '@/screens/signing/useSystemSignature'

/** The user drags the signature to its place in each file of the contract, and signs. */
export const StepThree = observer(() => {
  const { isApproveDocument = false, isDefaultCertificate = false } = useRoute<RouteOf<'StepThree'>>().params
  const edition = useEdition()
  const { detail, viewFile } = useStores()
  const [barHeight, setBarHeight] = useState(0)

  useEffect(() => {
    viewFile.setIsApproveContract(isApproveDocument)
  }, [viewFile, isApproveDocument])
  useSigningSession()
  const signature = useSystemSignature(isDefaultCertificate)
  useEffect(() => () => viewFile.resetAfterClose(), [viewFile])

  const signing = isApproveDocument ? 'stepOne.approveContract' : 'stepTwo.contract'
  return (
    <View style={styles.screen}>
      <CommonAppbar title={capitalizeFirst(edition.text(detail.isDigitised ? 'stepTwo.contractDigital' : signing))} />
      {signature.hiddenCopy}
      <View style={[styles.content, { marginBottom: barHeight }]}>
        <Text tx="stepThree.chooseSignaturePosition" style={styles.heading} />
        <Files isReady={signature.isReady} />
      </View>
      <StepThreeBottomBar capture={signature.capture} onHeight={setBarHeight} />
      {viewFile.isLoadingSign && <LoadingView />}
      <SigningDialogs />
      <IdentityNotices />
    </View>
  )
})

/** Why the identity check that a one-time password needs can't be made. */
const IdentityNotices = observer(() => {
  const { stepOne } = useStores()
  if (stepOne.dataSign.typeCertificate !== SIGNING_METHOD.OTP) return null
  const notice = (isVisible: boolean, messageTx: string, onClose: () => void) => (
    <MessageDialog
      isVisible={isVisible}
      title={translate('alert.alert')}
      message={translate(messageTx)}
      buttonText={translate('contractResult.close')}
      onClose={onClose}
      onDismiss={onClose}
    />
  )
  return (
    <>
      {notice(stepOne.isShowModalEkyc, 'stepOne.amountEkyc', () => stepOne.setIsShowModalNotEkyc(false))}
      {notice(stepOne.isShowModalNotSupport, 'stepOne.ekycNotSupport', () => stepOne.setIsShowModalNotSupport(false))}
    </>
  )
})

const Files = observer(({ isReady }: { isReady: boolean }) => {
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
  useEffect(() => {
    if (viewer.hasFailed) viewFile.setPageNumber(0)
  }, [viewFile, viewer.hasFailed])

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
        overlay={(sheet) => isReady && !!viewFile.pageNumber && <SignatureItems sheet={sheet} />}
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
