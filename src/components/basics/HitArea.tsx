import { StyleSheet, View } from 'react-native'

/** The least that a finger hits with ease. */
const SIDE = 44

/**
 * Goes into a control that looks smaller than a fingertip, and lets it be hit around its edges. Where two controls
 * stand closer than that, the later one wins.
 */
export const HitArea = () => (
  <View style={styles.place}>
    {/* A view that only takes up room would not be there on the phone. */}
    <View collapsable={false} style={styles.area} />
  </View>
)

const styles = StyleSheet.create({
  place: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  area: { width: '100%', height: '100%', minWidth: SIDE, minHeight: SIDE },
})
