/*
 * Runs `downloadFile` on faked answers and checks that a real file is kept, while a refusal, an
 * error page or an empty body makes it reject and leave nothing at the path.
 */
import { expect, test, vi } from 'vitest'
import { downloadFile, FILE_MARKS } from '@/core/api/download'
import { files } from '@/platform/files'
import { transfer } from '@/platform/httpTransfer'

// Vitest lifts this above the imports, so the modules imported there already load with the fake.
vi.mock('@/platform/httpTransfer', () => ({ transfer: vi.fn() }))

const REFUSAL = '{"success":false}'

test.each([
  ['a zip', 200, 'PK\x03\x04…', FILE_MARKS.zip, true],
  ['a refusal with status 200', 200, REFUSAL, FILE_MARKS.zip, false],
  ['an error page', 500, 'PK\x03\x04…', FILE_MARKS.zip, false],
  ['nothing', 200, '', FILE_MARKS.zip, false],
  ['a file of any kind', 200, 'Kính gửi…', undefined, true],
  ['a refusal in place of a file of any kind', 200, btoa(REFUSAL), undefined, false],
  ['nothing in place of a file of any kind', 200, '', undefined, false],
])('%s', async (_name, status, text, mark, isKept) => {
  vi.mocked(transfer).mockResolvedValueOnce({ status, headers: {}, body: new Blob([text]) })
  const path = '/cache/contract'
  await expect(
    downloadFile({ url: 'http://service/file', mark }, { path }).then(
      () => true,
      () => false,
    ),
  ).resolves.toBe(isKept)
  expect(await files.exists(path)).toBe(isKept)
})
