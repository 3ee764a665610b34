/*
 * Two browser tests prove an identity with a certificate and sign the terms with it, the first
 * from the profile of a signed-in company, the second from the login screen of a founder. Small
 * helpers carry the steps that recur, and each waits or clicks so that the next can follow.
 * Answers queued with `service.next` must be in place before the press that asks for them. At the
 * end both tests read from the service what the app has sent.
 */
import type { Page } from '@playwright/test'
import { drag, expect, home, PASSWORD, signatureToPlace, signIn, test, untilSettled } from './app'

/**
 * The first test types this number into the phone field and into the account field alike.
 */
const PHONE = '0912000011'

/**
 * A wizard can keep earlier steps in the page, so the last button is the one in front. Without the
 * wait at the end, the caller's next click could fall on the shield and be ignored.
 */
const next = async (page: Page) => {
  await page.getByTestId('next-step').last().click()
  await untilSettled(page)
}

/**
 * Here agreeing means ticking the box of a step and going on, unlike `agree` in app.ts, which
 * answers a question.
 */
const agree = async (page: Page) => {
  await page.getByRole('checkbox').click()
  await next(page)
}

const find = async (page: Page, field: string) => {
  await page.getByTestId(field).fill(PHONE)
  await page.getByTestId('find-certificates').click()
}

const sign = (page: Page) => page.getByTestId('sign-terms').click()

// The company tries a certificate of somebody else in both ways of signing and must be refused
// each time before its own one is accepted.
test('a certificate proves an identity only if it is the own one', async ({ page, service }) => {
  await page.goto('/')
  await signIn(page, 'company')
  await expect(home(page)).toBeVisible()
  await page.getByTestId('tab-signInfo').click()
  await page.getByTestId('editInformationCustomer.VerifyTheSubject').click()
  await page.getByTestId('edit-profile').click()
  await untilSettled(page)
  await next(page)
  await next(page)
  await page.getByTestId('verify-certificate').click()
  await agree(page)

  const wrong = page.getByTestId('certificate-1')
  const refusal = page.getByText('không khớp với thông tin chủ thể')
  for (const [way, field] of [
    ['chooseMethodSign.simCA', 'phone'],
    ['listSigningMethod.cloudCA', 'account'],
  ]) {
    // The second round starts where the refusal of the first was closed, so the ways of signing
    // must still be on offer there.
    await page.getByTestId(way).click()
    await find(page, field)
    await wrong.click()
    await next(page)
    await expect(refusal).toBeVisible()
    // Without `exact`, longer texts that contain these words would match too, and the click would
    // fail on several elements.
    await page.getByText('Xác nhận', { exact: true }).click()
    await expect(refusal).toBeHidden()
  }
  // This is picked from the list that the last round of the loop has found.
  await page.getByTestId('certificate-0').click()
  // The next step has its button in the same place.
  await page.getByTestId('next-step').dblclick()
  await untilSettled(page)
  await expect(page.getByText('Ký bởi: Công ty TNHH Gốm Bát Nhã')).toBeVisible()
  await next(page)
  await expect(signatureToPlace(page)).toContainText('Công ty TNHH Gốm Bát Nhã')
  await untilSettled(page)
  // The place is measured before the first drag, as both drags are judged by their sum: 30 and 30
  // down make `start.y + 60`, within half a pixel. A second drag that began from the old place
  // would end at 30.
  const start = (await signatureToPlace(page).boundingBox())!
  await drag(page, signatureToPlace(page), 20, 30)
  await drag(page, signatureToPlace(page), 20, 30)
  await expect.poll(async () => (await signatureToPlace(page).boundingBox())!.y).toBeCloseTo(start.y + 60, 0)
  await sign(page)
  await expect(page.getByTestId('verified')).toBeVisible()
  // Takes the first recorded call of that path; `toMatchObject` lets the body have further fields.
  const [{ body }] = await service.calls('verify-and-update')
  expect(body).toMatchObject({ type: 4, verifySignDTO: { signMethod: 4, providerName: 'VELUNA', base64SignImage: '' } })
})

// Three attempts to sign fail in different ways, and the fourth must send exactly what the first
// did.
test('the terms are signed with a drawing where it was dropped, whatever the answers do', async ({ page, service }) => {
  await page.goto('/')
  await signIn(page, 'founder')
  await page.getByTestId('verify').click()
  await agree(page)
  // The spaces are meant: the request checked at the end carries 84912000014, without them and
  // with 84 in place of the leading 0.
  await page.getByTestId('phone').fill('0912 000 014')
  await page.getByTestId('find-certificates').click()
  await page.getByTestId('certificate-0').click()
  await next(page)

  await page.getByTestId('tab-2').click()
  await expect(page.getByTestId('next-step')).toBeDisabled()
  // Hovering puts the pointer on the middle of the pad, where the stroke starts. The move goes to
  // a point of the window, not of the pad, and its five steps give the pad a line to follow.
  await page.getByTestId('drawing-pad').hover()
  await page.mouse.down()
  await page.mouse.move(200, 300, { steps: 5 })
  await page.mouse.up()
  await next(page)

  await expect(signatureToPlace(page).getByTestId('signature-picture')).toBeVisible()
  // The page chosen here comes back as `pageNumber: 2` in the request.
  await page.getByTestId('page-field').fill('2')
  await expect(signatureToPlace(page)).toBeVisible()
  await untilSettled(page)
  const top = async () => Math.round((await signatureToPlace(page).boundingBox())!.y)
  const start = await top()
  // 600 pixels down is beyond the page, so the signature must return to where it was. The drag
  // after it stays within the page and counts.
  await drag(page, signatureToPlace(page), 0, 600)
  await expect(page.getByTestId('toast-info')).toContainText('trong phạm vi trang')
  await expect.poll(top).toBe(start)
  await drag(page, signatureToPlace(page), 60, 100)

  const dialog = page.getByTestId('proof-refused')
  // A refusal by code opens the dialog that offers another try. The next answer has no such code
  // but a status of ERROR in its data, and is told in the general message dialog instead.
  await service.next({ path: 'sign-sim-ca', code: '0x001705', message: 'SIM không phản hồi' })
  await sign(page)
  await dialog.getByRole('button', { name: 'Xác thực lại' }).click()
  await service.next({ path: 'sign-sim-ca', data: { status: 'ERROR', message: 'Sai mã PIN' } })
  await untilSettled(page)
  await sign(page)
  await expect(page.getByText('Sai mã PIN')).toBeVisible()
  await page.getByTestId('global-dialog-close-button').click()
  // The service has verified the account, and its answer gets lost.
  await service.next({ path: 'sign-sim-ca', held: true, drop: 0.9 })
  await untilSettled(page)
  // A second tap, and the back key at the very moment of the press: the step waits for the answer.
  await page.getByTestId('sign-terms').evaluate((button: HTMLElement) => {
    // All three happen in one go inside the page, so the app cannot draw anything between them.
    // Separate clicks from the test would leave it time to do so.
    button.click()
    button.click()
    window.dispatchEvent(new Event('parvela:back'))
  })
  await expect(page.getByText('Hệ thống đang xử lý yêu cầu ký!')).toBeVisible()
  // Two failed attempts and the held one make three; a second tap that got through would make
  // four. The answer is released after this count, while the step is still waiting.
  await expect.poll(() => service.calls('sign-sim-ca')).toHaveLength(3)
  await service.release()
  await expect(page.getByTestId('toast-error')).toBeVisible()
  await sign(page)
  await expect(dialog).toContainText('đã được xác thực')
  await dialog.getByRole('button', { name: 'Xác nhận' }).click()
  // The name is not asked for again, just the password.
  await page.getByTestId('password').fill(PASSWORD)
  await page.getByTestId('login').click()
  await expect(home(page)).toBeVisible()

  const sent = (await service.calls('sign-sim-ca')).map(({ body }) => body as Record<string, unknown>)
  // The refusal by code, the ERROR status, the lost answer and the repetition make four. The last
  // equals the first, so neither the drawing nor its place has changed through the failures.
  expect(sent).toHaveLength(4)
  expect(sent[3]).toEqual(sent[0])
  expect(sent[0]).toMatchObject({ phoneNumber: '84912000014', listSignPosition: [{ pageNumber: 2 }] })
  expect(sent[0].base64SignImage).toMatch(/^iVBOR/)
})
