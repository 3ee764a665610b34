/*
 * Playwright tests that drive the contract editor in a browser: writing a contract from a
 * template, editing a saved one, and recovering from refused, damaged or lost answers. They begin
 * signed in on a loaded list, go from step to step with `next`, and compare the screen with the
 * request bodies that the `service` fixture recorded. That fixture also scripts the answers, and
 * `service.next` has to be queued before the click that causes the call. Expected ids, page counts
 * and texts depend on the contracts and templates that the service holds.
 */
import type { Page } from '@playwright/test'
import { expect, MINE, option, rows, showList, signIn, test, text, type Service } from './app'
import { protectedPdf } from '../sandbox/protectedPdf'

/** The editor keeps the steps that the user has been through. */
const shown = (page: Page, id: string | RegExp) => page.getByTestId(id).filter({ visible: true })
/**
 * An earlier step keeps a `step-next` of its own in the page, and a Playwright click that matches
 * several elements is an error, so the hidden ones are filtered out first.
 */
const next = (page: Page) => shown(page, 'step-next').click()
const type = (page: Page, field: string, value: string) => page.getByTestId(`input-${field}`).fill(value)
const computed = (page: Page, field: string) => page.getByTestId(`field-${field}`)

/**
 * `picker` is the prefix of the test ids, so the template and the flow are chosen by the same
 * three moves. The first match is taken, so `name` must be specific enough to put the wanted item
 * on top; it may be written without accents, like `hai ben`.
 */
const choose = async (page: Page, name: string, picker: string) => {
  await page.getByTestId(`${picker}-search`).fill(name)
  await page.getByRole('menuitem').first().click()
  await page.getByTestId(`${picker}-save`).click()
}

const openTemplate = async (page: Page, name: string) => {
  await showList(page, MINE)
  await page.getByTestId('create-contract-fab').click()
  await choose(page, name, 'template')
  await expect(page.getByTestId('contract-name')).toBeVisible()
}

const chooseFlow = async (page: Page, name = 'hai ben') => {
  await page.getByTestId('choose-flow').click()
  await choose(page, name, 'flow')
}

/** What the service was sent when the contract was saved. */
// eslint-disable-next-line @typescript-eslint/no-explicit-any
const saved = async (service: Service, path = '/api/contract'): Promise<any> => {
  // `service.calls` is also given mere parts of a path, such as `dc-enterprise`, so the end of the
  // path and the method are checked here to keep other requests out of the count.
  const calls = (await service.calls(path)).filter((call) => call.path.endsWith(path) && call.method === 'POST')
  // Exactly one save is a claim of its own: a double tap or a repeated save that sent a second
  // POST would fail here.
  expect(calls).toHaveLength(1)
  return calls[0].body
}

test.beforeEach(async ({ page }) => {
  await page.goto('/')
  await signIn(page, 'contract')
  await expect(rows(page).first()).toBeVisible()
})

test('a template that comes late opens over nothing else that was begun', async ({ page, service }) => {
  // The held answer keeps the template loading until `release`. Polling for the call first makes
  // sure that a request is really waiting when the busy sign is looked for.
  await service.next({ path: 'dc-enterprise', held: true })
  await showList(page, MINE)
  await page.getByTestId('create-contract-fab').click()
  await choose(page, 'mua ban', 'template')
  await expect.poll(() => service.calls('dc-enterprise')).toHaveLength(1)
  await expect(page.getByTestId('busy')).toBeVisible()
  await service.release()
  await expect(page.getByTestId('contract-name')).toBeVisible()
})

test('a contract is written from a template: its sums follow each keystroke and go into the contract as shown', async ({
  page,
  service,
}) => {
  await openTemplate(page, 'mua ban')
  await page.getByTestId('shares').scrollIntoViewIfNeeded()
  await next(page)
  await expect(page.getByTestId('information').getByRole('alert')).toBeInViewport()
  await page.getByTestId('contract-name').fill('  Mua bàn ghế ')
  await chooseFlow(page)
  await expect(page.getByTestId('party')).toHaveCount(2)
  await next(page)

  const price = page.getByTestId('input-DON_GIA')
  await type(page, 'SO_LUONG', '1,5')
  await price.fill('3')
  // The zeros are typed at the end, key by key. The focused field writes its value with a decimal
  // point, so `1.500` is still one and a half, and 1.5 × 3 gives the `4,5` shown with a decimal
  // comma. Read as fifteen hundred, it would give `4.500` instead.
  await page.getByTestId('input-SO_LUONG').press('End')
  await page.keyboard.type('00')
  await expect(page.getByTestId('input-SO_LUONG')).toHaveValue('1.500')
  await expect(computed(page, 'TIEN_HANG')).toContainText('4,5')
  await type(page, 'SO_LUONG', '12')
  await price.fill('1234567')
  await expect(computed(page, 'TIEN_HANG')).toContainText('14.814.804')
  // The point goes in by itself, so the field passes through the unfinished `1234567.` before the
  // 5 completes it. The sum then rises from 12 × 1234567 = 14814804 to 12 × 1234567.5 = 14814810.
  await price.press('End')
  await price.press('.')
  await price.press('5')
  await expect(computed(page, 'TIEN_HANG')).toContainText('14.814.810')
  // The words spell 16296291, which is 14814810 with 10 percent added, so a change of price has to
  // reach this text as well as the sum.
  await expect(computed(page, 'BANG_CHU')).toContainText(
    'Mười sáu triệu hai trăm chín mươi sáu nghìn hai trăm chín mươi mốt đồng',
  )
  // As on a phone, the tap leaves the keyboard where it is.
  await shown(page, 'step-next').evaluate((button: HTMLElement) => button.click())
  await expect(page.getByTestId('field-NGAY_GIAO').getByRole('alert')).toBeInViewport()
  await expect(page.getByTestId('field-THANH_TOAN').getByRole('alert')).toBeVisible()
  const day = page.getByTestId('input-NGAY_GIAO')
  const chooseDay = async () => {
    await day.click()
    await page.getByTestId('date-dialog').getByText('28', { exact: true }).click()
  }
  await chooseDay()
  // The one that clears the field stands beside it.
  await expect(day.getByRole('button')).toHaveCount(0)
  await page.getByTestId('field-NGAY_GIAO').getByRole('button', { name: 'Xoá nội dung' }).click()
  await expect(day).toContainText('dd/mm/yyyy')
  await chooseDay()
  await type(page, 'DIA_DIEM', 'Kho Hà Nội')
  await page.getByTestId('input-NGANH').click()
  await page.getByTestId('select-option').filter({ hasText: 'Nội thất' }).click()
  await expect(page.getByTestId('input-BAO_HANH')).toHaveValue('24 tháng')
  await page.getByRole('checkbox', { name: 'Lắp đặt' }).click()
  await page.getByRole('radio', { name: 'Tiền mặt' }).click()
  // With the price focused, its plain form `1234567.5` is back, and the DOM `click` that follows
  // does not move the focus. The step is left while the field is still being edited, and its value
  // must get into the contract all the same.
  await price.focus()
  await expect(price).toHaveValue('1234567.5')
  await shown(page, 'step-next').evaluate((button: HTMLElement) => button.click())

  await expect(page.getByTestId('page-count')).toHaveText('/02')
  await page.getByTestId('page-field').fill('2')
  await page.getByTestId('page-field').press('Enter')
  await expect(page.getByTestId('planned-signature')).toHaveText(['Tạ Hữu Phước', 'Công ty Cổ phần Xây dựng Đại Việt'])
  await shown(page, 'step-next').dblclick()
  await expect(page.getByTestId('toast-success')).toBeVisible()
  await expect(rows(page).first()).toContainText('Mua bàn ghế')

  const body = await saved(service)
  expect(body).toMatchObject({ name: 'Mua bàn ghế', enterpriseSign: [{ order: 1 }, { order: 2, isSignNoLogin: true }] })
  // The fields merged into the printed file must equal those saved, or the document would say
  // something other than its data. The values under `GIA` are raw numbers, not formatted texts: 12
  // × 1234567.5 is 14814810, and 10 percent more makes 16296291.
  const [{ body: printed }] = (await service.calls('merge-data-to-file')) as { body: { list: unknown } }[]
  expect(printed.list).toEqual(body.fields)
  const goods = body.fields.find((it: { fieldConfig: { code: string } }) => it.fieldConfig.code === 'GIA').children
  expect(goods.map((it: { value: unknown }) => it.value).slice(0, 5)).toEqual([12, 1234567.5, 14814810, 10, 16296291])
})

const edit = async (page: Page, id: string) => {
  await showList(page, MINE)
  await page.getByTestId(`contract-${id}`).click()
  await page.getByRole('button', { name: 'Chỉnh sửa hợp đồng' }).click()
  await expect(page.getByTestId('parties')).toBeVisible()
}
const openSection = (page: Page, id: string) => page.getByTestId(id).getByRole('button').first().click()

test('a partner of a negotiated contract is replaced, and the new one goes out, in the text as well', async ({
  page,
  service,
}) => {
  await edit(page, '226')
  await openSection(page, 'information')
  await page.getByTestId('contract-name').fill('Mua gạo đợt hai')
  await openSection(page, 'parties')
  await page.getByTestId('party-menu').click()
  await text(page, 'listContract.changeTheSigningSubject').click()
  await page.getByTestId('find-holder').fill('Đồng Xanh')
  await page.getByTestId('person').click()
  await page.getByTestId('confirm-holder').click()
  await next(page)
  // This field has to follow the change of partner, while the price entered earlier must survive
  // it. The price is not focused here and so reads `1.234,5`, grouped and with a decimal comma.
  await expect(page.getByTestId('input-MUA_TEN')).toContainText('Đồng Xanh')
  await expect(page.getByTestId('input-DON_GIA')).toHaveValue('1.234,5')
  await page.getByRole('checkbox', { name: 'Lắp đặt' }).click()
  await next(page)
  await expect(page.getByTestId('page-count')).toBeVisible()
  await next(page)
  await expect(page.getByTestId('toast-success')).toBeVisible()

  const body = await saved(service, '/contract/form/update')
  // The first signer is skipped; the new partner must take the second place. Its `customerId` has
  // to be in `signatures` too, or the planned signature would belong to someone other than the
  // partner who signs.
  const [, partner] = body.enterpriseSign
  expect(partner).toMatchObject({ enterpriseId: '3005', order: 2 })
  expect(body.signatures[1].customerId).toBe(partner.customerId)
  expect(await service.calls('negotiate/continue')).toHaveLength(1)
  await page.getByTestId('back').last().click()
  await expect(page.getByTestId('contract-226')).toContainText('Mua gạo đợt hai')
})

test('a contract of two files gets attachments, links and readers, and says which attachment was not taken', async ({
  page,
  service,
}) => {
  await edit(page, '194')
  const attach = async (name: string) => {
    await page.getByTestId('attach').click()
    // The wait starts before the click that opens the chooser and is awaited after it; begun
    // later, it could miss the event.
    const chooser = page.waitForEvent('filechooser')
    await text(page, 'detailSigningMethod.documentUpload').click()
    await (await chooser).setFiles({ name, mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') })
  }
  await attach('Báo giá.pdf')
  await expect(page.getByTestId('attachment')).toHaveCount(1)
  await attach('Báo giá.pdf')
  await page.getByTestId('attachment-question').getByRole('button').last().click()
  await expect(page.getByTestId('attachment')).toHaveCount(1)

  const find = async (section: string, field: string, name: string) => {
    await openSection(page, section)
    await page.getByTestId(field).fill(name)
    await page.getByTestId('found').filter({ hasText: name }).first().click()
    await expect(page.getByTestId(field)).toHaveValue('')
  }
  await find('linked', 'find-link', 'HĐ-0161/2026')
  await find('forwards', 'find-target', 'Phòng Kinh doanh')
  await find('shares', 'find-partner', 'Sao Mai')
  // A damaged copy would replace the contract's own file.
  await service.next({ path: 'contract-by-path', raw: '%PDF-1.4 damaged' })
  await next(page)
  // The damaged answer was queued for one call, so the retry fetches the file anew and gets the
  // real one with its 12 pages.
  await page.getByTestId('retry').click()
  await expect(page.getByTestId('page-count')).toHaveText('/12')
  await page.getByTestId('main-files').click()
  await page.getByRole('menuitem', { name: 'Phụ lục.pdf' }).click()
  await expect(page.getByTestId('page-count')).toHaveText('/01')
  // Refusing the attachment must not stop the contract: the save still goes out, the toast names
  // the file, and `newUploadContractAttachments` is empty.
  await service.next({ path: 'contractAttachment', code: '0x00500', message: 'Lỗi' })
  await next(page)
  await expect(page.getByTestId('toast-error')).toContainText('Báo giá.pdf')

  const body = await saved(service, '/contract/file/update')
  expect(body).toMatchObject({
    newUploadContractAttachments: [],
    lstReferenceContractId: [161],
    contractShares: [{ receiveId: 21, receiveType: 'DEPARTMENT' }],
    contractSharePartners: [{ enterpriseId: '3004', permission: 'FILE' }],
    signPositions: [{ pageNumber: 12 }, { pageNumber: 12 }],
  })
  const [{ body: files }] = (await service.calls('contract/upload/files')) as { body: { file: unknown[] } }[]
  expect(files.file).toHaveLength(2)
})

test('a protected file of a contract asks for its password until it opens', async ({ page }) => {
  await edit(page, '194')
  // From here on each fetch of the contract's file gets the locked PDF, retries included, whereas
  // `service.next` would script a single answer. It must be in place before `next`, which loads
  // the file.
  await page.route('**/file/view/contract-by-path', (route) => route.fulfill({ body: protectedPdf('mat khau') }))
  await next(page)
  for (let i = 0; i < 2; i++) {
    await page.getByTestId('file-password-cancel').click()
    await page.getByTestId('retry').click()
  }
  const open = async () => {
    await page.getByTestId('file-password-field').fill('mat khau')
    await page.getByTestId('file-password-confirm').click()
  }
  await open()
  await expect(page.getByTestId('page-count')).toHaveText('/01')
  await page.getByTestId('full-screen').last().click()
  await page.getByTestId('file-password-cancel').click()
  await page.getByTestId('retry').click()
  await open()
  await expect(page.getByTestId('page-counter').last()).toHaveText('1/1')
})

test('a code that is taken is put right, a used up package is asked about, and a double tap makes one contract', async ({
  page,
  service,
}) => {
  await openTemplate(page, 'thue van phong')
  await page.getByTestId('contract-code').fill('HĐ-0194/2026')
  await page.getByTestId('contract-name').fill('Thuê văn phòng')
  await chooseFlow(page)
  await next(page)
  await type(page, 'NOI_DUNG', 'Thuê tầng 5')
  await next(page)
  await expect(page.getByTestId('page-count')).toBeVisible()
  await next(page)
  await page.getByRole('button', { name: 'Đồng ý' }).click()
  await page.getByTestId('code-taken').getByRole('button').click()
  await expect(page.getByTestId('contract-code')).toBeFocused()
  await page.keyboard.press('End')
  await page.keyboard.type('B')
  await next(page)
  await expect(shown(page, 'input-NOI_DUNG')).toHaveValue('Thuê tầng 5')
  await next(page)
  await expect(page.getByTestId('page-count')).toBeVisible()

  const packages = { isBuy10MB: true, isBuy1MB: true, isQuantity10MB: true, isExpire10MB: true }
  await service.next({ path: 'check-resources-contract', data: packages })
  await next(page)
  await page.getByTestId('large-package').getByRole('button').last().dblclick()
  await expect(rows(page).first()).toContainText('HĐ-0194/2026B')
  // Two calls are right: one with the taken code and one with the new code. The double click on
  // the package question must not add a third.
  expect((await service.calls()).filter((call) => call.path.endsWith('/api/contract'))).toHaveLength(2)
})

test('a contract whose save got no answer is found in the list before it is saved twice', async ({ page, service }) => {
  const name = 'Thuê kho bãi'
  await openTemplate(page, 'thue van phong')
  await page.getByTestId('contract-code').fill('TK-01')
  await page.getByTestId('contract-name').fill(name)
  await page.getByTestId('negotiate').click()
  await option(page, 'Có').click()
  await chooseFlow(page)
  await next(page)
  await type(page, 'NOI_DUNG', 'Thuê kho')
  await next(page)
  await expect(page.getByTestId('page-count')).toBeVisible()
  // The save reaches the service and is recorded, but its answer is lost, so the editor cannot
  // tell from it whether the contract exists.
  await service.next({ path: '/api/contract', body: { name }, drop: 0.5 })
  await next(page)
  await expect(page.getByText('Hợp đồng chưa được chuyển sang thương thảo.')).toBeVisible()
  await page.getByRole('button', { name: 'Đồng ý' }).click()
  // Tapping again must find the contract in the list instead of sending it once more. The count in
  // `saved` comes at the end so that it covers this second tap too.
  await next(page)
  await expect(page.getByTestId('twin')).toContainText('TK-01')
  await expect(page.getByTestId('twin')).toContainText('đã được lưu, nhưng chưa chuyển sang thương thảo')
  await page.getByRole('button', { name: 'Về danh sách' }).click()
  await expect(rows(page).first()).toContainText(name)
  await saved(service)
})

test('what a user was writing when their session ended is gone for the next one', async ({ page, service }) => {
  await openTemplate(page, 'mua ban')
  await page.getByTestId('contract-name').fill('Hợp đồng riêng')
  await chooseFlow(page)
  await expect(page.getByTestId('party')).toHaveCount(2)
  await service.revoke('contract')
  await next(page)
  await page.getByTestId('global-dialog-close-button').click()
  await text(page, 'loginScreen.switchAccount').click()
  await page.getByTestId('username').fill('manager')
  await page.getByTestId('password').fill('Parvela@123')
  await page.getByTestId('login').click()
  await expect(rows(page).first()).toBeVisible()
  // The next user signs in without a page load in between, which is where leftovers would show;
  // the name and the parties must both be empty again.
  await openTemplate(page, 'thue van phong')
  await expect(page.getByTestId('contract-name')).toHaveValue('')
  await expect(page.getByTestId('party')).toHaveCount(0)
  await expect(shown(page, 'step-next')).toBeDisabled()
})
