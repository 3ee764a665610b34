/*
 * Shows the current page in a field next to the page count, and moves to a typed page once the
 * field loses focus. Until then the typed text is a draft held here, which a change of `page` does
 * not overwrite. The page itself belongs to the owner.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { TextInput } from '@/components/basics/TextInput'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { horizontalScale, verticalScale } from '@/core/scaling'

type Props = {
  /** Counted from 1. */
  page: number
  /** 0 until the file tells it. */
  pageCount: number
  onPage: (page: number) => void
}

/** Tells which page is shown, and goes to the one that is typed. */
export const PageBox = ({ page, pageCount, onPage }: Props) => {
  // Undefined means that nobody is typing and `page` is shown; an empty text is a draft too, set
  // on focus to clear the field.
  const [typed, setTyped] = useState<string>()
  const go = () => {
    // With 12 pages, 40 becomes 12. An empty draft gives 0, which the check below drops, so
    // leaving the field untouched moves nowhere.
    const wanted = Math.min(Number(typed), pageCount)
    // Dropping the draft brings `page` back into the field, also when nothing usable was typed.
    setTyped(undefined)
    if (wanted > 0) onPage(wanted)
  }
  return (
    pageCount > 0 && (
      <View style={styles.box}>
        <TextInput
          value={typed ?? String(page)}
          onFocus={() => setTyped('')}
          onChangeText={(text) => setTyped(text.replace(/\D/g, ''))}
          onBlur={go}
          keyboardType="number-pad"
          inputMode="numeric"
          returnKeyType="done"
          accessibilityLabel={translate('viewFile.page')}
          style={styles.field}
          testID="page-box"
        />
        <Text text={`/ ${pageCount}`} style={styles.count} testID="page-count" />
      </View>
    )
  )
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignSelf: 'center', alignItems: 'center', gap: horizontalScale(6), paddingBottom: 6 },
  field: {
    ...texts.field,
    width: horizontalScale(44),
    height: verticalScale(32),
    padding: 0,
    textAlign: 'center',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: AppColors.color_C2C2C2,
    backgroundColor: AppColors.color_FFFFFF,
  },
  count: texts.heading,
})
