import { internalEdition } from '@/core/edition'
import { ViewFile_Store } from '@/stores/contract/signing/ViewFile_Store'

export class viewFileStoreInternal extends ViewFile_Store {
  get edition() {
    return internalEdition
  }

  /** Nobody is asked here. */
  async triggerSurveyAfterSignSuccess() {}
}
