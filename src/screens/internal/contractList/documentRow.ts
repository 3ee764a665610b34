import { ListContractType } from '@/core/constants'
import { translate } from '@/core/i18n'
import { convertInternalStatusText, getInternalStatusColor } from '@/core/statusWordsInternal'
import type { Contract } from '@/stores/contractList/types'

export type DocumentRow = {
  item: Contract
  listType: number
  hasMenu: boolean
  onPressItem: (contract: Contract) => void
  onPressMenu: (contract: Contract) => void
}

/** Who has sent the document. Among those received the line stays where nobody is named. */
export const senderOf = ({ createdUser, senderName }: Contract, listType: number) => {
  const sender = createdUser || senderName
  const hasLine = sender || listType === ListContractType.MY_RECEIVED_CONTRACT
  return hasLine ? translate('listContract.forwardBy') + (sender ?? '') : ''
}

/** What a badge needs to tell a document's status. */
export const statusOf = ({ status, cStatus, isSetSignFlow }: Contract, listType: number) => {
  const statusText = convertInternalStatusText(status, { listType, cStatus, isSetSignFlow })
  return { statusText, colors: getInternalStatusColor(statusText) }
}
