import { failureText } from '@/core/api/answers'
import { ApiRequest } from '@/core/api/client'
import { AuthApis } from '@/core/api/endpoints'
import { showToastError } from '@/core/toasts'
import { logError } from '@/platform/monitoring'
import type { RowActions } from '@/stores/contract/contractList/RowActions'

export const findUserDepartment = async (list: RowActions, text: string) => {
  try {
    const reply = await ApiRequest<{ type: string }>(AuthApis.userDepartment(text.trim()))
    if (reply.success) list.set({ typeDepartment: reply.data.type })
    else list.alertError(reply)
  } catch (error) {
    logError(error, 'Department')
    showToastError(failureText(error))
  }
}

/** Tells whether there are people and departments to choose from. */
export const findForwarders = async (list: RowActions, text: string) => {
  try {
    const reply = await ApiRequest<object[]>(AuthApis.userDepartment(text.trim()))
    if (reply.success) list.set({ listForwarders: reply.data })
    else showToastError(reply.message)
    return reply.success
  } catch (error) {
    logError(error, 'Forwarders')
    return false
  }
}

export const forward = async (list: RowActions, request: object) => {
  try {
    const reply = await ApiRequest<object>(AuthApis.forwardContract, 'POST', request)
    return reply.success ? reply.data : null
  } catch (error) {
    logError(error, 'Forwarding')
    return null
  } finally {
    list.set({ isLoadingSign: false })
  }
}
