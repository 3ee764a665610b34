/*
 * Puts an app bar above the shared profile content and gives that content its papers and its
 * buttons, with the navigator's own goBack as the way back.
 */
import { useNavigation } from '@react-navigation/native'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { translate } from '@/core/i18n'
import { ProfileButtons, ProfileContent } from '@/screens/profile/ProfileContent'
import { ProfileFiles } from '@/screens/profile/ProfileFiles'

/** The profile of the signed-in user's enterprise, or of the person themselves. */
export const DetailProfile = () => {
  const { goBack } = useNavigation()
  return (
    <>
      <CommonAppbar title={translate('editInformationCustomer.VerifyTheSubject')} />
      <ProfileContent files={<ProfileFiles />} buttons={<ProfileButtons onBack={goBack} />} />
    </>
  )
}
