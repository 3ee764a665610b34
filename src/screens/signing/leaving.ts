import { CommonActions, StackActions, type NavigationProp } from '@react-navigation/native'
import type { RouteName, RouteParams } from '@/core/constants'

/** Ways out of a signing. They look for the screen that they lead to: how many lie over it depends on the way there. */

const CONTRACT: RouteName[] = ['DetailContract', 'DetailContractDigitization', 'ViewFile']
const STEPS: RouteName[] = ['StepOne', 'StepTwo', 'StepThree', 'StepOneConfirmation', 'StepTwoConfirmation']

type Stack = Pick<NavigationProp<RouteParams>, 'dispatch'>

/** Closes the lowest of these screens, and all that lies over it. */
const close = (stack: Stack, names: RouteName[]) =>
  stack.dispatch((state) => {
    const lowest = state.routes.findIndex(({ name }) => names.includes(name))
    const routes = state.routes.slice(0, Math.max(lowest, 1))
    return CommonActions.reset({ ...state, routes, index: routes.length - 1 })
  })

/** The contract is signed, or cannot be: back to where it was opened. */
export const leaveContract = (stack: Stack) => close(stack, CONTRACT)

/** The method cannot be used: back to where another one is chosen. */
export const chooseMethodAgain = (stack: Stack) =>
  stack.dispatch((state) => {
    const isOpen = state.routes.some(({ name }) => name === 'StepOne')
    return StackActions.popTo(isOpen ? 'StepOne' : 'StepThree')
  })

/** The user thinks better of it: back to the contract. */
export const leaveSigning = (stack: Stack) => close(stack, STEPS)
