/*
 * Turns the type of a pressed button into at most one navigation move; a type that matches nothing
 * does nothing.
 */
import type { NavigationProp } from '@react-navigation/native'
import { type RouteParams, TypeHandleClick } from '@/core/constants'

/**
 * Screens opened without parameters. An entry here is enough to make another button navigate.
 */
const SCREENS: Record<string, 'VerifyCTS' | 'VerifyEKYC' | 'VerifySubject' | 'DetailProfile' | 'EditProfile'> = {
  [TypeHandleClick.VERIFY_CTS]: 'VerifyCTS',
  [TypeHandleClick.VERIFY_EKYC]: 'VerifyEKYC',
  [TypeHandleClick.VERIFY_SUBJECT]: 'VerifySubject',
  [TypeHandleClick.DETAIL_PROFILE]: 'DetailProfile',
  [TypeHandleClick.EDIT_PROFILE]: 'EditProfile',
}

/** Does what a shared dialog's button says, once the dialog has closed. */
export const handleClickModal = (type: string, navigation: NavigationProp<RouteParams>) => {
  // The reset leaves login as the only route, so going back can't return to the earlier screens.
  if (type === TypeHandleClick.LOGOUT) navigation.reset({ index: 0, routes: [{ name: 'login' }] })
  else if (type === TypeHandleClick.BACK) navigation.goBack()
  else if (SCREENS[type]) navigation.navigate(SCREENS[type])
}
