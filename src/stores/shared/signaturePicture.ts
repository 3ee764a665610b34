import { i18n } from '@/core/i18n'
import { showToastInfo } from '@/core/toasts'
import type { PickedPicture } from '@/platform/pickPicture.types'

const MAX_BYTES = 2 * 1024 * 1024
const TYPES = ['image/jpeg', 'image/png', 'image/jpg']

/** A picture that a signature can show, in Base64. What is wrong with another one is told here. */
export const signaturePicture = (picked: PickedPicture | null) => {
  if (!picked) return undefined
  const refuse = (key: string) => void showToastInfo(i18n.t(key), false)
  if (!TYPES.includes(picked.type)) return refuse('stepTwo.uploadRequired2')
  if (picked.size > MAX_BYTES) return refuse('stepTwo.sizeRequired')
  return picked.base64.replace(/\s/g, '')
}
