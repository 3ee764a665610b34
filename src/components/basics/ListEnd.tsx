import { ActivityIndicator, Image, StyleSheet, TouchableOpacity, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'

type Props = {
  /** The next page is on its way. */
  isLoading: boolean
  /** The next page did not come. */
  hasFailed: boolean
  onRetry: () => void
}

/** What stands below the last row of a list that is read by pages. */
export const ListEnd = ({ isLoading, hasFailed, onRetry }: Props) => (
  <View style={styles.end}>
    {isLoading ? (
      <ActivityIndicator size="large" color={AppColors.primaryColor} testID="next-page" />
    ) : (
      hasFailed && (
        <TouchableOpacity
          style={styles.retry}
          onPress={onRetry}
          accessibilityRole="button"
          accessibilityLiveRegion="polite"
          testID="retry-next-page"
        >
          <Image source={Icons.REFRESH} style={styles.icon} />
          <Text tx="common.moreNotLoaded" numberOfLines={2} style={styles.text} />
        </TouchableOpacity>
      )
    )}
  </View>
)

const styles = StyleSheet.create({
  // Always as high, or the list would take a change for more rows and ask for the failed page again by itself.
  end: { height: verticalScale(56), justifyContent: 'center' },
  retry: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: horizontalScale(8),
    // Clear of the button that leads back to the top.
    marginHorizontal: horizontalScale(48),
  },
  icon: perfectSize(16, 16),
  text: { ...texts.body, flexShrink: 1 },
})
