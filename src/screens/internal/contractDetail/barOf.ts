import type { BarAction, BarButton, BarContent } from '@/components/layout/ActionBar'
import { Icons } from '@/core/pictures'

const CANCEL_FLOW = 'shortenFunc.cancelFlow'
const REFUSALS = [
  'shortenFunc.refuse2',
  'shortenFunc.refuse',
  'home.refuseToSetup',
  'detailContract.refuseToIssueNumber',
]

const button = (action: BarAction, isMain: boolean): BarButton => {
  const icon = isMain ? Icons.PEN_SIGN : action.icon
  if (action.tx === CANCEL_FLOW) return { ...action, isMain, icon: Icons.ICON_X }
  return { ...action, isMain, icon: REFUSALS.includes(action.tx) ? Icons.CLOSE_X_CIRCLE : icon }
}

/**
 * Puts the offered actions on the bar: a refusal at the left, what the document waits for at the right, the others into
 * the menu. Without any of the two, the first two actions take their places.
 */
export const barOf = (actions: BarAction[], lead?: BarAction): BarContent => {
  const refusal = actions.find(({ tx }) => REFUSALS.includes(tx))
  const menu = actions.filter(({ tx }) => tx !== refusal?.tx)
  // Beside the main action an empty menu is better than a second long title.
  const left = refusal ?? (!lead || menu.length === 1 ? menu.shift() : undefined)
  const right = lead ?? (refusal ? undefined : menu.shift())
  const buttons = [left && button(left, actions.length === 1 && !lead), right && button(right, true)].filter(
    (it) => !!it,
  )
  return { buttons, menu }
}
