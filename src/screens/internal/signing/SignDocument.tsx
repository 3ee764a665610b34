/*
 * Chooses between signing one document and signing a batch, by the route's parameters. One
 * document goes through the shared signing steps with three kinds of method, and a batch asks for
 * the method alone and signs from there. In both cases the kinds offered limit what the opening
 * looks for.
 */
import { useRoute } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { type RouteOf, type RouterName, SIGNING_METHOD } from '@/core/constants'
import { translate } from '@/core/i18n'
import { replace } from '@/core/navigationRef'
import { useStore } from '@/core/storeContext'
import { EmptyStep } from '@/screens/internal/signing/EmptyStep'
import { SigningSteps } from '@/screens/internal/signing/SigningSteps'
import { useOpening } from '@/screens/internal/signing/useOpening'
import { MethodStep } from '@/screens/signing/MethodStep'
import { useEndOfSigning } from '@/screens/signing/useEndOfSigning'

const { HSM, SIM_CA, CLOUD_CA } = SIGNING_METHOD
const KINDS = [HSM, SIM_CA, CLOUD_CA]
/**
 * Kept outside the components, like the list above, so that the arrays stay the same from render
 * to render.
 */
const KINDS_OF_BATCHES = [CLOUD_CA]

/** Signs, approves, initials or stamps the open document, or signs many at once. */
export const SignDocument = observer(() => {
  const { params } = useRoute<RouteOf<typeof RouterName.SIGN_DOCUMENT>>()
  const { isApproveDocument, hasCheckDefaultCertificate, signBatch } = params
  const { viewFileStoreInternal: viewFile } = useStore()
  // The batch is a component of its own because it runs other hooks, which couldn't be called
  // conditionally here.
  if (signBatch) return <SignBatch />
  return (
    <SigningSteps
      title={translate(viewFile.isStamping ? 'signDocument.marker' : 'signDocument.title')}
      isApproval={isApproveDocument}
      kinds={KINDS}
      takesDefault={hasCheckDefaultCertificate}
      onOtherKinds={() => replace('StepOne', { isApproveDocument })}
    />
  )
})

/** One certificate and one approval are enough for all documents, and nothing is placed. */
const SignBatch = observer(() => {
  const { stepOneStoreInternal: stepOne, viewFileStoreInternal: viewFile } = useStore()
  const [isOpen, setOpen] = useState(false)
  const title = translate('signDocument.title')
  useEndOfSigning()
  // The method step is held back until the opening reports that it is ready, and the empty step
  // fills the screen until then. A default certificate isn't taken, so the user picks one for the
  // batch.
  useOpening({ kinds: KINDS_OF_BATCHES, takesDefault: false, onOpen: () => setOpen(true) })
  if (!isOpen) return <EmptyStep title={title} />
  return (
    <MethodStep
      title={title}
      kinds={KINDS_OF_BATCHES}
      emptyTx="stepOne.noExistMethodSignBatch"
      hasLook={false}
      sign={viewFile.signBatchCloudCA}
      onNext={() => stepOne.setCertificateDefault(false)}
    />
  )
})
