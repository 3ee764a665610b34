/*
 * Shows one partner of a shared contract as a row with an avatar, a label and the extent of their
 * access. The label is built by a function of its own, exported so that other code can name a
 * partner in the same way. With onPress the row becomes a button with an arrow at its end; without
 * it the row is disabled and has no button role.
 */
import { Image, StyleSheet, TouchableOpacity, View, type StyleProp, type ViewStyle } from 'react-native'
import { Text } from '@/components/basics/Text'
import { Avatar } from '@/components/identity/Avatar'
import { texts } from '@/components/styles/texts'
import { ExternalPartnerPermission } from '@/core/constants'
import { Pictures } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'

type Props = {
  /**
   * Each field may be missing. Without an email the label is the name alone, with no dash. Any
   * permission but FULL, null included, is shown as access to the contract file only.
   */
  item: { name?: string | null; email?: string | null; permission?: string | null }
  /** Without it the row is only read. */
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

/** Names a partner: who, and how to reach them. */
export const partnerLabel = ({ name, email }: Props['item']) => (name ?? '') + (email ? ` - ${email}` : '')

/** A partner with whom a contract is shared, and what they may see of it. */
export const ExternalShareSelectedItem = ({ item, onPress, style }: Props) => (
  <TouchableOpacity
    style={[styles.row, style]}
    disabled={!onPress}
    onPress={onPress}
    accessibilityRole={onPress && 'button'}
    testID="share"
  >
    <Avatar />
    <View style={styles.texts}>
      <Text text={partnerLabel(item)} style={styles.name} />
      <Text
        tx={
          item.permission === ExternalPartnerPermission.FULL
            ? 'editContract.viewDetail'
            : 'editContract.viewContractFile'
        }
        style={styles.permission}
      />
    </View>
    {onPress && <Image source={Pictures.polygon} resizeMode="contain" style={styles.arrow} />}
  </TouchableOpacity>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(10), paddingVertical: verticalScale(8) },
  texts: { flex: 1 },
  name: texts.heading,
  permission: texts.detail,
  arrow: perfectSize(10, 10),
})
