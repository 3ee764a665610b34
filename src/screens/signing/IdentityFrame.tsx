import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { IdentityPhotoSlots } from '@/components/identity/IdentityPhotoSlots'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { useStores } from '@/core/edition'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { StepFrame } from '@/screens/signing/StepFrame'
import { useSigningTitle } from '@/screens/signing/useSigningTitle'
import type { IdentityStep } from '@/stores/signing/IdentityStep'

type Props = {
  step: IdentityStep
  /** The route that takes the photographs. */
  camera: 'Camera' | 'CameraSign'
  /** What the photographs are for, by the kind of paper. */
  titles: { card: string; passport: string }
  /** Drawn behind the content. */
  background?: ReactNode
  buttons: ReactNode
}

/** A step that photographs the signer and their identity paper. */
export const IdentityFrame = observer(({ step, camera, titles, background, buttons }: Props) => {
  const { detail } = useStores()
  const title = useSigningTitle()
  const { id: contractId } = detail.contractInfo
  useEffect(() => {
    void step.comp(contractId)
    return () => step.leave()
  }, [step, contractId])
  return (
    <StepFrame title={title} isBusy={step.isLoadingSign} background={background} buttons={buttons}>
      <View style={styles.card}>
        <Text tx={step.isPassport ? titles.passport : titles.card} style={styles.title} accessibilityRole="header" />
        {!step.isPaperSupported && <Text tx="stepOne.ekycNotSupport" style={styles.warning} />}
        <IdentityPhotoSlots photos={step} camera={camera} />
      </View>
    </StepFrame>
  )
})

const styles = StyleSheet.create({
  card: {
    gap: verticalScale(12),
    padding: horizontalScale(16),
    borderRadius: horizontalScale(12),
    backgroundColor: AppColors.color_FFFFFF,
  },
  title: { ...texts.title, textAlign: 'center' },
  warning: { ...texts.message, textAlign: 'center', color: AppColors.textRed },
})
