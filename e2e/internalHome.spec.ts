/*
 * Drives what a signed-in employee reaches from the home page: statistics, notifications, signing
 * out and the switch for biometric login. Each test starts on a fresh page with NV001 signed in
 * and the home element present. The service fixture steers the answers: next queues one before the
 * click that asks for it, a held one waits for release, and calls returns the requests that were
 * received.
 */
import { drag, expect, home, PASSWORD, pressBack, signIn, test, text, untilSettled } from './app'

test.beforeEach(async ({ page }) => {
  await page.goto('/')
  await text(page, 'loginScreen.ssoOrbanix').click()
  await signIn(page, 'NV001')
  await home(page).waitFor()
})

test('a slice of the statistics opens the documents that it counts', async ({ page, service }) => {
  // The chips of the list ask for the same numbers.
  await expect(page.getByTestId('status-4').last()).toContainText(/\d/)
  // Queued before the tab is opened, because opening it sends the request. That request uses the
  // refusal up, so the retry below gets real counts.
  await service.next({ path: 'statistic-by-type', code: '1', message: 'Chưa thể thống kê' })
  await page.getByTestId('tab-statistical').click()
  const entry = page.getByTestId('legend-4')
  await expect(page.getByText('Chưa thể thống kê')).toBeVisible()
  await page.getByTestId('retry').click()
  // The first digit must be 1 to 9: with a count of zero, an empty list would satisfy the
  // comparison below without proving anything.
  await expect(entry).toHaveText(/\([1-9]\d*\)$/)
  const counted = Number((await entry.textContent())!.match(/\((\d+)\)/)![1])
  await entry.click()
  // At least 16 characters must follow the prefix, which leaves out ids such as contract-rows.
  await expect(page.getByTestId(/^contract-[\w=]{16,}$/)).toHaveCount(counted)
  await expect(page.getByTestId('status-4').first()).toHaveAttribute('aria-selected', 'true')
})

test('a notification leads to its document, and its list is as it was afterwards', async ({ page }) => {
  const list = page.getByRole('tab', { selected: true }).first()
  // The locator is evaluated anew on each use, so the text is kept here to compare the same tab
  // with it at the end.
  const shown = await list.textContent()
  await page.getByTestId('tab-notification').click()
  const cards = page.getByTestId('all-notifications').getByTestId(/^notification-/)
  // The number is what the second tab must end with once the card was opened: 11 after the first
  // card, 10 after the other, while the first tab stays at 35.
  for (const [card, unread] of [
    [cards.first(), 11],
    [cards.filter({ hasText: 'Cập nhật tài liệu' }), 10],
  ] as const) {
    await card.click()
    await expect(page.getByTestId('detail-actions')).toBeVisible()
    await pressBack(page)
    await expect(page.getByTestId(/^notification-tab/)).toHaveText([/35$/, RegExp(`${unread}$`)])
    await untilSettled(page)
  }
  await page.getByTestId('tab-/my-document').click()
  await expect(list).toHaveText(shown!)
})

test('a report is told to be on the web site, and a deletion asks each time', async ({ page, service }) => {
  await page.getByTestId('tab-notification').click()
  const list = page.getByTestId('all-notifications')
  const counts = page.getByTestId(/^notification-tab/)
  const report = list.getByTestId(/^notification-\d+009$/)
  await report.click()
  await page.getByRole('dialog').filter({ hasText: 'trang web của dịch vụ' }).getByRole('button').last().click()
  await expect(counts).toHaveText([/35$/, /11$/])

  // Only the first deletion is refused. The second round repeats the same steps and gets through.
  await service.next({ path: 'notification/delete', code: '1', message: 'Chưa thể xoá' })
  for (const outcome of ['error', 'success']) {
    await untilSettled(page)
    await drag(page, report, -150, 0)
    await list.getByTestId(/^delete-\d+009$/).click()
    const question = page.getByTestId('delete-notification')
    await expect(question).toBeVisible()
    await untilSettled(page)
    // Without a checkbox the question offers no way to silence it for the next deletion.
    await expect(question.getByRole('checkbox')).toHaveCount(0)
    await question.getByRole('button', { name: 'Xác nhận' }).click()
    await expect(page.getByTestId(`toast-${outcome}`)).toBeVisible()
  }
  // The report had been opened before, so deleting it lowers 35 to 34 and leaves 11 as it was.
  await expect(counts).toHaveText([/34$/, /11$/])
})

test('whoever signs in next finds nothing of the last user', async ({ page, service }) => {
  const boxes = page.getByTestId('contract-rows').getByRole('checkbox')
  const chip = (status: number) => page.getByTestId(`status-${status}`).first()
  await boxes.first().click()
  await expect(page.getByTestId('sign-selected')).toBeVisible()
  // Held across the change of user, so that a list asked for by NV001 arrives while NV019 is
  // signed in. Status 2 must then still be the selected one, not 4.
  await service.next({ path: 'wait-sign/filter', held: true })
  await chip(4).click()
  await home(page).click()
  await page.getByTestId('setting.logOut').click()
  await expect(page.getByTestId('log-out')).toBeVisible()
  await untilSettled(page)
  await page.getByTestId('log-out').getByRole('button').last().click()
  await text(page, 'loginScreen.switchAccount').click()
  await signIn(page, 'NV019')
  await home(page).waitFor()
  await service.release()
  await expect(chip(2)).toHaveAttribute('aria-selected', 'true')
  // This needs a row to look at, so the missing sign button is checked on a list that is there.
  await expect(boxes.first()).not.toBeChecked()
  await expect(page.getByTestId('sign-selected')).toHaveCount(0)
  await home(page).click()
  await expect(page.getByTestId('full-name')).toHaveText('Cù Huy Hoàng')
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
    // The field is emptied after a refusal. Typing the next password earlier could have it wiped.
    await expect(password).toHaveValue('')
  }
  await attempt(PASSWORD)
  await expect(page.getByTestId('captcha')).toBeVisible()
  // Still four calls: the right password was not sent on. The captcha is awaited first because
  // this check does not retry.
  expect(await service.calls('create-delete-finger')).toHaveLength(4)
  await page.frameLocator('iframe').getByRole('slider').fill('100')
  await attempt(PASSWORD)
  await expect(page.getByTestId('setting.loginWithBiometrics')).toBeChecked()
})
