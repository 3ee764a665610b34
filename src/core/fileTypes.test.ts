import { expect, test } from 'vitest'
import { getFileCacheKeyById, getFileNameFromCacheById } from '@/core/contractFiles'
import { getFileImage, isAttachmentFileType, isAttachmentType, isImageFileType } from '@/core/fileTypes'
import { Pictures } from '@/core/pictures'

test.each([
  ['hợp đồng.v2.XLSX', Pictures.xslx, 'application/octet-stream', false, false],
  ['ảnh.JPEG', Pictures.jpg, 'image/jpeg', true, true],
  ['ảnh.gif', Pictures.pdf, undefined, false, true],
  ['ảnh.png.enc', Pictures.pdf, undefined, true, false],
  ['ghi chú', Pictures.pdf, undefined, false, false],
  ['', Pictures.pdf, undefined, false, false],
])('the file "%s"', (name, icon, media, attachment, image) => {
  expect(getFileImage(name)).toBe(icon)
  expect(isAttachmentType(name)).toBe(media)
  expect(isAttachmentFileType(name)).toBe(attachment)
  expect(isImageFileType(name)).toBe(image)
})

test('a kept contract file is named by its ids and status, and stays in its folder', () => {
  expect(getFileNameFromCacheById(7, 'f1')).toBe('7_f1_legacy.pdf')
  expect(getFileNameFromCacheById(7, 'f1', 0)).toBe('7_f1_0.pdf')
  expect(getFileCacheKeyById('f1', null)).toBe('f1_legacy')
  expect(getFileNameFromCacheById('../../token', 'f1', 4)).toBe('..-..-token_f1_4.pdf')
})
