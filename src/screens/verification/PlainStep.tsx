import { FilledButton } from '@/components/basics/buttonKit'
import { RetryView } from '@/components/basics/RetryView'
import { ButtonBar } from '@/components/layout/ButtonBar'
import { translate } from '@/core/i18n'
import type { StepProps } from '@/screens/verification/steps'
import { UpdateProfileButton } from '@/screens/verification/UpdateProfileButton'

/** Stands for a step that this version of the app lacks. */
export const PlainStep = ({ onNext }: StepProps) => (
  <>
    <RetryView messageTx="common.notInThisVersion" />
    <ButtonBar>
      <UpdateProfileButton />
      <FilledButton label={translate('stepOne.next')} onPressed={onNext} testID="next-step" />
    </ButtonBar>
  </>
)
