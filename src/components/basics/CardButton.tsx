import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

type Props = {
  /** What the card does when it is pressed; nothing for a card that is only read. */
  onPress?: () => void
  children: ReactNode
}

/**
 * The title of a card as the button that a screen reader presses. The card itself, which a finger hits anywhere, may
 * hold other buttons, and no button can hold one: give it `accessible={false}`.
 */
export const CardButton = ({ onPress, children }: Props) => (
  <View
    style={styles.title}
    {...(onPress && {
      accessible: true,
      accessibilityRole: 'button',
      accessibilityActions: [{ name: 'activate' }],
      onAccessibilityAction: onPress,
    })}
  >
    {children}
  </View>
)

const styles = StyleSheet.create({ title: { flex: 1 } })
