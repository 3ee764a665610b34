/*
 * The tests work on the menu that each row of "my contracts" has, from cancelling a signing flow
 * to sharing with partners, and on quick double taps. Each starts signed in as the user "contract"
 * with a list on the screen. Most open a status of the list, choose an action from a menu and keep
 * the contract's id to find the same row later. What the app sent is then compared with the calls
 * that the service has recorded.
 */
import type { Locator, Page } from '@playwright/test'
import { expect, MINE, rows, showList, signIn, test, text, untilSettled } from './app'

/**
 * These numbers are the ends of the test ids of the status filters, such as `status-2`.
 */
const STARTED = 2
const FINISHED = 4
const TO_CONFIRM = 9

/**
 * Without an id this is the first row that has a menu. A locator is looked up anew at each use, so
 * after the list changes it may stand for another row.
 */
const menuOf = (page: Page, id?: string) => page.getByTestId(id ? `menu-${id}` : /^menu-\d+$/).first()

/** Opens an action from the menu of a row of "my contracts"; gives the contract's id. */
const choose = async (page: Page, action: string, id?: string) => {
  const menu = menuOf(page, id)
  await menu.click()
  // The same text can also be in the page unseen, hence the filter.
  await text(page, action).filter({ visible: true }).click()
  // The id is read after the entry was tapped, so without a given id the row must still be the
  // first one then. `menu-225` gives "225", a string.
  return (await menu.getAttribute('data-testid'))?.replace('menu-', '')
}

/**
 * Waits for a menu, so that `choose` finds a row to work on.
 */
const openMine = async (page: Page, status: number) => {
  await showList(page, MINE)
  await page.getByTestId(`status-${status}`).click()
  await expect(menuOf(page)).toBeVisible()
}

test.beforeEach(async ({ page }) => {
  await page.goto('/')
  await signIn(page, 'contract')
  await expect(rows(page).first()).toBeVisible()
})

// Follows one action through menu, entry and question, tapping twice each time. The first tap must
// work and the second must do nothing.
test('a hurried second tap reaches nothing that has only just come to light', async ({ page }) => {
  // Between the taps the page's clock moves on by a tenth of a second, however long the machine takes.
  const tapTwice = async (target: Locator) => {
    await untilSettled(page)
    // The place is taken once and both taps go to it. The second therefore hits whatever lies
    // there by then, where a locator would look for the old target.
    const { x, y, width, height } = (await target.boundingBox())!
    // The clock can only be paused at a time still to come. A minute ahead leaves room for the
    // time that passes until the call arrives.
    await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 60_000)
    await page.touchscreen.tap(x + width / 2, y + height / 2)
    await page.clock.runFor(100)
    await page.touchscreen.tap(x + width / 2, y + height / 2)
    // The next `untilSettled` needs a running clock, or the shield would stay.
    await page.clock.resume()
  }
  await page.clock.install()
  await openMine(page, STARTED)
  await tapTwice(menuOf(page))
  const entry = text(page, 'shortenFunc.cancelFlow2').filter({ visible: true })
  await expect(entry).toBeVisible()
  await tapTwice(entry)
  const agree = page.getByTestId('confirm-dialog').getByRole('button').last()
  await expect(agree).toBeVisible()
  await tapTwice(agree)
  // The reason field shows that the first taps were taken; the missing actions of a contract show
  // that no second tap fell through to a row.
  await expect(page.getByTestId('reason')).toBeVisible()
  await expect(page.getByTestId('detail-actions')).toHaveCount(0)
})

test('the second of two quick taps on a counter opens no contract of the list that appears', async ({ page }) => {
  await page.getByTestId('tab-statistical').click()
  await page
    .getByTestId(/^group-/)
    .first()
    .click()
  const counter = text(page, 'mainContract.signatureWaitingDocument')
  await expect(counter).toBeVisible()
  await untilSettled(page)
  // The clock is taken over late, when the counter is at rest, and then stands still while the
  // list appears. Waiting for the rows still works, as the test runner measures that wait by its
  // own time.
  await page.clock.install()
  await page.clock.pauseAt(Date.now() + 60_000)
  const { x, y } = (await counter.boundingBox())!
  await page.touchscreen.tap(x, y)
  await page.clock.runFor(200)
  await expect(rows(page).first()).toBeVisible()
  // The same point as before, 200 milliseconds later on the page's clock, now with a row of the
  // list possibly under it.
  await page.touchscreen.tap(x, y)
  await page.clock.resume()
  await untilSettled(page)
  // A contract that had been opened would have brought a back button.
  await expect(page.getByTestId('back')).toHaveCount(0)
})

/**
 * Leaves the dialog for the reason open and gives the id of the contract, which is the first of
 * its status.
 */
const askToCancelFlow = async (page: Page) => {
  await openMine(page, STARTED)
  const id = await choose(page, 'shortenFunc.cancelFlow2')
  await page.getByTestId('confirm-dialog').getByRole('button').last().click()
  return id
}

test('a signing flow is cancelled once, with a reason that a refusal leaves in place', async ({ page, service }) => {
  const id = await askToCancelFlow(page)
  const reason = page.getByTestId('reason')
  const submit = page.getByTestId('submit-reason')
  // Spaces alone do not count as a reason.
  await reason.fill('   ')
  await expect(submit).toBeDisabled()
  await reason.fill(' Sai giá ')
  const refusal = 'Hợp đồng đang được ký'
  await service.next({ path: 'cancel-sign-flow', code: '0x00123', message: refusal })
  await submit.click()
  // The toast goes by itself: only the page is quick enough to press the back key meanwhile.
  await page.waitForFunction((told) => {
    const toast = document.querySelector('[data-testid="toast-error"]')
    // `dispatchEvent` gives true for an event that cannot be cancelled, which ends the wait after
    // a single press of the back key. Until the toast has the text, the condition is false and
    // nothing is pressed.
    return toast?.textContent.includes(told) && window.dispatchEvent(new Event('parvela:back'))
  }, refusal)
  await expect(page.getByTestId('toast-error')).toBeHidden()
  // The field keeps the spaces as typed, while the requests below carry the reason trimmed.
  await expect(reason).toHaveValue(' Sai giá ')

  await submit.dblclick()
  await expect(page.getByTestId('toast-success')).toBeVisible()
  await expect(page.getByTestId(`contract-${id}`)).toBeHidden()
  const sent = (await service.calls('cancel-sign-flow')).map(({ body }) => body)
  // One refused request and one accepted make two; the double click must not add a third. The id
  // comes from a test id as a string and is sent as a number.
  expect(sent).toEqual(Array(2).fill({ id: Number(id), reason: 'Sai giá' }))
})

test('a session that ends in a dialog is told once', async ({ page, service }) => {
  await askToCancelFlow(page)
  await page.getByTestId('reason').fill('Sai giá')
  await service.next({ path: 'cancel-sign-flow', code: '0x00111', message: 'Phiên làm việc đã hết hạn' })
  await page.getByTestId('submit-reason').click()
  await expect(page.getByRole('alertdialog')).toContainText('Phiên làm việc đã hết hạn')
  // This is asked after the dialog is up, since before the answer it would hold at once and prove
  // nothing.
  await expect(page.getByTestId('toast-error')).toBeHidden()
})

// One row goes through three actions, so its id from the first is handed to the later ones; the
// first row of the list might be another by then.
test('a confirmation request is given to somebody else, withdrawn, and made anew', async ({ page, service }) => {
  const giveReason = async (reason: string) => {
    // Both dialogs must name this person: the first since he was just picked, the second since the
    // change was kept.
    await expect(page.getByTestId('reason-dialog')).toContainText('Lâm Chí Kiên')
    await page.getByTestId('reason').fill(reason)
    await page.getByTestId('submit-reason').click()
    await expect(page.getByTestId('reason-dialog')).toBeHidden()
  }
  const pickPerson = async (name: string) => {
    await page.getByTestId('person-search').fill(name)
    await page.getByTestId('person').filter({ hasText: name }).click()
  }
  await openMine(page, TO_CONFIRM)
  const id = await choose(page, 'listCustomerMenu.signAgain')
  await pickPerson('Lâm Chí Kiên')
  await page.getByTestId('change-confirmer').getByRole('button').last().click()
  await giveReason('Nghỉ phép')

  await choose(page, 'listCustomerMenu.cancelSign', id)
  await giveReason('Không cần nữa')

  await choose(page, 'shortenFunc.signatureProcess', id)
  await pickPerson('Cao Thị Ngọc Ánh')
  await page.getByTestId('submit-person').dblclick()
  await expect(page.getByTestId('person-picker')).toBeHidden()
  // The path is matched in part and over the whole test so far, so a request sent twice by the
  // double click would make three.
  expect(await service.calls('/contract/approve-user')).toHaveLength(2)
  await menuOf(page, id).click()
  // Withdrawing is on offer again, which shows that the new request has reached the list.
  await expect(text(page, 'listCustomerMenu.cancelSign')).toBeVisible()
})

// Person and department both have the number 12, so a choice that went by number alone would mix
// them up or drop one.
test('a contract is forwarded to a person and a department of the same number', async ({ page, service }) => {
  await openMine(page, FINISHED)
  await choose(page, 'shortenFunc.contractForwardingDocument')
  await page.getByTestId('multi-select').click()
  const option = page.getByTestId('multi-select-option')
  await option.filter({ hasText: 'Cao Thị Ngọc Ánh' }).click()
  // Typed in small letters, it must still find "Phòng Kế toán".
  await page.getByTestId('multi-select-search').fill('phòng kế')
  await option.filter({ hasText: 'Phòng Kế toán' }).click()
  await expect(page.getByTestId('multi-select')).toHaveText('Cao Thị Ngọc Ánh, PKT - Phòng Kế toán')
  await page.getByTestId('submit-forward').click()
  await expect(page.getByTestId('forward-result').getByTestId('table-row')).toContainText('Phòng Kế toán')
  const [{ body }] = await service.calls('contract-shared/shared')
  // The type tells the two apart. The person's id goes out as a string and the department's as a
  // number, and the comparison is strict about that.
  expect(body).toMatchObject({
    receiverId: [
      { id: '12', receiveType: 'USER' },
      { id: 12, receiveType: 'DEPARTMENT' },
    ],
  })
})

test('thousands of colleagues are drawn as they are scrolled to', async ({ page, service }) => {
  // The ids run from 0 to 2999, so the first 20 entries end with "Nhân viên 19". The answer is set
  // for up to nine calls, in case the list is asked for again.
  const colleagues = Array.from({ length: 3000 }, (_, id) => ({ type: 'USER', id, fullName: `Nhân viên ${id}` }))
  await service.next({ path: 'user-department', times: 9, data: colleagues })
  await openMine(page, FINISHED)
  await choose(page, 'shortenFunc.contractForwardingDocument')
  await page.getByTestId('multi-select').click()
  const option = page.getByTestId('multi-select-option')
  await expect(option).toHaveCount(20)
  await option.last().scrollIntoViewIfNeeded()
  // This is the 21st entry, which was not drawn before. The filter also fits "Nhân viên 200", so
  // the check relies on far fewer than 201 entries being drawn.
  await expect(option.filter({ hasText: 'Nhân viên 20' })).toBeAttached()
})

test('a partner who is found and added is shared with, and a saved share keeps its number', async ({
  page,
  service,
}) => {
  await openMine(page, FINISHED)
  const id = await choose(page, 'shortenFunc.manageExternalSharing')
  // The field must be clicked and filled before a partner can be picked; the first one found is
  // taken.
  const add = async (name: string) => {
    const search = page.getByTestId('partner-search')
    await search.click()
    await search.fill(name)
    await page.getByTestId('partner').first().click()
  }
  const save = page.getByTestId('save-shares')
  await add('Hoàng Gia')
  await save.click()
  await expect(page.getByTestId('external-sharing')).toBeHidden()

  // Just the next reading of the shares is refused. The dialog must then not open at all, as an
  // empty one would look like a contract without shares.
  await service.next({ path: 'get-by-contract', code: '0x00123', message: 'Hệ thống đang bận' })
  await choose(page, 'shortenFunc.manageExternalSharing', id)
  await expect(page.getByTestId('toast-error')).toContainText('Hệ thống đang bận')
  await expect(page.getByTestId('external-sharing')).toBeHidden()

  await choose(page, 'shortenFunc.manageExternalSharing', id)
  await expect(page.getByTestId('share')).toContainText('Hoàng Gia')
  // Nothing has changed yet, so there is nothing to save.
  await expect(save).toBeDisabled()
  await add('Sao Mai')
  await save.click()
  await expect(page.getByTestId('external-sharing')).toBeHidden()
  const bodies = (await service.calls('create-or-update')).map(
    ({ body }) => body as Record<'contractSharePartners', { id: number | null }[]>,
  )
  // A share not yet saved has null for its id. The second request must carry the number of the
  // first share beside the null of the new one, or the service could not tell it from another new
  // share.
  expect(bodies.map(({ contractSharePartners }) => contractSharePartners.map((share) => share.id))).toEqual([
    [null],
    [expect.any(Number), null],
  ])
})
