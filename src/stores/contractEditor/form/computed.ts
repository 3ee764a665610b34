import { formatDate } from '@/core/dates'
import { i18n } from '@/core/i18n'
import { checked, holdsNumber } from '@/stores/contractEditor/form/checks'
import { getValueOfFormula } from '@/stores/contractEditor/form/formula'
import { handleFormat, plainNumber } from '@/stores/contractEditor/form/numbers'
import {
  type CertificateType,
  type ContractForm,
  findField,
  type FormField,
  functionOf,
  isNumber,
  namesDate,
  type FieldOption,
  type PartyRecord,
  sourceOf,
  TypeInput,
} from '@/stores/contractEditor/form/types'
import { convertToVietnamText, isUnreadable } from '@/stores/contractEditor/form/words'

/** A group without any of these has nothing that the user could do in it. */
const OF_A_GROUP: string[] = [
  TypeInput.TYPE_INPUT,
  TypeInput.CONTRACT_CODE,
  TypeInput.TC_BEN_LAP,
  TypeInput.TC_KHACH_HANG,
  TypeInput.CUSTOMER,
  TypeInput.SELECT,
  TypeInput.FORMULA,
  TypeInput.FIXED,
]
const DRAWN = [...OF_A_GROUP, TypeInput.REF, TypeInput.CHECK_BOX]

export const isGroupDrawn = ({ children }: FormField) =>
  !!children?.some((child) => OF_A_GROUP.includes(sourceOf(child)))

/** Whether the user sees the field, once its group is drawn. */
export const isDrawn = (field: FormField) => !field.fieldConfig?.hide && DRAWN.includes(sourceOf(field))

/** The fields whose values are kept up to date. */
const reached = (fields: FormField[]) =>
  fields
    .flatMap((field) => (field.children?.length ? (isGroupDrawn(field) ? field.children : []) : [field]))
    .filter(({ fieldConfig }) => fieldConfig && !fieldConfig.hide)

/** How a member of a party's record is shown. */
export const mapDataEnterprise = (code: string, value: unknown, certificateTypes: CertificateType[]): string => {
  let shown = value
  if (code === TypeInput.CERTIFICATE || code === TypeInput.REPRESENTATIVE_CERTIFICATE) {
    const type = certificateTypes.find(({ id }) => String(id) === String(value))
    if (type?.langs) shown = type.langs.find(({ language }) => language === 'vi')?.name ?? ''
  }
  if (code.toLowerCase().includes(TypeInput.SEX) && value !== '')
    shown = i18n.t(value === true ? 'editContract.male' : 'editContract.feMale')
  if (namesDate(code)) shown = typeof value === 'string' ? formatDate(value) : ''
  return String(shown ?? '')
}

const memberOf = (form: ContractForm, field: FormField, party: PartyRecord, read = (member: unknown) => member) => {
  const code = field.fieldConfig?.refCategoryField?.code ?? ''
  return mapDataEnterprise(code, read(party[code]) ?? '', form.certificateTypes)
}

/** The creating enterprise's record has numbers for dates, and 0 for none. */
const asText = (member: unknown) => (typeof member === 'number' ? String(member || '') : member)

/** What a reference shows of the customer chosen in the field that it follows. */
export const fromCustomer = (form: ContractForm, field: FormField, customerId: unknown) => {
  const customer = form.customers.find(({ id }) => id === customerId)
  return customer && { value: memberOf(form, field, customer) }
}

/** The choice of a field that belongs to the one made in the field that it follows. */
export const fromChoice = (field: FormField, choice?: FieldOption) => {
  const own = field.data?.find((option) => option.parent_code === choice?.code)
  if (!own) return undefined
  const value = own.value ?? ''
  return { value: isNumber(field) ? handleFormat(value) : value, valueId: own.id }
}

const failed = (warning: string) => ({
  value: TypeInput.VALUE_EXECEPTION,
  isShowWarning: true,
  contentWarning: i18n.t(warning),
})

/** Of a group only the first field with the code counts, and never the sum itself. */
const summandsOf = (sum: FormField, { fields }: ContractForm) => {
  const part = sum.fieldConfig?.fixedFieldCode ?? ''
  const counts = (field: FormField) => field !== sum && !!field.fieldConfig?.code?.includes(part)
  return fields.map((field) => (field.children?.length ? field.children : [field]).find(counts)).filter((it) => !!it)
}

const amountOf = (field: FormField) => {
  const { value } = field
  if (value === undefined || (isNumber(field) && value && !holdsNumber(field))) return NaN
  return Number(plainNumber(value))
}

const sumOf = (sum: FormField, form: ContractForm) => {
  const total = summandsOf(sum, form).reduce((before, field) => before + amountOf(field), 0)
  return Number.isNaN(total) ? failed('editContract.format_number') : checked(sum, handleFormat(String(total)))
}

const inWords = (field: FormField, { fields }: ContractForm) => {
  const source = findField(fields, field.fieldConfig?.fixedFieldCode)
  const words = convertToVietnamText(String(source?.value || '0'))
  const hasUnit = functionOf(field) === TypeInput.NUMBER_TO_MONEY_TEXT && !isUnreadable(words)
  const unit = hasUnit && field.fieldConfig?.defaultValue
  return checked({ ...field, contentWarning: '' }, unit ? `${words} ${unit}` : words)
}

/** A reference of a new contract fills itself once; from then on it is the user's. */
const reference = (field: FormField, form: ContractForm) => {
  if (field.isEdit || !form.isNew) return undefined
  const related = findField(form.fields, field.fieldConfig?.relatedFieldCode)
  switch (sourceOf(field)) {
    case TypeInput.TC_BEN_LAP:
      return form.creator && { value: memberOf(form, field, form.creator, asText) }
    case TypeInput.TC_KHACH_HANG:
      return related && fromCustomer(form, field, related.valueId)
    case TypeInput.REF:
      return (
        related &&
        fromChoice(
          field,
          related.data?.find(({ value }) => value === related.value),
        )
      )
  }
}

/** What the template says about a field's value; nothing about one that is the user's. */
const computed = (field: FormField, form: ContractForm): Partial<FormField> | undefined => {
  const source = sourceOf(field)
  const fixed = functionOf(field)
  if (source === TypeInput.CONTRACT_CODE) {
    const note = i18n.t('editContract.contract_code_note_auto_number')
    return {
      value: form.code ?? '',
      ...(form.isNumberedAutomatically && { isShowWarning: true, contentWarning: note }),
    }
  }
  if (source === TypeInput.FIXED && fixed === TypeInput.SUM) return sumOf(field, form)
  if (fixed === TypeInput.NUMBER_TO_TEXT || (source === TypeInput.FIXED && fixed === TypeInput.NUMBER_TO_MONEY_TEXT))
    return inWords(field, form)
  if (source === TypeInput.FORMULA) {
    const value = getValueOfFormula(field.fieldConfig?.formula ?? '', form.fields)
    return value === TypeInput.VALUE_EXECEPTION ? failed('editContract.format_money') : checked(field, value)
  }
  const filled = reference(field, form)
  return filled && { ...filled, ...checked(field, filled.value), isEdit: true }
}

/** Writes only what is new, and tells whether anything was. */
const take = (field: FormField, news: Partial<FormField> = {}) => {
  const changed = Object.entries(news).filter(([name, value]) => field[name as keyof FormField] !== value)
  Object.assign(field, Object.fromEntries(changed))
  return changed.length > 0
}

/**
 * Brings all values that the template defines up to date, in the order of the form, until nothing changes any more.
 * Values that depend on themselves never settle: they fail.
 */
export const recompute = (form: ContractForm) => {
  const fields = reached(form.fields)
  let changed = fields
  for (let pass = 0; pass <= fields.length && changed.length; pass++)
    changed = fields.filter((field) => take(field, computed(field, form)))
  for (const field of changed) take(field, failed('editContract.format_money'))
}

/** The fields that can hold the user back: those on the screen, but for the code, which carries a note. */
export const fieldsToCheck = ({ fields }: ContractForm) =>
  reached(fields).filter((field) => isDrawn(field) && sourceOf(field) !== TypeInput.CONTRACT_CODE)
