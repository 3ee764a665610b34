import type { Field } from '@/stores/customers/checks'
import { EditProfile_Store } from '@/stores/profile/EditProfile_Store'

export class editProfileStoreInternal extends EditProfile_Store {
  /** Here only a certificate proves who somebody is. */
  get canUseEkyc() {
    return false
  }

  get canClear() {
    return true
  }

  protected get identity(): Field[] {
    return [...super.identity, 'taxCode']
  }

  /** This host takes the whole record back. */
  transformPostData() {
    return { ...this.dataProfile, certificateId: this.form.certificateId, ...super.transformPostData() }
  }
}
