/*
 * Draws one provider as a tappable row without any state of its own: a filled `email` means that
 * an account is linked and turns the action into unlinking, an empty one offers linking, and the
 * tap itself is left to the owner.
 */
import { observer } from 'mobx-react-lite'
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import type { LinkedAccountInfo } from '@/stores/settings/LinkAccountStore'

/**
 * `onPress` takes no argument, so the owner binds the account to it. The row is disabled only when
 * the provider is off and nothing is linked: with `isEnabled` false and an address present it can
 * still be tapped to unlink.
 */
type Props = { account: LinkedAccountInfo; onPress: () => void }

/** A provider, the address of the account that is linked there, and what a tap does. */
export const ItemLinkedAccount = observer(({ account: { type, name, icon, email, isEnabled }, onPress }: Props) => (
  <TouchableOpacity
    style={styles.row}
    disabled={!isEnabled && !email}
    onPress={onPress}
    accessibilityRole="button"
    testID={`linked-${type}`}
  >
    <Image source={icon} resizeMode="contain" style={perfectSize(24, 24)} />
    <View style={styles.texts}>
      <Text text={name} style={texts.heading} />
      {!!email.trim() && <Text text={email} numberOfLines={1} style={texts.detail} />}
    </View>
    <Text
      tx={email ? 'setting.unlink' : 'setting.link'}
      style={[texts.heading, email ? styles.unlink : isEnabled ? styles.link : styles.off]}
    />
  </TouchableOpacity>
))

/**
 * `minWidth: 0` with `flex: 1` lets the middle column shrink, so a long address is cut to its one
 * line and the action keeps its place. `off` colours the action of a row that cannot be tapped.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(12),
    minHeight: verticalScale(64),
    paddingHorizontal: horizontalScale(4),
    borderBottomWidth: 1,
    borderBottomColor: AppColors.color_E5E7EB,
  },
  texts: { flex: 1, minWidth: 0 },
  unlink: { color: AppColors.textRed },
  link: { color: AppColors.textBlue },
  off: { color: AppColors.textQuiet },
})
