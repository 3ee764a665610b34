import type { View } from 'react-native'

export type Place = { x: number; y: number; width: number; height: number }

/** Where a view is on the screen. `measureInWindow` would count from below the status bar, which layers cover too. */
export const findPlace = (view: View | null, use: (place: Place) => void) =>
  view?.measure((_left, _top, width, height, x, y) => use({ x, y, width, height }))
