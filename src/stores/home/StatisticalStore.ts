/*
 * Fetches the user's contract counts in one request and copies those listed in COUNTERS into the
 * fields of the same name, while isShowLoading is on.
 */
import { runInAction } from 'mobx'
import { ask, ifKnown } from '@/core/api/answers'
import { AuthApis } from '@/core/api/endpoints'
import { Latest } from '@/core/latest'
import type { Store } from '@/core/store'

/**
 * Each name is both a field of the answer and a field of the class.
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
    const url = AuthApis.getUserDashboard(undefined, undefined, true)
    const counts = await ifKnown(ask<Record<string, number | null>>(url))
    if (!wanted()) return
    runInAction(() => {
      // Without an answer the former counts stay; within one, a null or absent field becomes 0.
      if (counts) for (const name of COUNTERS) this[name] = counts[name] ?? 0
      this.isShowLoading = false
    })
  }
}
