import type { Id } from '@/core/api/endpoints'
import { ContractStatus, ContractUserRole } from '@/core/constants'
import type { FlowUser } from '@/stores/contractDetail/types'
import { plannedBoxes, withBoxOnEachFile } from '@/stores/signing/engine/boxes'
import { connectRemotely } from '@/stores/signing/remoteSigning'
import type { Opening } from '@/stores/signing/types'
import type { ViewFile_Store } from '@/stores/signing/ViewFile_Store'

const configOf = ({ signConfig }: FlowUser): { resize?: boolean | string } => {
  try {
    return JSON.parse(signConfig || '{}')
  } catch {
    return {}
  }
}

/** What the user may do: approve the contract, and move the boxes that the contract has for them. */
const rightsOf = (userId: Id, userSign: FlowUser[], status?: number | null) => {
  const entries = userSign.filter((it) => String(it.userId) === String(userId))
  const last = entries.at(-1)
  const { resize } = entries[0] ? configOf(entries[0]) : {}
  return {
    checkResize: resize === undefined ? undefined : String(resize) === 'true',
    isApproveDocument:
      last?.role === ContractUserRole.APPROVE &&
      last.status === ContractStatus.PROCESSING &&
      status === ContractStatus.PROCESSING,
  }
}

/** The user's boxes as a contract opens, with what they may do. */
export const startingBoxes = ({ siblings: { detail }, store: { loginStore } }: ViewFile_Store) => {
  const { userId, enterpriseId } = loginStore
  const { contract, mainContractAttachments: files, isDigitised } = detail
  const rights = rightsOf(userId, detail.userSign, contract.status)
  const party = detail.listEnterpriseSign.find((it) => String(it.enterpriseId) === String(enterpriseId))
  const signer = { userId, enterpriseId, isApprover: rights.isApproveDocument, party }
  const planned = plannedBoxes(contract, signer)
  return { ...rights, signPositionsStamp: withBoxOnEachFile(planned, files, enterpriseId, isDigitised) }
}

/** Takes over the contract as the detail has it, and the boxes for the user's signature on it. */
const readContract = (store: ViewFile_Store) => {
  const { contract, contractSignEntityList, mainContractAttachments } = store.siblings.detail
  store.set({
    ...store.startingBoxes(),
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
 * Starts a signing, or goes on with it: a picture that arrives later opens the session again, and must neither disturb a
 * signature under way nor take away what the user has placed.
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
