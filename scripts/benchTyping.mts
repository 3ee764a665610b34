/*
 * Counts the late frames while text is typed into three fields of the app: a customer's name, a
 * search among many wards and a quantity in a large contract form. Letters are set from inside the
 * page in step with its animation frames, so no outside keyboard delay is mixed in. A plain input
 * put into the same page gives the figure to compare with. The sandbox's replies are queued before
 * the screens that ask for them are opened.
 */
import type { Browser, Locator, Page } from '@playwright/test'
import { control, PHONE, signIn } from './browser.mjs'

/** Frames that came late in five seconds, in which somebody types ten letters a second. */
const lateFrames = (field: Locator, text = 'phuong 12') =>
  field.evaluate(async (input: HTMLInputElement, text) => {
    // React puts a value property of its own on an input to follow changes. The prototype's setter
    // goes past it, so the input event below is taken for real typing.
    const setValue = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set
    const frames = [performance.now()]
    for (let frame = 0; frame < 300; frame++) {
      // Every sixth of 300 frames brings a letter, ten a second at 60 Hz. With the nine characters
      // of 'phuong 12', frame 0 shows 'p', frame 48 the whole text, and frame 54 starts again with
      // 'p'.
      if (frame % 6 === 0) {
        setValue?.call(input, text.slice(0, ((frame / 6) % text.length) + 1))
        input.dispatchEvent(new Event('input', { bubbles: true }))
      }
      frames.push(await new Promise<number>((show) => requestAnimationFrame(show)))
    }
    return frames.filter((frame, i) => i > 1 && frame - frames[i - 1] > 17.5).length
  }, text)

/** A bare field on the same page. */
const lateFramesBeside = async (page: Page, text?: string) => {
  // The app stays mounted below the new input, so the comparison carries the same page with it.
  await page.evaluate(() => document.body.insertAdjacentHTML('afterbegin', '<input id="bare">'))
  return lateFrames(page.locator('#bare'), text)
}

/**
 * Builds one form row in the shape the service sends. What is in `more` is spread last, so it adds
 * the formula or the sum to the common settings.
 */
const amount = (code: string, from = 'input', more = {}) => ({
  field: {
    fieldConfig: {
      fieldConfigId: code,
      code,
      name: `Khoản ${code}`,
      type: { code: 'number_money_format' },
      dataType: { code: from },
      ...more,
    },
  },
})

/** A price list: quantity, price, discount and amount of 49 goods, and their total. */
const priceList = () => [
  ...Array.from({ length: 49 }, (_, i) => [
    amount(`quantity${i}`),
    amount(`price${i}`),
    amount(`discount${i}`),
    amount(`amount${i}`, 'formula', { formula: `=<quantity${i}>*<price${i}>-<discount${i}>` }),
  ]).flat(),
  amount('total', 'fixed', { fixedFunction: { code: 'SUM' }, fixedFieldCode: 'amount' }),
]

/** The first quantity of a long price list is typed in a contract's form. */
const measureForm = async (browser: Browser, address: string) => {
  // 49 goods with four fields each and one total make 197 rows.
  await control(address, 'next', { path: 'generate-form', data: { rows: priceList() } })
  const page = await browser.newPage(PHONE)
  await signIn(page, address, 'contract')
  await page.getByTestId('list-type-4').last().click()
  await page.getByTestId('create-contract-fab').click()
  await page.getByTestId('template-search').fill('mua ban')
  await page.getByRole('menuitem').first().click()
  await page.getByTestId('template-save').click()
  await page.getByTestId('contract-name').fill('Nhiều khoản')
  await page.getByTestId('step-next').first().click()
  // This quantity enters the formula of amount0, which the total sums up, so one letter touches
  // three fields.
  const first = page.getByTestId('input-quantity0')
  await first.click()
  const form = await lateFrames(first, '123456789')
  const bare = await lateFramesBeside(page, '123456789')
  await page.close()
  return { Parvela: form, 'bare field': bare }
}

/** A customer's name is typed, and one of 10,000 wards is searched for, beside a field that does nothing. */
export async function measureTyping(browser: Browser, address: string) {
  // All wards share one cityId and names that differ only in their number.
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

  // Taken once, after both app fields, and used beside both of them. The contract form opens a
  // page of its own and takes its own.
  const bare = await lateFramesBeside(page)
  await page.close()
  return {
    'late frames while a quantity is typed in a contract of 197 fields': await measureForm(browser, address),
    "late frames while a customer's name is typed": { Parvela: name, 'bare field': bare },
    'late frames while one of 10,000 wards is searched for': { Parvela: ward, 'bare field': bare },
  }
}
