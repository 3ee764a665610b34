/*
 * Runs the journeys from the contract detail against a real detail store, with the other stores
 * reduced to stubs. The signing cases check where the user is taken, and what is told when
 * preparation fails. The editing case checks that a contract without its signers is stopped before
 * the editor's store is touched.
 */
import { expect, it, vi } from 'vitest'
import { ModalController } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { observableStore } from '@/core/observableStore'
import type { Store } from '@/core/store'
import { toasts } from '@/core/toasts'
import { editContract, signContract } from '@/screens/contractDetail/journeys'
import { DetailContract_Store } from '@/stores/contractDetail/DetailContract_Store'

/**
 * `vi.mock` is moved above the imports, so the state its factory uses is hoisted too. Being an
 * object, it lets a case switch the connection later.
 */
const line = vi.hoisted(() => ({ isUp: true }))
vi.mock('@/platform/network', () => ({ isConnected: async () => line.isUp }))

it.each([
  ['leads to signing, with a note for a digitised contract too', false, 1],
  ['leads nowhere once another contract has been opened', true, 0],
])('%s', async (_, openedMeanwhile, calls) => {
  const detailContractStore = observableStore(new DetailContract_Store({} as Store))
  detailContractStore.set({ isDigitised: true })
  const getInfomationSign = async () => {
    // Opening contract 2 during the preparation makes the `isOpen()` check fail, so `navigate`
    // gets no call and the expected list is `Array(0)`, which is empty.
    if (openedMeanwhile) detailContractStore.setSelectedContract({ id: 2 })
    return null
  }
  const stepOneStore = { setIsApproveContract: vi.fn(), getInfomationSign }
  const store = { detailContractStore, stepOneStore, viewFileStore: { setNoteSign: vi.fn() } }
  const navigate = vi.fn()
  await signContract(store as unknown as Store, { navigate })
  const opened = ['StepOne', { isApproveDocument: false, isShowNoteSign: true }]
  expect(navigate.mock.calls).toEqual(Array(calls).fill(opened))
})

it.each([
  ['a refusal in its own words', Object.assign(new Error('Bận'), { code: '7' }), true, 'Bận.'],
  ['a fault of the app in general ones', new TypeError('x is undefined'), true, 'Lỗi hệ thống'],
  ['nothing more of a lost connection', 'Network Error', false, ''],
])('tells %s when signing can not begin', async (_, error, isOnline, word) => {
  // The toasts are shared by the cases, so one left from the previous case would be read as this
  // one's.
  toasts.hide()
  line.isUp = isOnline
  const detailContractStore = observableStore(new DetailContract_Store({} as Store))
  const stepOneStore = { setIsApproveContract: vi.fn(), getInfomationSign: vi.fn().mockRejectedValue(error) }
  const store = { detailContractStore, stepOneStore, viewFileStore: { setNoteSign: vi.fn() } }
  await signContract(store as unknown as Store, { navigate: vi.fn() })
  // `signContract` doesn't wait for the failure to be told; a turn of the timer lets that finish
  // before the toast is read.
  await new Promise((resolve) => setTimeout(resolve))
  expect(toasts.current?.text2 ?? '').toMatch(new RegExp(`^${word}`))
  // An empty word gives the pattern `^`, which matches everything, so this line is what proves
  // that a lost connection leaves no toast.
  expect(!toasts.current).toBe(!word)
})

it('does not take a contract into the editor without its parties', async () => {
  const detailContractStore = observableStore(new DetailContract_Store({} as Store))
  // `typeId` 1 gets past the check for a removed template, leaving `signersMissing` as the reason
  // to stop.
  detailContractStore.set({ contract: { id: 1, typeId: 1 }, signersMissing: 'lost' })
  const show = vi.spyOn(ModalController, 'showModal')
  const setSelectedContract = vi.fn()
  const store = { detailContractStore, editContractStrore: { setSelectedContract } }
  await editContract(store as unknown as Store, { navigate: vi.fn() })
  expect(setSelectedContract).not.toHaveBeenCalled()
  expect(show).toHaveBeenCalledWith(i18n.t('detailContract.signersNotLoaded'))
})
