import { ask, answered } from '@/core/api/answers'
import { AuthApis, type Id } from '@/core/api/endpoints'
import { AccountType, ContractMethodType } from '@/core/constants'
import { Latest } from '@/core/latest'
import { restoreFirstValues } from '@/core/observableStore'
import { files } from '@/platform/files'
import type { ServiceType } from '@/stores/contractDetail/types'
import { getInfoListCustomer } from '@/stores/contractEditor/customers'
import { replaceCustomers } from '@/stores/contractEditor/form/edit'
import type { CertificateType, ContractForm, PartyRecord } from '@/stores/contractEditor/form/types'
import { openEditor } from '@/stores/contractEditor/load'
import { partyWith, positionsWith } from '@/stores/contractEditor/owners'
import { customerIdsIn, ownPeople, partiesWith, type GivenParty } from '@/stores/contractEditor/parties'
import { PREVIEWS, showMainFile, submitPreview } from '@/stores/contractEditor/preview'
import { save, type SaveRun } from '@/stores/contractEditor/save'
import type {
  Attachment,
  EditedContract,
  EditedTemplate,
  FilePosition,
  ForwardTarget,
  Holder,
  Limits,
  Link,
  MainFile,
  SharePartner,
  SignatureGroup,
  Signer,
  SigningParty,
  StoredFile,
  TemplateDetail,
} from '@/stores/contractEditor/types'
import type { Contract } from '@/stores/contractList/types'
import { EditionStore } from '@/stores/shared/EditionStore'

/** The contract that is being written or changed, from the moment the editor is opened until it is left. */
export class EditContractStore extends EditionStore {
  /** The step on the screen. */
  currentPosition = 0

  contractEdit: EditedContract = {}
  /** The contract as its list had it. */
  contractInfoEdit: Partial<Contract> = {}
  contractTemplate: EditedTemplate = { code: '', name: '' }
  contractTemplateDetail: TemplateDetail = {}
  serviceType: ServiceType = {}
  /** DD/MM/YYYY, or nothing. */
  expiredDate = ''
  isNegotiate = false
  /** The user wants a new automatic number. */
  refreshOnAutoNumber = false

  /** The parties, in the order in which they sign. */
  enterpriseSignEdit: SigningParty[] = []
  /** The people of the creating side. */
  userSign: Signer[] = []
  /** How the user's own enterprise is named in the contract. */
  ownEnterpriseIds: Id[] = []
  /** The party that gets a new holder or other contact details. */
  indexCustomer = 0
  /** The signing flow that the parties were taken from. */
  currentProcedureId?: Id

  isFormLoaded = false
  infoEnterpriseFull?: PartyRecord
  allCertificateType: CertificateType[] = []
  /** The customers that the form can show, and those that it showed when the editor was opened. */
  listCustomerFullInfo: PartyRecord[] = []
  firstCustomerIds: Id[] = []

  attachments: Attachment[] = []
  selectedLinkedContract: Link[] = []
  selectedInternalForward: ForwardTarget[] = []
  selectedExternalShare: SharePartner[] = []
  contractTerminations: Link[] = []
  /** The linked contracts have been changed. */
  needDataDocumentParent = false

  /** The last step's file on the phone, its size in bytes and its pages: 0 when it can't be read. */
  pathFileHD = ''
  fileSizeContract = 0
  toTalPage = 1
  /** Names the merged contract to the service. */
  codePreview = ''
  templateFile = ''
  signPositionsResponse: SignatureGroup['signature'][] = []
  signturePosition: SignatureGroup[] = []
  /** Of a contract from files. */
  mainContractAttachments: MainFile[] = []
  indexFileSelected = 0
  signPositions: FilePosition[] = []

  limits?: Limits
  uploadFileData?: StoredFile
  run?: SaveRun
  /** Questions that a save leaves to the user. */
  isShowPopupConfirm10MB = false
  updateSameId = false
  /** The name of a new contract whose save got no answer. */
  maybeSavedAs?: string
  /** The contract that may have come of it. */
  twin?: Contract

  /** Visits of the editor: what was asked for in an earlier one has no place in a later one. */
  readonly loads = new Latest()

  get isNew() {
    return !this.contractEdit.id
  }

  get isFromFile() {
    return this.contractEdit.typeId === ContractMethodType.UPLOAD.value
  }

  /** The template's form with all that its values depend on. A contract from files has none. */
  get form(): ContractForm {
    const { contractEdit, isNew, isFromFile } = this
    return {
      fields: (!isFromFile && contractEdit.fields) || [],
      code: contractEdit.code,
      isNew,
      isNumberedAutomatically: !!this.contractTemplateDetail.isOnAutoNumber && (isNew || this.refreshOnAutoNumber),
      creator: this.infoEnterpriseFull,
      customers: this.listCustomerFullInfo,
      certificateTypes: this.allCertificateType,
    }
  }

  set(fields: Partial<EditContractStore>) {
    Object.assign(this, fields)
  }

  /**
   * Opens the editor on a contract, or on a new one when it has no id. Fails when the editor can't have all of it; what
   * it knows of the contract already is there at once.
   */
  async setSelectedContract(
    contract: EditedContract,
    contractInfo: Partial<Contract>,
    template?: EditedTemplate,
    templateDetail?: TemplateDetail,
  ) {
    await openEditor(this, { contract, contractInfo, template, templateDetail })
  }

  /** The editor has been left. */
  clearForm() {
    this.end()
    restoreFirstValues(this)
  }

  /** No save outlives its user, and neither do the files of what they were writing. */
  end() {
    this.run?.finish({ kind: 'stopped' })
    void files.remove(PREVIEWS)
  }

  async loadLimits() {
    const wanted = this.loads.join()
    const limits =
      this.limits ?? (await answered(ask<Limits>(AuthApis.enterpriseConfig(this.store.loginStore.enterpriseId)))) ?? {}
    if (wanted()) this.set({ limits })
    return limits
  }

  changeContract(news: EditedContract) {
    Object.assign(this.contractEdit, news)
  }

  /** Changes the form's values, see `form/edit`. */
  editForm(change: (form: ContractForm) => void) {
    change(this.form)
  }

  /** Takes the parties of a signing flow. Boxes for those before them are gone. */
  applyFlow(id: Id | undefined, parties: GivenParty[], people: Signer[]) {
    const userSign = ownPeople(people, parties)
    this.set({ currentProcedureId: id, userSign, signturePosition: [], signPositions: [] })
    this.takeParties(partiesWith(parties, userSign))
  }

  private takeParties(parties: SigningParty[]) {
    replaceCustomers(this.form, customerIdsIn(this.enterpriseSignEdit), customerIdsIn(parties))
    this.enterpriseSignEdit = parties
  }

  private get party() {
    return this.enterpriseSignEdit[this.indexCustomer]
  }

  /** Gives the chosen party a new holder, who takes over its boxes and its place in the form. */
  setChangeOnwer(holder: Holder) {
    const { party } = this
    const isVerified = this.store.loginStore.enterpriseType === AccountType.AUTHENTICATION
    const isTheirs = (it: SignatureGroup) => !!party.customerId && it.customerId === party.customerId
    if (this.isFromFile) this.signPositions = positionsWith(this.signPositions, party, holder, isVerified)
    this.signturePosition = this.signturePosition.map((it) =>
      isTheirs(it) ? { ...it, customerId: holder.customerId } : it,
    )
    this.changeParty(partyWith(party, holder, isVerified))
  }

  /** A party or one of its people gets another turn. */
  setStep(item: { order?: number }, order: number) {
    item.order = order
  }

  /** Puts right how the chosen party is reached. */
  handleSaveInformationChange(enterpriseEmail: string, enterprisePhone: string) {
    this.changeParty({ ...this.party, enterpriseEmail, enterprisePhone })
  }

  private changeParty(party: SigningParty) {
    this.takeParties(this.enterpriseSignEdit.map((it, i) => (i === this.indexCustomer ? party : it)))
  }

  /** Leads on from the information to the template's form … */
  getInfoListCustomer() {
    return getInfoListCustomer(this)
  }

  /** … or to one of the contract's own files. */
  getContractWithFile(index: number) {
    return showMainFile(this, index)
  }

  /** Leads on from the form to the contract that it makes. */
  submitPreview() {
    return submitPreview(this)
  }

  /** The last step's file is damaged. It must not be saved in place of the service's own. */
  dropFile() {
    this.toTalPage = 0
    this.mainContractAttachments = this.mainContractAttachments.map((it, i) =>
      i === this.indexFileSelected ? { ...it, pathFile: undefined } : it,
    )
  }

  fetchFileAgain() {
    return this.isFromFile ? this.getContractWithFile(this.indexFileSelected) : this.submitPreview()
  }

  /** Tells whether the contract was saved. */
  submitSaveContract() {
    return save(this)
  }

  /** The user pays for the contract from the large package. */
  submitSaveContract10MB() {
    this.isShowPopupConfirm10MB = false
    return save(this, true)
  }

  /** The user wants this contract beside its twin. */
  submitSaveAnother() {
    this.set({ twin: undefined, maybeSavedAs: undefined })
    return save(this)
  }
}
