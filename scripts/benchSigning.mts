/*
 * Measures two sides of signing: how smoothly a signature box follows the mouse over a long
 * contract, and how much time passes in the page around the signing requests. Both measurements
 * queue a certificate reply in the sandbox, sign in and open contracts at the step where the box
 * is placed. Dragging is compared with the same mouse path without a pressed button. Signing is
 * timed by wrapping the page's own fetch while the button is clicked from inside the page.
 */
import type { Browser, Page } from '@playwright/test'
import { median } from './benchDocument.mjs'
import { control, openByMessage, PHONE, signIn } from './browser.mjs'

const RUNS = 5
/** Of 12 pages. */
const LONG_CONTRACT = 143
const ONE_PAGE_CONTRACTS = [124, 127, 130, 136, 139]

const METHOD = {
  type: 2,
  listCert: [
    { id: 1, idDetail: 2, typeCertificate: 2, phoneNumber: '0912000001', defaultCertificate: true, imagePath: 'A' },
  ],
}

/**
 * Gives the box's place on the screen, which the callers need to aim the mouse. It waits for the
 * box first, since there are no bounds before it is shown.
 */
const openPlacement = async (page: Page, address: string, userId: string, contractId: number) => {
  await openByMessage(page, address, { userId, route: 'DetailContract', contractId: String(contractId) })
  await page.getByTestId('detail-actions').getByTestId('shortenFunc.sign').click()
  const box = page.getByTestId('signature-to-place')
  await box.waitFor()
  return (await box.boundingBox())!
}

/** Frames that came late while the mouse runs over the screen for two seconds. */
const lateFrames = async (page: Page, x: number, y: number) => {
  // Not awaited here: the page counts its frames while the loop below moves the mouse.
  const counted = page.evaluate(async () => {
    const frames = [performance.now()]
    while (frames[frames.length - 1] - frames[0] < 2000) {
      frames.push(await new Promise<number>((show) => requestAnimationFrame(show)))
    }
    // A frame at 60 Hz takes about 16.7 ms, so a gap of 33 ms counts as late, and a gap of 100 ms
    // also counts just once. The first gap is skipped because it begins at an arbitrary moment,
    // not at a frame.
    return frames.filter((frame, i) => i > 1 && frame - frames[i - 1] > 17.5).length
  })
  let isRunning = true
  void counted.then(() => (isRunning = false))
  for (let step = 0; isRunning; step++) {
    // Starts at the given point and sways up to 60 pixels sideways and 100 up or down, at
    // different speeds, so the path keeps changing.
    await page.mouse.move(x + 60 * Math.sin(step / 20), y + 100 * Math.sin(step / 33))
  }
  return counted
}

/** The box follows the mouse over a long file; beside it the same way over the bare page. */
export async function measureDragging(browser: Browser, address: string) {
  const page = await browser.newPage(PHONE)
  await control(address, 'next', { path: '/SIM_CA', times: 9, data: [METHOD] })
  const userId = await signIn(page, address, 'contract')
  const box = await openPlacement(page, address, userId, LONG_CONTRACT)
  const [x, y] = [box.x + box.width / 2, box.y + box.height / 2]
  const times: [app: number, bare: number][] = []
  for (let run = 0; run < RUNS; run++) {
    const bare = await lateFrames(page, x, y)
    await page.mouse.move(x, y)
    await page.mouse.down()
    times.push([await lateFrames(page, x, y), bare])
    // Let go beside the page, the box returns.
    await page.mouse.move(0, 0)
    await page.mouse.up()
    await page.waitForTimeout(500)
  }
  await page.close()
  const [own, other] = [0, 1].map((at) => median(times.map((run) => run[at])))
  return { 'late frames while a signature is dragged over a 12-page file': { Parvela: own, 'bare page': other } }
}

/** What the app itself takes of a signature, in milliseconds, with a service that answers at once. */
export async function measureSigning(browser: Browser, address: string) {
  const page = await browser.newPage(PHONE)
  await control(address, 'next', { path: '/SIM_CA', times: 99, data: [METHOD] })
  const userId = await signIn(page, address, 'contract')
  const sign = page.getByTestId('placement-actions').getByTestId('stepThree.sign')
  const times: [toRequest: number, toToast: number][] = []
  for (const contractId of ONE_PAGE_CONTRACTS) {
    const box = await openPlacement(page, address, userId, contractId)
    await page.mouse.move(box.x + 20, box.y + 10)
    await page.mouse.down()
    await page.mouse.move(box.x + 30, box.y + 60, { steps: 3 })
    await page.mouse.up()
    // Queued before the tap, so that the first question for the result is already answered with
    // DONE.
    await control(address, 'next', { path: 'sign-transaction-result', data: { status: 'DONE', list: [] } })
    times.push(
      await sign.evaluate(async (button: HTMLElement) => {
        const { fetch } = window
        let sent = 0
        let answered = 0
        window.fetch = async (...call) => {
          const isResult = String(call[0]).includes('sign-transaction-result')
          // Keeps the time of the first request after the tap; later ones leave it alone. The time
          // of a result is overwritten instead, so the last answer counts.
          if (!isResult) sent ||= performance.now()
          const reply = await fetch(...call)
          if (isResult) answered = performance.now()
          return reply
        }
        const tapped = performance.now()
        button.click()
        while (!document.querySelector('[data-testid=toast-success]')) await new Promise((show) => setTimeout(show, 1))
        // The page is used for the next contract too, and without this the wrappers would pile up.
        window.fetch = fetch
        return [sent - tapped, performance.now() - answered]
      }),
    )
    // A toast still on the screen would end the next contract's wait at once.
    await page.getByTestId('toast-success').waitFor({ state: 'hidden' })
  }
  await page.close()
  const [toRequest, toToast] = [0, 1].map((at) => Math.round(median(times.map((run) => run[at]))))
  return {
    'a contract signed, ms': { 'from the tap to the request': toRequest, 'from the last answer to the toast': toToast },
  }
}
