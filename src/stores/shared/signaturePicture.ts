import { i18n } from '@/core/i18n'
import { checkPermission } from '@/core/permissions'
import { showToastInfo } from '@/core/toasts'
import { logError } from '@/platform/monitoring'
import { pickPicture } from '@/platform/pickPicture'

export type PictureSource = 'camera' | 'library'

const TYPES = ['image/jpeg', 'image/png', 'image/jpg']

const IN_A_SIGNATURE = { maxBytes: 2 * 1024 * 1024, type: 'stepTwo.uploadRequired2', size: 'stepTwo.sizeRequired' }

/** What is kept with a signing method is held to a limit of its own. */
export const OF_A_METHOD = {
  maxBytes: 2_000_000,
  type: 'detailSigningMethod.noteType',
  size: 'detailSigningMethod.noteSize',
}

/**
 * Has the user take or choose a picture that a signature can show. What is wrong with another one is told here. The
 * camera always needs the user's permission, the phone's pictures where the caller `asks`.
 */
export const pickSignaturePicture = async (source: PictureSource, asks = true, limits = IN_A_SIGNATURE) => {
  if ((asks || source === 'camera') && !(await checkPermission(source))) return undefined
  const refuse = (key: string) => void showToastInfo(i18n.t(key), false)
  try {
    const picture = await (source === 'camera'
      ? pickPicture.fromCamera({ maxWidth: 300, maxHeight: 300 })
      : pickPicture.fromLibrary())
    if (!picture) return undefined
    if (!TYPES.includes(picture.type)) return refuse(limits.type)
    if (picture.size > limits.maxBytes) return refuse(limits.size)
    return { ...picture, base64: picture.base64.replace(/\s/g, '') }
  } catch (error) {
    logError(error, 'Picture of a signature')
    return refuse('addCustomer.imageErrorTypeFileType')
  }
}
