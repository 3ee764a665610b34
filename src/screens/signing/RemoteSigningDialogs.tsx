/*
 * Draws the dialogs that remote signing can raise, with flags on the shared viewFile store
 * deciding which are visible. The component keeps no state: its buttons call store methods or
 * lower a flag, and the observer redraws when a flag changes. Dismissing a question does the same
 * as its skip button, and works only where the edition sets canDismissQuestions.
 */
import { observer } from 'mobx-react-lite'
import { ConfirmDialog } from '@/components/dialogs/ConfirmDialog'
import { afterDialog } from '@/core/dialogs'
import { useEdition, useStores } from '@/core/edition'
import { Icons } from '@/core/pictures'
import { ModalVerifyVelunaOtp } from '@/screens/signing/ModalVerifyVelunaOtp'

/** What a signature by a cloud certificate may ask on its way. A screen that signs draws it while it is in front. */
export const RemoteSigningDialogs = observer(() => {
  const { text, canDismissQuestions } = useEdition()
  const { viewFile } = useStores()
  // Skipping the renewal only lowers its flag, while skipping the registration runs
  // clearOTPInterval.
  const renewLater = () => viewFile.setShowConfirmReRegisterDevice(false)

  // The flag goes down first and registration waits for afterDialog, so the question is told to
  // close before the next step begins.
  const register = () => {
    viewFile.setIsShowConfirmRegisterDevice(false)
    void afterDialog().then(viewFile.handleRegisterDevice)
  }

  return (
    <>
      {viewFile.isShowDialogVerifyOtp && <ModalVerifyVelunaOtp />}
      <ConfirmDialog
        isVisible={viewFile.isShowConfirmRegisterDevice}
        title={text('cloudCA.registerDevice')}
        message={text('cloudCA.registerDeviceMessage')}
        icon={Icons.SUCCESS_CIRCLE}
        cancelText={text('common.skip')}
        confirmText={text('common.continue')}
        onCancel={viewFile.clearOTPInterval}
        onDismiss={canDismissQuestions ? viewFile.clearOTPInterval : undefined}
        onConfirm={register}
        testID="register-phone"
      />
      <ConfirmDialog
        isVisible={viewFile.isShowConfirmReRegisterDevice}
        title={text('cloudCA.registerDevice')}
        message={text('cloudCA.deviceExpiredMessage')}
        icon={Icons.SUCCESS_CIRCLE}
        cancelText={text('common.skip')}
        confirmText={text('cloudCA.registerDevice')}
        onCancel={renewLater}
        onDismiss={canDismissQuestions ? renewLater : undefined}
        onConfirm={viewFile.handleConfirmReRegisterDevice}
        testID="renew-phone"
      />
    </>
  )
})
