/*
 * Runs `decide` through combinations of packages, measures and limits and compares the whole
 * decision, text key included. Each row changes little from a contract that just fits the light
 * package, so a failing row points to one rule.
 */
import { expect, it } from 'vitest'
import { decide, MB, type Packages } from '@/stores/contractEditor/limits'

/**
 * `SMALL` stands on the edge of these: 10 pages are still light and 11 are not, and one byte more
 * makes the file a full `MB`.
 */
const limits = { pageContractLight: 10, approveContractLight: 1, numberPositionSignContractLight: 2 }
const SMALL = { fileSize: MB - 1, pages: 10, people: [{ userId: 'a', role: 2 }], groups: [] }
const light: Packages = { isBuy1MB: true, isQuantity1MB: true, isExpire1MB: true }
const large: Packages = { isBuy10MB: true, isQuantity10MB: true, isExpire10MB: true }
const both = { ...light, ...large }
const refused = (tx: string) => ({ kind: 'refused', tx: `listContract.${tx}` })

// Columns are the title, packages, measures, limits and expected decision. Empty limits make a
// contract neither light nor heavy, so the light package alone refuses it.
it.each([
  ['a small contract from the light package', light, SMALL, limits, { kind: 'save' }],
  ['1 MB is not light', light, { ...SMALL, fileSize: MB }, limits, refused('warningDocumentCreateFailed')],
  ['too many pages', light, { ...SMALL, pages: 11 }, limits, refused('warningDocumentCreateFailed')],
  ['limits that nobody knows', light, SMALL, {}, refused('warningDocumentCreateFailed')],
  ['the large package alone', large, SMALL, limits, { kind: 'save' }],
  ['a used up one', { ...large, isQuantity10MB: false }, SMALL, limits, refused('warningDocumentCreateFailed')],
  [
    'a large contract with both',
    { ...both, isQuantity10MB: false },
    { ...SMALL, fileSize: 2 * MB },
    limits,
    { kind: 'save' },
  ],
  ['a small one once the light package is used up', { ...both, isQuantity1MB: false }, SMALL, limits, { kind: 'ask' }],
  [
    'both used up',
    { ...both, isQuantity1MB: false, isQuantity10MB: false },
    SMALL,
    limits,
    refused('warningDocument1MBOver'),
  ],
  ['no package at all', {}, SMALL, limits, refused('warningDocumentCreateFailed')],
])('%s', (_, packages, measures, known, decision) => {
  expect(decide(packages, measures, known, true)).toEqual(decision)
})

// The rows above all pass true for `isNew`; false changes only the text of the refusal when just
// the light package was bought.
it('tells an update from a new contract', () => {
  expect(decide(light, { ...SMALL, fileSize: MB }, limits, false)).toEqual(refused('warningDocumentUpdateFailed'))
})
