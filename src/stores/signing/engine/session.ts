import { recordIn } from '@/core/nulls'
import type { FlowUser } from '@/stores/contractDetail/types'
import { plannedBoxes, withBoxOnEachFile } from '@/stores/signing/engine/boxes'
import { connectRemotely } from '@/stores/signing/remoteSigning'
import type { Opening } from '@/stores/signing/types'
import type { ViewFile_Store } from '@/stores/signing/ViewFile_Store'

const configOf = (entry?: FlowUser) => recordIn<{ resize: boolean | string }>(entry?.signConfig)

/** The user's boxes as a contract opens, with what they may do. */
export const startingBoxes = ({ siblings: { detail }, store: { loginStore } }: ViewFile_Store) => {
  const { userId, enterpriseId } = loginStore
  const { contract, mainContractAttachments: files, isDigitised } = detail
  const isApproveDocument = detail.rights.isApproveDocument ?? false
  const { resize } = configOf(detail.currentUserSign)
  const party = detail.listEnterpriseSign.find((it) => String(it.enterpriseId) === String(enterpriseId))
  const signer = { userId, enterpriseId, isApprover: isApproveDocument, party }
  const planned = plannedBoxes(contract, signer)
  return {
    isApproveDocument,
    checkResize: resize === undefined ? undefined : String(resize) === 'true',
    signPositionsStamp: withBoxOnEachFile(planned, files, enterpriseId, isDigitised),
  }
}

/** Takes over the contract as the detail has it, and the boxes for the user's signature on it. */
const readContract = (store: ViewFile_Store) => {
  const { contract, contractSignEntityList, mainContractAttachments } = store.siblings.detail
  store.set({
    ...store.startingBoxes(),
    turn: store.awaited,
    userType: store.store.loginStore.userType,
    contractSignEntityList,
    viewFileId: contract.id,
    isConfirmBCT: contract.isConfirmBCT ?? false,
    // Not the contract's own list: a digitised one has its attachments in there as well.
    mainContractAttachments,
  })
  store.renameFileName()
  store.storeSignPositions()
}

const startVisit = (store: ViewFile_Store) => {
  store.resetNumber()
  store.set({ firstShowSignText: true })
  readContract(store)
  const { detail, stepTwo } = store.siblings
  if (detail.isSignConfirm) stepTwo.setIndexFilePdf(0, store.mainContractAttachments[0]?.id ?? '')
}

/**
 * Starts a signing, or goes on with it: a picture that arrives later opens the session again, and must neither disturb
 * a signature under way nor take away what the user has placed.
 */
export const openSession = (
  store: ViewFile_Store,
  { contractId = '', phoneNumber = '', signData = {}, ...choice }: Opening,
) => {
  const isSameContract = store.fileId === contractId
  if (isSameContract && store.run && !store.run.isOver) return
  store.clearOTPInterval()
  store.set({
    typeCertificate: '',
    isClickUpLoadImage: false,
    isClickDrawImage: false,
    isClickSystemImage: false,
    ...choice,
    fileId: contractId,
    phoneNumber,
    objSignData: { ...signData },
    imageFromServer: store.siblings.stepOne.imageFromServer,
    showModalSign: false,
    isCancel: false,
  })
  store.checkIsImage()
  if (!isSameContract || !store.mainContractAttachments.length) startVisit(store)
  connectRemotely(store)
}
