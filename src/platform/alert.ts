import { Alert, AppState } from 'react-native'
import type { ShowAlert } from '@/platform/alert.types'

/** React Native loses a dialog that is asked for while the app is not in front: it waits for the user to come back. */
export const showAlert: ShowAlert = (...dialog) => {
  if (AppState.currentState === 'active') return Alert.alert(...dialog)
  const subscription = AppState.addEventListener('change', (state) => {
    if (state !== 'active') return
    subscription.remove()
    Alert.alert(...dialog)
  })
}
