import { expect, it, vi } from 'vitest'
import { LOST, refused, serve } from '@/core/api/testService'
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
