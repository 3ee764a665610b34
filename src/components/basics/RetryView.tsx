/*
 * Fills the free space with an illustration and a message below it. Whether `onRetry` is given
 * decides the rest: with it the message row is a button with a refresh icon and a larger touch
 * area; without it the same row is disabled and reads as plain text.
 */
import { Image, StyleSheet, TouchableOpacity, View, type ImageSourcePropType } from 'react-native'
import { HitArea } from '@/components/basics/HitArea'
import { Text } from '@/components/basics/Text'
import { AppColors, FontText } from '@/core/constants'
import { Icons } from '@/core/pictures'
import { horizontalScale, responsiveFontSize, verticalScale } from '@/core/scaling'

/**
 * `messageTx` is a key and wins over the ready-made `message`. With neither, the illustration
 * stands alone.
 */
type Props = { messageTx?: string; message?: string; onRetry?: () => void; illustration?: ImageSourcePropType }

/** What a list or document shows when it is empty or did not load. */
export const RetryView = ({ messageTx, message, onRetry, illustration = Icons.EMPTY_RESULT }: Props) => (
  <View style={styles.container}>
    <Image source={illustration} resizeMode="contain" style={styles.illustration} />
    <TouchableOpacity
      onPress={onRetry}
      disabled={!onRetry}
      accessibilityRole={onRetry && 'button'}
      testID={onRetry && 'retry'}
      style={styles.row}
    >
      {onRetry && (
        <>
          <HitArea />
          <Image source={Icons.REFRESH} style={styles.reload} />
        </>
      )}
      <Text tx={messageTx} style={styles.message}>
        {message}
      </Text>
    </TouchableOpacity>
  </View>
)

/**
 * The negative margin pulls the row up over the lower part of the illustration's box, so it has to
 * be checked again when that height or the picture changes.
 */
const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  illustration: { width: horizontalScale(220), height: verticalScale(220) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: verticalScale(-48),
    paddingHorizontal: horizontalScale(24),
  },
  reload: { width: horizontalScale(16), height: horizontalScale(16), marginRight: horizontalScale(8) },
  message: {
    flexShrink: 1,
    textAlign: 'center',
    fontSize: responsiveFontSize(14),
    fontFamily: FontText.FS_PF_BeauSans_Pro,
    color: AppColors.text,
  },
})
