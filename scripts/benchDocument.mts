/*
 * Times how long the app's contract page view takes to show the first page of a PDF, and how long
 * pdf.js alone needs for the same file at the same canvas width. The file is taken from the app's
 * own network reply and served again by a small local host, so both sides draw the same bytes. The
 * runs alternate between two open pages: the app's canvas width is read first and handed to the
 * bare run. The medians and their ratio are the result.
 */
import { serve } from '@hono/node-server'
import { serveStatic } from '@hono/node-server/serve-static'
import type { Browser, Page } from '@playwright/test'
import { Hono } from 'hono'
import type { getDocument, PDFWorker } from 'pdfjs-dist'
import { openByMessage, PHONE, signIn } from './browser.mjs'

const RUNS = 7
const CONTRACT = '143'

type Bare = { getDocument: typeof getDocument; worker: PDFWorker }

/**
 * Sorts the caller's array in place and takes the upper middle: of six values it gives the fourth
 * smallest, of five the third.
 */
export const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)]

/** From the moment that the page view is on the screen until it shows the first page. */
const openInApp = (page: Page) =>
  page.evaluate(async () => {
    document.querySelector<HTMLElement>('[data-testid=full-screen]')?.click()
    // The clock stays at 0 until a second page view is in the document, so the tap and the opening
    // itself are not counted.
    let start = 0
    while (document.querySelectorAll('[data-testid=pdf-page-1] canvas').length < 2) {
      if (!start && document.querySelectorAll('[data-testid=pdf]').length > 1) start = performance.now()
      await new Promise((wait) => setTimeout(wait, 1))
    }
    return performance.now() - start
  })

/** The same page, as large and as sharp, by pdf.js alone. */
const openBare = (page: Page, width: number) =>
  page.evaluate(async (width) => {
    const start = performance.now()
    const { getDocument, worker } = (window as never as { bare: Bare }).bare
    const pdf = await getDocument({ url: '/file.pdf', worker }).promise
    const first = await pdf.getPage(1)
    // A page 600 units wide at scale 1 gets scale 1.3 for a canvas of 780 pixels.
    const viewport = first.getViewport({ scale: width / first.getViewport({ scale: 1 }).width })
    const canvas = document.createElement('canvas')
    Object.assign(canvas, { width: viewport.width, height: viewport.height })
    await first.render({ canvas, viewport }).promise
    document.body.replaceChildren(canvas)
    const time = performance.now() - start
    // The document is released after the time is taken; the worker stays for the next run.
    await pdf.loadingTask.destroy()
    return time
  }, width)

const BARE_PAGE = `<script type="module">
  import * as pdfjs from '/build/pdf.mjs'
  pdfjs.GlobalWorkerOptions.workerSrc = '/build/pdf.worker.min.mjs'
  window.bare = { getDocument: pdfjs.getDocument, worker: new pdfjs.PDFWorker() }
</script>`

/** The app's page view beside bare pdf.js, in turns. */
export async function measureDocument(browser: Browser, address: string, port: number) {
  const app = await browser.newPage(PHONE)
  const userId = await signIn(app, address, 'contract')
  // The wait begins before the message is opened, or the reply could pass unseen.
  const arrived = app.waitForResponse(async (reply) =>
    JSON.stringify(reply.request().postData()).includes(`/${CONTRACT}0/`),
  )
  await openByMessage(app, address, { userId, route: 'DetailContract', contractId: CONTRACT })
  const file = await (await arrived).body()
  await app.getByTestId('page-counter').waitFor()

  const host = new Hono()
    .get('/', (c) => c.html(BARE_PAGE))
    .get('/file.pdf', (c) => c.body(new Uint8Array(file)))
    .use('/build/*', serveStatic({ root: 'node_modules/pdfjs-dist/legacy' }))
  const server = serve({ fetch: host.fetch, port })
  const bare = await browser.newPage(PHONE)
  await bare.goto(`http://127.0.0.1:${port}`)
  await bare.waitForFunction(() => 'bare' in window)

  const times: [app: number, bare: number][] = []
  for (let run = 0; run < RUNS; run++) {
    await app.bringToFront()
    const own = await openInApp(app)
    const width = await app
      .locator('[data-testid=pdf-page-1] canvas')
      .last()
      .evaluate((it: HTMLCanvasElement) => it.width)
    await app.getByTestId('back').last().click()
    // The next run starts its clock at the second page view, so the full-screen one must be gone
    // first.
    await app.waitForFunction(() => document.querySelectorAll('[data-testid=pdf]').length === 1)
    await bare.bringToFront()
    times.push([own, await openBare(bare, width)])
  }
  server.close()
  await Promise.all([app.close(), bare.close()])
  // The first run only warms both sides up and is left out, which leaves six of the seven.
  const [own, other] = [0, 1].map((at) => median(times.slice(1).map((run) => run[at])))
  return {
    'a page of a 12-page file drawn, ms': {
      Parvela: Math.round(own),
      'bare pdf.js': Math.round(other),
      ratio: +(own / other).toFixed(2),
    },
  }
}
