import { useNavigation, useRoute } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { TextArea } from '@/components/forms/TextArea'
import type { RouteOf } from '@/core/constants'
import { useEdition, useStores } from '@/core/edition'
import { SignatureCard } from '@/screens/signing/SignatureCard'
import { SignatureSkeleton } from '@/screens/signing/SignatureSkeleton'
import { SigningDialogs } from '@/screens/signing/SigningDialogs'
import { SigningMethodList } from '@/screens/signing/SigningMethodList'
import { StepFrame } from '@/screens/signing/StepFrame'
import { useStepOne } from '@/screens/signing/useStepOne'

/** The first step of a signature: by which method, and how it looks. */
export const StepOne = observer(() => {
  const { isApproveDocument = false, isShowNoteSign = false } = useRoute<RouteOf<'StepOne'>>().params
  const edition = useEdition()
  const { stepOne, stepTwo, viewFile } = useStores()
  const navigation = useNavigation()
  const { goOn, refusals, hiddenSignature } = useStepOne()
  const { isLoadingSign, isApproveWithoutSignature: isSignedHere } = stepOne

  const signing = isApproveDocument ? 'stepThree.approve' : 'shortenFunc.sign'
  return (
    <>
      <StepFrame
        isApproval={isApproveDocument}
        isBusy={isLoadingSign || stepTwo.isLoadingSign}
        background={hiddenSignature}
        buttons={
          <>
            <OutlinedButton
              label={edition.text('stepOne.cancel')}
              onPressed={navigation.goBack}
              testID="stepOne.cancel"
            />
            <FilledButton
              label={edition.text(isSignedHere ? signing : 'stepOne.next')}
              isEnabled={stepOne.isMethodChosen}
              onPressed={goOn}
              testID="stepOne.next"
            />
          </>
        }
      >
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
      </StepFrame>
      {isSignedHere && <SigningDialogs />}
    </>
  )
})
