import { VerifySubjectStore } from '@/stores/contract/verification/VerifySubjectStore'

export class verifySubjectStoreInternal extends VerifySubjectStore {
  readonly leavesOpener = false
}
