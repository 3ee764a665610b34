/*
 * Opens a PDF with pdf.js and lets a pager show it inside a plain `div`. The first effect loads
 * the file and puts it into the state, which makes the second one build the pager; the pager's
 * page changes come back through `turned`, which notes the page before it tells the owner. Another
 * address or password mounts everything anew, while a change of direction or zoom rebuilds just
 * the pager, at the page last shown.
 */
import type { PDFDocumentProxy } from 'pdfjs-dist'
import { useEffect, useRef, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { files } from '@/platform/files'
import type { PdfDocumentProps } from '@/platform/PdfDocument.types'
import { createPdfPager } from '@/platform/pdfPager.web'
import { loadPdfReader } from '@/platform/pdfReader.web'
import { useEffectEvent } from '@/platform/useEffectEvent'

const openPdf = async ({ uri, headers, password }: PdfDocumentProps) => {
  const { getDocument, worker } = await loadPdfReader()
  const url = /^[a-z]+:/i.test(uri) ? uri : await files.viewUri(uri)
  return getDocument({ url, httpHeaders: headers, password, worker }).promise
}

const Pages = ({ horizontal = false, maxZoom = 1, page = 1, ...props }: PdfDocumentProps) => {
  const view = useRef<HTMLDivElement>(null)
  const pager = useRef<ReturnType<typeof createPdfPager>>(null)
  const shown = useRef<number>(null)
  const [pdf, setPdf] = useState<PDFDocumentProxy>()
  const [isOpening, setIsOpening] = useState(true)

  const fail = useEffectEvent((error: unknown) => {
    setIsOpening(false)
    // pdf.js throws the same exception for a missing and a wrong password: whether one was given
    // tells them apart.
    if (!(error instanceof Error) || error.name !== 'PasswordException') return props.onError?.('broken')
    props.onError?.(props.password ? 'passwordWrong' : 'passwordNeeded')
  })
  const open = useEffectEvent(() => openPdf(props))
  const loaded = useEffectEvent((file: PDFDocumentProxy) => {
    setIsOpening(false)
    setPdf(file)
    props.onLoad?.(file.numPages)
  })
  useEffect(() => {
    let closed = false
    const opening = open()
    opening
      .then((file) => {
        if (!closed) loaded(file)
      })
      .catch((error) => {
        if (!closed) fail(error)
      })
    return () => {
      closed = true
      // Also frees a file that finishes opening after the view has gone. A failed opening leaves
      // nothing to free.
      opening.then((file) => file.loadingTask.destroy()).catch(() => undefined)
    }
  }, [])

  const build = useEffectEvent((node: HTMLElement, file: PDFDocumentProxy) =>
    createPdfPager(node, {
      pdf: file,
      page: shown.current ?? page,
      horizontal,
      maxZoom,
      onPage: (current) => void turned(current, file).catch((error) => pager.current && fail(error)),
      onTap: () => tapped(),
      onError: (error) => fail(error),
    }),
  )
  const turned = useEffectEvent(async (current: number, file: PDFDocumentProxy) => {
    shown.current = current
    const { width, height } = (await file.getPage(current)).getViewport({ scale: 1 })
    // The size arrives later. If the reader has gone from page 3 to 4 meanwhile, the answer for 3
    // is dropped, as is one that comes after the pager was closed.
    if (pager.current && current === shown.current) props.onPage?.(current, file.numPages, { width, height })
  })
  const tapped = useEffectEvent(() => props.onTap?.())
  useEffect(() => {
    if (!view.current || !pdf) return
    const built = build(view.current, pdf)
    pager.current = built
    return () => {
      pager.current = null
      built.close()
    }
  }, [pdf, horizontal, maxZoom])

  useEffect(() => {
    // An owner that hands back the page it was just told of causes no turn. While the file is
    // still loading there is no pager, and `build` takes up the changed page.
    if (page !== shown.current) pager.current?.turnTo(page)
  }, [page])

  return (
    <>
      <div
        ref={view}
        data-testid="pdf"
        style={{ position: 'absolute', inset: 0, overflow: 'hidden', touchAction: 'none', userSelect: 'none' }}
      />
      {isOpening && <ActivityIndicator size="large" color="grey" style={StyleSheet.absoluteFill} />}
    </>
  )
}

export const PdfDocument = ({ style, ...props }: PdfDocumentProps) => (
  <View style={[{ flex: 1 }, style]}>
    <Pages key={[props.uri, props.password].join()} {...props} />
  </View>
)
