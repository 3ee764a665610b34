import { runInAction } from 'mobx'
import { answered } from '@/core/api/answers'
import { ApiRequest } from '@/core/api/client'
import type { Id } from '@/core/api/endpoints'
import { Latest } from '@/core/latest'
import { wait } from '@/core/wait'
import { logError } from '@/platform/monitoring'
import { type Field, isFixed } from '@/stores/contract/customers/checks'
import type { CustomerForm } from '@/stores/contract/customers/form'
import { SubjectForm } from '@/stores/contract/customers/SubjectForm'
import type { ViewedFile } from '@/stores/contract/customers/ViewFileCustomer_Store'
import {
  canBePhotographed,
  formOfProfile,
  type Profile,
  profileChecks,
  profileUpdate,
  type ProfileUpdate,
  showsTaxCode,
} from '@/stores/contract/profile/profile'

const TYPING_PAUSE = 500
const TAX_CODE_TAKEN = '0x00117'

/**
 * The signed-in user's own profile, as it is shown and as it is edited. It is never saved by itself: what was edited goes
 * along with a verification of the user's identity.
 */
export class EditProfile_Store extends SubjectForm {
  /** As the service sent it; null while it is not known. */
  dataProfile: Profile | null = null
  /** What the verification under way is to change; null when it only verifies. */
  dataUnidentifiedObject: ProfileUpdate | null = null
  /** Somebody else has the tax code in the form. */
  isTaxCodeTaken = false
  readonly taxCodeChecks = new Latest()

  /** What the profile says, whatever is being edited. */
  get shown() {
    return this.dataProfile && formOfProfile(this.dataProfile)
  }

  get isEmailRequired() {
    return true
  }

  get checks() {
    return profileChecks(this.form, this.dataCustomerType, this.papers)
  }

  get showsTaxCode() {
    return showsTaxCode(this.form, this.stored)
  }

  /** Only people can prove who they are by photographs, and only by some papers. */
  get canUseEkyc() {
    return this.isPersonal && canBePhotographed(this.form.certificateId)
  }

  errorOf(field: Field) {
    if (field === 'taxCode' && this.isTaxCodeTaken) return 'addCustomer.taxCodeDuplicateError'
    return super.errorOf(field)
  }

  /** The paper is what the identity is verified by: only a kind that is missing can be chosen. */
  canEdit(field: Field) {
    if (field === 'certificateNo' || field === 'customerType') return false
    return field !== 'certificateId' || !isFixed(field, this.form, this.stored, this.papers)
  }

  /** The profile opens. */
  comp() {
    this.dataProfile = null
    return this.initEditProfile()
  }

  private async getEnterpriseInfo(wanted: () => boolean) {
    const { enterpriseId } = this.store.loginStore
    const profile = await answered(ApiRequest<Profile>(this.edition.apis.enterprises(enterpriseId)))
    if (wanted()) this.setdataProfile(profile)
  }

  /** Takes the record that was loaded. */
  setdataProfile(profile: Profile) {
    this.dataProfile = profile
    this.dropChanges()
  }

  /** The editor opens. */
  async initEditProfile() {
    this.isTaxCodeTaken = false
    await this.begin(async (wanted) => {
      if (this.dataProfile) this.dropChanges()
      else await this.getEnterpriseInfo(wanted)
    })
  }

  /** The form says what the profile says. */
  dropChanges() {
    if (this.dataProfile) this.form = this.stored = formOfProfile(this.dataProfile)
  }

  change(changes: Partial<CustomerForm>) {
    const { taxCode } = this.form
    super.change(changes)
    if (this.form.taxCode !== taxCode) void this.filterTaxcode()
  }

  /** Asks whether somebody else has the tax code, once the user stops typing. */
  private async filterTaxcode() {
    const wanted = this.taxCodeChecks.begin()
    this.isTaxCodeTaken = false
    const { taxCode: filter, customerType: type } = this.form
    if (!filter || !type) return
    await wait(TYPING_PAUSE)
    if (!wanted()) return
    const url = `${this.edition.apis.filterUser}/common/auto-complete/customer-certificate`
    const reply = await ApiRequest(url, 'GET', null, null, undefined, true, null, { filter, type }).catch(logError)
    if (wanted()) runInAction(() => (this.isTaxCodeTaken = reply?.success === false && reply.code === TAX_CODE_TAKEN))
  }

  async setIsNewAddress(isNewAddress: boolean) {
    await super.setIsNewAddress(isNewAddress)
    // What the new scheme asks for is seen at once.
    if (isNewAddress) this.visit(...(Object.keys(this.checks[1]) as Field[]))
  }

  transformPostData(): ProfileUpdate {
    return profileUpdate(this.form, this.dataProfile, this.store.loginStore)
  }

  /** Hands what was edited to the verification that is about to open. */
  getFileProvision() {
    this.siblings.verifySubject.start(this.transformPostData())
  }

  /** With null, the next verification changes nothing. */
  setDataUnidentifiedObject(update: ProfileUpdate | null) {
    this.dataUnidentifiedObject = update
  }

  /** The papers that belong to the profile. */
  get attachments(): ViewedFile[] {
    return (this.dataProfile?.attachments ?? []).map(({ id, fileName }) => ({
      id,
      fileName,
      linkFile: this.edition.apis.viewFileTDK(id as Id),
    }))
  }

  viewFile(index: number) {
    const { attachments: files, dataProfile } = this
    return this.siblings.customerFiles.open({ kind: 'attachment', ownerName: dataProfile?.name ?? '', files, index })
  }

  end() {
    this.taxCodeChecks.cancel()
  }
}
