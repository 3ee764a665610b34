/*
 * Checks the rules behind a signature's appearance: which settings are ticked, which picture
 * stands beside the text, which picture sources are offered and which comes first, and what lines
 * the text has. The cases call the functions directly with plain objects, mostly built on
 * `freshLook`, so no store is needed.
 */
import { expect, it } from 'vitest'
import { SIGNING_METHOD, SignatureType } from '@/core/constants'
import {
  availableKeys,
  firstSource,
  freshLook,
  lookOf,
  missingTexts,
  offeredSources,
  pictureOf,
  SOURCE,
} from '@/stores/signing/look/look'
import { signatureLines } from '@/stores/signing/look/signatureLines'

const { REGISTERED, UPLOADED, DRAWN, SYSTEM } = SOURCE
const { DRAW, UPLOAD } = SignatureType
const { OTP, SIM_CA } = SIGNING_METHOD

it.each<[string, object | undefined, boolean, boolean, string[]]>([
  ['a user who saved none', undefined, false, false, ['isNameOfSigning', 'isDateAndTime']],
  [
    'switches as texts and as flags',
    { tick: 'true', signatureImage: true, email: 'false' },
    false,
    false,
    ['isGreenTick', 'isShowSignature'],
  ],
  ['a phone where no code is sent', { phone: 'true', tick: 'true' }, false, false, ['isGreenTick']],
  ['a phone that gets a code', { phone: 'true' }, true, false, ['isPhoneNumber']],
  [
    'a digitised contract',
    { customSymbol: 'true' },
    false,
    true,
    ['isNameOfSigning', 'isDateAndTime', 'isShowCustomSymbol'],
  ],
])('shows the settings of %s', (_, saved, isOtp, isDigitised, keys) => {
  // `lookOf` keeps a ticked setting even where the method can't show it, hence the filter by
  // `available` below. With phone and tick both on but no code sent, both stay true in
  // `dataConfig`, yet only `isGreenTick` is expected. The basics aren't added there, because one
  // ticked setting can be shown.
  const available = availableKeys(isOtp, isDigitised)
  const { dataConfig } = lookOf(saved, available, isDigitised)
  expect(dataConfig?.flatMap(({ key, value }) => (value && available.includes(key) ? [key] : []))).toEqual(keys)
})

it.each([
  ['drawn', { signatureType: DRAW, drawSignatureImage: 'new' }, true, 'new'],
  ['saved as a drawing', { signatureType: DRAW }, true, 'saved'],
  ['saved as an upload', { signatureType: DRAW }, false, undefined],
  ['uploaded', { signatureType: UPLOAD, signatureImage: 'new', drawSignatureImage: 'old' }, true, 'new'],
])('puts the picture that is %s beside the text', (_, choice, isDraw, picture) => {
  const saved = { dataSignInfoConfig: { isDraw }, imageSignatureFromSever: 'saved' }
  // `choice` is spread last so that it replaces the empty fields of `freshLook`. In the third case
  // a drawing is chosen while `isDraw` is false: the kinds differ, so the saved picture is held
  // back.
  expect(pictureOf({ ...freshLook(), ...saved, ...choice })).toBe(picture)
})

// Staff aren't restricted, so their list of one name is ignored. The customers' list names drawing
// first, yet uploads lead, since the order comes from the table in `look.ts`. A list with only an
// empty name matches nothing and falls back to all sources.
it.each([
  ['all to staff', false, false, ['download_sign_image'], [SYSTEM, UPLOADED, DRAWN], SYSTEM, UPLOADED],
  ['some to customers', false, true, ['draw_sign_image', 'download_sign_image'], [UPLOADED, DRAWN], UPLOADED, UPLOADED],
  ['all where nothing is said', false, true, [''], [SYSTEM, UPLOADED, DRAWN], SYSTEM, UPLOADED],
  ['one for digitised contracts', true, false, [], [SYSTEM], SYSTEM, SYSTEM],
])('offers %s', (_, isDigitised, isRestricted, allowed, sources, first, firstWithPicture) => {
  const offered = offeredSources(isDigitised, isRestricted, allowed)
  expect(offered).toEqual(sources)
  expect(offered).not.toContain(REGISTERED)
  expect([firstSource(offered, false), firstSource(offered, true)]).toEqual([first, firstWithPicture])
})

it('says who signed, when and as what, and leaves out what is empty', () => {
  const shown = [
    'isNameOfSigning',
    'isPhoneNumber',
    'isDateAndTime',
    'isEnterPosition',
    'isAddressSigner',
    'isMail',
  ] as const
  // Blanks alone count as no text: the address gets no line below, and `missingTexts` reports it.
  const dataEnter = { ...freshLook().dataEnter, position: 'Giám đốc', address: '  ' }
  const look = { timeSign: '10:00 01/02/2026', dataEnter, nameSystemCTS: 'Minh An' }
  const signer = {
    signByDefault: '0912',
    nameSignByDefault: 'Công ty Minh An',
    enterpriseType: 1,
    typeCertificate: OTP,
  }
  // Stands in for the translation and ends in one space; the second space in the
  // `verifiedBySystem` line comes from `signatureLines`.
  const label = (key: string) => `${key.replace('stepTwo.', '')} `
  expect(signatureLines(shown, look, signer, label)).toEqual([
    'signingSubject Công ty Minh An',
    'signedMobile 0912',
    'dateTimeLable 10:00 01/02/2026',
    'position Giám đốc',
    'verifiedBySystem  Minh An',
  ])
  // The same signer is named by `signByDefault` under this method, and the line about the system
  // is gone although `look` still names one.
  expect(signatureLines(['isNameOfSigning'], look, { ...signer, typeCertificate: SIM_CA }, label)).toEqual([
    'signingSubject 0912',
  ])
  // The custom symbol and the organisation name are empty as well, but go unreported because they
  // aren't among the shown keys.
  expect(missingTexts([...shown], dataEnter)).toEqual(['isAddressSigner'])
})
