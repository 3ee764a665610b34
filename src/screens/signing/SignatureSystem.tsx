/*
 * Draws the system's signature from the settings in stepTwo and the signer's data, both as a
 * preview and as the view from which a picture can be made. Picture and text share a box of fixed
 * width; position sets the direction, and the ratio sets how they divide the space. The lines of
 * text come from signatureLines on each render, so a changed setting shows at once.
 */
import { observer } from 'mobx-react-lite'
import type { RefObject } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { Text } from '@/components/basics/Text'
import { AppColors, FontText, SignaturePosition } from '@/core/constants'
import { useEdition, useStores } from '@/core/edition'
import { screenWidth } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { signatureLines } from '@/stores/signing/look/signatureLines'

/** As wide as a card leaves room for, and no wider on tablets: the picture is to show the same letters everywhere. */
const WIDTH = Math.min(screenWidth, 400) - 52
/** In the proportions that a signature has on the page. */
const HEIGHT = (WIDTH * 136.6) / 300
/**
 * Minimum height with the picture above or below the text. Otherwise HEIGHT applies: a 360 wide
 * screen gives WIDTH 308 and a height of about 140.
 */
const HEIGHT_STACKED = 237

/**
 * The position names the side of the picture. The picture comes first in the tree, so plain
 * directions put it left or on top and the reversed ones right or at the bottom.
 */
const DIRECTION = {
  [SignaturePosition.LEFT]: 'row',
  [SignaturePosition.RIGHT]: 'row-reverse',
  [SignaturePosition.TOP]: 'column',
  [SignaturePosition.BOTTOM]: 'column-reverse',
  [SignaturePosition.CENTER]: 'row',
} as const

/**
 * Horizontal place of the green tick. The top and bottom entries fall back to the left, as the
 * text does.
 */
const TICK_SIDE = {
  left: 'flex-start',
  right: 'flex-end',
  center: 'center',
  top: 'flex-start',
  bottom: 'flex-start',
} as const

/** Letters shrink with the share of the width that is left to the text. */
const fontSizeBeside = (textShare: number) => ({ 40: 12, 30: 10 })[textShare] ?? 14

type Props = {
  /** Gets the part that makes the signature's picture. */
  view?: RefObject<View | null>
  /**
   * Called when the picture has loaded and also when it fails, so a waiting caller is released
   * either way. Without a picture to draw it is not called at all.
   */
  onPictureLoad?: () => void
}

/** The signature that the system makes of the user's data, as they have set it up. */
export const SignatureSystem = observer(({ view, onPictureLoad }: Props) => {
  const { loginStore } = useStore()
  const { text } = useEdition()
  const { stepOne, stepTwo } = useStores()
  const { shownKeys, picture, signaturePosition, signatureRatio, alignContentPosition: side } = stepTwo
  const hasPicture = shownKeys.includes('isShowSignature')
  // A ratio of "60:40" gives the picture 60 and the text 40, and fontSizeBeside then picks size
  // 12.
  const [pictureShare, textShare] = signatureRatio.split(':').map(Number)
  const isStacked = signaturePosition === SignaturePosition.TOP || signaturePosition === SignaturePosition.BOTTOM
  const minHeight = hasPicture && isStacked ? HEIGHT_STACKED : HEIGHT
  const signer = {
    typeCertificate: stepOne.typeCertificate,
    signByDefault: stepOne.signByDefault,
    nameSignByDefault: stepOne.nameSignByDefault,
    email: stepTwo.email,
    enterpriseType: loginStore.enterpriseType,
  }
  // The ratio sets the letter size only beside a picture; text alone uses the size from the store.
  const textStyle = {
    fontSize: hasPicture ? fontSizeBeside(textShare) : stepTwo.fontSizeTextSign,
    textAlign: side === 'right' || side === 'center' ? side : 'left',
    fontWeight: stepTwo.letters?.isBold ? 'bold' : undefined,
    fontStyle: stepTwo.letters?.isItalic ? 'italic' : undefined,
  } as const
  // Setting collapsable to false keeps a native view behind the ref on Android. The tick comes
  // before the lines and fills the text area, so it lies behind the letters.
  return (
    <View
      ref={view}
      collapsable={false}
      style={[styles.box, { minHeight, flexDirection: DIRECTION[signaturePosition] }]}
    >
      {hasPicture && (
        <View style={[styles.picture, { flexGrow: pictureShare }]}>
          {!!picture && (
            <Image
              source={{ uri: `data:image/png;base64,${picture}` }}
              resizeMode="contain"
              style={StyleSheet.absoluteFill}
              onLoad={onPictureLoad}
              onError={onPictureLoad}
            />
          )}
        </View>
      )}
      <View style={[styles.text, { flexGrow: textShare }]}>
        {shownKeys.includes('isGreenTick') && (
          <View style={[styles.tick, { alignItems: TICK_SIDE[side] }]}>
            <Svg width={78} height={78} viewBox="0 0 24 24">
              <Path
                d="M4 12.5 l5 5 L20 6.5"
                stroke={AppColors.color_00CC5C}
                strokeOpacity={0.6}
                strokeWidth={3}
                fill="none"
              />
            </Svg>
          </View>
        )}
        {signatureLines(shownKeys, stepTwo, signer, text).map((line, i) => (
          <Text key={i} text={line} style={[styles.line, textStyle]} />
        ))}
      </View>
    </View>
  )
})

/**
 * A flexBasis of 0 makes the shares divide the whole width and not just what the content leaves
 * over: at 308 wide, less the margin of 6, 60:40 gives about 181 and 121.
 */
const styles = StyleSheet.create({
  box: { width: WIDTH, alignItems: 'stretch' },
  picture: { flexBasis: 0, flexShrink: 1, marginRight: 6 },
  text: { flexBasis: 0, flexShrink: 1, justifyContent: 'center' },
  tick: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
  line: { marginBottom: 6, fontFamily: FontText.ROBOTO_REGULAR, color: AppColors.color_0000FF },
})
