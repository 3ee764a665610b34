/*
 * Lets the user edit the document's number in a dialog. Confirming may lead through two questions,
 * one when the number is given automatically and one when the service's check returns a warning,
 * before the number reaches the store. Until then it lives in local state, so cancelling leaves
 * the store's number as it was.
 */
import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { StyleSheet, type TextInput } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { Dialog, DialogBody, DialogFooter } from '@/components/dialogs/Dialog'
import { DialogHeader } from '@/components/dialogs/DialogHeader'
import { useClosingDialog } from '@/components/dialogs/useQuestion'
import { useSubmission } from '@/components/dialogs/useSubmission'
import { TextArea } from '@/components/forms/TextArea'
import { translate } from '@/core/i18n'
import { verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'

/** The user gives the document a number of their own, which the service checks first. It is there while it is drawn. */
export const NumberDialog = observer(({ onClose }: { onClose: () => void }) => {
  const { viewFileStoreInternal: viewFile } = useStore()
  // Read from the store once, when the dialog mounts. A later change of the store's number doesn't
  // overwrite what is being typed.
  const [number, setNumber] = useState(viewFile.contractNumber ?? '')
  const { close, markChanged, confirm, question } = useClosingDialog(onClose)
  const field = useRef<TextInput>(null)
  const { submit, overlays } = useSubmission()

  // Calls onClose directly rather than close, since a number that has been taken needs no question
  // about leaving.
  const take = () => {
    viewFile.setContractNumber(number)
    onClose()
  }
  const check = () =>
    submit(async () => {
      // A warning doesn't refuse the number: the user can accept it and take the number all the
      // same. Without one it is taken at once.
      const warning = await viewFile.checkNumber(number)
      if (warning) confirm(warning, take)
      else take()
    })

  // The field gets the focus half a second after the dialog shows. By then it may be gone, hence
  // the optional call on the ref.
  return (
    <Dialog
      isVisible
      onBackButtonPress={close}
      onBackdropPress={close}
      onModalShow={() => setTimeout(() => field.current?.focus(), 500)}
      testID="edit-number"
    >
      <DialogHeader title={translate('viewFile.editContractNumber')} onClose={close} containerStyle={styles.header} />
      <DialogBody>
        <TextArea
          value={number}
          onChangeText={(typed) => {
            setNumber(typed)
            // Emptying the field doesn't mark a change by itself, but an earlier mark isn't taken
            // back.
            if (typed) markChanged()
          }}
          maxLength={100}
          accessibilityLabel={translate('viewFile.editContractNumber')}
          inputRef={field}
          testID="number"
        />
      </DialogBody>
      <DialogFooter>
        <OutlinedButton label={translate('shortenFunc.cancel')} onPressed={close} />
        <FilledButton
          label={translate('common.confirm')}
          isEnabled={!!number.trim()}
          onPressed={() => (viewFile.autoNumber ? confirm(translate('viewFile.autoNumberWarning'), check) : check())}
          testID="confirm-number"
        />
      </DialogFooter>
      {question}
      {overlays}
    </Dialog>
  )
})

const styles = StyleSheet.create({ header: { marginBottom: verticalScale(16) } })
