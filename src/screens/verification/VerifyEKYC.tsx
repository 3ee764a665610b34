import { translate } from '@/core/i18n'
import { ConfirmTerm } from '@/screens/verification/ConfirmTerm'
import { PickPhotoVerify } from '@/screens/verification/PickPhotoVerify'
import { VerifyWizard } from '@/screens/verification/VerifyWizard'
import { VideoCall } from '@/screens/verification/VideoCall'

/** The user proves who they are by photographs, and in a video call when the service asks for one. */
export const VerifyEKYC = () => (
  <VerifyWizard
    texts="verifyEKYC"
    steps={[
      { label: translate('verifyEKYC.step1'), Step: ConfirmTerm },
      { label: translate('verifyEKYC.step2'), Step: PickPhotoVerify },
      { label: 'Video call', Step: VideoCall, isExtra: true },
    ]}
  />
)
