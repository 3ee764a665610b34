/*
 * Drives the viewer's store with `files.download` replaced, so the requests made can be held back,
 * refused and counted. Each delivered file contains the address it was asked for, and `content`
 * decodes what lies at `localPath`, so an expected '/view/2' proves which file is shown.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { observableStore } from '@/core/observableStore'
import type { Store } from '@/core/store'
import { files } from '@/platform/files'
import type { Download } from '@/platform/files.types'
import { ViewFileCustomer_Store } from '@/stores/customers/ViewFileCustomer_Store'

const file = (id: number, fileName: string) => ({ id, fileName, linkFile: `/view/${id}` })
const viewing = { kind: 'attachment' as const, ownerName: 'An', files: [file(1, 'a.pdf'), file(2, 'b.png')], index: 0 }

let viewer: ViewFileCustomer_Store
const download = vi.spyOn(files, 'download')

const deliver = async ({ url, path }: Download) => {
  await files.writeBase64(path, btoa(url))
  return { status: 200, headers: {}, path }
}

beforeEach(() => {
  viewer = observableStore(new ViewFileCustomer_Store({} as Store))
  download.mockImplementation(deliver)
})

const content = async () => viewer.localPath && atob(await files.readBase64(viewer.localPath))

it('shows the file that was chosen last, fetches each once, and leaves none when the session ends', async () => {
  let arrive = () => {}
  // Holds the first download back until `arrive` is called, so that it ends after the second file
  // is already shown.
  download.mockImplementationOnce(async (file) => {
    await new Promise<void>((come) => (arrive = come))
    return deliver(file)
  })
  const first = viewer.open(viewing)
  await viewer.setIndex(1)
  // Until the held download has started, `arrive` is still the empty function and calling it would
  // release nothing.
  await vi.waitFor(() => expect(download).toHaveBeenCalledTimes(2))
  arrive()
  await first
  expect(await content()).toBe('/view/2')
  viewer.close()
  await viewer.open({ ...viewing, index: 1 })
  // Still two downloads: closing keeps the files on disk, and `load` finds the second one there.
  expect([await content(), download.mock.calls.length]).toEqual(['/view/2', 2])
  viewer.end()
  // `end` does not wait for the folder to be removed, so the check has to be repeated.
  await vi.waitFor(async () => expect(await files.list(files.cacheDirectory)).toEqual([]))
})

it('says that a file did not come or is broken, and fetches it again', async () => {
  download.mockRejectedValueOnce(new Error('HTTP 500'))
  await viewer.open(viewing)
  expect([viewer.hasFailed, viewer.localPath]).toEqual([true, null])
  await viewer.load()
  expect([viewer.hasFailed, await content()]).toEqual([false, '/view/1'])
  // Failing removes the kept file. Otherwise the next `load` would find it, and the third download
  // would not happen.
  await viewer.fail()
  await viewer.load()
  expect([viewer.hasFailed, await content(), download.mock.calls.length]).toEqual([false, '/view/1', 3])
})

it('saves a file under its own name, which leads to no other folder', async () => {
  const save = vi.spyOn(files, 'saveToDownloads').mockResolvedValue()
  await viewer.downloadFileCustomer(file(1, '../../Giấy uỷ quyền.pdf'))
  expect(save).toHaveBeenCalledWith(expect.any(String), 'Giấy uỷ quyền.pdf', 'application/pdf')
})
