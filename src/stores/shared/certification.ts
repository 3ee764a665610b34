import { showMessage } from '@/core/alerts'
import { submit } from '@/core/api/answers'
import type { Id, SharedApis } from '@/core/api/endpoints'
import { i18n } from '@/core/i18n'
import { showToastSuccess } from '@/core/toasts'

type Refusal = { code?: string; message?: string }

const NO_MONEY = '0x002844'
const ASKED_ALREADY = '0x005204'

/**
 * Asks the ministry once more to certify a contract, and tells whether the request was taken. `onAskedAlready` follows
 * once the user has read that it had been sent before.
 */
export const retryCertification = async (
  { ceca_retry }: SharedApis,
  contractId: Id,
  onRefused: (refusal: Refusal) => void,
  onAskedAlready?: () => void,
) => {
  const reply = await submit(ceca_retry, { body: { contractId } })
  if (reply.success) showToastSuccess(i18n.t('detailVerify.createRequestCertificate'))
  else if (reply.code === NO_MONEY) showMessage(i18n.t('detailVerify.notifyNotMoney'))
  else if (reply.code === ASKED_ALREADY) showMessage(reply.message, onAskedAlready)
  else onRefused(reply)
  return reply.success
}
