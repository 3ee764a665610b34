// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest'
import { SCOPE_TYPES } from '@/core/constants'
import { publishRoot } from '@/core/root'
import { storage, StorageKeys } from '@/core/storage'
import type { Store } from '@/core/store'
import { toasts } from '@/core/toasts'
import type { PushData } from '@/platform/push.types'
import { openWhenFree } from '@/stores/shared/gate'
import { FCMService } from '@/stores/shared/pushMessages'

// The mocked gate records the call but never runs the opening, so nothing loads and the message
// stays stored for the next edition to try.
vi.mock('@/stores/shared/gate', () => ({ openWhenFree: vi.fn() }))

const { PARVELA, QUILLON, TESSARO } = SCOPE_TYPES
const message = { userId: '7', contractId: '101', route: 'DetailContract' }

/** The user enters an edition, which takes up the message that still waits. */
const enter = async (currentScopeType: number) => {
  publishRoot({ loginStore: { userId: '7', currentScopeType } } as unknown as Store)
  vi.mocked(openWhenFree).mockClear()
  // An empty storage gives null, which becomes undefined, the value handleOpenNotify ignores.
  await FCMService.handleOpenNotify((await storage.load<PushData>(StorageKeys.NOTIFICATION_DATA)) ?? undefined, true)
  return vi.mocked(openWhenFree).mock.calls.length > 0
}

// The stored user id is kept apart from loginStore.userId: the former decides whether a message
// may be opened, the latter whether its user is signed in now.
beforeEach(() => storage.save(StorageKeys.USER_ID, '7'))

it.each([
  ['in a contract edition', { userId: '7', currentScopeType: PARVELA }],
  ['before the sign-in to one', { userId: '' }],
  ['while somebody else was signed in', { userId: '8', currentScopeType: TESSARO }],
])('a message that was opened %s waits for the edition that takes it up', async (_, loginStore) => {
  publishRoot({ loginStore } as unknown as Store)
  await FCMService.handleOpenNotify(message)
  // This first entry stamps the message with its edition. TESSARO is then turned away before
  // anything is saved, and QUILLON passes because its session counts as the same edition.
  expect(await enter(PARVELA)).toBe(true)
  expect(await enter(TESSARO)).toBe(false)
  expect(await enter(QUILLON)).toBe(true)
})

it.each([
  ['its own user', false, '7'],
  ['nobody in particular', true, ''],
])('the next user hears of a message that %s has opened: %s', async (_, isTold, userId) => {
  publishRoot({ loginStore: { userId, currentScopeType: PARVELA } } as unknown as Store)
  await FCMService.handleOpenNotify(message)
  // Clears the notice that the message opens later, so that a toast found below can only come from
  // the next user's entry.
  toasts.hide()
  await storage.save(StorageKeys.USER_ID, '8')
  expect(await enter(PARVELA)).toBe(false)
  // A message opened by its own user carries an edition, which keeps the replay silent; without
  // one the next user is told. Either way it is forgotten.
  expect(!!toasts.current).toBe(isTold)
  expect(await storage.load(StorageKeys.NOTIFICATION_DATA)).toBeNull()
})
