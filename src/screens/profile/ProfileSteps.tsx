/*
 * Holds the contents of the profile wizard's steps: the subject, the contact and bank details, and
 * the summary. They read the same profile store through useProfile and name the form field that
 * each input stands for, so no step needs props. Whether the holder is a person decides the label
 * of the name, the extra fields and whether a representative is asked for.
 */
import { observer } from 'mobx-react-lite'
import { PickField } from '@/components/forms/PickField'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { ContactFields, RepresentativeSection } from '@/screens/customers/CustomerSteps'
import { FormChoice, FormDay, FormSection, FormSex, FormText } from '@/screens/customers/formFields'
import { ProfileFacts } from '@/screens/profile/ProfileFacts'

/**
 * A hook, so it may only be called while a component renders. The callers are observers, which
 * makes them render again when the store values they read change.
 */
const useProfile = () => useStores().profile

/** Who the user's enterprise is, or the person themselves. */
export const ProfileSubjectStep = observer(() => {
  const form = useProfile()
  const { isPersonal } = form
  // The kind of holder can't be chosen in this step, so a problem with it gets a field of its own
  // that appears only while the problem lasts. Otherwise the user would not see what is wrong.
  const kindProblem = form.problems.customerType
  return (
    <>
      <FormSection tx="editInformationCustomer.VerifyTheSubject">
        {!!kindProblem && (
          <PickField label={translate('listCustomerMenu.customerType')} error errorMessage={translate(kindProblem)} />
        )}
        <FormText
          field="name"
          tx={isPersonal ? 'verifyRepresenInfo.allName' : 'editInformationCustomer.enterprisedName'}
          asterisk
          maxLength={200}
        />
        {isPersonal && (
          <>
            <FormSex field="sex" />
            <FormDay field="birthday" tx="listCustomerMenu.dateOfBirth" />
          </>
        )}
        <FormChoice
          field="certificateId"
          tx="listCustomerMenu.kindOfPaper"
          asterisk
          title="addCustomer.selectKindOfPaper"
          options={form.papers}
        />
        <FormText field="certificateNo" tx="listCustomerMenu.legalPaperNumber" asterisk maxLength={20} />
        <FormDay field="issuedDate" tx="listCustomerMenu.dateRange" asterisk />
        <FormText field="issuedAt" tx="listCustomerMenu.issuedBy" asterisk maxLength={50} />
        {form.showsTaxCode && <FormText field="taxCode" tx="addCustomer.taxCode" maxLength={20} />}
      </FormSection>
      {!isPersonal && <RepresentativeSection />}
    </>
  )
})

/**
 * A number pad doesn't keep pasted text out, so clean also strips what isn't a digit: "12-34 a5"
 * becomes "12345". The contact step passes undefined instead when the bank is typed, which leaves
 * letters alone.
 */
const DIGITS_ONLY = { keyboardType: 'number-pad', clean: (text: string) => text.replace(/\D/g, '') } as const

/** How they are reached and paid. Other banks than those of the list may number accounts with letters. */
export const ProfileContactStep = observer(() => (
  <ContactFields account={useProfile().isBankTyped ? undefined : DIGITS_ONLY} />
))

/** What the verification is going to change. */
export const ProfileSummary = observer(() => <ProfileFacts form={useProfile().form} />)
