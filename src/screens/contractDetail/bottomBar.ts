import type { BarAction } from '@/components/layout/ActionBar'
import { ListContractType } from '@/core/constants'
import { barOf, refusalOf, withPen } from '@/screens/contractDetail/barOf'

const REFUSALS = ['shortenFunc.refuse', 'shortenFunc.refuse3']
const CONFIRM = 'shortenFunc.signConfirmation'
/** The first one offered is the main action. */
const MAIN = ['shortenFunc.sign', 'shortenFunc.approve', 'shortenFunc.initial', CONFIRM]
const AGAIN = 'listCustomerMenu.signAgain'

/** A refusal stands at the left, the main action at the right. Without any of the two, the first two actions do. */
export const bottomBar = (actions: BarAction[], listType: number, isDigital: boolean) => {
  const [first, second] = actions
  if (!second) return barOf(actions, undefined, isDigital ? first : withPen(first))

  const find = (tx?: string) => actions.find((it) => it.tx === tx)
  const again = find(AGAIN)
  const confirmation = again && find(CONFIRM)
  const againFirst = listType === ListContractType.MY_CREATED_CONTRACT ? again : undefined
  const left = confirmation ? again : refusalOf(actions, REFUSALS)
  const right = confirmation ?? againFirst ?? find(MAIN.find(find))
  return left || right ? barOf(actions, left, withPen(right)) : barOf(actions, first, second)
}
