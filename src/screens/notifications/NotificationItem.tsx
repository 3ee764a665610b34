import { memo } from 'react'
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { formatTime } from '@/core/dates'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import type { NotificationRecord } from '@/stores/contract/notifications/NotificationList'
import { convertNotificationContent } from '@/stores/shared/notificationTexts'

type Props = { notification: NotificationRecord; onPress: (notification: NotificationRecord) => void }

export const NotificationItem = memo(({ notification, onPress }: Props) => {
  const { id, content, notitficationType, createdTime, status, contractSummary, reason } = notification
  const text = convertNotificationContent(content, notitficationType, createdTime)
  const time = formatTime(createdTime)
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
        <Text text={text || translate('notification.notification')} style={styles.text} />
        {!!contractSummary && <Text text={`[${contractSummary}]`} numberOfLines={1} style={styles.detail} />}
        {!!reason && (
          <Text text={`${translate('shortenFunc.reason1')}: ${reason}`} numberOfLines={1} style={styles.detail} />
        )}
        {!!time && (
          <View style={notificationCard.time}>
            <Image source={Icons.CLOCK} tintColor={AppColors.textQuiet} style={styles.clock} />
            <Text text={time} style={styles.detail} />
          </View>
        )}
      </View>
    </TouchableOpacity>
  )
})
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
