import { chromium, type Page } from '@playwright/test'
import { startService } from '../e2e/app'
import { buildIfChanged } from './build.mjs'
import { findBrowser, installPackages } from './install.mjs'

export const PHONE = {
  viewport: { width: 390, height: 844 },
  deviceScaleFactor: 2,
  isMobile: true,
  hasTouch: true,
  locale: 'vi-VN',
}

/** Builds the app, serves it with a sandbox of its own and opens a browser, for as long as `work` takes. */
export async function withApp(
  port: number,
  work: (tools: { browser: Awaited<ReturnType<typeof chromium.launch>>; address: string }) => Promise<void>,
) {
  installPackages()
  buildIfChanged()
  const { service, stop } = await startService(port)
  const browser = await chromium.launch({ executablePath: findBrowser() || undefined })
  try {
    await work({ browser, address: service.address })
  } finally {
    await browser.close()
    await stop()
  }
}

/** Uses a control of the sandbox. */
export const control = (address: string, name: string, body: object) =>
  fetch(`${address}/_sandbox/${name}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
  })

/** Signs in, without the notices that may open over the first screen. Gives the user's id. */
export async function signIn(page: Page, address: string, userName: string): Promise<string> {
  const { password, accounts } = await (await fetch(`${address}/_sandbox/accounts`)).json()
  await control(address, 'next', { path: 'show-notification', data: [] })
  await page.goto(address)
  await page.getByTestId('username').fill(userName)
  await page.getByTestId('password').fill(password)
  await page.getByTestId('login').click()
  await page.getByTestId('tab-setting').waitFor()
  return accounts.find((account: { userName: string }) => account.userName === userName).userId
}

/** Opens any route by a push message, as it would on the phone. */
export async function openByMessage(
  page: Page,
  address: string,
  message: { userId: string; route: string; contractId?: string },
) {
  await control(address, 'push', { title: 'Mở màn hình', body: message.route, ...message })
  await page.getByTestId('toast-notify').click()
}
