import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { busy } from '@/core/dialogs'
import { useEdition, useStores } from '@/core/edition'
import { useEffectEvent } from '@/platform/useEffectEvent'
import { IdentityFrame } from '@/screens/signing/IdentityFrame'
import { useOnePress } from '@/screens/signing/useOnePress'
import { useReturnToContract } from '@/screens/signing/useReturnToContract'
import { useSystemSignature } from '@/screens/signing/useSystemSignature'

/** Signs with photographs of the signer's face and identity paper. */
export const SignEkyc = observer(() => {
  const { text } = useEdition()
  const { signEkyc, viewFile } = useStores()
  const navigation = useNavigation()
  const signature = useSystemSignature()

  const returnToContract = useEffectEvent(useReturnToContract())
  useEffect(() => {
    if (!viewFile.handleSignatureViewFile) return
    viewFile.set({ handleSignatureViewFile: false })
    returnToContract()
  }, [viewFile, viewFile.handleSignatureViewFile])

  const signNow = async () => {
    await signature.capture()
    await signEkyc.handleSignature()
  }
  const sign = useOnePress(() => busy(signNow, text('stepThree.signRequired')), 'Signature by photographs')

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
