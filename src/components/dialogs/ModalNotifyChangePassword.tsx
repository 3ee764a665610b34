/*
 * Tells the user in one sentence of three runs, the middle one in red, that the password must be
 * changed. The runs are nested in the `Text` of `MessageDialog`, so they flow as one line of text.
 * With no `onDismiss`, only the button leads on, to `onPressAgree`.
 */
import { StyleSheet } from 'react-native'
import { Text } from '@/components/basics/Text'
import { MessageDialog } from '@/components/dialogs/MessageDialog'
import { AppColors, FontText } from '@/core/constants'
import { translate } from '@/core/i18n'

/** The password has expired: the only way on is to change it. */
export const ModalNotifyChangePassword = ({
  isVisible,
  onPressAgree,
}: {
  isVisible: boolean
  onPressAgree: () => void
}) => (
  <MessageDialog
    isVisible={isVisible}
    title={translate('alert.alert')}
    message={
      <>
        <Text tx="modalChangePassword.manCP1" />
        <Text tx="alert.pwExpired" style={styles.highlight} />
        <Text tx="modalChangePassword.manCP2" />
      </>
    }
    buttonText={translate('alert.changePass')}
    onClose={onPressAgree}
    testID="password-expired"
  />
)

const styles = StyleSheet.create({
  highlight: { color: AppColors.textRed, fontFamily: FontText.FS_PF_BeauSans_Pro_SemiBold },
})
