import { FilledButton } from '@/components/basics/buttonKit'
import { ButtonBar } from '@/components/layout/ButtonBar'
import { translate } from '@/core/i18n'
import type { StepProps } from '@/screens/verification/steps'
import { UpdateProfileButton } from '@/screens/verification/UpdateProfileButton'

/** The buttons of a step that leads to the next one. */
export const NextBar = ({ isEnabled, onNext }: StepProps & { isEnabled: boolean }) => (
  <ButtonBar>
    <UpdateProfileButton />
    <FilledButton label={translate('stepOne.next')} isEnabled={isEnabled} onPressed={onNext} testID="next-step" />
  </ButtonBar>
)
