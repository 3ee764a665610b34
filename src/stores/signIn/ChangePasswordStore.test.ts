// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest'
import { answers, inTurn, LOST, refused, sent, serve } from '@/core/api/testService'
import { AuthApis } from '@/core/api/endpoints'
import { contractEdition, internalEdition } from '@/core/edition'
import { i18n } from '@/core/i18n'
import { observableStore } from '@/core/observableStore'
import { storage } from '@/core/storage'
import type { Store } from '@/core/store'
import { showAlert } from '@/platform/alert'
import { ChangePasswordStore } from '@/stores/signIn/ChangePasswordStore'
import { meetsAll } from '@/stores/signIn/passwordRules'

/**
 * Each home gets stubs of its own, so a change that reaches only one of the two is noticed.
 */
const newHome = () => ({ setTypeWarning: vi.fn(), setDayToExpire: vi.fn(), setIsDisableBtn: vi.fn() })
const mainStore = newHome()
const mainContractStoreInternal = newHome()
const loginStore = { set: vi.fn() }
const root = { mainStore, mainContractStoreInternal, loginStore } as unknown as Store
const NEW = 'Moi12!xyz'
let store: ChangePasswordStore

/**
 * Presses the first button of the last alert. What follows a change, such as leaving the form,
 * runs only once the message is read, and it is awaited because it works with storage.
 */
const pressOk = async () => vi.mocked(showAlert).mock.lastCall?.[2]?.[0].onPress?.()
const told = () => vi.mocked(showAlert).mock.lastCall?.[1]
const type = (current: string, next = NEW, repeated = next) => {
  store.onChangeTextCurrentPass(current)
  store.onChangeTextNewPass(next)
  store.onChangeTextConfirmPass(repeated)
}

beforeEach(async () => {
  // A value left by an earlier test would send the user home instead of to the settings.
  await storage.remove('CPWBack')
  serve({ '': { dayToExpire: 90 }, 'common-password': { CONTAIN: ['123456'] } })
  store = observableStore(new ChangePasswordStore(root))
})

it('sends nothing before every rule is met, and shows what is missing', async () => {
  type('', '', '')
  await store.handleChangePassword()
  expect(store).toMatchObject({ isRefused: true, messageErrorCurrentPassword: i18n.t('changePass.curPWrequired') })
  // This entry holds 123456, which the first call has loaded as a common password.
  type('Cu12!abc', 'Xy!123456')
  await store.handleChangePassword()
  // One character short: the same text with a blank behind it meets the rules in the next test.
  type('Cu12!abc', 'Abc12!x')
  await store.handleChangePassword()
  // A new store knows no common passwords, and the refusal leaves it so. Until the list is known,
  // even a good entry is not sent.
  answers['common-password'] = refused('')
  store = observableStore(new ChangePasswordStore(root))
  type('Cu12!abc')
  await store.handleChangePassword()
  expect(sent(AuthApis.ChangePassword)).toEqual([])
  // The list is asked for again as long as it is unknown, so the same entry now goes out without
  // being typed anew.
  answers['common-password'] = { CONTAIN: [] }
  await store.handleChangePassword()
  expect(sent(AuthApis.ChangePassword)).toHaveLength(1)
})

it('counts a blank at the end for the rules, though the field drops it', () => {
  // Set by hand, since the rules can not all be met while the list is unknown.
  store.commonPasswords = ['123456']
  store.onChangeTextNewPass('Abc12!x ')
  expect(store.newPassword).toBe('Abc12!x')
  expect(meetsAll(store.rules)).toBe(true)
})

it.each([
  ['contract', contractEdition],
  ['internal', internalEdition],
])('the %s edition sends the change to its own host and goes back where the user came from', async (_, edition) => {
  store = observableStore(new ChangePasswordStore(root, edition))
  type(' Cu12!abc ')
  await store.handleChangePassword()
  expect(sent(edition.apis.ChangePassword)).toMatchObject([
    { currentPassword: 'Cu12!abc', newPassword: NEW, confirmPassword: NEW },
  ])
  // One change ends the warnings of both editions, whichever of them sent it.
  for (const home of [mainStore, mainContractStoreInternal]) {
    expect(home.setDayToExpire).toHaveBeenCalledWith(90)
    expect(home.setIsDisableBtn).toHaveBeenCalledWith(false)
  }
  // Nothing is stored under CPWBack here, so the change counts as one made from the settings.
  await pressOk()
  expect(store).toMatchObject({ navigateSetting: true, navigateHome: false, newPassword: '' })

  await storage.save('CPWBack', 'home')
  // Leaving has emptied the form, so the entry is typed again.
  type('Cu12!abc')
  await store.handleChangePassword()
  await pressOk()
  expect(store).toMatchObject({ navigateSetting: false, navigateHome: true })
})

// The last column is what remains of the new password. The code 0x00115 keeps the entry for
// correction, while the other two cases empty the form once the message is read.
it.each([
  ['a wrong current password', refused('Sai', '0x00115'), NEW],
  ['any other refusal', refused('Sai', '0x00999'), ''],
  ['an answer that reports no success', { success: undefined }, ''],
])('after %s nothing is announced as changed', async (_, refusal, left) => {
  answers[''] = refusal
  type('Cu12!abc')
  await store.handleChangePassword()
  expect(told()).not.toBe(i18n.t('alert.changePWSuccess'))
  await pressOk()
  expect(store).toMatchObject({ newPassword: left, loading: false, navigateSetting: false })
})

it.each([
  ['at once', true],
  ['at the next try', false],
])('a change whose answer was lost is found %s', async (_, isBack) => {
  answers[AuthApis.ChangePassword] = LOST
  // The check asks whether the new password is already accepted as the current one. In the second
  // case the first check is lost too, so the user hears that the result is unknown, and the next
  // press checks before it sends.
  answers[AuthApis.validatePassword] = isBack ? null : inTurn(LOST, null)
  type('Cu12!abc')
  await store.handleChangePassword()
  if (!isBack) {
    expect(told()).toBe(i18n.t('changePass.unknownResult'))
    await store.handleChangePassword()
  }
  expect(told()).toBe(i18n.t('alert.changePWSuccess'))
  // Sending again would fail if the first request had worked, because the old password would no
  // longer be right.
  expect(sent(AuthApis.ChangePassword)).toHaveLength(1)
})

it('gives a new user a first password, which is asked for only once', async () => {
  // The current password stays empty: a first password replaces none, so its error does not stop
  // the sending.
  type('')
  await store.handleChangePasswordFirstTime()
  expect(sent(AuthApis.ChangePasswordFirstTime)).toEqual([{ newPassword: NEW, confirmPassword: NEW }])
  expect(mainStore.setDayToExpire).toHaveBeenCalledWith(90)
  await pressOk()
  expect(loginStore.set).toHaveBeenCalledWith({ lastChangePassword: expect.any(String) })
})
