/*
 * Draws the common frame of the settings and the row that lets a user pick a default edition. The
 * two meet in `loginStore`: the row sets `isShowModalSelectVersion`, and the modal mounted in the
 * frame reads it, so neither needs a callback from the other. Signing out takes two steps, a flag
 * that opens the dialog and then the call made on confirmation. Both components are observers, so
 * a change of these store fields redraws them.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { ConfirmDialog } from '@/components/dialogs/ConfirmDialog'
import { LoadingView } from '@/components/dialogs/Loading'
import { AppColors } from '@/core/constants'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { SettingRow } from '@/screens/settings/SettingRow'
import { SettingsHeader } from '@/screens/settings/SettingsHeader'
import { ModalSelectVersionComponent } from '@/screens/signIn/ModalSelectVersionComponent'

type Props = { enterpriseName?: string; children: ReactNode }

/** For users of several editions: the one in which the next sign-in begins. */
export const DefaultEditionRow = observer(() => {
  // With one scope type or none there is nothing to choose and the row is null. An `isLoginSSo` of
  // 2 hides it too, however many scope types there are.
  const { scopeTypes, isLoginSSo, setIsShowModalSelectVersion } = useStore().loginStore
  return scopeTypes.length > 1 && isLoginSSo !== 2 ? (
    <SettingRow tx="setting.settingVersionDefault" onPress={() => setIsShowModalSelectVersion(true)} />
  ) : null
})

/** The frame of both editions' settings: who is signed in above the entries, and the way out below them. */
export const SettingsPage = observer(({ enterpriseName, children }: Props) => {
  // `settings` comes from the edition's stores, while `loginStore` comes from the store context.
  const { settings } = useStores()
  const { loginStore } = useStore()
  // Serves both cancel and dismiss, so the flag goes back to false either way and the next tap on
  // the row can open the dialog again.
  const stay = () => settings.setLogout(false)
  return (
    <View style={styles.page}>
      <SettingsHeader enterpriseName={enterpriseName} />
      <ScrollView contentContainerStyle={styles.entries}>
        {children}
        <SettingRow tx="setting.logOut" onPress={() => settings.setLogout(true)} />
      </ScrollView>
      <ConfirmDialog
        isVisible={settings.isLogout}
        title={translate('alert.alert')}
        message={translate('setting.messageLogout')}
        cancelText={translate('stepOne.cancel')}
        confirmText={translate('setting.logOut')}
        onCancel={stay}
        onDismiss={stay}
        onConfirm={() => settings.logOut()}
        testID="log-out"
      />
      <ModalSelectVersionComponent
        isShowModalSelectVersion={loginStore.isShowModalSelectVersion}
        changeModalSelectVersion={loginStore.setIsShowModalSelectVersion}
        isSelectAgainVersion
      />
      {settings.isLoading && <LoadingView />}
    </View>
  )
})

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColors.color_F7F8FA },
  // The last entry can be scrolled above the floating tab bar.
  entries: { gap: 8, padding: 16, paddingBottom: verticalScale(100) },
})
