import { useNavigation, useRoute } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { LoadingView } from '@/components/dialogs/Loading'
import { TextArea } from '@/components/forms/TextArea'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { RevealingScroll } from '@/components/layout/RevealingScroll'
import { AppColors, type RouteOf } from '@/core/constants'
import { useEdition } from '@/core/edition'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { capitalizeFirst } from '@/core/text'
import { SignatureCard } from '@/screens/signing/SignatureCard'
import { SignatureSkeleton } from '@/screens/signing/SignatureSkeleton'
import { SigningDialogs } from '@/screens/signing/SigningDialogs'
import { SigningMethodList } from '@/screens/signing/SigningMethodList'
import { useSigningEnd } from '@/screens/signing/useSigningEnd'
import { useStepOne } from '@/screens/signing/useStepOne'

/** The first step of a signature: by which method, and how it looks. */
export const StepOne = observer(() => {
  const { isApproveDocument = false, isShowNoteSign = false } = useRoute<RouteOf<'StepOne'>>().params
  const edition = useEdition()
  const { detail, stepOne, stepTwo, viewFile } = edition.stores(useStore())
  const navigation = useNavigation()
  const { goOn, refusals, hiddenSignature } = useStepOne()
  const { isLoadingSign, isApproveWithoutSignature: isSignedHere } = stepOne

  useSigningEnd(isSignedHere && (viewFile.handleSignatureSuccess || viewFile.handleSignatureFalse), () =>
    viewFile.set({ handleSignatureSuccess: false, handleSignatureFalse: false }),
  )

  const signing = isApproveDocument ? 'stepOne.approveContract' : 'stepTwo.contract'
  return (
    <View style={styles.screen}>
      <CommonAppbar
        title={capitalizeFirst(edition.text(detail.isDigitised ? 'stepTwo.contractDigital' : signing))}
        onBackPress={navigation.goBack}
      />
      <KeyboardAvoidingView behavior="padding" style={styles.page}>
        {hiddenSignature}
        <RevealingScroll keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          <SigningMethodList />
          {!isSignedHere && isLoadingSign && <SignatureSkeleton />}
          {!isSignedHere && !isLoadingSign && !!stepOne.shownGroups.length && <SignatureCard refusals={refusals} />}
          {isShowNoteSign && !isLoadingSign && (
            <TextArea
              label={edition.text('shortenFunc.noteSign')}
              placeholder={edition.text('shortenFunc.enterNoteSign')}
              value={viewFile.noteSign}
              onChangeText={viewFile.setNoteSign}
              testID="note"
            />
          )}
        </RevealingScroll>
        <View style={styles.bar}>
          <OutlinedButton
            label={edition.text('stepOne.cancel')}
            onPressed={navigation.goBack}
            testID="stepOne.cancel"
          />
          <FilledButton
            label={edition.text(isSignedHere ? 'stepThree.approve' : 'stepOne.next')}
            isEnabled={stepOne.isMethodChosen}
            onPressed={goOn}
            testID="stepOne.next"
          />
        </View>
      </KeyboardAvoidingView>
      {(isLoadingSign || stepTwo.isLoadingSign || (isSignedHere && viewFile.isLoadingSign)) && <LoadingView />}
      {isSignedHere && <SigningDialogs />}
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.BACKGROUND },
  page: { flex: 1 },
  content: { gap: verticalScale(20), padding: horizontalScale(16), paddingBottom: verticalScale(32) },
  bar: {
    flexDirection: 'row',
    gap: horizontalScale(12),
    paddingHorizontal: horizontalScale(16),
    paddingVertical: verticalScale(12),
    borderTopWidth: 1,
    borderTopColor: AppColors.color_EAECF0,
    backgroundColor: AppColors.color_FFFFFF,
  },
})
