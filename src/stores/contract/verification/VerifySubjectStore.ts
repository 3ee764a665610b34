import type { Id } from '@/core/api/endpoints'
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
}
