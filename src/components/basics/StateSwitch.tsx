/*
 * Draws a switch that keeps no state: the thumb moves when the owner passes another `isOn`.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { HitArea } from '@/components/basics/HitArea'
import { AppColors } from '@/core/constants'

type Props = { isOn: boolean; onPress: () => void; label: string; testID?: string }

/** Shows what holds; a tap only asks for the change. */
export const StateSwitch = ({ isOn, onPress, label, testID }: Props) => (
  <TouchableOpacity
    style={[styles.track, isOn && styles.on]}
    onPress={onPress}
    accessibilityRole="switch"
    accessibilityLabel={label}
    aria-checked={isOn}
    testID={testID}
  >
    <HitArea />
    <View style={styles.thumb} />
  </TouchableOpacity>
)

/**
 * The padding leaves 36 by 18 inside the track, just the thumb's height. `on` aligns the thumb to
 * the right end, so it needs no offset.
 */
const styles = StyleSheet.create({
  track: { width: 40, height: 22, padding: 2, borderRadius: 11, backgroundColor: AppColors.color_9CA3AF },
  on: { alignItems: 'flex-end', backgroundColor: AppColors.primaryColor },
  thumb: { width: 18, height: 18, borderRadius: 9, backgroundColor: AppColors.color_FFFFFF },
})
