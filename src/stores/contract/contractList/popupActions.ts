import { ApiRequest, type ApiReply } from '@/core/api/client'
import { AuthApis } from '@/core/api/endpoints'
import { i18n } from '@/core/i18n'
import { validateReason } from '@/core/text'
import { showToastCenter, showToastSuccess } from '@/core/toasts'
import { showAlert } from '@/platform/alert'
import type { RowActions } from '@/stores/contract/contractList/RowActions'
import { flowActions, reasonFault, sendFlowAction } from '@/stores/shared/flowActions'

/** Tells how it went; a refusal keeps the popup open. */
const isDone = async (list: RowActions, sent: Promise<ApiReply<unknown>>, done: string) => {
  const reply = await sent
  if (reply.success) showToastSuccess(i18n.t(done))
  else list.alertError(reply)
  return reply.success
}

const perform = (list: RowActions, send: () => Promise<ApiReply<unknown>>, done: string, close: () => void) =>
  list.act(async () => {
    if (!(await isDone(list, send(), done))) return
    void list.comp()
    close()
  })

const performWithReason = async (
  list: RowActions,
  name: keyof typeof flowActions,
  record: object,
  reason: string,
  close: () => void,
) => {
  if (list.isLoadingSign) return
  const action = flowActions[name]
  const fault = reasonFault(action, reason)
  if (fault === 'shortenFunc.reasonRequired') list.setReasonReject('')
  if (fault) return showToastCenter(i18n.t(fault))
  await perform(list, () => sendFlowAction(AuthApis, action, record, reason), action.done, close)
}

export const approve = (list: RowActions) =>
  performWithReason(list, 'approve', list.contractDto, list.reasonReject, () =>
    list.setIsShowPopupApproveDocument(false),
  )

export const refuseApproval = (list: RowActions) =>
  performWithReason(list, 'declineApprove', list.contractDto, list.reasonReject, () =>
    list.setIsShowPopupDeclineApproveDocument(false),
  )

export const initial = (list: RowActions, reason: string) =>
  performWithReason(list, 'doInitial', { id: list.idAccept }, reason, () => list.setIsShowPopupKyNhay(false))

export const refuseInitials = (list: RowActions, reason: string) =>
  performWithReason(list, 'refuseInitial', list.contractDto, reason, () => list.setIsShowPopupHuyKyN(false))

export const cancelFlow = (list: RowActions) =>
  performWithReason(list, 'cancelFlow', { id: list.fileId }, list.reasonReject, () =>
    list.setIsShowPopUpCancelDocument(false),
  )

export const startFlow = (list: RowActions) =>
  perform(
    list,
    () => ApiRequest(AuthApis.handleThucHienLuongKy(list.fileId ?? '')),
    'shortenFunc.doSigningFlowSuccess',
    () => list.setIsShowPopup(false),
  )

export const forwardInitials = async (list: RowActions, body: string | object) => {
  if (list.isLoadingSign) return
  const fault = validateReason(list.valueFilterUser)
  if (fault === 1) list.setValueFilterUser('')
  if (fault === 1 || !list.listPushApprove.length) return showToastCenter(i18n.t('shortenFunc.initialerRequired'))
  if (fault) return showToastCenter(i18n.t('shortenFunc.noteRequired'))
  await list.act(async () => {
    const sent = ApiRequest(AuthApis.handleChangeKyNhay, 'POST', body)
    if (await isDone(list, sent, 'shortenFunc.forwardInitialSuccess')) list.setIsKyNhay(false)
  })
}

/** The row's menu has to close before the system's dialog opens. */
const ask = (list: RowActions, title: string, message: string, agree: () => void) =>
  setTimeout(() => {
    showAlert(i18n.t(title), message, [
      { text: i18n.t('alert.cancel'), onPress: () => list.setCheckPosition(true) },
      { text: i18n.t('alert.OK'), onPress: agree },
    ])
  }, 300)

export const askToStartFlow = (list: RowActions) => {
  const message = `${i18n.t('shortenFunc.confirmSign')}${list.contractName ?? ''}?`
  ask(list, 'shortenFunc.confirm', message, () => void startFlow(list))
}

export const askToCancelFlow = (list: RowActions) => {
  const [chosen, consequence, question] = ['', '2', '3'].map((part) => i18n.t(`shortenFunc.cancelFlowAsking${part}`))
  const message = `${chosen}${list.contractName ?? ''}.\n${consequence}\n${question}`
  ask(list, 'alert.alert', message, () => list.setIsShowPopUpCancelDocument(true))
}
