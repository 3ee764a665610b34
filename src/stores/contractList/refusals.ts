import { showMessage } from '@/core/alerts'
import { ErrorCode } from '@/core/constants'
import { i18n } from '@/core/i18n'
import type { Refusal } from '@/stores/contractList/types'

/** Tells why the service refused an action. Most refusals mean that the list is out of date. */
export const tellRefusal = ({ code, message }: Refusal, reload: () => void) => {
  switch (code) {
    case ErrorCode.EXPRIED_TIME_DIGITAL_CONTRACT:
      return showMessage(i18n.t('listContract.expriedTime'), reload)
    case ErrorCode.NOT_ENOUGH_DATA:
      return showMessage(i18n.t('listContract.notEnoughData'))
    case ErrorCode.NOT_PERMISSION:
      return showMessage(message)
    default:
      return showMessage(message, reload)
  }
}
