import { ViewFile_Store } from '@/stores/contract/signing/ViewFile_Store'

export class viewFileStoreInternal extends ViewFile_Store {
  /** Nobody is asked here. */
  async triggerSurveyAfterSignSuccess() {}
}
