/*
 * Couples a code input with two countdowns that run from the same moment, `sentAt`. One holds back
 * the request for another code, the other shows how long the present code is valid. A successful
 * resend moves `sentAt` forward, which starts both again. The input itself is controlled by the
 * caller through the passed props.
 */
import { observer } from 'mobx-react-lite'
import { useState, type ComponentProps } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { HitArea } from '@/components/basics/HitArea'
import { RequiredMark } from '@/components/basics/RequiredMark'
import { Text } from '@/components/basics/Text'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { useSecondsSince } from '@/components/layout/useSecondsSince'
import { AppColors, FontText } from '@/core/constants'
import { translate } from '@/core/i18n'
import { responsiveFontSize, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'

/** Takes the code that was sent, tells how long it is valid, and asks for another one. */
export const CodeField = observer((field: ComponentProps<typeof PrimaryInput>) => {
  const { forgotPassStore } = useStore()
  // `Date.now` is passed as a function, so React calls it once, at mount. The countdowns therefore
  // treat the mounting of this field as the time of sending.
  const [sentAt, setSentAt] = useState(Date.now)
  const passed = useSecondsSince(sentAt)
  // With a resend time of 60, 45 seconds passed leave 15 and the button is disabled; after 75 the
  // difference is -15, which is raised to 0 and enables it.
  const untilResend = Math.max(0, forgotPassStore.configTimeResendOtp - passed)
  const resend = async () => {
    // The clock restarts on a truthy result alone. After a failed request the countdown stays at
    // 0, so the user can try again without waiting.
    if (await forgotPassStore.handleSendOtp(true)) setSentAt(Date.now())
  }
  // The caller's props are spread after `accessibilityLabel`, so a label given by the caller wins.
  // The validity is held at 0 in the same way as the resend time, and reaching it doesn't disable
  // the input.
  return (
    <View>
      <View style={styles.header}>
        <Text style={styles.label}>
          {translate('forgotPass.verificationCode')}
          <RequiredMark />
        </Text>
        <TouchableOpacity onPress={resend} disabled={untilResend > 0} accessibilityRole="button" testID="resend">
          <HitArea />
          {untilResend > 0 ? (
            <Text style={styles.note}>
              {`${translate('forgotPass.resendAfter')} `}
              <Text text={`${untilResend}(s)`} style={styles.red} />
            </Text>
          ) : (
            <Text tx="forgotPass.resendCode" style={[styles.note, styles.red, styles.link]} />
          )}
        </TouchableOpacity>
      </View>
      <PrimaryInput accessibilityLabel={translate('forgotPass.verificationCode')} {...field} />
      <Text style={[styles.note, styles.validity]}>
        {translate('forgotPass.verificationCodeNote')}
        <Text text={`${Math.max(0, forgotPassStore.otpValidityPeriod - passed)}(s)`} style={styles.red} />
      </Text>
    </View>
  )
})

/**
 * The `zIndex` keeps the header above the input rendered after it wherever the two overlap.
 */
const styles = StyleSheet.create({
  header: { zIndex: 1, flexDirection: 'row', justifyContent: 'space-between', marginBottom: verticalScale(6) },
  label: {
    fontSize: responsiveFontSize(13),
    lineHeight: verticalScale(18),
    fontFamily: FontText.ROBOTO_MEDIUM,
    color: AppColors.text,
  },
  note: {
    fontSize: responsiveFontSize(12),
    lineHeight: verticalScale(18),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.textSoft,
  },
  validity: { marginTop: verticalScale(4) },
  red: { color: AppColors.textRed },
  link: { textDecorationLine: 'underline' },
})
