import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { RetryView } from '@/components/basics/RetryView'
import { LoadingView } from '@/components/dialogs/Loading'
import { ButtonBar } from '@/components/layout/ButtonBar'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { AppColors } from '@/core/constants'
import { useEdition } from '@/core/edition'
import { translate } from '@/core/i18n'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { AttachedFiles } from '@/screens/customers/CustomerFiles'
import { ProfileFacts } from '@/screens/profile/ProfileFacts'

/** The profile of the signed-in user's enterprise, or of the person themselves. */
export const DetailProfile = observer(() => {
  const { profile } = useEdition().stores(useStore())
  const navigation = useNavigation()
  useEffect(() => {
    void profile.comp()
  }, [profile])
  const openFile = (index: number) => {
    void profile.viewFile(index)
    navigation.navigate('ViewFileCustomer')
  }

  return (
    <View style={styles.screen}>
      <CommonAppbar title={translate('editInformationCustomer.VerifyTheSubject')} onBackPress={navigation.goBack} />
      {profile.error && <RetryView message={profile.error} onRetry={() => void profile.comp()} />}
      {profile.shown && (
        <>
          <ScrollView style={styles.fill} contentContainerStyle={styles.content}>
            <ProfileFacts form={profile.shown} />
            <AttachedFiles files={profile.attachments} onOpen={openFile} />
          </ScrollView>
          <ButtonBar>
            <OutlinedButton label={translate('common.back')} onPressed={navigation.goBack} />
            <FilledButton
              label={translate('editInformationCustomer.updateCustomerProfile')}
              onPressed={() => navigation.navigate('EditProfile')}
              testID="edit-profile"
            />
          </ButtonBar>
        </>
      )}
      {profile.isShowLoading && <LoadingView />}
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.color_F4F4F4 },
  fill: { flex: 1 },
  content: { padding: horizontalScale(16), gap: verticalScale(10) },
})
