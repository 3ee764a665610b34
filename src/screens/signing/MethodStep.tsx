import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { TextArea } from '@/components/forms/TextArea'
import { useEdition, useStores } from '@/core/edition'
import { SignatureCard } from '@/screens/signing/SignatureCard'
import { SignatureSkeleton } from '@/screens/signing/SignatureSkeleton'
import { SigningDialogs } from '@/screens/signing/SigningDialogs'
import { SigningMethodList } from '@/screens/signing/SigningMethodList'
import { StepFrame } from '@/screens/signing/StepFrame'
import { useMethodStep } from '@/screens/signing/useMethodStep'

type Props = {
  title: string
  isApproval?: boolean
  /** The kinds of methods that can be used; without it, all that the contract allows. */
  kinds?: readonly number[]
  emptyTx?: string
  hasLook?: boolean
  hasNote?: boolean
  /** Signs by the chosen method alone. Without it the contract's pages come next. */
  sign?: () => Promise<unknown>
  onNext: () => void
}

/** A step of a signature: by which method, and how it looks. */
export const MethodStep = observer(({ isApproval = false, hasLook = true, hasNote, title, ...props }: Props) => {
  const { kinds, emptyTx, ...way } = props
  const { text } = useEdition()
  const { stepOne, stepTwo, viewFile } = useStores()
  const navigation = useNavigation()
  const { goOn, refusals, hiddenSignature } = useMethodStep({ isApproval, hasLook, ...way })
  const { isLoadingSign, isApproveWithoutSignature } = stepOne
  const isSignedHere = !!way.sign || isApproveWithoutSignature
  const hasCard = hasLook && !isSignedHere

  const isUsable = !kinds || kinds.includes(stepOne.dataSign.typeCertificate ?? -1)
  const signing = isApproval ? 'stepThree.approve' : 'stepThree.sign'
  return (
    <>
      <StepFrame
        title={title}
        isBusy={isLoadingSign || (hasCard && stepTwo.isLoadingSign)}
        background={hiddenSignature}
        buttons={
          <>
            <OutlinedButton label={text('stepOne.cancel')} onPressed={navigation.goBack} testID="stepOne.cancel" />
            <FilledButton
              label={text(isSignedHere ? signing : 'stepOne.next')}
              isEnabled={stepOne.isMethodChosen && isUsable}
              onPressed={goOn}
              testID="stepOne.next"
            />
          </>
        }
      >
        <SigningMethodList kinds={kinds} emptyTx={emptyTx} />
        {hasCard && isLoadingSign && <SignatureSkeleton />}
        {hasCard && !isLoadingSign && !!stepOne.shownGroups.length && <SignatureCard refusals={refusals} />}
        {hasNote && !isLoadingSign && (
          <TextArea
            label={text('shortenFunc.noteSign')}
            placeholder={text('shortenFunc.enterNoteSign')}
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
