/*
 * Decides whether a field's value is acceptable and words the fault for the user. faultOf runs the
 * checks in a fixed order and returns the first fault, or an empty text when there is none.
 * `checked` wraps the result with the value, ready to be written into a field; nothing here
 * changes the field itself.
 */
import { EMAIL_REGEX, NUMBER_REGEX, ValidateInfoContract } from '@/core/constants'
import { isValidDate, parseRobust } from '@/core/dates'
import { i18n } from '@/core/i18n'
import { isAmbiguous, isShownNumber, plainNumber } from '@/stores/contractEditor/form/numbers'
import { type FormField, isNumber, kindOf, namesDate, TypeInput } from '@/stores/contractEditor/form/types'
import { isUnreadable } from '@/stores/contractEditor/form/words'

const { REQUIRED, MINLENGTH, MAXLENGTH } = ValidateInfoContract

/**
 * The rule may carry true as a boolean or as text; both count.
 */
export const isRequired = ({ fieldConfig }: FormField) =>
  !!fieldConfig?.validations?.some(
    ({ code, validationValue }) => code === REQUIRED && String(validationValue) === 'true',
  )

const boundOf = ({ fieldConfig }: FormField, rule: string) => {
  const bound = parseInt(String(fieldConfig?.validations?.find(({ code }) => code === rule)?.validationValue))
  // A missing rule, text without a number, zero and negative bounds all mean that there is no
  // bound.
  return bound > 0 ? bound : undefined
}

/**
 * Choices are stored as JSON, either one record or a list. An empty text, null, {} and malformed
 * JSON all give an empty list, while [{}, {"a":1}] gives one record.
 */
const recordsIn = (value?: string) => {
  try {
    const parsed: unknown = JSON.parse(value || 'null')
    return [parsed].flat().filter((it) => it && Object.keys(it).length > 0)
  } catch {
    return []
  }
}

const isEmpty = (field: FormField) => {
  const kind = kindOf(field)
  const isChosenAmong = kind === TypeInput.CHECK_BOX || kind === TypeInput.RADIO_BOX
  // The text [] is not blank but holds no choice, so boxes are judged by their records.
  return isChosenAmong ? !recordsIn(field.value).length : !String(field.value ?? '').trim()
}

const lengthFault = (field: FormField, { length }: string) => {
  const [from, to] = [boundOf(field, MINLENGTH), boundOf(field, MAXLENGTH)]
  // The bounds themselves are allowed, and an empty text is never too short; that is left to the
  // required check.
  const [tooShort, tooLong] = [!!from && length > 0 && length < from, !!to && length > to]
  const letters = i18n.t('editContract.kytu')
  if (!tooShort && !tooLong) return ''
  // With bounds 5 and 10, a text of 3 or of 12 letters gets the same message naming both. Bounds
  // that don't form a range are named singly.
  if (from && to && from < to)
    return `${i18n.t('editContract.validateMinMax')}${from}${i18n.t('editContract.to')}${to}${letters}`
  return tooShort
    ? `${i18n.t('editContract.validateMin')}${from}${letters}`
    : `${i18n.t('editContract.validateMax')}${to}${letters}`
}

/** Whether everybody reads the same number in a field. Three decimals are clear only where the template brings them. */
export const holdsNumber = ({ value = '', fieldConfig, data = [] }: FormField) => {
  const isFromTemplate = value === fieldConfig?.defaultValue || data.some((option) => option.value === value)
  return isShownNumber(String(value)) && (isFromTemplate || !isAmbiguous(value))
}

/** What is wrong with a field as it stands, in words for the user; nothing when it is fine. */
export const faultOf = (field: FormField): string => {
  const kind = kindOf(field)
  // Numbers are checked in their plain form, so the separators shown on the screen don't count
  // towards the length.
  const text = isNumber(field) ? plainNumber(field.value) : String(field.value ?? '').trim()

  // What could not be computed says why itself.
  if (text === TypeInput.VALUE_EXECEPTION || isUnreadable(text))
    return field.contentWarning || i18n.t('editContract.format_money')
  if (isRequired(field) && isEmpty(field)) return i18n.t('editContract.validateRequried')
  // An optional field may stay empty, so the format checks below always have some text.
  if (!text) return ''
  if (kind === TypeInput.EMAIL && !EMAIL_REGEX.test(text)) return i18n.t('editContract.validateEmail')
  if (kind === TypeInput.PHONE && !NUMBER_REGEX.test(text)) return i18n.t('editContract.validatePhone')
  // Dates end here and are not held to length bounds.
  if (namesDate(kind)) return isValidDate(parseRobust(text)) ? '' : i18n.t('editContract.dateIsValid')
  if (isNumber(field) && !holdsNumber(field))
    return i18n.t(kind === TypeInput.NUMBER_MONEY_FORMAT ? 'editContract.format_money' : 'editContract.format_number')
  return lengthFault(field, text)
}

/** A value with what is wrong with it, to be written into the field. */
export const checked = (field: FormField, value = field.value) => {
  // Checks a copy with the new value, so a value can be tried before the field takes it.
  const contentWarning = faultOf({ ...field, value })
  return { value, isShowWarning: !!contentWarning, contentWarning }
}
