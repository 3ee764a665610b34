/*
 * Tests the contract editor through a real root store, with requests, downloads and alerts mocked.
 * Before each test a new store and a default set of answers are made; a test changes `answers` to
 * delay, fail or replace a reply. The checks compare what the form shows with the bodies that
 * reached the two mocked request functions.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { showMessage } from '@/core/alerts'
import { ApiRequest, ApiRequestNoneEncode, NETWORK_ERROR } from '@/core/api/client'
import { Store } from '@/core/store'
import { enterText } from '@/stores/contract/contractEditor/form/edit'
import { findField, type FormField } from '@/stores/contract/contractEditor/form/types'
import type { EditedContract } from '@/stores/contract/contractEditor/types'

vi.mock('@/core/alerts', () => ({ showMessage: vi.fn() }))
// The other exports stay real, so `NETWORK_ERROR` is the very value the code under test compares
// with.
vi.mock('@/core/api/client', async (original) => ({
  ...(await original<object>()),
  ApiRequest: vi.fn(),
  ApiRequestNoneEncode: vi.fn(),
}))
vi.mock('@/core/api/download', async (original) => ({ ...(await original<object>()), downloadFile: vi.fn() }))
vi.mock('@/platform/network', () => ({ isConnected: async () => true }))

/**
 * `config` overrides the defaults inside `fieldConfig`; `rest` sets properties beside it.
 */
const field = (code: string, type: string, from: string, config = {}, rest = {}): FormField => ({
  fieldConfig: { fieldConfigId: code, code, type: { code: type }, dataType: { code: from }, ...config },
  value: '',
  ...rest,
})
/**
 * Two fields depend on others: `twice` is computed from `price`, and `address` follows the
 * customer chosen in `buyer`.
 */
const form = () => [
  field('price', 'number_money_format', 'input', { defaultValue: '1234.5' }),
  field('twice', 'number_money_format', 'formula', { formula: '=<price>*2' }),
  field('buyer', 'combobox', 'customer'),
  field('address', 'textbox', 'tham_chieu_ben_khach_hang', {
    relatedFieldCode: 'buyer',
    refCategoryField: { code: 'address' },
  }),
]
const customers = [
  { id: 'c1', name: 'Đại Việt', address: 'Huế' },
  { id: 'c2', name: 'Sao Mai', address: 'Đà Lạt' },
]
const template = { id: 7, code: 'M', name: 'Mua bán', enterpriseId: '1' }
const own = { enterpriseId: '1', isCreatedSide: true, enterpriseName: 'Minh An', order: 1 }
/**
 * `partner(2)` has the customer id `c2`, which is Sao Mai in `customers`.
 */
const partner = (i: number) => ({ enterpriseId: `p${i}`, customerId: `c${i}`, isCreatedSide: false, order: 2 })

let root: Store
let editor: Store['editContractStrore']
/** What the service answers, by a part of the address. */
let answers: Record<string, unknown>
// eslint-disable-next-line @typescript-eslint/no-explicit-any
const sentTo = (path: string): any[] =>
  vi
    .mocked(ApiRequest)
    .mock.calls.filter(([url]) => url.endsWith(path))
    .map(([, , body]) => body)
// eslint-disable-next-line @typescript-eslint/no-explicit-any
const created = (): any[] => vi.mocked(ApiRequestNoneEncode).mock.calls.map(([, , body]) => body)

/**
 * Customers are picked by the ids in the body. For other addresses the first key of `answers`
 * contained in the url decides, and an unmatched one succeeds with null.
 */
const answer = async (url: string, _method?: string, body?: unknown) => {
  if (url.includes('dc-customers'))
    return { success: true, data: customers.filter(({ id }) => (body as string[]).includes(id)) } as never
  const path = Object.keys(answers).find((part) => url.includes(part))
  // Awaited, so a test can put a promise here and settle it when it likes.
  const data = await (path && answers[path])
  // An `Error` entry is only a wrapper: its `cause` is thrown, so the code gets `NETWORK_ERROR`
  // itself.
  if (data instanceof Error) throw data.cause
  return { success: true, data: data ?? null } as never
}

beforeEach(() => {
  vi.clearAllMocks()
  root = new Store()
  root.loginStore.set({ userId: '1', enterpriseId: '1', enterpriseType: 2 })
  editor = root.editContractStrore
  answers = {
    'generate-form/7': { rows: form().map((it) => ({ field: it })) },
    'dc-enterprise': { name: 'Minh An' },
    configs: { maxSizeSystem: 1e9, maxPerAttachFile: 1e6 },
    'check-resources': { isBuy10MB: true, isQuantity10MB: true, isExpire10MB: true },
    'merge-file': { path: '/a.pdf', fileName: 'a.pdf', fileSize: 9 },
  }
  vi.mocked(ApiRequest).mockImplementation(answer)
  vi.mocked(ApiRequestNoneEncode).mockResolvedValue({ success: true, data: { success: true, data: '5' } as never })
})

const openNew = async () => {
  await editor.setSelectedContract({}, {}, template, {})
  editor.changeContract({ name: 'Mua bàn', code: 'HD-1' })
  // The user looks at the form before there is a partner.
  editor.applyFlow(0, [own], [])
  await editor.getInfoListCustomer()
  editor.applyFlow(1, [own, partner(1)], [])
  await editor.getInfoListCustomer()
}
const valuesOf = (fields: FormField[] = []) => fields.map(({ value }) => value)

it('what the form shows is what goes out, with the partner who signs', async () => {
  await openNew()
  // The default 1234.5 shows as 1.234,5 and its double as 2.469, with a dot for thousands and a
  // comma for decimals.
  expect(valuesOf(editor.form.fields)).toEqual(['1.234,5', '2.469', 'Đại Việt', 'Huế'])
  editor.editForm((it) => enterText(it, findField(it.fields, 'price')!, '1234567.89'))

  editor.applyFlow(2, [own, partner(2)], [])
  await editor.getInfoListCustomer()
  // The typed amount survives the change of partner: 1234567.89 × 2 = 2469135.78, while name and
  // address now come from `c2`.
  expect(valuesOf(editor.form.fields)).toEqual(['1.234.567,89', '2.469.135,78', 'Sao Mai', 'Đà Lạt'])
  expect(await editor.submitSaveContract()).toBe(true)
  const [contract] = created()
  // Amounts go out as numbers, not as the formatted text on screen.
  expect(valuesOf(contract.fields)).toEqual([1234567.89, 2469135.78, 'Sao Mai', 'Đà Lạt'])
  expect(contract.enterpriseSign).toMatchObject([{ enterpriseId: '1' }, { customerId: 'c2' }])
})

it('reads stored amounts once, though its loads overlap or fail', async () => {
  const stored: EditedContract = { id: 3, typeId: 0, name: 'Cũ', fields: [{ ...form()[0], value: 1234.5 as never }] }
  answers['certificate-type'] = new Error('', { cause: NETWORK_ERROR })
  const open = () => editor.setSelectedContract(stored, {}, template).catch(() => 'failed')
  // Both loads start before either has failed. Had the second formatted the text of the first, the
  // amount would no longer be 1.234,5.
  expect(await Promise.all([open(), open()])).toEqual(['failed', 'failed'])
  expect(valuesOf(editor.form.fields)).toEqual(['1.234,5'])
  await editor.submitSaveContract()
  expect(valuesOf(sentTo('/form/update')[0].fields)).toEqual([1234.5])
  // The contract handed in must keep its number; the editor formats a copy.
  expect(stored.fields?.[0].value).toBe(1234.5)
})

it('a form that comes late does not land in the contract of another template', async () => {
  let arrive = (_: unknown) => {}
  answers = {
    'generate-form/8': new Promise((resolve) => (arrive = resolve)),
    'generate-form/7': new Promise(() => {}),
  }
  // Template 7 is chosen last and its form never arrives, so any field found at the end could only
  // come from template 8.
  for (const id of [8, 7]) await editor.setSelectedContract({}, {}, { ...template, id }, {})
  arrive({ rows: [{ field: field('other', 'textbox', 'input') }] })
  // Lets the callbacks of the resolved promise run before the check.
  await new Promise((done) => setTimeout(done))
  expect(editor.form.fields).toEqual([])
})

it('one contract comes of two taps, and of a save whose answer was lost', async () => {
  await openNew()
  vi.mocked(ApiRequestNoneEncode).mockRejectedValueOnce(NETWORK_ERROR)
  // Only the first creation request fails. A second one would succeed and give true, so two times
  // false shows that both taps shared one request.
  expect(await Promise.all([editor.submitSaveContract(), editor.submitSaveContract()])).toEqual([false, false])
  expect(showMessage).toHaveBeenCalledOnce()

  const twin = { id: 5, name: 'Mua bàn', code: 'HD-1' }
  // Row 4 merely has a similar name; row 5 matches in both name and code and is the one reported.
  answers['filter-mine'] = { dataRow: [{ id: 4, name: 'Mua bàn ghế' }, twin] }
  expect(await editor.submitSaveContract()).toBe(false)
  expect(editor.twin).toEqual(twin)
  // Still the one request from before: finding the twin stopped this save.
  expect(created()).toHaveLength(1)

  // Saving another one goes ahead in spite of the twin, hence the second request.
  expect(await editor.submitSaveAnother()).toBe(true)
  expect(created()).toHaveLength(2)
})

it('sends nothing more once the session has ended', async () => {
  await openNew()
  let arrive = (_: unknown) => {}
  answers['merge-file'] = new Promise((resolve) => (arrive = resolve))
  const saved = editor.submitSaveContract()
  // Waits until the save is held at the merge, so that the session ends in the middle of it.
  await vi.waitFor(() => expect(sentTo('merge-file')).toHaveLength(1))
  root.forgetUser()
  arrive({ path: '/a.pdf' })
  expect(await saved).toBe(false)
  await new Promise((done) => setTimeout(done))
  expect(created()).toHaveLength(0)
})
