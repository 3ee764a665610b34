// @vitest-environment happy-dom
import { act } from 'react'
import { createRoot, type Root } from 'react-dom/client'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { AddressDialog } from '@/components/forms/AddressDialog'
import { Store } from '@/core/store'
import { StoreContext } from '@/core/storeContext'
import type { AddressItem } from '@/stores/shared/addressCache'

/**
 * The cast lets a test place carry only the fields that matter here; it belongs to the new
 * division unless told otherwise.
 */
const place = (id: number, name: string, cityId?: number, isNew = true) => ({ id, name, cityId, isNew }) as AddressItem
const store = new Store()
const confirm = vi.fn()
let root: Root

/**
 * Searches the whole document rather than the root's element alone. An id that isn't drawn gives
 * null in spite of the type, so the test fails where it is used.
 */
const byId = (id: string) => document.querySelector<HTMLElement>(`[data-testid="${id}"]`)!
const tap = (id: string) => act(async () => byId(id).click())
const isLocked = (id: string) => byId(id).getAttribute('aria-disabled') === 'true'

const open = (customerCityId?: number, customerWardId?: number, shortAddress = 'Số 1') =>
  act(async () =>
    root.render(
      <StoreContext value={store}>
        <AddressDialog
          value={{ fullAddress: '', customerCityId, customerWardId, shortAddress }}
          isProvinceLocked
          onClose={vi.fn()}
          onConfirm={confirm}
        />
      </StoreContext>,
    ),
  )

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true)
  const { addressStore } = store
  // Keeps the load that the dialog starts on mounting from fetching anything; the lists come from
  // the getters below.
  vi.spyOn(addressStore, 'ensureAddressData').mockResolvedValue(true)
  vi.spyOn(addressStore, 'isLoaded', 'get').mockReturnValue(true)
  // Both provinces have the same name, so only the filter on `isNew` tells them apart.
  vi.spyOn(addressStore, 'provinces', 'get').mockReturnValue([
    place(1, 'Hà Nội', undefined, false),
    place(101, 'Hà Nội'),
  ])
  // The old ward lies in the new province 101, so filtering by province alone would still offer
  // it.
  vi.spyOn(addressStore, 'wards', 'get').mockReturnValue([
    place(11, 'Phường Cũ', 101, false),
    place(12, 'Phường Cửa Nam', 101),
  ])
  root = createRoot(document.body.appendChild(document.createElement('div')))
})

afterEach(() => act(async () => root.unmount()))

it('puts an address of the new division together', async () => {
  await open(101)
  expect(isLocked('province')).toBe(true)
  // The province and the detail are there, but no ward is chosen yet.
  expect(isLocked('confirm-address')).toBe(true)
  await tap('ward')
  // Of the two wards in province 101 only the new one, 12, is offered.
  expect(document.querySelectorAll('[data-testid="select-option"]')).toHaveLength(1)
  await tap('select-option')
  await tap('confirm-address')
  // The full address was passed in empty, so this text has to be built from the detail, ward and
  // province.
  expect(confirm).toHaveBeenCalledWith({
    fullAddress: 'Số 1, Phường Cửa Nam, Hà Nội',
    customerCityId: 101,
    customerWardId: 12,
    shortAddress: 'Số 1',
  })
})

// The detail cases have a valid province and ward, so the detail alone holds back the button: 51
// characters is one over the limit, and two blanks trim to nothing.
it.each<[string, Parameters<typeof open>]>([
  ['a province that the catalogue lacks', [999, 12]],
  ['too long a detail', [101, 12, 'x'.repeat(51)]],
  ['a blank detail', [101, 12, '  ']],
])('does not take %s', async (_, value) => {
  await open(...value)
  expect(isLocked('confirm-address')).toBe(true)
  expect(isLocked('province')).toBe(value[0] === 101)
})
