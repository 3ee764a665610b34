/*
 * Shows a field that either opens a list of options or passes its tap to the owner. DropdownButton
 * draws the title and picks the variant: PressField when there is an onPress and no options,
 * ListField otherwise. ListField measures itself on the screen, stores the resulting place, and
 * shows the list in an overlay there. The value belongs to the owner: a choice is reported through
 * onSelect and appears once the new value comes back as a prop.
 */
import { useRef, useState, type ReactNode } from 'react'
import {
  Image,
  Pressable,
  ScrollView,
  StyleSheet,
  TouchableOpacity,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native'
import { HitArea } from '@/components/basics/HitArea'
import { MaterialIcons } from '@/components/basics/MaterialIcons'
import { RequiredMark } from '@/components/basics/RequiredMark'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors, FontText } from '@/core/constants'
import { Icons } from '@/core/pictures'
import { horizontalScale, screenHeight, verticalScale } from '@/core/scaling'
import { findPlace } from '@/platform/findPlace'
import { Overlay } from '@/platform/Overlay'

/**
 * Values are matched with === and turned into strings for the row keys, so they should differ as
 * strings too: 1 and '1' would clash.
 */
export type Option<V> = { label: string; value: V }

type Props<V> = {
  label?: string
  asterisk?: boolean
  labelStyle?: StyleProp<TextStyle>
  placeholder?: string
  value?: V
  /**
   * Null and undefined count as an empty list, so an owner can pass data that hasn't arrived yet.
   */
  options?: Option<V>[] | null
  onSelect?: (value: V) => void
  /** Without options the field hands its tap to the owner, who opens a picker of its own. */
  onPress?: () => void
  /**
   * Used by the press field only; the list field shows the label of the chosen option.
   */
  displayText?: string
  suffixComponent?: ReactNode
  containerStyle?: StyleProp<ViewStyle>
  dropdownContainerStyle?: StyleProp<ViewStyle>
  dropdownTextStyle?: StyleProp<TextStyle>
  dropdownPlaceholderStyle?: StyleProp<TextStyle>
  /**
   * A limit for the list, not its size: a short list stays as low as its rows, and little room on
   * the screen lowers the limit further.
   */
  maxHeight?: number
  onFocus?: () => void
  onBlur?: () => void
  disabled?: boolean
  testID?: string
}

export const DropdownButton = <V,>({ label, asterisk = false, labelStyle, containerStyle, ...field }: Props<V>) => {
  // From here on the options are a real array, which ListField relies on when it reads length and
  // calls find and map.
  const options = Array.isArray(field.options) ? field.options : []
  return (
    <View style={containerStyle}>
      {!!label && (
        <Text numberOfLines={1} style={[styles.title, labelStyle]}>
          {label}
          {asterisk && <RequiredMark />}
        </Text>
      )}
      {field.onPress && !options.length ? <PressField {...field} /> : <ListField {...field} options={options} />}
    </View>
  )
}

const Arrow = ({ open = false }) => (
  <Image
    source={Icons.ARROW_DOWN}
    tintColor={AppColors.color_6B7280}
    style={[styles.arrow, open && styles.arrowOpen]}
  />
)

/**
 * The text is displayText if it isn't empty, then the value as a string, then the placeholder.
 */
const PressField = <V,>({ value, displayText, placeholder, suffixComponent, onPress, disabled, testID }: Props<V>) => (
  <TouchableOpacity
    style={styles.field}
    onPress={onPress}
    disabled={disabled}
    testID={testID}
    accessibilityRole="button"
  >
    <HitArea />
    <Text
      text={displayText || (value ? String(value) : placeholder)}
      numberOfLines={1}
      style={[styles.text, !value && styles.placeholder]}
    />
    {suffixComponent ?? <Arrow />}
  </TouchableOpacity>
)

/**
 * With no options the field is disabled, so an empty list can't be opened.
 */
const ListField = <V,>(props: Props<V> & { options: Option<V>[] }) => {
  const {
    options,
    value,
    placeholder,
    maxHeight = verticalScale(280),
    disabled,
    onSelect,
    onFocus,
    onBlur,
    testID,
  } = props
  const field = useRef<View>(null)
  // Serves as the open flag as well: undefined means closed, and a style object means open at that
  // place.
  const [place, setPlace] = useState<ViewStyle>()
  // Undefined when no option has this value; the field then shows the placeholder.
  const chosen = options.find((option) => option.value === value)

  // The field is measured at each opening, because scrolling or a new layout may have moved it
  // since the last one. The list opens only when the callback delivers the measurements.
  const open = () =>
    findPlace(field.current, ({ x: left, y: top, width, height }) => {
      // The room between the lower edge of the field and the bottom of the screen.
      const below = screenHeight - top - height
      // Opens upwards only if the list doesn't fit below and there is more room above. Take a
      // screen of 800, a field of height 48 at top 600, a limit of 280 and 10 rows of 44: below is
      // 152, the list needs min(280, 440) = 280, and 600 is more than 152, so it goes up.
      const upwards = below < Math.min(maxHeight, options.length * ROW_HEIGHT) && top > below
      // Two gaps are taken off the room: one towards the field, one towards the screen's edge. An
      // upward list is fixed by its bottom, so that a short one still touches the gap above the
      // field: 800 - 600 + 4 = 204 in the example above, with a gap of 4.
      setPlace({
        left,
        width,
        maxHeight: Math.min(maxHeight, (upwards ? top : below) - GAP * 2),
        ...(upwards ? { bottom: screenHeight - top + GAP } : { top: top + height + GAP }),
      })
      onFocus?.()
    })
  // Shared by the back action, a tap beside the list and a choice, so onBlur follows in each case.
  const close = () => {
    setPlace(undefined)
    onBlur?.()
  }

  // The full-size Pressable comes before the list and so lies beneath it: taps on a row reach the
  // row, and taps elsewhere close the list.
  return (
    <>
      <TouchableOpacity
        ref={field}
        style={[styles.field, props.dropdownContainerStyle, place && styles.fieldOpen]}
        onPress={open}
        disabled={disabled || !options.length}
        testID={testID}
        accessibilityRole="combobox"
        aria-expanded={!!place}
      >
        <HitArea />
        <Text
          text={chosen?.label ?? placeholder}
          numberOfLines={1}
          style={
            chosen
              ? [styles.text, props.dropdownTextStyle]
              : [styles.text, styles.placeholder, props.dropdownPlaceholderStyle]
          }
        />
        <Arrow open={!!place} />
      </TouchableOpacity>
      <Overlay visible={!!place} onBack={close}>
        <Pressable style={StyleSheet.absoluteFill} onPress={close} accessibilityElementsHidden />
        <ScrollView style={[styles.list, place]} persistentScrollbar keyboardShouldPersistTaps="handled">
          {options.map((option) => {
            // Compares the objects themselves, so if two options share a value, only the first is
            // marked.
            const isChosen = option === chosen
            return (
              <TouchableOpacity
                key={String(option.value)}
                style={styles.option}
                accessibilityRole="menuitem"
                onPress={() => {
                  // The choice is reported before closing, so onSelect has run by the time onBlur
                  // is called.
                  onSelect?.(option.value)
                  close()
                }}
              >
                <Text
                  text={option.label}
                  numberOfLines={1}
                  style={[styles.optionText, isChosen && styles.chosenText]}
                />
                {isChosen && <MaterialIcons name="check" size={horizontalScale(16)} color={AppColors.color_027A48} />}
              </TouchableOpacity>
            )
          })}
        </ScrollView>
      </Overlay>
    </>
  )
}

const GAP = verticalScale(4)
/**
 * An estimate for choosing the side only; the rows take their real height from their text and
 * padding.
 */
const ROW_HEIGHT = verticalScale(44)

/**
 * A ScrollView grows to fill its parent by default; flexGrow 0 keeps the list as tall as its rows,
 * up to the maxHeight in place.
 */
const styles = StyleSheet.create({
  title: { ...texts.heading, marginBottom: verticalScale(4), color: AppColors.black },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: verticalScale(48),
    paddingHorizontal: horizontalScale(10),
    borderRadius: horizontalScale(12),
    borderWidth: 1,
    borderColor: AppColors.color_D1D3D8,
    backgroundColor: AppColors.color_FFFFFF,
  },
  fieldOpen: { borderColor: AppColors.primaryColor },
  text: { ...texts.field, flex: 1 },
  placeholder: { color: AppColors.textHint },
  arrow: { width: horizontalScale(16), height: horizontalScale(16), marginLeft: horizontalScale(8) },
  arrowOpen: { transform: [{ rotate: '180deg' }] },
  list: {
    position: 'absolute',
    flexGrow: 0,
    paddingVertical: verticalScale(8),
    paddingHorizontal: horizontalScale(4),
    borderRadius: horizontalScale(16),
    backgroundColor: AppColors.color_FFFFFF,
    boxShadow: '0 12px 24px rgba(16, 24, 40, 0.08)',
    elevation: 12,
  },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: horizontalScale(14),
    paddingVertical: verticalScale(12),
    borderRadius: horizontalScale(10),
  },
  optionText: { ...texts.body, flex: 1, color: AppColors.black },
  chosenText: { color: AppColors.textRed, fontFamily: FontText.ROBOTO_MEDIUM },
})
