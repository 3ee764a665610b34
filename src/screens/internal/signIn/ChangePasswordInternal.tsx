/*
 * Wraps the shared password form for two ways in, from the settings and by force, and decides
 * where the user goes on cancel and after the change.
 */
import { StackActions, useNavigation, useRoute } from '@react-navigation/native'
import { useCallback } from 'react'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import type { RouteOf } from '@/core/constants'
import { translate } from '@/core/i18n'
import { replace } from '@/core/navigationRef'
import { useStore } from '@/core/storeContext'
import { useBackKey } from '@/platform/backKey'
import { ChangePasswordForm } from '@/screens/signIn/ChangePasswordForm'
import { firstDuty } from '@/stores/shared/firstDuty'

/** The internal edition's change of password. An expired one is changed, or the user signs out. */
export const ChangePasswordInternal = () => {
  const { loginStore } = useStore()
  const navigation = useNavigation()
  // The parameter has three cases: true forces the change, false means the settings opened it, and
  // a missing one is neither, so there is no back arrow and no cancel.
  const { isDisableBtn } = useRoute<RouteOf<'ChangePassword'>>().params ?? {}
  const isForced = isDisableBtn === true
  const isFromSettings = isDisableBtn === false
  useBackKey(() => isForced)

  // After a forced change the identity check may come next. It replaces this route, so going back
  // from it doesn't return to the password.
  const goOn = useCallback(() => {
    if (firstDuty(loginStore) === 'identity') navigation.dispatch(StackActions.replace('VerifySubject'))
    else navigation.goBack()
  }, [loginStore, navigation])

  const signOut = () => replace('login')
  return (
    <ChangePasswordForm
      appBar={<CommonAppbar title={translate('changePass.changePasswordInternal')} isShowLeading={isFromSettings} />}
      isForced={isForced}
      onCancel={isForced ? signOut : isFromSettings ? navigation.goBack : undefined}
      onChanged={navigation.goBack}
      onForcedChange={goOn}
    />
  )
}
