/*
 * Tests what surrounds the app's screens: start, language, updates, sessions that end, push
 * messages, lost connections, failing answers and the change of users or editions. enter brings a
 * test to a loaded contract list; the service object then queues, holds back or refuses answers,
 * and inStore reaches into the stores where no screen offers a way. Many tests set up a failure,
 * look at what the user is told and then check that the app can still be used. The order of
 * queueing, acting and releasing matters, as it decides which request meets which answer.
 */
import type { Page } from '@playwright/test'
import type { Store } from '../src/core/store'
import {
  closeMessage,
  expect,
  fetchNothingAhead,
  home,
  openFromShade,
  PASSWORD,
  pressBack,
  rows,
  type Service,
  showList,
  signIn,
  test,
  text,
  TO_APPROVE,
  TO_SIGN,
} from './app'

/** The app's stores, for what has no screen of its own. */
const inStore = <T>(page: Page, run: (store: Store) => T | Promise<T>) =>
  page.evaluate(`(${run})(window.store)`) as Promise<Awaited<T>>

/**
 * Waits for a contract in the list, so a test that goes on from here has a signed-in app with its
 * first data.
 */
const enter = async (page: Page, userName = 'contract') => {
  await page.goto('/')
  await signIn(page, userName)
  await expect(rows(page).first()).toBeVisible()
}

/**
 * Builds a push message about one contract. The user 'contract' has the id 2001, so any other
 * userId stands for a message meant for someone else.
 */
const message = (userId: string, contractId: string) => ({
  ...{ userId, contractId, route: 'DetailContract' },
  ...{ title: 'Hợp đồng chờ ký', subtitle: 'Hợp đồng chờ ký', body: `Hợp đồng số ${contractId} đang chờ bạn ký.` },
})

/**
 * inStore sends its function to the page as source text, so the function sees window.store but no
 * variable of this file. That is why the id is read there and compared out here. Polling allows
 * for a contract that is still loading.
 */
const shows = (page: Page, contractId: string) =>
  expect.poll(() => inStore(page, (store) => String(store.detailContractStore.contractInfo.id))).toBe(contractId)

test('the first start is in Vietnamese, and a chosen language holds over a restart', async ({ page, service }) => {
  await page.clock.install()
  // The clock can be paused only at a moment it has not yet passed, and the minute ahead leaves
  // room for that. From then on the page's time stands still until the test moves it.
  await page.clock.pauseAt(Date.now() + 60_000)
  await page.goto('/')
  const splash = page.getByTestId('splash')
  await expect(splash).toBeVisible()
  // The start-up requests are awaited while time stands still, so the measurement below is about
  // the splash alone and not about a slow service.
  await expect.poll(() => service.calls('app-param')).toHaveLength(3)
  let shownFor = 0
  // Time moves in steps of 100 ms and is added up while the splash stays. If it goes during the
  // 15th step the sum is 1500 and passes; one step earlier gives 1400 and fails.
  for (; await splash.isVisible(); shownFor += 100) await page.clock.runFor(100)
  expect(shownFor).toBeGreaterThanOrEqual(1500)
  await page.clock.resume()
  await expect(page.getByTestId('login')).toHaveText('Đăng nhập')
  expect(await page.evaluate(() => localStorage.getItem('defaultLanguage'))).toBe('vi')

  await page.getByTestId('language').click()
  await page.getByTestId('language-es').click()
  await expect(page.getByTestId('login')).toHaveText('Iniciar sesión')
  await service.reset()
  await page.reload()
  await expect(page.getByTestId('login')).toHaveText('Iniciar sesión')
  // The chosen language has to reach the service too, not just the labels on the screen.
  expect((await service.calls('app-param')).map(({ headers }) => headers['accept-language'])).toContain('es')
})

test('a page that came by plain http from another machine signs people in', async ({ page }) => {
  // Browsers offer these two functions in secure contexts alone, and plain http from another
  // machine is not one. Removing them before the app's own scripts run gives the same conditions
  // on any address.
  await page.addInitScript(() => {
    Reflect.deleteProperty(Crypto.prototype, 'subtle')
    Reflect.deleteProperty(Crypto.prototype, 'randomUUID')
  })
  await enter(page)
  await rows(page).first().click()
  await expect(page.getByTestId('detail-actions')).toBeVisible()
})

test('a small update can be put off for good, a large one cannot', async ({ page, service }) => {
  const notice = page.getByTestId('store-notice')
  // Queued many times over, because the app reads more than one parameter at a start.
  const release = (value: string) => service.next({ path: 'app-param', times: 99, data: { value } })
  await release('1.0.1')
  await page.goto('/')
  // Ticking the box before dismissing the notice is what makes it stay away after the reload.
  await notice.getByRole('checkbox').click()
  await pressBack(page)
  await expect(notice).toBeHidden()
  await page.reload()
  // The version has to have arrived before the notice is looked for. Otherwise its absence would
  // only mean that the app does not know of the update yet.
  await expect.poll(() => inStore(page, (store) => store.loginStore.versionApp)).toBe('1.0.1')
  await expect(notice).toBeHidden()

  await service.reset()
  await release('1.1.0')
  await page.reload()
  await expect(notice.getByRole('checkbox')).toHaveCount(0)
  await pressBack(page)
  // A click near the corner lands on the backdrop and not on the notice. Like the back key before
  // it, this must not close the notice.
  await page.getByTestId('store-notice-backdrop').click({ position: { x: 10, y: 10 } })
  const store = page.waitForEvent('popup')
  await notice.getByRole('button').click()
  await (await store).close()
  await expect(notice).toBeVisible()
})

// Both ways for a session to end run through the same test. They differ in how the user is told: a
// code brings an alert to confirm before the sign-in, HTTP 401 a message on top of it.
for (const [how, end] of Object.entries({
  'HTTP 401': (service: Service) => service.revoke(),
  'a code': (service: Service) =>
    service.next({ path: '/api/', times: 99, code: '0x00111', message: 'Phiên làm việc đã hết hạn.' }),
})) {
  test(`a session that ends by ${how} leads to the sign-in, which tells it once`, async ({ page, service }) => {
    await enter(page)
    await rows(page).first().click()
    await page.getByTestId('shortenFunc.refuse').click()
    await page.getByTestId('reason').fill('Sai giá')
    // The session ends with the reason form still open, so this also checks that an open form does
    // not outlast the session.
    await end(service)
    await page.getByTestId('submit-reason').click()

    const alert = page.getByRole('alertdialog')
    if (how === 'a code') {
      await expect(alert).toHaveText(/Phiên làm việc đã hết hạn/)
      // The refusal is queued for 99 requests and would meet the new sign-in as well, so it is
      // withdrawn before the alert is closed.
      await service.reset()
      await alert.getByRole('button').click()
    }
    await expect(page.getByTestId('greeted')).toBeVisible()
    if (how === 'HTTP 401') {
      await expect(page.getByRole('dialog')).toHaveText(/Phiên đăng nhập đã hết hạn/)
      await closeMessage(page)
    }
    await expect(page.getByRole('dialog').or(alert)).toHaveCount(0)
    await expect(page.getByTestId('busy')).toHaveCount(0)
    // The back key must not lead into the contract that was open when the session ended.
    await pressBack(page)
    await expect(page.getByTestId('greeted')).toBeVisible()
    await page.getByTestId('password').fill(PASSWORD)
    await page.getByTestId('login').click()
    await expect(home(page)).toBeVisible()
  })
}

test('a push message shows for its user alone, and a tap opens its contract', async ({ page, context, service }) => {
  const toast = page.getByTestId('toast-notify')
  await enter(page)
  // The first message is for another user and must not show; the toast has to be about contract
  // 101, sent second.
  await service.push(message('2002', '102'))
  await service.push(message('2001', '101'))
  await expect(toast).toContainText('Hợp đồng số 101')
  await toast.click()
  await shows(page, '101')
  await expect(page.getByTestId('detail-actions')).toBeVisible()

  await openFromShade(page, message('2002', '102'), 'background')
  await expect(page.getByText('Tài khoản của bạn không có quyền xem thông báo này')).toBeVisible()
  // Neither a message for someone else nor an unreadable answer may replace the contract that is
  // open, so 101 is checked after both.
  await shows(page, '101')

  await service.next({ path: 'contract/detail/103', raw: '<html>' })
  await openFromShade(page, message('2001', '103'), 'background')
  await expect(page.getByText('Lỗi hệ thống, vui lòng thử lại')).toBeVisible()
  await shows(page, '101')

  // Contract 102 is kept loading while a second message leads to the list. The busy sign has to go
  // although the first answer is still outstanding.
  await service.next({ path: 'contract/detail/102', held: true })
  await openFromShade(page, message('2001', '102'), 'background')
  await expect(page.getByTestId('busy')).toBeVisible()
  await openFromShade(page, { userId: '2001', route: 'ListContract', title: 'Hợp đồng' }, 'background')
  await expect(page.getByTestId('busy')).toHaveCount(0)
  await service.release()

  await context.setOffline(true)
  await openFromShade(page, message('2001', '103'), 'background')
  await expect(page.getByRole('dialog')).toHaveText(/Không có kết nối mạng/)
  // The lost connection is told by the dialog, and a toast would tell it a second time.
  await expect(page.getByTestId('toast-error')).toHaveCount(0)
})

test('a message opened before the sign-in waits for it, also when it started the app', async ({ page, service }) => {
  await page.goto('/')
  await expect(page.getByTestId('login')).toBeVisible()
  await service.push(message('2001', '101'))
  await page.getByTestId('toast-notify').click()
  await expect(page.getByText('Vui lòng đăng nhập để xem thông báo')).toBeVisible()
  // Opening the contract fails right after the sign-in. The message must survive that, as the next
  // start is expected to open contract 101 after all.
  await service.next({ path: 'contract/detail/101', raw: '<html>' })
  await signIn(page, 'contract')
  await expect(page.getByText('Lỗi hệ thống, vui lòng thử lại')).toBeVisible()

  const signInAgain = async () => {
    await page.getByTestId('password').fill(PASSWORD)
    await page.getByTestId('login').click()
  }
  await page.reload()
  await signInAgain()
  await shows(page, '101')

  await openFromShade(page, message('2001', '102'), 'launch')
  await signInAgain()
  await shows(page, '102')
  await page.getByTestId('back').click()
  await expect(home(page)).toBeVisible()
  // Once its contract has been shown the message is removed from storage, or a later start would
  // open it again.
  expect(await page.evaluate(() => localStorage.getItem('notificationData'))).toBeNull()
})

test('the address catalogue is read from the service once', async ({ page, service }) => {
  const read = () => inStore(page, ({ addressStore }) => addressStore.ensureAddressData())
  // The start parameters share the /common/ path with the catalogue and are left out of the count.
  const calls = async () =>
    (await service.calls('/common/')).filter(({ path }) => !path.includes('app-param')).map(({ path }) => path)
  await enter(page)
  // Two reads in a row make three requests together, so the second read is served from what the
  // first one fetched.
  expect([await read(), await read()]).toEqual([true, true])
  expect(await calls()).toHaveLength(3)
  await page.reload()
  await expect(page.getByTestId('login')).toBeVisible()
  // The count stays at three after a reload, which means the catalogue was kept on the phone and
  // not just in memory.
  expect(await read()).toBe(true)
  expect(await calls()).toHaveLength(3)
})

test('a lost connection is told once, above any dialog, and all goes on when it is back', async ({
  page,
  service,
  context,
}) => {
  await fetchNothingAhead(service)
  await enter(page)
  await context.setOffline(true)
  // A request of the first screen may have told it already, and the dialog then covers the list.
  await page.getByTestId(`list-type-${TO_APPROVE}`).last().dispatchEvent('click')
  await expect(page.getByRole('dialog')).toHaveText(/Không có kết nối mạng/)
  await closeMessage(page)
  await expect(page.getByRole('dialog')).toHaveCount(0)
  // Asking for another list is a new attempt and tells the lost connection again. The list itself
  // then offers a retry.
  await showList(page, TO_SIGN)
  await closeMessage(page)
  await expect(page.getByTestId('retry')).toContainText('Không có kết nối')

  await context.setOffline(false)
  await page.getByTestId('retry').click()
  await rows(page).first().click()
  // A file that is still on its way would tell it as well.
  await expect(page.getByTestId('page-counter')).toBeVisible()
  await page.getByTestId('shortenFunc.refuse').click()
  const reason = page.getByTestId('reason')
  await reason.fill('Sai')
  await context.setOffline(true)
  // Starts a request while the reason is being typed, so that its failure puts the dialog over the
  // open form.
  await inStore(page, ({ mainStore }) => mainStore.getShowNotification())
  await closeMessage(page)
  // Typing goes on after the dialog is closed. 'Sai' must still be there for the result to be 'Sai
  // giá'.
  await reason.pressSequentially(' giá')
  await expect(reason).toHaveValue('Sai giá')
})

test('a screen whose code did not arrive opens once the line is back', async ({ page }) => {
  const code = '**/DetailContractNew*'
  // Set before the app is loaded, so that fetching the screen's code ahead of time fails as well.
  await page.route(code, (route) => route.abort())
  await enter(page)
  await rows(page).first().click()
  await page.getByTestId('screen-failed').getByRole('button').click()
  // The second attempt has to fetch the code again; a failure remembered from the first would keep
  // the screen shut.
  await page.unroute(code)
  await rows(page).first().click()
  await expect(page.getByTestId('detail-actions')).toBeVisible()
})

test('whatever the service answers, the app stays usable', async ({ page, service }) => {
  await enter(page)
  // An empty body, a body that is not Base64, an HTML error page and a bare status 500 are to end
  // alike: a message with a retry and nothing left busy.
  for (const answer of [{ raw: '' }, { raw: 'not Base64!' }, { status: 502, raw: '<html>' }, { status: 500 }]) {
    // Queued for one request, so the retry below gets the regular answer.
    await service.next({ path: 'wait-sign-approve/filter', ...answer })
    await showList(page, TO_APPROVE)
    await expect(page.getByTestId('retry')).toContainText(/lỗi/i)
    await expect(page.getByTestId('busy')).toHaveCount(0)
    await page.getByTestId('retry').click()
    await expect(rows(page).first()).toBeVisible()
    // Moving to the other list makes the next round open the approval list anew and so meet its
    // own bad answer.
    await showList(page, TO_SIGN)
    await expect(rows(page).first()).toBeVisible()
  }
})

test('what cannot be drawn leaves a way back', async ({ page }) => {
  await enter(page)
  const failure = page.getByTestId('screen-failed')
  // An object where text belongs cannot be drawn. The cast merely gets it past the type check.
  await inStore(page, ({ confirmModalStore }) => confirmModalStore.openModalWithIcon({ message: {} as string }))
  await failure.getByRole('button').click()
  await expect(failure).toBeHidden()

  // A null among the contracts breaks the list itself. The other tabs must go on working, so the
  // way out is tried through one of them.
  await inStore(page, ({ listContractStore }) => Object.assign(listContractStore, { dataSearch: [null] }))
  await expect(failure).toBeVisible()
  await page.getByTestId('tab-statistical').click()
  await expect(page.getByTestId(/^group-/).first()).toBeVisible()
})

test('the next user finds nothing of the last one, not even late answers', async ({ page, service }) => {
  await enter(page)
  await page.getByTestId('open-search').click()
  await page.getByTestId('search-contract').fill('thuê')
  await expect(page.getByTestId('total-result')).toBeVisible()
  // Listening starts before the requests are made, so that the late answers can be awaited at the
  // end.
  const late = ['notification/lasted', 'show-notification'].map((path) =>
    page.waitForResponse((it) => it.url().includes(path)),
  )
  await service.reset()
  await service.next({ path: 'notification/lasted', held: true, data: { totalUnread: 777 } })
  await service.next({
    path: 'show-notification',
    held: true,
    data: [{ id: 1, content: 'Thông báo của người trước', status: '0' }],
  })
  // Further requests for notices get an empty list. The notice of the user before can then come
  // from the held answer alone.
  await service.next({ path: 'show-notification', times: 9, data: [] })
  // void keeps the two promises from being returned. The page would otherwise wait for answers
  // that are held until the next user is in.
  await inStore(page, ({ mainStore }) => void [mainStore.getNotification(), mainStore.getShowNotification()])
  // Both requests must be out before the session is revoked, or they would not be answers to the
  // previous user.
  await expect.poll(() => service.calls('notification')).toHaveLength(2)
  await service.revoke()
  await page.getByTestId('close-search').click()
  await closeMessage(page)

  await text(page, 'loginScreen.switchAccount').click()
  await expect(page.getByTestId('username')).toHaveValue('')
  await signIn(page, 'editions')
  await page.getByTestId('edition-2').click()
  await page.getByTestId('confirm-edition').click()
  await expect(rows(page).first()).toBeVisible()
  await service.release()
  // Without waiting for the answers to arrive, the checks below could pass before anything had a
  // chance to go wrong.
  await Promise.all(late)
  await expect(page.getByTestId('search-contract')).toBeHidden()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  // 777 is a number no regular answer is expected to give, so finding it would mean that the late
  // answer was taken in.
  expect(await inStore(page, ({ mainStore }) => mainStore.totalNotiUnread)).not.toBe(777)
})

test('a user moves between the editions, and the internal one asks before it closes', async ({ page }) => {
  await page.goto('/')
  await signIn(page, 'editions')
  await page.getByTestId('edition-1').click()
  await page.getByTestId('confirm-edition').click()
  await expect(rows(page).first()).toBeVisible()

  await inStore(page, ({ loginStore }) => loginStore.changeMode(3))
  await expect(page.getByText('Chuyển đổi phiên bản Tessaro thành công')).toBeVisible()
  await page.getByTestId('tab-statistical').click()
  // The first back press only leaves the statistics tab. The question is expected after the
  // second, when there is nothing left to go back to.
  await pressBack(page)
  const question = page.getByRole('alertdialog')
  await pressBack(page)
  await expect(question).toHaveText(/Bạn có chắc chắn muốn thoát ứng dụng/)
  await question.getByText('Huỷ').click()

  await home(page).click()
  await page.getByText('Thông tin về Tessaro').click()
  await expect(home(page)).toBeHidden()
  // With a page open above the settings, back closes that page and must not ask about leaving the
  // app.
  await pressBack(page)
  await expect(home(page)).toBeVisible()
  await expect(question).toBeHidden()

  await inStore(page, ({ loginStore }) => loginStore.changeMode(2))
  await expect(page.getByText('Chuyển đổi phiên bản Quillon thành công')).toBeVisible()
  await expect(rows(page).first()).toBeVisible()
})

test.describe('on a wide window', () => {
  // The other tests run as on a phone. Here the window is that of a desktop, where the app sits in
  // a frame within a surrounding page.
  test.use({ viewport: { width: 1280, height: 800 }, isMobile: false, hasTouch: false })

  test('the page around the app fills the login, sends messages and has a back key', async ({ page }) => {
    await page.goto('/')
    const phone = page.frameLocator('iframe')
    await expect(phone.getByTestId('login')).toBeVisible()
    const account = page.getByRole('button', { name: 'contract' })
    await account.click()
    // The button confirms that the login was filled in; signing in before that could send empty
    // fields.
    await expect(account).toContainText('Đã điền')
    await phone.getByTestId('login').click()
    await expect(phone.getByTestId('tab-setting')).toBeVisible()
    await page.getByRole('button', { name: 'Gửi thông báo' }).click()
    await phone.getByTestId('toast-notify').click()
    await expect(phone.getByTestId('detail-actions')).toBeVisible()
    // The key is outside the frame but has to work inside it, closing the contract so that the tab
    // bar shows again.
    await page.getByRole('button', { name: 'Phím quay lại' }).click()
    await expect(phone.getByTestId('tab-setting')).toBeVisible()
  })
})
