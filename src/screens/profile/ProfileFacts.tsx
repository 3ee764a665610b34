import { observer } from 'mobx-react-lite'
import { Facts } from '@/components/layout/Facts'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { profileSections, WORDINGS } from '@/screens/profile/profileSections'
import type { CustomerForm } from '@/stores/customers/form'
import { isPersonal } from '@/stores/customers/pictures'

type Props = {
  form: CustomerForm
  wording?: keyof typeof WORDINGS
  /** Key of the first title when the profile is that of a person, where it isn't the usual one. */
  personTx?: string
}

/** What a profile says, section by section. */
export const ProfileFacts = observer(({ form, wording = 'profile', personTx }: Props) => {
  const { profile, addresses } = useStores()
  const { provinces, districts, wards } = addresses
  const { dataAllCertificate: papers, dataAllRepresentativeCertificate: personalPapers } = profile
  const catalogues = { papers, personalPapers, provinces, districts, wards }
  const sections = profileSections(WORDINGS[wording], form, profile.dataProfile, catalogues, translate)
  if (personTx && isPersonal(form.customerType)) sections[0].title = personTx
  return sections.map((section, at) => (
    <Facts key={section.title} {...section} openAtStart={wording === 'profile' && !at} />
  ))
})
