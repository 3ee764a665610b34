import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'

/** A hairline, or a padded row when it holds something. */
export const Separator = ({ style, children }: { style?: StyleProp<ViewStyle>; children?: ReactNode }) => (
  <View style={[children ? styles.container : styles.line, style]}>{children}</View>
)

const styles = StyleSheet.create({
  line: { width: '100%', height: StyleSheet.hairlineWidth, backgroundColor: '#DCE0EA' },
  container: { width: '100%', paddingLeft: 12 },
})
