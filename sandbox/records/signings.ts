import type { Stamp } from '../stamp'

export type Position = {
  positionX: number
  positionY: number
  pageNumber: number
  widthRectangle: number
  heightRectangle: number
  fileId: string | number
  code: string
  signTransactionId?: string
  /** Of a place that holds other than a signature: what stands there, as JSON. */
  metadata?: string
}

/** A request to sign that the service works on, under the code that the app gave it. */
export type Signing = {
  userId: string
  contractId: number
  /** Only the internal host asks by it. */
  certificateId?: string | number
  method: number
  isConfirmation: boolean
  positions: Position[]
  picture?: string
  /** What is recorded of them. */
  signer: { issuedTo?: string; serialNumber?: string; phoneNumber?: string }
  note?: string
  /** The number that goes on the document with it. */
  contractNumber?: string
  /** It has to be approved on the phone before it goes on. */
  isWaiting: boolean
  wasApproved: boolean
  /** Signs as soon as that has happened. */
  onApproval?: () => void
  /** The contract has the signature. */
  isSigned?: boolean
  error?: string
  polls: number
}

/** Documents that are signed one after the other. 0 waits for its turn, 1 is signed, -1 has failed. */
export type Batch = {
  code: string
  /** It waits for the user's approval on the phone. */
  isToApprove: boolean
  startedAt?: number
  documents: { contractId: number; status: number }[]
}

/** What the signing service keeps. */
export const signingRecords = () => ({
  signings: new Map<string, Signing>(),
  /** The last batch of each user. */
  batches: new Map<string, Batch>(),
  /** The kind of method that each user signed with last. */
  latestMethods: new Map<string, number>(),
  /** Contracts by the registration that they need before they are signed. */
  signRegistrations: new Map<string, number>(),
  /** Contracts by the transaction of the one-time password that was sent for them. */
  sentPasswords: new Map<string, number>(),
  /** Signatures with a picture that are not closed yet, by the path of the file that shows them. */
  signedDrafts: new Map<string, Stamp[]>(),
  /** How users last had the system draw their signatures, by user and kind of contract. */
  signatureLooks: new Map<string, object>(),
})
