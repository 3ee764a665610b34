import { ApiRequest } from '@/core/api/client'
import { AuthApis } from '@/core/api/endpoints'
import { i18n } from '@/core/i18n'
import { showToastCenter, showToastSuccess } from '@/core/toasts'
import { showAlert } from '@/platform/alert'
import { validateReason } from '@/stores/contract/contractActions/validators'
import type { RowActions } from '@/stores/contract/contractList/RowActions'

type Request = { url: string; body?: string | object; done: string }

/** Sends the action and tells how it went; a refusal keeps the popup open. */
const isDone = async (list: RowActions, { url, body, done }: Request) => {
  const reply = await ApiRequest(url, body ? 'POST' : 'GET', body)
  if (reply.success) showToastSuccess(i18n.t(done))
  else list.alertError(reply)
  return reply.success
}

const perform = (list: RowActions, request: Request, close: () => void) =>
  list.act(async () => {
    if (!(await isDone(list, request))) return
    void list.comp()
    close()
  })

const isShortEnough = (text: string) => {
  if (validateReason(text) !== 2) return true
  showToastCenter(i18n.t('shortenFunc.noteRequired'))
  return false
}

const isReason = (list: RowActions, text: string) => {
  if (validateReason(text) !== 1) return isShortEnough(text)
  list.setReasonReject('')
  showToastCenter(i18n.t('shortenFunc.reasonRequired'))
  return false
}

export const approve = async (list: RowActions) => {
  const { reasonReject: reason, contractDto } = list
  if (list.isLoadingSign || !isShortEnough(reason)) return
  const request = {
    url: AuthApis.handleApproveDocument,
    body: { ...contractDto, reason },
    done: 'shortenFunc.approveSuccess',
  }
  await perform(list, request, () => list.setIsShowPopupApproveDocument(false))
}

export const refuseApproval = async (list: RowActions) => {
  const { reasonReject: reason, contractDto } = list
  if (list.isLoadingSign || !isReason(list, reason)) return
  const request = {
    url: AuthApis.handleDeclineApproveDocument,
    body: { ...contractDto, reason },
    done: 'shortenFunc.refuseApproveSuccess',
  }
  await perform(list, request, () => list.setIsShowPopupDeclineApproveDocument(false))
}

export const initial = async (list: RowActions, reason: string) => {
  if (list.isLoadingSign || !isShortEnough(reason)) return
  const request = {
    url: AuthApis.handleFlashes,
    body: { id: list.idAccept, isAutoSign: false, name: null, reason },
    done: 'shortenFunc.initialSuccess',
  }
  await perform(list, request, () => list.setIsShowPopupKyNhay(false))
}

export const refuseInitials = async (list: RowActions, reason: string) => {
  if (list.isLoadingSign || !isReason(list, reason)) return
  const request = {
    url: AuthApis.handleRejectWaitSign,
    body: { ...list.contractDto, reason },
    done: 'shortenFunc.refuseInitialSucess',
  }
  await perform(list, request, () => list.setIsShowPopupHuyKyN(false))
}

export const cancelFlow = async (list: RowActions) => {
  const { reasonReject: reason, fileId: id } = list
  if (list.isLoadingSign || !isReason(list, reason)) return
  const request = {
    url: AuthApis.handleCancelFlowSign,
    body: { id, reason },
    done: 'shortenFunc.cancelSigningFlowSuccess',
  }
  await perform(list, request, () => list.setIsShowPopUpCancelDocument(false))
}

export const startFlow = (list: RowActions) => {
  const request = {
    url: AuthApis.handleThucHienLuongKy(list.fileId ?? ''),
    done: 'shortenFunc.doSigningFlowSuccess',
  }
  return perform(list, request, () => list.setIsShowPopup(false))
}

export const forwardInitials = async (list: RowActions, body: string | object) => {
  if (list.isLoadingSign) return
  const isBlank = validateReason(list.valueFilterUser) === 1
  if (isBlank || !list.listPushApprove.length) {
    if (isBlank) list.setValueFilterUser('')
    return showToastCenter(i18n.t('shortenFunc.initialerRequired'))
  }
  if (!isShortEnough(list.valueFilterUser)) return
  await list.act(async () => {
    const request = { url: AuthApis.handleChangeKyNhay, body, done: 'shortenFunc.forwardInitialSuccess' }
    if (await isDone(list, request)) list.setIsKyNhay(false)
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
