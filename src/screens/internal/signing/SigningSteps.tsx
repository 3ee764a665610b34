import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { type ComponentProps, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { tellFailure } from '@/core/api/answers'
import { AppColors } from '@/core/constants'
import { busy } from '@/core/dialogs'
import { useStore } from '@/core/storeContext'
import { useEffectEvent } from '@/platform/useEffectEvent'
import { MethodStep } from '@/screens/signing/MethodStep'
import { Placement } from '@/screens/signing/Placement'
import { useEndOfSigning } from '@/screens/signing/useEndOfSigning'

type Props = Pick<ComponentProps<typeof Placement>, 'title' | 'isApproval' | 'hasPicture' | 'Boxes' | 'actions'> & {
  /** The kinds of methods to choose from. */
  kinds: readonly number[]
  /** A default certificate of these kinds signs without that choice. */
  defaultKinds: readonly number[]
}

/** A signature of the internal edition on one route: the method and the look, then its place on the document. */
export const SigningSteps = observer(({ kinds, defaultKinds, ...props }: Props) => {
  const { title, isApproval = false, hasPicture } = props
  const {
    detailContractStoreInternal: detail,
    stepOneStoreInternal: stepOne,
    viewFileStoreInternal: viewFile,
  } = useStore()
  const { id: documentId } = detail.contractInfo
  const navigation = useNavigation()
  const [step, setStep] = useState<'method' | 'placement'>()
  useEndOfSigning()

  const open = useEffectEvent(async () => {
    stepOne.setIsApproveContract(isApproval)
    const method = await busy(() => stepOne.getInfomationSign(true, documentId)).catch((error) => {
      void tellFailure(error, 'Signing methods')
      return null
    })
    const signs = !!method && defaultKinds.includes(method.typeCertificate)
    if (!signs) stepOne.setCertificateDefault(false)
    setStep(signs ? 'placement' : 'method')
  })
  useEffect(() => {
    void open()
  }, [documentId])

  /** What the last step has begun ends with it, but the boxes stay where they are. */
  const chooseMethod = () => {
    viewFile.resetOTPSigningStates()
    stepOne.setCertificateDefault(false)
    setStep('method')
  }

  if (step === 'method') {
    return (
      <MethodStep
        title={title}
        isApproval={isApproval}
        kinds={kinds}
        hasLook={hasPicture}
        onNext={() => setStep('placement')}
      />
    )
  }
  if (step === 'placement') {
    return (
      <Placement
        {...props}
        isDefaultCertificate={stepOne.isCertificateDefault}
        onBack={stepOne.isCertificateDefault ? undefined : chooseMethod}
        onLeave={navigation.goBack}
        onChooseMethod={chooseMethod}
      />
    )
  }
  return (
    <View style={styles.screen}>
      <CommonAppbar title={title} />
    </View>
  )
})

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: AppColors.BACKGROUND } })
