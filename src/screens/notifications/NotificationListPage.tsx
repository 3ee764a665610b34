/*
 * Shows a paged list of notifications in which a swiped row uncovers a delete button, with a
 * question between that button and the deletion. The rows come from one of two store lists, and
 * the day headings are worked out while rendering by comparing neighbours. Which row is open,
 * which one is asked about and whether the box is ticked are local state, while the choice to skip
 * the question is kept in the store. Pressing delete either deletes at once or opens the dialog,
 * and confirming closes the dialog before the store is called. The header marks everything as read
 * after a question in a shared modal.
 */
import { observer } from 'mobx-react-lite'
import { useState, type ComponentType } from 'react'
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native'
import { CommonCheckBox } from '@/components/basics/componentKit'
import { HitArea } from '@/components/basics/HitArea'
import { Text } from '@/components/basics/Text'
import { ConfirmDialog } from '@/components/dialogs/ConfirmDialog'
import { PagedRows } from '@/components/layout/PagedRows'
import { SwipeRow } from '@/components/layout/SwipeRow'
import { texts } from '@/components/styles/texts'
import type { Id } from '@/core/api/endpoints'
import { AppColors, FontText } from '@/core/constants'
import { afterDialog } from '@/core/dialogs'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { NotificationItem, type NotificationItemProps } from '@/screens/notifications/NotificationItem'
import { NotificationSkeletons } from '@/screens/notifications/NotificationItemSkeleton'
import { useNotification } from '@/screens/notifications/useNotification'
import type { NotificationRecord } from '@/stores/notifications/NotificationList'
import { formatNotificationDateHeader } from '@/stores/shared/notificationTexts'

type Props = {
  isUnread: boolean
  onItemPress: (notification: NotificationRecord) => void
  /**
   * Takes the place of the usual row content. Its onPress closes the row while that row is swiped
   * open, and otherwise is the page's own onItemPress.
   */
  Item?: ComponentType<NotificationItemProps>
}

/** All notifications, or the unread ones, by day. */
export const NotificationListPage = observer(({ isUnread, onItemPress, Item = NotificationItem }: Props) => {
  const { notifications: store } = useStores()
  const list = isUnread ? store.notificationListUnread : store.notificationListAll
  /** The row whose button shows. */
  const [openId, setOpenId] = useState<Id>()
  // The id that the dialog asks about. Undefined keeps the dialog closed, so this one value holds
  // both its visibility and its target.
  const [toDelete, setToDelete] = useState<Id>()
  // The box ticked in the dialog. It reaches the store only on confirming, so cancelling forgets
  // it.
  const [isSilenced, setSilenced] = useState(false)

  // Closes the swiped row first, so that none stays open behind the dialog. Once the question has
  // been silenced the row goes straight to deletion.
  const askToDelete = (id: Id) => {
    setOpenId(undefined)
    if (store.skipDeleteConfirmThisSession) void store.deleteNotification(id)
    else setToDelete(id)
  }
  // Clears the tick along with the target, or the next question would open with the box already
  // ticked.
  const closeQuestion = () => {
    setToDelete(undefined)
    setSilenced(false)
  }
  // The tick has to be read before closeQuestion resets it for the next question. The deletion
  // waits for afterDialog, so the list isn't changed while the dialog is being closed. The id is
  // compared with undefined rather than tested for truth, so a falsy id would still be deleted.
  const confirm = () => {
    if (isSilenced) store.setSkipDeleteConfirmThisSession(true)
    const id = toDelete
    closeQuestion()
    if (id !== undefined) void afterDialog(300).then(() => store.deleteNotification(id))
  }

  // The first row asks for position -1, where there is no record, so the formatter is given
  // undefined instead of the lookup throwing.
  const dayOf = (position: number) => formatNotificationDateHeader(list.dataSearch[position]?.createdTime)
  // All rows share openId, so opening one closes the one that was open before.
  const renderItem = (notification: NotificationRecord, position: number) => {
    // A heading appears where the day differs from that of the row before: days A, A, B put one
    // above the first A and one above B. This needs rows of the same day to be adjacent, or a day
    // would get its heading twice.
    const day = dayOf(position)
    const { id } = notification
    return (
      <>
        {day !== dayOf(position - 1) && <Text text={day} style={styles.day} accessibilityRole="header" />}
        <SwipeRow
          isOpen={openId === id}
          onChange={(isOpen) => setOpenId(isOpen ? id : undefined)}
          width={horizontalScale(100)}
          action={
            <TouchableOpacity
              style={styles.delete}
              onPress={() => askToDelete(id)}
              accessibilityRole="button"
              testID={`delete-${id}`}
            >
              <Image source={Icons.TRASH} tintColor={AppColors.color_FFFFFF} style={styles.bin} />
              <Text tx="notification.delete" style={styles.deleteText} />
            </TouchableOpacity>
          }
        >
          <Item notification={notification} onPress={openId === id ? () => setOpenId(undefined) : onItemPress} />
        </SwipeRow>
      </>
    )
  }

  // The checkbox is offered only if the store permits skipping. Without it isSilenced stays false,
  // so confirming can't silence later questions.
  return (
    <>
      <PagedRows
        list={list}
        renderItem={renderItem}
        emptyTx="notification.noNotifications"
        header={<ReadAll />}
        placeholder={<NotificationSkeletons />}
        testID={isUnread ? 'unread-notifications' : 'all-notifications'}
      />
      <ConfirmDialog
        isVisible={toDelete !== undefined}
        title={translate('alert.alert')}
        messageComponent={
          <View style={styles.question}>
            <Text tx="notification.deleteNoti" style={styles.questionText} />
            {store.maySkipQuestion && (
              <CommonCheckBox
                label={translate('notification.doNotRepeat')}
                isChecked={isSilenced}
                onPress={() => setSilenced(!isSilenced)}
              />
            )}
          </View>
        }
        cancelText={translate(store.answersTx.no)}
        confirmText={translate(store.answersTx.yes)}
        onCancel={closeQuestion}
        onConfirm={confirm}
        testID="delete-notification"
      />
    </>
  )
})

const ReadAll = observer(() => {
  const { notifications } = useStores()
  const { confirmModalStore } = useStore()
  // Read inside an observer, so the button wakes and fades as the unread count or the loaded
  // unread list changes.
  const { hasUnread } = useNotification()
  // markAllAsRead is handed over as a bare reference, so it must work when it isn't called on the
  // notifications store.
  const ask = () =>
    confirmModalStore.openModalWithIcon({
      message: translate('notification.confirmMarkAllAsRead'),
      cancelText: translate('common.close'),
      confirmText: translate('common.confirm'),
      onConfirmCallback: notifications.markAllAsRead,
    })
  return (
    <TouchableOpacity
      style={styles.readAll}
      disabled={!hasUnread}
      onPress={ask}
      accessibilityRole="button"
      testID="read-all"
    >
      <HitArea />
      <Text tx="notification.readAll" style={[styles.readAllText, !hasUnread && styles.idle]} />
    </TouchableOpacity>
  )
})

const styles = StyleSheet.create({
  day: {
    ...texts.heading,
    marginTop: verticalScale(4),
    marginBottom: verticalScale(8),
    fontFamily: FontText.ROBOTO_BOLD,
  },
  delete: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: verticalScale(4),
    borderRadius: 12,
    backgroundColor: AppColors.primaryColor,
  },
  deleteText: { ...texts.detail, color: AppColors.color_FFFFFF },
  bin: perfectSize(20, 20),
  question: { gap: verticalScale(12) },
  questionText: { ...texts.message, textAlign: 'center' },
  readAll: { alignSelf: 'flex-end' },
  readAllText: { ...texts.heading, color: AppColors.textRed },
  idle: { color: AppColors.textQuiet },
})
