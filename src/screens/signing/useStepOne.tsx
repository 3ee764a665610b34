/*
 * Prepares the stores for the contract when the step opens, then leads the user to a signature at
 * once or to the contract's pages. `goOn` wraps `leadOn`, which stops at the first condition that
 * isn't met and otherwise picks `signHere` or `goOnToPlace`. The choices are read from `stepOne`
 * and `stepTwo` at the moment of the press, while `viewFile` receives what the signing needs. The
 * caller has to render `hiddenSignature`, since the picture is taken from that view.
 */
import { useNavigation, useRoute } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { Keyboard } from 'react-native'
import { type RouteOf, SIGNING_METHOD } from '@/core/constants'
import { busy } from '@/core/dialogs'
import { useEdition } from '@/core/edition'
import { useStore } from '@/core/storeContext'
import { showToastCenter, showToastInfo } from '@/core/toasts'
import { useOnePress } from '@/screens/signing/useOnePress'
import { useSignaturePicture } from '@/screens/signing/useSignaturePicture'
import { misfitText } from '@/stores/contract/signing/method/methods'

/** Opens the step for the contract in hand, and leads on from it. */
export const useStepOne = () => {
  const { params } = useRoute<RouteOf<'StepOne'>>()
  const { isApproveDocument = false } = params
  const edition = useEdition()
  const { detail, stepOne, stepTwo, viewFile } = edition.stores(useStore())
  const { id: contractId } = detail.contractInfo
  const navigation = useNavigation()
  const signature = useSignaturePicture()
  const [refusals, setRefusals] = useState(0)

  useEffect(() => {
    stepOne.setIsApproveContract(isApproveDocument)
    viewFile.setIsApproveContract(isApproveDocument)
    void stepOne.comp(contractId)
    // A change of contract or mode runs this too, before the setters above are called with the new
    // values.
    return () => viewFile.resetAfterClose()
  }, [stepOne, viewFile, contractId, isApproveDocument])

  /** The contract shows no signature, so there is nothing to place. */
  const signHere = async () => {
    const { dataSign } = stepOne
    const { phoneNumber, typeCertificate } = dataSign
    viewFile.setIsLoading(true)
    try {
      // The engine gets its data before the file is renamed and signed. A failure in any of the
      // three still clears the loading state through `finally`, then goes on to `useOnePress`,
      // which reports it.
      await viewFile.comp({ contractId, phoneNumber, typeCertificate, signData: dataSign })
      viewFile.renameFileName(true)
      await viewFile.onClickSignImage()
    } finally {
      viewFile.setIsLoading(false)
    }
  }

  const goOnToPlace = async () => {
    // The picture is stored before the route changes, because it is taken from a view this screen
    // draws. The wait covers the signature's loading, so `busy` wraps it. Other sources skip this.
    if (stepTwo.isClickSystemImage) viewFile.setImageSystemViewFile(await busy(signature.takePicture))
    const { menuCollapse, menuExpand, fileName, backListWaitSign, backDetailCT, backViewFile } = params
    const from = { backListWaitSign, backDetailCT, backViewFile }
    navigation.navigate('StepThree', { menuCollapse, menuExpand, fileName, ...from, isApproveDocument })
  }

  // The order matters: each refusal returns before `setCertificateDefault(false)`, so a method
  // that doesn't fit or lacks its PIN leaves the default certificate's state as it was. What the
  // signature's look lacks is asked last, as a contract without a visible signature needs no look.
  const leadOn = async () => {
    Keyboard.dismiss()
    const { misfit, enterprisePhone, objSignData } = stepOne
    if (misfit) return showToastInfo(misfitText(misfit, enterprisePhone, edition.text), false)
    if (objSignData?.typeCertificate === SIGNING_METHOD.EASY_CA && !objSignData.pin) {
      return showToastCenter(edition.text('stepOne.pleaseEnterPin'))
    }
    // The user has chosen: a default certificate's own picture counts no more.
    stepOne.setCertificateDefault(false)
    if (stepOne.isApproveWithoutSignature) return signHere()
    if (stepTwo.missingLine) {
      // Counts up even when the same line is missing twice in a row, so a repeated refusal can be
      // told from the first.
      setRefusals(refusals + 1)
      return showToastInfo(edition.text(stepTwo.missingLine), false)
    }
    if (stepTwo.validateStepTwo()) await goOnToPlace()
  }

  const goOn = useOnePress(leadOn, 'First step of signing')

  // False unless the system's signature is the chosen source, so nothing extra is drawn for the
  // others.
  const hiddenSignature = stepTwo.isClickSystemImage && signature.hiddenSignature
  return { goOn, refusals, hiddenSignature }
}
