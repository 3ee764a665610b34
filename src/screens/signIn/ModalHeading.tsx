import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { CloseButton } from '@/components/dialogs/DialogHeader'
import { AppColors, FontText } from '@/core/constants'
import { perfectSize, responsiveFontSize, verticalScale } from '@/core/scaling'

/** Key of the title, key of what is asked, and the cross; without `onClose` its place stays empty. */
export const ModalHeading = ({ title, message, onClose }: { title: string; message: string; onClose?: () => void }) => (
  <View style={styles.heading}>
    {onClose ? <CloseButton onPress={onClose} style={styles.close} /> : <View style={perfectSize(24, 24)} />}
    <Text tx={title} style={styles.title} accessibilityRole="header" />
    <Text tx={message} style={styles.message} />
  </View>
)

const styles = StyleSheet.create({
  heading: { marginBottom: verticalScale(16) },
  close: { alignSelf: 'flex-end' },
  title: {
    textAlign: 'center',
    fontSize: responsiveFontSize(18),
    lineHeight: verticalScale(26),
    fontFamily: FontText.ROBOTO_BOLD,
    color: AppColors.text,
  },
  message: {
    marginTop: verticalScale(6),
    textAlign: 'center',
    fontSize: responsiveFontSize(13),
    lineHeight: verticalScale(19),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.textSoft,
  },
})
