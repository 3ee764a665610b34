/*
 * Fills the box that its parent gives it with a dashed frame, which holds the picture of a
 * signature or, without one, the children. A button to place it again and a hint about dragging
 * are added on request. Apart from that button, nothing here takes touches, so a finger on the
 * signature reaches the view around it, such as one that can be dragged.
 */
import type { ReactNode } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { IconButton } from '@/components/basics/IconButton'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { perfectSize } from '@/core/scaling'

/**
 * `picture` is the bare Base64 text: the prefix that makes it a PNG data address is added here, so
 * a value that already has one would get it twice. An empty text counts as no picture.
 */
type Props = {
  /** In Base64. */
  picture?: string
  /** What the signature shows without a picture. */
  children?: ReactNode
  /** It says that it can be dragged. */
  hint?: boolean
  /**
   * Giving this handler is what makes the button appear.
   */
  onPlaceAgain?: () => void
}

/** The signature as it will be stamped, in its box on the page. */
export const IconSignature = ({ picture, children, hint, onPlaceAgain }: Props) => (
  <View style={styles.box} testID="signature">
    <View style={styles.frame}>
      {picture ? (
        <Image
          source={{ uri: `data:image/png;base64,${picture}` }}
          resizeMode="contain"
          style={styles.picture}
          testID="signature-picture"
        />
      ) : (
        children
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

/**
 * `frame` passes on no touches to what is inside it, so children that should react to a tap cannot
 * stand there. The button is moved out by 10, half of the 20 given for its size, to sit around the
 * corner. The hint begins at 100% of the height, below the box, and so does not change the size of
 * the signature.
 */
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
