import type { Id } from '@/core/api/endpoints'
import { restoreFirstValues } from '@/core/observableStore'
import type { ProfileUpdate } from '@/stores/contract/profile/profile'
import { firstScreenOf } from '@/stores/contract/signIn/firstScreen'
import { EditionStore } from '@/stores/shared/EditionStore'

export class VerifySubjectStore extends EditionStore {
  /** The user comes from the forced change of an expired password. */
  isFromChangePass = false
  /** The kind of the user's identity paper, which says what has to be photographed. */
  certificateId: Id | '' = ''

  setFromChangePass(isFromChangePass: boolean) {
    this.isFromChangePass = isFromChangePass
  }

  setCertificateId(kind?: Id | null) {
    this.certificateId = kind ?? ''
  }

  /**
   * A verification is about to open: nothing of an earlier one is left in its steps. What was `edited` in the profile goes
   * with it, and is named by its terms.
   */
  start(edited: ProfileUpdate | null) {
    const { profile, terms, chooseMethod, choosePhoto, choosePosition, pickPhotoVerify, videoCall } = this.siblings
    terms.close()
    for (const step of [terms, chooseMethod, choosePhoto, choosePosition, pickPhotoVerify, videoCall]) {
      restoreFirstValues(step, this.store)
    }
    profile.setDataUnidentifiedObject(edited)
    void terms.getFileProvision()
  }

  /** The user has proved who they are: nothing holds them back any more. */
  finish() {
    const { loginStore } = this.store
    this.isFromChangePass = false
    loginStore.setVerify(true)
    firstScreenOf(loginStore)
  }
}
