import type { BarAction, BarContent } from '@/components/layout/ActionBar'
import { Icons } from '@/core/pictures'

/** The offered actions on a contract's bar: a button at each side, the right one for the main action, and a menu. */
export const barOf = (actions: BarAction[], left?: BarAction, right?: BarAction): BarContent => {
  const button = (isMain: boolean, action?: BarAction) => {
    if (!action) return []
    return [{ ...action, isMain, icon: action.tx === 'shortenFunc.cancelFlow' ? Icons.ICON_X : action.icon }]
  }
  return {
    buttons: [...button(false, left), ...button(true, right)],
    menu: actions.filter(({ tx }) => tx !== left?.tx && tx !== right?.tx),
  }
}

export const withPen = (action?: BarAction) => action && { ...action, icon: Icons.PEN_SIGN }

/** The first of these refusals that is offered. */
export const refusalOf = (actions: BarAction[], refusals: string[]) => {
  const refusal = actions.find(({ tx }) => refusals.includes(tx))
  return refusal && { ...refusal, icon: Icons.CLOSE_X_CIRCLE }
}
