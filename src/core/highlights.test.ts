/*
 * Draws the segments as one string with brackets around stressed words, so cuts and order are
 * checked together.
 */
import { expect, test } from 'vitest'
import { highlight } from '@/core/highlights'

test.each([
  ['start and end', 'ký hợp đồng ký', 'ký', '[ký] hợp đồng [ký]'],
  ['the one that starts first wins', 'abcdef', ['cde', 'abc'], '[abc]def'],
  ['a match may not overlap the one before', 'aaa', 'aa', '[aa]a'],
  ['the whole message', 'huỷ', 'huỷ', '[huỷ]'],
  ['nothing found, empty words skipped', 'xin chào', ['', 'tạm biệt'], 'xin chào'],
])('%s', (_, message, words, expected) => {
  // In "aaa", the match at 1 starts before the first one ends at 2, so it is skipped.
  const drawn = highlight(message, words).map(({ text, highlighted }) => (highlighted ? `[${text}]` : text))
  expect(drawn.join('')).toBe(expected)
})
