/*
 * Exercises the customer list from opening to deletion, reading the request bodies as well as the
 * rows, marks and errors that result. The store is rebuilt before each test for a user who sees
 * the whole book; the guest case builds its own. Most tests call comp() first, since it loads the
 * kinds of customer that later requests name.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { AuthApis } from '@/core/api/endpoints'
import { answers, inTurn, LOST, refused, sent, serve } from '@/core/api/testService'
import { ModalController } from '@/core/dialogs'
import { observableStore } from '@/core/observableStore'
import type { Store } from '@/core/store'
import { toasts } from '@/core/toasts'
import { ListCustomerStore } from '@/stores/customers/ListCustomerStore'

const kinds = [
  { id: 10000, name: 'Cá nhân' },
  { id: 10001, name: 'Doanh nghiệp' },
]
const user = { userId: '1', enterpriseId: '9', userType: 1, permissions: [] as number[], isAdminDefault: true }
const rowsOf = (from: number, count: number) => Array.from({ length: count }, (_, i) => ({ id: from + i }))

let list: ListCustomerStore

beforeEach(() => {
  toasts.hide()
  // Page n holds the ids from 10n to 10n + 9, so page 1 gives 10 to 19. A total of 25 leaves more
  // to load after the first two pages.
  const page = (body?: { page: number }) => ({ dataRow: rowsOf(10 * (body?.page ?? 0), 10), totalRow: 25 })
  serve({ '': page, [AuthApis.allEnterpriseType]: kinds })
  list = observableStore(new ListCustomerStore({ loginStore: user } as unknown as Store))
})

it('asks for every kind until one is chosen, and for a number when there is one', async () => {
  await list.comp()
  await list.handleLoadMore()
  await list.setChosenKinds([10001])
  await list.searchCustomer('030')
  const every = { enterpriseId: '9', status: [0, 1], enterpriseTypeId: [10000, 10001], taxCodeOrCertificateNo: null }
  const one = { ...every, enterpriseTypeId: [10001], isFromApp: true, page: 0 }
  // toMatchObject ignores extra properties, so the absence of the search mark on opening needs a
  // check of its own.
  expect(sent(AuthApis.getListCustomer)[0]).not.toHaveProperty('isFromApp')
  expect(sent(AuthApis.getListCustomer)).toMatchObject([
    { ...every, page: 0 },
    { ...every, page: 1 },
    one,
    { ...one, taxCodeOrCertificateNo: '030' },
  ])
})

it('shows the guest view to who lacks the customer menu', async () => {
  list = observableStore(
    new ListCustomerStore({ loginStore: { ...user, userType: 2, permissions: [401] } } as unknown as Store),
  )
  await list.comp('0301')
  expect(sent(AuthApis.getListCustomerGuest)).toEqual([
    { tenantId: null, page: 0, pageSize: 10, taxCodeOrCertificate: '0301' },
  ])
})

it('loads the kinds that failed to come when the user tries again', async () => {
  answers[AuthApis.allEnterpriseType] = inTurn(LOST, kinds)
  // Answers with one row per kind asked for. While the kinds are missing the list comes back
  // empty, which requestPage turns into an error; reload then fetches the kinds first and gets two
  // rows.
  answers[AuthApis.getListCustomer] = ({ enterpriseTypeId }: { enterpriseTypeId: number[] }) => ({
    dataRow: enterpriseTypeId.map((id) => ({ id })),
    totalRow: 2,
  })
  await list.comp()
  expect(list.error).not.toBeNull()
  await list.reload()
  expect([list.error, list.dataSearch.length]).toEqual([null, 2])
})

it('gives up a search that the service refuses, when the user tries again', async () => {
  await list.comp()
  // This code makes the store remember that the search was refused, so reload empties the text
  // before it asks again. Otherwise the same refusal would come back.
  answers[AuthApis.getListCustomer] = refused('Không có quyền', '0x002200')
  await list.searchCustomer('030')
  expect(list.error).toBe('Không có quyền')
  delete answers[AuthApis.getListCustomer]
  await list.reload()
  expect([list.value, list.dataSearch.length]).toEqual(['', 10])
})

it('marks rows, all of them until more come, and none after another search', async () => {
  await list.comp()
  list.setDeleteAll(true)
  expect(list.isAllMarked).toBe(true)
  await list.handleLoadMore()
  // Ten marks no longer cover the twenty rows now loaded. Loading further keeps the marks, while a
  // new search clears them.
  expect([list.isAllMarked, list.marked.length]).toEqual([false, 10])
  list.changeStatusDelete(3)
  expect(list.marked).not.toContain(3)
  await list.searchCustomer('1')
  expect(list.marked).toEqual([])
})

it('deletes customers, tells which were refused and why, and keeps the marks when none could be asked for', async () => {
  const showModal = vi.spyOn(ModalController, 'showModal').mockReturnValue()
  const results = [{ name: 'A', status: 0, reason: 'Đang có hợp đồng' }]
  await list.comp()
  list.setDeleteAll(true)
  // The refusal is thrown before sendDeletion reaches comp(), which is what would clear the marks.
  answers[AuthApis.deleteMutiCustomer] = refused('Hệ thống bận')
  await list.deleteCustomer(list.marked, false)
  expect(showModal).toHaveBeenCalledWith('Hệ thống bận')
  expect(list.marked).toHaveLength(10)

  answers[AuthApis.deleteMutiCustomer] = { dataRow: results }
  await list.deleteCustomer([1, 2], false)
  // The results are stored after the list has reloaded, and a result that isn't empty means
  // something went wrong, so no success toast appears.
  expect([list.arrError, list.marked, toasts.current]).toEqual([results, [], null])

  await list.deleteCustomer([1], true)
  // A single deletion names the customer in the URL and has no body.
  expect(sent(AuthApis.deleteCustomer(1))).toEqual([undefined])
})
