/*
 * Checks who hears of a tapped notification, and how often. The mock of expo-notifications keeps
 * the last response and lets a test send a tap as an event.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { openedNotifications } from '@/platform/openedNotifications'

/**
 * Hoisted because `vi.mock` runs before the imports and its factory uses this object.
 */
const system = vi.hoisted(() => ({ last: null as unknown, tap: (_response: unknown): void => undefined }))

vi.mock('expo-notifications', () => ({
  addNotificationResponseReceivedListener: (listener: typeof system.tap) => {
    system.tap = listener
    return { remove: () => undefined }
  },
  getLastNotificationResponse: () => system.last,
  clearLastNotificationResponse: () => {
    system.last = null
  },
}))

const response = (identifier: string, trigger: unknown) => ({
  notification: { date: 1, request: { identifier, trigger } },
})
/**
 * The trigger decides the side: the type `push` counts as pushed, another as posted by the app.
 */
const pushed = response('a', { type: 'push' })
const posted = response('b', { type: 'channel', channelId: 'parvela' })

beforeEach(() => {
  system.last = null
})

test('a tap that started the app is handed over once, though it also comes as an event', () => {
  const heard = vi.fn()
  const opened = openedNotifications(true)
  opened.listen(heard)
  system.last = pushed
  expect(opened.fromLaunch()).toBe(pushed.notification)
  // It has the identifier and date of the tap just taken, so it is dropped as a repeat.
  system.tap(pushed)
  expect(opened.fromLaunch()).toBeNull()
  expect(heard).not.toHaveBeenCalled()
})

test('each side hears only of its own notifications and leaves the others alone', () => {
  const heard = vi.fn()
  const local = openedNotifications(false)
  local.listen(heard)
  system.last = pushed
  expect(local.fromLaunch()).toBeNull()
  expect(system.last).toBe(pushed)
  system.tap(pushed)
  system.tap(posted)
  expect(heard.mock.calls).toEqual([[posted.notification]])
})
