/*
 * Covers the management of signing methods: finding, locking and sharing them, choosing the
 * default, and registering new ones by SIM card, one-time password or EasyCA. New methods are
 * reached either from the list of methods or from a contract that is about to be approved, and
 * both ways use the same form. `chooseKind`, `acceptTerms` and `confirm` drive that form, while
 * `tap` and `agree` handle the menus and dialogs that open over it. Where the screen alone proves
 * too little, the tests look at the requests the service received.
 */
import type { Locator, Page } from '@playwright/test'
import { drag, expect, rows, showList, signIn, test, text, TO_APPROVE, untilSettled } from './app'

const SIM_CA = 2

const open = async (page: Page, userName: string) => {
  await page.goto('/')
  await signIn(page, userName)
  await expect(rows(page).first()).toBeVisible()
}

const openMethods = async (page: Page) => {
  await page.getByTestId('tab-signInfo').click()
  await page.getByTestId('enterpriseInformationManagement.configSign').click()
  // The anchored pattern takes rows such as `method-20031` and leaves out `method-status`, which
  // sits inside a row.
  await expect(page.getByTestId(/^method-\d+$/).first()).toBeVisible()
}

/** Taps an element of a layer that opens now. */
const tap = async (page: Page, target: Locator) => {
  await expect(target).toBeVisible()
  await untilSettled(page)
  await target.click()
}

/**
 * The button is looked up inside the dialog, so one with the same label on the page below cannot
 * be hit.
 */
const agree = (page: Page) => tap(page, page.getByTestId('confirm-dialog').getByRole('button', { name: 'Đồng ý' }))

const chooseKind = async (page: Page, name: string) => {
  await page.getByTestId('kind').click()
  await tap(page, page.getByRole('menuitem', { name }))
}

/** The button of the form in front: the one below it has the same. */
const confirm = (page: Page) => page.getByTestId('confirm').last()

const acceptTerms = (page: Page) => page.getByRole('checkbox', { name: 'điều khoản sử dụng' }).click()

test('methods are found, locked by a swipe, and given a manager', async ({ page, service }) => {
  await open(page, 'contract')
  await openMethods(page)
  const total = page.getByTestId('total')
  // Keeps the unfiltered total, which has to be back once the user returns from the method that
  // the search found.
  const all = (await total.textContent())!
  // The whole block is repeated, because the last row changes with every page that arrives:
  // scrolling to it asks for the next one. The exact list 0, 1, 2 also fails if a page is skipped
  // or fetched twice.
  await expect(async () => {
    await page
      .getByTestId(/^method-\d+$/)
      .last()
      .scrollIntoViewIfNeeded()
    const asked = await service.calls('/digital-certificate/filter')
    expect(asked.map(({ body }) => (body as { page: number }).page)).toEqual([0, 1, 2])
  }).toPass()

  await page.getByTestId('search-methods').fill('thu hà')
  await expect(total).toContainText(' 2 ')
  const method = page.getByTestId('method-20031')
  // A swipe of 150 pixels to the left uncovers the lock button. The click gives up after a second
  // so that a swipe that did not take is tried again; with a longer wait it would use up the time
  // for another attempt.
  await expect(async () => {
    await drag(page, method, -150, 0)
    await page.getByTestId('lock-20031').click({ timeout: 1000 })
  }).toPass()
  await agree(page)
  await expect(method.getByTestId('method-status')).toHaveText('Ngừng hoạt động')

  await method.click()
  // The button names the action that is now possible, not the state: a method that was just locked
  // offers to be opened.
  await expect(page.getByTestId('change-lock')).toHaveText('Mở')
  await page.getByTestId('manager-search').fill('kien')
  await page.getByRole('menuitem', { name: 'kien.lam' }).click()
  await page.getByTestId('save-managers').click()
  await agree(page)
  // Saving makes the new managers the starting point, so with nothing left to save the button is
  // disabled again.
  await expect(page.getByTestId('save-managers')).toBeDisabled()
  await page.getByTestId('back').last().click()
  await expect(total).toHaveText(all)
})

test('one method is the default one', async ({ page }) => {
  await open(page, 'contract')
  await page.getByTestId('tab-setting').click()
  await page.getByTestId('setting.certificate_default').click()
  // The second round matters most: 20011 is on by then, and turning on 20012 has to turn it off.
  // Exactly one checked switch may remain each time.
  for (const id of [20011, 20012]) {
    const isDefault = page.getByTestId(`method-${id}`).getByRole('switch')
    await isDefault.click()
    await agree(page)
    await expect(page.getByRole('switch', { checked: true })).toHaveCount(1)
    await expect(isDefault).toBeChecked()
  }
})

test('a certificate on a SIM card is registered on the way to an approval, which it signs at once', async ({
  page,
  service,
}) => {
  await open(page, 'contract')
  await showList(page, TO_APPROVE)
  await page.getByTestId('contract-169').click()
  await page.getByTestId('detail-actions').getByRole('button', { name: 'Phê duyệt', exact: true }).click()
  await text(page, 'stepOne.addNewMethod').click()
  await chooseKind(page, 'Sim CA')
  await page.getByTestId('find-certificate').click()
  // Six digits are too few for a phone number, so the search stays disabled. The ten digits filled
  // in next enable it.
  await page.getByTestId('phone').fill('912345')
  await expect(page.getByTestId('find-certificates')).toBeDisabled()
  await page.getByTestId('phone').fill('0912345678')
  await page.getByTestId('find-certificates').click()
  await expect(page.getByTestId('certificate-1').getByRole('radio')).toBeDisabled()
  await page.getByTestId('certificate-0').getByRole('radio').click()
  await confirm(page).click()
  // The leading 0 gives way to the country code: 0912345678 is shown as 84912345678. The signing
  // request at the end must carry the same form.
  await expect(page.getByTestId('picked-certificate')).toContainText('84912345678')
  await expect(confirm(page)).toBeDisabled()
  await acceptTerms(page)
  await confirm(page).click()

  const group = page.getByTestId(`methods-${SIM_CA}`)
  await expect(group).toBeVisible()
  // The group may already be open on the return from the form, and then its button would fold it
  // again. `count()` does not wait, so the group has to be visible first.
  if (!(await group.getByRole('radio').count())) await group.getByRole('button').first().click()
  // The last radio is the certificate just registered, as its phone number in the signing request
  // confirms.
  await group.getByRole('radio').last().click()
  await page.getByTestId('stepOne.next').click()
  await expect(rows(page).first()).toBeVisible()
  const [{ body }] = await service.calls('/sign/sim-ca')
  expect(body).toMatchObject({ phoneNumber: '84912345678' })
})

test('of hundreds of certificates those that the user scrolls to are drawn', async ({ page, service }) => {
  await open(page, 'contract')
  await showList(page, TO_APPROVE)
  // Ids run from 1 to 500 and names from 'CA 0' to 'CA 499'. Twenty are drawn at first, and
  // scrolling to the last of them brings the next twenty.
  const listCert = Array.from({ length: 500 }, (_, i) => ({
    typeCertificate: SIM_CA,
    idDetail: i + 1,
    issuedTo: `CA ${i}`,
  }))
  await service.next({ path: '/SIM_CA', data: [{ type: SIM_CA, listCert }] })
  await page.getByTestId('contract-169').click()
  await page.getByTestId('detail-actions').getByRole('button', { name: 'Phê duyệt', exact: true }).click()
  const methods = page.getByTestId(`methods-${SIM_CA}`).getByRole('radio')
  await page.getByTestId(`methods-${SIM_CA}`).getByRole('button').first().click()
  await expect(methods).toHaveCount(20)
  await methods.last().scrollIntoViewIfNeeded()
  await expect(methods).toHaveCount(40)
})

test('a phone signs by one-time password once its first code was right', async ({ page }) => {
  await open(page, 'person')
  await openMethods(page)
  await page.getByTestId('addSignatureButton').click()
  await chooseKind(page, 'OTP')
  await page.getByTestId('phone').fill('0987654321')
  await acceptTerms(page)
  await confirm(page).click()
  // A wrong code must leave the dialog open with the reason in it, so that the second code can be
  // entered in the same place.
  await page.getByTestId('otp').fill('0000')
  await page.getByTestId('confirm-otp').click()
  await expect(page.getByTestId('otp-dialog')).toContainText('Mã OTP không đúng')
  // Of a paste that is too long the first digits count.
  await page.getByTestId('otp').fill('12345')
  await page.getByTestId('confirm-otp').click()
  await expect(page.getByText('84987654321')).toBeVisible()
})

test('an EasyCA certificate is found by serial number and PIN, and what was chosen is not lost unasked', async ({
  page,
  service,
}) => {
  await open(page, 'contract')
  await openMethods(page)
  await page.getByTestId('addSignatureButton').click()
  await chooseKind(page, 'EasyCA')
  await page.getByTestId('find-certificate').click()
  await page.getByTestId('serial').fill('EASY2024')
  await page.getByTestId('pin').fill('000000')
  await page.getByTestId('find-certificates').click()
  await expect(page.getByText('Mã PIN không đúng')).toBeVisible()
  await page.getByTestId('pin').fill('123456')
  await page.getByTestId('find-certificates').click()
  // Not every certificate found can be registered: the last one is listed but cannot be picked, so
  // the first is taken.
  await expect(page.getByRole('radio').last()).toBeDisabled()
  await page.getByRole('radio').first().click()
  await confirm(page).click()

  // Leaving with a certificate chosen brings up a question first. Cancelling it keeps the form as
  // it was, so only the terms are left to accept.
  await page.getByTestId('back').last().click()
  await tap(page, page.getByTestId('confirm-dialog').getByRole('button', { name: 'Huỷ' }))
  await acceptTerms(page)
  await confirm(page).click()
  await expect(page.getByTestId('methods')).toBeVisible()
  // The serial number and PIN typed for the search travel on to the registration. `isSavePin` is
  // false because nothing here asked to keep the PIN.
  const [{ body }] = await service.calls('/digital-certificate/create')
  expect(body).toMatchObject({ typeCertificate: 11, serial: 'EASY2024', pin: '123456', isSavePin: false })
})
