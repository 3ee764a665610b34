import type { Store } from '@/core/store'

export class LoginStore {
  constructor(readonly store: Store) {}
}
