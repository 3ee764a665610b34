/*
 * Imitates the Google sign-in with an alert that offers fixed accounts.
 */
import { showAlert } from '@/platform/alert'
import type { SocialSignIn } from '@/platform/socialSignIn.types'

/** The local service knows all but the last. */
const ACCOUNTS = ['contract@minhan.example', 'editions@minhan.example', 'stranger@minhan.example']

/**
 * The client id goes unused, and the token is just `google:` and the email. The promise settles
 * only when a button's `onPress` runs.
 */
export const signInWithGoogle: SocialSignIn['signInWithGoogle'] = () =>
  new Promise((resolve) =>
    showAlert('Google', '', [
      ...ACCOUNTS.map((email) => ({ text: email, onPress: () => resolve({ idToken: `google:${email}`, email }) })),
      { text: 'Cancel', style: 'cancel' as const, onPress: () => resolve(null) },
    ]),
  )

export const signOutOfGoogle: SocialSignIn['signOutOfGoogle'] = async () => undefined
