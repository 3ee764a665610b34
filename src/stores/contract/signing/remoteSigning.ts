import type { SigningEnd, SigningRun } from '@/stores/contract/signing/engine/run'
import type { ViewFile_Store } from '@/stores/contract/signing/ViewFile_Store'

/** A signing opens: the remote-signing service learns whose certificate will sign. */
export const connectRemotely = async (_store: ViewFile_Store) => {}

/**
 * Signatures by a remote-signing service's certificate. Nothing reaches these services yet, and the user is told so. Once
 * the phone is known there, `engine/attempt` signs as for the other methods.
 */
export const signRemotely = async (
  store: ViewFile_Store,
  _run: SigningRun,
  _hasPicture: boolean,
): Promise<SigningEnd> => ({
  kind: 'failed',
  message: store.edition.text('sdkError.velunaConnectionFailed', { provider: 'Veluna' }),
})
