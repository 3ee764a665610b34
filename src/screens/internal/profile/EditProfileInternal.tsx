import { ProfileFilesInternal } from '@/screens/internal/profile/ProfileFilesInternal'
import { ProfileEditor } from '@/screens/profile/EditProfile'
import { ProfileSummary } from '@/screens/profile/ProfileSteps'

const Summary = () => (
  <>
    <ProfileSummary />
    <ProfileFilesInternal />
  </>
)

/** The editor of the internal edition shows the papers of the profile as well before it leads on. */
export const EditProfileInternal = () => <ProfileEditor Summary={Summary} />
