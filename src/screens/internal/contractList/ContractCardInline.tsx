/*
 * Draws one document of a list by filling the slots of the shared `ContractCard`. The store's tab
 * and the row's list type decide what appears: the header only in the tab of all statuses, the
 * owner's name only in the `MY_DOC_GET_PARTNER` list. Presses on the card and on its menu go back
 * to the caller through the props.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { StatusBadge } from '@/components/basics/StatusBadge'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { ListContractType } from '@/core/constants'
import { translate } from '@/core/i18n'
import { useStore } from '@/core/storeContext'
import { ContractCard } from '@/screens/contractList/ContractCard'
import { IdentityMark, MinistryMark, RowMenuButton } from '@/screens/contractList/marks'
import { momentOf } from '@/screens/contractList/rowTexts'
import { type DocumentRow, statusOf } from '@/screens/internal/contractList/documentRow'

/** A document that the user made, or that others have made for them. */
export const ContractCardInline = observer(({ item, listType, hasMenu, onPressItem, onPressMenu }: DocumentRow) => {
  const { listContractStoreInternal: list } = useStore()
  // Not enough by itself to show the identity and ministry marks: they sit inside the header, so
  // they need the tab of all statuses too.
  const isOwn = listType === ListContractType.MY_CREATED_CONTRACT
  // A missing name becomes an empty title, and `momentOf` supplies the time.
  return (
    <ContractCard
      title={item.name ?? ''}
      titleLines={3}
      header={
        list.isAllStatusTab && (
          <>
            <StatusBadge {...statusOf(item, listType)} showDot={false} style={styles.badge} />
            {isOwn && <IdentityMark contract={item} />}
            {isOwn && <MinistryMark contract={item} />}
          </>
        )
      }
      menuButton={hasMenu && <RowMenuButton contract={item} onPress={onPressMenu} />}
      subtitle={
        listType === ListContractType.MY_DOC_GET_PARTNER && (
          <>
            {translate('listContract.owner')}: <Text text={item.ownerName} style={texts.strong} />
          </>
        )
      }
      time={momentOf(item)}
      onPress={() => onPressItem(item)}
      testID={`contract-${item.id}`}
    />
  )
})

const styles = StyleSheet.create({ badge: { alignSelf: 'center' } })
