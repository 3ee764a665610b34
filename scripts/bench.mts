// npm run bench: Parvela beside an empty React Native Web page built the same way, in one run of the same browser.
import { execFileSync } from 'node:child_process'
import fs from 'node:fs'
import path from 'node:path'
import { serve } from '@hono/node-server'
import { serveStatic } from '@hono/node-server/serve-static'
import type { Browser, Page } from '@playwright/test'
import { Hono } from 'hono'
import { compress } from 'hono/compress'
import { measureDocument, median } from './benchDocument.mjs'
import { measureDragging, measureSigning } from './benchSigning.mjs'
import { measureTyping } from './benchTyping.mjs'
import { control, PHONE, signIn, withApp } from './browser.mjs'

const RUNS = 7
const EMPTY_PAGE = 'dist-empty'
/** Only what hangs takes so long. */
const LONGEST = 180_000

/**
 * The export runs inside scripts/empty-page, so the output folder is given as an absolute path;
 * otherwise it would land there, and not where serveStatic looks for it.
 */
function serveEmptyPage(port: number) {
  execFileSync('npx', ['expo', 'export', '--platform', 'web', '--output-dir', path.resolve(EMPTY_PAGE)], {
    cwd: 'scripts/empty-page',
    env: { ...process.env, EXPO_OFFLINE: '1' },
    stdio: ['ignore', 'ignore', 'inherit'],
  })
  // Compression counts here, because measure adds up script sizes as they were sent.
  const host = new Hono().use(compress()).use(serveStatic({ root: EMPTY_PAGE }))
  return serve({ fetch: host.fetch, port })
}

/** Milliseconds to the first picture and to what the page is opened for; kilobytes of script sent until `end`. */
async function measure(browser: Browser, address: string, shown: string, end: string) {
  // A new context for each run starts with an empty cache, so no run gains from the one before.
  const context = await browser.newContext(PHONE)
  const page = await context.newPage()
  const scripts: Promise<number>[] = []
  // Listens before the page is opened, or the first scripts could be missed. The sizes come as
  // promises, which are awaited at the end.
  page.on('requestfinished', (request) => {
    if (request.resourceType() === 'script') scripts.push(request.sizes().then((sizes) => sizes.responseBodySize))
  })
  const started = Date.now()
  // Waits only until the navigation is committed; waiting for the load event could hide how early
  // the element shows.
  await page.goto(address, { waitUntil: 'commit' })
  await page.locator(shown).first().waitFor()
  const whole = Date.now() - started
  // The paint is usually over by now, so the observer asks for buffered entries too. Its time
  // counts from the page's own start of navigation, while the whole time is taken on this side,
  // from before goto.
  const first = await page.evaluate(
    () =>
      new Promise<number>((found) =>
        new PerformanceObserver((list) => found(list.getEntriesByName('first-contentful-paint')[0].startTime)).observe({
          type: 'paint',
          buffered: true,
        }),
      ),
  )
  await page.locator(end).first().waitFor()
  const script = (await Promise.all(scripts)).reduce((sum, size) => sum + size, 0) / 1000
  await context.close()
  return [first, whole, script]
}

/** Frames that came late while a list scrolls for two seconds, 100 points a frame. */
const lateFrames = (page: Page, list: string) =>
  page.locator(list).evaluate(async (element) => {
    const frames = [performance.now()]
    while (frames[frames.length - 1] - frames[0] < 2000) {
      // At 60 frames a second, two seconds make about 120 frames and so some 12,000 points of
      // scrolling.
      element.scrollTop += 100
      frames.push(await new Promise<number>((show) => requestAnimationFrame(show)))
    }
    // The gap before the first frame is skipped, as it starts at any moment between two frames.
    // After that a gap of 16.7 ms, one frame at 60 Hz, passes, and one of 33.3 ms counts as late.
    return frames.filter((frame, i) => i > 1 && frame - frames[i - 1] > 17.5).length
  })

/** A list of 2,000 contracts, and beside it all its rows at once on a plain page. */
async function measureScrolling(browser: Browser, address: string) {
  const dataRow = Array.from({ length: 2000 }, (_, id) => ({
    id,
    code: `HĐ-${id}`,
    name: 'Hợp đồng thuê văn phòng - Xây dựng Đại Việt',
    createdUser: 'Nguyễn Minh Anh',
    receivedTime: '2026-03-05 09:07:00',
  }))
  // Has to be set before the sign-in, so that the list finds these rows when it loads.
  await control(address, 'next', { path: 'wait-sign/filter', times: 2, data: { totalRow: dataRow.length, dataRow } })
  const page = await browser.newPage(PHONE)
  await signIn(page, address, 'contract')
  await page.getByTestId('contract-0').waitFor()
  const own = await lateFrames(page, '[data-testid=contract-rows]')
  // Copies the app's own first row, so both lists draw the same markup. This wipes the app off the
  // page, which is why its list is measured first.
  await page.getByTestId('contract-0').evaluate((row, count) => {
    document.body.innerHTML = `<div id="plain" style="height: 600px; overflow: auto">${row.outerHTML.repeat(count)}</div>`
  }, dataRow.length)
  const plain = await lateFrames(page, '#plain')
  await page.close()
  return { 'late frames while 2,000 contracts scroll': { Parvela: own, 'plain list': plain } }
}

async function measureStart(browser: Browser, address: string, port: number) {
  const emptyPage = serveEmptyPage(port)
  const app: number[][] = []
  const empty: number[][] = []
  for (let run = 0; run < RUNS; run++) {
    // The two pages take turns, so that a machine that slows down in between weighs on both alike.
    app.push(await measure(browser, address, '[data-testid=splash]', '[data-testid=username]'))
    empty.push(await measure(browser, `http://127.0.0.1:${port}`, 'text=Parvela', 'text=Parvela'))
  }
  emptyPage.close()
  fs.rmSync(EMPTY_PAGE, { recursive: true })

  const rows = ['first picture, ms', 'splash shown, ms', 'script before the login screen, kB']
  const table = rows.map((row, at) => {
    // The median of each column on its own, so one slow run among the seven doesn't move the
    // result much.
    const [own, other] = [app, empty].map((runs) => median(runs.map((run) => run[at])))
    // The ratio is taken before rounding, and the plus turns the text of toFixed back into a
    // number: 300 beside 120 gives 2.5.
    return [row, { Parvela: Math.round(own), 'empty page': Math.round(other), ratio: +(own / other).toFixed(2) }]
  })
  return Object.fromEntries(table)
}

const MEASUREMENTS = [measureStart, measureScrolling, measureDocument, measureDragging, measureTyping, measureSigning]
const port = Number(process.env.PORT ?? 8320)

await withApp(port, async ({ browser, address }) => {
  for (const measurement of MEASUREMENTS) {
    // Each measurement gets its own limit. The race doesn't stop the loser, so the timer runs on
    // after a good end; unref keeps it from holding the process open, and its late failure goes
    // unheard because the race is already settled.
    const hangs = new Promise<never>((_, fail) => {
      setTimeout(() => fail(new Error(`${measurement.name} doesn't come to an end`)), LONGEST).unref()
    })
    // One after the other, as two at once would slow each other down. The empty page gets a port
    // of its own, 8330 beside the usual 8320.
    console.table(await Promise.race([measurement(browser, address, port + 10), hangs]))
  }
})
