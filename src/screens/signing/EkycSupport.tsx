import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { MessageDialog } from '@/components/dialogs/MessageDialog'
import { SIGNING_METHOD } from '@/core/constants'
import { busy } from '@/core/dialogs'
import { useEdition, useStores } from '@/core/edition'
import { showToastSuccess } from '@/core/toasts'
import { IdentityFrame } from '@/screens/signing/IdentityFrame'
import { ModalNotificationEkycSupport } from '@/screens/signing/ModalNotificationEkycSupport'
import { SigningDialogs } from '@/screens/signing/SigningDialogs'
import { useOnePress } from '@/screens/signing/useOnePress'
import { useSystemSignature } from '@/screens/signing/useSystemSignature'
import type { Verdict } from '@/stores/signing/EkycSupportStore'
import { chooseMethodAgain, leaveSigning, returnToContract } from '@/stores/signing/leaving'

/** Checks who the signer is, then signs with their picture or goes on to the one-time password. */
export const EkycSupport = observer(() => {
  const { text } = useEdition()
  const siblings = useStores()
  const { ekycSupport, stepOne } = siblings
  const navigation = useNavigation()
  const signature = useSystemSignature()
  const [refusal, setRefusal] = useState<Verdict>()
  const isSignedHere = stepOne.dataSign.typeCertificate === SIGNING_METHOD.NO_IMAGE

  const check = async (isHere: () => boolean) => {
    if (!isSignedHere) return ekycSupport.handleVerifyEKYC()
    await signature.capture()
    return isHere() ? ekycSupport.handleSignature() : undefined
  }
  const goOn = useOnePress(async (isHere) => {
    const verdict = await busy(() => check(isHere))
    if (!isHere()) return
    if (verdict !== 'verified') return setRefusal(verdict)
    if (isSignedHere) return
    showToastSuccess(text('alert.verifySuccessful'))
    navigation.navigate('StepFour')
  }, 'Identity check')

  const hasNoneLeft = stepOne.hasNoIdentityCheckLeft && !ekycSupport.isVerified
  return (
    <>
      <IdentityFrame
        step={ekycSupport}
        camera="CameraSign"
        titles={{ card: 'stepFour.verifyCmnd', passport: 'stepFour.verifyHC' }}
        background={signature.hiddenCopy}
        buttons={
          <>
            <OutlinedButton label={text('stepThree.cancel')} onPressed={leaveSigning} testID="stepThree.cancel" />
            <FilledButton
              label={text(isSignedHere ? 'stepThree.sign' : 'pickPhotoVerify.verification')}
              isEnabled={ekycSupport.isVerified || !ekycSupport.isValidateBtn}
              onPressed={goOn}
              testID="verify"
            />
          </>
        }
      />
      <SigningDialogs />
      <ModalNotificationEkycSupport
        isVisible={!!refusal && !hasNoneLeft}
        isAboutPhotos={refusal === 'poorPhotos'}
        onVerifyAgain={() => {
          setRefusal(undefined)
          ekycSupport.clearPhotos()
        }}
        onCancel={() => returnToContract(siblings)}
        onDismiss={() => setRefusal(undefined)}
      />
      <MessageDialog
        isVisible={hasNoneLeft}
        title={text('alert.alert')}
        message={[refusal && `${text('viewFile.verifyFailed')}.`, text('stepOne.amountEkyc')].filter(Boolean).join(' ')}
        buttonText={text('contractResult.close')}
        onClose={chooseMethodAgain}
        onDismiss={chooseMethodAgain}
      />
    </>
  )
})
