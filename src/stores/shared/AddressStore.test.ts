// @vitest-environment happy-dom
import { beforeEach, expect, it } from 'vitest'
import { AuthApis } from '@/core/api/endpoints'
import { answers, LOST, requests, serve } from '@/core/api/testService'
import { observableStore } from '@/core/observableStore'
import type { Store } from '@/core/store'
import { AddressStore } from '@/stores/shared/AddressStore'

/**
 * Enough for two full chunks and a part of a third. `extra` is a field that the stored copy must
 * drop.
 */
const wards = Array.from({ length: 2500 }, (_, id) => ({
  id,
  name: `Phường ${id}`,
  cityId: 1,
  districtId: 10,
  extra: 1,
}))
/**
 * The nameless province shows that a missing name becomes an empty text, and the null `code` that
 * such fields are not kept.
 */
const lists = {
  [AuthApis.getProvince]: [{ id: 1, name: 'Hà Nội' }, { id: 2 }],
  [AuthApis.allDistrictsRedis]: [{ id: 10, name: 'Ba Đình', label: 'Quận Ba Đình', cityId: 1, code: null }],
  [AuthApis.allWardsRedis]: wards,
}

/** A store as after a start of the app. */
const started = () => observableStore(new AddressStore({} as Store))
const stored = (key: string) => JSON.parse(localStorage.getItem(key) ?? 'null')

beforeEach(() => {
  // The copy outlives a store, so without this a former test's copy would answer in place of the
  // service.
  localStorage.clear()
  serve({ ...lists })
})

it('asks the service once, however many ask, and the device from then on', async () => {
  const first = started()
  // The second call joins the load that the first one began; three requests are one for each list.
  expect(await Promise.all([first.preload(), first.preload()])).toEqual([true, true])
  await first.preload()
  expect(requests()).toHaveLength(3)

  // A new store has nothing in memory, so the unchanged count shows that the device's copy was
  // used.
  const next = started()
  expect(await next.preload()).toBe(true)
  expect(requests()).toHaveLength(3)
  expect(next.getWardsByDistrict(10)).toHaveLength(2500)
  expect(next.getWardsByProvince(1)).toHaveLength(2500)
  expect(next.getDistrictsByProvince(1)).toEqual([{ id: 10, name: 'Ba Đình', label: 'Quận Ba Đình', cityId: 1 }])
  expect(next.getDistrictsByProvince(2)).toEqual([])

  // Forcing passes over both memory and copy: three more requests make six.
  await next.preload(true)
  expect(requests()).toHaveLength(6)
})

it('keeps a compact copy in chunks of a thousand', async () => {
  await started().preload()
  // 2500 wards in chunks of 1000 make 1000, 1000 and 500, and the last has index 2.
  expect(stored('ADDRESS_CACHE_META').wards).toEqual({ total: 2500, chunkCount: 3 })
  expect(stored('ADDRESS_CACHE_wards_2')).toHaveLength(500)
  expect(stored('ADDRESS_CACHE_wards_0')[0]).toEqual({
    id: 0,
    name: 'Phường 0',
    label: 'Phường 0',
    cityId: 1,
    districtId: 10,
  })
  expect(stored('ADDRESS_CACHE_provinces_0')[1]).toEqual({ id: 2, name: '', label: '' })
})

it.each([
  ['a chunk is missing', () => localStorage.removeItem('ADDRESS_CACHE_wards_1')],
  ['a chunk of one item is missing', () => localStorage.removeItem('ADDRESS_CACHE_districts_0')],
  ['a chunk is cut', () => localStorage.setItem('ADDRESS_CACHE_wards_1', '[]')],
  ['the record is unreadable', () => localStorage.setItem('ADDRESS_CACHE_META', '{')],
])('turns to the service when %s', async (_case, damage) => {
  await started().preload()
  damage()
  expect(await started().preload()).toBe(true)
  // Three requests filled the copy, and three more came from the second store, which had to reject
  // the damaged one.
  expect(requests()).toHaveLength(6)
})

it('keeps what it has when the service fails or sends an empty list', async () => {
  const store = started()
  await store.preload()
  // One empty list spoils the whole load: neither the catalogue in memory nor the stored copy is
  // replaced.
  answers[AuthApis.allWardsRedis] = []
  expect(await store.preload(true)).toBe(false)
  serve({ '': LOST })
  expect(await store.preload(true)).toBe(false)
  expect(store.wards).toHaveLength(2500)
  expect(store.isLoading).toBe(false)
  expect(stored('ADDRESS_CACHE_META').wards.total).toBe(2500)
})
