import type { Id } from '@/core/api/endpoints'

/** Codes of the template forms: kinds of fields, where their values come from, fixed functions, members of a party. */
export const TypeInput = {
  TEXT_BOX: 'textbox',
  GROUP: 'group',
  MA_HD: 'ma_hd',
  NAME_HD: 'name_hd',
  MA_SO_THUE: 'ma_so_thue',
  DATE: 'date',
  BIRTHDAY: 'birthday',
  EMAIL: 'email',
  NUMBER: 'number',
  PHONE: 'phone',
  NUMBER_PERCENT_FORMAT: 'number_percent_format',
  NUMBER_MONEY_FORMAT: 'number_money_format',
  TYPE_INPUT: 'input',
  TC_KHACH_HANG: 'tham_chieu_ben_khach_hang',
  TC_BEN_LAP: 'tham_chieu_ben_lap',
  CUSTOMER: 'customer',
  CONTRACT_CODE: 'contract_code',
  CERTIFICATE: 'certificateId',
  SEX: 'sex',
  REPRESENTATIVE_CERTIFICATE: 'representativeCertificateId',
  ADDRESS: 'address',
  ADDRESSES: 'addresses',
  FIXED: 'fixed',
  COMBOBOX: 'combobox',
  SELECT: 'select',
  NUMBER_TO_MONEY_TEXT: 'NUMBER_TO_MONEY_TEXT',
  REF: 'ref',
  FORMULA: 'formula',
  CHECK_BOX: 'checkbox',
  RADIO_BOX: 'radiobox',
  SUM: 'SUM',
  NUMBER_TO_TEXT: 'NUMBER_TO_TEXT',
  VALUE_EXECEPTION: '#VALUE!',
} as const

/** A choice of a field. `parent_code` names the choice of the related field that it belongs to. */
export type FieldOption = { id: Id; value?: string; code?: string; parent_code?: string }

export type FieldRule = { code: string; validationValue?: unknown }

type Coded = { code?: string }

export type FieldConfig = {
  fieldConfigId: Id
  code: string
  name?: string
  orderNo?: Id
  hide?: boolean
  /** What kind of field it is. */
  type?: Coded
  /** Where its value comes from. */
  dataType?: Coded
  fixedFunction?: Coded
  fixedFieldCode?: string
  formula?: string
  defaultValue?: string
  validations?: FieldRule[]
  refCategoryField?: Coded
  relatedFieldCode?: string
}

/**
 * A field of a template's form, or a group when it has children. `value` has one form whatever the user is doing:
 * numbers as 1.234.567,89, dates as DD/MM/YYYY, ticked options as JSON text.
 */
export type FormField = {
  fieldConfig?: FieldConfig
  children?: FormField[]
  data?: FieldOption[]
  value?: string
  valueId?: Id | Id[]
  duplicate?: boolean
  isShowWarning?: boolean
  contentWarning?: string
  /** A reference has been filled once; from then on it is the user's. */
  isEdit?: boolean
  /** A group's section is open; absent means open. */
  isShowThongTin?: boolean
}

/** A party's record: what references copy from. */
export type PartyRecord = { id?: Id; name?: string; [member: string]: unknown }

export type CertificateType = { id: Id; langs?: { language: string; name?: string }[] }

/** All that a form's values depend on. */
export type ContractForm = {
  fields: FormField[]
  /** The contract's code. */
  code?: string
  /** Only a new contract's references fill themselves. */
  isNew: boolean
  isNumberedAutomatically: boolean
  creator?: PartyRecord
  customers: PartyRecord[]
  certificateTypes: CertificateType[]
}

const NUMBER_KINDS: readonly string[] = [
  TypeInput.NUMBER,
  TypeInput.NUMBER_MONEY_FORMAT,
  TypeInput.NUMBER_PERCENT_FORMAT,
]

export const kindOf = ({ fieldConfig }: FormField) => fieldConfig?.type?.code ?? ''
export const sourceOf = ({ fieldConfig }: FormField) => fieldConfig?.dataType?.code ?? ''
export const functionOf = ({ fieldConfig }: FormField) => fieldConfig?.fixedFunction?.code ?? ''
export const isNumber = (field: FormField) => NUMBER_KINDS.includes(kindOf(field))

/** Of a kind of field, or of a member of a party's record. */
export const namesDate = (code = '') => /date|birthday/i.test(code)

/** The fields without their groups, in the order of the form. */
export const flat = (fields: FormField[]) =>
  fields.flatMap((field) => (field.children?.length ? field.children : [field]))

/** Of a form only the values change, never which fields it has. */
const byCode = new WeakMap<FormField[], Map<string | undefined, FormField>>()

/** The first field with the code. Formulas ask for many at each keystroke. */
export const findField = (fields: FormField[], code?: string) => {
  let found = byCode.get(fields)
  if (!found) {
    found = new Map(
      flat(fields)
        .reverse()
        .map((field) => [field.fieldConfig?.code, field]),
    )
    byCode.set(fields, found)
  }
  return found.get(code)
}
