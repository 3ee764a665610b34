import { SOURCE, type Source } from '@/stores/contract/signing/look/look'
import { StepTwoStore } from '@/stores/contract/signing/StepTwoStore'

/** The look of a signature in the internal edition, whose users choose freely and can change its letters. */
export class stepTwoStoreInternal extends StepTwoStore {
  letters = { isBold: false, isItalic: false }
  longestText = 50

  get offeredSources(): Source[] {
    const registered = this.siblings.stepOne.base64Image ? [SOURCE.REGISTERED] : []
    return [SOURCE.SYSTEM, ...registered, SOURCE.UPLOADED, SOURCE.DRAWN]
  }

  /** It is kept with the look. */
  get email() {
    return this.dataSignInfoConfig?.emailDetail ?? undefined
  }

  protected chooseFirstSource() {
    const hasPicture = this.offeredSources.includes(SOURCE.REGISTERED)
    this.set({ indexOfActiveTab: hasPicture ? SOURCE.REGISTERED : SOURCE.SYSTEM })
  }
}
