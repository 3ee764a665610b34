import type { ViewStyle } from 'react-native'

const gradient = (towards: string, from: string, to: string, end = 100): ViewStyle => ({
  experimental_backgroundImage: `linear-gradient(${towards}, ${from} 0%, ${to} ${end}%)`,
})

/** A vertical gradient as a view's background. From `end` percent of the height down it keeps the second colour. */
export const verticalGradient = (top: string, bottom: string, end?: number) => gradient('to bottom', top, bottom, end)

/** One from the top left to the bottom right corner. */
export const diagonalGradient = (start: string, end: string) => gradient('to bottom right', start, end)
