import type { PickedFile } from '@/platform/pickedFile.types'

export type PickedPicture = PickedFile & {
  width: number
  height: number
  /** The file's content, without the head of a data address. */
  base64: string
}

export type PictureOptions = {
  /** A larger picture is made smaller until it fits, with its proportions kept. */
  maxWidth?: number
  maxHeight?: number
}

/** One picture, or null when the user cancelled. */
export type PickPicture = {
  fromCamera: (options?: PictureOptions) => Promise<PickedPicture | null>
  fromLibrary: (options?: PictureOptions) => Promise<PickedPicture | null>
}
