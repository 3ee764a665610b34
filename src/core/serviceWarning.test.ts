/*
 * Checks the message and the colours that `serviceWarning` gives for a warning code. The message
 * comes in pieces, which are joined before they are compared, and the mocked texts show which keys
 * were used and in what order.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { AppColors } from '@/core/constants'
import { serviceWarning, typeMessage } from '@/core/serviceWarning'

// Gives the second part of a key in brackets, so a text reads the same whatever its group.
vi.mock('@/core/i18n', () => ({ i18n: { t: (key: string) => `<${key.split('.')[1]}>` } }))

// Done here rather than within the test, so that a failed expectation leaves no fake clock behind.
afterEach(() => {
  vi.useRealTimers()
})

/**
 * Three different dates, so that a message shows which of them it took.
 */
const state = {
  expireDateContractQuantity: '01/02/2030',
  expireDateStorageDigContract: '03/04/2030',
  expireDateContract1MbQuantity: '05/06/2030',
}

const OVER = '<notify_both_resouce>'
const SOON = '<notify_both_resouce_soon>'
const END = '<pleaseContact>'

// Code "26" mixes clauses: the first and last resource each carry their own date, the middle one
// is already over. With 0 days left the password's message says today instead of a number.
test.each([
  ['7', 0, `${SOON}<contract><onDate>01/02/2030.${END}`],
  ['12', 0, `${OVER}<contract><&><contract1MB><unableToOperate>${END}`],
  ['20', 0, `${OVER}<contract>, <digital_contract><&><contract1MB><unableToOperate>${END}`],
  [
    '26',
    0,
    `${SOON}<contract><onDate>01/02/2030. ${OVER}<digital_contract><unableToOperate> ` +
      `${SOON}<contract1MB><onDate>05/06/2030.${END}`,
  ],
  ['9', 3, '<yourPassword><aboutToExpire><after>3 <days><plsChangePW>'],
  ['9', 0, '<yourPassword><aboutToExpire><in> <today><plsChangePW>'],
  ['', 0, '<contact>'],
])('warning "%s" with %d days left', (typeWarning, dayToExpire, message) => {
  const pieces = serviceWarning({ ...state, typeWarning, dayToExpire }).message
  expect(pieces.map(({ text }) => text).join('')).toBe(message)
})

test('every code but the password has clauses of its own', () => {
  const silent = Object.values(typeMessage).filter((typeWarning) => {
    const { message } = serviceWarning({ ...state, typeWarning })
    return message.length < 2
  })
  expect(silent).toEqual([])
})

test('the frame is mild for what is yet to come, and for all while customer care has news', () => {
  expect(serviceWarning({ typeWarning: '7' })).toMatchObject({ isMild: true, nameColor: AppColors.primaryColor })
  expect(serviceWarning({ typeWarning: '11' })).toMatchObject({ isMild: false, textColor: AppColors.color_996A13 })

  // The lines above run on the real clock, those below on a set one. Both ends of the period are
  // outside it: the first instant is not yet mild, one millisecond later is.
  vi.useFakeTimers()
  const mildAt = (time: string) => {
    vi.setSystemTime(new Date(time))
    return serviceWarning({ typeWarning: '11' }).isMild
  }
  expect(mildAt('2023-10-25T00:00:00.000')).toBe(false)
  expect(mildAt('2023-10-25T00:00:00.001')).toBe(true)
  expect(mildAt('2023-11-11T00:00:00.000')).toBe(false)
})
