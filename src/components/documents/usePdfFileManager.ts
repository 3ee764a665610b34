import { useEffect, useState } from 'react'
import type { Id } from '@/core/api/endpoints'
import { DownloadStatus } from '@/core/constants'
import { decodeFileName } from '@/core/contractFiles'
import { translate } from '@/core/i18n'
import { useEffectEvent } from '@/platform/useEffectEvent'
import type { DetailContract_Store } from '@/stores/contractDetail/DetailContract_Store'
import { statusOfLink } from '@/stores/contractDetail/links'
import type { ContractFile, LinkedContract } from '@/stores/contractList/types'
import type { CachedFile } from '@/stores/shared/ContractFiles'

type Settings = {
  /** A position in the list of files. */
  selectedFileIndex: number
  /** Stands for the name of a file without one. */
  contractName?: string
  /** How long the ring stands at 100 % before the file takes its place; 0 shows the file at once. */
  progressAnimationDuration?: number
}

type FileSource = Settings & {
  files: ContractFile[]
  /** Of the contract: each has its own copies. */
  status?: number | null
  entryOf: (file: ContractFile) => CachedFile | null
  /** Brings a file to the phone, unless it is on its way; one that is there only with `force`. */
  fetchFile: (file: ContractFile, force?: boolean) => Promise<unknown>
  /** Marks a file as one that came and cannot be shown. */
  markError: (file: ContractFile) => void
}

/** Names for the picker: every file has one. */
const optionsOf = (files: { fileName?: string }[], contractName?: string) =>
  files.map(({ fileName }, value) => ({
    label: decodeFileName(fileName ?? '') || contractName || translate('viewFile.fileNumber', { number: value + 1 }),
    value,
  }))

/** Gives a file's path some time after it came, so that the ring is seen to close. An older copy stays until then. */
const useLater = (file: ContractFile | undefined, path: string | null, wait: number) => {
  const [shown, setShown] = useState<{ id?: Id; path: string } | null>(null)
  const id = file?.id
  const isThere = !!path
  useEffect(() => {
    if (!path || !wait) return
    const timer = setTimeout(() => setShown({ id, path }), wait)
    return () => clearTimeout(timer)
  }, [id, path, wait])
  useEffect(() => () => setShown(null), [id, isThere])
  if (!wait || !path) return path
  return shown?.id === id ? (shown?.path ?? null) : null
}

/** Counts how often the phone's copy has gone out of date, or has gone. */
const useLosses = (entry: CachedFile | null) => {
  const worth = entry ? (entry.isOutdated ? 1 : 2) : 0
  const [last, setLast] = useState({ worth, losses: 0 })
  if (last.worth !== worth) setLast({ worth, losses: last.losses + (worth < last.worth ? 1 : 0) })
  return last.losses
}

/** Brings the selected one of some files to the phone, and gives the file bar and the viewer what they show of it. */
export const useFileManager = ({
  files,
  status,
  selectedFileIndex,
  contractName,
  progressAnimationDuration = 600,
  entryOf,
  fetchFile,
  markError,
}: FileSource) => {
  const currentFile = files.at(selectedFileIndex)
  const entry = currentFile ? entryOf(currentFile) : null
  const path = entry?.downloadStatus === DownloadStatus.COMPLETED ? entry.path : null

  const fetchCurrent = (force?: boolean) => {
    // How it ends is told by the file's entry.
    if (currentFile) fetchFile(currentFile, force).catch(() => undefined)
  }
  const start = useEffectEvent(fetchCurrent)
  // A signature or an edit can take what is on screen from the cache.
  const losses = useLosses(entry)
  useEffect(() => start(), [currentFile?.id, selectedFileIndex, status, losses])

  const fileOptions = optionsOf(files, contractName)
  return {
    currentFile,
    bar: {
      fileOptions,
      fileName: fileOptions.at(selectedFileIndex)?.label ?? contractName ?? '',
      selectedFileIndex,
    },
    viewer: {
      pdfSource: useLater(currentFile, path, progressAnimationDuration),
      downloadProgress: entry?.downloadProgress ?? 0,
      hasFailed: entry?.downloadStatus === DownloadStatus.ERROR,
      onRetry: () => fetchCurrent(true),
      onBroken: () => currentFile && markError(currentFile),
    },
  }
}

type MainFiles = Settings & {
  store: Pick<
    DetailContract_Store,
    | 'isDigitised'
    | 'getCurrentContractStatus'
    | 'getCachedFileInfo'
    | 'getBase64DataSingleItem'
    | 'getBase64DigitalContractDataSingleItem'
    | 'retryContractFile'
    | 'markContractFileError'
    | 'checkImageOrPdf'
  >
  mainContractAttachments: ContractFile[]
  /** Digitised files may come as pictures of their pages, which the store then lists. */
  takesPageImages?: boolean
}

/** The same for the contract itself. */
export const usePdfFileManager = ({ store, mainContractAttachments, takesPageImages, ...settings }: MainFiles) =>
  useFileManager({
    ...settings,
    files: mainContractAttachments,
    status: store.getCurrentContractStatus(),
    entryOf: ({ id }) => store.getCachedFileInfo(id),
    fetchFile: ({ id }, force) => {
      const { selectedFileIndex } = settings
      if (store.isDigitised && takesPageImages) return store.checkImageOrPdf(id, selectedFileIndex)
      if (force) return store.retryContractFile(selectedFileIndex)
      return store.isDigitised
        ? store.getBase64DigitalContractDataSingleItem(selectedFileIndex)
        : store.getBase64DataSingleItem(selectedFileIndex)
    },
    markError: ({ id }) => store.markContractFileError(id),
  })

type LinkedFiles = Settings & {
  store: Pick<
    DetailContract_Store,
    'mainContractLinkedAttachments' | 'getCachedAttachmentInfo' | 'viewContractLinked' | 'markAttachmentError'
  >
  contractLink: LinkedContract
  /** An ordinary contract, not a digitised one. */
  isShowDownload: boolean
}

/** The same for the files of a linked contract. */
export const usePdfLinkedFileManager = ({ store, contractLink, isShowDownload, ...settings }: LinkedFiles) => {
  const status = statusOfLink(contractLink)
  return useFileManager({
    ...settings,
    files: store.mainContractLinkedAttachments,
    entryOf: ({ id }) => store.getCachedAttachmentInfo(id, status),
    fetchFile: (_, force) =>
      store.viewContractLinked(contractLink, settings.selectedFileIndex, isShowDownload, { force }),
    markError: ({ id }) => store.markAttachmentError(id, status),
  })
}
