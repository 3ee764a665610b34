import { showMessage } from '@/core/alerts'
import { ErrorCode } from '@/core/constants'
import type { Edition } from '@/core/edition'
import type { Refusal } from '@/stores/contractList/types'

const { EXPRIED_TIME_DIGITAL_CONTRACT, NEED_DELETE_CHILD_FIRST, NOT_ENOUGH_DATA, NOT_PERMISSION, SILENT } = ErrorCode

/** For these the service's own words are not shown. */
const WORDS: Record<string, string | undefined> = {
  [EXPRIED_TIME_DIGITAL_CONTRACT]: 'listContract.expriedTime',
  [NEED_DELETE_CHILD_FIRST]: 'listContract.needDeleteChildFirst',
  [NOT_ENOUGH_DATA]: 'listContract.notEnoughData',
}

/** Refusals that a list tells, also when the action has begun elsewhere. */
export const TOLD_BY_LIST: string[] = [NEED_DELETE_CHILD_FIRST, NOT_ENOUGH_DATA, SILENT]

/** Tells why the service refused an action. Most refusals mean that the list is out of date. */
export const tellRefusal = ({ code = '', message }: Refusal, { text }: Edition, reload: () => void) => {
  const isUpToDate = code === NOT_ENOUGH_DATA || code === NOT_PERMISSION
  const words = WORDS[code]
  showMessage(words ? text(words) : message, isUpToDate ? undefined : reload)
}
