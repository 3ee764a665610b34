/*
 * Follows a signature from an open contract through the choice of a method to its place on the
 * page. The helpers cover the shared way: `signedIn` ends on a loaded list, `startSigning` opens
 * the first step from the contract, and `chooseMethod` picks a certificate there. From that step
 * the button `stepOne.next` leads to the placement, or sends an approval that shows no signature
 * right away.
 */
import type { Page } from '@playwright/test'
import {
  expect,
  openByMessage,
  placementActions,
  rows,
  showList,
  signIn,
  test,
  text,
  TO_APPROVE,
  untilSettled,
} from './app'

const SIM_CA = 2
const EASY_CA = 11

/**
 * Role names match by substring and without regard to case, so `exact` keeps the short 'Ký' from
 * also hitting buttons whose longer names contain it.
 */
const startSigning = async (page: Page, action = 'Ký') => {
  await page.getByTestId('detail-actions').getByRole('button', { name: action, exact: true }).click()
  await untilSettled(page)
}

/**
 * The kind is part of the test id, as in `methods-2`. The group's first button unfolds it, and
 * only then can a radio be picked, so this expects a group that is still folded.
 */
const chooseMethod = async (page: Page, kind: number) => {
  const group = page.getByTestId(`methods-${kind}`)
  await group.getByRole('button').first().click()
  await group.getByRole('radio').first().click()
}

const openSettings = (page: Page) => page.getByTestId('signature-settings').getByRole('button').first().click()

const signedIn = async (page: Page, userName: string) => {
  await page.goto('/')
  await signIn(page, userName)
  await expect(rows(page).first()).toBeVisible()
}

/** How much of the signature over the page is written on. */
const inkOf = (page: Page) =>
  page.getByTestId('signature-picture').evaluate(async (box) => {
    // This callback runs in the browser and can use nothing from the test file but its argument.
    // The picture is decoded and drawn to a canvas because an `img` gives no access to its pixels.
    const picture = await createImageBitmap(await (await fetch(box.querySelector('img')!.src)).blob())
    const canvas = new OffscreenCanvas(picture.width, picture.height)
    const context = canvas.getContext('2d')!
    context.drawImage(picture, 0, 0)
    const { data } = context.getImageData(0, 0, picture.width, picture.height)
    // The data holds four bytes per pixel, the fourth being its opacity. A picture of 200 by 100
    // has 80000 bytes and 20000 pixels; if 300 of them are not fully transparent, the result is
    // 0.015.
    return data.filter((value, i) => i % 4 === 3 && value > 0).length / (data.length / 4)
  })

test('a user shapes the signature that the system makes, and takes it to the contract', async ({ page, service }) => {
  await signedIn(page, 'contract')
  await openByMessage(page, service, '102')
  await startSigning(page)
  await chooseMethod(page, SIM_CA)
  // The certificate brings a picture, which stands for an upload.
  await expect(page.getByTestId('pick-picture').locator('img')).toBeAttached()
  await page.getByTestId('signature-source').click()
  await page.getByTestId('select-option').first().click()

  await openSettings(page)
  const position = page.getByRole('checkbox', { name: 'Chức vụ' })
  await position.click()
  await openSettings(page)
  await page.getByTestId('note').fill('Đồng ý ký')
  // The position is shown but still empty, so this press must not leave the step. Once 'Giám đốc'
  // is filled in, the preview carries it and the same button moves on to the contract.
  await page.getByTestId('stepOne.next').click()
  await expect(text(page, 'stepThree.chooseSignaturePosition')).toHaveCount(0)
  await page.getByTestId('position').fill('Giám đốc')
  await expect(page.getByTestId('signature-preview')).toContainText('Chức vụ: Giám đốc')

  await page.getByTestId('stepOne.next').click()
  await expect(text(page, 'stepThree.chooseSignaturePosition')).toBeVisible()
  // The picture may be drawn after the step appears, hence the polling. A share above one percent
  // tells a written signature from a blank picture.
  await expect.poll(() => inkOf(page)).toBeGreaterThan(0.01)
})

test('a default certificate leads straight to the contract, and another method asks for its PIN', async ({ page }) => {
  await signedIn(page, 'manager')
  // The first one is protected by a password.
  await rows(page).nth(1).click()
  await startSigning(page)
  await expect(text(page, 'stepThree.chooseSignaturePosition')).toBeVisible()
  await placementActions(page).getByRole('button').last().click()
  await page.getByTestId('stepThree.chooseAnotherMethod').click()

  await chooseMethod(page, EASY_CA)
  // Pressed without a PIN on purpose: the step stays and asks for it. The same press after the PIN
  // is filled in reaches the placement.
  await page.getByTestId('stepOne.next').click()
  await expect(page.getByText('Vui lòng nhập mã PIN').first()).toBeVisible()
  await page.getByTestId(/^pin-/).first().fill('123456')
  await page.getByTestId('stepOne.next').click()
  await expect(text(page, 'stepThree.chooseSignaturePosition')).toBeVisible()
})

test('an approval that shows no signature goes out at once, if its file shows', async ({ page, service }) => {
  await signedIn(page, 'contract')
  await showList(page, TO_APPROVE)
  // By its contract, for the home screen may still be fetching the files of others.
  await service.next({ path: 'contract-by-path', body: { mainContractId: 169 }, status: 500 })
  await page.getByTestId('contract-169').click()
  await expect(page.getByTestId('retry')).toBeVisible()
  await startSigning(page, 'Phê duyệt')
  await chooseMethod(page, SIM_CA)
  // The contract's file failed to load, so this press must end in a warning and send no approval.
  // Cancelling returns to the contract, where the file can be fetched again before the second
  // attempt.
  await page.getByTestId('stepOne.next').click()
  await expect(page.getByTestId('toast-warning')).toContainText('Không mở được tệp')
  await page.getByTestId('stepOne.cancel').click()
  await page.getByTestId('retry').click()
  await startSigning(page, 'Phê duyệt')
  await chooseMethod(page, SIM_CA)
  await expect(page.getByTestId('signature-source')).toHaveCount(0)
  // The double click stands for an impatient user. The single call counted at the end proves that
  // the second click sent nothing, and also that the attempt without a file had not gone out.
  await page.getByTestId('stepOne.next').dblclick()
  await expect(page.getByTestId('contract-169')).toHaveCount(0)
  await expect(rows(page).first()).toBeVisible()
  expect(await service.calls('/sign/sim-ca')).toHaveLength(1)
})
