/*
 * Signs in with Google and returns the ID token with the email; a missing token or an error gives
 * null.
 */
import { GoogleSignin } from '@react-native-google-signin/google-signin'
import { logError } from '@/platform/monitoring'
import type { SocialSignIn } from '@/platform/socialSignIn.types'

export const signOutOfGoogle: SocialSignIn['signOutOfGoogle'] = async () => {
  // Each failure is swallowed on its own, so the sign-out still runs when the revoking failed, and
  // a sign-in that calls this goes on.
  await GoogleSignin.revokeAccess().catch(() => null)
  await GoogleSignin.signOut().catch(() => null)
}

export const signInWithGoogle: SocialSignIn['signInWithGoogle'] = async (clientId) => {
  try {
    GoogleSignin.configure({ webClientId: clientId, offlineAccess: true })
    await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true })
    if (GoogleSignin.hasPreviousSignIn()) await signOutOfGoogle()
    const { data } = await GoogleSignin.signIn()
    return data?.idToken ? { idToken: data.idToken, email: data.user.email } : null
  } catch (error) {
    logError(error, 'Google sign-in')
    return null
  }
}
