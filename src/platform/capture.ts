/*
 * Has the native package draw the view, then strips all white space from its Base64.
 */
import { captureRef } from 'react-native-view-shot'
import type { Capture } from '@/platform/capture.types'

export const capture: Capture = async (view) =>
  (await captureRef(view, { format: 'png', quality: 1, result: 'base64' })).replace(/\s/g, '')
