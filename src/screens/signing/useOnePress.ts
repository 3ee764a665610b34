import { useRef } from 'react'
import { tellFailure } from '@/core/api/answers'

/** For a button that starts something: a second tap counts for nothing until the first one's work has ended. */
export const useOnePress = (work: () => Promise<unknown>, context: string) => {
  const isPressed = useRef(false)
  return async () => {
    if (isPressed.current) return
    isPressed.current = true
    try {
      await work()
    } catch (error) {
      await tellFailure(error, context)
    } finally {
      isPressed.current = false
    }
  }
}
