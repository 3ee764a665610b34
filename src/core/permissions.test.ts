/*
 * Checks when `checkPermission` asks the system, what it answers, and which alerts the user gets.
 * The platform's permissions are mocked, so each test sets the status found first and the answer
 * to the request. Alerts are read from the calls of `showAlert`, which has to be a mock with no
 * calls left from an earlier test.
 */
import { expect, test, vi } from 'vitest'
import { checkPermission } from '@/core/permissions'
import { showAlert } from '@/platform/alert'
import { permissions } from '@/platform/permissions'
import type { PermissionStatus } from '@/platform/permissions.types'

// Each text reads as its own key, so the tests can compare messages without any table.
vi.mock('@/core/i18n', () => ({ i18n: { t: (key: string) => key } }))
vi.mock('@/platform/permissions', () => ({
  permissions: { check: vi.fn(), request: vi.fn(), openSettings: vi.fn(async () => false) },
}))

const shown = () => vi.mocked(showAlert).mock.calls.map(([, message]) => message)

// No answer in the second column means that the system must not be asked. A refusal given just now
// brings no alert; only a status that was blocked before and stays so does.
test.each<[PermissionStatus, PermissionStatus | undefined, boolean, string[]]>([
  ['granted', undefined, true, []],
  ['limited', undefined, true, []],
  ['denied', 'granted', true, []],
  ['denied', 'blocked', false, []],
  ['blocked', 'granted', true, []],
  ['unavailable', undefined, false, ['addCustomer.featureNotAvailable']],
])('a camera that is %s, then %s', async (status, answer, allowed, messages) => {
  vi.mocked(permissions.check).mockResolvedValue(status)
  if (answer) vi.mocked(permissions.request).mockResolvedValue(answer)

  expect(await checkPermission('camera')).toBe(allowed)
  expect(permissions.request).toHaveBeenCalledTimes(answer ? 1 : 0)
  expect(shown()).toEqual(messages)
})

test('a blocked library leads to the settings, and says so when they stay closed', async () => {
  vi.mocked(permissions.check).mockResolvedValue('blocked')
  vi.mocked(permissions.request).mockResolvedValue('blocked')
  expect(await checkPermission('library')).toBe(false)

  const [, , buttons] = vi.mocked(showAlert).mock.calls[0]
  // The last button is the one that opens the settings. Its handler is not awaited here, hence the
  // wait for the second alert.
  buttons?.at(-1)?.onPress?.()
  await vi.waitFor(() => expect(shown()).toEqual(['addCustomer.permissionLibrary', 'addCustomer.notOpenSetting']))
  expect(permissions.openSettings).toHaveBeenCalledOnce()
})
