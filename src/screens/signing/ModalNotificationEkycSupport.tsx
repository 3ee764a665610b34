import { ConfirmDialog } from '@/components/dialogs/ConfirmDialog'
import { translate } from '@/core/i18n'

type Props = {
  isVisible: boolean
  /** The photographs themselves are at fault. */
  isAboutPhotos: boolean
  onVerifyAgain: () => void
  onCancel: () => void
  /** The photographs stay as they are. */
  onDismiss: () => void
}

/** The identity check before a signature has failed. */
export const ModalNotificationEkycSupport = ({ isVisible, isAboutPhotos, onVerifyAgain, ...rest }: Props) => {
  const verifyAgain = translate('pickPhotoVerify.verifyAgain')
  const invitation = [
    translate('pickPhotoVerify.confirm_resign_ekyc').trim(),
    verifyAgain,
    translate('pickPhotoVerify.confirm_resign_ekyc1'),
  ].join(' ')
  return (
    <ConfirmDialog
      isVisible={isVisible}
      title={translate('alert.alert')}
      message={isAboutPhotos ? translate('pickPhotoVerify.sign_fail_ekyc') : invitation}
      highlightedText={verifyAgain}
      cancelText={translate('shortenFunc.cancel2')}
      confirmText={verifyAgain}
      onCancel={rest.onCancel}
      onConfirm={onVerifyAgain}
      onClose={rest.onDismiss}
      onDismiss={rest.onDismiss}
      testID="identity-refused"
    />
  )
}
