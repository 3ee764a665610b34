import type { Page } from '@playwright/test'
import { expect, home, signIn, test, untilSettled } from './app'

const PHONE = '0912000011'

const next = async (page: Page) => {
  await page.getByTestId('next-step').last().click()
  await untilSettled(page)
}

const find = async (page: Page, field: string) => {
  await page.getByTestId(field).fill(PHONE)
  await page.getByTestId('find-certificates').click()
}

test('a certificate proves an identity only if it is the own one', async ({ page }) => {
  await page.goto('/')
  await signIn(page, 'company')
  await expect(home(page)).toBeVisible()
  await page.getByTestId('tab-signInfo').click()
  await page.getByTestId('editInformationCustomer.VerifyTheSubject').click()
  await page.getByTestId('edit-profile').click()
  await untilSettled(page)
  await next(page)
  await next(page)
  await page.getByTestId('verify-certificate').click()
  await next(page)

  const wrong = page.getByTestId('certificate-1')
  const refusal = page.getByText('không khớp với thông tin chủ thể')
  for (const [way, field] of [
    ['chooseMethodSign.simCA', 'phone'],
    ['listSigningMethod.cloudCA', 'account'],
  ]) {
    await page.getByTestId(way).click()
    await find(page, field)
    await wrong.click()
    await next(page)
    await expect(refusal).toBeVisible()
    await page.getByText('Xác nhận', { exact: true }).click()
    await expect(refusal).toBeHidden()
  }
  await page.getByTestId('certificate-0').click()
  await next(page)
  await expect(wrong).toBeHidden()
})
