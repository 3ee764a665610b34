import { Alert } from 'react-native'
import type { ShowAlert } from '@/platform/alert.types'

export const showAlert: ShowAlert = Alert.alert
