/*
 * Puts the back and sign buttons on the identity frame and runs the signing. A press captures the
 * system's signature first and then hands over to the signEkyc store, which also serves the frame
 * as its step.
 */
import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { busy } from '@/core/dialogs'
import { useEdition, useStores } from '@/core/edition'
import { IdentityFrame } from '@/screens/signing/IdentityFrame'
import { useOnePress } from '@/screens/signing/useOnePress'
import { useSystemSignature } from '@/screens/signing/useSystemSignature'

/** Signs with photographs of the signer's face and identity paper. */
export const SignEkyc = observer(() => {
  const { text } = useEdition()
  const { signEkyc } = useStores()
  const navigation = useNavigation()
  const signature = useSystemSignature()

  const sign = useOnePress(async (isHere) => {
    // The capture takes time, so isHere is asked after it: if the user has left by then,
    // handleSignature is not called.
    const signNow = async () => {
      await signature.capture()
      if (isHere()) await signEkyc.handleSignature()
    }
    await busy(signNow, text('stepThree.signRequired'))
  }, 'Signature by photographs')

  // The sign button is enabled while isValidateBtn is false, so a true value holds the user back.
  return (
    <IdentityFrame
      step={signEkyc}
      camera="Camera"
      titles={{ card: 'stepFour.signCmnd', passport: 'stepFour.signHC' }}
      background={signature.hiddenCopy}
      buttons={
        <>
          <OutlinedButton label={text('stepFour.back')} onPressed={navigation.goBack} testID="stepFour.back" />
          <FilledButton
            label={text('stepThree.sign')}
            isEnabled={!signEkyc.isValidateBtn}
            onPressed={sign}
            testID="stepThree.sign"
          />
        </>
      }
    />
  )
})
