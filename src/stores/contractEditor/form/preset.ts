/*
 * Turns form fields from one holder's shape into another's: template rows into a new form, stored
 * fields into the editor's, and the editor's into those the service takes. On the way in numbers
 * go through `handleFormat` and on the way out through `plainNumber`, while ticked ids change
 * between JSON text and a list. These conversions return new fields, but `mapDataDefault` changes
 * the fields it is given. `convertConfigAutoNumber` stands apart and joins the parts of a template
 * into a contract's code.
 */
import { ValidateInfoContract } from '@/core/constants'
import { formatDate } from '@/core/dates'
import { handleFormat, plainNumber } from '@/stores/contractEditor/form/numbers'
import {
  type FieldOption,
  flat,
  type FormField,
  isNumber,
  kindOf,
  type PartyRecord,
  sourceOf,
  TypeInput,
} from '@/stores/contractEditor/form/types'

/** How the fields of a form come from the service and go back to it. */

type FormRow = { field: FormField; duplicate?: boolean; cells?: { value?: { defaultValue?: string } } }

/**
 * A tick box keeps a list even for one option, a radio button the option itself: id 7 becomes
 * `[7]` for the first and `7` for the second. Other kinds get undefined, on which `presetFields`
 * relies to go on to its last case.
 */
const chosenByDefault = (kind: string, option?: FieldOption): Partial<FormField> | undefined => {
  if (kind === TypeInput.CHECK_BOX)
    return { value: JSON.stringify(option ? [option] : []), valueId: option ? [option.id] : [] }
  if (kind === TypeInput.RADIO_BOX) return { value: option && JSON.stringify(option), valueId: option?.id }
}

const optionOf = ({ data, fieldConfig }: FormField) => data?.find(({ value }) => value === fieldConfig?.defaultValue)

const presetChild = (child: FormField): FormField => {
  const start = child.fieldConfig?.defaultValue ?? ''
  // Comes before the kinds below because a number without a default must still show "0", which
  // `handleFormat` makes of empty text.
  if (isNumber(child)) return { ...child, value: handleFormat(start) }
  const kind = kindOf(child)
  if (kind !== TypeInput.CHECK_BOX && kind !== TypeInput.RADIO_BOX) return { ...child, value: start }
  return start ? { ...child, ...chosenByDefault(kind, optionOf(child)) } : child
}

/** The starting values of a new form. */
export const presetFields = (rows: FormRow[] = []): FormField[] =>
  rows.map(({ field, duplicate = false, cells }) => {
    const children = field.children ?? []
    const option = optionOf(field)
    const start = field.fieldConfig?.defaultValue
    const chosen = !children.length && option && chosenByDefault(kindOf(field), option)
    if (!children.length && isNumber(field)) return { ...field, duplicate, value: handleFormat(start ?? '') }
    if (chosen) return { ...field, duplicate, ...chosen }
    // Groups and plain fields take their start from the row's cells, not from `fieldConfig`; only
    // children, numbers and chosen options read the default there.
    return { ...field, duplicate, children: children.map(presetChild), value: cells?.value?.defaultValue ?? '' }
  })

const listOf = (text: FormField['valueId']) => {
  try {
    // A single id becomes a list too: "5" gives [5], "[3,1]" gives [3, 1], and nothing or
    // unreadable text gives []. `flat` also makes a new array, so sorting the result leaves the
    // field's own list alone.
    return [typeof text === 'string' ? JSON.parse(text || '[]') : (text ?? [])].flat()
  } catch {
    return []
  }
}

const each = (fields: FormField[], convert: (field: FormField) => FormField): FormField[] =>
  fields.map((field) => (field.children?.length ? { ...field, children: field.children.map(convert) } : convert(field)))

/** The fields of a stored contract as the editor holds them. Convert an answer once, as it arrives. */
export const readFields = (fields: FormField[] = []) =>
  each(fields, (field) => {
    const plain = { ...field, isShowWarning: false, contentWarning: '' }
    // A stored 1234 becomes "1.234". Read a second time, that point would count as a decimal one
    // and give "1,23".
    if (isNumber(field)) return { ...plain, value: handleFormat(String(field.value ?? '')) }
    return kindOf(field) === TypeInput.CHECK_BOX ? { ...plain, valueId: listOf(field.valueId) } : plain
  })

/** The fields as the service takes them: amounts as numbers, ticked options by their sorted ids. */
export const fieldsToSend = (fields: FormField[]) =>
  each(fields, (field) => {
    if (isNumber(field)) return { ...field, value: Number(plainNumber(field.value) || 0) as unknown as string }
    if (kindOf(field) !== TypeInput.CHECK_BOX) return field
    // Compared as numbers because a plain sort goes by text and would put 10 before 9.
    const ids = listOf(field.valueId).sort((a, b) => Number(a) - Number(b))
    return { ...field, valueId: JSON.stringify(ids) }
  })

/**
 * A limit of "0" or "-1" is void. A missing one parses to NaN, which is not <= 0, so its rule
 * stays untouched.
 */
const isVoid = ({ code, validationValue }: { code: string; validationValue?: unknown }) =>
  code !== ValidateInfoContract.REQUIRED && parseInt(String(validationValue)) <= 0

/** Gives each customer field that never had one the next of the contract's customers, and tidies numbers and rules. */
export const mapDataDefault = (fields: FormField[], customers: PartyRecord[]) => {
  // Moves on only when a field takes a customer. Fields beyond the last customer get '' as their
  // id, so a later call no longer sees them as unset.
  let next = 0
  for (const field of flat(fields)) {
    if (sourceOf(field) === TypeInput.CUSTOMER && field.valueId === undefined) {
      const customer = customers[next++]
      Object.assign(field, { valueId: customer?.id ?? '', value: customer?.name ?? '' })
    }
    // Ids are compared as text, since either side may be a string or a number. An id that no
    // option has empties the value.
    if (kindOf(field) === TypeInput.COMBOBOX && field.valueId && sourceOf(field) !== TypeInput.CUSTOMER)
      field.value = field.data?.find(({ id }) => String(id) === String(field.valueId))?.value ?? ''
    if (isNumber(field) && !field.value) field.value = '0'
    for (const rule of field.fieldConfig?.validations ?? []) if (isVoid(rule)) delete rule.validationValue
  }
}

type CodePart = { order: number; configKey: string; configValue?: string; value?: string }
export type AutoNumber = { fromNumber?: number | string; toNumber?: number | string; template?: CodePart[] }

const today: Record<string, ((date: Date) => string) | undefined> = {
  dd: (date) => formatDate(date, 'DD'),
  MM: (date) => formatDate(date, 'MM'),
  YY: (date) => String(date.getFullYear() % 100),
  YYYY: (date) => String(date.getFullYear()),
}

/** The code that a template with automatic numbers gives a new contract. */
export const convertConfigAutoNumber = ({ template = [], fromNumber }: AutoNumber = {}) =>
  [...template]
    .sort((a, b) => a.order - b.order)
    .map(({ configKey, configValue, value }) => {
      // With fromNumber 15, a part "HD-" of order 1 and this one of order 2 give "HD-15". Parts
      // that come out undefined add nothing to the joined code.
      if (configKey === 'NUMBER_RANGE') return fromNumber
      if (configKey === 'SERVICE_TYPE_CODE' || configKey === 'CUSTOMER_INPUT') return configValue
      return today[configKey]?.(new Date()) ?? value
    })
    .join('')
