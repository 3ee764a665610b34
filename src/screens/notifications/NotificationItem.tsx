/*
 * Draws one notification as a card. The frame holds the dot, the time and the press, and takes the
 * words as children, so another kind of row can reuse it with its own content. The standard item
 * fills it with the converted text, then the contract's summary and a reason where there are any.
 * The frame's styles are exported so that a placeholder can take the same shape.
 */
import { memo, type ReactNode } from 'react'
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { formatTime } from '@/core/dates'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import type { NotificationRecord } from '@/stores/notifications/NotificationList'
import { convertNotificationContent } from '@/stores/shared/notificationTexts'

/**
 * The row hands its whole record back on a press, so one callback can serve a full list.
 */
export type NotificationItemProps = {
  notification: NotificationRecord
  onPress: (notification: NotificationRecord) => void
}

/** A notification's frame: whether it is new, what it says, and when it came. */
export const NotificationCard = ({
  notification,
  onPress,
  children,
}: NotificationItemProps & { children: ReactNode }) => {
  // An empty result leaves out the whole line, clock included.
  const time = formatTime(notification.createdTime)
  // A truthy `status` means read: it greys the card and the dot. The read styles come second in
  // their arrays and so override only the colour.
  const { id, status } = notification
  return (
    <TouchableOpacity
      style={[notificationCard.card, status && styles.readCard]}
      activeOpacity={0.7}
      onPress={() => onPress(notification)}
      accessibilityRole="button"
      testID={`notification-${id}`}
    >
      <View style={[notificationCard.dot, status && styles.readDot]} />
      <View style={notificationCard.words}>
        {children}
        {!!time && (
          <View style={notificationCard.time}>
            <Image source={Icons.CLOCK} tintColor={AppColors.textQuiet} style={styles.clock} />
            <Text text={time} style={styles.detail} />
          </View>
        )}
      </View>
    </TouchableOpacity>
  )
}

/**
 * `memo` compares the props by reference, so a row is redrawn only for another record or another
 * `onPress`. Callers should keep the callback stable.
 */
export const NotificationItem = memo((props: NotificationItemProps) => {
  const { content, notitficationType, createdTime, contractSummary, reason } = props.notification
  const text = convertNotificationContent(content, notitficationType, createdTime)
  // An empty text falls back to the general word for a notification, so a card is never blank. The
  // `!!` matters in React Native, where an empty string left directly inside a `View` is an error.
  return (
    <NotificationCard {...props}>
      <Text text={text || translate('notification.notification')} style={styles.text} />
      {!!contractSummary && <Text text={`[${contractSummary}]`} numberOfLines={1} style={styles.detail} />}
      {!!reason && (
        <Text text={`${translate('shortenFunc.reason1')}: ${reason}`} numberOfLines={1} style={styles.detail} />
      )}
    </NotificationCard>
  )
})
// The component inside `memo` is an anonymous arrow function, so developer tools would have no
// name to show without this.
NotificationItem.displayName = 'NotificationItem'

/** The frame of a card, for what stands in its place too. */
export const notificationCard = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: horizontalScale(10),
    padding: horizontalScale(12),
    borderWidth: 1,
    borderRadius: 12,
    borderColor: AppColors.color_EAECF0,
    backgroundColor: AppColors.color_FFFFFF,
  },
  dot: { width: 8, height: 8, marginTop: verticalScale(6), borderRadius: 4, backgroundColor: AppColors.primaryColor },
  words: { flex: 1, gap: verticalScale(4) },
  time: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(4) },
})

const styles = StyleSheet.create({
  readCard: { backgroundColor: AppColors.color_F9FAFB },
  readDot: { backgroundColor: AppColors.color_BBBEC5 },
  text: texts.heading,
  detail: texts.detail,
  clock: perfectSize(14, 14),
})
