import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native'
import { storage } from '@/core/storage'

/** Opens the change of password with an empty form; it leads back to the settings. */
export const useChangePasswordEntry = (form: { resetChangePassword: () => void }) => {
  const navigation = useNavigation<NavigationProp<ParamListBase>>()
  return async () => {
    form.resetChangePassword()
    await storage.remove('CPWBack')
    navigation.navigate('ChangePassword', { isDisableBtn: false })
  }
}
