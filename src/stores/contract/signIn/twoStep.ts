import { ApiRequest, type ApiReply } from '@/core/api/client'
import { AuthApis } from '@/core/api/endpoints'
import { i18n } from '@/core/i18n'
import { isSessionEnd } from '@/core/session'
import { showToastError } from '@/core/toasts'
import { wait } from '@/core/wait'
import { logError } from '@/platform/monitoring'
import { newUuid } from '@/platform/uuid'
import { failureKey } from '@/stores/contract/signIn/attempt'
import type { LoginStore } from '@/stores/contract/signIn/LoginStore'
import { receiveMessages } from '@/stores/contract/signIn/session'
import type { CloudCertificate } from '@/stores/contract/signIn/types'

const POLL_EVERY = 2000
const UNDECIDED = 'PROCESSING'

/** The sign-in waits for the approval by a certificate of the user's. Without one it leads to the certificates. */
export const findCertificate = async (login: LoginStore, wanted: () => boolean) => {
  login.set({ isShowTwoStepVeify: true })
  const reply = await ApiRequest<CloudCertificate[]>(AuthApis.getListCertificate)
  if (!wanted()) return
  const certificate = reply.success ? reply.data?.[0] : undefined
  login.set({ certificateForLogin: certificate, isNeedFindCertificate: !certificate })
  if (!certificate) login.openCertificateList(false)
}

/**
 * Asks the user's certificate for its approval and waits for the decision. A later request, a new sign-in or the login
 * screen's closing takes the place of this one, whose answers then count no more.
 */
export const verifyByCertificate = async (login: LoginStore) => {
  const wanted = login.approvals.begin()
  login.set({ messageSignError: '', signError: false })
  try {
    const decision = await askForApproval(login, wanted)
    if (!decision || !wanted()) return
    if (decision.success) approve(login)
    else refuse(login, decision.message)
  } catch (error) {
    logError(error, 'Two-step sign-in')
    if (wanted()) refuse(login, i18n.t(failureKey(error)))
  }
}

/** The service's last word, or nothing when the time is up. */
const askForApproval = async (login: LoginStore, wanted: () => boolean): Promise<ApiReply<unknown> | undefined> => {
  const { tenantId, certificateForLogin: certificate, timeWaitSign } = login
  const transactionId = newUuid()
  const asked = await ApiRequest(AuthApis.verifyLogWithCTS, 'POST', {
    tenantId,
    serialNumber: certificate?.serialNumber,
    providerName: certificate?.cloudCaProviderName,
    credentialId: certificate?.credentialId,
    cloudCaUserId: certificate?.cloudCaUserId,
    transactionId,
  })
  if (!asked.success) {
    if (isSessionEnd(asked) && wanted()) abandon(login, asked.message)
    return asked
  }
  for (let waited = 0; waited <= (timeWaitSign + 1) * 1000; waited += POLL_EVERY) {
    await wait(POLL_EVERY)
    if (!wanted()) return
    const reply = await ApiRequest(AuthApis.getResultVerifyCTS(transactionId))
    if (!reply.success || reply.data !== UNDECIDED) return reply
  }
}

const refuse = (login: LoginStore, message: string) => login.set({ messageSignError: message, signError: true })

const abandon = (login: LoginStore, message: string) => {
  login.stopTwoStepCheck()
  showToastError(message)
}

const approve = (login: LoginStore) => {
  const { isDefault, userServices } = login.userServices
  const mustChoose = login.isVerify === true && (userServices?.length ?? 0) > 1 && !isDefault
  login.stopTwoStepCheck()
  if (mustChoose) return login.setIsShowModalSelectVersionLogin(true)
  login.setClearInfo()
  login.set({ isLoginSuccess: true })
  void receiveMessages(login)
}
