/*
 * Fills the editor for one visit, from a stored contract or for a new one. `openEditor` clears the
 * old state, begins a new load, sets what is known at once and then asks the service for the rest.
 * Each answer is checked with `wanted` before it is written, so that one coming too late doesn't
 * land in another visit. The form of a new contract loads on its own and isn't waited for, which
 * is why `recompute` runs both after the form and after the other answers.
 */
import { ask, answered } from '@/core/api/answers'
import { AuthApis, type Id } from '@/core/api/endpoints'
import { AccountType, ContractMethodType, ExternalPartnerPermission } from '@/core/constants'
import { formatDate } from '@/core/dates'
import { nullAsNothing } from '@/core/nulls'
import { logError } from '@/platform/monitoring'
import type { EditContractStore } from '@/stores/contractEditor/EditContractStore'
import { recompute } from '@/stores/contractEditor/form/computed'
import { convertConfigAutoNumber, presetFields, readFields } from '@/stores/contractEditor/form/preset'
import { type CertificateType, flat, type PartyRecord, sourceOf, TypeInput } from '@/stores/contractEditor/form/types'
import { inOrder, ownPeople, partiesWith } from '@/stores/contractEditor/parties'
import type {
  EditedContract,
  EditedTemplate,
  FilePosition,
  SignatureGroup,
  Signer,
  TemplateDetail,
} from '@/stores/contractEditor/types'
import type { Contract } from '@/stores/contractList/types'

type Editor = EditContractStore

/** What a contract is written from, and what is known of it already. */
export type Source = {
  /**
   * Its id decides the way in: with one the contract is taken as stored, without one a new
   * contract is begun and `templateDetail` supplies its numbering.
   */
  contract: EditedContract
  contractInfo: Partial<Contract>
  template?: EditedTemplate
  templateDetail?: TemplateDetail
}

/** The boxes of a contract from a template stand where the last editing has put them. */
const placed = (groups: SignatureGroup[] | null | undefined, saved: FilePosition[] = []) => {
  // Without groups or saved places there are no boxes at all, rather than boxes at 0, 0.
  if (!groups?.length || !saved.length) return []
  return groups.map((group) => ({
    ...group,
    signature: {
      ...group.signature,
      positions: (group.signature.positions ?? []).map((box) => {
        // The check of `id` keeps a saved place without an id from matching a box that has none
        // either. A box without a match goes to 0, 0.
        const isItsPlace = ({ signPositionId: id }: FilePosition) => !!id && id === box.signaturePositionId
        const { x = 0, y = 0 } = saved.find(isItsPlace) ?? {}
        return { ...box, x, y }
      }),
    },
  }))
}

/** Takes what the detail shows of the contract. From here on the editor has its own copy, whatever else is opened. */
const takeExisting = (editor: Editor, contract: EditedContract) => {
  const { detailContractStore: detail } = editor.store
  // An uploaded contract has no form, so `fields` is left out of `form` and spreading it keeps the
  // contract's own member. For all others the converted fields replace the stored ones.
  const isFromFile = contract.typeId === ContractMethodType.UPLOAD.value
  const form = isFromFile ? {} : { fields: readFields(contract.fields) }
  const parties = nullAsNothing(detail.enterpriseSign)
  const people = ownPeople(nullAsNothing(detail.listUserSign), parties)
  // Only customer fields that already have an id count. `firstCustomerIds` thus keeps who was
  // chosen when the contract was opened, in the order of the form.
  const customers = flat(form.fields ?? []).filter((it) => sourceOf(it) === TypeInput.CUSTOMER && it.valueId)
  editor.set({
    contractEdit: { ...contract, ...form },
    isNegotiate: !!contract.negotiate,
    expiredDate: formatDate(contract.expiredDate),
    firstCustomerIds: customers.map(({ valueId }) => valueId as Id),
    attachments: (contract.newUploadContractAttachments ?? []).map(({ id, path, fileName, fileSize = 0, ...file }) => ({
      id,
      path,
      name: fileName,
      size: fileSize,
      allow: (file as { allow?: string }).allow,
    })),
    selectedLinkedContract: contract.parents ?? [],
    selectedInternalForward: contract.contractShares ?? [],
    selectedExternalShare: (contract.contractSharePartners ?? []).map((it) => ({
      ...it,
      permission: it.permission as ExternalPartnerPermission,
    })),
    userSign: people,
    enterpriseSignEdit: partiesWith(parties, people),
    ownEnterpriseIds: [detail.enterpriseSignIdInFlow, detail.enterpriseIdLogin].filter((id) => !!id) as Id[],
    serviceType: nullAsNothing(detail.serviceType),
    mainContractAttachments: nullAsNothing(detail.mainContractAttachments),
    contractTerminations: nullAsNothing(detail.contractTerminations),
    signPositions: contract.signPositions ?? [],
    signturePosition: placed(contract.signatures, contract.signPositions),
  })
}

/**
 * The fields stay empty until `loadForm` brings them. `contractEdit` is replaced as a whole, so
 * this has to come before the form is loaded.
 */
const takeNew = (editor: Editor, { isOnAutoNumber, configAutoNumber }: TemplateDetail) => {
  const { enterpriseType, enterpriseId } = editor.store.loginStore
  editor.set({
    contractEdit: {
      code: isOnAutoNumber ? convertConfigAutoNumber(configAutoNumber) : '',
      name: '',
      fields: [],
      isConfirmBCT: enterpriseType === AccountType.AUTHENTICATION,
    },
    ownEnterpriseIds: [enterpriseId],
  })
}

/** The form of a new contract. It may come after the editor has opened; whoever needs it asks again. */
export const loadForm = async (editor: Editor) => {
  const { contractTemplate, isNew, isFormLoaded, loads } = editor
  if (!isNew || isFormLoaded || !contractTemplate.id) return
  // Taken before the wait, so that it belongs to the visit that asked and not to the one in which
  // the answer arrives.
  const wanted = loads.join()
  const form = await answered(
    ask<{ rows?: Parameters<typeof presetFields>[0] }>(AuthApis.getGenerateForm(contractTemplate.id)),
  )
  // `isFormLoaded` is tested again because two calls may be waiting at once. Without this the
  // slower one would put the starting values over what the user has typed since.
  if (!wanted() || editor.isFormLoaded) return
  editor.set({
    contractEdit: { ...editor.contractEdit, fields: presetFields(form?.rows) },
    isFormLoaded: true,
  })
  // Values that depend on other fields can be worked out only now that the fields are in the
  // editor.
  editor.editForm(recompute)
}

type BoundUser = Signer & { id: string; name?: string; email?: string; phone?: string }
type Enterprise = PartyRecord & Record<'name' | 'phone' | 'email' | 'taxCode' | 'certificateNo', string | undefined>

/** The creating side of a new contract, with the people whom its template names. Without any, a flow is chosen. */
const takeCreator = (editor: Editor, enterprise: Enterprise, users: BoundUser[]) => {
  const { enterpriseId } = editor.store.loginStore
  const { name, phone, email, taxCode, certificateNo } = enterprise
  // The bound users carry plain names such as `id` and `email`; the signing flow reads `userId`,
  // `userEmail` and the like, so both sets are kept on each person.
  const people = inOrder(users).map((it) => ({
    ...it,
    userId: it.id,
    enterpriseSignId: it.enterpriseId,
    userName: it.name,
    userEmail: it.email,
    userPhone: it.phone,
  }))
  // Set before the return below, so the enterprise's record is there even when the template names
  // nobody.
  editor.set({ infoEnterpriseFull: enterprise })
  if (!people.length) return
  const creator = {
    name,
    certificateNo,
    enterpriseId,
    enterpriseName: name,
    enterprisePhone: phone,
    enterpriseEmail: email,
    enterpriseCertificateNo: taxCode || certificateNo,
    order: 1,
    status: 1,
    isCreatedSide: true,
    useDataForTemplate: false,
    isSignNoLogin: false,
    signConfig: JSON.stringify({ resize: false, showImage: true }),
  }
  // People and parties are set together, as the parties are built from the same list of people.
  editor.set({ userSign: people, enterpriseSignEdit: partiesWith([creator], people) })
}

const read = <T>(url: string) => answered(ask<T>(url))

/** What the service doesn't tell of these, the editor can do without. */
const readIfTold = async <T>(url: string) => {
  // A reply without success becomes undefined. If `ask` itself rejects, that still reaches the
  // caller.
  const reply = await ask<T>(url)
  return reply.success ? reply.data : undefined
}

/**
 * Both requests run side by side, and the creator is taken only once both are back. Users that
 * don't come as a list count as none, while a missing enterprise leaves the creating side unset.
 */
const readNew = async (editor: Editor, { id, enterpriseId = '' }: EditedTemplate, wanted: () => boolean) => {
  const [enterprise, users] = await Promise.all([
    read<Enterprise>(AuthApis.getInfoCreater(enterpriseId)),
    readIfTold<BoundUser[]>(AuthApis.bindUserSign(id ?? '')),
  ])
  if (wanted() && enterprise) takeCreator(editor, enterprise, Array.isArray(users) ? users : [])
}

const readTemplate = async (editor: Editor, id: Id | undefined, wanted: () => boolean) => {
  // Without an id nothing is asked, and the detail set by `openEditor` stays.
  const detail = id && (await readIfTold<TemplateDetail>(AuthApis.getDetailTemplateContract(id)))
  if (wanted() && detail) editor.set({ contractTemplateDetail: detail })
}

const readCertificateTypes = async (editor: Editor, wanted: () => boolean) => {
  // Both lists end up in one, those of `certificate` first. If one isn't told, the other is still
  // used.
  const urls = [AuthApis.certificate, AuthApis.representativeCertificate]
  const types = await Promise.all(urls.map((url) => readIfTold<CertificateType[]>(url)))
  if (wanted()) editor.set({ allCertificateType: types.flatMap((it) => it ?? []) })
}

/** Begins a visit of the editor. What the last one left behind, whoever's it was, goes first. */
export const openEditor = async (editor: Editor, source: Source) => {
  // Defaults in a destructuring stand in for undefined but not for null, so the source goes
  // through `nullAsNothing` first.
  const { contract, contractInfo, template = { code: '', name: '' }, templateDetail = {} } = nullAsNothing(source)
  // The order matters: clearing after the sets below would wipe them, and `loadForm` joins the
  // load that is begun here.
  editor.clearForm()
  const wanted = editor.loads.begin()
  editor.set({ contractInfoEdit: contractInfo })
  if (contract.id) takeExisting(editor, contract)
  else takeNew(editor, templateDetail)
  // Not waited for: a failure is logged and the editor opens all the same.
  void editor.loadLimits().catch((error) => logError(error, 'Limits of contracts'))
  if (editor.isFromFile) return

  // Has to come before `loadForm`, which reads the template's id from the editor and gives up
  // without one.
  editor.set({ contractTemplate: template, contractTemplateDetail: templateDetail })
  loadForm(editor).catch((error) => logError(error, 'Form of a template'))
  // Unlike the form and the limits these are waited for, so a failure here reaches whoever opened
  // the editor.
  await Promise.all([
    contract.id ? readTemplate(editor, template.id, wanted) : readNew(editor, template, wanted),
    readCertificateTypes(editor, wanted),
  ])
  // References copy from the creator and the certificate types, which have only now arrived. A
  // form still on its way is recomputed by `loadForm` itself.
  if (wanted()) editor.editForm(recompute)
}
