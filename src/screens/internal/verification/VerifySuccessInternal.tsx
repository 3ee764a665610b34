/*
 * Shows that the proof was accepted and leads on to the profile.
 */
import { useNavigation } from '@react-navigation/native'
import { RouterName } from '@/core/constants'
import { useStore } from '@/core/storeContext'
import { ProofAccepted } from '@/screens/verification/VerifySuccess'

/** In the internal edition the profile is seen over the settings. */
export const VerifySuccessInternal = () => {
  const { mainContractStoreInternal: home } = useStore()
  const navigation = useNavigation()
  // The flag lives in the home store, so it outlasts this screen. The reset then leaves `contract`
  // as the only route, so going back does not return to the verification.
  const showProfile = () => {
    home.setIsShowBottomSheetInformation(true)
    navigation.reset({ index: 0, routes: [{ name: 'contract', params: { screen: RouterName.COMMON_CONFIGURATION } }] })
  }
  return <ProofAccepted onShowProfile={showProfile} />
}
