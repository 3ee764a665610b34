/*
 * Checks the notification stores of both editions against a small service that keeps its own rows
 * and marks them read. The main case reads notifications between two pages, which shifts the
 * service's later unread pages, and expects that no row is skipped or doubled. The others cover
 * digitised contracts, an empty answer, an inexact count and a read mark that has to be taken
 * back.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { ApiRequest } from '@/core/api/client'
import { AuthApis, AuthApisInternal } from '@/core/api/endpoints'
import { answers, LOST, requests, serve } from '@/core/api/testService'
import { Store } from '@/core/store'

const store = new Store()

type Row = { id: number; notitficationType: number; status: boolean; createdTime: string }
let rows: Row[]

/** The service counts its pages from the notifications that are left. */
const answer = ({ page, isRead }: { page?: number; isRead?: boolean | null } = {}, url: string) => {
  // Reading changes the rows before they are counted, so the next unread page already starts from
  // fewer.
  const read = rows.find(({ id }) => url.endsWith(`/status/${id}`))
  if (read) read.status = true
  const found = rows.filter(({ status }) => isRead !== false || !status)
  const dataRow = page === undefined ? [] : found.slice(page * 10, page * 10 + 10)
  return { totalRow: found.length, dataRow }
}

beforeEach(() => {
  store.forgetUser()
  // Ids 0 to 11 are unread. Five rows share a day, from 23 December for ids 0 to 4 down to the
  // 17th for 30 to 34, so newest first is also the order of the ids.
  rows = Array.from({ length: 35 }, (_, id) => ({
    id,
    notitficationType: 2,
    status: id >= 12,
    createdTime: `2026-12-${String(23 - Math.floor(id / 5)).padStart(2, '0')}T08:00:00`,
  }))
  serve({ '': answer })
})

const idsOf = (list: { dataSearch: { id: unknown }[] }) => list.dataSearch.map(({ id }) => id)

it.each([
  ['contract', store.notificationStore, store.mainStore, AuthApis.getFullNotification],
  [
    'internal',
    store.notificationStoreInternal,
    store.mainContractStoreInternal,
    AuthApisInternal.getFullNotificationNew,
  ],
] as const)(
  '%s edition: each notification is reached once, whatever is read on the way',
  async (_, store, home, url) => {
    const { notificationListAll: all, notificationListUnread: unread } = store
    home.setTotalNotiUnread(home.unreadText(12))
    await store.comp()
    expect([all.total, unread.total]).toEqual([35, 12])
    for (const id of [0, 4, 7]) await store.updateStatusNotification(id)
    expect(String(home.totalNotiUnread)).toBe('9')
    expect(all.dataSearch[4].status).toBe(true)

    // Seven of the ten loaded unread rows are left now. The service has 9 unread, so nothing lies
    // beyond its first ten, and 10 and 11 are found only by asking for that page again. For all 35
    // rows three further pages are enough; the fourth round must add nothing.
    for (let i = 0; i < 4; i++) {
      await unread.handleLoadMore()
      await all.handleLoadMore()
    }
    expect(idsOf(unread)).toEqual([1, 2, 3, 5, 6, 8, 9, 10, 11])
    expect(idsOf(all)).toEqual(rows.map(({ id }) => id))
    expect(vi.mocked(ApiRequest).mock.calls[0][0]).toBe(url)
    // With everything loaded, one more call must not reach the service.
    const asked = requests()
    await all.handleLoadMore()
    expect(requests()).toEqual(asked)
  },
)

it.each([
  ['contract', true, store.notificationStore, store.detailContractStore],
  ['internal', false, store.notificationStoreInternal, store.detailContractStoreInternal],
] as const)('%s edition: type 82 is about a digitised contract: %s', (_, isDigitised, notifications, detail) => {
  notifications.openContract({ id: 1, notitficationType: 82, contractId: 7 }, { navigate: vi.fn() })
  expect(detail.isDigitised).toBe(isDigitised)
})

it('a user without notifications finds an empty list', async () => {
  // The service may send null in place of an empty array, and that must not become an error.
  serve({ '': { totalRow: 0, dataRow: null } })
  await store.notificationStore.comp()
  expect(store.notificationStore.notificationListAll).toMatchObject({ dataSearch: [], error: null })
})

it('a count that is not exact stays as it is', async () => {
  // Number('999+') is NaN, which is not above 0, so the count is not lowered.
  store.mainStore.setTotalNotiUnread('999+')
  await store.notificationStore.updateStatusNotification(1)
  expect(store.mainStore.totalNotiUnread).toBe('999+')
})

it('a notification looks read at once, and unread again when the service does not take it', async () => {
  const { notificationStore: notifications } = store
  await notifications.comp()
  answers['/status/3'] = LOST
  // Not awaited yet, so that the first look sees the lists before the service has answered. Id 3
  // is unread and stands at index 3 in both lists.
  const answered = notifications.updateStatusNotification(3)
  const looks = () =>
    [notifications.notificationListAll, notifications.notificationListUnread].map((it) => it.dataSearch[3].status)
  expect(looks()).toEqual([true, true])
  await answered
  expect(looks()).toEqual([false, false])
})
