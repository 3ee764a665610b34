import { showMessage } from '@/core/alerts'
import { submit, tellFailure } from '@/core/api/answers'
import { NETWORK_ERROR } from '@/core/api/client'
import { busy } from '@/core/dialogs'
import { i18n } from '@/core/i18n'
import { showToastError, showToastInfo } from '@/core/toasts'
import { logError } from '@/platform/monitoring'
import { isConnected } from '@/platform/network'

/** One of the method's certificates is still to be issued. */
const PENDING = '0x001812'

/** Some changes are read calls: nothing on the way may answer them in the service's place. */
const FROM_THE_SERVICE = { 'Cache-Control': 'no-store' }

/**
 * Changes a registered signing method, and tells whether the service took it. Nobody knows when no answer came: then it
 * gives nothing. A failure is told here.
 */
export const changed = async (url: string, body?: object) => {
  try {
    const reply = await busy(() => submit(url, { body, headers: FROM_THE_SERVICE }))
    if (reply.success) return true
    if (reply.code === PENDING) showMessage(i18n.t('listSigningMethod.pendingCert'))
    else showToastError(reply.message || i18n.t('errors.errorAll'))
    return false
  } catch (error) {
    await tellFailure(error, 'Signing method')
    return undefined
  }
}

/**
 * For a certificate that was sent to be registered and got no answer. It may be registered all the same: then the user
 * is told to look, and this tells so.
 */
export const tellDoubt = async (error: unknown) => {
  if (error !== NETWORK_ERROR || !(await isConnected())) return false
  logError(error, 'Registering a certificate')
  showToastInfo(i18n.t('addSignature.maybeSaved'))
  return true
}
