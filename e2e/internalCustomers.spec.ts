/*
 * Covers the customer list of a member of staff: adding an enterprise, editing two people over a
 * slow connection, reading one in a sheet, filtering, and deleting. `openCustomers` signs in and
 * waits for ten rows, and the other helpers fill in the steps of the form or hand files to the
 * browser's chooser. Held answers let a test decide when a late response arrives, and the request
 * bodies recorded by the service show what was really saved.
 */
import { readFileSync } from 'node:fs'
import type { Locator, Page } from '@playwright/test'
import { customers, expect, nextStep, option, pressBack, type Service, signIn, test, text } from './app'

const customer = (page: Page, name: string) => customers(page).filter({ hasText: name })
const fill = async (page: Page, fields: Record<string, string>) => {
  for (const [field, value] of Object.entries(fields)) await page.getByTestId(field).fill(value)
}
/**
 * With a size the content is that many zero bytes, which serves for testing the limit. Without one
 * it is a real picture, read by a path relative to the directory the tests are run from.
 */
const file = (name: string, size?: number) => ({
  name,
  mimeType: name.endsWith('pdf') ? 'application/pdf' : 'image/png',
  buffer: size ? Buffer.alloc(size) : readFileSync('src/asset/id_card.png'),
})
const upload = async (page: Page, button: Locator, files: ReturnType<typeof file>[]) => {
  // The wait begins before the click and is awaited after it. Awaiting it here would block for
  // ever, and starting it after the click could miss the event.
  const chooser = page.waitForEvent('filechooser')
  await button.click()
  await (await chooser).setFiles(files)
}
const addFile = (page: Page) => text(page, 'addCustomer.uploadFile')
const picture = (page: Page, kind: string) => page.getByTestId(`picture-${kind}`).getByTestId('upload')
const closeNotice = async (page: Page, message: string) => {
  await expect(page.getByTestId('alert-modal')).toContainText(message)
  await page.getByTestId('alert-modal').getByRole('button').last().click()
}
const saved = async (service: Service, path: string) =>
  (await service.calls(path)).map(({ body }) => body as Record<string, unknown>)

const openCustomers = async (page: Page, userName = 'NV001') => {
  await page.goto('/')
  await signIn(page, userName)
  await page.getByTestId('tab-setting').click()
  await page.getByTestId('mainContract.customerMenu').click()
  await expect(customers(page)).toHaveCount(10)
}

const edit = async (page: Page, name: string) => {
  await customer(page, name).getByTestId('customer-menu').click()
  await text(page, 'listCustomerMenu.editCustomer').click()
}

/**
 * Goes back a month first, so that the 15th lies in the past on whatever day the test runs, given
 * a calendar that opens on the current month.
 */
const chooseDay = async (page: Page) => {
  await page.getByTestId('issuedDate').click()
  await page.getByTestId('month-back').click()
  await page.getByTestId('day-15').click()
}

const fillInContact = async (page: Page) => {
  await fill(page, {
    phone: '0912345678',
    email: 'lienhe@vidu.example',
    address: 'Số 1 Hoa Sữa',
    bankName: 'Ngân hàng Mới',
  })
  await page.getByTestId('province').click()
  // Typed without accents on purpose: the search must still find "Đà Nẵng".
  await page.getByTestId('select-search').fill('da nang')
  await option(page, 'Đà Nẵng').click()
  await page.getByTestId('ward').click()
  await option(page, 'Bình Minh').click()
}

test('an enterprise is added, once its tax code and its paper are its own', async ({ page, service }) => {
  await openCustomers(page)
  await page.getByTestId('addCustomerButton').click()
  await page.getByTestId('customerType').click()
  await option(page, 'Doanh nghiệp').click()
  // This tax code is already taken, which brings the alert. Replacing it with another has to clear
  // the alert before the form goes on.
  await fill(page, {
    name: 'Công ty Hạt Gạo',
    taxCode: '0301234562',
    certificateNo: '001090012026',
    issuedAt: 'Hà Nội',
  })
  await expect(page.getByRole('alert')).toContainText('đã tồn tại')
  await fill(page, { taxCode: '0100109106', representative: 'Lúa Thị Mạ', position: 'Giám đốc' })
  await expect(page.getByRole('alert')).toHaveCount(0)
  await chooseDay(page)
  await nextStep(page)
  // The first step leads to the contact details and the second tries to leave them empty, which
  // must give exactly four alerts.
  await nextStep(page)
  await expect(page.getByRole('alert')).toHaveCount(4)
  await fillInContact(page)
  await nextStep(page)
  // An enterprise is not asked for this picture; the person edited in the next test is.
  await expect(page.getByTestId('picture-4003')).toHaveCount(0)
  // The limit is inclusive: 10,240,001 bytes are refused, and one byte fewer is accepted.
  await upload(page, addFile(page), [file('a.pdf', 10_240_001)])
  await closeNotice(page, 'vượt quá giới hạn')
  await upload(page, addFile(page), [file('a.pdf', 10_240_000)])
  await expect(page.getByTestId('attachments')).toContainText('a.pdf')

  await nextStep(page)
  // The paper's number turns out to be taken only at the last step. Choosing to change it leads
  // back to the field itself, with the focus in it.
  await page.getByTestId('duplicate-paper').getByText('Thay đổi').click()
  await expect(page.getByTestId('certificateNo')).toBeFocused()
  await page.getByTestId('certificateNo').fill('0100109106')
  // Leaves the field explicitly, as filling it does not move the focus away.
  await page.getByTestId('certificateNo').blur()
  await nextStep(page)
  await nextStep(page)
  // The attached file must have survived the way back and forth through the steps.
  await expect(page.getByTestId('attachments')).toContainText('a.pdf')
  await service.next({ path: '/customer/add', drop: 0.1 })
  await nextStep(page)
  await expect(page.getByTestId('toast-success')).toContainText('Thêm khách hàng thành công')
  await expect(customer(page, 'Công ty Hạt Gạo')).toHaveCount(1)
})

test('nothing of one customer gets into another on a slow line, and pictures outlive a new phone number', async ({
  page,
  service,
}) => {
  await openCustomers(page)
  // Holds the pictures of the first customer until the form of the second is open. If they then
  // landed in that form, the empty `attachmentImages` expected below would fail.
  await service.next({ path: 'image-by-path', times: 2, held: true })
  await edit(page, 'An Hải Yến')
  await expect(page.getByTestId('name')).toHaveValue('An Hải Yến')
  await pressBack(page)
  await page.getByTestId('leave-form').getByText('Đồng ý').click()
  await edit(page, 'Châu Mỹ Linh')
  await expect(page.getByTestId('name')).toHaveValue('Châu Mỹ Linh')
  await service.release()
  await nextStep(page)
  await nextStep(page)
  await expect(page.getByTestId('picture-4003')).toBeVisible()
  await nextStep(page)
  await expect(page.getByTestId('toast-success')).toContainText('Cập nhật khách hàng thành công')

  // One picture is still held while the phone number is changed and the portrait is uploaded. The
  // saved body must contain all three files nevertheless.
  await service.next({ path: 'image-by-path', held: true })
  await edit(page, 'An Hải Yến')
  await nextStep(page)
  await page.getByTestId('phone').fill('0900000001')
  await nextStep(page)
  await upload(page, picture(page, '4005'), [file('Chân dung.png')])
  await service.next({ path: '/customer/edit', held: true })
  // A second tap, and the back key at the very moment of the press: the form waits for the answer.
  await page.getByTestId('next-step').evaluate((button: HTMLElement) => {
    button.click()
    button.click()
    window.dispatchEvent(new Event('parvela:back'))
  })
  // One request belongs to the first edit and one to this one; a third would mean that the second
  // tap had been sent.
  await expect.poll(() => saved(service, '/customer/edit')).toHaveLength(2)
  await expect(page.getByTestId('leave-form')).toHaveCount(0)
  await service.release()
  await expect(customers(page)).toHaveCount(10)
  const [linh, yen] = await saved(service, '/customer/edit')
  expect(linh).toMatchObject({ name: 'Châu Mỹ Linh', adminUser: 'khachhang3', attachmentImages: [] })
  // Only the start of the birthday is compared, which leaves its time part open.
  expect(yen).toMatchObject({
    phone: '0900000001',
    adminUser: 'khachhang1',
    birthday: expect.stringMatching(/^1962-05-07/),
  })
  // Sorted, because the order in which the pictures arrive is of no concern here.
  expect((yen.attachmentImages as { fileName: string }[]).map((it) => it.fileName).sort()).toEqual([
    'Chân dung.png',
    'Mặt sau.png',
    'Mặt trước.png',
  ])
})

test('a customer is read in a sheet that closes in every way, and several are deleted as far as they can be', async ({
  page,
}) => {
  await openCustomers(page)
  const sheet = page.getByTestId('customer-sheet')
  await customer(page, 'Bạch Quốc Cường').click()
  await expect(sheet).toContainText('14/10/1964')
  await sheet.getByTestId('customer-attachments').getByRole('button').first().click()
  await sheet.getByTestId('customer-file').first().click()
  await expect(page.getByTestId('file-sheet').getByTestId('page-count')).toHaveText('/03')
  // Each press of the back key closes only the topmost layer: the file, later the picture, and at
  // last the sheet itself.
  await pressBack(page)
  await sheet.getByTestId('customer-pictures').getByRole('button').first().click()
  await sheet.getByTestId('customer-picture').first().click()
  await expect(page.getByTestId('picture')).toBeVisible()
  await pressBack(page)
  await expect(sheet).toContainText('14/10/1964')
  await pressBack(page)
  await expect(sheet).toBeHidden()

  await page.getByTestId('filter-customers').click()
  for (const kind of ['Doanh nghiệp', 'Hộ kinh doanh']) await page.getByTestId('kinds-sheet').getByText(kind).click()
  await page.getByTestId('apply-kinds').click()
  await expect(page.getByTestId('customer-total')).toContainText('(10/10)')
  // Marks the named customers in addition to those already marked, then deletes whatever is
  // marked.
  const remove = async (...names: string[]) => {
    for (const name of names) await customer(page, name).getByRole('checkbox').click()
    await page.getByTestId('delete-marked').click()
    await page.getByTestId('confirm-dialog').getByText('Xác nhận').last().click()
  }
  const reason = 'Khách hàng đang có hợp đồng chưa hoàn thành'
  // A single customer who cannot be deleted gives a notice with the reason, not a list of results.
  await remove('Quán Cơm Nhà')
  await closeNotice(page, reason)
  // The customer refused before is still marked, so two are sent now. That is why a reason and a
  // success both appear although one name is given.
  await remove('Thuỷ sản Hòn Mê')
  await expect(page.getByTestId('deletion-results')).toContainText(reason)
  await expect(page.getByTestId('toast-success').first()).toContainText('Xoá')
})
