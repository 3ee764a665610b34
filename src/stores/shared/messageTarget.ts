import { type RouteName, RouterName } from '@/core/constants'
import type { PushData } from '@/platform/push.types'

export const DIGITISED = 'DetailContractDigitization' satisfies RouteName

/** What every user may open, and what needs nothing to be selected first. */
const SCREENS: ReadonlySet<string> = new Set<RouteName>([
  RouterName.HOME,
  RouterName.MY_DOCUMENT,
  RouterName.STATISTICAL,
  'signInfo',
  RouterName.NOTIFICATION,
  'setting',
  'CertificateDefault',
  'QuillonInfomation',
  'linkAccountGoogleScreen',
  RouterName.LINKED_ACCOUNT_MANAGEMENT,
])

/** Where a message leads to. One that names a contract, and no screen known here, leads to the contract. */
export const targetOf = ({ route, contractId }: PushData) => {
  if (SCREENS.has(route)) return route
  // The home tab is this list with a way to everything else.
  if (route === RouterName.LIST_CONTRACT) return RouterName.HOME
  if (!contractId) return undefined
  return route === DIGITISED ? DIGITISED : RouterName.DETAIL_CONTRACT
}
