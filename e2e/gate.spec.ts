/*
 * Checks what happens when a message or a link to a contract arrives at an awkward moment: before
 * the sign-in is complete, with an expired password, under an open dialog or during a signing. The
 * pattern is the same throughout: open or followLink delivers it, waits proves that nothing was
 * fetched, the obstacle is cleared, and opens proves that the contract then came by itself. The
 * proof rests on the calls for the contract's details, which add up over a test, so waits is of
 * use just until that contract has been fetched for the first time.
 */
import type { Page } from '@playwright/test'
import type { Store } from '../src/core/store'
import {
  expect,
  fetchNothingAhead,
  havePhotos,
  home,
  MINE,
  openFromShade,
  PASSWORD,
  pressBack,
  rows,
  type Service,
  showList,
  signIn,
  test,
  text,
  untilSettled,
} from './app'

const CONTRACT = '102'
/**
 * The beginning of the notice is enough, because getByText finds a text by a part of it.
 */
const LATER = 'Nội dung sẽ mở sau khi bạn hoàn tất thao tác hiện tại'

const open = (page: Page, userId: string, route = 'DetailContract', contractId = CONTRACT) =>
  openFromShade(page, { userId, contractId, route, title: 'Hợp đồng chờ ký' })

/** A link to the contract, tapped in another app. */
const followLink = (page: Page) =>
  page.evaluate((id) => {
    // Runs inside the page, where the constants of the test do not exist. The contract is
    // therefore passed in as an argument, and the address is that of the page itself.
    const detail = `${location.origin}/view-document/${id}`
    window.dispatchEvent(new CustomEvent('parvela:link', { detail }))
  }, CONTRACT)

/**
 * The function is sent as source text, so it may use its argument and nothing else from the test
 * around it. The void drops its result, which then need not be passed back from the browser.
 */
const inStore = (page: Page, run: (store: Store) => unknown) => page.evaluate(`void (${run})(window.store)`)

/** What was opened waits, and says so. */
const waits = async (page: Page, service: Service) => {
  // The order matters: the notice shows that the message has arrived, and settling gives the app
  // time to act on it. Counting at once could find zero calls merely because it was too early.
  await expect(page.getByText(LATER)).toBeVisible()
  await untilSettled(page)
  expect(await service.calls(`/contract/detail/${CONTRACT}`)).toHaveLength(0)
}

/**
 * The fetch happens some time after the obstacle is gone, so the calls are polled and not read
 * once.
 */
const opens = async (page: Page, service: Service) => {
  await expect.poll(() => service.calls(`/contract/detail/${CONTRACT}`)).not.toHaveLength(0)
  await expect(page.getByText(/^Chi tiết (hợp đồng|tài liệu)$/)).toBeVisible()
}

test.beforeEach(async ({ page, service }) => {
  // Calls are counted below, so none may come from fetching in advance.
  await fetchNothingAhead(service)
  await page.goto('/')
})

test('whatever route a message names, it opens what it is about, and nothing else', async ({ page }) => {
  await signIn(page, 'contract')
  // With a contract number each of these routes leads to the contract, even names that belong to
  // no contract. Without one nothing may open, which the next round finds out by looking for the
  // list again. The route is handed to expect so that a failure tells which one it was.
  for (const route of ['DetailContract', '', 'login', 'primaryStack', 'internalStack', 'VerifySubject', 'StepOne']) {
    await expect(rows(page).first()).toBeVisible()
    await open(page, '2001', route)
    await expect(page.getByTestId('detail-actions'), route).toBeVisible()
    await page.getByTestId('back').click()
    await open(page, '2001', route, '')
  }
  await expect(rows(page).first()).toBeVisible()
  // These open a page of their own without a contract. One step back must be enough to be rid of
  // it, so nothing may be stacked beneath.
  for (const route of ['CertificateDefault', 'QuillonInfomation', 'linkAccountGoogleScreen']) {
    await open(page, '2001', route, '')
    await page.getByTestId('back').click()
    await expect(page.getByTestId('back'), route).toHaveCount(0)
  }
  await open(page, '2001')
  await expect(page.getByTestId('detail-actions')).toBeVisible()
  // Sent while a contract is open: the tab has to be reached from there as well.
  await open(page, '2001', 'notification', '')
  await expect(page.getByTestId('tab-notification')).toHaveAttribute('aria-selected', 'true')
})

test('messages and links wait for the second step and the proof of identity', async ({ page, service }) => {
  await signIn(page, 'unverified')
  await expect(page.getByTestId('send-request')).toBeVisible()
  await open(page, '2004', 'primaryStack')
  await waits(page, service)
  await page.getByTestId('send-request').click()

  await expect(page.getByTestId('verify')).toBeVisible()
  // The second step is done, but the proof of identity is still due, so the link has to wait just
  // as the message did.
  await followLink(page)
  await waits(page, service)
  await page.getByTestId('verify').click()
  await page.getByTestId('verify-ekyc').click()
  await page.getByRole('checkbox').last().click()
  await page.getByTestId('next-step').last().click()
  await havePhotos(page)
  await service.next({ path: 'verify-account/ekyc', data: null })
  await page.getByTestId('verify-photos').click()
  await expect(page.getByTestId('verified')).toBeVisible()
  // Being verified is not yet enough. The confirmation is still on the screen, and the contract
  // stays unfetched until it is dismissed.
  await untilSettled(page)
  expect(await service.calls(`/contract/detail/${CONTRACT}`)).toHaveLength(0)
  await page.getByTestId('verified').click()
  await opens(page, service)
})

test('whoever has to prove who they are can go nowhere else, but sign out', async ({ page }) => {
  await signIn(page, 'unverified')
  await page.getByTestId('send-request').click()
  await expect(page.getByTestId('verify')).toBeVisible()
  await untilSettled(page)
  // Going back leads to the question about signing out, not to a screen behind the proof of
  // identity.
  await pressBack(page)
  await page.getByTestId('sign-out').getByText('Xác nhận').click()
  await expect(page.getByTestId('login')).toBeVisible()
  // Signing out has to remove the stored user too, or a reload could still find somebody there.
  expect(await page.evaluate(() => localStorage.getItem('userId'))).toBeNull()
})

// Declares one test per edition; the edition in the title keeps the two names distinct, as
// Playwright requires.
for (const edition of ['contract', 'internal']) {
  test(`a message waits for the change of an expired password, ${edition} edition`, async ({ page, service }) => {
    if (edition === 'contract') await signIn(page, 'expired')
    else {
      await text(page, 'loginScreen.ssoOrbanix').click()
      await signIn(page, 'NV001')
      await expect(home(page)).toBeVisible()
      // Here the expired password is set directly in the store once the home screen is up, whereas
      // the other edition signs in with a user who has one.
      await inStore(page, ({ loginStore, mainContractStoreInternal }) => {
        loginStore.set({ passwordExpired: true })
        mainContractStoreInternal.setIsDisableBtn(true)
      })
    }
    const userId = edition === 'contract' ? '2005' : '2007'
    const current = page.getByTestId('current-password')
    const notice = page.getByTestId('password-expired')
    await expect(notice).toBeVisible()
    await open(page, userId)
    await waits(page, service)
    await notice.getByText('Đổi mật khẩu', { exact: true }).click()
    await current.fill(PASSWORD)
    // Back must neither leave the form nor empty it: the new passwords are filled in further down
    // without the current one being typed again.
    await pressBack(page)
    // A second arrival while the form is open has to wait as well. It is a link in one edition and
    // another message in the other.
    if (edition === 'contract') await followLink(page)
    else await open(page, userId)
    await waits(page, service)
    for (const field of ['new-password', 'confirm-password']) await page.getByTestId(field).fill('Moi@2024xyz')
    await page.getByTestId('save').click()
    await page.getByRole('alertdialog').getByRole('button').click()
    await opens(page, service)
    await expect(current).toBeHidden()
  })
}

test('a message leaves the contract of an open dialog or a signing alone', async ({ page, service }) => {
  await signIn(page, 'contract')
  await rows(page).first().click()
  await page.getByTestId('shortenFunc.refuse').click()
  await page.getByTestId('reason').fill('Sai giá')
  await open(page, '2001')
  await waits(page, service)
  // Closing the dialog is all it takes; the contract that waited opens without a further tap.
  await page.getByTestId('reason-dialog').getByText('Đóng').click()
  await opens(page, service)

  await page.getByTestId('detail-actions').getByText('Ký', { exact: true }).click()
  await expect(page.getByTestId('stepOne.next')).toBeVisible()
  // Another contract this time, because the details of the first have been fetched by now and a
  // count of zero would no longer be possible.
  await open(page, '2001', 'DetailContract', '103')
  await expect(page.getByText(LATER)).toBeVisible()
  await untilSettled(page)
  expect(await service.calls('/contract/detail/103')).toHaveLength(0)
  // Leaving the signing by going back frees the way just as finishing it would.
  await pressBack(page)
  await expect.poll(() => service.calls('/contract/detail/103')).not.toHaveLength(0)
})

test('a message comes between no two dialogs of one action', async ({ page, service }) => {
  await signIn(page, 'contract')
  await showList(page, MINE)
  await page.getByTestId('status-2').click()
  await page
    .getByTestId(/^menu-/)
    .first()
    .click()
  await text(page, 'shortenFunc.cancelFlow2').filter({ visible: true }).click()
  const question = page.getByTestId('confirm-dialog')
  await expect(question).toBeVisible()
  await open(page, '2001')
  await waits(page, service)
  // Agreeing closes the question and brings up the one for the reason. In the gap between them no
  // dialog may seem open to the waiting message, or it would take the place of the second.
  await question.getByRole('button', { name: 'Đồng ý' }).click()
  await expect(page.getByTestId('reason')).toBeVisible()
  // The details are counted again once the second dialog is up and still; the notice may be gone
  // by now, so waits is not used here.
  await untilSettled(page)
  expect(await service.calls(`/contract/detail/${CONTRACT}`)).toHaveLength(0)
  await page.getByTestId('reason-dialog').getByText('Đóng').click()
  await opens(page, service)
})
