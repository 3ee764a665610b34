import { i18n } from '@/core/i18n'
import { showAlert } from '@/platform/alert'
import type { AlertButton } from '@/platform/alert.types'
import { permissions } from '@/platform/permissions'

const ADVICE = { camera: 'addCustomer.permissionCamera', library: 'addCustomer.permissionLibrary' }

const tell = (key: string, buttons: AlertButton[] = [{ text: i18n.t('alert.OK') }]) =>
  showAlert(i18n.t('tabNavigation.notification'), i18n.t(key), buttons, { cancelable: false })

const openSettings = async () => {
  if (!(await permissions.openSettings())) tell('addCustomer.notOpenSetting')
}

/** Asks for the camera or the photo library, as far as that is still possible. Go on only when it answers true. */
export const checkPermission = async (kind: 'camera' | 'library') => {
  let status = await permissions.check(kind)
  // A question that was put aside or answered "only this time" looks blocked too, until the system is asked again.
  const blocked = status === 'blocked'
  if (blocked || status === 'denied') status = await permissions.request(kind)
  if (status === 'unavailable') {
    tell('addCustomer.featureNotAvailable')
  } else if (blocked && status === 'blocked') {
    tell(ADVICE[kind], [
      { text: i18n.t('shortenFunc.refuse'), style: 'cancel' },
      { text: i18n.t('alert.OK'), onPress: openSettings },
    ])
  }
  return status === 'granted' || status === 'limited'
}
