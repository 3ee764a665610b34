/*
 * Shows the linked Google address and lets the user unlink it or link one. The store holds the
 * address, both dialog flags and the loading state; the screen only sets flags and passes on
 * answers. The address is loaded on mount and decides which button is enabled, so the two are
 * never enabled together. Linking runs through the password prompt to `validatePassword`,
 * unlinking through the question to `unlinkGoogleAccount`.
 */
import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { ConfirmDialog } from '@/components/dialogs/ConfirmDialog'
import { LoadingView } from '@/components/dialogs/Loading'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { afterDialog } from '@/core/dialogs'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { PasswordPrompt } from '@/screens/settings/PasswordPrompt'

/** Links one Google account, or unlinks it. Only messages of the service lead here. */
export const LinkAccountGoogleScreen = observer(() => {
  const { settingScreenStore: settings } = useStore()
  const navigation = useNavigation()
  useEffect(() => void settings.getEmailLinked(), [settings])

  // Closes the question and leaves the link alone. It serves cancelling and dismissing, and is
  // also the first step of `unlink`.
  const keep = () => settings.setShowConfirmUnlinkGoogle(false)
  // The question is closed first, and the unlinking starts only once `afterDialog` has resolved,
  // so the request does not begin while the dialog is still marked as open. The store method is
  // handed to `then` without its object, as `validatePassword` is to the prompt below, so both
  // must stay bound to the store.
  const unlink = () => {
    keep()
    void afterDialog().then(settings.unlinkGoogleAccount)
  }
  // The prompt exists only while its flag is set, so a typed password is gone once it closes; the
  // question stays mounted and is switched by `isVisible`. The prompt's error is read from
  // `messageFailEnableBiometrics`, so that field serves linking here and not just biometrics.
  return (
    <View style={styles.screen}>
      <CommonAppbar title={translate('setting.link_google')} onBackPress={navigation.goBack} />
      <View style={styles.content}>
        <Text tx="setting.linked_account" style={texts.message} />
        <Text text={settings.emailLinked} style={styles.email} testID="linked-email" />
        <View style={styles.buttons}>
          <FilledButton
            label={translate('setting.linked_cancel')}
            isEnabled={!!settings.emailLinked}
            onPressed={() => settings.setShowConfirmUnlinkGoogle(true)}
          />
          <FilledButton
            label={translate('setting.link_account')}
            icon={Icons.ICON_GOOGLE}
            isEnabled={!settings.emailLinked}
            onPressed={() => settings.setShowConfirmPassLinkGoogle(true)}
          />
        </View>
      </View>
      {settings.isShowConfirmPassLinkGoogle && (
        <PasswordPrompt
          question={translate('setting.linked_google_confirm')}
          error={settings.messageFailEnableBiometrics}
          onCancel={() => settings.setShowConfirmPassLinkGoogle(false)}
          onConfirm={settings.validatePassword}
          testID="confirm-link"
        />
      )}
      <ConfirmDialog
        isVisible={settings.isShowPopupConfirmUnlink}
        title={translate('common.confirm')}
        message={translate('setting.unlink_google_confirm')}
        cancelText={translate('alert.close')}
        confirmText={translate('common.confirm')}
        onCancel={keep}
        onDismiss={keep}
        onConfirm={unlink}
      />
      {settings.isLoading && <LoadingView />}
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.color_F7F8FA },
  content: { gap: 8, padding: 16 },
  // Its room stays while there is none.
  email: { ...texts.title, minHeight: verticalScale(24) },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 16 },
})
