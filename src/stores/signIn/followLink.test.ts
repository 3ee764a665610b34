/*
 * Follows links from their text to the screen they open, with the service, the navigation and the
 * gate faked. The gate only records what it is given, so a test can look at the stores while a
 * document waits, and then let it open. Pages for anybody open at once.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { serve } from '@/core/api/testService'
import { PORTALS } from '@/core/config'
import { SCOPE_TYPES } from '@/core/constants'
import { navigationRef, RootNavigation } from '@/core/navigationRef'
import { publishRoot } from '@/core/root'
import type { Store } from '@/core/store'
import { openWhenFree } from '@/stores/shared/gate'
import { followLink } from '@/stores/signIn/followLink'

vi.mock('@/core/navigationRef', () => ({
  navigationRef: { navigate: vi.fn(), canGoBack: vi.fn() },
  RootNavigation: { globalNavigate: vi.fn() },
  openScreens: () => [],
}))
vi.mock('@/stores/shared/gate', () => ({ openWhenFree: vi.fn(), openForAnybody: (open: () => void) => open() }))

const [portal] = PORTALS
const list = { setListType: vi.fn(), setSelectedContract: vi.fn() }
const internalList = { setSelectedContract: vi.fn() }
const loginStore = { currentScopeType: 0 }
/**
 * Plays the gate opening: runs what was handed over last.
 */
const openWaiting = () => vi.mocked(openWhenFree).mock.lastCall?.[0](() => true)

beforeEach(() => {
  // Nobody is signed in here, so a waiting document also sets a timer for the hint to log in.
  // Under fake timers that never goes off.
  vi.useFakeTimers()
  loginStore.currentScopeType = SCOPE_TYPES.PARVELA
  // Main store and contract list share one fake, which is why one change of list shows up as two
  // calls.
  const stores = { mainStore: list, listContractStore: list, listContractStoreInternal: internalList, loginStore }
  publishRoot(stores as unknown as Store)
})

it.each(['view-document/7?goFrom=waitConfirm', 'v/aB'])('opens the document of %s above its list', async (link) => {
  // Only the short form asks for this address; the full link already names its document.
  serve({ '': 'https://portal.example/view-document/7?goFrom=waitConfirm' })
  await followLink(`${portal}/${link}`)
  // The list is chosen before the gate opens, so that the lists loaded with the sign-in are of the
  // right kind. The document itself has to wait.
  expect(list.setListType.mock.calls).toEqual([[9], [9]])
  expect(list.setSelectedContract).not.toHaveBeenCalled()
  openWaiting()
  expect(list.setSelectedContract).toHaveBeenCalledWith(
    { feature: 'view-document', id: '7', goFrom: 'waitConfirm' },
    { listType: 9 },
  )
  expect(RootNavigation.globalNavigate).toHaveBeenCalledWith('DetailContract')
})

it('opens nothing for a short link that leads nowhere', async () => {
  serve({ '': null })
  await followLink(`${portal}/v/aB`)
  expect(openWhenFree).not.toHaveBeenCalled()
})

it('opens a document in the edition that the user works in', async () => {
  await followLink(`${portal}/view-document/8`)
  // The edition changes while the document waits, so it must be looked up on opening and not when
  // the link arrives.
  loginStore.currentScopeType = SCOPE_TYPES.TESSARO
  openWaiting()
  expect(internalList.setSelectedContract).toHaveBeenCalledWith(expect.objectContaining({ id: '8' }), {})
  expect(list.setSelectedContract).not.toHaveBeenCalled()
})

it('keeps the list when the link names none', async () => {
  await followLink(`${portal}/view-document/8`)
  expect(list.setListType).not.toHaveBeenCalled()
})

it('opens the signing page of a short link at the portal that the link came from', async () => {
  serve({ '': { hashKey: 'key', tenantId: 'ten', contractIdAndContractEnterpriseIdEncode: 'con' } })
  await followLink(`${portal}/s/ent/ten`)
  // The portal is taken from the link and the three keys from the answer, in this order.
  const urlSign = `${portal}/sign-anonymous/key/ten/con`
  expect(navigationRef.navigate).toHaveBeenCalledWith('signAnonymousScreen', expect.objectContaining({ urlSign }))
})
