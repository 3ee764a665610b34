/*
 * Two ways lead to the last steps of the editor: `submitPreview` has the form merged into a
 * template and opens position 2, and `showMainFile` opens one of the contract's own files at
 * position 1. Both download a PDF under `PREVIEWS` and put its path into `pathFileHD`. Both also
 * take a `wanted` check from `editor.loads` before their first wait and ask it again afterwards,
 * so that a result which is no longer wanted changes nothing in the editor.
 */
import { ask, answered, tellFailure } from '@/core/api/answers'
import { downloadFile, FILE_MARKS, type ServiceFile } from '@/core/api/download'
import { AuthApis, segment, type Id } from '@/core/api/endpoints'
import { formatDate } from '@/core/dates'
import { busy, ModalController } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { nothingAsNull } from '@/core/nulls'
import { files } from '@/platform/files'
import { logError } from '@/platform/monitoring'
import { isConnected } from '@/platform/network'
import { newUuid } from '@/platform/uuid'
import type { EditContractStore } from '@/stores/contractEditor/EditContractStore'
import { fieldsToSend } from '@/stores/contractEditor/form/preset'
import { withRankedSteps } from '@/stores/contractEditor/parties'
import { genSignature } from '@/stores/contractEditor/signatures'
import type { MainFile, SignatureGroup } from '@/stores/contractEditor/types'

type Editor = EditContractStore

/** Where the files of the last step are kept while the editor is open. */
export const PREVIEWS = `${files.documentDirectory}/PreviewHD`

const tell = async (error: unknown, context: string) => {
  // The error is logged before the network is asked, and the connection at this moment decides
  // which of the two messages is shown.
  logError(error, context)
  ModalController.showModal(i18n.t((await isConnected()) ? 'common.systemError' : 'common.noInternetConnection'))
}

/** Fetches a PDF file for the last step. Nothing else is ever shown or saved as a contract. */
const fetchPdf = async (file: ServiceFile, name: string) => {
  // The time only goes down to the second, so the uuid is what keeps two downloads of the same
  // name from sharing a path.
  const path = `${PREVIEWS}/${formatDate(new Date(), 'DDMMYYYYHHmmss')}_${newUuid()}_${name}.pdf`
  await downloadFile({ ...file, mark: FILE_MARKS.pdf }, { path })
  return { path, size: await files.size(path) }
}

type TemplateFile = { file?: { url?: string } }

/** The file that a new contract's values are written into. */
const findTemplateFile = async (templateId: Id) => {
  // Two lookups are needed: the template leads to its document template, and that to its files, of
  // which the first one counts. If either finds nothing, the result is an empty string and not an
  // error.
  const kind = await answered(ask<{ documentTemplateId?: Id }>(AuthApis.getDocById(templateId)))
  if (!kind?.documentTemplateId) return ''
  const found = await answered(ask<TemplateFile[]>(AuthApis.getTemplateFileAll(kind.documentTemplateId)))
  return found?.[0]?.file?.url ?? ''
}

const readSignatures = async (editor: Editor, code: string) => {
  // The contract's own document type comes first; the enterprise that is signed in only stands in
  // when there is none.
  const owner = editor.contractEdit.documentTypeEnterpriseId ?? editor.store.loginStore.enterpriseId
  const url = AuthApis.getSignturePosition + segment(owner)
  return (await answered(ask<SignatureGroup['signature'][]>(url, { body: { code } }))) ?? []
}

/** Has the service write the form's values into the template, and leads on to the result. */
const showMergedContract = async (editor: Editor) => {
  const wanted = editor.loads.join()
  const { contractEdit, contractTemplate, isNew } = editor
  // One code joins the two requests: the merge is sent with it, and `readSignatures` then asks for
  // the positions under the same code. The merge therefore has to be finished first.
  const code = newUuid()
  const url = isNew ? await findTemplateFile(contractTemplate.id ?? '') : (contractEdit.templateFilePath ?? '')
  const body = {
    list: fieldsToSend(contractEdit.fields ?? []),
    url,
    code,
    documentTypeEnterpriseId: isNew ? contractTemplate.id : contractEdit.documentTypeEnterpriseId,
  }
  // A failed merge is told here and ends as undefined, which stops the method below. Errors from
  // the other requests pass on to `submitPreview`.
  const merged = await fetchPdf({ url: AuthApis.mergeDataToFlie, body: nothingAsNull(body) }, 'HD_Mau').catch(
    (error) => {
      if (wanted()) void tell(error, 'Preview of a contract')
    },
  )
  if (!merged) return
  const groups = await readSignatures(editor, code)
  if (!wanted()) return

  // These are read after the waits, so the signatures are made from the parties and people as they
  // are now.
  const { enterpriseSignEdit: parties, userSign: people, signturePosition } = editor
  const { enterpriseId } = editor.store.loginStore
  // A changed contract keeps the boxes it has. A new one gets fresh ones with each merge, as does
  // a changed one without any.
  const keepsBoxes = !isNew && signturePosition.length > 0
  editor.set({
    templateFile: url,
    codePreview: code,
    pathFileHD: merged.path,
    fileSizeContract: merged.size,
    signPositionsResponse: groups,
    signturePosition: keepsBoxes ? signturePosition : genSignature(groups, { parties, people, enterpriseId }),
    currentPosition: 2,
  })
}

/** Leads on to one of the contract's files, which is fetched once a visit. */
export const showMainFile = async (editor: Editor, index: number) => {
  const file = editor.mainContractAttachments[index]
  if (!file) return
  const wanted = editor.loads.join()
  // `news` is merged into the file at `index` alone, and the steps lose their gaps on the way to
  // the viewer. With `pathFile` among the news, the next call finds the file on the phone and
  // skips the download.
  const show = (path: string, news: Partial<MainFile> = {}) =>
    editor.set({
      mainContractAttachments: editor.mainContractAttachments.map((it, i) => (i === index ? { ...it, ...news } : it)),
      indexFileSelected: index,
      pathFileHD: path,
      enterpriseSignEdit: withRankedSteps(editor.enterpriseSignEdit),
      currentPosition: 1,
    })
  if (file.pathFile) return show(file.pathFile)

  const body = { mainContractId: editor.contractEdit.id, referenceContractId: null, pdfFilePath: file.path }
  try {
    const { path, size } = await busy(() => fetchPdf({ url: AuthApis.viewFileContractByPath, body }, 'File_HD'))
    if (!wanted()) return
    editor.set({ fileSizeContract: size })
    show(path, { pathFile: path, fileSize: size })
  } catch (error) {
    // A failure that nobody waits for any more stays silent.
    if (wanted()) await tell(error, 'File of an edited contract')
  }
}

export const submitPreview = (editor: Editor) =>
  busy(() => showMergedContract(editor)).catch((error) => tellFailure(error, 'Preview of a contract'))
