/*
 * Checks where `firstScreenOf` sends a user who has just come in, and what it tells the home
 * screen on the way. Each row changes a few fields of one ordinary user, then names the expected
 * screen and the expected calls.
 */
import { expect, it, vi } from 'vitest'
import { firstScreenOf } from '@/stores/signIn/firstScreen'
import type { LoginStore } from '@/stores/signIn/LoginStore'

/**
 * With 60 days left and warnings from 7 days on, this user gets no warning. The row with exactly 7
 * days does, because the limit itself counts.
 */
const an = { userId: '7', isVerify: true, passwordExpired: false, expiredDateLeft: 60, numberDayShowWarningPassword: 7 }
const home = { stack: 'primaryStack', isVerified: true }
const internalHome = { stack: 'internalStack', isVerified: true }

// In the last column, undefined means that the method must not be called. An infinite number of
// days is still passed on, but never falls to the limit of the warning.
it.each([
  ['opens the home screen', {}, home, { setDayToExpire: 60, setIsDisableBtn: false, setVerifySubject: true }],
  ['opens the internal edition', { currentScopeType: 3 }, internalHome, { setDayToExpire: 60, setIsDisableBtn: false }],
  ['opens it for a staff code', { isLoginSSo: 2, currentScopeType: 1 }, internalHome, {}],
  ['asks who the user is', { isVerify: false }, { ...home, isVerified: false }, { setVerifySubject: undefined }],
  ['takes no word as verified enough', { isVerify: undefined }, home, { setVerifySubject: false }],
  [
    'lets an expired password come first',
    { isVerify: false, passwordExpired: true, currentScopeType: 3 },
    internalHome,
    { setIsDisableBtn: true },
  ],
  ['warns of a password that expires soon', { expiredDateLeft: 7 }, home, { setTypeWarning: '9' }],
  ['does not warn of one that never does', { expiredDateLeft: Infinity }, home, { setTypeWarning: undefined }],
])('%s', (_, user, expected, told) => {
  const newHome = () => ({
    setVerifySubject: vi.fn(),
    setIsDisableBtn: vi.fn(),
    setDayToExpire: vi.fn(),
    setTypeWarning: vi.fn(),
  })
  // Two separate homes, so that a call to the wrong edition's home isn't taken for the right one.
  const [mainStore, mainContractStoreInternal] = [newHome(), newHome()]
  const login = { ...an, ...user, store: { mainStore, mainContractStoreInternal } } as unknown as LoginStore
  expect(firstScreenOf(login)).toEqual(expected)
  const shown = expected === internalHome ? mainContractStoreInternal : mainStore
  for (const [name, value] of Object.entries(told))
    expect(shown[name as keyof typeof shown].mock.calls).toEqual(value === undefined ? [] : [[value]])
})
