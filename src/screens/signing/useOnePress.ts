import { useNavigation } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import { tellFailure } from '@/core/api/answers'

/**
 * For a button that starts something: a second tap counts for nothing until the first one's work has ended. A press
 * ends with its step, which `isHere` tells after each wait.
 */
export const useOnePress = (work: (isHere: () => boolean) => Promise<unknown>, context: string) => {
  const { isFocused } = useNavigation()
  const isPressed = useRef(false)
  const isOpen = useRef(true)
  useEffect(() => {
    isOpen.current = true
    return () => {
      isOpen.current = false
    }
  }, [])
  return async () => {
    if (isPressed.current) return
    isPressed.current = true
    try {
      await work(() => isOpen.current && isFocused())
    } catch (error) {
      await tellFailure(error, context)
    } finally {
      isPressed.current = false
    }
  }
}
