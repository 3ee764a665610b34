import type { Store } from '@/core/store'

export class NotificationStore {
  constructor(readonly store: Store) {}
}
