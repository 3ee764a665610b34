/*
 * Orders a signing certificate from within the signing of a contract, in a wizard whose pages are
 * numbered from 1 to 4. Before each test the app is loaded and signed in; openWizard then leads
 * from the contract list to the wizard, while step and next keep their lookups inside one page of
 * it. Answers queued with service.next before the wizard opens decide how far an order has got,
 * and the recorded calls show what the app sent. The tests cover a whole order, a damaged picture,
 * an order resumed and an order given up or cancelled.
 */
import type { Page } from '@playwright/test'
import { expect, fetchNothingAhead, PASSWORD, rows, showList, signIn, test, text, TO_SIGN, untilSettled } from './app'

/**
 * Held in memory, so the test needs no picture on disk and can compare these same bytes with what
 * the order carries.
 */
const PORTRAIT = {
  name: 'chan-dung.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg==',
    'base64',
  ),
}

/** Whoever signs a contract can get themselves a certificate for it. */
const openWizard = async (page: Page) => {
  await showList(page, TO_SIGN)
  await rows(page).first().click()
  await page.getByTestId('shortenFunc.sign').click()
  await text(page, 'stepOne.addNewMethod').click()
  await page.getByTestId('register-veluna').click()
  await page.getByRole('menuitem').first().click()
  // Returning only when the steps are shown lets a caller use the wizard at once.
  await page.getByTestId('steps').waitFor()
}

const step = (page: Page, number: number) => page.getByTestId(`page-${number}`)
const next = (page: Page, number: number) => step(page, number).getByTestId('next-step').click()

test.beforeEach(async ({ page, service }) => {
  // Has to come before the page is loaded, or the app could already have started fetching.
  await fetchNothingAhead(service)
  await page.goto('/')
  await signIn(page, 'contract')
})

test('a certificate is ordered, with the app closed on the way', async ({ page, service }) => {
  await openWizard(page)
  await page.getByTestId('package').nth(1).click()
  await next(page, 1)

  const form = step(page, 2)
  // The form still lacks its portrait, so the wizard must stay on page 2 and say what is wrong.
  // Either of the two messages will do.
  await next(page, 2)
  await expect(
    text(form, 'listCustomerMenu.errorBusiness').or(form.getByText('Vui lòng chọn ảnh chân dung')),
  ).toBeVisible()
  // The chooser is awaited before the click that opens it. The second picture source is the one
  // that takes a file.
  const chooser = page.waitForEvent('filechooser')
  await form.getByTestId('face').getByTestId('choose-picture').click()
  await page.getByTestId('picture-source').getByRole('button').nth(1).click()
  await (await chooser).setFiles(PORTRAIT)
  await form.getByTestId('expiry-date').click()
  // Moving on a month before picking the 20th keeps the expiry date from being past already,
  // whatever day the test runs.
  await page.getByTestId('month-forward').click()
  await page.getByTestId('day-20').click()
  // A field that is missing comes into view, out of a closed section too.
  await form.getByRole('button', { name: 'Thông tin giấy tờ' }).last().click()
  await next(page, 2)
  // The contact address is still empty, so the click above scrolls to it instead of placing an
  // order.
  await expect(form.getByTestId('contact-address')).toBeInViewport()
  await form.getByTestId('contact-address').click()
  await page.getByTestId('province').click()
  // The search ignores accents: 'da nang' has to find 'Đà Nẵng'.
  await page.getByTestId('select-search').fill('da nang')
  await page.getByRole('radio', { name: 'Đà Nẵng' }).click()
  await page.getByTestId('ward').click()
  await page.getByTestId('select-option').first().click()
  // The blanks at both ends are trimmed, and the order holds detail, ward and province joined by
  // commas.
  await page.getByTestId('address-detail').fill(' Số 9 đường Bạch Đằng ')
  await page.getByTestId('confirm-address').click()
  // A double click must not order twice; the single recorded call below proves it.
  await form.getByTestId('next-step').dblclick()
  await page.getByTestId('order-waiting').waitFor()

  const orders = await service.calls('create-or-validate-order')
  expect(orders).toHaveLength(1)
  // Two files go by the id of an attachment, while the portrait just picked is sent as Base64 in
  // the request itself.
  expect(orders[0].body).toMatchObject({
    orderDTO: {
      customer: { contactAddress: 'Số 9 đường Bạch Đằng, Phường An Hòa, Đà Nẵng', sex: 'NAM' },
      customerFile: [
        { idAttachment: expect.any(String) },
        { idAttachment: expect.any(String) },
        { fileBase64: PORTRAIT.buffer.toString('base64') },
      ],
      productOrderItem: [{ productOffering: { code: 'VELUNA_CN_36' } }],
    },
  })

  // The phone knows its user by now.
  await page.reload()
  await page.getByTestId('password').fill(PASSWORD)
  await page.getByTestId('login').click()
  // The order outlives the reload: the wizard now opens on page 3, and pages 1 and 2 need not be
  // filled again.
  await openWizard(page)
  await step(page, 3).getByTestId('file').click()
  await expect(page.getByTestId('pages')).toHaveText('01 / 03')
  await page.getByTestId('back').last().click()
  // A wrong code ends in a dialog that can be closed, after which the same field takes the right
  // one.
  await step(page, 3).getByTestId('otp').fill('000000')
  await next(page, 3)
  await page.getByTestId('order-failed').getByRole('button').click()
  await step(page, 3).getByTestId('otp').fill('123456')
  // This answer is both a failure and held back, so the test can look at page 4 while the request
  // is pending and again once it has failed.
  await service.next({ path: 'get-details-order', code: '1', message: 'Bận', held: true })
  await next(page, 3)
  await page.getByTestId('go-on').click()

  const retry = step(page, 4).getByTestId('retry')
  // Seeing the call first proves the request is out. Without that, the missing retry button might
  // just mean that page 4 had not asked yet.
  await expect.poll(() => service.calls('get-details-order')).toHaveLength(1)
  await expect(retry).toHaveCount(0)
  await service.release()
  // The queued failure is used up by now, so this second request gets the regular answer.
  await retry.click()
  await expect(step(page, 4)).toContainText('Veluna CA')
  await step(page, 4).getByRole('checkbox').click()
  await next(page, 4)
  await page.getByTestId('go-on').click()
  await page.getByTestId('order-done').getByRole('button').click()
  await expect(page.getByTestId('steps')).toBeHidden()
  await expect(page.getByTestId('register-veluna')).toBeVisible()
})

test('a damaged picture of the profile can be replaced', async ({ page, service }) => {
  await service.next({ path: '/file/download/enterprises', raw: 'damaged' })
  await openWizard(page)
  await next(page, 1)
  const replaceable = step(page, 2).getByTestId('choose-picture')
  // One button belongs to the portrait, which is always to be picked, and the other to the damaged
  // picture, found under fontId below.
  await expect(replaceable).toHaveCount(2)
  await expect(step(page, 2).getByTestId('fontId').getByTestId('choose-picture')).toBeVisible()
})

test('an order under way leads on, whatever its form lacks', async ({ page, service }) => {
  await service.next({ path: 'get-status-veluna-register', data: { status: 'WAIT_SIGN', orderId: 'VLN1' } })
  await openWizard(page)
  await expect(step(page, 3)).toBeVisible()
  await page.getByTestId('back').last().click()
  // Page 2 has no portrait here, which would stop a new order. With an order waiting to be signed,
  // the wizard goes on to page 3 all the same.
  await next(page, 2)
  await expect(step(page, 3)).toBeVisible()
})

test('an order that makes no headway is given up, or cancelled by the service for a reason', async ({
  page,
  service,
}) => {
  // Queues a status for the same order a number of times, once unless told otherwise.
  const status = (answer: object, times = 1) =>
    service.next({ path: 'get-status-veluna-register', times, data: { orderId: 'VLN1', ...answer } })
  // The service reports NEW three times before it reports the cancellation, so the first check
  // again brings no result and the second one ends in the reason.
  await status({ status: 'NEW' }, 3)
  await status({ status: 'CANCEL', cancelReason: 'Ảnh giấy tờ bị mờ' })
  await openWizard(page)
  await page.getByTestId('check-again').click()
  await expect(page.getByTestId('order-paused')).toBeHidden()
  await page.getByTestId('check-again').click()
  await expect(page.getByTestId('order-failed')).toContainText('[Veluna] - Ảnh giấy tờ bị mờ')
  await page.getByTestId('order-failed').getByRole('button').click()
  await expect(page.getByTestId('steps')).toBeHidden()

  await status({ status: 'NEW' }, 2)
  await service.next({ path: 'update-register-veluna-status', data: null })
  // The wizard has just closed, so the page is left to settle before the same menu is opened
  // again.
  await untilSettled(page)
  await page.getByTestId('register-veluna').click()
  await page.getByRole('menuitem').first().click()
  await page.getByTestId('cancel-order').click()
  await expect(page.getByTestId('steps')).toBeHidden()
  // Giving up has to reach the service as a cancellation of this very order, not just close the
  // wizard.
  expect((await service.calls('update-register'))[0].body).toMatchObject({ orderId: 'VLN1', status: 'CANCEL' })
})
