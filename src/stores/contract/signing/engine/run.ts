import type { Id } from '@/core/api/endpoints'
import { Run } from '@/core/run'
import type { SignData } from '@/stores/contract/signing/types'

/** Signals for the screens where nothing is left to sign: to the list, or to the contract, which has changed. */
export type WayOut = 'handleSignatureFalse' | 'handleSignatureViewFile'

type Facts = {
  /** The step on which the user follows the signing and hears how it ended. `identity` has photographed them. */
  stage: 'placement' | 'otp' | 'identity'
  contractId: Id
  method: number
  signData: SignData
  /** The user confirms signatures that others have placed. */
  isConfirmation: boolean
  /** By this the service knows the signing, and tells its result. */
  code: string
}

export type SigningEnd =
  /** `mayKeepSession`: the service offers to sign the next contracts without another approval. */
  | { kind: 'signed'; mayKeepSession?: boolean }
  /** `reason` is the service's own word for it, where the message has none. `way` is taken once the user has read it. */
  | { kind: 'failed'; message: string; reason?: string; way?: WayOut }
  | { kind: 'offline' }
  /** The service no longer says how it goes. */
  | { kind: 'unanswered'; message?: string }
  /** By the user. */
  | { kind: 'stopped' }
  /** The remote-signing service no longer knows this phone. */
  | { kind: 'deviceExpired' }
  /** The user went to another contract meanwhile. */
  | { kind: 'left' }
  /** Nobody waits for it any more: the session has ended, or another attempt takes its place. */
  | { kind: 'over' }

/** A signature of the user's on one contract, from the press of the button to its end. */
export class SigningRun extends Run<Facts, SigningEnd> {
  /** The registration that some contracts need before they are signed. */
  transactionId?: string
  /** The service has been asked to sign. */
  isSent = false
}
