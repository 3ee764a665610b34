/*
 * Checks which addresses withLinks finds in a text, without the punctuation after them, and that
 * its pieces joined together give back the text unchanged.
 */
import { expect, it } from 'vitest'
import { withLinks } from '@/screens/contractDetail/chat/quote'

it.each([
  ['Xem https://a.example/b?c=1.', ['https://a.example/b?c=1']],
  ['(www.a.example), HTTP://B.EXAMPLE!', ['https://www.a.example', 'HTTP://B.EXAMPLE']],
  ['javascript:alert(1) tel:113 file:///etc a@www.example', []],
])('finds the web pages in "%s"', (text, urls) => {
  const pieces = withLinks(text)
  expect(pieces.flatMap(({ url }) => url ?? [])).toEqual(urls)
  expect(pieces.map((piece) => piece.text).join('')).toBe(text)
})
