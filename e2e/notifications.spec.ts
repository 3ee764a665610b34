/*
 * Follows the two counters of the notification tabs while cards are opened, deleted and marked as
 * read. The patterns look at the end of each label, so the words before the number don't matter.
 */
import { drag, expect, home, pressBack, signIn, test, untilSettled } from './app'

test('notifications are read, deleted and lead to their contract', async ({ page, service }) => {
  await page.goto('/')
  await signIn(page, 'contract')
  await home(page).waitFor()
  await page.getByTestId('tab-notification').click()
  const cards = page.getByTestId('all-notifications').getByTestId(/^notification-/)
  const counts = page.getByTestId(/^notification-tab/)
  await expect(counts).toHaveText([/35$/, /12$/])

  await cards.first().click()
  await expect(page.getByTestId('detail-actions')).toBeVisible()
  await pressBack(page)
  // Opening a card marks it as read: the second counter falls from 12 to 11, and the first stays
  // at 35.
  await expect(counts).toHaveText([/35$/, /11$/])

  // Swiped to the left, a card shows its button.
  await untilSettled(page)
  await drag(page, cards.nth(1), -150, 0)
  await page
    .getByTestId(/^delete-\d+$/)
    .nth(1)
    .click()
  await page.getByTestId('delete-notification').getByRole('checkbox').click()
  await page.getByTestId('delete-notification').getByRole('button').last().click()
  // The deleted card was unread, so both counters fall by one.
  await expect(counts).toHaveText([/34$/, /10$/])

  await page.getByTestId('read-all').first().click()
  await page.getByTestId('confirm-dialog').getByRole('button').last().click()
  // With nothing unread the second label ends without a digit, not with a 0.
  await expect(counts).toHaveText([/34$/, /[^\d]$/])
  await expect(page.getByTestId('unread-dot')).toBeHidden()
  expect(await service.calls('read-all')).toMatchObject([{ body: '' }])
})
