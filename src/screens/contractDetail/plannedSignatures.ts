/*
 * Works out which signatures to draw over a file that doesn't contain them yet, each with its
 * place and a name. `signaturesOver` picks the source by the contract's status: signatures to be
 * confirmed, places from a template, or places set on the contract itself. The two planning
 * functions keep only places in the requested file and look up names among the parties and the
 * enterprise's own users.
 */
import type { Id } from '@/core/api/endpoints'
import { ContractStatus, ContractUserRole } from '@/core/constants'
import { translate } from '@/core/i18n'
import type { Point } from '@/platform/pdfGeometry'
import type { ApprovalPosition, FlowUser, Party } from '@/stores/contractDetail/types'
import type { Contract, SignPosition, TemplateSignature } from '@/stores/contractList/types'
import { signerOf } from '@/stores/signing/engine/checks'
import { fileNumber } from '@/stores/signing/engine/positionItems'

type Signers = { enterpriseSign: Party[]; userSign: FlowUser[] }

/** The places in a file where the parties are to sign, with the names of those who will. */
export const plannedSignatures = (
  positions: SignPosition[],
  fileId: Id | undefined,
  { enterpriseSign, userSign }: Signers,
) => {
  // The first user stands for the whole list: their `enterpriseSignId` is taken as the own
  // enterprise. Before any users are chosen, the creating party supplies the id.
  const ownId = userSign[0]?.enterpriseSignId ?? enterpriseSign.find((party) => party.isCreatedSide)?.enterpriseId

  const signerAt = ({ enterpriseId, customerId, userId }: SignPosition) => {
    // With no users yet, a place of the own enterprise falls through to the party lookup and bears
    // the enterprise's name.
    if (enterpriseId && enterpriseId === ownId && userSign.length) {
      // An unknown user still yields an object, so the place stays with an empty name. Only an
      // undefined result, when no party matches, removes it.
      return { name: userSign.find((user) => user.userId === userId)?.userName }
    }
    // A person who signs for themselves has no enterprise.
    const party = enterpriseSign.find((it) =>
      it.enterpriseId ? it.enterpriseId === enterpriseId : !!customerId && it.customerId === customerId,
    )
    return party && { name: party.enterpriseName }
  }

  return positions.flatMap((position) => {
    // The comparison is strict, so 5 and '5' are different files here, unlike in
    // `signaturesToConfirm`, which compares numbers.
    const signer = position.fileId === fileId && signerAt(position)
    return signer ? { ...position, name: signer.name ?? '' } : []
  })
}

const signerOfTemplate = (
  { signature: { object, name = '' }, customerId, userId }: TemplateSignature,
  { enterpriseSign, userSign }: Signers,
) => {
  if (object === 'CUSTOMER') {
    // `customerId` must be set, or a template without a chosen customer would match a party that
    // has none either.
    const partner = enterpriseSign.find((it) => !it.isCreatedSide && customerId && it.customerId === customerId)
    return partner?.enterpriseName ?? name
  }
  if (object === 'ENTERPRISEAPPROVER') {
    const approver = userSign.find((it) => it.role === ContractUserRole.APPROVE && it.userId === userId)
    return approver?.userName ?? name
  }
  // Without a creating party this is false, and the general word for the creating side is used
  // even if a signing user exists.
  const signer =
    enterpriseSign.some((it) => it.isCreatedSide) && userSign.find((it) => it.role === ContractUserRole.SIGN)
  return (signer && signer.userName) || translate('editContract.create_side')
}

/** The same in a contract from a template, whose signatures name their places. */
export const templateSignatures = (
  { signatures, signPositions }: Pick<Contract, 'signatures' | 'signPositions'>,
  fileId: Id | undefined,
  signers: Signers,
) =>
  (signatures ?? []).flatMap((group) =>
    (group.signature.positions ?? []).flatMap(({ signaturePositionId, page }) => {
      // A missing id on both sides must not count as a match, hence the check before the
      // comparison.
      const place = signPositions?.find((it) => it.signPositionId && it.signPositionId === signaturePositionId)
      if (!place?.fileId || place.fileId !== fileId) return []
      // The coordinates come from the contract's place, the page from the template's position:
      // position 5 on page 2 with a place at 10, 20 gives page 2 at 10, 20.
      return { ...place, pageNumber: Number(page), name: signerOfTemplate(group, signers) }
    }),
  )

/** The signatures that somebody is asked to confirm. */
const signaturesToConfirm = (positions: ApprovalPosition[], fileId: Id | undefined) =>
  positions
    .filter((it) => Number(it.fileId) === fileNumber(fileId))
    .map((it) => ({ ...it, name: signerOf(it) ?? '', picture: it.signImagePath }))

type Detail = Signers & { contract: Contract; approveContractSigns: ApprovalPosition[] }
type Signature = Partial<Point> & { pageNumber?: number; name: string; picture?: string }

/** What a file does not show yet: where the parties of a draft will sign, or signatures that wait for confirmation. */
export const signaturesOver = (detail: Detail, fileId: Id | undefined): Signature[] => {
  const { contract, approveContractSigns } = detail
  if (contract.status === ContractStatus.WAITVERIFY) return signaturesToConfirm(approveContractSigns, fileId)
  if (contract.status !== ContractStatus.DRAFT) return []
  // Template places win. The contract's own positions are used only if the template gives none for
  // this particular file.
  const named = templateSignatures(contract, fileId, detail)
  return named.length ? named : plannedSignatures(contract.signPositions ?? [], fileId, detail)
}
