import type { Store } from '@/core/store'

export class NotificationStoreInternal {
  constructor(readonly store: Store) {}
}
