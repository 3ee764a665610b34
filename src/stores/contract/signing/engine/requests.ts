import { AuthApis } from '@/core/api/endpoints'
import { SIGNING_METHOD } from '@/core/constants'
import { fileNumber, inRotation, placeOf } from '@/stores/contract/signing/engine/positionItems'
import type { SigningRun } from '@/stores/contract/signing/engine/run'
import type { OtpPosition, PositionItem } from '@/stores/contract/signing/types'
import type { ViewFile_Store } from '@/stores/contract/signing/ViewFile_Store'

/** The signing requests of the methods whose result is asked for afterwards. */

export type SigningRequest = { url: string; body: object }

export const PICTURE_NAME = 'corevalue.png'

/** What every request says of the contract and the certificate. */
export const commonFields = ({ facts: { signData, contractId } }: SigningRun, message: string) => {
  const { digitalCertificateId, digitalCertificateDetailId } = signData
  return {
    contractId,
    id: digitalCertificateId,
    idDetail: digitalCertificateDetailId,
    digitalCertificateId,
    digitalCertificateDetailId,
    enterpriseId: signData.enterpriseId,
    enterpriseName: signData.enterpriseName,
    taxCode: signData.taxCode,
    issuedTo: signData.issuedTo,
    issuedBy: signData.issuedBy,
    certificateStatus: signData.certificateStatus,
    imageUrl: '',
    message,
  }
}

/** The same for a signature whose result is asked for. */
export const fieldsToFollow = (store: ViewFile_Store, run: SigningRun) => ({
  ...commonFields(run, store.noteSign),
  signTransactionCode: run.facts.code,
  ...(run.facts.isConfirmation && { signApprove: true }),
})

/** A default certificate's number is stored as it is dialled; the service wants the country's code. */
const phoneOf = ({ siblings, phoneNumber }: ViewFile_Store) =>
  siblings.stepOne.isCertificateDefault ? phoneNumber.replace(/^0/, '84') : phoneNumber

/** By the HSM or the SIM card. The form with a picture takes its positions as text. */
export const certificateRequest = (
  store: ViewFile_Store,
  run: SigningRun,
  items: PositionItem[],
  hasPicture: boolean,
): SigningRequest => {
  const { apis } = store.edition
  const isHsm = run.facts.method === SIGNING_METHOD.HSM
  const positions = inRotation(items).map((item) => ({
    ...placeOf(item, run.transactionId),
    isSignDigitalCertificate: store.isApproveContract,
    ...((hasPicture || run.facts.isConfirmation) && { contractSignId: item.contractSignId, metadata: item.metadata }),
  }))
  const body = {
    ...fieldsToFollow(store, run),
    serialNumber: run.facts.signData.serialNumber,
    phoneNumber: isHsm ? store.phoneNumber : phoneOf(store),
  }
  if (!hasPicture) {
    const url = isHsm ? apis.API_CA_SIGN_NO_IMAGE : apis.API_SIM_CA_N0_IMAGE
    return { url, body: { ...body, typeCertificate: SIGNING_METHOD.SIM_CA, signPositions: positions } }
  }
  return {
    url: isHsm ? apis.API_CA_SIGN_IMAGE : apis.API_SIM_CA_IMAGE_IOS,
    body: {
      ...body,
      typeCertificate: run.facts.method,
      signPositions: JSON.stringify(positions),
      base64ImageFileName: PICTURE_NAME,
      base64Image: store.imagePathPush,
    },
  }
}

/** The entries of a request that signs file by file, through EasyCA or a remote-signing service, which asks for `more`. */
export const fileEntries = (
  store: ViewFile_Store,
  run: SigningRun,
  items: PositionItem[],
  more: (item: PositionItem) => object = () => ({}),
) =>
  inRotation(items).map((item) => ({
    fileId: String(item.fileId),
    position: {
      ...placeOf(item, run.transactionId),
      isSignDigitalCertificate: store.isApproveContract,
      type: 'single',
      transactionId: run.transactionId,
      ...more(item),
    },
    image: null,
    path: store.mainContractAttachments.find((file) => fileNumber(file.id) === item.fileId)?.path ?? null,
    oldPath: '',
  }))

export const easyCaRequest = (store: ViewFile_Store, run: SigningRun, items: PositionItem[]): SigningRequest => {
  const { objSignData: chosen } = store.siblings.stepOne
  return {
    url: AuthApis.signWithEasyCA,
    body: {
      ...fieldsToFollow(store, run),
      transactionId: run.transactionId,
      listSignPosition: JSON.stringify(fileEntries(store, run, items)),
      typeCertificate: SIGNING_METHOD.EASY_CA,
      serial: chosen?.serialNumber,
      pin: chosen?.pin,
      isSavePin: chosen?.isSavePin ?? false,
      base64Image: store.imagePathPush,
    },
  }
}

export const otpRequest = (
  store: ViewFile_Store,
  run: SigningRun,
  positions: OtpPosition[],
  password: { otp: number; transactionId: string },
): SigningRequest => ({
  url: store.edition.apis.API_OTP_IMAGE,
  body: {
    ...fieldsToFollow(store, run),
    ...password,
    serialNumber: run.facts.signData.serialNumber,
    signPositions: JSON.stringify(positions),
    // The service knows this request by its address; the type is that of a SIM card's.
    typeCertificate: SIGNING_METHOD.SIM_CA,
    phoneNumber: phoneOf(store),
    base64ImageFileName: PICTURE_NAME,
    base64Image: store.imagePathPush,
  },
})
