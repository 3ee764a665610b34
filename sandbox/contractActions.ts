/*
 * Changes contracts on behalf of their users: steps are approved or refused, flows started and
 * cancelled, confirmers asked, contracts shared and digitised ones released or deleted. A route
 * first finds the contract, through contractFor for a participant's action or ownContract for the
 * creator's, then checks its state and writes to the object in place. Steps are the source of
 * truth for progress: once they change, settle derives the status of parties and contract from
 * them. People and departments come from shared lookups, so searches and actions agree on who
 * exists.
 */
import { ContractStatus, ContractUserRole } from '../src/core/constants/codes'
import { contains, contractFor } from './contractList'
import { type Contract, shareWith, STEP, step } from './records/contracts'
import { now } from './records/dates'
import { numberOf } from './records/documents'
import { customerIdOf } from './records/enterprises'
import { type Feature, refuse } from './service'
import type { Account, World } from './world'

/**
 * RETRY is used here under the name LOCKED: it is the state from which a digitised contract can be
 * activated.
 */
const { DRAFT, PROCESSING, REJECTED, FINISHED, CANCELLED, WAITVERIFY, RELEASE, RETRY: LOCKED } = ContractStatus
const { SIGN, APPROVE, INITIAL } = ContractUserRole

/**
 * Shared by the actions whose moment has passed. Callers go on as if the state were right, so they
 * depend on refuse not returning.
 */
export const tooLate = () => refuse('0x001720', 'Hợp đồng đã được xử lý. Vui lòng tải lại danh sách.')

/** The step that waits for the user. */
const waitingStep = (contract: Contract, me: Account, role: number) =>
  (contract.status === PROCESSING &&
    contract.steps.find((it) => it.userId === me.userId && it.role === role && it.status === STEP.WAITING)) ||
  tooLate()

/** The user does or refuses their step; the contract and its parties follow. */
const takeStep = (contract: Contract, me: Account, role: number, status: number, reason: string) => {
  // The waiting step is looked up before anything is written, so a refused call changes nothing.
  // An empty reason is stored as null. The step must be updated before settle runs, because settle
  // reads its new status.
  Object.assign(waitingStep(contract, me, role), { status, comment: reason || null, processedAt: now() })
  settle(contract)
}

/** Brings parties and contract in line with their steps. Initials are a help for signers and hold nothing up. */
export const settle = (contract: Contract) => {
  // Without this filter an initial that nobody has given would keep the contract from finishing,
  // and a refused one would reject it.
  const deciding = contract.steps.filter((it) => it.role !== INITIAL)
  for (const party of contract.parties) {
    const own = deciding.filter((it) => it.enterpriseSignId === party.enterpriseId)
    // A refusal outweighs everything; otherwise the first step that isn't done speaks for the
    // party. Steps that are done, waiting and refused give refused, done and waiting give waiting.
    // A party whose steps are all done, or that has none, counts as done.
    const status =
      own.find((it) => it.status === STEP.REFUSED)?.status ?? own.find((it) => it.status !== STEP.DONE)?.status
    const isNew = party.status !== (status ?? STEP.DONE)
    // Writing only on a change keeps the earlier processedAt of parties that this call didn't
    // affect.
    if (isNew) Object.assign(party, { status: status ?? STEP.DONE, processedAt: now() })
  }
  // One refusal rejects the contract even while others still wait. Finishing needs every deciding
  // step done, which also holds when there are none. In between, the contract keeps the status it
  // had.
  if (deciding.some((it) => it.status === STEP.REFUSED)) contract.status = REJECTED
  else if (deciding.every((it) => it.status === STEP.DONE))
    Object.assign(contract, { status: FINISHED, finishDate: now() })
}

/**
 * Being able to open a contract isn't enough here: after the lookup the user must also be its
 * creator, and a participant gets a refusal of its own.
 */
export const ownContract = (world: World, me: Account, id: string | number) => {
  const contract = contractFor(world, me, id)
  return contract.createdBy === me.userId
    ? contract
    : refuse('0x00123', 'Chỉ người lập hợp đồng mới được thực hiện thao tác này.')
}

/** Staff and those users who have an account, as the searches for people give them. */
export const people = (world: World, me: Account, filter: string) =>
  [
    ...world.staff,
    ...world.accounts
      .filter((it) => it.enterpriseId === me.enterpriseId && it.userId !== me.userId)
      .map((it) => ({
        ...world.staff[0],
        id: it.userId,
        idDetail: Number(it.userId),
        name: it.fullName,
        fullName: it.fullName,
        email: it.email,
        phone: it.phone,
        userPosition: 'Chuyên viên',
      })),
  ].filter((it) => contains(it.fullName, filter) || contains(it.email, filter))

/**
 * Compares ids as text, so 12 and "12" find the same person. The user's own account is left out of
 * people, so they find themselves only if the staff list has them.
 */
const personOf = (world: World, me: Account, id: string | number) =>
  people(world, me, '').find((it) => it.id === String(id)) ?? refuse('0x00404', 'Không tìm thấy người dùng.')

/**
 * The first waiting entry is taken as the only one. That holds as long as an earlier request is
 * closed before a new one is added; closed entries stay in the list as a record.
 */
const waitingConfirmer = (contract: Contract) => contract.userApproves.find((it) => it.status === STEP.WAITING)

const askToConfirm = (world: World, me: Account, contract: Contract, userId: string) => {
  // The person's id is stored as userId, the field by which the confirmer is looked up again
  // later. An unknown person is refused before the entry is added.
  const { id, ...person } = personOf(world, me, userId)
  contract.userApproves.push({
    ...person,
    userId: id,
    status: STEP.WAITING,
    createdTime: now(),
    reason: null,
    processedAt: null,
  })
}

type Receiver = { id: string | number; receiveType: 'USER' | 'DEPARTMENT' }

/**
 * Department ids are numbers, so an id that comes as text is converted, the reverse of what
 * personOf does.
 */
const departmentOf = (world: World, id: string | number) =>
  world.departments.find((it) => it.departmentId === Number(id))

/** The contract in somebody's hands; nothing for a department without anybody who could receive it. */
export const shareFor = (world: World, me: Account, { id, receiveType }: Receiver) => {
  // An unknown person ends the whole call with a refusal, while a department that can't receive
  // only yields undefined and lets the other receivers go on.
  if (receiveType === 'USER') {
    const person = personOf(world, me, id)
    return { ...shareWith({ ...person, userId: person.id }), userPosition: person.userPosition }
  }
  // Two names are in play: name is the representative who receives the contract, departmentName
  // the department itself. Without a representative there is no share.
  const department = departmentOf(world, id)
  return department?.name
    ? {
        ...shareWith({ userId: String(id), fullName: department.name, email: department.email ?? '' }),
        type: 'DEPARTMENT',
        departmentCode: department.departmentCode,
        departmentName: department.departmentName,
      }
    : undefined
}

/** Those who still have to sign; partners without an e-mail can't be sent a link. */
const stillToSign = ({ steps }: Contract) =>
  steps
    .filter((it) => it.role === SIGN && it.status !== STEP.DONE)
    .map(({ id, userId, userName, userPhone, userEmail, status }) => ({
      id,
      userId,
      userName,
      phone: userPhone,
      email: userEmail,
      status,
    }))

export const contractActions: Feature = ({ both, contract }) => {
  // Registers one route for a pair of role and outcome. The role matters when the same user has
  // several steps: approving must not complete their signature or initial.
  const onStep = (path: string, role: number, status: number) =>
    both.post(path, ({ world, user, body }) =>
      takeStep(contractFor(world, user, body.id), user, role, status, body.reason),
    )
  onStep('/contract/approval-document', APPROVE, STEP.DONE)
  onStep('/contract/decline-approve-document', APPROVE, STEP.REFUSED)
  onStep('/contract/initial-sign-document', INITIAL, STEP.DONE)
  onStep('/contract/decline-initial-sign-document', INITIAL, STEP.REFUSED)
  onStep('/contract/decline-sign-document', SIGN, STEP.REFUSED)

  both.get('/contract/start-sign-flow/:id', ({ world, user, params }) => {
    const draft = ownContract(world, user, params.id)
    if (draft.status !== DRAFT) tooLate()
    // The contract is set to processing before settle runs, since settle may still move it on.
    // Resetting the steps first lets settle pass the waiting status on to the parties.
    Object.assign(draft, { status: PROCESSING, receivedTime: now() })
    for (const it of draft.steps) it.status = STEP.WAITING
    settle(draft)
  })

  both.post('/contract/cancel-sign-flow', ({ world, user, body }) => {
    const running = ownContract(world, user, body.id)
    // Both a running flow and one waiting for verification can be cancelled. The steps keep their
    // status; the contract's own status tells that they no longer count.
    if (running.status !== PROCESSING && running.status !== WAITVERIFY) tooLate()
    Object.assign(running, {
      status: CANCELLED,
      cancelTime: now(),
      cancelReason: body.reason,
      cancelUserFullName: user.fullName,
    })
  })

  contract.post('/contract/initial-user', ({ world, user, body }) => {
    const found = contractFor(world, user, body.contractId)
    const person = personOf(world, user, body.userInitial.userId)
    // An earlier request blocks a new one whatever became of it, as the step's status isn't looked
    // at. The same person may still have a step in another role.
    if (found.steps.some((it) => it.userId === person.id && it.role === INITIAL))
      refuse('0x001730', `${person.fullName} đã được yêu cầu ký nháy hợp đồng này.`)
    // No settle is needed after this, because initials don't count towards the status of party or
    // contract.
    found.steps.push(step({ ...person, userId: person.id }, user.enterpriseId, INITIAL, STEP.WAITING, true))
  })

  contract.get('/common/auto-complete/sign/user', ({ world, user, query }) => people(world, user, query.filter))
  contract.get('/common/auto-complete/user/approve', ({ world, user, query }) => people(world, user, query.filter))

  contract.get('/common/contract-user-approve', ({ world, user, query }) => {
    const confirmer = waitingConfirmer(contractFor(world, user, query.contractId))
    // The answer is a list of one person or none, never null.
    return confirmer ? [personOf(world, user, confirmer.userId)] : []
  })

  contract.post('/contract/approve-user', ({ world, user, body }) => {
    const found = ownContract(world, user, body.contractId)
    const current = waitingConfirmer(found)
    // The current request is closed before the next is added. If it stayed waiting,
    // waitingConfirmer would go on finding it instead of the new one.
    if (current) Object.assign(current, { status: STEP.CANCELLED, reason: body.reason ?? null, processedAt: now() })
    // A first request names its person in userInitial. A handover names the new one in
    // userApprove, which therefore takes precedence.
    askToConfirm(world, user, found, (body.userApprove ?? body.userInitial).userId)
  })

  contract.post('/contract/cancel-user-approve', ({ world, user, body }) => {
    const confirmer = waitingConfirmer(ownContract(world, user, body.contractId)) ?? tooLate()
    Object.assign(confirmer, { status: STEP.CANCELLED, reason: body.reason, processedAt: now() })
  })

  contract.get('/contract/:id/get-customer-processing', ({ world, user, params }) =>
    stillToSign(contractFor(world, user, params.id)),
  )
  contract.post('/contract/:id/send-contract-notify', ({ world, user, params, body }) => {
    const waiting = stillToSign(contractFor(world, user, params.id))
    // Starts from those who still have to sign, so requested ids of people who have already signed
    // drop out without an error.
    const wanted = waiting.filter((it) => body.some((one: { id: string }) => one.id === it.id))
    // The status is true for those who have no e-mail address, so it marks the people who were not
    // reached.
    return wanted.map((it) => ({ fullName: it.userName, status: !it.email }))
  })

  contract.get('/common/auto-complete/sign/contract-share/user-department', ({ world, user, query }) => [
    ...people(world, user, query.filter).map((it) => ({ ...it, type: 'USER' })),
    ...world.departments
      .filter((it) => contains(it.departmentName, query.filter) || contains(it.departmentCode, query.filter))
      .map((it) => ({ ...it, type: 'DEPARTMENT' })),
  ])
  contract.post('/contract-shared/shared', ({ world, user, body }) => {
    const found = contractFor(world, user, body.contractId)
    const receivers: Receiver[] = body.receiverId
    // The result keeps one place for each receiver, undefined included, because the missed ones
    // are found by position below. Two receivers of which the second has no representative give
    // one share, one undefined, and so a successCount of 1.
    const shares = receivers.map((it) => shareFor(world, user, it))
    const reached = shares.filter((it) => it !== undefined)
    const missed = receivers.filter((_, i) => !shares[i]).map(({ id }) => departmentOf(world, id)?.departmentName)
    found.contractShares.push(...reached)
    return { successCount: reached.length, forwardError: missed.map((fullName) => ({ fullName })) }
  })

  // Individuals get a null enterpriseId so that both kinds of customer have the same fields before
  // they are filtered and reshaped together.
  contract.get('/common/auto-complete/sign/enterprise', ({ world, query }) =>
    [
      ...world.partners.map((it) => ({ ...it, customerType: 10001 })),
      ...world.individuals.map((it) => ({ ...it, enterpriseId: null, customerType: 10000 })),
    ]
      .filter((it) => contains(it.name, query.filter) || contains(it.email, query.filter))
      .map(({ customerId, enterpriseId, customerType, name, email, phone, taxCode }) => ({
        id: customerId,
        customerId: customerIdOf({ customerId }),
        enterpriseId,
        customerType,
        isCreatedSide: false,
        certificateNo: taxCode,
        name,
        email,
        phone,
      })),
  )
  contract.get(
    '/contract-share-partner/get-by-contract/:id',
    ({ world, user, params }) => contractFor(world, user, params.id).contractSharePartners,
  )
  contract.post('/contract-share-partner/create-or-update', ({ world, user, body }) => {
    const found = ownContract(world, user, body.contractId)
    // The list is replaced as a whole: a partner missing from the request is removed. Entries that
    // bring an id keep it. New ones get the current time plus their index, which keeps them
    // distinct within one request.
    found.contractSharePartners = body.contractSharePartners.map((it: Record<string, never>, i: number) => ({
      ...it,
      id: it.id ?? Date.now() + i,
      receiveName: it.name,
      receiveEmail: it.email,
      receivePhone: it.phone ?? null,
    }))
  })

  both.post('/digital-signature/sign-transaction/ceca-retry', ({ world, user, body }) => {
    const found = ownContract(world, user, body.contractId)
    if (!found.cecaReTry) refuse('0x005204', 'Yêu cầu chứng thực đã được gửi trước đó.')
    // Clearing cecaReTry closes the way for a second request, which the check above then refuses.
    Object.assign(found, { cecaReTry: false, isConfirmBCT: true, bctConfirmStatus: 2 })
  })

  // Demands the creator, which is stricter than viewing: digitisedFor in the contract details
  // accepts anybody of the same enterprise.
  const ownDigitised = (world: World, me: Account, id: string) =>
    world.digitised.find((it) => it.id === numberOf(id) && it.createdBy === me.userId) ??
    refuse('0x00123', 'Quý khách không có quyền thực hiện thao tác này.')
  both.get('/contract/digital/delete/:id', ({ world, user, params }) => {
    const found = ownDigitised(world, user, params.id)
    if (found.status === RELEASE) refuse('0x002011', 'Không thể xoá hợp đồng đã phát hành.')
    // Deleting puts a new array in place of the old one, so code must read world.digitised afresh
    // and not hold on to the array.
    world.digitised = world.digitised.filter((it) => it !== found)
  })
  both.get('/contract/digital/active/:id', ({ world, user, params }) => {
    const found = ownDigitised(world, user, params.id)
    // In any other state the call succeeds and changes nothing, so activating twice does no harm.
    if (found.status === LOCKED) found.status = RELEASE
  })

  contract.get('/enterprise/document-type/all', ({ world }) => world.templates)
  contract.get('/contract/check-permission-create-contract', ({ world, query }) => {
    const template = world.templates.find((it) => String(it.id) === query.documentTypeId)
    // An unknown template is refused in the same way as one that isn't open.
    if (!template?.isOpen) refuse('0x00123', 'Quý khách không có quyền lập hợp đồng theo mẫu này.')
  })
}
