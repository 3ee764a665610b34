import { isValidDate, parseRobust } from '@/core/dates'
import type { Expiries } from '@/stores/home/quota'

/** The start of today is at or after the moment. */
const hasPassed = (moment?: string) => {
  const date = parseRobust(moment)
  return isValidDate(date) && date.getTime() <= new Date().setHours(0, 0, 0, 0)
}

const stateOf = (isWarned: boolean, day?: string) =>
  `${isWarned ? 'warned' : 'quiet'} ${hasPassed(day) ? 'past' : 'ahead'}`

/** Warning codes by the state of the documents' quota and of the storage for digitised ones. */
const CODES: Record<string, string> = {
  'warned past, warned past': '1',
  'warned past, quiet ahead': '2',
  'quiet ahead, warned past': '3',
  'warned past, warned ahead': '4',
  'warned ahead, warned past': '5',
  'warned ahead, warned ahead': '6',
  'warned ahead, quiet ahead': '7',
  'quiet ahead, warned ahead': '8',
}

const PASSWORD_EXPIRES = '9'

/** What the banner of `core/serviceWarning` warns of; nothing when there is nothing new. */
export const packageWarning = (packages: Expiries, dayToExpire: number) => {
  const quota = stateOf(packages.warningContractQuantityExpire, packages.expireDateContractQuantity)
  const storage = stateOf(packages.warningStorageDigContractExpire, packages.expireDateStorageDigContract)
  const code = CODES[`${quota}, ${storage}`]
  return code ?? (dayToExpire >= 0 && dayToExpire <= 10 ? PASSWORD_EXPIRES : undefined)
}
