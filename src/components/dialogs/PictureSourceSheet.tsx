/*
 * Shows a bottom sheet with rows for the camera, the library and cancelling; each tap asks the
 * owner to close the sheet, and the first two then report the choice.
 */
import { StyleSheet, TouchableOpacity } from 'react-native'
import { Text } from '@/components/basics/Text'
import { Dialog } from '@/components/dialogs/Dialog'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { verticalScale } from '@/core/scaling'

type Props = {
  isVisible: boolean
  /** The heading, when the picture is another one than that of a signature. */
  tx?: string
  onClose: () => void
  onCamera: () => void
  onLibrary: () => void
}

/** Asks where a picture comes from. */
export const PictureSourceSheet = ({ isVisible, tx = 'stepTwo.upload', onClose, onCamera, onLibrary }: Props) => {
  // Leaving out `choose` makes the cancel row, which only closes and takes the red style. The
  // inner `tx` is the row's text and hides the sheet's heading of the same name.
  const choice = (tx: string, choose?: () => void) => (
    <TouchableOpacity
      style={styles.choice}
      onPress={() => {
        // Closing comes before the choice, so an owner must not clear anything in `onClose` that
        // `onCamera` or `onLibrary` still needs.
        onClose()
        choose?.()
      }}
      accessibilityRole="button"
    >
      <Text tx={tx} style={choose ? styles.text : styles.cancel} />
    </TouchableOpacity>
  )
  return (
    <Dialog
      isVisible={isVisible}
      place="bottom"
      onBackdropPress={onClose}
      onBackButtonPress={onClose}
      testID="picture-source"
    >
      <Text tx={tx} style={styles.title} accessibilityRole="header" />
      {choice('stepTwo.takeAPhoto', onCamera)}
      {choice('stepTwo.collection', onLibrary)}
      {choice('stepTwo.cancel')}
    </Dialog>
  )
}

const styles = StyleSheet.create({
  title: { ...texts.title, textAlign: 'center', marginBottom: verticalScale(8) },
  choice: {
    alignItems: 'center',
    paddingVertical: verticalScale(14),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: AppColors.color_D1D3D8,
  },
  text: texts.body,
  cancel: { ...texts.heading, color: AppColors.textRed },
})
