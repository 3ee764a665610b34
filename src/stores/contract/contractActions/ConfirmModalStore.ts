import type { Store } from '@/core/store'

export class ConfirmModalStore {
  constructor(readonly store: Store) {}

  isVisible = false

  closeModal() {
    this.isVisible = false
  }
}
