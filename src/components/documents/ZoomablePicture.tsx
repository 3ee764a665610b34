import { useEffect, useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import { files } from '@/platform/files'
import { FITTED, inBounds, zoomAt, type Size, type Zoom } from '@/platform/pdfGeometry'
import { useEffectEvent } from '@/platform/useEffectEvent'

const LARGEST = 6

type Props = {
  /** On the phone. */
  path: string
  onError?: () => void
}

/** A picture fitted whole into its place. Two fingers enlarge it, then one finger moves it. */
export const ZoomablePicture = ({ path, onError }: Props) => {
  const [uri, setUri] = useState<string>()
  const [view, setView] = useState<Size>({ width: 0, height: 0 })
  const [zoom, setZoom] = useState(FITTED)
  const [start, setStart] = useState(FITTED)

  const fail = useEffectEvent(() => onError?.())
  useEffect(() => {
    let closed = false
    files.viewUri(path).then(
      (address) => !closed && setUri(address),
      () => !closed && fail(),
    )
    return () => {
      closed = true
    }
  }, [path])

  const show = (next: Zoom) => setZoom(inBounds(next, view, view))
  const begin = () => setStart(zoom)
  const pinch = Gesture.Pinch()
    .runOnJS(true)
    .onStart(begin)
    .onUpdate(({ scale, focalX, focalY }) => {
      const allowed = Math.min(LARGEST, Math.max(1, start.scale * scale))
      show(zoomAt(start, allowed, { x: focalX - view.width / 2, y: focalY - view.height / 2 }))
    })
  const pan = Gesture.Pan()
    .runOnJS(true)
    .maxPointers(1)
    .onStart(begin)
    .onUpdate(({ translationX, translationY }) =>
      show({ ...start, x: start.x + translationX, y: start.y + translationY }),
    )

  const { scale, x, y } = zoom
  return (
    <GestureDetector gesture={Gesture.Simultaneous(pinch, pan)}>
      <View style={styles.place} onLayout={({ nativeEvent }) => setView(nativeEvent.layout)} testID="picture">
        {uri && (
          <Image
            source={{ uri }}
            resizeMode="contain"
            style={[StyleSheet.absoluteFill, { transform: [{ translateX: x }, { translateY: y }, { scale }] }]}
            onError={onError}
          />
        )}
      </View>
    </GestureDetector>
  )
}

const styles = StyleSheet.create({ place: { flex: 1, overflow: 'hidden' } })
