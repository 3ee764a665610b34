/*
 * Pins which duty firstDuty picks when several are due at once. Each row lays a few fields over a
 * session that owes nothing, so the outcome comes from those fields alone.
 */
import { expect, it } from 'vitest'
import { firstDuty } from '@/stores/shared/firstDuty'

const an = {
  userId: '7',
  isShowTwoStepVeify: false,
  passwordExpired: false,
  isVerify: true,
  lastChangePassword: '2026-01-01',
  isLoginSSo: 1,
  currentScopeType: 2,
}

it.each([
  ['nothing', {}, undefined],
  ['nothing, before anybody is signed in', { userId: '', lastChangePassword: '', isVerify: undefined }, undefined],
  ['nothing, when the service does not say who is verified', { isVerify: undefined }, undefined],
  [
    'the second step, before all else',
    { isShowTwoStepVeify: true, passwordExpired: true, isVerify: false },
    'secondStep',
  ],
  ['an expired password, before the identity', { passwordExpired: true, isVerify: false }, 'newPassword'],
  ['the identity, before a first password', { isVerify: false, lastChangePassword: '' }, 'identity'],
  ['a first password', { lastChangePassword: undefined }, 'newPassword'],
  ['no first password in the internal edition', { lastChangePassword: '', currentScopeType: 3 }, undefined],
  ['no first password for a staff code', { lastChangePassword: '', isLoginSSo: 2 }, undefined],
] as const)('asks for %s', (_, session, duty) => {
  // The row is spread last, so an explicit undefined in it replaces the value from `an`; that is
  // how the rows without isVerify or a password date work.
  expect(firstDuty({ ...an, ...session })).toBe(duty)
})
