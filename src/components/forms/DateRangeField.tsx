/*
 * Shows a period as two dates and lets both ends be edited in one calendar dialog.
 * `DateRangeField` owns only whether the dialog is open; `PeriodPicker` is mounted while it is and
 * keeps a draft of the range, which reaches the owner through `onSubmit` when confirmed. Closing
 * in another way discards the draft. One end is active at a time: the calendar shows and sets that
 * end, and choosing the start moves on to the end.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { Dialog } from '@/components/dialogs/Dialog'
import { DialogHeader } from '@/components/dialogs/DialogHeader'
import { Calendar, type CalendarView } from '@/components/forms/Calendar'
import { texts } from '@/components/styles/texts'
import { AppColors, FontText } from '@/core/constants'
import { formatDate } from '@/core/dates'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { responsiveFontSize } from '@/core/scaling'
import { showToastCenter } from '@/core/toasts'

/** Days at local midnight; either end may be open. */
export type DateRange = { dateStart?: Date; dateEnd?: Date }
/**
 * These names double as keys into the range, so `range[active]` is the day being edited.
 */
type End = keyof DateRange

type Props = DateRange & { onSubmit: (range: DateRange) => void; isShowPrefix?: boolean }

const EMPTY = 'dd/mm/yyyy'
/**
 * An open end, or whatever else `formatDate` turns into an empty text, shows the placeholder.
 */
const shown = (day?: Date) => formatDate(day) || EMPTY

/** A period of time, chosen in a calendar. */
export const DateRangeField = observer(({ dateStart, dateEnd, onSubmit, isShowPrefix = true }: Props) => {
  const [isOpen, setOpen] = useState(false)
  const close = () => setOpen(false)
  // Ends with a space of its own, so that leaving the prefix out leaves no gap before the first
  // date.
  const prefix = isShowPrefix ? `${translate('FilterContract.timeFilter')} ` : ''
  return (
    <>
      <TouchableOpacity style={styles.field} onPress={() => setOpen(true)} accessibilityRole="button" testID="period">
        <Text text={`${prefix}${shown(dateStart)} - ${shown(dateEnd)}`} numberOfLines={1} style={styles.text} />
        <Image source={Icons.CALENDAR} style={styles.icon} />
      </TouchableOpacity>
      <Dialog isVisible={isOpen} onBackdropPress={close} onBackButtonPress={close} testID="period-dialog">
        {isOpen && (
          <PeriodPicker
            initial={{ dateStart, dateEnd }}
            onClose={close}
            onSubmit={(range) => {
              // The dialog is told to close before the owner gets the range, so closing doesn't
              // depend on what the owner does with it.
              close()
              onSubmit(range)
            }}
          />
        )}
      </Dialog>
    </>
  )
})

type PickerProps = { initial: DateRange; onClose: () => void; onSubmit: (range: DateRange) => void }

const PeriodPicker = ({ initial, onClose, onSubmit }: PickerProps) => {
  // A copy of the range to work on, read from `initial` at mount only. Later changes of the
  // owner's dates don't disturb an edit under way.
  const [range, setRange] = useState(initial)
  const [active, setActive] = useState<End>('dateStart')
  const [view, setView] = useState<CalendarView>('days')
  const [month, setMonth] = useState(initial.dateStart ?? new Date())

  // Makes an end active and turns the calendar to its day, or to the current month if it has none.
  // The default for `day` is read from the range of this render, before any update just queued by
  // `setRange`.
  const activate = (end: End, day = range[end]) => {
    setActive(end)
    setMonth(day ?? new Date())
    setView('days')
  }
  // Replaces the active end and keeps the other. After a start is chosen, the end becomes active
  // and the calendar turns to its month; after an end is chosen, it stays active, so another press
  // corrects it.
  const select = (day: Date) => {
    setRange({ ...range, [active]: day })
    // Reading the not yet updated range is harmless here: only `dateStart` has changed, and
    // `activate` looks up `dateEnd`.
    if (active === 'dateStart') activate('dateEnd')
  }
  // Empties the draft only; the owner learns of it once it is confirmed, as a range without days.
  // `activate` wouldn't do here, since it would still find the old start and turn to its month.
  const reset = () => {
    setRange({})
    setActive('dateStart')
    setMonth(new Date())
    setView('days')
  }
  // While a grid is open, the button moves one step on instead, from years to months to days, so
  // submitting takes place only from the day view.
  const confirm = () => {
    if (view === 'years') return setView('months')
    if (view === 'months') return setView('days')
    const { dateStart, dateEnd } = range
    // The order matters only when both ends are set. 10 March to 5 March is refused with a toast
    // and the dialog stays open for correction; the same midnight at both ends passes, giving a
    // period of one day.
    if (dateStart && dateEnd && dateStart > dateEnd) return showToastCenter(translate('FilterContract.startOverEnd'))
    onSubmit(range)
  }

  return (
    <>
      <DialogHeader title={translate('FilterContract.choosePeriod')} onClose={onClose} />
      <View style={styles.ends}>
        <EndField
          label="FilterContract.fromDate"
          day={range.dateStart}
          isActive={active === 'dateStart'}
          onPress={() => activate('dateStart')}
        />
        <Text text="-" style={styles.dash} />
        <EndField
          label="FilterContract.toDate"
          day={range.dateEnd}
          isActive={active === 'dateEnd'}
          onPress={() => activate('dateEnd')}
        />
      </View>
      <Calendar
        selected={range[active]}
        onSelect={select}
        {...{ view, month }}
        onViewChange={setView}
        onMonthChange={setMonth}
      />
      <View style={styles.buttons}>
        <OutlinedButton label={translate('FilterContract.reset')} onPressed={reset} />
        <FilledButton label={translate('FilterContract.confirm')} onPressed={confirm} testID="confirm-period" />
      </View>
    </>
  )
}

type EndProps = { label: string; day?: Date; isActive: boolean; onPress: () => void }

/**
 * `label` is a translation key, not a finished text. An end without a day shows the same
 * placeholder as the field outside.
 */
const EndField = ({ label, day, isActive, onPress }: EndProps) => (
  <TouchableOpacity style={styles.end} onPress={onPress} accessibilityRole="button" aria-selected={isActive}>
    <Text tx={label} style={[styles.label, isActive && styles.activeText]} />
    <View style={[styles.box, isActive && styles.activeBox]}>
      <Text text={shown(day)} style={[styles.text, isActive && styles.activeText]} />
    </View>
  </TouchableOpacity>
)

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingHorizontal: 12,
    borderRadius: 12,
    backgroundColor: AppColors.color_FFFFFF,
  },
  text: { ...texts.field, flex: 1 },
  icon: { width: 24, height: 24, marginLeft: 8 },
  ends: { flexDirection: 'row', alignItems: 'flex-end', gap: 8, marginVertical: 12 },
  dash: { lineHeight: 40, color: AppColors.textQuiet },
  end: { flex: 1, gap: 4 },
  label: { fontSize: responsiveFontSize(12), fontFamily: FontText.ROBOTO_REGULAR, color: AppColors.textQuiet },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 40,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: AppColors.color_E9EAEB,
    backgroundColor: AppColors.color_F7F8FA,
  },
  activeBox: { borderColor: AppColors.primaryColor, backgroundColor: AppColors.color_FFFFFF },
  activeText: { color: AppColors.textRed },
  buttons: { flexDirection: 'row', gap: 8, marginTop: 12 },
})
