import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { type Sheet, sizeIn, toView } from '@/core/pageGeometry'
import type { Size } from '@/platform/pdfGeometry'

/** The top left corner, in units of the page. */
type Place = { x?: number; y?: number }

type Props<P> = {
  sheet: Sheet
  places: P[]
  /** In units of the page; without it each box has a signature's. */
  sizeOf?: (place: P) => Size
  children: (place: P) => ReactNode
}

/** Puts what stands at places of a page over that page. Touches beside it reach the page. */
export const BoxLayer = <P extends Place>({ sheet, places, sizeOf, children }: Props<P>) => (
  <View style={[StyleSheet.absoluteFill, styles.layer]}>
    {places.map((place, i) => {
      const { x: left, y: top } = toView({ x: place.x ?? 0, y: place.y ?? 0 }, sheet)
      return (
        <View key={i} style={[styles.place, { left, top }, sizeIn(sheet, sizeOf?.(place))]}>
          {children(place)}
        </View>
      )
    })}
  </View>
)

const styles = StyleSheet.create({
  layer: { pointerEvents: 'box-none' },
  place: { position: 'absolute', pointerEvents: 'box-none' },
})
