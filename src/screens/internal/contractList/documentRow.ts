import { convertInternalStatusText, getInternalStatusColor } from '@/core/statusWordsInternal'
import type { Contract } from '@/stores/contractList/types'

export type DocumentRow = {
  item: Contract
  listType: number
  hasMenu: boolean
  onPressItem: (contract: Contract) => void
  onPressMenu: (contract: Contract) => void
}

/** What a badge needs to tell a document's status. */
export const statusOf = ({ status, cStatus, isSetSignFlow }: Contract, listType: number) => {
  const statusText = convertInternalStatusText(status, { listType, cStatus, isSetSignFlow })
  return { statusText, colors: getInternalStatusColor(statusText) }
}
