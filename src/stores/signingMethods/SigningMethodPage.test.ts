import { expect, it, vi } from 'vitest'
import { ApiRequest } from '@/core/api/client'
import { observableStore } from '@/core/observableStore'
import { Store } from '@/core/store'
import { SigningMethodList } from '@/stores/signingMethods/SigningMethodList'
import { SigningMethodPage } from '@/stores/signingMethods/SigningMethodPage'
import type { SigningMethod } from '@/stores/signingMethods/types'

vi.mock('@/platform/network', () => ({ isConnected: async () => true }))
vi.mock('@/core/api/client', async (original) => ({ ...(await original<object>()), ApiRequest: vi.fn() }))

const item = { id: 1, idDetail: 11, isDeleted: false } as SigningMethod

it('reads a method again when nobody knows whether it was locked, and offers nothing before that', async () => {
  let isDeleted = false
  let isRead = true
  vi.mocked(ApiRequest).mockImplementation(async (url) => {
    if (url.includes('change-status')) {
      isDeleted = !isDeleted
      throw 'Network Error'
    }
    if (!isRead) throw 'Network Error'
    const method = { ...item, isDeleted }
    return { success: true, data: url.includes('/filter') ? { dataRow: [method], totalRow: 1 } : method } as never
  })
  const root = new Store()
  const page = observableStore(new SigningMethodPage(root, item))
  await page.getDetailSinature()
  await page.onConfirmChangeLockStatus()
  expect(page).toMatchObject({ isLocked: true, detail: { isDeleted: true } })
  isRead = false
  await page.onConfirmChangeLockStatus()
  expect(page).toMatchObject({ detail: undefined, error: expect.any(String) })

  const list = observableStore(new SigningMethodList(root))
  isRead = true
  await list.onConfirmChangeLockStatus(item)
  expect(list.dataSearch).toMatchObject([{ isDeleted: true }])
})

it('shows how a method stands after its lock was turned, also when somebody else had turned it before', async () => {
  let isDeleted = false
  vi.mocked(ApiRequest).mockImplementation(async (url) => {
    if (url.includes('change-status')) isDeleted = !isDeleted
    return { success: true, data: { ...item, isDeleted } } as never
  })
  const page = observableStore(new SigningMethodPage(new Store(), item))
  await page.getDetailSinature()
  isDeleted = true
  await page.onConfirmChangeLockStatus()
  expect(page.isLocked).toBe(false)
})
