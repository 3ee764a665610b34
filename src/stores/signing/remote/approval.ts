import { VelunaApis } from '@/core/api/endpoints'
import type { VelunaUserInfo } from '@/core/api/remoteSigning'
import { VelunaSDKErrorIOS } from '@/core/constants'
import { storage, StorageKeys } from '@/core/storage'
import { logError } from '@/platform/monitoring'
import { NO_ANSWER, REGISTRATION_LOST, velunaNativeSdk } from '@/platform/velunaNativeSdk'
import type { SigningEnd, SigningRun } from '@/stores/signing/engine/run'
import { cancelAtService } from '@/stores/signing/engine/service'
import { phoneFailureOf, tellPhoneFailure } from '@/stores/signing/remote/phoneFailure'
import { clientsOf, promptOf, reasonOf, say } from '@/stores/signing/remote/service'
import type { ViewFile_Store } from '@/stores/signing/ViewFile_Store'

/** A signature that waits for the user's approval. `request` is XML in Base64. */
type Pending = { transaction_id: string; request: string }

/** So many expired tokens mean that renewing them doesn't help. */
const PATIENCE = 5

/** The code of the signing that a request belongs to. */
const codeOf = ({ request }: Pending) => {
  try {
    const [, text] = /<(?:\w+:)?DisplayText[^>]*>([^<]*)</.exec(atob(request)) ?? []
    return atob(text.trim())
  } catch {
    // It is none of ours.
    return undefined
  }
}

const approve = async (store: ViewFile_Store, run: SigningRun, item: Pending) => {
  const user = await storage.load<VelunaUserInfo>(StorageKeys.VELUNA_AUTHED_INFO(store.cloudCaUserId ?? ''))
  try {
    await velunaNativeSdk.requestSign(user?.accessToken ?? '', item, promptOf(store), run.requests.signal)
    return 'approved'
  } catch (error) {
    const failure = phoneFailureOf(error)
    if (run.isOver) return undefined
    // The next look at the list renews the tokens.
    if (failure.error === VelunaSDKErrorIOS.TOKEN_EXPIRED) return 'expired'
    logError(error, 'Approval on the phone')
    const calledBack = cancelAtService(store, run)
    const options = { cloudCaUserId: store.cloudCaUserId ?? '' }
    void clientsOf(store)
      .authClient.delete(VelunaApis.cancelSign(item.transaction_id), options)
      .catch((reason) => logError(reason, 'Cancelled approval'))
    if (failure.error === REGISTRATION_LOST) run.finish({ kind: 'deviceExpired' })
    // The service may have taken an approval whose answer got lost: only what is surely called back has failed then.
    else if (failure.error === NO_ANSWER && !(await calledBack)) run.finish({ kind: 'unanswered' })
    else run.finish({ kind: 'failed', message: tellPhoneFailure(store, failure) })
    return undefined
  }
}

/**
 * Lets the user approve the run's signature as soon as the remote-signing service asks for it. Whoever doesn't follow
 * the signature itself looks so many times, until it is approved.
 */
export const approveWhenAsked = async (store: ViewFile_Store, run: SigningRun, looks = Infinity) => {
  const { approvalPeriod } = store.protocol
  const options = { cloudCaUserId: store.cloudCaUserId ?? '' }
  /** A request can be listed for a while after its approval. */
  const approved = new Set<string>()
  let expiries = 0
  let unread: SigningEnd | undefined
  let pause = approvalPeriod

  for (let look = 0; look < looks && (await run.pause(pause)); look++) {
    pause = approvalPeriod
    if (!run.isSent) continue
    try {
      const { data } = await clientsOf(store).authClient.get<Pending[]>(VelunaApis.getSignRequest, options)
      unread = undefined
      for (const item of data ?? []) {
        if (run.isOver || codeOf(item) !== run.order.code || approved.has(item.transaction_id)) continue
        const verdict = await approve(store, run, item)
        if (verdict === 'approved') approved.add(item.transaction_id)
        // The first time the next look follows at once.
        else if (verdict === 'expired' && ++expiries === 1) pause = 0
      }
    } catch (error) {
      logError(error, 'Pending approvals')
      // After the approval the signing goes on without the phone.
      if (!approved.size) unread = { kind: 'failed', message: reasonOf(store, error) }
      if (unread && looks === Infinity) break
    }
    if (expiries > PATIENCE) run.finish({ kind: 'failed', message: say(store, 'sdkError.velunaConnectionFailed') })
    if (approved.size && looks < Infinity) break
  }
  run.finish(unread ?? { kind: 'over' })
}
