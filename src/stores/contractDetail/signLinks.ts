/*
 * Fetches the link through which a party signs and either copies it or opens it. Both ways hand
 * their arguments on to the same fetch, which yields undefined after a refusal or a failure, and
 * then they stop.
 */
import { ask } from '@/core/api/answers'
import { AuthApis, type Id } from '@/core/api/endpoints'
import { busy } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { decodeId } from '@/core/text'
import { showToastError, showToastSuccess } from '@/core/toasts'
import { copyText } from '@/platform/clipboard'
import { openUrl } from '@/platform/links'
import { logError } from '@/platform/monitoring'
import type { FlowUser, Party } from '@/stores/contractDetail/types'

/** For a party that signs through a link, or for one of its approvers. */
const fetchLink = async (contractId: Id, party: Party, approver?: FlowUser) => {
  // An approver decides the side when there is one, but `contractUserId` still comes from the
  // party. It is left out without an approver or when the party has none.
  const body = {
    id: decodeId(party.customerId ?? ''),
    isCreatedSide: (approver ?? party).isCreatedSide,
    ...(approver && party.contractUserId && { contractUserId: party.contractUserId }),
  }
  try {
    const reply = await busy(() => ask<string>(AuthApis.retrieveSignLink(contractId), { body }))
    // A success that brings no link is told as an error too, because there is nothing to copy or
    // open.
    if (reply.success && reply.data) return reply.data
    showToastError(reply.message || i18n.t('common.systemError'))
  } catch (error) {
    logError(error, 'Signing link')
  }
  return undefined
}

export const copySignLink = async (...whose: Parameters<typeof fetchLink>) => {
  const link = await fetchLink(...whose)
  if (!link) return
  await copyText(link)
  // Comes after the wait, so a copy that fails is not announced as done.
  showToastSuccess(i18n.t('detailContract.link_copied'))
}

export const openSignLink = async (...whose: Parameters<typeof fetchLink>) => {
  const link = await fetchLink(...whose)
  if (link) await openUrl(link)
}
