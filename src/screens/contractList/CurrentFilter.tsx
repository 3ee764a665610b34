/*
 * Shows a chip with a cross for each active filter in a row that scrolls sideways, and renders
 * nothing when there is none. It holds no state: a cross looks up its key in `CLEARED` and gives
 * the parent the changes that undo the filter.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { IconButton } from '@/components/basics/IconButton'
import { Text } from '@/components/basics/Text'
import { AppColors, FontText } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, responsiveFontSize, verticalScale } from '@/core/scaling'
import type { ContractListFilter, CurrentFilterItem } from '@/stores/contractList/types'

/**
 * `onClear` receives only the fields to reset, to be merged into the filter. The cross on `date`
 * sends both `dateStart` and `dateEnd` as null, because one chip stands for the two, and the other
 * fields aren't mentioned. `CLEARED` is typed over all keys, so a new kind of chip doesn't compile
 * until it has an entry there.
 */
type Props = { currentFilterItems: CurrentFilterItem[]; onClear: (changes: Partial<ContractListFilter>) => void }

/** What a chip's cross takes back. */
const CLEARED: Record<CurrentFilterItem['key'], Partial<ContractListFilter>> = {
  date: { dateStart: null, dateEnd: null },
  method: { currentCreatedMethod: null },
  negotiate: { negotiate: null },
  documentForm: { documentForm: null },
}

/** What the list is narrowed to, besides the status. */
export const CurrentFilter = ({ currentFilterItems, onClear }: Props) =>
  currentFilterItems.length > 0 && (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.scroller}
      contentContainerStyle={styles.chips}
    >
      {currentFilterItems.map(({ key, label }) => (
        <View key={key} style={styles.chip} testID={`filter-${key}`}>
          <Text text={label} style={styles.label} />
          <IconButton
            icon={Icons.ICON_X}
            tintColor={AppColors.color_6B7280}
            iconStyle={styles.cross}
            label={translate('common.clear')}
            onPress={() => onClear(CLEARED[key])}
            testID={`clear-${key}`}
          />
        </View>
      ))}
    </ScrollView>
  )

/** A scrolling view cuts off the hit areas of the crosses, which reach over the chips. */
const ROOM = 8

/**
 * The padding of `ROOM` is taken off both margins, so the chips still begin a scaled 12 below what
 * precedes them. The negative bottom margin lets the next element slide under the scroll view, and
 * `zIndex` keeps this strip on top, so that touches at the lower edge of a cross reach it.
 */
const styles = StyleSheet.create({
  scroller: { zIndex: 1, flexGrow: 0, marginTop: verticalScale(12) - ROOM, marginBottom: -ROOM },
  chips: { gap: horizontalScale(8), paddingHorizontal: horizontalScale(16), paddingVertical: ROOM },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(8),
    height: verticalScale(30),
    paddingHorizontal: horizontalScale(12),
    borderRadius: verticalScale(15),
    backgroundColor: AppColors.color_E9EAEB,
  },
  label: { fontSize: responsiveFontSize(13), fontFamily: FontText.ROBOTO_REGULAR, color: AppColors.text },
  cross: perfectSize(9, 9),
})
