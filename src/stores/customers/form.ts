/*
 * Turns a customer record into the flat form that the user edits, and that form back into the body
 * that creates or changes a customer. A record has one sex and one birthday: formOf files them
 * under the person or the representative by customer type, and common folds them back into the
 * single pair. newCustomer and changedCustomer both build on common but treat groups differently,
 * the first sending the present ids, the second the former ids with additions and removals.
 */
import type { Id } from '@/core/api/endpoints'
import { CustomerType } from '@/core/constants'
import { isValidDate, normalizePickerDate, parseRobust } from '@/core/dates'
import { isPersonal } from '@/stores/customers/pictures'
import type { Customer, Group } from '@/stores/customers/types'

type Day = Date | ''
/** "" is unknown. */
type Sex = boolean | ''

/** The form of one customer. The fields are the service's own, with "" for what is not filled in. */
export type CustomerForm = {
  customerType: Id
  name: string
  customerCode: string
  sex: Sex
  birthday: Day
  taxCode: string
  certificateId: Id
  certificateNo: string
  issuedDate: Day
  issuedAt: string
  representative: string
  position: string
  representativeSex: Sex
  representativeBirthday: Day
  representativeCertificateId: Id
  representativeCertificateNo: string
  representativeIssuedDate: Day
  representativeIssuedAt: string
  phone: string
  email: string
  isSmsSend: boolean
  fax: string
  isNewAddress: boolean
  cityId: Id
  districtId: Id
  wardId: Id
  address: string
  bankName: string
  accountNumber: string
  bankBranch: string
}

/**
 * Built afresh on each call, so no two forms share an object. Its keys also decide which fields
 * formOf copies from a record.
 */
export const emptyForm = (): CustomerForm => ({
  customerType: CustomerType.PERSIONAL_CUSTOMTER,
  name: '',
  customerCode: '',
  sex: '',
  birthday: '',
  taxCode: '',
  certificateId: CustomerType.CCCD,
  certificateNo: '',
  issuedDate: '',
  issuedAt: '',
  representative: '',
  position: '',
  representativeSex: '',
  representativeBirthday: '',
  representativeCertificateId: CustomerType.CCCD,
  representativeCertificateNo: '',
  representativeIssuedDate: '',
  representativeIssuedAt: '',
  phone: '',
  email: '',
  isSmsSend: false,
  fax: '',
  isNewAddress: true,
  cityId: '',
  districtId: '',
  wardId: '',
  address: '',
  bankName: '',
  accountNumber: '',
  bankBranch: '',
})

/**
 * Validity is checked before normalizing, so a value that does not parse ends as "" in the form.
 */
const dayOf = (value: unknown): Day => {
  const day = parseRobust(value)
  return isValidDate(day) ? normalizePickerDate(day) : ''
}

const sexOf = (sex: Customer['sex']): Sex => {
  if (sex === true || sex === false) return sex
  // The key is made a string, so 1 and "1" both give true. A missing sex looks up "undefined" and
  // ends as "", while ?? keeps the false found for 0.
  return { 1: true, 0: false }[String(sex)] ?? ''
}

/** The form of a customer whom the service sent, or read from photographs. */
export const formOf = (customer: Customer): CustomerForm => {
  const isPerson = isPersonal(customer.customerType)
  const [sex, birthday] = [sexOf(customer.sex), dayOf(customer.birthday)]
  // The || turns false and 0 into "" as well, so sex and the two boolean switches have to be set
  // again after this is spread. Fields that the form lacks, such as id, are left behind.
  const texts = Object.fromEntries(
    Object.entries(emptyForm()).map(([field]) => [field, customer[field as keyof Customer] || '']),
  ) as CustomerForm
  return {
    ...texts,
    sex: isPerson ? sex : '',
    birthday: isPerson ? birthday : '',
    issuedDate: dayOf(customer.issuedDate),
    representativeSex: isPerson ? '' : sex,
    representativeBirthday: isPerson ? '' : birthday,
    representativeCertificateId: customer.representativeCertificateId || CustomerType.INDIVIDUAL_PERSIONAL_CUSTOMER,
    representativeIssuedDate: dayOf(customer.representativeIssuedDate),
    isSmsSend: !!customer.isSmsSend,
    isNewAddress: !!customer.isNewAddress,
  }
}

const REPRESENTATIVE = [
  'representative',
  'position',
  'representativeCertificateId',
  'representativeCertificateNo',
  'representativeIssuedDate',
  'representativeIssuedAt',
  'taxCode',
] as const

type Saved = {
  form: CustomerForm
  enterpriseId: Id
  attachments: object[]
  attachmentImages: object[]
  groups: Group[]
}

const idsOf = (groups: Group[]) => groups.map(({ id }) => id)
/**
 * Ids are compared as strings, so 5 and "5" count as one group. With former groups 1 and 2 and
 * present groups 2 and 3, changedCustomer removes 1 and adds 3; with null for the former, it adds
 * all present ones.
 */
const without = (groups: Group[], others: Group[]) => {
  const known = new Set(idsOf(others).map(String))
  return idsOf(groups).filter((id) => !known.has(String(id)))
}

/**
 * The later spreads must follow fields in order to win: a person's representative fields and tax
 * code go out as "", and an enterprise's sex and birthday are the representative's. An address
 * without districts gets nulls, which changedCustomer repeats for districtName because its places
 * would overwrite it.
 */
const common = ({ form, enterpriseId, attachments, attachmentImages }: Saved) => {
  const { representativeSex, representativeBirthday, ...fields } = form
  const isPerson = isPersonal(form.customerType)
  return {
    ...fields,
    ...(isPerson
      ? Object.fromEntries(REPRESENTATIVE.map((field) => [field, '']))
      : { sex: representativeSex, birthday: representativeBirthday }),
    ...(form.isNewAddress && { districtId: null, districtName: null }),
    enterpriseId,
    type: null,
    status: true,
    attachments,
    attachmentImages,
  }
}

/** What the service is sent of a new customer. */
export const newCustomer = (saved: Saved) => ({
  ...common(saved),
  primaryEmail: null,
  groupCustomerIds: idsOf(saved.groups),
})

type Update = Saved & {
  /** The customer as they were loaded. */
  customer: Customer
  /** Their groups then; null when these did not come: then none is taken away. */
  formerGroups: Group[] | null
  /** The names of the address. */
  places: { cityName: string; districtName: string; wardName: string }
}

/** What the service is sent of a customer who was changed. */
export const changedCustomer = ({ customer, formerGroups, places, ...saved }: Update) => ({
  ...common(saved),
  id: customer.id,
  customerId: customer.customerId,
  createdBy: customer.createdBy,
  adminUser: customer.adminUser,
  primaryEmail: customer.primaryEmail,
  ...(formerGroups && {
    groupCustomerIds: idsOf(formerGroups),
    customerGroupIdRemoves: without(formerGroups, saved.groups),
  }),
  customerGroupIdAdds: without(saved.groups, formerGroups ?? []),
  ...places,
  ...(saved.form.isNewAddress && { districtName: null }),
  isDeleted: false,
  version: 9,
  isSkipVersion: false,
  hasPermission: true,
})
