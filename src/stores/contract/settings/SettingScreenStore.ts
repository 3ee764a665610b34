import type { Store } from '@/core/store'

export class SettingScreenStore {
  isEnableBiometric = false

  constructor(readonly store: Store) {}

  setIsEnableBiometric(isEnabled: boolean) {
    this.isEnableBiometric = isEnabled
  }
}
