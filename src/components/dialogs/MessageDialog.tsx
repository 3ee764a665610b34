import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { Dialog } from '@/components/dialogs/Dialog'
import { AppColors, FontText } from '@/core/constants'
import { responsiveFontSize, verticalScale } from '@/core/scaling'

type Props = {
  isVisible: boolean
  title: string
  /** A text, or runs of text with looks of their own. */
  message: ReactNode
  buttonText: string
  onClose: () => void
  /** A tap outside or the back key. Without it the button alone closes the dialog. */
  onDismiss?: () => void
  testID?: string
}

/** A message with one button. */
export const MessageDialog = ({ isVisible, title, message, buttonText, onClose, onDismiss, testID }: Props) => (
  <Dialog
    isVisible={isVisible}
    onBackdropPress={onDismiss}
    onBackButtonPress={onDismiss}
    testID={testID ?? 'message-dialog'}
  >
    <Text text={title} style={styles.title} accessibilityRole="header" />
    <Text style={styles.message}>{message}</Text>
    <View style={styles.footer}>
      <FilledButton label={buttonText} onPressed={onClose} />
    </View>
  </Dialog>
)

const styles = StyleSheet.create({
  title: {
    textAlign: 'center',
    fontSize: responsiveFontSize(16),
    fontFamily: FontText.ROBOTO_BOLD,
    color: AppColors.color_2D3036,
  },
  message: {
    marginVertical: verticalScale(16),
    textAlign: 'center',
    fontSize: responsiveFontSize(14),
    lineHeight: verticalScale(20),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.color_4C515B,
  },
  footer: { flexDirection: 'row' },
})
