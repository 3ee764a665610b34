/*
 * Lets the user put together a filter in a bottom dialog and hands it over in one piece. The
 * fields work on `choice`, a draft that starts from the current filter; only `apply` passes it to
 * the caller, so closing the dialog drops it. Which fields appear depends on the kind of list, and
 * `apply` cuts the draft down to match. `withStatus` is shared with the status chips of the
 * screen, so both ways of picking a status limit the document form alike.
 */
import { useState } from 'react'
import { Image, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native'
import { DropdownButton, FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { Dialog, DialogFooter } from '@/components/dialogs/Dialog'
import { DialogHeader } from '@/components/dialogs/DialogHeader'
import { texts } from '@/components/styles/texts'
import {
  AppColors,
  ContractMethodType,
  ContractStatus,
  DocumentForm,
  FontText,
  ListContractType,
  NegotiateType,
  type StatusChip,
} from '@/core/constants'
import { formatDate, isSameOrBeforeDay } from '@/core/dates'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, responsiveFontSize, screenHeight, verticalScale } from '@/core/scaling'
import { showToastCenter } from '@/core/toasts'
import { DatePickerBottomSheet } from '@/screens/contractList/DatePickerBottomSheet'
import type { ContractListFilter, Period } from '@/stores/contractList/types'

type Props = {
  listType: number
  listStatus: StatusChip[]
  filter: ContractListFilter
  /** The period that the list was opened with, which a reset brings back. */
  firstDates: Period
  /** Height of the header, which stays in sight. */
  appbarHeight: number
  onClose: () => void
  onApply: (changes: Partial<ContractListFilter>) => void
}

const { MY_CREATED_CONTRACT, CREATED_BY_BUSINESS_CONTRACT, MY_RECEIVED_CONTRACT, NEED_CONFIRMATIOM_CONTRACT } =
  ListContractType

/** Contracts being wound up, or that have been, are contracts only: the minutes have other statuses. */
export const withStatus = (status: number): Partial<ContractListFilter> =>
  status === ContractStatus.IN_LIQUIDATION || status === ContractStatus.LIQUIDATED
    ? { status, documentForm: DocumentForm.CONTRACT.value }
    : { status }

/** Narrows the list. Nothing changes there until the user applies. */
export const ModalFilterContract = ({
  listType,
  listStatus,
  filter,
  firstDates,
  appbarHeight,
  onClose,
  onApply,
}: Props) => {
  // Read from `filter` on mount only. The screen mounts the dialog anew each time it opens, so
  // each opening starts from the filter in force.
  const [choice, setChoice] = useState(filter)
  // Names the field being picked and also tells that the date picker is open; one picker serves
  // both dates.
  const [openDate, setOpenDate] = useState<'dateStart' | 'dateEnd'>()
  // Merges into the draft of this render. Two calls before the next render would lose the first,
  // so changes that belong together go in one object, as `withStatus` returns them.
  const change = (changes: Partial<ContractListFilter>) => setChoice({ ...choice, ...changes })
  const isOwn = listType === MY_CREATED_CONTRACT
  // Creation method and document form are offered for both created lists, negotiation only for the
  // user's own.
  const isCreated = isOwn || listType === CREATED_BY_BUSINESS_CONTRACT

  // Checks the period, closes the dialog and then hands over the filter. On a wrong period the
  // dialog stays open with the draft intact.
  const apply = () => {
    // Dates and status go out for each kind of list; `ofCreated` gathers the rest, which only the
    // created lists have fields for.
    const { dateStart, dateEnd, status, ...ofCreated } = choice
    // A missing date leaves the period open on that side and passes. From 5 May to 5 May passes as
    // well, from 6 May to 5 May gets the toast.
    if (dateStart && dateEnd && !isSameOrBeforeDay(dateStart, dateEnd)) {
      return showToastCenter(translate('FilterContract.startOverEnd'))
    }
    onClose()
    // For other lists the spread of `false` adds nothing: those keys are absent from the changes,
    // not set to null.
    onApply({ dateStart, dateEnd, status, ...(isCreated && ofCreated) })
  }
  // Changes the draft only, so the list stays as it is until the user applies. The status becomes
  // that of the second entry in `listStatus`, or 0 if there are fewer than two.
  const reset = () =>
    setChoice({
      ...firstDates,
      status: listStatus[1]?.status ?? 0,
      currentCreatedMethod: null,
      negotiate: null,
      documentForm: null,
    })

  // A plain function and not a component, so it reads the current draft directly. `name` is the
  // key in the draft, the picker to open and the test id at once.
  const dateField = (name: 'dateStart' | 'dateEnd', labelTx: string) => (
    <DropdownButton
      label={translate(labelTx)}
      value={formatDate(choice[name])}
      placeholder="dd/mm/yyyy"
      onPress={() => setOpenDate(name)}
      suffixComponent={<Image source={Icons.CALENDAR} style={styles.calendar} />}
      containerStyle={styles.half}
      testID={name}
    />
  )

  // The height limit keeps the header visible: on a screen 800 high with a header of 70 and a
  // scaled gap of 8, the dialog gets at most 722. Where the status field is left out, the draft
  // still carries the status it began with, and `apply` sends it.
  return (
    <Dialog
      isVisible
      place="bottom"
      backdropOpacity={0.5}
      onBackButtonPress={onClose}
      style={{ maxHeight: screenHeight - appbarHeight - verticalScale(8) }}
      testID="contract-filter"
    >
      <DialogHeader title={translate('FilterContract.filterTitle')} onClose={onClose} />
      <Text tx="FilterContract.helperText" style={styles.help} />
      <ScrollView style={styles.body} contentContainerStyle={styles.fields}>
        {listType !== MY_RECEIVED_CONTRACT && listType !== NEED_CONFIRMATIOM_CONTRACT && (
          <DropdownButton
            label={translate('FilterContract.status')}
            placeholder={translate('FilterContract.selectStatusPlaceholder')}
            value={choice.status}
            options={listStatus.map(({ status, label }) => ({ value: status, label }))}
            onSelect={(status) => change(withStatus(status ?? 0))}
            maxHeight={verticalScale(368)}
            testID="filter-status"
          />
        )}
        <View style={styles.dates}>
          {dateField('dateStart', 'FilterContract.fromDate')}
          {dateField('dateEnd', 'FilterContract.toDate')}
        </View>
        {isCreated && (
          <ChoiceGroup
            titleTx="listContract.createdType"
            choices={ContractMethodType}
            value={choice.currentCreatedMethod}
            onChange={(currentCreatedMethod) => change({ currentCreatedMethod })}
          />
        )}
        {isOwn && (
          <ChoiceGroup
            titleTx="detailContract.contractNegotiate"
            choices={NegotiateType}
            value={choice.negotiate}
            onChange={(negotiate) => change({ negotiate })}
          />
        )}
        {isCreated && (
          <ChoiceGroup
            titleTx="listSigningMethod.documentForm"
            choices={DocumentForm}
            value={choice.documentForm}
            onChange={(documentForm) => change({ documentForm })}
          />
        )}
      </ScrollView>
      <DialogFooter style={styles.footer}>
        <OutlinedButton label={translate('FilterContract.setupAgain')} onPressed={reset} testID="filter-reset" />
        <FilledButton label={translate('FilterContract.apply')} onPressed={apply} testID="filter-apply" />
      </DialogFooter>
      {openDate && (
        <DatePickerBottomSheet
          initialDate={choice[openDate]}
          onClose={() => setOpenDate(undefined)}
          onSubmit={(date) => change({ [openDate]: date })}
        />
      )}
    </Dialog>
  )
}

/**
 * `V` is taken from the table of choices and the value together, so null can be a choice like any
 * other.
 */
type GroupProps<V> = {
  titleTx: string
  choices: Record<string, { value: V; label: string }>
  value: V
  onChange: (value: V) => void
}

/**
 * One radio group for all three tables. The keys of `choices` are ignored; the labels serve as
 * React keys and must differ within a group.
 */
const ChoiceGroup = <V,>({ titleTx, choices, value, onChange }: GroupProps<V>) => (
  <View accessibilityRole="radiogroup">
    <Text tx={titleTx} style={styles.title} />
    <View style={styles.choices}>
      {Object.values(choices).map((choice) => {
        // Strict comparison: after a reset the value is null, so a choice is marked only if its
        // own value is null.
        const isChosen = choice.value === value
        return (
          <TouchableOpacity
            key={choice.label}
            style={styles.choice}
            onPress={() => onChange(choice.value)}
            accessibilityRole="radio"
            aria-checked={isChosen}
          >
            <Image source={isChosen ? Icons.RADIO_CHECK : Icons.ICON_UNCHECKED} style={styles.radio} />
            <Text tx={choice.label} style={styles.label} />
          </TouchableOpacity>
        )
      })}
    </View>
  </View>
)

/**
 * `body` may shrink but not grow. Few fields keep the dialog low, and many scroll between the
 * title and the buttons, which stay in view.
 */
const styles = StyleSheet.create({
  help: {
    marginTop: verticalScale(4),
    marginBottom: verticalScale(16),
    textAlign: 'center',
    fontSize: responsiveFontSize(13),
    lineHeight: verticalScale(18),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.textQuiet,
  },
  body: { flexGrow: 0, flexShrink: 1 },
  fields: { gap: verticalScale(16) },
  dates: { flexDirection: 'row', gap: horizontalScale(12) },
  half: { flex: 1 },
  calendar: { ...perfectSize(18, 18), marginLeft: horizontalScale(8) },
  title: { ...texts.heading, marginBottom: verticalScale(4), color: AppColors.black },
  choices: { flexDirection: 'row', flexWrap: 'wrap' },
  choice: {
    width: '50%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(8),
    minHeight: verticalScale(44),
  },
  radio: perfectSize(20, 20),
  label: { ...texts.body, flexShrink: 1 },
  footer: { gap: horizontalScale(16) },
})
