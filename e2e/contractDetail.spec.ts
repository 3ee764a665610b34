/*
 * The tests open single contracts, from a row of a list, a message or a notification, and check
 * what can be done there and where the way back leads. Many of them queue a refusal or hold an
 * answer back with `service.next`, act meanwhile, and let it go with `release`. A forced answer
 * goes to the next call whose path fits, so it has to be queued just before the step it is meant
 * for. Ids are read from the rows beforehand, as an action can take a row from its list.
 */
import type { Locator, Page } from '@playwright/test'
import type { Store } from '../src/core/store'
import {
  expect,
  fetchNothingAhead,
  MINE,
  openByMessage,
  openFromShade,
  pressBack,
  rows,
  showList,
  signIn,
  test,
  text,
  TO_APPROVE,
  TO_INITIAL,
  TO_SIGN,
} from './app'

const STARTED = 2
/** Contracts that the user has made: a draft that is negotiated, one that a partner signs by a link, a linked one. */
const NEGOTIATED = '225'
/**
 * The test for the copied link looks for this number in the address.
 */
const SENT_TO_PARTNER = '197'
const LINKED = '209'
/**
 * These two are opened by a route of their own, `DetailContractDigitization`.
 */
const DIGITISED = { PUBLISHED: '9001', DRAFT: '9002' }

/**
 * Gives the id at this moment. A locator such as `rows(page).first()` stands for another contract
 * once the first has left the list, so callers read the id before they act.
 */
const idOf = async (row: Locator) => (await row.getAttribute('data-testid'))!.replace('contract-', '')
/**
 * Shown on the second tab, so most tests call `showInformation` before they look at it.
 */
const information = (page: Page) => page.getByTestId('contract-info')
/** A contract that is still being read has no other tab. */
const showInformation = async (page: Page) => {
  await expect(page.getByTestId('choose-file')).toBeVisible()
  await page.getByTestId('tab-1').click()
}

test.beforeEach(async ({ page, service }) => {
  // This has to come before the sign-in, after which the app would fetch in advance and could use
  // up answers that a test has queued.
  await fetchNothingAhead(service)
  await page.goto('/')
  await signIn(page, 'contract')
  await expect(rows(page).first()).toBeVisible()
})

// The refused attempt leaves the dialog open, so the second press needs no new start. When the
// service accepts, the app goes back to the list by itself.
test('an approved contract is gone from the list that the user comes back to', async ({ page, service }) => {
  await showList(page, TO_APPROVE)
  const id = await idOf(rows(page).first())
  await rows(page).first().click()
  await page.getByTestId('shortenFunc.approve').click()
  // Queued after the contract was opened and before the press, for one approval; the second goes
  // through.
  await service.next({ path: 'approval-document', code: '0x00123', message: 'Hợp đồng đang được xử lý' })
  const submit = page.getByTestId('submit-reason')
  await submit.click()
  await expect(page.getByTestId('toast-error').last()).toContainText('Hợp đồng đang được xử lý')
  await submit.click()
  await expect(rows(page).first()).toBeVisible()
  await expect(page.getByTestId(`contract-${id}`)).toBeHidden()
})

// Each action is done on the first contract of its list, and the same session goes from one list
// to the next.
test('what was refused, initialled or cancelled is gone from its list as well', async ({ page }) => {
  const actions = [
    { list: TO_SIGN, action: 'shortenFunc.refuse' },
    { list: TO_INITIAL, action: 'shortenFunc.initial' },
    { list: MINE, status: STARTED, action: 'shortenFunc.cancelFlow' },
  ]
  for (const { list, status, action } of actions) {
    await showList(page, list)
    // Only "my contracts" are narrowed down by status here.
    if (status) await page.getByTestId(`status-${status}`).click()
    const id = await idOf(rows(page).first())
    await rows(page).first().click()
    await page.getByTestId(action).click()
    // Cancelling asks a question before it asks for the reason; the other two go straight to the
    // reason.
    if (action === 'shortenFunc.cancelFlow') {
      await page.getByTestId('confirm-dialog').getByRole('button').last().click()
    }
    await page.getByTestId('reason').fill('Theo thoả thuận mới')
    await page.getByTestId('submit-reason').click()
    await expect(rows(page).first()).toBeVisible()
    await expect(page.getByTestId(`contract-${id}`)).toBeHidden()
    // It goes by itself.
    await expect(page.getByTestId('toast-success')).toBeHidden()
  }
})

test('a late answer about one contract does not reach the next', async ({ page, service }) => {
  // Both ids are needed before the first tap: one to hold the right answer, the other to tell
  // which contract is shown at the end.
  const [late, next] = [await idOf(rows(page).first()), await idOf(rows(page).nth(1))]
  await service.next({ path: `/contract/detail/${late}`, held: true })
  // The wait is set up before the tap, otherwise the request could be gone before anybody listens.
  const asked = page.waitForRequest((request) => request.url().endsWith(`/contract/detail/${late}`))
  await rows(page).first().click()
  const request = await asked
  await page.getByTestId('back').last().click()
  await rows(page).nth(1).click()
  await showInformation(page)
  await service.release()
  // Makes sure that the late answer has arrived in the browser; without it the last check could
  // pass too early. The press that follows gives the app a further turn to take the answer in.
  await request.response()
  await page.getByTestId('shortenFunc.refuse').click()
  // The number of a contract is its id after "HĐ-0", so 225 is shown as "HĐ-0225".
  await expect(information(page)).toContainText(`HĐ-0${next}`)
})

test('a notification of the phone waits for the answer to an action, and for the user to have read it', async ({
  page,
  service,
}) => {
  await showList(page, TO_APPROVE)
  await rows(page).first().click()
  await page.getByTestId('shortenFunc.approve').click()
  // Held and refused at once: the approval stays open while the notification is tapped, and its
  // refusal comes with `release`.
  await service.next({ path: 'approval-document', held: true, code: '0x00123', message: 'Hợp đồng đã bị huỷ' })
  await page.getByTestId('submit-reason').click()
  await expect(page.getByTestId('busy')).toBeVisible()
  await openFromShade(page, { userId: '2001', contractId: SENT_TO_PARTNER, route: 'DetailContract', title: 'Hợp đồng' })
  await service.release()
  await expect(page.getByTestId('toast-error')).toContainText('Hợp đồng đã bị huỷ')
  // The user has to close the dialog before the contract of the notification takes the screen. Its
  // action for cancelling the flow shows that it is open.
  await page.getByTestId('reason-dialog').getByText('Đóng', { exact: true }).click()
  await expect(page.getByTestId('shortenFunc.cancelFlow')).toBeVisible()
})

test('a message opens its contract in place of one that is still being read', async ({ page, service }) => {
  // Holds the contract of the first row; the one that the message names is read by a later call
  // and gets its answer.
  await service.next({ path: '/contract/detail', held: true })
  await rows(page).first().click()
  await openByMessage(page, service, NEGOTIATED)
  // The new contract is ready while the answer about the old one is still out. That answer, once
  // released, must not bring the old contract's action for signing.
  await expect(page.getByTestId('shortenFunc.doSigningFlow')).toBeVisible()
  await service.release()
  await expect(page.getByTestId('shortenFunc.sign')).toBeHidden()
  await showInformation(page)
  await page.getByTestId('detailContract.information').getByRole('button').click()
  await expect(information(page)).toContainText(`HĐ-0${NEGOTIATED}`)
  // One step back reaches the list, so the first contract was replaced and does not lie
  // underneath.
  await page.getByTestId('back').last().click()
  await expect(rows(page).first()).toBeVisible()
})

test('a contract that the user may not see leads back, and the next one stays open', async ({ page, service }) => {
  const refusal = { code: '0x002200', message: 'Quý khách không có quyền xem hợp đồng này.' }
  // The first refusal meets a contract opened from the list, the second one a contract that
  // already has the signing step on top of it.
  await service.next({ path: '/contract/detail', ...refusal })
  await rows(page).first().click()
  const alert = page.getByRole('alertdialog')
  await expect(alert).toContainText(refusal.message)
  await alert.getByRole('button').click()
  const id = await idOf(rows(page).nth(1))
  await rows(page).nth(1).click()
  await showInformation(page)
  await expect(information(page)).toContainText(`HĐ-0${id}`)

  await page.getByTestId('shortenFunc.sign').click()
  // Waits until the signing step is ready, so that the refusal below does not go to a reading that
  // belongs to its opening.
  await expect(page.getByTestId('stepOne.next')).toBeEnabled()
  await service.next({ path: '/contract/detail', ...refusal })
  // Reads the contract again through the store that the page offers, as no tap does so from the
  // signing step.
  await page.evaluate(() => (window as unknown as { store: Store }).store.detailContractStore.compViewFile())
  await alert.getByRole('button').click()
  // The signing step must still be there after the alert is closed. Leaving it leads to the list,
  // as the refused contract below it is gone.
  await page.getByTestId('stepOne.cancel').click()
  await expect(page.getByTestId('detail-actions')).toHaveCount(0)
  await expect(rows(page).first()).toBeVisible()
})

test('a contract that a message names, and that is refused, says so once', async ({ page, service }) => {
  // Up to two readings get this refusal, yet one dialog is closed in between, and the last line
  // finds no other.
  await service.next({ path: '/contract/detail', times: 2, code: '0x00500', message: 'Hệ thống bận' })
  await openByMessage(page, service, LINKED)
  await page.getByRole('alertdialog').getByRole('button').click()
  await page.getByTestId('retry').click()
  await expect(page.getByTestId('page-counter')).toBeVisible()
  await expect(page.getByRole('alertdialog')).toHaveCount(0)
})

// The contract itself is read, but not who signs it. Signing is not offered until the signers have
// been read again.
test('a contract without its signers says so and reads them again', async ({ page, service }) => {
  await service.next({ path: 'list-enteprise-user-sign', code: '0x00500', message: 'Hệ thống bận' })
  await rows(page).first().click()
  await page.getByRole('alertdialog').getByRole('button').click()
  await showInformation(page)
  await expect(page.getByTestId('shortenFunc.sign')).toBeHidden()
  await page.getByTestId('read-again').click()
  await expect(page.getByTestId('shortenFunc.sign')).toBeVisible()
})

test('a message opens a digitised contract with what may be done with it', async ({ page, service }) => {
  // Unlike `openByMessage`, this uses the route of digitised contracts and does not wait for the
  // toast to go.
  const open = async (contractId: string) => {
    const message = {
      userId: '2001',
      contractId,
      route: 'DetailContractDigitization',
      title: 'Số hoá',
      body: contractId,
    }
    await service.push(message)
    await page.getByTestId('toast-notify').click()
  }
  const actions = page.getByTestId('detail-actions')
  await open(DIGITISED.PUBLISHED)
  await showInformation(page)
  await expect(page.getByTestId('detailContract.mainContract')).toContainText('03')
  const signers = page.getByTestId('detailContract.infoSign')
  // Only half of this signer's certificate is on record.
  await signers.getByRole('button', { name: 'Cao Thị Ngọc Ánh' }).click()
  await expect(signers.getByTestId('sign-details')).toContainText('Ký số từ xa')
  // Once published, it can just be downloaded; the draft below can be signed and deleted.
  await expect(actions.getByRole('button')).toHaveCount(1)
  await expect(actions.getByTestId('detailContract.download')).toBeVisible()

  await open(DIGITISED.DRAFT)
  await expect(actions.getByTestId('shortenFunc.sign')).toBeVisible()
  await expect(page.getByRole('alertdialog')).toHaveCount(0)
  await page.getByTestId('more-actions').click()
  const remove = page.getByTestId('detailContract.delete')
  await expect(remove).toBeVisible()
  // The back key closes the menu and leaves the contract open, so the menu can be opened once
  // more.
  await pressBack(page)
  await expect(remove).toBeHidden()
  await page.getByTestId('more-actions').click()
  await remove.click()
  const question = page.getByTestId('confirm-dialog')
  await expect(question).toContainText('SH-9002 - Hợp đồng thuê kho (bản số hoá)')
  await question.getByRole('button').last().click()
  await expect(page.getByTestId('toast-success')).toBeVisible()
  await expect(rows(page).first()).toBeVisible()

  await openByMessage(page, service, LINKED)
  await open(DIGITISED.PUBLISHED)
  await expect(actions.getByTestId('detailContract.download')).toBeVisible()
  // `back` is used without `last()`, so the click needs a single such button in the page. One
  // press reaches the list: the digitised contract has taken the place of the linked one.
  await page.getByTestId('back').click()
  await expect(rows(page).first()).toBeVisible()
})

test('a refused comment stays in its field until the service takes it, and the partner answers', async ({
  page,
  service,
}) => {
  // Installed before the contract opens, so that its timers run on the clock that is moved forward
  // at the end.
  await page.clock.install()
  await openByMessage(page, service, NEGOTIATED)
  await showInformation(page)
  const comments = page.getByTestId('comment')
  // A page that is still taking shape moves the comment away from under the finger.
  await expect(async () => {
    // The button is held down until the menu shows or three seconds are over. `finally` lets it go
    // in both cases, as another attempt has to start with the button up. `bind` is needed because
    // the method would lose its mouse when passed on alone.
    await comments.first().hover()
    await page.mouse.down()
    await expect(text(page, 'common.reply')).toBeVisible({ timeout: 3000 }).finally(page.mouse.up.bind(page.mouse))
  }).toPass()
  await text(page, 'common.reply').click()
  const message = page.getByTestId('message')
  await message.fill('Đồng ý 10 ngày')
  // The wait for the file dialog starts together with the click, or the event could be missed.
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), page.getByTestId('attach').click()])
  await chooser.setFiles({ name: 'Bảng giá.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.7') })
  await service.next({ path: 'negotiate/comment', code: '0x00123', message: 'Hợp đồng đã bắt đầu ký' })
  await page.getByTestId('send').click()
  await expect(page.getByTestId('toast-error')).toContainText('Hợp đồng đã bắt đầu ký')
  // The refused text is still in the field, so the second press sends it without typing; the file
  // must have been kept as well.
  await expect(message).toHaveValue('Đồng ý 10 ngày')
  await page.getByTestId('send').click()
  const sent = comments.filter({ hasText: 'Đồng ý 10 ngày' }).first()
  // This is a phrase of the comment that was answered, quoted above the reply.
  await expect(sent).toContainText('đề nghị thanh toán trong vòng 10 ngày')
  await expect(sent).toContainText('Bảng giá.pdf')
  await expect(message).toHaveValue('')
  // Ten seconds pass on the page's clock at once, and the partner's reply then comes last in the
  // list.
  await page.clock.fastForward(10_000)
  await expect(comments.last()).toContainText('sẽ phản hồi')
})

test('a party that is opened comes into view as a whole', async ({ page, service }) => {
  // On a screen this low, an opened party does not simply fit where it stands.
  await page.setViewportSize({ width: 390, height: 700 })
  await openByMessage(page, service, LINKED)
  await showInformation(page)
  const party = page.getByTestId('person-card').first()
  await party.getByRole('button').first().click()
  await expect(party.getByTestId('person').last()).toBeInViewport({ ratio: 0.95 })
  // A page that scrolls too far passes the right place.
  await (await party.elementHandle())?.waitForElementState('stable')
  // Checked once the card has stopped moving. The ratio leaves a twentieth for fractions of a
  // pixel and edges.
  await expect(party).toBeInViewport({ ratio: 0.95 })
})

test('the author passes on the link of a partner who signs without an account', async ({ page, service, context }) => {
  // Without this the browser would not let the page read the clipboard below.
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await openByMessage(page, service, SENT_TO_PARTNER)
  await showInformation(page)
  await page.getByTestId('person-card').last().getByRole('button').first().click()
  await text(page, 'detailContract.signLinkCopy').click()
  await expect(page.getByTestId('toast-success')).toBeVisible()
  const copied = await page.evaluate(() => navigator.clipboard.readText())
  // `/sign-anonymous` is also among the `LINKED_PAGES` of app.config.ts, so a phone can hand such
  // a link to the app. What follows the id is left open here.
  expect(copied).toContain(`/sign-anonymous/${SENT_TO_PARTNER}/`)
})

test('a linked contract is read, and the way back leads to the one that names it', async ({ page, service }) => {
  await openByMessage(page, service, LINKED)
  await showInformation(page)
  // The first fetch of the linked file fails, and the retry gets the usual answer.
  await service.next({ path: 'contract-by-path', status: 500 })
  await page.getByTestId('linked-contract').getByRole('button').last().click()
  await page.getByTestId('retry').click()
  // The contract that was left is still in the page below, so the last counter is the one in
  // front.
  await expect(page.getByTestId('page-counter').last()).toHaveText('1/1')
  const fetched = (await service.calls('contract-by-path')).map(({ body }) => body as { mainContractId: unknown })
  // The failed fetch and its retry must both name 208, the linked contract, and not 209, from
  // which it was opened. Earlier calls are left out by taking the last two.
  expect(fetched.slice(-2).map(({ mainContractId }) => mainContractId)).toEqual([208, 208])
  await page.getByTestId('back').last().click()
  await expect(information(page)).toContainText(`HĐ-0${LINKED}`)
})
