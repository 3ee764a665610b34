/*
 * Checks which update is offered for a pair of versions, and whether an installed version counts
 * as the latest.
 */
import { expect, test } from 'vitest'
import { isLatest, offerOfUpdate } from '@/core/versionCheck'

/**
 * Only the third number is compared, so this record silences 1.9.10 but not 1.9.11.
 */
const silenced = { isNotRepeat: true, versionUpdate: '1.8.10' }

test.each([
  ['2.0.0', '1.9.9', null, 'mandatory'],
  ['1.10.0', '1.9.0', null, 'mandatory'],
  ['1.9.9', '2.0.0', null, 'none'],
  ['1.9.10', '1.9.9', null, 'optional'],
  ['1.9.10', '1.9.9', silenced, 'none'],
  ['1.9.11', '1.9.9', silenced, 'optional'],
  ['1.9.9', '1.9.9', null, undefined],
  ['2.1', '1.9.9', null, undefined],
  ['2.01.0', '1.9.9', null, undefined],
  ['2.1.4', '2.1', null, 'none'],
] as const)('released %s, installed %s', (released, installed, record, offer) => {
  expect(offerOfUpdate(released, installed, record)).toBe(offer)
})

// Without a third number on either side the last comparison is false, so 3.4 against 3.4 fails,
// while 4.0.0 against 3.9 is settled by the first number.
test.each([
  ['3.4.1', '3.4.1', true],
  ['3.4.10', '3.4.9', true],
  ['4.0.0', '3.9', true],
  ['3.5.0', '3.10.0', false],
  ['3.4', '3.4', false],
  ['3.4.1', '', false],
])('installed %s is the latest when %s is released: %s', (installed, released, expected) => {
  expect(isLatest(installed, released)).toBe(expected)
})
