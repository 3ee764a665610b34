/*
 * Checks the settings of a signed-in user: the edition of the app, biometric sign-in, a linked
 * Google account and kept signing sessions. The tests change a setting on the screen and then look
 * at what it does later, mostly by signing out and in again or by making the service refuse or
 * stay silent. They start from a freshly loaded page and sign in themselves, as they need
 * different users.
 */
import { expect, home, PASSWORD, pressBack, signIn, test, text } from './app'

test.beforeEach(({ page }) => page.goto('/'))

test('a user of several editions moves between them, and signs out', async ({ page }) => {
  await signIn(page, 'editions')
  await page.getByTestId('edition-2').click()
  // This remembers edition 2. The switches below move on to 3 and 1, yet the next sign-in is
  // expected to open edition 2, Quillon, again.
  await page.getByText('Ghi nhớ lựa chọn của tôi').click()
  await page.getByTestId('confirm-edition').click()

  await home(page).click()
  await expect(page.getByTestId('edition')).toHaveText('Quillon')
  for (const [edition, name] of [
    [3, 'Tessaro'],
    [1, 'Parvela'],
  ] as const) {
    await page.getByTestId('edition').click()
    await page.getByTestId(`switch-to-${edition}`).click()
    await expect(page.getByTestId('toast-success')).toContainText(`Chuyển đổi phiên bản ${name} thành công`)
    // Switching leads away from the settings, so each round returns to them before reading the
    // name.
    await home(page).click()
    await expect(page.getByTestId('edition')).toHaveText(name)
  }

  await page.getByTestId('setting.logOut').click()
  await page.getByRole('button', { name: 'Đăng xuất' }).last().click()
  // After signing out the app still knows the user and asks for the password alone.
  await page.getByTestId('password').fill(PASSWORD)
  await page.getByTestId('login').click()
  await home(page).click()
  await expect(page.getByTestId('edition')).toHaveText('Quillon')
})

test('biometric sign-in is turned on with the password, and signs in after a restart too', async ({
  page,
  service,
}) => {
  await signIn(page, 'contract')
  await home(page).click()
  const prompt = page.getByTestId('enable-biometrics')
  await page.getByTestId('setting.loginWithTouchOrTouchId').click()
  // A wrong password must keep the prompt open with its message, so that the right one can follow
  // in the same place.
  await page.getByTestId('current-password').fill('sai')
  await prompt.getByText('Xác nhận').click()
  await expect(prompt).toContainText('Mật khẩu không đúng')
  await page.getByTestId('current-password').fill(PASSWORD)
  await prompt.getByText('Xác nhận').click()
  await expect(page.getByRole('switch', { name: 'Đăng nhập bằng sinh trắc học' })).toBeChecked()

  // A service that doesn't answer keeps nobody from signing out.
  await service.next({ path: 'check-finger', held: true })
  // With the page's clock under control, the ten seconds below pass without being waited for.
  await page.clock.install()
  // Leaving the settings and coming back makes them ask the service again, and that request now
  // gets no answer.
  await page.getByTestId('tab-statistical').click()
  await home(page).click()
  await expect(page.getByTestId('busy')).toBeVisible()
  await page.clock.runFor(10_000)
  // The answer is still held back here, so the app must have given up waiting by itself.
  await expect(page.getByTestId('busy')).toBeHidden({ timeout: 5000 })
  await page.getByTestId('setting.logOut').click()
  await page.getByRole('button', { name: 'Đăng xuất' }).last().click()
  await expect(page.getByTestId('greeted')).toHaveText('Nguyễn Minh Anh')
  // After a reload nothing in memory can help: the biometric sign-in has to work from what the
  // phone has stored.
  await page.reload()
  await page.getByTestId('biometrics').click()
  await page.getByRole('alertdialog').getByRole('button').last().click()
  await expect(home(page)).toBeVisible()
  await expect(text(page, 'loginScreen.login')).toBeHidden()
})

test('a Google account is linked after the password, signs the user in, and stays theirs alone', async ({ page }) => {
  await signIn(page, 'contract')
  await home(page).click()
  await page.getByTestId('setting.linkedAccount').click()
  const google = page.getByTestId('linked-GOOGLE')
  await expect(google).toContainText('contract@minhan.example')
  // The user already has a linked account, which has to be unlinked before another can be tried.
  await google.click()
  await page.getByTestId('confirm-dialog').getByText('Xác nhận').click()
  await expect(google).not.toContainText('minhan.example')

  const prompt = page.getByTestId('confirm-link')
  // Goes through the whole linking with the right password and picks the account by its address.
  // Whether it is accepted is left to the caller.
  const link = async (email: string) => {
    await google.click()
    await page.getByTestId('current-password').fill(PASSWORD)
    await prompt.getByText('Xác nhận').click()
    await page.getByRole('button', { name: email }).click()
  }
  // Done by hand because link expects the password to be accepted. Cancelling closes the prompt,
  // so that link can start anew.
  await google.click()
  await page.getByTestId('current-password').fill('sai')
  await prompt.getByText('Xác nhận').click()
  await expect(prompt).toContainText('Mật khẩu không đúng')
  await prompt.getByRole('button', { name: 'Huỷ' }).click()
  // This account belongs to another user and is refused; the next one belongs to nobody and is
  // accepted.
  await link('editions@minhan.example')
  await expect(page.getByTestId('toast-error')).toContainText('một người dùng khác')
  await link('stranger@minhan.example')
  await expect(google).toContainText('stranger@minhan.example')

  await pressBack(page)
  await page.getByTestId('setting.logOut').click()
  await page.getByRole('button', { name: 'Đăng xuất' }).last().click()
  await page.getByRole('button', { name: 'Google' }).click()
  await page.getByRole('button', { name: 'stranger@minhan.example' }).click()
  await home(page).click()
  // The name is that of the user who linked the account, though the sign-in went by a different
  // address.
  await expect(page.getByTestId('full-name')).toHaveText('Nguyễn Minh Anh')
})

test('kept signing sessions follow the service, whatever became of a change', async ({ page, service }) => {
  await signIn(page, 'contract')
  await home(page).click()
  const kept = page.getByRole('switch', { name: 'Lưu phiên ký số từ xa' })
  const change = async () => {
    await kept.click()
    await page.getByTestId('confirm-dialog').getByText('Xác nhận').click()
  }
  await change()
  await expect(kept).toBeChecked()
  // The refused change would have turned the switch off. It has to stay on, as that is still the
  // state at the service.
  await service.next({ path: 'transaction-veluna', code: '0x00999', message: 'Chưa thể thay đổi' })
  await change()
  await expect(page.getByTestId('toast-error')).toContainText('Chưa thể thay đổi')
  await expect(kept).toBeChecked()
})
