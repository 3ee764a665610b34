import { type SavedLook, SOURCE, type Source } from '@/stores/signing/look/look'
import { StepTwoStore } from '@/stores/signing/StepTwoStore'

/** The look of a signature in the internal edition, whose users choose freely and can change its letters. */
export class stepTwoStoreInternal extends StepTwoStore {
  letters = { isBold: false, isItalic: false }
  fontSizeTextSign = 14
  longestText = 50

  get offeredSources(): Source[] {
    const registered = this.siblings.stepOne.base64Image ? [SOURCE.REGISTERED] : []
    return [SOURCE.SYSTEM, ...registered, SOURCE.UPLOADED, SOURCE.DRAWN]
  }

  /** It is kept with the look. */
  get email() {
    return this.dataSignInfoConfig?.emailDetail ?? undefined
  }

  /** A line that was kept without its text is left out. */
  protected readLook(saved: SavedLook) {
    const { position, positionDetail, address, addressDetail } = saved
    return { ...saved, position: positionDetail ? position : false, address: addressDetail ? address : false }
  }

  protected chooseFirstSource() {
    const hasPicture = this.offeredSources.includes(SOURCE.REGISTERED)
    this.set({ indexOfActiveTab: hasPicture ? SOURCE.REGISTERED : SOURCE.SYSTEM })
  }
}
