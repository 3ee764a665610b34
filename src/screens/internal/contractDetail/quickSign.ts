import { SIGNING_METHOD } from '@/core/constants'
import type { Store } from '@/core/store'

/** These sign from the detail. The others have steps of their own. */
const QUICK: (number | undefined)[] = [SIGNING_METHOD.CLOUD_CA, SIGNING_METHOD.SIM_CA]

/**
 * Takes the open document and the user's default certificate into the signing engine. Tells what is still needed:
 * nothing, a method to be chosen or a place for the signature. Fails when the methods can't be read.
 */
export const prepareQuickSign = async (store: Store, takePicture: () => Promise<string>) => {
  const { detailContractStoreInternal: detail, viewFileStoreInternal: viewFile } = store
  const { stepOneStoreInternal: stepOne, stepTwoStoreInternal: stepTwo } = store
  const { lead, contract, rights } = detail
  // As the steps ask for the methods, which may take over what is read here.
  stepOne.setIsApproveContract(rights.isApproveDocument)
  viewFile.setIsApproveContract(lead?.role === 'initial')
  await stepOne.getInfomationSign(true, contract.id)
  const method = stepOne.allSigningMethod.find((it) => it.defaultCertificate)
  // Nothing is signed behind a message that says what is wrong.
  if (!method || stepOne.lacksRules || !QUICK.includes(method.typeCertificate)) return 'method'

  stepOne.handleOnclickItem(method)
  stepOne.setCertificateDefault(true)
  const { dataSign: signData } = stepOne
  const { phoneNumber, typeCertificate } = signData
  // The document may have been read again since the last try.
  viewFile.resetAfterClose()
  viewFile.comp({ contractId: contract.id, phoneNumber, typeCertificate, signData })
  const isSeen = !stepOne.isApproveWithoutSignature && !viewFile.isGrantingNumber
  if (viewFile.lacksNumber || (isSeen && viewFile.validateSign)) return 'place'
  if (isSeen && !signData.base64Image) {
    await stepTwo.compDefaultCertificate()
    viewFile.setImageSystemViewFile(await takePicture())
  }
  return undefined
}

/** Signs what was prepared. */
export const signPrepared = ({ stepOneStoreInternal: stepOne, viewFileStoreInternal: viewFile }: Store) => {
  viewFile.renameFileName(stepOne.isApproveWithoutSignature)
  if (stepOne.isApproveWithoutSignature) return viewFile.signWithoutPosition()
  viewFile.checkIsImage()
  const hasPicture = !!viewFile.imagePathPush && !viewFile.isGrantingNumber
  return hasPicture ? viewFile.onClickSignImage() : viewFile.onClickSignNoImage()
}
