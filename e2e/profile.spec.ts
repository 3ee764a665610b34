/*
 * Drives a customer's profile through the browser: editing it step by step and handing it to a
 * verification, saying which paper a person has, and reading the papers attached to it.
 * openProfile is the common way in and needs a signed-in page, so the tests load the app and sign
 * in before calling it. What was typed is compared with the form, and in the first test also with
 * the body that reached the service. The last test changes users within the same page, so anything
 * the app still held of the first one would show.
 */
import type { Page } from '@playwright/test'
import { expect, home, nextStep, option, pressBack, signIn, test, text } from './app'

/** The screen below can have a section of this name too. */
const section = (page: Page, name: string) => page.getByTestId(name).last()
const openSection = (page: Page, name: string) => section(page, name).getByRole('button').first().click()

/**
 * Waits for the home tab before clicking, so it can directly follow a sign-in that is still under
 * way.
 */
const openProfile = async (page: Page) => {
  await expect(home(page)).toBeVisible()
  await page.getByTestId('tab-signInfo').click()
  await page.getByTestId('editInformationCustomer.VerifyTheSubject').click()
}

test('a profile is edited and handed to a verification; going back keeps the changes, leaving drops them', async ({
  page,
  service,
}) => {
  await page.goto('/')
  await signIn(page, 'company')
  await openProfile(page)
  await page.getByTestId('edit-profile').click()
  // Typing starts once nothing is busy and the stored name is in the field, so that a late load
  // cannot replace what is typed.
  await expect(page.getByTestId('busy')).toHaveCount(0)
  await expect(page.getByTestId('name')).toHaveValue('Công ty TNHH Gốm Bát Nhã')
  // A name of blanks counts as missing: the jump to step 3 is refused with exactly one alert.
  await page.getByTestId('name').fill('  ')
  await page.getByTestId('step-3').click()
  await expect(page.getByRole('alert')).toHaveCount(1)
  // The trailing blank is deliberate. The request and the form are later expected to hold the name
  // without it.
  await page.getByTestId('name').fill('Gốm Bát Nhã Mới ')
  await nextStep(page)

  await page.getByTestId('new-area').click()
  // A new-style address has no district, which is why the request below carries isNewAddress true
  // and districtId null.
  await expect(page.getByTestId('district')).toHaveCount(0)
  await expect(page.getByTestId('province')).toContainText('Hà Nội')
  await page.getByTestId('bankName').click()
  await option(page, 'Ngân hàng Sao Mai').click()
  // Anything but digits is dropped while typing, so '19a-0' becomes '190'.
  await page.getByTestId('accountNumber').fill('19a-0')
  await expect(page.getByTestId('accountNumber')).toHaveValue('190')
  await nextStep(page)

  await openSection(page, 'listCustomerMenu.billingInformation')
  await expect(section(page, 'listCustomerMenu.billingInformation')).toContainText('Ngân hàng Sao Mai')
  await expect(page.getByTestId('verify-ekyc')).toHaveCount(0)
  await page.getByTestId('verify-certificate').click()
  await expect(page.getByTestId('verify-certificate')).toBeHidden()
  // The request may still be on its way when the button hides, hence the polling. An array pattern
  // must match in length too, so a second request would fail this.
  await expect
    .poll(async () => (await service.calls('file-provision')).map(({ body }) => body))
    .toMatchObject([
      {
        ...{ id: '1004', name: 'Gốm Bát Nhã Mới', bankName: 'Ngân hàng Sao Mai', accountNumber: '190' },
        addresses: [{ isNewAddress: true, cityId: 101, districtId: null, enterpriseId: '1004' }],
      },
    ])

  // Going back from the verification returns to the form with the edited name; going back once
  // more leaves the form, and the profile has its old name again.
  await pressBack(page)
  await page.getByTestId('leave-verification').getByText('Xác nhận').click()
  await expect(page.getByTestId('name')).toHaveValue('Gốm Bát Nhã Mới')
  await pressBack(page)
  await page.getByTestId('leave-form').getByText('Đồng ý').last().click()
  await expect(section(page, 'editInformationCustomer.VerifyTheSubject')).toContainText('Công ty TNHH Gốm')
  await page.getByTestId('edit-profile').click()
  await expect(page.getByTestId('name')).toHaveValue('Công ty TNHH Gốm Bát Nhã')
})

test('a person says which paper they have, and can then prove who they are by photographs', async ({ page }) => {
  await page.goto('/')
  await signIn(page, 'passport')
  await openProfile(page)
  await page.getByTestId('edit-profile').click()
  // No paper has been chosen yet, so this step is refused; the same step passes after the choice
  // below.
  await nextStep(page)
  await expect(page.getByRole('alert')).toHaveCount(1)
  await page.getByTestId('certificateId').click()
  await option(page, 'Hộ chiếu').click()
  await nextStep(page)
  await nextStep(page)
  await page.getByTestId('verify-ekyc').click()
  await expect(page.getByTestId('verify-ekyc')).toBeHidden()
})

test('the papers of a profile are read and kept, and the next user sees nothing of them', async ({ page, service }) => {
  await page.goto('/')
  await signIn(page, 'company')
  await openProfile(page)
  await expect(page.getByTestId('customer-attachments')).toContainText('02')
  await openSection(page, 'customer-attachments')
  await page.getByTestId('customer-file').last().click()
  await expect(page.getByTestId('page-count')).toHaveText('/03')
  // A page typed as 2 is rewritten as 02 when the field loses focus.
  await page.getByTestId('page-field').fill('2')
  await page.getByTestId('page-field').blur()
  await expect(page.getByTestId('page-field')).toHaveValue('02')
  // Listening starts before the click, as a download that began earlier would be missed.
  const download = page.waitForEvent('download')
  await page.getByTestId('download').last().click()
  expect((await download).suggestedFilename()).toBe('Điều lệ công ty.pdf')
  await pressBack(page)
  await pressBack(page)

  await page.getByTestId('tab-setting').click()
  await page.getByTestId('setting.logOut').click()
  await page.getByRole('button', { name: 'Đăng xuất' }).last().click()
  await text(page, 'loginScreen.switchAccount').click()
  await signIn(page, 'person')
  // The profile request is refused for this user, so a company name on the screen could come from
  // nowhere but what the app kept of the user before.
  await service.next({ path: '/enterprises/1003', times: 9, code: '1', message: 'Không có quyền xem' })
  await openProfile(page)
  await expect(page.getByText('Không có quyền xem')).toBeVisible()
  await expect(page.getByText('Bát Nhã')).toHaveCount(0)
  await expect(text(page, 'editInformationCustomer.updateCustomerProfile')).toHaveCount(0)
})
