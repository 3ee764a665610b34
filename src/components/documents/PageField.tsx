/*
 * Lets the page be typed next to the page count, and moves with every change of the text, where
 * `PageBox` waits until the field is left. No draft is kept, only whether the field is shown
 * empty. The digits come from `page`, so a typed number appears once the owner has taken it from
 * `onPage` and passed it back.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { TextInput } from '@/components/basics/TextInput'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { convertNumber } from '@/core/format'
import { translate } from '@/core/i18n'
import { horizontalScale, verticalScale } from '@/core/scaling'

type Props = {
  page: number
  /** 0 until the file tells it. */
  pageCount: number
  onPage: (page: number) => void
}

/** "03/12", where the 03 can be typed over: the pages follow at once. */
export const PageField = ({ page, pageCount, onPage }: Props) => {
  // True from focus until a usable number is typed, and again when the text is cleared. Leaving
  // the field ends it, and the current page returns.
  const [isEmpty, setEmpty] = useState(false)
  // Stands below the hook, because React needs the same hooks to run on each render, with or
  // without a count.
  if (!pageCount) return null
  const type = (text: string) => {
    // With 12 pages, "031" is read as 31 and becomes 12. Text without digits, or only zeros, gives
    // 0: the field turns empty and the page stays.
    const wanted = Math.min(Number(text.replace(/\D/g, '')), pageCount)
    setEmpty(!wanted)
    if (wanted) onPage(wanted)
  }
  return (
    <View style={styles.row}>
      <TextInput
        value={isEmpty ? '' : String(convertNumber(page))}
        onChangeText={type}
        onFocus={() => setEmpty(true)}
        onBlur={() => setEmpty(false)}
        keyboardType="number-pad"
        returnKeyType="done"
        accessibilityLabel={translate('viewFile.page')}
        style={styles.field}
        testID="page-field"
      />
      <Text text={`/${convertNumber(pageCount)}`} style={styles.count} testID="page-count" />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignSelf: 'center', alignItems: 'center', paddingVertical: verticalScale(6) },
  field: {
    ...texts.field,
    width: horizontalScale(44),
    height: verticalScale(30),
    padding: 0,
    textAlign: 'center',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: AppColors.color_D1D3D8,
    backgroundColor: AppColors.color_FFFFFF,
  },
  count: { ...texts.body, marginLeft: horizontalScale(6) },
})
