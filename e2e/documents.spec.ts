/*
 * Opens contracts and their attachments from messages and checks the viewer: paging, full screen,
 * passwords, failed downloads and scanned pages. Before each test the page is signed in and
 * fetching ahead is switched off, so an answer queued with service.next meets the file the test
 * itself opens. The page counter is the main witness, because its text tells both that a file is
 * open and which page is showing. Viewers can lie on top of one another, so the helpers act on the
 * last match, the one on top.
 */
import type { Page } from '@playwright/test'
import {
  drag,
  expect,
  fetchNothingAhead,
  home,
  openByMessage,
  pressBack,
  signIn,
  test,
  text,
  untilSettled,
} from './app'
import { protectedPdf } from '../sandbox/protectedPdf'

const counter = (page: Page) => page.getByTestId('page-counter').last()
const back = (page: Page) => page.getByTestId('back').last().click()

/**
 * The position counts from zero and tells apart entries with the same name. Names match by part,
 * so the ending of a file may be left out.
 */
const chooseFile = async (page: Page, name: string, position = 0) => {
  await page.getByTestId('choose-file').last().click()
  await page.getByRole('menuitem', { name }).nth(position).click()
}

/**
 * The offsets are distances from the start of the drag. A negative y pushes the page up and brings
 * the next one; once pages are turned sideways, a negative x does so.
 */
const swipe = (page: Page, x: number, y: number) => drag(page, page.getByTestId('pdf').last(), x, y)

test.beforeEach(async ({ page, service }) => {
  // What a test chooses for the next file is meant for the one it opens.
  await fetchNothingAhead(service)
  await page.goto('/')
  await signIn(page, 'contract')
  await expect(home(page)).toBeVisible()
})

test('a contract is read page by page, keeps its place over the whole screen, and is fetched once', async ({
  page,
  service,
}) => {
  // Held so that the progress can be read while the file is still on its way.
  await service.next({ path: 'contract-by-path', held: true })
  await openByMessage(page, service, '143')
  // Two digits without a leading zero mean 10% to 99%, so neither an untouched nor a finished bar
  // passes.
  await expect(page.getByRole('progressbar')).toHaveText(/^[1-9]\d%$/)
  await service.release()
  await expect(counter(page)).toHaveText('1/12')
  await swipe(page, 0, -200)
  await expect(counter(page)).toHaveText('2/12')
  await page.getByTestId('turn-pages').click()
  await expect(counter(page)).toHaveText('2/12')

  await page.getByTestId('full-screen').click()
  // Two counters, because the full screen lies over the viewer it came from, and both must agree
  // on the page.
  await expect(page.getByTestId('page-counter')).toHaveText(['2/12', '2/12'])
  // A drag that began while the full screen is still moving in could miss the page.
  await untilSettled(page)
  await swipe(page, -150, 0)
  await expect(counter(page)).toHaveText('3/12')
  await back(page)
  // A list of one text also demands that one counter is left, so the full screen is gone and the
  // viewer below has taken over page 3.
  await expect(page.getByTestId('page-counter')).toHaveText(['3/12'])

  await chooseFile(page, 'Phụ lục kèm theo.pdf')
  await expect(counter(page)).toHaveText('1/1')
  // Counted after both files have been read. Opening the contract again must leave the number
  // unchanged, and it starts at page 1, not at the page last read.
  const fetched = (await service.calls('contract-by-path')).length
  await back(page)
  await openByMessage(page, service, '143')
  await expect(counter(page)).toHaveText('1/12')
  expect(await service.calls('contract-by-path')).toHaveLength(fetched)
})

test('a file that does not come, or is none, says so and comes at the next try', async ({ page, service }) => {
  // Covers a transfer that breaks off, an error status and content that is no readable PDF, the
  // last one beginning like a real one. Each meets one request, so the retry gets the proper file.
  const failures = [{ drop: 0.4 }, { status: 404 }, { raw: '' }, { raw: '%PDF-1.7 damaged' }]
  for (const [i, failure] of failures.entries()) {
    await service.next({ path: 'contract-by-path', ...failure })
    // Every round takes another contract, 144 to 147, since a file that was already fetched would
    // not be asked for again and the failure would stay unused.
    await openByMessage(page, service, String(144 + i))
    await expect(page.getByText('Không mở được tệp, vui lòng thử lại')).toBeVisible()
    await page.getByTestId('retry').click()
    await expect(counter(page)).toBeVisible()
    await back(page)
  }
})

test('a protected file opens with its password', async ({ page, service }) => {
  // The route stays in force for the whole test, so whichever contract is opened, the answer is
  // this one-page file.
  await page.route('**/file/view/contract-by-path', (route) => route.fulfill({ body: protectedPdf('mat khau') }))
  await openByMessage(page, service, '143')
  // The wrong password comes first, which shows that the field survives a refusal and takes
  // another try.
  for (const password of ['sai', 'mat khau']) {
    await page.getByTestId('file-password-field').fill(password)
    await page.getByTestId('file-password-confirm').click()
    if (password === 'sai') await expect(page.getByText('Mật khẩu không đúng')).toBeVisible()
  }
  await expect(counter(page)).toHaveText('1/1')
})

test('attachments are shown one by one, and saved when they cannot be', async ({ page, service }) => {
  await openByMessage(page, service, '149')
  await page.getByTestId('attachments').click()
  await page.getByText('Sơ đồ mặt bằng.png').click()
  await expect(page.getByTestId('picture').locator('img')).toHaveJSProperty('complete', true)

  // The viewer does not show this kind of file and offers it for saving, under the name it has in
  // the list.
  await chooseFile(page, 'Danh sách thiết bị.docx')
  const download = page.waitForEvent('download')
  await page.getByTestId('download').click()
  expect((await download).suggestedFilename()).toBe('Danh sách thiết bị.docx')

  // Must be queued before the file is chosen, as choosing starts the download. Position 1 picks
  // the second of the files with this name.
  await service.next({ path: 'download-file-upload', drop: 0.4 })
  await chooseFile(page, 'Báo giá.pdf', 1)
  await expect(text(page, 'viewFile.downloadFileFail')).toBeVisible()
  await page.getByTestId('retry').click()
  await expect(counter(page)).toHaveText('1/1')

  await chooseFile(page, 'Biên bản nghiệm thu')
  await page.getByTestId('full-screen').last().click()
  await expect(counter(page)).toHaveText('1/3')
  await swipe(page, 0, -200)
  await expect(counter(page)).toHaveText('2/3')
  // The first back closes the full screen and keeps page 2 in the viewer below; the second one
  // leaves the viewer for the contract.
  await pressBack(page)
  await expect(text(page, 'detailContract.attachments')).toBeHidden()
  await expect(counter(page)).toHaveText('2/3')
  await pressBack(page)
  await expect(page.getByTestId('attachments')).toBeVisible()
})

test('a draft shows who is to sign where', async ({ page, service }) => {
  const planned = page.getByTestId('planned-signature')
  await openByMessage(page, service, '192')
  await expect(counter(page)).toHaveText('1/3')
  // Looked at after the counter has appeared, otherwise zero would also be true of a file that is
  // not open yet. The names belong to the third page.
  await expect(planned).toHaveCount(0)
  await swipe(page, 0, -200)
  await expect(counter(page)).toHaveText('2/3')
  await swipe(page, 0, -200)
  await expect(planned).toHaveText(['Cao Thị Ngọc Ánh', 'Công ty TNHH Giải pháp Sao Mai'])
})

test('a message opens its contract at the first page, also over the files of another one', async ({
  page,
  service,
}) => {
  await openByMessage(page, service, '143')
  await expect(counter(page)).toHaveText('1/12')
  await page.getByTestId('full-screen').click()
  await expect(page.getByTestId('page-counter')).toHaveCount(2)
  await chooseFile(page, 'Phụ lục kèm theo.pdf')
  await expect(counter(page)).toHaveText('1/1')
  // The message arrives while two viewers are stacked. A single counter at 1/3 afterwards proves
  // that both were replaced and that the page of the earlier file was not carried over.
  await openByMessage(page, service, '141')
  await expect(page.getByTestId('page-counter')).toHaveText(['1/3'])
})

test('a scanned contract comes as pictures of its pages', async ({ page, service }) => {
  const scanned = { userId: '2001', contractId: '9004', route: 'DetailContractDigitization', title: 'Hợp đồng số hoá' }
  await service.push(scanned)
  await page.getByTestId('toast-notify').click()
  await expect(counter(page)).toBeVisible()
  await page.getByTestId('tab-1').click()
  // What the service refuses here is shown elsewhere all the same.
  await service.next({ path: 'check-convert-pdf-to-image', code: '0x1', message: 'Tệp đang được xử lý' })
  await page.getByTestId('file').click()
  await expect(page.getByText('Tệp đang được xử lý')).toBeVisible()
  await back(page)
  await page.getByTestId('tab-0').click()
  await expect(counter(page)).toBeVisible()

  await page.getByTestId('tab-1').click()
  // One picture fails, and the retry has to bring it without the contract being opened anew.
  await service.next({ path: 'view-image', status: 404 })
  await page.getByTestId('file').click()
  await page.getByTestId('retry').click()
  await expect(page.getByTestId('page-image-1').getByTestId('picture')).toBeVisible()
  // A number far too high must still lead to a page: 30 brings the third into view.
  await page.getByTestId('page-field').fill('30')
  await page.getByTestId('page-field').press('Enter')
  await expect(page.getByTestId('page-image-3').getByTestId('picture')).toBeInViewport()
})
