/*
 * Checks what `followLink` does with three kinds of link: a document, a short link to one, and a
 * signing page. The network and the navigation are mocked, and one object plays both list stores,
 * so the tests read its calls to see what was told to them.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { ApiRequest } from '@/core/api/client'
import { PORTALS } from '@/core/config'
import { canOpen, navigationRef } from '@/core/navigationRef'
import { publishRoot } from '@/core/root'
import type { Store } from '@/core/store'
import { followLink } from '@/stores/contract/signIn/followLink'

vi.mock('@/core/api/client', () => ({ ApiRequest: vi.fn() }))
vi.mock('@/core/navigationRef', () => ({
  canOpen: vi.fn(),
  navigationRef: { navigate: vi.fn(), canGoBack: vi.fn(), dispatch: vi.fn() },
}))

const [portal] = PORTALS
const keep = vi.fn()
/**
 * Serves as `mainStore` and `listContractStore` together, so setting the type in both is recorded
 * as two calls here.
 */
const list = { setListType: vi.fn(), setSelectedContract: vi.fn() }
const waiting = { feature: 'view-document', id: '7', goFrom: 'waitConfirm' }
const granted = (data: unknown) => vi.mocked(ApiRequest).mockResolvedValue({ success: true, data })

beforeEach(() => {
  vi.useFakeTimers()
  // Also drops the replies and return values set by the test before, so `canOpen` gives undefined
  // until a test says otherwise.
  vi.resetAllMocks()
  publishRoot({ mainStore: list, listContractStore: list } as unknown as Store)
})

it('keeps a document until somebody has signed in, also one with a short link', async () => {
  await followLink(`${portal}/view-document/7?goFrom=waitConfirm`, keep)
  // The short link's reply is a full link, which has to lead to the same kept document as the
  // direct one.
  granted('https://portal.example/view-document/7?goFrom=waitConfirm')
  await followLink(`${portal}/v/aB`, keep)
  // The document is compared as JSON text, so the order of the keys in `waiting` counts.
  expect(keep.mock.calls).toEqual([[JSON.stringify(waiting)], [JSON.stringify(waiting)]])
  expect(navigationRef.navigate).not.toHaveBeenCalled()
})

it('opens the document of a signed-in user, and keeps the list when the link names none', async () => {
  vi.mocked(canOpen).mockReturnValue(true)
  await followLink(`${portal}/view-document/7?goFrom=waitConfirm`, keep)
  expect(list.setListType.mock.calls).toEqual([[9], [9]])
  expect(list.setSelectedContract).toHaveBeenCalledWith(waiting, false)

  await followLink(`${portal}/view-document/8`, keep)
  // Still the two calls of the first link, while the navigation count has risen to two: the second
  // link opened without touching the list type.
  expect(list.setListType).toHaveBeenCalledTimes(2)
  expect(navigationRef.navigate).toHaveBeenCalledTimes(2)
  expect(keep).not.toHaveBeenCalled()
})

it('opens the signing page of a short link at the portal that the link came from', async () => {
  granted({ hashKey: 'key', tenantId: 'ten', contractIdAndContractEnterpriseIdEncode: 'con' })
  await followLink(`${portal}/s/ent/ten`, keep)
  // The start comes from the link and the rest from the reply, giving key, ten, con in that order.
  // `canOpen` is not set here, so this page opens without its consent.
  const urlSign = `${portal}/sign-anonymous/key/ten/con`
  expect(navigationRef.navigate).toHaveBeenCalledWith('signAnonymousScreen', expect.objectContaining({ urlSign }))
})
