import type { PDFWorker } from 'pdfjs-dist'

type Reader = Pick<typeof import('pdfjs-dist'), 'getDocument'> & { worker: PDFWorker }

const load = async (): Promise<Reader> => {
  const port = new Worker('/vendor/pdf.worker.min.mjs', { type: 'module' })
  const started = new Promise((resolve, reject) => {
    port.onmessage = resolve
    port.onerror = reject
  })
  const [pdfjs] = await Promise.all([import('pdfjs-dist/legacy/build/pdf.mjs'), started])
  return { getDocument: pdfjs.getDocument, worker: pdfjs.PDFWorker.create({ port }) }
}

let reader: Promise<Reader> | undefined

/** Fetches what reads PDF files, with one worker for all. What did not come is asked for again the next time. */
export const loadPdfReader = () =>
  (reader ??= load().catch((error) => {
    reader = undefined
    throw error
  }))
