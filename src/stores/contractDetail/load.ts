import { ask, needed } from '@/core/api/answers'
import { i18n } from '@/core/i18n'
import { logError } from '@/platform/monitoring'
import { isConnected } from '@/platform/network'
import { blankContract } from '@/stores/contractDetail/contractRecord'
import type { DetailContract_Store } from '@/stores/contractDetail/DetailContract_Store'
import { isNoAccess } from '@/stores/contractDetail/refusals'
import { takeContract, takeDigitised } from '@/stores/contractDetail/takeContract'
import type { ContractDetail, DigitisedContract, Signers } from '@/stores/contractDetail/types'

type Detail = DetailContract_Store

/** A request that ends when the user leaves the contract. */
export const get = <T>(detail: Detail, url: string) => ask<T>(url, { requests: detail.abortController })

type Step = (wanted: () => boolean) => Promise<void>

/** Runs a part of the reading under way. Requests that end because the contract was left have not failed. */
const read = async (detail: Detail, work: Step, onFailure?: Step) => {
  const wanted = detail.loads.join()
  try {
    await work(wanted)
  } catch (error) {
    if (!wanted()) return
    logError(error, 'Contract detail')
    await onFailure?.(wanted)
  }
}

const load = async (detail: Detail) => {
  const wanted = detail.loads.begin()
  detail.set({ isShowLoading: true })
  const contract = detail.getInfomationAcceptSign()
  await Promise.all([detail.getListEntepriseUserSign(contract), contract])
  if (wanted()) detail.set({ isShowLoading: false, isFromNotificationScreen: false })
  return wanted()
}

/** Reads the selected contract from scratch. */
export const openContract = async (detail: Detail) => {
  detail.set({ contract: blankContract, isOutdated: false })
  if (!(await load(detail)) || !detail.contract.negotiate) return
  void detail.getNegotiateFileSizeAndCapacity()
  void detail.getComments()
}

/** Reads it again after an action; what is on screen stays there meanwhile. */
export const refreshContract = async (detail: Detail) => {
  const { contract } = detail
  detail.set({ isOutdated: true })
  if (await load(detail)) detail.set({ isOutdated: detail.contract === contract || !!detail.signersMissing })
}

/** `reading` is that of the contract itself. When it brings no new record, it has told why. */
export const loadSigners = (detail: Detail, reading?: Promise<unknown>) => {
  const { contract } = detail
  // Nobody signs a digitised contract in turns.
  const miss = (why: 'lost' | 'refused') => detail.set({ signersMissing: detail.isDigitised ? undefined : why })
  const take: Step = async (wanted) => {
    const reply = await get<Signers>(detail, detail.edition.apis.getListEntepriseUserSign(detail.contractInfo.id))
    if (!wanted()) return
    if (reply.success) {
      const signers = needed(reply.data)
      detail.set({ dataEntepriseUserSign: reply, signersMissing: undefined })
      return detail.takeSigners(signers)
    }
    miss('refused')
    await reading
    const isTold = !!reading && detail.contract === contract
    if (wanted() && !isTold && !isNoAccess(reply) && !detail.isDigitised) detail.alertError(reply)
  }
  return read(detail, take, async () => miss('lost'))
}

/** A digitised contract may have an ordinary record too, which tells more. */
export const readContract = async (detail: Detail, wanted: () => boolean) => {
  const { id } = detail.contractInfo
  const { apis } = detail.edition
  const reply = await get<ContractDetail>(detail, apis.getInfomationAcceptSign(id))
  if (!wanted()) return
  if (reply.success) return takeContract(detail, needed(reply.data), wanted)
  if (!detail.isDigitised) return detail.alertError(reply)
  const digitised = await get<DigitisedContract>(detail, apis.getInfomationDigitalContract(id))
  if (!wanted()) return
  if (digitised.success) takeDigitised(detail, needed(digitised.data))
  // The list tells enough to show the contract, but not whether it has been signed.
  else if (detail.isOutdated) detail.alertError(digitised)
}

export const loadContract = (detail: Detail) => {
  detail.set({ contractId: detail.contractInfo.id })
  // An offline phone says so itself.
  const tellFailure: Step = async (wanted) => {
    if ((await isConnected()) && wanted()) detail.alertError({ message: i18n.t('common.systemError') })
  }
  return read(detail, (wanted) => detail.readContract(wanted), tellFailure)
}
