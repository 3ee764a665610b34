import { ListContractType } from '@/core/constants'

/** An action by the key of its title, which also places it on the bar. */
type Titled = { tx: string }

const REFUSALS = ['shortenFunc.refuse', 'shortenFunc.refuse3']
/** The first one offered is the main action. */
const MAIN = ['shortenFunc.sign', 'shortenFunc.approve', 'shortenFunc.initial', 'shortenFunc.signConfirmation']
const CONFIRM = 'shortenFunc.signConfirmation'
const AGAIN = 'listCustomerMenu.signAgain'

/**
 * Puts the offered actions on the bar: a refusal at the left, the main action at the right, the others into the menu.
 * Without any of the two, the first two actions take their places.
 */
export const barLayout = <A extends Titled>(actions: A[], listType: number) => {
  const find = (tx?: string) => actions.find((it) => it.tx === tx)
  const again = find(AGAIN)
  const isChoiceOfConfirming = !!again && !!find(CONFIRM)

  const refusal = isChoiceOfConfirming ? again : actions.find((it) => REFUSALS.includes(it.tx))
  const mainAction =
    (isChoiceOfConfirming && find(CONFIRM)) ||
    (listType === ListContractType.MY_CREATED_CONTRACT && again) ||
    find(MAIN.find(find))

  const hasRoles = !!refusal || !!mainAction
  const left = hasRoles ? refusal : actions[0]
  const right = hasRoles ? mainAction : actions[1]
  return { left, right, hasRoles, menu: actions.filter((it) => it.tx !== left?.tx && it.tx !== right?.tx) }
}
