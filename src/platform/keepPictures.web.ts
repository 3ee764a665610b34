import { Image, type ImageSourcePropType } from 'react-native'

/** A browser fetches a picture when it is first drawn, and never again if that failed: it gets them while it has a connection. */
export const keepPictures = async (pictures: ImageSourcePropType[]) => {
  for (const picture of pictures) await Image.prefetch((picture as { uri: string }).uri).catch(() => undefined)
}
