/*
 * Covers the signing methods that are managed in the settings, personal ones and those of the
 * enterprise, and adding one in the middle of signing. Most tests enter through open, which signs
 * a user in and presses one entry of the settings; the user decides what may be changed. Failures
 * are staged in two places: the service fixture refuses or delays answers, while routes and the
 * offline switch break the connection itself. The recorded calls then show what was really sent,
 * and how often.
 */
import type { Page } from '@playwright/test'
import {
  agree,
  expect,
  openByMessage,
  PASSWORD,
  pressBack,
  signIn,
  signInAsStaff,
  test,
  text,
  untilSettled,
} from './app'

/**
 * The beginning of each uploaded picture; pickPicture fills up the rest to the size a test wants.
 */
const PNG = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg==',
  'base64',
)

/** The entries of the settings. */
const PERSONAL = 'enterpriseInformationManagement.configPersonalSign'
const ENTERPRISE = 'enterpriseInformationManagement.configEnterpriseSign'
const DEFAULT = 'setting.certificate_default'

/**
 * Starts from the login page, so it suits a test that has not signed in yet.
 */
const open = async (page: Page, userName: string, entry: string) => {
  await page.goto('/')
  await signIn(page, userName)
  await page.getByTestId('tab-setting').click()
  await page.getByTestId(entry).click()
}

const total = (page: Page) => page.getByTestId('total')
const sheet = (page: Page) => page.getByTestId('method-sheet')

/**
 * Chooses a picture of exactly the given number of bytes. The size must not be below that of PNG,
 * because Buffer.alloc throws on a negative length.
 */
const pickPicture = async (page: Page, bytes: number) => {
  // The promise is made before the clicks and awaited after them, so the file chooser cannot open
  // unobserved.
  const chooser = page.waitForEvent('filechooser')
  await page.getByTestId('pick-picture').last().click()
  await page.getByTestId('picture-source').getByRole('button').nth(1).click()
  // Zero bytes follow the picture data, so 1000 gives a file of 1000 bytes that still begins as a
  // PNG.
  const buffer = Buffer.concat([PNG, Buffer.alloc(bytes - PNG.length)])
  await (await chooser).setFiles({ name: 'chu-ky.png', mimeType: 'image/png', buffer })
}

test('a personal method is added with a picture that is not too large', async ({ page, service }) => {
  await open(page, 'NV004', PERSONAL)
  await expect(total(page)).toContainText('(23)')
  await page.getByTestId('addSignatureButton').click()
  await page.getByTestId('find-certificate').click()
  await page.getByTestId('account').fill('0123456789')
  await page.getByTestId('find-certificates').click()
  await page.getByTestId('certificate-1').getByRole('radio').click()
  await page.getByTestId('confirm').last().click()
  // One byte more than the limit is refused and exactly 2,000,000 is taken, so the limit is
  // inclusive and counts a megabyte as 1,000,000 bytes.
  await pickPicture(page, 2_000_001)
  await expect(page.getByText('không quá 2MB')).toBeVisible()
  await pickPicture(page, 2_000_000)
  await expect(page.getByTestId('clear-picture')).toBeVisible()
  await page.getByRole('checkbox').last().click()
  const save = page.getByTestId('confirm').last()
  // Two taps before the busy overlay is there.
  await save.evaluate((button: HTMLElement) => [button, button].forEach((it) => it.click()))
  await expect(total(page)).toContainText('(24)')
  // Whatever follows the first call lands in others, which must be empty: two taps may create only
  // one method. The new total was awaited before, so the call has been recorded by now.
  const [{ body }, ...others] = await service.calls('/personal/create')
  expect(others).toEqual([])
  expect(body).toMatchObject({ own: 2, digitalCertificateDetail: [{ imagePath: expect.stringContaining('.png') }] })
})

test('a method that is added on the way to a signature can be taken at once', async ({ page, service }) => {
  await page.goto('/')
  await signInAsStaff(page)
  await openByMessage(page, service, '20083', '2007')
  await page.getByTestId('detail-actions').getByTestId('shortenFunc.sign1').click()
  // Evaluated again on each use, so the same locator sees one method now and two after the new one
  // is saved.
  const bySim = page.getByTestId('methods-2').getByRole('radio')
  await expect(bySim).toHaveCount(1)
  await text(page, 'stepOne.addNewMethod').click()
  await page.getByTestId('kind').click()
  await untilSettled(page)
  await page.getByRole('menuitem', { name: 'Sim CA' }).click()
  await page.getByTestId('find-certificate').click()
  // The country code stands beside the empty field and has to go once the number brings its own,
  // or it would be shown twice.
  const prefix = page.getByText('+84', { exact: true })
  await expect(prefix).toBeVisible()
  await page.getByTestId('phone').fill('+84 912 345 678')
  await expect(prefix).toBeHidden()
  await page.getByTestId('find-certificates').click()
  await page.getByTestId('certificate-0').getByRole('radio').click()
  // Two confirmations follow each other: this one takes the certificate, the later one saves the
  // method.
  await page.getByTestId('confirm').last().click()
  await page.getByRole('checkbox').last().click()
  await page.getByTestId('confirm').last().click()
  await expect(bySim).toHaveCount(2)
  await bySim.last().click()
  await expect(page.getByTestId('stepOne.next')).toBeEnabled()
})

test('methods are found by kind and by words, page after page', async ({ page, service }) => {
  await open(page, 'NV004', PERSONAL)
  await page.getByTestId('filter-methods').click()
  // The kind cuts the 23 methods down to 10, and the search then works within that choice.
  await page.getByRole('checkbox', { name: 'Ký số từ xa' }).click()
  await page.getByTestId('apply-kinds').click()
  await expect(total(page)).toContainText('(10)')
  await page.getByTestId('search-methods').fill('60003')
  await expect(page.getByTestId(/^method-\d+$/)).toHaveCount(1)
  await page.getByTestId('filter-methods').click()
  // Choosing all kinds is sent as an empty list, as the request checked below shows.
  await page.getByRole('checkbox', { name: 'Tất cả' }).click()
  await page.getByTestId('apply-kinds').click()
  await page.getByTestId('search-methods').fill('')
  await expect(total(page)).toContainText('(23)')
  // The whole block is repeated, because calls gives only a snapshot and one scroll may come
  // before the rows are ready. It ends when the latest request asks for page 2 without any filter
  // left.
  await expect(async () => {
    await page
      .getByTestId(/^method-\d+$/)
      .last()
      .scrollIntoViewIfNeeded()
    const asked = await service.calls('/personal/filter')
    expect(asked.at(-1)!.body).toMatchObject({ page: 2, own: 2, typeCertificateList: [] })
  }).toPass()
})

test('a method of the enterprise is only to look at for some', async ({ page }) => {
  await open(page, 'NV004', ENTERPRISE)
  await page.getByTestId('method-61001').click()
  // A disabled button still has to be there, so this waits for the sheet before the search field
  // is found missing.
  await expect(sheet(page).getByTestId('change-lock')).toBeDisabled()
  await expect(sheet(page).getByTestId('manager-search')).toBeHidden()
})

test('others manage it and lock it, and a lost answer leaves no doubt', async ({ page, service }) => {
  await open(page, 'NV001', ENTERPRISE)
  await page.getByTestId('method-61001').click()
  await sheet(page).getByTestId('manager-search').fill('kien')
  await page.getByRole('menuitem', { name: 'kien.lam' }).click()
  await sheet(page).getByTestId('save-managers').click()
  await agree(page)
  await expect(sheet(page)).toBeHidden()

  // Opened afresh, so the manager comes from what was saved and not from what was typed.
  await page.getByTestId('method-61001').click()
  await expect(sheet(page).getByTestId('managers')).toContainText('kien.lam')
  // The order is carried out, but nobody hears of it.
  await service.next({ path: 'certificate/view', held: true })
  // Fetching passes the order on to the service; aborting afterwards gives the page a network
  // error in place of the answer.
  await page.route('**/change-status/**', async (route) => {
    await route.fetch()
    await route.abort()
  })
  await sheet(page).getByTestId('change-lock').click()
  await agree(page)
  // Two views come from opening the sheet twice. The third is the page asking for the real state
  // after the lost answer, and that one is held.
  await expect.poll(async () => (await service.calls('certificate/view')).length).toBe(3)
  // While the state is unknown, the sheet must not offer a button that claims one.
  await expect(sheet(page).getByTestId('change-lock')).toBeHidden()
  await service.release()
  // The button now offers to unlock, which shows that the lock took effect. The order itself was
  // sent once and not repeated.
  await expect(sheet(page).getByTestId('change-lock')).toHaveText('Mở')
  expect(await service.calls('/change-status/')).toHaveLength(1)
  await sheet(page).getByTestId('sheet-head').getByRole('button').click()
  await expect(page.getByTestId('method-61001').getByTestId('method-status')).toHaveText('Ngừng hoạt động')
})

test('a method takes over the certificate that its provider has now, with all that it has', async ({
  page,
  service,
}) => {
  await open(page, 'NV001', ENTERPRISE)
  // The next two views fail with status 500, which lets the update below run into an error.
  await service.next({ path: 'certificate/view', times: 2, status: 500 })
  await page.getByTestId('synchronise-61001').click()
  await expect(page.getByTestId('renewal')).toContainText('Minh An CA → Veluna CA')
  const update = page.getByTestId('confirm').last()
  // The update stays out of reach until the checkbox is ticked.
  await expect(update).toBeDisabled()
  await page.getByRole('checkbox').last().click()
  await update.click()
  await expect(page.getByTestId('toast-error')).toContainText('Lỗi hệ thống')
  // As long as the method's details cannot be read, nothing may be saved over it.
  expect(await service.calls('/resave-veluna')).toHaveLength(0)

  await pickPicture(page, 1000)
  // This time the picture is refused at upload, and the message of the service has to reach the
  // user.
  await service.next({ path: 'upload/image-certificate', code: '0x001750', message: 'Ảnh không hợp lệ' })
  await update.click()
  await expect(page.getByTestId('toast-error')).toContainText('Ảnh không hợp lệ')
  await page.getByTestId('method-61001').click()
  await expect(sheet(page).getByTestId('managers')).toContainText('editions - Trần Quốc Bảo')
})

test('the default method is changed, refused, or not even asked for without a connection', async ({
  page,
  service,
  context,
}) => {
  await open(page, 'NV004', DEFAULT)
  const switches = page.getByRole('switch')
  await switches.first().click()
  await agree(page)
  await expect(switches.first()).toBeChecked()

  // Queued after the first change went through, so it meets the attempt to move the default to the
  // second method.
  await service.next({ path: 'change-default-status', code: '0x001700', message: 'Không đổi được.' })
  await switches.nth(1).click()
  await expect(page.getByTestId('confirm-dialog')).toContainText('đã có phương thức ký mặc định')
  await agree(page)
  await expect(page.getByTestId('toast-error')).toContainText('Không đổi được')
  // A refused change must leave both switches as they were, with the first one still on.
  await expect(switches.first()).toBeChecked()
  await expect(switches.nth(1)).not.toBeChecked()

  await switches.nth(1).click()
  // The connection is cut only when the question is already open, so it is the confirmation that
  // finds no network.
  await context.setOffline(true)
  await agree(page)
  await expect(text(page, 'common.noInternetConnection').or(page.getByText('kết nối mạng'))).toBeVisible()
  // Two calls are the accepted change and the refused one. The attempt made offline never got as
  // far as the service.
  expect(await service.calls('change-default-status')).toHaveLength(2)
  await context.setOffline(false)
})

test('a tap beside a question, or the back key, cancels what it asks about', async ({ page, service }) => {
  const question = page.getByTestId('confirm-dialog')
  // Asks twice and leaves the question in a different way each time, so whatever is passed in must
  // work again after the first cancellation. The click at 9, 9 lands near the corner of the
  // backdrop, away from the dialog.
  const cancel = async (ask: () => Promise<unknown>) => {
    for (const leave of [
      () => page.getByTestId('confirm-dialog-backdrop').click({ position: { x: 9, y: 9 } }),
      pressBack,
    ]) {
      await ask()
      await expect(question).toBeVisible()
      await untilSettled(page)
      await leave(page)
      await expect(question).toBeHidden()
    }
  }
  await open(page, 'NV001', ENTERPRISE)
  await page.getByTestId('method-61001').click()
  await cancel(() => sheet(page).getByTestId('change-lock').click())
  await sheet(page).getByTestId('sheet-head').getByRole('button').click()

  await page.getByTestId('addSignatureButton').click()
  await page.getByTestId('find-certificate').click()
  await page.getByTestId('account').fill('0123456789')
  // Here the question is about giving up the form. Cancelling it must keep the form open with the
  // account still filled in.
  await cancel(() => page.getByTestId('cancel').last().click())
  await expect(page.getByTestId('account')).toHaveValue('0123456789')

  // Drops the open form. Afterwards only the password is typed, as the user name is still known.
  await page.reload()
  await page.getByTestId('password').fill(PASSWORD)
  await page.getByTestId('login').click()
  await page.getByTestId('tab-setting').click()
  await page.getByTestId(DEFAULT).click()
  await cancel(() => page.getByRole('switch').first().click())
  // The fragment matches both change-status and change-default-status, so neither the lock nor the
  // default was touched by any of the questions.
  expect(await service.calls('change-')).toEqual([])
})
