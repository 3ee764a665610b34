/*
 * Lists the photos that the store asks for, each as an empty frame or as the picture taken. A tap
 * notes in the store which photo is wanted and opens the camera route given by the owner. The
 * component is a MobX observer, so it draws again when observable values that it read from the
 * store change. It keeps no state of its own.
 */
import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native'
import { IconButton } from '@/components/basics/IconButton'
import { RequiredMark } from '@/components/basics/RequiredMark'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Pictures } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import type { IdentityPhoto, IdentityPhotos } from '@/stores/shared/IdentityPhotos'

/**
 * Typed as a Record over IdentityPhoto, so a new kind of photo doesn't compile until it has a
 * label here. The values are translation keys, used for the visible label and for the spoken one.
 */
const LABELS: Record<IdentityPhoto, string> = {
  imagePortrait: 'pickPhotoVerify.photoPortrait',
  imagePreviousPhoto: 'pickPhotoVerify.front',
  imageAfterPhoto: 'pickPhotoVerify.back',
  imageHCPhoto: 'pickPhotoVerify.passport',
}

type Props = {
  /**
   * Gives the list of photos to take, their order, and under each photo's name its Base64 data.
   */
  photos: IdentityPhotos
  /** The route that takes them. */
  camera: 'Camera' | 'CameraSign'
}

/** What has to be photographed to prove an identity: a frame for each, that the camera fills. */
export const IdentityPhotoSlots = observer(({ photos, camera }: Props) => {
  const navigation = useNavigation()
  return (
    <View style={styles.list}>
      <Text tx={photos.isPassport ? 'pickPhotoVerify.photoHC' : 'pickPhotoVerify.photoCCCD'} style={styles.advice} />
      {photos.photos.map((photo) => {
        // Navigation carries no parameters, so the store is what tells which slot was tapped. The
        // wanted photo is set before the camera opens, so that the new screen can't start with the
        // choice of an earlier tap.
        const take = () => {
          photos.setWantedPhoto(photo)
          navigation.navigate(camera)
        }
        // Shared by both forms of the slot: inside the frame while it is empty, above it once
        // there is a picture.
        const label = (
          <Text style={styles.label}>
            <Text tx={LABELS[photo]} />
            <RequiredMark />
          </Text>
        )
        // Missing data and an empty string both count as not taken. The whole frame is then the
        // button.
        if (!photos[photo])
          return (
            <TouchableOpacity
              key={photo}
              style={styles.frame}
              onPress={take}
              accessibilityRole="button"
              accessibilityLabel={translate(LABELS[photo])}
              testID={photo}
            >
              {label}
              <Image source={Pictures.iconAdd} style={styles.add} />
            </TouchableOpacity>
          )
        // Once taken, the picture itself doesn't react to taps; the small button in its corner
        // takes it again. That button carries the same testID as the empty frame, so a test can
        // start the camera in either state.
        return (
          <View key={photo} style={styles.slot}>
            {label}
            <View style={[styles.frame, photo === 'imagePortrait' && styles.portrait]}>
              <Image
                source={{ uri: `data:image/png;base64,${photos[photo]}` }}
                resizeMode="contain"
                style={styles.picture}
                testID={`${photo}-taken`}
              />
              <IconButton
                icon={Pictures.editImage}
                iconStyle={perfectSize(15, 15)}
                label={`${translate('viewCamera.capture')}: ${translate(LABELS[photo])}`}
                style={styles.edit}
                onPress={take}
                testID={photo}
              />
            </View>
          </View>
        )
      })}
    </View>
  )
})

/**
 * The portrait style follows the frame style in the array and replaces its size: 202 by 116
 * becomes 139 by 202, upright. It applies only to a taken picture; the empty portrait frame is as
 * wide as the others.
 */
const styles = StyleSheet.create({
  list: { alignItems: 'center', gap: verticalScale(20) },
  advice: { ...texts.message, textAlign: 'center' },
  slot: { alignItems: 'center', gap: verticalScale(8) },
  label: { ...texts.heading, textAlign: 'center' },
  frame: {
    ...perfectSize(202, 116),
    alignItems: 'center',
    padding: horizontalScale(8),
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: horizontalScale(8),
    borderColor: AppColors.color_9CA3AF,
    backgroundColor: AppColors.color_FFFFFF,
  },
  portrait: perfectSize(139, 202),
  add: { ...perfectSize(36, 36), marginVertical: 'auto' },
  picture: { width: '100%', height: '100%' },
  edit: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    ...perfectSize(25, 25),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: horizontalScale(8),
    backgroundColor: AppColors.color_FFFFFF,
  },
})
