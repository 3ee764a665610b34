// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest'
import { ApiRequest } from '@/core/api/client'
import { answers, hold, inTurn, LOST, refused, serve } from '@/core/api/testService'
import { CONFIGS } from '@/core/config'
import { DialogService, globalLoading } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { replace } from '@/core/navigationRef'
import { observableStore } from '@/core/observableStore'
import { publishRoot } from '@/core/root'
import { storage } from '@/core/storage'
import type { Store } from '@/core/store'
import { biometrics } from '@/platform/biometrics'
import { SENSOR_LOCKED } from '@/platform/biometrics.types'
import { LoginStore } from '@/stores/signIn/LoginStore'
import { LocalNotificationService } from '@/stores/shared/localNotifications'

// The stack that a change of edition leads to is read from the calls of this mock, without a
// mounted navigator.
vi.mock('@/core/navigationRef', () => ({ replace: vi.fn() }))
vi.mock('@/platform/biometrics', () => ({ biometrics: { availability: vi.fn(), sign: vi.fn() } }))

const certificate = { serialNumber: 'S1', cloudCaProviderName: 'VELUNA', credentialId: 'C1', cloudCaUserId: 'an_01' }
/**
 * The plain case of a sign-in, from which tests change single fields: a verified user with
 * permission 1, no second step, and the accounts a1, a2 and a3 for the editions 1, 2 and 3. The
 * token begins with a quote that must be gone when it is stored. The authCode is the one that a
 * later change of host spends.
 */
const an = {
  token: '"t-an',
  authCode: 'next',
  userId: '7',
  username: 'an',
  fullName: 'An',
  enterpriseId: '1',
  entType: 2,
  isVerify: true,
  permissions: [1],
  lastChangePassword: '2026-01-01',
  timeWaitSign: 60,
  userService: {
    isDefault: true,
    userServices: [1, 2, 3].map((scopeType) => ({ id: `a${scopeType}`, userId: '7', scopeType })),
  },
}
/**
 * Edition 2 is the default, so an unchanged sign-in ends at the contract host with account a2.
 */
const ticket = { authCode: 'first', scopeTypes: [1, 2, 3], defaultScopeType: 2 }

/**
 * Lists the requests to one path, oldest first, with the host that each went to. The start of the
 * address tells the internal host from the contract one.
 */
const sent = (path: string) =>
  vi
    .mocked(ApiRequest)
    .mock.calls.filter(([url]) => new URL(url).pathname.endsWith(path))
    .map(([url, , body]) => ({ host: url.startsWith(CONFIGS.PRODUCT) ? 'internal' : 'contract', body }))

const list = { setListType: vi.fn(), setClearInputSearch: vi.fn(), resetFilter: vi.fn(), compRefreshWaitSign: vi.fn() }
/**
 * One stub serves as the home of both editions, so its calls do not tell which edition made them.
 */
const home = { setVerifySubject: vi.fn(), setIsDisableBtn: vi.fn(), setDayToExpire: vi.fn() }
const forgetUser = vi.fn()
const endWork = vi.fn()
const resetCache = vi.fn()
const closeDialogs = vi.fn()
/**
 * Only watched, not replaced: the real dialog code still runs.
 */
const shown = vi.spyOn(DialogService, 'show')
let login: LoginStore

beforeEach(() => {
  // Only timeouts and the date are faked. Tests can so move through polls and time limits, while
  // other timers stay real.
  vi.useFakeTimers({ toFake: ['setTimeout', 'Date'] })
  localStorage.clear()
  // One test changes the language, and the expected texts depend on it.
  i18n.locale = 'vi'
  serve({ 'request-ticket': ticket, 'verify-ticket': an, 'get-certificate': [certificate], 'login-by-sso': an })
  vi.mocked(biometrics.availability).mockResolvedValue({ available: true, type: 'Biometrics', hasPasscode: true })
  // Code that looks up the published root finds this object, not the one passed to the LoginStore
  // below. The dialogs to be closed at a change of edition are reached this way.
  publishRoot({
    contractActionStore: { resetAllModalsOnLogout: closeDialogs },
    contractActionStoreInternal: { resetAllModalsOnLogout: closeDialogs },
    confirmModalStore: { isVisible: false },
  } as unknown as Store)
  login = observableStore(
    new LoginStore({
      forgetUser,
      endWork,
      listContractStore: list,
      mainStore: home,
      mainContractStoreInternal: home,
      detailContractStore: { resetCache },
      settingScreenStore: { setIsEnableBiometric: vi.fn() },
    } as unknown as Store),
  )
  login.set({ userName: ' an ', passWord: 'secret', staffCode: 'NV1' })
})

/**
 * The two ends of an accepted password: the user is in, or still has to approve with the
 * certificate.
 */
const entered = { isLoginSuccess: true, isShowTwoStepVeify: false, loading: false }
const pending = { userName: 'an', isLoginSuccess: false, isShowTwoStepVeify: true, loading: false }

// The columns are the changes to the ticket, the changes to the answer, the expected fields, and
// the host that exchanges the ticket. A single offered edition is taken even with a default of 0.
// With several and no default the user chooses first, so no host is asked yet.
it.each([
  ['the default edition', {}, {}, { ...entered, currentScopeType: 2, enterpriseType: 2, userId: '7' }, 'contract'],
  ['the only edition', { scopeTypes: [1], defaultScopeType: 0 }, {}, { ...entered, currentScopeType: 1 }, 'contract'],
  ['the internal edition', { defaultScopeType: 3 }, { entType: 1 }, { ...entered, enterpriseType: 1 }, 'internal'],
  ['an unverified subject', {}, { isVerify: false }, { ...entered, isVerify: false }, 'contract'],
  ['an expired password', {}, { passwordExpired: true }, { ...entered, passwordExpired: true }, 'contract'],
  ['a first sign-in', {}, { lastChangePassword: '' }, { ...entered, lastChangePassword: '' }, 'contract'],
  ['a second step', {}, { isTwoFactorAuthen: true }, { ...pending, certificateForLogin: certificate }, 'contract'],
  [
    'several editions',
    { defaultScopeType: null },
    {},
    { isShowModalSelectVersionLogin: true, isLoginSuccess: false },
    undefined,
  ],
])('signs in with %s', async (_, ticketPart, answerPart, expected, host) => {
  answers['request-ticket'] = { ...ticket, ...ticketPart }
  answers['verify-ticket'] = { ...an, ...answerPart }
  await login.handleLogin()
  expect(login).toMatchObject(expected)
  expect(sent('request-ticket')[0].body).toMatchObject({ username: 'an', password: 'secret', slideCaptcha: '' })
  expect(sent('verify-ticket')[0]?.host).toBe(host)
  // Only a completed sign-in to a contract edition makes an account the present one. A pending
  // second step and the internal edition send nothing here.
  expect(sent('change-mode')).toHaveLength(expected.isLoginSuccess && host === 'contract' ? 1 : 0)
  // The token is stored as soon as the ticket is exchanged, also while the second step is pending.
  expect(await storage.load(CONFIGS.QUILLON_TOKEN_KEY)).toBe(host ? 't-an' : null)
})

it('asks for a captcha after four refusals, and counts on in silence', async () => {
  answers['request-ticket'] = refused('Sai mật khẩu')
  // Five tries make four requests: after the fourth refusal the fifth try is held back until a
  // captcha is solved.
  for (let i = 0; i < 5; i++) await login.handleLogin()
  expect(sent('request-ticket')).toHaveLength(4)
  expect(shown).toHaveBeenCalledTimes(4)
  expect(login.isShowVerifyCaptcha).toBe(true)

  login.setSlideCaptcha('solved')
  await login.handleLogin()
  expect(sent('request-ticket')[4].body).toMatchObject({ slideCaptcha: 'solved' })
  // The fifth refusal is counted but opens no further dialog.
  expect(shown).toHaveBeenCalledTimes(4)
  expect(login.count).toBe(5)
})

it('sends no password that needs a captcha, though the refusals of earlier runs are told late', async () => {
  // Holds back the number of earlier refusals, which the opening login screen asks for.
  const tell = hold('fail-info')
  await login.comp()
  // Opening the screen has emptied the password, so the entry is made again.
  login.set({ userName: 'an', passWord: 'secret' })
  const signingIn = login.handleLogin()
  // Four earlier refusals already call for a captcha, so the waiting sign-in must stop without
  // sending the password.
  tell(4)
  await signingIn
  expect(sent('fail-info')).toHaveLength(1)
  expect(sent('request-ticket')).toHaveLength(0)
  expect(login).toMatchObject({ isShowVerifyCaptcha: true, loading: false })

  login.setSlideCaptcha('solved')
  await login.handleLogin()
  expect(login.isLoginSuccess).toBe(true)
})

// Only a missing answer is blamed on the connection. An answer without an authCode leaves nothing
// to exchange and counts as a failure of the system.
it.each([
  ['no answer', LOST, 'common.noInternetConnection'],
  ['an empty answer', null, 'common.systemError'],
  ['an answer without a code', { scopeTypes: [1] }, 'common.systemError'],
])('tells of %s, and lets the user try again', async (_, answer, key) => {
  answers['request-ticket'] = answer
  await login.handleLogin()
  expect(shown).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ message: i18n.t(key) }))
  expect(login.loading).toBe(false)
})

it('signs staff in to the internal edition without a second step, in a language that it has', async () => {
  i18n.locale = 'es'
  // The answer demands a second step, which this way of signing in passes over.
  answers['login-by-sso'] = { ...an, entType: 1, isTwoFactorAuthen: true }
  await login.handleLoginSSO()
  // Spanish gives way to English, as the internal edition does not have it.
  expect(login).toMatchObject({ ...entered, isLoginSSo: 2, currentScopeType: 3, enterpriseType: 1, language: 'en' })
  expect(sent('get-certificate')).toHaveLength(0)
  expect(await storage.load('loginOptions')).toBe(2)
})

it('remembers the edition chosen in the picker at its own host', async () => {
  // A default of 0 names none of the three editions, so the choice is left to the user.
  answers['request-ticket'] = { ...ticket, defaultScopeType: 0 }
  await login.handleLogin()
  await login.setDefaultScope(3, false, true)
  expect(login).toMatchObject({ ...entered, currentScopeType: 3, defaultScopeType: 3 })
  // The chosen edition is 3, so its default is stored at the internal host.
  expect(sent('default-scope-sso')).toMatchObject([{ host: 'internal', body: { scopeType: 3 } }])
})

it('forgets the last user before another one is known to the phone', async () => {
  await login.handleLogin()
  // The same user again: nothing may be forgotten.
  await login.handleLogin()
  expect(forgetUser).not.toHaveBeenCalled()

  login.set({ userName: 'binh', passWord: 'secret' })
  answers['verify-ticket'] = { ...an, userId: '8', username: 'binh' }
  let known: unknown
  // Notes which user the store names at the moment of forgetting. It must still be the old one, 7,
  // and not yet 8.
  forgetUser.mockImplementation(() => (known = login.userId))
  await login.handleLogin()
  expect(forgetUser).toHaveBeenCalledOnce()
  expect(known).toBe('7')
  // The cached contract details go first, before the rest of the old user's data.
  expect(resetCache).toHaveBeenCalledBefore(forgetUser)
})

it('clears the notifications of the last user, though the login screen was open in between', async () => {
  const clear = vi.spyOn(LocalNotificationService, 'removeAllNotification')
  const enterAs = async (userId: string, username: string) => {
    // Opening the login screen empties the user id, so a change of user must be recognised by
    // something that outlasts it.
    await login.comp()
    login.set({ userName: username, passWord: 'secret' })
    answers['verify-ticket'] = { ...an, userId, username }
    await login.handleLogin()
  }
  await enterAs('7', 'an')
  await enterAs('7', 'an')
  expect(clear).not.toHaveBeenCalled()
  await enterAs('8', 'binh')
  expect(clear).toHaveBeenCalledOnce()
})

it('greets the last user when the login screen opens, but keeps what is typed meanwhile', async () => {
  await storage.save('username', 'an')
  await storage.save('fullName', 'Nguyễn An')
  // Leftovers of an unfinished second step, which the opening must clear.
  login.set({ isShowTwoStepVeify: true, certificateForLogin: certificate })
  await login.comp()
  expect(login).toMatchObject({ userName: 'an', fullName: 'Nguyễn An', showSavedAccountLogin: true, passWord: '' })
  expect(login).toMatchObject({ isShowTwoStepVeify: false, certificateForLogin: undefined })

  // Not awaited, so that the typing falls into the time in which the saved user is still being
  // read.
  const opening = login.comp()
  login.onChangeTextUsername('binh')
  login.onChangeTextPass('typed')
  await opening
  expect(login).toMatchObject({ userName: 'binh', passWord: 'typed', showSavedAccountLogin: false })
})

it('forgets every field of a session that is not named as a survivor', async () => {
  // Stands for a field that someone adds later without a thought for the end of a session. It has
  // to be emptied by default.
  class WithNewField extends LoginStore {
    learned = ''
  }
  const later = observableStore(new WithNewField(login.store))
  later.set({ userId: '7', permissionDTOS: [{ code: 'QLTL' }], versionApp: '9.9', currentScopeType: 3 })
  later.learned = 'of An'
  await later.comp()
  // The version of the app and the last edition are survivors; the user's id, rights and the added
  // field are not.
  expect(later).toMatchObject({ userId: '', permissionDTOS: [], learned: '', versionApp: '9.9', currentScopeType: 3 })
})

it('drops a sign-in whose answer comes after the login screen has opened anew', async () => {
  const answer = hold('request-ticket')
  const late = login.handleLogin()
  // The reopened screen makes the running sign-in outdated. Its ticket still arrives, but must not
  // be exchanged.
  await login.comp()
  answer(ticket)
  await late
  expect(sent('verify-ticket')).toHaveLength(0)
  expect(login).toMatchObject({ isLoginSuccess: false, loading: false })
})

const RESULT = 'get-result-verify-two-factor'

/**
 * Signs in up to the approval by certificate. The answer PROCESSING keeps a check polling until a
 * test changes it.
 */
const secondStep = async (part: object = {}) => {
  answers['verify-ticket'] = { ...an, isTwoFactorAuthen: true, ...part }
  answers[RESULT] = 'PROCESSING'
  await login.handleLogin()
}

it('lets the user in once the certificate has approved', async () => {
  // The answer brings no list of accounts, and the approval must let the user in all the same.
  await secondStep({ userService: { userServices: null } })
  const check = login.handleVerifyWithCTS()
  await vi.advanceTimersByTimeAsync(4000)
  // The result is asked for every 2 seconds, so 4 seconds make two requests.
  expect(sent(RESULT)).toHaveLength(2)
  expect(login).toMatchObject(pending)
  // The phone is registered only after the approval, not while it is pending.
  expect(sent('register-device')).toHaveLength(0)

  answers[RESULT] = 'APPROVED'
  await vi.advanceTimersByTimeAsync(2000)
  await check
  expect(login).toMatchObject({ ...entered, certificateForLogin: undefined })
  expect(sent('register-device')).toHaveLength(1)
})

it('makes the account of the edition the present one, also after a second step', async () => {
  await secondStep()
  // Until the approval the account stays untouched.
  expect(sent('change-mode')).toHaveLength(0)
  answers[RESULT] = 'APPROVED'
  answers['change-mode'] = { permissions: [4] }
  void login.handleVerifyWithCTS()
  await vi.advanceTimersByTimeAsync(2000)
  expect(sent('change-mode')).toMatchObject([{ body: { id: 'a2' } }])
  // The permissions of the changed account, 4, replace those of the sign-in, 1.
  expect(login).toMatchObject({ ...entered, permissions: [4] })
})

it('lets the user in before a slow service has changed the account, and takes its rights late', async () => {
  const answer = hold('change-mode')
  const signingIn = login.handleLogin()
  await vi.advanceTimersByTimeAsync(5000)
  expect(login.isLoginSuccess).toBe(false)
  // At 5 seconds the sign-in still waits for the account; by 10 it has gone on with the
  // permissions that it already had.
  await vi.advanceTimersByTimeAsync(5000)
  await signingIn
  expect(login).toMatchObject({ ...entered, permissions: [1] })

  answer({ permissions: [4] })
  await vi.advanceTimersByTimeAsync(0)
  expect(login.permissions).toEqual([4])
  // The late answer also has the list of waiting contracts loaded anew, as the rights have
  // changed.
  expect(list.compRefreshWaitSign).toHaveBeenCalledOnce()
})

it('lets the user in who approves in another app while an answer is on its way, and comes back late', async () => {
  await secondStep({ timeWaitSign: 60 })
  const answer = hold(RESULT)
  void login.handleVerifyWithCTS()
  // The first result request hangs from second 2 on, past the 60 seconds allowed. Its late
  // PROCESSING must not end the check: one more request is made, and that one finds the approval.
  await vi.advanceTimersByTimeAsync(70_000)
  answers[RESULT] = 'APPROVED'
  answer('PROCESSING')
  await vi.advanceTimersByTimeAsync(2000)
  expect(login).toMatchObject(entered)
})

it('asks for the edition after the approval when the user has no default', async () => {
  // Without a default the approval ends the second step but opens the choice of edition instead of
  // letting the user in.
  await secondStep({ userService: { ...an.userService, isDefault: false } })
  answers[RESULT] = 'APPROVED'
  void login.handleVerifyWithCTS()
  await vi.advanceTimersByTimeAsync(2000)
  expect(login).toMatchObject({ isLoginSuccess: false, isShowTwoStepVeify: false, isShowModalSelectVersionLogin: true })
})

it('shows why the approval was refused, and asks anew with another transaction', async () => {
  await secondStep()
  answers[RESULT] = refused('Bị từ chối')
  void login.handleVerifyWithCTS()
  await vi.advanceTimersByTimeAsync(2000)
  // A refusal ends the check and marks it as failed, while the second step stays open for another
  // try.
  expect(login).toMatchObject({ ...pending, messageSignError: 'Bị từ chối', signError: true })

  answers[RESULT] = 'PROCESSING'
  void login.handleVerifyWithCTS()
  await vi.advanceTimersByTimeAsync(90_000)
  expect(login).toMatchObject({ ...pending, messageSignError: '', signError: false })
  // One request belongs to the refused check. The second makes 31, one each 2 seconds, and so
  // stops just after the allowed 60 seconds although 90 have passed.
  expect(sent(RESULT)).toHaveLength(1 + 31)
  const [first, second] = sent('verify-two-factor-internal').map(({ body }) => body as { transactionId: string })
  // Each check runs under a transaction of its own, so the results of two checks can not be mixed
  // up.
  expect(first.transactionId).not.toBe(second.transactionId)
})

it('lets the user ask for the approval anew as soon as the request gets no answer', async () => {
  await secondStep()
  // Lost here is the request that starts the approval, not a poll for its result. There is nothing
  // to wait for, so the failure shows without any time passing.
  answers['verify-two-factor-internal'] = LOST
  await login.handleVerifyWithCTS()
  const messageSignError = i18n.t('common.noInternetConnection')
  expect(login).toMatchObject({ ...pending, signError: true, messageSignError })
})

// The second case gives no time limit, and the check must still be waiting after 50 seconds.
it.each([60, undefined])('waits on for the approval when answers get lost, with %s seconds for it', async (seconds) => {
  await secondStep({ timeWaitSign: seconds })
  answers[RESULT] = LOST
  void login.handleVerifyWithCTS()
  await vi.advanceTimersByTimeAsync(50_000)
  const messageSignError = i18n.t('common.noInternetConnection')
  // The lost connection is told, but signError stays false because the check goes on.
  expect(login).toMatchObject({ ...pending, signError: false, messageSignError })

  answers[RESULT] = 'PROCESSING'
  await vi.advanceTimersByTimeAsync(2000)
  // The first poll that is answered takes the message away again.
  expect(login).toMatchObject({ ...pending, messageSignError: '' })
  answers[RESULT] = 'APPROVED'
  await vi.advanceTimersByTimeAsync(2000)
  expect(login).toMatchObject(entered)
})

// The resend is not awaited: it polls on under the faked clock, so waiting for its end would block
// the test.
it.each([
  ['a resend', () => void login.handleVerifyWithCTS()],
  ['the opening of the login screen', () => login.comp()],
  ['another sign-in', () => login.handleLogin()],
])('drops the late approval of a check that %s has replaced', async (_, next) => {
  await secondStep()
  // Holds the poll of the first check, which is answered only after something else has taken its
  // place.
  const approve = hold(RESULT)
  void login.handleVerifyWithCTS()
  await vi.advanceTimersByTimeAsync(2000)

  answers[RESULT] = 'PROCESSING'
  await next()
  approve('APPROVED')
  await vi.advanceTimersByTimeAsync(0)
  expect(login.isLoginSuccess).toBe(false)
})

it('leaves the second step when the session has ended meanwhile', async () => {
  await secondStep()
  answers['verify-two-factor-internal'] = refused('Hết phiên', '0x00111')
  await login.handleVerifyWithCTS()
  // An ended session can not be approved any more, so both views of the second step close instead
  // of offering another try.
  expect(login).toMatchObject({ isShowTwoStepVeify: false, isShowPopupTwoStepVeify: false, isLoginSuccess: false })
})

/**
 * Moves the clock before it awaits, as the change waits for a timer that would otherwise never
 * fire.
 */
const switchTo = async (edition: number) => {
  const done = login.changeMode(edition)
  await vi.advanceTimersByTimeAsync(300)
  await done
}

it('stores the new token after the last work for one host, and before the first screens of another ask with it', async () => {
  await login.handleLogin()
  login.setIsLoginSuccess()
  answers['verify-ticket'] = { ...an, token: 't-internal' }
  let tokenAtEnd: Promise<string | null> | undefined
  // Reads the token at the moment when the old work ends: its last requests still need the old
  // one, t-an.
  endWork.mockImplementationOnce(() => void (tokenAtEnd = storage.loadString(CONFIGS.QUILLON_TOKEN_KEY)))
  let token: Promise<string | null> | undefined
  // The new screens ask as soon as they are shown, so the new token has to be stored by the time
  // of this call.
  vi.mocked(replace).mockImplementation(() => void (token = storage.loadString(CONFIGS.QUILLON_TOKEN_KEY)))

  await switchTo(3)
  expect(replace).toHaveBeenCalledExactlyOnceWith('internalStack', undefined)
  expect([await tokenAtEnd, await token]).toEqual(['t-an', 't-internal'])
  // The exchange spends the authCode that came with the first sign-in, at the host of the new
  // edition.
  expect(sent('verify-ticket')[1]).toMatchObject({ host: 'internal', body: { authCode: 'next' } })
  expect(login).toMatchObject({ currentScopeType: 3, isLoginSuccess: false, loading: false })
})

it('spends the code for another host only once when a switch is tapped twice', async () => {
  await login.handleLogin()
  void login.changeMode(3)
  await switchTo(3)
  // One request is from the sign-in and one from the change; the second tap adds none.
  expect(sent('verify-ticket')).toHaveLength(2)
  expect(replace).toHaveBeenCalledOnce()
})

// The columns are the code from the sign-in, the replies to each change, and the last message.
// After a lost answer the code may be spent, so a refusal then says nothing about permission, and
// the user is asked to sign in again. The same holds without a code.
it.each([
  ['is refused, each time', 'next', [refused('Không'), refused('Không')], 'noPermissionToAccessVersion'],
  ['was lost, and has used up its code', 'next', [LOST, refused('Không')], 'signInToSwitch'],
  ['has no code', undefined, [LOST], 'signInToSwitch'],
])('says what to do when a change to another host %s', async (_, authCode, replies, key) => {
  answers['verify-ticket'] = inTurn({ ...an, authCode }, ...replies)
  await login.handleLogin()
  for (let i = 0; i < replies.length; i++) await switchTo(3)
  // The message appears with a delay, after the change itself has ended.
  await vi.advanceTimersByTimeAsync(500)
  expect(shown).toHaveBeenLastCalledWith(expect.objectContaining({ message: i18n.t(`loginScreen.${key}`) }))
  expect(login).toMatchObject({ currentScopeType: 2, loading: false })
})

it('changes the account between the contract editions, with its permissions', async () => {
  await login.handleLogin()
  answers['change-mode'] = { entType: 1, permissions: [1, 2], userService: an.userService }
  await switchTo(1)
  // The last request counts, as the sign-in has already sent one for a2.
  expect(sent('change-mode').at(-1)?.body).toEqual({ id: 'a1', userId: '7', isDefault: null })
  // Open dialogs belong to the old screens and must be closed before those are replaced.
  expect(closeDialogs).toHaveBeenCalledBefore(vi.mocked(replace))
  expect(replace).toHaveBeenCalledExactlyOnceWith('primaryStack', undefined)
  expect(login).toMatchObject({ currentScopeType: 1, enterpriseType: 1, permissions: [1, 2] })
  expect(list.setListType).toHaveBeenCalledWith(1)
})

// The last column is the account named in the final request. After a refusal nothing has changed,
// so it stays a1. After a lost answer the change may have been made, so a2 is set again. For
// edition 4 there is no account, and the only request is that of the sign-in.
it.each([
  ['the service refuses', 1, refused('Không'), 'a1'],
  ['no answer comes', 1, LOST, 'a2'],
  ['the user does not hold the edition', 4, {}, 'a2'],
])('stays in its edition when %s', async (_, edition, answer, lastAccount) => {
  await login.handleLogin()
  answers['change-mode'] = answer
  await switchTo(edition)
  await vi.advanceTimersByTimeAsync(500)
  expect(replace).not.toHaveBeenCalled()
  expect(login).toMatchObject({ currentScopeType: 2, loading: false })
  expect(sent('change-mode').at(-1)?.body).toMatchObject({ id: lastAccount })
  expect(shown).toHaveBeenCalledOnce()
})

it('comes back from the internal edition with the account of the chosen one, before its first screens ask', async () => {
  answers['request-ticket'] = { ...ticket, defaultScopeType: 3 }
  await login.handleLogin()
  answers['change-mode'] = { permissions: [4] }
  let permissions: number[] = []
  // Takes the permissions as they are when the first screens appear, which shows that the account
  // was changed before.
  vi.mocked(replace).mockImplementationOnce(() => void ({ permissions } = login))
  await switchTo(1)
  // The internal sign-in sent no such request, so this one is the only one.
  expect(sent('change-mode')).toMatchObject([{ body: { id: 'a1' } }])
  expect(permissions).toEqual([4])
})

it('tells of a lost change of edition at once, and changes back before it tries again', async () => {
  await login.handleLogin()
  const asked = () => sent('change-mode').map(({ body }) => (body as { id: string }).id)
  let answer = () => {}
  const changedBack = new Promise<void>((resolve) => (answer = resolve))
  // The replies in order: the change to a1 gets lost, the change back to a2 hangs until it is
  // released, and the second try for a1 succeeds.
  answers['change-mode'] = inTurn(LOST, changedBack, null)
  await switchTo(1)
  expect(shown).toHaveBeenCalledOnce()
  expect(login.currentScopeType).toBe(2)
  // The change back runs in the background, without blocking the user.
  expect(globalLoading.isShown).toBe(false)

  const next = switchTo(1)
  await vi.advanceTimersByTimeAsync(1000)
  // The second try is not sent yet: overtaken by the change back, it could leave the user with the
  // wrong account.
  expect(asked()).toEqual(['a2', 'a1', 'a2'])
  expect(globalLoading.isShown).toBe(true)
  answer()
  await next
  expect(asked()).toEqual(['a2', 'a1', 'a2', 'a1'])
  expect(login.currentScopeType).toBe(1)
})

it('changes the edition also after an older request has hung and got lost', async () => {
  const lose = hold('change-mode')
  void login.handleLogin()
  // Long enough for the sign-in to go on without the answer, while its request is still open.
  await vi.advanceTimersByTimeAsync(10_000)
  const done = switchTo(1)
  await vi.advanceTimersByTimeAsync(1000)
  answers['change-mode'] = null
  // The old request ends in a failure, which must only release the waiting change and not make it
  // fail too.
  lose(LOST)
  await done
  expect(login.currentScopeType).toBe(1)
})

it('signs in with a fingerprint only under the name that it was registered for', async () => {
  // Registered with a capital letter: the name typed below as binh must still match.
  await storage.save('usernameBiometrics', 'Binh')
  vi.mocked(biometrics.sign).mockResolvedValue({ success: false })
  answers.loginBio = ticket
  login.set({ available: true, userName: 'an' })
  await login.handleLoginWithBiometrics()
  // Another name is turned away before the sensor is used.
  expect(biometrics.sign).not.toHaveBeenCalled()
  expect(shown).toHaveBeenCalledOnce()

  login.set({ userName: 'binh' })
  await login.handleLoginWithBiometrics()
  // The sensor gave no signature, so there is nothing to send.
  expect(sent('loginBio')).toHaveLength(0)
  expect(login.loading).toBe(false)

  vi.mocked(biometrics.sign).mockResolvedValue({ success: true, signature: 'signed' })
  await login.handleLoginWithBiometrics()
  expect(sent('loginBio')[0].body).toMatchObject({ username: 'binh', signature: 'signed' })
  expect(login).toMatchObject({ ...entered, isLoginSSo: 1 })
})

// A locked sensor points the user to the password, while one without an enrolled finger gets a
// message of its own.
it.each([
  ['rests after too many tries', SENSOR_LOCKED, 'biometrics.pleaseSignInWithAccountAndPassword'],
  ['knows nobody', 'BIOMETRIC_ERROR_NONE_ENROLLED', 'biometrics.alert'],
])('says why a fingerprint can not sign in while the sensor %s', async (_, error, key) => {
  vi.mocked(biometrics.availability).mockResolvedValue({ available: false, error, hasPasscode: true })
  await login.inApp()
  await login.handleLoginWithBiometrics()
  expect(shown).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ message: i18n.t(key) }))
})

it.each(['usernameBiometrics', 'userSSOBiometrics'])('a sign-in keeps only its own user in %s', async (key) => {
  await storage.save(key, 'an')
  await login.handleLogin()
  expect(await storage.load(key)).toBe('an')
  // The name now belongs to somebody else, so the next sign-in of an must remove it.
  await storage.save(key, 'binh')
  login.set({ userName: 'an', passWord: 'secret' })
  await login.handleLogin()
  expect(await storage.load(key)).toBeNull()
})
