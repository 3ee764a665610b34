/*
 * Turns a customer into titled sections of label and value rows. Ids are looked up in the
 * catalogues, and dates are formatted on the way. Labels and titles stay text keys; only the value
 * for sex goes through `translate`. The result comes in two parts, `before` and `after`, and the
 * customer's type decides which sections go where.
 */
import type { Section } from '@/components/layout/Facts'
import { formatDate } from '@/core/dates'
import { nameOf } from '@/core/ids'
import { isPersonal } from '@/stores/customers/pictures'
import type { Customer, Named } from '@/stores/customers/types'

/** Where the names of a customer's ids stand. */
type Catalogues = {
  kinds: Named[]
  papers: Named[]
  /**
   * Apart from `papers`, as the same id can have another name in each: persons and representatives
   * are looked up here, enterprises in `papers`.
   */
  personalPapers: Named[]
  provinces: Named[]
  districts: Named[]
  wards: Named[]
}

/** The key of a text, as the detail shows no other words. */
const sexKey = (sex: Customer['sex']) =>
  sex === true ? 'listCustomerMenu.male' : sex === false ? 'listCustomerMenu.feMale' : undefined

/** What the detail tells about a customer besides their files and groups. */
export const detailSections = (
  customer: Customer,
  { kinds, papers, personalPapers, provinces, districts, wards }: Catalogues,
  hasAccounts: boolean,
  translate: (key: string) => string,
) => {
  // Decides on the rows, the paper catalogue and the order of the sections, so all three follow
  // the same answer.
  const isPerson = isPersonal(customer.customerType)
  // A key or `undefined`. An unknown sex is not translated, and its row stays with no value.
  const sex = sexKey(customer.sex)
  // Used in one of two places: among the customer's own rows for a person, or in the
  // representative's section for an enterprise.
  const person: Section['rows'] = [
    ['listCustomerMenu.dateOfBirth', formatDate(customer.birthday)],
    ['listCustomerMenu.sex', sex && translate(sex)],
  ]
  // Spreading an empty list leaves a row out altogether, while a row whose value is missing stays.
  // The customer code depends on the property being there, not on its value, so an undefined code
  // still gets its row.
  const information: Section = {
    title: 'listCustomerMenu.customerInformation',
    rows: [
      ...(hasAccounts
        ? ([
            ['listCustomerMenu.account', customer.adminUser],
            ['listCustomerMenu.defaultEmail', customer.primaryEmail],
          ] satisfies Section['rows'])
        : []),
      ['listCustomerMenu.customerName', customer.name],
      ['listCustomerMenu.customerType', nameOf(kinds, customer.customerType)],
      // The internal edition gives them no code.
      ...('customerCode' in customer
        ? ([['listCustomerMenu.customerID', customer.customerCode]] satisfies Section['rows'])
        : []),
      ...(isPerson ? person : []),
      ['listCustomerMenu.kindOfPaper', nameOf(isPerson ? personalPapers : papers, customer.certificateId)],
      ['listCustomerMenu.numberPaper', customer.certificateNo],
      ['listCustomerMenu.dateRange', formatDate(customer.issuedDate)],
      ['listCustomerMenu.issuedBy', customer.issuedAt],
      ...(isPerson ? [] : ([['verifyBusinessInfo.taxCode', customer.taxCode]] satisfies Section['rows'])),
    ],
  }
  // Built for every customer, but handed out only for enterprises. Sex and date of birth come from
  // the customer's plain `sex` and `birthday` fields; the papers have `representative` fields of
  // their own.
  const representative: Section = {
    title: 'listCustomerMenu.verifyRepresenInfo',
    rows: [
      ['verifyRepresenInfo.allName', customer.representative],
      ['listCustomerMenu.position', customer.position],
      ...person,
      ['listCustomerMenu.kindOfPaper', nameOf(personalPapers, customer.representativeCertificateId)],
      ['listCustomerMenu.numberPaper', customer.representativeCertificateNo],
      ['listCustomerMenu.dateRange', formatDate(customer.representativeIssuedDate)],
      ['listCustomerMenu.issuedBy', customer.representativeIssuedAt],
    ],
  }
  // In the new address scheme there is no district, so the province is followed directly by the
  // ward. Stands before the files for a person and after them for an enterprise.
  const contact: Section = {
    title: 'listCustomerMenu.contact',
    rows: [
      ['listCustomerMenu.province', nameOf(provinces, customer.cityId)],
      ...(customer.isNewAddress
        ? []
        : ([['listCustomerMenu.district', nameOf(districts, customer.districtId)]] satisfies Section['rows'])),
      ['listCustomerMenu.village', nameOf(wards, customer.wardId)],
      ['listCustomerMenu.address', customer.address],
      ['listCustomerMenu.email', customer.email],
      ['listCustomerMenu.telephone', customer.phone],
      ['listCustomerMenu.fax', customer.fax],
    ],
  }
  // The same for both types, and the last section of `before`.
  const billing: Section = {
    title: 'listCustomerMenu.billingInformation',
    rows: [
      ['listCustomerMenu.bank', customer.bankName],
      ['listCustomerMenu.accountNumber', customer.accountNumber],
      ['listCustomerMenu.branch', customer.bankBranch],
    ],
  }
  // The files stand between the two.
  return isPerson
    ? { before: [information, contact, billing], after: [] }
    : { before: [information, representative, billing], after: [contact] }
}
