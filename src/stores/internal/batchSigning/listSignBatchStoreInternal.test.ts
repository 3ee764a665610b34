// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { inTurn, refused, requests, serve } from '@/core/api/testService'
import { Store } from '@/core/store'
import { toasts } from '@/core/toasts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  root.endWork()
  vi.useRealTimers()
})

const root = new Store()
const batch = root.listSignBatchStoreInternal

/** What the service tells of a batch: the status of each document. */
const progress = (statuses: Record<number, number>) => {
  const details = Object.entries(statuses).map(([id, status]) => ({ contractId: Number(id), status }))
  // The store parses this field itself, so the list has to be JSON text and not an array.
  const contracts = JSON.stringify(details.map(({ contractId: id }) => ({ id, contractName: `Tờ trình ${id}` })))
  return { info: { details, description: 'Xong' }, contracts }
}
const answers = (...all: unknown[]) => serve({ '': inTurn(...all) })
const shown = () => batch.progress.map(({ id, statusTx }) => [id, statusTx?.replace('signBatch.', '')])

// The tests share one store. Resetting ends the former watch and clears its rows but keeps the
// chosen documents, so these are set anew.
beforeEach(() => {
  batch.resetInfoSigning()
  batch.setListContractSign([{ id: 7, name: 'Tờ trình 7' }, { id: 8 }])
})

it('shows what was sent until the service tells of it, and never the batch before', async () => {
  root.detailContractStoreInternal.setCacheFileMap({ f7_2: '/documents/internal-7_f7_2.pdf' })
  answers(progress({ 1: 1, 2: 1 }), progress({ 1: 1, 7: 1 }), progress({ 7: 1, 8: 0 }), progress({ 7: 1, 8: -1 }))
  root.listContractStoreInternal.setCheckSelectAll(true)
  void batch.getListSignProcessing(true)
  // Two readings have passed by now, one at once and one after 5 seconds. The second knows 7 but
  // not 8, and a batch counts as the one on show only if it has all its documents.
  await vi.advanceTimersByTimeAsync(5000)
  // Nobody sends it twice.
  expect(root.listContractStoreInternal.checkSelectAll).toBe(false)
  expect(shown()).toEqual([
    [7, 'processing'],
    [8, 'processing'],
  ])
  await vi.advanceTimersByTimeAsync(5000)
  expect([batch.batchPercent, batch.showResultSignBatch]).toEqual([50, false])
  await vi.advanceTimersByTimeAsync(5000)
  expect(shown()).toEqual([
    [7, 'completed'],
    [8, 'feilure'],
  ])
  expect(batch).toMatchObject({ showResultSignBatch: true, description: 'Xong', isStopSigning: true })
  // The signature is missing in what was fetched before.
  expect(root.detailContractStoreInternal.getCachedFileInfo('f7', 2)?.isOutdated).toBe(true)
})

it('shows no empty dialog when the service has no word on the result', async () => {
  const { contracts, info } = progress({ 7: 1 })
  // A null description becomes empty text, which keeps the result dialog closed although the batch
  // is over.
  answers(progress({ 7: 0 }), { contracts, info: { ...info, description: null } })
  void batch.getListSignProcessing()
  await vi.advanceTimersByTimeAsync(5000)
  expect([shown(), batch.isStopSigning, batch.showResultSignBatch]).toEqual([[[7, 'completed']], true, false])
})

it('is read once more after it was stopped, and then no longer', async () => {
  // The null answers the request to stop, between the two readings.
  answers(progress({ 7: 0, 8: 0 }), null, progress({ 7: 1, 8: 0 }))
  void batch.getListSignProcessing()
  await vi.advanceTimersByTimeAsync(0)
  await batch.stopSignBatch()
  // Stopping has replaced the first watch, so four more intervals bring no request. Document 8 is
  // still processing in the last reading, yet isStopSigning is set.
  await vi.advanceTimersByTimeAsync(20_000)
  expect(shown()[0]).toEqual([7, 'completed'])
  expect(batch).toMatchObject({ isStopSigning: true, showResultSignBatch: false })
  expect(requests()).toHaveLength(3)
})

it('goes on when it can not be stopped', async () => {
  answers(progress({ 7: 0 }), refused('Không dừng được'), progress({ 7: 1 }))
  void batch.getListSignProcessing()
  await vi.advanceTimersByTimeAsync(0)
  // A refused stop starts a new watch without waiting for it; its first reading comes at once and
  // finds the batch over.
  await batch.stopSignBatch()
  await vi.advanceTimersByTimeAsync(0)
  expect(batch.showResultSignBatch).toBe(true)
})

it('is gone with its screen, whatever is still on its way', async () => {
  answers(progress({ 7: 0 }))
  void batch.getListSignProcessing()
  // The first request is still unanswered here. Its watch is over when the answer comes, so the
  // rows stay empty.
  batch.resetInfoSigning()
  await vi.advanceTimersByTimeAsync(20_000)
  expect([batch.isWatching, requests().length]).toEqual([false, 1])
})

it('does not watch for ever what the service has never got', async () => {
  answers(progress({ 1: 1, 7: 1 }))
  void batch.getListSignProcessing(true)
  // The reading at once isn't counted. Those after 5, 10, 15, 20 and 25 seconds all lack document
  // 8, and the fifth reaches PATIENCE.
  await vi.advanceTimersByTimeAsync(25_000)
  expect([batch.isWatching, toasts.current?.text2]).toEqual([false, expect.stringContaining('Chưa rõ kết quả')])
})

// The document has three files: a threshold of 2 is exceeded, 3 is just enough, and null or
// undefined means no limit.
it.each([
  [2, true],
  [3, false],
  [null, false],
  [undefined, false],
])('one approval signs so many files: %s', (most, isTooMuch) => {
  root.loginStore.set({ cloudCaMultiSignThreshold: most })
  batch.setListContractSign([{ id: 7, contractAttachments: [{}, {}, {}] }] as never)
  expect(batch.hasTooManyFiles).toBe(isTooMuch)
})
