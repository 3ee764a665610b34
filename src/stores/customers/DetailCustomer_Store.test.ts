/*
 * Checks that the detail store loses nothing it already knew when a reload brings back less: the
 * list's row survives a missing record, and known groups survive a failed request.
 */
import { expect, it, vi } from 'vitest'
import { answers, LOST, refused, serve } from '@/core/api/testService'
import { Store } from '@/core/store'

it.each([
  ['null', null],
  ['a refusal', refused('Không có quyền')],
  ['nothing', LOST],
])('keeps what the list knew of a customer when %s comes in place of their record', async (_, answer) => {
  const { detailCustomerStore: detail, addressStore } = new Store()
  vi.spyOn(addressStore, 'ensureAddressData').mockResolvedValue(true)
  serve({ '': [], 'customer/detail': answer })
  detail.setSelectedCustomer({ id: 5, name: 'An' })
  await detail.comp()
  expect(detail).toMatchObject({ customerInfo: { name: 'An' }, isShowLoading: false, error: expect.any(String) })
})

it('knows the groups of a customer until others come', async () => {
  const { detailCustomerStore: detail, addressStore } = new Store()
  vi.spyOn(addressStore, 'ensureAddressData').mockResolvedValue(true)
  const groups = [{ id: 1, name: 'VIP' }]
  serve({ '': [], 'customer/detail': { id: 5 } })
  detail.setSelectedCustomer({ id: 5 })
  // The answers build on each other in one store, so their order counts. A lost or refused answer
  // keeps the groups from before, whereas null is a real answer and empties them.
  for (const [answer, known] of [
    [LOST, undefined],
    [groups, groups],
    [refused('Bận'), groups],
    [null, []],
  ]) {
    answers['get-group-customer'] = answer
    await detail.comp()
    expect(detail.dataAllGroupName).toEqual(known)
  }
})
