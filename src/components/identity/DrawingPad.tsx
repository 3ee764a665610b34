/*
 * Records each finger stroke as a list of points and draws the strokes as SVG paths over an
 * optional earlier picture. The touch handlers add to the strokes and count those that have ended;
 * comparing the two numbers tells whether a finger is still down. An effect turns that into
 * messages for the owner: an empty string while a stroke is under way, then a capture of the drawn
 * view once it has ended.
 */
import { useEffect, useMemo, useRef, useState, type ReactNode } from 'react'
import { Image, PanResponder, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { wait } from '@/core/wait'
import { capture } from '@/platform/capture'
import { logError } from '@/platform/monitoring'
import type { Point } from '@/platform/pdfGeometry'
import { useEffectEvent } from '@/platform/useEffectEvent'

type Pen = { color: string; width: number }
type Stroke = Pen & { points: Point[] }

type Props = {
  pen: Pen
  /** A drawing to go on with, in Base64. Another `key` gives an empty pad. */
  start?: string
  /** The drawing after each stroke: a PNG without a background, in Base64; "" while one is being drawn. */
  onDraw: (picture: string) => void
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** The line bends halfway between the points that the finger was seen at. */
const pathOf = ([first, ...rest]: Point[]) =>
  rest.reduce((path, { x, y }, i) => {
    // The last point has no successor and stands in for it, so the line ends exactly there. Points
    // (0,0), (10,0), (20,10) give "Q10 0 15 5", which stops halfway to the third point, then "Q20
    // 10 20 10".
    const next = rest[i + 1] ?? { x, y }
    // The short "l0.1 0" at the path's start gives a mere tap some length, so that the round caps
    // show it as a dot.
    return `${path} Q${x} ${y} ${(x + next.x) / 2} ${(y + next.y) / 2}`
  }, `M${first.x} ${first.y} l0.1 0`)

/** A finger writes on it. The screen around it doesn't scroll meanwhile. */
export const DrawingPad = ({ pen, start, onDraw, style, children }: Props) => {
  // Kept from the first render. An owner may hand the picture from onDraw back as start, and
  // following it would paint the captured strokes under the live ones.
  const [ground] = useState(start)
  const [strokes, setStrokes] = useState<Stroke[]>([])
  const [finished, setFinished] = useState(0)
  const view = useRef<View>(null)

  const { color, width } = pen
  // Depends on colour and width, not on the pen object, which an owner may build anew on each
  // render. A PanResponder holds the state of its gesture, so replacing it in mid-stroke would
  // lose where the finger went down.
  const finger = useMemo(() => {
    const begin = (point: Point) => setStrokes((all) => [...all, { color, width, points: [point] }])
    const draw = (dx: number, dy: number) =>
      setStrokes((all) => {
        const last = all[all.length - 1]
        // dx and dy count from where the gesture began, so they are added to the stroke's first
        // point, not its latest. From (50,40), a move of 5 and -3 gives (55,37). A grant precedes
        // any move, so a last stroke exists.
        const [{ x, y }] = last.points
        return [...all.slice(0, -1), { ...last, points: [...last.points, { x: x + dx, y: y + dy }] }]
      })
    // Runs when the gesture is taken away as well as on release; otherwise the count would stay
    // behind the strokes and the pad would seem to be written on for good.
    const end = () => setFinished((count) => count + 1)
    return PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: ({ nativeEvent }) => begin({ x: nativeEvent.locationX, y: nativeEvent.locationY }),
      onPanResponderMove: (_, { dx, dy }) => draw(dx, dy),
      onPanResponderRelease: end,
      onPanResponderTerminate: end,
    })
  }, [color, width])

  // Lets the effect call onDraw without depending on it, so a new callback from the owner doesn't
  // start another capture.
  const tell = useEffectEvent(onDraw)
  // A stroke is added on touch and counted on release: 2 strokes with 1 finished means that the
  // second is being drawn.
  const isWriting = finished < strokes.length
  useEffect(() => {
    if (isWriting) tell('')
    // With nothing finished yet, a pad that has just appeared reports nothing, not even its
    // starting picture.
    if (isWriting || !finished) return
    let isLast = true
    // The stroke is on the screen by then.
    wait(50)
      .then(() => (isLast ? capture(view) : ''))
      .then((picture) => isLast && picture && tell(picture))
      .catch((error) => logError(error, 'Drawing'))
    // A new stroke or the pad's removal makes a pending capture void. The flag is checked before
    // and after capturing, so an outdated picture can't follow the "" of the next stroke.
    return () => {
      isLast = false
    }
  }, [finished, isWriting])

  // Only the inner view is captured, which keeps the children, such as a button, out of the
  // picture. Its collapsable={false} keeps a native view there for the capture.
  return (
    <View style={[styles.pad, style]} {...finger.panHandlers} testID="drawing-pad">
      <View ref={view} collapsable={false} style={styles.drawing}>
        {!!ground && <Image source={{ uri: `data:image/png;base64,${ground}` }} style={StyleSheet.absoluteFill} />}
        <Svg width="100%" height="100%">
          {strokes.map(({ color, width, points }, i) => (
            <Path
              key={i}
              d={pathOf(points)}
              stroke={color}
              strokeWidth={width}
              strokeLinecap="round"
              strokeLinejoin="round"
              fill="none"
            />
          ))}
        </Svg>
      </View>
      {children}
    </View>
  )
}

/**
 * The drawing lets touches through, so they land on the pad itself and locationX and locationY are
 * measured from the pad.
 */
const styles = StyleSheet.create({
  pad: { overflow: 'hidden', touchAction: 'none', userSelect: 'none' } as ViewStyle,
  drawing: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
})
