import type { ViewStyle } from 'react-native'

const gradient = (towards: string, from: string, to: string): ViewStyle => ({
  experimental_backgroundImage: `linear-gradient(${towards}, ${from} 0%, ${to} 100%)`,
})

/** A vertical gradient as a view's background. */
export const verticalGradient = (top: string, bottom: string) => gradient('to bottom', top, bottom)

/** One from the top left to the bottom right corner. */
export const diagonalGradient = (start: string, end: string) => gradient('to bottom right', start, end)
