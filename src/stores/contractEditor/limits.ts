import { SignRoles } from '@/core/constants'
import type { Limits, SignatureGroup, Signer } from '@/stores/contractEditor/types'

/** Contracts are paid for from one of two packages: a light one for small contracts, a large one for all others. */

export const MB = 1024 * 1024

export const megabytes = (bytes: number) => `${bytes / MB}MB`

/** What the enterprise has of each package: bought at all, some left, still valid. */
export type Packages = Partial<
  Record<'isBuy10MB' | 'isBuy1MB' | 'isQuantity10MB' | 'isQuantity1MB' | 'isExpire10MB' | 'isExpire1MB', boolean>
>

type Measures = { fileSize: number; pages: number; people: Signer[]; groups: SignatureGroup[] }

const countsOf = ({ pages, people, groups }: Measures, limits: Limits) => {
  const own = groups.filter(({ signature }) => signature.object !== 'CUSTOMER')
  const customer = groups.find(({ signature }) => signature.object === 'CUSTOMER')
  return [
    { count: people.filter(({ role }) => role === SignRoles.APPROVE).length, limit: limits.approveContractLight },
    { count: pages, limit: limits.pageContractLight },
    { count: own.length, limit: limits.numberPositionSignContractLight },
    { count: customer?.signature.positions?.length ?? 0, limit: limits.numberPositionSignContractLight },
  ]
}

/** A limit that the service doesn't tell keeps no contract light, and makes none heavy. */
const weigh = (measures: Measures, limits: Limits) => {
  const counts = countsOf(measures, limits)
  return {
    isLight: measures.fileSize < MB && counts.every(({ count, limit }) => limit != null && count <= limit),
    isHeavy: measures.fileSize >= MB || counts.some(({ count, limit }) => limit != null && count > limit),
  }
}

/** `refused` names the text for the user. */
type Decision = { kind: 'save' } | { kind: 'ask' } | { kind: 'refused'; tx: string }

const refused = (tx: string): Decision => ({ kind: 'refused', tx })
const SAVE: Decision = { kind: 'save' }

/** Whether a contract can be saved with what the enterprise has, or has to be paid for from the large package. */
export const decide = (packages: Packages, measures: Measures, limits: Limits, isNew: boolean): Decision => {
  const { isLight, isHeavy } = weigh(measures, limits)
  const hasLight = !!packages.isQuantity1MB && !!packages.isExpire1MB
  const hasLarge = !!packages.isQuantity10MB && !!packages.isExpire10MB
  if (packages.isBuy1MB && packages.isBuy10MB) {
    if (isHeavy || hasLight) return SAVE
    return hasLarge ? { kind: 'ask' } : refused('listContract.warningDocument1MBOver')
  }
  if (packages.isBuy1MB) {
    if (isLight && hasLight) return SAVE
    return refused(isNew ? 'listContract.warningDocumentCreateFailed' : 'listContract.warningDocumentUpdateFailed')
  }
  return packages.isBuy10MB && hasLarge ? SAVE : refused('listContract.warningDocumentCreateFailed')
}
