/*
 * Builds the gradients of the phone's version as CSS, under the style name that browsers know.
 * With an `end` of 40, the second colour is reached at 40% and fills the rest.
 */
import type { ViewStyle } from 'react-native'

const gradient = (towards: string, from: string, to: string, end = 100) =>
  ({ backgroundImage: `linear-gradient(${towards}, ${from} 0%, ${to} ${end}%)` }) as ViewStyle

export const verticalGradient = (top: string, bottom: string, end?: number) => gradient('to bottom', top, bottom, end)

export const diagonalGradient = (start: string, end: string) => gradient('to bottom right', start, end)
