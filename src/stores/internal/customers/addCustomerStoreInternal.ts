/*
 * Sets the internal edition's rules for the form that adds or changes a customer, on top of what
 * AddCustomer_Store does. Whether the customer is a person decides three things together: the
 * papers that go with them, the pictures that may be added, and whether the tax code is checked
 * early. The pictures share one size limit, so each new one is weighed against those already held.
 */
import type { Id } from '@/core/api/endpoints'
import { CustomerImagesId, CustomerType, MAX_FILE_SIZE } from '@/core/constants'
import { isAttachmentFileType } from '@/core/fileTypes'
import { i18n } from '@/core/i18n'
import { AddCustomer_Store } from '@/stores/customers/AddCustomer_Store'
import type { Field } from '@/stores/customers/checks'
import { isPersonal, type PictureKind, type PicturePlace } from '@/stores/customers/pictures'

const { FONT, BACK, PORTRAIT } = CustomerImagesId
const { INDIVIDUAL_PERSIONAL_CUSTOMER, CERTIFICATE_OF_BISINESS_REGISTRATION } = CustomerType

export class addCustomerStoreInternal extends AddCustomer_Store {
  get isEmailRequired() {
    return true
  }

  get isWholeAddress() {
    return true
  }

  get isTaxCodeRequired() {
    return true
  }

  get canClear() {
    return true
  }

  protected get blank() {
    // The papers are spread last, so they replace what the base form holds in the two certificate
    // fields and a new form starts with papers that fit its customer type.
    const form = super.blank
    return { ...form, ...this.papersOf(form.customerType) }
  }

  get absent(): (Field | 'createdBy')[] {
    return ['customerCode', 'isSmsSend', 'createdBy']
  }

  get sendsContents() {
    return false
  }

  protected get identity(): Field[] {
    return ['customerType', 'taxCode', 'certificateId', 'certificateNo']
  }

  protected papersOf(customerType: Id) {
    return isPersonal(customerType)
      ? { certificateId: INDIVIDUAL_PERSIONAL_CUSTOMER, representativeCertificateId: '' }
      : {
          certificateId: CERTIFICATE_OF_BISINESS_REGISTRATION,
          representativeCertificateId: INDIVIDUAL_PERSIONAL_CUSTOMER,
        }
  }

  /** An enterprise is known by its tax code: what is wrong with it is seen from the first field on. */
  visit(...fields: Field[]) {
    super.visit(...fields, ...(this.isPersonal ? [] : (['taxCode'] as const)))
  }

  /** Only people have pictures here. */
  get picturePlaces(): PicturePlace[] {
    const hint = this.edition.text('addCustomer.pictureHint', { size: 10 })
    const kinds = this.isPersonal ? [FONT, BACK, PORTRAIT] : []
    return kinds.map((kind) => ({ kind, hint, sources: ['library', 'camera'] }))
  }

  /** One limit holds for all pictures together. */
  refusalOf(kind: PictureKind, { name, size }: { name: string; size: number }) {
    // The picture being replaced is left out of the sum, since its old size no longer counts. With
    // 5,000,000 held under another kind, a new one of 5,240,000 just fits and one byte more is
    // refused. Size is checked before type, so a file that fails both gets the size message.
    const others = this.pictureKinds.filter((it) => it !== kind).map((it) => Number(this.images[it].fileSize))
    const total = others.reduce((sum, one) => sum + one, size)
    if (total > MAX_FILE_SIZE) return i18n.t('addCustomer.customerProfileMaxsize')
    return isAttachmentFileType(name) ? undefined : i18n.t('addCustomer.imageErrorType')
  }
}
