import { observer } from 'mobx-react-lite'
import { Facts } from '@/components/layout/Facts'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { profileSections, WORDINGS } from '@/screens/profile/profileSections'
import type { CustomerForm } from '@/stores/contract/customers/form'

type Props = { form: CustomerForm; wording?: keyof typeof WORDINGS }

/** What a profile says, section by section. */
export const ProfileFacts = observer(({ form, wording = 'profile' }: Props) => {
  const { profile, addresses } = useStores()
  const { provinces, districts, wards } = addresses
  const { dataAllCertificate: papers, dataAllRepresentativeCertificate: personalPapers } = profile
  const catalogues = { papers, personalPapers, provinces, districts, wards }
  return profileSections(WORDINGS[wording], form, profile.dataProfile, catalogues, translate).map((section, at) => (
    <Facts key={section.title} {...section} openAtStart={wording === 'profile' && !at} />
  ))
})
