import { Keyboard } from 'react-native'
import { ApiRequest } from '@/core/api/client'
import { AuthApis } from '@/core/api/endpoints'
import { logError } from '@/platform/monitoring'
import { isConnected } from '@/platform/network'
import { personInRequest } from '@/stores/contract/contractActions/people'
import type { Confirmer } from '@/stores/contract/contractActions/types'
import type { RowActions } from '@/stores/contract/contractList/RowActions'

/** People who can be asked for initials. Without a text nobody is chosen any more. */
export const findInitiallers = async (list: RowActions, text: string) => {
  const wanted = list.people.begin()
  try {
    if (!(await isConnected())) return list.set(text ? { isShowModalLostInternet: true } : {})
    const url = `${AuthApis.filterUser}/common/auto-complete/sign/user`
    const query = { filter: list.valueFilterUser, contractId: list.idAccept }
    const reply = await ApiRequest<Confirmer[]>(url, 'GET', null, null, undefined, true, null, query)
    if (!wanted()) return
    const found = reply.success && text.trim() ? reply.data : []
    list.set({ dataApproved: found, showFilter: found.length > 0 })
    if (!reply.success) list.alertError(reply)
    else if (!text.trim()) list.set({ listPushApprove: [], index: 0 })
  } catch (error) {
    logError(error, 'Initiallers')
  } finally {
    list.set({ isReload: false })
  }
}

export const chooseInitialler = (list: RowActions, person: Confirmer) => {
  const request = { contractId: list.idAccept, userInitial: personInRequest(person) }
  list.set({ listPushApprove: JSON.stringify(request), valueFilterUser: person.name })
  Keyboard.dismiss()
}
