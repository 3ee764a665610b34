/*
 * Checks the faults of the holder form by changing one field of a faultless form at a time and
 * comparing what `faultsOf` reports. The rows stay close to the limits: the day of the fourteenth
 * birthday, 21 digits, 50 and 51 letters.
 */
import { expect, it } from 'vitest'
import { faultsOf, type HolderForm } from '@/stores/registerVeluna/holderForm'

/**
 * One picture serves for the three places, as the form checks merely that a picture is there.
 */
const picture = { base64: 'x', fileName: 'x.png', size: 1 }
/**
 * Months count from 0, so 5 is June. The paper is issued on the very day its holder turns 14, the
 * earliest day that passes.
 */
const whole: HolderForm = {
  name: 'Nguyễn Minh Anh',
  certificateNo: '001',
  issuedDate: new Date(2024, 5, 15),
  expiryDate: new Date(2039, 5, 15),
  issuedAt: 'Cục Cảnh sát',
  birthday: new Date(2010, 5, 15),
  sex: '',
  oldAddress: '',
  contactAddress: { fullAddress: 'x', customerCityId: 1, customerWardId: 2, shortAddress: 'Số 1' },
  phoneNumber: '0912000001',
  email: 'an.nguyen@minh-an.com.vn',
  fontId: picture,
  backId: picture,
  face: picture,
}

// A change replaces whole fields, also with undefined, which is how a picture goes missing. A
// changed `contactAddress` therefore has to bring its other parts along.
it.each<[string, Partial<HolderForm>, object]>([
  ['a whole form', {}, {}],
  [
    'a paper issued a day too early',
    { issuedDate: new Date(2024, 5, 14) },
    { birthday: 'listCustomerMenu.lessThan14Years' },
  ],
  ['a paper without its date', { issuedDate: undefined }, {}],
  ['a missing picture', { face: undefined }, { face: 'listCustomerMenu.errorBusiness' }],
  ['letters in the phone number', { phoneNumber: '09a' }, { phoneNumber: 'addSignature.validatePhoneNumber' }],
  ['too long a phone number', { phoneNumber: '1'.repeat(21) }, { phoneNumber: 'addSignature.validatePhoneNumber' }],
  ['an e-mail without an ending', { email: 'an@minhan' }, { email: 'addCustomer.emailPatternError' }],
  ['blanks for the issuer', { issuedAt: '  ' }, { issuedAt: 'addSignature.issuedIsRequired' }],
  ['an issuer of 50 letters between blanks', { issuedAt: ` ${'x'.repeat(50)} ` }, {}],
  ['an issuer of 51 letters', { issuedAt: 'x'.repeat(51) }, { issuedAt: 'addSignature.issuedAtMax50' }],
  [
    'an address without a ward',
    { contactAddress: { ...whole.contactAddress, customerWardId: undefined } },
    { contactAddress: 'addSignature.validateContactAddress' },
  ],
  [
    'no address',
    { contactAddress: { fullAddress: '', shortAddress: '' } },
    { contactAddress: 'addSignature.pleaseEnterContactAddress' },
  ],
])('checks %s', (_, change, faults) => {
  // Fields without a fault are undefined and vanish in the round trip through JSON, so a row names
  // just the faults it expects.
  expect(JSON.parse(JSON.stringify(faultsOf({ ...whole, ...change })))).toEqual(faults)
})
