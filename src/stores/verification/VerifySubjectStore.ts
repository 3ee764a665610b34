import { restoreFirstValues } from '@/core/observableStore'
import type { ProfileUpdate } from '@/stores/profile/profile'
import { EditionStore } from '@/stores/shared/EditionStore'
import { firstScreenOf } from '@/stores/signIn/firstScreen'

/** Who has to be proved: the holder of the account, as the profile says or as the verification is to change it. */
export class VerifySubjectStore extends EditionStore {
  /** Whoever gives up after a refusal leaves the screen that opened the verification as well. */
  readonly leavesOpener: boolean = true

  get companyName() {
    return this.siblings.profile.form.name
  }

  get certificateNo() {
    return this.siblings.profile.form.certificateNo
  }

  /** The kind of the identity paper, which says what has to be photographed. */
  get certificateId() {
    return this.siblings.profile.form.certificateId
  }

  /**
   * A verification is about to open: nothing of an earlier one is left in its steps. What was `edited` in the profile
   * goes with it, and is named by its terms.
   */
  start(edited: ProfileUpdate | null) {
    const { profile, terms, chooseMethod, choosePhoto, choosePosition, pickPhotoVerify, videoCall, viewFile } =
      this.siblings
    terms.close()
    for (const step of [terms, chooseMethod, choosePhoto, choosePosition, pickPhotoVerify, videoCall]) {
      restoreFirstValues(step)
    }
    // The camera may have served a signature before.
    viewFile.setCheckSignEkyc(false)
    profile.setDataUnidentifiedObject(edited)
    void terms.getFileProvision()
  }

  /** The wizard has closed: what shows the user goes with it, and the change that it was to bring. */
  close() {
    const { terms, pickPhotoVerify, profile } = this.siblings
    profile.setDataUnidentifiedObject(null)
    terms.close()
    pickPhotoVerify.clearPhotos()
  }

  /** The user has proved who they are: nothing holds them back any more. */
  finish() {
    const { loginStore } = this.store
    loginStore.setVerify(true)
    firstScreenOf(loginStore)
  }
}
