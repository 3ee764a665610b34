import { expect, test, vi } from 'vitest'
import { downloadFile, FILE_MARKS } from '@/core/api/download'
import { files } from '@/platform/files'
import { transfer } from '@/platform/httpTransfer'

vi.mock('@/platform/httpTransfer', () => ({ transfer: vi.fn() }))

const zip = { url: 'http://service/zip', mark: FILE_MARKS.zip }

test.each([
  ['a zip', 200, 'PK\x03\x04…', true],
  ['a refusal with status 200', 200, '{"success":false}', false],
  ['an error page', 500, 'PK\x03\x04…', false],
  ['nothing', 200, '', false],
])('%s', async (_name, status, text, isKept) => {
  vi.mocked(transfer).mockResolvedValueOnce({ status, headers: {}, body: new Blob([text]) })
  const path = '/cache/contract.zip'
  await expect(
    downloadFile(zip, { path }).then(
      () => true,
      () => false,
    ),
  ).resolves.toBe(isKept)
  expect(await files.exists(path)).toBe(isKept)
})
