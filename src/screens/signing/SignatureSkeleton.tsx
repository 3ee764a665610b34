/*
 * Draws grey placeholder shapes for the source field, the preview, a heading and four rows of
 * settings. They have fixed sizes and need no data from a store, so they can be shown before
 * anything has loaded.
 */
import { Animated, StyleSheet, View } from 'react-native'
import { useShimmerAnimation } from '@/components/basics/useShimmerAnimation'
import { AppColors } from '@/core/constants'
import { horizontalScale, verticalScale } from '@/core/scaling'

/** Stands for the look of the signature until the step has loaded. */
export const SignatureSkeleton = () => {
  // One animated style on the outer card makes all the shapes shimmer together.
  const { shimmerStyle } = useShimmerAnimation()
  // The shapes carry no information, so aria-hidden keeps them from screen readers.
  return (
    <Animated.View style={[styles.card, shimmerStyle]} aria-hidden>
      <View style={[styles.shape, styles.field]} />
      <View style={styles.picture} />
      <View style={[styles.shape, styles.title]} />
      {[1, 2, 3, 4].map((row) => (
        <View key={row} style={styles.row}>
          <View style={[styles.shape, styles.box]} />
          <View style={[styles.shape, styles.line]} />
        </View>
      ))}
    </Animated.View>
  )
}

/**
 * The picture has a dashed outline and no fill, unlike the solid shapes around it.
 */
const styles = StyleSheet.create({
  card: { gap: verticalScale(12) },
  shape: { borderRadius: 4, backgroundColor: AppColors.color_EFEFEF },
  field: { height: 48, borderRadius: 12 },
  picture: {
    height: 200,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 12,
    borderColor: AppColors.color_D1D3D8,
  },
  title: { width: 150, height: 16 },
  row: { flexDirection: 'row', gap: horizontalScale(8) },
  box: { width: 18, height: 18 },
  line: { width: 200, height: 16 },
})
