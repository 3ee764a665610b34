import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { test as base, expect, type Locator, type Page } from '@playwright/test'
import type { Store } from '../src/core/store'

export { expect }

type Forced = {
  path: string
  body?: object
  times?: number
  status?: number
  code?: string
  message?: string
  data?: unknown
  held?: boolean
  drop?: boolean | number
  raw?: string
}
type Call = {
  method: string
  path: string
  query: Record<string, string>
  headers: Record<string, string>
  body: unknown
}

/** The controls of the local service. */
export class Service {
  constructor(readonly address: string) {}

  private post(control: string, body: object = {}) {
    return fetch(`${this.address}/_sandbox/${control}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
    })
  }

  reset = () => this.post('reset')
  /** The next calls whose path contains `path` get this answer. */
  next = (answer: Forced) => this.post('next', answer)
  /** Sends the answers that are held. */
  release = () => this.post('release')
  push = (message: Record<string, string>) => this.post('push', message)
  revoke = (userName?: string) => this.post('revoke', { userName })

  async calls(path = ''): Promise<Call[]> {
    const all: Call[] = await (await fetch(`${this.address}/_sandbox/calls`)).json()
    return all.filter((call) => call.path.includes(path))
  }
}

const answers = (address: string) =>
  fetch(`${address}/_sandbox/calls`).then(
    (reply) => reply.ok,
    () => false,
  )

export const startService = async (port: number) => {
  const address = `http://127.0.0.1:${port}`
  // One that a run which was broken off has left would answer in place of this one.
  if (await answers(address)) throw new Error(`Another service runs on ${address}`)
  const env = { ...process.env, PORT: String(port) }
  const running = spawn(process.execPath, ['--import', 'tsx', 'sandbox/main.ts'], { env, stdio: 'ignore' })
  const ended = once(running, 'exit')
  while (!(await answers(address))) {
    if (running.exitCode !== null) throw new Error(`The sandbox service could not start on ${address}`)
    await new Promise((wait) => setTimeout(wait, 100))
  }
  /** The next worker takes the same port. */
  const stop = () => running.kill() && ended
  return { service: new Service(address), stop }
}

export const test = base.extend<{ service: Service }, { ownService: Service }>({
  ownService: [
    async ({}, use, worker) => {
      const { service, stop } = await startService(Number(process.env.E2E_PORT ?? 18100) + worker.parallelIndex * 10)
      await use(service)
      await stop()
    },
    { scope: 'worker' },
  ],
  service: [
    async ({ ownService }, use) => {
      await ownService.reset()
      // Notices of the customer care would lie over the first screen.
      await ownService.next({ path: 'show-notification', times: 9, data: [] })
      await use(ownService)
    },
    { auto: true },
  ],
  baseURL: async ({ ownService }, use) => use(ownService.address),
})

export const PASSWORD = 'Parvela@123'

/** A text of the app by its key, whatever the language. */
export const text = (page: Page | Locator, key: string) => page.locator(`[data-tx="${key}"]`)

/** Fills in the login form of a phone on which nobody signed in before. */
export const signIn = async (page: Page, userName: string, password = PASSWORD) => {
  await page.getByTestId('username').fill(userName)
  await page.getByTestId('password').fill(password)
  await page.getByTestId('login').click()
}

/** The same for a member of staff, who enters the internal edition. */
export const signInAsStaff = async (page: Page, staffCode = 'NV001') => {
  await text(page, 'loginScreen.ssoOrbanix').click()
  await signIn(page, staffCode)
  await expect(home(page)).toBeVisible()
}

/** Shown once somebody is signed in, in every edition. */
export const home = (page: Page) => page.getByTestId('tab-setting')

/** The contracts of the list on the screen. */
export const rows = (page: Page) => page.getByTestId(/^contract-\d+$/)

export const [TO_SIGN, TO_APPROVE, TO_INITIAL, MINE] = [1, 2, 3, 4]
export const showList = (page: Page, type: number) => page.getByTestId(`list-type-${type}`).last().click()

/** The phone's own back key. */
export const pressBack = (page: Page) => page.evaluate(() => window.dispatchEvent(new Event('parvela:back')))

/** Taps on a layer that has only just opened are ignored, and a refused click turns a wheel. */
export const untilSettled = (page: Page) => expect(page.getByTestId('tap-shield')).toHaveCount(0)

/** The documents of the internal edition's list on the screen. */
export const documents = (page: Page) => page.getByTestId(/^contract-[\w=]{16,}$/)

export const customers = (page: Page) => page.getByTestId(/^customer-\d+$/)

export const press = (page: Page, action: string) => page.getByTestId(action).click()

/** Goes on in a wizard. */
export const nextStep = (page: Page) => press(page, 'next-step')

/** "Yes" to a question before something is done. */
export const agree = (page: Page) => page.getByTestId('confirm-dialog').getByRole('button', { name: 'Đồng ý' }).click()

/** An entry of the open list of choices. */
export const option = (page: Page, name: string) => page.getByTestId('select-option').filter({ hasText: name })

/** The signature that has yet to be dragged to its place, the actions below it, and the dialog that tells how it went. */
export const signatureToPlace = (page: Page) => page.getByTestId('signature-to-place')
export const placementActions = (page: Page) => page.getByTestId('placement-actions')
export const signButton = (page: Page) => placementActions(page).getByTestId('stepThree.sign')
export const signingResult = (page: Page) => page.getByTestId('signing-result')

export const answer = async (page: Page, question: Locator, name: string) => {
  await expect(question).toBeVisible()
  await untilSettled(page)
  await question.getByRole('button', { name }).click()
}

/** The phone asks for its owner's finger before it signs remotely. */
export const touchSensor = (page: Page) =>
  page.getByRole('alertdialog', { name: 'Xác thực để ký số từ xa' }).getByRole('button', { name: 'OK' }).click()

/** A page of the PDF file in front. */
const pageOn = (page: Page, pageNumber: number) => page.locator(`[data-testid=pdf-page-${pageNumber}] canvas`).last()

/** Where something stands on the page, in shares of the page. */
export const placeOn = async (page: Page, pageNumber: number, box = page.getByTestId('signature')) => {
  const paper = (await pageOn(page, pageNumber).boundingBox())!
  const { x, y, width, height } = (await box.boundingBox())!
  return [(x - paper.x) / paper.width, (y - paper.y) / paper.height, width / paper.width, height / paper.height]
}

/** How much of that place is written on. */
export const inkAt = (page: Page, pageNumber: number, place: number[]) =>
  pageOn(page, pageNumber).evaluate((canvas: HTMLCanvasElement, [x, y, width, height]) => {
    const [left, top, wide, high] = [x * canvas.width, y * canvas.height, width * canvas.width, height * canvas.height]
    const { data } = canvas.getContext('2d')!.getImageData(left, top, wide, high)
    return data.filter((value, i) => i % 4 === 0 && value < 200).length / (data.length / 4)
  }, place)

export const drag = async (page: Page, target: Locator, x: number, y: number) => {
  // It also waits until the target rests.
  await target.hover()
  const at = (await target.boundingBox())!
  await page.mouse.down()
  await page.mouse.move(at.x + at.width / 2 + x, at.y + at.height / 2 + y, { steps: 5 })
  await page.mouse.up()
}

/** As if the camera had taken what a step asks for. */
export const havePhotos = (page: Page, step: 'pickPhotoVerifyStore' | 'ekycSupportStore' = 'pickPhotoVerifyStore') =>
  page.evaluate((name) => {
    const photos = (window as unknown as { store: Store }).store[name]
    for (const photo of photos.photos) {
      photos.setWantedPhoto(photo)
      photos.takePhoto('iVBORw0KGgoAAAAN')
    }
  }, step)

export const closeMessage = (page: Page) => page.getByTestId('global-dialog-close-button').click()

/** Opens a contract by a message to the user "contract", or to another one, whatever is on the screen. */
export const openByMessage = async (page: Page, service: Service, contractId: string, userId = '2001') => {
  await service.push({ userId, contractId, route: 'DetailContract', title: 'Hợp đồng', body: contractId })
  await page.getByTestId('toast-notify').click()
  await expect(page.getByTestId('toast-notify')).toBeHidden()
}

/** Opens a screen that nothing in the app leads to. */
export const openRoute = (page: Page, name: string, params: object = {}) =>
  page.evaluate(
    ([route, parameters]) => {
      type Screen = { getState: () => { routeNames: string[] }; navigate: (...to: unknown[]) => void }
      type Node = { memoizedProps?: { navigation?: Screen }; child?: Node; sibling?: Node }
      const root = document.getElementById('root') as unknown as Record<string, Node>
      const open = [root[Object.keys(root).find((key) => key.startsWith('__reactContainer'))!]]
      for (let node = open.pop(); node; node = open.pop()) {
        const screen = node.memoizedProps?.navigation
        if (screen?.getState?.().routeNames.includes(route)) return screen.navigate(route, parameters)
        if (node.sibling) open.push(node.sibling)
        if (node.child) open.push(node.child)
      }
      throw new Error(`No navigator has ${route}`)
    },
    [name, params] as const,
  )

/** A notification of the system, tapped while the app is in the background or closed. */
export const openFromShade = async (
  page: Page,
  message: Record<string, string>,
  state: 'background' | 'launch' = 'background',
) => {
  await page.evaluate((detail) => window.dispatchEvent(new CustomEvent('parvela:push', { detail })), { message, state })
  await page.getByTestId('system-notification').click()
}

/** Keeps the app from fetching the newest five contracts in advance, whose calls would come between those of a test. */
export const fetchNothingAhead = (service: Service) =>
  service.next({ path: 'contract-wait-sign/filter', body: { pageSize: 5 }, times: 9, data: { dataRow: [] } })
