import { CommonActions, type NavigationProp } from '@react-navigation/native'
import type { RouteName, RouteParams } from '@/core/constants'

/** Ways out of a signing. They look for the screen that they lead to: how many lie over it depends on the way there. */

const CONTRACT: RouteName[] = ['DetailContract', 'DetailContractDigitization', 'ViewFile']
const STEPS: RouteName[] = ['StepOne', 'StepTwo', 'StepThree', 'StepOneConfirmation', 'StepTwoConfirmation']

type Stack = Pick<NavigationProp<RouteParams>, 'dispatch'>

/** Keeps as many of the stack's screens as `count` says. They are as they were. */
const keep = (stack: Stack, count: (names: string[]) => number) =>
  stack.dispatch((state) => {
    const routes = state.routes.slice(0, Math.max(count(state.routes.map(({ name }) => name)), 1))
    return CommonActions.reset({ ...state, routes, index: routes.length - 1 })
  })

const below = (screens: RouteName[]) => (names: string[]) =>
  names.findIndex((name) => (screens as string[]).includes(name))

/** The contract is signed, or cannot be: back to where it was opened. */
export const leaveContract = (stack: Stack) => keep(stack, below(CONTRACT))

/** The user thinks better of it: back to the contract. */
export const leaveSigning = (stack: Stack) => keep(stack, below(STEPS))

/** The method cannot be used: back to where another one is chosen. */
export const chooseMethodAgain = (stack: Stack) =>
  keep(stack, (names) => names.indexOf(names.includes('StepOne') ? 'StepOne' : 'StepThree') + 1)
