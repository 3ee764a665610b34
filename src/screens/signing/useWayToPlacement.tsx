import { useState } from 'react'
import { busy } from '@/core/dialogs'
import { useEdition, useStores } from '@/core/edition'
import { showToastInfo } from '@/core/toasts'
import { useSignaturePicture } from '@/screens/signing/useSignaturePicture'

/**
 * For a step that shapes the signature: `goOnToPlace` takes it to the contract's pages, or says what it still lacks.
 * `refusals` counts how often it did, for the `SignatureCard`.
 */
export const useWayToPlacement = (onPlace: () => void) => {
  const edition = useEdition()
  const { stepTwo, viewFile } = useStores()
  const signature = useSignaturePicture()
  const [refusals, setRefusals] = useState(0)

  const goOnToPlace = async (isHere: () => boolean) => {
    if (stepTwo.missingLine) {
      setRefusals(refusals + 1)
      return showToastInfo(edition.text(stepTwo.missingLine), false)
    }
    if (!stepTwo.validateStepTwo()) return
    if (stepTwo.isClickSystemImage) viewFile.setImageSystemViewFile(await busy(signature.takePicture))
    if (isHere()) onPlace()
  }

  const hiddenSignature = stepTwo.isClickSystemImage && signature.hiddenSignature
  return { goOnToPlace, refusals, hiddenSignature }
}
