/*
 * Pairs a settings row with the sheet it opens. Whether the sheet is open is kept in the home
 * store rather than here, so the row, the sheet's close button and the back button of the profile
 * all work on the same flag.
 */
import { observer } from 'mobx-react-lite'
import { Sheet } from '@/components/dialogs/Sheet'
import { translate } from '@/core/i18n'
import { useStore } from '@/core/storeContext'
import { ProfileFilesInternal } from '@/screens/internal/profile/ProfileFilesInternal'
import { ProfileContent, ProfileButtons } from '@/screens/profile/ProfileContent'
import { SettingRow } from '@/screens/settings/SettingRow'
import { configurationAccess } from '@/stores/internal/settings/access'

const TITLE = 'enterpriseInformationManagement.enterpriseInformationManagementInternal'

/** The entry of the settings that shows the profile of the user's enterprise over them. */
export const ProfileEntry = observer(() => {
  // Attachments are read while rendering, so the observer draws the files once the profile has
  // some. With none, the content is handed false in place of a list.
  const { mainContractStoreInternal: home, editProfileStoreInternal: profile, loginStore } = useStore()
  const close = () => home.setIsShowBottomSheetInformation(false)
  return (
    <>
      {configurationAccess(loginStore).enterprise && (
        <SettingRow tx={TITLE} onPress={() => home.setIsShowBottomSheetInformation(true)} />
      )}
      <Sheet isVisible={home.isShowBottomSheetInformation} title={translate(TITLE)} onClose={close} testID="profile">
        <ProfileContent
          personTx="listCustomerMenu.customerInformation"
          files={profile.attachments.length > 0 && <ProfileFilesInternal />}
          buttons={<ProfileButtons onBack={close} />}
        />
      </Sheet>
    </>
  )
})
