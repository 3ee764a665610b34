/*
 * Draws one document of a list, with a checkbox when the list allows selection. What is ticked
 * lives in the list store and not in the row: a press passes the document's id to
 * `changeStatusSelected`, and `selectedIds` tells whether the box is checked.
 */
import { observer } from 'mobx-react-lite'
import { CommonCheckBox } from '@/components/basics/CommonCheckBox'
import { StatusBadge } from '@/components/basics/StatusBadge'
import { useStore } from '@/core/storeContext'
import { ContractCard } from '@/screens/contractList/ContractCard'
import { RowMenuButton } from '@/screens/contractList/marks'
import { momentOf } from '@/screens/contractList/rowTexts'
import { type DocumentRow, senderOf, statusOf } from '@/screens/internal/contractList/documentRow'
import { isLockedByPlatform } from '@/stores/internal/contractDetail/permissions'

/** A document that waits for the user, or was sent to them. */
export const ContractListItemInternal = observer(
  ({ item, listType, hasMenu, onPressItem, onPressMenu }: DocumentRow) => {
    // The user is needed for the lock check: a document locked by the platform gets no checkbox
    // even during selection, though the card can still be pressed.
    const { listContractStoreInternal: list, loginStore: user } = useStore()
    const { isAllStatusTab, canSelect, selectedIds } = list
    // The status badge appears only in the tab of all statuses.
    return (
      <ContractCard
        title={item.name ?? ''}
        header={isAllStatusTab && <StatusBadge {...statusOf(item, listType)} />}
        menuButton={hasMenu && <RowMenuButton contract={item} onPress={onPressMenu} />}
        check={
          canSelect &&
          !isLockedByPlatform({ user, contract: item }) && (
            <CommonCheckBox
              name={item.name}
              isChecked={selectedIds.has(item.id)}
              onPress={() => list.changeStatusSelected(item.id)}
            />
          )
        }
        subtitle={senderOf(item, listType)}
        time={momentOf(item)}
        onPress={() => onPressItem(item)}
        testID={`contract-${item.id}`}
      />
    )
  },
)
