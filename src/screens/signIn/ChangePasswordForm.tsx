/*
 * Lays out the change of password, while the values, the checks and the request belong to the
 * store from `useChangePassword`. The save button and the last new-password field both run
 * `handleChangePassword`. The store answers by raising `navigateSetting` or `navigateHome`; an
 * effect here lowers the flag and calls the matching callback of the parent, which does the
 * navigating.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef, type ReactNode } from 'react'
import { ScrollView, StyleSheet, View, type TextInput } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { ModalLoading } from '@/components/dialogs/Loading'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { useKeyboard } from '@/components/layout/useKeyboard'
import { AppColors, FontText } from '@/core/constants'
import { useEdition } from '@/core/edition'
import { translate } from '@/core/i18n'
import { NewPasswordFields, passwordField } from '@/screens/signIn/NewPasswordFields'
import { useChangePassword } from '@/screens/signIn/useChangePassword'

/** `isDisableBtn`: the password has expired, and nothing else can be done before it is changed. */
type Props = {
  appBar: ReactNode
  /**
   * Here it just adds the warning above the fields. Which callback runs after a change depends on
   * the store's flags, not on this prop.
   */
  isForced: boolean
  /**
   * Without it the cancel button is left out and the save button stands alone.
   */
  onCancel?: () => void
  /** The password was changed from the settings. */
  onChanged: () => void
  /** The expired password was changed. */
  onForcedChange: () => void
}

export const ChangePasswordForm = observer(({ appBar, isForced, onCancel, onChanged, onForcedChange }: Props) => {
  const { text } = useEdition()
  // The store's methods are passed on detached from it, as bare handlers, so they must keep their
  // own `this`.
  const store = useChangePassword()
  // Shared by two components: the current-password field moves the focus to it on the keyboard's
  // next key, and `NewPasswordFields` receives it for its input.
  const newPassword = useRef<TextInput>(null)
  // Used as the bottom margin of the scroll view, so the area shrinks by that much and the buttons
  // can still be scrolled into view.
  const keyboard = useKeyboard()

  // Read anew in the effects: an order that came after the last visit has been cleared by then.
  const { navigateSetting, navigateHome } = store
  // The flag works as a one-time order. When it turns true, the effect lowers it and then calls
  // `onChanged`; the lowered flag runs the effect again, and the guard ends that run. The guard
  // also covers runs caused merely by a new `onChanged` function.
  useEffect(() => {
    if (!store.navigateSetting) return
    // Lowered before the callback, because the callback may leave the screen, and a flag still
    // raised would send the next visit away at once.
    store.setNavigateSetting(false)
    onChanged()
  }, [navigateSetting, store, onChanged])
  // The same handshake for an expired password, kept apart because it leads to a different
  // callback.
  useEffect(() => {
    if (!store.navigateHome) return
    store.setNavigateHome(false)
    onForcedChange()
  }, [navigateHome, store, onForcedChange])

  return (
    <View style={styles.screen}>
      {appBar}
      <ScrollView
        keyboardShouldPersistTaps="handled"
        style={{ marginBottom: keyboard }}
        contentContainerStyle={styles.body}
      >
        {isForced && (
          <Text style={styles.warning}>
            {translate('changePass.warningPassword1')}
            {translate('changePass.warningPassword2')}
          </Text>
        )}
        <PrimaryInput
          {...passwordField}
          autoFocus
          label={text('changePass.currentPassword')}
          placeholder={translate('changePass.enterCurrentPW')}
          value={store.currentPassword}
          onChangeText={store.onChangeTextCurrentPass}
          error={!!store.messageErrorCurrentPassword}
          errorMessage={store.messageErrorCurrentPassword}
          returnKeyType="next"
          nextInputRef={newPassword}
          testID="current-password"
        />
        <NewPasswordFields store={store} newPasswordRef={newPassword} onSubmit={store.handleChangePassword} />
        <View style={styles.buttons}>
          {onCancel && <OutlinedButton label={translate('detailSigningMethod.cancel')} onPressed={onCancel} />}
          <FilledButton label={translate('changePass.save')} onPressed={store.handleChangePassword} testID="save" />
        </View>
      </ScrollView>
      <ModalLoading isShow={store.loading} />
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.color_F9F9F9 },
  body: { padding: 16, gap: 16 },
  warning: {
    textAlign: 'center',
    fontSize: 15,
    lineHeight: 22,
    fontFamily: FontText.ROBOTO_BOLD,
    color: AppColors.textRed,
  },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 8 },
})
