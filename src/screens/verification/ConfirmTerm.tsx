/*
 * Shows the terms and lets the user go on once the box is ticked. The file comes through `Terms`,
 * which draws the viewer only when there is a path; a viewer that cannot show the file calls
 * `terms.close`. The tick is held in the `terms` store, so it does not depend on this component
 * staying mounted.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { CommonCheckBox } from '@/components/basics/CommonCheckBox'
import { Text } from '@/components/basics/Text'
import { SingleFile } from '@/components/documents/SingleFile'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { NextBar } from '@/screens/verification/NextBar'
import type { StepProps } from '@/screens/verification/steps'
import { Terms } from '@/screens/verification/Terms'

/** The terms, which the user reads and agrees to. */
export const ConfirmTerm = observer(({ onNext }: StepProps) => {
  // `setIsConfirm` is given the new value, the opposite of the current one, and that change in the
  // store redraws both the checkbox and the next button.
  const { terms } = useStores()
  return (
    <>
      <Text tx="confirmTerm.pleaseReadTerms" style={styles.note} />
      <Terms>{(pathFile) => <SingleFile uri={pathFile} isPicture={false} onBroken={terms.close} />}</Terms>
      <CommonCheckBox
        label={translate('confirmTerm.readAndAgree')}
        isChecked={terms.isConfirm}
        onPress={() => terms.setIsConfirm(!terms.isConfirm)}
        containerStyle={styles.agree}
        labelStyle={texts.body}
      />
      <NextBar isEnabled={terms.isConfirm} onNext={onNext} />
    </>
  )
})

/**
 * The note and the checkbox take only the height they need; `Terms` has `flex: 1` and fills what
 * is left between them.
 */
const styles = StyleSheet.create({
  note: { ...texts.message, textAlign: 'center', paddingHorizontal: horizontalScale(16), paddingBottom: 8 },
  agree: {
    paddingHorizontal: horizontalScale(16),
    paddingVertical: verticalScale(12),
    backgroundColor: AppColors.color_FFFFFF,
  },
})
