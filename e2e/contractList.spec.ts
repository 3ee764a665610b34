/*
 * Playwright tests of the contract lists, run in a browser against a service whose answers can be
 * queued, held back or refused. They begin signed in on the list of contracts waiting for a
 * signature, and check what is shown after searching, scrolling, filtering, leaving and coming
 * back. Many expectations are about requests: the calls that the `service` fixture recorded tell
 * whether a list was read again, which pages were asked for and what filter went out. Counts such
 * as 62 and 12 belong to the service's data and change with it.
 */
import { readFile } from 'node:fs/promises'
import {
  expect,
  MINE,
  openByMessage,
  pressBack,
  rows,
  showList,
  signIn,
  test,
  text,
  TO_APPROVE,
  TO_SIGN,
  untilSettled,
} from './app'

test.beforeEach(async ({ page }) => {
  await page.goto('/')
  await signIn(page, 'contract')
  await expect(rows(page).first()).toBeVisible()
})

test('a contract is found by a text, opened, and the list stands as it was', async ({ page, service }) => {
  await expect(page.getByTestId('status-2')).toContainText('62')
  await page.getByTestId('open-search').click()
  const box = page.getByTestId('search-contract')
  // The box drops the emoji but keeps the trailing space, and the heading nevertheless quotes
  // `thuê` without that space.
  await box.pressSequentially('thuê 🙂')
  await expect(box).toHaveValue('thuê ')
  await expect(page.getByTestId('total-result')).toHaveText('Có 12 kết quả tìm kiếm cho “thuê”')
  // Taken once the results are shown, so that an equal count after going back proves that the list
  // was kept and not read again.
  const searches = (await service.calls('wait-sign/filter')).length
  await rows(page).nth(1).getByRole('button', { name: '#HĐ' }).press('Enter')
  await expect(page.getByTestId('search-contract')).toBeHidden()
  await pressBack(page)
  await expect(page.getByTestId('total-result')).toBeVisible()
  expect(await service.calls('wait-sign/filter')).toHaveLength(searches)

  await box.fill('không có hợp đồng này')
  await expect(text(page, 'listContract.noSearchResult')).toBeVisible()
  await page.getByTestId('close-search').click()
  await expect(page.getByTestId('status-2')).toContainText('62')
  await page.getByTestId('open-search').click()
  await box.fill('thuê')
  // The search is closed right after typing, with no wait for its results. The first request from
  // here on must be without the text, so a search for `thuê` that is sent late would be caught.
  const closed = page.waitForRequest(/wait-sign\/filter/)
  await page.getByTestId('close-search').click()
  expect((await closed).postData()).not.toContain('thuê')
  await expect(page.getByTestId('total-result')).toBeHidden()
})

test('every contract is reached once, though a page fails and another list answers late', async ({ page, service }) => {
  await service.next({ path: 'wait-sign-approve/filter', held: true })
  const late = page.waitForResponse(/wait-sign-approve\/filter/)
  await showList(page, TO_APPROVE)
  // The list to approve is still waiting for its held answer when the other one opens. That answer
  // is let in afterwards, and none of its rows may get among the 62.
  await Promise.all([page.waitForResponse(/wait-sign\/filter/), showList(page, TO_SIGN)])
  await expect(rows(page).first()).toBeVisible()
  await service.release()
  await late
  await service.next({ path: 'wait-sign/filter', status: 500 })
  await rows(page).last().scrollIntoViewIfNeeded()
  await page.getByTestId('retry-next-page').click()
  // Kept outside the retried block so that ids add up over the scrolls, since the rows present at
  // one moment need not be the whole list. Repeats are skipped here, so it is the check of the
  // pages below that would show a page read twice.
  const seen: string[] = []
  await expect(async () => {
    await rows(page).last().scrollIntoViewIfNeeded()
    for (const id of await rows(page).evaluateAll((all) => all.map((row) => row.dataset.testid ?? ''))) {
      if (!seen.includes(id)) seen.push(id)
    }
    expect(seen).toHaveLength(62)
  }).toPass({ intervals: [50] })
  const pages = (await service.calls('wait-sign/filter')).map(({ body }) => (body as { page: number }).page)
  // Pages count from 0, and 62 rows at ten to a page end on page 6. Page 1 stands twice because
  // its first call got the 500 and the retry asked again; the pages after it come once each.
  expect(pages.slice(-7)).toEqual([1, 1, 2, 3, 4, 5, 6])
})

test('a fling far down a long list reads no more than comes into sight', async ({ page, service }) => {
  const pages = [...Array(60).keys()]
  // Ids run on across the pages: row 4 of page 3 gets 5000 + 30 + 4 = 5034. Sixty pages of ten
  // make up the `totalRow` of 600.
  const rowsOf = (page: number) => [...Array(10).keys()].map((i) => ({ id: 5000 + page * 10 + i, name: 'Hợp đồng' }))
  const path = 'wait-sign-approve/filter'
  await Promise.all(
    pages.map((page) => service.next({ path, body: { page }, data: { totalRow: 600, dataRow: rowsOf(page) } })),
  )
  await showList(page, TO_APPROVE)
  await expect(page.getByTestId('contract-5000')).toBeVisible()
  await page.getByTestId('contract-rows').evaluate(async (list) => {
    // One step per frame: 80 pixels until the list has passed 20000, which takes 251 frames from
    // the top, then 2 percent less each time until the speed is down to 1. The list must be able
    // to scroll beyond 20000, or the speed never falls and the loop does not end.
    for (let speed = 80; speed > 1; speed *= list.scrollTop > 20_000 ? 0.98 : 1) {
      await new Promise(requestAnimationFrame)
      list.scrollTop += speed
    }
  })
  expect((await service.calls(path)).length).toBeLessThan(45)
})

test('a list that did not load says why, and is there after another try', async ({ page, service }) => {
  await service.next({ path: 'wait-sign-approve/filter', code: '0x00500', message: 'Hệ thống đang bảo trì' })
  await showList(page, TO_APPROVE)
  await expect(page.getByTestId('retry')).toHaveText('Hệ thống đang bảo trì')
  // `times: 1` cuts off a single request. The first try is refused by the service, the second
  // finds no connection, and the third gets through.
  await page.route(/wait-sign-approve\/filter/, (route) => route.abort(), { times: 1 })
  await page.getByTestId('retry').click()
  await expect(page.getByTestId('retry')).toContainText('Không có kết nối')
  await page.getByTestId('retry').click()
  await expect(rows(page).first()).toBeVisible()
})

test('a list is narrowed by status, period and kind, and widened again', async ({ page, service }) => {
  await showList(page, MINE)
  await page.getByTestId('open-filter').click()
  await page.getByTestId('filter-status').click()
  await page.getByRole('menuitem', { name: 'Tất cả' }).click()
  await page.getByTestId('dateStart').click()
  await untilSettled(page)
  // `exact` matters, as `Tháng 1` is also the start of `Tháng 10` to `Tháng 12`. The year is left
  // alone, so the day expected below is 1 January of the current year.
  await page.getByTestId('wheel-month').getByText('Tháng 1', { exact: true }).click()
  await page.getByTestId('wheel-day').getByText('01', { exact: true }).click()
  await page.getByTestId('date-confirm').click()
  await expect(page.getByTestId('dateStart')).toHaveText(/^01\/01\/\d{4}$/)
  await page.getByRole('radio', { name: 'Tạo từ mẫu' }).click()
  await page.getByTestId('filter-apply').click()
  await expect(page.getByTestId('filter-method')).toBeVisible()
  await expect(rows(page).first()).toBeVisible()
  // This part of a path also matches the calls that count contracts, so those are taken out before
  // the last one is read.
  const [{ body }] = (await service.calls('contract-filter-mine'))
    .filter(({ path }) => !path.includes('count'))
    .slice(-1)
  const firstDay = `${new Date().getFullYear()}-01-01`
  expect(body).toMatchObject({ typeId: 0, createdTimeFrom: firstDay, receivedTimeFrom: firstDay })
  expect(body).not.toHaveProperty('status')

  await page.getByTestId('clear-method').click()
  await page.getByTestId('clear-date').click()
  await expect(page.getByTestId(/^filter-(method|date)$/)).toHaveCount(0)
  await expect(rows(page).first()).toBeVisible()
})

test('a list opened by the dashboard gives the home tab its list and its search back', async ({ page }) => {
  await page.getByTestId('open-search').click()
  await page.getByTestId('search-contract').fill('thuê')
  await expect(page.getByTestId('total-result')).toBeVisible()
  await page.getByTestId('tab-statistical').click()
  await page
    .getByTestId(/^group-/)
    .last()
    .click()
  await text(page, 'mainContract.contractReceivedDocument').click()
  await expect(text(page, 'tabNavigation.managementDocuments')).toBeVisible()
  await expect(rows(page).filter({ visible: true })).toHaveCount(6)
  await page.getByTestId('back').click()
  await page.getByTestId('tab-/home').click()
  await expect(page.getByTestId('search-contract')).toHaveValue('thuê')
  await expect(page.getByTestId('total-result')).toHaveText('Có 12 kết quả tìm kiếm cho “thuê”')
  await expect(page.getByTestId('status-2')).toContainText('12')
})

test("a row's menu acts on its own contract, and the list shows what has become of it", async ({ page, service }) => {
  await showList(page, MINE)
  await page.getByTestId('status-0').click()
  const running = rows(page).filter({ has: text(page, 'listContract.processing') })
  // The second running contract is taken, so a menu that acted on the first row would be noticed.
  // Its test id is kept because `running` is looked up anew at each use and stops matching the row
  // once it reads as cancelled.
  const testId = (await running.nth(1).getAttribute('data-testid')) ?? ''
  const id = testId.replace('contract-', '')
  await page.getByTestId(`menu-${id}`).click()
  await text(page, 'shortenFunc.cancelFlow2').click()
  await page.getByRole('button', { name: 'Đồng ý' }).click()
  await page.getByTestId('reason').fill('Hai bên ký lại theo mẫu mới')
  await page.getByTestId('submit-reason').click()
  await expect(text(page.getByTestId(testId), 'listContract.cancelled')).toBeVisible()
  const [{ body }] = await service.calls('cancel-sign-flow')
  expect(String((body as { id: unknown }).id)).toBe(id)
})

test('whoever leaves while the packages for a new contract are checked is asked for no template', async ({
  page,
  service,
}) => {
  await showList(page, MINE)
  await service.next({ path: 'check-resources-contract', held: true })
  const answered = page.waitForResponse(/check-resources-contract/)
  await page.getByTestId('create-contract-fab').click()
  await expect(page.getByTestId('checking-packages')).toBeVisible()
  await page.getByTestId('tab-setting').click()
  await page.getByTestId('tab-/home').click()
  await service.release()
  await answered
  // The late first answer has come by now and must not have opened the picker. Refusing the second
  // try gives a message to wait for, so that the picker's absence is checked at a definite moment.
  await service.next({ path: 'check-resources-contract', code: '0x00500', message: 'Hệ thống bận' })
  await page.getByTestId('create-contract-fab').click()
  await expect(page.getByText('Hệ thống bận')).toBeVisible()
  await expect(page.getByTestId('template-picker')).toBeHidden()
})

test('a new contract is written from a template that the service lets the user read', async ({ page, service }) => {
  await showList(page, MINE)
  await page.getByTestId('create-contract-fab').click()
  await page.getByTestId('template-search').fill('hop dong lao')
  await page.getByRole('menuitem', { name: 'Hợp đồng lao động' }).click()
  await service.next({ path: 'document-type/service-type', code: '0x00500', message: 'Lỗi' })
  await page.getByTestId('template-save').click()
  await expect(page.getByText('Đã xảy ra lỗi').filter({ visible: true }).first()).toBeVisible()
  await expect(page.getByTestId('template-search')).toHaveValue('Hợp đồng lao động')
  await page.getByTestId('template-save').dblclick()
  await expect(page.getByTestId('template-search')).toBeHidden()
  // One call for the try that failed and one for the double click, which must count as a single
  // try.
  expect(await service.calls('check-permission-create-contract')).toHaveLength(2)
  await expect(page.getByTestId('create-contract-fab')).toBeHidden()
})

test('digitised contracts are fetched as one file and unlocked, and a message opens an ordinary one over them', async ({
  page,
  service,
}) => {
  await page.getByTestId('tab-statistical').click()
  await page
    .getByTestId(/^group-/)
    .first()
    .click()
  await text(page, 'mainContract.digitalDocumentContract').click()
  await page.getByTestId('status-0').filter({ visible: true }).click()
  const choose = async (id: number, action: string) => {
    await page.getByTestId(`menu-${id}`).filter({ visible: true }).click()
    await text(page, action).click()
  }
  const [PUBLISHED, LOCKED, ORDINARY] = [9001, 9003, '197']

  await service.next({ path: 'digital-files-zip', code: '0x00123', message: 'Không có quyền' })
  await choose(PUBLISHED, 'shortenFunc.download')
  await expect(page.getByTestId('toast-error')).toBeVisible()
  const [download] = await Promise.all([page.waitForEvent('download'), choose(PUBLISHED, 'shortenFunc.download')])
  expect(download.suggestedFilename()).toBe('SH-9001 - Hợp đồng lao động (bản số hoá).zip')
  // A ZIP file with entries starts with the bytes `PK`, 3, 4. Latin-1 turns each byte into one
  // character, so binary content can be matched as text.
  expect((await readFile(await download.path())).toString('latin1')).toMatch(/^PK\x03\x04/)

  for (const [path, id, action] of [
    ['enterprise-by-service', PUBLISHED, 'shortenFunc.download'],
    ['digital/active', LOCKED, 'shortenFunc.unlockContract'],
  ] as const) {
    await service.next({ path, code: '0x003011', message: 'Hết hạn' })
    await choose(id, action)
    await expect(page.getByText('Dịch vụ số hoá đã hết hạn')).toBeVisible()
    await page.getByRole('button', { name: 'Đồng ý' }).click()
  }

  await choose(LOCKED, 'shortenFunc.unlockContract')
  const done = page.getByTestId('toast-success').filter({ hasText: 'Mở khoá hợp đồng thành công' })
  await done.getByRole('button').click()
  // The failed reading must not empty the screen: the download action and the information tab are
  // still there, and a retry on the first tab succeeds.
  await service.next({ path: 'digital/get-by-id', code: '0x1', message: 'Bận' })
  await page.getByTestId(`contract-${LOCKED}`).filter({ visible: true }).click()
  await expect(page.getByTestId('detail-actions').getByTestId('detailContract.download')).toBeVisible()
  await text(page, 'detailContract.tabInfo').click()
  await expect(page.getByTestId('contract-info')).toContainText('SH-9003 - Biên bản bàn giao')
  await page.getByTestId('tab-0').click()
  await page.getByTestId('retry').click()
  await expect(page.getByTestId('detailContract.download')).toBeVisible()
  await pressBack(page)

  await page.getByTestId(`menu-${PUBLISHED}`).filter({ visible: true }).click()
  await openByMessage(page, service, ORDINARY)
  await pressBack(page)
  // After one step back the document is still open, and it offers to cancel its flow but not to
  // delete it. The second step leads to the list, where the menu that was open when the message
  // came is gone.
  await expect(page.getByTestId('shortenFunc.cancelFlow')).toBeVisible()
  await expect(page.getByTestId('page-counter')).toBeVisible()
  await expect(page.getByTestId('detailContract.delete')).toBeHidden()
  await pressBack(page)
  await expect(page.getByTestId(`menu-${PUBLISHED}`).filter({ visible: true })).toBeVisible()
  await expect(page.getByTestId('contract-menu')).toBeHidden()
})
