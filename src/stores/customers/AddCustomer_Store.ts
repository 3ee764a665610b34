import { runInAction } from 'mobx'
import { accepted, ask } from '@/core/api/answers'
import type { Id } from '@/core/api/endpoints'
import { AccountType, CustomerType } from '@/core/constants'
import { busy, globalLoading } from '@/core/dialogs'
import { Latest } from '@/core/latest'
import type { PickedFile } from '@/platform/pickedFile.types'
import { type Field, fixedFields, formChecks } from '@/stores/customers/checks'
import { type CustomerForm, formOf } from '@/stores/customers/form'
import { type PickedContent, pickAttachments, pickCustomerPicture } from '@/stores/customers/media'
import {
  dataUrl,
  emptySlot,
  emptySlots,
  isPersonal,
  isUntouched,
  pictureKinds,
  type PictureKind,
  type PicturePlace,
  pictureRefusal,
  type PictureSource,
  placeOf,
} from '@/stores/customers/pictures'
import { saveCustomer } from '@/stores/customers/save'
import { contentOf, customerOf, groupsOf } from '@/stores/customers/stored'
import { SubjectForm } from '@/stores/customers/SubjectForm'
import type { Customer, Group, Named, StoredFile, StoredPicture } from '@/stores/customers/types'

/** Held by the service, or chosen during this visit. */
export type Attachment = StoredFile | PickedFile

/** What the service read from photographs, and the photographs. */
export type RecognisedCustomer = { customer: Customer | null; pictures: PickedContent[] }

type Opening = { customerId?: Id; recognised?: RecognisedCustomer }

/** The wizard that adds a customer or changes one. */
export class AddCustomer_Store extends SubjectForm {
  /** Who is changed; nobody when a customer is added. */
  customerId?: Id = undefined
  /** The customer as they were loaded, when one is changed. */
  customer: Customer | null = null
  images = emptySlots()
  attachments: Attachment[] = []
  groupCustomers: Group[] = []
  /** The customer's groups as they were loaded; null when they did not come. */
  groupCustomersEdit: Group[] | null = null
  dataFilterCustomer: Group[] = []
  /** The service has this identity paper already, and the user is told. */
  isOpenModalError = false
  /** The service has refused the paper: its number can be corrected. */
  isPaperTaken = false
  /** The customer was sent, and no answer came. */
  isMaybeSaved = false
  /** The form opens with the cursor in the number of the paper. */
  isFocusKindOfPaper = false
  readonly searches = new Latest()

  get isEmailRequired() {
    return this.store.loginStore.enterpriseType === AccountType.AUTHENTICATION
  }

  get isWholeAddress() {
    return false
  }

  protected get isTaxCodeLookedUp() {
    return this.isTaxCodeRequired
  }

  /** Where the form takes the pictures of the customer's papers. */
  get picturePlaces(): PicturePlace[] {
    return pictureKinds(this.form.customerType).map(placeOf)
  }

  get pictureKinds() {
    return this.picturePlaces.map(({ kind }) => kind)
  }

  /** A person has become an enterprise, or the other way round. */
  get isAnotherKind() {
    return this.isPersonal !== isPersonal(this.stored.customerType)
  }

  get stepCount() {
    return this.siblings.customers.rights.mayChooseGroups ? 4 : 3
  }

  /** What the service knows nothing of in this edition. */
  get absent(): (Field | 'createdBy')[] {
    return []
  }

  /** A stored picture that the user leaves as it is goes back with its content. */
  get sendsContents() {
    return true
  }

  /** What a stored customer is known by. */
  protected get identity(): Field[] {
    return ['taxCode', 'certificateId', 'certificateNo']
  }

  get fixed() {
    if (this.isAddCustomer) return []
    const fields = this.identity.filter((field) => !this.isPaperTaken || field !== 'certificateNo')
    return fixedFields(fields, this.form, this.stored, formChecks(this.stored, this.circumstances))
  }

  get storedPictures() {
    return this.customer?.attachmentImages ?? []
  }

  get isAddCustomer() {
    return this.customerId === undefined
  }

  /** The wizard opens: empty, with what was read from photographs, or with the customer who is changed. */
  comp({ customerId, recognised }: Opening = {}) {
    this.customerId = customerId
    return this.begin(
      (wanted) => {
        if (customerId !== undefined) return this.loadCustomer(customerId, wanted)
        if (recognised) this.fillIn(recognised)
      },
      ['customerId'],
    )
  }

  private async loadCustomer(id: Id, wanted: () => boolean) {
    const [customer, groups] = await Promise.all([customerOf(this.edition, id), groupsOf(this.edition, id)])
    if (!wanted()) return
    runInAction(() => {
      this.customer = customer
      this.form = this.stored = formOf(customer)
      this.attachments = customer.attachments ?? []
      this.groupCustomersEdit = groups
      this.groupCustomers = groups ?? []
    })
    void this.loadPictures(wanted)
  }

  /** They come while the user goes on. One that comes too late, or not at all, changes nothing. */
  private async loadPictures(wanted: () => boolean) {
    const load = async (picture: StoredPicture) => {
      const fileContentBase64 = await contentOf(this.edition, picture)
      if (!fileContentBase64 || !wanted() || !isUntouched(this.images, picture)) return
      const { id, fileName, fileSize = 0, fileType } = picture
      this.setImage(fileType as PictureKind, { id, fileName: fileName ?? '', fileSize, fileContentBase64 })
    }
    await Promise.all(this.storedPictures.map(load))
  }

  /** The customer may have groups that nobody sees. */
  get lacksGroups() {
    return !!this.customer && !this.groupCustomersEdit
  }

  async findGroups() {
    const { customerId, lacksGroups } = this
    if (customerId === undefined || !lacksGroups) return
    const wanted = this.openings.join()
    const groups = await busy(() => groupsOf(this.edition, customerId))
    if (wanted() && groups) runInAction(() => (this.groupCustomersEdit = this.groupCustomers = groups))
  }

  private fillIn({ customer, pictures }: RecognisedCustomer) {
    // Pictures of which nothing could be read are no beginning.
    if (!customer?.customerType) return
    const form = formOf(customer)
    this.form = this.stored = {
      ...form,
      certificateId: form.certificateId || (isPersonal(form.customerType) ? CustomerType.CCCD : ''),
      representativeCertificateId: customer.representativeCertificateId || CustomerType.CCCD,
    }
    pictures.forEach(({ fileName, base64, size }, at) => {
      this.setImage(this.pictureKinds[at], { fileName, fileSize: size, fileContentBase64: dataUrl(base64, fileName) })
    })
  }

  private setImage(kind: PictureKind, changes: Partial<(typeof this.images)[PictureKind]>) {
    this.images = { ...this.images, [kind]: { ...this.images[kind], ...changes } }
  }

  /** The kinds of paper that a kind of customer begins with. */
  protected papersOf(customerType: Id): Partial<CustomerForm> {
    return { certificateId: '', representativeCertificateId: isPersonal(customerType) ? '' : CustomerType.CCCD }
  }

  /** Another kind of customer has other papers. */
  changeKind({ id }: Named) {
    this.change({ customerType: id, ...this.papersOf(id) })
  }

  /** Leads to the number of the identity paper, which the service has already. */
  correctPaper() {
    this.isOpenModalError = false
    this.isFocusKindOfPaper = true
    this.currentPosition = 0
  }

  setIsOpenModalError(isOpen: boolean) {
    this.isOpenModalError = isOpen
    this.isPaperTaken ||= isOpen
  }

  setIsMaybeSaved(isMaybeSaved: boolean) {
    this.isMaybeSaved = isMaybeSaved
  }

  setIsFocusKindOfPaper(isWanted: boolean) {
    this.isFocusKindOfPaper = isWanted
  }

  /** Why a picture can't be taken, in words for the user. */
  refusalOf(kind: PictureKind, picked: { name: string; size: number }) {
    return pictureRefusal(kind, picked)
  }

  /** Takes a picture or chooses one. */
  async pickPicture(kind: PictureKind, source: PictureSource) {
    const wanted = this.openings.join()
    const picked = await pickCustomerPicture(source, (found) => this.refusalOf(kind, found))
    if (!picked || !wanted()) return
    const { fileName, base64, size } = picked
    this.setImage(kind, { fileName, fileSize: size, fileContentBase64: dataUrl(base64, fileName), isChanged: true })
  }

  deleteImageProfile(kind: PictureKind) {
    this.images = { ...this.images, [kind]: emptySlot(kind, true) }
  }

  async uploadFileAttachment() {
    const wanted = this.openings.join()
    const picked = await pickAttachments(this.attachments)
    if (wanted()) runInAction(() => (this.attachments = [...this.attachments, ...picked]))
  }

  deleteAttachment(position: number) {
    this.attachments = this.attachments.filter((_, at) => at !== position)
  }

  /** Finds groups by name. */
  async getFilterCustomer(keyword: string) {
    const wanted = this.searches.begin()
    const asked = { keyword, groupCustomerIds: [], page: 0, pageSize: 10 }
    type Answer = { content?: Group[] } | null
    const found = await accepted(ask<Answer>(this.edition.apis.filterGroupNameCustomer, { body: asked }))
    if (found && wanted()) runInAction(() => (this.dataFilterCustomer = found.data?.content ?? []))
  }

  setGroupCustomers(groups: Group[]) {
    this.groupCustomers = groups
  }

  /** Saves the customer; `onSaved` then closes the wizard. */
  async submit(onSaved: () => void) {
    if (globalLoading.isShown) return
    const wanted = this.openings.join()
    const { customers } = this.siblings
    const { certificateNo } = this.form
    const isSaved = await busy(async () => {
      const isDone = await saveCustomer(this, wanted)
      // The guest view knows a new customer once it was searched for their number.
      if (isDone && this.isAddCustomer && !customers.isShowCustomerMenu) await customers.comp(certificateNo)
      return isDone
    })
    if (!isSaved || !wanted()) return
    void customers.comp()
    onSaved()
  }
}
