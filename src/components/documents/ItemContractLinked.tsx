/*
 * Draws one linked contract as a row: an icon for shared or internal, the name with a status
 * badge, and on the right a mark for revoked access and a button to remove the link. A tap hands
 * the contract to the detail store, which takes care of opening it. Removing is left to the owner
 * through `onRemove`.
 */
import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native'
import { ItemToolTip } from '@/components/basics/ItemToolTip'
import { RemoveButton } from '@/components/basics/RemoveButton'
import { StatusBadge } from '@/components/basics/StatusBadge'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors, ContractStatus } from '@/core/constants'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { Icons, Pictures } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { convertStatusContract } from '@/core/statusWords'
import { joined } from '@/core/text'
import type { LinkedContract } from '@/stores/contractList/types'

type Props = {
  item: LinkedContract
  /** Without it the row is only read. */
  onRemove?: () => void
}

/** A contract that this one is linked to. A tap opens its files, unless the partner has taken them back. */
export const ItemContractLinked = observer(({ item, onRemove }: Props) => {
  const { detail } = useStores()
  // The store gets this object as an argument because hooks can only be called while a component
  // or another hook runs. The result of that call is dropped with `void`: the row does not wait
  // for it.
  const navigation = useNavigation()
  // `isRevokeContractShare` works in three places that belong together: it disables the tap,
  // strikes the name through and shows the red icon that explains why. The button for removing
  // does not depend on it.
  const { status, isContractShare, isRevokeContractShare } = item
  // Two statuses share the one badge text for issued; any other goes through
  // `convertStatusContract`. The store is given the opposite: for `RELEASE` this is true and the
  // third argument is false.
  const isIssued = status === ContractStatus.RETRY || status === ContractStatus.RELEASE
  // Uses the same flag as the icon below, so that the tooltip and the picture tell the same kind.
  const kind = translate(isContractShare ? 'editContract.sharedDocuments' : 'editContract.internalDocuments')
  return (
    <View style={styles.row} testID="linked-contract">
      <ItemToolTip title={kind} size={28}>
        <Image
          source={isContractShare ? Icons.SHARED : Pictures.pdf_grey}
          resizeMode="contain"
          style={perfectSize(22, 22)}
        />
      </ItemToolTip>
      <TouchableOpacity
        style={styles.texts}
        disabled={isRevokeContractShare}
        onPress={() => void detail.getDetailContractLinked(item, navigation, !isIssued)}
        accessibilityRole="button"
      >
        <Text text={joined(item.code, item.name)} style={[styles.name, isRevokeContractShare && styles.revoked]} />
        <StatusBadge
          statusText={translate(isIssued ? 'progressContract.issued' : convertStatusContract(status, item))}
          showDot={false}
        />
      </TouchableOpacity>
      {isRevokeContractShare && (
        <ItemToolTip title={translate('editContract.accessRevoked')} size={24}>
          <Image source={Icons.INFO_RED} style={perfectSize(18, 18)} />
        </ItemToolTip>
      )}
      {onRemove && <RemoveButton onPress={onRemove} />}
    </View>
  )
})

/**
 * In the row's style list `revoked` comes after `name`, so its quiet colour wins over that of the
 * heading.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(10), paddingVertical: verticalScale(10) },
  texts: { flex: 1, gap: verticalScale(4) },
  name: texts.heading,
  revoked: { textDecorationLine: 'line-through', color: AppColors.textQuiet },
})
