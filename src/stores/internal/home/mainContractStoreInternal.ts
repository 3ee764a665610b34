import type { Store } from '@/core/store'

export class mainContractStoreInternal {
  constructor(readonly store: Store) {}

  /** Stops asking for unread notifications. */
  clearIntervalNotification() {}
}
