/*
 * Shows either the title or a search box, and turns typing into searches of the list. Two texts
 * are kept apart: `text` is what stands in the box, `value` is what the list was searched for, and
 * they differ while the user types. Typing flows out through `onSearch`; a `value` changed
 * elsewhere flows back in, but only while the box is not focused. An empty box closes by itself
 * when it loses the focus or the keyboard goes, except that an open filter holds it open after a
 * lost focus.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, View, type ImageSourcePropType, type LayoutChangeEvent } from 'react-native'
import { IconButton } from '@/components/basics/IconButton'
import { Text } from '@/components/basics/Text'
import { TextInput } from '@/components/basics/TextInput'
import { appBarStyles } from '@/components/layout/appBarStyles'
import { BackButton } from '@/components/layout/BackButton'
import { HeaderBand } from '@/components/layout/HeaderBand'
import { useKeyboard } from '@/components/layout/useKeyboard'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, responsiveFontSize, verticalScale } from '@/core/scaling'
import { filterAllowedCharacters } from '@/core/text'
import { useEffectEvent } from '@/platform/useEffectEvent'

type Props = {
  titleTx: string
  /** The text that the list was searched for. */
  value: string
  /**
   * `delay` is how long to hold the search back: the pause while typing, 0 when the box is closed.
   */
  onSearch: (text: string, delay: number) => void
  /** While the filter is open, the box may lose the focus without being closed. */
  isShowFilter?: boolean
  /** Without it the header has no filter button. */
  onFilterPress?: () => void
  /** Without it the header has no back button. */
  onBackPress?: () => void
  onLayout?: (event: LayoutChangeEvent) => void
}

const TYPING_PAUSE = 500

/** The title of a list, which makes room for a search box. */
export const ListContractHeader = ({
  titleTx,
  value,
  onSearch,
  isShowFilter = false,
  onFilterPress,
  onBackPress,
  onLayout,
}: Props) => {
  // Opened by the magnifier or by a `value` that arrives from the list, so it says nothing about
  // the focus.
  const [isSearching, setSearching] = useState(false)
  const [isFocused, setFocused] = useState(false)
  const [text, setText] = useState(value)
  const keyboardHeight = useKeyboard()

  // Characters that are not allowed are dropped before anything else, so the box and the search
  // get the same text.
  const type = (typed: string) => {
    const allowed = filterAllowedCharacters(typed)
    setText(allowed)
    // Spaces at the ends make no new search: going from "ab" to "ab " changes the box only, while
    // "ab c" is searched for.
    if (allowed.trim() !== text.trim()) onSearch(allowed, TYPING_PAUSE)
  }
  const closeSearch = () => {
    setSearching(false)
    // The field goes without losing the focus first.
    setFocused(false)
    setText('')
    // `text` is still the text of this render here, although the state was just emptied. So a
    // typed text whose search may still be pending is cleared too, and a box that was empty all
    // along causes no reload.
    if (value || text) onSearch('', 0)
  }
  // With the focus in the box, the cross only empties it and the user can type on. Without the
  // focus the box closes as well, and the search for nothing goes out at once instead of after the
  // pause.
  const clear = () => {
    type('')
    if (!isFocused) closeSearch()
  }

  // As an effect event it sees the text and the filter state at the moment the timer fires, not
  // those at the time the focus was lost.
  const closeIfLeftEmpty = useEffectEvent(() => {
    if (isSearching && !text && !isShowFilter) closeSearch()
  })
  useEffect(() => {
    if (isFocused) return
    // Getting the focus back within 100 ms clears the timer, and the box stays.
    const timer = setTimeout(() => closeIfLeftEmpty(), 100)
    return () => clearTimeout(timer)
  }, [isFocused])

  // Android can hide the keyboard and leave the field focused, so a lost focus alone would not
  // close an empty box. A box with text stays open.
  const followKeyboard = useEffectEvent(() => {
    if (!keyboardHeight && !text) setSearching(false)
  })
  useEffect(() => followKeyboard(), [keyboardHeight])

  // Other screens search and clear the list too: the box must not name a text that the rows were not searched for.
  const followList = useEffectEvent(() => {
    // While the user is typing, the answer to an earlier text must not overwrite what stands in
    // the box now.
    if (isFocused) return
    setText(value.trim())
    // A box opened this way does not take the focus, since `autoFocus` is set only for an empty
    // `value`. An emptied `value` brings the title back.
    setSearching(!!value)
  })
  useEffect(() => followList(), [value])

  return (
    <HeaderBand style={styles.row} onLayout={onLayout}>
      {isSearching ? (
        <>
          <HeaderButton icon={Icons.ARROW_LEFT} labelTx="common.close" testID="close-search" onPress={closeSearch} />
          <View style={styles.box}>
            <TextInput
              autoFocus={!value}
              value={text}
              onChangeText={type}
              maxLength={64}
              returnKeyType="done"
              placeholder={translate('listContract.enterCodeNameContract')}
              style={styles.input}
              testID="search-contract"
              onFocus={() => setFocused(true)}
              onBlur={() => {
                setFocused(false)
                // Sets the state directly and not through `type`: "ab " becomes "ab" without a new
                // search.
                setText(text.trim())
              }}
            />
            {!!value && (
              <IconButton
                icon={Icons.ICON_X}
                tintColor={AppColors.color_6B7280}
                iconStyle={styles.cross}
                label={translate('common.clear')}
                onPress={clear}
                testID="clear-search"
              />
            )}
          </View>
        </>
      ) : (
        <>
          {onBackPress && <BackButton tintColor={AppColors.color_FFFFFF} onPress={onBackPress} />}
          <Text tx={titleTx} numberOfLines={1} style={[appBarStyles.title, styles.title]} accessibilityRole="header" />
          <HeaderButton
            icon={Icons.MAGNIFIER}
            labelTx="templateContract.search"
            testID="open-search"
            onPress={() => setSearching(true)}
          />
        </>
      )}
      {onFilterPress && (
        <HeaderButton
          icon={Icons.FILTER}
          labelTx="FilterContract.filter"
          testID="open-filter"
          onPress={onFilterPress}
        />
      )}
    </HeaderBand>
  )
}

type ButtonProps = { icon: ImageSourcePropType; labelTx: string; testID: string; onPress: () => void }

/**
 * A white icon button for the band; the label is given as a translation key and is translated
 * here.
 */
const HeaderButton = ({ icon, labelTx, testID, onPress }: ButtonProps) => (
  <IconButton
    icon={icon}
    tintColor={AppColors.color_FFFFFF}
    iconStyle={styles.icon}
    label={translate(labelTx)}
    onPress={onPress}
    testID={testID}
  />
)

const styles = StyleSheet.create({
  row: { gap: horizontalScale(20), paddingBottom: verticalScale(12) },
  title: { flex: 1, textAlign: 'left', lineHeight: verticalScale(36), fontSize: responsiveFontSize(18) },
  icon: perfectSize(24, 24),
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: verticalScale(36),
    paddingHorizontal: horizontalScale(12),
    borderRadius: horizontalScale(10),
    backgroundColor: AppColors.color_FFFFFF,
  },
  input: { ...texts.field, flex: 1, height: 44, padding: 0 },
  cross: { ...perfectSize(12, 12), marginLeft: horizontalScale(8) },
})
