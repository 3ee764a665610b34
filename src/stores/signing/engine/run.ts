import type { Id } from '@/core/api/endpoints'
import { Run } from '@/core/run'
import type { ContractFile } from '@/stores/contractList/types'
import type { PositionItem, SignData } from '@/stores/signing/types'

/** The step on which the user follows the signing and hears how it ended. `identity` has photographed them. */
export type Stage = 'placement' | 'otp' | 'identity'

/** What the user signs, and how, as it was at the press of the button. Nothing that changes meanwhile is signed. */
export type Order = {
  stage: Stage
  contractId: Id
  /** The contract has to be registered before it is signed. */
  isRegistered: boolean
  files: ContractFile[]
  items: PositionItem[]
  method: number
  signData: SignData
  phoneNumber: string
  /** Of an EasyCA certificate. */
  pin?: string
  isSavePin: boolean
  /** The signature shows a picture; `picture` goes out with most others too. */
  hasPicture: boolean
  picture: string
  note: string
  /** The signature approves the contract. */
  isApproval: boolean
  /** The user confirms signatures that others have placed. */
  isConfirmation: boolean
  /** The number that the signature gives the document, where it does. */
  number?: object
  /** By this the service knows the signing, and tells its result. */
  code: string
}

/** Where the user goes once they have read how it ended: nothing is left to sign, or the contract has changed. */
export type WayOut = 'leaveContract' | 'returnToContract'

export type SigningEnd =
  /** `mayKeepSession`: the service offers to sign the next contracts without another approval. */
  | { kind: 'signed'; mayKeepSession?: boolean }
  /** `reason` is the service's own word for it, where the message has none. `way` is taken once the user has read. */
  | { kind: 'failed'; message: string; reason?: string; way?: WayOut }
  | { kind: 'offline' }
  /** The service no longer says how it goes. */
  | { kind: 'unanswered'; message?: string }
  /** By the user. */
  | { kind: 'stopped' }
  /** The remote-signing service no longer knows this phone. */
  | { kind: 'deviceExpired' }
  /** The user closed the step on which they could follow it. */
  | { kind: 'left' }
  /** Nobody waits for it any more: the session has ended, or another attempt takes its place. */
  | { kind: 'over' }

/** A signature of the user's on one contract, from the press of the button to its end. */
export class SigningRun extends Run<Order, SigningEnd> {
  /** The registration that some contracts need before they are signed. */
  transactionId?: string
  /** The service has been asked to sign. */
  isSent = false
  /** The service has the request, or nobody knows; nothing while its answer is still out. */
  request?: 'taken' | 'lost'
  /** Each box is signed by a request of its own, and none counts until the service has closed them all. */
  isByBox = false
  /** What follows once this phone may approve the signature. */
  goOn?: () => Promise<SigningEnd>

  get order() {
    return this.facts
  }
}
