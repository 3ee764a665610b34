import type { Page } from '@playwright/test'
import { expect, MINE, rows, type Service, showList, signIn, test } from './app'

/** The editor keeps the steps that the user has been through. */
const shown = (page: Page, id: string | RegExp) => page.getByTestId(id).filter({ visible: true })
const next = (page: Page) => shown(page, 'step-next').click()
const type = (page: Page, field: string, value: string) => page.getByTestId(`input-${field}`).fill(value)
const computed = (page: Page, field: string) => page.getByTestId(`field-${field}`)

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
  const calls = (await service.calls(path)).filter((call) => call.path.endsWith(path) && call.method === 'POST')
  expect(calls).toHaveLength(1)
  return calls[0].body
}

test.beforeEach(async ({ page }) => {
  await page.goto('/')
  await signIn(page, 'contract')
  await expect(rows(page).first()).toBeVisible()
})

test('a contract is written from a template: its sums follow each keystroke and go into the contract as shown', async ({
  page,
  service,
}) => {
  await openTemplate(page, 'mua ban')
  await next(page)
  await expect(page.getByTestId('information').getByRole('alert')).toHaveCount(1)
  await page.getByTestId('contract-name').fill('  Mua bàn ghế ')
  await chooseFlow(page)
  await expect(page.getByTestId('party')).toHaveCount(2)
  await next(page)

  await type(page, 'SO_LUONG', '12')
  const price = page.getByTestId('input-DON_GIA')
  await price.fill('1234567')
  await expect(computed(page, 'TIEN_HANG')).toContainText('14.814.804')
  await price.press('End')
  await price.press('.')
  await price.press('5')
  await expect(computed(page, 'TIEN_HANG')).toContainText('14.814.810')
  await expect(computed(page, 'BANG_CHU')).toContainText(
    'Mười sáu triệu hai trăm chín mươi sáu nghìn hai trăm chín mươi mốt đồng',
  )
  // As on a phone, the tap leaves the keyboard where it is.
  await shown(page, 'step-next').evaluate((button: HTMLElement) => button.click())
  await expect(page.getByTestId('field-NGAY_GIAO').getByRole('alert')).toBeInViewport()
  await page.getByTestId('input-NGAY_GIAO').click()
  await page.getByTestId('date-dialog').getByText('28', { exact: true }).click()
  await type(page, 'DIA_DIEM', 'Kho Hà Nội')
  await page.getByTestId('input-NGANH').click()
  await page.getByTestId('select-option').filter({ hasText: 'Nội thất' }).click()
  await expect(page.getByTestId('input-BAO_HANH')).toHaveValue('24 tháng')
  await page.getByRole('checkbox', { name: 'Lắp đặt' }).click()
  await page.getByRole('radio', { name: 'Tiền mặt' }).click()
  await price.focus()
  await expect(price).toHaveValue('1234567.5')
  await shown(page, 'step-next').evaluate((button: HTMLElement) => button.click())

  await expect(page.getByTestId('page-count')).toHaveText('/ 2')
  await page.getByTestId('page-box').fill('2')
  await page.getByTestId('page-box').press('Enter')
  await expect(page.getByTestId('planned-signature')).toHaveText(['Tạ Hữu Phước', 'Công ty Cổ phần Xây dựng Đại Việt'])
  await shown(page, 'step-next').dblclick()
  await expect(page.getByTestId('toast-success')).toBeVisible()
  await expect(rows(page).first()).toContainText('Mua bàn ghế')

  const body = await saved(service)
  expect(body).toMatchObject({ name: 'Mua bàn ghế', enterpriseSign: [{ order: 1 }, { order: 2, isSignNoLogin: true }] })
  const [{ body: printed }] = (await service.calls('merge-data-to-file')) as { body: { list: unknown } }[]
  expect(printed.list).toEqual(body.fields)
  const goods = body.fields.find((it: { fieldConfig: { code: string } }) => it.fieldConfig.code === 'GIA').children
  expect(goods.map((it: { value: unknown }) => it.value).slice(0, 5)).toEqual([12, 1234567.5, 14814810, 10, 16296291])
})
