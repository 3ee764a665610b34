import { CERTIFICATE_TYPE } from '../../src/core/constants/codes'
import { numberOf } from './documents'

/** What a contract asks of a private customer who signs it. */
export type IdentityRules = {
  /** One-time passwords sign. */
  allowOtp: boolean
  /** The face and the identity paper are enough to sign. */
  allowEkyc: boolean
  /** Other methods sign after a check of them: 1 the plain one, 2 the advanced one. */
  ekycSupportConfig: 0 | 1 | 2
  /** Checks that are left. */
  quantityEkyc: number
  quantityAdvancedEkyc: number
  /** The identity paper under which the partner knows the signer, where it isn't the one in their profile. */
  certificateId?: number
  /** So many photographs turn out badly before a good one. */
  poorPhotos: number
  /** The signer has shown who they are. */
  isVerified: boolean
}

const rules = (more: Partial<IdentityRules> = {}): IdentityRules => ({
  allowOtp: true,
  allowEkyc: false,
  ekycSupportConfig: 0,
  quantityEkyc: 5,
  quantityAdvancedEkyc: 5,
  poorPhotos: 0,
  isVerified: false,
  ...more,
})

/** By the contract's id. The first ones are the user "person"'s, where 773 has two files, the others "signer"'s. */
export const identityChecks = () =>
  new Map([
    [771, rules({ allowOtp: false, allowEkyc: true, certificateId: CERTIFICATE_TYPE.HC })],
    [773, rules({ allowOtp: false, ekycSupportConfig: 2 })],
    [774, rules({ ekycSupportConfig: 1, poorPhotos: 1 })],
    [775, rules({ allowOtp: false, allowEkyc: true })],
    [776, rules({ ekycSupportConfig: 1, quantityEkyc: 1, certificateId: CERTIFICATE_TYPE.HC })],
    [20_246, rules({ allowOtp: false, allowEkyc: true })],
    [20_250, rules({ ekycSupportConfig: 1 })],
  ])

type Checks = { identityChecks: Map<number, IdentityRules> }

export const identityRules = ({ identityChecks }: Checks, contractId: string | number) =>
  identityChecks.get(numberOf(contractId) ?? 0) ?? rules()
