/*
 * Checks the page arithmetic for a view of 400 by 800, with points counted from its centre.
 */
import { expect, test } from 'vitest'
import { FITTED, fit, inBounds, pagesToTurn, zoomAt } from '@/platform/pdfGeometry'

const view = { width: 400, height: 800 }

test('a page is as large as its view allows, upright or sideways', () => {
  expect(fit({ width: 200, height: 200 }, view)).toEqual({ width: 400, height: 400 })
  expect(fit({ width: 100, height: 400 }, view)).toEqual({ width: 200, height: 800 })
})

test('what lies under the fingers stays there while the page grows', () => {
  const focus = { x: 50, y: -100 }
  const once = zoomAt(FITTED, 2, focus)
  expect(once).toEqual({ scale: 2, x: -50, y: 100 })
  expect(zoomAt(once, 1, focus)).toEqual(FITTED)
})

test('an enlarged page keeps the view covered, a smaller side stays in the middle', () => {
  const page = { width: 400, height: 300 }
  // At scale 2 the page is 800 by 600: it may move (800 - 400) / 2 = 200 sideways, but not up or
  // down, as 600 is less than 800.
  expect(inBounds({ scale: 2, x: 900, y: 900 }, page, view)).toEqual({ scale: 2, x: 200, y: 0 })
})

// A fifth of 800 is 160, which 170 passes and 100 does not; a flick needs more than 24 in under
// 250 ms.
test.each([
  ['a long slow drag', -170, 900, 1],
  ['a short slow drag', -100, 900, 0],
  ['a flick back', 30, 100, -1],
  ['a twitch', 10, 50, 0],
])('%s turns the right number of pages', (_name, drag, milliseconds, pages) => {
  expect(pagesToTurn(drag, view.height, milliseconds)).toBe(pages)
})
