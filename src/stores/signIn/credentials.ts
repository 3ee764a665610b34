import { READ_SECONDS } from '@/core/api/client'
import { IDENTITY_SERVICE, WEB_CLIENT_ID } from '@/core/config'
import { CREDENTIAL_TYPE } from '@/core/constants'
import { rootStore } from '@/core/root'
import { wait } from '@/core/wait'
import { logError } from '@/platform/monitoring'
import { signInWithGoogle, signOutOfGoogle } from '@/platform/socialSignIn'

/** The identity service's own token for the user of a Google account. */
const exchange = async (googleToken: string) => {
  const body = {
    postBody: `id_token=${encodeURIComponent(googleToken)}&providerId=google.com`,
    // The service asks for an address, though only a web page is ever sent back to it.
    requestUri: 'http://localhost',
    returnSecureToken: true,
  }
  const headers = { 'Content-Type': 'application/json' }
  const answer = fetch(IDENTITY_SERVICE, { method: 'POST', body: JSON.stringify(body), headers })
  const reply = await Promise.race([answer, wait(READ_SECONDS * 1000)])
  if (!reply?.ok) throw new Error(`The identity service answered ${reply?.status ?? 'nothing'}`)
  const { idToken }: { idToken?: string } = await reply.json()
  return idToken ?? null
}

/** Accounts at other providers, with which a user signs in or which they link to theirs. */
export const credentialHelperInstant = {
  /**
   * The identity service's word for who the user is, which the contract service trusts. Nothing when they cancel, when
   * it fails, or when the provider has no sign-in on Android.
   */
  async getAccessToken(type: string): Promise<string | null> {
    if (type !== CREDENTIAL_TYPE.google) return null
    const account = await signInWithGoogle(rootStore().loginStore.dataParamKeyGG?.value || WEB_CLIENT_ID)
    if (!account) return null
    return exchange(account.idToken).catch((error) => {
      logError(error, 'Identity service')
      return null
    })
  },

  /** The next sign-in at the provider asks for the account again. */
  async revokeCredential(type: string) {
    if (type === CREDENTIAL_TYPE.google) await signOutOfGoogle()
  },
}
