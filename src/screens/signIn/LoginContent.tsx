/*
 * Renders the login card and swaps the form in it according to `loginStore.currentScreen`. The
 * same value drives a short animation of the whole card, so any code that sets the screen in the
 * store gets both the new form and the effect.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState } from 'react'
import { Animated, Easing, StyleSheet } from 'react-native'
import { AppColors, LOGIN_SCREENS } from '@/core/constants'
import { horizontalScale, moderateScale, screenWidth, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { ForgotPasswordForms } from '@/screens/signIn/ForgotPasswordForms'
import { LoginForm } from '@/screens/signIn/LoginForm'
import { OVERLAP } from '@/screens/signIn/LoginHeader'
import { LoginSSOForm } from '@/screens/signIn/LoginSSOForm'

/**
 * Each screen value needs an entry, or `Form` is undefined and rendering fails. The three recovery
 * steps share a component, which stays mounted between them and picks the inner form itself.
 */
const FORMS = {
  [LOGIN_SCREENS.LOGIN]: LoginForm,
  [LOGIN_SCREENS.LOGIN_SSO]: LoginSSOForm,
  [LOGIN_SCREENS.FORGOT_PASSWORD]: ForgotPasswordForms,
  [LOGIN_SCREENS.ENTER_EMAIL_PHONE]: ForgotPasswordForms,
  [LOGIN_SCREENS.RESET_PASSWORD]: ForgotPasswordForms,
}

/** The card in the middle of the login screen, with one of its forms. */
export const LoginContent = observer(() => {
  const { currentScreen } = useStore().loginStore
  const Form = FORMS[currentScreen]
  return (
    <Animated.View style={[styles.card, useDip(currentScreen)]}>
      <Form />
    </Animated.View>
  )
})

/** Shrinks and pales for a moment whenever another form comes. */
const useDip = (form: string) => {
  // The initializer function creates the animated values once; later renders reuse them, so a
  // running animation isn't lost.
  const [state] = useState(() => ({ scale: new Animated.Value(1), opacity: new Animated.Value(1) }))
  // Remembers the last form seen by the effect. It starts as the current one, so the card doesn't
  // animate on its first appearance.
  const shown = useRef(form)
  useEffect(() => {
    if (shown.current === form) return
    shown.current = form
    // Builds one stage, with scale and opacity running side by side. The native driver can be used
    // because it supports both opacity and transforms.
    const to = (scale: number, opacity: number, duration: number, easing: (value: number) => number) => {
      const timing = { duration, easing, useNativeDriver: true }
      return Animated.parallel([
        Animated.timing(state.scale, { toValue: scale, ...timing }),
        Animated.timing(state.opacity, { toValue: opacity, ...timing }),
      ])
    }
    // Takes 450 ms in total: 200 down to 95% size and 30% opacity, then 250 back to 1.
    // `Easing.back` carries the scale slightly past 1 before it settles. The new form is already
    // rendered when this starts, so it is the one seen to fade and return.
    Animated.sequence([
      to(0.95, 0.3, 200, Easing.out(Easing.quad)),
      to(1, 1, 250, Easing.out(Easing.back(1.1))),
    ]).start()
  }, [form, state])
  return { opacity: state.opacity, transform: [{ scale: state.scale }] }
}

/**
 * The negative margin pulls the card up over the header by the `OVERLAP` that the header's module
 * exports. The width leaves 20 on either side: 350 on a screen of 390.
 */
const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    width: screenWidth - 40,
    marginTop: -OVERLAP,
    paddingHorizontal: horizontalScale(20),
    paddingVertical: verticalScale(24),
    borderWidth: 1,
    borderRadius: moderateScale(16),
    borderColor: AppColors.color_EAECF0,
    backgroundColor: AppColors.color_FFFFFF,
    boxShadow: '0 1px 2px rgba(16, 24, 40, 0.04), 0 8px 24px rgba(16, 24, 40, 0.08)',
  },
})
