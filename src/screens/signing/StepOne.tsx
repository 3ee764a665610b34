/*
 * Lets the user choose a signing method through MethodStep and then leads on to StepThree, handing
 * over the approval flag. A missing flag counts as false, both for the title and for the next
 * step.
 */
import { useNavigation, useRoute } from '@react-navigation/native'
import type { RouteOf } from '@/core/constants'
import { MethodStep } from '@/screens/signing/MethodStep'
import { useEndOfSigning } from '@/screens/signing/useEndOfSigning'
import { useSigningTitle } from '@/screens/signing/useSigningTitle'

/** The first step of a signature. */
export const StepOne = () => {
  const { isApproveDocument: isApproval = false, isShowNoteSign } = useRoute<RouteOf<'StepOne'>>().params
  const title = useSigningTitle(isApproval)
  const navigation = useNavigation()
  const onNext = () => navigation.navigate('StepThree', { isApproveDocument: isApproval })
  useEndOfSigning()
  return <MethodStep title={title} isApproval={isApproval} hasNote={isShowNoteSign} onNext={onNext} />
}
