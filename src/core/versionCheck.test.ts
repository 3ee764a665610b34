import { expect, test } from 'vitest'
import { offerOfUpdate } from '@/core/versionCheck'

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
