/*
 * Drives the customer form and the customer list through a real Store, with the service's answers
 * replaced by canned ones. Each test gets a new Store signed in as user '7' without any permission
 * codes, so whatever that user may do with a customer comes from having added them. Answers for
 * single endpoints are set before the call that needs them, and the request bodies are read back
 * with sent.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { AuthApisInternal } from '@/core/api/endpoints'
import { answers, sent, serve } from '@/core/api/testService'
import { i18n } from '@/core/i18n'
import { Store } from '@/core/store'
import { toasts } from '@/core/toasts'

const PERSON = 10000
const ENTERPRISE = 10001

let root: Store

beforeEach(() => {
  // Toasts live outside the Store, so one left by an earlier test would otherwise still be there
  // when the deletion test reads the current toast.
  toasts.hide()
  root = new Store()
  root.loginStore.set({ userId: '7', enterpriseId: '9', enterpriseType: 2, permissionDTOS: [], isLocked: false })
  vi.spyOn(root.addressStoreInternal, 'ensureAddressData').mockResolvedValue(true)
  serve({ '': [], [AuthApisInternal.allEnterpriseType]: [PERSON, ENTERPRISE].map((id) => ({ id, name: `${id}` })) })
})
afterEach(() => root.endWork())

/**
 * A function rather than a constant, because root is replaced before each test and the store must
 * be looked up afresh.
 */
const form = () => root.addCustomerStoreInternal

it('begins with a person and an identity card, and asks an enterprise for its tax code and whole address', async () => {
  await form().comp()
  expect(form().form).toMatchObject({ customerType: PERSON, certificateId: 30000, representativeCertificateId: '' })
  form().visit('customerType')
  form().changeKind({ id: ENTERPRISE, name: '' })
  expect(form().form).toMatchObject({ certificateId: 20000, representativeCertificateId: 30000 })
  // Visiting customerType while the form was still a person's added no tax code. Only the next
  // visit, made as an enterprise, brings the tax code in, so its problem appears there although
  // the field itself was never touched.
  expect(form().problems.taxCode).toBeUndefined()
  form().visit('name')
  expect(form().problems).toMatchObject({ taxCode: 'addCustomer.taxCodePaperError' })
  expect(form().picturePlaces).toEqual([])
  form().visit('wardId', 'email')
  expect(form().problems).toMatchObject({ wardId: 'addCustomer.idCommuneError', email: 'addCustomer.emailError' })
})

it('holds the pictures of a person to one limit together', async () => {
  await form().comp()
  const picture = { name: 'a.png', size: 5_000_000 }
  expect(form().refusalOf('4003', picture)).toBeUndefined()
  form().images['4003'].fileSize = picture.size
  expect(form().refusalOf('4004', { ...picture, size: 5_240_000 })).toBeUndefined()
  expect(form().refusalOf('4004', { ...picture, size: 5_240_001 })).toBe(i18n.t('addCustomer.customerProfileMaxsize'))
  // Kind 4003 already holds 5,000,000, but its own old size is not counted when it is replaced, so
  // a picture that fills the whole limit alone still passes.
  expect(form().refusalOf('4003', { ...picture, size: 10_240_000 })).toBeUndefined()
  expect(form().refusalOf('4004', { name: 'a.docx', size: 1 })).toBe(i18n.t('addCustomer.imageErrorType'))
})

it('sends a changed customer with their account, though the row of the list had none', async () => {
  const loaded = {
    id: 5,
    customerType: PERSON,
    name: 'An',
    createdBy: 7,
    certificateNo: '001',
    adminUser: 'an5',
    primaryEmail: 'an@vidu.example',
  }
  answers[AuthApisInternal.getDetailCustomerById(5)] = loaded
  await form().comp({ customerId: 5 })
  // Of the four identity fields, the loaded customer brings a value for these two only.
  expect(form().fixed).toEqual(['customerType', 'certificateNo'])
  await form().submit(vi.fn())
  const [body] = sent(AuthApisInternal.editCustomer)
  expect(body).toMatchObject({ id: 5, adminUser: 'an5', primaryEmail: 'an@vidu.example', isNewAddress: false })
  expect(['customerCode', 'isSmsSend', 'createdBy'].filter((field) => body[field] !== undefined)).toEqual([])
})

it.each([
  [[0, 0], undefined],
  [[1, 0], 'success'],
])('tells of deletions that ended with %j', async (outcomes, toast) => {
  const list = root.listCustomerMenuStoreInternal
  const results = outcomes.map((status) => ({ name: 'An', reason: '', status }))
  answers[AuthApisInternal.deleteMutiCustomer] = { dataRow: results }
  answers[AuthApisInternal.getListCustomer] = { dataRow: [{ id: 1, createdBy: 7 }, { id: 2 }], totalRow: 2 }
  await list.comp('03')
  list.setDeleteAll(true)
  // Customer 2 has no creator, so this user can't manage it and it stays unmarked. The list still
  // counts as wholly marked, because only markable customers matter.
  expect([list.marked, list.isAllMarked]).toEqual([[1], true])
  await list.deleteCustomer([1, 2], false)
  // The search text '03' survives the deletion, since comp falls back to the current value when it
  // is called without a keyword.
  expect([list.arrError, list.value, toasts.current?.type]).toEqual([results, '03', toast])
})

it('shows a locked account the guest view, where it still chooses several, and lets everybody begin an empty book', async () => {
  const { listCustomerMenuStoreInternal: list, listCustomerMenuStore: contractList } = root
  root.loginStore.set({ isLocked: true })
  await list.comp('')
  // With no permission codes customerRightsInternal gives mayAdd as false, so the true seen here
  // is not its answer.
  expect([sent(AuthApisInternal.getListCustomerGuest).length, list.rights.mayAdd]).toEqual([1, true])
  expect([list, contractList].map(({ rights }) => rights.mayChooseSeveral)).toEqual([true, false])
})
