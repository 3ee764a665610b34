/*
 * Provides the fields that the steps of a subject form are built from: text, day, choice and sex.
 * Each takes the name of a form field, reads its value from the form that `FormOwner` selects, and
 * writes through `form.change`. Text, day and choice also call `form.visit` when the user is done,
 * and show the problem that the form holds under their name.
 */
import { computed } from 'mobx'
import { observer } from 'mobx-react-lite'
import { createContext, useContext, type ComponentProps, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { DateField } from '@/components/forms/DateField'
import { PickField } from '@/components/forms/PickField'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { SelectField } from '@/components/forms/SelectField'
import { CollapsibleSection } from '@/components/layout/CollapsibleSection'
import { AppColors } from '@/core/constants'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { nameOf, sameId } from '@/core/ids'
import { verticalScale } from '@/core/scaling'
import type { Field } from '@/stores/customers/checks'
import type { CustomerForm } from '@/stores/customers/form'
import type { SubjectForm } from '@/stores/customers/SubjectForm'
import type { Named } from '@/stores/customers/types'

/**
 * Names of the fields whose type fits `T`. Each name maps to itself or to `never`, and indexing by
 * `Field` joins what is left: `FieldOf<string>` drops a field of type `Date | ''`, as a `Date` is
 * no string.
 */
type FieldOf<T> = { [Name in Field]: CustomerForm[Name] extends T ? Name : never }[Field]

type Common = {
  /** Key of its label. */
  tx: string
  asterisk?: boolean
}

/** Whose form the fields belong to. */
export const FormOwner = createContext<'customerForm' | 'profile'>('customerForm')

/**
 * Without a provider the fields belong to `customerForm`; those of a profile must stand within a
 * `FormOwner` provider of 'profile'.
 */
export const useSubjectForm = (): SubjectForm => useStores()[useContext(FormOwner)]

/** What is wrong with a field. Each field is drawn anew only when that changes, however the others do. */
export const useProblem = (field: Field) => {
  const form = useSubjectForm()
  // Reading `problems` through `computed` makes the component depend on this one key, not on the
  // whole of `problems`. It works only when the caller is an observer, as the fields here are.
  const key = computed(() => form.problems[field]).get()
  return { error: !!key, errorMessage: key ? translate(key) : undefined }
}

type TextProps = Common & {
  /**
   * Only fields that hold strings are allowed, since the value is trimmed on leaving.
   */
  field: FieldOf<string>
  /** Takes out of a typed text what can't be part of it. */
  clean?: (text: string) => string
} & Pick<ComponentProps<typeof PrimaryInput>, 'maxLength' | 'keyboardType' | 'inputRef' | 'autoCapitalize'>

/**
 * `String` gives a text back as it is, so a field without `clean` keeps what is typed.
 */
export const FormText = observer(({ field, tx, asterisk, clean = String, ...input }: TextProps) => {
  const form = useSubjectForm()
  const problem = useProblem(field)
  const value = form.form[field]
  const common = { label: translate(tx), asterisk, value, testID: field, ...problem }
  // A fixed field shows its value with no handler for changing it. The return stands after the
  // hooks, which must run in the same order on every drawing.
  if (form.fixed.includes(field)) return <PickField {...common} />
  // Trimmed on leaving rather than while typing, as otherwise the space after a word would vanish
  // before the next word is begun. The change comes before the visit, so that the field already
  // holds the trimmed text by then.
  const leave = () => {
    form.change({ [field]: value.trim() })
    form.visit(field)
  }
  return (
    <PrimaryInput
      {...common}
      {...input}
      onChangeText={(text) => form.change({ [field]: clean(text) })}
      onBlur={leave}
    />
  )
})

/**
 * Offers no day later than the present, and visits the field only after the chosen day is in the
 * form.
 */
export const FormDay = observer(({ field, tx, asterisk }: Common & { field: FieldOf<Date | ''> }) => {
  const form = useSubjectForm()
  const problem = useProblem(field)
  const choose = (day: Date) => {
    form.change({ [field]: day })
    form.visit(field)
  }
  return (
    <DateField
      label={translate(tx)}
      asterisk={asterisk}
      value={form.form[field]}
      onSelect={choose}
      maximumDate={new Date()}
      testID={field}
      {...problem}
    />
  )
})

type ChoiceProps = Common & {
  field: 'customerType' | 'certificateId' | 'representativeCertificateId'
  /** Key of the list's title. */
  title: string
  options: Named[]
  /**
   * Takes the place of the usual change: a caller that gives it has to write the chosen id into
   * the form itself.
   */
  onSelect?: (option: Named) => void
}

export const FormChoice = observer(({ field, tx, asterisk, title, options, onSelect }: ChoiceProps) => {
  const form = useSubjectForm()
  const problem = useProblem(field)
  const selected = form.form[field]
  const choose = ({ id }: Named) => {
    // The list works with copies that hold only id, name and label, so the original option is
    // looked up again for `onSelect`. Closing the list visits the field even when nothing was
    // chosen.
    const option = options.find((it) => sameId(it.id, id))
    if (option && onSelect) onSelect(option)
    else form.change({ [field]: id })
  }
  return (
    <SelectField
      label={translate(tx)}
      asterisk={asterisk}
      title={translate(title)}
      options={options.map(({ id, name }) => ({ id, name, label: name }))}
      selected={selected}
      value={nameOf(options, selected)}
      onSelect={choose}
      onClose={() => form.visit(field)}
      disabled={form.fixed.includes(field)}
      testID={field}
      {...problem}
    />
  )
})

/**
 * The form holds `true` for male, `false` for female and '' for no answer, while the list needs
 * ids. There is no problem to show and no visit. The answer can be taken back to '' only where the
 * form has `canClear`.
 */
export const FormSex = observer(({ field }: { field: 'sex' | 'representativeSex' }) => {
  const form = useSubjectForm()
  const sex = form.form[field]
  const options = [
    { id: 1, label: translate('listCustomerMenu.male') },
    { id: 2, label: translate('listCustomerMenu.feMale') },
  ]
  // '' is tested first because it is as falsy as `false`: '' selects nothing, `true` gives 1 and
  // `false` gives 2. `onSelect` turns this round, with 1 as `true` and 2 as `false`.
  const selected = sex === '' ? undefined : sex ? 1 : 2
  return (
    <SelectField
      label={translate('listCustomerMenu.sex')}
      title={translate('addCustomer.selectGender')}
      options={options}
      selected={selected}
      value={options.find(({ id }) => id === selected)?.label}
      onSelect={({ id }) => form.change({ [field]: id === 1 })}
      onClear={form.canClear ? () => form.change({ [field]: '' }) : undefined}
      testID={field}
    />
  )
})

/** A part of the form that can be folded away. */
export const FormSection = ({ tx, children }: { tx: string; children: ReactNode }) => (
  <CollapsibleSection title={translate(tx)} openAtStart style={styles.section}>
    <View style={styles.fields}>{children}</View>
  </CollapsibleSection>
)

/**
 * Fields are spaced by `gap`, so one that a step leaves out leaves no hole behind.
 */
const styles = StyleSheet.create({
  section: { borderRadius: 12, backgroundColor: AppColors.color_FFFFFF },
  fields: { paddingHorizontal: 12, paddingBottom: verticalScale(16), gap: verticalScale(12) },
})
