import type { Id } from '@/core/api/endpoints'
import { EMAIL_REGEX, NUMBER_PAPER, NUMBER_REGEX } from '@/core/constants'
import { nameOf } from '@/stores/contract/customers/catalogue'
import type { CustomerForm } from '@/stores/contract/customers/form'
import { isPersonal } from '@/stores/contract/customers/pictures'
import type { Named } from '@/stores/contract/customers/types'

export type Field = keyof CustomerForm

/** What is wrong with the form: the key of a text for each field. */
export type Problems = Partial<Record<Field, string>>

type Circumstances = { kinds: Named[]; papers: Named[]; isEmailRequired: boolean }

const isIn = (list: Named[], id: Id) => !!id && (!list.length || !!nameOf(list, id))

const required = (value: unknown, text: string) => (value ? undefined : text)
const matching = (value: string, pattern: RegExp, text: string) => (pattern.test(value) ? undefined : text)

const PAPER = 'addCustomer.numberOfPaperPatternError'

/** The fields of a step that are checked, each with what is wrong with it. */
const customerChecks = (form: CustomerForm, { kinds, papers }: Circumstances): Problems => ({
  customerType: required(isIn(kinds, form.customerType), 'addCustomer.customerTypeError'),
  name: required(form.name, 'addCustomer.nameCustomerError'),
  customerCode: matching(form.customerCode, /^\S*$/, 'stepOne.customerCodeAnouce'),
  certificateId: required(isIn(papers, form.certificateId), 'addCustomer.kindOfPaperError'),
  certificateNo:
    required(form.certificateNo, 'addCustomer.numberOfPaperError') ?? matching(form.certificateNo, NUMBER_PAPER, PAPER),
  issuedDate: required(form.issuedDate, 'addCustomer.issuedDateRange'),
  issuedAt: required(form.issuedAt, 'addCustomer.issuedByError'),
  ...(!isPersonal(form.customerType) && {
    representative: required(form.representative, 'addCustomer.nameRepresentativeError'),
    position: required(form.position, 'addCustomer.positionError'),
    representativeCertificateNo: matching(form.representativeCertificateNo, NUMBER_PAPER, PAPER),
  }),
})

const contactChecks = (form: CustomerForm, { isEmailRequired }: Circumstances): Problems => ({
  phone:
    required(form.phone, 'addCustomer.phoneError') ?? matching(form.phone, NUMBER_REGEX, 'addCustomer.phonePattern'),
  ...(isEmailRequired && {
    email:
      required(form.email, 'addCustomer.emailError') ??
      matching(form.email, EMAIL_REGEX, 'addCustomer.emailPatternError'),
  }),
  fax: matching(form.fax, NUMBER_REGEX, 'addCustomer.faxPattern'),
  cityId: required(form.cityId, 'addCustomer.idProvinceError'),
  address: required(form.address, 'addCustomer.addressError'),
  accountNumber: matching(form.accountNumber, NUMBER_PAPER, 'addCustomer.bankAccountPattern'),
})

/** The checks of the wizard's steps. The later steps have none. */
export const formChecks = (form: CustomerForm, circumstances: Circumstances) => [
  customerChecks(form, circumstances),
  contactChecks(form, circumstances),
]

export const hasProblem = (problems: Problems) => Object.values(problems).some(Boolean)

/**
 * What can no longer be changed once a customer is stored. A value that is missing, or that the checks refuse, can: the
 * form could never be saved otherwise.
 */
export const isFixed = (field: Field, form: CustomerForm, stored: CustomerForm, papers: Named[]) => {
  if (field === 'taxCode') return !!stored.taxCode
  if (field === 'certificateNo') return !!stored.certificateNo && NUMBER_PAPER.test(stored.certificateNo)
  return (
    field === 'certificateId' &&
    isIn(papers, stored.certificateId) &&
    String(form.certificateId) === String(stored.certificateId) &&
    String(form.customerType) === String(stored.customerType)
  )
}
