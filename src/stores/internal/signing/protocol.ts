/*
 * Builds the addresses and bodies of signing requests for the internal edition's service from the
 * order that a SigningRun carries. Signing by SIM card or cloud certificate puts the order's
 * positions into one request, while boxRequest covers a single box and codeRequest takes positions
 * that its caller has prepared. In each form a picture decides how positions travel: as JSON text
 * with one, as plain values without. The functions keep no state and send nothing themselves;
 * internalProtocol offers them together with the settings that belong to this service.
 */
import { AuthApisInternal } from '@/core/api/endpoints'
import { SIGNING_METHOD } from '@/core/constants'
import { signBoxByBox } from '@/stores/signing/engine/boxByBox'
import { inRotation, placeOf } from '@/stores/signing/engine/positionItems'
import {
  boxPosition,
  certificateFields,
  fileEntries,
  PICTURE_NAME,
  type Protocol,
} from '@/stores/signing/engine/protocol'
import type { SigningRun } from '@/stores/signing/engine/run'
import { certificateIds, type SigningRequest } from '@/stores/signing/engine/service'
import type { PositionItem } from '@/stores/signing/types'

const { HSM, SIM_CA, CLOUD_CA } = SIGNING_METHOD

/**
 * The order's code goes along with the certificate's fields here, but boxRequest leaves it out and
 * takes certificateFields alone.
 */
const fieldsToFollow = (run: SigningRun) => ({ ...certificateFields(run), signTransactionCode: run.order.code })

/**
 * Without a picture this is a falsy value, and spreading that adds no field to the body.
 */
const pictureOf = ({ order }: SigningRun) =>
  order.hasPicture && { base64ImageFileName: PICTURE_NAME, base64Image: order.picture }

/** Whose turn a box belongs to. */
const turnOf = ({ role, order, signPositionId }: PositionItem) => ({ role, order, signPositionId })

/** What it shows besides a signature. */
const contentOf = ({ metadata, content }: PositionItem) => ({ metadata, content })

/** The form with a picture takes its positions as text. */
const simCardRequest = (run: SigningRun): SigningRequest => {
  const { items, hasPicture, isApproval, signData, phoneNumber, number } = run.order
  // Metadata and content go along only without a picture, and the file's id only when the order
  // carries a number.
  const positions = inRotation(items).map((item) => ({
    ...placeOf(item, run.transactionId),
    ...turnOf(item),
    ...(!hasPicture && contentOf(item)),
    ...(number && { fileId: item.fileId }),
    isSignDigitalCertificate: isApproval,
  }))
  return {
    url: hasPicture ? AuthApisInternal.API_SIM_CA_IMAGE_IOS : AuthApisInternal.API_SIM_CA_N0_IMAGE,
    body: {
      ...fieldsToFollow(run),
      serialNumber: signData.serialNumber,
      typeCertificate: SIM_CA,
      phoneNumber,
      signPositions: hasPicture ? JSON.stringify(positions) : positions,
      ...pictureOf(run),
      ...number,
    },
  }
}

const cloudCaRequest = (run: SigningRun): SigningRequest => {
  const { hasPicture, signData, picture, number } = run.order
  const { serialNumber } = signData
  const body = { ...fieldsToFollow(run), serialNumber, typeCertificate: CLOUD_CA }
  // The callback adds to each position whose turn it is and what it shows; both forms below are
  // built from these entries.
  const entries = fileEntries(run, (item) => ({ ...turnOf(item), ...contentOf(item) }))
  if (hasPicture) {
    return {
      url: AuthApisInternal.API_CLOUD_CA_IMAGE_IOS,
      body: { ...body, base64Image: picture, listSignPosition: JSON.stringify(entries) },
    }
  }
  const plain = entries.map((entry) => ({ ...entry, signProcessingId: 0 }))
  /** A document's number is given box by box, each with its certificate. */
  const numbered = entries.map(({ fileId: id, position }, index) => {
    // Each entry repeats the whole body and names its file twice, beside the position and within
    // it. The index counts from 0 over all entries, so the second one carries 1.
    const fileId = Number(id)
    return { ...body, fileId, signProcessingId: 0, position: { ...position, fileId, index } }
  })
  // The presence of a number decides both whether its fields join the body and which shape the
  // list takes.
  return {
    url: AuthApisInternal.API_CLOUD_CA_NO_IMAGE,
    body: { ...body, ...number, listSignPosition: number ? numbered : plain },
  }
}

/** How the internal edition's service is asked for signatures. */
export const internalProtocol: Protocol = {
  // Every method other than CLOUD_CA takes the SIM card's form, so a new method would end up there
  // unless it gets a branch of its own.
  request: (run) => (run.order.method === CLOUD_CA ? cloudCaRequest(run) : simCardRequest(run)),
  codeRequest: (run, _, positions, password) => {
    const { picture, signData, phoneNumber } = run.order
    return {
      url: picture ? AuthApisInternal.API_OTP_IMAGE : AuthApisInternal.API_OTP_NO_IMAGE,
      body: {
        ...fieldsToFollow(run),
        ...password,
        serialNumber: signData.serialNumber,
        // The service knows this request by its address; the type is that of a SIM card's.
        typeCertificate: SIM_CA,
        phoneNumber,
        signPositions: picture ? JSON.stringify(positions) : positions,
        ...(picture && pictureOf(run)),
      },
    }
  },
  // Only HSM has separate addresses for boxes with and without a picture; the other methods share
  // API_KV. The certificate type comes from signData, not from the method that chose the address.
  boxRequest: (run, _, item, paths) => {
    const { method, hasPicture, isApproval, signData } = run.order
    const byModule = hasPicture ? AuthApisInternal.API_CA_SIGN_IMAGE : AuthApisInternal.API_CA_SIGN_NO_IMAGE
    // The two fields after boxPosition win over any of the same name in it.
    const position = {
      ...boxPosition(run, item),
      signPositionId: item.signPositionId,
      isSignDigitalCertificate: isApproval,
    }
    return {
      url: method === HSM ? byModule : AuthApisInternal.API_KV,
      body: {
        ...certificateFields(run),
        typeCertificate: signData.typeCertificate,
        serialNumber: signData.serialNumber,
        isDeleted: false,
        position: hasPicture ? JSON.stringify(position) : position,
        ...paths,
        ...pictureOf(run),
      },
    }
  },
  signByModule: signBoxByBox,
  takesNote: false,
  cancelsAsUser: false,
  /** It knows a signature by its document and certificate. */
  question: (run) => ({ contractId: run.order.contractId, ...certificateIds(run) }),
  tellsLast: true,
  // The period stays the same whatever the caller passes.
  period: () => 1000,
  approvalPeriod: 200,
  done: '1',
  failed: '-1',
  codeOf: (row) => row.id,
}
