/*
 * A controlled picture field: the caller owns the picture and this code reports changes to it. A
 * tap on the frame opens the present picture on the DetailAttachment screen, or the source sheet
 * when there is none. The camera button always leads to that sheet, and what is picked there goes
 * back through onChange. The sheet's visibility is the one piece of state held here, so a new
 * picture shows once the caller passes it down again.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native'
import { IconButton } from '@/components/basics/IconButton'
import { PictureSourceSheet } from '@/components/dialogs/PictureSourceSheet'
import { FieldFrame } from '@/components/forms/FieldFrame'
import { AppColors } from '@/core/constants'
import { isPdfFile } from '@/core/fileTypes'
import { translate } from '@/core/i18n'
import { Icons, Pictures } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { pickIdentityPicture } from '@/stores/registerVeluna/pictures'
import type { IdentityPicture } from '@/stores/registerVeluna/types'

/**
 * The two optional parts, picture and onChange, give four cases. With neither, the frame is drawn
 * locked and can't be pressed. With just a picture it is locked but still opens for viewing. Once
 * onChange is given the buttons appear, and the trash button among them needs a picture as well.
 */
type Props = {
  label: string
  picture?: IdentityPicture
  /** Without it the picture can only be looked at. */
  onChange?: (picture?: IdentityPicture) => void
  /** The picture can't be shown. */
  onBroken?: () => void
  errorMessage?: string
  testID?: string
}

/** A place for a picture, which the user takes or chooses, looks at and takes away again. */
export const IdentityPictureSlot = ({ label, picture, onChange, onBroken, errorMessage, testID }: Props) => {
  const navigation = useNavigation()
  const [isChoosing, setChoosing] = useState(false)

  // The sheet can open from here just when onChange was given, since the frame is disabled while
  // both it and the picture are missing.
  const open = () => {
    if (!picture) return setChoosing(true)
    const { fileName, base64 } = picture
    navigation.navigate('DetailAttachment', { data: { fileName, base64 } })
  }
  // When nothing comes back, onChange isn't called and the present picture stays. That check
  // matters because onChange(undefined) is how the trash button takes the picture away, so passing
  // an empty result on would delete it.
  const pick = async (source: 'camera' | 'library') => {
    const picked = await pickIdentityPicture(source)
    if (picked) onChange?.(picked)
  }

  // A PDF goes through the same Image and can't be drawn as one. For a file name that isPdfFile
  // recognises the error handler is therefore left off, and onBroken is not told of a PDF that is
  // merely not an image.
  return (
    <FieldFrame label={label} asterisk error={!!errorMessage} errorMessage={errorMessage}>
      <View style={[styles.frame, !onChange && styles.locked]} testID={testID}>
        <TouchableOpacity
          style={styles.picture}
          onPress={open}
          disabled={!picture && !onChange}
          accessibilityRole="button"
          accessibilityLabel={label}
        >
          {picture ? (
            <Image
              source={{ uri: `data:image/png;base64,${picture.base64}` }}
              resizeMode="contain"
              onError={isPdfFile(picture.fileName) ? undefined : onBroken}
              style={styles.image}
            />
          ) : (
            <Image source={Pictures.image_default} style={perfectSize(32, 32)} />
          )}
        </TouchableOpacity>
        {onChange && (
          <View style={styles.buttons}>
            <IconButton
              icon={Pictures.icon_camera}
              iconStyle={perfectSize(22, 22)}
              label={translate('addCustomer.selectUpload')}
              onPress={() => setChoosing(true)}
              testID="choose-picture"
            />
            {picture && (
              <IconButton
                icon={Icons.TRASH}
                iconStyle={perfectSize(22, 22)}
                label={translate('stepTwo.delete')}
                onPress={() => onChange(undefined)}
                testID="remove-picture"
              />
            )}
          </View>
        )}
      </View>
      <PictureSourceSheet
        isVisible={isChoosing}
        tx="addCustomer.selectUpload"
        onClose={() => setChoosing(false)}
        onCamera={() => void pick('camera')}
        onLibrary={() => void pick('library')}
      />
    </FieldFrame>
  )
}

/**
 * The locked style follows frame in the style array, so its solid border and grey colours win
 * while height, border width and radius stay as they are.
 */
const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    height: verticalScale(150),
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 8,
    borderColor: AppColors.color_9CA1AA,
    backgroundColor: AppColors.color_FFFFFF,
  },
  locked: { borderStyle: 'solid', borderColor: AppColors.color_E5E7EB, backgroundColor: AppColors.color_F2F4F7 },
  picture: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: horizontalScale(8) },
  image: { width: '100%', height: '100%' },
  buttons: { justifyContent: 'center', gap: verticalScale(24), paddingHorizontal: horizontalScale(16) },
})
