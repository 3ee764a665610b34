import type { BarAction, BarButton, BarContent } from '@/components/layout/ActionBar'
import { Icons } from '@/core/pictures'
import { barLayout } from '@/screens/contractDetail/barLayout'

const CANCEL_FLOW = 'shortenFunc.cancelFlow'
const SIGN_AGAIN = 'listCustomerMenu.signAgain'

const alone = (action: BarAction, isDigital: boolean): BarButton => {
  const icon = action.tx === CANCEL_FLOW ? Icons.ICON_X : Icons.PEN_SIGN
  return { ...action, icon: isDigital ? action.icon : icon, isMain: true }
}

/** What the user may do with the contract: two buttons, and a menu for the rest. */
export const bottomBar = (actions: BarAction[], listType: number, isDigital: boolean): BarContent => {
  if (actions.length === 1) return { buttons: [alone(actions[0], isDigital)], menu: [] }
  const { left, right, hasRoles, menu } = barLayout(actions, listType)
  const leftIcon = ({ tx, icon }: BarAction) => {
    if (tx === CANCEL_FLOW) return Icons.ICON_X
    return hasRoles && tx !== SIGN_AGAIN ? Icons.CLOSE_X_CIRCLE : icon
  }
  return {
    buttons: [
      ...(left ? [{ ...left, icon: leftIcon(left) }] : []),
      ...(right ? [{ ...right, icon: hasRoles ? Icons.PEN_SIGN : right.icon, isMain: true }] : []),
    ],
    menu,
  }
}
