import type { NavigationProp, ParamListBase } from '@react-navigation/native'
import { TypeHandleClick } from '@/core/constants'

const SCREENS: Record<string, string> = {
  [TypeHandleClick.VERIFY_CTS]: 'VerifyCTS',
  [TypeHandleClick.VERIFY_EKYC]: 'VerifyEKYC',
  [TypeHandleClick.VERIFY_SUBJECT]: 'VerifySubject',
  [TypeHandleClick.DETAIL_PROFILE]: 'DetailProfile',
  [TypeHandleClick.EDIT_PROFILE]: 'EditProfile',
}

/** Does what a shared dialog's button says, once the dialog has closed. */
export const handleClickModal = (type: string, navigation: NavigationProp<ParamListBase>) => {
  if (type === TypeHandleClick.LOGOUT) navigation.reset({ index: 0, routes: [{ name: 'login' }] })
  else if (type === TypeHandleClick.BACK) navigation.goBack()
  else if (SCREENS[type]) navigation.navigate(SCREENS[type])
}
