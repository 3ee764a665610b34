/*
 * Lets the user pick a date on wheels for day, month and year and gives it to the parent after a
 * confirmation. The wheels share one state in which the day is kept within its month, and the
 * length of the day wheel follows from the chosen month and year. Confirming only sets a flag: an
 * effect submits shortly afterwards and closes the dialog.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { Dialog, DialogFooter } from '@/components/dialogs/Dialog'
import { DialogHeader } from '@/components/dialogs/DialogHeader'
import { AppColors, FontText } from '@/core/constants'
import { formatDateVietnamese, parseRobust } from '@/core/dates'
import { translate } from '@/core/i18n'
import { horizontalScale, responsiveFontSize, verticalScale } from '@/core/scaling'
import { useEffectEvent } from '@/platform/useEffectEvent'
import { PickerColumn, ROW_HEIGHT, VISIBLE_ROWS } from '@/screens/contractList/PickerColumn'

/**
 * A falsy `initialDate` starts the wheels at today; anything else goes through `parseRobust`.
 */
type Props = { initialDate: unknown; onClose: () => void; onSubmit: (date: Date) => void }

/**
 * Both ends are included: from 1 to 12 gives 12 entries.
 */
const numbered = (first: number, last: number, label: (value: number) => string) =>
  Array.from({ length: last - first + 1 }, (_, i) => ({ value: first + i, label: label(first + i) }))

/**
 * `month` counts from 1 but `Date` counts from 0, so this names the following month, whose day 0
 * is the last day of the wanted one. For 2024 and 2 it is 29 February, hence 29; for 2023 it is
 * 28.
 */
const daysOf = (year: number, month: number) => new Date(year, month, 0).getDate()

/** A date on three wheels. */
export const DatePickerBottomSheet = ({ initialDate, onClose, onSubmit }: Props) => {
  // Kept in state so that the heading and the range of years stay the same while the dialog is
  // open.
  const [today] = useState(() => new Date())
  const [{ day, month, year }, setDate] = useState(() => {
    const date = initialDate ? parseRobust(initialDate) : today
    return { day: date.getDate(), month: date.getMonth() + 1, year: date.getFullYear() }
  })
  /** Two wheels may turn at once: each changes the date as the other has left it. */
  const change = (part: Partial<{ day: number; month: number; year: number }>) =>
    setDate((date) => {
      const next = { ...date, ...part }
      // Turning from 31 January to February 2023 gives 28. The 31 isn't remembered: going on to
      // March leaves the day at 28.
      return { ...next, day: Math.min(next.day, daysOf(next.year, next.month)) }
    })

  const [isConfirmed, setConfirmed] = useState(false)
  const submit = useEffectEvent(() => {
    // Takes the month back to counting from 0. The result is midnight in local time.
    onSubmit(new Date(year, month - 1, day))
    onClose()
  })
  // Depends on the flag alone, so a wheel that settles during the wait doesn't restart it, and
  // `submit` reads the date as it is by then. A second press sets the same value and submits
  // nothing more.
  useEffect(() => {
    if (!isConfirmed) return
    // The wheels may still be turning.
    const timer = setTimeout(() => submit(), 200)
    // If the dialog is unmounted during the wait, the date is not submitted.
    return () => clearTimeout(timer)
  }, [isConfirmed])

  return (
    <Dialog
      isVisible
      place="bottom"
      backdropOpacity={0.5}
      onBackdropPress={onClose}
      onBackButtonPress={onClose}
      testID="date-picker"
    >
      <DialogHeader title={translate('FilterContract.selectDate')} onClose={onClose} />
      <Text text={`${translate('FilterContract.today')}, ${formatDateVietnamese(today)}`} style={styles.today} />
      <View style={styles.wheels}>
        <View style={styles.band} />
        <PickerColumn
          data={numbered(1, daysOf(year, month), (value) => String(value).padStart(2, '0'))}
          value={day}
          onValueChange={(value) => change({ day: value })}
          width={horizontalScale(36)}
          testID="wheel-day"
        />
        <PickerColumn
          data={numbered(1, 12, (value) => translate(`FilterContract.month${value}`))}
          value={month}
          onValueChange={(value) => change({ month: value })}
          testID="wheel-month"
        />
        <PickerColumn
          data={numbered(today.getFullYear() - 100, today.getFullYear() + 100, String)}
          value={year}
          onValueChange={(value) => change({ year: value })}
          width={horizontalScale(46)}
          testID="wheel-year"
        />
      </View>
      <DialogFooter>
        <FilledButton
          label={translate('shortenFunc.confirm')}
          onPressed={() => setConfirmed(true)}
          testID="date-confirm"
        />
      </DialogFooter>
    </Dialog>
  )
}

/**
 * `band` marks the middle row: with 5 rows of 40 it would start at 40 * 4 / 2 = 80, below two
 * rows. It is rendered before the columns and so lies behind their text.
 */
const styles = StyleSheet.create({
  today: {
    marginVertical: verticalScale(8),
    textAlign: 'center',
    fontSize: responsiveFontSize(13),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.textQuiet,
  },
  wheels: { flexDirection: 'row', justifyContent: 'center', gap: horizontalScale(32) },
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: (ROW_HEIGHT * (VISIBLE_ROWS - 1)) / 2,
    height: ROW_HEIGHT,
    borderRadius: horizontalScale(8),
    backgroundColor: AppColors.color_F0F1F2,
  },
})
