import type { Id } from '@/core/api/endpoints'
import { checked } from '@/stores/contractEditor/form/checks'
import { fieldsToCheck, fromChoice, fromCustomer, recompute } from '@/stores/contractEditor/form/computed'
import { formatTyped, type Typing } from '@/stores/contractEditor/form/numbers'
import {
  type ContractForm,
  type FieldOption,
  flat,
  type FormField,
  isNumber,
  kindOf,
  sourceOf,
  TypeInput,
} from '@/stores/contractEditor/form/types'

/**
 * What the user does in a contract's form. Each change leaves the whole form right: the field has its one form of value
 * and its warning, and everything that depends on it is up to date, also while the user is still typing.
 */

const change = (form: ContractForm, field: FormField, news: Partial<FormField>) => {
  Object.assign(field, news)
  recompute(form)
}

/** What the points of a typed number stand for is told by its text, unless its input knows better. */
export const enterText = (form: ContractForm, field: FormField, text: string, points?: Typing['points']) => {
  const isPercentage = kindOf(field) === TypeInput.NUMBER_PERCENT_FORMAT
  change(form, field, checked(field, isNumber(field) ? formatTyped(text, isPercentage ? 'decimals' : points) : text))
}

/** The field is left: an empty number counts as 0. */
export const leaveField = (form: ContractForm, field: FormField) => {
  if (isNumber(field) && !field.value && !field.isShowWarning) enterText(form, field, '0')
}

const followers = ({ fields }: ContractForm, { fieldConfig }: FormField, source: string) =>
  flat(fields).filter((it) => sourceOf(it) === source && it.fieldConfig?.relatedFieldCode === fieldConfig?.code)

/** Chooses one option of a list, and with it those that belong to it. */
export const chooseOption = (form: ContractForm, field: FormField, id: Id) => {
  const option = field.data?.find((it) => it.id === id)
  if (!option) return
  for (const follower of followers(form, field, TypeInput.REF)) {
    const { value, valueId } = fromChoice(follower, option) ?? { value: isNumber(follower) ? '0' : '', valueId: '' }
    Object.assign(follower, checked(follower, value), { valueId })
  }
  change(form, field, { value: option.value ?? '', valueId: id, isShowWarning: false, contentWarning: '' })
}

/** Chooses a party of the contract, and copies from its record what the form shows of it. */
export const chooseCustomer = (form: ContractForm, field: FormField, id: Id) => {
  const customer = form.customers.find((it) => it.id === id)
  if (!customer) return
  for (const follower of followers(form, field, TypeInput.TC_KHACH_HANG))
    Object.assign(follower, checked(follower, fromCustomer(form, follower, id)?.value ?? ''))
  change(form, field, { value: customer.name ?? '', valueId: id, isShowWarning: false, contentWarning: '' })
}

/**
 * The contract has other customers than before. Each new one takes the place of one who has left, or one that was
 * empty: the form forgets what it showed there, and gets the names and all that follows them with the new customers'
 * records.
 */
export const replaceCustomers = (form: ContractForm, before: Id[], now: Id[]) => {
  const left = before.filter((id) => !now.includes(id))
  const come = now.filter((id) => !before.includes(id))
  const others = come.slice(left.length)
  for (const field of flat(form.fields).filter((it) => sourceOf(it) === TypeInput.CUSTOMER)) {
    const place = left.indexOf(field.valueId as Id)
    if (place < 0 && (field.valueId !== '' || !others.length)) continue
    for (const follower of followers(form, field, TypeInput.TC_KHACH_HANG)) follower.value = ''
    Object.assign(field, { valueId: (place < 0 ? others.shift() : come[place]) ?? '', value: '' })
  }
}

/** A saved contract may have the id as text. */
export const isChosen = ({ valueId }: FormField, { id }: FieldOption) => String(valueId) === String(id)

export const chooseRadio = (form: ContractForm, field: FormField, option: FieldOption) => {
  if (isChosen(field, option)) return
  change(form, field, { valueId: option.id, ...checked(field, JSON.stringify(option)) })
}

const tickedIn = ({ value }: FormField): FieldOption[] => {
  try {
    return [JSON.parse(value || '[]')].flat()
  } catch {
    return []
  }
}

/** Ticks an option or takes the tick away. The ids stay in the order in which they were ticked. */
export const toggleOption = (form: ContractForm, field: FormField, option: FieldOption) => {
  const ids = [field.valueId ?? []].flat()
  const isTicked = ids.includes(option.id)
  const others = tickedIn(field).filter(({ id }) => id !== option.id)
  const ticked = (isTicked ? others : [...others, option]).sort((a, b) => Number(a.id) - Number(b.id))
  change(form, field, {
    valueId: isTicked ? ids.filter((id) => id !== option.id) : [...ids, option.id],
    ...checked(field, ticked.length ? JSON.stringify(ticked) : ''),
  })
}

/** Checks everything on the screen, and tells whether the contract can go on with these values. */
export const isComplete = (form: ContractForm) => {
  recompute(form)
  const fields = fieldsToCheck(form)
  for (const field of fields) if (sourceOf(field) !== TypeInput.CUSTOMER) Object.assign(field, checked(field))
  return fields.every((field) => !field.isShowWarning)
}
