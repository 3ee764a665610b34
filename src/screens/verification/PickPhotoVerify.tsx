/*
 * Collects the photographs and sends them to be checked through `prove`. The check ends in one of
 * two ways: its outcome goes back to `prove`, or the wizard moves on because a video call is
 * needed.
 */
import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet } from 'react-native'
import { FilledButton } from '@/components/basics/buttonKit'
import { IdentityPhotoSlots } from '@/components/identity/IdentityPhotoSlots'
import { ButtonBar } from '@/components/layout/ButtonBar'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { horizontalScale, verticalScale } from '@/core/scaling'
import type { StepProps } from '@/screens/verification/steps'
import { UpdateProfileButton } from '@/screens/verification/UpdateProfileButton'
import { useProof } from '@/screens/verification/useProof'

/** The user photographs their face and identity paper, and has them checked. */
export const PickPhotoVerify = observer(({ onNext }: StepProps) => {
  // `isValidateBtn` works the opposite way to what its name suggests: while it is true, the button
  // is off.
  const { pickPhotoVerify } = useStores()
  const { prove, proofDialog } = useProof()
  const verify = () =>
    prove(async () => {
      const outcome = await pickPhotoVerify.handleVerifyEKYC()
      // Read from the store after the await, not taken out beforehand, so that it reflects the
      // check that has just ended.
      if (!pickPhotoVerify.needsVideoCall) return outcome
      onNext()
      // The step has been left through `onNext` by now, so `prove` is given no outcome to act on.
      return undefined
    })
  return (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        <IdentityPhotoSlots photos={pickPhotoVerify} camera="Camera" />
      </ScrollView>
      <ButtonBar>
        <UpdateProfileButton asksFirst />
        <FilledButton
          label={translate('pickPhotoVerify.verification')}
          isEnabled={!pickPhotoVerify.isValidateBtn}
          onPressed={verify}
          testID="verify-photos"
        />
      </ButtonBar>
      {proofDialog}
    </>
  )
})

const styles = StyleSheet.create({
  content: { paddingVertical: verticalScale(20), paddingHorizontal: horizontalScale(16) },
})
