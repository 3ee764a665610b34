import { runInAction } from 'mobx'
import { ask } from '@/core/api/answers'
import { Latest } from '@/core/latest'
import { logError } from '@/platform/monitoring'
import { EditionStore } from '@/stores/shared/EditionStore'

export type EnterpriseInfo = { id?: number; enterpriseType?: number }

export type EnterpriseConfig = {
  /** Signing with the enterprise's hardware module is allowed. */
  enableHsm?: boolean
  isEnableEasyCa?: boolean
}

/** The signed-in user's enterprise: its information and its configuration. */
export class EnterpriseStore extends EditionStore {
  enterpriseInfo: EnterpriseInfo | null = null
  enterpriseConfig: EnterpriseConfig | null = null
  isLoading = false
  /** The enterprise that the records belong to. */
  private ownerId = ''
  private loads = new Latest()

  async fetchEnterpriseData() {
    const { enterpriseId } = this.store.loginStore
    if (!enterpriseId || (this.isLoading && enterpriseId === this.ownerId)) return
    if (enterpriseId !== this.ownerId) {
      this.ownerId = enterpriseId
      this.enterpriseInfo = null
      this.enterpriseConfig = null
    }
    this.isLoading = true
    const wanted = this.loads.begin()
    const { apis } = this.edition
    try {
      const [info, config] = await Promise.all([
        ask<EnterpriseInfo>(apis.enterprises(enterpriseId)),
        ask<EnterpriseConfig>(apis.ENTERPRISE_CONFIG(enterpriseId)),
      ])
      if (!wanted()) return
      runInAction(() => {
        if (info.success) this.enterpriseInfo = info.data ?? null
        if (config.success) this.enterpriseConfig = config.data ?? null
      })
    } catch (error) {
      logError(error, 'Enterprise data')
    } finally {
      if (wanted()) runInAction(() => (this.isLoading = false))
    }
  }

  /** Nothing while another enterprise is signed in than the one that the record belongs to. */
  getEnterpriseInfo() {
    return this.ownerId === this.store.loginStore.enterpriseId ? this.enterpriseInfo : null
  }

  getEnterpriseConfig() {
    return this.ownerId === this.store.loginStore.enterpriseId ? this.enterpriseConfig : null
  }
}
