/*
 * Drives the customer screens in a browser: finding, deleting, reading, adding and editing
 * customers. Tests start with openCustomers, which signs in and walks to the list, and the helpers
 * below it take over from there. A special answer from the service is queued with service.next
 * before the click that asks for it, and an answer that is held stays open until service.release.
 * What the page sent is read back at the end through saved, so the tests check both what is shown
 * and what was stored.
 */
import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { customers, expect, home, nextStep, option, pressBack, type Service, signIn, test, text } from './app'

/**
 * Also passes when no busy element has been shown at all, so it proves that nothing is loading
 * now, not that something was loaded.
 */
const loaded = (page: Page) => expect(page.getByTestId('busy')).toHaveCount(0)
/**
 * The picture is read as the module loads, by a path relative to the working directory, so the run
 * has to start where src lies. Its name is what later steps look for among attachments and
 * pictures.
 */
const card = { name: 'CCCD.png', mimeType: 'image/png', buffer: readFileSync('src/asset/id_card.png') }

const openCustomers = async (page: Page, userName = 'contract') => {
  await page.goto('/')
  await signIn(page, userName)
  await expect(home(page)).toBeVisible()
  await page.getByTestId('tab-signInfo').click()
  await page.getByTestId('mainContract.customerMenu').click()
}

/**
 * The click is handed over as a function because it must not happen until the page is being
 * listened to. Awaiting the chooser before the click would wait for an event that nothing
 * triggers, and listening after it could miss the event.
 */
const upload = async (page: Page, button: () => Promise<void>, files = [card]) => {
  const chooser = page.waitForEvent('filechooser')
  await button()
  await (await chooser).setFiles(files)
}

/**
 * The name has to match a single row on the list as it is now: a Playwright click fails when its
 * locator finds several elements. Search first if the row may not be in view.
 */
const edit = async (page: Page, name: string) => {
  await customers(page).filter({ hasText: name }).getByTestId('customer-menu').click()
  await text(page, 'listCustomerMenu.editCustomer').click()
  await loaded(page)
}

/**
 * The way is glued onto the text key, so 'Manually' gives
 * listCustomerMenu.enterInformationManually. Both values must stay spelled exactly as the keys
 * are.
 */
const startAdding = async (page: Page, way: 'Manually' | 'UsingAl') => {
  await page.getByTestId('addCustomerButton').click()
  await text(page, `listCustomerMenu.enterInformation${way}`).click()
  await loaded(page)
}

/**
 * Gives the bodies in the order the calls were made, which lets a test tell a first attempt from a
 * later one. The cast checks nothing at run time.
 */
const saved = async (service: Service, path: string) =>
  (await service.calls(path)).map(({ body }) => body as Record<string, unknown>)

// Of 25 customers two are marked, one deletion is refused because of an unfinished contract, and
// the other goes through. That is why the total ends at 24 and not 23, while ten rows remain
// loaded.
test('customers are found and deleted, and a refusal says why', async ({ page }) => {
  await openCustomers(page)
  await expect(page.getByTestId('customer-total')).toContainText('(10/25)')
  await page.getByTestId('search-customer').fill('001090012026')
  await expect(customers(page)).toHaveCount(1)
  await page.getByTestId('search-customer').fill('')
  await expect(customers(page)).toHaveCount(10)

  await page.getByTestId('filter-customers').click()
  await option(page, 'Hộ kinh doanh').click()
  await expect(customers(page)).toHaveCount(2)
  // The filter is set back to everything, since the two customers marked next need not be among
  // the two rows it left.
  await page.getByTestId('filter-customers').click()
  await option(page, 'Tất cả').click()

  for (const name of ['Cao Minh Triết', 'Đỗ Khánh Vy']) await page.getByRole('checkbox', { name }).click()
  await expect(page.getByTestId('marked')).toContainText('(2)')
  await page.getByTestId('delete-marked').click()
  await page.getByTestId('confirm-dialog').getByText('Xác nhận').last().click()
  const results = page.getByTestId('deletion-results')
  await expect(results).toContainText('Khách hàng đang có hợp đồng chưa hoàn thành')
  await results.getByText('Đóng').click()
  await expect(page.getByTestId('customer-total')).toContainText('(10/24)')
})

test('a customer is read with papers and pictures, which are shown large and saved', async ({ page, service }) => {
  await openCustomers(page)
  await customers(page).filter({ hasText: 'Cao Minh Triết' }).click()
  await expect(page.getByTestId('listCustomerMenu.customerInformation')).toContainText('14/10/1964')
  const files = page.getByTestId('customer-attachments')
  await files.getByRole('button').first().click()
  await files.getByTestId('customer-file').first().click()
  await expect(page.getByTestId('page-count')).toHaveText('/03')
  await page.getByTestId('page-field').fill('2')
  // Leaving the field is what makes the typed number count: 2 comes back as 02, in the same two
  // digits as the page count.
  await page.getByTestId('page-field').blur()
  await expect(page.getByTestId('page-field')).toHaveValue('02')
  await page.getByTestId('choose-file').click()
  await page.getByRole('menuitem', { name: 'Phụ lục 11.pdf' }).click()
  await expect(page.getByTestId('page-count')).toHaveText('/01')
  const download = page.waitForEvent('download')
  await page.getByTestId('download').last().click()
  expect((await download).suggestedFilename()).toBe('Phụ lục 11.pdf')
  await pressBack(page)

  const pictures = page.getByTestId('customer-pictures')
  // Queued before the section is opened, because opening it is what asks for the pictures. The
  // damaged answer meets the first picture, and the others arrive as usual.
  await service.next({ path: 'image-by-path', raw: 'damaged' })
  await pictures.getByRole('button').first().click()
  // The last picture is awaited first, so that the disabled button of the first is not looked at
  // before any picture has come.
  await expect(pictures.getByTestId('download').last()).toBeEnabled()
  await expect(pictures.getByTestId('download').first()).toBeDisabled()
  await pictures.getByTestId('customer-picture').last().click()
  await expect(page.getByTestId('picture').locator('img')).toHaveJSProperty('complete', true)
})

test('a person is added by hand, with a picture, a file and a group', async ({ page, service }) => {
  await openCustomers(page)
  await startAdding(page, 'Manually')
  // Trying to go on with an empty form brings one alert for each field filled in below: name,
  // paper number, place of issue and date of issue.
  await nextStep(page)
  await expect(page.getByRole('alert')).toHaveCount(4)
  await page.getByTestId('name').fill('Nguyễn Văn An')
  await page.getByTestId('certificateNo').fill('001200300400')
  await page.getByTestId('issuedAt').fill('Cục Cảnh sát')
  await page.getByTestId('issuedDate').click()
  // With a calendar that opens on the current month, going back one makes the 15th a past day
  // whatever the date of the run.
  await page.getByTestId('month-back').click()
  await page.getByTestId('day-15').click()
  // The first press leaves the finished step, the second is refused by the empty contact step. Its
  // three alerts stand for phone, address and province.
  await nextStep(page)
  await nextStep(page)
  await expect(page.getByRole('alert')).toHaveCount(3)
  await page.getByTestId('phone').fill('0912345678')
  await page.getByTestId('address').fill('Số 1 Hoa Sữa')
  await page.getByTestId('province').click()
  // Typed without accents on purpose: the search has to find the accented name all the same.
  await page.getByTestId('select-search').fill('da nang')
  await option(page, 'Đà Nẵng').click()
  await nextStep(page)
  await upload(page, () => page.getByTestId('picture-4003').getByTestId('upload').click())
  await expect(page.getByTestId('view-picture')).toBeVisible()
  await upload(page, () => text(page, 'addCustomer.uploadFile').click())
  await expect(page.getByTestId('attachments')).toContainText('CCCD.png')
  await nextStep(page)
  await page.getByTestId('multi-select').click()
  await page.getByTestId('multi-select-option').filter({ hasText: 'Đại lý miền Nam' }).click()
  await nextStep(page)

  await expect(page.getByTestId('toast-success')).toContainText('Thêm khách hàng thành công')
  await customers(page).filter({ hasText: 'Nguyễn Văn An' }).click()
  // A section shows its content after its first button is pressed, so each one is opened before it
  // is read. Contact, file, picture and group come from different steps of the form, and together
  // they show that no step was lost.
  for (const [section, content] of [
    ['listCustomerMenu.contact', 'Đà Nẵng'],
    ['customer-attachments', 'CCCD.png'],
    ['customer-pictures', 'CCCD.png'],
    ['customer-groups', 'Đại lý miền Nam'],
  ]) {
    await page.getByTestId(section).getByRole('button').first().click()
    await expect(page.getByTestId(section)).toContainText(content)
  }
  // The sex was left alone and is sent as an empty text, while the province and the group are sent
  // as numbers and not as the names that were picked. toMatchObject ignores the other fields of
  // the body.
  const [body] = await saved(service, '/customer/add')
  expect(body).toMatchObject({ sex: '', cityId: 103, groupCustomerIds: [3] })
})

test('a customer is read from photographs of a card, also at a second try', async ({ page, service }) => {
  await openCustomers(page)
  await startAdding(page, 'UsingAl')
  for (const kind of ['4003', '4004'])
    await upload(page, () => page.getByTestId(`picture-${kind}`).getByTestId('upload').click())
  await expect(page.getByTestId('view-picture')).toHaveCount(2)

  // Held so that the recognition is still running when it is cancelled. The answer is released
  // afterwards, and coming late it must not bring the recognising view back.
  await service.next({ path: 'gen-file-customer', held: true })
  await page.getByTestId('recognise').click()
  await page.getByTestId('cancel-recognition').click()
  await service.release()
  await expect(page.getByTestId('recognising')).toBeHidden()
  // Meets the second attempt alone. The third finds nothing queued, gets the ordinary answer and
  // fills in the form.
  await service.next({ path: 'gen-file-customer', code: '1', message: 'Ảnh quá mờ' })
  await page.getByTestId('recognise').click()
  await expect(page.getByTestId('toast-error')).toContainText('Ảnh quá mờ')
  await page.getByTestId('recognise').click()
  await expect(page.getByTestId('name')).toHaveValue('Kiều Anh Thư')
  await expect(page.getByTestId('sex')).toContainText('Nữ')
  await nextStep(page)
  await page.getByTestId('phone').fill('0912345678')
  await nextStep(page)
  // Both photographs taken for the recognition must turn up in the picture step without being
  // uploaded again.
  await expect(page.getByTestId('view-picture')).toHaveCount(2)
})

test('an enterprise that is saved before its pictures have arrived keeps them', async ({ page, service }) => {
  await openCustomers(page)
  await page.getByTestId('search-customer').fill('0312345776')
  await expect(customers(page)).toHaveCount(1)
  // Two answers are queued for two pictures: one stays open and the other fails with status 500.
  // At the time of saving the form therefore has neither of them.
  await service.next({ path: 'image-by-path', held: true })
  await service.next({ path: 'image-by-path', status: 500 })
  await edit(page, 'Gốm sứ Thanh Hà')
  await page.getByTestId('position').fill('Chủ tịch')
  for (let step = 1; step <= 4; step++) await nextStep(page)
  await expect(page.getByTestId('toast-success')).toContainText('Cập nhật khách hàng thành công')
  // Released after the success message, which proves that saving did not wait for the picture.
  await service.release()

  const [body] = await saved(service, '/customer/edit')
  expect(body).toMatchObject({ position: 'Chủ tịch', adminUser: 'khachhang16', customerId: 'KHTK516' })
  // Both pictures have to be in the body although neither had loaded. Sending just those that had
  // arrived would have left the customer with none.
  expect(body.attachmentImages).toHaveLength(2)
  await page.getByTestId('search-customer').fill('0312345776')
  await expect(customers(page)).toHaveCount(1)
  await customers(page).click()
  await page.getByTestId('customer-pictures').getByRole('button').first().click()
  await expect(page.getByTestId('customer-picture')).toHaveCount(2)
})

test('who may only add customers finds the new one, whatever the service had to say before', async ({
  page,
  service,
}) => {
  await openCustomers(page, 'sales')
  await expect(text(page, 'listContract.noRecordsFound')).toBeVisible()
  await startAdding(page, 'UsingAl')
  for (const kind of ['4003', '4004'])
    await upload(page, () => page.getByTestId(`picture-${kind}`).getByTestId('upload').click())
  await page.getByTestId('recognise').click()
  await expect(page.getByTestId('name')).toHaveValue('Kiều Anh Thư')
  // This number already belongs to a customer, the one the first test searches for, so saving is
  // refused as a duplicate later on.
  await page.getByTestId('certificateNo').fill('001090012026')
  await nextStep(page)
  await page.getByTestId('phone').fill('0991234567')
  await page.getByTestId('email').fill('thu@vidu.example')
  await page.getByRole('checkbox').click()
  await nextStep(page)
  await nextStep(page)

  await page.getByTestId('duplicate-paper').getByText('Thay đổi').click()
  await expect(page.getByTestId('certificateNo')).toBeFocused()
  await page.getByTestId('certificateNo').fill('001194012345')
  await page.getByTestId('certificateNo').blur()
  // Three presses, as many as before the refusal, because the correction led back to the first
  // step.
  for (let step = 2; step <= 4; step++) await nextStep(page)
  const alert = page.getByRole('alertdialog')
  await expect(alert).toContainText('Không gửi được SMS')
  await alert.getByRole('button').click()
  await expect(customers(page)).toHaveText([/Kiều Anh Thư/])
  // One body per attempt: the duplicate number and the failed SMS both went out with the box
  // ticked, and after the alert is dismissed the third is sent without asking for an SMS.
  expect((await saved(service, '/customer/add')).map((it) => it.isSmsSend)).toEqual([true, true, false])
})
