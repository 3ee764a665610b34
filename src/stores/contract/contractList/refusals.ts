import { showMessage } from '@/core/alerts'
import { ErrorCode } from '@/core/constants'
import { i18n } from '@/core/i18n'
import type { RowActions } from '@/stores/contract/contractList/RowActions'
import type { Refusal } from '@/stores/contract/contractList/types'

/** Somebody else has changed the contract, or the user may no longer see it. */
const CHANGED_MEANWHILE = '0x002200'

/** Tells why the service refused an action. Most refusals mean that the list is out of date. */
export const tellRefusal = (list: RowActions, refusal: Refusal) => {
  const { code, message } = refusal
  const reload = () => void list.onRefreshError()
  switch (code) {
    case ErrorCode.EXPRIED_TIME_DIGITAL_CONTRACT:
      return list.setIsExpriedTimeDigitalContract(true)
    case ErrorCode.NOT_ENOUGH_DATA:
      return showMessage(i18n.t('listContract.notEnoughData'))
    case ErrorCode.NOT_PERMISSION:
      return showMessage(message)
    case ErrorCode.NEED_DELETE_CHILD_FIRST:
      return showMessage(i18n.t('listContract.needDeleteChildFirst'), reload)
    case CHANGED_MEANWHILE:
      list.closeActions()
      setTimeout(() => showMessage(message, reload), 500)
      return
    default:
      return showMessage(message, reload)
  }
}
