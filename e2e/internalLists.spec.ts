/*
 * Exercises the document lists of a staff member: signing one or several documents, starting and
 * cancelling a flow, and switching between lists while answers are late or refused. Each test
 * begins on the waiting list with its first document visible. The numbers on the status chips
 * serve as evidence throughout: an action has to change them by exactly one, and the row has to
 * move with them.
 */
import type { Page } from '@playwright/test'
import { documents, drag, expect, signatureToPlace, signButton, signInAsStaff, test, text, untilSettled } from './app'

const OWN = 'myCreatedDocInternal'
const TO_APPROVE = 'approvalWaitingDocInternal'
/**
 * Processing and waiting share status 2, so both names find the same chip. Which one applies
 * depends on the list that is shown.
 */
const [DRAFT, PROCESSING, WAITING, CANCELLED] = [1, 2, 2, 5]
const SIM_CA = 2

const boxes = (page: Page) => documents(page).getByRole('checkbox')
/**
 * A null status gives the id status-null, the chip that stands for no single status.
 */
const chip = (page: Page, status: number | null) => page.getByTestId(`status-${status}`).last()
const showList = (page: Page, list: string) => page.getByTestId(`list-type-${list}`).click()

test.beforeEach(async ({ page }) => {
  await page.goto('/')
  await signInAsStaff(page)
  await expect(documents(page).first()).toBeVisible()
})

test('the waiting list opens with its counts, one document is signed, and it is gone', async ({ page }) => {
  await expect(chip(page, WAITING)).toContainText('36')
  const row = documents(page).nth(1)
  // The position cannot identify the row later, because the list closes up once a document is
  // gone. Its test id can.
  const id = (await row.getAttribute('data-testid'))!
  await row.getByRole('checkbox').click()
  await page.getByTestId('sign-selected').click()
  await page.getByTestId(`methods-${SIM_CA}`).getByRole('radio').first().click()
  await page.getByTestId('stepOne.next').click()
  const signature = signatureToPlace(page)
  await expect(signature).toBeVisible()
  await untilSettled(page)
  await drag(page, signature, 60, 100)
  await signButton(page).click()
  await expect(page.getByTestId('toast-success')).toBeVisible()

  await expect(chip(page, WAITING)).toContainText('35')
  // Wait for rows first, otherwise an empty list that is still loading would pass for one without
  // the signed document.
  await expect(documents(page).first()).toBeVisible()
  await expect(page.getByTestId(id)).toHaveCount(0)
  await expect(page.getByTestId('sign-selected')).toHaveCount(0)
})

test('a document whose signers get lost is shown before anybody signs it', async ({ page }) => {
  // Only the first request for the signers is dropped, and the route has to be in place before
  // signing is pressed.
  await page.route(/list-enteprise-user-sign/, (route) => route.abort(), { times: 1 })
  await documents(page).nth(1).getByRole('checkbox').click()
  await page.getByTestId('sign-selected').click()
  await expect(page.getByTestId('shortenFunc.sign1')).toBeVisible()
  await expect(page.getByTestId('choose-file')).toBeVisible()
})

test('all but one go out to be signed, and nothing that was chosen elsewhere', async ({ page }) => {
  await showList(page, TO_APPROVE)
  await expect(chip(page, WAITING)).toContainText('8')
  const selectAll = page.getByRole('checkbox', { name: 'Chọn tất cả' })
  await selectAll.click()
  // Unticks one of the 8 chosen documents, which leaves 7 and must clear the box for all as well.
  await boxes(page).nth(2).click()
  await expect(selectAll).not.toBeChecked()
  await expect(page.getByText('Đã chọn 7')).toBeVisible()
  await page.getByTestId('sign-selected').click()
  await expect(page.getByText('Bạn đang chọn 7 tài liệu với 7 file')).toBeVisible()
  await page.getByTestId('back').last().click()
  await expect(page.getByText('Đã chọn 7')).toBeVisible()

  // Coming back from the next screen kept the choice, but changing the status must drop it, even
  // when the same status is chosen again.
  await chip(page, null).click()
  await expect(boxes(page)).toHaveCount(0)
  await chip(page, WAITING).click()
  await expect(boxes(page).first()).not.toBeChecked()
  await expect(page.getByTestId('sign-selected')).toHaveCount(0)
})

test('a draft starts and is cancelled with a reason: the row and the counts follow', async ({ page, service }) => {
  await showList(page, OWN)
  await expect(chip(page, DRAFT)).toContainText('4')
  const menu = page.getByTestId(/^menu-/).first()
  const id = (await menu.getAttribute('data-testid'))!.replace('menu-', '')
  // Finds the menu by the document's id, since the first menu may belong to another row after the
  // counts have changed.
  const press = async (entry: string, button: string) => {
    await page.getByTestId(`menu-${id}`).click()
    await untilSettled(page)
    await text(page, entry).click()
    await page.getByTestId('confirm-dialog').getByRole('button', { name: button }).click()
  }
  // Refuses the first start only. The drafts then go from 4 to 3 through the second one.
  await service.next({ path: 'start-sign-flow', code: '0x001700', message: 'Thiếu người ký' })
  await press('shortenFunc.doSigningFlow', 'Đồng ý')
  await expect(page.getByText('Thiếu người ký')).toBeVisible()
  await press('shortenFunc.doSigningFlow', 'Đồng ý')
  await expect(chip(page, DRAFT)).toContainText('3')
  await expect(chip(page, PROCESSING)).toContainText('6')

  // The started document has left the drafts, so its menu is found under the new status.
  // Cancelling it takes processing from 6 to 5 and cancelled from 2 to 3.
  await chip(page, PROCESSING).click()
  await expect(chip(page, CANCELLED)).toContainText('2')
  await press('shortenFunc.cancelFlow2', 'Đồng ý')
  await page.getByTestId('reason').fill('Sai mẫu')
  await page.getByTestId('submit-reason').click()
  await expect(chip(page, CANCELLED)).toContainText('3')
  await expect(chip(page, PROCESSING)).toContainText('5')
  await chip(page, CANCELLED).click()
  await expect(page.getByTestId(`contract-${id}`)).toBeVisible()
})

test('a list that answers late never stands under another name, and a refused one can be asked again', async ({
  page,
  service,
}) => {
  // Each answer is queued right before its list is opened: the first is held back, the second
  // carries only a message and is shown as a refusal.
  await service.next({ path: 'filter-mine', held: true })
  await showList(page, OWN)
  await service.next({ path: 'wait-sign-mark/filter', message: 'Dịch vụ đang bảo trì' })
  await showList(page, 'stampedDocument')
  await expect(page.getByText('Dịch vụ đang bảo trì')).toBeVisible()
  // Listening starts before the release, or the response could pass unnoticed.
  const late = page.waitForResponse(/filter-mine/)
  await service.release()
  await late
  // The message itself is what one presses to ask again. The 3 rows must be those of the list now
  // shown, although the other answer came in meanwhile.
  await page.getByText('Dịch vụ đang bảo trì').click()
  await expect(documents(page)).toHaveCount(3)
  await expect(chip(page, null)).toContainText('7')
})
