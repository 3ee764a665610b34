/*
 * Shows the password prompt while the settings store asks for it, and passes the password to
 * `turnBiometricsOn`.
 */
import { observer } from 'mobx-react-lite'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { useStore } from '@/core/storeContext'
import { PasswordPrompt } from '@/screens/settings/PasswordPrompt'

/** Asks for the password before this phone may sign the user in by finger or face. */
export const ModalEnableBiometric = observer(() => {
  const { settings } = useStores()
  const { loginStore } = useStore()
  // This has to stand below the hooks, which must run on every render. Returning null also
  // unmounts the prompt, and the typed password goes with it.
  if (!settings.isShowModalBiometrics) return null
  // Only 'FaceID' gets the wording for the face; any other value, a missing one included, gets the
  // one for touch.
  const question = loginStore.biometryType === 'FaceID' ? 'enableMessageFaceId' : 'enableMessageTouchId'
  return (
    <PasswordPrompt
      question={translate(`biometrics.${question}`)}
      error={settings.messageFailEnableBiometrics}
      onCancel={() => settings.setIsShowModalBiometrics(false)}
      onConfirm={settings.turnBiometricsOn}
      testID="enable-biometrics"
    />
  )
})
