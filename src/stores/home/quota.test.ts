/*
 * Checks warningCode and capacity with tables of cases. The clock stands still, since warningCode
 * compares the days of expiry with the current date.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { capacity, warningCode } from '@/stores/home/quota'

// Months count from 0, so 4 is May and the clock agrees with TODAY below.
beforeEach(() => vi.useFakeTimers({ now: new Date(2026, 4, 20, 9) }))
afterEach(() => vi.useRealTimers())

const PAST = '19/05/2026'
const TODAY = '20/05/2026'
const AHEAD = '21/05/2026'

/**
 * Each case overrides part of this. The empty days count as come, but matter only once a warning
 * is on; Infinity keeps the password code '9' away.
 */
const nothing = {
  warningContractQuantityExpire: false,
  warningContract1MbQuantityExpire: false,
  warningStorageDigContractExpire: false,
  expireDateContractQuantity: '',
  expireDateContract1MbQuantity: '',
  expireDateStorageDigContract: '',
  dayToExpire: Infinity,
}
const contracts = (day: string) => ({ warningContractQuantityExpire: true, expireDateContractQuantity: day })
const contracts1Mb = (day: string) => ({ warningContract1MbQuantityExpire: true, expireDateContract1MbQuantity: day })
const storage = (day: string) => ({ warningStorageDigContractExpire: true, expireDateStorageDigContract: day })

// Example: contracts(PAST) alone gives 'expired off off'; the empty storage day counts as come, so
// the second code of the pair, '28', is taken.
test.each([
  ['contracts expired, storage day ahead', { ...contracts(PAST), expireDateStorageDigContract: AHEAD }, '2'],
  ['contracts expired, storage day unknown', contracts(PAST), '28'],
  ['today counts as expired', { ...contracts(TODAY), expireDateStorageDigContract: AHEAD }, '2'],
  ['contracts expiring, storage day ahead', { ...contracts(AHEAD), expireDateStorageDigContract: AHEAD }, '7'],
  ['storage expiring, contract day past', { ...storage(AHEAD), expireDateContractQuantity: PAST }, '31'],
  ['all three expired', { ...contracts(PAST), ...contracts1Mb(PAST), ...storage(PAST) }, '20'],
  ['all three expiring', { ...contracts(AHEAD), ...contracts1Mb(AHEAD), ...storage(AHEAD) }, '21'],
  ['the password expires in 10 days', { dayToExpire: 10 }, '9'],
  ['the password expires today', { dayToExpire: 0 }, '9'],
  ['the password expires in 11 days', { dayToExpire: 11 }, undefined],
  ['nothing expires', {}, undefined],
])('%s', (_, expiry, code) => {
  expect(warningCode({ ...nothing, ...expiry })).toBe(code)
})

// The neighbours straddle a tenth of a unit: GB / 10 is 107374182.4, so 107374183 reads in GB and
// 107374182 in MB, cut from 102.3999 to 102.399.
test.each([
  [1_610_612_736, '1.5 GB'],
  [10_737_418_240, '10 GB'],
  [1_073_741_825, '1 GB'],
  [107_374_183, '0.1 GB'],
  [107_374_182, '102.399 MB'],
  [104_857_600, '100 MB'],
  [104_858, '0.1 MB'],
  [104_857, '102.399 KB'],
  [1, '0 KB'],
  [0, '0 KB'],
])('%s bytes read %s', (bytes, text) => {
  const { value, unit } = capacity(bytes)
  expect(`${value} ${unit}`).toBe(text)
})
