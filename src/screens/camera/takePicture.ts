import type { CameraViewHandle, Photograph } from '@/platform/CameraView.types'
import type { Size } from '@/platform/pdfGeometry'
import { type Frame, mapViewRectToPhotoCrop, sanitizeBase64 } from '@/screens/camera/ekycCaptureGeometry'

/** What the frame shows of a photograph; all of it when that can't be cut out. */
const cropped = async (photo: Photograph, screen: Size, frame: Frame) => {
  const crop = mapViewRectToPhotoCrop(photo.width, photo.height, screen.width, screen.height, frame)
  return sanitizeBase64(await photo.crop(crop).catch(photo.read))
}

/**
 * What the camera shows in the frame, in Base64. With a `flash` given, the camera itself takes a photograph when the
 * quicker picture of the screen fails.
 */
export const takePicture = async (camera: CameraViewHandle, screen: Size, frame: Frame, flash?: 'on' | 'off') => {
  try {
    return await cropped(await camera.takeSnapshot(), screen, frame)
  } catch (error) {
    if (!flash) throw error
    return cropped(await camera.takePhoto(flash), screen, frame)
  }
}
