import { internalEdition } from '@/core/edition'
import type { Store } from '@/core/store'
import {
  lockQuestionInternal,
  lockUrlOf,
  type Mode,
} from '@/stores/internal/signingMethods/signingMethodConstantsInternal'
import { SigningMethodPage } from '@/stores/signingMethods/SigningMethodPage'
import type { SigningMethod } from '@/stores/signingMethods/types'

const NOT_HERE = ['detailSigningMethod.autoSync', 'detailSigningMethod.pin']

export type PageOptions = {
  /** Without it the method can't be locked. */
  mode?: Mode
  isToLookAt?: boolean
  /** The method reads otherwise now in the list that it was opened from. */
  onChange?: () => unknown
}

/** One signing method, in a sheet over the list that it stands in. */
export class SigningMethodPageInternal extends SigningMethodPage {
  constructor(
    store: Store,
    item: SigningMethod,
    private readonly options: PageOptions = {},
  ) {
    super(store, item, options.isToLookAt, internalEdition)
  }

  get offers() {
    const isOpen = !this.isToLookAt
    return {
      managers: this.options.mode === 'enterprise',
      picture: this.isEditable,
      deletion: false,
      buttons: isOpen,
      lock: !!this.options.mode && !this.isLockedForGood,
    }
  }

  get rows() {
    return super.rows.filter(({ tx }) => !NOT_HERE.includes(tx))
  }

  get lockQuestion() {
    return lockQuestionInternal(this.isLocked)
  }

  async onConfirmChangeLockStatus() {
    await super.onConfirmChangeLockStatus()
    this.options.onChange?.()
  }

  async cloudCaDeleteExtension() {
    await super.cloudCaDeleteExtension()
    this.options.onChange?.()
  }

  protected get lockUrl() {
    return lockUrlOf(this.options.mode)
  }
}
