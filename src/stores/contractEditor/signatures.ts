/*
 * Decides which person or party each signature group belongs to, and turns the groups into
 * labelled boxes for one page. For a contract from a template, `genSignature` assigns the groups,
 * `namedGroups` later looks up the names from the editor's lists, and `boxesOn` draws the result.
 * A contract from files skips the groups: its boxes come from the planned positions of the
 * selected file. Nothing here writes to the editor.
 */
import { SignRoles } from '@/core/constants'
import { i18n } from '@/core/i18n'
import { recordIn } from '@/core/nulls'
import type { EditContractStore } from '@/stores/contractEditor/EditContractStore'
import { approversIn, ownParty, partnersIn, positionsOf, signersIn } from '@/stores/contractEditor/parties'
import type { SignatureGroup, Signer, SigningParty } from '@/stores/contractEditor/types'

/** Who signs where: the boxes over the last step's file. */

const APPROVER = 'ENTERPRISEAPPROVER'
const CUSTOMER = 'CUSTOMER'
const OWN = 'ENTERPRISE'

/**
 * Without a `signConfig` the signer counts as showing an image; with one, `showImage` must be
 * exactly `true`.
 */
const showsImage = ({ signConfig }: Signer) =>
  !signConfig || recordIn<{ showImage: boolean }>(signConfig).showImage === true

type People = { parties: SigningParty[]; people: Signer[]; enterpriseId: string }

/** Gives the groups of a template to the own side, its approvers and the partners, each in turn. */
export const genSignature = (
  groups: SignatureGroup['signature'][],
  { parties, people, enterpriseId }: People,
): SignatureGroup[] => {
  // `filter` gives a new array, so the `shift` calls below use up this queue and leave `people` as
  // it was.
  const approvers = people.filter(
    (it) => it.role === SignRoles.APPROVE && it.isSignDigitalCertificate && showsImage(it),
  )
  const partners = partnersIn(parties)
  const own = ownParty(parties)
  // The order of the groups matters, since each one takes the next in its queue. With two approver
  // groups and one matching approver, the first gets that `userId` and the second gets null.
  return groups.map((group) => {
    // Boxes on pages 3, 1 and 3 give "3, 1": each page once, in order of first appearance, and
    // boxes without a page add nothing.
    const pages = new Set((group.positions ?? []).map(({ page }) => page).filter(Boolean))
    const signature = { ...group, page: [...pages].join(', ') }
    if (group.object === OWN) return { signature, customerId: own?.enterpriseId || own?.customerId || enterpriseId }
    if (group.object === APPROVER) return { signature, userId: approvers.shift()?.userId ?? null }
    return { signature, customerId: partners.shift()?.customerId ?? null }
  })
}

const nameOf = ({ signature, customerId, userId }: SignatureGroup, editor: EditContractStore) => {
  const { listCustomerFullInfo, userSign, enterpriseSignEdit } = editor
  const { object, name } = signature
  // The check on `customerId` keeps a group without a customer from matching an entry whose `id`
  // is missing too. Such a group keeps its own `name`.
  if (object === CUSTOMER) return listCustomerFullInfo.find(({ id }) => customerId && id === customerId)?.name || name
  if (object === APPROVER) return approversIn(userSign).find((it) => userId && it.userId === userId)?.userName || name
  const signer = ownParty(enterpriseSignEdit) && signersIn(userSign)[0]
  return signer?.name || signer?.userName || i18n.t('editContract.create_side')
}

/** The groups of a contract from a template, with the name of whoever signs in each box. They are saved like this. */
export const namedGroups = (editor: EditContractStore): SignatureGroup[] =>
  editor.signturePosition.map((group) => {
    const name = nameOf(group, editor)
    // Boxes are copied before the name is set, so the groups in the store stay unchanged.
    const positions = (group.signature.positions ?? []).map((box) => ({ ...box, name }))
    return { ...group, signature: { ...group.signature, positions } }
  })

/** What is drawn on a page of the last step: a place and the words in it. */
type Box = { x: number; y: number; label: string }

/**
 * Pages are compared as strings because a page may be held as a number or as text.
 */
const boxesOfTemplate = (editor: EditContractStore, shownPage: number): Box[] =>
  namedGroups(editor)
    .flatMap(({ signature }) => signature.positions ?? [])
    .filter(({ page }) => page && String(page) === String(shownPage))
    .map(({ x, y, name = '' }) => ({ x, y, label: name }))

const boxesOfFile = (editor: EditContractStore, shownPage: number): Box[] => {
  const { enterpriseSignEdit, signPositions, userSign, mainContractAttachments, indexFileSelected } = editor
  const fileId = mainContractAttachments[indexFileSelected]?.id
  const inFile = signPositions.filter((it) => it.fileId === fileId)
  const named = positionsOf(enterpriseSignEdit, inFile).map(({ party, position }) => {
    const person = party.isCreatedSide && userSign.find(({ userId }) => userId === position.userId)
    return { position, name: (person && person.userName) || party.enterpriseName || '' }
  })
  // Numbers are given before the page filter, so they run through the whole file. If one name has
  // a box on page 1 and another on page 2, page 2 shows number 2.
  const numbered = named.map(({ position, name }, i) => {
    const number = named.slice(0, i + 1).filter((it) => it.name === name).length
    return { position, label: `${i18n.t('editContract.signature')} ${name} ${i18n.t('editContract.no')} ${number}` }
  })
  return numbered
    .filter(({ position }) => String(position.pageNumber) === String(shownPage))
    .map(({ position: { x = 0, y = 0 }, label }) => ({ x, y, label }))
}

export const boxesOn = (editor: EditContractStore, page: number) =>
  editor.isFromFile ? boxesOfFile(editor, page) : boxesOfTemplate(editor, page)
