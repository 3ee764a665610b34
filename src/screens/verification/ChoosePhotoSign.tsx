/*
 * Offers three sources for the look of the signature and draws the content of the active tab. The
 * active tab and the pictures are kept in the `choosePhoto` store, so changing tabs unmounts a
 * branch without the component itself losing a picture. `validateStepTwo` of the same store
 * decides whether the next button is on.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { PickedPicture } from '@/components/forms/PickedPicture'
import { DrawnSignature } from '@/components/identity/DrawnSignature'
import { TabBar } from '@/components/layout/TabBar'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { useStores } from '@/core/edition'
import { DRAWN_BOX } from '@/core/pageGeometry'
import { horizontalScale, screenWidth, verticalScale } from '@/core/scaling'
import { NextBar } from '@/screens/verification/NextBar'
import type { StepProps } from '@/screens/verification/steps'
import { SystemSignature } from '@/screens/verification/SystemSignature'
import { SOURCE } from '@/stores/signing/look/look'

/**
 * The ids are the same constants that the branches below compare with `indexOfActiveTab`, so a new
 * tab needs both an entry here and a branch there.
 */
const TABS = [
  { id: SOURCE.REGISTERED, labelTx: 'stepTwo.registeredImageVetify' },
  { id: SOURCE.UPLOADED, labelTx: 'stepTwo.uploadImage' },
  { id: SOURCE.DRAWN, labelTx: 'stepTwo.drawSignature1' },
]

/** How the signature under the terms will look. */
export const ChoosePhotoSign = observer(({ onNext }: StepProps) => {
  const { choosePhoto } = useStores()
  const { indexOfActiveTab: source } = choosePhoto
  return (
    <>
      <TabBar tabs={TABS} activeTabIndex={source} onTabPress={choosePhoto.onClickItemTabSign} />
      <View style={styles.content}>
        {source === SOURCE.REGISTERED && (
          <>
            <View style={styles.signature}>
              <SystemSignature width={WIDTH} />
            </View>
            <Text tx="stepTwo.deffaultImageRequired" style={texts.detail} />
          </>
        )}
        {source === SOURCE.UPLOADED && (
          <PickedPicture
            source={choosePhoto}
            picture={choosePhoto.imagePathFromDevice}
            onClear={choosePhoto.clearPicture}
          />
        )}
        {source === SOURCE.DRAWN && (
          <DrawnSignature picture={choosePhoto.imageDrawPath} onChange={choosePhoto.setImageDrawPath} />
        )}
      </View>
      <NextBar isEnabled={choosePhoto.validateStepTwo} onNext={onNext} />
    </>
  )
})

/**
 * The screen width less the padding that `content` puts on both sides: if 16 scales to 16, a
 * screen of 390 leaves 358. The constant may stand below the component because it is read only
 * when that renders, after the module has loaded.
 */
const WIDTH = screenWidth - 2 * horizontalScale(16)

/**
 * `signature` takes its proportions from `DRAWN_BOX` because `SystemSignature` scales its letters
 * and padding by the width of that same box; another ratio would leave them too large or too small
 * for the height.
 */
const styles = StyleSheet.create({
  content: { flex: 1, gap: verticalScale(12), padding: horizontalScale(16) },
  signature: {
    aspectRatio: DRAWN_BOX.width / DRAWN_BOX.height,
    borderWidth: 1,
    borderRadius: horizontalScale(12),
    borderColor: AppColors.color_C2C2C2,
    backgroundColor: AppColors.color_FFFFFF,
  },
})
