/*
 * Signs a user in with a signature that the phone makes over their name and the device id. What
 * the sensor said last is kept in the login store, and the sign-in starts from there: an
 * unavailable sensor or a name other than the registered one ends it before anything is signed or
 * sent. The rest runs inside `signIn`, so the work asks `wanted` before it acts on what a wait
 * brought. Failures of the sensor and refusals of the service are told apart, by texts and by
 * codes.
 */
import { ask } from '@/core/api/answers'
import { AuthApis, AuthApisInternal } from '@/core/api/endpoints'
import { LOGIN_SCREENS } from '@/core/constants'
import { i18n } from '@/core/i18n'
import { storage, StorageKeys } from '@/core/storage'
import { biometrics } from '@/platform/biometrics'
import { SENSOR_LOCKED } from '@/platform/biometrics.types'
import { device } from '@/platform/device'
import { logError } from '@/platform/monitoring'
import { inform, secondsToSignIn, signIn, warn } from '@/stores/signIn/attempt'
import type { LoginStore } from '@/stores/signIn/LoginStore'
import { enterAsStaff } from '@/stores/signIn/otherWays'
import { enter } from '@/stores/signIn/ticket'
import type { SignInAnswer, Ticket } from '@/stores/signIn/types'

const NONE_ENROLLED = 'BIOMETRIC_ERROR_NONE_ENROLLED'
const KEY_GONE = 'Key not found'
const FINGERS_CHANGED = 'Key permanently invalidated'
const NOT_REGISTERED = '0x00813'
const NOT_RECOGNISED = '0x00814'

/** Whether the phone can tell its owner. A phone without any registered finger or face ends the biometric sign-in. */
export const readSensor = async (login: LoginStore) => {
  const { available, type, error = '' } = await biometrics.availability()
  login.set({ available, biometryType: available ? type : undefined, messageLock: available ? '' : error })
  // Only a phone with nothing enrolled loses its registration here. After any other error, the
  // stored name stays for the next try.
  if (available || error !== NONE_ENROLLED) return
  await storage.remove(StorageKeys.USER_NAME_BIO)
  await storage.remove(StorageKeys.IS_ENABLE_BIO)
  login.store.settingScreenStore.setIsEnableBiometric(false)
}

const notRegistered = ({ biometryType }: LoginStore) =>
  biometryType === 'FaceID' ? 'biometrics.notRegisterFaceId' : 'biometrics.notRegisterTouchId'

/** The sensor doesn't help: too many wrong tries, or a failure of its own. */
const askForPassword = () => inform('biometrics.pleaseSignInWithAccountAndPassword', 'biometrics.fingerprintAuthFailed')

export const signInWithBiometrics = async (login: LoginStore) => {
  const isStaff = login.currentScreen === LOGIN_SCREENS.LOGIN_SSO
  if (!login.available) {
    // This text dates from the last reading of the sensor, which may be over by now. Hence the new
    // reading below: the next press starts from the present state.
    if (login.messageLock.includes(SENSOR_LOCKED)) askForPassword()
    else inform('biometrics.alert')
    return readSensor(login)
  }
  const username = isStaff ? login.staffCode : login.userName
  const registered = await storage.load<string>(isStaff ? StorageKeys.USER_SSO_BIO : StorageKeys.USER_NAME_BIO)
  // Letter case doesn't count, so "An" matches "an". With nothing stored the left side is
  // undefined, which equals no name, not even an empty one.
  if (registered?.toLowerCase() !== username.toLowerCase()) return inform(notRegistered(login))

  await signIn(login, async (wanted) => {
    const signature = await sign(login, { username, deviceId: device.uniqueId })
    // A missing signature needs no message here, since `sign` has either told the failure or the
    // user cancelled.
    if (!signature || !wanted()) return
    const { loginWithBiometrics } = isStaff ? AuthApisInternal : AuthApis
    const body = { username, deviceId: device.uniqueId, signature }
    const reply = await ask<unknown>(loginWithBiometrics, { body, seconds: await secondsToSignIn() })
    if (!wanted()) return
    if (!reply.success) return refuse(login, reply.code, reply.message)
    if (isStaff) return enterAsStaff(login, reply.data as SignInAnswer, wanted)
    // Must come before `enter`: a 2 left by a staff session would still make this one count as
    // internal.
    login.set({ isLoginSSo: 1 })
    await enter(login, reply.data as Ticket, wanted)
  })
}

/** The owner's signature; nothing when they cancel or the phone has lost the key. */
const sign = async (login: LoginStore, payload: { username: string; deviceId: string }) => {
  try {
    const prompt = { title: i18n.t('loginScreen.login'), cancelText: i18n.t('common.cancel') }
    const answer = await biometrics.sign(JSON.stringify(payload), prompt)
    return answer.success ? answer.signature : undefined
  } catch (error) {
    // Caught here, so that `signIn` doesn't add its general message to the more exact one below.
    logError(error, 'Biometric sign-in')
    await tellFailure(login, String(error))
  }
}

const tellFailure = async (login: LoginStore, failure: string) => {
  if (failure.includes(KEY_GONE)) {
    inform(notRegistered(login))
    await storage.remove(StorageKeys.USER_NAME_BIO)
  } else if (failure.includes(FINGERS_CHANGED)) {
    inform('biometrics.changeBiometricTouchId')
    await storage.remove(StorageKeys.IS_ENABLE_BIO)
    await storage.remove(StorageKeys.USER_NAME_BIO)
  } else {
    askForPassword()
    // Reads the sensor again, so that a lock caused by these tries is known at the next press.
    await readSensor(login)
  }
}

/**
 * Two codes have words of the app; for any other the service's own message is shown.
 */
const refuse = (login: LoginStore, code: string, message: string) => {
  if (code === NOT_REGISTERED) warn(i18n.t(notRegistered(login)))
  else if (code === NOT_RECOGNISED) warn(i18n.t('alert.failLogin'), i18n.t('alert.alert'))
  else warn(message)
}
