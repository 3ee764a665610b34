import { observer } from 'mobx-react-lite'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/basics/buttonKit'
import { CommonCheckBox } from '@/components/basics/CommonCheckBox'
import { RetryView } from '@/components/basics/RetryView'
import { Text } from '@/components/basics/Text'
import { FullScreenButton } from '@/components/documents/FullScreenButton'
import { SingleFile } from '@/components/documents/SingleFile'
import { ButtonBar } from '@/components/layout/ButtonBar'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { useEdition } from '@/core/edition'
import { translate } from '@/core/i18n'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import type { StepProps } from '@/screens/verification/steps'
import { UpdateProfileButton } from '@/screens/verification/UpdateProfileButton'

const Terms = observer(() => {
  const { terms } = useEdition().stores(useStore())
  const { pathFile, isLoadingFile, getFileProvision, close } = terms
  if (isLoadingFile) return <ActivityIndicator size="large" color={AppColors.primaryColor} style={styles.fill} />
  if (!pathFile) return <RetryView messageTx="stepThree.errorFile" onRetry={() => void getFileProvision()} />
  return (
    <>
      <SingleFile uri={pathFile} isPicture={false} onBroken={close} />
      <FullScreenButton filePath={pathFile} />
    </>
  )
})

/** The terms, which the user reads and agrees to. */
export const ConfirmTerm = observer(({ onNext }: StepProps) => {
  const { terms } = useEdition().stores(useStore())
  return (
    <>
      <Text tx="confirmTerm.pleaseReadTerms" style={styles.note} />
      <View style={styles.fill}>
        <Terms />
      </View>
      <CommonCheckBox
        label={translate('confirmTerm.readAndAgree')}
        isChecked={terms.isConfirm}
        onPress={() => terms.setIsConfirm(!terms.isConfirm)}
        containerStyle={styles.agree}
        labelStyle={texts.body}
      />
      <ButtonBar>
        <UpdateProfileButton />
        <FilledButton
          label={translate('stepOne.next')}
          isEnabled={terms.isConfirm}
          onPressed={onNext}
          testID="next-step"
        />
      </ButtonBar>
    </>
  )
})

const styles = StyleSheet.create({
  fill: { flex: 1 },
  note: { ...texts.message, textAlign: 'center', paddingHorizontal: horizontalScale(16), paddingBottom: 8 },
  agree: { paddingHorizontal: horizontalScale(16), paddingVertical: verticalScale(12), backgroundColor: '#FFFFFF' },
})
