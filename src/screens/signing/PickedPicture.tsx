import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native'
import { HitArea } from '@/components/basics/HitArea'
import { IconButton } from '@/components/basics/IconButton'
import { Text } from '@/components/basics/Text'
import { SelectSheet } from '@/components/forms/SelectSheet'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { useEdition } from '@/core/edition'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'

type Props = {
  /** In Base64. */
  picture?: string
  onClear: () => void
}

/** A picture from the camera or the library, and the way to another one. */
export const PickedPicture = observer(({ picture, onClear }: Props) => {
  const { stores, text } = useEdition()
  const { stepTwo } = stores(useStore())
  const [isChoosing, setChoosing] = useState(false)
  const ways = [
    { id: 'camera', label: text('stepTwo.takeAPhoto'), pick: stepTwo.getImageLaunchCamera },
    { id: 'library', label: text('stepTwo.collection'), pick: stepTwo.getImageLaunchImageLibrary },
  ]
  return (
    <View style={styles.block}>
      <TouchableOpacity
        style={styles.box}
        onPress={() => setChoosing(true)}
        accessibilityRole="button"
        accessibilityLabel={text(picture ? 'stepTwo.changeImageSign' : 'stepTwo.takeOrSelectPhoto')}
        testID="pick-picture"
      >
        {picture ? (
          <Image
            source={{ uri: `data:image/png;base64,${picture}` }}
            resizeMode="contain"
            style={StyleSheet.absoluteFill}
          />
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
            <TouchableOpacity onPress={() => setChoosing(true)} accessibilityRole="button">
              <HitArea />
              <Text tx="stepTwo.changeImageSign" style={styles.change} />
            </TouchableOpacity>
            <IconButton
              icon={Icons.TRASH}
              label={text('stepTwo.delete')}
              iconStyle={perfectSize(18, 18)}
              onPress={onClear}
            />
          </>
        )}
      </View>
      {isChoosing && (
        <SelectSheet
          title={text('stepTwo.upload')}
          options={ways}
          // The camera opens over the screen, not over the sheet that is closing.
          onSelect={({ pick }) => setTimeout(pick, 400)}
          onClose={() => setChoosing(false)}
        />
      )}
    </View>
  )
})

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
  foot: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(12) },
  note: { ...texts.detail, flex: 1 },
  change: { ...texts.heading, color: AppColors.textRed },
})
