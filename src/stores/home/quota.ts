import { isSameOrBeforeDay, isValidDate, parseRobust } from '@/core/dates'

/** What is left of an enterprise's service packages, and what the service warns of. */
export const NO_QUOTA = {
  contractQuantity: 0,
  contract1MbQuantity: 0,
  ekycQuantity: 0,
  advanceEkycQuantity: 0,
  smsTotalMoney: 0,
  tsaTotalMoney: 0,
  warningContractQuantity: false,
  warningContract1MbQuantity: false,
  warningEkycQuantity: false,
  warningAdvanceEkycQuantity: false,
  warningSmsTotalMoney: false,
  warningTsaTotalMoney: false,
  warningStorageDigContract: false,
  warningBiggerThan10MBFileSizeQuantity: false,
  warningContractQuantityExpire: false,
  warningContract1MbQuantityExpire: false,
  warningStorageDigContractExpire: false,
}

export const NO_PACKAGES = {
  ...NO_QUOTA,
  arePackagesKnown: false,
  storageDigitalContract: '0',
  unitStorageDigitalContract: '',
  biggerThan10MBFileSizeQuantity: 0,
  expireDateContractQuantity: '',
  expireDateContract1MbQuantity: '',
  expireDateStorageDigContract: '',
}

/** What the service says about the days of expiry, and which it warns of. */
export type Expiries = Partial<
  Record<'expireDateContractQuantity' | 'expireDateContract1MbQuantity' | 'expireDateStorageDigContract', string>
> &
  Pick<typeof NO_QUOTA, 'warningContractQuantityExpire' | 'warningStorageDigContractExpire'>

/** The answer of the service. Sizes are in bytes. */
export type Packages = typeof NO_QUOTA &
  Expiries & {
    isBuyContract1Mb: boolean
    storageDigitalContract?: number
    biggerThan10MBFileSize: number
    /** Of the internal edition. */
    documentQuantity?: number
  }

/** True when the day is here, past or unknown. */
const hasCome = (day?: string) => !isValidDate(parseRobust(day)) || isSameOrBeforeDay(day, new Date())

type State = 'off' | 'expired' | 'expiring'

const stateOf = (isWarned: boolean, day: string): State => (!isWarned ? 'off' : hasCome(day) ? 'expired' : 'expiring')

/** Warning codes by the state of the 10 MB contracts, the 1 MB contracts and the storage of digitised ones. */
const CODES: Record<string, string> = {
  'expired off expired': '1',
  'expired off expiring': '4',
  'expiring off expired': '5',
  'expiring off expiring': '6',
  'off expired off': '10',
  'off expiring off': '11',
  'expired expired off': '12',
  'expiring expiring off': '13',
  'expiring expired off': '14',
  'expired expiring off': '15',
  'off expired expired': '16',
  'off expiring expiring': '17',
  'off expired expiring': '18',
  'off expiring expired': '19',
  'expired expired expired': '20',
  'expiring expiring expiring': '21',
  'expiring expired expiring': '22',
  'expiring expired expired': '23',
  'expired expiring expired': '24',
  'expired expiring expiring': '25',
  'expiring expiring expired': '26',
  'expired expired expiring': '27',
}

/**
 * A warning of contracts or of storage alone has two codes: they also tell whether the other one's day of expiry has
 * come.
 */
const ALONE: Record<string, [otherIsAhead: string, otherHasCome: string]> = {
  'expired off off': ['2', '28'],
  'expiring off off': ['7', '30'],
  'off off expired': ['3', '29'],
  'off off expiring': ['8', '31'],
}

type Expiry = {
  warningContractQuantityExpire: boolean
  warningContract1MbQuantityExpire: boolean
  warningStorageDigContractExpire: boolean
  expireDateContractQuantity: string
  expireDateContract1MbQuantity: string
  expireDateStorageDigContract: string
  /** Days until the password expires. */
  dayToExpire: number
}

/** The warning code for the dashboard's banner; nothing when there is nothing new to warn of. */
export const warningCode = (expiry: Expiry) => {
  const { expireDateContractQuantity: contracts, expireDateStorageDigContract: storage, dayToExpire } = expiry
  const contractState = stateOf(expiry.warningContractQuantityExpire, contracts)
  const smallState = stateOf(expiry.warningContract1MbQuantityExpire, expiry.expireDateContract1MbQuantity)
  const storageState = stateOf(expiry.warningStorageDigContractExpire, storage)
  const states = `${contractState} ${smallState} ${storageState}`

  if (states in ALONE) return ALONE[states][hasCome(contractState === 'off' ? contracts : storage) ? 1 : 0]
  return CODES[states] ?? (dayToExpire >= 0 && dayToExpire <= 10 ? '9' : undefined)
}

const KB = 1024
const MB = KB * KB
const GB = MB * KB

/** The size in a unit, cut to three decimals: it never claims more than there is. */
const inUnit = (bytes: number, unit: number) => String(Math.floor((bytes / unit) * 1000) / 1000)

/** A storage size with the unit it reads best in; a tenth of a unit is still shown in it. */
export const capacity = (bytes = 0): { value: string; unit: string } => {
  if (!(bytes > 0)) return { value: '0', unit: 'KB' }
  if (bytes > GB / 10) return { value: inUnit(bytes, GB), unit: 'GB' }
  if (bytes > MB / 10) return { value: inUnit(bytes, MB), unit: 'MB' }
  return { value: inUnit(bytes, KB), unit: 'KB' }
}
