/*
 * Follows a one-time password from its request to its use or cancellation, with the signing engine
 * and the reload of methods replaced by spies. `comp` asks for the code, the typed text is then
 * handed on together with the transaction that came back, and a refusal leads the user on only
 * after its message is read.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { showMessage } from '@/core/alerts'
import { answers, refused, sent, serve } from '@/core/api/testService'
import { Store } from '@/core/store'
import { chooseMethodAgain, leaveContract, returnToContract } from '@/stores/signing/leaving'

vi.mock('@/stores/signing/leaving')
vi.mock('@/core/alerts', () => ({ showMessage: vi.fn() }))

const POSITIONS = [{ fileId: '12', positionX: 10 }] as never

let root: Store

beforeEach(() => {
  root = new Store()
  root.stepOneStore.set({ dataSign: { typeCertificate: 3, phoneNumber: '0912000008', digitalCertificateId: 4 } })
  root.stepOneStore.compRefreshStepOne = vi.fn()
  root.viewFileStore.set({ signPositionsOTP: POSITIONS })
  root.viewFileStore.handleSignatureOTPImage = vi.fn()
  serve({ 'generate-transaction': 'T1' })
})

it('signs with the code as a number, and only what the code was sent for', async () => {
  const { stepFourStore: step, viewFileStore: engine } = root
  await step.comp(5)
  // The leading 0 of 0912000008 becomes 84 in the address.
  expect(sent('generate-transaction/5/84912000008')).toEqual([{ signMethod: 3, signPositions: POSITIONS }])
  // One code is empty and the other has 11 characters, one more than the longest allowed.
  for (const code of ['', '12345678901']) {
    step.onChangeTextOTP(code)
    await step.handleSignature()
  }
  expect(engine.handleSignatureOTPImage).not.toHaveBeenCalled()
  step.onChangeTextOTP('0001234567')
  await step.handleSignature()
  // Ten characters still pass, and `parseInt` drops the leading zeros: 0001234567 becomes 1234567.
  expect(engine.handleSignatureOTPImage).toHaveBeenCalledExactlyOnceWith(1234567, 'T1')

  // Opening contract 6 drops T1, and neither a refusal nor an empty answer brings a new
  // transaction. So the typed code can't sign with the one for contract 5, and there is nothing to
  // cancel either.
  for (const answer of [refused('Bận'), null]) {
    answers['generate-transaction'] = answer
    await step.comp(6)
    step.onChangeTextOTP('123456')
    await step.handleSignature()
    await step.onCancelOTP()
  }
  expect(step.isCodeSent).toBe(false)
  const told = vi.mocked(showMessage).mock.calls.map(([message]) => message)
  expect(told).toEqual(['Bận', 'Không gửi được mã OTP. Vui lòng thử lại sau.'])
  expect(engine.handleSignatureOTPImage).toHaveBeenCalledOnce()
  expect(sent('sign/cancel')).toHaveLength(0)
})

it('cancels the code that the user goes back from', async () => {
  await root.stepFourStore.comp(5)
  await root.stepFourStore.onCancelOTP()
  // The cancellation carries the number as the method has it, with its 0, unlike the request for
  // the code.
  expect(sent('sign/cancel')).toMatchObject([{ transactionId: 'T1', contractId: 5, phoneNumber: '0912000008' }])
})

// The columns are the code, the text shown, the way taken and whether the methods are loaded
// again. A row without a way only tells, and the user stays on the step.
it.each([
  ['0x005204', 'Không gửi được mã OTP. Vui lòng thử lại sau.', leaveContract, false],
  ['0x002200', 'Bận', leaveContract, false],
  ['0x00123', 'Bận', returnToContract, false],
  ['0x001709', 'Bận', returnToContract, false],
  ['0x002006', 'Bận', chooseMethodAgain, true],
  ['0x002226', 'Bận', chooseMethodAgain, false],
  ['0x002128', expect.stringContaining('không đủ'), undefined, false],
])('leads on from the refusal %s once it has been read', async (code, text, way, isMethodSpent) => {
  answers['generate-transaction'] = refused('Bận', code)
  const { stepFourStore: step, stepOneStore } = root
  await step.comp(5)
  expect(step.isLoadingSign).toBe(false)
  const [message, onRead] = vi.mocked(showMessage).mock.lastCall!
  expect(message).toEqual(text)
  // Nothing newer was asked for, so the callback still counts as wanted and may lead away.
  onRead?.()
  for (const it of [leaveContract, returnToContract, chooseMethodAgain])
    expect(it).toHaveBeenCalledTimes(it === way ? 1 : 0)
  expect(stepOneStore.compRefreshStepOne).toHaveBeenCalledTimes(isMethodSpent ? 1 : 0)
})
