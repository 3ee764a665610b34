import { useEffect, useState } from 'react'
import { DownloadStatus } from '@/core/constants'
import { decodeFileName } from '@/core/contractFiles'
import { translate } from '@/core/i18n'
import { useEffectEvent } from '@/platform/useEffectEvent'
import { statusOfLink } from '@/stores/contract/contractDetail/links'
import type { LinkedFile } from '@/stores/contract/contractDetail/types'
import { isDigitalList } from '@/stores/contract/contractList/listRequests'
import type { ContractFile, Id, LinkedContract } from '@/stores/contract/contractList/types'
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
  entryOf: (file: ContractFile) => CachedFile | null
  /** Brings a file to the phone, unless it is there or on its way. */
  fetchFile: (file: ContractFile) => Promise<unknown>
}

/** Names for the picker: every file has one. */
const optionsOf = (files: { fileName?: string }[], contractName?: string) =>
  files.map(({ fileName }, value) => ({
    label: decodeFileName(fileName ?? '') || contractName || translate('viewFile.fileNumber', { number: value + 1 }),
    value,
  }))

/** Gives a path some time after it came, so that the ring is seen to close. */
const useLater = (path: string | null, wait: number) => {
  const [shown, setShown] = useState<string | null>(null)
  useEffect(() => {
    if (!path || !wait) return
    const timer = setTimeout(() => setShown(path), wait)
    return () => {
      clearTimeout(timer)
      setShown(null)
    }
  }, [path, wait])
  return !wait || shown === path ? path : null
}

/** Brings the selected one of some files to the phone, and tells what a screen shows meanwhile. */
export const useFileManager = ({
  files,
  selectedFileIndex,
  contractName,
  progressAnimationDuration = 600,
  entryOf,
  fetchFile,
}: FileSource) => {
  const currentFile = files.at(selectedFileIndex)
  const entry = currentFile ? entryOf(currentFile) : null
  const path = entry?.downloadStatus === DownloadStatus.COMPLETED ? entry.path : null

  const start = useEffectEvent(() => {
    // How it ends is told by the file's entry.
    if (currentFile) fetchFile(currentFile).catch(() => undefined)
  })
  useEffect(() => start(), [currentFile?.id, selectedFileIndex])

  const fileOptions = optionsOf(files, contractName)
  return {
    fileOptions,
    fileName: fileOptions.at(selectedFileIndex)?.label ?? contractName ?? '',
    currentFile,
    /** Where the phone keeps the file, once it may be shown. */
    pdfSource: useLater(path, progressAnimationDuration),
    downloadProgress: entry?.downloadProgress ?? 0,
    hasFailed: entry?.downloadStatus === DownloadStatus.ERROR,
  }
}

type MainFiles = Settings & {
  store: {
    getCachedFileInfo: (fileId: Id) => CachedFile | null
    getBase64DataSingleItem: (index: number) => Promise<unknown>
    getBase64DigitalContractDataSingleItem: (index: number) => Promise<unknown>
  }
  mainContractAttachments: ContractFile[]
  /** The list that the contract was opened from. */
  listType: number
}

/** The same for the contract itself. */
export const usePdfFileManager = ({ store, mainContractAttachments, listType, ...settings }: MainFiles) =>
  useFileManager({
    ...settings,
    files: mainContractAttachments,
    entryOf: ({ id }) => store.getCachedFileInfo(id),
    fetchFile: () =>
      isDigitalList(listType)
        ? store.getBase64DigitalContractDataSingleItem(settings.selectedFileIndex)
        : store.getBase64DataSingleItem(settings.selectedFileIndex),
  })

type LinkedFiles = Settings & {
  store: {
    mainContractLinkedAttachments: LinkedFile[]
    getCachedAttachmentInfo: (fileId: Id, status: Id | null) => CachedFile | null
    viewContractLinked: (link: LinkedContract, index: number, isShowDownload: boolean) => Promise<unknown>
  }
  contractLink: LinkedContract
  /** An ordinary contract, not a digitised one. */
  isShowDownload: boolean
}

/** The same for the files of a linked contract. */
export const usePdfLinkedFileManager = ({ store, contractLink, isShowDownload, ...settings }: LinkedFiles) =>
  useFileManager({
    ...settings,
    files: store.mainContractLinkedAttachments,
    entryOf: ({ id }) => store.getCachedAttachmentInfo(id, statusOfLink(contractLink)),
    fetchFile: () => store.viewContractLinked(contractLink, settings.selectedFileIndex, isShowDownload),
  })
