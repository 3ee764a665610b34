import { translate } from '@/core/i18n'
import { ChooseMethodSign } from '@/screens/verification/ChooseMethodSign'
import { ChoosePhotoSign } from '@/screens/verification/ChoosePhotoSign'
import { ChoosePositionSign } from '@/screens/verification/ChoosePositionSign'
import { ConfirmTerm } from '@/screens/verification/ConfirmTerm'
import { VerifyWizard } from '@/screens/verification/VerifyWizard'

/** The user proves who they are by signing the terms with a certificate. */
export const VerifyCTS = () => (
  <VerifyWizard
    texts="verifyCTS"
    steps={[
      { label: translate('verifyCTS.step1'), Step: ConfirmTerm },
      { label: translate('verifyCTS.step2'), Step: ChooseMethodSign },
      { label: translate('verifyCTS.step3'), Step: ChoosePhotoSign },
      { label: translate('verifyCTS.step4'), Step: ChoosePositionSign },
    ]}
  />
)
