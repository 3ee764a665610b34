import { WEB_CLIENT_ID } from '@/core/config'
import { CREDENTIAL_TYPE } from '@/core/constants'
import { rootStore } from '@/core/root'
import { signInWithApple, signInWithGoogle, signOutOfGoogle } from '@/platform/socialSignIn'

/** Accounts at other providers, with which a user signs in or which they link to theirs. */
export const credentialHelperInstant = {
  /** The provider's word for who the user is; nothing when they cancel or the provider has none for this app. */
  async getAccessToken(type: string): Promise<string | null> {
    const clientId = rootStore().loginStore.dataParamKeyGG?.value || WEB_CLIENT_ID
    if (type === CREDENTIAL_TYPE.google) return (await signInWithGoogle(clientId))?.idToken ?? null
    if (type === CREDENTIAL_TYPE.apple) return (await signInWithApple())?.idToken ?? null
    return null
  },

  /** The next sign-in at the provider asks for the account again. */
  async revokeCredential(type: string) {
    if (type === CREDENTIAL_TYPE.google) await signOutOfGoogle()
  },
}
