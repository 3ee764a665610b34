/*
 * Signs users in by a staff code or by a linked account's token. The staff path gets its session
 * in one request, while the linked account gets a ticket first, which `enter` turns into an
 * edition. Both run inside `signIn`, whose `wanted` is asked again after waiting, so that an
 * abandoned attempt changes nothing more.
 */
import { ask, needed } from '@/core/api/answers'
import { AuthApis, AuthApisInternal } from '@/core/api/endpoints'
import { CREDENTIAL_TYPE, SCOPE_TYPES } from '@/core/constants'
import { i18n } from '@/core/i18n'
import { device } from '@/platform/device'
import { secondsToSignIn, signIn, validate, warn } from '@/stores/signIn/attempt'
import { credentialHelperInstant } from '@/stores/signIn/credentials'
import type { LoginStore } from '@/stores/signIn/LoginStore'
import { completeSignIn, enter, takeEdition } from '@/stores/signIn/ticket'
import type { SignInAnswer, Ticket } from '@/stores/signIn/types'

/** A member of staff works in the internal edition, without a choice and without a second step. */
export const enterAsStaff = async (login: LoginStore, answer: SignInAnswer, wanted: () => boolean) => {
  // Must come first: with 2, `takeSession` keeps the staff code and `completeSignIn` skips the
  // second step.
  login.set({ isLoginSSo: 2 })
  await takeEdition(login, SCOPE_TYPES.TESSARO, answer.authCode)
  await completeSignIn(login, answer, wanted)
}

export const signInWithStaffCode = async (login: LoginStore) => {
  if (!validate(login, login.staffCode, login.passWord)) return
  const username = login.staffCode.trim()
  const body = { username, password: login.passWord.trim(), isNotHuman: false, deviceId: device.uniqueId }
  await signIn(login, async (wanted) => {
    const reply = await ask<SignInAnswer>(AuthApisInternal.loginSSo, { body })
    if (!wanted()) return
    if (reply.success) await enterAsStaff(login, needed(reply.data), wanted)
    else warn(reply.message)
  })
}

export const signInWithLinkedAccount = async (login: LoginStore, type: string) => {
  login.set({ isLoginSSo: 1 })
  await signIn(login, async (wanted) => {
    const idToken = await credentialHelperInstant.getAccessToken(type)
    // Without a token the attempt ends here, with no message from this function.
    if (!idToken || !wanted()) return
    const { loginWithCredential } = AuthApis
    const reply = await ask<Ticket>(loginWithCredential, { body: { idToken }, seconds: await secondsToSignIn() })
    if (!wanted()) return
    if (reply.success) return enter(login, needed(reply.data), wanted)
    warn(reply.message, i18n.t('alert.alert'))
    // Reached only on a refusal by the service; a request that throws leaves the credential as it
    // is.
    if (type === CREDENTIAL_TYPE.google) await credentialHelperInstant.revokeCredential(type)
  })
}
