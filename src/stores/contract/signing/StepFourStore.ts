import type { Store } from '@/core/store'

export class StepFourStore {
  constructor(readonly store: Store) {}
}
