import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Keyboard, StyleSheet } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { Dialog, DialogFooter } from '@/components/dialogs/Dialog'
import { DialogHeader } from '@/components/dialogs/DialogHeader'
import { LoadingView } from '@/components/dialogs/Loading'
import { ModalNoInternet } from '@/components/dialogs/ModalNoInternet'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { texts } from '@/components/styles/texts'
import { AppColors, FontText } from '@/core/constants'
import { translate } from '@/core/i18n'
import { horizontalScale, responsiveFontSize, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { isConnected } from '@/platform/network'

/** Asks for the password before this phone may sign the user in by finger or face. */
export const ModalEnableBiometric = observer(() => {
  const { settingScreenStore: settings, loginStore } = useStore()
  const [password, setPassword] = useState('')
  const [isBusy, setBusy] = useState(false)
  const [isOffline, setOffline] = useState(false)

  const cancel = () => {
    // The password is being checked: what follows could not be taken back from here.
    if (isBusy) return
    Keyboard.dismiss()
    settings.setIsShowModalBiometrics(false)
    setPassword('')
  }
  const confirm = async () => {
    if (!password || isBusy) return
    Keyboard.dismiss()
    setBusy(true)
    const isOnline = await isConnected()
    if (isOnline) {
      await settings.turnBiometricsOn(password)
      setPassword('')
    }
    setOffline(!isOnline)
    setBusy(false)
  }
  const question = loginStore.biometryType === 'FaceID' ? 'enableMessageFaceId' : 'enableMessageTouchId'
  return (
    <Dialog isVisible={settings.isShowModalBiometrics} onBackdropPress={cancel} testID="enable-biometrics">
      <DialogHeader title={translate('alert.alert')} isShowClose={false} />
      <Text tx={`biometrics.${question}`} style={styles.question} />
      <Text text={settings.username} style={styles.username} />
      <PrimaryInput
        value={password}
        isPassword
        autoFocus
        placeholder={translate('biometrics.enterPassword')}
        onChangeText={setPassword}
        onSubmitEditing={() => void confirm()}
        error={!!settings.messageFailEnableBiometrics}
        errorMessage={settings.messageFailEnableBiometrics}
        testID="biometrics-password"
      />
      <DialogFooter>
        <OutlinedButton label={translate('biometrics.cancel')} onPressed={cancel} />
        <FilledButton label={translate('biometrics.confirm')} isEnabled={!!password} onPressed={() => void confirm()} />
      </DialogFooter>
      {isBusy && <LoadingView />}
      <ModalNoInternet modalVisible={isOffline} onClose={() => setOffline(false)} />
    </Dialog>
  )
})

const styles = StyleSheet.create({
  question: {
    marginVertical: verticalScale(12),
    textAlign: 'center',
    fontSize: responsiveFontSize(14),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.textSoft,
  },
  username: {
    ...texts.field,
    marginBottom: verticalScale(8),
    padding: horizontalScale(12),
    borderRadius: horizontalScale(8),
    color: AppColors.textQuiet,
    backgroundColor: AppColors.color_F2F4F7,
  },
})
