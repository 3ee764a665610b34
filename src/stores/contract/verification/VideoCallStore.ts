import type { Store } from '@/core/store'

export class VideoCallStore {
  constructor(readonly store: Store) {}
}
