import { useNavigation, useRoute } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { RetryView } from '@/components/basics/RetryView'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'

/** Stands at a route whose function this version of the app lacks: says so, and leads back. A tab names its `title`. */
export const PlainScreen = () => {
  const navigation = useNavigation()
  const { title } = (useRoute().params ?? {}) as { title?: string }
  return (
    <View style={styles.screen}>
      <CommonAppbar
        title={translate(title ?? 'alert.alert')}
        isShowLeading={!title && navigation.canGoBack()}
        onBackPress={navigation.goBack}
      />
      <RetryView messageTx="common.notInThisVersion" />
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: AppColors.BACKGROUND } })
