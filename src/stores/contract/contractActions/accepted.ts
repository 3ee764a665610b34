import { ApiRequest } from '@/core/api/client'
import { i18n } from '@/core/i18n'
import { showToastError } from '@/core/toasts'
import { logError } from '@/platform/monitoring'

/** Calls the service and tells the user when it refuses or can't be reached; then there is no answer. */
export const accepted = async <T>(url: string, body?: object) => {
  try {
    const reply = await ApiRequest<T | null>(url, body ? 'POST' : 'GET', body)
    if (reply.success) return reply
    showToastError(reply.message || i18n.t('errors.errorAll'))
  } catch (error) {
    logError(error)
    showToastError(i18n.t('errors.errorAll'))
  }
  return undefined
}
