import { Image, type ImageSourcePropType } from 'react-native'
import { loadPdfReader } from '@/platform/pdfReader.web'

/** What the first screens need comes first, and the first document before what others may show. */
const QUIET_MS = 10_000

/** A browser fetches a picture once, when it is first drawn: it gets all of them while it has a connection. */
export const keepPictures = async (pictures: ImageSourcePropType[]) => {
  await new Promise((resolve) => setTimeout(resolve, QUIET_MS))
  await loadPdfReader().catch(() => undefined)
  for (const picture of pictures) await Image.prefetch((picture as { uri: string }).uri).catch(() => undefined)
}
