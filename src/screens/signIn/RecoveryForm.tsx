/*
 * Lays out one step of a recovery: a back button beside the title, an optional instruction, the
 * caller's fields and a submit button. It holds no state. The caller owns the fields, checks them
 * in onSubmit and decides in onBack where to go. The back button and the device's back key both
 * end in onBack, so they lead to the same place.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { BackButton } from '@/components/layout/BackButton'
import { AppColors, FontText } from '@/core/constants'
import { translate } from '@/core/i18n'
import { horizontalScale, responsiveFontSize, verticalScale } from '@/core/scaling'
import { useBackKey } from '@/platform/backKey'

type Props = {
  /** Keys of the texts. */
  title: string
  instruction?: string
  /**
   * Translated here, because FilledButton is given a finished label, while Text takes the key
   * itself through tx.
   */
  button: string
  onBack: () => void
  onSubmit: () => void
  children: ReactNode
}

/** The frame of the forms that recover a password in the login card. */
export const RecoveryForm = ({ title, instruction, button, onBack, onSubmit, children }: Props) => {
  // It would close the app, and with it the form to which the code belongs.
  useBackKey(() => {
    // The step back is done first. The true then reports the key as handled, so that its default
    // action does not follow.
    onBack()
    return true
  })
  return (
    <View style={styles.form}>
      <View style={styles.header}>
        <BackButton tintColor={AppColors.color_2D3036} onPress={onBack} />
        <Text tx={title} style={styles.title} accessibilityRole="header" />
      </View>
      {instruction && <Text tx={instruction} style={styles.instruction} />}
      {children}
      <View style={styles.footer}>
        <FilledButton label={translate(button)} onPressed={onSubmit} testID="submit" />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  form: { width: '100%', gap: verticalScale(14) },
  header: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(10) },
  title: {
    flexShrink: 1,
    fontSize: responsiveFontSize(20),
    lineHeight: verticalScale(28),
    fontFamily: FontText.FS_PF_BeauSans_Pro_SemiBold,
    color: AppColors.text,
  },
  instruction: {
    fontSize: responsiveFontSize(13),
    lineHeight: verticalScale(19),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.textSoft,
  },
  footer: { flexDirection: 'row', marginTop: verticalScale(4) },
})
