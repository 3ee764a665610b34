/*
 * Follows an enterprise through verifying, correcting and viewing its profile. The small helpers
 * at the top are the steps of the signing wizard and run in a fixed order: agree to the terms,
 * find certificates by phone number, choose one, place the signature, sign. Each step that moves
 * on waits until the screen has settled, because the next helper acts on the topmost step. Tests
 * differ in the user, the certificate that fits and the point at which the service refuses.
 */
import type { Page } from '@playwright/test'
import { drag, expect, home, pressBack, signatureToPlace, signIn, test, text, untilSettled } from './app'

const PROFILE = 'enterpriseInformationManagement.enterpriseInformationManagementInternal'

/** The screen below may be a step of another wizard. */
const next = async (page: Page) => {
  await page.getByTestId('next-step').last().click()
  await untilSettled(page)
}
/**
 * Ticks the consent and moves on in the wizard. It is not the agree of ./app that other specs use.
 */
const agree = async (page: Page) => {
  await page.getByRole('checkbox').last().click()
  await next(page)
}
const find = async (page: Page, phone: string) => {
  await page.getByTestId('phone').last().fill(phone)
  await page.getByTestId('find-certificates').click()
}
/**
 * Counts certificates from 0 in the order found. Moving on is also what brings up the refusal, so
 * refuseCertificate comes after it.
 */
const choose = async (page: Page, certificate: number) => {
  await page.getByTestId(`certificate-${certificate}`).click()
  await next(page)
}
/**
 * The message has to be closed before another certificate can be chosen.
 */
const refuseCertificate = async (page: Page) => {
  await expect(page.getByText('không khớp với thông tin chủ thể')).toBeVisible()
  await page.getByText('Xác nhận', { exact: true }).click()
  await untilSettled(page)
}
const sign = (page: Page) => page.getByTestId('sign-terms').click()
/**
 * Waits for the signature to come to rest before the drag, which would otherwise start from an
 * outdated position.
 */
const place = async (page: Page) => {
  await expect(signatureToPlace(page)).toBeVisible()
  await untilSettled(page)
  await drag(page, signatureToPlace(page), 20, 60)
}
const section = (page: Page, name: string) => page.getByTestId('profile').getByTestId(name)

test('an enterprise signs the terms where it wants to, with its own certificate, and is at home then', async ({
  page,
  service,
}) => {
  await page.goto('/')
  await signIn(page, 'workshop')
  await page.getByTestId('verify').click()
  await agree(page)
  // Eight digits are too few, so the search stays disabled until find types the full number.
  await page.getByTestId('phone').fill('09120000')
  await expect(page.getByTestId('find-certificates')).toBeDisabled()
  await find(page, '0912000031')
  await choose(page, 1)
  await refuseCertificate(page)
  await choose(page, 0)
  await next(page)
  await expect(signatureToPlace(page)).toBeVisible()
  // Signing before the signature was put on a page must only give a hint and send nothing, which
  // the call count at the end relies on.
  await sign(page)
  await expect(page.getByTestId('toast-info')).toContainText('đặt chữ ký vào trang')
  await page.getByTestId('signing-page').click()
  await expect(page.getByTestId('page-field')).toHaveValue('03')
  await place(page)

  // The refused signature is tried again from the same place, without choosing the page or
  // position anew.
  await service.next({ path: 'sign-sim-ca', code: '0x001705', message: 'SIM không phản hồi' })
  await sign(page)
  await page.getByTestId('proof-refused').getByRole('button', { name: 'Xác thực lại' }).click()
  await untilSettled(page)
  await sign(page)
  await expect(page.getByTestId('verified')).toBeVisible()
  await pressBack(page)
  await expect(home(page)).toBeVisible()
  // The wizard must be gone from the history: going back from home asks about leaving the app.
  await pressBack(page)
  await expect(page.getByText('muốn thoát ứng dụng')).toBeVisible()
  // Skips the refused first call and looks at the second. The number 0912000031 goes out as
  // 84912000031, with 84 in place of the leading zero, and the page field 03 as the number 3.
  const [, { body }] = await service.calls('sign-sim-ca')
  expect(body).toMatchObject({ phoneNumber: '84912000031', listSignPosition: [{ pageNumber: 3 }] })
})

test('a corrected profile takes the certificate of its new name, and who gives up finds what they typed', async ({
  page,
  service,
}) => {
  await page.goto('/')
  await signIn(page, 'workshop')
  await page.getByTestId('edit-profile').click()
  // Waits for the stored name, since filling the field earlier could be undone when the profile
  // arrives.
  await expect(page.getByTestId('name')).toHaveValue('Xưởng gốm Phù Lãng')
  await page.getByTestId('name').fill('Công ty TNHH Gốm Phù Lãng')
  await next(page)
  await next(page)
  await page.getByTestId('verify-certificate').click()
  await agree(page)
  await find(page, '0912000031')
  // This certificate fits the old name in the test above. Under the corrected name it is refused
  // and number 2 fits.
  await choose(page, 0)
  await refuseCertificate(page)
  await choose(page, 2)
  await next(page)
  await place(page)
  // Who gives up is back in the editor, with what they typed.
  await service.next({ path: 'verify-and-update', code: '1', message: 'Giấy phép chưa được cập nhật' })
  await sign(page)
  await expect(page.getByTestId('proof-refused')).toContainText('Giấy phép chưa được cập nhật')
  await page.getByTestId('proof-refused').getByRole('button', { name: 'Huỷ' }).click()
  await expect(page.getByTestId('name')).toHaveValue('Công ty TNHH Gốm Phù Lãng')
})

test('an administrator changes the profile of their own enterprise only, and sees it changed', async ({
  page,
  service,
}) => {
  await page.goto('/')
  await signIn(page, 'partner')
  await home(page).click()
  await text(page, PROFILE).first().click()
  await expect(section(page, 'editInformationCustomer.VerifyTheSubject')).toContainText('Vận tải Sông Hồng')
  await page.getByTestId('edit-profile').click()
  await next(page)
  await page.getByTestId('bankName').fill('Ngân hàng Bến Tre')
  await page.getByTestId('accountNumber').fill('SH-1002')
  await next(page)
  await page.getByTestId('verify-certificate').click()
  await agree(page)
  await find(page, '0912000015')
  await choose(page, 0)
  await next(page)
  await place(page)
  await sign(page)
  await page.getByTestId('verified').click()
  const payment = section(page, 'listCustomerMenu.billingInformation')
  // Opens the section, whose bank details are checked next.
  await payment.getByRole('button').click()
  await expect(payment).toContainText('Ngân hàng Bến Tre')
  // One step back leaves the profile altogether and must not return to the editor or the wizard.
  await pressBack(page)
  await expect(page.getByTestId('profile')).toHaveCount(0)

  await page.getByTestId('setting.logOut').click()
  await page.getByRole('button', { name: 'Đăng xuất' }).last().click()
  await text(page, 'loginScreen.switchAccount').click()
  await signIn(page, 'signer')
  await home(page).click()
  // Refuses the first look of the next user, the moment at which details kept from the previous
  // enterprise would show.
  await service.next({ path: '/enterprises/1010', code: '1', message: 'Không có quyền xem' })
  await text(page, PROFILE).first().click()
  await expect(page.getByText('Không có quyền xem')).toBeVisible()
  // Checked once the refusal is visible, so the screen is already in its failed state.
  await expect(page.getByText('Sông Hồng')).toHaveCount(0)
  await page.getByTestId('retry').click()
  await expect(section(page, 'listCustomerMenu.customerInformation')).toContainText('Mạc Đình Phúc')
})
