/** What the notification tab's dot depends on. */
export const useNotification = () => ({ hasUnread: false })
