import type { PictureOptions } from '@/platform/pickPicture.types'

/** The factor that makes a picture fit; never above 1. */
export const pictureScale = (width: number, height: number, { maxWidth, maxHeight }: PictureOptions) =>
  Math.min(1, (maxWidth ?? width) / width, (maxHeight ?? height) / height)
