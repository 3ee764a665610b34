/*
 * Shows the user's profile before verification and leads to one of two ways of proving identity,
 * to the editing of the profile, or out to the login. The cross and the back key share one
 * question before leaving. The verify button opens a choice of method when the profile allows
 * both, and otherwise goes straight to the certificate.
 */
import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { useQuestion } from '@/components/dialogs/useQuestion'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { CrossButton } from '@/components/layout/CrossButton'
import { useEdition, useStores } from '@/core/edition'
import { replace } from '@/core/navigationRef'
import { Pictures } from '@/core/pictures'
import { useBackKey } from '@/platform/backKey'
import { ProfileContent } from '@/screens/profile/ProfileContent'
import { ProfileFiles } from '@/screens/profile/ProfileFiles'
import { ModalVerticalButton } from '@/screens/verification/ModalVerticalButton'

/**
 * Who has not proved their identity yet checks what the service knows of them, and starts. There is no other way on,
 * and the way back is the sign-out.
 */
export const VerifySubject = observer(() => {
  const { text } = useEdition()
  const { profile, verifySubject } = useStores()
  const navigation = useNavigation()
  // Set to true only when `profile.canUseEkyc` holds; without it there is nothing to choose, and
  // `VerifyCTS` opens directly.
  const [isChoosing, setChoosing] = useState(false)
  // `ask` only fills the question: `question` has to be rendered below for it to be seen.
  const { ask, question } = useQuestion()

  // Leaves nothing by itself: the login replaces this screen only after the user confirms, and a
  // cancelled question changes nothing.
  const leave = () => {
    ask({
      title: text('verifySubject.notification'),
      message: text('verifySubject.titleNotify'),
      cancelText: text('verifySubject.cancel'),
      confirmText: text('verifySubject.confirm'),
      onConfirm: () => replace('login'),
      testID: 'sign-out',
    })
    // Marks the press of the back key as dealt with, following React Native's `BackHandler`, so
    // the default way back does not run while the question is open. The cross ignores the value.
    return true
  }
  useBackKey(leave)

  // The common end of both paths, the dialog and the direct one. The type admits only the two
  // routes that have a wizard here.
  const verify = (route: 'VerifyEKYC' | 'VerifyCTS') => {
    // This screen stays mounted under the one that opens, so a choice left open would still be
    // there when the user comes back.
    setChoosing(false)
    // Comes before the navigation, so the store has been started by the time the first step
    // renders.
    verifySubject.start(null)
    navigation.navigate(route)
  }

  return (
    <>
      <CommonAppbar
        title={text('verifySubject.verifySubject')}
        isShowLeading={false}
        action={<CrossButton onPress={leave} />}
      />
      <ProfileContent
        noteTx="verifySubject.titleVerify"
        wording="verification"
        files={<ProfileFiles emptyTx="attachment.noAttachments" />}
        buttons={
          <>
            <OutlinedButton
              label={text('editInformationCustomer.updateCustomerProfile')}
              icon={Pictures.editProfile}
              onPressed={() => navigation.navigate('EditProfile')}
              testID="edit-profile"
            />
            <FilledButton
              label={text('verifySubject.verifySubjectButton')}
              icon={Pictures.persional}
              onPressed={() => (profile.canUseEkyc ? setChoosing(true) : verify('VerifyCTS'))}
              testID="verify"
            />
          </>
        }
      />
      {isChoosing && (
        <ModalVerticalButton
          title={text('verifySubject.chooseMethod')}
          message={text('verifySubject.pleaseChooseMethod')}
          upper={{
            label: text('verifySubject.performEkyc'),
            onPressed: () => verify('VerifyEKYC'),
            testID: 'verify-ekyc',
          }}
          lower={{
            label: text('verifySubject.performCTS'),
            onPressed: () => verify('VerifyCTS'),
            testID: 'verify-certificate',
          }}
          onClose={() => setChoosing(false)}
        />
      )}
      {question}
    </>
  )
})
