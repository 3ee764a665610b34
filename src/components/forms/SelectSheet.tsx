/*
 * Offers a list in a bottom sheet from which one entry is chosen. Labels are folded once for each
 * `options` array, the typed text is folded in the same way, and a memoised list shows the entries
 * that contain it. A tap closes the sheet and then reports either a new choice or the removal of
 * the standing one. The sheet has no open state: the owner mounts it to open it and must unmount
 * it in `onClose`.
 */
import { memo, useCallback, useDeferredValue, useMemo, useState } from 'react'
import { Image, Keyboard, StyleSheet, TouchableOpacity, View, type ImageSourcePropType } from 'react-native'
import { Text } from '@/components/basics/Text'
import { Dialog } from '@/components/dialogs/Dialog'
import { DialogHeader } from '@/components/dialogs/DialogHeader'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { LongList } from '@/components/layout/LongList'
import { texts } from '@/components/styles/texts'
import type { Id } from '@/core/api/endpoints'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { sameId } from '@/core/ids'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, screenHeight, verticalScale } from '@/core/scaling'
import { removeVietnameseAccents } from '@/core/text'

/** One entry of a catalogue. */
export type Choice = { id: Id; label: string; image?: ImageSourcePropType }

type Props<C extends Choice> = {
  title: string
  options: readonly C[]
  selected?: Id | null
  /** Not called for the choice that stands already. */
  onSelect: (option: C) => void
  /** A tap on the choice that stands takes it back. */
  onClear?: () => void
  /**
   * Called for a choice as well as for the backdrop, the back button and the header, so it does
   * not tell that nothing was chosen.
   */
  onClose: () => void
}

/** What fits on a screen is found without a search. */
const FEW = 8

/**
 * Spaces are dropped on both sides, so "an binh" and "anbinh" find the same entries. A text of
 * spaces alone folds to nothing and matches everything.
 */
const folded = (text: string) => removeVietnameseAccents(text).replace(/\s/g, '')

/** A list of any length in a sheet, with a search that needs no accents. It is there while its owner draws it. */
export const SelectSheet = <C extends Choice>({ title, options, selected, onSelect, onClear, onClose }: Props<C>) => {
  const [text, setText] = useState('')
  // Folding a long catalogue at each key press would be wasted work. The stable array also lets
  // the memoised list skip renders.
  const searched = useMemo(() => options.map((option) => ({ option, words: folded(option.label) })), [options])
  // Needs a stable identity, or `Matches` would render at each key press in spite of `memo`.
  const choose = useCallback(
    (option: Choice) => {
      Keyboard.dismiss()
      // The owner is told to close before it hears of the choice, so whatever `onSelect` or
      // `onClear` does comes after that. Without `onClear`, a tap on the standing choice merely
      // closes the sheet.
      onClose()
      if (sameId(option.id, selected)) onClear?.()
      else onSelect(option as C)
    },
    [onClear, onClose, onSelect, selected],
  )
  // With 8 entries there is no search field and the text stays empty, so all are listed; with 9 it
  // appears. The list gets the deferred text: the field redraws at once with the new letter, while
  // the list still has its old props and is skipped, then catches up.
  return (
    <Dialog isVisible place="bottom" onBackdropPress={onClose} onBackButtonPress={onClose} testID="select-sheet">
      <DialogHeader title={title} onClose={onClose} />
      <View style={styles.search}>
        {options.length > FEW && (
          <PrimaryInput
            value={text}
            onChangeText={setText}
            placeholder={translate('templateContract.search')}
            autoCorrect={false}
            prefixComponent={
              <Image source={Icons.SEARCH} tintColor={AppColors.color_6B7280} style={styles.magnifier} />
            }
            testID="select-search"
          />
        )}
      </View>
      <Matches searched={searched} text={useDeferredValue(text)} selected={selected} onChoose={choose} />
    </Dialog>
  )
}

/**
 * Typed with plain `Choice`, since `memo` does not keep a type parameter. The cast in `choose`
 * holds because these entries come from the caller's own `options`.
 */
type MatchesProps = {
  searched: { option: Choice; words: string }[]
  text: string
  selected?: Id | null
  onChoose: (option: Choice) => void
}

/** Follows the search field when there is time, so that typing never waits for it. */
const Matches = memo(({ searched, text, selected, onChoose }: MatchesProps) => {
  const wanted = folded(text)
  // Keyed by the text, so new findings come in a new list that starts at its top. The fixed height
  // depends on the size of the whole catalogue, not on the number of findings.
  return (
    <LongList
      key={text}
      items={searched.filter(({ words }) => words.includes(wanted))}
      empty={<Text tx="listContract.noRecordsFound" style={styles.nothing} />}
      style={searched.length > FEW && styles.list}
    >
      {({ option }) => {
        const isSelected = sameId(option.id, selected)
        return (
          <TouchableOpacity
            key={option.id}
            style={[styles.row, isSelected && styles.selected]}
            onPress={() => onChoose(option)}
            accessibilityRole="radio"
            aria-checked={isSelected}
            testID="select-option"
          >
            {option.image && <Image source={option.image} resizeMode="contain" style={styles.tick} />}
            <Text text={option.label} style={styles.label} />
            {isSelected && <Image source={Icons.TICK_GREEN} style={styles.tick} />}
          </TouchableOpacity>
        )
      }}
    </LongList>
  )
})

const styles = StyleSheet.create({
  search: { marginVertical: verticalScale(12) },
  magnifier: { ...perfectSize(16, 16), marginRight: horizontalScale(8) },
  // As high for three findings as for a thousand: nothing moves while the user searches.
  list: { height: screenHeight / 2 - verticalScale(110) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(8),
    minHeight: verticalScale(44),
    paddingHorizontal: horizontalScale(8),
    paddingVertical: verticalScale(8),
    borderRadius: 8,
  },
  selected: { backgroundColor: AppColors.color_F2F4F7 },
  label: { ...texts.body, flex: 1 },
  tick: perfectSize(16, 16),
  nothing: { ...texts.empty, marginTop: verticalScale(24), textAlign: 'center' },
})
