/*
 * Feeds made-up sensor answers to the phone's availability check and compares what it reports. The
 * native package and the device facts are replaced, so the test needs no phone.
 */
import { expect, it, vi } from 'vitest'

const { isSensorAvailable } = vi.hoisted(() => ({ isSensorAvailable: vi.fn() }))
vi.mock('@sbaiahmed1/react-native-biometrics', () => ({ isSensorAvailable }))
vi.mock('@/platform/device', () => ({ device: {} }))

// The phone's side: tests find the browser's otherwise.
const phone = await vi.importActual<typeof import('@/platform/biometrics')>('@/platform/biometrics.ts')

it.each([
  ['a finger', { available: true, biometryType: 'Biometrics' }, { available: true, error: undefined }],
  [
    'only a face that is too weak for a key',
    { available: true, biometryType: 'Biometrics', fallbackUsed: 'weak' },
    { available: false, error: 'BIOMETRIC_ERROR_NONE_ENROLLED' },
  ],
])('a phone that knows %s', async (_, sensor, expected) => {
  // The phone is secured in both cases, so `hasPasscode` must stay true even where the weak face
  // makes `available` false.
  isSensorAvailable.mockResolvedValue({ ...sensor, isDeviceSecure: true })
  expect(await phone.biometrics.availability()).toMatchObject({ ...expected, hasPasscode: true })
})
