import type { Section } from '@/components/layout/Facts'
import { formatDate } from '@/core/dates'
import { nameOf } from '@/stores/contract/customers/catalogue'
import type { CustomerForm } from '@/stores/contract/customers/form'
import { isPersonal } from '@/stores/contract/customers/pictures'
import type { Named } from '@/stores/contract/customers/types'
import type { Profile } from '@/stores/contract/profile/profile'

/** Where the names of a profile's ids stand. */
type Catalogues = { papers: Named[]; personalPapers: Named[]; provinces: Named[]; districts: Named[]; wards: Named[] }

/** What a profile says, as it was loaded or as it is edited; `account` belongs to the user and is never edited. */
export const profileSections = (
  form: CustomerForm,
  account: Pick<Profile, 'adminUser' | 'status'> | null,
  { papers, personalPapers, provinces, districts, wards }: Catalogues,
  translate: (key: string) => string,
): Section[] => {
  const isPerson = isPersonal(form.customerType)
  const sexText = (sex: CustomerForm['sex']) =>
    sex === '' ? '' : translate(sex ? 'listCustomerMenu.male' : 'listCustomerMenu.feMale')
  const identity: Section = {
    title: 'editInformationCustomer.VerifyTheSubject',
    rows: [
      ['listCustomerMenu.account', account?.adminUser],
      [isPerson ? 'verifyRepresenInfo.allName' : 'editInformationCustomer.enterprisedName', form.name],
      [
        'editInformationCustomer.status',
        translate(account?.status ? 'listSigningMethod.active1' : 'listSigningMethod.inactive'),
      ],
      ...((isPerson
        ? [
            ['listCustomerMenu.dateOfBirth', formatDate(form.birthday)],
            ['listCustomerMenu.sex', sexText(form.sex)],
          ]
        : []) satisfies Section['rows']),
      ['listCustomerMenu.kindOfPaper', nameOf(isPerson ? personalPapers : papers, form.certificateId)],
      ['listCustomerMenu.numberPaper', form.certificateNo],
      ['listCustomerMenu.dateRange', formatDate(form.issuedDate)],
      ['listCustomerMenu.issuedBy', form.issuedAt],
      ...((isPerson ? [] : [['verifyBusinessInfo.taxCode', form.taxCode]]) satisfies Section['rows']),
    ],
  }
  const representative: Section = {
    title: 'listCustomerMenu.verifyRepresenInfo',
    rows: [
      ['verifyRepresenInfo.allName', form.representative],
      ['listCustomerMenu.position', form.position],
      ['listCustomerMenu.dateOfBirth', formatDate(form.representativeBirthday)],
      ['listCustomerMenu.sex', sexText(form.representativeSex)],
      ['listCustomerMenu.kindOfPaper', nameOf(personalPapers, form.representativeCertificateId)],
      ['listCustomerMenu.numberPaper', form.representativeCertificateNo],
      ['listCustomerMenu.dateRange', formatDate(form.representativeIssuedDate)],
      ['listCustomerMenu.issuedBy', form.representativeIssuedAt],
    ],
  }
  const contact: Section = {
    title: 'listCustomerMenu.contact',
    rows: [
      ['listCustomerMenu.province', nameOf(provinces, form.cityId)],
      ...((form.isNewAddress
        ? []
        : [['listCustomerMenu.district', nameOf(districts, form.districtId)]]) satisfies Section['rows']),
      ['listCustomerMenu.village', nameOf(wards, form.wardId)],
      ['listCustomerMenu.address', form.address],
      ['listCustomerMenu.email', form.email],
      ['listCustomerMenu.telephone', form.phone],
      ['listCustomerMenu.fax', form.fax],
    ],
  }
  const billing: Section = {
    title: 'listCustomerMenu.billingInformation',
    rows: [
      ['listCustomerMenu.bank', form.bankName],
      ['listCustomerMenu.accountNumber', form.accountNumber],
      ['listCustomerMenu.branch', form.bankBranch],
    ],
  }
  return [identity, ...(isPerson ? [] : [representative]), contact, billing]
}
