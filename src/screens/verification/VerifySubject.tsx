import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { useQuestion } from '@/components/dialogs/useQuestion'
import { CrossButton } from '@/components/layout/CrossButton'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { replace } from '@/core/navigationRef'
import { Pictures } from '@/core/pictures'
import { useBackKey } from '@/platform/backKey'
import { ProfilePage } from '@/screens/profile/ProfilePage'
import { ModalVerticalButton } from '@/screens/verification/ModalVerticalButton'

/**
 * Who has not proved their identity yet checks what the service knows of them, and starts. There is no other way on, and
 * the way back is the sign-out.
 */
export const VerifySubject = observer(() => {
  const { profile, verifySubject } = useStores()
  const navigation = useNavigation()
  const [isChoosing, setChoosing] = useState(false)
  const { ask, question } = useQuestion()

  const leave = () => {
    ask({
      title: translate('verifySubject.notification'),
      message: translate('verifySubject.titleNotify'),
      cancelText: translate('verifySubject.cancel'),
      confirmText: translate('verifySubject.confirm'),
      onConfirm: () => replace('login'),
      testID: 'sign-out',
    })
    return true
  }
  useBackKey(leave)

  const verify = (route: 'VerifyEKYC' | 'VerifyCTS') => {
    setChoosing(false)
    verifySubject.start(null)
    navigation.navigate(route)
  }

  return (
    <>
      <ProfilePage
        title={translate('verifySubject.verifySubject')}
        isShowLeading={false}
        action={<CrossButton onPress={leave} />}
        noteTx="verifySubject.titleVerify"
        wording="verification"
        buttons={
          <>
            <OutlinedButton
              label={translate('editInformationCustomer.updateCustomerProfile')}
              icon={Pictures.editProfile}
              onPressed={() => navigation.navigate('EditProfile')}
              testID="edit-profile"
            />
            <FilledButton
              label={translate('verifySubject.verifySubjectButton')}
              icon={Pictures.persional}
              onPressed={() => (profile.canUseEkyc ? setChoosing(true) : verify('VerifyCTS'))}
              testID="verify"
            />
          </>
        }
      />
      {isChoosing && (
        <ModalVerticalButton
          title={translate('verifySubject.chooseMethod')}
          message={translate('verifySubject.pleaseChooseMethod')}
          upper={{
            label: translate('verifySubject.performEkyc'),
            onPressed: () => verify('VerifyEKYC'),
            testID: 'verify-ekyc',
          }}
          lower={{
            label: translate('verifySubject.performCTS'),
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
