import { useMemo, useState } from 'react'
import { Image, Keyboard, StyleSheet, TouchableOpacity, View, type ImageSourcePropType } from 'react-native'
import { Text } from '@/components/basics/Text'
import { Dialog } from '@/components/dialogs/Dialog'
import { DialogHeader } from '@/components/dialogs/DialogHeader'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { LongList } from '@/components/layout/LongList'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import type { Id } from '@/core/api/endpoints'
import { translate } from '@/core/i18n'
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
  onClose: () => void
}

/** What fits on a screen is found without a search. */
const FEW = 8

const folded = (text: string) => removeVietnameseAccents(text).replace(/\s/g, '')

/** A list of any length in a sheet, with a search that needs no accents. It is there while its owner draws it. */
export const SelectSheet = <C extends Choice>({ title, options, selected, onSelect, onClose }: Props<C>) => {
  const [text, setText] = useState('')
  const searched = useMemo(() => options.map((option) => ({ option, words: folded(option.label) })), [options])
  const wanted = folded(text)
  const isShort = options.length <= FEW
  const found = searched.filter(({ words }) => words.includes(wanted))
  const choose = (option: C) => {
    Keyboard.dismiss()
    onClose()
    if (String(option.id) !== String(selected ?? '')) onSelect(option)
  }
  return (
    <Dialog isVisible place="bottom" onBackdropPress={onClose} onBackButtonPress={onClose} testID="select-sheet">
      <DialogHeader title={title} onClose={onClose} />
      <View style={styles.search}>
        {!isShort && (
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
      <LongList
        key={text}
        items={found}
        empty={<Text tx="listContract.noRecordsFound" style={styles.nothing} />}
        style={!isShort && styles.list}
      >
        {({ option }) => {
          const isSelected = String(option.id) === String(selected ?? '')
          return (
            <TouchableOpacity
              key={option.id}
              style={[styles.row, isSelected && styles.selected]}
              onPress={() => choose(option)}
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
    </Dialog>
  )
}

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
