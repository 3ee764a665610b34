import { DefaultStatistics, ListContractType as List, StatisticsFilter } from '@/core/constants'

export type Count = { status: number; amount?: number | null }
export type Share = { status: number; amount: number; percent: string }

/** The charts of the statistics tab: what they count, and the list that holds it. */
export const CHARTS = {
  2: { titleTx: 'contractType.approval', list: List.PENDING_CONTRACT },
  3: { titleTx: 'contractType.initial', list: List.APPROVAL_WAITING_CONTRACT },
  1: { titleTx: 'contractType.myCreated', list: List.MY_CREATED_CONTRACT },
  8: { titleTx: 'mainContract.myAuthorization', list: List.MY_CREATED_CONTRACT },
  4: { titleTx: 'contractType.stamped', list: List.STAMP_CONTRACT },
  5: { titleTx: 'contractType.receivedFromPartner', list: List.RECEIVED_FROM_PARTNER_CONTRACT },
} satisfies Record<number, { titleTx: string; list: number }>

export type ChartType = keyof typeof CHARTS

/** Each status of the chart once, in its order, with its part of the whole. */
export const sharesOf = (type: ChartType, counts: readonly Count[]): Share[] => {
  const told = counts.filter(({ status }) => StatisticsFilter[type].includes(status))
  const amounts = DefaultStatistics[type].map(({ status }) => ({
    status,
    amount: told.find((it) => it.status === status)?.amount ?? 0,
  }))
  const total = amounts.reduce((sum, { amount }) => sum + amount, 0)
  return amounts.map((it) => ({ ...it, percent: total ? ((it.amount / total) * 100).toFixed(1) : '0.0' }))
}

/**
 * How the number of a list's documents is written: "07", "10", "999+". No screen shows it so: a change here is seen
 * nowhere. The counts on screen are written by `core/format`.
 * @public
 */
export const convertNumber = (count?: number | null) => {
  if (!count) return 0
  return count < 1000 ? String(count).padStart(2, '0') : '999+'
}

/** A slice's label: "33,3%". One that is too thin for it has none. */
export const percentLabel = (percent: string) => {
  const value = Number(percent)
  return value >= 3 ? `${String(value).replace('.', ',')}%` : ''
}

const PARTNER_STOPPED = 5

/** The list names the status of a stopped document of a partner otherwise. */
export const statusInList = (type: ChartType, status: number) =>
  Number(type) === 5 && status === PARTNER_STOPPED ? 0 : status
