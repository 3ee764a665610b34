import { useNavigation, useRoute } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import type { ComponentProps } from 'react'
import { MessageDialog } from '@/components/dialogs/MessageDialog'
import { type RouteOf, SIGNING_METHOD } from '@/core/constants'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { openScreens, replace } from '@/core/navigationRef'
import { useBackKey } from '@/platform/backKey'
import { Placement } from '@/screens/signing/Placement'
import { nextStep } from '@/screens/signing/placementRoad'
import { useEndOfSigning } from '@/screens/signing/useEndOfSigning'
import { useSigningTitle } from '@/screens/signing/useSigningTitle'
import { leaveSigning } from '@/stores/signing/leaving'

type Props = Pick<ComponentProps<typeof Placement>, 'hasPageField'>

/** The step of a signature that places and gives it, or leads on to the step that its method needs. */
export const StepThree = observer(({ hasPageField }: Props) => {
  const { isApproveDocument: isApproval = false, isDefaultCertificate } = useRoute<RouteOf<'StepThree'>>().params
  const { stepOne, viewFile } = useStores()
  const navigation = useNavigation()
  const title = useSigningTitle(isApproval)
  useEndOfSigning()

  const step = nextStep({
    userType: viewFile.userType,
    method: stepOne.dataSign.typeCertificate,
    ekycSupportConfig: stepOne.ekycSupportConfig,
    certificateId: stepOne.certificateId,
  })
  const openStep = () => {
    if (!step) return
    viewFile.setCheckSignEkyc(step === 'SignEkyc')
    navigation.navigate(step)
  }
  const chooseMethod = () => {
    stepOne.setCertificateDefault(false)
    if (openScreens().includes('StepOne')) return navigation.goBack()
    replace('StepOne', { isApproveDocument: isApproval, isShowNoteSign: !isApproval })
  }
  return (
    <>
      {isDefaultCertificate && <BackToContract />}
      <Placement
        title={title}
        hasPageField={hasPageField}
        isApproval={isApproval}
        isDefaultCertificate={isDefaultCertificate}
        onBack={isDefaultCertificate ? leaveSigning : undefined}
        onNext={step && openStep}
        onLeave={leaveSigning}
        onChooseMethod={chooseMethod}
      />
      <IdentityNotices />
    </>
  )
})

/**
 * Whoever signs by default has not come through the choice of a method, so the back key doesn't lead there either. It
 * stands before the placement, whose open menu is asked first.
 */
const BackToContract = () => {
  useBackKey(() => {
    leaveSigning()
    return true
  })
  return null
}

/** Why the identity check that a one-time password needs can't be made. */
const IdentityNotices = observer(() => {
  const { stepOne } = useStores()
  if (stepOne.dataSign.typeCertificate !== SIGNING_METHOD.OTP) return null
  const notice = (isVisible: boolean, messageTx: string, onClose: () => void) => (
    <MessageDialog
      isVisible={isVisible}
      title={translate('alert.alert')}
      message={translate(messageTx)}
      buttonText={translate('contractResult.close')}
      onClose={onClose}
      onDismiss={onClose}
    />
  )
  return (
    <>
      {notice(stepOne.isShowModalEkyc, 'stepOne.amountEkyc', () => stepOne.setIsShowModalNotEkyc(false))}
      {notice(stepOne.isShowModalNotSupport, 'stepOne.ekycNotSupport', () => stepOne.setIsShowModalNotSupport(false))}
    </>
  )
})
