import { useNavigation } from '@react-navigation/native'
import { storage } from '@/core/storage'

/** Opens the change of password with an empty form; it leads back to the settings. */
export const useChangePasswordEntry = (form: { resetChangePassword: () => void }) => {
  const navigation = useNavigation()
  return async () => {
    form.resetChangePassword()
    await storage.remove('CPWBack')
    navigation.navigate('ChangePassword', { isDisableBtn: false })
  }
}
