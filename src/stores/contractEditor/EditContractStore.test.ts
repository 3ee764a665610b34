/*
 * Drives a real store through the contract editor, from opening a contract to saving it, against
 * canned service replies. beforeEach builds a fresh store and a default set of replies, and a test
 * then changes single entries of `answers` or keeps a reply back with `hold`. New contracts leave
 * through the mocked ApiRequestNoneEncode, whose bodies `created` collects, while changes to
 * existing ones are read back with `sent`. The checks compare what the form shows, what goes out
 * and what the caller's own objects still hold, and several do so while replies are late, lost or
 * null.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { showMessage } from '@/core/alerts'
import { ApiRequestNoneEncode } from '@/core/api/client'
import { answers, hold, LOST, sent, serve } from '@/core/api/testService'
import { ModalController } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { Store } from '@/core/store'
import { files } from '@/platform/files'
import { chooseFlow } from '@/stores/contractEditor/flows'
import { enterText } from '@/stores/contractEditor/form/edit'
import { findField, type FormField } from '@/stores/contractEditor/form/types'
import { tidy } from '@/stores/contractEditor/information'
import { PREVIEWS } from '@/stores/contractEditor/preview'
import type { EditedContract } from '@/stores/contractEditor/types'

vi.mock('@/core/alerts', () => ({ showMessage: vi.fn() }))
// The rest of the module stays real; downloadFile alone is replaced, so a preview needs no actual
// transfer.
vi.mock('@/core/api/download', async (original) => ({ ...(await original<object>()), downloadFile: vi.fn() }))

/**
 * `config` is spread last and so can override the defaults of fieldConfig, and `rest` does the
 * same for the field itself, including its empty value.
 */
const field = (code: string, type: string, from: string, config = {}, rest = {}): FormField => ({
  fieldConfig: { fieldConfigId: code, code, type: { code: type }, dataType: { code: from }, ...config },
  value: '',
  ...rest,
})
/**
 * Builds new objects on every call, because the editor writes into the fields it is given. The
 * four depend on each other: `twice` is computed from `price`, and `address` follows the customer
 * chosen in `buyer`.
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
/**
 * Has the same enterpriseId as the logged-in user, which makes it the own side. Partners get ids
 * such as p1 with customer c1, so the two kinds of id can't be mixed up unnoticed.
 */
const own = { enterpriseId: '1', isCreatedSide: true, enterpriseName: 'Minh An', order: 1 }
const partner = (i: number) => ({ enterpriseId: `p${i}`, customerId: `c${i}`, isCreatedSide: false, order: 2 })

let root: Store
let editor: Store['editContractStrore']
// eslint-disable-next-line @typescript-eslint/no-explicit-any
const created = (): any[] => vi.mocked(ApiRequestNoneEncode).mock.calls.map(([, , body]) => body)

beforeEach(() => {
  root = new Store()
  root.loginStore.set({ userId: '1', enterpriseId: '1', enterpriseType: 2 })
  editor = root.editContractStrore
  // The customer reply holds just the ids that were asked for, so a partner who is left out of the
  // request stays missing from the form. The 7 in generate-form/7 is the id of `template`.
  serve({
    'dc-customers': (ids: string[]) => customers.filter(({ id }) => ids.includes(id)),
    'generate-form/7': { rows: form().map((it) => ({ field: it })) },
    'dc-enterprise': { name: 'Minh An' },
    configs: { maxSizeSystem: 1e9, maxPerAttachFile: 1e6 },
    'check-resources': { isBuy10MB: true, isQuantity10MB: true, isExpire10MB: true },
    'merge-file': { path: '/a.pdf', fileName: 'a.pdf', fileSize: 9 },
  })
  vi.mocked(ApiRequestNoneEncode).mockResolvedValue({ success: true, data: { success: true, data: '5' } as never })
})

/**
 * Passes through the form twice, first with the own party alone and then with customer c1. The
 * second pass has to fill customer fields in a form that is already loaded.
 */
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

// The default 1234.5 is shown as 1.234,5 and doubled to 2.469. After the edit, 1234567.89 gives
// 2469135.78, and the saved fields carry these as numbers, not as the formatted text.
it('what the form shows is what goes out, with the partner who signs', async () => {
  await openNew()
  expect(valuesOf(editor.form.fields)).toEqual(['1.234,5', '2.469', 'Đại Việt', 'Huế'])
  editor.editForm((it) => enterText(it, findField(it.fields, 'price')!, '1234567.89'))

  // Changing the partner must replace the name and address of c1 by those of c2, yet leave the
  // amount that the user typed.
  editor.applyFlow(2, [own, partner(2)], [])
  await editor.getInfoListCustomer()
  expect(valuesOf(editor.form.fields)).toEqual(['1.234.567,89', '2.469.135,78', 'Sao Mai', 'Đà Lạt'])
  expect(await editor.submitSaveContract()).toBe(true)
  const [contract] = created()
  expect(valuesOf(contract.fields)).toEqual([1234567.89, 2469135.78, 'Sao Mai', 'Đà Lạt'])
  expect(contract.enterpriseSign).toMatchObject([{ enterpriseId: '1' }, { customerId: 'c2' }])
})

// An amount must be turned into shown text once, even if two openings work on the same contract.
// 1234.5 becomes 1.234,5 on the screen, goes back as 1234.5, and the caller's object is never
// written to.
it('reads stored amounts once, though its loads overlap or fail', async () => {
  const stored: EditedContract = { id: 3, typeId: 0, name: 'Cũ', fields: [{ ...form()[0], value: 1234.5 as never }] }
  // Both openings fail for want of this reply, but the form has to be there all the same, since
  // what is already known of the contract is shown at once.
  answers['certificate-type'] = LOST
  const open = () => editor.setSelectedContract(stored, {}, template).catch(() => 'failed')
  expect(await Promise.all([open(), open()])).toEqual(['failed', 'failed'])
  expect(valuesOf(editor.form.fields)).toEqual(['1.234,5'])
  await editor.submitSaveContract()
  expect(valuesOf(sent('/form/update')[0].fields)).toEqual([1234.5])
  expect(stored.fields?.[0].value).toBe(1234.5)
})

const people = [
  { userId: 'first', role: 1, order: 4, enterpriseSignId: '1' },
  { userId: 'approver', role: 2, order: 1, enterpriseSignId: '1' },
  { userId: 'theirs', role: 1, order: 1, enterpriseSignId: 'p1' },
  { userId: 'gone', role: 1, order: 1, enterpriseSignId: 'p9' },
]

// Of five people, three belong to enterprise 1. Their turns 1, 3 and 4 are closed up to 1, 2 and 3
// without changing who comes before whom; the partner's person and the one whose party p9 isn't in
// the contract are left out.
it('an untouched save changes neither who signs for the own side, nor when', async () => {
  const second = { userId: 'second', role: 1, order: 3, enterpriseSignId: '1' }
  root.detailContractStore.set({ enterpriseSign: [own, partner(1)] as never, userSign: [...people, second] })
  await editor.setSelectedContract({ id: 3, typeId: 0, name: 'Cũ', fields: [] }, {}, template)
  await editor.submitSaveContract()
  expect(sent('/form/update')[0].userSign).toMatchObject([
    { userId: 'approver', order: 1 },
    { userId: 'second', order: 2 },
    { userId: 'first', order: 3 },
  ])
})

it('null is nothing: such a contract opens, goes on and is saved', async () => {
  const nothing = { summary: null, code: null, signPositions: null, signatures: null, parents: null, expiredDate: null }
  const [price, , buyer, address] = form()
  // Leaves out the formula field and sets to null what the service may send as null.
  const fields = [price, buyer, address].map((it) => ({ ...it, value: null, valueId: null, children: null }))
  const open = (contract: object) => editor.setSelectedContract({ id: 3, name: 'Cũ', ...contract }, {}, template)

  await open({ ...nothing, fields: null })
  expect(editor.form.fields).toEqual([])

  await open({ ...nothing, fields })
  editor.applyFlow(1, [own, partner(1)], [])
  await editor.getInfoListCustomer()
  expect(editor.currentPosition).toBe(1)
  // An existing contract doesn't fall back on the template's default: its null price is shown as
  // 0, not as 1.234,5.
  expect(valuesOf(editor.form.fields).slice(0, 2)).toEqual(['0', 'Đại Việt'])
  answers['form/update'] = { success: true, data: { success: true } }
  expect(await editor.submitSaveContract()).toBe(true)
})

const stored = [{ ...form()[0], value: 1234.5, valueId: null, children: null }]

// The columns are the contract's type, the path of its update, the fields that came and the
// signatures expected to go out. Null signatures become an empty list for type 0 and stay null for
// type 1.
it.each([
  [0, 'form', stored, []],
  [1, 'file', stored, null],
  [1, 'file', null, null],
])('what nobody changes goes back as it came: a contract of type %i', async (typeId, path, fields, signatures) => {
  const party = { ...partner(1), enterpriseCertificateNo: null, certificateNo: null }
  root.detailContractStore.set({ enterpriseSign: [own, party] as never })
  const came = { cancelReason: null, bctConfirmStatus: null, summary: null, fields }
  answers['upload/files'] = {}
  await editor.setSelectedContract({ id: 3, typeId, name: 'Cũ ', ...came, signatures: null } as never, {}, template)
  // Trims the name, which came with a space at its end; that is the one difference allowed in
  // `came`.
  tidy(editor)
  await editor.submitSaveContract()
  const [contract] = sent(`/${path}/update`)
  expect(contract).toMatchObject({ ...came, name: 'Cũ', signatures })
  expect(contract.enterpriseSign).toMatchObject([{}, { certificateNo: null }])
})

it('no flow is taken with somebody who can not sign, whatever the refusal says, and none without parties', async () => {
  await editor.setSelectedContract({}, {}, template, {})
  serve({
    'search-details': { enterpriseSign: [own], userSign: [{ userId: 'gone', role: 1, enterpriseId: '1' }] },
    'check-customer-user': { success: false, code: '0x00404' },
  })
  // Gives the contract a party to lose, so that the last check can tell that neither the refusal
  // nor the empty reply replaced it.
  editor.applyFlow(1, [own], [])
  const choose = () => chooseFlow(editor, { id: 1, title: '' })
  expect(await choose()).toBe(false)
  answers['search-details'] = null
  await expect(choose()).rejects.toThrow(i18n.t('common.systemError'))
  expect(editor.enterpriseSignEdit).toHaveLength(1)
})

// Template 8 is opened first and answers after template 7 has taken its place. The form of 7 never
// arrives, so any field that shows up could come from 8 alone.
it('a form that comes late does not land in the contract of another template', async () => {
  const arrive = hold('generate-form/8')
  hold('generate-form/7')
  for (const id of [8, 7]) await editor.setSelectedContract({}, {}, { ...template, id }, {})
  arrive({ rows: [{ field: field('other', 'textbox', 'input') }] })
  // Lets the callbacks that wait on the reply run before the form is looked at.
  await new Promise((done) => setTimeout(done))
  expect(editor.form.fields).toEqual([])
})

it('one contract comes of two taps, and of a save whose answer was lost', async () => {
  await openNew()
  // Rejects one call only. A second tap with a request of its own would succeed and return true,
  // so two times false shows that both taps share one save.
  vi.mocked(ApiRequestNoneEncode).mockRejectedValueOnce(LOST)
  expect(await Promise.all([editor.submitSaveContract(), editor.submitSaveContract()])).toEqual([false, false])
  expect(showMessage).toHaveBeenCalledOnce()

  const twin = { id: 5, name: 'Mua bàn', code: 'HD-1' }
  // Holds a longer name that merely begins like the contract's, to make sure that the twin is
  // found by its whole name.
  answers['filter-mine'] = { dataRow: [{ id: 4, name: 'Mua bàn ghế' }, twin] }
  expect(await editor.submitSaveContract()).toBe(false)
  expect(editor.twin).toEqual(twin)
  expect(created()).toHaveLength(1)

  // Clears the twin first, which lets the second creation go out.
  expect(await editor.submitSaveAnother()).toBe(true)
  expect(created()).toHaveLength(2)
})

it.each([
  [0, 'form', ['shortenFunc.unknownResult']],
  [1, 'file', ['shortenFunc.unknownResult', 'editContract.notNegotiated']],
])('a change whose answer was lost may be there: nothing older is shown, of type %i', async (typeId, path, words) => {
  // The id is text here and a number in the editor; the detail must still be recognised as the
  // same contract.
  const contract = { ...root.detailContractStore.contractInfo, id: '3' }
  root.detailContractStore.setSelectedContract(contract)
  const clear = vi.spyOn(root.cacheFileStore, 'clearFilesByContractId')
  answers['upload/files'] = {}
  answers[`${path}/update`] = LOST
  await editor.setSelectedContract({ id: 3, typeId, name: 'Cũ', fields: [] }, {}, template)
  editor.set({ isNegotiate: words.length > 1 })
  expect(await editor.submitSaveContract()).toBe(false)
  expect(showMessage).toHaveBeenCalledWith(words.map((word) => i18n.t(word)).join('\n'))
  expect(clear).toHaveBeenCalledWith(3)
  // The save doesn't wait for the detail to be loaded again, so the request may come after it has
  // returned.
  await vi.waitFor(() => expect(sent('detail/3')).toHaveLength(1))
})

it('says that something went wrong when the service does not tell which packages there are', async () => {
  await openNew()
  answers['check-resources'] = null
  const show = vi.spyOn(ModalController, 'showModal')
  expect(await editor.submitSaveContract()).toBe(false)
  expect(show).toHaveBeenCalledWith(i18n.t('common.systemError'))
})

it('sends nothing more once the session has ended', async () => {
  await openNew()
  const arrive = hold('merge-file')
  const saved = editor.submitSaveContract()
  // The session has to end while the merge is under way, so wait until it has really been asked
  // for.
  await vi.waitFor(() => expect(sent('merge-file')).toHaveLength(1))
  const remove = vi.spyOn(files, 'remove')
  root.forgetUser()
  // Nor does what they were writing stay on the phone.
  expect(remove).toHaveBeenCalledWith(PREVIEWS)
  arrive({ path: '/a.pdf' })
  expect(await saved).toBe(false)
  await new Promise((done) => setTimeout(done))
  expect(created()).toHaveLength(0)
})
