/*
 * Tests the store behind the contract screen against a simulated service: reading a contract and
 * its signers, caching its files, comments, linked contracts and sign links. Most cases turn on
 * timing: an answer is held back or a transfer left pending, the user moves on, and the late
 * result must not touch what is shown now. `beforeEach` builds a new store and default answers for
 * contracts 1 and 2; a test then replaces single answers before it acts.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { ApiRequest } from '@/core/api/client'
import { downloadFile, withTemporaryFile } from '@/core/api/download'
import { answers, hold, LOST, refused, sent, serve } from '@/core/api/testService'
import { DownloadStatus } from '@/core/constants'
import { contractEdition, internalEdition } from '@/core/edition'
import { i18n } from '@/core/i18n'
import { observableStore } from '@/core/observableStore'
import type { Store } from '@/core/store'
import { toasts } from '@/core/toasts'
import { showAlert } from '@/platform/alert'
import { copyText } from '@/platform/clipboard'
import { files } from '@/platform/files'
import { DetailContract_Store } from '@/stores/contractDetail/DetailContract_Store'
import { copySignLink } from '@/stores/contractDetail/signLinks'
import { readAgain } from '@/stores/signing/leaving'

// Vitest hoists this call above the imports, so the store gets the mocked transfer as well. The
// mocks do nothing by themselves; `beforeEach` or the test gives them their behaviour.
vi.mock('@/core/api/download', () => ({ downloadFile: vi.fn(), withTemporaryFile: vi.fn(), FILE_MARKS: {} }))
vi.mock('@/platform/clipboard', () => ({ copyText: vi.fn() }))

/**
 * The text is the same each time, so tests can look for it in alerts and toasts; the code is what
 * varies the store's reaction.
 */
const refusal = (code: string) => refused('Không được xem', code)

let detail: DetailContract_Store

/**
 * Contract 1 gets status 2 and one file `f1` at `/1`. `more` is spread last, so a test can replace
 * the status or the attachments.
 */
const contract = (id: number, more = {}) => ({
  contractDTO: {
    id,
    status: 2,
    mainContractAttachments: [{ id: `f${id}`, fileName: 'a.pdf', path: `/${id}` }],
    ...more,
  },
})
/**
 * `me` is also the user in the `loginStore` of `beforeEach`, so this signer is the person logged
 * in.
 */
const signer = (role: number) => ({ userId: 'me', role, status: 2 })

/**
 * Returns the promise of `comp` without waiting, so that a test can change something while the
 * contract is still being read.
 */
const open = (id: number) => {
  detail.setSelectedContract({ id })
  return detail.comp()
}

/**
 * Presses a button of the latest alert, even one from an earlier contract, which is how stale
 * alerts are tested. Without an alert or a matching button nothing happens.
 */
const pressButton = (text = i18n.t('alert.OK')) =>
  vi
    .mocked(showAlert)
    .mock.lastCall?.[2]?.find((it) => it.text === text)
    ?.onPress?.()

beforeEach(async () => {
  // Some tests install fake timers, and `vi.waitFor` and the requests of the next test should run
  // on real ones.
  vi.useRealTimers()
  // Writes a four-character file where the store asked for it, so that paths and sizes can be
  // checked afterwards.
  vi.mocked(downloadFile).mockImplementation((_, { path }) => files.writeBase64(path, btoa('%PDF')))
  toasts.hide()
  // Contract 2 answers its signer list without `userSign`, so anything left over from contract 1
  // would show.
  serve({ '/detail/1': contract(1), '/detail/2': contract(2), '/1/list': { userSign: [signer(1)] }, '/2/list': {} })
  const loginStore = { userId: 'me', userType: 1, enterpriseType: 1, enterpriseId: 'e1' }
  const lists = { listContractStore: { listType: 1 }, listContractStoreInternal: { listType: 1 } }
  const store = { ...lists, loginStore, notificationStore: {} } as unknown as Store
  detail = observableStore(new DetailContract_Store(store))
})

it('offers nothing of the last contract when the answer leaves its lists out', async () => {
  await open(1)
  expect(detail.rights.isSignDocument).toBe(true)
  await open(2)
  expect([detail.rights.isSignDocument, detail.userSign.length, detail.contract.id]).toEqual([false, 0, 2])

  // Contract 1 is read again with its signers refused. As they were already known for this
  // contract, the right to sign stays.
  await open(1)
  answers['/1/list'] = refusal('0x002200')
  await detail.comp()
  expect(detail.rights.isSignDocument).toBe(true)
})

it('drops the late answers of a contract that was left', async () => {
  // Contract 1 is asked for first but answered last, after contract 2 has been read completely.
  const answerLate = hold('/detail/1')
  const first = open(1)
  await open(2)
  answerLate(contract(1))
  await first
  // The id, the file and the loading state must all be those of contract 2 when the older answer
  // arrives.
  expect([detail.contract.id, detail.mainContractAttachments[0].id, detail.isShowLoading]).toEqual([2, 'f2', false])
  expect(detail.rights.isSignDocument).toBe(false)
})

it('shows a contract before the pictures of its signatures have come', async () => {
  // A placeholder until the promise below is made; its executor runs at once, so `arrive` is the
  // real resolver before the contract is opened.
  let arrive = (_: string) => {}
  vi.mocked(withTemporaryFile).mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)))
  const position = { id: 5, metadata: '{"pathImage":"a.png"}' }
  answers['/detail/1'] = { ...contract(1), approveContractSigns: [position] }
  await open(1)
  // The picture is still pending here, yet loading has ended and the position is shown without it.
  expect(detail).toMatchObject({ isShowLoading: false, approveContractSigns: [position] })
  arrive('iVBOR')
  // `comp` doesn't wait for the picture, so there is no promise to await and the result has to be
  // polled.
  await vi.waitFor(() => expect(detail.approveContractSigns[0].signImagePath).toBe('iVBOR'))
})

it('leaves the contract that was refused, and not the next one', async () => {
  // This refusal is told 500 ms after the answer, so the test moves the clock itself.
  vi.useFakeTimers()
  answers['/detail/1'] = refusal('0x002200')
  answers['/1/list'] = refusal('0x002200')
  await open(1)
  expect(showAlert).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(500)
  // Contract and signers were both refused, but the user gets one alert.
  expect(vi.mocked(showAlert).mock.calls.map(([, message]) => message)).toEqual(['Không được xem'])
  pressButton()
  expect(detail.navigateWithNoPermission).toBe(true)

  // Contract 2 opens without an alert, so the button pressed next still belongs to contract 1 and
  // must not send the user away from contract 2.
  await open(2)
  pressButton()
  expect(detail.navigateWithNoPermission).toBe(false)

  await open(1)
  // Closing the screen before the 500 ms are over doesn't hold the alert back: the count goes from
  // one to two.
  detail.cancelCompRequest()
  await vi.advanceTimersByTimeAsync(500)
  expect(showAlert).toHaveBeenCalledTimes(2)
  pressButton()
  // Choosing another contract must leave the flag down, whatever the pressed button did before.
  detail.setSelectedContract({ id: 2 })
  expect(detail.navigateWithNoPermission).toBe(false)
})

it('says so when a contract could not be read, and is silent when its screen was closed', async () => {
  // A plain error instead of a refusal: it carries no text for the user, so the general system
  // message is expected, and without the 500 ms delay.
  answers['/detail/1'] = new Error('No answer of the service')
  await open(1)
  expect(vi.mocked(showAlert).mock.lastCall?.[1]).toBe(i18n.t('common.systemError'))

  // Clears the first alert, so that the check below speaks of the second opening alone.
  vi.mocked(showAlert).mockClear()
  const opening = open(1)
  // Cancelled while the request is under way; loading must end even though its answer is no longer
  // used.
  detail.cancelCompRequest()
  await opening
  expect(showAlert).not.toHaveBeenCalled()
  expect(detail.isShowLoading).toBe(false)
})

// A null answer and a lost one both count as `lost` and stay silent. A refusal is told once, even
// where the contract itself is refused too.
it.each<[what: string, signers: unknown, contract: unknown, missing: string | undefined, messages: string[]]>([
  ['come as null', null, contract(1), 'lost', []],
  ['get lost', LOST, contract(1), 'lost', []],
  ['are refused', refusal('9'), contract(1), 'refused', ['Không được xem']],
  ['are refused with their contract', refusal('9'), refusal('9'), 'refused', ['Không được xem']],
])('signers that %s leave the rest of the contract to work with, and can be read again', async (...situation) => {
  const [, signers, record, signersMissing, messages] = situation
  Object.assign(answers, { '/1/list': signers, '/detail/1': record })
  await open(1)
  expect(detail).toMatchObject({ signersMissing, userSign: [], isShowLoading: false })
  expect(vi.mocked(showAlert).mock.calls.map(([, message]) => message)).toEqual(messages)
  answers['/1/list'] = { userSign: [signer(1)] }
  // Reading the signers alone is enough to recover; the contract isn't read a second time.
  await detail.getListEntepriseUserSign()
  expect(detail).toMatchObject({ signersMissing: undefined, userSign: [signer(1)] })
})

it('finds a digitised contract in its own record', async () => {
  // The ordinary record is refused on purpose: since no alert follows, the digitised contract must
  // have been read from `get-by-id/1`.
  answers['/detail/1'] = refusal('0x002200')
  // The type decides the list: 40000 ends up among the main files and 40001 among the attached
  // ones.
  const attached = [40000, 40001].map((AttachmentType) => ({ id: AttachmentType, AttachmentType }))
  answers['get-by-id/1'] = {
    id: 1,
    code: 'SH-1',
    name: 'Thuê kho',
    status: 8,
    capacity: 5,
    contractAttachments: attached,
  }
  // The empty code and the name ` - ` stand for a list entry that knows little; the record has to
  // replace both.
  detail.setSelectedContract({ id: 1, code: '', name: ' - ' }, { isDigitised: true })
  await detail.comp()
  expect(detail.mainContractAttachments.map(({ id }) => id)).toEqual([40000])
  expect(detail.listFileAttach.map(({ id }) => id)).toEqual([40001])
  expect(detail.contractInfo).toMatchObject({ code: 'SH-1', name: 'Thuê kho', status: 8, capacity: 5 })
  expect(showAlert).not.toHaveBeenCalled()
})

it('fetches a file once for each status of its contract, and again on demand', async () => {
  await open(1)
  // Two calls at the same moment must share one transfer.
  await Promise.all([detail.getBase64DataSingleItem(0), detail.getBase64DataSingleItem(0)])
  // Leaving and coming back at the same status 2 must find the file in the cache, so the count
  // below stays at one.
  await open(2)
  await open(1)
  await detail.getBase64DataSingleItem(0)
  expect(downloadFile).toHaveBeenCalledTimes(1)
  expect(detail.base64Data).toBe('/documents/contract-1_f1_2.pdf')

  // A retry goes to the service although a finished file is cached. Its failure reaches the caller
  // and is also kept in the entry.
  vi.mocked(downloadFile).mockRejectedValueOnce(new Error('HTTP 404'))
  await expect(detail.retryContractFile(0)).rejects.toThrow('404')
  expect(detail.getCachedFileInfo('f1')?.downloadStatus).toBe(DownloadStatus.ERROR)

  // The status is part of the cache key, so moving from 2 to 9 needs a new transfer. This one asks
  // for the original path, and the file lands in `base64DataFileSignComfirm`.
  answers['/detail/1'] = contract(1, { status: 9 })
  await detail.comp()
  await detail.getBase64DataSingleItem(0)
  expect(vi.mocked(downloadFile).mock.lastCall?.[0].body).toMatchObject({ mainContractId: 1, pathOriginal: true })
  expect(detail.base64DataFileSignComfirm).toBe('/documents/contract-1_f1_9.pdf')
})

it('keeps a file that may have changed until a newer one has come', async () => {
  await open(1)
  await detail.getBase64DataSingleItem(0)
  const entry = () => detail.getCachedFileInfo('f1')
  const old = { path: '/documents/contract-1_f1_2.pdf', downloadStatus: DownloadStatus.COMPLETED }
  // Marks the file as possibly changed without dropping it, so there is still something to show if
  // the next transfer fails.
  detail.outdateFiles(1)
  vi.mocked(downloadFile).mockRejectedValueOnce(LOST)
  // The lost transfer doesn't reject here: the old entry stays complete and outdated, which makes
  // the next call try again.
  await detail.getBase64DataSingleItem(0)
  expect(entry()).toMatchObject({ ...old, isOutdated: true })

  await detail.getBase64DataSingleItem(0)
  // The newer file gets a name of its own with `.new`, so the old one isn't overwritten and still
  // exists afterwards.
  expect(entry()).toEqual({ ...old, path: '/documents/contract-1_f1_2.new.pdf', downloadProgress: 100 })
  expect(await files.exists(old.path)).toBe(true)
})

it('fetches files that a signature may have changed from where the contract, read again, has them', async () => {
  await open(1)
  await detail.getBase64DataSingleItem(0)
  const isOutdated = () => !!detail.getCachedFileInfo('f1')?.isOutdated
  // Holds the second reading, so that the moment before its answer can be looked at.
  const answer = hold('/detail/1')
  readAgain({ detail, list: { compRefreshWaitSign: vi.fn() } } as never)
  // Not outdated yet: a transfer started now would still ask for the old path `/1`.
  expect(isOutdated()).toBe(false)
  answer(contract(1, { mainContractAttachments: [{ id: 'f1', fileName: 'a.pdf', path: '/signed' }] }))
  await vi.waitFor(() => expect(isOutdated()).toBe(true))
  await detail.getBase64DataSingleItem(0)
  // The transfer uses the path from the new answer, not the one known when the file was first
  // fetched.
  expect(vi.mocked(downloadFile).mock.lastCall?.[0].body).toMatchObject({ pdfFilePath: '/signed' })
})

it.each([
  ['contract', contractEdition],
  ['internal', internalEdition],
])('the %s edition reads contracts and files from its own host, and keeps them apart', async (name, edition) => {
  const { apis } = edition
  // The same surrounding stores with another edition, so differences in addresses and paths come
  // from the edition.
  detail = observableStore(new DetailContract_Store(detail.store, edition))
  await open(1)
  expect(detail.rights.isSignDocument).toBe(true)
  await detail.getBase64DataSingleItem(0)
  expect(detail.base64Data).toBe(`/documents/${name}-1_f1_2.pdf`)
  await detail.loadAttachmentFile(5, 'a.pdf')
  const navigate = vi.fn()
  await detail.getDetailContractLinked({ id: 2 }, { navigate }, true)
  await detail.viewContractLinked({ id: 2 }, 0, true)
  // The linked contract 2 is read once for its details and its signers aren't asked for, which
  // makes three requests in this order.
  expect(vi.mocked(ApiRequest).mock.calls.map(([url]) => url)).toEqual([
    apis.getInfomationAcceptSign(1),
    apis.getListEntepriseUserSign(1),
    apis.getInfomationAcceptSign(2),
  ])
  // Contract files go by path and the attachment by its number 5, each at an address of the
  // edition under test.
  expect(vi.mocked(downloadFile).mock.calls.map(([{ url }]) => url)).toEqual([
    apis.viewFileContractByPath,
    apis.downLoadFile(5),
    apis.viewFileContractByPath,
  ])
})

it('shows the progress of a file wherever it is waited for', async () => {
  // Both placeholders are replaced inside the mock, which hands the test control over progress and
  // arrival.
  let report = (_received: number, _total: number) => {}
  let arrive = () => {}
  vi.mocked(downloadFile).mockImplementationOnce((_, { onProgress }) => {
    report = onProgress!
    return new Promise((resolve) => (arrive = resolve))
  })
  const file = { fileId: 'f1', status: 2, path: '/documents/1_f1_2.pdf', url: '' }
  // The same file is asked for as an attachment and as a contract file; one transfer has to feed
  // both entries.
  const both = Promise.all([detail.fetchAttachment(file), detail.fetchFile(file)])
  const entries = () => [detail.getCachedAttachmentInfo('f1', 2), detail.getCachedFileInfo('f1', 2)]
  // 1 of 4 received gives 25 percent. There is no wait before this call, so the transfer must have
  // started at once, or the placeholder would run.
  report(1, 4)
  expect(entries()).toEqual(Array(2).fill(expect.objectContaining({ downloadProgress: 25 })))
  arrive()
  await both
  const ready = { path: file.path, downloadStatus: DownloadStatus.COMPLETED, downloadProgress: 100 }
  expect(entries()).toEqual([ready, ready])
  expect(downloadFile).toHaveBeenCalledTimes(1)
})

it('keeps a file that arrives after the user has left from the next one', async () => {
  await open(1)
  // The cache is reset in the middle of the transfer, and the file is written after that, as a
  // late arrival would be.
  vi.mocked(downloadFile).mockImplementationOnce(async (_, { path }) => {
    await files.writeBase64(`${files.cacheDirectory}/card.png`, btoa('card'))
    await detail.resetCache()
    await files.writeBase64(path, btoa('%PDF'))
  })
  await expect(detail.getBase64DataSingleItem(0)).rejects.toThrow()
  expect(detail.getCachedFileInfo('f1')).toBeNull()
  // Both folders are empty: the reset removed the card, and the file written later was cleared
  // away too.
  expect([...(await files.list('/documents')), ...(await files.list('/cache'))]).toEqual([])
})

it.each([
  ['left', () => detail.cancelCompRequest()],
  ['left for another one', () => detail.setSelectedContract({ id: 2 })],
])('ends the transfer of a file whose contract is %s, and none that is fetched ahead', async (_, leave) => {
  await open(1)
  const signals: AbortSignal[] = []
  // This transfer never finishes by itself; it ends when its signal is aborted, which shows whose
  // signal the store aborts.
  vi.mocked(downloadFile).mockImplementation((_file, { signal }) => {
    signals.push(signal!)
    return new Promise((_resolve, reject) => signal!.addEventListener('abort', () => reject(new Error('Aborted'))))
  })
  const path = '/documents/contract-9_f9_2.pdf'
  // Fetched ahead with the signal of the store's own transfers, not tied to the open contract. It
  // starts first and so is the first entry in `signals`.
  const ahead = detail.fetchFile({ fileId: 'f9', status: 2, path, url: '', signal: detail.transfers.signal })
  const transfer = detail.getBase64DataSingleItem(0)
  // Both transfers have to be under way before the contract is left, or there would be nothing to
  // abort.
  await vi.waitFor(() => expect(signals).toHaveLength(2))
  leave()
  await expect(transfer).rejects.toThrow('Aborted')
  expect(signals.map(({ aborted }) => aborted)).toEqual([false, true])
  // An aborted transfer leaves no entry behind, not even one with an error.
  expect(detail.getCachedFileInfo('f1', 2)).toBeNull()
  // Ending the store's work aborts the transfer fetched ahead as well, so its promise settles
  // within the test.
  detail.end()
  await expect(ahead).rejects.toThrow('Aborted')
})

it('asks only of a PDF whether it comes as pictures', async () => {
  answers['/detail/1'] = refusal('0x002200')
  // The ending is in capitals, so recognising a picture must not depend on case.
  answers['get-by-id/1'] = { id: 1, contractAttachments: [{ id: 5, fileName: 'Ảnh.JPEG', AttachmentType: 40000 }] }
  detail.setSelectedContract({ id: 1 }, { isDigitised: true })
  await detail.comp()
  await detail.checkImageOrPdf(5, 0)
  expect(sent('check-convert')).toEqual([])
  expect(downloadFile).toHaveBeenCalledOnce()
})

it('fetches a file anew whose transfer was ended with the work of its edition', async () => {
  await open(1)
  // The transfer itself succeeds but the work of the edition ends during it; the call must still
  // reject and leave no entry that would count as fetched.
  vi.mocked(downloadFile).mockImplementationOnce(async () => detail.end())
  await expect(detail.getBase64DataSingleItem(0)).rejects.toThrow()
  expect(detail.getCachedFileInfo('f1')).toBeNull()
})

it('keeps attachments apart and in their folder, whatever they are called', async () => {
  await open(1)
  // Slashes in the name become hyphens, so `../../` turns into `..-..-` and can't lead out of the
  // folder. The id `A/1` is treated the same way and becomes `A-1`.
  const name = '../../hợp đồng.pdf'
  expect(await detail.loadAttachmentFile('A/1', name)).toBe('/documents/contract-A-1_2_..-..-hợp đồng.pdf')
  expect(await detail.loadAttachmentFile('B', name)).toBe('/documents/contract-B_2_..-..-hợp đồng.pdf')
  // Without a name nothing is loaded, and the caller gets null.
  expect(await detail.loadAttachmentFile('B')).toBeNull()
})

it('opens the file of a message that was sent again, not the earlier one of its name', async () => {
  const file = { filePath: 'a/b.pdf', fileName: 'b.pdf', fileSize: 4 }
  await detail.downloadFileNegotiate(file, false)
  await detail.downloadFileNegotiate(file, false)
  expect(downloadFile).toHaveBeenCalledTimes(1)
  // Path and name are unchanged; the size going from 4 to 5 is what marks it as another file.
  await detail.downloadFileNegotiate({ ...file, fileSize: 5 }, false)
  expect(downloadFile).toHaveBeenCalledTimes(2)

  vi.mocked(downloadFile).mockRejectedValueOnce(new Error('HTTP 500'))
  // Another path with a known name and size is fetched too. The failure becomes a toast and an
  // undefined result, not a rejection.
  expect(await detail.downloadFileNegotiate({ ...file, filePath: 'c.pdf' }, false)).toBeUndefined()
  expect(toasts.current?.type).toBe('error')
})

it('shows who wrote a comment, and drops the comments of another contract', async () => {
  // The person's name equals that of the enterprise, so it must appear once in the label, not
  // twice.
  const author = { contractEnterpriseName: 'An Khang', name: 'An Khang', fullName: 'Lê Hoa', phone: '09' }
  answers['get-comment/1'] = [{ id: 1, ...author, parent: { id: 0, name: 'Bình' } }]
  detail.setSelectedContract({ id: 1 })
  await detail.getComments()
  expect(detail.comments[0].nameDisplay).toBe('An Khang - Lê Hoa - 09')
  // With just a name to go by, the separator still follows it.
  expect(detail.comments[0].parent?.nameDisplay).toBe('Bình - ')

  // The contract changes while the comments are on their way, and the list must end up empty.
  const late = detail.getComments()
  detail.setSelectedContract({ id: 2 })
  await late
  expect(detail.comments).toEqual([])
})

it('a comment just sent stays when an earlier refresh is answered late', async () => {
  const comments = [{ id: 1 }]
  const answerLate = hold('get-comment/1')
  detail.setSelectedContract({ id: 1 })
  // This refresh starts before the message is sent; its held answer knows one comment, while later
  // requests get two.
  const refresh = detail.getComments()
  answers['get-comment/1'] = [...comments, { id: 2 }]
  await detail.sendComment('Xin chào', [])
  // The older answer arrives last and must not bring the list back to one comment.
  answerLate(comments)
  await refresh
  expect(detail.comments).toHaveLength(2)
})

it('says when a message was not taken', async () => {
  answers['negotiate/comment'] = refusal('1')
  expect(await detail.sendComment('Xin chào', [])).toBe(false)
  // The toast shows the refusal's text with a full stop added.
  expect(toasts.current).toMatchObject({ type: 'error', text2: 'Không được xem.' })
  answers['negotiate/comment'] = {}
  expect(await detail.sendComment('Xin chào', [], 7)).toBe(true)
  // The third argument is the comment being answered. The refused attempt counts as sent too and
  // had no parent, hence null before `7`.
  expect(sent('negotiate/comment').map((form) => form.get('parentId'))).toEqual([null, '7'])
})

it('shows a message whose answer was lost, if it was taken', async () => {
  await open(1)
  answers['negotiate/comment'] = LOST
  answers['get-comment/1'] = [{ id: 1, content: 'Xin chào' }]
  // False because nobody confirmed the message, yet the comments are read again and show that it
  // was taken.
  expect(await detail.sendComment('Xin chào', [])).toBe(false)
  expect(detail.comments).toHaveLength(1)
})

it('opens the files of a linked contract, if it has any', async () => {
  const navigation = { navigate: vi.fn() }
  const link = { receiveId: 2, contractStatus: 4 }
  await detail.getDetailContractLinked(link, navigation, true)
  expect(navigation.navigate).toHaveBeenCalledWith('/view-contract-linked', {
    contractLink: link,
    isShowDownload: true,
  })
  await detail.viewContractLinked(link, 0, true)
  // The path carries status 4 from the link, not status 2 from the record, and size 4 is the
  // length of the file written by the mock.
  expect(detail.mainContractLinkedAttachments[0]).toMatchObject({
    pathFile: '/documents/contract-2_f2_4.pdf',
    fileSize: 4,
  })

  // The user moves on before the linked contract has been read, so its answer must not open a
  // screen.
  const late = detail.getDetailContractLinked(link, navigation, true)
  detail.setSelectedContract({ id: 3 })
  await late
  // A linked contract without files gives an error toast; the count of one shows that neither this
  // call nor the late one navigated.
  answers['/detail/2'] = contract(2, { mainContractAttachments: null })
  await detail.getDetailContractLinked(link, navigation, true)
  expect(navigation.navigate).toHaveBeenCalledTimes(1)
  expect(toasts.current?.type).toBe('error')
})

it('asks for a certification again, whose late refusal leaves the next contract alone', async () => {
  vi.useFakeTimers()
  answers['/ceca-retry'] = refusal('0x002200')
  await open(1)
  const late = detail.handleCecaRetry()
  detail.setSelectedContract({ id: 2 })
  await late
  // Contract 2 has been chosen but not read, so it is still loading; the late refusal must not end
  // that.
  expect(detail.isShowLoading).toBe(true)
  vi.advanceTimersByTime(500)
  // Should an alert have come after the 500 ms, pressing its button must not send the user away
  // from contract 2.
  pressButton()
  expect(detail.navigateWithNoPermission).toBe(false)
})

it('takes files that come without a name', async () => {
  answers['/detail/1'] = contract(1, { newUploadContractAttachments: [{ id: 'a', fileName: null }] })
  await open(1)
  // A missing name becomes an empty string, so code that works with names gets a string.
  expect(detail.listFileAttach).toEqual([{ id: 'a', fileName: '' }])
})

it('copies the link of a party that signs without an account, and nothing when there is none', async () => {
  // `customerId` is Base64 of `customer:12`; the request at the end has to carry the plain number
  // 12.
  const party = { enterpriseId: 'e2', customerId: btoa('customer:12'), isCreatedSide: false, contractUserId: 5 }
  answers['sign-link'] = refusal('1')
  await copySignLink(1, party)
  // An empty answer is accepted but holds no link, so it is told as a system error instead of
  // being copied.
  answers['sign-link'] = ''
  await copySignLink(1, party)
  expect(copyText).not.toHaveBeenCalled()
  expect(toasts.current).toMatchObject({ type: 'error', text2: `${i18n.t('common.systemError')}.` })

  answers['sign-link'] = 'https://parvela.example/ky'
  await copySignLink(1, party, { userId: 'u', isCreatedSide: true })
  expect(copyText).toHaveBeenCalledWith('https://parvela.example/ky')
  // `isCreatedSide` is true because the third argument wins over the party's own false;
  // `contractUserId` still comes from the party.
  const body = { id: 12, isCreatedSide: true, contractUserId: 5 }
  expect(sent('/1/retrieve-sign-link').at(-1)).toEqual(body)
})
