import { ask, answered } from '@/core/api/answers'
import type { Id } from '@/core/api/endpoints'
import { type Field, fixedFields } from '@/stores/customers/checks'
import { SubjectForm } from '@/stores/customers/SubjectForm'
import type { ViewedFile } from '@/stores/customers/ViewFileCustomer_Store'
import {
  formOfProfile,
  type Profile,
  profileChecks,
  profileUpdate,
  type ProfileUpdate,
  showsTaxCode,
} from '@/stores/profile/profile'
import { canBePhotographed } from '@/stores/shared/IdentityPhotos'

/**
 * The signed-in user's own profile, as it is shown and as it is edited. It is never saved by itself: what was edited
 * goes along with a verification of the user's identity.
 */
export class EditProfile_Store extends SubjectForm {
  /** As the service sent it; null while it is not known. */
  dataProfile: Profile | null = null
  /** What the verification under way is to change; null when it only verifies. */
  dataUnidentifiedObject: ProfileUpdate | null = null

  /** What the profile says, whatever is being edited. */
  get shown() {
    return this.dataProfile && formOfProfile(this.dataProfile)
  }

  get isEmailRequired() {
    return true
  }

  get checks() {
    return profileChecks(this.form, this.circumstances)
  }

  get showsTaxCode() {
    return showsTaxCode(this.form, this.stored)
  }

  /** Only people can prove who they are by photographs, and only by some papers. */
  get canUseEkyc() {
    return this.isPersonal && canBePhotographed(this.form.certificateId)
  }

  /**
   * What the identity is verified by stays as it is. Only what is missing, or could never be accepted, can be filled
   * in.
   */
  get fixed(): Field[] {
    const { form, stored, circumstances } = this
    const identity = fixedFields(['certificateId', 'certificateNo'], form, stored, profileChecks(stored, circumstances))
    return ['customerType', ...identity]
  }

  /** The profile opens. */
  comp() {
    return this.begin(this.getEnterpriseInfo)
  }

  private async getEnterpriseInfo(wanted: () => boolean) {
    const { enterpriseId } = this.store.loginStore
    const profile = await answered(ask<Profile>(this.edition.apis.enterprises(enterpriseId)))
    if (!profile) throw new Error(this.edition.text('errors.errorAll'))
    if (wanted()) this.setdataProfile(profile)
  }

  /** Takes the record that was loaded. */
  setdataProfile(profile: Profile) {
    this.dataProfile = profile
    this.dropChanges()
  }

  /** The editor opens, on the profile that was shown before. */
  async initEditProfile() {
    if (!this.dataProfile) return this.comp()
    const wanted = this.startOver(['dataProfile'])
    this.dropChanges()
    if (this.lacksCatalogue) await this.loadCatalogues(wanted)
  }

  /** The form says what the profile says. */
  dropChanges() {
    if (this.dataProfile) this.form = this.stored = formOfProfile(this.dataProfile)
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
    return (this.dataProfile?.attachments ?? []).filter(Boolean).map(({ id, fileName }) => ({
      id,
      fileName,
      linkFile: this.edition.apis.viewFileTDK(id as Id),
    }))
  }

  viewFile(index: number) {
    const { attachments: files, dataProfile } = this
    return this.siblings.customerFiles.open({ kind: 'attachment', ownerName: dataProfile?.name ?? '', files, index })
  }
}
