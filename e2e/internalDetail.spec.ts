/*
 * Follows a document through its detail screen: approving, signing, refusing, starting,
 * cancelling, deleting, and simply reading it. Each test begins on the document list after signing
 * in, and reaches its document either through a row of that list or through a pushed message,
 * which works from other screens too. Failures, held answers and back presses are placed at
 * awkward moments to check that nothing stale stays on the screen. The bodies recorded by the
 * service confirm what was sent, usually together with the document's id.
 */
import type { Page } from '@playwright/test'
import type { Store } from '../src/core/store'
import {
  documents,
  expect,
  home,
  openRoute,
  PASSWORD,
  press,
  pressBack,
  type Service,
  test,
  text,
  untilSettled,
} from './app'

const [DRAFT, WAITING] = [1, 2]
const OWN = 'myCreatedDocInternal'
const TO_SIGN = 'signatureWaitingDocInternal'
const TO_APPROVE = 'approvalWaitingDocInternal'
const TO_STAMP = 'stampedDocument'

/**
 * The id is read from the row's test id: `contract-abc` gives `abc`. The row has to be on the
 * screen, so this comes before the document is opened.
 */
const idOf = async (page: Page, index: number) =>
  (await documents(page).nth(index).getAttribute('data-testid'))!.replace('contract-', '')

/** Opens a document of a list and gives its id. */
const open = async (page: Page, list: string, status: number, index = 0) => {
  await page.getByTestId(`list-type-${list}`).click()
  await page.getByTestId(`status-${status}`).click()
  const id = await idOf(page, index)
  await documents(page).nth(index).click()
  // This button serves as the sign that the detail screen has opened, here and in most of the
  // tests that open a document by a message.
  await expect(page.getByTestId('choose-file')).toBeVisible()
  return id
}
/** Opens a document by a message, whatever is on the screen. */
const openByMessage = async (page: Page, service: Service, contractId: string, route = 'DetailContract') => {
  await service.push({ userId: '2007', contractId, route, title: 'Tài liệu', body: contractId })
  await page.getByTestId('toast-notify').click()
  // Waiting for the message to go keeps a later call from clicking the old one.
  await expect(page.getByTestId('toast-notify')).toBeHidden()
}
/**
 * Takes the last button, which is the one that agrees; the first test that wants the other finds
 * it by name.
 */
const agree = (page: Page) => page.getByTestId('confirm-dialog').getByRole('button').last().click()
const read = (page: Page) => page.getByRole('alertdialog').getByRole('button').click()
const giveReason = async (page: Page, reason: string) => {
  await page.getByTestId('reason').fill(reason)
  await press(page, 'submit-reason')
}
const sent = async (service: Service, path: string) => (await service.calls(path)).map(({ body }) => body)

test.beforeEach(async ({ page }) => {
  await page.goto('/')
  await text(page, 'loginScreen.ssoOrbanix').click()
  await page.getByTestId('username').fill('NV001')
  await page.getByTestId('password').fill(PASSWORD)
  await page.getByTestId('password').press('Enter')
  await expect(documents(page).first()).toBeVisible()
})

test('an approval without a certificate leaves a note, and the document leaves its list', async ({ page, service }) => {
  await page.getByTestId(`list-type-${TO_APPROVE}`).click()
  // The ids are the Base64 form of `document:` and a number, so a certain document can be named
  // without searching the list.
  const id = btoa('document:20117')
  await page.getByTestId(`contract-${id}`).click()
  await press(page, 'shortenFunc.initial')
  await giveReason(page, 'Đồng ý')
  await expect(page.getByTestId('toast-success')).toBeVisible()
  await expect(documents(page).first()).toBeVisible()
  await expect(page.getByTestId(`contract-${id}`)).toHaveCount(0)
  // Without a certificate the approval still carries every field, with `name` as null and the
  // reason as the note.
  expect(await sent(service, '/approval-document')).toEqual([{ id, isAutoSign: false, name: null, reason: 'Đồng ý' }])
})

test('a signature is refused with a reason; whoever was late is told so and led away', async ({ page, service }) => {
  await open(page, TO_SIGN, WAITING)
  await press(page, 'shortenFunc.refuse2')
  // Three blanks do not count as a reason, so the button stays disabled.
  await page.getByTestId('reason').fill('   ')
  await expect(page.getByTestId('submit-reason')).toBeDisabled()
  await service.next({ path: 'decline-sign-document', code: '0x001720', message: 'Tài liệu đã được xử lý' })
  // A reason of 250 characters must still be accepted; the refusal that follows comes from the
  // queued answer, not from the length.
  await giveReason(page, 'x'.repeat(250))
  await expect(page.getByRole('alertdialog')).toContainText('Tài liệu đã được xử lý')
  // Closing the notice leads back to the list, as the document has nothing left to be done.
  await read(page)
  await expect(documents(page).first()).toBeVisible()
})

test('the back key at the very moment of a press leaves no dialog over the list', async ({ page }) => {
  await open(page, TO_SIGN, WAITING)
  // The press and the back key happen in one turn of the browser's script, before the dialog can
  // be used. The dialog must then not outlive the screen that asked for it.
  await page.getByTestId('shortenFunc.refuse2').evaluate((button: HTMLElement) => {
    button.click()
    window.dispatchEvent(new Event('parvela:back'))
  })
  await expect(documents(page).first()).toBeVisible()
  await expect(page.getByTestId('reason-dialog')).toHaveCount(0)
})

test('a document whose places are fixed is signed at once with the default certificate, once its file shows', async ({
  page,
  service,
}) => {
  const id = btoa('document:20077')
  const certificate = { id: 5, idDetail: 6, typeCertificate: 2, phoneNumber: '0912000007', defaultCertificate: true }
  await service.next({ path: 'get-certificate-v2', times: 2, data: [{ type: 2, listCert: [certificate] }] })
  // Matched by the body too, so only the file of this document fails to load, and just the first
  // time.
  await service.next({ path: 'contract-by-path', body: { mainContractId: id }, status: 500 })
  await openByMessage(page, service, id)
  await expect(page.getByTestId('retry')).toBeVisible()
  // Nobody may sign what they cannot see: while the file has failed to load, the press gives a
  // warning and no signature. After the retry the same press signs at once.
  await press(page, 'shortenFunc.sign1')
  await expect(page.getByTestId('toast-warning')).toContainText('Không mở được tệp')
  await press(page, 'retry')
  await expect(page.getByTestId('page-counter')).toBeVisible()
  await press(page, 'shortenFunc.sign1')
  await expect(page.getByTestId('toast-success')).toBeVisible()
  await expect(documents(page).first()).toBeVisible()
  const [{ contractId, phoneNumber }] = (await sent(service, 'sim-ca-image')) as Record<string, string>[]
  // The leading zero gives way to the country code on the way to the service: 0912000007 becomes
  // 84912000007.
  expect([contractId, phoneNumber]).toEqual([id, '84912000007'])

  await openByMessage(page, service, id)
  await expect(page.getByTestId('choose-file')).toBeVisible()
  // Once signed, the document is still readable but no longer offers the signature.
  await expect(page.getByTestId('shortenFunc.sign1')).toHaveCount(0)
})

test('a draft is started, cancelled and opened again', async ({ page, service }) => {
  const id = await open(page, OWN, DRAFT, 1)
  await press(page, 'shortenFunc.doSigningFlow')
  await agree(page)
  // Having been started, the document is no longer a draft and must leave this list, so it is
  // opened by a message from here on.
  await expect(page.getByTestId(`contract-${id}`)).toHaveCount(0)

  await openByMessage(page, service, id)
  await press(page, 'shortenFunc.cancelFlow')
  await agree(page)
  await giveReason(page, 'Ký lại theo mẫu mới')
  await expect(home(page)).toBeVisible()
  expect(await sent(service, '/cancel-sign-flow')).toEqual([{ id, reason: 'Ký lại theo mẫu mới' }])

  await openByMessage(page, service, id)
  await expect(page.getByTestId('choose-file')).toBeVisible()
  // A cancelled document opens as before but has no actions left.
  await expect(page.getByTestId('detail-actions')).toHaveCount(0)
})

test('a stamp is refused by whoever was asked for it', async ({ page, service }) => {
  const id = await open(page, TO_STAMP, WAITING)
  await press(page, 'shortenFunc.refuse')
  await page.getByTestId('reason').fill('Thiếu chữ ký')
  // Going back with a reason typed in asks first. Declining keeps the dialog and its text, which
  // the submit below sends without typing it again.
  await pressBack(page)
  await page.getByTestId('confirm-dialog').getByRole('button', { name: 'Bỏ qua' }).click()
  await press(page, 'submit-reason')
  await expect(page.getByTestId(`contract-${id}`)).toHaveCount(0)
  expect(await sent(service, '/decline-mark-document')).toEqual([{ id, reason: 'Thiếu chữ ký' }])
})

test('a document that waits for initials is under way, and two taps enlarge its pages', async ({ page, service }) => {
  await openByMessage(page, service, btoa('document:20125'))
  const paper = page.getByTestId('pdf-page-1').locator('canvas')
  await expect(paper).toBeVisible()
  const { width } = (await paper.boundingBox())!
  await paper.dblclick()
  // The page is drawn anew at its larger size, which takes a moment, so the width is polled. A
  // page 400 pixels wide has to grow beyond 600.
  await expect.poll(async () => (await paper.boundingBox())!.width).toBeGreaterThan(1.5 * width)
  await text(page, 'detailContract.tabInfo').click()
  await page.getByText('Thông tin chung').click()
  await expect(text(page, 'listContract.processing')).toBeVisible()
})

test('a document that was scanned comes as pictures of its pages', async ({ page, service }) => {
  await openByMessage(page, service, btoa('document:29014'), 'DetailContractDigitization')
  await expect(page.getByTestId('choose-file')).toBeVisible()
  await text(page, 'detailContract.tabInfo').click()
  await page.getByTestId('file').first().click()
  // A scanned page is shown as an image; other documents are drawn on a canvas, as in the test
  // above.
  await expect(page.getByTestId('page-image-1').getByTestId('picture')).toBeVisible()
})

test('a digitised document is read, and deleted once its children are', async ({ page, service }) => {
  await openByMessage(page, service, btoa('document:29012'), 'DetailContractDigitization')
  await expect(page.getByTestId('choose-file')).toBeVisible()
  await text(page, 'detailContract.tabInfo').click()
  await expect(page.getByTestId('contract-info')).toContainText('Bản giấy lưu tại phòng Hành chính.')

  // Refuses the first deletion because of a child document. The second press meets no queued
  // answer and succeeds.
  await service.next({ path: 'digital/delete', code: '0x002011', message: 'Có tài liệu con' })
  await press(page, 'detailContract.delete')
  await agree(page)
  await read(page)
  await press(page, 'detailContract.delete')
  await agree(page)
  await expect(home(page)).toBeVisible()
})

test('a document whose signers get lost is read all the same, and signed once they are there', async ({ page }) => {
  const isFlow = ({ pathname }: URL) => pathname.includes('/list-enteprise-user-sign')
  // Breaks off the request for the signers once. The file still opens, but signing is not offered
  // until they have been read again.
  await page.route(isFlow, (route) => route.abort(), { times: 1 })
  await documents(page).first().click()
  await expect(page.getByTestId('choose-file')).toBeVisible()
  await expect(page.getByTestId('shortenFunc.sign1')).toBeHidden()
  await page.getByTestId('read-again').click()
  await expect(page.getByTestId('shortenFunc.sign1')).toBeVisible()
  await expect(page.getByTestId('read-again')).toBeHidden()
})

test("the document's files fill the screen without being named, and so does a file that is given", async ({ page }) => {
  await open(page, TO_SIGN, WAITING)
  const counters = page.getByTestId('page-counter')
  await expect(counters).toHaveCount(1)
  await openRoute(page, '/view-contract-file-internal')
  // The full-screen view lies over the detail screen, which stays mounted below it, so both
  // counters are found. Going back removes one of them.
  await expect(counters).toHaveCount(2)
  await pressBack(page)
  await expect(counters).toHaveCount(1)

  // Runs inside the page, where the app's store hangs on `window`. The path is read before the
  // attachments are emptied, so that the file can be handed to the route although the store no
  // longer lists any.
  const base64Data = await page.evaluate(() => {
    const { detailContractStoreInternal: detail } = (window as unknown as { store: Store }).store
    const { base64Data: path } = detail
    detail.set({ mainContractAttachments: [] })
    return path
  })
  await expect(counters).toHaveCount(0)
  await openRoute(page, '/view-contract-file-internal', { base64Data })
  await expect(counters).toHaveCount(1)
})

test('a second document shows and offers nothing of the first, whose answers come late', async ({ page, service }) => {
  // Both ids are read while the list is still on the screen.
  const [first, second] = [await idOf(page, 0), await idOf(page, 1)]
  // The id is encoded as it appears in the URL, where the Base64 padding `=` becomes `%3D`.
  await service.next({ path: `/${encodeURIComponent(first)}/list`, held: true })
  await documents(page).first().click()
  await service.next({ path: `/${encodeURIComponent(second)}/list`, code: '9', message: 'Bận' })
  await openByMessage(page, service, second)
  await read(page)
  // The first document's answer arrives only now, when the second is open and its own request has
  // failed. Any actions that showed up would have to stem from the first.
  await service.release()
  await expect(page.getByTestId('choose-file')).toBeVisible()
  await untilSettled(page)
  await expect(page.getByTestId('detail-actions')).toHaveCount(0)
})
