/*
 * Passes notices on to Android's toasts, with the constants taken from ToastAndroid, so callers
 * need not know the platform's numbers.
 */
import { ToastAndroid } from 'react-native'
import type { NativeToastModule } from '@/platform/nativeToast.types'

export const NativeToast: NativeToastModule = {
  SHORT: ToastAndroid.SHORT,
  LONG: ToastAndroid.LONG,
  TOP: ToastAndroid.TOP,
  CENTER: ToastAndroid.CENTER,
  BOTTOM: ToastAndroid.BOTTOM,
  show: (text) => ToastAndroid.show(text, ToastAndroid.SHORT),
  showWithGravity: (text, duration, placement) => ToastAndroid.showWithGravity(text, duration, placement),
}
