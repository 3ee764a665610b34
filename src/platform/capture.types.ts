import type { RefObject } from 'react'
import type { View } from 'react-native'

/** Draws a view that is laid out, seen or not, as a PNG picture and gives it in Base64, without line breaks. */
export type Capture = (view: RefObject<View | null>) => Promise<string>
