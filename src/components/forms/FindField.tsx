/*
 * Searches while the user types and offers the results in a list below the input. The typed text
 * goes through `useFound`, which returns the results and whether a search is running; the list is
 * open only while the input has focus and something was found. Choosing a result clears the text,
 * takes the focus away and either passes the item to the owner or tells that it is already there.
 * The list of chosen items stays with the owner.
 */
import { useRef, useState, type ReactNode } from 'react'
import { ActivityIndicator, Image, Keyboard, StyleSheet, TouchableOpacity, type TextInput } from 'react-native'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { useFound } from '@/components/forms/useFound'
import { LongList } from '@/components/layout/LongList'
import { Revealed } from '@/components/layout/RevealingScroll'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Pictures } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { showToastCenter } from '@/core/toasts'

/**
 * `T` stays opaque here: items are told apart by `keyOf`, named by `labelOf` and drawn by
 * `children`.
 */
type Props<T> = {
  placeholder: string
  /** What it fails with is not told: nothing is found. */
  find: (text: string) => Promise<T[]>
  /** What has been chosen so far. */
  chosen: readonly T[]
  /**
   * Called only for an item whose key isn't among `chosen`; the owner has to add it there for the
   * next check to know it.
   */
  onChoose: (item: T) => void
  /**
   * Decides what counts as the same item and also serves as the React key of a result, so it must
   * be unique among the results. Two objects with equal keys are duplicates, even if their other
   * fields differ.
   */
  keyOf: (item: T) => string
  labelOf: (item: T) => string
  /** How a result is drawn. */
  children: (item: T) => ReactNode
  testID?: string
}

/** Adds to a list what the service finds for a text. Nothing can be in the list twice. */
export const FindField = <T,>({ find, chosen, onChoose, keyOf, labelOf, children, placeholder, testID }: Props<T>) => {
  const [text, setText] = useState('')
  // Follows the focus, not the keystrokes: it is set on focus and cleared on blur.
  const [isTyping, setTyping] = useState(false)
  const field = useRef<TextInput>(null)
  const { found, isSearching } = useFound(text, find)
  // Clears the text and drops the focus for a duplicate too, so the search ends the same way
  // whether the item is added or refused with a toast.
  const choose = (item: T) => {
    setText('')
    Keyboard.dismiss()
    field.current?.blur()
    if (chosen.some((it) => keyOf(it) === keyOf(item)))
      showToastCenter(translate('common.nameExistsInList', { name: labelOf(item) }))
    else onChoose(item)
  }
  // Without results no empty box is drawn, so a search that finds nothing leaves just the input.
  const isOpen = isTyping && found.length > 0
  return (
    <Revealed call={isOpen ? found : undefined}>
      <PrimaryInput
        placeholder={placeholder}
        value={text}
        onChangeText={setText}
        onFocus={() => setTyping(true)}
        onBlur={() => {
          setTyping(false)
          // The updater form works on the latest text. When `choose` has just cleared it, the blur
          // that follows trims the empty text and can't bring the old one back; otherwise " anna "
          // becomes "anna".
          setText((typed) => typed.trim())
        }}
        inputRef={field}
        autoCorrect={false}
        spellCheck={false}
        prefixComponent={<Image source={Pictures.itemAdd} tintColor={AppColors.primaryColor} style={styles.icon} />}
        suffixComponent={isSearching && <ActivityIndicator size="small" color={AppColors.primaryColor} />}
        testID={testID}
      />
      {isOpen && (
        <LongList items={found} style={styles.results}>
          {(item) => (
            <TouchableOpacity
              key={keyOf(item)}
              style={styles.result}
              onPress={() => choose(item)}
              accessibilityRole="button"
              testID="found"
            >
              {children(item)}
            </TouchableOpacity>
          )}
        </LongList>
      )}
    </Revealed>
  )
}

/**
 * `maxHeight` limits the list's height, while a short list takes less.
 */
const styles = StyleSheet.create({
  icon: { ...perfectSize(16, 16), marginRight: horizontalScale(8) },
  results: {
    maxHeight: verticalScale(200),
    marginTop: verticalScale(4),
    borderWidth: 1,
    borderRadius: 8,
    borderColor: AppColors.color_E5E7EB,
  },
  result: {
    paddingHorizontal: horizontalScale(12),
    paddingVertical: verticalScale(10),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColors.color_D1D3D8,
  },
})
