/*
 * Wires the shared password form to the navigation. The route's `isDisableBtn` decides between two
 * modes: a voluntary change that can be left by going back, and a forced one without the app bar's
 * back button, where cancelling leads to the login.
 */
import { useNavigation, useRoute } from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { useCallback } from 'react'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import type { RouteOf, RouteParams } from '@/core/constants'
import { translate } from '@/core/i18n'
import { replace } from '@/core/navigationRef'
import { useBackKey } from '@/platform/backKey'
import { ChangePasswordForm } from '@/screens/signIn/ChangePasswordForm'

/** The contract editions' change of password. An expired one is changed, or the user signs out. */
export const ChangePassword = () => {
  const navigation = useNavigation<NativeStackNavigationProp<RouteParams>>()
  // A route opened without parameters counts as a voluntary change.
  const { isDisableBtn: isForced = false, isVerifySubject } = useRoute<RouteOf<'ChangePassword'>>().params ?? {}
  useBackKey(() => isForced)

  /** Who has not proved their identity yet does so next. */
  const goOn = useCallback(() => {
    // `replace` takes this screen off the stack, so going back from `VerifySubject` doesn't return
    // to the password form.
    if (isVerifySubject) navigation.goBack()
    else navigation.replace('VerifySubject')
  }, [isVerifySubject, navigation])

  return (
    <ChangePasswordForm
      appBar={
        <CommonAppbar
          title={translate('changePass.changePassword')}
          isShowLeading={!isForced}
          onBackPress={navigation.goBack}
        />
      }
      isForced={isForced}
      onCancel={isForced ? () => replace('login') : navigation.goBack}
      onChanged={navigation.goBack}
      onForcedChange={goOn}
    />
  )
}
