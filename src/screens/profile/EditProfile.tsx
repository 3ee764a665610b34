/*
 * Edits the user's own profile in a wizard of two form steps and a summary, which ends in a choice
 * of verification. Mounting starts the edit in the profile store and unmounting drops the changes,
 * so the store holds the form while the wizard only moves between steps. The summary comes in as a
 * component, which lets the same editor end differently.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useCallback, useEffect, type ComponentType } from 'react'
import { FilledButton } from '@/components/basics/buttonKit'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { FormOwner } from '@/screens/customers/formFields'
import { SubjectWizard } from '@/screens/customers/SubjectWizard'
import { ProfileContactStep, ProfileSubjectStep, ProfileSummary } from '@/screens/profile/ProfileSteps'

/**
 * The steps that don't depend on props. The summary is appended while rendering, because it is
 * handed in by the caller.
 */
const STEPS = [
  { tx: 'editInformationCustomer.VerifyTheSubjectStepOne', Step: ProfileSubjectStep },
  {
    tx: 'addCustomer.contactInformation',
    Step: ProfileContactStep,
    nextTx: 'editInformationCustomer.ConfirmInformationStepTwo',
  },
]

type Props = {
  /** The last step: what the verification is going to change. */
  Summary: ComponentType
}

/** The user's own profile is edited, and changed by the verification that this leads to. */
export const ProfileEditor = observer(({ Summary }: Props) => {
  const { profile } = useStores()
  const navigation = useNavigation()
  // dropChanges is returned by reference as the cleanup, so React calls it without a receiver when
  // the screen unmounts or the store is replaced.
  useEffect(() => {
    void profile.initEditProfile()
    return profile.dropChanges
  }, [profile])
  // Who comes back from a verification starts over, with what was filled in.
  useFocusEffect(useCallback(() => profile.setCurrentPosition(0), [profile]))

  // getFileProvision is called before navigating, so it has been started by the time the
  // verification screen opens. The route name is all that differs between the two buttons.
  const verify = (route: 'VerifyCTS' | 'VerifyEKYC') => {
    profile.getFileProvision()
    navigation.navigate(route)
  }
  // Signing with a certificate is offered in any case, eKYC only while the store allows it.
  return (
    <FormOwner.Provider value="profile">
      <SubjectWizard
        title={translate('editInformationCustomer.editInformation')}
        steps={[...STEPS, { tx: 'editInformationCustomer.ConfirmInformation', Step: Summary }]}
        keepsButtons
        lastButtons={
          <>
            <FilledButton
              label={translate('editInformationCustomer.Sign')}
              onPressed={() => verify('VerifyCTS')}
              testID="verify-certificate"
            />
            {profile.canUseEkyc && (
              <FilledButton
                label={translate('verifySubject.performEkyc')}
                onPressed={() => verify('VerifyEKYC')}
                testID="verify-ekyc"
              />
            )}
          </>
        }
        onRetry={() => void profile.initEditProfile()}
        onLeave={navigation.goBack}
      />
    </FormOwner.Provider>
  )
})

export const EditProfile = () => <ProfileEditor Summary={ProfileSummary} />
