import type { Browser, Locator } from '@playwright/test'
import { control, PHONE, signIn } from './browser.mjs'

/** Frames that came late in five seconds, in which somebody types ten letters a second. */
const lateFrames = (field: Locator) =>
  field.evaluate(async (input: HTMLInputElement) => {
    const setValue = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set
    const text = 'phuong 12'
    const frames = [performance.now()]
    for (let frame = 0; frame < 300; frame++) {
      if (frame % 6 === 0) {
        setValue?.call(input, text.slice(0, ((frame / 6) % text.length) + 1))
        input.dispatchEvent(new Event('input', { bubbles: true }))
      }
      frames.push(await new Promise<number>((show) => requestAnimationFrame(show)))
    }
    return frames.filter((frame, i) => i > 1 && frame - frames[i - 1] > 17.5).length
  })

/** A customer's name is typed, and one of 10,000 wards is searched for, beside a field that does nothing. */
export async function measureTyping(browser: Browser, address: string) {
  const wards = Array.from({ length: 10_000 }, (_, id) => ({ id, name: `Phường ${id}`, cityId: 103, isNew: true }))
  await control(address, 'next', { path: 'wards-redis', data: wards })
  const page = await browser.newPage(PHONE)
  await signIn(page, address, 'contract')
  await page.getByTestId('tab-signInfo').click()
  await page.getByTestId('mainContract.customerMenu').click()
  await page.getByTestId('addCustomerButton').click()
  await page.getByRole('menuitem').first().click()
  await page.getByTestId('busy').waitFor({ state: 'hidden' })
  const name = await lateFrames(page.getByTestId('name'))

  for (const [field, value] of Object.entries({ certificateNo: '001200300400', issuedAt: 'Hà Nội' }))
    await page.getByTestId(field).fill(value)
  await page.getByTestId('issuedDate').click()
  await page.getByTestId('day-1').click()
  await page.getByTestId('next-step').click()
  await page.getByTestId('province').click()
  await page.getByTestId('select-option').filter({ hasText: 'Đà Nẵng' }).click()
  await page.getByTestId('ward').click()
  const ward = await lateFrames(page.getByTestId('select-search'))

  await page.evaluate(() => document.body.insertAdjacentHTML('afterbegin', '<input id="bare">'))
  const bare = await lateFrames(page.locator('#bare'))
  await page.close()
  return {
    "late frames while a customer's name is typed": { Parvela: name, 'bare field': bare },
    'late frames while one of 10,000 wards is searched for': { Parvela: ward, 'bare field': bare },
  }
}
