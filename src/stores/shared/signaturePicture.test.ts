/*
 * Runs six signature stores with every permission refused. The camera must stay shut in all of
 * them, while the library opens only in the stores that do not ask for permission first.
 */
import { expect, it, vi } from 'vitest'
import { checkPermission } from '@/core/permissions'
import { Store } from '@/core/store'
import { pickPicture } from '@/platform/pickPicture'

vi.mock('@/core/permissions', () => ({ checkPermission: vi.fn(async () => false) }))
vi.mock('@/platform/pickPicture', () => ({ pickPicture: { fromCamera: vi.fn(), fromLibrary: vi.fn() } }))

it.each([
  ['stepTwoStore', true],
  ['stepTwoStoreInternal', true],
  ['addNewSignatureStore', false],
  ['addNewSignatureStoreInternal', true],
  ['choosePhotoSignStore', false],
  ['choosePhotoSignStoreInternal', true],
] as const)(
  '%s opens no camera to which the user refuses access, nor the pictures if it asks: %s',
  async (name, asks) => {
    const store = new Store()[name]
    await store.getImageLaunchCamera()
    await store.getImageLaunchImageLibrary()
    // Where a store does not ask, the library is opened without any check, so the camera's is the
    // only one recorded.
    expect(vi.mocked(checkPermission).mock.calls).toEqual(asks ? [['camera'], ['library']] : [['camera']])
    expect(pickPicture.fromCamera).not.toHaveBeenCalled()
    expect(pickPicture.fromLibrary).toHaveBeenCalledTimes(asks ? 0 : 1)
  },
)
