import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect } from 'react'
import { BoxLayer } from '@/components/documents/BoxLayer'
import { DraggableBox } from '@/components/documents/DraggableBox'
import { IconSignature } from '@/components/documents/IconSignature'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { DRAWN_BOX, type Sheet } from '@/core/pageGeometry'
import { showToastBottom } from '@/core/toasts'
import { WAITING_PLACE } from '@/stores/signing/engine/boxes'
import { shownPicture } from '@/stores/signing/engine/checks'
import type { SignatureBox } from '@/stores/signing/types'

type Props = {
  sheet: Sheet
  /** What a box shows in place of the signature. Such boxes have sizes of their own. */
  contentOf?: (box: SignatureBox) => ReactNode
}

/** The user's boxes on the page: those that stand there, and the one under the finger, which goes with the pages. */
export const SignatureItems = observer(({ sheet, contentOf }: Props) => {
  const { viewFile, stepTwo } = useStores()
  const { filePdfId } = stepTwo
  useEffect(() => viewFile.offerToPlace(), [viewFile, filePdfId])

  // A signature that nobody is to see has a box without a size.
  const boxes = viewFile.signPositionsStamp
    .map((box, index) => ({ ...box, index }))
    .filter(({ fileId, width }) => fileId === filePdfId && width > 1)
  const standing = boxes.filter(({ isFixed }) => isFixed)
  const moving = boxes.filter(({ isFixed }) => !isFixed)
  const mayMove = viewFile.checkResize === true
  const picture = contentOf ? undefined : shownPicture(viewFile)
  const sizeOf = (box: SignatureBox) => (contentOf ? box : DRAWN_BOX)

  const placeAgain = (index: number) => {
    if (moving.length) return showToastBottom(translate('stepThree.warningResignPosition'))
    viewFile.setPositionUnfixedByIndex(index)
  }
  return (
    <>
      <BoxLayer
        sheet={sheet}
        places={standing.filter(({ pageNumber }) => pageNumber === viewFile.currentPageNumber)}
        sizeOf={sizeOf}
      >
        {(box) => (
          <IconSignature
            picture={picture}
            onPlaceAgain={mayMove && !box.isShowReSelect ? () => placeAgain(box.index) : undefined}
          >
            {contentOf?.(box)}
          </IconSignature>
        )}
      </BoxLayer>
      {moving.map((box) => (
        <DraggableBox
          key={box.index}
          sheet={sheet}
          // A box that the contract has placed leaves its place at once.
          place={box.isShowReSelect ? box : WAITING_PLACE}
          size={sizeOf(box)}
          onGrab={() => viewFile.setShowSignText(false)}
          onDrop={(corner) => viewFile.caculatePosition(corner, sheet)}
          testID="signature-to-place"
        >
          <IconSignature picture={picture} hint={mayMove || viewFile.firstShowSignText}>
            {contentOf?.(box)}
          </IconSignature>
        </DraggableBox>
      ))}
    </>
  )
})
