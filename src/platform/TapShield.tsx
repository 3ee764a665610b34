import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { isQuiet } from '@/platform/layers'

/**
 * Takes the taps that come right after a layer has opened or closed, or another screen has appeared: they were meant
 * for what stood there before, and the second tap on "Cancel the flow" must not agree to it.
 */
export const TapShield = observer(
  () => !isQuiet() && <View style={[StyleSheet.absoluteFill, styles.shield]} testID="tap-shield" />,
)

const styles = StyleSheet.create({ shield: { zIndex: 2 } })
