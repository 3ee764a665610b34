import type { Store } from '@/core/store'

type MigrationInfo = { enabled?: boolean; force?: boolean; message?: string; androidUrl?: string }

export class LoginStore {
  enterpriseId = ''
  userId = ''
  versionApp = ''
  releaseVersion = ''
  migrationInfo: MigrationInfo | null = null
  lastChangePassword = ''
  language?: string
  currentScreen = 'login'

  constructor(readonly store: Store) {}

  async getCommonAppParam() {}

  async getCommonAppParamKeyGG() {}

  async getNumberOfContractCache() {}

  async getReleaseVersion() {}

  async getMigrationInfo() {}

  setCurrentScreen(screen: string) {
    this.currentScreen = screen
  }
}
