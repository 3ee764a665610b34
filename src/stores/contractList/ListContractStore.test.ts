/*
 * Checks paging, switching, searching and actions of the contract list, and the warnings about
 * packages. Page requests are not answered at once: each waits in `calls` until the test answers
 * it, so a test decides which reply comes late or fails. Most steps therefore start a store method
 * with `void`, inspect the state while the request is open, then take the oldest call and answer
 * it.
 */
import { beforeEach, expect, it, test, vi } from 'vitest'
import { AuthApis } from '@/core/api/endpoints'
import { hold, refused, sent, serve } from '@/core/api/testService'
import { ListContractType } from '@/core/constants'
import { i18n } from '@/core/i18n'
import { observableStore } from '@/core/observableStore'
import type { Store } from '@/core/store'
import { packageProblem } from '@/stores/contractList/contractPackages'
import { ListContractStore } from '@/stores/contractList/ListContractStore'

const { PENDING_CONTRACT, MY_CREATED_CONTRACT, CREATED_BY_BUSINESS_CONTRACT, SHARED_FROM_PARTNER } = ListContractType
/**
 * Its text is what `list.error` shows after a failed load.
 */
const refusal = refused('Từ chối')

type Body = { page: number; pageSize: number } & Record<string, unknown>
/**
 * `answer` without a reply gives the asked page of a list of 25 contracts: ten, ten, then five
 * rows.
 */
type Call = { url: string; body: Body; answer: (reply?: object) => Promise<void> }

/** The page requests that wait for an answer. */
let calls: Call[]
let login: { permissions: number[]; userType: number; enterpriseType: number }
let list: ListContractStore

/** What the service has: `total` contracts, named by their number. */
const pageOf = (total: number, { page }: Body) => ({
  totalRow: total,
  dataRow: Array.from({ length: Math.max(0, Math.min(10, total - page * 10)) }, (_, row) => ({ id: page * 10 + row })),
})

const ids = () => list.dataSearch.map(({ id }) => id)
const upTo = (count: number) => Array.from({ length: count }, (_, id) => id)
/**
 * A timer runs after the pending promise callbacks, so the store has dealt with a reply by the
 * time this resolves.
 */
const settle = () => new Promise<void>((resolve) => setTimeout(resolve))

beforeEach(() => {
  calls = []
  // The store holds this same object, so a test can change `login.permissions` after the list is
  // made.
  login = { permissions: [], userType: 1, enterpriseType: 1 }
  list = observableStore(new ListContractStore({ loginStore: login } as Store))
  const request = (body: Body | undefined, url: string) => {
    // Requests without a page size, such as those for the counts, are answered straight away and
    // stay out of `calls`.
    if (!body?.pageSize) return []
    return new Promise((resolve) => {
      const answer = async (reply: object = pageOf(25, body)) => {
        resolve(reply)
        await settle()
      }
      calls.push({ url, body, answer })
    })
  }
  serve({ '': request })
})

const open = async (listType: number) => {
  // Awaiting this would hang, since the load ends only after the answer on the next line. A list
  // that asks for nothing leaves `calls` empty, and the `?.` then does nothing.
  void list.onChangedContractType(listType)
  await calls.shift()?.answer()
}

it('tells that a further page failed, and goes on with it when the user tries again', async () => {
  await open(PENDING_CONTRACT)
  void list.handleLoadMore()
  void list.handleLoadMore()
  // The second call came while the first page was still loading, so it adds no request.
  expect(calls).toHaveLength(1)
  await calls.shift()?.answer(refusal)
  expect([list.error, list.loadingLoadMore, ids()]).toEqual(['Từ chối', false, upTo(10)])

  // The failed page 1 is asked for again before page 2, and the error goes as soon as the new try
  // begins.
  for (const page of [1, 2]) {
    void list.handleLoadMore()
    expect([list.error, calls[0].body.page]).toEqual([null, page])
    await calls.shift()?.answer()
  }
  // All 25 rows of this waiting list are there, so no further page is asked for.
  void list.handleLoadMore()
  expect(calls).toHaveLength(0)
  expect(ids()).toEqual(upTo(25))
})

it('tells why a list did not load, and keeps the rows that a refresh could not renew', async () => {
  void list.reload()
  await calls.shift()?.answer(refusal)
  expect([list.error, list.isLoadingSign]).toEqual(['Từ chối', false])
  void list.reload()
  await calls.shift()?.answer()
  void list.onRefresh()
  expect(ids()).toEqual(upTo(10))
  await calls.shift()?.answer(refusal)
  // A failed refresh leaves the old rows and sets no error, unlike a failed first load.
  expect([list.error, list.isReload, ids()]).toEqual([null, false, upTo(10)])

  void list.onChangedContractType(ListContractType.DIGITAL_CONTRACT)
  // This code has a text of its own, which replaces the message of the refusal.
  await calls.shift()?.answer({ ...refusal, code: '0x003011' })
  expect(list.error).toBe(i18n.t('listContract.expriedTime'))
})

it('reads the other lists until a page comes back empty', async () => {
  await open(MY_CREATED_CONTRACT)
  // A list of this type gets one page more than its total needs: 25 rows take pages 0 to 2, and
  // page 3 comes back empty. The last two rounds send nothing.
  for (let further = 0; further < 5; further++) {
    void list.handleLoadMore()
    await calls.shift()?.answer()
  }
  expect(sent('').flatMap((body) => body.page ?? [])).toEqual([0, 1, 2, 3])
  expect(ids()).toEqual(upTo(25))
})

it('shows a contract once when a new one has pushed it onto the next page', async () => {
  await open(PENDING_CONTRACT)
  void list.handleLoadMore()
  // Contract 9 was already the last row of page 0. Ten rows arrive, nine are new, and the list
  // holds 19.
  const rows = [9, 10, 11, 12, 13, 14, 15, 16, 17, 18].map((id) => ({ id }))
  await calls.shift()?.answer({ totalRow: 26, dataRow: rows })
  expect(ids()).toEqual(upTo(19))
  void list.handleLoadMore()
  // The next page follows from the pages read and not from the 19 rows shown.
  expect(calls[0].body.page).toBe(2)
})

it('drops the answers of a list that is no longer shown', async () => {
  await open(PENDING_CONTRACT)
  void list.handleLoadMore()
  void list.onChangedContractType(MY_CREATED_CONTRACT)
  const [further, other] = calls
  // The late page of the former list neither adds rows nor ends the loading of the new one.
  await further.answer()
  expect(list.dataSearch).toEqual([])
  expect(list.isLoadingSign).toBe(true)
  await other.answer({ totalRow: 1, dataRow: [{ id: 'a' }] })
  expect(ids()).toEqual(['a'])
  expect(list.isLoadingSign).toBe(false)
})

it('never shows rows under the name of another list, not even late ones', async () => {
  await open(PENDING_CONTRACT)
  void list.onRefresh()
  // The refresh is still open here. Naming another list empties the rows at once, and the late
  // answer must not bring them back.
  list.setListType(MY_CREATED_CONTRACT)
  await calls.shift()?.answer()
  expect([list.dataSearch.length, list.isOutdated, list.isReload]).toEqual([0, true, false])
  await open(MY_CREATED_CONTRACT)
  expect([list.dataSearch.length, list.isOutdated]).toEqual([10, false])
})

it('a list that has changed is read again as the user left it, another one from its start', async () => {
  await open(MY_CREATED_CONTRACT)
  // In the first round the type stays the same, so the filter survives. In the second the type
  // changes, and `negotiate` is back to null.
  for (const listType of [MY_CREATED_CONTRACT, SHARED_FROM_PARTNER]) {
    list.setFilterContract({ ...list.filter, negotiate: 1 })
    list.setListType(listType)
    list.setOutdated()
    void list.reopen()
    expect([list.filter.negotiate, list.isOutdated]).toEqual([listType === MY_CREATED_CONTRACT ? 1 : null, false])
    await calls.shift()?.answer()
  }
})

test.each([
  [CREATED_BY_BUSINESS_CONTRACT, [5, 501], '/contract/filter-limit', 'searchKey'],
  [SHARED_FROM_PARTNER, [13, 1301], '/contract/filter-contract-share', 'searchContractShare'],
])('list %d shows nothing but what is searched for, to those who may only search', async (type, rights, path, key) => {
  login.permissions = rights
  await open(type)
  void list.onRefresh()
  // Neither a refresh, a filter nor a search of blanks sends a request here. The filter is still
  // remembered: status 2 appears in the body of the real search below.
  void list.setFilterThenRefreshContractList({ status: 2 })
  void list.searchContract('  ')
  await settle()
  expect(calls).toHaveLength(0)
  expect([list.isLoadingSign, list.isReload]).toEqual([false, false])

  void list.searchContract('thuê')
  await settle()
  expect(calls[0].url).toMatch(new RegExp(`${path}$`))
  expect(calls[0].body).toEqual({ page: 0, pageSize: 10, [key]: 'thuê', status: 2 })
  await calls.shift()?.answer()
  expect(ids()).toEqual(upTo(10))

  // Emptying the search empties the list as well, again without asking the service.
  void list.searchContract('')
  await settle()
  expect(list.dataSearch).toEqual([])
})

it('searches for the last text only, and for none once the search is cleared', async () => {
  // The second text comes within the delay of 5 ms and replaces the first, so a single request
  // goes out.
  void list.searchContract('th', 5)
  void list.searchContract('thuê', 5)
  await vi.waitFor(() => expect(calls).toHaveLength(1))
  expect(calls[0].body.nameOrCode).toBe('thuê')

  void list.searchContract('thuê nhà')
  // The search has not been sent yet when it is cleared, so the number of calls stays at one.
  list.setClearInputSearch()
  await settle()
  expect(calls).toHaveLength(1)
  expect(list.value).toBe('')
})

it('sends an action once, and reloads the list that it began in, if that is still shown', async () => {
  // Taps three times while the first request is held. The busy overlay makes the list ignore the
  // other two; `meanwhile` runs before the answer arrives.
  const unlock = async (id: number, meanwhile = () => {}) => {
    const answer = hold('digital/active')
    for (let tap = 0; tap < 3; tap++) void list.activeDigitalContractById(id)
    meanwhile()
    answer()
    await settle()
  }
  await open(ListContractType.DIGITAL_CONTRACT)
  void list.setFilterThenRefreshContractList({ status: 8 })
  await calls.shift()?.answer()
  await unlock(7)
  // The reload keeps the filter that was set before the action.
  expect(calls.map(({ url, body }) => [url, body.status])).toEqual([[AuthApis.getListContractDigital, 8]])
  await calls.shift()?.answer()

  await unlock(8, () => void list.onChangedContractType(PENDING_CONTRACT))
  // The one request is that of the newly opened list; the finished action adds no reload to it.
  expect(calls.map(({ url }) => url)).toEqual([AuthApis.getListContract])
  // Six taps in two rounds made two requests.
  expect(sent('digital/active')).toHaveLength(2)
})

const left = { isQuantity10MB: true }
// Going by these cases, `isExpire10MB: true` means that the package is still valid and `false`
// that it has run out. One usable package is enough for no warning, and fields that are missing
// altogether give none either.
test.each([
  ['10 MB with contracts left', { isBuy10MB: true, ...left, isExpire10MB: true }, undefined],
  ['10 MB used up', { isBuy10MB: true, isQuantity10MB: false, isExpire10MB: true }, 'Expired'],
  ['10 MB no longer valid', { isBuy10MB: true, ...left, isExpire10MB: false }, 'CreationFailed'],
  ['both, one used up', { isBuy10MB: true, isBuy1MB: true, ...left, isQuantity1MB: false }, undefined],
  ['none', { isBuy10MB: false, isBuy1MB: false, isExpire10MB: false, isExpire1MB: false }, 'Expired'],
  ['nothing told', {}, undefined],
])('packages, %s: %s', (_name, packages, problem) => {
  // Without an expected problem this stays undefined, which is what the function must return then.
  expect(packageProblem(packages)).toBe(problem && `listContract.warningMessageDocument${problem}`)
})
