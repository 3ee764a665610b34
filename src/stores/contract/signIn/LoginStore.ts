import type { Store } from '@/core/store'

export class LoginStore {
  enterpriseId = ''

  constructor(readonly store: Store) {}
}
