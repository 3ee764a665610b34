import type { Store } from '@/core/store'

export class ConfirmModalStore {
  constructor(readonly store: Store) {}
}
