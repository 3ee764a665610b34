import { action, observable } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

const QUIET_MS = 300

const changes = observable.box(0)

/** A layer has opened or closed. */
export const layersChanged = action(() => changes.set(changes.get() + 1))

/**
 * Takes the taps that come right after a layer has opened or closed: they were meant for what stood there before, and
 * the second tap on "Cancel the flow" must not agree to it.
 */
export const TapShield = observer(() => {
  const change = changes.get()
  const [settled, setSettled] = useState(0)
  useEffect(() => {
    const timer = setTimeout(() => setSettled(change), QUIET_MS)
    return () => clearTimeout(timer)
  }, [change])
  return settled !== change && <View style={[StyleSheet.absoluteFill, styles.shield]} testID="tap-shield" />
})

const styles = StyleSheet.create({ shield: { zIndex: 2 } })
