/*
 * Decides when the user is asked to leave for the store. One manager passes the published version
 * to `UpdateNotice`, which weighs it against the installed version and a saved record and keeps
 * the outcome as state. The other derives its notice on each render from `migrationInfo` and a
 * local flag.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { LeaveForStoreDialog, ModalNotificationUpdate } from '@/components/dialogs/UpdateDialog'
import { getStoreUrl, isInternalApp } from '@/core/build'
import { translate } from '@/core/i18n'
import { storage, StorageKeys } from '@/core/storage'
import { useStore } from '@/core/storeContext'
import { offerOfUpdate, type Offer, type UpdateInfo } from '@/core/versionCheck'
import { device } from '@/platform/device'
import { openUrl } from '@/platform/links'

/** Offers a newer release of the app, or insists on it. */
export const UpdateNotice = ({ released }: { released: string }) => {
  const [offer, setOffer] = useState<Offer>('none')
  // A tick changes only this state. It reaches storage in `close`, so ticking and then going to
  // the store saves nothing.
  const [isSilenced, setSilenced] = useState(false)

  useEffect(() => {
    if (!released) return
    void storage.load<UpdateInfo>(StorageKeys.UPDATE_INFO).then((record) => {
      const found = offerOfUpdate(released, device.appVersion, record)
      if (found) setOffer(found)
    })
  }, [released])

  const close = () => {
    setOffer('none')
    // The version is saved with the flag, so the record says which release was silenced.
    if (isSilenced) void storage.save(StorageKeys.UPDATE_INFO, { isNotRepeat: true, versionUpdate: released })
  }
  return (
    <ModalNotificationUpdate
      isVisible={offer !== 'none'}
      isOnlyButton={offer === 'mandatory'}
      releaseVersion={released}
      title={translate('alert.alert')}
      textBtnAgree={translate('alert.update')}
      textBtnCancel={translate('alert.exit')}
      onPressAgree={() => void openUrl(getStoreUrl())}
      onPressCancel={close}
      isSelected={isSilenced}
      setSelection={setSilenced}
    />
  )
}

/** Watches the release version that the service publishes. */
export const VersionCheckManager = observer(() => <UpdateNotice released={useStore().loginStore.versionApp} />)

/** Asks the users of the internal edition's own app to move to another one. */
export const MigrationCheckManager = observer(() => {
  const { migrationInfo } = useStore().loginStore
  // Kept in memory only: after a restart the notice is back.
  const [isPutOff, setPutOff] = useState(false)
  // Has to stay below the hooks, which React needs to run in the same order on each render.
  if (!isInternalApp() || !migrationInfo?.enabled) return null

  // `force` outweighs an earlier "later": if it turns true afterwards, the notice returns, now
  // without that button.
  const { force, message = '', androidUrl } = migrationInfo
  return (
    <LeaveForStoreDialog
      isVisible={!!force || !isPutOff}
      title={translate('alert.alert')}
      message={message}
      textBtnAgree={translate('migrationNotice.switchButton')}
      onPressAgree={() => void (androidUrl && openUrl(androidUrl))}
      later={force ? undefined : { text: translate('migrationNotice.laterButton'), onPress: () => setPutOff(true) }}
    />
  )
})
