import type { Store } from '@/core/store'

export class VerifySubjectStore {
  /** The user comes from the forced change of an expired password. */
  isFromChangePass = false

  constructor(readonly store: Store) {}

  setFromChangePass(isFromChangePass: boolean) {
    this.isFromChangePass = isFromChangePass
  }
}
