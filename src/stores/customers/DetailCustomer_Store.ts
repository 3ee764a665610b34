import { runInAction } from 'mobx'
import { failureText } from '@/core/api/answers'
import type { Id } from '@/core/api/endpoints'
import { AccountType } from '@/core/constants'
import { Latest } from '@/core/latest'
import { logError } from '@/platform/monitoring'
import { readCatalogue } from '@/stores/customers/catalogue'
import { contentOf, customerOf, groupsOf } from '@/stores/customers/stored'
import type { Customer, Group, Named, StoredFile } from '@/stores/customers/types'
import type { ViewedFile } from '@/stores/customers/ViewFileCustomer_Store'
import { EditionStore } from '@/stores/shared/EditionStore'

/** One customer, as the detail shows them: first what the list knew, then the whole record. */
export class DetailCustomer_Store extends EditionStore {
  customerInfo: Customer = { id: '' }
  /** The groups that the customer belongs to, once they are known. */
  dataAllGroupName?: Group[] = undefined
  /** Kinds of paper of an enterprise. */
  dataAllCertificate: Named[] = []
  /** Kinds of paper of a person. */
  dataAllRepresentativeCertificate: Named[] = []
  isShowLoading = false
  /** Why there is no more than the list knew. */
  error: string | null = null
  /** The identity pictures by their id; null for one that did not come, or is damaged. */
  pictures: Record<Id, string | null> = {}
  readonly loads = new Latest()

  /** Customers of a verified enterprise can sign in. */
  get hasAccounts() {
    return this.store.loginStore.enterpriseType !== AccountType.NOT_ATTESTED
  }

  /** The customer has pictures of their papers. */
  get hasPictures() {
    return true
  }

  setSelectedCustomer(customer: Customer) {
    this.loads.cancel()
    this.customerInfo = customer
    this.dataAllGroupName = undefined
    this.pictures = {}
    this.error = null
  }

  async comp() {
    const wanted = this.loads.begin()
    this.isShowLoading = true
    const { edition, customerInfo } = this
    const { apis } = edition
    const [, groups, certificates, representativeCertificates] = await Promise.all([
      this.getCustomerInfo(wanted),
      groupsOf(edition, customerInfo.id),
      readCatalogue(apis.certificate),
      readCatalogue(apis.representativeCertificate),
      this.siblings.addresses.ensureAddressData(),
    ])
    if (!wanted()) return
    runInAction(() => {
      this.dataAllGroupName = groups ?? this.dataAllGroupName
      this.dataAllCertificate = certificates ?? this.dataAllCertificate
      this.dataAllRepresentativeCertificate = representativeCertificates ?? this.dataAllRepresentativeCertificate
      this.isShowLoading = false
    })
  }

  private async getCustomerInfo(wanted: () => boolean) {
    const { id } = this.customerInfo
    try {
      const customer = await customerOf(this.edition, id)
      if (wanted())
        runInAction(() => {
          this.customerInfo = customer
          this.error = null
        })
    } catch (error) {
      logError(error, 'Customer')
      if (wanted()) runInAction(() => (this.error = failureText(error)))
    }
  }

  /** The identity pictures, one after the other, once somebody wants to see them. */
  async getAttachmentsImage() {
    const { id: customerId, attachmentImages } = this.customerInfo
    const wanted = () => this.customerInfo.id === customerId
    for (const picture of attachmentImages ?? []) {
      if (!wanted() || this.pictures[picture.id]) continue
      const content = await contentOf(this.edition, picture)
      if (wanted()) runInAction(() => (this.pictures[picture.id] = content))
    }
  }

  /** A picture that can't be shown is neither opened nor saved. */
  failPicture(id: Id) {
    this.pictures[id] = null
  }

  get attachedFiles(): ViewedFile[] {
    const { getFileCustomer, downLoadFileCustomer } = this.edition.apis
    return (this.customerInfo.attachments ?? []).map(({ id, fileName }: StoredFile) => ({
      id,
      fileName,
      linkFile: getFileCustomer(id),
      endPointDownloadUrl: downLoadFileCustomer(id),
    }))
  }

  get identityFiles(): ViewedFile[] {
    return (this.customerInfo.attachmentImages ?? []).map(({ id, fileName }) => ({
      id,
      fileName,
      linkFile: this.edition.apis.viewImageProfileCustomer(id),
    }))
  }

  /** Hands the customer's files to the viewer. */
  viewFile(kind: 'attachment' | 'profile', index: number) {
    return this.siblings.customerFiles.open({
      kind,
      ownerName: this.customerInfo.name ?? '',
      files: kind === 'profile' ? this.identityFiles : this.attachedFiles,
      index,
    })
  }
}
