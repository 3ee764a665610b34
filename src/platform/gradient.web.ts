import type { ViewStyle } from 'react-native'

export const verticalGradient = (top: string, bottom: string) =>
  ({ backgroundImage: `linear-gradient(180deg, ${top} 0%, ${bottom} 100%)` }) as ViewStyle
