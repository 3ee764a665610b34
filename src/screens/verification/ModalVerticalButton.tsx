/*
 * Puts a question with two answers, a filled button above an outlined one. Closing without an
 * answer goes to `onClose`; the buttons call just their own `onPressed`, so a caller that wants
 * the dialog gone after a choice has to close it there.
 */
import { StyleSheet, View } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { Dialog } from '@/components/dialogs/Dialog'
import { texts } from '@/components/styles/texts'
import { verticalScale } from '@/core/scaling'

/**
 * The fields carry the names of the button props because each choice is spread straight onto its
 * button; renaming one here would cut that link.
 */
type Choice = { label: string; onPressed: () => void; testID: string }
type Props = { title: string; message: string; upper: Choice; lower: Choice; onClose: () => void }

/** A choice between two roads, one above the other. */
export const ModalVerticalButton = ({ title, message, upper, lower, onClose }: Props) => (
  <Dialog isVisible onBackdropPress={onClose} onBackButtonPress={onClose} testID="choice">
    <Text text={title} style={styles.title} accessibilityRole="header" />
    <Text text={message} style={styles.message} />
    <View style={styles.row}>
      <FilledButton {...upper} />
    </View>
    <View style={styles.row}>
      <OutlinedButton {...lower} />
    </View>
  </Dialog>
)

const styles = StyleSheet.create({
  title: { ...texts.title, textAlign: 'center' },
  message: { ...texts.message, marginTop: verticalScale(12), textAlign: 'center' },
  row: { flexDirection: 'row', marginTop: verticalScale(12) },
})
