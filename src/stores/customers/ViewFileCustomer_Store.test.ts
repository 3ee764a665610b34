import { beforeEach, expect, it, vi } from 'vitest'
import { downloadFile } from '@/core/api/download'
import { observableStore } from '@/core/observableStore'
import type { Store } from '@/core/store'
import { files } from '@/platform/files'
import { ViewFileCustomer_Store } from '@/stores/customers/ViewFileCustomer_Store'

vi.mock('@/core/api/download', () => ({ downloadFile: vi.fn(), FILE_MARKS: {} }))

const file = (id: number, fileName: string) => ({ id, fileName, linkFile: `/view/${id}` })
const viewing = { kind: 'attachment' as const, ownerName: 'An', files: [file(1, 'a.pdf'), file(2, 'b.png')], index: 0 }

let viewer: ViewFileCustomer_Store

beforeEach(() => {
  viewer = observableStore(new ViewFileCustomer_Store({} as Store))
  vi.mocked(downloadFile).mockImplementation(({ url }, { path }) => files.writeBase64(path, btoa(url)))
})

const content = async () => viewer.localPath && atob(await files.readBase64(viewer.localPath))

it('shows the file that was chosen last, and leaves none on the phone', async () => {
  let arrive = () => {}
  vi.mocked(downloadFile).mockImplementationOnce(async ({ url }, { path }) => {
    await new Promise<void>((come) => (arrive = come))
    await files.writeBase64(path, btoa(url))
  })
  const first = viewer.open(viewing)
  await viewer.setIndex(1)
  arrive()
  await first
  expect(await content()).toBe('/view/2')
  viewer.close()
  await vi.waitFor(async () => expect(await files.list(files.cacheDirectory)).toEqual([]))
})

it('says that a file did not come, and fetches it again', async () => {
  vi.mocked(downloadFile).mockRejectedValueOnce(new Error('HTTP 500'))
  await viewer.open(viewing)
  expect([viewer.hasFailed, viewer.localPath]).toEqual([true, null])
  await viewer.load()
  expect([viewer.hasFailed, await content()]).toEqual([false, '/view/1'])
})

it('saves a file under its own name, which leads to no other folder', async () => {
  const save = vi.spyOn(files, 'saveToDownloads').mockResolvedValue()
  await viewer.downloadFileCustomer(file(1, '../../Giấy uỷ quyền.pdf'))
  expect(save).toHaveBeenCalledWith(expect.any(String), 'Giấy uỷ quyền.pdf', 'application/pdf')
})
