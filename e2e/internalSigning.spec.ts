/*
 * Drives a browser through the signing of internal documents and checks both the screen and the
 * requests that the service recorded. The usual path is to sign in, open a document by a message,
 * choose a method, drop the signature on a page, sign, and open the document again to see that the
 * action is gone. An answer prepared with service.next has to be in place before the click that
 * leads to its request. A count from service.calls covers the whole test so far, so it also shows
 * that earlier presses and second clicks sent nothing more.
 */
import type { Page } from '@playwright/test'
import type { Store } from '../src/core/store'
import {
  closeMessage,
  drag,
  expect,
  home,
  inkAt,
  openByMessage,
  placementActions,
  placeOn,
  signatureToPlace,
  signButton,
  signIn,
  signInAsStaff,
  test,
  text,
  touchSensor,
  untilSettled,
} from './app'

/**
 * These numbers are the endings of the methods- test ids, so they have to match what the list of
 * methods renders.
 */
const [SIM_CA, OTP, CLOUD_CA] = [2, 3, 10]
/**
 * Goes to openByMessage with the document's id wherever the staff account is signed in; the test
 * that signs in as signer passes '2016' in its place.
 */
const STAFF = '2007'

const detail = (page: Page) => page.getByTestId('detail-actions')

/** From the open document to its pages, by the certificate on a SIM card. */
const toPages = async (page: Page, action: string) => {
  // The action is a parameter because signing and granting a number start from different buttons
  // but share the steps that follow.
  await detail(page).getByTestId(action).click()
  await page.getByTestId(`methods-${SIM_CA}`).getByRole('radio').first().click()
  await page.getByTestId('stepOne.next').click()
  await expect(signatureToPlace(page)).toBeVisible()
  // A drag starts from where the box is measured, so the screen has to stand still before a caller
  // moves it.
  await untilSettled(page)
}

// The tests here don't load the app themselves; signing in relies on this page being open.
test.beforeEach(({ page }) => page.goto('/'))

test('a document of two files is signed where the signatures were dropped, and everything is usable at once', async ({
  page,
  service,
}) => {
  await signInAsStaff(page)
  await openByMessage(page, service, '20083', STAFF)
  await toPages(page, 'shortenFunc.sign1')
  await drag(page, signatureToPlace(page), 60, 100)
  // The place is read while the box is still on the page. After the signing there is no box to
  // measure, and the same place is searched for ink instead.
  const place = await placeOn(page, 1)
  await signButton(page).click()
  // One of the two files has no signature yet, so the press is answered with that file's name. The
  // single request counted further down proves that this press sent none.
  await expect(page.getByTestId('toast-warning')).toContainText('Phụ lục kèm theo.pdf')
  // The open document has a choose-file of its own, so last() is needed to narrow the match to one
  // element.
  await page.getByTestId('choose-file').last().click()
  await page.getByText('Phụ lục kèm theo.pdf').last().click()
  await untilSettled(page)
  await drag(page, signatureToPlace(page), -20, 60)

  // Another method is chosen, and the boxes stay.
  await page.getByTestId('back').last().click()
  await page.getByTestId('stepOne.next').click()
  // Both files have a box by now, yet one is counted, because the pages of one file are shown at a
  // time.
  await expect(page.getByTestId('signature')).toHaveCount(1)
  await expect(signatureToPlace(page)).toHaveCount(0)
  await untilSettled(page)
  // The second click must not sign again: two files give two result rows, but one request.
  await signButton(page).dblclick()
  await expect(page.getByTestId('signing-result-row')).toHaveCount(2)
  await expect(page.getByTestId('toast-success')).toBeVisible()
  expect(await service.calls('/sign/sim-ca')).toHaveLength(1)
  const offer = page.getByTestId('default-method')
  await expect(offer).toContainText('Sim CA - Đặng Ngọc Mai')
  await untilSettled(page)
  // The rest of the test depends on this yes: without a default certificate, the next document
  // would open on the choice of a method.
  await offer.getByTestId('yes').click()
  // The signing itself showed a toast with the same test id, so the text is what tells this one
  // apart.
  await expect(page.getByTestId('toast-success')).toContainText('Đặng Ngọc Mai làm phương thức ký mặc định')

  await openByMessage(page, service, '20083', STAFF)
  await expect(detail(page).getByTestId('shortenFunc.sign1')).toHaveCount(0)
  // Polling repeats the reading until the page is drawn; a single reading could come while it is
  // still blank.
  await expect.poll(() => inkAt(page, 1, place)).toBeGreaterThan(0.01)

  // The default certificate leaves only the place to be chosen.
  await openByMessage(page, service, '20084', STAFF)
  await detail(page).getByTestId('shortenFunc.sign1').click()
  await expect(signatureToPlace(page)).toBeVisible()
  await untilSettled(page)
  await page.getByTestId('more-actions').last().click()
  await page.getByTestId('stepThree.chooseAnotherMethod').click()
  await expect(page.getByTestId('stepOne.next')).toBeEnabled()
})

test('a signature whose result nobody knows takes no file from the screen, and none is signed unseen', async ({
  page,
  service,
  context,
}) => {
  await signInAsStaff(page)
  await openByMessage(page, service, '20083', STAFF)
  await toPages(page, 'shortenFunc.sign1')
  await drag(page, signatureToPlace(page), 60, 100)
  await page.getByTestId('choose-file').last().click()
  await page.getByText('Phụ lục kèm theo.pdf').last().click()
  await untilSettled(page)
  await drag(page, signatureToPlace(page), -20, 60)
  const signature = page.getByTestId('signature')
  await expect(signature).toHaveCount(1)

  // Holding the result keeps the signature under way, which leaves time to cut the connection in
  // the middle of it.
  await service.next({ path: 'sign-transaction-result', held: true })
  await signButton(page).click()
  // The connection may be cut only after the service has the request. Cut sooner, the request
  // itself could fail, and the result would not be unknown.
  await expect.poll(() => service.calls('/sign/sim-ca')).toHaveLength(1)
  await context.setOffline(true)
  await page.getByTestId('close-result').click()
  await closeMessage(page)
  // The two locators are joined, so a count of 0 means that neither kind of dialog is left over
  // the pages.
  await expect(page.getByTestId('global-dialog-modal').or(page.getByTestId('alert-modal'))).toHaveCount(0)
  await expect(signature).toHaveCount(1)

  await context.setOffline(false)
  // The answers are held before the cache is cleared, because clearing makes the app fetch the
  // files again. While they are held, the button can be pressed with no page on the screen.
  await service.next({ path: 'contract-by-path', held: true, times: 2 })
  // This function runs inside the browser, where the app's store hangs on window; the cast is for
  // the type checker alone. Returning the result lets evaluate wait for it if it is a promise.
  await page.evaluate(() => {
    const { cacheFileStoreInternal, detailContractStoreInternal } = (window as unknown as { store: Store }).store
    return cacheFileStoreInternal.clearFilesByContractId(detailContractStoreInternal.contract.id)
  })
  await expect(signature).toHaveCount(0)
  await signButton(page).click()
  await expect(page.getByTestId('toast-warning')).toContainText('Đang tải tệp')
  await service.release()
  await expect(signature).toHaveCount(1)
  // Still the one request from before: the press during the loading was refused with the warning
  // and signed nothing.
  expect(await service.calls('/sign/sim-ca')).toHaveLength(1)
})

test('a document gets its number: the automatic one, or an own one that is neither taken nor doubted', async ({
  page,
  service,
}) => {
  await signInAsStaff(page)
  await openByMessage(page, service, '20161', STAFF)
  await toPages(page, 'detailContract.grantingNumber')
  await expect(signatureToPlace(page)).toContainText('/QĐ-HC')
  await signButton(page).click()
  await expect(page.getByTestId('toast-warning')).toBeVisible()
  await drag(page, signatureToPlace(page), 0, 60)

  const dialog = page.getByTestId('edit-number')
  const number = dialog.getByTestId('number')
  // The number dialog and the questions follow one another, so each click first waits for the last
  // change to come to rest.
  const confirm = async () => {
    await untilSettled(page)
    await dialog.getByTestId('confirm-number').click()
  }
  const answer = async (name: string) => {
    await untilSettled(page)
    await page.getByTestId('confirm-dialog').getByRole('button', { name }).click()
  }
  await placementActions(page).getByTestId('viewFile.editCN').click()
  // Three numbers are tried in the same dialog. The first is confirmed over the automatic one but
  // is already taken; the second passes that question and is then declined because it doesn't
  // follow the template; the third passes, and the dialog closes. After a refusal the dialog stays
  // open, so the field can simply be filled again.
  await number.fill('20164/QĐ-MA')
  await confirm()
  await expect(page.getByText('được cấp tự động')).toBeVisible()
  await answer('Đồng ý')
  await expect(page.getByText('Số tài liệu đã tồn tại')).toBeVisible()
  await number.fill('Số 7')
  await confirm()
  await answer('Đồng ý')
  await expect(page.getByText('không theo mẫu')).toBeVisible()
  await answer('Bỏ qua')
  await number.fill('7/2026/QĐ-MA')
  await confirm()
  await answer('Đồng ý')
  await expect(dialog).toHaveCount(0)
  // The box shows the number that will be written, so filtering by it also proves that the own
  // number replaced the automatic one.
  const written = page.getByTestId('signature').filter({ hasText: '7/2026/QĐ-MA' })
  const place = await placeOn(page, 1, written)

  await untilSettled(page)
  await signButton(page).click()
  await expect(page.getByTestId('toast-success')).toContainText('Cấp số')
  const [{ body }] = await service.calls('/sign/sim-ca')
  // Both fields matter: the number that was typed, and the flag that keeps the service from
  // granting an automatic one.
  expect(body).toMatchObject({ contractNumberTemplate: '7/2026/QĐ-MA', autoNumber: false })
  // A message waits until this is answered.
  const offer = page.getByTestId('default-method')
  await expect(offer).toBeVisible()
  await untilSettled(page)
  await offer.getByTestId('no').click()
  await openByMessage(page, service, '20161', STAFF)
  await expect.poll(() => inkAt(page, 1, place)).toBeGreaterThan(0.01)
})

test('a person signs with a code by a route for each step, after a wrong one, and is back where it began', async ({
  page,
  service,
}) => {
  await signIn(page, 'signer')
  await expect(home(page)).toBeVisible()
  await openByMessage(page, service, '20248', '2016')
  // These two answers serve one request each. The first opening therefore meets a quantity of 0
  // and shows the message about it, while the second, after the cancel, gets the service's usual
  // answers.
  await service.next({ path: 'getServiceType', data: { allowOtp: true, ekycSupportConfig: 1 } })
  await service.next({ path: 'get-quantity', data: { quantityEkyc: 0 } })
  await detail(page).getByTestId('shortenFunc.sign1').click()
  await expect(text(page, 'stepOne.amountEkyc').first()).toBeVisible()
  await page.getByTestId('stepOne.cancel').click()
  // No certificate of theirs could sign on one route.
  await detail(page).getByTestId('shortenFunc.sign1').click()
  const codes = page.getByTestId(`methods-${OTP}`)
  await codes.getByRole('radio').click()
  await page.getByTestId('stepOne.next').click()
  await page.getByTestId('stepTwo.next').click()
  await expect(signatureToPlace(page)).toBeVisible()
  await expect(page.getByTestId('page-field')).toHaveValue('01')
  await untilSettled(page)
  await drag(page, signatureToPlace(page), 60, 100)
  // With a code, placing the signature isn't the last step: this button leads on to the code, and
  // the signing starts there.
  await placementActions(page).getByTestId('stepThree.next').click()

  // A wrong code leaves the step open, so the same field and button serve for the second try.
  const sendCode = async (code: string) => {
    await page.getByTestId('otp').fill(code)
    await page.getByTestId('stepFour.sign').click()
  }
  await sendCode('111111')
  await expect(page.getByTestId('toast-error')).toContainText('không đúng')
  await sendCode('123456')
  await expect(page.getByTestId('toast-success')).toBeVisible()
  await home(page).click()
  await openByMessage(page, service, '20248', '2016')
  // A count of 0 is also true of a screen that hasn't loaded. Waiting for the way back first makes
  // sure that the document is open when the missing button is checked.
  await expect(page.getByTestId('back').last()).toBeVisible()
  await expect(detail(page).getByTestId('shortenFunc.sign1')).toHaveCount(0)
})

test('many documents are signed by one approval, on a phone that is registered for it', async ({ page, service }) => {
  await signInAsStaff(page)
  // The locator is resolved anew at each use, so nth(0) and nth(3) pick the first and the fourth
  // row of the list as it stands at the click.
  const boxes = page.getByTestId('contract-rows').getByRole('checkbox')
  await boxes.nth(0).click()
  await boxes.nth(3).click()
  await page.getByTestId('sign-selected').click()
  await page.getByTestId('common.continue').click()
  // Signing several documents leaves out this group, although a single document offers it.
  await expect(page.getByTestId(`methods-${SIM_CA}`)).toHaveCount(0)
  await page.getByTestId(`methods-${CLOUD_CA}`).getByRole('radio').first().click()
  await page.getByTestId('stepOne.next').dblclick()
  await page.getByTestId('code').fill('123456')
  await page.getByTestId('confirm-code').click()
  await expect(page.getByTestId('register-phone')).toBeVisible()
  await untilSettled(page)
  await page.getByTestId('register-phone').getByRole('button', { name: 'Tiếp tục' }).click()
  await touchSensor(page)
  await touchSensor(page)
  await expect(page.getByText('Hoàn thành', { exact: true })).toHaveCount(2)
  // Two rows were ticked and two are reported as finished, but both went out in one request, even
  // though the step was left with a double click.
  expect(await service.calls('sign-multi-cloud-ca')).toHaveLength(1)
})

test('initials are put by a remote certificate, which then approves from the open document', async ({
  page,
  service,
}) => {
  // Declining here means that the next signature has to be approved by itself. That is why this
  // question comes up again for the second document and why two approvals are counted at the end.
  const keepNoApproval = async () => {
    const dialog = page.getByTestId('confirm-dialog')
    await expect(dialog).toContainText('phiên ký')
    await untilSettled(page)
    await dialog.getByRole('button', { name: 'Bỏ qua' }).click()
  }
  await signInAsStaff(page)
  await openByMessage(page, service, '20126', STAFF)
  await detail(page).getByTestId('shortenFunc.initial').click()
  await page.getByTestId(`methods-${CLOUD_CA}`).getByRole('radio').first().click()
  await page.getByTestId('stepOne.next').click()
  await expect(signatureToPlace(page)).toBeVisible()
  await untilSettled(page)
  await drag(page, signatureToPlace(page), 60, 100)
  // Used twice, because closing the registration leads back to the pages, from where the code has
  // to be entered again.
  const toRegistration = async () => {
    await signButton(page).click()
    await page.getByTestId('code').fill('123456')
    await page.getByTestId('confirm-code').click()
    await expect(page.getByTestId('register-phone')).toBeVisible()
    await untilSettled(page)
  }
  await toRegistration()
  // A click goes to the middle of an element by default, where the dialog covers the backdrop; the
  // corner at 9, 9 is free.
  await page.getByTestId('register-phone-backdrop').click({ position: { x: 9, y: 9 } })
  await expect(page.getByTestId('register-phone')).toHaveCount(0)
  await toRegistration()
  await page.getByTestId('register-phone').getByRole('button', { name: 'Tiếp tục' }).click()
  await touchSensor(page)
  await touchSensor(page)
  await keepNoApproval()
  const offer = page.getByTestId('default-method')
  await expect(offer).toBeVisible()
  await untilSettled(page)
  await offer.getByTestId('yes').click()
  await expect(offer).toHaveCount(0)

  await openByMessage(page, service, '20116', STAFF)
  // The default certificate was accepted and the phone registered above, so no method, code or
  // registration comes between this press and the sensor.
  await detail(page).getByTestId('shortenFunc.initial').click()
  await touchSensor(page)
  await touchSensor(page)
  await keepNoApproval()
  await expect(detail(page)).toHaveCount(0)
  expect(await service.calls('/device/approve')).toHaveLength(2)
  await openByMessage(page, service, '20116', STAFF)
  // The document has to be on the screen before the missing button means anything.
  await expect(page.getByTestId('choose-file')).toBeVisible()
  await untilSettled(page)
  await expect(detail(page).getByTestId('shortenFunc.initial')).toHaveCount(0)
})
