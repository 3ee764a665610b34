import { observer } from 'mobx-react-lite'
import { Image, StyleSheet, View } from 'react-native'
import { IconButton } from '@/components/basics/IconButton'
import { Text } from '@/components/basics/Text'
import { BoxLayer } from '@/components/documents/BoxLayer'
import { DraggableBox } from '@/components/documents/DraggableBox'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { useEdition } from '@/core/edition'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { perfectSize } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { showToastBottom } from '@/core/toasts'
import type { Size } from '@/platform/pdfGeometry'
import { WAITING_PLACE } from '@/stores/contract/signing/engine/boxes'
import { pictureOf } from '@/stores/contract/signing/engine/checks'

/** The user's boxes on the page: those that stand there, and the one that the finger moves, which goes with the pages. */
export const SignatureItems = observer(({ view }: { view: Size }) => {
  const { viewFile, stepTwo } = useEdition().stores(useStore())
  const boxes = viewFile.signPositionsStamp
    .map((box, index) => ({ ...box, index }))
    .filter(({ fileId }) => fileId === stepTwo.filePdfId)
  const standing = boxes.filter(({ isFixed }) => isFixed)
  const moving = boxes.filter(({ isFixed }) => !isFixed)
  const mayMove = viewFile.checkResize === true

  const placeAgain = (index: number) => {
    if (moving.length) return showToastBottom(translate('stepThree.warningResignPosition'))
    viewFile.setPositionUnfixedByIndex(index)
  }
  return (
    <>
      <BoxLayer view={view} places={standing.filter(({ pageNumber }) => pageNumber === viewFile.currentPageNumber)}>
        {({ index, isShowReSelect }) => (
          <IconSignature onPlaceAgain={mayMove && !isShowReSelect ? () => placeAgain(index) : undefined} />
        )}
      </BoxLayer>
      {moving.map((box) => (
        <DraggableBox
          key={box.index}
          view={view}
          // A box that the contract has placed leaves its place at once.
          place={box.isShowReSelect ? box : WAITING_PLACE}
          onGrab={() => viewFile.setShowSignText(false)}
          onDrop={(corner) => viewFile.caculatePosition(corner, view)}
          testID="signature-to-place"
        >
          <IconSignature hint={mayMove || viewFile.firstShowSignText} />
        </DraggableBox>
      ))}
    </>
  )
})

type Props = { hint?: boolean; onPlaceAgain?: () => void }

/** The signature as it will be stamped. */
const IconSignature = observer(({ hint, onPlaceAgain }: Props) => {
  const picture = pictureOf(useEdition().stores(useStore()).viewFile)
  return (
    <View style={styles.box} testID="signature">
      <View style={styles.frame}>
        {!!picture && (
          <Image
            source={{ uri: `data:image/png;base64,${picture}` }}
            resizeMode="contain"
            style={styles.picture}
            testID="signature-picture"
          />
        )}
      </View>
      {onPlaceAgain && (
        <IconButton
          icon={Icons.RELOAD}
          label={translate('stepThree.reSelect')}
          iconStyle={perfectSize(12, 12)}
          style={styles.again}
          onPress={onPlaceAgain}
          testID="place-again"
        />
      )}
      {hint && (
        <View style={styles.hint}>
          <Text tx="stepThree.dragToMove" numberOfLines={1} style={styles.hintText} />
        </View>
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  box: { flex: 1, pointerEvents: 'box-none' },
  frame: {
    flex: 1,
    padding: 2,
    borderWidth: 0.7,
    borderStyle: 'dashed',
    borderRadius: 6,
    borderColor: AppColors.primaryColor,
    backgroundColor: 'rgba(247, 248, 250, 0.5)',
    pointerEvents: 'none',
  },
  picture: { flex: 1 },
  again: {
    position: 'absolute',
    top: -10,
    right: -10,
    ...perfectSize(20, 20),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: AppColors.color_FFFFFF,
  },
  hint: {
    position: 'absolute',
    top: '100%',
    alignSelf: 'center',
    marginTop: 4,
    paddingHorizontal: 8,
    borderRadius: 8,
    backgroundColor: AppColors.color_4C515B,
    pointerEvents: 'none',
  },
  hintText: { ...texts.detail, color: AppColors.color_FFFFFF },
})
