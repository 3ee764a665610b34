/*
 * Draws the action bar of the placement step and runs its main button. One press goes through the
 * checks, then either opens the further step that the method needs or captures the signature and
 * signs through viewFile. Whether there is a further step is worked out anew on each draw from the
 * chosen method, the user type, the eKYC setting and the certificate, so the button's label and
 * its action agree.
 */
import { useNavigation, useRoute } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { ActionBar, type BarButton } from '@/components/layout/ActionBar'
import type { RouteOf } from '@/core/constants'
import { busy, ModalController } from '@/core/dialogs'
import { useEdition, useStores } from '@/core/edition'
import { replace } from '@/core/navigationRef'
import { Icons } from '@/core/pictures'
import { showToastAnounce, showToastError } from '@/core/toasts'
import { isConnected } from '@/platform/network'
import { leaveSigning } from '@/stores/contract/signing/leaving'
import { nextStep } from '@/screens/signing/placementRoad'
import { useOnePress } from '@/screens/signing/useOnePress'

type Props = {
  /** Makes the system's signature into the picture that is stamped. */
  capture: () => Promise<void>
  /**
   * Handed on to the action bar, so the parent can learn how much room the bar takes.
   */
  onHeight: (height: number) => void
}

/** Signs, or leads on to the step that the method needs. */
export const StepThreeBottomBar = observer(({ capture, onHeight }: Props) => {
  const { params } = useRoute<RouteOf<'StepThree'>>()
  const { isApproveDocument, isDefaultCertificate, backDetailCT, backListWaitSign, backViewFile } = params
  const edition = useEdition()
  const { stepOne, stepTwo, viewFile, detail } = useStores()
  const navigation = useNavigation()

  // Undefined when the signature can be given right here; otherwise the name of the screen to open
  // next.
  const step = nextStep({
    userType: viewFile.userType,
    method: stepOne.dataSign.typeCertificate,
    ekycSupportConfig: stepOne.ekycSupportConfig,
    certificateId: stepOne.certificateId,
  })

  /** Tells what is missing before anything is sent. */
  const maySign = async () => {
    // The checks run from the cheapest to the slowest, and only the first failure is told. The
    // network is asked last, once everything on the device is in order. When checkValidate
    // refuses, nothing further is shown from here.
    if (viewFile.pageNumber === 0) showToastError(edition.text('stepThree.errorFile'))
    else if (viewFile.validateSign) {
      const fileName = viewFile.fileNameNoSign
      showToastAnounce(edition.text('stepThree.chooseSignaturePositionWithFiles', { fileName }), false)
    } else if (viewFile.checkValidate()) {
      if (await isConnected()) return true
      ModalController.showModal(edition.text('common.noInternetConnection'))
    }
    return false
  }

  const goOn = async (isHere: () => boolean) => {
    // The network check takes time, so isHere is asked after it: a user who has left meanwhile
    // must not be led to another screen or sign.
    if (!(await maySign()) || !isHere()) return
    viewFile.renameFileName()
    if (step) {
      viewFile.setCheckSignEkyc(step === 'SignEkyc')
      return navigation.navigate(step, { backDetailCT, backListWaitSign, backViewFile })
    }
    // A picture that the user has seen here is the one that is stamped.
    if (isDefaultCertificate || !viewFile.imageSystem) await busy(capture)
    // Asked again, because the capture above may take a while too. A default certificate is always
    // captured anew, even if imageSystem is already set. From here on the signature is sent, with
    // an image if imagePathPush is set once checkIsImage has run, and without one otherwise.
    if (!isHere()) return
    viewFile.checkIsImage()
    await (viewFile.imagePathPush ? viewFile.onClickSignImage() : viewFile.onClickSignNoImage())
  }

  const press = useOnePress(goOn, 'Signature')

  // Opens the choice of a method for a user whose default certificate had spared them that step.
  // StepOne replaces the current screen, so going back from there doesn't return to this
  // placement. The signing note is asked for only when the document is not being approved.
  const chooseAnotherMethod = () => {
    const { cloudCAInfo } = stepOne
    stepOne.setCertificateDefault(false)
    const fileId = detail.contractInfo.id
    replace('StepOne', { fileId, cloudCAInfo, isApproveDocument, isShowNoteSign: !isApproveDocument })
  }

  // The button for placing again appears only if a single box meets all three conditions: it lies
  // in the file now shown, is fixed, and is marked for reselection. A matching box in another file
  // doesn't count.
  const hasBoxToPlaceAgain = viewFile.signPositionsStamp.some(
    (box) => box.fileId === stepTwo.filePdfId && box.isFixed && box.isShowReSelect,
  )
  // Matters only when there is a further step. With isStepThreeOn true and isContinueBtn false it
  // is true, which disables the button if step is "SignEkyc"; with no step the button stays
  // enabled and the checks in maySign answer the press.
  const isHeldBack = (viewFile.isStepThreeOn && !stepOne.isContinueBtn) || stepOne.disableButtonSign
  const main = isApproveDocument ? 'stepThree.approve' : 'shortenFunc.sign'
  const buttons: BarButton[] = [
    { tx: 'stepThree.cancel', icon: Icons.ICON_X, onPress: leaveSigning },
    ...(hasBoxToPlaceAgain
      ? [
          {
            tx: 'stepThree.reSelect',
            icon: Icons.RELOAD,
            onPress: () => {
              viewFile.pushPositionToList(false)
              viewFile.setShowSignText(true)
            },
          },
        ]
      : []),
    {
      tx: step ? 'stepThree.next' : main,
      icon: Icons.PEN_SIGN,
      onPress: press,
      isMain: true,
      isEnabled: !(step && isHeldBack),
    },
  ]
  // Offered only with a default certificate; in the other case the user has already come through
  // the choice of a method.
  const another = {
    tx: 'stepThree.chooseAnotherMethod',
    icon: Icons.CHOOSE_ANOTHER_METHOD,
    onPress: chooseAnotherMethod,
  }
  return (
    <ActionBar
      buttons={buttons}
      menu={isDefaultCertificate ? [another] : []}
      onHeight={onHeight}
      testID="placement-actions"
    />
  )
})
