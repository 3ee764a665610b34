import { useNavigation, useRoute } from '@react-navigation/native'
import { CustomAppbar } from '@/components/layout/CustomAppbar'
import type { RouteOf } from '@/core/constants'
import { translate } from '@/core/i18n'
import { ChangePasswordForm } from '@/screens/signIn/ChangePasswordForm'

/** The internal edition's change of password. Only from the settings it offers ways back. */
export const ChangePasswordInternal = () => {
  const { goBack } = useNavigation()
  const { isDisableBtn: isForced } = useRoute<RouteOf<'ChangePassword'>>().params ?? {}
  const isFromSettings = isForced === false
  return (
    <ChangePasswordForm
      appBar={<CustomAppbar title={translate('changePass.changePasswordInternal')} isShowLeading={isFromSettings} />}
      isForced={isForced === true}
      onCancel={isFromSettings ? goBack : undefined}
      onChanged={goBack}
      onForcedChange={goBack}
    />
  )
}
