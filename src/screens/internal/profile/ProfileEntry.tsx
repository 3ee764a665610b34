import { observer } from 'mobx-react-lite'
import { Sheet } from '@/components/dialogs/Sheet'
import { translate } from '@/core/i18n'
import { useStore } from '@/core/storeContext'
import { ProfileContent, ProfileButtons } from '@/screens/profile/ProfileContent'
import { SettingRow } from '@/screens/settings/SettingRow'

const TITLE = 'enterpriseInformationManagement.enterpriseInformationManagementInternal'

/** The entry of the settings that shows the profile of the user's enterprise over them. */
export const ProfileEntry = observer(() => {
  const { mainContractStoreInternal: home } = useStore()
  const close = () => home.setIsShowBottomSheetInformation(false)
  return (
    <>
      {home.maySeeProfile && <SettingRow tx={TITLE} onPress={() => home.setIsShowBottomSheetInformation(true)} />}
      <Sheet isVisible={home.isShowBottomSheetInformation} title={translate(TITLE)} onClose={close} testID="profile">
        <ProfileContent
          personTx="listCustomerMenu.customerInformation"
          hidesNoFiles
          buttons={<ProfileButtons onBack={close} />}
        />
      </Sheet>
    </>
  )
})
