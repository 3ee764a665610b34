/*
 * Draws a field that unfolds a searchable list in place, where several options can be ticked. The
 * owner holds both the choice and the open state: taps go out through `onChange` and `onToggle`,
 * and what is drawn follows only when new `chosen` and `isOpen` props come in. The one thing kept
 * here is the search text. It narrows `options` on the device, and is passed to `onSearch` as well
 * when the owner gives one.
 */
import { useState, type ReactNode } from 'react'
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { LongList } from '@/components/layout/LongList'
import { texts } from '@/components/styles/texts'
import { AppColors, FontText } from '@/core/constants'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, responsiveFontSize, verticalScale } from '@/core/scaling'
import { removeVietnameseAccents } from '@/core/text'

type Props<T> = {
  options: T[]
  /**
   * Whole options, not keys, so that the closed field can still name a choice that `options` no
   * longer holds.
   */
  chosen: T[]
  /**
   * Gets the complete new selection, not just the option that was tapped. A new choice comes last.
   */
  onChange: (chosen: T[]) => void
  /** Tells two options apart. */
  keyOf: (option: T) => string
  /** What is shown of an option, and what a search looks at. */
  labelOf: (option: T) => string
  /** What the closed field shows of a chosen option, when that is less. */
  nameOf?: (option: T) => string
  renderOption: (option: T) => ReactNode
  isOpen: boolean
  /**
   * Gets the state that is wanted, the opposite of `isOpen` at the time of the tap.
   */
  onToggle: (isOpen: boolean) => void
  placeholder: string
  searchPlaceholder: string
  /** For options that the service finds; the list narrows by itself meanwhile. */
  onSearch?: (text: string) => void
}

/** A choice of several from a list that opens below the field. What was chosen stays when a search hides it. */
export const MultiSelect = <T,>({ options, chosen, onChange, keyOf, labelOf, isOpen, onToggle, ...rest }: Props<T>) => {
  const [text, setText] = useState('')
  // Typed text and labels go through the same accent removal, so accents on either side do not
  // hinder a match. A blank text matches every option.
  const wanted = removeVietnameseAccents(text.trim())
  const matches = (option: T) => removeVietnameseAccents(labelOf(option)).includes(wanted)
  // Compared by key rather than by object, since options that are loaded anew may be other objects
  // for the same entries.
  const chosenKeys = chosen.map(keyOf)

  const toggle = (option: T) => {
    // With A and B chosen, a tap on C filters nothing out: the lengths are equal, so C is
    // appended. A tap on A leaves one of two, so just B is reported. `chosen` itself is never
    // altered.
    const others = chosen.filter((it) => keyOf(it) !== keyOf(option))
    onChange(others.length === chosen.length ? [...chosen, option] : others)
  }
  const search = (typed: string) => {
    // Kept as typed, for the input shows this value and a space at the end must survive until the
    // next word. Trimming happens only for the comparison.
    setText(typed)
    rest.onSearch?.(typed)
  }
  const open = () => {
    // This component stays mounted while the panel is closed, so an old text would otherwise still
    // filter the list at the next opening.
    setText('')
    onToggle(!isOpen)
  }

  // The search text is the key of the list, so each change of it mounts a new list, which starts
  // without the scroll position of the old findings.
  return (
    <View>
      <TouchableOpacity
        style={[styles.field, isOpen && styles.fieldOpen]}
        onPress={open}
        accessibilityRole="combobox"
        aria-expanded={isOpen}
        testID="multi-select"
      >
        <Text
          text={chosen.map(rest.nameOf ?? labelOf).join(', ') || rest.placeholder}
          style={[styles.text, !chosen.length && styles.placeholder]}
        />
        <Image
          source={Icons.ARROW_DOWN}
          tintColor={AppColors.color_6B7280}
          style={[styles.arrow, isOpen && styles.arrowOpen]}
        />
      </TouchableOpacity>
      {isOpen && (
        <View style={styles.panel}>
          <PrimaryInput
            value={text}
            onChangeText={search}
            placeholder={rest.searchPlaceholder}
            autoCorrect={false}
            prefixComponent={
              <Image source={Icons.SEARCH} tintColor={AppColors.color_6B7280} style={styles.searchIcon} />
            }
            testID="multi-select-search"
          />
          <LongList
            key={text}
            items={options.filter(matches)}
            empty={<Text tx="listContract.noRecordsFound" style={styles.nothing} />}
            style={styles.list}
          >
            {(option) => {
              const isChosen = chosenKeys.includes(keyOf(option))
              return (
                <TouchableOpacity
                  key={keyOf(option)}
                  style={styles.row}
                  onPress={() => toggle(option)}
                  accessibilityRole="checkbox"
                  aria-checked={isChosen}
                  testID="multi-select-option"
                >
                  <View style={styles.option}>{rest.renderOption(option)}</View>
                  {isChosen && <Image source={Icons.TICK_GREEN} style={styles.icon} />}
                </TouchableOpacity>
              )
            }}
          </LongList>
        </View>
      )}
    </View>
  )
}

/**
 * The panel is part of the normal layout and pushes down what follows the field; the highest
 * height of the list limits by how much.
 */
const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: verticalScale(42),
    paddingHorizontal: horizontalScale(10),
    paddingVertical: verticalScale(8),
    borderWidth: 1,
    borderRadius: 8,
    borderColor: AppColors.color_C2C2C2,
  },
  fieldOpen: { borderColor: AppColors.primaryColor },
  text: { ...texts.body, flex: 1 },
  placeholder: { color: AppColors.textHint },
  arrow: { ...perfectSize(16, 16), marginLeft: horizontalScale(8) },
  arrowOpen: { transform: [{ rotate: '180deg' }] },
  panel: {
    marginTop: verticalScale(4),
    padding: horizontalScale(8),
    borderWidth: 1,
    borderRadius: 8,
    borderColor: AppColors.color_E5E7EB,
  },
  icon: perfectSize(18, 18),
  searchIcon: { ...perfectSize(18, 18), marginRight: horizontalScale(6) },
  list: { maxHeight: verticalScale(180), marginTop: verticalScale(4) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(8),
    paddingVertical: verticalScale(10),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColors.color_D1D3D8,
  },
  option: { flex: 1 },
  nothing: {
    paddingVertical: verticalScale(16),
    textAlign: 'center',
    fontSize: responsiveFontSize(13),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.textQuiet,
  },
})
