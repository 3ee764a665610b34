/*
 * Saving runs in one line from `save` through `work` to `conclude`. `work` checks the limits,
 * stores the file and the attachments, sends the contract and starts the negotiation if one is
 * wanted. It shows nothing itself but returns a `SaveOutcome`, which `conclude` turns into a
 * toast, a dialog or a change in the editor. The run is kept in `editor.run` from start to end,
 * which blocks a second save in the meantime. An ended session is thrown on wherever other errors
 * are caught.
 */
import { showMessage } from '@/core/alerts'
import { answered, ask, CHANGE_SECONDS, needed, submit, tellFailure } from '@/core/api/answers'
import { ApiRequestNoneEncode } from '@/core/api/client'
import { AuthApis, type Id } from '@/core/api/endpoints'
import { busy, ModalController } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { sameId } from '@/core/ids'
import { nothingAsNull } from '@/core/nulls'
import { Run } from '@/core/run'
import { SessionEnded } from '@/core/session'
import { showToastError, showToastSuccess } from '@/core/toasts'
import { makeForm } from '@/platform/files'
import { logError } from '@/platform/monitoring'
import { isConnected } from '@/platform/network'
import type { EditContractStore } from '@/stores/contractEditor/EditContractStore'
import { decide, megabytes, type Packages } from '@/stores/contractEditor/limits'
import { attachmentEntry, changedContract, changedFileContract, newContract } from '@/stores/contractEditor/requests'
import type { Attachment, Limits, StoredFile } from '@/stores/contractEditor/types'
import type { Contract } from '@/stores/contractList/types'

type Editor = EditContractStore

/** `warning` names what of a saved contract is missing all the same. */
type SaveOutcome =
  | { kind: 'saved'; warning?: string }
  | { kind: 'asks'; twin?: Contract }
  | { kind: 'refused'; message: string; isCodeTaken: boolean }
  | { kind: 'stopped'; tell?: () => unknown }

/**
 * Taken from the editor when the save starts, so that the outcome is told for the kind of save
 * that was begun.
 */
type SaveFacts = { isNew: boolean; isFromFile: boolean; isNegotiated: boolean }
export type SaveRun = Run<SaveFacts, SaveOutcome>

const CODE_TAKEN = '0x001703'

const stopWith = (tell: () => unknown): SaveOutcome => ({ kind: 'stopped', tell })
const refusedBy = (message: string) => stopWith(() => showToastError(message, false))
const alerted = (message: string) => stopWith(() => ModalController.showModal(message))

/**
 * A size that isn't known counts as 0: 3, undefined and 4 make 7.
 */
const total = (sizes: (number | undefined)[]) => sizes.reduce<number>((sum, size = 0) => sum + size, 0)

const isTooLarge = (editor: Editor, { maxSizeSystem }: Limits) => {
  const { attachments, uploadFileData, mainContractAttachments, isFromFile } = editor
  const contract = isFromFile ? mainContractAttachments.map((it) => it.fileSize) : [uploadFileData?.fileSize]
  // Reaching the limit is already too much: with a limit of 10, files of 6 and 4 are refused.
  // Without a limit nothing is too large.
  return maxSizeSystem != null && total([...contract, ...attachments.map(({ size }) => size)]) >= maxSizeSystem
}

/** Why the contract can't be saved as it is, or what the user has to agree to first. */
const checkLimits = async (editor: Editor): Promise<SaveOutcome | undefined> => {
  // The total size is checked first, since it needs no packages and can spare that request.
  const limits = await editor.loadLimits()
  if (isTooLarge(editor, limits))
    return refusedBy(`${i18n.t('editContract.totalSizeAttachFile')} ${megabytes(limits.maxSizeSystem ?? 0)}`)
  const { success, data: packages } = await ask<Packages>(AuthApis.getEnterpriseResource())
  if (!success || !packages) return alerted(i18n.t('common.systemError'))
  const { fileSizeContract: fileSize, toTalPage: pages, userSign: people, signturePosition: groups } = editor
  const decision = decide(packages, { fileSize, pages, people, groups }, limits, editor.isNew)
  // This outcome has no twin, which is how `conclude` knows to show the size question. If the user
  // agrees, `save` is called with `hasAgreed` and this whole check is skipped.
  if (decision.kind === 'ask') return { kind: 'asks' }
  return decision.kind === 'refused' ? refusedBy(i18n.t(decision.tx)) : undefined
}

/** Has the service keep the contract itself: the merged template, or the files as they are on the phone. */
const keepFile = async (editor: Editor) => {
  if (editor.isFromFile) {
    // Files that were never fetched have no path on the phone and are left out of the upload.
    const files = editor.mainContractAttachments.flatMap(({ pathFile: uri, fileName: name }) =>
      uri ? [{ field: 'file', uri, name, type: 'application/pdf' }] : [],
    )
    needed(await answered(submit(AuthApis.uploadContractFile, { body: await makeForm({}, files) })))
    return
  }
  const type = { 'Content-Type': 'text/plain' }
  const request = submit<StoredFile>(AuthApis.uploadContractFileV2, { body: editor.codePreview, headers: type })
  // The answer has to be in the editor before `send`, because the request body takes the path,
  // name and size of the file from it.
  editor.set({ uploadFileData: needed(await answered(request)) })
}

const upload = async (attachments: Attachment[]) => {
  if (!attachments.length) return []
  const files = attachments.map(({ uri = '', name, type = '' }) => ({ field: 'file', uri, name, type }))
  const form = await makeForm({}, files)
  const stored = (await answered(submit<object[]>(AuthApis.uploadContractAttachments, { body: form }))) ?? []
  // The reply can't tell which file is missing, so a short one fails as a whole, and
  // `keepAttachments` then reports all added files as missing.
  if (stored.length < files.length) throw new Error(`${stored.length} of ${files.length} files were kept`)
  // `allow` is matched by position, which relies on the reply keeping the order of the upload.
  return stored.map((file, i) => ({ ...file, allow: attachments[i]?.allow }))
}

/** Attachments that can't be uploaded don't hold the contract up, but they aren't in it either. */
const keepAttachments = async ({ attachments }: Editor) => {
  // An id marks an attachment that was stored earlier. Those are only listed again; the others
  // have to be uploaded first.
  const entries = attachments.filter(({ id }) => id).map(attachmentEntry)
  const added = attachments.filter(({ id }) => !id)
  try {
    return { entries: [...entries, ...(await upload(added))], missing: [] }
  } catch (error) {
    if (error instanceof SessionEnded) throw error
    logError(error, 'Attachments of a contract')
    // The contract is still sent with the earlier attachments, and the names end up in the warning
    // after saving.
    return { entries, missing: added.map(({ name }) => name) }
  }
}

type Envelope = { success: boolean; code?: string | null; message?: string | null; data?: string | null }

/** Nothing without a readable answer: then nobody knows whether the contract was saved. */
const heard = async <T>(request: Promise<T>) => {
  try {
    return await request
  } catch (error) {
    if (error instanceof SessionEnded) throw error
    logError(error, 'Saving a contract')
    return undefined
  }
}

/**
 * All three routes end in one `Envelope`, or in undefined if no readable answer came. `work`
 * treats the two very differently: an envelope without success is a refusal, while undefined
 * leaves open whether the contract exists.
 */
const send = async (editor: Editor, newUploadContractAttachments: object[]): Promise<Envelope | undefined> => {
  const add = (contract: object) => nothingAsNull({ ...contract, newUploadContractAttachments })
  if (editor.isFromFile) {
    const body = add(changedFileContract(editor))
    return heard(submit<null>(AuthApis.updateContractWithFile, { body, isQuiet: true }))
  }
  if (editor.isNew) {
    const request = [AuthApis.createContract, 'POST', add(newContract(editor)), null, CHANGE_SECONDS, false] as const
    // The envelope lies in the `data` of this client's reply. If it is missing there, the result
    // is undefined and counts as doubt.
    return (await heard(ApiRequestNoneEncode<Envelope>(...request)))?.data
  }
  const body = add(changedContract(editor))
  const reply = await heard(submit<Envelope>(AuthApis.updateContract, { body, isQuiet: true }))
  // Here one envelope lies inside another. If the outer one succeeded, the inner one tells how the
  // save went; if not, the outer one is itself the refusal.
  return reply?.success ? reply.data : reply
}

/** The contract has changed: its list, what the phone keeps of it and what its detail shows are out of date. */
const refresh = async ({ store, contractEdit }: Editor) => {
  const { cacheFileStore, detailContractStore: detail, listContractStore } = store
  const { id = '' } = contractEdit
  listContractStore.setOutdated()
  await cacheFileStore.clearFilesByContractId(id)
  // The detail is loaded again only if it shows this very contract, and nobody waits for it.
  if (sameId(detail.contractInfo.id, id)) void detail.comp()
}

/** Saving a new contract again could make a second one: before that, the list is searched for this one. */
const tellDoubt = (editor: Editor, { isNegotiated }: SaveFacts) => {
  if (editor.isNew) {
    // The name is what makes the next `save` look for a twin before it sends anything.
    editor.set({ maybeSavedAs: editor.contractEdit.name })
    void editor.store.listContractStore.reload()
  } else void refresh(editor)
  const doubt = i18n.t(editor.isNew ? 'editContract.maybeSaved' : 'shortenFunc.unknownResult')
  showMessage(isNegotiated ? `${doubt}\n${i18n.t('editContract.notNegotiated')}` : doubt)
}

/** The newest contract of that name, which an earlier save may have made. */
const findTwin = async (name: string) => {
  const url = AuthApis.searchContractCreate
  const body = { nameOrCode: name, page: 0, pageSize: 50 }
  const found = await answered(ask<{ dataRow?: Contract[] }>(url, { body }))
  // The search also matches codes and may match parts of names, so only an exactly equal name
  // counts, among the first 50 results.
  return found?.dataRow?.find((it) => it.name === name)
}

const negotiate = async ({ isNew }: SaveFacts, id?: Id, created?: string | null) => {
  const url = isNew ? AuthApis.startNegotiate : AuthApis.continueNegotiate
  try {
    // A new contract has no id in the editor yet, so it is read from the reply to the save as
    // JSON: the text 12 gives the number 12. Without a reply text the parsing throws inside the
    // `try`, which ends in the warning below and not in a failed save.
    await answered(submit(url, { body: { contractId: isNew ? JSON.parse(created ?? '') : id } }))
    return undefined
  } catch (error) {
    if (error instanceof SessionEnded) throw error
    logError(error, 'Negotiation of a contract')
    return i18n.t('editContract.savedNotNegotiated')
  }
}

const work = async (editor: Editor, run: SaveRun, hasAgreed: boolean): Promise<SaveOutcome> => {
  /** Whoever signs in after this user must not send what is left to do. */
  const still = async <T>(step: Promise<T>) => {
    // The check comes after the wait, because the session may end while a step is under way. The
    // step's result is then dropped and the next one isn't begun.
    const result = await step
    if (run.isOver) throw new SessionEnded()
    return result
  }
  if (!(await isConnected())) return alerted(i18n.t('common.noInternetConnection'))
  // This comes before the limits and also runs when the user has agreed to them: `hasAgreed`
  // answers the size question, not the one about a twin.
  const twin = editor.maybeSavedAs ? await still(findTwin(editor.maybeSavedAs)) : undefined
  if (twin) return { kind: 'asks', twin }
  const objection = hasAgreed ? undefined : await still(checkLimits(editor))
  if (objection) return objection

  // The order matters: the body that `send` builds needs the stored file, and it takes the
  // attachment entries as an argument.
  await still(keepFile(editor))
  const { entries, missing } = await still(keepAttachments(editor))
  const reply = await still(send(editor, entries))
  // No negotiation is started in doubt, as nobody knows whether there is a contract to negotiate.
  if (!reply) return stopWith(() => tellDoubt(editor, run.facts))
  if (!reply.success) {
    const message = reply.message || i18n.t('common.systemError')
    return { kind: 'refused', message, isCodeTaken: reply.code === CODE_TAKEN }
  }
  // Without missing files this is an empty string, which the filter below removes. If no warning
  // is left, the joined text is empty too, and `tellSaved` shows the success toast.
  const names = missing.join(', ')
  const warnings = [
    names && i18n.t('editContract.savedWithoutAttachments', { names }),
    run.facts.isNegotiated && (await negotiate(run.facts, editor.contractEdit.id, reply.data)),
  ]
  return { kind: 'saved', warning: warnings.filter(Boolean).join('\n') }
}

const SAVED = {
  new: 'editContract.updateFileSuccess',
  file: 'editContract.updateSuccessFile',
  form: 'editContract.updateSuccess',
}

const tellSaved = (editor: Editor, { isNew, isFromFile, isNegotiated }: SaveFacts, warning?: string) => {
  const kind = isNew ? 'new' : isFromFile ? 'file' : 'form'
  // A warning takes the place of the success message, though the contract is saved in both cases.
  if (warning) showToastError(warning, false)
  else showToastSuccess(i18n.t(isNegotiated && !isNew ? 'editContract.updateNegotiateSuccess' : SAVED[kind]))
  void (isNew ? editor.store.listContractStore.reload() : refresh(editor))
}

const conclude = (editor: Editor, facts: SaveFacts, outcome: SaveOutcome) => {
  // The run is cleared before anything is shown, so that a dialog opened below can start the next
  // save.
  editor.set({ run: undefined })
  switch (outcome.kind) {
    case 'saved':
      return tellSaved(editor, facts, outcome.warning)
    case 'asks':
      // Two different questions share this outcome: without a twin it is about the size, with one
      // it is about a contract of the same name.
      if (!outcome.twin) return editor.set({ isShowPopupConfirm10MB: true })
      void editor.store.listContractStore.reload()
      return editor.set({ twin: outcome.twin })
    case 'refused':
      // The code is on the first step. There a second dialog says what to do about it.
      if (outcome.isCodeTaken) editor.set({ currentPosition: 0 })
      return showMessage(outcome.message, () => outcome.isCodeTaken && editor.set({ updateSameId: true }))
    case 'stopped':
      return outcome.tell?.()
  }
}

/** Saves the contract, once however often it is asked for. Tells whether it was saved. */
export const save = (editor: Editor, hasAgreed = false) =>
  new Promise<boolean>((resolve) => {
    // A call during a running save resolves to false at once. It doesn't wait for that save or
    // report its result.
    if (editor.run) return resolve(false)
    const { isNew, isFromFile, isNegotiate } = editor
    const run: SaveRun = new Run({ isNew, isFromFile, isNegotiated: isNegotiate }, (outcome: SaveOutcome) => {
      conclude(editor, run.facts, outcome)
      resolve(outcome.kind === 'saved')
    })
    // Set before the work begins, so that a second call already finds it.
    editor.set({ run })
    const fail = (error: unknown) => run.finish(stopWith(() => tellFailure(error, 'Saving a contract')))
    // `fail` is the second argument of `then`, so it takes errors from the work but not from
    // finishing the run. A failed save ends as an outcome too, which lets `conclude` clear the run
    // and the promise resolve to false.
    busy(() => work(editor, run, hasAgreed)).then((outcome) => run.finish(outcome), fail)
  })
