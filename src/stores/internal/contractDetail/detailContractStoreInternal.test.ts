import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { downloadFile } from '@/core/api/download'
import { answers, refused, requests, serve } from '@/core/api/testService'
import { DownloadStatus } from '@/core/constants'
import { Store } from '@/core/store'
import { toasts } from '@/core/toasts'
import { showAlert } from '@/platform/alert'
import { files } from '@/platform/files'

vi.mock('@/core/api/download', () => ({ downloadFile: vi.fn(), withTemporaryFile: vi.fn(), FILE_MARKS: {} }))

const record = (id: string, more = {}) => ({
  contractDTO: {
    id,
    status: 2,
    mainContractAttachments: [1, 2].map((file) => ({ id: `${id}${file}`, fileName: 'a.pdf', path: `/${id}${file}` })),
    ...more,
  },
  isCreatedEntType: 1,
})

let root: Store

beforeEach(() => {
  root = new Store()
  root.loginStore.set({ userId: 'me', enterpriseId: 'own', enterpriseType: 1 })
  serve({
    'detail/A': record('A'),
    'detail/B': record('B'),
    'A/list': { userSign: [{ userId: 'me', role: 1, status: 2 }], markers: [{ userId: 'x' }], providerNumber: null },
    'relation/A': [{ id: 'R' }],
  })
  vi.mocked(downloadFile).mockImplementation((_, { path }) => files.writeBase64(path, btoa('%PDF')))
})

// A file that one test has fetched would be there for the next.
afterEach(() => root.detailContractStoreInternal.resetCache())

const open = (id: string, isDigitised = false) => {
  const { detailContractStoreInternal: detail } = root
  detail.setSelectedContract({ id, code: 'VB', name: 'Thuê kho' }, { isDigitised })
  return detail.comp()
}

it('has nothing of the last document, also when the flow of the next one can’t be read', async () => {
  const { detailContractStoreInternal: detail } = root
  await open('A')
  await vi.waitFor(() => expect(detail.relateDocuments).toEqual([{ id: 'R' }]))
  expect(detail).toMatchObject({ lead: { role: 'sign' }, listMarkers: [{ userId: 'x' }], listProviderNumbers: [] })

  answers['B/list'] = refused('Bận')
  await open('B')
  expect(detail).toMatchObject({ contract: { id: 'B' }, lead: undefined, currentUserSign: undefined })
  expect([detail.userSign, detail.listMarkers, detail.relateDocuments]).toEqual([[], [], []])
})

it('keeps the user’s entry while the same document is read again', async () => {
  const { detailContractStoreInternal: detail } = root
  await open('A')
  answers['A/list'] = refused('Bận')
  await detail.compViewFile()
  expect(detail.currentUserSign).toMatchObject({ userId: 'me' })
})

it('finds a digitised document in its own record only', async () => {
  const { detailContractStoreInternal: detail } = root
  answers['get-by-id/A'] = { contractAttachments: [{ id: 'f', fileName: 'a.jpg' }], description: 'Bản quét' }
  answers['A/list'] = refused('Bận')
  await open('A', true)
  expect(requests('/contract/detail/A')).toEqual([])
  expect(detail).toMatchObject({
    contractInfo: { code: 'VB', description: 'Bản quét' },
    contract: { id: 'A', status: 0 },
    mainContractAttachments: [{ id: 'f' }],
  })
  expect(showAlert).not.toHaveBeenCalled()
})

it.each([
  ['from the list of own documents', undefined, true],
  ['by a message over that list', {}, false],
])('the stamp of a colleague’s finished document that is opened %s', async (_, origin, isHandedOn) => {
  const { detailContractStoreInternal: detail, listContractStoreInternal: list } = root
  answers['detail/B'] = record('B', { status: 4, createdBy: 'x' })
  answers['B/list'] = {}
  list.setListType(4)
  list.setSelectedContract({ id: 'B' }, origin)
  await detail.comp()
  expect(detail.rights.isShowTransferStamp).toBe(isHandedOn)
})

it('reads what an agreement cancels', async () => {
  answers['detail/B'] = record('B', { documentType: 'AGREE_CANCEL', parentId: 'A' })
  answers['relation/A?isAgreeCancel=true'] = [{ id: 'A' }]
  await open('B')
  await vi.waitFor(() => expect(root.detailContractStoreInternal.cancelDocuments).toEqual([{ id: 'A' }]))
})

it('fetches the other files while the first one is read, and again those that are gone from the phone', async () => {
  const { detailContractStoreInternal: detail } = root
  answers['detail/C'] = record('C')
  await open('C')
  await vi.waitFor(() => expect(detail.getCachedFileInfo('C2')?.downloadStatus).toBe(DownloadStatus.COMPLETED))
  await detail.getBase64DataSingleItem(1)
  expect(downloadFile).toHaveBeenCalledTimes(1)
  await files.remove(detail.getCachedFileInfo('C2')!.path!)
  await detail.getBase64DataSingleItem(1)
  expect(downloadFile).toHaveBeenCalledTimes(2)
})

it('fetches a file that does not open once more, and then says so', async () => {
  const { detailContractStoreInternal: detail } = root
  await open('A')
  const statusOf = (id: string) => detail.getCachedFileInfo(id)?.downloadStatus
  await vi.waitFor(() => expect(statusOf('A2')).toBe(DownloadStatus.COMPLETED))
  detail.markContractFileError('A2')
  expect(statusOf('A2')).toBe(DownloadStatus.DOWNLOADING)
  await vi.waitFor(() => expect(statusOf('A2')).toBe(DownloadStatus.COMPLETED))
  detail.markContractFileError('A2')
  expect(statusOf('A2')).toBe(DownloadStatus.ERROR)
})

it('opens the files of a related document from their content, and of a cancelled one by their path', async () => {
  const { detailContractStoreInternal: detail } = root
  await open('A')
  answers['contract-files/R'] = [{ fileId: 'f', bytes: [37, 80, 68, 70, -1] }]
  await detail.openRelated({ id: 'R', contractAttachments: [{ id: 'f', fileName: 'Phụ lục.pdf' }] })
  expect(detail).toMatchObject({
    linkedDocument: { id: 'R' },
    mainContractLinkedAttachments: [{ id: 'f', fileName: 'Phụ lục.pdf' }],
  })
  expect(await files.readBase64(detail.getCachedAttachmentInfo('f', null)!.path!)).toBe(btoa('%PDF\xff'))

  await detail.openCancelled({ id: 'B' })
  expect(detail.mainContractLinkedAttachments.map(({ path }) => path)).toEqual(['/B1', '/B2'])

  const late = detail.openRelated({ id: 'R' })
  detail.setSelectedContract({ id: 'B' })
  await late
  expect(detail.linkedDocument).toBeUndefined()

  answers['contract-files/R'] = [{ fileId: 'f', bytes: null }]
  await detail.openRelated({ id: 'R' })
  expect([detail.linkedDocument, toasts.current]).toMatchObject([undefined, { type: 'error' }])
})
