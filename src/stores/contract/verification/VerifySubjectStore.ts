import type { Store } from '@/core/store'

export class VerifySubjectStore {
  constructor(readonly store: Store) {}
}
