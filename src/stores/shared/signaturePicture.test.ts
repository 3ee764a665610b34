import { expect, it, vi } from 'vitest'
import { checkPermission } from '@/core/permissions'
import { pickPicture } from '@/platform/pickPicture'
import { pickSignaturePicture } from '@/stores/shared/signaturePicture'

vi.mock('@/core/permissions', () => ({ checkPermission: vi.fn(async () => false) }))
vi.mock('@/platform/pickPicture', () => ({ pickPicture: { fromCamera: vi.fn(), fromLibrary: vi.fn() } }))

it('opens neither the camera nor the pictures of the phone to which the user refuses access', async () => {
  await pickSignaturePicture('camera')
  await pickSignaturePicture('library')
  expect(vi.mocked(checkPermission).mock.calls).toEqual([['camera'], ['library']])
  expect(pickPicture.fromCamera).not.toHaveBeenCalled()
  expect(pickPicture.fromLibrary).not.toHaveBeenCalled()
})
