/*
 * Tests the pure functions between a profile record and its form: which fields are found wrong,
 * when the tax code is shown, and what an update contains. The cases start from one valid record
 * of a person, override some of its keys and pass it through formOfProfile, so the mapping into
 * the form is tested along with the function in question. No store or service takes part.
 */
import { expect, it } from 'vitest'
import { formOfProfile, type Profile, profileChecks, profileUpdate, showsTaxCode } from '@/stores/profile/profile'

const PERSON = 10000
const ENTERPRISE = 10001

/**
 * The changes are spread last, so a case can also blank a field: `issuedAt: undefined` wins over
 * 'Hà Nội'. The person has a representative on purpose of the update test, which expects those
 * fields to go out empty.
 */
const record = (changes: Partial<Profile> = {}): Profile => ({
  id: '9',
  enterpriseType: PERSON,
  name: 'An',
  certificateId: '30002',
  certificateNo: '001',
  issuedDate: '01/02/2020',
  issuedAt: 'Hà Nội',
  sex: 0,
  birthday: '05/11/1990',
  representative: 'Bình',
  position: 'Giám đốc',
  representativeIssuedOn: 'Huế',
  phone: '0912',
  email: 'an@vidu.example',
  addresses: [{ id: 7, enterpriseId: '9', cityId: 1, districtId: 11, wardId: 111, address: 'Số 1' }],
  ...changes,
})

const problems = (changes: Partial<Profile>, kinds = [PERSON, ENTERPRISE]) => {
  const named = (id: number) => ({ id, name: `${id}` })
  const steps = profileChecks(formOfProfile(record(changes)), {
    ...{ kinds: kinds.map(named), papers: [30002].map(named) },
    ...{ isEmailRequired: true, isWholeAddress: true },
  })
  // A field counts only if it has a text, since the checks also list good fields with undefined.
  // The names keep the order in which the checks list them, and toEqual compares that order too.
  return steps.map((step) => Object.entries(step).flatMap(([field, text]) => (text ? field : [])))
}

// A row holds the changes, then the wrong fields of the first step, then those of the second. Kind
// 7 fails because only the two kinds above are on offer. An address of the new scheme lacks just
// its ward in the last row: a district is not asked for.
it.each<[Partial<Profile>, string[], string[]]>([
  [{}, [], []],
  [{ name: '', issuedAt: undefined, certificateNo: '' }, ['name', 'certificateNo', 'issuedAt'], []],
  [{ enterpriseType: ENTERPRISE, representative: '', position: '' }, ['representative', 'position'], []],
  [{ enterpriseType: 7, representative: 'B', position: 'P' }, ['customerType'], []],
  [{ taxCode: '0301234562' }, [], []],
  [{ taxCode: '0301234562-01' }, ['taxCode'], []],
  [{ taxCode: '001090012345' }, ['taxCode'], []],
  [{ email: '', phone: '09 12', fax: '1-2' }, [], ['phone', 'email', 'fax']],
  [{ addresses: [] }, [], ['cityId', 'districtId', 'wardId', 'address']],
  [{ addresses: [{ isNewAddress: true, cityId: 101, address: 'Số 1' }] }, [], ['wardId']],
])('a profile with %j has to be corrected in %j and %j', (changes, subject, contact) => {
  expect(problems(changes)).toEqual([subject, contact])
})

it('shows people their tax code only when it keeps them from going on', () => {
  // Only the form's tax code is emptied. The answer must depend on the stored one, or the field
  // would vanish while the user is correcting it.
  const shown = (changes: Partial<Profile>) =>
    showsTaxCode({ ...formOfProfile(record(changes)), taxCode: '' }, formOfProfile(record(changes)))
  expect([shown({}), shown({ taxCode: '001090012345' }), shown({ enterpriseType: ENTERPRISE })]).toEqual([
    false,
    true,
    true,
  ])
})

const owner = { enterpriseId: '9', tenantId: 't' }
/**
 * The record goes in twice because the ids of the address are read from it and not from the form.
 */
const sent = (changes: Partial<Profile>) => profileUpdate(formOfProfile(record(changes)), record(changes), owner)

// '05/11/1990' is read day first and becomes noon on 5 November; Date counts months from 0, hence
// the 10.
it('sends a person without a representative, and an enterprise with the birthday and sex of theirs', () => {
  expect(sent({})).toMatchObject({
    ...{ id: '9', tenantId: 't', sex: false, birthday: new Date(1990, 10, 5, 12) },
    ...{ representative: '', position: '', representativeIssuedOn: '', representativeCertificateId: '' },
    addresses: [
      { isNewAddress: false, id: 7, enterpriseId: '9', cityId: 1, districtId: 11, wardId: 111, address: 'Số 1' },
    ],
  })
  // The record has a single birthday, which the form also gives to the representative. 30000 is
  // not in the record: the form fills it in when the representative's paper is unknown.
  expect(sent({ enterpriseType: ENTERPRISE, sex: undefined })).toMatchObject({
    ...{ sex: '', birthday: new Date(1990, 10, 5, 12), representative: 'Bình', representativeIssuedOn: 'Huế' },
    representativeCertificateId: 30000,
  })
})

it('sends an address of the new scheme without a district, and a first address without an id', () => {
  expect(sent({ addresses: [{ isNewAddress: true, districtId: 11 }] }).addresses).toMatchObject([{ districtId: null }])
  // Without a stored address the update still carries one, with '' for its ids.
  expect(sent({ addresses: undefined }).addresses).toMatchObject([{ id: '', enterpriseId: '', cityId: '' }])
})
