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
}

/** A request to sign that the service works on, under the code that the app gave it. */
export type Signing = {
  userId: string
  contractId: number
  method: number
  isConfirmation: boolean
  positions: Position[]
  picture?: string
  /** What is recorded of them. */
  signer: { issuedTo?: string; serialNumber?: string; phoneNumber?: string }
  note?: string
  /** It has to be approved on the phone before it goes on. */
  isWaiting: boolean
  wasApproved: boolean
  error?: string
  polls: number
}

/** What the signing service keeps. */
export const signingRecords = () => ({
  signings: new Map<string, Signing>(),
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
