import type { Store } from '@/core/store'

export class ChoosePhotoSignStore {
  constructor(readonly store: Store) {}
}
