import { answered, ask, isUnanswered, submit, tellFailure } from '@/core/api/answers'
import { AuthApis, type Id } from '@/core/api/endpoints'
import { readParameter } from '@/core/api/parameters'
import { AppParams } from '@/core/constants'
import { withNames } from '@/core/contractFiles'
import { busy } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { showToastError } from '@/core/toasts'
import { files, makeForm } from '@/platform/files'
import { logError } from '@/platform/monitoring'
import type { PickedFile } from '@/platform/pickedFile.types'
import { keptAs, saveForUser } from '@/stores/contractDetail/attachments'
import type { DetailContract_Store } from '@/stores/contractDetail/DetailContract_Store'
import { markOf } from '@/stores/contractDetail/mainFiles'
import type { ChatFile, Comment } from '@/stores/contractDetail/types'
import { isReady } from '@/stores/shared/ContractFiles'

type Detail = DetailContract_Store
type SentComment = Omit<Comment, 'nameDisplay'>

/** "Enterprise - Person - Phone", without a person who is called like the enterprise. */
export const authorOf = ({ contractEnterpriseName: enterprise, name, fullName, phone }: SentComment) => {
  const person = [name, fullName].find((it) => it && it !== enterprise)
  return [enterprise, person].map((it) => (it ? `${it} - ` : '')).join('') + (phone ?? '')
}

const withAuthors = (comment: SentComment): Comment => ({
  ...comment,
  attachments: withNames(comment.attachments),
  nameDisplay: authorOf(comment),
  parent: comment.parent && { ...comment.parent, nameDisplay: authorOf(comment.parent) },
})

/** On a slow line refreshes overlap: once one has been answered, the answers to earlier ones are out of date. */
export const loadComments = async (detail: Detail) => {
  const isUpToDate = detail.commentLoads.join()
  try {
    const reply = await ask<SentComment[]>(AuthApis.getNegotiate(detail.contractInfo.id), { method: 'POST' })
    if (!reply.success || !isUpToDate()) return
    detail.commentLoads.cancel()
    const sent = reply.data ?? []
    if (sent.length !== detail.comments.length) detail.set({ comments: sent.map(withAuthors) })
  } catch (error) {
    logError(error, 'Comments')
  }
}

/** Tells whether the message was taken, so that a refused one can stay in its field. */
export const sendMessage = (detail: Detail, content: string, picked: PickedFile[], parentId?: Id) =>
  busy(async () => {
    try {
      const texts = { contractId: String(detail.contract.id), content, ...(parentId && { parentId: String(parentId) }) }
      const attached = picked.map((file) => ({ ...file, field: 'mFiles[]' }))
      const form = await makeForm(texts, attached)
      await answered(submit(AuthApis.sendComment, { body: form }))
      detail.commentLoads.cancel()
      await loadComments(detail)
      return true
    } catch (error) {
      await tellFailure(error, 'Comment')
      // It may have been taken all the same: then the user sees it there before they send it again.
      if (isUnanswered(error)) await loadComments(detail)
      return false
    }
  })

const readLimit = async (code: string) => {
  const limit = await readParameter(code)
  return limit && Number(limit.value)
}

export const loadChatLimits = async (detail: Detail) => {
  const isOpen = detail.whileOpen()
  const limits = [AppParams.NEGOTIATE_MAX_FILE, AppParams.NEGOTIATE_MAX_CAPACITY].map(readLimit)
  const [negotiateMaxFile, negotiateMaxCapacity] = await Promise.all(limits)
  if (isOpen()) detail.set({ negotiateMaxFile, negotiateMaxCapacity })
}

/** A file that was sent again may have the name of the earlier one, but hardly its size. */
const isCurrent = async (path: string, { fileSize }: ChatFile) => !fileSize || (await files.size(path)) === fileSize

const fetchChatFile = async (detail: Detail, file: ChatFile) => {
  const fileId = file.id ?? file.filePath
  const entry = detail.getCachedAttachmentInfo(fileId)
  if (isReady(entry) && (await isCurrent(entry.path, file))) return entry.path
  return detail.fetchAttachment({
    url: AuthApis.downloadFileNegotiate(file.filePath),
    mark: markOf(file.fileName),
    fileId,
    path: keptAs(detail, fileId, file.fileName),
  })
}

/** The path of a chat's file on the phone; nothing when it can't be had. `notify` also puts it into the downloads. */
export const openChatFile = async (detail: Detail, file: ChatFile, notify: boolean) => {
  if (notify) return saveForUser(() => fetchChatFile(detail, file), file.fileName)
  try {
    return await fetchChatFile(detail, file)
  } catch {
    showToastError(i18n.t('viewFile.downloadFileFail'))
    return undefined
  }
}
