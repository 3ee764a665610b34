/*
 * Draws a sign-in form in one of two shapes, chosen by showSavedAccountLogin: a greeting with the
 * saved full name, or a heading with a field for the name. The password, the links and the buttons
 * are common to both. The password's value, the errors and the loading flag come from loginStore,
 * and typing goes back there. The caller supplies the name field, the links and onSubmit, which
 * both the button and the keyboard's done key call.
 */
import { observer } from 'mobx-react-lite'
import { useRef, type ComponentProps, type ReactNode } from 'react'
import { Image, StyleSheet, TouchableOpacity, View, type TextInput } from 'react-native'
import { FilledButton } from '@/components/basics/buttonKit'
import { HitArea } from '@/components/basics/HitArea'
import { IconButton } from '@/components/basics/IconButton'
import { Text } from '@/components/basics/Text'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { texts } from '@/components/styles/texts'
import { AppColors, FontText } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, responsiveFontSize, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'

/**
 * Store values inside nameField, help, otherWay and children are read by the caller, not by this
 * observer. The caller must therefore render again itself when they change.
 */
type Props = {
  /** Key of the heading. */
  title: string
  /** Asks who signs in. A user who did so before is greeted instead. */
  nameField: ComponentProps<typeof PrimaryInput>
  /** Under the password, at the left. */
  help?: ReactNode
  /** Leads to another form. */
  otherWay: ReactNode
  /**
   * Gets no values; what was typed has to be read from where the fields keep it.
   */
  onSubmit: () => void
  children?: ReactNode
}

/** What signing in with a user name and with a staff code have in common. */
export const SignInForm = observer(({ title, nameField, help, otherWay, onSubmit, children }: Props) => {
  const { loginStore } = useStore()
  // isGreeted also settles the link at the right: a greeted user gets the one for switching
  // accounts, and otherWay is left out. The error of the name shows only with its field, so a
  // greeted user never sees it.
  const { showSavedAccountLogin: isGreeted, fullName, passWord, errorPass, loading } = loginStore
  // Lets the next key in the name field move to the password. For a greeted user the ref is still
  // attached, but no name field points to it.
  const password = useRef<TextInput>(null)
  // Two details are easy to break. nameField is spread last, so whatever it holds, such as its own
  // label or testID, wins over the defaults above it. And an empty View stands in for a missing
  // help: the row spreads its children apart, so a single link would slip to the left edge.
  return (
    <View style={styles.form}>
      {isGreeted ? (
        <View>
          <Text tx="loginScreen.hello" style={styles.hello} />
          <Text text={fullName} style={styles.title} accessibilityRole="header" testID="greeted" />
        </View>
      ) : (
        <>
          <Text tx={title} style={styles.title} accessibilityRole="header" />
          <PrimaryInput
            label={translate('loginScreen.username')}
            asterisk
            error={loginStore.errorUserName}
            errorMessage={translate('loginScreen.requireUsername')}
            maxLength={100}
            autoCapitalize="none"
            autoCorrect={false}
            autoComplete="username"
            returnKeyType="next"
            nextInputRef={password}
            testID="username"
            {...nameField}
          />
        </>
      )}
      <PrimaryInput
        inputRef={password}
        label={translate('loginScreen.passWord')}
        asterisk
        isPassword
        placeholder={translate('loginScreen.placeholderPassword')}
        value={passWord}
        onChangeText={loginStore.onChangeTextPass}
        error={errorPass}
        errorMessage={translate('loginScreen.requirePassWord')}
        maxLength={30}
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="current-password"
        returnKeyType="done"
        onSubmitEditing={onSubmit}
        testID="password"
      />
      <View style={styles.links}>
        {help ?? <View />}
        {isGreeted ? <FormLink tx="loginScreen.switchAccount" onPress={loginStore.switchAccount} isSwitch /> : otherWay}
      </View>
      <View style={styles.buttons}>
        <FilledButton label={translate('loginScreen.login')} onPressed={onSubmit} isEnabled={!loading} testID="login" />
        <ButtonBiometricsAuth />
      </View>
      {children}
    </View>
  )
})

/**
 * tx is the key of the label. isSwitch puts the switch icon before it, and isUnderlined changes
 * the text only, so the two can be combined.
 */
type FormLinkProps = { tx: string; onPress: () => void; isSwitch?: boolean; isUnderlined?: boolean }

/** A way to another form of the card. */
export const FormLink = ({ tx, onPress, isSwitch, isUnderlined }: FormLinkProps) => (
  <TouchableOpacity style={styles.link} onPress={onPress} accessibilityRole="link">
    <HitArea />
    {isSwitch && <Image source={Icons.SWITCH} tintColor={AppColors.primaryColor} style={styles.switch} />}
    <Text tx={tx} style={[styles.linkText, isUnderlined && styles.underlined]} />
  </TouchableOpacity>
)

const ButtonBiometricsAuth = () => {
  // The handler is detached from the store and passed on as it is, so it must not depend on being
  // called as a method. Nothing observable is shown here, which is why this component needs no
  // observer.
  const { handleLoginWithBiometrics } = useStore().loginStore
  return (
    <IconButton
      icon={Icons.FINGERPRINT}
      tintColor={AppColors.primaryColor}
      iconStyle={styles.fingerprintPicture}
      label={translate('loginScreen.loginTouchId')}
      style={styles.fingerprint}
      onPress={handleLoginWithBiometrics}
      testID="biometrics"
    />
  )
}

/**
 * The links may wrap: when both do not fit side by side, the second moves to a line of its own, 8
 * scaled units below. The fingerprint button has a fixed width of 48 but a scaled height, so it is
 * square only where verticalScale leaves 48 unchanged.
 */
const styles = StyleSheet.create({
  form: { gap: verticalScale(14) },
  title: {
    fontSize: responsiveFontSize(24),
    lineHeight: verticalScale(32),
    fontFamily: FontText.FS_PF_BeauSans_Pro_SemiBold,
    color: AppColors.text,
  },
  hello: texts.message,
  links: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: horizontalScale(12),
    rowGap: verticalScale(8),
  },
  link: { flexDirection: 'row', alignItems: 'center' },
  linkText: {
    fontSize: responsiveFontSize(13),
    lineHeight: verticalScale(18),
    fontFamily: FontText.ROBOTO_MEDIUM,
    color: AppColors.textRed,
  },
  underlined: { textDecorationLine: 'underline' },
  switch: { width: 16, height: 16, marginRight: 6 },
  buttons: { flexDirection: 'row', marginTop: verticalScale(4), gap: 16 },
  fingerprint: {
    width: 48,
    height: verticalScale(48),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 12,
    borderColor: AppColors.primaryColor,
    backgroundColor: AppColors.color_FFF7F9,
  },
  fingerprintPicture: { width: 24, height: 24 },
})
