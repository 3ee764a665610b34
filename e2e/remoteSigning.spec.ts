/*
 * Signs two contracts in a row with a certificate held by a remote-signing service, on a phone
 * that is unknown to it at first. sign goes from a contract's details as far as the sign button
 * and leaves the questions that follow to the test, since they differ between the two rounds. The
 * second round relies on what the first one set up.
 */
import type { Page } from '@playwright/test'
import {
  answer,
  drag,
  expect,
  openByMessage,
  rows,
  signatureToPlace,
  signButton,
  signIn,
  test,
  touchSensor,
  untilSettled,
} from './app'

const CLOUD_CA = 10

/** Signs a contract with the user's certificate at the remote-signing service, up to what that asks for. */
const sign = async (page: Page) => {
  await page.getByTestId('detail-actions').getByTestId('shortenFunc.sign').click()
  const certificates = page.getByTestId(`methods-${CLOUD_CA}`)
  const certificate = certificates.getByRole('radio').first()
  await expect(certificates).toBeVisible()
  // The group of certificates may be folded or already open. Clicking its button regardless could
  // close it.
  if (!(await certificate.isVisible())) await certificates.getByRole('button').first().click()
  await certificate.click()
  await page.getByTestId('stepOne.next').click()
  await untilSettled(page)
  const box = signatureToPlace(page)
  await drag(page, box, -80, -110)
  await expect(box).toHaveCount(0)
  await signButton(page).click()
}

const typeCode = async (page: Page, code: string) => {
  await page.getByTestId('code').fill(code)
  await page.getByTestId('confirm-code').click()
}

const isSigned = async (page: Page, id: number) => {
  // The list has to be there first, because a page that is still loading has no such contract
  // either.
  await expect(rows(page).first()).toBeVisible()
  await expect(page.getByTestId(`contract-${id}`)).toHaveCount(0)
}

test('a first remote signature registers the phone, and the next one asks for nothing more', async ({
  page,
  service,
}) => {
  await page.goto('/')
  await signIn(page, 'contract')
  await expect(rows(page).first()).toBeVisible()
  await openByMessage(page, service, '102')
  await sign(page)

  // A wrong code leaves the prompt open with a message, and the right one can be typed into it.
  await typeCode(page, '000000')
  await expect(page.getByTestId('remote-signing-code')).toContainText('Mã OTP không đúng')
  await typeCode(page, '123456')
  await answer(page, page.getByTestId('register-phone'), 'Tiếp tục')
  await touchSensor(page)
  await touchSensor(page)

  await answer(page, page.getByTestId('confirm-dialog').filter({ hasText: '1 giờ 30 phút' }), 'Xác nhận')
  await isSigned(page, 102)

  await openByMessage(page, service, '104')
  await sign(page)
  await touchSensor(page)
  await isSigned(page, 104)
  // Counted over both signatures: the second one needed a touch of the sensor, but neither
  // enrolled nor approved the phone again.
  expect(await service.calls('/user/enrol')).toHaveLength(1)
  expect(await service.calls('/device/approve')).toHaveLength(1)
})
