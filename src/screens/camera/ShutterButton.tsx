/*
 * Draws the round white button at the bottom of the camera. `onPress` alone decides its state:
 * without it the button is disabled and half transparent.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { perfectSize } from '@/core/scaling'

/** Takes the photograph. Without `onPress` it shows that the camera is about to do so by itself. */
export const ShutterButton = ({ onPress }: { onPress?: () => void }) => {
  // The bottom inset keeps the button above the system's navigation bar.
  const { bottom } = useSafeAreaInsets()
  return (
    <TouchableOpacity
      style={[styles.button, { bottom: bottom + 20 }, !onPress && styles.waiting]}
      onPress={onPress}
      disabled={!onPress}
      accessibilityRole="button"
      accessibilityLabel={translate('stepTwo.takeAPhoto')}
      testID="shutter"
    >
      <View style={styles.ring} />
    </TouchableOpacity>
  )
}

/**
 * A radius of more than half the side gives a circle. The ring of 54 within 64 leaves 5 of white
 * around it.
 */
const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    ...perfectSize(64, 64),
    borderRadius: 100,
    backgroundColor: AppColors.color_FFFFFF,
  },
  waiting: { opacity: 0.5 },
  ring: { ...perfectSize(54, 54), borderRadius: 100, borderWidth: 2, borderColor: AppColors.black },
})
