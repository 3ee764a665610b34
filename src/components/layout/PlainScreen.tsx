import { useNavigation, useRoute } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/basics/buttonKit'
import { RetryView } from '@/components/basics/RetryView'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { replace } from '@/core/navigationRef'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { useBackKey } from '@/platform/backKey'
import { firstDuty } from '@/stores/shared/firstDuty'

/**
 * Stands at a route whose function this version of the app lacks: says so, and leads back. A user who has to do this
 * before anything else can only sign out.
 */
export const PlainScreen = observer(() => {
  const { loginStore } = useStore()
  const navigation = useNavigation()
  const { title } = (useRoute().params ?? {}) as { title?: string }
  const isDuty = firstDuty(loginStore) === 'identity'
  useBackKey(() => isDuty)
  return (
    <View style={styles.screen}>
      <CommonAppbar
        title={translate(title ?? (isDuty ? 'verifySubject.verifySubject' : 'alert.alert'))}
        isShowLeading={!title && !isDuty && navigation.canGoBack()}
        onBackPress={navigation.goBack}
      />
      <RetryView messageTx="common.notInThisVersion" />
      {isDuty && (
        <View style={styles.button}>
          <FilledButton label={translate('setting.logOut')} onPressed={() => replace('login')} testID="sign-out" />
        </View>
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.BACKGROUND },
  button: { flexDirection: 'row', padding: horizontalScale(16), paddingBottom: verticalScale(24) },
})
