import { type RouteName, RouterName } from '@/core/constants'
import { keepScreens } from '@/core/navigationRef'
import type { EditionStore } from '@/stores/shared/EditionStore'

/** Ways out of a signing. They look for the screen that they lead to: how many lie over it depends on the way there. */

const CONTRACT: RouteName[] = ['DetailContract', 'DetailContractDigitization', 'ViewFile']
const STEPS: RouteName[] = [
  'StepOne',
  'StepTwo',
  'StepThree',
  'StepOneConfirmation',
  'StepTwoConfirmation',
  RouterName.SIGN_DOCUMENT,
  RouterName.GRANTING_NUMBER,
]

/** Keeps what lies below the first of these screens that is open. */
const leave = (...screens: RouteName[][]) =>
  keepScreens((names) => {
    const places = screens.map((those) => names.findIndex((name) => (those as string[]).includes(name)))
    return places.find((place) => place >= 0) ?? names.length
  })

type Siblings = Pick<EditionStore['siblings'], 'detail' | 'list' | 'cacheFile'>

/**
 * Whatever became of a contract shows in the list, in its files and in the open contract. Those who look at the files
 * may have no connection: they keep what they see until there is something newer.
 */
export const readAgain = ({ detail, list }: Siblings, contractId = detail.contractInfo.id) => {
  void list.compRefreshWaitSign()
  // A signature moves the files to other addresses, which the contract's record tells.
  void detail.compViewFile().then(() => detail.outdateFiles(contractId))
}

/** Nothing is left to sign: back to where the contract was opened. */
export const leaveContract = (siblings: Siblings) => {
  const { detail, list, cacheFile } = siblings
  leave(CONTRACT, STEPS)
  void list.compRefreshWaitSign()
  void cacheFile.clearFilesByContractId(detail.contractInfo.id)
}

/** The user thinks better of it: back to the contract. */
export const leaveSigning = () => leave(STEPS)

/** The contract can't be signed this way, and may have changed meanwhile. */
export const returnToContract = (siblings: Siblings) => {
  leaveSigning()
  readAgain(siblings)
}

/** The method cannot be used: back to where another one is chosen. */
export const chooseMethodAgain = () =>
  keepScreens((names) => names.indexOf(names.includes('StepOne') ? 'StepOne' : 'StepThree') + 1)
