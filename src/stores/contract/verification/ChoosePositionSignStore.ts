import type { Store } from '@/core/store'

export class ChoosePositionSignStore {
  constructor(readonly store: Store) {}
}
