import type { StyleProp, ViewStyle } from 'react-native'
import type { Size } from '@/platform/pdfGeometry'

/** Why a file does not show: it needs a password, the given one is wrong, or it cannot be read. */
export type PdfError = 'passwordNeeded' | 'passwordWrong' | 'broken'

export type PdfDocumentProps = {
  /** A path of `files`, or an address. */
  uri: string
  /** Sent when the file lies at a service. */
  headers?: Record<string, string>
  password?: string
  /** The page to show, counted from 1. A change turns to it. */
  page?: number
  /** Pages follow each other sideways instead of downwards. */
  horizontal?: boolean
  /** 1 keeps each page fitted into the view. */
  maxZoom?: number
  style?: StyleProp<ViewStyle>
  onLoad?: (pageCount: number) => void
  /** Each page that comes into view, the first one too. Of its size only the proportion counts. */
  onPage?: (page: number, pageCount: number, size: Size) => void
  onError?: (error: PdfError) => void
  onTap?: () => void
}
