import type { Store } from '@/core/store'

export class StepOneStore {
  constructor(readonly store: Store) {}
}
