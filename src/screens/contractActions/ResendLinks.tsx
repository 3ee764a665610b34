/*
 * Lets the user tick the parties of a contract, choose for each whether an SMS goes out, and hand
 * the result to the store. The choices live in local state that starts from the store's list. A
 * card passes a changed copy of its party up instead of editing it in place, and the dialog swaps
 * that for the old object, found by identity. Sending hands over the list, then closes the dialog
 * without waiting for the outcome.
 */
import { observer } from 'mobx-react-lite'
import { useState, type ReactNode } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { CommonCheckBox } from '@/components/basics/CommonCheckBox'
import { HitArea } from '@/components/basics/HitArea'
import { MaterialIcons } from '@/components/basics/MaterialIcons'
import { StatusBadge } from '@/components/basics/StatusBadge'
import { Text } from '@/components/basics/Text'
import { Dialog, DialogBody, DialogFooter } from '@/components/dialogs/Dialog'
import { DialogHeader } from '@/components/dialogs/DialogHeader'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { horizontalScale, screenHeight, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import type { CustomerToSign } from '@/stores/contractActions/types'

/**
 * Translation keys by status code. Codes 2 and 6 share one text; a code outside 1 to 6 finds
 * nothing here, so the badge gets undefined.
 */
const STATUS: Record<number, string> = {
  1: 'progressContract.unprocessed',
  2: 'progressContract.processing',
  3: 'progressContract.denied',
  4: 'progressContract.completed2',
  5: 'progressContract.cancelled',
  6: 'progressContract.processing',
}

/**
 * `label` is a translation key, not finished text. Its column has a fixed width, so that the
 * values in a card start at the same edge.
 */
const Row = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.row}>
    <Text tx={label} style={[texts.message, styles.label]} />
    <View style={styles.value}>{children}</View>
  </View>
)

type CardProps = { customer: CustomerToSign; onChange: (customer: CustomerToSign) => void }

/** One party: whether it gets the link again, and whether an SMS goes along with the e-mail. */
const CustomerCard = ({ customer, onChange }: CardProps) => {
  const { isChecked, methodSign } = customer
  // Both levels are copied, so that the other fields of `methodSign`, such as the e-mail address,
  // survive and the object that came from the store is not changed by a tap.
  const toggleSms = () => onChange({ ...customer, methodSign: { ...methodSign, isCheckSMS: !methodSign.isCheckSMS } })
  // Unticking a party only greys and locks its SMS box: the choice is kept and counts again once
  // the party is ticked. The e-mail box is locked for good and merely shows that there is an
  // address.
  return (
    <View style={styles.card}>
      <View style={styles.rows}>
        <Row label="listCustomerMenu.customer">
          <Text text={customer.userName} style={[texts.message, texts.strong]} />
        </Row>
        <Row label="detailSigningMethod.status">
          <StatusBadge statusText={STATUS[customer.status]} />
        </Row>
        <Row label="listCustomerMenu.sendingMethod">
          <CommonCheckBox
            label="SMS"
            isChecked={methodSign.isCheckSMS}
            disabled={!isChecked}
            boxCheckedStyle={!isChecked && styles.greyBox}
            onPress={toggleSms}
          />
          {!!methodSign.email && <CommonCheckBox label="Email" isChecked disabled boxCheckedStyle={styles.greyBox} />}
        </Row>
      </View>
      <TouchableOpacity
        onPress={() => onChange({ ...customer, isChecked: !isChecked })}
        accessibilityRole="checkbox"
        accessibilityLabel={customer.userName}
        aria-checked={isChecked}
        testID="choose-customer"
      >
        <HitArea />
        <MaterialIcons
          name={isChecked ? 'check-circle' : 'radio-button-unchecked'}
          color={isChecked ? AppColors.color_12B76A : AppColors.color_9CA3AF}
        />
      </TouchableOpacity>
    </View>
  )
}

/**
 * A tick alone is not enough: with `isChecked` true, SMS off and no e-mail address this gives
 * false, and turning SMS on makes it true. One party that passes is enough to enable the send
 * button.
 */
const canBeReached = ({ isChecked, methodSign }: CustomerToSign) =>
  isChecked && (methodSign.isCheckSMS || !!methodSign.email)

/** Chooses who gets the link to sign the contract once more. */
export const ResendLinks = observer(() => {
  const { contractActionStore: actions } = useStore()
  // The store's list is read as the starting value only: a later change of it does not reach the
  // open dialog.
  const [customers, setCustomers] = useState<CustomerToSign[]>(actions.listCustomerProcess)
  const send = () => {
    // The list is not filtered: unticked parties go along, with `isChecked` false.
    void actions.triggerSendLinkSign(customers)
    actions.close()
  }
  // A party may lack identifiers, so the key takes the first one present of id, user id and phone,
  // and the position as a last resort.
  return (
    <Dialog isVisible onBackButtonPress={actions.close} testID="resend-links">
      <DialogHeader
        title={`${translate('listCustomerMenu.resendLink')} ${actions.contract?.name ?? ''}`}
        onClose={actions.close}
        flexDirection="column-reverse"
      />
      <Text tx="listCustomerMenu.chooseCustomer" style={[texts.message, styles.hint]} />
      <DialogBody style={styles.list} contentContainerStyle={styles.cards}>
        {customers.map((customer, i) => (
          <CustomerCard
            key={customer.id ?? customer.userId ?? customer.phone ?? i}
            customer={customer}
            onChange={(changed) => setCustomers(customers.map((it) => (it === customer ? changed : it)))}
          />
        ))}
      </DialogBody>
      <DialogFooter>
        <OutlinedButton label={translate('verifySubject.cancel')} onPressed={actions.close} />
        <FilledButton
          label={translate('listCustomerMenu.send')}
          isEnabled={customers.some(canBeReached)}
          onPressed={send}
          testID="send-links"
        />
      </DialogFooter>
    </Dialog>
  )
})

const styles = StyleSheet.create({
  hint: { marginVertical: verticalScale(12) },
  list: { maxHeight: screenHeight * 0.45 },
  cards: { gap: verticalScale(8) },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(8),
    padding: horizontalScale(12),
    borderWidth: 1,
    borderRadius: 12,
    borderColor: AppColors.color_E5E7EB,
  },
  rows: { flex: 1, gap: verticalScale(8) },
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(8) },
  label: { width: horizontalScale(96) },
  value: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: horizontalScale(16) },
  greyBox: { backgroundColor: AppColors.color_9CA3AF, borderColor: AppColors.color_9CA3AF },
})
