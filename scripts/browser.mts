import { spawn } from 'node:child_process'
import { chromium } from '@playwright/test'
import { buildIfChanged } from './build.mjs'
import { findBrowser, installPackages } from './install.mjs'

export const PHONE = {
  viewport: { width: 390, height: 844 },
  deviceScaleFactor: 2,
  isMobile: true,
  hasTouch: true,
  locale: 'vi-VN',
}

const answers = (address: string) =>
  fetch(address).then(
    (reply) => reply.ok,
    () => false,
  )

/** Builds the app, serves it with a sandbox of its own and opens a browser, for as long as `work` takes. */
export async function withApp(
  port: number,
  work: (tools: { browser: Awaited<ReturnType<typeof chromium.launch>>; address: string }) => Promise<void>,
) {
  installPackages()
  buildIfChanged()
  const service = spawn(process.execPath, ['--import', 'tsx', 'sandbox/main.ts'], {
    env: { ...process.env, PORT: String(port) },
    stdio: 'ignore',
  })
  const address = `http://127.0.0.1:${port}`
  while (!(await answers(address))) await new Promise((wait) => setTimeout(wait, 100))
  const browser = await chromium.launch({ executablePath: findBrowser() || undefined })
  try {
    await work({ browser, address })
  } finally {
    await browser.close()
    service.kill()
  }
}
