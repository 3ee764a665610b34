import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { fit, type Size } from '@/platform/pdfGeometry'

/** The page that the service counts places on. */
export const DEFAULT_PAGE: Size = { width: 793.92, height: 1122.24 }
const BOX: Size = { width: 300, height: 136.6 }

/** The top left corner on the default page. */
type Place = { x?: number; y?: number }

type Props<P> = { view: Size; places: P[]; children: (place: P) => ReactNode }

/** Puts what stands at places of a page over that page, which is fitted into the view. It takes no touches. */
export const BoxLayer = <P extends Place>({ view, places, children }: Props<P>) => {
  const page = fit(DEFAULT_PAGE, view)
  const scale = page.width / DEFAULT_PAGE.width
  const left = (view.width - page.width) / 2
  const top = (view.height - page.height) / 2
  return (
    <View style={[StyleSheet.absoluteFill, styles.layer]}>
      {places.map((place, i) => (
        <View
          key={i}
          style={{
            position: 'absolute',
            left: left + (place.x ?? 0) * scale,
            top: top + (place.y ?? 0) * scale,
            width: BOX.width * scale,
            height: BOX.height * scale,
          }}
        >
          {children(place)}
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ layer: { pointerEvents: 'none' } })
