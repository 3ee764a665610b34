import { useEffect, useState } from 'react'
import { Keyboard } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

/**
 * How much of the screen the on-screen keyboard covers, 0 while it is closed. It stands on the system's bar, under
 * which the screens reach, and doesn't count that itself.
 */
export const useKeyboard = () => {
  const [height, setHeight] = useState(0)
  const { bottom } = useSafeAreaInsets()
  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => setHeight(endCoordinates.height)),
      Keyboard.addListener('keyboardDidHide', () => setHeight(0)),
    ]
    return () => subscriptions.forEach((subscription) => subscription.remove())
  }, [])
  return height && height + bottom
}
