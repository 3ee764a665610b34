/*
 * Imitates the system's notifications inside the page: a posted one becomes a card, and a tap on
 * it hands its data to the listeners.
 */
import type { LocalNotifications } from '@/platform/localNotifications.types'
import { clearShade, showNotification } from '@/platform/notificationShade.web'
import type { PushData } from '@/platform/push.types'

const listeners = new Set<(data: PushData) => void>()

export const localNotifications: LocalNotifications = {
  createChannel: async () => undefined,

  async post({ title, body, data }) {
    // The listeners are read at the tap, so one added after the post hears of it too.
    showNotification({ title, body, onOpen: () => listeners.forEach((listener) => listener(data)) })
  },

  onOpened(listener) {
    listeners.add(listener)
    return () => listeners.delete(listener)
  },

  removeAllDelivered: async () => clearShade(),
}
