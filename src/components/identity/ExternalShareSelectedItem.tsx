import { Image, StyleSheet, TouchableOpacity, View, type StyleProp, type ViewStyle } from 'react-native'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors, ExternalPartnerPermission } from '@/core/constants'
import { Icons, Pictures } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'

type Props = {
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
    <View style={styles.badge}>
      <Image source={Icons.USEER} tintColor={AppColors.color_6B7280} style={styles.icon} />
    </View>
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
  badge: {
    ...perfectSize(36, 36),
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppColors.color_EFEFEF,
  },
  icon: perfectSize(20, 20),
  texts: { flex: 1 },
  name: texts.heading,
  permission: texts.detail,
  arrow: perfectSize(10, 10),
})
