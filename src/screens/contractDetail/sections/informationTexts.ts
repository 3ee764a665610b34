import { formatDate } from '@/core/dates'
import { translate } from '@/core/i18n'
import { joined } from '@/core/text'
import type { Contract } from '@/stores/contractList/types'

/** "Code - Name", or the one that there is. */
export const contractTitle = ({ code, name }: Pick<Contract, 'code' | 'name'>) => joined(code, name)

/** Bytes in megabytes: "1.500 MB". */
export const capacityText = (bytes?: number) => (bytes === undefined ? '' : `${(bytes / 1024 / 1024).toFixed(3)} MB`)

/** From when to when a digitised contract is in effect. */
export const effectivePeriod = ({ effectiveDate, expireDate }: Pick<Contract, 'effectiveDate' | 'expireDate'>) =>
  `${formatDate(effectiveDate)} - ${expireDate ? formatDate(expireDate) : translate('listContract.undefined')}`.trim()
