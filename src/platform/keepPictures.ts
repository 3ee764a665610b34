import type { ImageSourcePropType } from 'react-native'

/** The phone has the app's pictures from the start. */
export const keepPictures = (_pictures: ImageSourcePropType[]) => undefined
