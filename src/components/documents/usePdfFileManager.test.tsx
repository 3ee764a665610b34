// @vitest-environment happy-dom
import { act } from 'react'
import { createRoot } from 'react-dom/client'
import { expect, it, vi } from 'vitest'
import { useFileManager } from '@/components/documents/usePdfFileManager'
import { DownloadStatus } from '@/core/constants'
import type { CachedFile } from '@/stores/shared/ContractFiles'

const { DOWNLOADING, COMPLETED, ERROR } = DownloadStatus
const files = [
  { id: 'A', fileName: 'H%E1%BB%A3p%20%C4%91%E1%BB%93ng.pdf' },
  { id: 'B', fileName: '' },
]

it('fetches the selected file, and shows it when its ring has been seen to close', async () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true)
  vi.useFakeTimers()
  const fetchFile = vi.fn(async (_file: { id: unknown }) => undefined)
  const markError = vi.fn()
  let manager: ReturnType<typeof useFileManager> | undefined
  const Probe = ({ selected, entry = null }: { selected: number; entry?: CachedFile | null }) => {
    manager = useFileManager({ files, selectedFileIndex: selected, fetchFile, markError, entryOf: () => entry })
    return null
  }
  const root = createRoot(document.createElement('div'))
  const draw = (selected: number, entry?: CachedFile) =>
    act(async () => root.render(<Probe selected={selected} entry={entry} />))
  const ready = { path: '/a.pdf', downloadStatus: COMPLETED, downloadProgress: 100 }

  await draw(0, { path: null, downloadStatus: DOWNLOADING, downloadProgress: 40 })
  expect(manager).toMatchObject({
    bar: { fileName: 'Hợp đồng.pdf' },
    viewer: { pdfSource: null, downloadProgress: 40 },
  })
  await draw(0, ready)
  await act(async () => vi.advanceTimersByTime(599))
  expect(manager?.viewer).toMatchObject({ pdfSource: null, downloadProgress: 100 })
  await act(async () => vi.advanceTimersByTime(1))
  expect(manager?.viewer.pdfSource).toBe('/a.pdf')

  await draw(0, { ...ready, downloadStatus: ERROR })
  expect(manager?.viewer).toMatchObject({ pdfSource: null, hasFailed: true })
  await draw(0, ready)
  expect(manager?.viewer.pdfSource).toBeNull()

  await draw(1)
  expect(manager).toMatchObject({ bar: { fileName: 'Tệp 2' }, viewer: { pdfSource: null, downloadProgress: 0 } })
  expect(fetchFile.mock.calls.map(([{ id }]) => id)).toEqual(['A', 'B'])
  await act(async () => root.unmount())
  expect(vi.getTimerCount()).toBe(0)
  vi.useRealTimers()
})
