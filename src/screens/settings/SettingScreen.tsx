/*
 * Puts together the settings rows of the contract editions; the state behind the switches lives in
 * `settingScreenStore`, and the screen only sends requests to it. One request runs on each focus
 * and another on mount. What needs an answer first goes through the shared confirm modal or
 * through `ModalEnableBiometric`, and the switches move when the store does, not when they are
 * tapped.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useCallback, useEffect } from 'react'
import { isInternalApp } from '@/core/build'
import { RouterName, SCOPE_TYPES, USER_TYPE } from '@/core/constants'
import { translate } from '@/core/i18n'
import { useStore } from '@/core/storeContext'
import { ModalEnableBiometric } from '@/screens/settings/ModalEnableBiometric'
import { SettingRow, SettingSwitch } from '@/screens/settings/SettingRow'
import { DefaultEditionRow, SettingsPage } from '@/screens/settings/SettingsPage'
import { useChangePasswordEntry } from '@/screens/settings/useChangePasswordEntry'

/** The settings tab of the contract editions. */
export const SettingScreen = observer(() => {
  const { settingScreenStore: settings, loginStore, changePasswordStore, confirmModalStore } = useStore()
  const navigation = useNavigation()
  const changePassword = useChangePasswordEntry(changePasswordStore)
  const { enterpriseType, currentScopeType, userType } = loginStore

  // Runs on every return to the tab, so what `comp` does is repeated then. The effect below is
  // tied to mounting and does not run again when the user merely comes back.
  useFocusEffect(useCallback(() => void settings.comp(), [settings]))
  useEffect(() => void settings.getStatusVelunaSession(), [settings])

  // The tap only opens the question. `changeVelunaSession` is handed over as the callback for
  // confirming, so after a skip nothing has been called and the switch stays as it was.
  const askToChangeSession = () =>
    confirmModalStore.openModalWithIcon({
      title: translate('alert.alert'),
      message: translate('setting.messageSaveVelunaSession'),
      confirmText: translate('common.confirm'),
      cancelText: translate('common.skip'),
      onConfirmCallback: settings.changeVelunaSession,
    })
  // Only these two types of user may link accounts, and the row needs a second condition: in the
  // internal app it stays hidden even for an INTERNAL_ADMIN.
  const mayLink = userType === USER_TYPE.INTERNAL_ADMIN || userType === USER_TYPE.INTERNAL_EMPLOYEE
  // The modal stands beside the page and stays mounted, drawing nothing until the store raises its
  // flag. The biometric switch therefore only calls `onChangeBiometrics` and opens no dialog
  // itself.
  return (
    <>
      <SettingsPage>
        <DefaultEditionRow />
        <SettingRow tx="changePass.changePassword1" onPress={() => void changePassword()} />
        <SettingRow tx="setting.certificate_default" onPress={() => navigation.navigate('CertificateDefault')} />
        <SettingRow
          tx={currentScopeType === SCOPE_TYPES.QUILLON ? 'setting.aboutQuillon' : 'setting.aboutParvela'}
          onPress={() => navigation.navigate('QuillonInfomation', { enterpriseType, currentScopeType })}
        />
        <SettingSwitch
          tx="setting.saveSignSession"
          isOn={settings.isEnableSaveVelunaSession}
          onPress={askToChangeSession}
        />
        <SettingSwitch
          tx="setting.loginWithTouchOrTouchId"
          isOn={settings.isEnableBiometric}
          onPress={() => void settings.onChangeBiometrics()}
        />
        {mayLink && !isInternalApp() && (
          <SettingRow
            tx="setting.linkedAccount"
            onPress={() => navigation.navigate(RouterName.LINKED_ACCOUNT_MANAGEMENT)}
          />
        )}
      </SettingsPage>
      <ModalEnableBiometric />
    </>
  )
})
