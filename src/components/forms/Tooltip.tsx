/*
 * Draws a small button that opens a popover over the screen, with an arrow pointing back at the
 * button. Nothing is measured until the tap: `open` finds the left edge to start from, `openFrom`
 * then measures the button and works out the position, and storing that position is what makes the
 * overlay visible. A tap outside or a back action clears it again.
 */
import { type ReactNode, type RefObject, useRef, useState } from 'react'
import { Image, Pressable, StyleSheet, TouchableOpacity, View } from 'react-native'
import { HitArea } from '@/components/basics/HitArea'
import { Text } from '@/components/basics/Text'
import { AppColors, FontText } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, responsiveFontSize, screenHeight, screenWidth, verticalScale } from '@/core/scaling'
import { findPlace } from '@/platform/findPlace'
import { Overlay } from '@/platform/Overlay'

type Props = {
  /** Usually a `TooltipContent`. */
  children: ReactNode
  /** The popover starts at the left edge of this view; without it, as near to the button as it fits. */
  alignTo?: RefObject<View | null>
  /** Share of the screen's width. */
  width?: number
  pictureSize?: number
}

/** The popover keeps inside the screen; the arrow stays under the button. */
const within = (value: number, highest: number) => Math.max(MARGIN, Math.min(value, highest))

/** A circled "i" that opens a popover below itself. */
export const Tooltip = ({ children, alignTo, width = 0.7, pictureSize = 50 }: Props) => {
  const button = useRef<View>(null)
  // Position and visibility are one state: undefined means closed, so the popover cannot be drawn
  // before it has been measured.
  const [place, setPlace] = useState<{ left: number; top: number; arrow: number }>()
  const popoverWidth = screenWidth * width

  // Measurements arrive in a callback, which is why the steps are nested rather than returning
  // values.
  const openFrom = (start: number) =>
    findPlace(button.current, ({ x, y, width: buttonWidth, height }) => {
      // On a screen 400 wide, the default share makes the popover 280 wide, so its left edge may
      // be at 110 at most: a start of 300 becomes 110, and one of 4 becomes 10. The margin is
      // applied last and wins if the popover is too wide for both limits.
      const left = within(start, screenWidth - popoverWidth - MARGIN)
      // On a screen 800 high, the top never goes below 550, however low the button is.
      const top = within(y + height + verticalScale(10), screenHeight - LOWEST)
      // Counted from the popover's left edge, not the screen's. For a button at 300 that is 18
      // wide, a popover at 110 and an arrow 12 wide, it is 300 + 9 - 110 - 6 = 193, which puts the
      // arrow's middle under the button's.
      setPlace({ left, top, arrow: x + buttonWidth / 2 - left - ARROW_WIDTH / 2 })
    })
  // Only the horizontal start comes from `alignTo`; height and arrow follow the button in either
  // case.
  const open = () => findPlace((alignTo ?? button).current, ({ x }) => openFrom(x))
  const close = () => setPlace(undefined)

  return (
    <>
      <TouchableOpacity
        ref={button}
        style={styles.button}
        onPress={open}
        accessibilityRole="button"
        accessibilityLabel={translate('common.info')}
        testID="tooltip-button"
      >
        <HitArea />
        <Text style={styles.letter}>i</Text>
      </TouchableOpacity>
      <Overlay visible={!!place} onBack={close} fade>
        <Pressable
          style={StyleSheet.absoluteFill}
          onPress={close}
          accessible={false}
          tabIndex={-1}
          testID="tooltip-outside"
        />
        {place && (
          <View style={[styles.popover, { left: place.left, top: place.top, width: popoverWidth }]} testID="tooltip">
            <View style={[styles.arrow, styles.arrowBorder, { left: place.arrow }]} />
            <View style={[styles.arrow, { left: place.arrow }]} />
            <View style={styles.content}>{children}</View>
            <Image
              source={Icons.INFO_TOOLTIP}
              resizeMode="contain"
              style={{ width: pictureSize, height: pictureSize }}
            />
          </View>
        )}
      </Overlay>
    </>
  )
}

/**
 * Each item's text is also its key, so the items of one popover have to differ.
 */
export const TooltipContent = ({ title, items = [] }: { title?: string; items?: string[] }) => (
  <>
    {!!title && <Text text={title} style={styles.text} />}
    {items.map((item) => (
      <View key={item} style={styles.item}>
        <Text style={styles.text}>•</Text>
        <Text text={item} style={[styles.text, styles.itemText]} />
      </View>
    ))}
  </>
)

const MARGIN = 10
/** Room that the popover needs above the screen's lower edge. */
const LOWEST = 250
const ARROW_WIDTH = horizontalScale(12)
const ARROW_HEIGHT = verticalScale(8)

/**
 * The arrow is a view without a size whose coloured bottom border, between two transparent sides,
 * forms a triangle. Two are stacked: the one in the border colour is drawn first and sits 1
 * higher, so only a thin rim of it shows around the other.
 */
const styles = StyleSheet.create({
  button: {
    width: 18,
    height: 18,
    marginLeft: 6,
    borderRadius: 9,
    borderWidth: 1,
    borderColor: AppColors.color_9CA3AF,
    alignItems: 'center',
    justifyContent: 'center',
  },
  letter: { fontSize: 11, lineHeight: 14, fontFamily: FontText.ROBOTO_BOLD, color: AppColors.textQuiet },
  popover: {
    position: 'absolute',
    flexDirection: 'row',
    alignItems: 'center',
    minWidth: horizontalScale(200),
    padding: 12,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: AppColors.color_FCCCD6,
    backgroundColor: AppColors.color_FFF7F9,
    elevation: 6,
    boxShadow: '0 4px 12px rgba(16, 24, 40, 0.12)',
  },
  arrow: {
    position: 'absolute',
    top: -ARROW_HEIGHT,
    borderLeftWidth: ARROW_WIDTH / 2,
    borderRightWidth: ARROW_WIDTH / 2,
    borderBottomWidth: ARROW_HEIGHT,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
    borderBottomColor: AppColors.color_FFF7F9,
  },
  arrowBorder: { top: -ARROW_HEIGHT - 1, borderBottomColor: AppColors.color_FCCCD6 },
  content: { flex: 1, marginRight: 12, gap: 4 },
  item: { flexDirection: 'row', gap: 6 },
  itemText: { flex: 1 },
  text: {
    fontSize: responsiveFontSize(11),
    lineHeight: verticalScale(15),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.text,
  },
})
