import { useEffect } from 'react'
import { Keyboard } from 'react-native'
import { useEdition, useStores } from '@/core/edition'
import { showToastAnounce } from '@/core/toasts'
import { useOnePress } from '@/screens/signing/useOnePress'
import { useWayToPlacement } from '@/screens/signing/useWayToPlacement'

type Way = {
  isApproval: boolean
  /** The user shapes the signature on this step, too. */
  hasLook: boolean
  /** Signs by the chosen method alone; otherwise `onNext` follows. */
  sign?: () => Promise<unknown>
  onNext: () => void
}

/** Opens the step for the contract in hand, and leads on from it. */
export const useMethodStep = ({ isApproval, hasLook, sign, onNext }: Way) => {
  const edition = useEdition()
  const { detail, stepOne, viewFile } = useStores()
  const { id: contractId } = detail.contractInfo
  const { goOnToPlace, refusals, hiddenSignature } = useWayToPlacement(onNext)

  useEffect(() => {
    stepOne.setIsApproveContract(isApproval)
    viewFile.setIsApproveContract(isApproval)
    void stepOne.comp(contractId)
  }, [stepOne, viewFile, contractId, isApproval])

  /** The contract shows no signature, so there is nothing to place. */
  const signHere = async () => {
    if (detail.unreadableTx) return showToastAnounce(edition.text(detail.unreadableTx))
    const { dataSign } = stepOne
    const { phoneNumber, typeCertificate } = dataSign
    viewFile.comp({ contractId, phoneNumber, typeCertificate, signData: dataSign })
    viewFile.renameFileName(true)
    await viewFile.signWithoutPosition()
  }

  const goOn = useOnePress(async (isHere) => {
    Keyboard.dismiss()
    if (!stepOne.validateSigningMethod()) return
    // The user has chosen: a default certificate's own picture counts no more.
    stepOne.setCertificateDefault(false)
    if (sign) return sign()
    if (stepOne.isApproveWithoutSignature) return signHere()
    return hasLook ? goOnToPlace(isHere) : onNext()
  }, 'Choice of a signing method')
  return { goOn, refusals, hiddenSignature: hasLook && hiddenSignature }
}
