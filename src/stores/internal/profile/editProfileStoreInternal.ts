import { nothingAsNull } from '@/core/nulls'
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

  /** This host takes no change of what it knows the holder by. */
  get fixed(): Field[] {
    return ['customerType', 'certificateId', 'certificateNo', 'taxCode']
  }

  get showsTaxCode() {
    return !this.isPersonal
  }

  /** What nobody can correct keeps nobody from going on. */
  get checks() {
    const [{ certificateId, certificateNo, taxCode, ...subject }, contact] = super.checks
    return [subject, contact]
  }

  /** The whole record goes back. */
  transformPostData() {
    const { certificateNo, taxCode, ...changes } = super.transformPostData()
    return { ...nothingAsNull(this.dataProfile ?? {}), ...changes }
  }
}
