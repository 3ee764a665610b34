import { ApiRequest } from '@/core/api/client'
import { AuthApis } from '@/core/api/endpoints'
import { i18n } from '@/core/i18n'
import { showToastSuccess } from '@/core/toasts'
import { showAlert } from '@/platform/alert'
import type { RowActions } from '@/stores/contract/contractList/RowActions'
import type { Id, Refusal } from '@/stores/contract/contractList/types'

const NO_MONEY = '0x002844'
const ASKED_ALREADY = '0x005204'

const tell = (message?: string, onPress?: () => void) =>
  showAlert(i18n.t('alert.alert'), message, [{ text: i18n.t('alert.OK'), onPress }], { cancelable: false })

const tellWhy = (list: RowActions, refusal: Refusal) => {
  if (refusal.code === NO_MONEY) tell(i18n.t('detailVerify.notifyNotMoney'))
  else if (refusal.code === ASKED_ALREADY) tell(refusal.message, () => void list.compRefreshWaitSign())
  else list.alertError(refusal)
}

/** Asks the ministry once more to certify the contract. */
export const retryCertification = (list: RowActions, contractId: Id) =>
  list.act(async () => {
    const reply = await ApiRequest(AuthApis.ceca_retry, 'POST', { contractId })
    if (!reply.success) {
      setTimeout(() => tellWhy(list, reply))
      return
    }
    showToastSuccess(i18n.t('detailVerify.createRequestCertificate'))
    await list.compRefreshWaitSign()
  })
