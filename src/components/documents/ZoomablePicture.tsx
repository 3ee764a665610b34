/*
 * Resolves a path to an address the image can load, then draws it under a transform that the
 * fingers change. Each movement is reckoned from a snapshot of the zoom and the fingers at its
 * beginning, not from the previous event, so rounding doesn't add up. The snapshot and the view's
 * middle live in refs because changing them needs no redraw.
 */
import { useEffect, useRef, useState } from 'react'
import { Image, StyleSheet, View, type GestureResponderEvent, type ViewStyle } from 'react-native'
import { AppColors } from '@/core/constants'
import { files } from '@/platform/files'
import { findPlace } from '@/platform/findPlace'
import { FITTED, inBounds, zoomAt, type Size, type Zoom } from '@/platform/pdfGeometry'
import { useEffectEvent } from '@/platform/useEffectEvent'

const LARGEST = 6

type Props = {
  /** On the phone. */
  path: string
  onError?: () => void
}

type Fingers = { count: number; x: number; y: number; spread: number }

/** Where the fingers are: their middle, measured from that of the view, and how far two of them are apart. */
const fingersOf = ({ nativeEvent: { touches } }: GestureResponderEvent, middle: { x: number; y: number }): Fingers => {
  // With one finger the second stands for the first, so the middle is that finger and the spread
  // is 0. A third finger counts but doesn't shift the middle.
  const [first, second = first] = touches
  return {
    count: touches.length,
    x: (first.pageX + second.pageX) / 2 - middle.x,
    y: (first.pageY + second.pageY) / 2 - middle.y,
    spread: Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY),
  }
}

/** A picture fitted whole into its place. Two fingers enlarge it, then one finger moves it. */
export const ZoomablePicture = ({ path, onError }: Props) => {
  const [uri, setUri] = useState<string>()
  const [view, setView] = useState<Size>({ width: 0, height: 0 })
  const [zoom, setZoom] = useState(FITTED)
  const place = useRef<View>(null)
  const middle = useRef({ x: 0, y: 0 })
  const start = useRef<{ zoom: Zoom; fingers: Fingers }>(undefined)

  const fail = useEffectEvent(() => onError?.())
  useEffect(() => {
    // The path can change or the picture go before the address arrives; a late answer must then
    // neither set the address nor report a failure.
    let closed = false
    files.viewUri(path).then(
      (address) => !closed && setUri(address),
      () => !closed && fail(),
    )
    return () => {
      closed = true
    }
  }, [path])

  const measure = () =>
    findPlace(place.current, ({ x, y, width, height }) => {
      // Touches come in page coordinates, while the zoom is reckoned from the view's middle, so
      // the middle is kept in page coordinates too.
      middle.current = { x: x + width / 2, y: y + height / 2 }
      setView({ width, height })
    })

  const move = (event: GestureResponderEvent) => {
    const now = fingersOf(event, middle.current)
    // A finger more or less begins a new movement.
    if (start.current?.fingers.count !== now.count) start.current = { zoom, fingers: now }
    // After the check above the snapshot is there. Without a new one when a second finger lands,
    // the middle would jump and the picture with it.
    const { zoom: from, fingers } = start.current
    // From scale 2, a spread growing from 100 to 250 gives 5; growing to 400 would give 8 and is
    // held at 6. A single finger keeps the scale, which also avoids dividing by its spread of 0.
    const scale =
      now.count > 1 ? Math.min(LARGEST, Math.max(1, (from.scale * now.spread) / fingers.spread)) : from.scale
    const enlarged = zoomAt(from, scale, fingers)
    // Adds the way the middle of the fingers has gone since the snapshot, so two fingers can
    // enlarge and move at once.
    setZoom(inBounds({ ...enlarged, x: enlarged.x + now.x - fingers.x, y: enlarged.y + now.y - fingers.y }, view, view))
  }

  const { scale, x, y } = zoom
  return (
    <View
      ref={place}
      style={styles.place}
      onLayout={measure}
      onStartShouldSetResponder={() => true}
      onMoveShouldSetResponder={() => true}
      onResponderMove={move}
      onResponderRelease={() => (start.current = undefined)}
      onResponderTerminate={() => (start.current = undefined)}
      testID="picture"
    >
      {uri && (
        <Image
          source={{ uri }}
          resizeMode="contain"
          style={[StyleSheet.absoluteFill, { transform: [{ translateX: x }, { translateY: y }, { scale }] }]}
          onError={onError}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  place: {
    flex: 1,
    overflow: 'hidden',
    backgroundColor: AppColors.color_F2F4F7,
    // A browser would enlarge its whole page instead.
    touchAction: 'none',
  } as ViewStyle,
})
