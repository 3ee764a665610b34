import { TooltipContent } from '@/components/forms/Tooltip'
import { translate } from '@/core/i18n'

/** What can stand for the user's name at the sign-in. */
export const UsernameHints = () => (
  <TooltipContent
    title={`${translate('loginScreen.tooltipUsernameTitle')}:`}
    items={[1, 2, 3].map((number) => translate(`loginScreen.tooltipUsernameItem${number}`))}
  />
)
