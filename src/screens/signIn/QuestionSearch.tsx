/*
 * Draws a row of category chips that scrolls sideways and a search box below it. Both read their
 * value from questionStore and write each change straight back to it, so the store holds the only
 * copy of the choice and the text, and other readers of the store see them at once. Only the focus
 * of the box is kept here. While the store loads, placeholders take the place of the chips.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Animated, Image, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native'
import { HitArea } from '@/components/basics/HitArea'
import { IconButton } from '@/components/basics/IconButton'
import { Text } from '@/components/basics/Text'
import { TextInput } from '@/components/basics/TextInput'
import { useShimmerAnimation } from '@/components/basics/useShimmerAnimation'
import { texts } from '@/components/styles/texts'
import { AppColors, FontText } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { responsiveFontSize, screenWidth } from '@/core/scaling'
import { useStore } from '@/core/storeContext'

/**
 * MARGIN and GAP are used by the styles and by shareOfWidth alike. Spacing changed in the styles
 * alone would make the computed widths miss the screen.
 */
const MARGIN = 16
const GAP = 8
const PLACEHOLDERS = 4

/** Chips share the width of the screen, as long as that leaves room for a word; otherwise they take what they need. */
const shareOfWidth = (count: number) => {
  // Takes off both margins and the gaps between the chips, one fewer than there are chips. On a
  // screen 390 wide, four chips get (390 - 32 - 24) / 4 = 83.5 each, and five would get (390 - 32
  // - 32) / 5 = 65.2.
  const width = (screenWidth - 2 * MARGIN - GAP * (count - 1)) / count
  // With undefined the style sets no width: the 83.5 above is used, while at 65.2 a chip grows
  // with its label and the row scrolls.
  return width >= 80 ? width : undefined
}

/** The categories and the search box over the questions. */
export const SearchSection = observer(() => {
  // Loading swaps the chips only. The search box stays mounted, so its focus and text outlast a
  // reload.
  const { isLoading } = useStore().questionStore
  return (
    <View style={styles.section}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={styles.scroller}
        contentContainerStyle={styles.chips}
      >
        {isLoading ? <ChipPlaceholders /> : <Chips />}
      </ScrollView>
      <SearchBox />
    </View>
  )
})

const ChipPlaceholders = () => {
  // The hook is called once for the row, so all the placeholders pulse together.
  const { shimmerStyle } = useShimmerAnimation({ duration: 700, outputRange: [1, 0.5] })
  return Array.from({ length: PLACEHOLDERS }, (_, index) => (
    <Animated.View
      key={index}
      style={[styles.chip, styles.placeholder, { width: shareOfWidth(PLACEHOLDERS) }, shimmerStyle]}
    />
  ))
}

const Chips = observer(() => {
  // Each chip gets its width from the number of categories, so they are all equal or all sized by
  // their labels. An empty list calls shareOfWidth not at all, which keeps it from dividing by
  // zero.
  const { categories, selectedCategory, setSelectedCategory } = useStore().questionStore
  return categories.map(({ id, label }) => {
    // Compared by id, so the ids must be unique for a single chip to be marked. The same id serves
    // as the key.
    const isSelected = id === selectedCategory
    return (
      <TouchableOpacity
        key={id}
        style={[
          styles.chip,
          { width: shareOfWidth(categories.length) },
          isSelected ? styles.selected : styles.outlined,
        ]}
        onPress={() => setSelectedCategory(id)}
        accessibilityRole="button"
        aria-selected={isSelected}
        testID="category"
      >
        <HitArea />
        <Text text={label} numberOfLines={1} style={[styles.label, isSelected && styles.selectedLabel]} />
      </TouchableOpacity>
    )
  })
})

const SearchBox = observer(() => {
  const { searchText, setSearchText } = useStore().questionStore
  // Nothing but the look of the box depends on the focus, so it stays out of the store.
  const [isFocused, setFocused] = useState(false)
  return (
    <View style={[styles.box, isFocused && styles.focused]}>
      <Image source={Icons.MAGNIFIER} resizeMode="contain" tintColor={AppColors.color_9CA3AF} style={styles.icon} />
      <TextInput
        style={styles.input}
        placeholder={translate('question.searchPlaceholder')}
        value={searchText}
        onChangeText={setSearchText}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        testID="question-search"
      />
      {!!searchText && (
        <IconButton
          icon={Icons.CLOSE_X}
          tintColor={AppColors.color_9CA3AF}
          iconStyle={styles.cross}
          label={translate('common.clear')}
          onPress={() => setSearchText('')}
        />
      )}
    </View>
  )
})

/**
 * Some numbers here belong together. The scroller's padding of 7 makes room around a chip of 30,
 * 44 in all, and its margin of -7 gives that room back to the layout. The focused box has a border
 * of 2 and a padding of 13 instead of 1 and 14: both make 15, so its content does not shift.
 */
const styles = StyleSheet.create({
  section: { gap: 12, paddingBottom: 4 },
  // A scrolling view cuts off the hit areas of the chips, which reach over their edges.
  scroller: { marginVertical: -7 },
  chips: { gap: GAP, paddingHorizontal: MARGIN, paddingVertical: 7 },
  chip: { height: 30, borderRadius: 15, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 12 },
  placeholder: { backgroundColor: AppColors.color_EEEEEE },
  selected: { backgroundColor: AppColors.color_EE0033 },
  outlined: { borderWidth: 1, borderColor: AppColors.color_E5E7EB, backgroundColor: AppColors.color_FFFFFF },
  label: { fontSize: responsiveFontSize(13), fontFamily: FontText.ROBOTO_MEDIUM, color: AppColors.textQuiet },
  selectedLabel: { color: AppColors.color_FFFFFF },
  box: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginHorizontal: MARGIN,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: AppColors.color_E5E7EB,
  },
  focused: { borderWidth: 2, paddingHorizontal: 13, borderColor: AppColors.color_FCCCD6 },
  icon: { width: 20, height: 20 },
  cross: { width: 16, height: 16 },
  input: { ...texts.field, flex: 1, minWidth: 0, height: '100%', padding: 0 },
})
