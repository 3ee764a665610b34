/*
 * Runs the list store of the internal edition against a served set of 25 documents and looks at
 * its chip numbers, the rows chosen for signing, the files fetched ahead and the requests it
 * sends. A fresh root store is made before each test, so no choice, count or search text carries
 * over. Most tests open list 1 on status 2 first, the state in which rows can be chosen. The last
 * table calls documentRequest directly, without the store.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { sent, serve } from '@/core/api/testService'
import { Store } from '@/core/store'
import { documentRequest } from '@/stores/internal/contractList/documentRequests'
import type { ListContractStoreInternal } from '@/stores/internal/contractList/ListContractStoreInternal'

/**
 * Gives pages of 10, 10 and 5 rows.
 */
const TOTAL = 25
/**
 * Status 5 has no chip of its own in the checks: amountOf also accepts cancelled documents for the
 * stopped chip, so its 3 shows up under 0.
 */
const amounts = [
  { status: 2, amount: 7 },
  { status: 5, amount: 3 },
]
type Body = { page: number; statusList?: number[] }

let list: ListContractStoreInternal
let login: Store['loginStore']

/** Rows 0 to 24; every fifth one, from 3 on, was made on another platform. */
const rowsOf = ({ page }: Body) =>
  Array.from({ length: Math.min(10, TOTAL - page * 10) }, (_, i) => ({
    id: page * 10 + i,
    signPlatform: i % 5 === 3 ? 'SAP_PARVELA' : null,
  }))

beforeEach(() => {
  const root = new Store()
  list = root.listContractStoreInternal
  login = root.loginStore
  // The enterprise must be internal for rows of another platform to be locked against choosing.
  login.set({ enterpriseType: 1, userType: 1 })
  // 99, 12, 7, 3 and 25 all differ, so a chip's number tells where it came from.
  serve({
    '': (body: Body) => ({ totalRow: TOTAL, dataRow: rowsOf(body) }),
    'user-statistic': { statisticDocumentUserHandleSign: 99, statisticDocumentEnterpriseReceived: 12 },
    'statistic-by-type': { statisticDocumentUsers: amounts },
  })
})

/**
 * Keys are strings, so the chip for all documents is found under 'null'.
 */
const counts = () => Object.fromEntries(list.chips.map(({ status, count }) => [String(status), count]))

test('the chips count what the service counts, and the chosen one what a search has found', async () => {
  await list.comp(2, 1)
  // The counts are read apart from the rows, so they may arrive after comp has ended.
  await vi.waitFor(() => expect(counts()).toMatchObject({ null: 99, 2: 7, 4: 0 }))
  await list.searchContract('thuê')
  // A search leaves the counts unread: the chosen chip goes from 7 to the 25 found, the others
  // keep theirs.
  expect(counts()).toMatchObject({ null: 99, 2: TOTAL })
  await list.openList(6, false)
  expect(list.status).toBe(2)
  // Without a search text the chosen chip shows its counted 7 again instead of the total found.
  list.setClearInputSearch()
  await vi.waitFor(() => expect(counts()).toMatchObject({ null: 12, 2: 7, 0: 3 }))
})

test('the chips of one list of own documents never show the numbers of the other', async () => {
  login.set({ enterpriseType: 2 })
  await list.openList(4, true)
  await vi.waitFor(() => expect(counts()).toMatchObject({ 2: 7 }))
  // Not awaited, because the old numbers must be gone at once. The list number stays 4, so it is
  // the changed flag that drops them, not comp.
  void list.openList(4, false)
  expect(counts()).toMatchObject({ 2: 0 })
})

test('a search asks in its own way, also once its text is gone', async () => {
  await list.comp(2, 1)
  await list.searchContract('')
  const common = { customer: null, docsTypeId: null, enterpriseId: null, parentId: null, serviceType: null }
  const asked = { ...common, sorts: { receivedTime: 'DESC' }, statusList: [2], page: 0, pageSize: 10 }
  // The nulls must really be sent: toEqual does not take a missing field for null.
  expect(sent('/filter')).toEqual([
    { ...asked, nameOrCode: null, taxCode: null },
    { ...asked, nameOrCode: '', status: null, createdUser: null },
  ])
})

test('all but one are chosen, those too that are read later, and never one of another platform', async () => {
  await list.comp(2, 1)
  list.setCheckSelectAll(true)
  // Rows 3 and 8 are locked, which leaves 8 of 10. They do not keep the box from being ticked.
  expect([list.selected.length, list.checkSelectAll]).toEqual([8, true])
  // While everything is chosen, a marked row is an exception, so this leaves 4 out.
  list.changeStatusSelected(4)
  await list.handleLoadMore()
  expect(list.selected.map(({ id }) => id)).toEqual([0, 1, 2, 5, 6, 7, 9, 10, 11, 12, 14, 15, 16, 17, 19])
  list.changeStatusSelected(4)
  expect(list.checkSelectAll).toBe(true)
})

// The loads are wrapped in functions because the list is made after this table. A search and a
// refresh keep list and status, so there the reset in load alone empties the choice.
test.each([
  ['a search', () => list.searchContract('a')],
  ['another status', () => list.comp(4)],
  ['another list', () => list.openList(99, false)],
  ['a refresh', () => list.onRefresh()],
])('%s ends the choice', async (_, load) => {
  await list.comp(2, 1)
  list.changeStatusSelected(1)
  expect(list.selected).toHaveLength(1)
  await load()
  expect(list.selected).toEqual([])
})

test('the files of waiting documents are fetched ahead once the tab, a refresh or a further page brings them', async () => {
  const fetchAhead = vi.fn()
  vi.spyOn(list, 'siblings', 'get').mockReturnValue({
    cacheFile: { downloadContractsFileIfNotCached: fetchAhead },
  } as never)
  const ahead = async (load: () => Promise<unknown>) => {
    // Calls of earlier steps are dropped, so each result belongs to its own load.
    fetchAhead.mockClear()
    await load()
    return fetchAhead.mock.calls.map(([size]) => size)
  }
  expect(await ahead(() => list.comp(2, 1))).toEqual([])
  expect(await ahead(() => list.handleLoadMore())).toEqual([10])
  expect(await ahead(() => list.openList(1, false))).toEqual([10])
  expect(await ahead(() => list.searchContract('a'))).toEqual([])
  // With the text gone, the next step fetches nothing because of its status, not because of the
  // search.
  list.setClearInputSearch()
  expect(await ahead(() => list.comp(4, 1, true))).toEqual([])
})

// List 4 has three sources, split by the kind of enterprise and the flag. An undefined type means
// that no counts by status are asked for.
test.each([
  [{ listType: 1 }, '/contract/wait-sign/filter', 2, { statusList: [2], sorts: { receivedTime: 'DESC' } }],
  [{ listType: 4, enterpriseType: 1 }, '/contract/filter-mine', 1, { sorts: null }],
  [{ listType: 4, enterpriseType: 2 }, '/contract-partner-no-author/filter-mine', 1, { sorts: null }],
  [
    { listType: 4, enterpriseType: 2, isMyAuthorizationDocument: true },
    '/contract/partner-filter-mine',
    8,
    { sorts: null },
  ],
  [{ listType: 6, status: 0 }, '/side-take/filter', 5, { statusList: null, progressStatusList: [0], sorts: null }],
  [
    { listType: 8, status: null },
    '/digital/filter-contract',
    undefined,
    { contractNameOrCode: 'a', statusList: [null] },
  ],
  [{ listType: 10 }, '/wait-authorize-setup/filter', undefined, { status: 2, nameOrCode: 'a' }],
])('%o is read from %s and counted by %s', (search, path, statisticType, body) => {
  const asked = documentRequest({
    status: 2,
    text: 'a',
    isSearch: false,
    enterpriseType: 1,
    isMyAuthorizationDocument: false,
    ...search,
  })
  expect(asked).toMatchObject({ url: expect.stringContaining(path), body })
  expect(asked.statisticType).toBe(statisticType)
})
