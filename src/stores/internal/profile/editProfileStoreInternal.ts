import type { Field } from '@/stores/contract/customers/checks'
import { EditProfile_Store } from '@/stores/contract/profile/EditProfile_Store'

export class editProfileStoreInternal extends EditProfile_Store {
  /** Here only a certificate proves who somebody is. */
  get canUseEkyc() {
    return false
  }

  get canClear() {
    return true
  }

  /** What the profile is known by stays as it is. */
  get fixed(): Field[] {
    return ['customerType', 'certificateId', 'certificateNo', 'taxCode']
  }

  /** This host takes the whole record back, and keeps the numbers that it has. */
  transformPostData() {
    const { taxCode = '', certificateNo = '' } = this.dataProfile ?? {}
    return {
      ...this.dataProfile,
      ...super.transformPostData(),
      taxCode: taxCode ?? '',
      certificateNo: certificateNo ?? '',
    }
  }
}
