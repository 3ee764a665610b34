/*
 * Builds the settings tab from two groups of rows, one for the enterprise's configuration and one
 * for the app itself. The rows hold no state of their own: they navigate or call a store, and the
 * observers draw again when the stores change. What the login store says of the user decides which
 * rows appear. The dialogs for biometrics and the captcha stand beside the page, outside its
 * scrolling content.
 */
import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { ServiceWarning } from '@/components/basics/ServiceWarning'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { ENT_TYPE, RouterName, USER_TYPE } from '@/core/constants'
import { translate } from '@/core/i18n'
import { useStore } from '@/core/storeContext'
import { ProfileEntry } from '@/screens/internal/profile/ProfileEntry'
import { ModalEnableBiometric } from '@/screens/settings/ModalEnableBiometric'
import { SettingRow, SettingSwitch } from '@/screens/settings/SettingRow'
import { DefaultEditionRow, SettingsPage } from '@/screens/settings/SettingsPage'
import { useChangePasswordEntry } from '@/screens/settings/useChangePasswordEntry'
import { ModalVerifyCaptch } from '@/screens/signIn/ModalVerifyCaptch'
import { configurationAccess } from '@/stores/internal/settings/access'

/** The settings tab of the internal edition. */
export const EnterpriseInformationManagement = observer(() => {
  const { settingScreenStoreInternal: settings, loginStore } = useStore()
  // The void keeps a returned promise from React, which accepts nothing but a cleanup function
  // from an effect.
  useEffect(() => void settings.comp(), [settings])
  // The captcha ends through the same store method either way: closing passes nothing, success
  // passes the token. If success brings no token, the word 'solved' stands in, so the store can
  // still tell it from a closed dialog.
  return (
    <>
      <SettingsPage enterpriseName={loginStore.enterpriseName}>
        <Configuration />
        <Application />
      </SettingsPage>
      <ModalEnableBiometric />
      <ModalVerifyCaptch
        isShow={settings.isShowCaptcha}
        onClose={() => void settings.endCaptcha()}
        onCaptchSuccess={(token) => void settings.endCaptcha(token ?? 'solved')}
      />
    </>
  )
})

const Configuration = observer(() => {
  // The home store is read here for the warning about expiring packages, the settings store for
  // the signing session.
  const {
    settingScreenStoreInternal: settings,
    mainContractStoreInternal: home,
    loginStore,
    confirmModalStore,
  } = useStore()
  const navigation = useNavigation()
  // Computed at each render from the login store, so the rows for customers and enterprise
  // signatures follow a change of the user's rights.
  const access = configurationAccess(loginStore)
  // The switch changes nothing by itself. It opens a question, and the store's method is handed
  // over as the confirm callback, so the value shown stays as it was until the store changes it.
  // The method is passed without its store and must therefore work when called on its own.
  const askToChangeSession = () =>
    confirmModalStore.openModalWithIcon({
      title: translate('alert.alert'),
      message: translate('setting.messageSaveVelunaSessionInternal'),
      confirmText: translate('common.confirm'),
      cancelText: translate('common.skip'),
      onConfirmCallback: settings.changeVelunaSession,
    })
  // Both signature rows lead to the same route and differ in the mode alone, which tells the list
  // whose methods to show.
  return (
    <>
      {home.isPackageExpiring && (
        <ServiceWarning
          typeWarning={home.typeWarning}
          expireDateContractQuantity={home.expireDateContractQuantity}
          expireDateStorageDigContract={home.expireDateStorageDigContract}
          dayToExpire={home.dayToExpire}
        />
      )}
      <Text tx="enterpriseInformationManagement.enterpriseConfig" style={texts.heading} />
      <SettingRow tx="setting.certificate_default" onPress={() => navigation.navigate('CertificateDefault')} />
      <DefaultEditionRow />
      <ProfileEntry />
      {access.customers && (
        <SettingRow tx="mainContract.customerMenu" onPress={() => navigation.navigate('ListCustomerMenu')} />
      )}
      {access.enterpriseMethods && (
        <SettingRow
          tx="enterpriseInformationManagement.configEnterpriseSign"
          onPress={() => navigation.navigate('ListSignature', { mode: 'enterprise' })}
        />
      )}
      <SettingRow
        tx="enterpriseInformationManagement.configPersonalSign"
        onPress={() => navigation.navigate('ListSignature', { mode: 'personal' })}
      />
      <SettingSwitch
        tx="setting.saveSignSession"
        isOn={settings.isEnableSaveVelunaSession}
        onPress={askToChangeSession}
      />
    </>
  )
})

const Application = observer(() => {
  const { settingScreenStoreInternal: settings, changePasswordStoreInternal, loginStore } = useStore()
  const navigation = useNavigation()
  // The hook gets this edition's own store for the change of password, and the row below just
  // starts the function it returns.
  const changePassword = useChangePasswordEntry(changePasswordStoreInternal)
  const { enterpriseType, staffCode, userType } = loginStore
  // Linked accounts are offered to internal admins and internal employees, and to no other user
  // type.
  const isStaff = userType === USER_TYPE.INTERNAL_ADMIN || userType === USER_TYPE.INTERNAL_EMPLOYEE
  // The password row is hidden when both hold: the enterprise is of the internal type and the user
  // has a staff code. An internal user with an empty staff code still sees it, as does a user of
  // another enterprise type who has one.
  return (
    <>
      <Text tx="enterpriseInformationManagement.application" style={texts.heading} />
      <SettingRow tx="setting.aboutTessaro" onPress={() => navigation.navigate('QuillonInfomation')} />
      <SettingSwitch
        tx="setting.loginWithBiometrics"
        isOn={settings.isEnableBiometric}
        onPress={() => void settings.onChangeBiometrics()}
      />
      {(enterpriseType !== ENT_TYPE.INTERNAL || !staffCode) && (
        <SettingRow tx="changePass.changePassword1" onPress={() => void changePassword()} />
      )}
      <SettingRow tx="setting.instructionsForUse" isOutside onPress={() => void settings.handleOpenManual()} />
      {isStaff && (
        <SettingRow
          tx="setting.linkedAccount"
          onPress={() => navigation.navigate(RouterName.LINKED_ACCOUNT_MANAGEMENT)}
        />
      )}
    </>
  )
})
