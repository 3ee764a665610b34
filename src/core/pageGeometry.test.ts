/*
 * Checks the way from a point in a view to a place on `PAGE` and back, and where a dropped
 * signature box ends up. Views and pages of different shapes are used, because the real page is
 * centred both on `PAGE` and in the view.
 */
import { expect, test } from 'vitest'
import { PAGE, placeAt, sheetIn, sizeIn, toPage, toView } from '@/core/pageGeometry'

const A4 = PAGE
const ACROSS = { width: 842, height: 595 }

test.each([
  ['a tall view', { width: 360, height: 600 }, PAGE, { x: 220.533, y: 120.053 }, { width: 136.03, height: 61.94 }],
  ['a wide view', { width: 360, height: 400 }, PAGE, { x: 172.512, y: 280.56 }, { width: 106.93, height: 48.69 }],
  ['a page across', { width: 360, height: 600 }, ACROSS, { x: 220.533, y: 120.053 }, { width: 136.03, height: 61.94 }],
])('in %s a point finds its place on the page, and the place its point', (_name, view, paper, place, box) => {
  const sheet = sheetIn(view, paper)
  const found = toPage({ x: 100, y: 100 }, sheet)
  expect(found.x).toBeCloseTo(place.x, 2)
  expect(found.y).toBeCloseTo(place.y, 2)
  expect(toView(found, sheet).x).toBeCloseTo(100)
  expect(toView(found, sheet).y).toBeCloseTo(100)
  expect(sizeIn(sheet).width).toBeCloseTo(box.width, 1)
  expect(sizeIn(sheet).height).toBeCloseTo(box.height, 1)
})

// At 10 the box starts at -78.4 but reaches down to 57.6, so it moves to 0. On the page across,
// the paper starts at 280.6: a box from 230.3 to 366.3 moves down to it, one that ends at 256
// misses it.
test.each([
  ['on the page', A4, [100, 100], [220.5, 120]],
  ['over its upper edge', A4, [100, 10], [220.5, 0]],
  ['over the edge of the view', A4, [100, 550], undefined],
  ['beside the page', A4, [300, 100], undefined],
  ['over the upper edge of a page across', ACROSS, [100, 150], [220.5, 280.6]],
  ['above a page across', ACROSS, [100, 100], undefined],
])('a box that is dropped %s', (_name, paper, [x, y], place) => {
  const found = placeAt({ x, y }, sheetIn({ width: 360, height: 600 }, paper))
  expect(found && [found.x, found.y]).toEqual(place && place.map((it) => expect.closeTo(it, 0)))
})
