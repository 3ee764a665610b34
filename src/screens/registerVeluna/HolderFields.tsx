/*
 * Draws the fields of a registration's holder in three groups: pictures, person, and paper with
 * contact details. The form and its faults belong to the caller, and each change goes up through
 * onChange, so no typed value is kept here. The registration store decides what can be edited:
 * isEditable closes the fields as a whole, and a value that the service already knows can lock its
 * own field. Inputs that may have a fault are wrapped in Field, which hands inTheWay to Revealed
 * when it names that input.
 */
import { observer } from 'mobx-react-lite'
import { useState, type ComponentProps } from 'react'
import type { ViewProps } from 'react-native'
import { AddressDialog } from '@/components/forms/AddressDialog'
import { DateField } from '@/components/forms/DateField'
import { PickField } from '@/components/forms/PickField'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { SelectField } from '@/components/forms/SelectField'
import { Revealed } from '@/components/layout/RevealingScroll'
import { CERTIFICATE_TYPE } from '@/core/constants'
import { formatDate } from '@/core/dates'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { useStore } from '@/core/storeContext'
import { IdentityPictureSlot } from '@/screens/registerVeluna/IdentityPictureSlot'
import { Section } from '@/screens/registerVeluna/StepPage'
import type { HolderFaults, HolderForm } from '@/stores/registerVeluna/holderForm'
import type { PictureName } from '@/stores/registerVeluna/types'

type Props = {
  form: HolderForm
  /**
   * Holds translation keys by field name; told makes them into the props that an input shows.
   */
  faults: HolderFaults
  /** The field that was in the way when the user tried to go on, to be brought into view. */
  inTheWay: { field?: keyof HolderFaults }
  /**
   * A call carries only the fields that changed, so the caller has to merge it into the form
   * rather than replace the form with it.
   */
  onChange: (change: Partial<HolderForm>) => void
}

/**
 * Gives the two error props together, to be spread into an input. A missing fault gives error
 * false and no message, a key gives error true and its translated text.
 */
const told = (fault?: string) => ({ error: !!fault, errorMessage: fault && translate(fault) })

/**
 * Each name serves as a key of the form, the faults and the store, and as a test id. Renaming one
 * only here would break those lookups. The order is the order on the screen.
 */
const PICTURES: [name: PictureName, tx: string][] = [
  ['fontId', 'listCustomerMenu.frontId'],
  ['backId', 'listCustomerMenu.backId'],
  ['face', 'listCustomerMenu.portrait'],
]

/** A field that may have a fault. */
const Field = ({ name, inTheWay, ...view }: ViewProps & Pick<Props, 'inTheWay'> & { name: keyof HolderFaults }) => (
  <Revealed call={inTheWay.field === name ? inTheWay : undefined} {...view} />
)

/** Pictures that the service has already can't be changed here. */
export const PictureFields = observer(({ form, faults, inTheWay, onChange }: Props) => {
  // The form's picture is the one shown, while the store's entry of the same name tells whether
  // the service has one. If it does, or if nothing can be edited, the slot gets no onChange. A
  // picture that fails to load is reported to the store under its name.
  const { registerVelunaStore: store } = useStore()
  return (
    <Section tx="listCustomerMenu.identificationInformation">
      {PICTURES.map(([name, tx]) => (
        <Field key={name} name={name} inTheWay={inTheWay}>
          <IdentityPictureSlot
            label={translate(tx)}
            picture={form[name]}
            onChange={store.isEditable && !store[name] ? (picture) => onChange({ [name]: picture }) : undefined}
            onBroken={() => store.failPicture(name)}
            errorMessage={told(faults[name]).errorMessage}
            testID={name}
          />
        </Field>
      ))}
    </Section>
  )
})

/** What the service knows of the person stands. */
export const HolderFields = observer(({ form, faults, inTheWay, onChange }: Props) => {
  // There may be no known data, hence the optional access below; then only isEditable locks the
  // fields.
  const { isEditable, informationCustomer: known } = useStore().registerVelunaStore
  // Made once on mounting, so the limit of the birthday stays the same object through later
  // renders.
  const [today] = useState(() => new Date())
  // The form keeps the translated label as the sex, not the id. The ids 1 and 2 serve only the
  // list, and the selected one is found by comparing labels: the male label gives 1, the female
  // one 2, and any other text selects nothing.
  const sexes = ['listCustomerMenu.male', 'listCustomerMenu.feMale'].map((tx, i) => ({
    id: i + 1,
    label: translate(tx),
  }))
  // The name has no handler, so it is only shown, even while the other fields can be edited.
  return (
    <Section tx="listCustomerMenu.customerInformationTitle">
      <PickField label={translate('listCustomerMenu.allName')} value={form.name} />
      <Field name="birthday" inTheWay={inTheWay}>
        <DateField
          label={translate('listCustomerMenu.dateOfBirth')}
          asterisk
          value={form.birthday}
          onSelect={(birthday) => onChange({ birthday })}
          maximumDate={today}
          disabled={!isEditable || !!known?.birthday}
          {...told(faults.birthday)}
          testID="birthday"
        />
      </Field>
      <SelectField
        label={translate('listCustomerMenu.sex')}
        title={translate('addCustomer.selectGender')}
        options={sexes}
        value={form.sex}
        selected={sexes.find(({ label }) => label === form.sex)?.id}
        onSelect={({ label }) => onChange({ sex: label })}
        disabled={!isEditable || !!known?.sex}
        testID="sex"
      />
    </Section>
  )
})

/**
 * An unknown or missing id gives empty text, so the field is shown without a value instead of
 * failing. Two of the names are fixed texts and stay the same in every language.
 */
const kindOfPaper = (certificateId?: number) => {
  switch (certificateId) {
    case CERTIFICATE_TYPE.CMTND:
      return translate('addCustomer.cmtnd')
    case CERTIFICATE_TYPE.HC:
      return translate('pickPhotoVerify.passport')
    case CERTIFICATE_TYPE.CCCD:
      return 'CCCD'
    case CERTIFICATE_TYPE.OTHER:
      return 'Giấy tờ khác'
    default:
      return ''
  }
}

/** Typed as long as no order is under way. */
const TypedField = ({ isEditable, ...field }: ComponentProps<typeof PrimaryInput> & { isEditable: boolean }) =>
  isEditable ? <PrimaryInput asterisk {...field} /> : <PickField label={field.label} asterisk value={field.value} />

/**
 * In milliseconds, as Date.now counts: 24 × 60 × 60 × 1000 = 86,400,000.
 */
const DAY = 24 * 60 * 60 * 1000

/** The identity paper, and how to reach its holder. */
export const PaperFields = observer(({ form, faults, inTheWay, onChange }: Props) => {
  // isEnabledSelectProvince locks only the province within the address dialog; whether the dialog
  // can be opened at all depends on isEditable.
  const { isEditable, isEnabledSelectProvince, informationCustomer: known } = useStore().registerVelunaStore
  // The earliest expiry date on offer, 24 hours after mounting, so a paper that runs out today
  // can't be entered. Opened at 10:00 on the 5th, the limit is 10:00 on the 6th, and it isn't
  // moved by later renders.
  const [tomorrow] = useState(() => new Date(Date.now() + DAY))
  // The dialog is mounted only while this is true, so each opening starts from the address in the
  // form. Confirming hands the address up, and it is onClose that takes the dialog away.
  const [isAddressOpen, setAddressOpen] = useState(false)
  // Waits until the field is left, because trimming at each key would swallow the space typed
  // between two words. "  Cục CS " then becomes "Cục CS", with the inner space kept.
  const trimIssuer = () => onChange({ issuedAt: form.issuedAt.trim() })
  // The kind of paper, its number, its issue date and the old address are only shown. The issuer,
  // the phone number and the email turn into plain display fields when nothing can be edited, and
  // then only label and value are passed on, so their faults and handlers have no effect. The
  // expiry date is also locked when the service knows it, whereas the contact address depends on
  // isEditable alone.
  return (
    <Section tx="listCustomerMenu.identificationInformation">
      <PickField label={translate('listCustomerMenu.kindOfPaper')} value={kindOfPaper(form.certificateId)} />
      <PickField label={translate('listCustomerMenu.numberPaper')} value={form.certificateNo} />
      <PickField label={translate('listCustomerMenu.dateRange')} value={formatDate(form.issuedDate)} />
      <Field name="expiryDate" inTheWay={inTheWay}>
        <DateField
          label={translate('listCustomerMenu.expirationDate')}
          asterisk
          value={form.expiryDate}
          onSelect={(expiryDate) => onChange({ expiryDate })}
          minimumDate={tomorrow}
          disabled={!isEditable || !!known?.expiryDate}
          {...told(faults.expiryDate)}
          testID="expiry-date"
        />
      </Field>
      <Field name="issuedAt" inTheWay={inTheWay}>
        <TypedField
          isEditable={isEditable}
          label={translate('listCustomerMenu.issuedBy')}
          placeholder={translate('addSignature.enter')}
          value={form.issuedAt}
          onChangeText={(issuedAt) => onChange({ issuedAt })}
          onBlur={trimIssuer}
          {...told(faults.issuedAt)}
          testID="issued-at"
        />
      </Field>
      <PickField label={translate('addSignature.oldDocumentAddress')} value={form.oldAddress} lines={2} />
      <Field name="contactAddress" inTheWay={inTheWay}>
        <PickField
          label={translate('addSignature.newDocumentAddress')}
          asterisk
          value={form.contactAddress.fullAddress}
          placeholder={translate('addCustomer.selectValue')}
          lines={2}
          icon={Icons.ARROW_DOWN}
          onPress={() => setAddressOpen(true)}
          disabled={!isEditable}
          {...told(faults.contactAddress)}
          testID="contact-address"
        />
      </Field>
      <Field name="phoneNumber" inTheWay={inTheWay}>
        <TypedField
          isEditable={isEditable}
          label={translate('listCustomerMenu.contactPhoneNumber')}
          value={form.phoneNumber}
          onChangeText={(phoneNumber) => onChange({ phoneNumber })}
          keyboardType="number-pad"
          maxLength={20}
          {...told(faults.phoneNumber)}
          testID="phone-number"
        />
      </Field>
      <Field name="email" inTheWay={inTheWay}>
        <TypedField
          isEditable={isEditable}
          label={translate('forgotPass.email')}
          value={form.email}
          onChangeText={(email) => onChange({ email })}
          keyboardType="email-address"
          autoCapitalize="none"
          maxLength={100}
          {...told(faults.email)}
          testID="email"
        />
      </Field>
      {isAddressOpen && (
        <AddressDialog
          value={form.contactAddress}
          isProvinceLocked={!isEnabledSelectProvince}
          onClose={() => setAddressOpen(false)}
          onConfirm={(contactAddress) => onChange({ contactAddress })}
        />
      )}
    </Section>
  )
})
