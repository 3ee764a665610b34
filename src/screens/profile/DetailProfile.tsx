import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { translate } from '@/core/i18n'
import { ProfilePage } from '@/screens/profile/ProfilePage'

/** The profile of the signed-in user's enterprise, or of the person themselves. */
export const DetailProfile = observer(() => {
  const navigation = useNavigation()
  return (
    <ProfilePage
      title={translate('editInformationCustomer.VerifyTheSubject')}
      onBackPress={navigation.goBack}
      buttons={
        <>
          <OutlinedButton label={translate('common.back')} onPressed={navigation.goBack} />
          <FilledButton
            label={translate('editInformationCustomer.updateCustomerProfile')}
            onPressed={() => navigation.navigate('EditProfile')}
            testID="edit-profile"
          />
        </>
      }
    />
  )
})
