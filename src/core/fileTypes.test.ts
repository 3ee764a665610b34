/*
 * Pins down how file names are read and built: icon, media type and attachment checks by ending,
 * then the names under which files are kept. The expected values are the contract here, so a
 * changed ending or separator shows up as a failed row.
 */
import { expect, test } from 'vitest'
import { getFileCacheKeyById, getFileNameFromCacheById, safeFileName, truncateFilename } from '@/core/contractFiles'
import { getFileImage, isAttachmentFileType, isAttachmentType, isImageFileType, isPdfFile } from '@/core/fileTypes'
import { Pictures } from '@/core/pictures'

// "ảnh.png.enc" has no known last ending, so it gets the fallback icon and no media type, yet
// still counts as an attachment because ".png" may stand anywhere.
test.each([
  ['hợp đồng.v2.XLSX', Pictures.xslx, 'application/octet-stream', false, false],
  ['Jpeg sang PDF.PDF', Pictures.pdf, 'application/pdf', true, 'pdf'],
  ['ảnh.JPEG', Pictures.jpg, 'image/jpeg', true, true],
  ['ảnh.gif', Pictures.pdf, undefined, false, true],
  ['ảnh.png.enc', Pictures.pdf, undefined, true, false],
  ['ghi chú', Pictures.pdf, undefined, false, false],
  ['', Pictures.pdf, undefined, false, false],
])('the file "%s"', (name, icon, media, attachment, image) => {
  expect(getFileImage(name)).toBe(icon)
  expect(isAttachmentType(name)).toBe(media)
  expect(isAttachmentFileType(name)).toBe(attachment)
  expect(isPdfFile(name) ? 'pdf' : isImageFileType(name)).toBe(image)
})

// Status 0 must give "_0": only a missing or null status becomes "legacy".
test('a kept contract file is named by its ids and status, and stays in its folder', () => {
  expect(getFileNameFromCacheById(7, 'f1')).toBe('7_f1_legacy.pdf')
  expect(getFileNameFromCacheById(7, 'f1', 0)).toBe('7_f1_0.pdf')
  expect(getFileCacheKeyById('f1', null)).toBe('f1_legacy')
  expect(getFileNameFromCacheById('../../token', 'f1', 4)).toBe('..-..-token_f1_4.pdf')
})

// Each separator, colon or line break turns into one hyphen, so "C:\a" begins "C--a".
test.each([
  ['Báo giá.pdf', 'Báo giá.pdf'],
  ['../../token', '..-..-token'],
  ['C:\\a\n.pdf', 'C--a-.pdf'],
  ['..', '__'],
  ['', '_'],
])('the name "%s" from somebody else is safe as "%s"', (name, safe) => {
  expect(safeFileName(name)).toBe(safe)
})

// 150 characters become 96 of the stem plus the 4 of ".pdf"; 99 stay untouched.
test('a long file name is cut to 100 characters with its ending', () => {
  const long = `${'a'.repeat(146)}.pdf`
  expect(truncateFilename(long)).toBe(`${'a'.repeat(96)}.pdf`)
  expect(truncateFilename(long.slice(-99))).toBe(long.slice(-99))
  expect(truncateFilename(`a.${'b'.repeat(120)}`)).toBe(`.${'b'.repeat(120)}`)
})
