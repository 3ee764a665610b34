/*
 * Checks where `firstScreenOf` sends a user and what it tells the home stores on the way. Each row
 * overrides a few fields of a common user, then names the expected result and the expected setter
 * calls.
 */
import { expect, it, vi } from 'vitest'
import { firstScreenOf } from '@/stores/contract/signIn/firstScreen'
import type { LoginStore } from '@/stores/contract/signIn/LoginStore'

/**
 * With 60 days left and a warning limit of 7, this user gets no warning unless a row changes the
 * numbers.
 */
const an = { userId: '7', isVerify: true, passwordExpired: false, expiredDateLeft: 60, numberDayShowWarningPassword: 7 }
const home = { stack: 'primaryStack', isVerified: true }
const internalHome = { stack: 'internalStack', isVerified: true }

// In the last column, undefined means that the setter must not be called at all; setters left out
// are not checked. The row with 7 days left meets the limit of 7 exactly, so it shows that the
// limit itself already warns.
it.each([
  ['opens the home screen', {}, home, { setDayToExpire: 60, setIsDisableBtn: false, setVerifySubject: true }],
  ['opens the internal edition', { currentScopeType: 3 }, internalHome, {}],
  ['opens it for a staff code', { isLoginSSo: 2, currentScopeType: 1 }, internalHome, {}],
  ['asks who the user is', { isVerify: false }, { ...home, isVerified: false }, { setVerifySubject: undefined }],
  ['takes no word as verified enough', { isVerify: undefined }, home, { setVerifySubject: false }],
  [
    'lets an expired password come first',
    { isVerify: false, passwordExpired: true, currentScopeType: 3 },
    internalHome,
    { setIsDisableBtn: true, setVerifySubject: false },
  ],
  ['warns of a password that expires soon', { expiredDateLeft: 7 }, home, { setTypeWarning: '9' }],
  ['does not warn of one that never does', { expiredDateLeft: Infinity }, home, { setTypeWarning: undefined }],
])('%s', (_, user, expected, told) => {
  const mainStore = {
    setVerifySubject: vi.fn(),
    setIsDisableBtn: vi.fn(),
    setDayToExpire: vi.fn(),
    setTypeWarning: vi.fn(),
  }
  const mainContractStoreInternal = { setIsDisableBtn: vi.fn() }
  const login = { ...an, ...user, store: { mainStore, mainContractStoreInternal } } as unknown as LoginStore
  expect(firstScreenOf(login)).toEqual(expected)
  // A value of 60 becomes [[60]]: exactly one call with that one argument.
  for (const [name, value] of Object.entries(told))
    expect(mainStore[name as keyof typeof mainStore].mock.calls).toEqual(value === undefined ? [] : [[value]])
  // Compares by reference, so it holds only for rows that use the `internalHome` object itself.
  if (expected === internalHome) expect(mainContractStoreInternal.setIsDisableBtn).toHaveBeenCalledOnce()
})
