import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { ConfirmDialog } from '@/components/dialogs/ConfirmDialog'
import { LoadingView } from '@/components/dialogs/Loading'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { useStore } from '@/core/storeContext'
import { SettingRow } from '@/screens/settings/SettingRow'
import { SettingsHeader } from '@/screens/settings/SettingsHeader'
import { ModalSelectVersionComponent } from '@/screens/signIn/ModalSelectVersionComponent'

/** The frame of both editions' settings: who is signed in above the entries, and the way out below them. */
export const SettingsPage = observer(({ children }: { children: ReactNode }) => {
  const { settingScreenStore: settings, loginStore } = useStore()
  const stay = () => settings.setLogout(false)
  return (
    <View style={styles.page}>
      <SettingsHeader />
      <ScrollView contentContainerStyle={styles.entries}>
        {loginStore.scopeTypes.length > 1 && loginStore.isLoginSSo !== 2 && (
          <SettingRow tx="setting.settingVersionDefault" onPress={() => loginStore.setIsShowModalSelectVersion(true)} />
        )}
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
      {(settings.isLoading || loginStore.loading) && <LoadingView />}
    </View>
  )
})

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColors.color_F7F8FA },
  entries: { gap: 8, padding: 16 },
})
