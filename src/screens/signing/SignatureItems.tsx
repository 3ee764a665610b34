import { observer } from 'mobx-react-lite'
import { BoxLayer } from '@/components/documents/BoxLayer'
import { DraggableBox } from '@/components/documents/DraggableBox'
import { IconSignature } from '@/components/documents/IconSignature'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import type { Sheet } from '@/core/pageGeometry'
import { showToastBottom } from '@/core/toasts'
import { WAITING_PLACE } from '@/stores/contract/signing/engine/boxes'
import { pictureOf } from '@/stores/contract/signing/engine/checks'

/** The user's boxes on the page: those that stand there, and the one that the finger moves, which goes with the pages. */
export const SignatureItems = observer(({ sheet }: { sheet: Sheet }) => {
  const { viewFile, stepTwo } = useStores()
  const boxes = viewFile.signPositionsStamp
    .map((box, index) => ({ ...box, index }))
    .filter(({ fileId }) => fileId === stepTwo.filePdfId)
  const standing = boxes.filter(({ isFixed }) => isFixed)
  const moving = boxes.filter(({ isFixed }) => !isFixed)
  const mayMove = viewFile.checkResize === true
  const picture = pictureOf(viewFile)

  const placeAgain = (index: number) => {
    if (moving.length) return showToastBottom(translate('stepThree.warningResignPosition'))
    viewFile.setPositionUnfixedByIndex(index)
  }
  return (
    <>
      <BoxLayer sheet={sheet} places={standing.filter(({ pageNumber }) => pageNumber === viewFile.currentPageNumber)}>
        {({ index, isShowReSelect }) => (
          <IconSignature
            picture={picture}
            onPlaceAgain={mayMove && !isShowReSelect ? () => placeAgain(index) : undefined}
          />
        )}
      </BoxLayer>
      {moving.map((box) => (
        <DraggableBox
          key={box.index}
          sheet={sheet}
          // A box that the contract has placed leaves its place at once.
          place={box.isShowReSelect ? box : WAITING_PLACE}
          onGrab={() => viewFile.setShowSignText(false)}
          onDrop={(corner) => viewFile.caculatePosition(corner, sheet)}
          testID="signature-to-place"
        >
          <IconSignature picture={picture} hint={mayMove || viewFile.firstShowSignText} />
        </DraggableBox>
      ))}
    </>
  )
})
