/*
 * Fixes leavesOpener to false and leaves everything else as inherited.
 */
import { VerifySubjectStore } from '@/stores/verification/VerifySubjectStore'

export class verifySubjectStoreInternal extends VerifySubjectStore {
  readonly leavesOpener = false
}
