/*
 * Follows a customer through the form: which fields the checks refuse, which stored ones stay
 * fixed, how a record becomes a form, and what is sent back for a new or changed customer and its
 * pictures. The tests start from `filledIn`, a form without problems, or from a small record, and
 * change only what the case is about.
 */
import { expect, it } from 'vitest'
import { fixedFields, formChecks } from '@/stores/customers/checks'
import { changedCustomer, emptyForm, formOf, newCustomer } from '@/stores/customers/form'
import { emptySlots, pictureKinds, sortPictures } from '@/stores/customers/pictures'

const PERSON = 10000
const ENTERPRISE = 10001
const papers = [{ id: 30002, name: 'Căn cước công dân' }]
const company = { customerType: ENTERPRISE, representative: 'Bình', position: 'Giám đốc' }
const kinds = [
  { id: PERSON, name: 'Cá nhân' },
  { id: ENTERPRISE, name: 'Doanh nghiệp' },
]
const groups = (...ids: number[]) => ids.map((id) => ({ id, name: `${id}` }))

/**
 * The kind of customer and of paper come from `emptyForm` and have to be in `kinds` and `papers`,
 * or the row without changes would fail. Representative and position are filled in although a
 * person needs none, so that switching to an enterprise adds no problem by itself.
 */
const filledIn = {
  ...emptyForm(),
  name: 'An',
  certificateNo: '001-2/A',
  issuedDate: new Date(2020, 0, 1, 12),
  issuedAt: 'Hà Nội',
  representative: 'Bình',
  position: 'Giám đốc',
  phone: '0912',
  email: 'an@vidu.example',
  cityId: 101,
  address: 'Số 1',
}
const circumstances = { kinds, papers, isEmailRequired: true }
/**
 * Merges the steps and leaves the names of the fields that have a text. They come in the order of
 * the checks, which the expected lists have to follow.
 */
const problems = (changes: object, others = {}) => {
  const steps = formChecks({ ...filledIn, ...changes }, { ...circumstances, ...others })
  return Object.entries(Object.assign({}, ...steps)).flatMap(([field, text]) => (text ? field : []))
}

// An empty representative and position are wrong for an enterprise and ignored for a person, as
// the fifth and sixth rows show.
it.each([
  [{}, []],
  [{ name: '', customerCode: 'KH 1', issuedAt: '' }, ['name', 'customerCode', 'issuedAt']],
  [{ customerType: 7, certificateId: 7 }, ['customerType', 'certificateId']],
  [{ certificateNo: '001.2', fax: '12a', accountNumber: '1 2' }, ['certificateNo', 'fax', 'accountNumber']],
  [{ customerType: ENTERPRISE, representative: '', position: '' }, ['representative', 'position']],
  [{ representative: '', position: '' }, []],
  [{ phone: '+84912', cityId: '', address: '' }, ['phone', 'cityId', 'address']],
  [{ email: 'an@' }, ['email']],
])('the form with %j lacks %j', (changes, wrong) => {
  expect(problems(changes)).toEqual(wrong)
})

// The first column changes the circumstances, the second the form. A new address needs a ward but
// no district. A required tax code concerns enterprises only, and one that is filled in can still
// be refused by its pattern.
it.each([
  [{ isEmailRequired: false }, { email: 'an@' }, []],
  [{ isWholeAddress: true }, { isNewAddress: true }, ['wardId']],
  [{ isWholeAddress: true }, { isNewAddress: false }, ['districtId', 'wardId']],
  [{ isTaxCodeRequired: true }, { taxCode: '' }, []],
  [{ isTaxCodeRequired: true }, { ...company, taxCode: '' }, ['taxCode']],
  [{ isTaxCodeRequired: true }, { ...company, taxCode: '0301234563' }, ['taxCode']],
  [{ isTaxCodeRequired: true }, { ...company, taxCode: '0301234562-001' }, []],
])('where %j holds, the form with %j lacks %j', (others, changes, wrong) => {
  expect(problems(changes, others)).toEqual(wrong)
})

it('keeps the paper of a stored customer as it is, unless it could never be saved', () => {
  // `stored` goes into both forms and `changes` only into the present one, while the checks passed
  // on are those of the record before the changes.
  const locked = (changes: object, stored: object) => {
    const before = { ...filledIn, ...stored }
    const now = { ...before, ...changes }
    return fixedFields(['certificateId', 'certificateNo', 'taxCode'], now, before, formChecks(before, circumstances))
  }
  // '03' stays fixed because the tax code is not required in these circumstances, so nothing
  // checks it.
  expect(locked({}, { taxCode: '03' })).toEqual(['certificateId', 'certificateNo', 'taxCode'])
  expect(locked({}, { certificateId: '', certificateNo: '' })).toEqual([])
  // The refused number can be corrected, while the kind of paper, which passed, stays fixed.
  expect(locked({}, { certificateNo: '001.2' })).toEqual(['certificateId'])
  // Another kind of customer frees both paper fields, but the tax code does not depend on the
  // kind.
  expect(locked({ customerType: ENTERPRISE }, { taxCode: '03' })).toEqual(['taxCode'])
})

it('gives birthday and sex to the person, or to the one who represents an enterprise', () => {
  // The day comes first: 05/11 is the fifth of November, month index 10. A `sex` of 0 is a real
  // answer and becomes false, whereas a missing one becomes an empty text.
  const record = { id: 1, birthday: '05/11/1990', sex: 0, bankBranch: undefined }
  const person = formOf({ ...record, customerType: '10000' })
  expect(person).toMatchObject({ sex: false, representativeSex: '', representativeBirthday: '', bankBranch: '' })
  // At midnight it would go back as the day before.
  expect(person.birthday).toEqual(new Date(1990, 10, 5, 12))
  // The same two values of the record now belong to the representative, and the enterprise's own
  // `sex` stays empty.
  expect(formOf({ ...record, customerType: ENTERPRISE })).toMatchObject({ sex: '', representativeSex: false })
  expect(formOf({ ...record, sex: undefined, customerType: PERSON }).sex).toBe('')
})

const saved = { form: filledIn, enterpriseId: '9', attachments: [], attachmentImages: [], groups: groups(2, 3) }

it('sends a new person without a representative, and in nobody else’s name', () => {
  // Going through JSON shows the body as it is sent: dates become ISO texts, and keys that are
  // undefined disappear.
  const body = JSON.parse(JSON.stringify(newCustomer(saved)))
  expect(body).toMatchObject({
    customerType: PERSON,
    name: 'An',
    sex: '',
    birthday: '',
    issuedDate: filledIn.issuedDate.toISOString(),
    representative: '',
    taxCode: '',
    districtId: null,
    districtName: null,
    primaryEmail: null,
    groupCustomerIds: [2, 3],
  })
  expect(Object.keys(body)).not.toEqual(expect.arrayContaining(['createdBy']))
  expect(Object.keys(body)).not.toEqual(expect.arrayContaining(['representativeSex']))
})

it('sends a changed enterprise with its account, and only what has changed of its groups', () => {
  const customer = { id: 5, customerId: 'K5', createdBy: '7', adminUser: 'k5', primaryEmail: 'k5@vidu.example' }
  // The record has one `sex` for both kinds, so that of the representative has to come back under
  // this name.
  const form = { ...filledIn, customerType: ENTERPRISE, representativeSex: true as const, isNewAddress: false }
  const places = { cityName: 'Hà Nội', districtName: 'Ba Đình', wardName: '' }
  const update = { ...saved, form, customer, places }
  const body = changedCustomer({ ...update, formerGroups: groups(1, 2) })
  expect(body).toMatchObject({ ...customer, ...places, sex: true, representative: 'Bình', districtId: '' })
  // From groups 1 and 2 to 2 and 3: 3 is added and 1 removed, while `groupCustomerIds` still
  // carries the former ones.
  expect(body).toMatchObject({ groupCustomerIds: [1, 2], customerGroupIdAdds: [3], customerGroupIdRemoves: [1] })
  // With the former groups unknown, all the chosen ones count as added, and nothing can be said
  // about removals.
  const unknown = changedCustomer({ ...update, formerGroups: null })
  expect(unknown).toMatchObject({ customerGroupIdAdds: [2, 3] })
  expect(Object.keys(unknown)).not.toContain('customerGroupIdRemoves')
})

it('keeps stored pictures, whether they have arrived or not, and sends the new ones', () => {
  // The index serves as id, so `stored[0]` is '4003' and `stored[3]` is '4099'.
  const stored = ['4003', '4004', '4005', '4099'].map((fileType, id) => ({ id, fileType, fileName: `${id}.png` }))
  const images = emptySlots()
  Object.assign(images['4004'], { fileContentBase64: 'data:new', isChanged: true })
  // Changed but without content means that the picture was taken away: `stored[2]` is then neither
  // kept nor replaced, and nothing is uploaded for it.
  Object.assign(images['4005'], { isChanged: true })
  const kinds = pictureKinds(PERSON)
  const sorted = { kinds, images, stored, isAnotherKind: false, sendsContents: true }
  expect(sortPictures(sorted)).toEqual({
    uploads: [images['4004']],
    kept: [stored[0], stored[3]],
    replaced: [stored[1]],
  })

  // Now the stored picture has arrived unchanged. It is kept with its content where contents are
  // sent, otherwise as the stored record.
  Object.assign(images['4003'], { id: 9, fileContentBase64: 'data:old' })
  expect(sortPictures(sorted).kept[0]).toBe(images['4003'])
  expect(sortPictures({ ...sorted, sendsContents: false }).kept[0]).toBe(stored[0])

  // The changed slots are not among an enterprise's kinds, so nothing is uploaded and the stored
  // pictures stay. Once the customer has become another kind, those of the person's slots are
  // dropped and '4099' remains.
  const ofEnterprise = { ...sorted, kinds: pictureKinds(ENTERPRISE) }
  expect(sortPictures(ofEnterprise)).toEqual({ uploads: [], kept: stored, replaced: [] })
  expect(sortPictures({ ...ofEnterprise, isAnotherKind: true }).kept).toEqual([stored[3]])
})
