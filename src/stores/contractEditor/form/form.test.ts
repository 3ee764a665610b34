/*
 * Runs the form logic on plain objects, with no screen: two small helpers build fields and forms,
 * the editing functions change them in place, and the expectations read values, warnings and ids
 * from the same objects. Tables of cases pin how single texts are read, typed, calculated and
 * spoken. The later tests join several fields, so that one edit has to reach the others through
 * recompute. Where the current day matters, the clock is set before the call and given back
 * afterwards.
 */
import { expect, it, vi } from 'vitest'
import { i18n } from '@/core/i18n'
import { recompute } from '@/stores/contractEditor/form/computed'
import {
  chooseCustomer,
  chooseOption,
  enterText,
  isComplete,
  leaveField,
  toggleOption,
} from '@/stores/contractEditor/form/edit'
import { getValueOfFormula } from '@/stores/contractEditor/form/formula'
import { formatValue, handleFormat, typeOn, typingForm } from '@/stores/contractEditor/form/numbers'
import {
  convertConfigAutoNumber,
  fieldsToSend,
  mapDataDefault,
  presetFields,
  readFields,
} from '@/stores/contractEditor/form/preset'
import type { ContractForm, FieldConfig, FormField } from '@/stores/contractEditor/form/types'
import { convertToVietnamText } from '@/stores/contractEditor/form/words'

/**
 * A flat way to write a field's configuration: the members that are nested as { code } become
 * plain strings here, and the others keep their own names.
 */
type Short = Partial<Omit<FieldConfig, 'type' | 'dataType' | 'fixedFunction' | 'refCategoryField'>> & {
  type?: string
  from?: string
  does?: string
  shows?: string
}

/**
 * Gives a new object on each call, which the tests need because edits write into the field itself.
 * Without options it is a number that the user types in. The two optional members are left out
 * entirely when not given, and rest comes last, so it can replace the empty value.
 */
const field = (code: string, { type = 'number', from = 'input', does, shows, ...config }: Short = {}, rest = {}) => ({
  fieldConfig: {
    code,
    fieldConfigId: code,
    type: { code: type },
    dataType: { code: from },
    ...(does && { fixedFunction: { code: does } }),
    ...(shows && { refCategoryField: { code: shows } }),
    ...config,
  },
  value: '',
  ...rest,
})

/**
 * Holds the very field objects it is given, so a test can edit the form and read its own variable.
 * A new form is the default because references fill themselves only in one.
 */
const formOf = (fields: FormField[], more: Partial<ContractForm> = {}): ContractForm => ({
  fields,
  isNew: true,
  isNumberedAutomatically: false,
  customers: [],
  certificateTypes: [],
  ...more,
})

const required = { validations: [{ code: 'REQUIRED', validationValue: 'true' }] }
/**
 * Reads the top level only; a group without a value of its own shows up as undefined.
 */
const valuesOf = ({ fields }: ContractForm) => fields.map(({ value }) => value)

// The columns are the text, then what formatValue and handleFormat make of it. They differ for
// 1234,5678: the first rounds to two decimals, the second leaves decimals behind a comma alone.
// Empty text counts as 0, and text that is no number comes back unchanged.
it.each([
  ['1234567.891', '1.234.567,89', '1.234.567,89'],
  ['1234.50', '1.234,5', '1.234,5'],
  ['-1234', '-1.234', '-1.234'],
  ['', '0', '0'],
  ['1234,5678', '1.234,57', '1.234,5678'],
  ['1.234.567', '1.234.567', '1.234.567'],
  ['abc', 'abc', 'abc'],
])('the number text %j is shown as %s', (text, value, exact) => {
  expect([formatValue(text), handleFormat(text)]).toEqual([value, exact])
})

/** What the input shows after each change, from its first text on, and what the field has become. */
it.each([
  ['', ['1234.567'], '1.234,57'],
  ['', ['500.000'], '500.000'],
  ['', ['-500.000'], '-500.000'],
  ['', ['+500.000'], '500.000'],
  ['', ['050.000'], '050.000'],
  ['', ['1.234'], '1.234'],
  ['', ['0.125'], '0,13'],
  ['', ['12.34'], '12,34'],
  ['', ['1234,5'], '1.234,5'],
  ['', [',5'], '0,5'],
  ['', ['500,000'], '500,000'],
  ['', ['1.234.567'], '1.234.567'],
  ['', ['1.234.567,89'], '1.234.567,89'],
  ['', ['12a'], '12a'],
  ['', ['501479536148781'], '501.479.536.148.781'],
  ['', ['12345678901234567'], '12345678901234567'],
  ['', ['2', '23', '234', '234.', '234.5', '234.56', '234.567'], '234.567'],
  // The point of a number that was there before stays where it is …
  ['234,5', ['234.5', '234.56', '234.567'], '234,57'],
  ['234,5', ['234.5', '234.567'], '234,57'],
  ['1,5', ['1.5', '1.50', '1.500'], '1,5'],
  ['1.234,56', ['1234.56', '234.56', '234.568'], '234,57'],
  ['234,5', ['234.5', '234.', '234.6', '234.67', '234.678'], '234,68'],
  ['234,5', ['234.5', '234.'], '234,'],
  ['234,', ['234,', '234,5', '234,56', '234,5678'], '234,57'],
  // … until it goes, or another number takes its place.
  ['234,5', ['234.5', '2345', '2345.6'], '2.345,6'],
  ['234,5', ['234.5', '234.', '234', '234.', '234.567'], '234.567'],
  ['234,5', ['234.5', '', '234.567'], '234.567'],
  ['500,25', ['500.25', '500.000'], '500.000'],
  ['1,5', ['1.5', '1.500.000'], '1.500.000'],
  ['500.000', ['500000', '50000'], '50.000'],
  // Whoever puts a point among the digits of a whole number groups them.
  ['1.250.000', ['1250000', '1250.000'], '1250.000'],
  ['1.250.000', ['1250000', '1.250000', '1.250.000'], '1.250.000'],
  ['1.250.000', ['1250000', '1,250000'], '1,250000'],
  ['1.234,5', ['1234.5', '1.234.5', '1.234.', '1.234'], '1.234'],
  ['125', ['125', '12.5'], '12,5'],
  // Thousands don't turn into decimals when a digit goes: the field says that something is missing.
  ['', ['12.500', '12.50'], '12.50'],
  ['', ['12.500', '12.50', '12.5', '12.', '12'], '12'],
  ['', ['1.234.567', '1.234.56'], '1.234.56'],
])('a number field of %j, typed on as %j, becomes %s', (value, texts, shown) => {
  // This one field lives through the whole row, so each change meets the value that the one before
  // it left.
  const amount = field('A', {}, { value })
  let typing = typingForm(value)
  // For a field that already has a value, the first text of the row is what its input shows before
  // typing. It is checked and taken off, so that the loop starts with the first real change.
  if (value) expect(typing.text).toBe(texts.shift())
  for (const text of texts) {
    // The state before the change is needed because the text alone is ambiguous: 234.567 typed
    // into an empty field stays 234.567, but reached from 234,5 by way of 234.5 it becomes 234,57.
    typing = typeOn(typing, text)
    enterText(formOf([amount]), amount, text, typing.points)
  }
  expect(amount.value).toBe(shown)
})

// No hint about the points is passed, so the text decides: 12.345 is twelve thousand in a number
// field. A percentage takes points as decimals whatever the text looks like, and sends 12.35.
it.each([
  ['number', '12.345', 12345],
  ['number_money_format', '500.000', 500000],
  ['number_percent_format', '12.345', 12.35],
])('in a field of the kind %s, %s goes out as %d', (type, typed, sent) => {
  const amount = field('A', { type })
  enterText(formOf([amount]), amount, typed)
  expect(fieldsToSend([amount])[0].value).toBe(sent)
})

// Typing starts from a form without grouping and with a point for decimals. Text that is no number
// is given back as it is, so the user can correct it.
it('gives a shown number back to be typed over', () => {
  expect([typingForm('1.234.567,89').text, typingForm('12a').text]).toEqual(['1234567.89', '12a'])
})

/**
 * The value is in the shown form, so 1.234 here is one thousand two hundred and thirty-four, while
 * 1.005 written in a formula has decimals.
 */
const A = (value: string) => [field('A', {}, { value })]

// Operators of equal rank go from left to right, hence 2^3^2 is 8^2 = 64. A minus in front has no
// left operand and fails, yet a negative field works, because -5 is put in as (0-5). A date call
// counts only as the whole formula, so adding 1 to it fails.
it.each([
  ['', '', ''],
  ['=', '', '#VALUE!'],
  ['=2+3*4', '', '14'],
  ['(2+3)*4', '', '20'],
  ['2^3^2', '', '64'],
  ['7-2-1', '', '4'],
  ['2+3)*4', '', '20'],
  ['(2+3', '', '#VALUE!'],
  ['-5+2', '', '#VALUE!'],
  ['<A>+2', '-5', '-3'],
  ['10/0', '', '#VALUE!'],
  ['50%', '', '0,5'],
  ['200/50%', '', '0,04'],
  ['<A>%', '12,5', '0,13'],
  ['(200)%(10)', '', '20'],
  ['50 %', '', '#VALUE!'],
  ['1.005', '', '1,01'],
  ['10.075', '', '10,07'],
  ['0.1+0.2', '', '0,3'],
  ['<A>', '-2,675', '-2,67'],
  ['10^22', '', '#VALUE!'],
  ['<A>*2', '1.234', '2.468'],
  ['<A>*2', '1.234.567,89', '2.469.135,78'],
  ['<A>+1', '', '1'],
  ['<X>+5', '', '#VALUE!'],
  ['1,5*2', '', '#VALUE!'],
  ['(3)(4)', '', '4'],
  ['DAY(TODAY())', '', '5'],
  ['year(today())', '', '2024'],
  ['day(today())+1', '', '#VALUE!'],
])('the formula %j with A = %j gives %s', (formula, value, result) => {
  // Months count from 0, so this is 5 March 2024, which the rows with today() expect. It is built
  // in local time, as the formula reads it.
  vi.useFakeTimers({ now: new Date(2024, 2, 5) })
  expect(getValueOfFormula(formula, A(value))).toBe(result)
  vi.useRealTimers()
})

// The input is in the shown form: points group and a comma starts the decimals, which are not read
// out. The last row is a number too long to be read, and gives a message in place of words.
it.each([
  ['', 'Không'],
  ['0,5', 'Không'],
  ['10', 'Mười'],
  ['15', 'Mười lăm'],
  ['21', 'Hai mươi mốt'],
  ['24', 'Hai mươi bốn'],
  ['105', 'Một trăm lẻ năm'],
  ['1.005', 'Một nghìn không trăm lẻ năm'],
  ['1.010', 'Một nghìn không trăm mười'],
  ['1.234.567', 'Một triệu hai trăm ba mươi bốn nghìn năm trăm sáu mươi bảy'],
  ['1.234,56', 'Một nghìn hai trăm ba mươi bốn'],
  ['-1.500', 'Âm một nghìn năm trăm'],
  ['1.000.000.000.000', 'Một nghìn tỷ'],
  ['1.000.000.000.000.000.000', 'Không đọc được số tiền này!'],
])('%j reads %s', (value, words) => {
  expect(convertToVietnamText(value)).toBe(words)
})

it('quantity, price, amount, total and words follow every keystroke', () => {
  const [quantity, price] = [field('quantity'), field('price', { type: 'number_money_format' })]
  // The fields stand in the opposite order to how they depend on each other: words need the sum,
  // the sum needs amount_1, and that needs quantity and price. One pass in form order is therefore
  // not enough, and the test proves that recompute goes on until all have settled.
  const form = formOf([
    field('words', {
      type: 'textbox',
      from: 'fixed',
      does: 'NUMBER_TO_MONEY_TEXT',
      fixedFieldCode: 'sum',
      defaultValue: 'đồng',
    }),
    field('sum', { from: 'fixed', does: 'SUM', fixedFieldCode: 'amount' }),
    { children: [quantity, price, field('amount_1', { from: 'formula', formula: '=<quantity>*<price>' })] },
    field('amount_2', {}, { value: '1.000' }),
  ])
  enterText(form, quantity, '3')
  enterText(form, price, '1500.5')
  // 3 × 1500.5 = 4501.5, and with 1.000 from amount_2 the sum is 5501.5. The words leave out the
  // half, and the unit comes from defaultValue.
  expect(valuesOf(form)).toEqual(['Năm nghìn năm trăm lẻ một đồng', '5.501,5', undefined, '1.000'])

  enterText(form, price, '15x')
  // The warning on price makes the formula fail, its failed value makes the sum fail, and words
  // that can't be read get no unit.
  expect(valuesOf(form)).toEqual(['Không đọc được số tiền này!', '#VALUE!', undefined, '1.000'])
  expect(isComplete(form)).toBe(false)
  expect(form.fields[0].isShowWarning).toBe(true)

  enterText(form, price, '1234')
  expect(form.fields[1].value).toBe('4.702')
  expect(isComplete(form)).toBe(true)
  expect(fieldsToSend(form.fields)[1].value).toBe(4702)
  // The number that goes out has to come back in the shown form, or a saved contract would open
  // with other texts.
  expect(readFields(fieldsToSend(form.fields))[1].value).toBe('4.702')
})

it('a sum does not add itself, and values that hang on themselves fail instead of growing', () => {
  // Its own code contains "amount" too, so matching by code alone would add the old total to
  // itself on each pass.
  const sum = field('total_amount', { from: 'fixed', does: 'SUM', fixedFieldCode: 'amount' })
  const circle = [field('X', { from: 'formula', formula: '<Y>+1' }), field('Y', { from: 'formula', formula: '<X>+1' })]
  const form = formOf([field('amount', {}, { value: '5' }), sum, ...circle])
  recompute(form)
  // The second run shows that the failure is stable: X and Y now read each other under a warning,
  // and so fail again instead of starting to count anew.
  recompute(form)
  expect(valuesOf(form)).toEqual(['5', '5', '#VALUE!', '#VALUE!'])
})

it('computes a field at most as often as there are fields, plus once', () => {
  const count = 40
  let reads = 0
  // Each field reads the one behind it, the worst order for passes that run from front to back: a
  // new value moves only one field further per pass.
  const chain = Array.from({ length: count }, (_, i) => field(`F${i}`, { from: 'formula', formula: `=<F${i + 1}>+1` }))
  // The getter counts how often the first formula is computed, since each computation reads it.
  Object.defineProperty(chain[0].fieldConfig, 'formula', { get: () => (reads++, '=<F1>+1') })
  const last = field(`F${count}`)
  const form = formOf([...chain, last])
  enterText(form, last, '1')
  expect(form.fields[0].value).toBe(String(count + 1))
  // There are count + 1 fields, and recompute makes at most one pass more than that, hence count +
  // 2 = 42 reads.
  expect(reads).toBeLessThanOrEqual(count + 2)
})

// These values are set directly and not typed, so no warning exists until isComplete checks them.
// The texts [] and null are what an empty choice can look like when stored, and count as nothing
// chosen.
it.each<[string, FormField, string]>([
  ['a wrong e-mail', field('a', { type: 'email', ...required }, { value: 'an@' }), 'validateEmail'],
  ['a phone with a sign', field('a', { type: 'phone' }, { value: '+84' }), 'validatePhone'],
  ['blanks in a required text', field('a', { type: 'textbox', ...required }, { value: '  ' }), 'validateRequried'],
  ['nothing ticked', field('a', { type: 'checkbox', ...required }, { value: '[]' }), 'validateRequried'],
  ['no radio chosen', field('a', { type: 'radiobox', ...required }, { value: 'null' }), 'validateRequried'],
  ['a day that does not exist', field('a', { type: 'date' }, { value: '31/02/2024' }), 'dateIsValid'],
  ['an amount with a letter', field('a', { type: 'number_money_format' }, { value: '12a' }), 'format_money'],
  ['a grouping that fits no number', field('a', {}, { value: '1.234.56' }), 'format_number'],
  ['a point that groups only some digits', field('a', {}, { value: '1250.000' }), 'format_number'],
  ['a comma before thousands', field('a', {}, { value: '1,250000' }), 'format_number'],
  ['half a million, or five hundred', field('a', {}, { value: '500,000' }), 'format_number'],
  ['more digits than go out', field('a', {}, { value: '12.345.678.901.234.567' }), 'format_number'],
])('%s holds the user back with its words', (_, wrong, key) => {
  expect(isComplete(formOf([wrong]))).toBe(false)
  expect(wrong.contentWarning).toBe(i18n.t(`editContract.${key}`))
})

// Elsewhere three digits behind a comma are refused as ambiguous, as with 500,000 in the table
// above. Here the same text stands in the template, as the default or as an option.
it('takes three decimals from the template, where they can not be thousands', () => {
  const rate = field('rate', { defaultValue: '1,125' }, { value: '1,125' })
  const price = field('price', { from: 'ref' }, { value: '2,125', data: [{ id: 1, value: '2,125' }] })
  expect(isComplete(formOf([rate, price]))).toBe(true)
})

it('names the lengths that a text may have', () => {
  const bounds = (from: string, to: string) => ({
    type: 'textbox',
    validations: [
      { code: 'MINLENGTH', validationValue: from },
      { code: 'MAXLENGTH', validationValue: to },
    ],
  })
  // The second field has a minimum above its maximum; its message then names only the minimum.
  const [between, tooShort] = [field('a', bounds('5', '10')), field('b', bounds('10', '5'))]
  const form = formOf([between, tooShort])
  for (const one of [between, tooShort]) enterText(form, one, 'abc')
  expect(between).toHaveProperty('contentWarning', 'Vui lòng nhập từ 5 đến 10 ký tự')
  expect(tooShort).toHaveProperty('contentWarning', 'Vui lòng nhập tối thiểu 10 ký tự')
})

// The hidden field is required and empty, so it would block the form if it were checked. The code
// field does carry a warning flag, but only as a note, and has to be left out of the verdict.
it('what nobody can see holds nobody back, and neither does the note at the code', () => {
  const form = formOf(
    [
      field('hidden', { ...required, type: 'textbox', hide: true }),
      field('code', { type: 'textbox', from: 'contract_code' }),
    ],
    { code: 'HD-1', isNumberedAutomatically: true },
  )
  expect(isComplete(form)).toBe(true)
  expect(form.fields[1]).toMatchObject({ value: 'HD-1', isShowWarning: true })
})

it('copies what a party is into the form, once by itself and again with each choice', () => {
  // Only the id is set. The name stays empty after recompute, which fills the followers but not
  // the customer field itself.
  const customer = field('buyer', { type: 'combobox', from: 'customer' }, { valueId: 1 })
  const follows = { type: 'textbox', from: 'tham_chieu_ben_khach_hang', relatedFieldCode: 'buyer' }
  const [sex, born] = [
    field('sex', { ...follows, shows: 'sex' }),
    field('born', { ...follows, type: 'date', shows: 'birthday' }),
  ]
  const form = formOf([customer, sex, born], {
    customers: [
      { id: 1, name: 'An', sex: true, birthday: '1990-02-01' },
      { id: 2, name: 'Bình', sex: false, birthday: '1991-03-02' },
    ],
  })
  recompute(form)
  expect(valuesOf(form)).toEqual(['', i18n.t('editContract.male'), '01/02/1990'])
  // The first fill marked the field as edited, so the typed text survives the recompute that
  // follows. Choosing another customer below overwrites it all the same.
  enterText(form, sex, 'khác')
  expect(sex.value).toBe('khác')
  chooseCustomer(form, customer, 2)
  expect(valuesOf(form)).toEqual(['Bình', i18n.t('editContract.feMale'), '02/03/1991'])
})

it('an option brings the one that belongs to it, and formulas follow', () => {
  const data = [
    { id: 1, value: 'Xe máy', code: 'M' },
    { id: 2, value: 'Ô tô', code: 'C' },
  ]
  // The price belongs to the option with code M. Nothing belongs to C, so choosing that resets the
  // number to 0 and the formula follows, where an old price would otherwise remain.
  const prices = [{ id: 8, value: '1500.5', parent_code: 'M' }]
  const [kind, price] = [
    field('kind', { type: 'combobox', from: 'select' }, { data }),
    field('price', { from: 'ref', relatedFieldCode: 'kind' }, { data: prices }),
  ]
  const form = formOf([kind, price, field('twice', { from: 'formula', formula: '<price>*2' })])
  chooseOption(form, kind, 1)
  expect(valuesOf(form)).toEqual(['Xe máy', '1.500,5', '3.001'])
  chooseOption(form, kind, 2)
  expect(valuesOf(form)).toEqual(['Ô tô', '0', '0'])
})

it('keeps ticked options by number and their ids in the order of ticking', () => {
  const box: FormField = field('box', { type: 'checkbox', from: 'checkbox', ...required })
  const form = formOf([box])
  // The ids 10, 2, 7 tell the two orders apart: valueId keeps the order of ticking, while value is
  // sorted as numbers, where sorting as text would put 10 first. What is sent has the ids sorted
  // too, as text.
  for (const id of [10, 2, 7]) toggleOption(form, box, { id })
  expect(box).toMatchObject({ valueId: [10, 2, 7], value: '[{"id":2},{"id":7},{"id":10}]' })
  expect(fieldsToSend([box])[0].valueId).toBe('[2,7,10]')
  for (const id of [10, 2, 7]) toggleOption(form, box, { id })
  expect(box).toMatchObject({ valueId: [], value: '', isShowWarning: true })
})

it('an empty number that is left counts as 0, unless it has to be filled in', () => {
  const [free, needed] = [field('a'), field('b', required)]
  const form = formOf([free, needed])
  for (const one of [free, needed]) {
    // Has to come before leaveField: entering nothing puts the required field under its warning,
    // and that warning is what keeps leaveField from writing 0.
    enterText(form, one, '')
    leaveField(form, one)
  }
  expect(valuesOf(form)).toEqual(['0', ''])
})

it('a new form starts with its defaults, and customers fill their fields in order', () => {
  const data = [{ id: 3, value: 'Có' }]
  // A default in cells wins over the one in the configuration, so t starts with ô. Defaults of
  // choices are looked up among the options: Có is found and stored as a list, while Không is not,
  // and leaves the radio without a value.
  const fields = presetFields([
    { field: field('n', { defaultValue: '1234.5' }) },
    { field: field('t', { type: 'textbox', defaultValue: 'x' }), cells: { value: { defaultValue: 'ô' } } },
    { field: field('c', { type: 'checkbox', defaultValue: 'Có' }, { data }) },
    {
      field: {
        children: [
          field('r', { type: 'radiobox', defaultValue: 'Không' }, { data }),
          field('d', { type: 'textbox', defaultValue: 'x' }),
        ],
      },
    },
    { field: { children: ['1', '2'].map((code) => field(code, { type: 'combobox', from: 'customer' })) } },
  ])
  // One customer for two fields: the first takes it and the second stays empty.
  mapDataDefault(fields, [{ id: 7, name: 'An' }])
  expect(fields.map(({ value }) => value)).toEqual(['1.234,5', 'ô', '[{"id":3,"value":"Có"}]', '', ''])
  expect(fields[3].children?.map(({ value }) => value)).toEqual([undefined, 'x'])
  expect(fields[4].children).toMatchObject([
    { value: 'An', valueId: 7 },
    { value: '', valueId: '' },
  ])
})

it('builds the code of a new contract from the parts that its template names', () => {
  vi.useFakeTimers({ now: new Date(2005, 2, 7) })
  const parts = [['NUMBER_RANGE'], ['SERVICE_TYPE_CODE', 'HD'], ['YYYY'], ['MM'], ['dd'], ['YY']]
  // The number range is listed first but gets order 9, because index 0 is falsy. It must therefore
  // come last: HD, 2005, 03, 07, 5 for YY, then 15.
  const template = parts.map(([configKey, configValue], i) => ({ order: i || 9, configKey, configValue }))
  expect(convertConfigAutoNumber({ fromNumber: 15, toNumber: 999, template })).toBe('HD20050307515')
  expect(convertConfigAutoNumber()).toBe('')
  vi.useRealTimers()
})
