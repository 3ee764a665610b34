import type { Id } from '@/core/api/endpoints'
import type { FlowUser, Party } from '@/stores/contract/contractDetail/types'
import type { SignPosition } from '@/stores/contract/contractList/types'

type Signers = { enterpriseSign: Party[]; userSign: FlowUser[] }

/** The places in a file where the parties are to sign, with the names of those who will. */
export const plannedSignatures = (
  positions: SignPosition[],
  fileId: Id | undefined,
  { enterpriseSign, userSign }: Signers,
) => {
  const ownId = userSign[0]?.enterpriseSignId ?? enterpriseSign.find((party) => party.isCreatedSide)?.enterpriseId

  const signerOf = ({ enterpriseId, customerId, userId }: SignPosition) => {
    if (enterpriseId && enterpriseId === ownId && userSign.length) {
      return { name: userSign.find((user) => user.userId === userId)?.userName }
    }
    // A person who signs for themselves has no enterprise.
    const party = enterpriseSign.find((it) =>
      it.enterpriseId ? it.enterpriseId === enterpriseId : !!customerId && it.customerId === customerId,
    )
    return party && { name: party.enterpriseName }
  }

  return positions.flatMap((position) => {
    const signer = position.fileId === fileId && signerOf(position)
    return signer ? { ...position, name: signer.name ?? '' } : []
  })
}
