// @vitest-environment happy-dom
import { act } from 'react'
import { createRoot, type Root } from 'react-dom/client'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { useFileManager } from '@/components/documents/usePdfFileManager'
import { DownloadStatus } from '@/core/constants'
import type { CachedFile } from '@/stores/shared/ContractFiles'

const { DOWNLOADING, COMPLETED, ERROR } = DownloadStatus
/**
 * A has a percent-encoded name to decode; B has none, so its label comes from its position, 1 + 1.
 */
const files = [
  { id: 'A', fileName: 'H%E1%BB%A3p%20%C4%91%E1%BB%93ng.pdf' },
  { id: 'B', fileName: '' },
]
const ready = { path: '/a.pdf', downloadStatus: COMPLETED, downloadProgress: 100 }

const fetchFile = vi.fn(async (_file: { id: unknown }) => undefined)
const fetched = () => fetchFile.mock.calls.map(([{ id }]) => id)
let manager: ReturnType<typeof useFileManager> | undefined
let root: Root

/**
 * Draws nothing and leaves the hook's newest result in `manager`, to be read after each draw.
 */
const Probe = ({ selected, entry = null }: { selected: number; entry?: CachedFile | null }) => {
  manager = useFileManager({ files, selectedFileIndex: selected, fetchFile, markError: vi.fn(), entryOf: () => entry })
  return null
}
/**
 * Without an entry the probe falls back to null, as for a file the phone has no copy of.
 */
const draw = (selected: number, entry?: CachedFile) =>
  act(async () => root.render(<Probe selected={selected} entry={entry} />))
const pass = (time: number) => act(async () => vi.advanceTimersByTime(time))

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true)
  vi.useFakeTimers()
  fetchFile.mockClear()
  root = createRoot(document.createElement('div'))
})

afterEach(async () => {
  await act(async () => root.unmount())
  // Checks that unmounting cleared the hook's timer, which can be counted only while the fake
  // clock is in place.
  expect(vi.getTimerCount()).toBe(0)
  vi.useRealTimers()
})

it('fetches the selected file, and shows it when its ring has been seen to close', async () => {
  await draw(0, { path: null, downloadStatus: DOWNLOADING, downloadProgress: 40 })
  expect(manager).toMatchObject({
    bar: { fileName: 'Hợp đồng.pdf' },
    viewer: { pdfSource: null, downloadProgress: 40 },
  })
  await draw(0, ready)
  // The default wait is 600 ms, so at 599 the ring stands at 100 with no file yet.
  await pass(599)
  expect(manager?.viewer).toMatchObject({ pdfSource: null, downloadProgress: 100 })
  await pass(1)
  expect(manager?.viewer.pdfSource).toBe('/a.pdf')

  await draw(0, { ...ready, downloadStatus: ERROR })
  expect(manager?.viewer).toMatchObject({ pdfSource: null, hasFailed: true })
  // The failure took the path away and with it the shown copy, so the same path has to wait out
  // its time again.
  await draw(0, ready)
  expect(manager?.viewer.pdfSource).toBeNull()

  await draw(1)
  expect(manager).toMatchObject({ bar: { fileName: 'Tệp 2' }, viewer: { pdfSource: null, downloadProgress: 0 } })
  // The failed entry wasn't a loss, hence no second fetch of A. Going to B changes the file and
  // the loss count in one render, which still makes one fetch.
  expect(fetched()).toEqual(['A', 'B'])
})

it('fetches the shown file again when it is out of date, which it shows meanwhile, and when it is gone', async () => {
  await draw(0, ready)
  await pass(600)
  // An outdated entry is worth 1 instead of 2, and this drop triggers the second fetch.
  await draw(0, { ...ready, isOutdated: true })
  expect(fetched()).toEqual(['A', 'A'])
  // The rise back to 2 fetches nothing. The old path stays on view until the new one has waited
  // its 600 ms.
  await draw(0, { ...ready, path: '/a.new.pdf' })
  expect(manager?.viewer.pdfSource).toBe('/a.pdf')
  await pass(600)
  expect(manager?.viewer.pdfSource).toBe('/a.new.pdf')

  // Two more drops follow, from 2 to 1 and from 1 to 0, and each adds a fetch.
  await draw(0, { ...ready, isOutdated: true })
  await draw(0)
  expect(manager?.viewer.pdfSource).toBeNull()
  expect(fetched()).toEqual(['A', 'A', 'A', 'A'])
})
