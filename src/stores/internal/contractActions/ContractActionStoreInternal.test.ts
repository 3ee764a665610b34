import { beforeEach, expect, it, vi } from 'vitest'
import { ApiRequest } from '@/core/api/client'
import { answers, refused, requests, serve } from '@/core/api/testService'
import { DownloadStatus } from '@/core/constants'
import { contractEdition, internalEdition } from '@/core/edition'
import { i18n } from '@/core/i18n'
import { Store } from '@/core/store'
import { toasts } from '@/core/toasts'
import { showAlert } from '@/platform/alert'
import type { FlowDialog } from '@/stores/shared/flowActions'

const contract = { id: 'A', code: 'VB-1', name: 'Thuê kho', status: 2 }

let root: Store

beforeEach(() => {
  vi.useFakeTimers()
  serve()
  toasts.hide()
  root = new Store()
  root.loginStore.set({ userId: 'me', enterpriseType: 1 })
  root.detailContractStoreInternal.set({ contract })
})

const withNote = { id: 'A', isAutoSign: false, name: null, reason: 'Ghi chú' }
const withReason = { id: 'A', reason: 'Ghi chú' }

it.each<[dialog: FlowDialog, role: number, path: string, body: object]>([
  ['doInitial', 3, '/contract/initial-sign-document', withNote],
  ['doInitial', 2, '/contract/approval-document', withNote],
  ['refuseInitial', 3, '/contract/decline-initial-sign-document', withNote],
  ['refuseSign', 1, '/contract/decline-sign-document', { ...contract, ...withReason }],
  ['refuseToStamp', 0, '/contract/decline-mark-document', withReason],
  ['cancelFlow', 0, '/contract/cancel-sign-flow', withReason],
])('%s by somebody of role %d goes to %s', async (dialog, role, path, body) => {
  root.detailContractStoreInternal.set({ userSign: [{ userId: 'me', role, status: 2 }] })
  const { contractActionStoreInternal: actions } = root
  const onSuccess = vi.fn()
  actions.open(dialog, { contract, onSuccess })
  // The document is read again meanwhile.
  root.detailContractStoreInternal.set({ userSign: [] })
  await actions.submit(dialog, 'Ghi chú')
  expect(requests()).toEqual([[path, body]])
  expect(onSuccess).toHaveBeenCalledOnce()
})

it('leaves a document that somebody else has dealt with, once the user has read so', async () => {
  const { contractActionStoreInternal: actions } = root
  const onSuccess = vi.fn()
  actions.open('refuseSign', { contract, onSuccess })
  answers[''] = refused('Đã xử lý', '0x002200')
  void actions.submit('refuseSign', 'Sai giá')
  await vi.advanceTimersByTimeAsync(500)
  expect(actions.dialog).toBeUndefined()
  const [, message, [button] = []] = vi.mocked(showAlert).mock.lastCall!
  expect(message).toBe('Đã xử lý')
  expect(onSuccess).not.toHaveBeenCalled()
  button.onPress?.()
  expect(onSuccess).toHaveBeenCalledOnce()
})

it('initials no open document whose file has failed to show', async () => {
  const { contractActionStoreInternal: actions, detailContractStoreInternal: detail } = root
  detail.set({ contractInfo: contract, mainContractAttachments: [{ id: 'f', fileName: 'a.pdf' }] })
  actions.open('doInitial', { contract })
  detail.updateCachedFileStatus('f', DownloadStatus.ERROR)
  await expect(actions.submit('doInitial', '')).rejects.toThrow('Không mở được tệp')
  detail.updateCachedFileStatus('f', DownloadStatus.DOWNLOADING)
  await expect(actions.submit('doInitial', '')).rejects.toThrow('Đang tải tệp')
  expect(requests()).toEqual([])
  detail.updateCachedFileStatus('f', DownloadStatus.COMPLETED, '/f.pdf')
  await actions.submit('doInitial', '')
  expect(requests()).toHaveLength(1)
})

it.each([
  ['0x003012', 'listContract.notEnoughDataInternal'],
  ['0x00129', undefined],
])('a refusal of a reason for %s is told as that of an action without one', async (code, words) => {
  const { contractActionStoreInternal: actions } = root
  vi.mocked(showAlert).mockClear()
  actions.open('cancelFlow', { contract })
  answers['cancel-sign-flow'] = refused('Bận', code)
  void actions.submit('cancelFlow', 'Sai giá')
  await vi.advanceTimersByTimeAsync(500)
  expect(vi.mocked(showAlert).mock.lastCall?.[1]).toBe(words && i18n.t(words))
  expect([actions.dialog, toasts.current]).toEqual([undefined, null])
})

it.each([
  ['openDoSigningFlowAction', '/contract/start-sign-flow/A'],
  ['openForwardSetupAction', '/contract-partner-no-author/forward-setup-sign-flow/A'],
  ['openChangeCreatedSideAction', '/contract-partner-no-author/forward-partner-setup-sign-flow/A'],
  ['openDeleteDigitalContractModal', '/contract/digital/delete/A'],
] as const)('%s asks first, and names the document', async (open, path) => {
  const onSuccess = vi.fn()
  root.contractActionStoreInternal[open]({ contract, onSuccess })
  expect(root.confirmModalStore.message).toContain('VB-1 - Thuê kho')
  root.confirmModalStore.confirm()
  await vi.advanceTimersByTimeAsync(500)
  expect(requests()).toEqual([[path]])
  expect(onSuccess).toHaveBeenCalledOnce()
})

it.each([
  ['contract', '0x002011', 'listContract.needDeleteChildFirst', true],
  ['internal', '0x002011', 'listContract.needDeleteChildFirst', true],
  ['contract', '0x003012', 'listContract.notEnoughData', false],
  ['internal', '0x003012', 'listContract.notEnoughDataInternal', false],
  ['internal', '0x00129', undefined, false],
] as const)(
  'in the %s edition, a digitised contract that is neither deleted nor unlocked for %s says %s',
  async (name, code, words, isReloaded) => {
    const { actions, list } = (name === 'internal' ? internalEdition : contractEdition).stores(root)
    const unlock = () => list.activeDigitalContractById('A')
    const remove = () => {
      actions.openDeleteDigitalContractModal({ contract })
      root.confirmModalStore.confirm()
    }
    answers['digital/'] = refused('Bận', code)
    for (const act of [remove, unlock]) {
      vi.mocked(showAlert).mockClear()
      vi.mocked(ApiRequest).mockClear()
      void act()
      await vi.advanceTimersByTimeAsync(500)
      const [, message, [button] = []] = vi.mocked(showAlert).mock.lastCall ?? []
      expect([message, toasts.current]).toEqual([words && i18n.t(words), null])
      button?.onPress?.()
      expect(requests('/filter')).toHaveLength(isReloaded ? 1 : 0)
    }
  },
)
