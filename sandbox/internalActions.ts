/*
 * Carries out what users do to internal documents: asking for initials and stamps, refusing them,
 * handing over the setting up of a flow, and sharing. A route finds its document through
 * documentFor or ownContract and changes that object in place, so later requests see the result in
 * the same world. People become steps through one helper, which gives them a waiting step;
 * refusals go through another, which accepts a waiting step alone. A document's status is changed
 * apart from the steps, so the two have to be kept in agreement here.
 */
import { ContractStatus, ContractUserRole, EnumAuthorizeSetupStatus, SignRoles } from '../src/core/constants/codes'
import { ownContract, people, tooLate } from './contractActions'
import { contains, page } from './contractList'
import { documentFor } from './internalDocuments'
import { shareWith, STEP, type Step, step } from './records/contracts'
import { now } from './records/dates'
import type { InternalDocument } from './records/documents'
import { type Feature, refuse } from './service'
import type { Account, World } from './world'

const { DRAFT, STAMPING, REFUSE_TO_STAMP, REJECTED_CONTRACT_NUMBER } = ContractStatus

/**
 * What a client sends about a person. The id is enough, as when one stamper is replaced by
 * another.
 */
type Chosen = { userId: string; isShowImageSignature?: boolean; isSignDigitalCertificate?: boolean }

/** Staff, users with an account and those whom documents are forwarded to. */
const everybody = (world: World, me: Account, filter = '') => [
  ...people(world, me, filter),
  ...world.colleagues.filter((it) => contains(it.fullName, filter) || contains(it.email, filter)),
]

/**
 * Turns a chosen person into a waiting step of the user's enterprise. The search runs without a
 * filter, so the id alone decides, and an unknown id ends the request.
 */
const stepFor = (world: World, me: Account, chosen: Chosen, role: number): Step => {
  const { userId, isShowImageSignature, isSignDigitalCertificate = false } = chosen
  const { id, ...person } =
    everybody(world, me).find((it) => it.id === userId) ?? refuse('0x00404', 'Không tìm thấy người dùng.')
  const choice = { isShowImageSignature, isSignDigitalCertificate }
  // The choice is spread last and overrides what step sets, even with undefined when
  // isShowImageSignature was not sent.
  return { ...step({ ...person, userId: id }, me.enterpriseId, role, STEP.WAITING, true), ...choice }
}

/** Whoever is asked to stamp has the document on their list from then on. */
const askToStamp = (world: World, me: Account, document: InternalDocument, chosen: Chosen[]) => {
  const isThere = ({ userId }: Chosen) => document.markers.some((it) => it.userId === userId)
  // One person who is already there refuses the whole request before anything changes: with a on
  // the list, asking b and a adds neither.
  if (chosen.some(isThere)) refuse('0x001730', 'Người dùng đã có trong danh sách đóng dấu.')
  // The new steps are made before push runs, so an unknown user leaves both the list and the
  // status as they were.
  document.markers.push(...chosen.map((it) => stepFor(world, me, it, SignRoles.MARK)))
  document.status = STAMPING
}

/**
 * A missing step and one already dealt with end alike, because neither has the waiting status.
 * Otherwise the entry is changed in place, and the document that holds it needs no further update.
 */
const refuseStep = (entry: Step | null | undefined, reason: string) => {
  if (entry?.status !== STEP.WAITING) return tooLate()
  return Object.assign(entry, { status: STEP.REFUSED, comment: reason, processedAt: now() })
}

/** What only the internal edition does with a document: initials for several, stamps, numbers, handed-over flows. */
export const internalActions: Feature = ({ internal }) => {
  for (const path of ['/common/auto-complete/sign/user', '/common/auto-complete/sign/user-v2'])
    internal.get(path, ({ world, user, query }) => everybody(world, user, query.filter))

  // Compares with the initials already asked for, whatever their state. Someone who signs or
  // approves the document can still be asked, since their step has another role.
  internal.post('/contract/initial-user-v2', ({ world, user, body }) => {
    const document = documentFor(world, user, body.contractId)
    const chosen: Chosen[] = body.userInitials
    if (
      document.steps.some(
        (it) => it.role === ContractUserRole.INITIAL && chosen.some((one) => one.userId === it.userId),
      )
    )
      refuse('0x001730', 'Người dùng đã được yêu cầu ký nháy tài liệu này.')
    document.steps.push(...chosen.map((it) => stepFor(world, user, it, ContractUserRole.INITIAL)))
  })

  internal.post('/contract/marker-user', ({ world, user, body }) =>
    askToStamp(world, user, documentFor(world, user, body.contractId), body.userMarkers),
  )
  internal.post('/contract/marker-user-add', ({ world, user, body }) =>
    askToStamp(world, user, ownContract(world, user, body.contractId) as InternalDocument, body.userMarkers),
  )
  // The old stamper is taken out first and the new one added at the end with a fresh waiting step:
  // a, b becomes b, c when c replaces a.
  internal.post('/contract/change-marker-user', ({ world, user, body }) => {
    const document = documentFor(world, user, body.contractId)
    document.markers = document.markers.filter((it) => it.userId !== body.userIdOld)
    askToStamp(world, user, document, [{ userId: body.userIdNew }])
  })
  internal.post('/contract/skip-marker-user', ({ world, user, body }) => {
    const document = documentFor(world, user, body.contractId)
    document.markers = document.markers.filter((it) => it.userId !== body.userIdOld)
    document.status = STAMPING
  })
  internal.post('/contract/decline-mark-document', ({ world, user, body }) => {
    const document = documentFor(world, user, body.id)
    // Has to come before the status is set: if the user's last entry isn't waiting, the request
    // ends here and the document keeps its status.
    refuseStep(
      document.markers.findLast((it) => it.userId === user.userId),
      body.reason,
    )
    document.status = REFUSE_TO_STAMP
  })

  internal.post('/contract/decline-provide-number', ({ world, user, body }) => {
    const document = documentFor(world, user, body.id)
    refuseStep(document.providerNumber, body.reason)
    document.status = REJECTED_CONTRACT_NUMBER
  })

  // Moves the handed-over setup from one state to the next, for drafts alone. The document and the
  // person in charge both hold the state, so they are changed together.
  const setUp = (document: InternalDocument, from: number, to: number) => {
    // Relies on tooLate ending the request, since the lines below change the document without a
    // further check.
    if (document.status !== DRAFT || document.authorizeSetupStatus !== from) tooLate()
    document.authorizeSetupStatus = to
    if (document.userAuthorizeSetup) document.userAuthorizeSetup.status = to
  }
  // The owner moves a setup from NO_PROCESS to PROCESSING, and from there it becomes PROCESSED or
  // REJECTED. Each move names the state it starts from, so repeating one is refused.
  const { NO_PROCESS, PROCESSING, REJECTED, PROCESSED } = EnumAuthorizeSetupStatus
  for (const path of ['/contract-partner', '/contract-partner-no-author'])
    internal.get(`${path}/forward-setup-sign-flow/:id`, ({ world, user, params }) =>
      setUp(ownContract(world, user, params.id) as InternalDocument, NO_PROCESS, PROCESSING),
    )
  internal.get('/contract-partner-no-author/forward-partner-setup-sign-flow/:id', ({ world, user, params }) =>
    setUp(documentFor(world, user, params.id), PROCESSING, PROCESSED),
  )
  internal.post('/contract/decline-authorize-setup', ({ world, user, body }) =>
    setUp(documentFor(world, user, body.id), PROCESSING, REJECTED),
  )

  internal.post('/users/forward-contract', ({ world, body }) => {
    const found = world.colleagues.filter((it) => contains(it.fullName, body.keyword ?? ''))
    return { totalRow: found.length, dataRow: page(found, body) }
  })
  // A shared document reaches those receivers who aren't marked as refused; these come back as
  // errors. An id that belongs to no colleague appears in neither result: of three ids, one good,
  // one refused and one unknown, successCount is 1 and forwardError has one entry.
  internal.post('/contract-shared/shared', ({ world, user, body }) => {
    const document = documentFor(world, user, body.contractId)
    const receivers = world.colleagues.filter((it) => body.receiverId.some((one: { id: string }) => one.id === it.id))
    const reached = receivers.filter((it) => !it.isRefused)
    document.contractShares.push(...reached.map((it) => shareWith({ ...it, userId: it.id })))
    const forwardError = receivers
      .filter((it) => it.isRefused)
      .map(({ id, fullName }) => ({ id, fullName, errorDescription: 'Tài khoản đã bị khoá.' }))
    return { successCount: reached.length, forwardError }
  })
  internal.post('/contract-shared/forward-shared-config', ({ world, user, body }) => {
    const share = documentFor(world, user, body.contractId).contractShares.find((it) => it.receiveId === body.receiveId)
    if (!share) refuse('0x00404', 'Không tìm thấy người nhận.')
    else Object.assign(share, { status: 'SUCCESS' })
  })
}
