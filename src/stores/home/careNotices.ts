import { submit } from '@/core/api/answers'
import { AuthApis } from '@/core/api/endpoints'
import { ModalController } from '@/core/dialogs'
import { translate } from '@/core/i18n'
import { showToastError, showToastSuccess } from '@/core/toasts'
import { logError } from '@/platform/monitoring'
import { isConnected } from '@/platform/network'

/** A notice of the customer care. */
export type CareNotice = {
  id: number | string
  idDetail?: number | string
  notificationCmsId: number | string
  /** HTML */
  content: string
  /** "0" lets the user ask not to see the notice again. */
  status: string
}

const tellFailure = () => showToastError(translate('notification.saveConfigNotSuccess'))

/** Asks the service not to show these notices again, and tells how it went. */
export const hideForGood = async (notices: CareNotice[]) => {
  try {
    const notificationCmsIds = notices.map(({ notificationCmsId }) => notificationCmsId)
    const { success } = await submit(AuthApis.saveNoneDisplayNotification, { body: { notificationCmsIds } })
    if (success) showToastSuccess(translate('notification.saveConfigSuccess'))
    else tellFailure()
  } catch (error) {
    logError(error, 'hiding customer-care notices')
    if (await isConnected()) return tellFailure()
    setTimeout(() => ModalController.showModal(translate('common.noInternetConnection')), 1500)
  }
}
