import { AppColors } from '@/core/constants/colors'
import { i18n } from '@/core/i18n'

/**
 * The internal edition's document statistics, by the tab's number: 1 created, 2 to approve, 3 to initial, 4 to stamp,
 * 5 received from partners, 8 by authorisation.
 */

type StatisticCount = { amount: number; status: number }
type StatisticLegend = Record<number, { label: () => string; color: string }>

const OWN = [1, 2, 3, 4, 5]
const STEP = [1, 2, 3, 4]

/** The statuses that a chart keeps of the service's answer. */
export const StatisticsFilter: Record<number, readonly number[]> = {
  1: OWN,
  8: OWN,
  2: STEP,
  3: STEP,
  4: STEP,
  5: [2, 3, 4, 5, 6],
}

const zeros = (...statuses: number[]): readonly StatisticCount[] => statuses.map((status) => ({ amount: 0, status }))

/** What a chart shows until the answer comes, in the chart's order. */
export const DefaultStatistics: Record<number, readonly StatisticCount[]> = {
  1: zeros(2, 4, 3, 5, 1),
  8: zeros(2, 4, 3, 5, 1),
  2: zeros(2, 4, 3, 1),
  3: zeros(2, 4, 3, 1),
  4: zeros(2, 4, 3, 1),
  5: zeros(2, 4, 3, 5, 6),
}

const {
  COLOR_39CEF3: blue,
  COLOR_9AD960: green,
  primaryColor: red,
  COLOR_FF5D21: orange,
  color_667085: grey,
} = AppColors

const entry = (key: string, color: string) => ({ label: () => i18n.t(key), color })

const stopped = entry('listContract.stopProcessing', orange)
const refused = entry('progressContract.denied2', red)

const own: StatisticLegend = {
  1: entry('listContract.draft', grey),
  2: entry('listContract.processing', blue),
  3: refused,
  4: entry('listContract.completedInternal', green),
  5: entry('home.cancelled', orange),
}

const legends: Record<number, StatisticLegend> = {
  1: own,
  8: own,
  2: {
    1: stopped,
    2: entry('listContract.waitingSignatureInternal', blue),
    3: refused,
    4: entry('listContract.completedSignatureInternal', green),
  },
  3: {
    1: stopped,
    2: entry('listContract.waitingInitial', blue),
    3: refused,
    4: entry('listContract.completedInitial', green),
  },
  4: {
    1: stopped,
    2: entry('home.stamping', blue),
    3: entry('home.refuseToStamp', red),
    4: entry('home.stamped', green),
  },
  5: {
    2: entry('listContract.processing', blue),
    3: entry('progressContract.denied', red),
    4: entry('listContract.completedSignatureInternal', green),
    5: stopped,
    6: entry('progressContract.waitForSigningFlowSetup', grey),
  },
}

/** Words and colours of a chart's statuses. */
export const statisticStatus = (statisticType: number): StatisticLegend => legends[statisticType] ?? {}
