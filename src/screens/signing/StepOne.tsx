import { useRoute } from '@react-navigation/native'
import type { RouteOf } from '@/core/constants'
import { MethodStep } from '@/screens/signing/MethodStep'
import { useEndOfSigning } from '@/screens/signing/useEndOfSigning'
import { useRouteToPlacement } from '@/screens/signing/useRouteToPlacement'
import { useSigningTitle } from '@/screens/signing/useSigningTitle'

/** The first step of a signature. */
export const StepOne = () => {
  const { isApproveDocument: isApproval = false, isShowNoteSign } = useRoute<RouteOf<'StepOne'>>().params
  const title = useSigningTitle(isApproval)
  const onNext = useRouteToPlacement()
  useEndOfSigning()
  return <MethodStep title={title} isApproval={isApproval} hasNote={isShowNoteSign} onNext={onNext} />
}
