import { SIGNING_METHOD } from '@/core/constants'
import { newUuid } from '@/platform/uuid'
import type { Order, Stage } from '@/stores/signing/engine/run'
import type { ViewFile_Store } from '@/stores/signing/ViewFile_Store'

const { HSM } = SIGNING_METHOD

/** A default certificate's number is stored as it is dialled; the service wants the country's code. */
const phoneOf = ({ siblings, phoneNumber }: ViewFile_Store, method: number) =>
  siblings.stepOne.isCertificateDefault && method !== HSM ? phoneNumber.replace(/^0/, '84') : phoneNumber

/** Takes down what the user has pressed the button for. */
export const takeOrder = (store: ViewFile_Store, stage: Stage, hasPicture: boolean): Order => {
  store.checkIsImage()
  const { objSignData: chosen } = store.siblings.stepOne
  const method = Number(store.typeCertificate)
  return {
    stage,
    // As the record has it: a message writes every id as a text.
    contractId: store.viewFileId || store.fileId,
    isRegistered: store.isConfirmBCT,
    files: store.mainContractAttachments,
    items: store.itemsFor(method),
    method,
    signData: store.objSignData,
    phoneNumber: phoneOf(store, method),
    pin: chosen?.pin,
    isSavePin: chosen?.isSavePin ?? false,
    hasPicture,
    picture: store.imagePathPush,
    note: store.noteSign,
    isApproval: store.isApproveContract,
    isConfirmation: store.siblings.detail.isSignConfirm,
    number: store.number,
    code: newUuid(),
  }
}
