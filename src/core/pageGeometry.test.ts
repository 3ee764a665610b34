import { expect, test } from 'vitest'
import { boxIn, toPage, toView } from '@/core/pageGeometry'

test.each([
  ['a tall view', { width: 360, height: 600 }, { x: 220.533, y: 120.053 }, { width: 136.03, height: 61.94 }],
  ['a wide view', { width: 360, height: 400 }, { x: 172.512, y: 280.56 }, { width: 106.93, height: 48.69 }],
])('in %s a point finds its place on the page, and the place its point', (_name, view, place, box) => {
  const found = toPage({ x: 100, y: 100 }, view)
  expect(found.x).toBeCloseTo(place.x, 2)
  expect(found.y).toBeCloseTo(place.y, 2)
  expect(toView(found, view).x).toBeCloseTo(100)
  expect(toView(found, view).y).toBeCloseTo(100)
  expect(boxIn(view).width).toBeCloseTo(box.width, 1)
  expect(boxIn(view).height).toBeCloseTo(box.height, 1)
})
