import { ask } from '@/core/api/answers'
import { AuthApis } from '@/core/api/endpoints'
import { i18n } from '@/core/i18n'
import { Run } from '@/core/run'
import { isSessionEnd, SessionEnded } from '@/core/session'
import { showToastError } from '@/core/toasts'
import { logError } from '@/platform/monitoring'
import { newUuid } from '@/platform/uuid'
import { failureKey } from '@/stores/signIn/attempt'
import type { LoginStore } from '@/stores/signIn/LoginStore'
import { letIn } from '@/stores/signIn/session'
import type { CloudCertificate } from '@/stores/signIn/types'

const POLL_EVERY = 2000
const ANSWER_SECONDS = 15
const UNDECIDED = 'PROCESSING'

/** The sign-in waits for the approval by a certificate of the user's. Without one it leads to the certificates. */
export const findCertificate = async (login: LoginStore, wanted: () => boolean) => {
  login.set({ isShowTwoStepVeify: true })
  const reply = await ask<CloudCertificate[]>(AuthApis.getListCertificate)
  if (!wanted()) return
  const certificate = reply.success ? reply.data?.[0] : undefined
  login.set({ certificateForLogin: certificate, isNeedFindCertificate: !certificate })
  if (!certificate) login.openCertificateList(false)
}

type Outcome =
  | { kind: 'approved' }
  | { kind: 'refused' | 'sessionEnded'; message: string }
  /** The time is up, another request has taken its place, or the user has left. */
  | { kind: 'over' }

export type Approval = Run<{ transactionId: string; certificate?: CloudCertificate }, Outcome>

/** Asks the user's certificate for its approval and waits for the decision. */
export const verifyByCertificate = async (login: LoginStore) => {
  login.approval?.finish({ kind: 'over' })
  const facts = { transactionId: newUuid(), certificate: login.certificateForLogin }
  const approval: Approval = new Run(facts, (outcome) => settle(login, outcome))
  login.set({ messageSignError: '', signError: false, approval })
  approval.finish(await decisionOf(login, approval).catch(failed))
}

const failed = (error: unknown): Outcome => {
  logError(error, 'Two-step sign-in')
  return { kind: 'refused', message: i18n.t(failureKey(error)) }
}

/** What has become of the request. The user may be approving when an answer gets lost: the next one tells. */
const lookUp = async (login: LoginStore, approval: Approval) => {
  const { facts, requests } = approval
  try {
    const url = AuthApis.getResultVerifyCTS(facts.transactionId)
    const reply = await ask(url, { requests, isQuiet: true, seconds: ANSWER_SECONDS })
    login.set({ messageSignError: '' })
    return reply
  } catch (error) {
    if (approval.isOver || error instanceof SessionEnded) throw error
    logError(error, 'Two-step sign-in')
    login.set({ messageSignError: i18n.t(failureKey(error)) })
  }
}

const decisionOf = async (login: LoginStore, approval: Approval): Promise<Outcome> => {
  const { tenantId, timeWaitSign } = login
  const { transactionId, certificate } = approval.facts
  const body = {
    tenantId,
    serialNumber: certificate?.serialNumber,
    providerName: certificate?.cloudCaProviderName,
    credentialId: certificate?.credentialId,
    cloudCaUserId: certificate?.cloudCaUserId,
    transactionId,
  }
  const asked = await ask(AuthApis.verifyLogWithCTS, { body, requests: approval.requests })
  if (!asked.success) return { kind: isSessionEnd(asked) ? 'sessionEnded' : 'refused', message: asked.message }

  const end = Date.now() + (timeWaitSign + 1) * 1000
  let isLast = false
  while (!isLast && (await approval.pause(POLL_EVERY))) {
    // An answer that was on its way when the user left for the other app says nothing of what they did there.
    isLast = Date.now() > end
    const reply = await lookUp(login, approval)
    if (!reply) continue
    if (!reply.success) return { kind: 'refused', message: reply.message }
    if (reply.data !== UNDECIDED) return { kind: 'approved' }
  }
  return { kind: 'over' }
}

const settle = (login: LoginStore, outcome: Outcome) => {
  if (outcome.kind === 'approved') return void approve(login)
  if (outcome.kind === 'refused')
    return login.set({ messageSignError: outcome.message || i18n.t('common.systemError'), signError: true })
  if (outcome.kind === 'over') return
  login.stopTwoStepCheck()
  showToastError(outcome.message)
}

const approve = async (login: LoginStore) => {
  const { isDefault, userServices } = login.userServices
  const mustChoose = login.isVerify === true && (userServices?.length ?? 0) > 1 && !isDefault
  login.stopTwoStepCheck()
  if (mustChoose) return login.setIsShowModalSelectVersionLogin(true)
  const wanted = login.attempts.join()
  login.set({ loading: true })
  await letIn(login, wanted)
  if (wanted()) login.set({ loading: false })
}
