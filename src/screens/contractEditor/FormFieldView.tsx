/*
 * Draws one field of a contract form with the control that suits it and hands each edit back to
 * the store. `controlOf` picks the control from the field's kind and source, and `frameOf` gives
 * it the label, the asterisk and the warning. The controls read the field while they render and
 * change it only inside `editor.editForm`, through helpers such as `enterText` or `chooseOption`,
 * so the form stays the owner of the values. The one piece of local state is the text of a number
 * while it is being typed.
 */
import { observer } from 'mobx-react-lite'
import { useState, type ReactNode } from 'react'
import { Image, StyleSheet, TouchableOpacity, View, type KeyboardTypeOptions } from 'react-native'
import { CommonCheckBox } from '@/components/basics/CommonCheckBox'
import { Text } from '@/components/basics/Text'
import { DateField } from '@/components/forms/DateField'
import { FieldFrame } from '@/components/forms/FieldFrame'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { SelectField } from '@/components/forms/SelectField'
import { Revealed } from '@/components/layout/RevealingScroll'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { formatDate } from '@/core/dates'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { ReadOnlyField, ReadOnlyText } from '@/screens/contractEditor/ReadOnlyField'
import { isRequired } from '@/stores/contractEditor/form/checks'
import { isDrawn } from '@/stores/contractEditor/form/computed'
import {
  chooseCustomer,
  chooseOption,
  chooseRadio,
  enterText,
  isChosen,
  leaveField,
  toggleOption,
} from '@/stores/contractEditor/form/edit'
import { typeOn, type Typing, typingForm } from '@/stores/contractEditor/form/numbers'
import { type FormField, isNumber, kindOf, namesDate, sourceOf, TypeInput } from '@/stores/contractEditor/form/types'

type Props = {
  field: FormField
  /** The field that held the user back, to be brought into view. */
  fault: { field?: FormField }
  /** It stands on a card of its own. */
  isAlone?: boolean
}

/** A field of a template's form, drawn by what kind it is and where its value comes from. */
export const FormFieldView = observer(({ field, fault, isAlone }: Props) => {
  // Leaves before the wrapper is built, so a field that is not drawn takes up no card, margin or
  // padding.
  if (!isDrawn(field)) return null
  // Matched by reference: `fault.field` must be the very object that the form holds, as a copy
  // with the same code would not be found. Other fields get undefined and are not called into
  // view.
  const call = fault.field === field ? fault : undefined
  return (
    <Revealed call={call} style={isAlone && styles.card} testID={`field-${field.fieldConfig?.code}`}>
      {controlOf(field)}
    </Revealed>
  )
})

/**
 * Sources whose value nobody types. As plain strings, the list can be asked about a source of
 * another kind too.
 */
const COMPUTED: string[] = [TypeInput.CONTRACT_CODE, TypeInput.FIXED, TypeInput.FORMULA]

/**
 * The order of the tests decides. The computed sources come first, so a date that comes from a
 * formula is read-only text and not a date picker. Dates come before the customer source, so a
 * date field keeps its picker whatever else its source may be.
 */
const controlOf = (field: FormField) => {
  const kind = kindOf(field)
  const source = sourceOf(field)
  if (COMPUTED.includes(source)) return <ComputedField field={field} />
  if (namesDate(kind)) return <DayField field={field} />
  if (source === TypeInput.CUSTOMER) return <CustomerField field={field} />
  if (kind === TypeInput.COMBOBOX) return <OptionField field={field} />
  if (kind === TypeInput.CHECK_BOX) return <TickedOptions field={field} />
  // What no test has claimed is typed by hand: numbers, percentages, phones, e-mails and plain
  // text.
  return kind === TypeInput.RADIO_BOX ? <RadioOptions field={field} /> : <TypedField field={field} />
}

/**
 * Order number 3 and name "Price" give the label "3-Price"; a missing part is left empty and the
 * dash stays. It has to be called while an observer renders, so that a change of the warning draws
 * that control again.
 */
const frameOf = (field: FormField) => ({
  label: `${field.fieldConfig?.orderNo ?? ''}-${field.fieldConfig?.name ?? ''}`,
  asterisk: isRequired(field),
  error: field.isShowWarning,
  errorMessage: field.contentWarning,
})

type FieldProps = { field: FormField }

/**
 * The value is read here and not in `ComputedField`, because reading it there would draw the frame
 * again with each change. A percentage of 12 reads "12%", and one without a value reads "%".
 */
const ComputedValue = observer(({ field }: FieldProps) => {
  const unit = kindOf(field) === TypeInput.NUMBER_PERCENT_FORMAT ? '%' : ''
  return <ReadOnlyText text={`${field.value ?? ''}${unit}`} />
})

/** What the template works out. Many of these may change with each keystroke, so only the value is drawn again. */
const ComputedField = observer(({ field }: FieldProps) => {
  const frame = frameOf(field)
  // What the code's field says is no fault: the number comes later.
  const note = sourceOf(field) === TypeInput.CONTRACT_CODE ? field.contentWarning : undefined
  // With a note the error flag is off even when the field asks for its warning to show, and the
  // same text appears as a note. An empty text is no note, so the flag then stands as `frameOf`
  // gave it.
  return (
    <ReadOnlyField {...frame} error={frame.error && !note} note={note}>
      <ComputedValue field={field} />
    </ReadOnlyField>
  )
})

/**
 * Kinds that are not listed give undefined, which leaves the platform's default keyboard. Numbers
 * never look here, since `TypedField` settles them first.
 */
const KEYBOARDS: Record<string, KeyboardTypeOptions | undefined> = {
  [TypeInput.PHONE]: 'numeric',
  [TypeInput.EMAIL]: 'email-address',
}
/**
 * Both limits count the characters in the box, so spaces or separators use them up as well.
 */
const LONGEST_PHONE = 20
const LONGEST_TEXT = 4000

/** The form keeps a number as it is shown; only this input knows the digits that are being typed. */
const TypedField = observer(({ field }: FieldProps) => {
  const { editContractStrore: editor } = useStore()
  /** With the value that it gave the field: a choice elsewhere may bring another one, also while this has the focus. */
  const [typed, setTyped] = useState<Typing & { value?: string }>()
  // The typed text holds only as long as the field still has the value that this text led to. If
  // typing left "1000" in the field and a choice elsewhere makes it "2000", the two differ and the
  // text is built anew from "2000". Without typed state this is undefined and the input shows the
  // field's value.
  const typing = typed && (typed.value === field.value ? typed : typingForm(field.value))
  const kind = kindOf(field)
  const isAmount = isNumber(field)
  // Only an amount has typed state, which `begin` sets on focus. For other kinds `now` is
  // undefined, so the text goes to the form as it is and no local state is kept.
  const type = (text: string) => {
    const now = typing && typeOn(typing, text)
    editor.editForm((form) => enterText(form, field, text, now?.points))
    // The value is read after the edit, so the state remembers what this keystroke made of the
    // field. The value from before the edit would differ at the next render, and the typed text
    // would be thrown away.
    setTyped(now && { ...now, value: field.value })
  }
  const begin = () => {
    const { value } = field
    // A zero gives way to an empty box, so nobody has to delete it before typing. The state still
    // remembers "0" as the value, or the comparison above would fail and bring the zero back.
    if (isAmount) setTyped({ ...typingForm(value === '0' ? '' : value), value })
  }
  // Without the typed state the input shows the field's value again, including whatever
  // `leaveField` makes of it.
  const leave = () => {
    setTyped(undefined)
    editor.editForm((form) => leaveField(form, field))
  }
  return (
    <PrimaryInput
      {...frameOf(field)}
      value={typing?.text ?? String(field.value ?? '')}
      onChangeText={type}
      onFocus={begin}
      onBlur={leave}
      keyboardType={isAmount ? 'numeric' : KEYBOARDS[kind]}
      maxLength={kind === TypeInput.PHONE ? LONGEST_PHONE : LONGEST_TEXT}
      suffixComponent={kind === TypeInput.NUMBER_PERCENT_FORMAT && <Text text="%" style={texts.body} />}
      testID={`input-${field.fieldConfig?.code}`}
    />
  )
})

const DayField = observer(({ field }: FieldProps) => {
  const { editContractStrore: editor } = useStore()
  // Picking and clearing take the same way into the form as typed text: a day goes in as formatted
  // text, and clearing it as an empty one.
  const enter = (text: string) => editor.editForm((form) => enterText(form, field, text))
  return (
    <DateField
      {...frameOf(field)}
      value={field.value}
      onSelect={(day) => enter(formatDate(day))}
      onClear={() => enter('')}
      testID={`input-${field.fieldConfig?.code}`}
    />
  )
})

/**
 * The box shows `field.value`, while the mark in the list follows `field.valueId`. With no
 * customers loaded the field is disabled, as there would be nothing to pick.
 */
const CustomerField = observer(({ field }: FieldProps) => {
  const { editContractStrore: editor } = useStore()
  const customers = editor.listCustomerFullInfo
  return (
    <SelectField
      {...frameOf(field)}
      title={field.fieldConfig?.name ?? ''}
      value={field.value}
      options={customers.map(({ id = '', name = '' }) => ({ id, label: name }))}
      selected={field.valueId as string}
      disabled={!customers.length}
      onSelect={({ id }) => editor.editForm((form) => chooseCustomer(form, field, id))}
      testID={`input-${field.fieldConfig?.code}`}
    />
  )
})

const OptionField = observer(({ field }: FieldProps) => {
  const { editContractStrore: editor } = useStore()
  // The current option is found by its text, not by an id, so of two options with the same text
  // the first is marked. Choosing goes by id. A field without `data` opens an empty list.
  const { data = [], value } = field
  return (
    <SelectField
      {...frameOf(field)}
      title={field.fieldConfig?.name ?? ''}
      value={value}
      options={data.map((it) => ({ id: it.id, label: it.value ?? '' }))}
      selected={data.find((it) => it.value === value)?.id}
      onSelect={({ id }) => editor.editForm((form) => chooseOption(form, field, id))}
      testID={`input-${field.fieldConfig?.code}`}
    />
  )
})

/**
 * The shared frame of tick boxes and radio buttons, which puts the label and the warning around
 * the whole group instead of each option.
 */
const Options = observer(({ field, children }: FieldProps & { children: ReactNode }) => (
  <FieldFrame {...frameOf(field)}>
    <View style={styles.options}>{children}</View>
  </FieldFrame>
))

const TickedOptions = observer(({ field }: FieldProps) => {
  const { editContractStrore: editor } = useStore()
  // `valueId` may be missing, a single id or a list, and all three end as a flat list: undefined
  // gives [], 5 gives [5] and [5, 7] stays [5, 7].
  const ticked = [field.valueId ?? []].flat()
  return (
    <Options field={field}>
      {field.data?.map((option) => (
        <CommonCheckBox
          key={option.id}
          label={option.value}
          isChecked={ticked.includes(option.id)}
          onPress={() => editor.editForm((form) => toggleOption(form, field, option))}
          labelStyle={texts.body}
        />
      ))}
    </Options>
  )
})

const RadioOptions = observer(({ field }: FieldProps) => {
  const { editContractStrore: editor } = useStore()
  return (
    <Options field={field}>
      {field.data?.map((option) => {
        // `isChosen` lives beside `chooseRadio`, so the rule for what counts as chosen stays with
        // the code that makes the choice. The icon and the accessibility state both use this one
        // answer and cannot differ.
        const isOn = isChosen(field, option)
        return (
          <TouchableOpacity
            key={option.id}
            style={styles.option}
            onPress={() => editor.editForm((form) => chooseRadio(form, field, option))}
            accessibilityRole="radio"
            aria-checked={isOn}
          >
            <Image source={isOn ? Icons.RADIO_CHECK : Icons.ICON_UNCHECKED} style={perfectSize(18, 18)} />
            <Text text={option.value} style={[texts.body, styles.fill]} />
          </TouchableOpacity>
        )
      })}
    </Options>
  )
})

const styles = StyleSheet.create({
  card: {
    marginHorizontal: horizontalScale(12),
    marginBottom: verticalScale(12),
    padding: horizontalScale(12),
    borderRadius: 12,
    backgroundColor: AppColors.color_FFFFFF,
  },
  fill: { flex: 1 },
  options: { gap: verticalScale(12), paddingVertical: verticalScale(4) },
  option: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(8) },
})
