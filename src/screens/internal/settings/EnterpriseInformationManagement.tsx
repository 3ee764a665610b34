import { useNavigation } from '@react-navigation/native'
import { useStore } from '@/core/storeContext'
import { ProfileEntry } from '@/screens/internal/profile/ProfileEntry'
import { CustomersEntry } from '@/screens/internal/customers/CustomersEntry'
import { SettingRow } from '@/screens/settings/SettingRow'
import { SettingsPage } from '@/screens/settings/SettingsPage'
import { useChangePasswordEntry } from '@/screens/settings/useChangePasswordEntry'

/** The settings tab of the internal edition. */
export const EnterpriseInformationManagement = () => {
  const navigation = useNavigation()
  const changePassword = useChangePasswordEntry(useStore().changePasswordStoreInternal)
  return (
    <SettingsPage>
      <ProfileEntry />
      <CustomersEntry />
      <SettingRow tx="setting.aboutTessaro" onPress={() => navigation.navigate('QuillonInfomation')} />
      <SettingRow tx="changePass.changePassword1" onPress={() => void changePassword()} />
    </SettingsPage>
  )
}
