import { useLayoutEffect, useRef, useState } from 'react'
import { ActivityIndicator } from 'react-native'
import Pdf, { type PdfRef } from 'react-native-pdf'
import type { PdfDocumentProps } from '@/platform/PdfDocument.types'
import type { Size } from '@/platform/pdfGeometry'

const FIT_WHOLE_PAGE = 2

/** The view decodes paths, which would lose a file whose name holds a "%". */
const sourceOf = (uri: string) => (/^https?:/.test(uri) ? uri : encodeURI(uri))

const Pages = ({ uri, headers, password, page = 1, horizontal, maxZoom = 1, style, ...handlers }: PdfDocumentProps) => {
  const { onLoad, onPage, onError, onTap } = handlers
  const view = useRef<PdfRef>(null)
  const shown = useRef(page)
  // Every changed property makes the view load its file again: it turns by command instead.
  const [firstPage] = useState(page)
  const hasLoaded = useRef(false)
  // At once: after a further swipe the page that an owner has just been told of would be an old one.
  useLayoutEffect(() => {
    if (page !== shown.current) view.current?.setPage(page)
  }, [page])

  return (
    <Pdf
      ref={view}
      source={{ uri: sourceOf(uri), headers }}
      password={password}
      page={firstPage}
      horizontal={horizontal}
      enablePaging
      fitPolicy={FIT_WHOLE_PAGE}
      maxScale={maxZoom}
      enableDoubleTapZoom={maxZoom > 1}
      trustAllCerts={false}
      renderActivityIndicator={() => <ActivityIndicator size="large" color="grey" />}
      style={style}
      onLoadComplete={(pageCount) => {
        // There was nothing to turn while the file was being loaded, which it is again whenever the view comes back.
        if (hasLoaded.current || page !== firstPage) view.current?.setPage(page)
        hasLoaded.current = true
        onLoad?.(pageCount)
      }}
      // The size comes by `scripts/patches.mjs`, of which the package's types know nothing.
      onPageChanged={(current, pageCount, size?: Size) => {
        shown.current = current
        onPage?.(current, pageCount, size!)
      }}
      onError={(error) => {
        if (!String(error).includes('Password required')) return onError?.('broken')
        onError?.(password ? 'passwordWrong' : 'passwordNeeded')
      }}
      onPageSingleTap={onTap && (() => onTap())}
    />
  )
}

export const PdfDocument = (props: PdfDocumentProps) => (
  <Pages key={[props.uri, props.password, props.horizontal].join()} {...props} />
)
