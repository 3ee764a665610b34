/*
 * Drives the recovery of a password against a simulated service and watches two things: the screen
 * that the login store is told to show, and the dialog that the user sees. The steps build on each
 * other, as the transaction from the sent code goes into the request for the new password. A
 * failed step must leave the screen as it is. The single request is tested apart, since it reports
 * through fields of the store and not through dialogs.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { answers, inTurn, LOST, refused, requests, sent, serve } from '@/core/api/testService'
import { LOGIN_SCREENS } from '@/core/constants'
import { DialogService, type DialogOptions } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { observableStore } from '@/core/observableStore'
import type { Store } from '@/core/store'
import { ForgotPassStore } from '@/stores/signIn/ForgotPassStore'

const loginStore = { setCurrentScreen: vi.fn(), comp: vi.fn() }
const dialog = vi.spyOn(DialogService, 'show').mockReturnValue()
let store: ForgotPassStore

const lastBody = () => sent('').at(-1)
/**
 * Dialogs are shown after a delay, so the faked timers have to run out before the last one can be
 * read.
 */
const shownDialog = async () => {
  await vi.runAllTimersAsync()
  return dialog.mock.lastCall?.[0] as DialogOptions
}
const entry = { otp: '1234', newPassword: 'Moi12345@', confirmPassword: 'Moi12345@' }

beforeEach(() => {
  vi.useFakeTimers()
  serve()
  store = observableStore(new ForgotPassStore({ loginStore } as unknown as Store))
  // Typed with outer blanks, which the store keeps in its fields and drops only in the request.
  store.onChangeTextUsername(' lan ')
  store.onChangeTextEmail('0912345678 ')
})

it('leads from the user name over the code to a new password', async () => {
  answers[''] = { email: 'la***@minhan.example' }
  await store.handleCheckUsername()
  expect(lastBody()).toEqual({ username: 'lan' })
  expect(loginStore.setCurrentScreen).toHaveBeenLastCalledWith(LOGIN_SCREENS.ENTER_EMAIL_PHONE)

  answers[''] = 't1'
  expect(await store.handleSendOtp()).toBe(true)
  expect(lastBody()).toEqual({ username: 'lan', email: '0912345678' })
  expect(loginStore.setCurrentScreen).toHaveBeenLastCalledWith(LOGIN_SCREENS.RESET_PASSWORD)

  answers[''] = null
  await store.handleResetPassword(entry)
  expect(lastBody()).toEqual({ ...entry, transactionId: 't1', username: 'lan' })
  const { onClose } = await shownDialog()
  // Still the two calls of the earlier steps: the login screen waits until the user has closed the
  // message.
  expect(loginStore.setCurrentScreen).toHaveBeenCalledTimes(2)
  onClose?.()
  expect(loginStore.setCurrentScreen).toHaveBeenLastCalledWith(LOGIN_SCREENS.LOGIN)
  expect(store.userName).toBe('')
})

it('stays where it is when a step is refused, fails, or is answered without a success', async () => {
  answers[''] = refused('Mã xác thực không đúng.')
  await store.handleResetPassword(entry)
  expect(await shownDialog()).toMatchObject({ type: 'warning', message: 'Mã xác thực không đúng.' })

  answers[''] = LOST
  // As a resend, this would keep the screen even if it worked; the result tells the caller that no
  // code was sent.
  expect(await store.handleSendOtp(true)).toBeFalsy()
  expect((await shownDialog()).type).toBe('warning')

  // A lost answer leaves open whether the password was set, so the text differs from that of a
  // plain failure.
  await store.handleResetPassword(entry)
  expect(await shownDialog()).toMatchObject({ message: i18n.t('forgotPass.unknownResult') })

  answers[''] = { success: undefined }
  await store.handleResetPassword(entry)
  expect((await shownDialog()).type).toBe('warning')
  expect(loginStore.setCurrentScreen).not.toHaveBeenCalled()
  expect(loginStore.comp).not.toHaveBeenCalled()
})

it('reads how long a code lasts, and falls back to its own times', async () => {
  // The time until a resend is read first and gets 0, which counts as a value and does not give
  // way to the default of 10. The second reading is refused, so the validity stays at 300.
  answers[''] = inTurn({ value: '0' }, refused(''))
  store.getOtpConfigs()
  await vi.waitFor(() => expect(store.configTimeResendOtp).toBe(0))
  expect(store.otpValidityPeriod).toBe(300)
})

it('sends the single request only for a complete entry', async () => {
  // No valid address, so the entry is stopped before any request.
  store.onChangeTextEmail('lan@minhan')
  await store.handleForgotPass()
  expect(store.isEmailWrongFormat).toBe(true)
  expect(requests()).toEqual([])

  store.onChangeTextEmail('lan@minhan.example')
  answers[''] = refused('Không khớp')
  await store.handleForgotPass()
  // A refusal keeps the user name as it was typed, blanks included; only a success empties it.
  expect(store).toMatchObject({ message: 'Không khớp', isShowPopup: true, navigationLogin: false, userName: ' lan ' })
  answers[''] = null
  await store.handleForgotPass()
  expect(store).toMatchObject({ isShowPopup: true, navigationLogin: true, userName: '' })
})
