import { useRef, useState, type ReactNode } from 'react'
import { StyleSheet, type TextInput } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { Dialog, DialogBody, DialogFooter } from '@/components/dialogs/Dialog'
import { DialogHeader } from '@/components/dialogs/DialogHeader'
import { useClosingDialog } from '@/components/dialogs/useQuestion'
import { useSubmission } from '@/components/dialogs/useSubmission'
import { TextArea } from '@/components/forms/TextArea'
import { translate } from '@/core/i18n'
import { verticalScale } from '@/core/scaling'

type Props = {
  title: string
  /** Above the field: what the reason is for. */
  message?: ReactNode
  label: string
  placeholder: string
  confirmText: string
  isRequired?: boolean
  maxLength?: number
  /** Whoever has typed something is asked before it is dropped. */
  asksBeforeClosing?: boolean
  /** The owner's own state keeps the text while the dialog is closed, until it is cancelled. */
  draft?: [text: string, setText: (text: string) => void]
  /** A tap outside closes it too. */
  closesOutside?: boolean
  onClose: () => void
  /** Gets the trimmed text. When it fails, the dialog shows the error's text and stays open. */
  onSubmit: (text: string) => Promise<unknown>
  testID?: string
}

/** Asks for a reason or a note. It is there while its owner draws it. */
export const ReasonDialog = ({ title, message, isRequired = true, onClose, onSubmit, testID, ...rest }: Props) => {
  const own = useState('')
  const [text, setText] = rest.draft ?? own
  const { close, markChanged, question } = useClosingDialog(onClose)
  const field = useRef<TextInput>(null)
  const { submit, overlays } = useSubmission()
  const reason = text.trim()
  const type = (typed: string) => {
    setText(typed)
    if (rest.asksBeforeClosing) markChanged()
  }

  const cancel = () => {
    if (rest.draft) setText('')
    close()
  }

  return (
    <Dialog
      isVisible
      onBackdropPress={rest.closesOutside ? close : undefined}
      onBackButtonPress={close}
      onModalShow={() => setTimeout(() => field.current?.focus(), 200)}
      testID={testID ?? 'reason-dialog'}
    >
      <DialogHeader title={title} onClose={close} containerStyle={styles.header} />
      <DialogBody>
        {message}
        <TextArea
          label={rest.label}
          asterisk={isRequired}
          placeholder={rest.placeholder}
          value={text}
          onChangeText={type}
          maxLength={rest.maxLength}
          inputRef={field}
          testID="reason"
        />
      </DialogBody>
      <DialogFooter>
        <OutlinedButton label={translate(rest.draft ? 'alert.cancel' : 'shortenFunc.cancel')} onPressed={cancel} />
        <FilledButton
          label={rest.confirmText}
          isEnabled={!isRequired || !!reason}
          onPressed={() => submit(() => onSubmit(reason))}
          testID="submit-reason"
        />
      </DialogFooter>
      {question}
      {overlays}
    </Dialog>
  )
}

const styles = StyleSheet.create({
  header: { marginBottom: verticalScale(16) },
})
