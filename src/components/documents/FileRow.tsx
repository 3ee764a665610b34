/*
 * Draws one file as a row to tap: a picture that follows from its name, the name itself and, when
 * known, the size. The picture is chosen by the name as it came, while the text shows it decoded.
 * What a tap does is up to the owner.
 */
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors, FontText } from '@/core/constants'
import { decodeFileName } from '@/core/contractFiles'
import { getFileImage } from '@/core/fileTypes'
import { formatFileSize } from '@/core/format'
import { horizontalScale, perfectSize, responsiveFontSize, verticalScale } from '@/core/scaling'

/**
 * A size of 0 is treated like a missing one. The check turns it into a boolean, since a bare 0
 * would be drawn outside a `Text`, which React Native does not allow.
 */
type Props = { file: { fileName: string; fileSize?: number }; onPress: () => void }

/** A file that can be opened. */
export const FileRow = ({ file: { fileName, fileSize }, onPress }: Props) => (
  <TouchableOpacity style={styles.row} onPress={onPress} accessibilityRole="button" testID="file">
    <Image source={getFileImage(fileName)} resizeMode="contain" style={perfectSize(24, 29)} />
    <View style={styles.texts}>
      <Text text={decodeFileName(fileName)} style={styles.name} />
      {!!fileSize && <Text text={formatFileSize(fileSize)} style={styles.size} />}
    </View>
  </TouchableOpacity>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(12), paddingVertical: verticalScale(10) },
  texts: { flex: 1 },
  name: texts.heading,
  size: {
    fontSize: responsiveFontSize(12),
    lineHeight: verticalScale(18),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.textQuiet,
  },
})
