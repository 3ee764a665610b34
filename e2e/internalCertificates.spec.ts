/*
 * Signs documents as a member of staff in three ways: one at a time on a phone that gets
 * registered on the way, several in one batch, and with a certificate of the hardware module. The
 * helpers carry a document from choosing the certificate to the point where the phone asks for a
 * code or a touch. The tests then count the requests the service recorded, because the number of
 * registrations, approvals and signatures matters as much as what the screen shows.
 */
import type { Page } from '@playwright/test'
import {
  answer,
  drag,
  expect,
  home,
  openByMessage,
  placementActions,
  signatureToPlace,
  signButton,
  signInAsStaff,
  signingResult,
  test,
  touchSensor,
  untilSettled,
} from './app'

/**
 * The first two are kinds of certificate, used in the `methods-` test ids and in the certificate
 * data; the third is the id of the user to whom messages are sent.
 */
const [HSM, CLOUD_CA, STAFF] = [0, 10, '2007']

/** A phone that signs for the first time is registered for its owner. */
const registerPhone = async (page: Page) => {
  await page.getByTestId('code').fill('123456')
  await page.getByTestId('confirm-code').click()
  await answer(page, page.getByTestId('register-phone'), 'Tiếp tục')
  // Two touches are needed here, while the second signature of the first test, on a phone already
  // registered, needs one.
  await touchSensor(page)
  await touchSensor(page)
}

const chooseCertificate = async (page: Page) => {
  // Several certificates may carry this subject, and a click on more than one match would fail, so
  // the first is taken.
  await page.getByTestId(`methods-${CLOUD_CA}`).getByRole('radio', { name: 'Chủ thể: Đặng Ngọc Mai' }).first().click()
  await page.getByTestId('stepOne.next').click()
  await untilSettled(page)
}

test('a new phone is registered with the first signature, and the next one asks for nothing more', async ({
  page,
  service,
}) => {
  await page.goto('/')
  await signInAsStaff(page)
  // Stops right after the press on the sign button, because what follows differs: the first
  // document goes on to registration, the second to a single touch.
  const open = async (id: string) => {
    await openByMessage(page, service, id, STAFF)
    await page.getByTestId('detail-actions').getByTestId('shortenFunc.sign1').click()
    await chooseCertificate(page)
    await drag(page, signatureToPlace(page), 60, 100)
    await signButton(page).click()
  }
  await open('20085')
  await registerPhone(page)
  await answer(page, page.getByTestId('confirm-dialog').filter({ hasText: '1 giờ 30 phút' }), 'Xác nhận')
  await answer(page, page.getByTestId('default-method'), 'Không')
  // The placement screen has to be gone before the next message opens another document.
  await expect(placementActions(page)).toHaveCount(0)

  await open('20086')
  await touchSensor(page)
  await answer(page, page.getByTestId('default-method'), 'Không')
  await home(page).click()
  // Two signatures, but one registration: the second must not have asked for another.
  expect(await service.calls('/device/approve')).toHaveLength(1)
})

test('many documents are signed with one approval, and the list tells which ones have failed', async ({
  page,
  service,
}) => {
  await page.goto('/')
  await signInAsStaff(page)
  const boxes = page.getByTestId('contract-rows').getByRole('checkbox')
  for (const i of [0, 1, 2]) await boxes.nth(i).click()
  await page.getByTestId('sign-selected').click()
  await expect(page.getByTestId('batch-row')).toHaveCount(3)
  await page.getByTestId('batch-actions').getByTestId('common.continue').click()
  await chooseCertificate(page)
  await registerPhone(page)
  await expect(page.getByText('Tiến độ: 0%')).toBeVisible()
  await expect(page.getByTestId('batch-result')).toContainText('Đã ký')
  await page.getByTestId('batch-result').getByRole('button').click()
  await page.getByTestId('batch-actions').getByTestId('common.close').click()
  // Closing the result also clears the marks in the list.
  await expect(boxes.first()).not.toBeChecked()
  // Three documents travel in one request, not one request each.
  expect(await service.calls('sign-multi-cloud-ca')).toHaveLength(1)
})

test('whoever has only the hardware module signs by it, box by box: all of them or none', async ({ page, service }) => {
  const certificate = { id: 20073, idDetail: 70073, typeCertificate: HSM, issuedTo: 'Đặng Ngọc Mai' }
  const listCert = [{ ...certificate, defaultCertificate: true }]
  await page.goto('/')
  await signInAsStaff(page)
  await openByMessage(page, service, '20083', STAFF)
  // The answer is queued for up to nine requests, so that a repeated one would get the same
  // certificate; the count below shows that a single request was made.
  await service.next({ path: 'get-certificate-v2', times: 9, data: [{ type: HSM, listCert }] })
  await page.getByTestId('detail-actions').getByTestId('shortenFunc.sign1').click()
  await expect(page.getByTestId(`methods-${HSM}`)).toContainText('Đặng Ngọc Mai')
  expect(await service.calls('get-certificate-v2')).toHaveLength(1)
  await page.getByTestId('stepOne.next').click()
  const box = signatureToPlace(page)
  // The locator is resolved anew at each use, so the same `box` means the signature of the second
  // file once that file is open.
  await drag(page, box, 60, 100)
  await page.getByTestId('choose-file').last().click()
  await page.getByText('Phụ lục kèm theo.pdf').last().click()
  await untilSettled(page)
  await drag(page, box, 60, 100)

  const SIGN = 'sign/server-signature'
  // Holding the first request shows that the second is not sent until the first is answered. The
  // error queued meanwhile then meets the second box, and both files must be reported as failed,
  // the first one too.
  await service.next({ path: SIGN, held: true })
  // The date may have been asked for earlier, so only the difference counts: one more request for
  // the whole signing, not one for each box.
  const timesBefore = (await service.calls('get-date')).length
  await signButton(page).click()
  await expect.poll(() => service.calls(SIGN)).toHaveLength(1)
  expect(await service.calls('get-date')).toHaveLength(timesBefore + 1)
  await service.next({ path: SIGN, code: '0x1', message: 'Tệp đã bị khoá' })
  await service.release()
  await expect(signingResult(page)).toContainText('Tệp đã bị khoá')
  const files = signingResult(page).getByTestId('signing-result-row')
  await expect(files).toHaveText([/Ký thất bại/, /Phụ lục kèm theo.*Ký thất bại/])
  await page.getByTestId('close-result').click()

  await untilSettled(page)
  // Applies to one press: the first is stopped by a notice about HSM, and the next goes through
  // with the signatures still in place.
  await service.next({ path: 'enterprises/configs', data: { enableHsm: false } })
  await signButton(page).click()
  await expect(page.getByRole('alertdialog')).toContainText('HSM')
  await page.getByRole('alertdialog').getByRole('button').click()
  await signButton(page).click()
  await expect(page.getByTestId('toast-success')).toBeVisible()
  await expect(placementActions(page)).toHaveCount(0)
  // Neither the failed attempt nor the stopped one may have reported the signing as done.
  expect(await service.calls('/sign/done')).toHaveLength(1)
})
