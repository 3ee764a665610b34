/*
 * Covers what a user can do about a password, from recovering a forgotten one to the forced
 * changes after expiry and at the first login, and the help offered on the login screen. A fake
 * clock is installed before the app loads, so the wait before a code can be sent again is skipped
 * instead of sat through. The forced changes are also tried with the back button, which must not
 * get round them.
 */
import type { Page } from '@playwright/test'
import { closeMessage, expect, home, PASSWORD, pressBack, signIn, test, text } from './app'

const NEW = 'Moi@2024xyz'

const fill = async (page: Page, entries: Record<string, string>) => {
  // The fields are filled one after another in the order in which the object lists them.
  for (const [field, value] of Object.entries(entries)) await page.getByTestId(field).fill(value)
}
const closeAlert = (page: Page) => page.getByRole('alertdialog').getByRole('button').click()

test.beforeEach(async ({ page }) => {
  await page.clock.install()
  await page.goto('/')
})

test('a forgotten password is replaced with a code that was sent again', async ({ page, service }) => {
  await text(page, 'loginScreen.forgotPassWord').click()
  await fill(page, { 'recovery-username': 'contract' })
  await page.getByTestId('submit').click()
  await expect(page.getByText('091****001')).toBeVisible()
  await pressBack(page)
  await expect(page.getByTestId('recovery-username')).toHaveValue('contract')
  await page.getByTestId('submit').click()
  await fill(page, { 'recovery-contact': '0912000001' })
  await page.getByTestId('submit').click()

  // The new password ends in a space and its repetition doesn't. The form still gets as far as
  // checking the code, and the login at the end works without the space.
  await fill(page, { 'new-password': `${NEW} `, 'confirm-password': NEW, 'recovery-code': '9999' })
  await page.getByTestId('submit').click()
  await expect(page.getByText('Mã xác thực không đúng.')).toBeVisible()
  await closeMessage(page)
  await expect(page.getByTestId('resend')).toBeDisabled()
  // The button is locked for a while after a code was sent. Ten seconds of fake time open it, and
  // sending locks it again.
  await page.clock.fastForward(10_000)
  await page.getByTestId('resend').click()
  await expect(page.getByTestId('resend')).toBeDisabled()
  expect(await service.calls('send-otp')).toHaveLength(2)
  await fill(page, { 'recovery-code': '1234' })
  await page.getByTestId('submit').click()
  await closeMessage(page)

  // The old password comes first, to show that the recovery has really replaced it.
  await signIn(page, 'contract')
  await expect(page.getByText('Tên đăng nhập hoặc mật khẩu không đúng.')).toBeVisible()
  await closeMessage(page)
  await signIn(page, 'contract', NEW)
  await expect(home(page)).toBeVisible()
})

test('an expired password has to be changed, and then works', async ({ page }) => {
  await signIn(page, 'expired')
  const notice = page.getByTestId('password-expired')
  await notice.waitFor()
  // Neither the back button nor a tap beside the notice closes it; the click on its own button
  // afterwards would fail otherwise.
  await pressBack(page)
  await page.getByTestId('password-expired-backdrop').click({ position: { x: 9, y: 9 } })
  await notice.getByRole('button').click()
  await page.getByTestId('current-password').waitFor()
  await pressBack(page)
  await fill(page, { 'current-password': 'Nham@1234', 'new-password': 'Xy!123456', 'confirm-password': 'Xy!123456' })
  await page.getByTestId('save').click()
  // The form checks the rules itself, and one failed rule is enough to hold the change back. The
  // wrong current password is reported only after the new one meets them.
  await expect(page.getByTestId('rule-failed')).toHaveCount(1)
  // The rules close up under the last field, and the button moves.
  await fill(page, { 'confirm-password': NEW, 'new-password': NEW })
  await page.getByTestId('save').click()
  await expect(page.getByText('Mật khẩu hiện tại không đúng.')).toBeVisible()
  await closeAlert(page)
  await fill(page, { 'current-password': PASSWORD })
  await page.getByTestId('save').click()
  await closeAlert(page)
  await expect(home(page)).toBeVisible()

  // A string is evaluated as an expression in the page, where store is a global. Changing the mode
  // must not bring the notice back.
  await page.evaluate('store.loginStore.changeMode(1)')
  await expect(page.getByText('Chuyển đổi phiên bản Parvela thành công')).toBeVisible()
  await expect(notice).toBeHidden()

  await page.goto('/')
  // The password alone is filled in, since the user name is remembered across the reload.
  await fill(page, { password: NEW })
  await page.getByTestId('login').click()
  await expect(home(page)).toBeVisible()
  await expect(notice).toBeHidden()
})

test('a new user sets a password before anything else', async ({ page, service }) => {
  await signIn(page, 'firsttime')
  await expect(page.getByTestId('first-password')).toBeVisible()
  await pressBack(page)
  // The repetition is just the beginning of the new password, so a partial match must keep the
  // button locked.
  await fill(page, { 'new-password': NEW, 'confirm-password': 'Moi@2024' })
  await expect(page.getByTestId('save')).toBeDisabled()
  await fill(page, { 'confirm-password': NEW })
  await page.getByTestId('save').click()
  await closeAlert(page)
  await expect(page.getByTestId('first-password')).toBeHidden()
  expect((await service.calls('first-login'))[0].body).toEqual({ newPassword: NEW, confirmPassword: NEW })
})

test('questions load again after a failure, and are found without accents', async ({ page, service }) => {
  // The prepared failure serves one request, so the retry gets the real questions.
  await service.next({ path: 'get-faq', code: '0x00500', message: 'Hệ thống đang bận.' })
  await text(page, 'loginScreen.faq').click()
  await expect(page.getByText('Hệ thống đang bận.')).toBeVisible()
  await page.getByTestId('retry').click()
  await expect(page.getByTestId('question')).toHaveCount(5)
  await page.getByTestId('question-search').fill('QUEN MAT KHAU')
  // A click needs exactly one match, so this also proves that the search left one of the five
  // questions.
  await page.getByTestId('question').click()
  await expect(page.getByText('nhập email hoặc số điện thoại đã đăng ký')).toBeVisible()
  // The search text stays while the category changes; the two filters together leave nothing.
  await page.getByTestId('category').nth(1).click()
  await expect(text(page, 'listContract.noSearchResult')).toBeVisible()
})

test('the support is one tap away', async ({ page }) => {
  await text(page, 'loginScreen.contactUs').click()
  // The wait starts before the tap and is awaited after it; started later, it could miss the
  // request.
  const dialled = page.waitForRequest(/^tel:/)
  await page.getByTestId('hotline').click()
  expect((await dialled).url()).toBe('tel:18001234')
})
