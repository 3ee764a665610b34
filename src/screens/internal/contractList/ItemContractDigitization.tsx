import { ContractStatus } from '@/core/constants'
import { formatDate } from '@/core/dates'
import { translate } from '@/core/i18n'
import { joined } from '@/core/text'
import { ContractCard } from '@/screens/contractList/ContractCard'
import { RowMenuButton } from '@/screens/contractList/marks'
import type { DocumentRow } from '@/screens/internal/contractList/documentRow'

/** A paper document that was scanned. */
export const ItemContractDigitization = ({ item, onPressItem, onPressMenu }: DocumentRow) => (
  <ContractCard
    title={joined(item.code, item.name)}
    titleLines={3}
    menuButton={<RowMenuButton contract={item} onPress={onPressMenu} />}
    time={
      translate('listContract.expiredDateInternal') +
      (formatDate(item.expireDate) || translate('listContract.undefined'))
    }
    isLocked={item.status === ContractStatus.RETRY}
    hasLink={item.status !== ContractStatus.RETRY}
    onPress={() => onPressItem(item)}
    testID={`contract-${item.id}`}
  />
)
