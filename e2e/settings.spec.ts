import { expect, home, PASSWORD, signIn, test, text } from './app'

test.beforeEach(({ page }) => page.goto('/'))

test('a user of several editions moves between them, and signs out', async ({ page }) => {
  await signIn(page, 'editions')
  await page.getByTestId('edition-2').click()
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
    await home(page).click()
    await expect(page.getByTestId('edition')).toHaveText(name)
  }

  await page.getByTestId('setting.logOut').click()
  await page.getByRole('button', { name: 'Đăng xuất' }).last().click()
  await page.getByTestId('password').fill(PASSWORD)
  await page.getByTestId('login').click()
  await home(page).click()
  await expect(page.getByTestId('edition')).toHaveText('Quillon')
})

test('biometric sign-in is turned on with the password, and signs in after a restart too', async ({ page }) => {
  await signIn(page, 'contract')
  await home(page).click()
  const prompt = page.getByTestId('enable-biometrics')
  await page.getByTestId('setting.loginWithTouchOrTouchId').click()
  await page.getByTestId('biometrics-password').fill('sai')
  await prompt.getByText('Xác nhận').click()
  await expect(prompt).toContainText('Mật khẩu không đúng')
  await page.getByTestId('biometrics-password').fill(PASSWORD)
  await prompt.getByText('Xác nhận').click()
  await expect(page.getByRole('switch', { name: 'Đăng nhập bằng sinh trắc học' })).toBeChecked()

  await page.getByTestId('setting.logOut').click()
  await page.getByRole('button', { name: 'Đăng xuất' }).last().click()
  await expect(page.getByTestId('greeted')).toHaveText('Nguyễn Minh Anh')
  await page.reload()
  await page.getByTestId('biometrics').click()
  await page.getByRole('alertdialog').getByRole('button').last().click()
  await expect(home(page)).toBeVisible()
  await expect(text(page, 'loginScreen.login')).toBeHidden()
})
