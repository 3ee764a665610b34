import type { ViewStyle } from 'react-native'

const gradient = (towards: string, from: string, to: string) =>
  ({ backgroundImage: `linear-gradient(${towards}, ${from} 0%, ${to} 100%)` }) as ViewStyle

export const verticalGradient = (top: string, bottom: string) => gradient('to bottom', top, bottom)

export const diagonalGradient = (start: string, end: string) => gradient('to bottom right', start, end)
