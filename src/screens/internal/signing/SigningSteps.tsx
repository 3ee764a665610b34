/*
 * Runs one signature as a small state machine on a single route. The opening decides the first
 * step, the method step leads on to the placement, and the placement can lead back to the method.
 * The stores hold what has to outlive a step, such as the default certificate flag, while the step
 * itself is local.
 */
import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { type ComponentProps, useState } from 'react'
import { useStore } from '@/core/storeContext'
import { EmptyStep } from '@/screens/internal/signing/EmptyStep'
import { useOpening } from '@/screens/internal/signing/useOpening'
import { MethodStep } from '@/screens/signing/MethodStep'
import { Placement } from '@/screens/signing/Placement'
import { useEndOfSigning } from '@/screens/signing/useEndOfSigning'

type Props = Pick<ComponentProps<typeof Placement>, 'title' | 'isApproval' | 'hasPicture' | 'Boxes' | 'actions'> &
  Pick<Parameters<typeof useOpening>[0], 'kinds' | 'takesDefault' | 'onOtherKinds'>

/** A signature of the internal edition on one route: the method and the look, then its place on the document. */
export const SigningSteps = observer(({ kinds, takesDefault, onOtherKinds, ...props }: Props) => {
  const { title, isApproval = false, hasPicture } = props
  const { stepOneStoreInternal: stepOne, viewFileStoreInternal: viewFile } = useStore()
  const navigation = useNavigation()
  // Undefined until the opening has answered, which shows the empty step.
  const [step, setStep] = useState<'method' | 'placement'>()
  useEndOfSigning()

  useOpening({
    isApproval,
    kinds,
    takesDefault,
    // With a default certificate the choice of method is skipped and the placement comes first.
    onOpen: (isByDefault) => setStep(isByDefault ? 'placement' : 'method'),
    onOtherKinds,
  })

  /** What the last step has begun ends with it, but the boxes stay where they are. */
  const chooseMethod = () => {
    viewFile.resetOTPSigningStates()
    // The flag is cleared before the step changes. Otherwise the placement would still count the
    // certificate as default and offer no way back to the method.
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
  return <EmptyStep title={title} />
})
