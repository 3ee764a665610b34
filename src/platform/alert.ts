import { Alert, AppState } from 'react-native'
import type { ShowAlert } from '@/platform/alert.types'
import { layerOpened } from '@/platform/layers'

let lastClosed = () => {}

/** The phone shows one dialog at a time: the next one closes the last. */
const open: ShowAlert = (title, message, buttons = [{ text: 'OK' }], options) => {
  lastClosed()
  const closed = layerOpened()
  lastClosed = closed
  const closing = (then?: () => void) => () => {
    closed()
    then?.()
  }
  const watched = buttons.map((button) => ({ ...button, onPress: closing(button.onPress) }))
  Alert.alert(title, message, watched, { ...options, onDismiss: closing(options?.onDismiss) })
}

/** React Native loses a dialog that is asked for while the app is not in front: it waits for the user to come back. */
export const showAlert: ShowAlert = (...dialog) => {
  if (AppState.currentState === 'active') return open(...dialog)
  const subscription = AppState.addEventListener('change', (state) => {
    if (state !== 'active') return
    subscription.remove()
    open(...dialog)
  })
}
