import { AuthApis, type SharedApis } from '@/core/api/endpoints'
import { SIGNING_METHOD } from '@/core/constants'
import { SIGNATURE_BOX } from '@/core/pageGeometry'
import { signAtOnce } from '@/stores/signing/engine/attempt'
import { fileNumber, inRotation, placeOf } from '@/stores/signing/engine/positionItems'
import type { SigningEnd, SigningRun } from '@/stores/signing/engine/run'
import { certificateIds, type SigningRequest } from '@/stores/signing/engine/service'
import type { OtpPosition, PositionItem, ResultRow } from '@/stores/signing/types'
import type { ViewFile_Store } from '@/stores/signing/ViewFile_Store'

export type Password = { otp: number; transactionId: string }

/** How an edition's service wants to be asked for a signature, and how it tells what has become of it. */
export type Protocol = {
  /** The request that signs all boxes by a certificate. */
  request: (run: SigningRun, apis: SharedApis) => SigningRequest
  /** The same by a one-time password, for the places that it was asked for. */
  codeRequest: (run: SigningRun, apis: SharedApis, positions: OtpPosition[], password: Password) => SigningRequest
  /** The request that signs one box, on the file as the last box left it. */
  boxRequest: (run: SigningRun, apis: SharedApis, item: PositionItem, paths: BoxPaths) => SigningRequest
  signByModule: (store: ViewFile_Store, run: SigningRun) => Promise<SigningEnd>
  /** It keeps the user's note with the boxes that it closes. */
  takesNote: boolean
  /** Whose doing it is when a signature is called back. */
  cancelsAsUser: boolean
  /** What asks for the result. */
  question: (run: SigningRun) => object
  /** Until the service has a request, it answers with the result of the contract's last signature. */
  tellsLast: boolean
  /** Milliseconds between two such questions. */
  period: (method: number) => number
  /** Milliseconds between two looks for a request that this phone has to approve. */
  approvalPeriod: number
  done: string
  failed: string
  /** By this the service names what it has signed. */
  codeOf: (row: ResultRow) => unknown
}

type BoxPaths = { path: string; oldPath: string }

const { HSM, CLOUD_CA, EASY_CA, SIM_CA } = SIGNING_METHOD

export const PICTURE_NAME = 'corevalue.png'

/** What every request says of the certificate. */
export const certificateFields = ({ order }: SigningRun) => {
  const { digitalCertificateId, digitalCertificateDetailId, ...signData } = order.signData
  return {
    contractId: order.contractId,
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
  }
}

/** The same for a signature whose result is asked for. */
const fieldsToFollow = (run: SigningRun) => ({
  ...certificateFields(run),
  message: run.order.note,
  signTransactionCode: run.order.code,
  ...(run.order.isConfirmation && { signApprove: true }),
})

/** By the HSM or the SIM card. The form with a picture takes its positions as text. */
const certificateRequest = (run: SigningRun, apis: SharedApis): SigningRequest => {
  const { order } = run
  const isHsm = order.method === HSM
  const positions = inRotation(order.items).map((item) => ({
    ...placeOf(item, run.transactionId),
    isSignDigitalCertificate: order.isApproval,
    ...((order.hasPicture || order.isConfirmation) && {
      contractSignId: item.contractSignId,
      metadata: item.metadata,
    }),
  }))
  const body = {
    ...fieldsToFollow(run),
    serialNumber: order.signData.serialNumber,
    phoneNumber: order.phoneNumber,
  }
  if (!order.hasPicture) {
    const url = isHsm ? apis.API_CA_SIGN_NO_IMAGE : apis.API_SIM_CA_N0_IMAGE
    return { url, body: { ...body, typeCertificate: SIM_CA, signPositions: positions } }
  }
  return {
    url: isHsm ? apis.API_CA_SIGN_IMAGE : apis.API_SIM_CA_IMAGE_IOS,
    body: {
      ...body,
      typeCertificate: order.method,
      signPositions: JSON.stringify(positions),
      base64ImageFileName: PICTURE_NAME,
      base64Image: order.picture,
    },
  }
}

/** The entries of a request that signs file by file, by EasyCA or a remote-signing service, which asks for `more`. */
export const fileEntries = (run: SigningRun, more: (item: PositionItem) => object = () => ({})) =>
  inRotation(run.order.items).map((item) => ({
    fileId: String(item.fileId),
    position: {
      ...placeOf(item, run.transactionId),
      isSignDigitalCertificate: run.order.isApproval,
      type: 'single',
      ...more(item),
    },
    image: null,
    path: run.order.files.find((file) => fileNumber(file.id) === item.fileId)?.path ?? null,
    oldPath: '',
  }))

const easyCaRequest = (run: SigningRun): SigningRequest => {
  const { signData, pin, isSavePin, picture } = run.order
  const { transactionId } = run
  return {
    url: AuthApis.signWithEasyCA,
    body: {
      ...fieldsToFollow(run),
      transactionId,
      listSignPosition: JSON.stringify(fileEntries(run, () => ({ transactionId }))),
      typeCertificate: EASY_CA,
      serial: signData.serialNumber,
      pin,
      isSavePin,
      base64Image: picture,
    },
  }
}

/** The same address with and without a picture; the entries differ. */
const cloudCaRequest = (run: SigningRun): SigningRequest => {
  const { hasPicture, isConfirmation, signData, picture } = run.order
  const { transactionId } = run
  const entries = fileEntries(run, ({ contractSignId, metadata }) => ({
    transactionId,
    ...(hasPicture ? { contractSignId } : isConfirmation && { contractSignId, metadata }),
  }))
  return {
    url: AuthApis.API_CLOUD_CA_IMAGE,
    body: {
      ...fieldsToFollow(run),
      transactionId,
      listSignPosition: JSON.stringify(
        hasPicture ? entries : entries.map((entry) => ({ ...entry, signProcessingId: 0 })),
      ),
      typeCertificate: CLOUD_CA,
      serialNumber: signData.serialNumber,
      base64Image: picture,
    },
  }
}

/** Whatever the box's size, the picture gets the usual one; without any it is not seen. */
export const sizeOf = (item: PositionItem) =>
  item.widthRectangle > 1
    ? { widthRectangle: SIGNATURE_BOX.width, heightRectangle: SIGNATURE_BOX.height }
    : { widthRectangle: 0, heightRectangle: 0 }

/** The HSM signs without anybody's approval, so its result is there sooner. */
const HSM_PERIOD = 1000
const PERIOD = 2000

/** Where a box stands that is signed by a request of its own. */
export const boxPosition = (run: SigningRun, item: PositionItem) => ({
  positionX: item.positionX,
  positionY: item.positionY,
  pageNumber: item.pageNumber,
  signType: 'image',
  ...sizeOf(item),
  zoom: 1,
  fileId: item.fileId,
  signTransactionId: run.transactionId,
  code: item.code,
})

export const contractProtocol: Protocol = {
  request: (run, apis) => {
    if (run.order.method === EASY_CA) return easyCaRequest(run)
    return run.order.method === CLOUD_CA ? cloudCaRequest(run) : certificateRequest(run, apis)
  },
  codeRequest: (run, apis, positions, password) => ({
    url: apis.API_OTP_IMAGE,
    body: {
      ...fieldsToFollow(run),
      ...password,
      serialNumber: run.order.signData.serialNumber,
      signPositions: JSON.stringify(positions),
      // The service knows this request by its address; the type is that of a SIM card's.
      typeCertificate: SIM_CA,
      phoneNumber: run.order.phoneNumber,
      base64ImageFileName: PICTURE_NAME,
      base64Image: run.order.picture,
    },
  }),
  boxRequest: (run, apis, item, paths) => ({
    url: apis.API_KV,
    body: {
      ...certificateFields(run),
      message: run.order.note,
      typeCertificate: run.order.signData.typeCertificate,
      serialNumber: run.order.signData.serialNumber,
      phoneNumber: '',
      isDeleted: false,
      position: JSON.stringify(boxPosition(run, item)),
      ...paths,
      base64ImageFileName: PICTURE_NAME,
      base64Image: run.order.picture,
    },
  }),
  signByModule: signAtOnce,
  takesNote: true,
  cancelsAsUser: true,
  question: (run) => ({
    signTransactionCode: run.order.code,
    ...certificateIds(run),
    ...(run.order.isConfirmation && { signApprove: true }),
  }),
  tellsLast: false,
  period: (method) => (method === HSM ? HSM_PERIOD : PERIOD),
  approvalPeriod: 1000,
  done: 'DONE',
  failed: 'ERROR',
  codeOf: (row) => row.code,
}
