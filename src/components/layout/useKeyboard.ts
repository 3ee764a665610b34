import { useEffect, useState } from 'react'
import { Keyboard } from 'react-native'

/** Height of the keyboard on screen, 0 while there is none. */
export const useKeyboard = () => {
  const [height, setHeight] = useState(0)
  useEffect(() => {
    const shown = Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => setHeight(endCoordinates.height))
    const hidden = Keyboard.addListener('keyboardDidHide', () => setHeight(0))
    return () => {
      shown.remove()
      hidden.remove()
    }
  }, [])
  return height
}
