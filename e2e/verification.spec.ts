/*
 * Follows users who must prove their identity before they can use the app. One edits the profile,
 * is refused once, gets through and finds home directly at the next sign-in; the other gives up
 * and signs out, after which someone else signs in on the same page. The helpers `next` and
 * `openIdentity` move through the steps, and `signOut` returns to the sign-in form from the
 * settings.
 */
import type { Page } from '@playwright/test'
import { expect, havePhotos, home, PASSWORD, pressBack, signIn, test, text, untilSettled } from './app'

const signOut = async (page: Page) => {
  await page.getByTestId('tab-setting').click()
  await page.getByTestId('setting.logOut').click()
  // The click before this opens a confirmation. `last()` takes the match that comes latest in the
  // page, so an entry with the same label further up is not pressed again.
  await page.getByRole('button', { name: 'Đăng xuất' }).last().click()
}

const identity = (page: Page) => page.getByTestId('verifyBusinessInfo.verifyBusinessInfo')
const openIdentity = (page: Page) => identity(page).getByRole('button').click()
/**
 * Earlier steps can stay in the page beneath the current one and share its test id, so the last
 * match is the button in front.
 */
const next = (page: Page) => page.getByTestId('next-step').last().click()

test('an edited profile holds once its owner has proved who they are, and their next sign-in leads straight home', async ({
  page,
  service,
}) => {
  await page.goto('/')
  await signIn(page, 'citizen')
  await page.getByTestId('edit-profile').click()
  await expect(page.getByTestId('name')).toHaveValue('Tô Minh Khuê')
  await page.getByTestId('name').fill('Tô Minh Khuê Anh')
  await next(page)
  // The last step has the buttons that open a verification in the same place.
  await page.getByTestId('next-step').last().dblclick()
  await page.getByTestId('verify-ekyc').click()
  await expect(page.getByTestId('page-count')).toBeVisible()
  // The paper must be made from the edited profile, not the stored one. The newest request is
  // read, as the file may have been asked for before.
  expect((await service.calls('file-provision')).at(-1)?.body).toMatchObject({ name: 'Tô Minh Khuê Anh' })
  // The user cannot go on before ticking the box below the paper.
  await expect(page.getByTestId('next-step').last()).toBeDisabled()
  await page.getByRole('checkbox').last().click()
  await next(page)
  await havePhotos(page)

  // Only the first attempt is refused. 'Xác thực lại' must lead back to the photos, from where the
  // same button succeeds without the earlier steps being repeated.
  await service.next({ path: 'verify-and-update', code: '0x9', message: 'Ảnh mờ' })
  await page.getByTestId('verify-photos').click()
  await page.getByTestId('proof-refused').getByRole('button', { name: 'Xác thực lại' }).click()
  await untilSettled(page)
  await page.getByTestId('verify-photos').click()
  await expect(page.getByText('Xác thực và cập nhật thành công')).toBeVisible()
  // Going back twice checks that the finished verification is gone from the history: the first
  // press must not reopen a step, and the second must not leave home.
  await pressBack(page)
  await expect(home(page)).toBeVisible()
  await pressBack(page)
  await expect(home(page)).toBeVisible()

  await signOut(page)
  // Only the password is needed, and home follows at once because the service now knows the user
  // as verified.
  await page.getByTestId('password').fill(PASSWORD)
  await page.getByTestId('login').click()
  await expect(home(page)).toBeVisible()
  await page.getByTestId('tab-signInfo').click()
  await page.getByTestId('editInformationCustomer.VerifyTheSubject').click()
  await expect(page.getByTestId('editInformationCustomer.VerifyTheSubject').last()).toContainText('Tô Minh Khuê Anh')
})

test('whoever gives up signs out, and the next user finds nothing of them', async ({ page, service }) => {
  await page.goto('/')
  await signIn(page, 'founder')
  await openIdentity(page)
  await expect(identity(page)).toContainText('Công ty TNHH Gốm Bát Nhã')
  await page.getByTestId('customer-attachments').getByRole('button').first().click()
  await page.getByTestId('customer-file').last().click()
  await expect(page.getByTestId('page-count')).toHaveText('/03')
  await pressBack(page)

  // An enterprise has no paper to photograph: there is no choice.
  await page.getByTestId('verify').click()
  await expect(page.getByTestId('page-count')).toBeVisible()
  // Going back from the paper does not leave at once but asks first. Closing the verification then
  // raises a second question, about signing out.
  await pressBack(page)
  await page.getByTestId('leave-verification').getByText('Xác nhận').click()
  await untilSettled(page)
  await page.getByTestId('close').last().click()
  await page.getByTestId('sign-out').getByText('Xác nhận').click()

  await text(page, 'loginScreen.switchAccount').click()
  // The next user's own details are refused on purpose. Anything kept from the enterprise before
  // would show up in this gap, so its name must be absent until the retry brings the right person.
  await service.next({ path: '/enterprises/1006', code: '1', message: 'Không có quyền xem' })
  await signIn(page, 'citizen')
  await expect(page.getByText('Không có quyền xem')).toBeVisible()
  await expect(page.getByText('Bát Nhã')).toHaveCount(0)
  await page.getByTestId('retry').click()
  await openIdentity(page)
  await expect(identity(page)).toContainText('Tô Minh Khuê')
})
