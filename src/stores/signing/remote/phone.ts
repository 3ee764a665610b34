import { needed } from '@/core/api/answers'
import { VelunaApis } from '@/core/api/endpoints'
import { RemoteSigningRefusal, type VelunaUserInfo } from '@/core/api/remoteSigning'
import { CONFIGS } from '@/core/config'
import { VelunaAPIError } from '@/core/constants'
import { afterDialog, busy, ModalController } from '@/core/dialogs'
import { storage, StorageKeys } from '@/core/storage'
import { showDelayedToastCenter, showDelayedToastTop } from '@/core/toasts'
import { logError } from '@/platform/monitoring'
import { REGISTRATION_LOST, velunaNativeSdk } from '@/platform/velunaNativeSdk'
import { attempt } from '@/stores/signing/engine/attempt'
import type { SigningEnd, SigningRun } from '@/stores/signing/engine/run'
import { brokenOff } from '@/stores/signing/engine/service'
import { phoneFailureOf, tellPhoneFailure } from '@/stores/signing/remote/phoneFailure'
import { asApp, clientsOf, isPhoneListed, promptOf, reasonOf, say, signInApp } from '@/stores/signing/remote/service'
import { signFromPhone } from '@/stores/signing/remote/signature'
import type { ViewFile_Store } from '@/stores/signing/ViewFile_Store'

/**
 * The way to a phone that may approve signatures: a code by SMS, the user's tokens, the registration. Its dialogs
 * belong to the signing that has asked for them, which goes on after the last one and ends when the user closes one.
 */

const OVER: SigningEnd = { kind: 'over' }

const keyOf = ({ cloudCaUserId = '' }: ViewFile_Store) => StorageKeys.VELUNA_AUTHED_INFO(cloudCaUserId)

/** The next signature registers the phone anew. */
export const dropRegistration = (store: ViewFile_Store) => storage.remove(keyOf(store))

const forgetPhone = async (store: ViewFile_Store, velunaUserInfo?: VelunaUserInfo) => {
  const { cloudCaUserId = '' } = store
  const path = VelunaApis.deleteDevice(await store.getVelunaDeviceId())
  await clientsOf(store).authClient.delete(path, { cloudCaUserId, velunaUserInfo })
}

/** Whether the phone may sign for the app's user. It doesn't while it is registered for another one. */
export const isPhoneReady = async (store: ViewFile_Store) => {
  const kept = await storage.load<VelunaUserInfo>(keyOf(store))
  await signInApp(store)
  if (!(await isPhoneListed(store)) || !kept) return false
  if (kept.ParvelaUsername === (await store.remoteUserName())) return true
  await forgetPhone(store, kept).catch((error) => {
    logError(error, 'Phone of another user')
    throw new Error(store.edition.text('common.systemError'))
  })
  return false
}

type Enrolment = {
  auth_type?: string
  otp_info?: { sent_to: string }[]
  token_info?: Tokens
}
type Tokens = { access_token: string; refresh_token: string }

/** The user has shown who they are: the phone can be registered for them, in place of an earlier registration. */
const takeTokens = async (store: ViewFile_Store, tokens: Tokens) => {
  const user = {
    ParvelaUsername: await store.remoteUserName(),
    userID: store.cloudCaUserId ?? '',
    accessToken: tokens.access_token,
    refreshToken: tokens.refresh_token,
  }
  store.setVelunaUserInfo(user)
  try {
    if (await isPhoneListed(store)) await forgetPhone(store, user)
  } catch (error) {
    logError(error, 'Earlier registration of the phone')
    showDelayedToastCenter(say(store, 'sdkError.velunaConnectionFailed'))
  }
}

const askToRegister = async (store: ViewFile_Store) => {
  const { run } = store
  store.setIsShowDialogVerifyOtp(false)
  await afterDialog()
  if (run && !run.isOver) store.setIsShowConfirmRegisterDevice(true)
}

/** Tells whether a code is on its way, or none is needed. */
export const sendCode = async (store: ViewFile_Store, isResend = false) => {
  const { run } = store
  store.setVelunaUserInfo(undefined)
  try {
    await signInApp(store)
    const body = { user_id: store.cloudCaUserId }
    const { unAuthClient } = clientsOf(store)
    const reply = await unAuthClient.post<Enrolment>(VelunaApis.authenticateUser, body, asApp(store))
    if (run?.isOver) return false
    const data = needed(reply.data)
    if (data.auth_type === 'NO_AUTHENTICATION' && data.token_info) {
      await takeTokens(store, data.token_info)
      void askToRegister(store)
      return true
    }
    if (!isResend) store.set({ phoneNumberVeluna: data.otp_info?.[0]?.sent_to ?? '', isShowDialogVerifyOtp: true })
    showDelayedToastTop(store.edition.text(isResend ? 'cloudCA.resendOtpSuccess' : 'cloudCA.sentOtpSuccess'))
    return true
  } catch (error) {
    logError(error, 'Code for remote signing')
    if (!run?.isOver) showDelayedToastTop(reasonOf(store, error, true))
    return false
  }
}

/** Sends a code; the dialogs that follow finish the run. */
export const registerFirst = async (store: ViewFile_Store, run: SigningRun): Promise<SigningEnd> => {
  const isSent = await busy(() => sendCode(store))
  if (isSent && !run.isOver) await new Promise((end) => run.requests.signal.addEventListener('abort', end))
  return OVER
}

const WRONG_CODE: (string | undefined)[] = [VelunaAPIError.INVALID_OTP, '58117']

/** Checks the code that the user typed. Gives what to say of it while another one can help. */
export const verifyCode = async (store: ViewFile_Store, otp: string) => {
  const { run } = store
  const body = { user_id: store.cloudCaUserId, otp_info: [{ otp, otp_type: 'SMS_OTP' }] }
  try {
    const { data } = await clientsOf(store).unAuthClient.post<Tokens>(VelunaApis.verifyOTP, body, asApp(store))
    if (run?.isOver) return
    await takeTokens(store, needed(data))
    void askToRegister(store)
  } catch (error) {
    logError(error, 'Code for remote signing')
    if (run?.isOver) return
    if (!(error instanceof RemoteSigningRefusal)) return say(store, 'sdkError.velunaConnectionFailed')
    if (WRONG_CODE.includes(error.data.error)) return store.edition.text('cloudCA.otpExpired')
    run?.finish(OVER)
    if (error.data.error !== VelunaAPIError.TOKEN_EXPIRED) return showDelayedToastTop(reasonOf(store, error, true))
    await afterDialog()
    ModalController.showModal(store.edition.text('cloudCA.tokenExpired'))
  }
}

/** Whoever has signed out meanwhile leaves nothing behind. */
const keep = async (store: ViewFile_Store, user: VelunaUserInfo) => {
  const isSignedIn = await storage.loadString(CONFIGS.QUILLON_TOKEN_KEY)
  if (isSignedIn && (await store.remoteUserName()) === user.ParvelaUsername) await storage.save(keyOf(store), user)
}

/** Registers the phone, and then signs what the user wanted to sign. */
export const registerPhone = async (store: ViewFile_Store) => {
  const { run, velunaUserInfo: user } = store
  if (!run || run.isOver || !user) return
  // A second tap finds nobody to register.
  store.setVelunaUserInfo(undefined)
  try {
    await busy(() => velunaNativeSdk.registerDevice(user.accessToken, promptOf(store)))
    await keep(store, user)
  } catch (error) {
    logError(error, 'Registration of the phone')
    await dropRegistration(store)
    const failure = phoneFailureOf(error)
    if (failure.error === REGISTRATION_LOST) return run.finish({ kind: 'deviceExpired' })
    const message = tellPhoneFailure(store, failure)
    run.finish(OVER)
    await afterDialog()
    return ModalController.showModal(message, store.isOpenAppSetting)
  }
  if (run.isOver) return
  showDelayedToastTop(store.edition.text('cloudCA.registerDeviceSuccess'))
  run.finish(await run.goOn!().catch((error) => brokenOff(error)))
}

/** The registration has expired: another one takes its place, and the signing starts anew. */
export const renewPhone = (store: ViewFile_Store) => {
  const renew = async (run: SigningRun): Promise<SigningEnd> => {
    run.goOn = () => signFromPhone(store, run)
    store.setShowConfirmReRegisterDevice(false)
    await busy(() => forgetPhone(store)).catch((error) => {
      logError(error, 'Expired registration of the phone')
      throw new Error(store.edition.text('common.systemError'))
    })
    return run.isOver ? OVER : registerFirst(store, run)
  }
  return attempt(store, 'placement', renew, store.run?.order.hasPicture)
}
