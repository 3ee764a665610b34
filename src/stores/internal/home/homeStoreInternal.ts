import { runInAction } from 'mobx'
import { ask, answered, failureText } from '@/core/api/answers'
import { AuthApisInternal } from '@/core/api/endpoints'
import { ENT_TYPE, USER_TYPE } from '@/core/constants'
import { Latest } from '@/core/latest'
import type { Packages } from '@/stores/home/quota'
import {
  CHARTS,
  type ChartType,
  type Count,
  sharesOf,
  type Share,
  statusInList,
} from '@/stores/internal/home/statistics'
import { EditionStore } from '@/stores/shared/EditionStore'

/** The user's own documents whose signing flow somebody else sets up. */
const OF_OTHERS = 8

type Answer = { statisticDocumentUsers?: Count[] | null }

/** The statistics tab: what is left of the enterprise's packages, and the user's documents by status. */
export class homeStoreInternal extends EditionStore {
  dashboard?: Packages = undefined
  chart: ChartType = 2
  statisticData: Share[] = []
  /** Why the documents could not be counted. */
  chartError?: string = undefined
  isLoading = false
  private readonly loads = new Latest()
  private readonly charts = new Latest()

  /** Staff of the service's own enterprise see the same four; others what they have. */
  get chartTypes(): ChartType[] {
    const { loginStore, mainContractStoreInternal } = this.store
    const { access } = mainContractStoreInternal
    if (loginStore.enterpriseType === ENT_TYPE.INTERNAL) return [2, 3, 1, 4]
    const offered: [ChartType, boolean][] = [
      [2, true],
      [3, true],
      [1, access.isShowListContractCreate && !!loginStore.isBuyContract],
      [8, access.isShowMyAuthorizationDocument],
      [4, access.isShowStamp],
      [5, access.isShowListContractFromPartner],
    ]
    return offered.flatMap(([type, isOffered]) => (isOffered ? type : []))
  }

  /** Those who look after the enterprise see what is left of its packages. */
  get isShowFigures() {
    const { userType, enterpriseType, isBuyContract } = this.store.loginStore
    const administers = userType === USER_TYPE.INTERNAL_ADMIN || userType === USER_TYPE.ADMIN_CUSTOMER
    return administers && (enterpriseType !== ENT_TYPE.OTHER || !!isBuyContract)
  }

  /** The tab comes to the front. */
  async comp() {
    const wanted = this.loads.begin()
    this.isLoading = true
    try {
      await Promise.all([this.getDashBoard(wanted), this.getStatistic(this.chartTypes[0])])
    } finally {
      if (wanted()) runInAction(() => (this.isLoading = false))
    }
  }

  private async getDashBoard(wanted: () => boolean) {
    this.dashboard = undefined
    const packages = await this.store.mainContractStoreInternal.getEnterpriseByService()
    if (wanted()) runInAction(() => (this.dashboard = packages))
  }

  async getStatistic(type: ChartType) {
    const wanted = this.charts.begin()
    this.chart = type
    this.statisticData = []
    this.chartError = undefined
    const body = { statisticType: Number(type) }
    const request = ask<Answer>(AuthApisInternal.getStatistic, { body })
    try {
      const counted = await answered(request)
      if (wanted()) runInAction(() => (this.statisticData = sharesOf(type, counted?.statisticDocumentUsers ?? [])))
    } catch (error) {
      if (wanted()) runInAction(() => (this.chartError = failureText(error)))
    }
  }

  /** Shows in the list what the chart has counted: one status, or all. */
  openList(status?: number) {
    const { listContractStoreInternal: documents } = this.store
    documents.setClearInputSearch()
    documents.setIsMyAuthorizationDocument(this.chart === OF_OTHERS)
    void documents.comp(status === undefined ? null : statusInList(this.chart, status), CHARTS[this.chart].list)
  }
}
