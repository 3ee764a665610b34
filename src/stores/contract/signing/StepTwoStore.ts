import type { Store } from '@/core/store'

export class StepTwoStore {
  /** The picture of the signature that the chosen method brings. */
  imageFromServer = ''

  constructor(readonly store: Store) {}

  setImageFromServer(image: string) {
    this.imageFromServer = image
  }
}
