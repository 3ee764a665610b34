import { CONFIGS } from '@/core/config'
import { storage } from '@/core/storage'
import type { Store } from '@/core/store'

export class SettingScreenStore {
  isEnableBiometric = false
  /** Asks the settings screen to lead to the sign-in. */
  navigateLogin = false

  constructor(readonly store: Store) {}

  setIsEnableBiometric(isEnabled: boolean) {
    this.isEnableBiometric = isEnabled
  }

  /** Ends the session on this phone. What signs the user in by fingerprint stays. */
  logOut({ shouldNavigateLogin = true } = {}) {
    void this.store.detailContractStore.resetCache()
    this.store.mainStore.clearIntervalNotification()
    this.navigateLogin = shouldNavigateLogin
    this.isEnableBiometric = false
    void storage.remove(CONFIGS.QUILLON_TOKEN_KEY)
  }
}
