/*
 * Loads six counters in one request and publishes them in a single action. Each load takes a token
 * from `loads`, and only while that token is still wanted may it touch the counters or end the
 * loading state.
 */
import { runInAction } from 'mobx'
import { ApiRequest } from '@/core/api/client'
import { AuthApis } from '@/core/api/endpoints'
import { Latest } from '@/core/latest'
import type { Store } from '@/core/store'
import { logError } from '@/platform/monitoring'

/**
 * Each name is both a key of the reply and a field of the class, so a rename has to be made in
 * both.
 */
const COUNTERS = [
  'draftContractUserCreated',
  'processingSignContract',
  'processingSignApproveContract',
  'processingSignInitialContract',
  'waitApproveContract',
  'staticDocumentNegotiate',
] as const

/** Counts the contracts that wait for the user. */
export class StatisticalStore {
  draftContractUserCreated = 0
  processingSignContract = 0
  processingSignApproveContract = 0
  processingSignInitialContract = 0
  waitApproveContract = 0
  staticDocumentNegotiate = 0
  isShowLoading = false
  private readonly loads = new Latest()

  constructor(readonly store: Store) {}

  async getUserDashboard() {
    const wanted = this.loads.begin()
    this.isShowLoading = true
    try {
      const reply = await ApiRequest<Record<string, number | null>>(
        AuthApis.getUserDashboard(undefined, undefined, true),
      )
      if (!wanted()) return
      runInAction(() => {
        // A refused reply leaves the old counts standing; in an accepted one, a counter that is
        // null or absent becomes 0.
        if (reply.success && reply.data) for (const name of COUNTERS) this[name] = reply.data[name] ?? 0
      })
    } catch (error) {
      logError(error, 'statistics')
    } finally {
      // An overtaken load must not hide the indicator that the newer one still needs.
      if (wanted()) runInAction(() => (this.isShowLoading = false))
    }
  }
}
