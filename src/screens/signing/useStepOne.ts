/*
 * Prepares the stores when the step opens and decides, once the user goes on, how the signing
 * continues. `leadOn` tests the chosen method's conditions in order and stops at the first that
 * applies: a toast, a signature given at once, or the hand-over to `useWayToPlacement`, whose
 * `refusals` and `hiddenSignature` pass through to the caller.
 */
import { useRoute } from '@react-navigation/native'
import { useEffect } from 'react'
import { Keyboard } from 'react-native'
import { type RouteOf, SIGNING_METHOD } from '@/core/constants'
import { useEdition, useStores } from '@/core/edition'
import { showToastCenter, showToastInfo } from '@/core/toasts'
import { useOnePress } from '@/screens/signing/useOnePress'
import { useWayToPlacement } from '@/screens/signing/useWayToPlacement'
import { misfitText } from '@/stores/contract/signing/method/methods'

/** Opens the step for the contract in hand, and leads on from it. */
export const useStepOne = () => {
  const { params } = useRoute<RouteOf<'StepOne'>>()
  const { isApproveDocument = false } = params
  const edition = useEdition()
  const { detail, stepOne, viewFile } = useStores()
  const { id: contractId } = detail.contractInfo
  const { goOnToPlace, refusals, hiddenSignature } = useWayToPlacement()

  useEffect(() => {
    stepOne.setIsApproveContract(isApproveDocument)
    viewFile.setIsApproveContract(isApproveDocument)
    void stepOne.comp(contractId)
    // Runs on unmount, and also before the effect starts again for another contract or mode, so
    // `viewFile` is reset before it gets the next mode.
    return () => viewFile.resetAfterClose()
  }, [stepOne, viewFile, contractId, isApproveDocument])

  /** The contract shows no signature, so there is nothing to place. */
  const signHere = async () => {
    const { dataSign } = stepOne
    const { phoneNumber, typeCertificate } = dataSign
    viewFile.comp({ contractId, phoneNumber, typeCertificate, signData: dataSign })
    viewFile.renameFileName(true)
    await viewFile.onClickSignImage()
  }

  const leadOn = async () => {
    Keyboard.dismiss()
    const { misfit, enterprisePhone, objSignData } = stepOne
    if (misfit) return showToastInfo(misfitText(misfit, enterprisePhone, edition.text), false)
    // This kind alone needs a PIN before going on. An empty PIN counts as missing, just like an
    // undefined one.
    if (objSignData?.typeCertificate === SIGNING_METHOD.EASY_CA && !objSignData.pin) {
      return showToastCenter(edition.text('stepOne.pleaseEnterPin'))
    }
    // The user has chosen: a default certificate's own picture counts no more.
    stepOne.setCertificateDefault(false)
    if (stepOne.isApproveWithoutSignature) return signHere()
    await goOnToPlace()
  }

  const goOn = useOnePress(leadOn, 'First step of signing')
  return { goOn, refusals, hiddenSignature }
}
