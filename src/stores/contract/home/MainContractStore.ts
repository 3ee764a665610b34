import type { Store } from '@/core/store'

export class MainContractStore {
  constructor(readonly store: Store) {}

  /** Stops asking for unread notifications. */
  clearIntervalNotification() {}
}
