/*
 * Checks how `resultLines` merges rows by `id`, and when it leaves them apart.
 */
import { expect, test } from 'vitest'
import { resultLines } from '@/screens/signing/resultLines'

const row = (id: string, isDone: boolean, more = {}) => ({ id, isDone, originName: 'Phụ lục.pdf', ...more }) as never

test('files are lines of their own even under one name, and signed once all their boxes are', () => {
  const lines = resultLines([row('1', true), row('1', false), row('2', true)])
  expect(lines.map(({ id, isDone }) => [id, isDone])).toEqual([
    ['1', false],
    ['2', true],
  ])
})

test('each signature that is confirmed has its line', () => {
  // Both share an `id`, and the second has `objectSign` undefined: the key's presence alone keeps
  // them apart.
  const signatures = [row('1', true, { objectSign: 'Lê An' }), row('1', false, { objectSign: undefined })]
  expect(resultLines(signatures)).toEqual(signatures)
})
