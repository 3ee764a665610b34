/*
 * Takes one picture from the camera or the library, makes it smaller when it exceeds the limits,
 * and returns it with its content in base64. The two entries differ only in the launcher they hand
 * to `pick`.
 */
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator'
import {
  type ImagePickerAsset,
  type ImagePickerOptions,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
} from 'expo-image-picker'
import type { PickPicture, PictureOptions } from '@/platform/pickPicture.types'
import { pictureScale } from '@/platform/pictureScale'

const PHOTO: ImagePickerOptions = { mediaTypes: 'images', quality: 1, base64: true }

const shrink = async ({ uri, mimeType }: ImagePickerAsset, width: number, height: number) => {
  const picture = await ImageManipulator.manipulate(uri).resize({ width, height }).renderAsync()
  // PNG stays PNG, which keeps transparency; any other type becomes JPEG, and the returned type
  // follows the new format.
  const format = mimeType === 'image/png' ? SaveFormat.PNG : SaveFormat.JPEG
  return { ...(await picture.saveAsync({ base64: true, compress: 1, format })), mimeType: `image/${format}` }
}

const pick = async (launch: (options: ImagePickerOptions) => Promise<ImagePickerResult>, limits: PictureOptions) => {
  const { assets } = await launch(PHOTO)
  if (!assets) return null
  const [asset] = assets
  // A picture of 4000 x 3000 with a maxWidth of 1000 gives 0.25, so 1000 x 750.
  const scale = pictureScale(asset.width, asset.height, limits)
  const picture =
    scale < 1 ? await shrink(asset, Math.round(asset.width * scale), Math.round(asset.height * scale)) : asset
  // Four base64 characters carry three bytes, so the size follows from the text: "QUI=" has three
  // without its padding, and 9 / 4 rounds down to 2 bytes.
  const base64 = picture.base64 ?? ''
  return {
    uri: picture.uri,
    name: asset.fileName ?? picture.uri.split('/').pop() ?? '',
    type: picture.mimeType ?? 'image/jpeg',
    size: Math.floor((base64.replace(/=+$/, '').length * 3) / 4),
    width: picture.width,
    height: picture.height,
    base64,
  }
}

export const pickPicture: PickPicture = {
  fromCamera: (options = {}) => pick(launchCameraAsync, options),
  fromLibrary: (options = {}) => pick(launchImageLibraryAsync, options),
}
