/*
 * Asks for certification again and, when the request is accepted, reopens the contract through the
 * store. A refusal for being overdue sets a flag and shows its message; others go to the common
 * handler.
 */
import { showMessage } from '@/core/alerts'
import { tellFailure } from '@/core/api/answers'
import type { DetailContract_Store } from '@/stores/contractDetail/DetailContract_Store'
import { tellRefusal } from '@/stores/contractDetail/refusals'
import type { Refusal } from '@/stores/contractList/types'
import { retryCertification } from '@/stores/shared/certification'

const OVERDUE = '0x005208'

/** Asks for the certification of the open contract once more, then reads the contract again. */
export const certifyAgain = async (detail: DetailContract_Store) => {
  const isOpen = detail.whileOpen()
  const tellWhy = (refusal: Refusal) => {
    if (refusal.code !== OVERDUE) return tellRefusal(detail, refusal, isOpen)
    if (isOpen()) detail.setExpiredMoit(true)
    showMessage(refusal.message)
  }
  detail.setIsShowLoading(true)
  try {
    const isAsked = await retryCertification(detail.edition.apis, detail.contractInfo.id, tellWhy)
    // Returning here skips the reset below, so the loading flag stays up while the contract is
    // read again.
    if (isAsked && isOpen()) return void detail.comp()
  } catch (error) {
    await tellFailure(error, 'Certification')
  }
  if (isOpen()) detail.setIsShowLoading(false)
}
