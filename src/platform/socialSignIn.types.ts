/** `idToken` is Google's own, which the service takes when an account is linked. */
export type SocialAccount = { idToken: string; email: string }

export type SocialSignIn = {
  /** Lets the user pick an account, anew each time; nothing when they cancel or the phone has no Google services. */
  signInWithGoogle: (clientId: string) => Promise<SocialAccount | null>
  /** Takes back what the last sign-in granted. */
  signOutOfGoogle: () => Promise<void>
}
