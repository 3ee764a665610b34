// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest'
import { DialogService } from '@/core/dialogs'
import { replace } from '@/core/navigationRef'
import { publishRoot } from '@/core/root'
import { endSession, expireSession } from '@/core/session'
import { storage } from '@/core/storage'
import type { Store } from '@/core/store'
import { showAlert } from '@/platform/alert'

vi.mock('@/core/navigationRef', () => ({ replace: vi.fn() }))

const endWork = vi.fn()
/**
 * One mock stands for all three stores' closing calls, so a full departure counts as three calls.
 */
const closeDialogs = vi.fn()

beforeEach(() => {
  publishRoot({
    endWork,
    contractActionStore: { resetAllModalsOnLogout: closeDialogs },
    contractActionStoreInternal: { resetAllModalsOnLogout: closeDialogs },
    confirmModalStore: { isVisible: true, closeModal: closeDialogs },
  } as unknown as Store)
  // The delay of one second before the expiry dialog runs on this fake clock.
  vi.useFakeTimers({ toFake: ['setTimeout'] })
})

it('tells the end once, and closes dialogs and leads to the sign-in when that is confirmed', async () => {
  const shown = vi.spyOn(DialogService, 'show')
  const confirm = () => vi.mocked(showAlert).mock.lastCall?.[2]?.[0].onPress?.()
  endSession('Phiên đã hết hạn')
  // The second call still ends the work but finds the flag in lastWord set, so no second alert
  // appears.
  endSession('Phiên đã hết hạn')
  expect(endWork).toHaveBeenCalledTimes(2)
  expect(showAlert).toHaveBeenCalledOnce()
  expect(replace).not.toHaveBeenCalled()

  // Confirming runs the departure; the dialogs close before its first await, so they can be
  // counted at once, while the redirect has to be waited for.
  confirm()
  expect(closeDialogs).toHaveBeenCalledTimes(3)
  await vi.waitFor(() => expect(replace).toHaveBeenCalledWith('login'))

  endSession('Phiên đã hết hạn')
  expect(showAlert).toHaveBeenCalledTimes(2)
  // The alert above has not been answered, so expiry leaves for the sign-in without planning a
  // dialog of its own.
  await expireSession()
  vi.advanceTimersByTime(1000)
  expect(shown).not.toHaveBeenCalled()
  // Another message has taken its place.
  vi.mocked(showAlert).mock.lastCall?.[3]?.onDismiss?.()
  // Three redirects: the confirmation, the expiry and this dismissal. The dismissal also resets
  // the shared flag, which the next test needs unset.
  await vi.waitFor(() => expect(replace).toHaveBeenCalledTimes(3))
})

it('closes dialogs, drops the token and leaves at once when the token has expired, then says why', async () => {
  const shown = vi.spyOn(DialogService, 'show')
  await storage.save('QUILLON_TOKEN_KEY', 'token')

  // Both calls get the same pending promise, hence three closings and one redirect instead of
  // double.
  await Promise.all([expireSession(), expireSession()])
  expect(closeDialogs).toHaveBeenCalledTimes(3)
  expect(await storage.load('QUILLON_TOKEN_KEY')).toBeNull()
  expect(replace).toHaveBeenCalledExactlyOnceWith('login')
  expect(shown).not.toHaveBeenCalled()

  vi.advanceTimersByTime(1000)
  expect(shown).toHaveBeenCalledOnce()
})
