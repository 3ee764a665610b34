/*
 * Decides which contracts a user sees, and answers the list and count endpoints. Each list is a
 * rule that takes a contract and a user and returns either false or a status, a filter status and
 * a time. `listed` applies a rule to the contracts and sorts the entries newest first; `search`
 * narrows them, and the endpoints then filter by status, cut a page and shape the rows.
 * `contractFor` is the matching check for a single contract. Digitised contracts go their own way,
 * with totals beside the page. The stored data is only read here.
 */
import { ContractStatus, ContractUserRole } from '../src/core/constants/codes'
import { type Contract, STEP } from './records/contracts'
import type { DigitisedContract } from './records/digitised'
import { idFor, numberOf } from './records/documents'
import { type Feature, type HostName, refuse } from './service'
import type { Account, World } from './world'

const { DRAFT, PROCESSING, WAITVERIFY, RETRY: LOCKED } = ContractStatus
const { SIGN, APPROVE, INITIAL } = ContractUserRole

/** How a contract stands in a list: the status shown in its row, and the status that the list can be narrowed to. */
export type Entry<C extends Contract = Contract> = { contract: C; status: number; filterStatus: number; time: string }
/**
 * False leaves the contract out. `listed` adds the contract to the entry itself, so a rule returns
 * just the other three fields.
 */
export type List<C extends Contract = Contract> = (contract: C, me: Account) => Omit<Entry, 'contract'> | false

/** The user's own step in the flow decides. What others have ended can no longer be done. */
export const waitingFor =
  (role: number): List =>
  (contract, me) => {
    // A draft gives false and a user without a step gives undefined; the next line treats both as
    // not listed.
    const step = contract.status !== DRAFT && contract.steps.find((it) => it.userId === me.userId && it.role === role)
    // A step whose turn has not come stays hidden, so a later signer sees the contract only once
    // it reaches them.
    if (!step || step.status === STEP.NOT_YET) return false
    // A step can still be waiting when the contract itself is no longer in process. The row then
    // keeps the step's status, but the filter files it under 1.
    const isStopped = step.status === STEP.WAITING && contract.status !== PROCESSING
    return { status: step.status, filterStatus: isStopped ? 1 : step.status, time: contract.receivedTime }
  }

/** A contract being wound up is still a finished one; only the filters tell them apart. */
const filterStatusOf = ({ status, contractTerminationStatus }: Contract) =>
  ({ 2: ContractStatus.IN_LIQUIDATION, 4: ContractStatus.LIQUIDATED })[contractTerminationStatus ?? 0] ?? status

/**
 * Builds a rule from a yes-or-no test. The row shows the contract's own status, while the filter
 * status may differ for one being wound up. `time` picks the date that the list is sorted by and
 * that ranges apply to.
 */
export const listedWhen =
  <C extends Contract>(
    isListed: (contract: C, me: Account) => boolean,
    time: 'receivedTime' | 'createdTime' = 'receivedTime',
  ): List<C> =>
  (contract, me) =>
    isListed(contract, me) && { status: contract.status, filterStatus: filterStatusOf(contract), time: contract[time] }

/**
 * Membership goes by enterprise, so it holds for each of its users, whether or not they have a
 * step of their own.
 */
export const hasParty = (contract: Contract, me: Account) =>
  contract.parties.some((it) => it.enterpriseId === me.enterpriseId)

const lists = {
  toSign: waitingFor(SIGN),
  toApprove: waitingFor(APPROVE),
  toInitial: waitingFor(INITIAL),
  // Unlike the three lists above, this one looks at `userApproves` instead of `steps`, and only
  // while the contract waits to be verified.
  toConfirm: (contract, me) =>
    contract.status === WAITVERIFY &&
    contract.userApproves.some((it) => it.userId === me.userId && it.status === STEP.WAITING) && {
      status: STEP.WAITING,
      filterStatus: STEP.WAITING,
      time: contract.receivedTime,
    },
  mine: listedWhen((contract, me) => contract.createdBy === me.userId, 'createdTime'),
  ofEnterprise: listedWhen((contract, me) => contract.enterpriseId === me.enterpriseId, 'createdTime'),
  fromPartners: listedWhen(
    (contract, me) => contract.enterpriseId !== me.enterpriseId && contract.status !== DRAFT && hasParty(contract, me),
  ),
  received: listedWhen((contract, me) => contract.contractShares.some((it) => it.receiveId === me.userId)),
  negotiated: listedWhen(
    (contract, me) =>
      contract.negotiate && (contract.createdBy === me.userId || contract.steps.some((it) => it.userId === me.userId)),
  ),
  shared: listedWhen((contract, me) => contract.sharedWith.includes(me.enterpriseId)),
} satisfies Record<string, List>

/**
 * Works because `satisfies` checks the rules without widening the keys, so a misspelt list name
 * fails to compile.
 */
type ListName = keyof typeof lists

const mayRead = (contract: Contract, me: Account) =>
  contract.enterpriseId === me.enterpriseId || hasParty(contract, me) || contract.sharedWith.includes(me.enterpriseId)

/** The contract, if the user may read it. */
export const contractFor = (world: World, me: Account, id: string | number) => {
  const contract = world.contracts.find((it) => it.id === numberOf(id))
  // A contract that does not exist and one that the user may not read get the same refusal, so the
  // reply does not tell which it was.
  return contract && mayRead(contract, me) ? contract : refuse('0x002200', 'Quý khách không có quyền xem hợp đồng này.')
}

export type Range = { from?: string; to?: string }
/**
 * Both ends are included, and an absent end is open. Only the first ten characters are compared,
 * as text, so dates must be written year first: 2024-05-31T18:00 is still within a range that ends
 * on 2024-05-31.
 */
const isWithin = (time: string, { from, to }: Range) =>
  (!from || time.slice(0, 10) >= from) && (!to || time.slice(0, 10) <= to)

/** The contracts that belong to a user's list, newest first. */
export const listed = <C extends Contract>(contracts: C[], me: Account, list: List<C>): Entry<C>[] =>
  contracts
    .flatMap((contract) => {
      // Returning an array of one or none lets `flatMap` filter and wrap in a single pass.
      const entry = list(contract, me)
      return entry ? [{ contract, ...entry }] : []
    })
    .sort((a, b) => b.time.localeCompare(a.time))

const entriesOf = (world: World, me: Account, list: ListName) => listed<Contract>(world.contracts, me, lists[list])

type Search = Partial<
  Record<'nameOrCode' | 'searchKey' | 'searchContractShare' | 'customerName' | 'formType', string>
> &
  Partial<Record<'receivedTimeFrom' | 'receivedTimeTo' | 'createdTimeFrom' | 'createdTimeTo', string>> & {
    typeId?: number
    negotiate?: number
  }

/** No part is part of any text. */
export const contains = (text: string, part?: string | null) =>
  text.toLowerCase().includes((part ?? '').trim().toLowerCase())

/**
 * No customer means no match, the opposite of `contains`. Without that first test an absent
 * customer would match any party, and `search` would let contracts through whatever text was asked
 * for.
 */
const isWith = ({ parties }: Contract, customer?: string) =>
  !!customer &&
  parties.some((it) => contains(it.enterpriseName, customer) || contains(it.enterpriseCertificateNo, customer))

export const search = <C extends Contract>(entries: Entry<C>[], body: Search) => {
  // Callers send the same text under different names, and the first one present wins. An empty
  // text counts as present, since `??` passes over null and undefined only.
  const text = body.nameOrCode ?? body.searchKey ?? body.searchContractShare
  // Whichever pair of names is sent, the range applies to the entry's own time, which the list has
  // chosen.
  const range = { from: body.createdTimeFrom ?? body.receivedTimeFrom, to: body.createdTimeTo ?? body.receivedTimeTo }
  // Name, code and customer are alternatives; the remaining conditions must all hold. One that was
  // not sent is skipped. For `negotiate`, 1 asks for contracts under negotiation and any other
  // number for the rest.
  return entries.filter(
    ({ contract, time }) =>
      (contains(contract.name, text) || contains(contract.code, text) || isWith(contract, body.customerName)) &&
      isWithin(time, range) &&
      (body.typeId === undefined || contract.typeId === body.typeId) &&
      (body.formType === undefined || contract.formType === body.formType) &&
      (body.negotiate === undefined || contract.negotiate === (body.negotiate === 1)),
  )
}

/**
 * `status` is the entry's, which in the waiting lists is the user's own step, while `cStatus` is
 * the contract's. `userApprove` is the first approver still waiting, or null.
 */
export const row = ({ contract, status }: Entry) => ({
  id: contract.id,
  code: contract.code,
  name: contract.name,
  status,
  cStatus: contract.status,
  contractTerminationStatus: contract.contractTerminationStatus,
  senderName: contract.senderName,
  createdUser: contract.createdUser,
  receivedTime: contract.receivedTime,
  createdTime: contract.createdTime,
  identifyStatus: contract.identifyStatus,
  isConfirmBCT: contract.isConfirmBCT,
  bctConfirmStatus: contract.bctConfirmStatus,
  cecaReTry: contract.cecaReTry,
  userApprove: contract.userApproves.find((it) => it.status === STEP.WAITING) ?? null,
})

/**
 * Pages count from 0: page 2 of size 10 holds the entries at 20 to 29. A page past the end is
 * empty.
 */
export const page = <T>(all: T[], { page = 0, pageSize = 10 }) => all.slice(page * pageSize, (page + 1) * pageSize)

/** Some callers write "no status" as a text. */
const wantedStatus = (status?: number | string | null) => (status && status !== 'null' ? Number(status) : null)

/** How many entries each status has, and, without a status, all together. */
const countByStatus = (entries: Entry[]) => {
  // Counts by filter status, so the numbers agree with what filtering returns. Entries with 1, 1
  // and 3 give 3 in all, 2 for status 1 and 1 for status 3. A status without entries is left out,
  // not sent as zero.
  const statuses = [...new Set(entries.map((it) => it.filterStatus))]
  return [
    { status: null, number: entries.length },
    ...statuses.map((status) => ({ status, number: entries.filter((it) => it.filterStatus === status).length })),
  ]
}

/**
 * The list and status are fixed first, and the world, user and range come later, so a counter can
 * be set up before any request. Without a status, all entries in the range count.
 */
export const countOf =
  (list: ListName, status?: number) =>
  (world: World, me: Account, range: Range = {}) =>
    entriesOf(world, me, list).filter((it) => (!status || it.filterStatus === status) && isWithin(it.time, range))
      .length

export const digitisedOf = (world: World, me: Account, isOwn: boolean, range: Range = {}) =>
  world.digitised.filter(
    (it) =>
      it.enterpriseId === me.enterpriseId &&
      (!isOwn || it.createdBy === me.userId) &&
      isWithin(it.effectiveDate, range),
  )

type DigitisedSearch = Record<string, string> & { page?: number; statusList?: (number | null)[] }

const digitisedPage = (host: HostName, all: DigitisedContract[], body: DigitisedSearch) => {
  // The first item of `statusList` goes before `status`; if it is null or missing, `status` is
  // used.
  const status = wantedStatus(body.statusList?.[0] ?? body.status)
  const found = all.filter(
    (it) =>
      (contains(it.name, body.contractNameOrCode) || contains(it.code, body.contractNameOrCode)) &&
      isWithin(it.effectiveDate, { from: body.effectiveTimeFrom, to: body.effectiveTimeTo }) &&
      (!status || it.status === status),
  )
  // The totals are taken from all the contracts and not from `found`, so they stay the same while
  // the user searches.
  const active = all.filter((it) => it.status !== LOCKED)
  const size = (contracts: DigitisedContract[]) => contracts.reduce((sum, it) => sum + it.capacity, 0)
  return {
    pageData: {
      total: found.length,
      content: page(found, body).map(({ mainFiles, attachments, steps, serviceType, ...rest }) => ({
        ...rest,
        id: idFor(host, rest.id),
      })),
    },
    contractDigitalFilter: {
      totalContractsActive: active.length,
      totalContractsInactive: all.length - active.length,
      capacityContractsActive: size(active),
      capacityContractsInactive: size(all) - size(active),
    },
  }
}

/**
 * Several paths can share one list, as the two for the enterprise's own contracts do.
 */
const LIST_PATHS: Record<string, ListName> = {
  '/mobile/contract-wait-sign': 'toSign',
  '/mobile/contract-wait-sign-approve': 'toApprove',
  '/mobile/contract-wait-sign-initial': 'toInitial',
  '/mobile/contract-wait-approve': 'toConfirm',
  '/mobile/contract-negotiate': 'negotiated',
  '/mobile/contract-filter-mine': 'mine',
  '/contract/filter': 'ofEnterprise',
  '/contract/filter-limit': 'ofEnterprise',
  '/contract/side-take': 'fromPartners',
  '/contract/filter-receive-mine': 'received',
  '/contract/filter-contract-share': 'shared',
}

export const contractList: Feature = ({ both, contract }) => {
  for (const [path, list] of Object.entries(LIST_PATHS)) {
    // A path that already contains 'filter' is used as it stands, and others get it appended:
    // '/contract/side-take' becomes '/contract/side-take/filter'.
    contract.post(path.includes('filter') ? path : `${path}/filter`, ({ world, user, body }) => {
      // A missing status, 0, an empty text and 'null' all mean that the list is not narrowed.
      const status = wantedStatus(body.status)
      const found = search(entriesOf(world, user, list), body).filter((it) => !status || it.filterStatus === status)
      // The total is taken before the page is cut, so it covers all the pages.
      return { totalRow: found.length, dataRow: page(found, body).map(row) }
    })
    // The wanted status is deliberately not applied here, so the numbers of the other statuses
    // stay visible while one is chosen.
    contract.post(`${path}/count`, ({ world, user, body }) => countByStatus(search(entriesOf(world, user, list), body)))
  }

  // Lists only what the user created, while the endpoint below covers the whole enterprise.
  both.post('/contract/digital/filter-contract', ({ host, world, user, body }) =>
    digitisedPage(host, digitisedOf(world, user, true), body),
  )
  contract.post('/contract/create-side/digital-contract/filter', ({ host, world, user, body }) =>
    digitisedPage(host, digitisedOf(world, user, false), body),
  )
}
