import { useRef, useState, type ReactNode } from 'react'
import { ActivityIndicator, StyleSheet, View, type GestureResponderEvent, type RefreshControlProps } from 'react-native'

/** How far a finger pulls before the list reloads, and how far the list follows it. */
const ENOUGH = 50
const FURTHEST = 70

type Props = Pick<RefreshControlProps, 'refreshing' | 'onRefresh' | 'colors'> & {
  /** The list, which hands itself over. */
  children?: ReactNode
}

/** The pull of a list down from its top, which browsers leave to the page. */
export const RefreshControl = ({ refreshing, onRefresh, colors, children }: Props) => {
  const frame = useRef<View>(null)
  const start = useRef<number>(undefined)
  const [pull, setPull] = useState(0)

  const isAtTop = () => !(frame.current as unknown as HTMLElement).lastElementChild?.scrollTop
  const begin = ({ nativeEvent }: GestureResponderEvent) => {
    start.current = isAtTop() ? nativeEvent.touches[0].pageY : undefined
  }
  const move = ({ nativeEvent }: GestureResponderEvent) => {
    if (start.current === undefined) return
    setPull(isAtTop() ? Math.max(0, Math.min((nativeEvent.touches[0].pageY - start.current) / 2, FURTHEST)) : 0)
  }
  const end = () => {
    setPull(0)
    if (pull >= ENOUGH && !refreshing) onRefresh?.()
  }

  return (
    <View
      ref={frame}
      style={styles.frame}
      onTouchStart={begin}
      onTouchMove={move}
      onTouchEnd={end}
      onTouchCancel={() => setPull(0)}
    >
      <View style={[styles.spinner, { height: refreshing ? ENOUGH : pull }]}>
        {(refreshing || pull > 0) && <ActivityIndicator color={colors?.[0]} testID="refreshing" />}
      </View>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { flex: 1, ...({ overscrollBehavior: 'contain' } as object) },
  spinner: { justifyContent: 'center', overflow: 'hidden' },
})
