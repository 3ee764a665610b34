/*
 * Tells the user that a proof of identity failed and offers two ways on. `isVerified` switches the
 * message and the meaning of both buttons, while a tap outside and the back button call `onClose`
 * in either case. The component holds no state, so the parent has to stop rendering it to close
 * it.
 */
import { StyleSheet, View } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { Dialog, DialogFooter } from '@/components/dialogs/Dialog'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { verticalScale } from '@/core/scaling'

/**
 * With `isVerified` false, the left button gives up and the right one, labelled as verifying
 * again, just closes the dialog. With it true, the left one closes and the right one leads to the
 * sign-in. `reason` is shown only in the first case, and `!!` turns an empty one into false, since
 * React Native does not accept a bare string inside a `View`.
 */
type Props = {
  /** The account holder is verified already: the user has to sign in again. */
  isVerified: boolean
  /** As the service tells it. */
  reason?: string
  onClose: () => void
  /** The user verifies another time. */
  onGiveUp: () => void
  /**
   * Reached only while `isVerified` is true.
   */
  onSignInAgain: () => void
}

/**
 * One line of advice, with the name of the button it speaks of set in red. `name` and `text` are
 * translation keys, but `start` is printed as it comes, so a caller has to translate it first. The
 * texts are nested so that they flow and wrap as one paragraph.
 */
const Road = ({ start = '- ', name, text }: { start?: string; name: string; text: string }) => (
  <Text style={styles.line}>
    {start}
    <Text text={`${translate(name)} `} style={styles.name} />
    {translate(text)}
  </Text>
)

/** Tells that the service refused a proof of identity, and what the user can do now. */
export const ModalEkycNotification = ({ isVerified, reason, onClose, onGiveUp, onSignInAgain }: Props) => (
  <Dialog isVisible onBackdropPress={onClose} onBackButtonPress={onClose} testID="proof-refused">
    <Text tx="pickPhotoVerify.verifyFail" style={styles.title} accessibilityRole="header" />
    {isVerified ? (
      <Text tx="pickPhotoVerify.verifiedAccount" style={styles.line} />
    ) : (
      <View>
        {!!reason && <Text text={reason} style={[styles.line, styles.reason]} />}
        <Text tx="pickPhotoVerify.informationIncorrect" style={styles.line} />
        <Road name="pickPhotoVerify.verifyAgain" text="pickPhotoVerify.informationIncorrect1" />
        <Road
          start={translate('pickPhotoVerify.or')}
          name="pickPhotoVerify.cancel"
          text="pickPhotoVerify.informationIncorrect2"
        />
      </View>
    )}
    <DialogFooter>
      <OutlinedButton label={translate('pickPhotoVerify.cancel')} onPressed={isVerified ? onClose : onGiveUp} />
      <FilledButton
        label={translate(isVerified ? 'pickPhotoVerify.confirm' : 'pickPhotoVerify.verifyAgain')}
        onPressed={isVerified ? onSignInAgain : onClose}
      />
    </DialogFooter>
  </Dialog>
)

/**
 * `reason` and `name` only add to `line`: the first follows it in a style array, and the second
 * belongs to a nested text, which inherits the rest.
 */
const styles = StyleSheet.create({
  title: { ...texts.title, textAlign: 'center' },
  line: { ...texts.message, marginTop: verticalScale(12) },
  reason: texts.strong,
  name: { ...texts.strong, color: AppColors.textRed },
})
