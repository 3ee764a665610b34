import type { Store } from '@/core/store'

export class SettingScreenStore {
  constructor(readonly store: Store) {}
}
