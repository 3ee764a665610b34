import type { Store } from '@/core/store'

export class SignEkycStore {
  constructor(readonly store: Store) {}
}
