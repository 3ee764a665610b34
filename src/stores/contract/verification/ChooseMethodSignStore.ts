import type { Store } from '@/core/store'

export class ChooseMethodSignStore {
  constructor(readonly store: Store) {}
}
