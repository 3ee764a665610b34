/*
 * Shows a signature's picture in a dashed box, or a prompt when there is none, and opens a sheet
 * to take or choose another. The box keeps just the open state of the sheet; the picture comes in
 * as an address, and the new one goes to the editor, whose two functions the sheet calls. A tap
 * first passes through onChange, so the owner can step in before the sheet opens. Removing is left
 * to the owner entirely.
 */
import { useState } from 'react'
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native'
import { IconButton } from '@/components/basics/IconButton'
import { Text } from '@/components/basics/Text'
import { PictureSourceSheet } from '@/components/dialogs/PictureSourceSheet'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import type { SignatureEditor } from '@/stores/contract/signingMethods/SignatureEditor'

type Props = {
  /**
   * Its camera and library functions are handed to the sheet by themselves, so they have to work
   * without being called on the editor.
   */
  editor: SignatureEditor
  /** The picture's address, "" without one. */
  uri: string
  /**
   * Reached only while there is a picture, as the bin isn't drawn for an empty address.
   */
  onRemove: () => void
  /** May ask before it lets the user choose another picture. */
  onChange?: (choose: () => void) => void
}

/** The picture of a signature, which the user takes, changes and removes here. */
export const SignatureBox = ({ editor, uri, onRemove, onChange = (choose) => choose() }: Props) => {
  // Turned on only by the function that onChange receives. By default that is called at once, so a
  // tap opens the sheet; an owner may call it later, say after a question, and if it never does
  // the sheet stays closed.
  const [isChoosing, setChoosing] = useState(false)
  return (
    <View style={styles.box}>
      <TouchableOpacity
        style={styles.picture}
        onPress={() => onChange(() => setChoosing(true))}
        accessibilityRole="button"
        accessibilityLabel={translate('addSignature.signature')}
        testID="signature-picture"
      >
        {uri ? (
          <Image source={{ uri }} resizeMode="contain" style={styles.image} testID="signature-image" />
        ) : (
          <>
            <Text tx="addSignature.signature" numberOfLines={2} style={styles.title} />
            <Text tx="addSignature.selectPhoto" numberOfLines={2} style={styles.hint} />
          </>
        )}
      </TouchableOpacity>
      {!!uri && (
        <IconButton
          icon={Icons.TRASH}
          iconStyle={perfectSize(20, 20)}
          label={translate('stepTwo.delete')}
          style={styles.remove}
          onPress={onRemove}
          testID="remove-signature"
        />
      )}
      <PictureSourceSheet
        isVisible={isChoosing}
        onClose={() => setChoosing(false)}
        onCamera={editor.getImageLaunchCamera}
        onLibrary={editor.getImageLaunchImageLibrary}
      />
    </View>
  )
}

/**
 * The bin lies over the picture's corner but is a sibling of the touchable area, not a child, so
 * pressing it removes the picture without also opening the sheet.
 */
const styles = StyleSheet.create({
  box: {
    height: verticalScale(150),
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 12,
    borderColor: AppColors.color_9CA1AA,
    backgroundColor: AppColors.color_FFFFFF,
  },
  picture: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: horizontalScale(16) },
  image: { width: '80%', height: '80%' },
  title: texts.heading,
  hint: { ...texts.detail, marginTop: verticalScale(4) },
  remove: { position: 'absolute', right: horizontalScale(10), bottom: verticalScale(10) },
})
