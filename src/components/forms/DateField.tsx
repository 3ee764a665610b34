/*
 * Shows a day in a field that opens a calendar dialog when pressed. The value stays with the
 * owner: it is formatted for the field, parsed for the calendar, and replaced only through
 * `onSelect`. The dialog's content exists only while it is open, so the view and month kept in
 * `DayPicker` start afresh from the current value each time. One press on a day closes the dialog
 * and reports that day, with no separate confirmation.
 */
import { useState, type ComponentProps } from 'react'
import { Dialog } from '@/components/dialogs/Dialog'
import { DialogHeader } from '@/components/dialogs/DialogHeader'
import { Calendar, type CalendarView } from '@/components/forms/Calendar'
import { PickField } from '@/components/forms/PickField'
import { formatDate, isValidDate, normalizePickerDate, parseRobust } from '@/core/dates'
import { Icons } from '@/core/pictures'

type Bounds = { minimumDate?: Date; maximumDate?: Date }

/**
 * The omitted props are set by the field itself. The others pass through to `PickField`, and a
 * caller's `placeholder` replaces the default because the spread comes after it.
 */
type Props = Omit<ComponentProps<typeof PickField>, 'icon' | 'onPress' | 'value'> &
  Bounds & {
    /** Whatever `parseRobust` reads. */
    value: unknown
    /** Gets noon of the chosen day. */
    onSelect: (day: Date) => void
  }

/** A day, chosen in a calendar. */
export const DateField = ({ value, onSelect, minimumDate, maximumDate, ...field }: Props) => {
  const [isOpen, setOpen] = useState(false)
  const close = () => setOpen(false)
  // The calendar hands over a day of its page; `normalizePickerDate` turns it into the value that
  // `onSelect` promises.
  const choose = (day: Date) => {
    close()
    onSelect(normalizePickerDate(day))
  }
  return (
    <>
      <PickField
        placeholder="dd/mm/yyyy"
        {...field}
        value={formatDate(value)}
        icon={Icons.CALENDAR}
        onPress={() => setOpen(true)}
      />
      <Dialog isVisible={isOpen} onBackdropPress={close} onBackButtonPress={close} testID="date-dialog">
        {isOpen && (
          <>
            <DialogHeader title={field.label} onClose={close} />
            <DayPicker chosen={parseRobust(value)} onSelect={choose} {...{ minimumDate, maximumDate }} />
          </>
        )}
      </Dialog>
    </>
  )
}

const DayPicker = ({ chosen, onSelect, ...bounds }: Bounds & { chosen: Date; onSelect: (day: Date) => void }) => {
  // Drops the time of day, because `Calendar` highlights by exact timestamp: a value of 5 March
  // 12:00 becomes 5 March 00:00. An invalid date selects nothing.
  const selected = isValidDate(chosen) ? new Date(chosen.getFullYear(), chosen.getMonth(), chosen.getDate()) : undefined
  const [view, setView] = useState<CalendarView>('days')
  // Opens on the chosen day's month, or on the current one if nothing is chosen. This is only a
  // starting value; paging leaves `selected` alone.
  const [month, setMonth] = useState(selected ?? new Date())
  return (
    <Calendar {...{ selected, onSelect, view, month }} {...bounds} onViewChange={setView} onMonthChange={setMonth} />
  )
}
