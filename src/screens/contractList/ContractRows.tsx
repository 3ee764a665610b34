/*
 * Connects the contract list's store to `PagedRows` and works out what the rows have in common:
 * the list type, the enterprise type, the right to manage and whether the tab shows all statuses.
 * Presses go up to the parent with their contract. The total above the rows is an observer of its
 * own and reads the store directly.
 */
import { observer } from 'mobx-react-lite'
import { PagedRows } from '@/components/layout/PagedRows'
import { formatCurrency } from '@/core/format'
import { useStore } from '@/core/storeContext'
import { ContractListItem } from '@/screens/contractList/ContractListItem'
import { rowMenu } from '@/screens/contractList/rowMenu'
import { RowPlaceholders } from '@/screens/contractList/RowPlaceholders'
import { TotalDigitalResult, TotalSearchResult } from '@/screens/contractList/TotalResults'
import type { Contract } from '@/stores/contractList/types'

type Props = {
  hasFilter: boolean
  hasCreateButton: boolean
  onPressItem: (contract: Contract) => void
  onPressMenu: (contract: Contract) => void
}

/** The contracts of the list, page after page. */
export const ContractRows = observer(({ hasFilter, hasCreateButton, onPressItem, onPressMenu }: Props) => {
  const { listContractStore: list, loginStore } = useStore()
  const { listType, listStatus, filter } = list
  const { enterpriseType, permissions, isLocked } = loginStore
  // A search of nothing but spaces counts as none.
  const isSearched = !!list.value.trim()
  // The first entry of `listStatus` stands for all statuses, and a filter without a status counts
  // as that entry. A list with a single entry has no such tab.
  const isAllStatusTab = listStatus.length > 1 && (filter.status ?? listStatus[0].status) === listStatus[0].status
  // Handed to `rowMenu` for each contract; a row gets its menu button only if that returns at
  // least one entry.
  const mayManage = permissions.includes(12) && !isLocked
  const emptyTx = isSearched ? 'listContract.noSearchResult' : 'listContract.noRecordsFound'
  // Keyed by the list type, so another list mounts new rows and inherits no local state, such as a
  // scroll position. The text for an empty list is withheld if `hasLimitContractPermission` is
  // set, unless a search is on.
  return (
    <PagedRows
      key={listType}
      list={list}
      header={hasFilter || list.isDigitalContract || isSearched ? <Total hasFilter={hasFilter} /> : undefined}
      placeholder={<RowPlaceholders />}
      emptyTx={list.hasLimitContractPermission && !isSearched ? undefined : emptyTx}
      isUnderButton={hasCreateButton}
      farDown={200}
      renderItem={(contract) => (
        <ContractListItem
          item={contract}
          listType={listType}
          enterpriseType={enterpriseType}
          hasMenu={rowMenu(contract, listType, mayManage).length > 0}
          isAllStatusTab={isAllStatusTab}
          onPressItem={onPressItem}
          onPressMenu={onPressMenu}
        />
      )}
      testID="contract-rows"
    />
  )
})

const Total = observer(({ hasFilter }: { hasFilter: boolean }) => {
  const { listContractStore: list } = useStore()
  // The digital lists show their capacity here even during a search or under a filter.
  if (list.isDigitalContract) return <TotalDigitalResult info={list.InforCapacityContract} />
  return (
    <TotalSearchResult total={String(formatCurrency(list.total))} keySearch={list.value.trim()} hasFilter={hasFilter} />
  )
})
