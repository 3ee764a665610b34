/*
 * Checks the contract actions from the opening of a dialog to the request and what the caller
 * hears, against a served fake API and with fake timers. The store under test gets a real confirm
 * modal and mocked list and detail stores, so a test can agree to a question and count the
 * reloads. Several tests hold or lose an answer, to show that late or unknown results neither
 * disturb another contract's dialog nor pass for success.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { answers, hold, LOST, refused, requests, serve } from '@/core/api/testService'
import { globalLoading } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { observableStore } from '@/core/observableStore'
import type { Store } from '@/core/store'
import { toasts } from '@/core/toasts'
import { ConfirmModalStore } from '@/stores/contractActions/ConfirmModalStore'
import { ContractActionStore } from '@/stores/contractActions/ContractActionStore'
import { recipientKey } from '@/stores/contractActions/forwarding'
import { forwardInitials, submitForConfirmation } from '@/stores/contractActions/people'
import { saveShares } from '@/stores/contractActions/sharing'
import type { Confirmer } from '@/stores/contractActions/types'

const A = { id: 1, name: 'Thuê kho', code: 'HD-1' }
const B = { id: 2, name: 'Bảo trì' }

let question: ConfirmModalStore
let actions: ContractActionStore
let list: { compRefreshWaitSign: ReturnType<typeof vi.fn> }
/** Opened by a message, which names its contract by a text. */
const detail = { contractInfo: { id: '1' }, compViewFile: vi.fn() }

beforeEach(() => {
  vi.useFakeTimers()
  question = observableStore(new ConfirmModalStore())
  // A new mock for each test, so that the count of list reloads starts at zero.
  list = { compRefreshWaitSign: vi.fn() }
  // The cast is needed because only these three stores are supplied in place of the whole root
  // store.
  const store = { confirmModalStore: question, listContractStore: list, detailContractStore: detail }
  actions = observableStore(new ContractActionStore(store as unknown as Store))
  // Toasts live outside the stores made here, so one left by an earlier test could be read as the
  // text of the next.
  toasts.hide()
  serve()
})

it.each([
  ['approve', '/contract/approval-document', {}],
  ['doInitial', '/contract/initial-sign-document', { isAutoSign: false, name: null }],
] as const)(
  '%s: a note may be left out; the dialog has closed when the caller hears of it',
  async (dialog, path, more) => {
    // The mock returns the dialog as it is at the moment of the call, so a returned `undefined`
    // proves that it had closed by then.
    const onSuccess = vi.fn(() => actions.dialog)
    actions.open(dialog, { contract: A, onSuccess })
    await actions.submit(dialog, '')
    expect(requests()).toEqual([[path, { id: 1, ...more, reason: '' }]])
    expect(onSuccess).toHaveBeenCalledWith({ contract: A, reason: '' })
    expect(onSuccess).toHaveReturnedWith(undefined)
  },
)

it('a step that was taken stays so when the caller fails to load its list again', async () => {
  // The step itself succeeds and only the caller's own reload rejects; `submit` must still resolve
  // and the dialog must close.
  actions.openApproveModal({ contract: A, onSuccess: () => Promise.reject(new Error('offline')) })
  await actions.submit('approve', '')
  expect(actions.dialog).toBeUndefined()
})

it('a reason must be given, and a refused step leaves its dialog open with the text to show', async () => {
  actions.openRefuseSignModal({ contract: A })
  const refuse = (reason: string) => actions.submit('refuseSign', reason)
  // Two spaces count as no reason at all.
  await expect(refuse('  ')).rejects.toThrow(i18n.t('shortenFunc.reasonRequired'))
  await expect(refuse('x'.repeat(251))).rejects.toThrow(i18n.t('shortenFunc.noteRequired'))
  // Both texts, the blank one and the one of 251 characters, were stopped before anything was
  // sent.
  expect(requests()).toEqual([])

  answers[''] = refused('Đã xử lý')
  await expect(refuse('Sai giá')).rejects.toThrow('Đã xử lý')
  // A refusal is a definite answer: nothing changed on the service, so no list has to be loaded
  // again. A lost answer, tested below, does lead to a reload.
  expect(list.compRefreshWaitSign).not.toHaveBeenCalled()
  expect(actions.dialog).toBe('refuseSign')
})

const kiên = { id: 13, name: 'Kiên', phone: undefined }

it.each([
  ['a refusal', () => actions.submit('refuseSign', 'Sai giá')],
  ['a request for initials', () => forwardInitials(actions, kiên)],
  ['a share', () => saveShares(actions, [])],
  ['a forward', () => actions.triggerForwardContractSuccess({ forwarders: [{ id: 13, receiveType: 'USER' }] })],
])('%s without an answer may have been done: the user is told so, and shown how it stands', async (_, send) => {
  // Any opened dialog will do here: it gives the store contract A, on which all four ways of
  // sending then act.
  actions.openRefuseSignModal({ contract: A })
  answers[''] = LOST
  // Some of these reject with the text and others resolve after showing it in a toast, so both
  // outcomes are brought down to one text.
  const told = await send().then(
    () => toasts.current?.text2,
    (error) => error.message,
  )
  expect(told).toBe(i18n.t('shortenFunc.unknownResult'))
  expect(list.compRefreshWaitSign).toHaveBeenCalledOnce()
  // The detail store names its contract by the text "1" while A has the number 1, and it is still
  // expected to load again.
  expect(detail.compViewFile).toHaveBeenCalledOnce()
})

it.each([
  ['openDoSigningFlowAction', '/contract/start-sign-flow/1'],
  ['openDeleteDigitalContractModal', '/contract/digital/delete/1'],
] as const)('%s acts on the contract that was agreed to, whatever is opened meanwhile', async (open, path) => {
  const [ofA, ofB] = [vi.fn(), vi.fn()]
  actions[open]({ contract: A, onSuccess: ofA })
  question.confirm()
  expect(globalLoading.isShown).toBe(true)
  // B is opened after A was agreed to but before A's request has been answered; only A's path and
  // A's callback may be used.
  actions[open]({ contract: B, onSuccess: ofB })
  await vi.advanceTimersByTimeAsync(500)
  expect(requests()).toEqual([[path]])
  expect(ofA).toHaveBeenCalledWith({ contract: A })
  expect(ofB).not.toHaveBeenCalled()
})

it('has one action open at a time, so that no dialog acts on the contract of another', () => {
  actions.openApproveModal({ contract: A })
  actions.openRefuseSignModal({ contract: B })
  // The dialog and the contract must change together: a refusal dialog that still held A would
  // refuse the wrong contract.
  expect(actions).toMatchObject({ dialog: 'refuseSign', contract: B })
})

it.each([
  [
    'a forward',
    'openForwardContractModal',
    () => actions.triggerForwardContractSuccess({ forwarders: [{ id: 12, receiveType: 'USER' }] }),
  ],
  [
    'a confirmation request',
    'openSignatureProcessModal',
    () => submitForConfirmation(actions, { id: 12, name: 'Ánh' }),
  ],
  ['a share', 'openManageExternalSharingModal', () => saveShares(actions, [])],
] as const)('%s that is answered late leaves the dialog of the next contract alone', async (_, open, send) => {
  const openFor = async (contract: typeof B) => {
    void actions[open]({ contract })
    // Some of these dialogs open at once and others load first; half a second of fake time is
    // enough for both.
    await vi.advanceTimersByTimeAsync(500)
  }
  await openFor(A)
  // Keeps the answer to A's request back until `answerLate` is called, which happens after B's
  // dialog has opened.
  const answerLate = hold('')
  void send()
  // Moving the clock by nothing still lets pending promises run, so A's request is on its way
  // before B is opened.
  await vi.advanceTimersByTimeAsync(0)
  answers[''] = null
  await openFor(B)
  // A copy of the store's fields with B open; A's late answer must leave each of them as it is
  // here.
  const next = { ...actions }
  answerLate()
  await vi.advanceTimersByTimeAsync(1000)
  expect(actions).toMatchObject(next)
})

it('asks before a flow is cancelled, and only then for the reason, with the screen covered in between', async () => {
  void actions.openCancelFlowModal({ contract: A })
  await vi.advanceTimersByTimeAsync(200)
  expect(question.message).toContain('Thuê kho. ')
  // While the question stands no action has begun, so a "no" would leave nothing to clean up.
  expect(actions.contract).toBeUndefined()
  question.confirm()
  // The loading cover bridges the gap between the question that has gone and the reason dialog
  // that is still to come.
  expect(globalLoading.isShown).toBe(true)
  await vi.advanceTimersByTimeAsync(500)
  expect(actions).toMatchObject({ dialog: 'cancelFlow', contract: A })
})

it('a confirmation request moves from the present confirmer to the chosen one, with a reason', async () => {
  // The index gives Ánh the id 12 and Kiên the id 13, by which the request below tells the old
  // confirmer from the new.
  const [ánh, kiên] = ['Ánh', 'Kiên'].map((name, i) => ({ id: i + 12, name, phone: undefined }) as Confirmer)
  // The list of present confirmers has one entry, and the store takes the first.
  answers['contract-user-approve'] = [ánh]
  const onSuccess = vi.fn()
  void actions.openSignProcessAgainModal({ contract: A, onSuccess })
  await vi.advanceTimersByTimeAsync(500)
  expect(actions).toMatchObject({ dialog: 'signProcessAgain', signProcessAgainUserConfirm: { id: 12 } })

  actions.onSelectNewUserForSignProcessAgain(kiên)
  // Choosing a person sends nothing yet: it moves on to the dialog that asks for the reason and
  // now names the new confirmer.
  expect(actions).toMatchObject({ dialog: 'cancelSignProcess', userSignConfirm: kiên })
  await actions.triggerCancelSignProcessSuccess({ reason: 'Nghỉ phép' })
  // The first request was the lookup of the present confirmer, so the change is the second. A
  // missing phone goes out as null, and just the present confirmer carries `spaceChar`.
  expect(requests()[1]).toEqual([
    '/contract/approve-user',
    {
      contractId: 1,
      reason: 'Nghỉ phép',
      userInitial: { id: 12, name: 'Ánh', phone: null, spaceChar: ' - ', userId: 12 },
      userApprove: { id: 13, name: 'Kiên', phone: null, userId: 13 },
    },
  ])
  expect(onSuccess).toHaveBeenCalledOnce()
  expect(actions.dialog).toBeUndefined()
})

it('the initials are handed to the chosen person; the dialog has closed when the caller hears of it', async () => {
  const onSuccess = vi.fn(() => actions.dialog)
  actions.openForwardInitialModal({ contract: A, onSuccess })
  await forwardInitials(actions, { id: 13, name: 'Kiên', phone: undefined, order: 2 })
  // The chosen person's `order` of 2 is not sent, the missing phone becomes null and the id is
  // repeated as `userId`.
  const userInitial = { id: 13, name: 'Kiên', phone: null, spaceChar: ' - ', userId: 13 }
  expect(requests()).toEqual([['/contract/initial-user', { contractId: 1, userInitial }]])
  expect(onSuccess).toHaveReturnedWith(undefined)
})

it('links go to the chosen parties, and the caller hears the result though the dialog closed at once', async () => {
  const result = [{ fullName: 'Vinh', status: false }]
  const people = [5, 6].map((id) => ({ id, userName: `P${id}`, status: 2, email: 'p@x.vn' }))
  // Each answer is keyed by a piece of the request's path, as in
  // "/contract/1/send-contract-notify" below.
  serve({ 'get-customer-processing': people, 'send-contract-notify': result })
  const onSuccess = vi.fn()
  void actions.openListCustomerModal({ contract: A, onSuccess })
  await vi.advanceTimersByTimeAsync(500)
  const [first, second] = actions.listCustomerProcess
  void actions.triggerSendLinkSign([{ ...first, isChecked: true }, second])
  // Closes the dialog while the links are still being sent, which must stop neither the caller's
  // callback nor the result dialog.
  actions.close()
  await vi.advanceTimersByTimeAsync(500)
  // Customer 6 was not ticked and is left out. For customer 5, `isChecked` is sent as `checked`
  // and the email is dropped.
  const chosen = [{ id: 5, userName: 'P5', status: 2, checked: true, isSendSms: false }]
  expect(requests()[1]).toEqual(['/contract/1/send-contract-notify', chosen])
  expect(onSuccess).toHaveBeenCalledWith({ contract: A, result })
  expect(actions).toMatchObject({ dialog: 'resultSendLink', resultSendLinkData: result })
})

it('offers the recipients of the last search, and tells a user from a department of the same number', async () => {
  const user = { type: 'USER' as const, id: 12, fullName: 'Ánh' }
  const department = { type: 'DEPARTMENT' as const, departmentId: 12, departmentCode: 'KT', departmentName: 'Kế toán' }
  // Each search gets an answer of its own to release, and both are under way before either is
  // answered.
  const search = (text: string) => ({ answer: hold(''), done: actions.getForwardContract(text) })
  const [first, last] = ['a', 'an'].map(search)
  // The older search, for "a", is answered last; its department must not replace the user found
  // for "an".
  last.answer([user])
  first.answer([department])
  // An overtaken search also resolves to true, so its caller cannot tell from this that its result
  // was dropped.
  expect([await first.done, await last.done]).toEqual([true, true])
  expect(actions.listForwarders).toEqual([user])
  // Both have the number 12, so a key made of the number alone would mix them up.
  expect(recipientKey(user)).not.toBe(recipientKey(department))
})

it('a dialog that was still loading at the end of the session does not open', async () => {
  answers['user-department'] = []
  void actions.openForwardContractModal({ contract: A })
  // The recipients are still loading here, so their answer arrives after the reset and must not
  // open the dialog.
  actions.resetAllModalsOnLogout()
  await vi.advanceTimersByTimeAsync(1000)
  expect(actions).toMatchObject({ dialog: undefined, contract: undefined })
})

// The Vietnamese question needs a closing word after the name, where the English one ends in the
// question mark alone.
it.each([
  ['vi', 'HD-1 - Thuê kho không?'],
  ['en', 'HD-1 - Thuê kho?'],
])('in %s, the question before a deletion ends in "%s"', async (locale, end) => {
  await i18n.load(locale)
  i18n.locale = locale
  actions.openDeleteDigitalContractModal({ contract: A })
  // Set back before the expectation, so that a failure does not leave English on for later tests.
  // The message was put together when the question opened and keeps its language.
  i18n.locale = 'vi'
  expect(question.message.endsWith(end)).toBe(true)
})
