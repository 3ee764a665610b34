/*
 * Lets the user set the look of the signature in a SignatureCard before placing it. The next
 * button runs goOnToPlace from useWayToPlacement, which is given the way to StepThree, while the
 * refusals from the same hook are shown by the card. Cancelling leaves the whole signing and not
 * just this page.
 */
import { useNavigation, useRoute } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import type { RouteOf } from '@/core/constants'
import { useEdition, useStores } from '@/core/edition'
import { SignatureCard } from '@/screens/signing/SignatureCard'
import { StepFrame } from '@/screens/signing/StepFrame'
import { useOnePress } from '@/screens/signing/useOnePress'
import { useSigningTitle } from '@/screens/signing/useSigningTitle'
import { useWayToPlacement } from '@/screens/signing/useWayToPlacement'
import { leaveSigning } from '@/stores/signing/leaving'

/** How the signature looks, on a page of its own, for a method that has been chosen. */
export const StepTwo = observer(() => {
  const { isApproveDocument } = useRoute<RouteOf<'StepTwo'>>().params
  const { text } = useEdition()
  const { stepTwo } = useStores()
  const title = useSigningTitle(isApproveDocument)
  const navigation = useNavigation()
  // Carries the approval flag along, as StepThree takes it from its own route params and would
  // otherwise count it as false.
  const onPlace = () => navigation.navigate('StepThree', { isApproveDocument })
  // hiddenSignature belongs to the same hook as goOnToPlace and has to be drawn, so it goes into
  // the frame's background, behind the form.
  const { goOnToPlace, refusals, hiddenSignature } = useWayToPlacement(onPlace)
  const goOn = useOnePress(goOnToPlace, 'Look of the signature')
  return (
    <StepFrame
      title={title}
      isBusy={stepTwo.isLoadingSign}
      background={hiddenSignature}
      buttons={
        <>
          <OutlinedButton label={text('stepTwo.cancel')} onPressed={leaveSigning} />
          <FilledButton label={text('stepTwo.next')} onPressed={goOn} testID="stepTwo.next" />
        </>
      }
    >
      <SignatureCard refusals={refusals} offersRegistered />
    </StepFrame>
  )
})
