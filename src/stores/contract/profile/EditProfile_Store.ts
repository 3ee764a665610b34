import type { Store } from '@/core/store'

export class EditProfile_Store {
  constructor(readonly store: Store) {}
}
