/*
 * Lists the files of a contract linked to the open one, then fetches them one at a time. Opening
 * puts the list into the detail store and navigates; fetching later picks a file from that list by
 * index and writes its path and size back into it. The same flag chooses the ordinary or the
 * digitised service in both steps, so it has to match between them.
 */
import { ask, tellFailure } from '@/core/api/answers'
import type { Id } from '@/core/api/endpoints'
import { DownloadStatus, RouterName } from '@/core/constants'
import { getFilePathFromCacheById, withNames } from '@/core/contractFiles'
import { busy } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import type { Navigation } from '@/core/navigationRef'
import { showToastError } from '@/core/toasts'
import { files } from '@/platform/files'
import type { DetailContract_Store } from '@/stores/contractDetail/DetailContract_Store'
import { contractFile, digitisedFile, tellWhenOffline } from '@/stores/contractDetail/mainFiles'
import type { ContractDetail, DigitisedContract, LinkedFile } from '@/stores/contractDetail/types'
import type { LinkedContract } from '@/stores/contractList/types'
import { keptPath } from '@/stores/shared/ContractFiles'

type Detail = DetailContract_Store

/**
 * Only null or undefined falls through: an id of null with a receiveId of 7 gives 7.
 */
const idOf = ({ id, receiveId }: LinkedContract) => id ?? receiveId ?? ''

/** What a linked contract's files are kept by. */
export const statusOfLink = ({ status, contractStatus }: LinkedContract) => status ?? contractStatus ?? null

/** An issued contract is found among the digitised ones, and all of its attachments count. */
const readFiles = async ({ edition: { apis } }: Detail, id: Id, isOrdinary: boolean) => {
  if (isOrdinary) {
    const reply = await ask<ContractDetail>(apis.getInfomationAcceptSign(id))
    return reply.success ? withNames(reply.data?.contractDTO?.mainContractAttachments) : reply
  }
  const reply = await ask<DigitisedContract>(apis.getInfomationDigitalContract(id))
  return reply.success ? withNames(reply.data?.contractAttachments) : reply
}

/** Opens the files of a linked contract, if it has any. */
export const openLinked = async (
  detail: Detail,
  contractLink: LinkedContract,
  navigation: Navigation,
  isShowDownload: boolean,
) => {
  const isOpen = detail.whileOpen()
  try {
    const found = await busy(() => readFiles(detail, idOf(contractLink), isShowDownload))
    if (!isOpen()) return
    // A refusal comes back as the reply itself and a success as a list, so the array check tells
    // them apart.
    if (!Array.isArray(found)) return showToastError(found.message || i18n.t('common.systemError'))
    detail.set({ mainContractLinkedAttachments: found })
    if (found.length) navigation.navigate(RouterName.VIEW_CONTRACT_LINKED, { contractLink, isShowDownload })
    else showToastError(i18n.t('detailContract.noFiles'))
  } catch (error) {
    await tellFailure(error, 'Linked contract')
  }
}

const keepPath = async (detail: Detail, file: LinkedFile, pathFile: string) => {
  const fileSize = await files.size(pathFile)
  const withPath = (it: LinkedFile) => (it.id === file.id ? { ...it, pathFile, fileSize } : it)
  // The list is read after the wait for the size and matched by id, so paths that other fetches
  // stored meanwhile are kept.
  detail.set({ mainContractLinkedAttachments: detail.mainContractLinkedAttachments.map(withPath) })
}

/** Fetches a file of the linked contract that is open, unless it is here or on its way. */
export const fetchLinked = async (
  detail: Detail,
  link: LinkedContract,
  index: number,
  isOrdinary: boolean,
  force = false,
) => {
  const file = detail.mainContractLinkedAttachments[index]
  const status = statusOfLink(link)
  const entry = file && detail.getCachedAttachmentInfo(file.id, status)
  // Even a forced fetch stops here while the file is on its way.
  if (!file || entry?.downloadStatus === DownloadStatus.DOWNLOADING) return
  const kept = force ? undefined : await keptPath(entry)
  if (kept) return keepPath(detail, file, kept)
  const isOpen = detail.whileOpen()
  try {
    // The status goes into the cache entry and the path alike, and must be the one used for the
    // lookup above.
    const path = await detail.fetchAttachment({
      ...(isOrdinary ? contractFile(detail, idOf(link), file) : digitisedFile(detail, file)),
      fileId: file.id,
      status,
      path: getFilePathFromCacheById(detail.keptId(idOf(link)), file.id, status),
    })
    await keepPath(detail, file, path)
  } catch (error) {
    await tellWhenOffline(isOpen)
    // Thrown on so that the caller learns of the failure too.
    throw error
  }
}
