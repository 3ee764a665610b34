/*
 * Shows a recovery form with a user name and a contact, whose values, error flags and result all
 * live in `forgotPassStore`. Sending hands over to the store and then puts the cursor into the
 * field that was refused. The outcome comes back as a popup message, and closing it with the
 * button goes on to the login if the store has asked for that.
 */
import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { Image, Keyboard, ScrollView, StyleSheet, View, type TextInput } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { ModalLoading } from '@/components/dialogs/Loading'
import { MessageDialog } from '@/components/dialogs/MessageDialog'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { replace } from '@/core/navigationRef'
import { Icons } from '@/core/pictures'
import { screenHeight, screenWidth } from '@/core/scaling'
import { useStore } from '@/core/storeContext'

/** Recovers a password in one request: the service sends the way to a new one. */
export const ForgotPassWord = observer(() => {
  const { forgotPassStore: store } = useStore()
  const { goBack } = useNavigation()
  // Lets the view scroll to its end whenever the content changes height, for instance when an
  // error message appears, so that the lower part of the card with its buttons comes into view.
  const scroll = useRef<ScrollView>(null)
  const userName = useRef<TextInput>(null)
  const contact = useRef<TextInput>(null)

  // Runs from the send button and from the keyboard's done key on the contact field.
  const send = () => {
    // Has to come before the focus calls below; dismissing afterwards would take the focus away
    // from the refused field again.
    Keyboard.dismiss()
    // Not awaited, so the lines below see just the flags that the store has set by the time the
    // call returns its promise. A check moved behind an `await` in the store would no longer steer
    // the focus.
    void store.handleForgotPass()
    // The user name goes first: if both fields are refused, the upper one gets the cursor. For the
    // contact, either being empty or having a wrong format counts, and the message for `isEmail`
    // takes precedence over the one for the format.
    if (store.isUserName) userName.current?.focus()
    else if (store.isEmail || store.isEmailWrongFormat) contact.current?.focus()
  }
  const hidePopup = () => store.setShowPopup(false)
  // Hides the popup first, then acts on `navigationLogin`, and clears it last, since clearing it
  // earlier would lose the order to go to the login.
  const closePopup = () => {
    hidePopup()
    if (store.navigationLogin) replace('login')
    // The store isn't owned by this screen, so a flag left raised could send a later popup to the
    // login by mistake.
    store.setNavigationLogin(false)
  }
  return (
    <View style={styles.screen}>
      <Image source={Icons.SPLASH_SCREEN_BACKGROUND} resizeMode="stretch" style={styles.background} />
      <ScrollView
        ref={scroll}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        onContentSizeChange={() => scroll.current?.scrollToEnd({ animated: true })}
        contentContainerStyle={styles.content}
      >
        <Image
          source={Icons.ICON_CONTRACT}
          resizeMode="contain"
          tintColor={AppColors.color_FFFFFF}
          style={styles.logo}
        />
        <View style={styles.card}>
          <PrimaryInput
            inputRef={userName}
            accessibilityLabel={translate('forgotPass.account')}
            placeholder={translate('forgotPass.placeholderUsername')}
            value={store.userName}
            onChangeText={store.onChangeTextUsername}
            error={store.isUserName}
            errorMessage={translate('forgotPass.accError')}
            autoFocus
            autoCapitalize="none"
            returnKeyType="next"
            nextInputRef={contact}
            testID="recovery-username"
          />
          <PrimaryInput
            inputRef={contact}
            accessibilityLabel={translate('forgotPass.emailLabel')}
            placeholder={translate('forgotPass.placeholderEmail')}
            value={store.email}
            onChangeText={store.onChangeTextEmail}
            error={store.isEmail || store.isEmailWrongFormat}
            errorMessage={translate(store.isEmail ? 'forgotPass.emailError' : 'forgotPass.emailWrongFormat')}
            keyboardType="email-address"
            autoCapitalize="none"
            returnKeyType="done"
            onSubmitEditing={send}
            testID="recovery-contact"
          />
          <View style={styles.buttons}>
            <OutlinedButton label={translate('forgotPass.back')} onPressed={goBack} />
            <FilledButton label={translate('forgotPass.send')} onPressed={send} testID="submit" />
          </View>
        </View>
      </ScrollView>
      <MessageDialog
        isVisible={store.isShowPopup}
        title={translate('alert.alert')}
        message={store.message}
        buttonText={translate('alert.OK')}
        onClose={closePopup}
        onDismiss={hidePopup}
      />
      <ModalLoading isShow={store.loading} />
    </View>
  )
})

/**
 * The background is taken out of the layout and given the full screen size, so the scrolling
 * content is drawn over it. The top padding is a fifth of the screen: 160 on a height of 800.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.primaryColor },
  background: { position: 'absolute', width: screenWidth, height: screenHeight },
  content: { paddingTop: screenHeight / 5, paddingHorizontal: 16, paddingBottom: 40, gap: 32 },
  logo: { width: 48, height: 48, alignSelf: 'center' },
  card: { gap: 14, padding: 16, borderRadius: 16, backgroundColor: AppColors.color_FFFFFF },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 8 },
})
