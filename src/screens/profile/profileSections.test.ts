/*
 * Checks the rows that the verification wording gives for a person, an enterprise and a profile
 * that names no kind. Each raw profile passes through formOfProfile first, so the conversion is
 * tested along with the sections. Translating gives back the key, which keeps the expectations
 * free of any language.
 */
import { expect, it } from 'vitest'
import { profileSections, WORDINGS } from '@/screens/profile/profileSections'
import { formOfProfile, type Profile } from '@/stores/profile/profile'

/**
 * Both catalogues use the id 30002 under different names, so the name in a row shows which of them
 * was searched.
 */
const paper = (name: string) => [{ id: 30002, name }]
/**
 * No profile below has this id, so its name must not turn up in a row.
 */
const identityCard = { id: 30000, name: 'CMND' }
const catalogues = {
  papers: paper('Giấy phép'),
  personalPapers: [...paper('Căn cước'), identityCard],
  provinces: [],
  districts: [],
  wards: [],
}

/**
 * Drops the titles and the first part of each label: "verifyBusinessInfo.userName" with the value
 * "lan" becomes "userName: lan".
 */
const told = (profile: object, wording: keyof typeof WORDINGS = 'verification') => {
  const form = formOfProfile(profile as Profile)
  const sections = profileSections(WORDINGS[wording], form, profile as Profile, catalogues, (key) => key)
  return sections.map(({ rows }) => rows.map(([label, value]) => `${label.split('.')[1]}: ${value}`))
}

it('asks a person and an enterprise to check what each has, in their order', () => {
  // Sex 0 is an answer and has to read as female rather than as missing.
  const person = { enterpriseType: 10000, name: 'Lan', sex: 0, status: 1, certificateId: 30002, adminUser: 'lan' }
  expect(told({ ...person, addresses: [{ isNewAddress: true }] })).toEqual([
    [
      ...['userName: lan', 'allName: Lan', 'dateOfBirth: ', 'sex: listCustomerMenu.feMale'],
      ...['status: listSigningMethod.active1', 'kindOfPaper: Căn cước', 'taxcode1: ', 'issuedBy: ', 'dateRange: '],
    ],
    expect.not.arrayContaining(['district: ']),
    ['bank: ', 'accountNumber: ', 'branch: '],
  ])

  // For an enterprise the birthday is that of the representative, so it is expected in the second
  // section.
  const enterprise = { name: 'Minh An', certificateId: 30002, representative: 'Lan', birthday: '05/11/1990' }
  const [subject, representative, contact] = told({ ...enterprise, enterpriseType: 10001 })
  expect(subject).toEqual([
    ...['userName: ', 'companyName: Minh An', 'status: listSigningMethod.inactive', 'kindOfPaper: Giấy phép'],
    ...['taxcode1: ', 'issuedBy: ', 'dateRange: ', 'taxCode: '],
  ])
  expect(representative).toHaveLength(8)
  expect(representative).toEqual(expect.arrayContaining(['allName: Lan', 'dateOfBirth: 05/11/1990', 'kindOfPaper: ']))
  expect(contact).toContain('district: ')

  // Without a kind the birthday and the sex join the subject, and the other rows stay the same.
  const [either] = told({ ...enterprise, sex: true })
  expect(either).toEqual([
    ...['userName: ', 'companyName: Minh An', 'dateOfBirth: 05/11/1990', 'sex: listCustomerMenu.male'],
    ...subject.slice(2),
  ])
})
