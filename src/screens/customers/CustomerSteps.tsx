/*
 * Holds the form steps for entering a customer: who they are, who represents an enterprise, and
 * how they are reached and paid. The fields name a key of the form, and the form store decides
 * which of them appear, which are required and what options they offer. CustomerStep and
 * ContactStep read the customerForm store directly, whereas RepresentativeSection and
 * ContactFields take their form from useSubjectForm, so they follow whatever form that hook
 * returns.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef, type ComponentProps, type ReactNode } from 'react'
import type { TextInput } from 'react-native'
import { CommonCheckBox } from '@/components/basics/CommonCheckBox'
import { AddressFields } from '@/components/forms/AddressFields'
import { PickField } from '@/components/forms/PickField'
import { SelectField } from '@/components/forms/SelectField'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import {
  FormChoice,
  FormDay,
  FormSection,
  FormSex,
  FormText,
  useProblem,
  useSubjectForm,
} from '@/screens/customers/formFields'

/** The wizard has to be at rest before the keyboard comes. */
const KEYBOARD_WAIT = 1000

/** Who the customer is, and who speaks for them. */
export const CustomerStep = observer(({ longestIssuer = 100 }: { longestIssuer?: number }) => {
  // Two stores meet here: customerForm holds what is being entered, while the customer store only
  // tells whether accounts exist.
  const { customerForm: form, customer: detail } = useStores()
  const { customer, isPersonal, isFocusKindOfPaper } = form
  const paperNumber = useRef<TextInput>(null)
  // Serves a one-time request by the store to put the cursor in the paper number. The flag is
  // cleared only after the focus, which runs the effect once more and ends it at the first test.
  // If the step goes away within the 1000 ms, the timer is cancelled and the flag stays set, so
  // the request isn't lost with the step.
  useEffect(() => {
    if (!isFocusKindOfPaper) return
    const timer = setTimeout(() => {
      // The field may be gone or not yet attached, hence the optional call.
      paperNumber.current?.focus()
      form.setIsFocusKindOfPaper(false)
    }, KEYBOARD_WAIT)
    return () => clearTimeout(timer)
  }, [form, isFocusKindOfPaper])
  // The account and its e-mail address are shown only for an existing customer, and only where
  // accounts exist. A person gets sex and birthday, anyone else a tax code and the
  // representative's section. The code field disappears when the form lists it as absent; its
  // clean function strips white space at both ends only, so " A 12 " becomes "A 12". The issuer's
  // length is limited by longestIssuer, 100 unless the caller sets another.
  return (
    <>
      <FormSection tx="listCustomerMenu.customerInformationTitle">
        {customer && detail.hasAccounts && (
          <>
            <PickField label={translate('loginScreen.account')} value={customer.adminUser ?? ''} />
            <PickField label={translate('addCustomer.primaryEmail')} value={customer.primaryEmail ?? ''} />
          </>
        )}
        <FormChoice
          field="customerType"
          tx="listCustomerMenu.customerType"
          asterisk
          title="addCustomer.selectCustomer"
          options={form.dataCustomerType}
          onSelect={form.changeKind}
        />
        <FormText field="name" tx="listCustomerMenu.customerName" asterisk maxLength={200} />
        {!form.absent.includes('customerCode') && (
          <FormText
            field="customerCode"
            tx="listCustomerMenu.customerID"
            maxLength={50}
            autoCapitalize="none"
            clean={(text) => text.trim()}
          />
        )}
        {isPersonal ? (
          <>
            <FormSex field="sex" />
            <FormDay field="birthday" tx="listCustomerMenu.dateOfBirth" />
          </>
        ) : (
          <FormText field="taxCode" tx="addCustomer.taxCode" asterisk={form.isTaxCodeRequired} maxLength={20} />
        )}
        <FormChoice
          field="certificateId"
          tx="listCustomerMenu.kindOfPaper"
          asterisk
          title="addCustomer.selectKindOfPaper"
          options={form.papers}
        />
        <FormText
          field="certificateNo"
          tx="listCustomerMenu.legalPaperNumber"
          asterisk
          maxLength={20}
          inputRef={paperNumber}
        />
        <FormDay field="issuedDate" tx="listCustomerMenu.dateRange" asterisk />
        <FormText field="issuedAt" tx="listCustomerMenu.issuedBy" asterisk maxLength={longestIssuer} />
      </FormSection>
      {!isPersonal && <RepresentativeSection />}
    </>
  )
})

/** Who speaks for an enterprise. */
export const RepresentativeSection = observer(() => {
  // Only the name and the position are marked as required; the paper of the representative is
  // optional, unlike the customer's own. Its options come from a separate list of representative
  // papers.
  const form = useSubjectForm()
  return (
    <FormSection tx="listCustomerMenu.verifyRepresenInfo">
      <FormText field="representative" tx="listCustomerMenu.allName" asterisk maxLength={200} />
      <FormText field="position" tx="listCustomerMenu.position" asterisk maxLength={200} />
      <FormSex field="representativeSex" />
      <FormDay field="representativeBirthday" tx="listCustomerMenu.dateOfBirth" />
      <FormChoice
        field="representativeCertificateId"
        tx="listCustomerMenu.kindOfPaper"
        title="addCustomer.selectKindOfPaper"
        options={form.dataAllRepresentativeCertificate}
      />
      <FormText field="representativeCertificateNo" tx="listCustomerMenu.numberPaper" maxLength={20} />
      <FormDay field="representativeIssuedDate" tx="listCustomerMenu.dateRange" />
      <FormText field="representativeIssuedAt" tx="listCustomerMenu.issuedBy" maxLength={200} />
    </FormSection>
  )
})

/** How the customer is reached and paid. */
export const ContactStep = observer(() => {
  // The text message choice is offered only for a new customer whose e-mail address is required.
  // Otherwise the child is false, which React draws as nothing.
  const { customerForm: form } = useStores()
  return <ContactFields>{form.isAddCustomer && form.isEmailRequired && <SmsChoice />}</ContactFields>
})

type ContactProps = {
  /** Stands below the e-mail address. */
  children?: ReactNode
  /** How the account number is typed. */
  account?: Pick<ComponentProps<typeof FormText>, 'keyboardType' | 'clean'>
}

/** How a person or an enterprise is reached and paid. */
export const ContactFields = observer(({ children, account }: ContactProps) => {
  // Where the bank is typed it is a plain text field, otherwise a choice from a list; both work on
  // bankName, so the rest of the form needn't know which was used. The account props can only set
  // the keyboard and the cleaning, so the limit of 50 characters stands.
  const { isEmailRequired, isBankTyped } = useSubjectForm()
  return (
    <>
      <FormSection tx="listCustomerMenu.contact">
        <FormText field="phone" tx="listCustomerMenu.telephone" asterisk maxLength={20} keyboardType="number-pad" />
        <FormText
          field="email"
          tx="listCustomerMenu.email"
          asterisk={isEmailRequired}
          maxLength={100}
          keyboardType="email-address"
          autoCapitalize="none"
        />
        {children}
        <FormText field="fax" tx="listCustomerMenu.fax" maxLength={20} />
        <Address />
        <FormText field="address" tx="listCustomerMenu.address" asterisk maxLength={200} />
      </FormSection>
      <FormSection tx="listCustomerMenu.billingInformation">
        {isBankTyped ? <FormText field="bankName" tx="listCustomerMenu.bank" maxLength={200} /> : <Bank />}
        <FormText field="accountNumber" tx="listCustomerMenu.accountNumber" maxLength={50} {...account} />
        <FormText field="bankBranch" tx="listCustomerMenu.branch" maxLength={200} />
      </FormSection>
    </>
  )
})

const SmsChoice = observer(() => {
  const { customerForm: form } = useStores()
  // The outer form is the store and the inner one holds the entered values; change is given just
  // the key that differs.
  const { isSmsSend } = form.form
  return (
    <CommonCheckBox
      label={translate('addCustomer.isSendSMS')}
      isChecked={isSmsSend}
      onPress={() => form.change({ isSmsSend: !isSmsSend })}
    />
  )
})

const Address = observer(() => {
  const form = useSubjectForm()
  const { isNewAddress, cityId, districtId, wardId } = form.form
  // useProblem is a hook, so it is called for all three fields on each render, in the same order,
  // even if a scheme has no use for one of them.
  const problems = { cityId: useProblem('cityId'), districtId: useProblem('districtId'), wardId: useProblem('wardId') }
  // change and visit are handed over as bare functions, so they must work without being called on
  // the form. Switching the scheme goes through setIsNewAddress instead of change, and its result
  // isn't awaited.
  return (
    <AddressFields
      {...{ isNewAddress, cityId, districtId, wardId }}
      onScheme={(isNew) => void form.setIsNewAddress(isNew)}
      onSelect={form.change}
      isWhole={form.isWholeAddress}
      onVisit={form.visit}
      problems={problems}
      canClear={form.canClear}
    />
  )
})

const Bank = observer(() => {
  const form = useSubjectForm()
  const { bankName } = form.form
  // The form keeps the bank's value itself, not a separate id, so each option uses it as both id
  // and label: a value "X" becomes { id: "X", label: "X" }, and choosing it stores bankName "X".
  return (
    <SelectField
      label={translate('listCustomerMenu.bank')}
      title={translate('listCustomerMenu.selectBank')}
      options={form.banks.map(({ value }) => ({ id: value, label: value }))}
      selected={bankName}
      value={bankName}
      onSelect={({ id }) => form.change({ bankName: id })}
      testID="bankName"
    />
  )
})
