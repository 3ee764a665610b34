import { showMessage } from '@/core/alerts'
import { afterDialog } from '@/core/dialogs'
import type { DetailContract_Store } from '@/stores/contractDetail/DetailContract_Store'
import type { Refusal } from '@/stores/contractList/types'

const NO_ACCESS = ['0x002200', '0x001709', '0x005204', '0x002107']
const DONE_ALREADY = '0x001720'
const NOT_IN_FLOW = '0x002006'

/** The user may not see the contract. */
export const isNoAccess = ({ code = '' }: Refusal) => NO_ACCESS.includes(code)

/** Somebody has acted on the contract already. */
export const isDoneAlready = ({ code }: Refusal) => code === DONE_ALREADY

/** Tells why the service refused something, and lets the screen close where nothing is left to see. */
export const tellRefusal = (detail: DetailContract_Store, refusal: Refusal, isOpen = detail.whileOpen()) => {
  const isOver = isDoneAlready(refusal) || refusal.code === NOT_IN_FLOW
  if (!isNoAccess(refusal) && !isOver) return showMessage(refusal.message)

  const signal = isNoAccess(refusal) ? 'navigateWithNoPermission' : 'navigateContractWaitSign'
  const leave = () => isOpen() && detail.set({ [signal]: true })
  void afterDialog().then(() => showMessage(refusal.message, leave))
}
