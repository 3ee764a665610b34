/*
 * Tests the browser's files through their own store, and the phone's cache clearing against a
 * plain set of paths. Downloads get their answers from a mocked transfer, so no service is needed.
 */
import { expect, test, vi } from 'vitest'
import { files } from '@/platform/files'
import { transfer } from '@/platform/httpTransfer'

/**
 * Vitest lifts the mocks above the imports, so the set they use has to be lifted with them.
 */
const { phoneFiles } = vi.hoisted(() => ({ phoneFiles: new Set<string>() }))
vi.mock('@/platform/httpTransfer', () => ({ transfer: vi.fn() }))
vi.mock('react-native-blob-util', () => ({
  default: {
    fs: {
      dirs: { CacheDir: '/cache', DocumentDir: '/documents' },
      exists: async (path: string) => phoneFiles.has(path),
      // The phone lists bare names, so `/cache/files` is given as `files`.
      ls: async () => [...phoneFiles].map((path) => path.replace('/cache/', '')),
      unlink: async (path: string) => void phoneFiles.delete(path),
    },
  },
}))

/**
 * Serves a single call: a test queues one answer before each download.
 */
const answer = (status: number, text: string) =>
  vi.mocked(transfer).mockResolvedValueOnce({ status, headers: {}, body: new Blob([text]) })

test('files live in folders that come and go with them', async () => {
  await files.writeBase64('/documents/a/one.pdf', btoa('one'))
  await files.writeBase64('/documents/a/b/two.pdf', btoa('two!'))
  // Starts with the same letters as folder `a` but lies beside it: matching paths by prefix
  // without the slash would move it along.
  await files.writeBase64('/documents/ab.pdf', btoa('beside'))

  expect((await files.list('/documents')).sort()).toEqual(['a', 'ab.pdf'])
  // Counts the decoded bytes: `two!` has 4, while its Base64 has 8 characters.
  expect(await files.size('/documents/a/b/two.pdf')).toBe(4)

  await files.move('/documents/a', '/documents/c')
  expect(await files.exists('/documents/a')).toBe(false)
  expect(await files.readBase64('/documents/c/b/two.pdf')).toBe(btoa('two!'))

  await files.remove('/documents/c')
  expect(await files.list('/documents')).toEqual(['ab.pdf'])
})

test('a refused download is a value and leaves no file, not even the one from before', async () => {
  const download = { url: 'http://service/file', path: '/documents/contract.pdf' }
  answer(200, 'first')
  expect(await files.download(download)).toMatchObject({ status: 200, path: download.path })
  expect(await files.readBase64(download.path)).toBe(btoa('first'))

  answer(404, 'not found')
  expect(await files.download(download)).toMatchObject({ status: 404 })
  // The first download's file is gone too, because the path is cleared before the request starts.
  expect(await files.exists(download.path)).toBe(false)
})

test('a phone forgets what was picked and viewed, and leaves the caches of the system alone', async () => {
  const phone = await vi.importActual<typeof import('@/platform/files')>('@/platform/files.ts')
  const paper = 'da39a3ee5e6b4b0d3255bfef95601890afd80709.pdf'
  // The folders are known by name, the paper and its `.tmp` by their ending. `http-cache` fits
  // neither and has to survive.
  for (const name of ['files', 'ImagePicker', paper, `${paper}.tmp`, 'http-cache']) phoneFiles.add(`/cache/${name}`)
  await phone.files.emptyCache()
  expect([...phoneFiles]).toEqual(['/cache/http-cache'])
})
