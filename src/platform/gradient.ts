import type { ViewStyle } from 'react-native'

/** A vertical gradient as a view's background. */
export const verticalGradient = (top: string, bottom: string): ViewStyle => ({
  experimental_backgroundImage: `linear-gradient(180deg, ${top} 0%, ${bottom} 100%)`,
})
