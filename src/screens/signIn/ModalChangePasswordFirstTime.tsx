import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { Dialog } from '@/components/dialogs/Dialog'
import { LoadingView } from '@/components/dialogs/Loading'
import { texts } from '@/components/styles/texts'
import { AppColors, FontText } from '@/core/constants'
import { translate } from '@/core/i18n'
import { horizontalScale, responsiveFontSize, verticalScale } from '@/core/scaling'
import { NewPasswordFields } from '@/screens/signIn/NewPasswordFields'
import { useChangePassword } from '@/screens/signIn/useChangePassword'

/** Asks a new user for a password of their own. Only that, or the end of the session, closes it. */
export const ModalChangePasswordFirstTime = observer(() => {
  const store = useChangePassword()
  const isRepeated = !!store.newPassword && store.newPassword === store.confirmPassword
  return (
    <Dialog isVisible backdropOpacity={0.8} style={styles.panel} testID="first-password">
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <Text tx="changePass.changePassword1" style={styles.title} accessibilityRole="header" />
        <Text tx="changePass.notify_change_pw_first_time" style={styles.notice} />
        <NewPasswordFields store={store} onSubmit={store.handleChangePasswordFirstTime} />
        <View style={styles.footer}>
          <FilledButton
            label={translate('changePass.saveFirstTime')}
            isEnabled={isRepeated}
            onPressed={store.handleChangePasswordFirstTime}
            testID="save"
          />
        </View>
      </ScrollView>
      {store.loading && <LoadingView />}
    </Dialog>
  )
})

const styles = StyleSheet.create({
  panel: { padding: 0, overflow: 'hidden', backgroundColor: AppColors.color_F9F9F9 },
  content: { padding: horizontalScale(16), gap: verticalScale(14) },
  title: {
    textAlign: 'center',
    fontSize: responsiveFontSize(18),
    fontFamily: FontText.ROBOTO_BOLD,
    color: AppColors.text,
  },
  notice: { ...texts.message, textAlign: 'center' },
  footer: { flexDirection: 'row' },
})
