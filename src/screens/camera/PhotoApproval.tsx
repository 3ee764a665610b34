/*
 * Shows the taken photograph on a full page with a button to repeat it and one to accept it. The
 * dialog is open exactly while `picture` isn't empty and keeps no state, so closing it is up to
 * the caller. Going back and pressing the backdrop count as a wish to repeat, so only the
 * accepting button leads to `onAgree`.
 */
import { Image, StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { Dialog, DialogFooter } from '@/components/dialogs/Dialog'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { horizontalScale, verticalScale } from '@/core/scaling'

type Props = {
  /** In Base64; "" while there is none. */
  picture: string
  titleTx: string
  /** Also when the user goes back. */
  onAgain: () => void
  onAgree: () => void
}

/** Shows a photograph before it is used. */
export const PhotoApproval = ({ picture, titleTx, onAgain, onAgree }: Props) => {
  const { top, bottom } = useSafeAreaInsets()
  // The page's own padding is added to the insets, which keeps the title and the buttons clear of
  // the system's bars.
  const padding = { paddingTop: top + verticalScale(16), paddingBottom: bottom + verticalScale(16) }
  return (
    <Dialog
      isVisible={!!picture}
      place="full"
      style={[styles.page, padding]}
      onBackButtonPress={onAgain}
      onBackdropPress={onAgain}
      testID="photo-approval"
    >
      <Text tx={titleTx} style={styles.title} accessibilityRole="header" />
      <Image source={{ uri: `data:image/png;base64,${picture}` }} resizeMode="contain" style={styles.picture} />
      <DialogFooter>
        <OutlinedButton label={translate('viewCamera.capture')} onPressed={onAgain} testID="take-again" />
        <FilledButton label={translate('viewCamera.agree')} onPressed={onAgree} testID="use-photo" />
      </DialogFooter>
    </Dialog>
  )
}

/**
 * The picture takes the height that the title and the footer leave; an image from a data address
 * has no height of its own.
 */
const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: horizontalScale(16), backgroundColor: AppColors.BACKGROUND },
  title: { ...texts.title, textAlign: 'center' },
  picture: { flex: 1, marginTop: verticalScale(16) },
})
