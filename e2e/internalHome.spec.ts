import { expect, home, PASSWORD, pressBack, signIn, test, text, untilSettled } from './app'

test.beforeEach(async ({ page }) => {
  await page.goto('/')
  await text(page, 'loginScreen.ssoOrbanix').click()
  await signIn(page, 'NV001')
  await home(page).waitFor()
})

test('a slice of the statistics opens the documents that it counts', async ({ page }) => {
  await page.getByTestId('tab-statistical').click()
  const entry = page.getByTestId('legend-4')
  await expect(entry).toHaveText(/\([1-9]\d*\)$/)
  const counted = Number((await entry.textContent())!.match(/\((\d+)\)/)![1])
  await entry.click()
  await expect(page.getByTestId(/^contract-[\w=]{16,}$/)).toHaveCount(counted)
  await expect(page.getByTestId('status-4').first()).toHaveAttribute('aria-selected', 'true')
})

test('a notification leads to its document, and its list is as it was afterwards', async ({ page }) => {
  const list = page.getByRole('tab', { selected: true }).first()
  const shown = await list.textContent()
  await page.getByTestId('tab-notification').click()
  const cards = page.getByTestId('all-notifications').getByTestId(/^notification-/)
  await cards.first().click()
  await expect(page.getByTestId('detail-actions')).toBeVisible()
  await pressBack(page)
  await expect(page.getByTestId(/^notification-tab/)).toHaveText([/35$/, /11$/])
  await untilSettled(page)
  await page.getByTestId('tab-/my-document').click()
  await expect(list).toHaveText(shown!)
})

test('after four wrong passwords a finger is only registered once a captcha is solved', async ({ page, service }) => {
  await page.getByTestId('tab-setting').click()
  await page.getByTestId('setting.loginWithBiometrics').click()
  const password = page.getByTestId('current-password')
  const attempt = async (typed: string) => {
    await password.fill(typed)
    await password.press('Enter')
  }
  for (let tries = 1; tries <= 4; tries++) {
    await attempt('sai')
    await expect.poll(() => service.calls('create-delete-finger')).toHaveLength(tries)
    await expect(password).toHaveValue('')
  }
  await attempt(PASSWORD)
  await expect(page.getByTestId('captcha')).toBeVisible()
  expect(await service.calls('create-delete-finger')).toHaveLength(4)
  await page.frameLocator('iframe').getByRole('slider').fill('100')
  await attempt(PASSWORD)
  await expect(page.getByTestId('setting.loginWithBiometrics')).toBeChecked()
})
