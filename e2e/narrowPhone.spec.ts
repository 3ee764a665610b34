/*
 * Checks on a screen 360 wide that nothing is cut off: tabs and titles fit their boxes, and a
 * label stays visible when its field takes the focus. A text counts as cut when its scroll width
 * exceeds its client width, and comparing the list of such texts with an empty one makes a failure
 * name them.
 */
import type { Page } from '@playwright/test'
import type { Store } from '../src/core/store'
import { expect, home, openRoute, signIn, signInAsStaff, test, text } from './app'

test.use({ viewport: { width: 360, height: 740 } })

/** Tabs and titles that are longer than their box. */
const cutTexts = (page: Page) =>
  page
    .locator('[role=tab] [dir], [role=heading]')
    .evaluateAll((all) => all.filter((it) => it.scrollWidth > it.clientWidth).map((it) => it.textContent))

for (const language of ['en', 'es'])
  test(`tabs and titles are whole, also in the language ${language}`, async ({ page }) => {
    // An init script runs before the page's own scripts, so the language is stored by the time the
    // app starts. It has to be added before goto.
    await page.addInitScript((chosen) => localStorage.setItem('defaultLanguage', chosen), language)
    await page.goto('/')
    await signIn(page, 'contract')
    await expect(home(page)).toBeVisible()
    expect(await cutTexts(page)).toEqual([])
    await openRoute(page, 'DetailVerify')
    await expect(text(page, 'detailVerify.note')).toBeVisible()
    expect(await cutTexts(page)).toEqual([])
  })

test('the longest title has room beside the way back', async ({ page }) => {
  // On a higher screen letters are larger.
  await page.setViewportSize({ width: 360, height: 800 })
  await page.goto('/')
  await signInAsStaff(page)
  await openRoute(page, 'AddNewSignature', { mode: 'enterprise' })
  await expect(page.getByRole('heading', { name: 'Thêm phương thức doanh nghiệp' })).toBeVisible()
  expect(await cutTexts(page)).toEqual([])
})

test('a field that takes the focus keeps its label in view', async ({ page }) => {
  await page.goto('/')
  await signIn(page, 'contract')
  await expect(home(page)).toBeVisible()
  await page.evaluate(() => {
    const { contractActionStore } = (window as unknown as { store: Store }).store
    contractActionStore.openForwardInitialModal({ contract: { id: 184 } })
  })
  await expect(page.getByTestId('person-search')).toBeFocused()
  // A ratio of 1 asks for the whole label; by default a single visible pixel would do.
  await expect(page.getByText('Người nhận ký nháy')).toBeInViewport({ ratio: 1 })
})
