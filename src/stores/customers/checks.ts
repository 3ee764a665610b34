import type { Id } from '@/core/api/endpoints'
import { EMAIL_REGEX, NUMBER_PAPER, NUMBER_REGEX } from '@/core/constants'
import { nameOf } from '@/core/ids'
import { validateTaxCodePattern } from '@/core/text'
import type { CustomerForm } from '@/stores/customers/form'
import { isPersonal } from '@/stores/customers/pictures'
import type { Named } from '@/stores/customers/types'

export type Field = keyof CustomerForm

/** What is wrong with the form: the key of a text for each field. */
export type Problems = Partial<Record<Field, string>>

/** What the form is for decides how much of it has to be filled in. */
export type Circumstances = {
  kinds: Named[]
  papers: Named[]
  isEmailRequired: boolean
  /** An enterprise is known by its tax code. */
  isTaxCodeRequired?: boolean
  /** Down to the ward; otherwise the province will do. */
  isWholeAddress?: boolean
}

const isIn = (list: Named[], id: Id) => !!id && (!list.length || !!nameOf(list, id))

const required = (value: unknown, text: string) => (value ? undefined : text)
const matching = (value: string, pattern: RegExp, text: string) => (pattern.test(value) ? undefined : text)

const PAPER = 'addCustomer.numberOfPaperPatternError'

export const isGoodTaxCode = (value: string) => validateTaxCodePattern({ value, type: 'both' })

/** The fields of a step that are checked, each with what is wrong with it. */
const customerChecks = (form: CustomerForm, { kinds, papers, isTaxCodeRequired }: Circumstances): Problems => ({
  customerType: required(isIn(kinds, form.customerType), 'addCustomer.customerTypeError'),
  name: required(form.name, 'addCustomer.nameCustomerError'),
  customerCode: matching(form.customerCode, /^\S*$/, 'stepOne.customerCodeAnouce'),
  ...(isTaxCodeRequired &&
    !isPersonal(form.customerType) && {
      taxCode:
        required(form.taxCode, 'addCustomer.taxCodePaperError') ??
        required(isGoodTaxCode(form.taxCode), 'addCustomer.taxCodePatternError'),
    }),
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

const contactChecks = (form: CustomerForm, { isEmailRequired, isWholeAddress }: Circumstances): Problems => ({
  phone:
    required(form.phone, 'addCustomer.phoneError') ?? matching(form.phone, NUMBER_REGEX, 'addCustomer.phonePattern'),
  ...(isEmailRequired && {
    email:
      required(form.email, 'addCustomer.emailError') ??
      matching(form.email, EMAIL_REGEX, 'addCustomer.emailPatternError'),
  }),
  fax: matching(form.fax, NUMBER_REGEX, 'addCustomer.faxPattern'),
  cityId: required(form.cityId, 'addCustomer.idProvinceError'),
  ...(isWholeAddress && {
    districtId: required(form.isNewAddress || form.districtId, 'addCustomer.idDistrictError'),
    wardId: required(form.wardId, 'addCustomer.idCommuneError'),
  }),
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
 * Which of the fields that a stored record is known by stay as they are. What is missing, or refused by the checks, can
 * be changed: the form could never be saved otherwise. Another kind of customer has other papers. `storedChecks` are
 * those of the record.
 */
export const fixedFields = (fields: Field[], form: CustomerForm, stored: CustomerForm, storedChecks: Problems[]) => {
  const wrong: Problems = Object.assign({}, ...storedChecks)
  const isSame = (field: Field) => String(form[field]) === String(stored[field])
  return fields.filter(
    (field) => stored[field] && !wrong[field] && isSame(field) && (field === 'taxCode' || isSame('customerType')),
  )
}
