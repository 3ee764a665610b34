/*
 * Draws grey shapes in the layout of a notification card while there are no rows to show. The
 * card, words and time styles are those of the real item, so a change of its frame carries over. A
 * column of ten fills the page.
 */
import { Animated, StyleSheet, View } from 'react-native'
import { useShimmerAnimation } from '@/components/basics/useShimmerAnimation'
import { AppColors } from '@/core/constants'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { notificationCard } from '@/screens/notifications/NotificationItem'

/** Stands for a notification while the list loads. */
export const NotificationItemSkeleton = () => {
  // The animation runs between 0.4 and 0.8, so the shapes pulse without vanishing. Each
  // placeholder starts its own.
  const { shimmerStyle } = useShimmerAnimation({ outputRange: [0.4, 0.8] })
  // Later styles win: the card's dot replaces the radius of `shape`, and the local `dot` then
  // replaces the primary colour with grey. `aria-hidden` keeps the empty shapes from screen
  // readers.
  return (
    <Animated.View style={[notificationCard.card, shimmerStyle]} aria-hidden testID="notification-skeleton">
      <View style={[styles.shape, notificationCard.dot, styles.dot]} />
      <View style={notificationCard.words}>
        <View style={[styles.shape, styles.text]} />
        <View style={[styles.shape, styles.summary]} />
        <View style={notificationCard.time}>
          <View style={[styles.shape, styles.clock]} />
          <View style={[styles.shape, styles.hour]} />
        </View>
      </View>
    </Animated.View>
  )
}

/** As many as fill the page. */
export const NotificationSkeletons = () => (
  <View style={styles.page}>
    {Array.from({ length: 10 }, (_, i) => (
      <NotificationItemSkeleton key={i} />
    ))}
  </View>
)

/**
 * `overflow: 'hidden'` cuts off the placeholders that do not fit, so ten can be drawn whatever the
 * height of the screen.
 */
const styles = StyleSheet.create({
  page: { flex: 1, gap: verticalScale(12), padding: horizontalScale(16), overflow: 'hidden' },
  shape: { borderRadius: 6, backgroundColor: AppColors.color_EAECF0 },
  dot: { backgroundColor: AppColors.color_EAECF0 },
  text: { height: 20 },
  summary: { width: '60%', height: 16 },
  clock: { width: 16, height: 16, borderRadius: 8 },
  hour: { width: 60, height: 16 },
})
