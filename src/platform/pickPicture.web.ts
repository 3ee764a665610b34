/*
 * Lets the user choose or photograph one picture in the browser and returns it with an object URL
 * and base64 content. A picture over the limits is redrawn on a canvas first; one that fits is
 * passed on as the file itself.
 */
import { chooseFiles } from '@/platform/chooseFiles.web'
import { files } from '@/platform/files'
import type { PickPicture, PictureOptions } from '@/platform/pickPicture.types'
import { pictureScale } from '@/platform/pictureScale'

const shrink = async (picture: ImageBitmap, type: string, width: number, height: number) => {
  // The canvas gets its size before the drawing, since setting either side clears it.
  const canvas = Object.assign(document.createElement('canvas'), { width, height })
  canvas.getContext('2d')?.drawImage(picture, 0, 0, width, height)
  return new Promise<Blob>((resolve, reject) =>
    canvas.toBlob(
      (blob) => (blob ? resolve(blob) : reject(new Error('The picture could not be made smaller'))),
      type === 'image/png' ? type : 'image/jpeg',
      1,
    ),
  )
}

const pick = async (limits: PictureOptions, capture?: 'environment') => {
  const [file] = await chooseFiles({ accept: 'image/*', capture })
  // Nothing chosen leaves `file` undefined.
  if (!file) return null
  const picture = await createImageBitmap(file)
  const scale = pictureScale(picture.width, picture.height, limits)
  const [width, height] = [Math.round(picture.width * scale), Math.round(picture.height * scale)]
  const content = scale < 1 ? await shrink(picture, file.type, width, height) : file
  const uri = URL.createObjectURL(content)
  // Size and type come from the final content: a WebP that was made smaller is reported as JPEG.
  const { size, type } = content
  return { uri, name: file.name, type, size, width, height, base64: await files.readBase64(uri) }
}

export const pickPicture: PickPicture = {
  fromCamera: (options = {}) => pick(options, 'environment'),
  fromLibrary: (options = {}) => pick(options),
}
