/*
 * Wraps a picture in a touch area that opens a bubble with its title. A tap measures where the
 * area stands, and the result goes into `anchor`. That one state both shows the overlay and tells
 * `Bubble` where to draw, so clearing it closes everything.
 */
import { useRef, useState, type ReactNode } from 'react'
import { Pressable, StyleSheet, TouchableOpacity, View } from 'react-native'
import { HitArea } from '@/components/basics/HitArea'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { horizontalScale, screenHeight, screenWidth, verticalScale } from '@/core/scaling'
import { findPlace } from '@/platform/findPlace'
import { Overlay } from '@/platform/Overlay'

type Props = {
  title: string
  /** Side of the touch area. */
  size?: number
  children: ReactNode
}

/**
 * Middle and edges of the touch area. `Bubble` sets them against the screen's size, so they have
 * to be counted from the screen's corner.
 */
type Anchor = { x: number; top: number; bottom: number }

/** Explains a picture in a bubble when it is tapped. */
export const ItemToolTip = ({ title, size = 18, children }: Props) => {
  const area = useRef<View>(null)
  const [anchor, setAnchor] = useState<Anchor>()
  const open = () =>
    findPlace(area.current, ({ x, y, width, height }) => setAnchor({ x: x + width / 2, top: y, bottom: y + height }))
  const close = () => setAnchor(undefined)
  return (
    <>
      <TouchableOpacity
        ref={area}
        onPress={open}
        style={[styles.area, { width: horizontalScale(size), height: horizontalScale(size) }]}
        accessibilityRole="button"
        accessibilityLabel={title}
      >
        <HitArea />
        {children}
      </TouchableOpacity>
      <Overlay visible={!!anchor} onBack={close}>
        <Pressable style={StyleSheet.absoluteFill} onPress={close} accessibilityElementsHidden />
        {anchor && <Bubble anchor={anchor} title={title} />}
      </Overlay>
    </>
  )
}

/** Stands below the picture, or above it in the lower half of the screen, and reaches towards the wider side. */
const Bubble = ({ anchor: { x, top, bottom }, title }: { anchor: Anchor; title: string }) => {
  // Above the picture the bubble is fixed by its `bottom`, so it grows upwards and its height need
  // not be known.
  const isBelow = top < screenHeight / 2
  const side = x < screenWidth / 2 ? 'left' : 'right'
  // Starts the bubble 24 before the picture's middle, so that the arrow lies over it. With a scale
  // of 1 and a screen 400 wide, x = 300 gives `right` and 100 - 24 = 76; x = 30 gives `left` and
  // 6, which is raised to 16.
  const distance = Math.max((side === 'left' ? x : screenWidth - x) - horizontalScale(24), MARGIN)
  return (
    <>
      <View style={[styles.arrow, { left: x - ARROW / 2, top: isBelow ? bottom + GAP : top - GAP - ARROW }]} />
      <View
        style={[
          styles.bubble,
          isBelow ? { top: bottom + GAP + ARROW / 2 } : { bottom: screenHeight - top + GAP + ARROW / 2 },
          { [side]: distance, maxWidth: Math.min(WIDEST, screenWidth - distance - MARGIN) },
        ]}
      >
        <Text text={title} style={styles.text} />
      </View>
    </>
  )
}

const MARGIN = horizontalScale(16)
const WIDEST = horizontalScale(260)
/**
 * Side of a square turned by 45 degrees. The bubble is drawn after it in the same colour and
 * covers half of it, which leaves a point.
 */
const ARROW = horizontalScale(10)
const GAP = verticalScale(2)

const styles = StyleSheet.create({
  area: { alignItems: 'center', justifyContent: 'center' },
  arrow: {
    position: 'absolute',
    width: ARROW,
    height: ARROW,
    backgroundColor: AppColors.color_2D3036,
    transform: [{ rotate: '45deg' }],
  },
  bubble: {
    position: 'absolute',
    paddingHorizontal: horizontalScale(12),
    paddingVertical: verticalScale(8),
    borderRadius: horizontalScale(8),
    backgroundColor: AppColors.color_2D3036,
  },
  text: { ...texts.detail, color: AppColors.color_FFFFFF },
})
