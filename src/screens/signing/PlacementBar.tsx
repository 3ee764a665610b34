import { observer } from 'mobx-react-lite'
import { ActionBar, type BarButton } from '@/components/layout/ActionBar'
import { needsConnection } from '@/core/alerts'
import { busy } from '@/core/dialogs'
import { useEdition, useStores } from '@/core/edition'
import { Icons } from '@/core/pictures'
import { showToastAnounce, showToastError } from '@/core/toasts'
import { useOnePress } from '@/screens/signing/useOnePress'

type Props = {
  isApproval?: boolean
  /** The default certificate signs, without a choice of methods and looks; the menu offers that choice. */
  isDefaultCertificate?: boolean
  /** The signature shows a picture. */
  hasPicture?: boolean
  /** What else the user may do before they sign. */
  actions?: BarButton[]
  /** Opens the step that the method still needs. Without one the signature is given here. */
  onNext?: () => void
  onLeave: () => void
  onChooseMethod: () => void
  /** Makes the system's signature into the picture that is stamped. */
  capture: () => Promise<void>
  onHeight: (height: number) => void
}

/** Signs, or leads on to the step that the method needs. */
export const PlacementBar = observer(({ isApproval, isDefaultCertificate, capture, onHeight, ...props }: Props) => {
  const { hasPicture = true, actions = [], ...ways } = props
  const edition = useEdition()
  const { stepOne, viewFile } = useStores()

  /** Tells what is missing before anything is sent. */
  const maySign = async () => {
    if (viewFile.pageNumber === 0) showToastError(edition.text('stepThree.errorFile'))
    else if (!viewFile.pageNumber) showToastAnounce(edition.text('viewFile.loadingFile'))
    else if (viewFile.missingPlaces) showToastAnounce(viewFile.missingPlaces, false)
    else return needsConnection(edition.text)
    return false
  }

  const goOn = async (isHere: () => boolean) => {
    if (!(await maySign()) || !isHere()) return
    viewFile.renameFileName()
    if (ways.onNext) return ways.onNext()
    if (isDefaultCertificate || !viewFile.keepsPicture) await busy(capture)
    if (!isHere()) return
    viewFile.checkIsImage()
    await (hasPicture && viewFile.imagePathPush ? viewFile.onClickSignImage() : viewFile.onClickSignNoImage())
  }

  const press = useOnePress(goOn, 'Signature')

  const isHeldBack = !stepOne.isContinueBtn || stepOne.disableButtonSign
  const main = isApproval ? 'stepThree.approve' : 'stepThree.sign'
  const again = { tx: 'stepThree.reSelect', icon: Icons.RELOAD, onPress: viewFile.placeAgain }
  const another = {
    tx: 'stepThree.chooseAnotherMethod',
    icon: Icons.CHOOSE_ANOTHER_METHOD,
    onPress: ways.onChooseMethod,
  }
  const further = viewFile.mayPlaceAgain ? [again] : []
  const buttons: BarButton[] = [
    { tx: 'stepThree.cancel', icon: Icons.ICON_X, onPress: ways.onLeave },
    // Four buttons have no room.
    ...(actions.length ? actions : further),
    {
      tx: ways.onNext ? 'stepThree.next' : main,
      icon: Icons.PEN_SIGN,
      onPress: press,
      isMain: true,
      isEnabled: !(ways.onNext && isHeldBack),
    },
  ]
  const menu = [...(actions.length ? further : []), ...(isDefaultCertificate ? [another] : [])]
  return <ActionBar buttons={buttons} menu={menu} onHeight={onHeight} testID="placement-actions" />
})
