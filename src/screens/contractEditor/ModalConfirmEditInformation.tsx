/*
 * Edits the e-mail and phone of the party at `editor.indexCustomer`. Both are copied into local
 * state when the dialog mounts, so the index must be set before that, and closing without saving
 * leaves the store as it was. Faults are worked out at each render but show only for the fields in
 * `checked`, which fills up on blur and on save.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { Dialog, DialogBody, DialogFooter } from '@/components/dialogs/Dialog'
import { DialogHeader } from '@/components/dialogs/DialogHeader'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { texts } from '@/components/styles/texts'
import { AccountType } from '@/core/constants'
import { translate } from '@/core/i18n'
import { verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { emailFault, phoneFault } from '@/stores/contractEditor/contact'

type Field = 'email' | 'phone'

/** Puts right how a partner is reached. */
export const ModalConfirmEditInformation = ({ onClose }: { onClose: () => void }) => {
  const { editContractStrore: editor, loginStore } = useStore()
  // With no party at that index the inputs start empty instead of failing.
  const party = editor.enterpriseSignEdit[editor.indexCustomer]
  const [email, setEmail] = useState(party?.enterpriseEmail ?? '')
  const [phone, setPhone] = useState(party?.enterprisePhone ?? '')
  const [checked, setChecked] = useState<Field[]>([])

  // Decides both the asterisk and whether `emailFault` is told that an e-mail is needed. The phone
  // has no such condition.
  const needsEmail = loginStore.enterpriseType === AccountType.AUTHENTICATION
  const faults = { email: emailFault(email, needsEmail), phone: phoneFault(phone) }
  // Typing alone brings up no warning; leaving the field does. From then on it follows the text,
  // as the fault is worked out anew with each change.
  const frameOf = (field: Field) => {
    const tx = checked.includes(field) && faults[field]
    return {
      error: !!tx,
      errorMessage: tx ? translate(tx) : undefined,
      onBlur: () => setChecked([...checked, field]),
      maxLength: 100,
    }
  }
  // Both fields are marked first, so a field that was never entered shows its warning too. One
  // fault is enough to keep the dialog open. Otherwise it closes at once and does not wait for the
  // store to finish saving.
  const save = () => {
    setChecked(['email', 'phone'])
    if (faults.email || faults.phone) return
    onClose()
    editor.handleSaveInformationChange(email, phone)
  }
  return (
    <Dialog isVisible onBackButtonPress={onClose} testID="contact-dialog">
      <DialogHeader title={translate('listCustomerMenu.contact')} onClose={onClose} />
      <DialogBody contentContainerStyle={styles.body}>
        <Text style={texts.message}>
          {`${translate('listCustomerMenu.changeContactInformationFor')} `}
          <Text text={party?.enterpriseName} style={texts.strong} />
        </Text>
        <PrimaryInput
          label={translate('forgotPass.email')}
          asterisk={needsEmail}
          value={email}
          onChangeText={setEmail}
          keyboardType="email-address"
          autoCapitalize="none"
          autoFocus
          {...frameOf('email')}
          testID="contact-email"
        />
        <PrimaryInput
          label={translate('detailSigningMethod.mobileNumber')}
          asterisk
          value={phone}
          onChangeText={setPhone}
          keyboardType="numeric"
          {...frameOf('phone')}
          testID="contact-phone"
        />
      </DialogBody>
      <DialogFooter>
        <OutlinedButton label={translate('stepTwo.cancel')} onPressed={onClose} />
        <FilledButton label={translate('stepTwo.save')} onPressed={save} testID="save-contact" />
      </DialogFooter>
    </Dialog>
  )
}

const styles = StyleSheet.create({ body: { gap: verticalScale(14), paddingTop: verticalScale(12) } })
