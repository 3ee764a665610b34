/*
 * Turns a contract and the kind of list it stands in into the props of a `ContractCard`. The texts
 * come from the `rowTexts` helpers, while the list type, the tab and the enterprise type decide
 * whether a status or marks are shown. These together make up the card's header.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { StatusBadge } from '@/components/basics/StatusBadge'
import { AccountType, ContractStatus, ListContractType } from '@/core/constants'
import { ContractCard } from '@/screens/contractList/ContractCard'
import {
  hasIdentityMark,
  hasMinistryMark,
  IdentityMark,
  MinistryMark,
  RowMenuButton,
} from '@/screens/contractList/marks'
import { rowStatus, rowSubtitle, rowTime, rowTitle } from '@/screens/contractList/rowTexts'
import { isDigitalList } from '@/stores/contractList/listRequests'
import type { Contract } from '@/stores/contractList/types'

type Props = {
  item: Contract
  listType: number
  enterpriseType: number | ''
  /**
   * False puts no button on the card, whose other presses still work.
   */
  hasMenu: boolean
  /** The list holds contracts of every status, so each row tells its own. */
  isAllStatusTab?: boolean
  onPressItem: (contract: Contract) => void
  onPressMenu: (contract: Contract) => void
}

/** A contract of the contract editions' lists. */
export const ContractListItem = observer(
  ({ item, listType, enterpriseType, hasMenu, isAllStatusTab = true, onPressItem, onPressMenu }: Props) => {
    // The marks are limited to the list of created contracts, and there to the tab of all
    // statuses.
    const isOwn = isAllStatusTab && listType === ListContractType.MY_CREATED_CONTRACT
    // An empty status shows no text: in a tab of one status it would be the same on each row, and
    // the received list goes without it.
    const status = isAllStatusTab && listType !== ListContractType.MY_RECEIVED_CONTRACT ? rowStatus(item, listType) : ''
    const hasIdentity = isOwn && hasIdentityMark(item)
    // Tests the account type on top, so an enterprise that isn't attested doesn't see this mark
    // even where the contract has it.
    const isAtMinistry = isOwn && enterpriseType !== AccountType.NOT_ATTESTED && hasMinistryMark(item)
    // The header is there as soon as a status or one of the marks is. Otherwise it is false, and
    // the card moves the menu button to the title row. The lock takes both conditions: a contract
    // with status `RETRY` outside the digital lists can be opened.
    return (
      <ContractCard
        title={rowTitle(item)}
        header={
          (!!status || hasIdentity || isAtMinistry) && (
            <>
              <StatusBadge statusText={status} style={styles.badge} />
              {hasIdentity && <IdentityMark contract={item} />}
              {isAtMinistry && <MinistryMark contract={item} />}
            </>
          )
        }
        menuButton={hasMenu && <RowMenuButton contract={item} onPress={onPressMenu} />}
        subtitle={rowSubtitle(item, listType)}
        time={rowTime(item, listType)}
        isLocked={isDigitalList(listType) && item.status === ContractStatus.RETRY}
        onPress={() => onPressItem(item)}
        testID={`contract-${item.id}`}
      />
    )
  },
)

const styles = StyleSheet.create({ badge: { alignSelf: 'center' } })
