/*
 * Turns a customer form into titled sections of label and value pairs. factsOf works out the facts
 * and marks those that this holder can't have as undefined, while a wording says which fact stands
 * under which label and in what order. profileSections joins the two and leaves out undefined
 * facts, then sections without rows. Empty text and undefined must therefore be kept apart: the
 * first keeps its row, the second drops it. The catalogues, the stored profile and the translation
 * come in as arguments, so no store is read here.
 */
import type { Section } from '@/components/layout/Facts'
import { formatDate } from '@/core/dates'
import { nameOf } from '@/core/ids'
import type { CustomerForm } from '@/stores/customers/form'
import { isPersonal } from '@/stores/customers/pictures'
import type { Named } from '@/stores/customers/types'
import type { Profile } from '@/stores/profile/profile'

/** Where the names of a profile's ids stand. */
type Catalogues = { papers: Named[]; personalPapers: Named[]; provinces: Named[]; districts: Named[]; wards: Named[] }

/** What a profile says. What is undefined is nothing that this holder can have. */
const factsOf = (
  form: CustomerForm,
  stored: Pick<Profile, 'adminUser' | 'status' | 'representativeCertificateId'> | null,
  { papers, personalPapers, provinces, districts, wards }: Catalogues,
  translate: (key: string) => string,
) => {
  // False also for a form without a kind, which is then told as an enterprise except for the
  // possible facts below.
  const isPerson = isPersonal(form.customerType)
  // The empty string is tested first because false is an answer too: '' stays '', true gives the
  // male text and false the female one.
  const sexText = (sex: CustomerForm['sex']) =>
    sex === '' ? '' : translate(sex ? 'listCustomerMenu.male' : 'listCustomerMenu.feMale')
  // Undefined takes the row away, whereas a person who merely lacks the value keeps a row with
  // empty text.
  const ofPerson = (text: string) => (isPerson ? text : undefined)
  // The opposite of ofPerson, so of personName and enterpriseName exactly one is defined, and the
  // name is told once.
  const ofEnterprise = (text: string) => (isPerson ? undefined : text)
  // A person and a form without a kind get the text; an enterprise that is known as one gets
  // undefined.
  const ofPossiblePerson = (text: string) => (isPerson || !form.customerType ? text : undefined)
  // Without a stored profile the account is empty and the status reads as inactive. The catalogue
  // for the paper depends on the holder, since one id can have different names: in the tests 30002
  // is "Căn cước" for a person and "Giấy phép" for an enterprise. The possible birthday falls back
  // to the representative's when the form has none of its own. An address of the new sort has no
  // district, so that row goes, while an unknown province or ward keeps its row.
  return {
    account: stored?.adminUser ?? '',
    status: translate(stored?.status ? 'listSigningMethod.active1' : 'listSigningMethod.inactive'),
    personName: ofPerson(form.name),
    enterpriseName: ofEnterprise(form.name),
    birthday: ofPerson(formatDate(form.birthday)),
    sex: ofPerson(sexText(form.sex)),
    // A profile that doesn't tell of whom it is has only these two.
    possibleBirthday: ofPossiblePerson(formatDate(form.birthday || form.representativeBirthday)),
    possibleSex: ofPossiblePerson(sexText(isPerson ? form.sex : form.representativeSex)),
    paper: nameOf(isPerson ? personalPapers : papers, form.certificateId),
    paperNumber: form.certificateNo,
    issuedDate: formatDate(form.issuedDate),
    issuedAt: form.issuedAt,
    taxCode: ofEnterprise(form.taxCode),
    representative: ofEnterprise(form.representative),
    position: ofEnterprise(form.position),
    representativeBirthday: ofEnterprise(formatDate(form.representativeBirthday)),
    representativeSex: ofEnterprise(sexText(form.representativeSex)),
    representativePaper: ofEnterprise(nameOf(personalPapers, form.representativeCertificateId)),
    // The form begins with a kind where the profile has none.
    storedRepresentativePaper: ofEnterprise(nameOf(personalPapers, stored?.representativeCertificateId)),
    representativePaperNumber: ofEnterprise(form.representativeCertificateNo),
    representativeIssuedDate: ofEnterprise(formatDate(form.representativeIssuedDate)),
    representativeIssuedAt: ofEnterprise(form.representativeIssuedAt),
    province: nameOf(provinces, form.cityId),
    district: form.isNewAddress ? undefined : nameOf(districts, form.districtId),
    ward: nameOf(wards, form.wardId),
    address: form.address,
    email: form.email,
    phone: form.phone,
    fax: form.fax,
    bank: form.bankName,
    accountNumber: form.accountNumber,
    branch: form.bankBranch,
  }
}

/** The facts of each section under the keys of their labels. */
type Wording = Record<string, Record<string, keyof ReturnType<typeof factsOf>>>

/** As the profile and its editor put it. */
const PROFILE: Wording = {
  'editInformationCustomer.VerifyTheSubject': {
    'listCustomerMenu.account': 'account',
    'verifyRepresenInfo.allName': 'personName',
    'editInformationCustomer.enterprisedName': 'enterpriseName',
    'editInformationCustomer.status': 'status',
    'listCustomerMenu.dateOfBirth': 'birthday',
    'listCustomerMenu.sex': 'sex',
    'listCustomerMenu.kindOfPaper': 'paper',
    'listCustomerMenu.numberPaper': 'paperNumber',
    'listCustomerMenu.dateRange': 'issuedDate',
    'listCustomerMenu.issuedBy': 'issuedAt',
    'verifyBusinessInfo.taxCode': 'taxCode',
  },
  'listCustomerMenu.verifyRepresenInfo': {
    'verifyRepresenInfo.allName': 'representative',
    'listCustomerMenu.position': 'position',
    'listCustomerMenu.dateOfBirth': 'representativeBirthday',
    'listCustomerMenu.sex': 'representativeSex',
    'listCustomerMenu.kindOfPaper': 'representativePaper',
    'listCustomerMenu.numberPaper': 'representativePaperNumber',
    'listCustomerMenu.dateRange': 'representativeIssuedDate',
    'listCustomerMenu.issuedBy': 'representativeIssuedAt',
  },
  'listCustomerMenu.contact': {
    'listCustomerMenu.province': 'province',
    'listCustomerMenu.district': 'district',
    'listCustomerMenu.village': 'ward',
    'listCustomerMenu.address': 'address',
    'listCustomerMenu.email': 'email',
    'listCustomerMenu.telephone': 'phone',
    'listCustomerMenu.fax': 'fax',
  },
  'listCustomerMenu.billingInformation': {
    'listCustomerMenu.bank': 'bank',
    'listCustomerMenu.accountNumber': 'accountNumber',
    'listCustomerMenu.branch': 'branch',
  },
}

/** As the user is asked to check it before they prove who they are. */
const VERIFICATION: Wording = {
  'verifyBusinessInfo.verifyBusinessInfo': {
    'verifyBusinessInfo.userName': 'account',
    'verifyRepresenInfo.allName': 'personName',
    'verifyBusinessInfo.companyName': 'enterpriseName',
    'verifyRepresenInfo.dateOfBirth': 'possibleBirthday',
    'verifyRepresenInfo.sex': 'possibleSex',
    'verifyBusinessInfo.status': 'status',
    'verifyBusinessInfo.kindOfPaper': 'paper',
    'verifyBusinessInfo.taxcode1': 'paperNumber',
    'verifyBusinessInfo.issuedBy': 'issuedAt',
    'verifyBusinessInfo.dateRange': 'issuedDate',
    'verifyBusinessInfo.taxCode': 'taxCode',
  },
  'verifyRepresenInfo.verifyRepresenInfo': {
    'verifyRepresenInfo.allName': 'representative',
    'verifyRepresenInfo.position': 'position',
    'verifyRepresenInfo.kindOfPaper': 'storedRepresentativePaper',
    'verifyRepresenInfo.numberPaper': 'representativePaperNumber',
    'verifyRepresenInfo.dateRange': 'representativeIssuedDate',
    'verifyRepresenInfo.issuedBy': 'representativeIssuedAt',
    'verifyRepresenInfo.dateOfBirth': 'representativeBirthday',
    'verifyRepresenInfo.sex': 'representativeSex',
  },
  'verifyContactInfo.contactInfo': {
    'verifyContactInfo.provinceCity': 'province',
    'verifyContactInfo.district': 'district',
    'verifyContactInfo.wards': 'ward',
    'verifyContactInfo.address': 'address',
    'verifyContactInfo.email': 'email',
    'verifyContactInfo.telephone': 'phone',
    'verifyContactInfo.fax': 'fax',
  },
  'billingInformation.billingInformation': {
    'billingInformation.bank': 'bank',
    'billingInformation.accountNumber': 'accountNumber',
    'billingInformation.branch': 'branch',
  },
}

/**
 * The two differ in more than labels. The verification takes possibleBirthday, possibleSex and
 * storedRepresentativePaper where the profile takes birthday, sex and representativePaper. A
 * representative without a stored kind of paper therefore has an empty row in the verification,
 * even if the form has already preset one. A fact added to factsOf shows nowhere until a wording
 * lists it.
 */
export const WORDINGS = { profile: PROFILE, verification: VERIFICATION }

/** What a profile says, as it was loaded or as it is edited; `account` belongs to the user and is never edited. */
export const profileSections = (wording: Wording, ...profile: Parameters<typeof factsOf>): Section[] => {
  // The arguments after the wording are exactly those of factsOf, so a change to its parameters
  // carries over to the callers. The facts are worked out once and then looked up for each row.
  const facts = factsOf(...profile)
  // Object.entries keeps the order in which these keys are written, so moving a line in a wording
  // moves the row on the screen. The comparison is with undefined, since a test for truth would
  // also drop facts with empty text. A person has none of the representative's facts, so that
  // section ends with no rows and is removed, leaving three of four. The first section stays for
  // any holder, because account and status are never undefined, and ProfileFacts relies on that
  // when it replaces the first title. The section objects are new on each call, so doing so leaves
  // the wording untouched.
  return Object.entries(wording)
    .map(([title, labels]) => ({
      title,
      rows: Object.entries(labels)
        .filter(([, fact]) => facts[fact] !== undefined)
        .map(([label, fact]): Section['rows'][number] => [label, facts[fact]]),
    }))
    .filter(({ rows }) => rows.length)
}
