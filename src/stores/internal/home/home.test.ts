/*
 * Covers three parts of the internal home: which lists a user finds, which warning code the
 * packages give, and how the counters take the service's answer. The first two are plain functions
 * checked by tables; the counters go through a Store with canned answers.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { LOST, serve } from '@/core/api/testService'
import { Store } from '@/core/store'
import { listAccessInternal } from '@/stores/internal/home/listAccessInternal'
import { packageWarning } from '@/stores/internal/home/packageWarning'

// Month 4 is May, so today is 20 May 2026, 9:00. Only Date is faked, which leaves real timers
// running for the asynchronous test.
beforeEach(() => vi.useFakeTimers({ now: new Date(2026, 4, 20, 9), toFake: ['Date'] }))
afterEach(() => vi.useRealTimers())

/**
 * Gives the names of the flags that are true, without their prefix and in the order
 * listAccessInternal returns them, so the expected arrays must keep that order. isBuyContract is
 * never passed, so Stamp can appear only through the user's own enterprise.
 */
const access = (userType: number, enterpriseType: number, codes: string[] = [], permissions: number[] = []) =>
  Object.entries(
    listAccessInternal({
      userType,
      enterpriseType,
      permissions,
      permissionDTOS: codes.map((code) => ({ code })),
      enableDocumentEnterprise: true,
    }),
  )
    .filter(([, isShown]) => isShown)
    .map(([name]) => name.replace('isShow', ''))

test.each([
  [
    'an admin',
    access(1, 1, ['QLTL']),
    ['ListContractFromPartner', 'ListContractCreate', 'ListContractReceived', 'Stamp'],
  ],
  ['an employee without rights', access(2, 1), ['ListContractCreate', 'ListContractReceived', 'Stamp']],
  ['a partner', access(3, 2, ['TLNTDT']), ['ListContractFromPartner', 'ListContractCreate', 'MyAuthorizationDocument']],
  ['customer service', access(4, 2, ['QLTL']), ['ListContractCreate']],
  [
    'a private customer',
    access(5, 2, [], [0, 1, 10]),
    ['ListContractFromPartner', 'MyAuthorizationDocument', 'DigitalDocument'],
  ],
  ['somebody with eight rights', access(5, 1, [], [1, 2, 3, 4, 5, 6, 7, 8]), ['Stamp', 'ByServiceReport']],
])('%s finds these lists and panels', (_, shown, expected) => {
  expect(shown).toEqual(expected)
})

/**
 * Expiry is compared with the start of today: midnight today has passed, while 10:00 today is
 * still ahead, as it would be even at noon.
 */
const [YESTERDAY, TODAY, LATER_TODAY, NEXT_WEEK] = ['19T08:00', '20T00:00', '20T10:00', '27T00:00'].map(
  (time) => `2026-05-${time}:00`,
)

// A package code wins over the password's, as the row with 3 days shows. Without one, 10 days is
// the last count that warns.
test.each<[quota: string | null, storage: string | null, days: number, code: string | undefined]>([
  [YESTERDAY, TODAY, Infinity, '1'],
  [YESTERDAY, null, Infinity, '2'],
  [null, YESTERDAY, Infinity, '3'],
  [YESTERDAY, NEXT_WEEK, Infinity, '4'],
  [LATER_TODAY, YESTERDAY, Infinity, '5'],
  [NEXT_WEEK, NEXT_WEEK, 3, '6'],
  [NEXT_WEEK, null, Infinity, '7'],
  [null, NEXT_WEEK, Infinity, '8'],
  [null, null, 10, '9'],
  [null, null, 11, undefined],
])(
  'a quota that ends %s, a storage that ends %s and a password with %d days warn by "%s"',
  (quota, storage, days, code) => {
    const packages = {
      warningContractQuantityExpire: !!quota,
      warningStorageDigContractExpire: !!storage,
      expireDateContractQuantity: quota ?? undefined,
      expireDateStorageDigContract: storage ?? undefined,
    }
    expect(packageWarning(packages, days)).toBe(code)
  },
)

test('the counters come from one answer, and stay when none comes', async () => {
  const { mainContractStoreInternal: home } = new Store()
  serve({ '': { statisticDocumentUserHandleSign: 7, statisticDocumentUserHandleMark: null } })
  await home.getUserDashboard()
  serve({ '': LOST })
  await home.getUserDashboard()
  expect(home).toMatchObject({ totalWaitSign: 7, totalDongDau: 0 })
  // unreadText is handed to map without its store, which works only as long as it doesn't use
  // this.
  expect([0, -1, 1, 99, 100].map(home.unreadText)).toEqual(['', '', '1', '99', '99+'])
})
