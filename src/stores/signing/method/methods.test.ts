/*
 * Checks the pure rules for signing methods: which ones a contract admits, which comes first, what
 * doesn't fit the signing party and which groups the user sees. Small builders make one method of
 * each kind, and usableMethods turns them into the lists that the later tests feed to firstMethod
 * and shownGroups. Each table row changes only what matters to it on top of a permissive base. The
 * expected kinds therefore follow from that change alone.
 */
import { expect, it } from 'vitest'
import { SIGNING_METHOD } from '@/core/constants'
import {
  firstMethod,
  type MethodLists,
  misfitOf,
  type ServiceRules,
  shownGroups,
  usableMethods,
} from '@/stores/signing/method/methods'

const { HSM, USB_TOKEN, SIM_CA, OTP, NO_IMAGE, EKYC, CLOUD_CA, EASY_CA } = SIGNING_METHOD
const OTHER_PAPER = 30003

/**
 * The two ids differ by 100, so a lookup by the wrong one finds nothing.
 */
const method = (typeCertificate: number, more = {}) => ({
  id: typeCertificate,
  idDetail: typeCertificate + 100,
  typeCertificate,
  ...more,
})
const group = (type: number) => ({ type, listCert: [method(type)] })
/**
 * EKYC is absent because usableMethods adds that group itself for a person who may identify.
 */
const ALL = [HSM, USB_TOKEN, SIM_CA, OTP, NO_IMAGE, CLOUD_CA, EASY_CA].map(group)
const free = {
  rules: {} as ServiceRules,
  certificateId: 30002,
  isDigitised: false,
  isPerson: false,
  hasHsm: true,
  hasEasyCa: true,
}
const NO_METHODS: MethodLists = {
  dataCASign: [],
  dataCloudCA: [],
  dataSimCA: [],
  dataOtp: [],
  listEasyCA: [],
  dataKV: [],
  dataEkyc: [],
}
const CERTIFICATES = ['dataCASign', 'dataCloudCA', 'dataSimCA', 'listEasyCA']

it.each<[string, Partial<typeof free>, string[]]>([
  ['without limits', {}, [...CERTIFICATES, 'dataOtp', 'dataKV']],
  ['digitised', { isDigitised: true }, ['dataCloudCA', 'dataSimCA']],
  ['without codes and pictures', { rules: { allowOtp: false, allowImage: false } }, CERTIFICATES],
  [
    'with an identity check that the paper does not allow',
    { rules: { ekycSupportConfig: 2, allowEkyc: true }, certificateId: OTHER_PAPER, isPerson: true },
    CERTIFICATES,
  ],
  [
    'of a person who may show their identity',
    { rules: { allowEkyc: true, allowOtp: false, allowImage: false }, isPerson: true },
    [...CERTIFICATES, 'dataEkyc'],
  ],
  [
    'of an enterprise without HSM and EasyCA',
    { hasHsm: false, hasEasyCa: false },
    ['dataCloudCA', 'dataSimCA', 'dataOtp', 'dataKV'],
  ],
])('offers for a contract %s what may sign it', (_, limits, lists) => {
  // The keys are the lists on offer. Both sides are sorted, since their order carries no meaning
  // here. USB_TOKEN never shows up, as it is filtered out in every case.
  expect(Object.keys(usableMethods(ALL, { ...free, ...limits })).sort()).toEqual([...lists].sort())
})

/**
 * usableMethods leaves out the kinds that can't be used, so the empty lists fill the gaps; here
 * that is dataEkyc.
 */
const lists = { ...NO_METHODS, ...usableMethods(ALL, free) }

// The latest method is matched by idDetail. method(99) has 199, which no list holds, so the very
// first method wins, even over the wish for a code.
it.each([
  ['the latest one', method(SIM_CA), false, SIM_CA],
  ['a cloud certificate', undefined, false, CLOUD_CA],
  ['a code for those who sign so', undefined, true, OTP],
  ['the first one when the latest is gone', method(99), true, HSM],
])('starts with %s', (_, latest, prefersOtp, kind) => {
  expect(firstMethod(lists, latest, prefersOtp)?.typeCertificate).toBe(kind)
})

const party = { enterpriseName: 'Công ty Minh An', enterpriseCertificateNo: '0109', enterprisePhone: '0912' }
const strict = { checkName: true, checkCertNumber: true, checkOtp: true, allowOtp: true }

// The last two columns are the misfit when chosen by hand and when taken as the default. Capitals
// matter only to the HSM and to defaults. With both facts wrong the HSM reports the name first,
// the others the tax code. The phone 84912 is read as 0912 and so fits.
it.each([
  ['a certificate of the party', SIM_CA, { issuedTo: 'Công ty Minh An', taxCode: '0109' }, undefined, undefined],
  ['a name in capitals', SIM_CA, { issuedTo: 'CÔNG TY MINH AN', taxCode: '0109' }, undefined, 'name'],
  ['a name in capitals at the HSM', HSM, { issuedTo: 'CÔNG TY MINH AN', taxCode: '0109' }, 'name', 'name'],
  ['a certificate of others', CLOUD_CA, { issuedTo: 'Bình', taxCode: '0' }, 'taxCode', 'taxCode'],
  ['a certificate of others at the HSM', HSM, { issuedTo: 'Bình', taxCode: '0' }, 'name', 'name'],
  ['the party’s phone', OTP, { phoneNumber: '84912' }, undefined, undefined],
  ['another phone', OTP, { phoneNumber: '0913' }, 'phone', 'phone'],
  ['an EasyCA certificate', EASY_CA, { issuedTo: 'Bình' }, undefined, undefined],
])('finds what is wrong with %s', (_, typeCertificate, facts, whenChosen, asDefault) => {
  const data = { typeCertificate, ...facts }
  expect([misfitOf(data, party, strict), misfitOf(data, party, strict, true)]).toEqual([whenChosen, asDefault])
  // Without demands from the contract even a certificate of others fits.
  expect(misfitOf(data, party, {})).toBeUndefined()
})

/**
 * The checks are used up for everyone here, yet that locks groups only for a person.
 */
const signer = {
  allowOtp: true,
  isPerson: false,
  offersEasyCa: true,
  hasNoIdentityCheckLeft: true,
  isApproveWithoutSignature: false,
}

// The lists hold HSM and picture methods too, but these stay in reserve while an unlocked usual
// kind is left. Having used the HSM last brings that one back.
it.each([
  ['staff', {}, [CLOUD_CA, SIM_CA, EASY_CA], []],
  ['staff where EasyCA is not offered', { offersEasyCa: false }, [CLOUD_CA, SIM_CA], []],
  ['staff who signed at the HSM last', { lastestSigningMethod: method(HSM) }, [HSM, CLOUD_CA, SIM_CA, EASY_CA], []],
  ['a person', { isPerson: true }, [CLOUD_CA, SIM_CA, OTP, EASY_CA], [OTP]],
  ['a person who may not use codes', { isPerson: true, allowOtp: false }, [CLOUD_CA, SIM_CA, EASY_CA], []],
])('shows %s the kinds that are for them, and locks what needs an identity check', (_, viewer, kinds, locked) => {
  const groups = shownGroups(lists, { ...signer, ...viewer })
  expect(groups.map(({ kind }) => kind)).toEqual(kinds)
  expect(groups.filter((it) => it.isLocked).map(({ kind }) => kind)).toEqual(locked)
})

// A locked code doesn't count as a way to sign, so the reserve joins it. SIM_CA is unlocked and
// keeps the reserve out. The order is that of shownGroups, not of the input.
it.each([
  ['nothing else', [], [NO_IMAGE, EKYC]],
  ['a code whose identity checks are used up', [OTP], [OTP, NO_IMAGE, EKYC]],
  ['a certificate', [OTP, SIM_CA], [SIM_CA, OTP]],
])('offers a picture and photographs only to persons who have %s', (_, usual, kinds) => {
  const circumstances = { ...free, rules: { allowEkyc: true }, isPerson: true }
  const own = { ...NO_METHODS, ...usableMethods([...usual, NO_IMAGE].map(group), circumstances) }
  expect(shownGroups(own, { ...signer, isPerson: true }).map(({ kind }) => kind)).toEqual(kinds)
})

// The code drops out in both rows because it needs a step of its own. With config 1 the picture
// needs an identity check as well, and nothing remains.
it.each([
  [0, [NO_IMAGE]],
  [1, []],
])('approves without a signature only by what needs no further step, with identity check %i', (config, kinds) => {
  const own = { ...NO_METHODS, ...usableMethods([OTP, NO_IMAGE].map(group), { ...free, isPerson: true }) }
  const viewer = { ...signer, isPerson: true, isApproveWithoutSignature: true, ekycSupportConfig: config }
  expect(shownGroups(own, viewer).map(({ kind }) => kind)).toEqual(kinds)
})
