/*
 * Draws one month of selectable days, or a grid of years or months to jump with. The calendar is
 * controlled: the owner holds the chosen day, the month on show and the view, and each press only
 * reports a new value. Pressing the title leads from days to years, a year leads on to months, and
 * a month leads back to days. Moving through the views changes the month on show but never the
 * chosen day; only a press on a day calls `onSelect`.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState } from 'react'
import { Image, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native'
import { HitArea } from '@/components/basics/HitArea'
import { Text } from '@/components/basics/Text'
import { monthPage, yearsToPick, yearsUpTo } from '@/core/calendar'
import { AppColors, FontText } from '@/core/constants'
import { isSameOrAfterDay, isSameOrBeforeDay } from '@/core/dates'
import { i18n, translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { responsiveFontSize } from '@/core/scaling'

/** The calendar itself, or the grid that jumps to another year or month. */
export type CalendarView = 'days' | 'years' | 'months'

type Props = {
  /**
   * Compared by exact timestamp with the days of the page, so it must carry the same time of day
   * as they do, or nothing is highlighted.
   */
  selected?: Date
  onSelect: (day: Date) => void
  view: CalendarView
  onViewChange: (view: CalendarView) => void
  /** The first day of the month on show. */
  month: Date
  /**
   * Gets local midnight on the first of the new month. Of `month` itself only the year and month
   * are read, so an owner may start with any day in it.
   */
  onMonthChange: (month: Date) => void
  /** Days before and after these can't be chosen. */
  minimumDate?: Date
  maximumDate?: Date
}

/**
 * Zero-based, as `Date` counts them: 0 to 11.
 */
const MONTHS = Array.from({ length: 12 }, (_, month) => month)
const ENGLISH = new Intl.DateTimeFormat('en', { month: 'long' })

/**
 * Takes a zero-based month. English names come from `Intl`, others from translation keys that
 * count from one, so March is 2 here and reads `FilterContract.month3`. The year 2000 only serves
 * to build a date.
 */
const monthName = (month: number) =>
  i18n.locale === 'en' ? ENGLISH.format(new Date(2000, month, 1)) : translate(`FilterContract.month${month + 1}`)

/**
 * Both limits are inclusive, and a missing one leaves that side open.
 */
const isWithin = (day: Date, { minimumDate, maximumDate }: Pick<Props, 'minimumDate' | 'maximumDate'>) =>
  (!minimumDate || isSameOrAfterDay(day, minimumDate)) && (!maximumDate || isSameOrBeforeDay(day, maximumDate))

/**
 * Each view is a component of its own, so changing the view unmounts the previous one with its
 * state; `Years` thus builds its list and scrolls anew whenever it opens.
 */
export const Calendar = observer(({ view, ...props }: Props) => {
  if (view === 'years') return <Years {...props} />
  if (view === 'months') return <Months {...props} />
  return <Days {...props} />
})

/**
 * After the named props are taken out, `bounds` holds just `minimumDate` and `maximumDate`, ready
 * for `isWithin`.
 */
const Days = ({ selected, onSelect, onViewChange, month, onMonthChange, ...bounds }: Omit<Props, 'view'>) => {
  // `Date` carries months over the year's end: from December, month 11 + 1 gives January of the
  // next year. Day 1 matters, as keeping the 31st of January would overflow February and land in
  // March.
  const turn = (months: number) => onMonthChange(new Date(month.getFullYear(), month.getMonth() + months, 1))
  return (
    <View style={styles.page}>
      <View style={styles.header}>
        <Arrow direction="back" onPress={() => turn(-1)} />
        <TouchableOpacity onPress={() => onViewChange('years')} accessibilityRole="button" testID="calendar-title">
          <HitArea />
          <Text text={`${monthName(month.getMonth())} - ${month.getFullYear()}`} style={styles.title} />
        </TouchableOpacity>
        <Arrow direction="forward" onPress={() => turn(1)} />
      </View>
      <View style={styles.grid}>
        {[2, 3, 4, 5, 6, 7, 1].map((day) => (
          <Text
            key={day}
            text={translate(`FilterContract.day${day}`)}
            numberOfLines={1}
            style={[styles.cell, styles.weekday]}
          />
        ))}
        {monthPage(month.getFullYear(), month.getMonth()).map((day) => {
          // A page can include days of the neighbouring months to fill its weeks. These are dimmed
          // and disabled like days beyond the limits, and get no `testID`, so `day-1` can't match
          // two cells.
          const isOutside = day.getMonth() !== month.getMonth() || !isWithin(day, bounds)
          const isSelected = day.getTime() === selected?.getTime()
          return (
            <TouchableOpacity
              key={day.getTime()}
              style={styles.cell}
              disabled={isOutside}
              onPress={() => onSelect(day)}
              accessibilityRole="button"
              aria-selected={isSelected}
              testID={isOutside ? undefined : `day-${day.getDate()}`}
            >
              <View style={[styles.day, isSelected && styles.selectedDay]}>
                <Text
                  text={String(day.getDate())}
                  style={[styles.number, isOutside && styles.outside, isSelected && styles.selectedNumber]}
                />
              </View>
            </TouchableOpacity>
          )
        })}
      </View>
    </View>
  )
}

const Arrow = ({ direction, onPress }: { direction: 'back' | 'forward'; onPress: () => void }) => (
  <TouchableOpacity onPress={onPress} accessibilityRole="button" testID={`month-${direction}`}>
    <HitArea />
    <Image
      source={direction === 'back' ? Icons.CHEVRON_LEFT : Icons.CHEVRON_RIGHT}
      tintColor={AppColors.color_4C515B}
      style={styles.arrow}
    />
  </TouchableOpacity>
)

/**
 * Lets the year be changed while the month is kept. With a `maximumDate` the choice comes from
 * `yearsUpTo` for its year, otherwise from `yearsToPick`.
 */
const Years = ({ month, onMonthChange, onViewChange, maximumDate }: Omit<Props, 'view'>) => {
  // Built once per mount by the state initializer. A new array on each render would also set off
  // the scroll effect again, since `years` is one of its dependencies.
  const [years] = useState(() => (maximumDate ? yearsUpTo(maximumDate.getFullYear()) : yearsToPick()))
  const list = useRef<ScrollView>(null)
  const shown = month.getFullYear()
  useEffect(() => {
    // Four years share a row, so index 10 is in row 2 and the offset is 2 * 48 - 48 = 48. The row
    // above stays in view and the shown year's row comes second. Without animation the list simply
    // appears there.
    list.current?.scrollTo({ y: Math.floor(years.indexOf(shown) / 4) * YEAR_HEIGHT - YEAR_HEIGHT, animated: false })
  }, [years, shown])
  return (
    <ScrollView ref={list} style={styles.picker} contentContainerStyle={styles.grid}>
      {years.map((year) => (
        <Choice
          key={year}
          label={String(year)}
          width="25%"
          isChosen={year === shown}
          onPress={() => {
            // Only the year changes: picking 2021 while March 2024 is on show gives 1 March 2021.
            // The month grid opens next to complete the jump.
            onMonthChange(new Date(year, month.getMonth(), 1))
            onViewChange('months')
          }}
        />
      ))}
    </ScrollView>
  )
}

const Months = ({ month, onMonthChange, onViewChange }: Omit<Props, 'view'>) => (
  <View style={[styles.picker, styles.grid]}>
    {MONTHS.map((at) => (
      <Choice
        key={at}
        label={monthName(at)}
        width="33.3%"
        isChosen={at === month.getMonth()}
        onPress={() => {
          // Completes the jump with the year already on show, then returns to the days.
          onMonthChange(new Date(month.getFullYear(), at, 1))
          onViewChange('days')
        }}
      />
    ))}
  </View>
)

type ChoiceProps = { label: string; width: `${number}%`; isChosen: boolean; onPress: () => void }

/**
 * A cell of the year and month grids. `width` decides how many fit in a row: 25% makes four, which
 * the scroll offset in `Years` counts on, and 33.3% makes three.
 */
const Choice = ({ label, width, isChosen, onPress }: ChoiceProps) => (
  <TouchableOpacity
    style={[styles.choice, { width }]}
    onPress={onPress}
    accessibilityRole="button"
    aria-selected={isChosen}
  >
    <Text text={label} style={[styles.choiceText, isChosen && styles.chosen]} />
  </TouchableOpacity>
)

/**
 * Height of a day's cell; `PAGE_HEIGHT` comes to 6 * 44 + 24 + 44 = 332 with it.
 */
const CELL = 44
/**
 * Used both as the height of a `Choice` and as the step of the scroll offset in `Years`, so the
 * two can't drift apart.
 */
const YEAR_HEIGHT = 48
/** Room for six weeks, so that nothing below moves from month to month. */
const PAGE_HEIGHT = 6 * CELL + 24 + 44

/**
 * The grids wrap by width alone: a cell takes a seventh of the row, so weekdays and days line up
 * only while the page starts on the first weekday. `picker` has the height that `page` has at
 * least, which limits the jump in size between views. The transparent border of `choiceText` keeps
 * a label from shifting when it becomes the chosen one.
 */
const styles = StyleSheet.create({
  page: { minHeight: PAGE_HEIGHT },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingVertical: 12 },
  title: { fontSize: responsiveFontSize(14), fontFamily: FontText.ROBOTO_BOLD, color: AppColors.text },
  arrow: { width: 20, height: 20 },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: `${100 / 7}%`, height: CELL, alignItems: 'center', justifyContent: 'center' },
  weekday: {
    height: 24,
    textAlign: 'center',
    fontSize: responsiveFontSize(12),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.textQuiet,
  },
  day: { width: 28, height: 28, borderRadius: 4, alignItems: 'center', justifyContent: 'center' },
  selectedDay: { backgroundColor: AppColors.primaryColor },
  number: { fontSize: responsiveFontSize(13), fontFamily: FontText.ROBOTO_REGULAR, color: AppColors.black },
  outside: { opacity: 0.5, color: AppColors.textQuiet },
  selectedNumber: { color: AppColors.color_FFFFFF },
  picker: { height: PAGE_HEIGHT },
  choice: { height: YEAR_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  choiceText: {
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: 'transparent',
    fontSize: responsiveFontSize(13),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.text,
  },
  chosen: { borderColor: AppColors.primaryColor, color: AppColors.textRed },
})
