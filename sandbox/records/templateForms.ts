/*
 * Describes template forms as trees of fields, fills one with saved values and turns the result
 * into lines of text. `field` and `group` build the nodes, and `numbered` then writes the order
 * numbers into them. `filledForm` takes the sale form and puts values in by field code, and
 * `linesOf` walks such a tree to give pairs of name and readable value. Forms are built anew on
 * each call, so callers can change theirs without touching another's.
 */
import { TypeInput } from '../../src/stores/contractEditor/form/types'

/** The forms of the templates: one with every kind of field, and one with a single text for all others. */

type Details = {
  /**
   * The details named here have a place of their own in `field`. Whatever else is given, such as
   * `formula` or `relatedFieldCode`, goes into `fieldConfig` under its own name.
   */
  type?: string
  from?: string
  required?: boolean
  options?: Option[]
  value?: unknown
  valueId?: unknown
  [detail: string]: unknown
}
/**
 * `parent_code` holds the `code` of an option in another field, the one that this choice depends
 * on.
 */
type Option = { id: number; value: string; code?: string; parent_code?: string }
export type TemplateField = ReturnType<typeof field>

const { TYPE_INPUT, CUSTOMER, CONTRACT_CODE, TC_BEN_LAP, TC_KHACH_HANG, SELECT, REF, FIXED, FORMULA } = TypeInput
const { TEXT_BOX, DATE, EMAIL, PHONE, NUMBER, COMBOBOX, CHECK_BOX, RADIO_BOX } = TypeInput
const { NUMBER_MONEY_FORMAT: MONEY, NUMBER_PERCENT_FORMAT: PERCENT, GROUP } = TypeInput

/**
 * The rest of the details is spread last in `fieldConfig`, so it would win over a key of the same
 * name there. `maxLength` ends up twice: as it is, and as a MAXLENGTH rule with its value as text,
 * so 200 becomes '200'. A `defaultValue` stays in the configuration, and `value` remains empty.
 */
const field = (
  code: string,
  name: string,
  { type = TEXT_BOX, from = TYPE_INPUT, required, options = [], value = '', valueId, ...config }: Details = {},
) => ({
  fieldConfig: {
    fieldConfigId: code,
    code,
    name,
    orderNo: '',
    type: { code: type },
    dataType: { code: from },
    validations: [
      { code: 'REQUIRED', validationValue: !!required },
      ...(config.maxLength ? [{ code: 'MAXLENGTH', validationValue: String(config.maxLength) }] : []),
    ],
    ...config,
  },
  children: [] as object[],
  data: options,
  value,
  valueId,
})

/**
 * A group is a field whose `children` are replaced, so it has a code, an empty value and rules
 * like the others.
 */
const group = (code: string, name: string, children: TemplateField[]) => ({
  ...field(code, name, { type: GROUP }),
  children: children as object[],
})

/**
 * Writes into the fields it is given and returns the same array, so it must get newly built ones.
 * It goes two levels deep: children of children would keep an empty number.
 */
const numbered = <F extends { fieldConfig: { orderNo: string }; children: object[] }>(fields: F[]) => {
  fields.forEach((it, i) => {
    // The third group gets 3, and its second child 3.2.
    it.fieldConfig.orderNo = `${i + 1}`
    ;(it.children as F[]).forEach((child, j) => (child.fieldConfig.orderNo = `${i + 1}.${j + 1}`))
  })
  return fields
}

const refers = (code: string) => ({ refCategoryField: { code } })
/**
 * Codes follow the position: the second value gets id 2 and code L2. Reordering the values of a
 * field therefore changes what a `parent_code` elsewhere points to.
 */
const options = (...values: string[]): Option[] => values.map((value, i) => ({ id: i + 1, value, code: `L${i + 1}` }))

/**
 * Fields refer to each other by code, in `relatedFieldCode`, `fixedFieldCode` and between angle
 * brackets in formulas, so a code has to be renamed everywhere at once. The formulas are only
 * described here, not worked out: with 2 pieces at 1000 and a tax of 10, TIEN_HANG stands for 2000
 * and TONG for 2200. `PHI_` is the common start of the codes of the two fees.
 */
export const saleForm = () =>
  numbered([
    group('CHUNG', 'Thông tin chung', [
      field('SO_HD', 'Số hợp đồng', { from: CONTRACT_CODE }),
      field('NGAY_GIAO', 'Ngày giao hàng', { type: DATE, required: true }),
      field('DIA_DIEM', 'Địa điểm giao hàng', { required: true, maxLength: 200 }),
    ]),
    group('BAN', 'Bên bán', [
      field('BAN_TEN', 'Tên bên bán', { from: TC_BEN_LAP, ...refers('name') }),
      field('BAN_MST', 'Mã số thuế', { from: TC_BEN_LAP, ...refers('taxCode') }),
    ]),
    group('MUA', 'Bên mua', [
      field('MUA_TEN', 'Tên bên mua', { from: CUSTOMER, type: COMBOBOX, valueId: undefined }),
      field('MUA_DC', 'Địa chỉ', { from: TC_KHACH_HANG, relatedFieldCode: 'MUA_TEN', ...refers('address') }),
      field('MUA_EMAIL', 'Email nhận hóa đơn', { type: EMAIL }),
      field('MUA_DT', 'Số điện thoại', { type: PHONE }),
    ]),
    field('NGANH', 'Ngành hàng', {
      type: COMBOBOX,
      from: SELECT,
      required: true,
      options: options('Thiết bị văn phòng', 'Nội thất'),
    }),
    field('BAO_HANH', 'Thời hạn bảo hành', {
      from: REF,
      relatedFieldCode: 'NGANH',
      options: [
        { id: 1, value: '12 tháng', parent_code: 'L1' },
        { id: 2, value: '24 tháng', parent_code: 'L2' },
      ],
    }),
    group('GIA', 'Hàng hóa và giá trị', [
      field('SO_LUONG', 'Số lượng', { type: NUMBER, required: true }),
      field('DON_GIA', 'Đơn giá', { type: MONEY, required: true }),
      field('TIEN_HANG', 'Thành tiền', { type: MONEY, from: FORMULA, formula: '=<SO_LUONG>*<DON_GIA>' }),
      field('THUE', 'Thuế giá trị gia tăng', { type: PERCENT, defaultValue: '10' }),
      field('TONG', 'Tổng cộng', { type: MONEY, from: FORMULA, formula: '=<TIEN_HANG>+<TIEN_HANG>*<THUE>/100' }),
      field('BANG_CHU', 'Bằng chữ', {
        from: FIXED,
        fixedFunction: { code: TypeInput.NUMBER_TO_MONEY_TEXT },
        fixedFieldCode: 'TONG',
        defaultValue: 'đồng',
      }),
    ]),
    field('PHI_VC', 'Phí vận chuyển', { type: MONEY }),
    field('PHI_LD', 'Phí lắp đặt', { type: MONEY }),
    field('CONG_PHI', 'Cộng các khoản phí', {
      type: MONEY,
      from: FIXED,
      fixedFunction: { code: TypeInput.SUM },
      fixedFieldCode: 'PHI_',
    }),
    field('DICH_VU', 'Dịch vụ kèm theo', {
      type: CHECK_BOX,
      from: CHECK_BOX,
      options: options('Lắp đặt', 'Đào tạo sử dụng', 'Bảo trì định kỳ'),
    }),
    field('THANH_TOAN', 'Hình thức thanh toán', {
      type: RADIO_BOX,
      required: true,
      options: options('Chuyển khoản', 'Tiền mặt'),
    }),
  ])

const plainForm = () => numbered([field('NOI_DUNG', 'Nội dung thỏa thuận', { required: true, maxLength: 1000 })])

export const SALE_TEMPLATE = 503
export const LARGE_TEMPLATE = 504

/**
 * The id may be a number or text, as 503 and '503' both give the sale form. Any other id, a
 * missing one included, gives the plain form.
 */
export const formOf = (templateId: unknown) => (Number(templateId) === SALE_TEMPLATE ? saleForm() : plainForm())

type Filled = string | number | { value: string; valueId: string | number }

/** The form as a contract has it that was saved with these values. */
export const filledForm = (values: Record<string, Filled>) => {
  // A field without a saved value gets an empty one. An object brings its `valueId` along, while
  // plain text or a number leaves the field's own.
  const partOf = (filled: Filled = '') => (typeof filled === 'object' ? filled : { value: filled })
  // Copies each node and goes down into its children, so that fields within groups are filled too.
  // Codes in `values` that the form doesn't have are ignored.
  const fill = (it: TemplateField): SentField => ({
    ...it,
    ...partOf(values[it.fieldConfig.code]),
    children: (it.children as TemplateField[]).map(fill),
  })
  return saleForm().map(fill)
}

export type SentField = Omit<TemplateField, 'value' | 'children'> & { value?: string | number; children?: SentField[] }

/** Values as people read them: choices come as the records that were chosen. */
const shown = (value: SentField['value'] = '') => {
  // Vietnamese style has dots between thousands and a decimal comma: 1234567.891 becomes
  // 1.234.567,89.
  if (typeof value === 'number') return value.toLocaleString('vi-VN', { maximumFractionDigits: 2 })
  // Only text that opens with a bracket or a brace is read as JSON. Other text, the empty one
  // included, is shown as it stands.
  if (!/^[[{]/.test(value)) return value
  // Wrapping and flattening lets one record and a list of them take the same path: two chosen
  // records give their values with a comma between.
  return [JSON.parse(value)]
    .flat()
    .map((it: { value: string }) => it.value)
    .join(', ')
}

/** What a contract says about its values, line by line. */
export const linesOf = (fields: SentField[]): [string, string][] =>
  fields.flatMap(({ fieldConfig, value, children = [] }) =>
    children.length
      ? [[fieldConfig.name, ''] as [string, string], ...linesOf(children)]
      : [[fieldConfig.name, shown(value)] as [string, string]],
  )
