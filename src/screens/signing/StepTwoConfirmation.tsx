/*
 * Lets the user pick a method, asks for a confirmation and then signs without an image. The choice
 * lives in stepOne; on confirming, it is copied into viewFile together with the contract's id, and
 * viewFile does the signing. The list shows methods of every kind, but the button is enabled only
 * for a chosen certificate. Both stores can make the frame busy, one while loading the methods and
 * the other while signing.
 */
import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { needsConnection } from '@/core/alerts'
import { SIGNING_METHOD } from '@/core/constants'
import { afterDialog } from '@/core/dialogs'
import { useEdition, useStores } from '@/core/edition'
import { showToastAnounce } from '@/core/toasts'
import { ModalConfirmSign } from '@/screens/signing/ModalConfirmSign'
import { SigningDialogs } from '@/screens/signing/SigningDialogs'
import { SigningMethodList } from '@/screens/signing/SigningMethodList'
import { StepFrame } from '@/screens/signing/StepFrame'
import { useEndOfSigning } from '@/screens/signing/useEndOfSigning'
import { useOnePress } from '@/screens/signing/useOnePress'
import { useSigningTitle } from '@/screens/signing/useSigningTitle'

/** Only a certificate confirms signatures. */
const CERTIFICATES: (number | undefined)[] = [
  SIGNING_METHOD.HSM,
  SIGNING_METHOD.SIM_CA,
  SIGNING_METHOD.CLOUD_CA,
  SIGNING_METHOD.EASY_CA,
]

/** The user confirms the signatures that others have placed in a contract, by a method of their own. */
export const StepTwoConfirmation = observer(() => {
  const { text } = useEdition()
  const { detail, stepOne, viewFile } = useStores()
  const { id: contractId } = detail.contractInfo
  const navigation = useNavigation()
  const title = useSigningTitle()
  const [isAsking, setAsking] = useState(false)

  // Clears the approval mark in the shared viewFile store, which may still be set from an earlier
  // approval, and loads the methods for this contract. It runs again if the contract's id changes.
  useEffect(() => {
    viewFile.setIsApproveContract(false)
    void stepOne.comp(contractId)
  }, [stepOne, viewFile, contractId])

  useEndOfSigning()

  // The question is closed first, and afterDialog is awaited before anything else may show a
  // message. After the connection check isHere is asked, so nothing is signed once the user has
  // left. An unreadable contract ends with a notice before viewFile is touched.
  const confirm = useOnePress(async (isHere) => {
    setAsking(false)
    await afterDialog()
    if (!(await needsConnection(text)) || !isHere()) return
    if (detail.unreadableTx) return showToastAnounce(text(detail.unreadableTx))
    // Read only after the waiting, so it is the choice as it stands at the moment of signing.
    // viewFile.comp has to come before the renaming and the signing, which work on what it has
    // been given.
    const { dataSign } = stepOne
    const { phoneNumber, typeCertificate } = dataSign
    viewFile.comp({ contractId, phoneNumber, typeCertificate, signData: dataSign })
    viewFile.renameFileName()
    await viewFile.onClickSignNoImage()
  }, 'Confirmation of signatures')

  // The question opens only if stepOne accepts the chosen method; a refusal sets false and leaves
  // it closed.
  const ask = () => setAsking(stepOne.validateSigningMethod())
  return (
    <>
      <StepFrame
        title={title}
        isBusy={stepOne.isLoadingSign || viewFile.isLoadingSign}
        buttons={
          <>
            <OutlinedButton label={text('stepOne.cancel')} onPressed={navigation.goBack} testID="stepOne.cancel" />
            <FilledButton
              label={text('shortenFunc.signConfirmation')}
              isEnabled={stepOne.isMethodChosen && CERTIFICATES.includes(stepOne.dataSign.typeCertificate)}
              onPressed={ask}
              testID="shortenFunc.signConfirmation"
            />
          </>
        }
      >
        <SigningMethodList />
      </StepFrame>
      {isAsking && <ModalConfirmSign onClose={() => setAsking(false)} onConfirm={confirm} />}
      <SigningDialogs />
    </>
  )
})
