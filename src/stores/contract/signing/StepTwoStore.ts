import type { Store } from '@/core/store'

export class StepTwoStore {
  constructor(readonly store: Store) {}
}
