import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { FilledButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { Dialog, DialogFooter } from '@/components/dialogs/Dialog'
import { texts } from '@/components/styles/texts'
import { verticalScale } from '@/core/scaling'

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
    <DialogFooter>
      <FilledButton label={buttonText} onPressed={onClose} />
    </DialogFooter>
  </Dialog>
)

const styles = StyleSheet.create({
  title: { ...texts.title, textAlign: 'center' },
  message: { ...texts.message, marginTop: verticalScale(16), textAlign: 'center' },
})
