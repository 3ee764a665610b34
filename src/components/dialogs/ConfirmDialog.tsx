/*
 * Asks a question and reports the answer through callbacks, holding no state of its own. The
 * caller owns `isVisible`: no press hides the dialog here, so each handler has to change that flag
 * itself. The outlined button calls `onCancel`, and so does the cross unless `onClose` is given.
 * `onDismiss` goes to `Dialog` for both the tap outside and the back key, and left out it turns
 * both off.
 */
import type { ReactNode } from 'react'
import { Image, StyleSheet, type ImageSourcePropType } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { Dialog, DialogFooter } from '@/components/dialogs/Dialog'
import { CloseButton } from '@/components/dialogs/DialogHeader'
import { texts } from '@/components/styles/texts'
import { FontText } from '@/core/constants'
import { highlight } from '@/core/highlights'
import { perfectSize, verticalScale } from '@/core/scaling'

type Props = {
  isVisible: boolean
  title: string
  /**
   * Used only when `messageComponent` is null or undefined. With `highlightedText` it is cut into
   * parts, and the stressed ones are drawn bold inside one outer `Text`, so they flow as a single
   * paragraph.
   */
  message?: string
  /** Words of the message to stress. */
  highlightedText?: string | string[]
  /** Drawn in place of the message. */
  messageComponent?: ReactNode
  icon?: ImageSourcePropType
  cancelText: string
  confirmText: string
  onCancel: () => void
  /**
   * Runs at the press and is not awaited, so a caller with slow work must show its own progress.
   */
  onConfirm: () => void
  /** The cross; `onCancel` when not given. */
  onClose?: () => void
  /** A tap outside and the back key. Without it the question must be answered. */
  onDismiss?: () => void
  testID?: string
}

/** A question with two answers. */
export const ConfirmDialog = ({
  isVisible,
  title,
  message = '',
  icon,
  onCancel,
  onClose = onCancel,
  ...rest
}: Props) => (
  <Dialog
    isVisible={isVisible}
    onBackdropPress={rest.onDismiss}
    onBackButtonPress={rest.onDismiss}
    testID={rest.testID ?? 'confirm-dialog'}
  >
    <CloseButton onPress={onClose} style={styles.close} />
    {icon && <Image source={icon} resizeMode="contain" style={styles.icon} />}
    <Text text={title} style={styles.title} accessibilityRole="header" />
    <Text style={styles.message}>
      {rest.messageComponent ??
        (rest.highlightedText
          ? highlight(message, rest.highlightedText).map((part, index) => (
              <Text key={index} text={part.text} style={part.highlighted && styles.bold} />
            ))
          : message)}
    </Text>
    <DialogFooter>
      <OutlinedButton label={rest.cancelText} onPressed={onCancel} />
      <FilledButton label={rest.confirmText} onPressed={rest.onConfirm} />
    </DialogFooter>
  </Dialog>
)

const styles = StyleSheet.create({
  close: { alignSelf: 'flex-end' },
  icon: { ...perfectSize(48, 48), alignSelf: 'center', marginBottom: verticalScale(12) },
  title: { ...texts.title, textAlign: 'center' },
  message: { ...texts.message, marginTop: verticalScale(16), textAlign: 'center' },
  bold: { fontFamily: FontText.ROBOTO_BOLD },
})
