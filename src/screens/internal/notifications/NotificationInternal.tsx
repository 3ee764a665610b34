/*
 * Gives the shared notification list its look for this edition: a title chosen by the
 * notification's type stands above the text, and the title loses its weight once the status is
 * set. The tab component passes the item to the list and resets the list's type in the store on
 * focus.
 */
import { useFocusEffect } from '@react-navigation/native'
import { memo, useCallback } from 'react'
import { StyleSheet } from 'react-native'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors, FontText } from '@/core/constants'
import { wordsOf } from '@/core/html'
import { i18n } from '@/core/i18n'
import { useStore } from '@/core/storeContext'
import { Notification } from '@/screens/notifications/Notification'
import { NotificationCard, type NotificationItemProps } from '@/screens/notifications/NotificationItem'
import { convertNotificationContent } from '@/stores/shared/notificationTexts'

/** What a notification is about, above what it says. */
const NotificationItemInternal = memo((props: NotificationItemProps) => {
  const { content, notitficationType: type, createdTime, status } = props.notification
  // A type without a title of its own falls back to the general one, since the key is built at run
  // time and may not exist.
  const titleTx = `notificationContentInternal.notify-title-${type}`
  return (
    <NotificationCard {...props}>
      <Text
        tx={i18n.exists(titleTx) ? titleTx : 'notification.notification'}
        style={[styles.title, status && styles.read]}
      />
      <Text text={wordsOf(convertNotificationContent(content, type, createdTime))} style={texts.body} />
    </NotificationCard>
  )
})
NotificationItemInternal.displayName = 'NotificationItemInternal'

/** The notification tab of the internal edition. */
export const NotificationInternal = () => {
  const { notificationStoreInternal: notifications } = useStore()
  // Without useCallback a new function at each render would run the effect again while the tab is
  // in focus.
  useFocusEffect(useCallback(() => notifications.putListTypeBack(), [notifications]))
  return <Notification Item={NotificationItemInternal} />
}

const styles = StyleSheet.create({
  title: { ...texts.heading, fontFamily: FontText.ROBOTO_BOLD },
  read: { fontFamily: FontText.ROBOTO_REGULAR, color: AppColors.textQuiet },
})
