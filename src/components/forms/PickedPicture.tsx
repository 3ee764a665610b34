/*
 * Shows a picture in a frame, either just to look at or with the means to pick, replace and remove
 * it. The picture belongs to the owner: a tap first passes through `onChange`, then opens the
 * sheet that offers camera and library, and the functions in `source` do the picking. A new
 * picture appears here once the owner passes it as `picture`. The only state is whether the sheet
 * is open.
 */
import { useState } from 'react'
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native'
import { HitArea } from '@/components/basics/HitArea'
import { IconButton } from '@/components/basics/IconButton'
import { Text } from '@/components/basics/Text'
import { PictureSourceSheet } from '@/components/dialogs/PictureSourceSheet'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { useEdition } from '@/core/edition'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'

type Props = {
  /** In Base64. */
  picture?: string | null
  /** Without it the picture can only be replaced. */
  onClear?: () => void
  /** Who lets the user pick a picture, and takes it. */
  source: { getImageLaunchCamera: () => void; getImageLaunchImageLibrary: () => void }
  /** May ask before another picture is chosen. */
  onChange?: (choose: () => void) => void
}

/**
 * Expects bare Base64, as the data URI's prefix is added here. The image fills its parent
 * absolutely and so takes no part in the layout: the frame keeps its height whatever the
 * proportions of the picture, and `contain` shows all of it.
 */
const Drawn = ({ picture }: { picture: string }) => (
  <Image source={{ uri: `data:image/png;base64,${picture}` }} resizeMode="contain" style={StyleSheet.absoluteFill} />
)

/** The same picture, only to look at. */
export const ShownPicture = ({ picture }: { picture: string }) => (
  <View style={[styles.box, styles.shown]}>
    <Drawn picture={picture} />
  </View>
)

/** A picture from the camera or the library, and the way to another one. */
export const PickedPicture = ({ picture, onClear, source, onChange = (choose) => choose() }: Props) => {
  const { text } = useEdition()
  const [isChoosing, setChoosing] = useState(false)
  // The sheet opens only when the owner calls the function it is handed. An owner that asks first
  // calls it after a yes and does nothing after a no; the default calls it at once.
  const change = () => onChange(() => setChoosing(true))
  // An empty string counts as no picture, like null: the frame then shows the invitation, and the
  // buttons to change and delete are left out.
  return (
    <View style={styles.block}>
      <TouchableOpacity
        style={styles.box}
        onPress={change}
        accessibilityRole="button"
        accessibilityLabel={text(picture ? 'stepTwo.changeImageSign' : 'stepTwo.takeOrSelectPhoto')}
        testID="pick-picture"
      >
        {picture ? (
          <Drawn picture={picture} />
        ) : (
          <>
            <Image source={Icons.IMAGE_SIGN} resizeMode="contain" style={perfectSize(24, 24)} />
            <Text tx="stepTwo.takeOrSelectPhoto" style={texts.message} />
          </>
        )}
      </TouchableOpacity>
      <View style={styles.foot}>
        <Text tx={picture ? 'stepTwo.noteImageUpload' : 'stepTwo.uploadRequired'} style={styles.note} />
        {!!picture && (
          <>
            <TouchableOpacity onPress={change} accessibilityRole="button">
              <HitArea />
              <Text tx="stepTwo.changeImageSign" style={styles.change} />
            </TouchableOpacity>
            {onClear && (
              <IconButton
                icon={Icons.TRASH}
                label={text('stepTwo.delete')}
                iconStyle={perfectSize(18, 18)}
                onPress={onClear}
                testID="clear-picture"
              />
            )}
          </>
        )}
      </View>
      <PictureSourceSheet
        isVisible={isChoosing}
        onClose={() => setChoosing(false)}
        onCamera={source.getImageLaunchCamera}
        onLibrary={source.getImageLaunchImageLibrary}
      />
    </View>
  )
}

/**
 * `shown` holds only what differs from `box` and has to come after it in the style array, or the
 * dashed border would win.
 */
const styles = StyleSheet.create({
  block: { gap: verticalScale(6) },
  box: {
    height: verticalScale(150),
    alignItems: 'center',
    justifyContent: 'center',
    gap: verticalScale(8),
    overflow: 'hidden',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: horizontalScale(12),
    borderColor: AppColors.color_9CA3AF,
    backgroundColor: AppColors.color_FFFFFF,
  },
  shown: { borderStyle: 'solid', borderColor: AppColors.color_E5E7EB },
  foot: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(12) },
  note: { ...texts.detail, flex: 1 },
  change: { ...texts.heading, color: AppColors.textRed },
})
