/*
 * Signs contracts as a person whose identity is proved by photographs of face and card, in three
 * ways: by the face itself, by a code and by a picture. startSigning goes from the sign-in to the
 * placed signature, then the photographs are either taken through the camera views or supplied by
 * havePhotos. From there the tests mix refusals, broken connections and double taps into the
 * signing. They compare what is shown with the number of calls sent, since signing or checking
 * twice would not be visible on the screen.
 */
import type { Page } from '@playwright/test'
import type { Store } from '../src/core/store'
import {
  drag,
  expect,
  havePhotos,
  placementActions,
  rows,
  type Service,
  signatureToPlace,
  signIn,
  signingResult,
  test,
  text,
  untilSettled,
} from './app'

/**
 * The numbers are part of the test ids of the methods, as in methods-7, so they have to follow
 * those ids.
 */
const [PICTURE, EKYC] = [6, 7]
/**
 * Contracts are named by text here, as messages carry them; the signing request holds the number,
 * hence the conversion where bodies are compared.
 */
const TWO_FILES = '773'
const WITH_CHECK = '774'
const BY_FACE = '775'

const next = (page: Page) => placementActions(page).getByTestId('stepThree.next')

const open = async (page: Page, service: Service, contractId: string) => {
  await service.push({ userId: '2008', contractId, route: 'DetailContract', title: 'Hợp đồng', body: contractId })
  await page.getByTestId('toast-notify').click()
}

/** From a contract of the user "person" to the photographs of the signer. */
const startSigning = async (page: Page, service: Service, contractId: string, kind?: number) => {
  await page.goto('/')
  await signIn(page, 'person')
  await expect(rows(page).first()).toBeVisible()
  await open(page, service, contractId)
  await page.getByTestId('detail-actions').getByTestId('shortenFunc.sign').click()
  // Without a kind the method that is already selected is kept.
  if (kind) await page.getByTestId(`methods-${kind}`).getByRole('radio').click()
  await page.getByTestId('stepOne.next').click()
  await drag(page, signatureToPlace(page), 60, 100)
  // The signature leaves the ones still to place when it has landed, so the photographs are not
  // reached with a drag that missed.
  await expect(signatureToPlace(page)).toHaveCount(0)
}

/** The camera takes the face by itself, and both sides of the card when told. */
const takePhotos = async (page: Page) => {
  // Has to be set before the first camera view is opened, so that no question about permission
  // gets in the way.
  await page.evaluate(() => localStorage.setItem('permission.camera', 'granted'))
  for (const photo of ['imagePortrait', 'imagePreviousPhoto', 'imageAfterPhoto']) {
    await page.getByTestId(photo).click()
    if (photo !== 'imagePortrait') await page.getByTestId('shutter').click()
    await page.getByTestId('use-photo').click()
    await expect(page.getByTestId(`${photo}-taken`)).toBeVisible()
  }
  await untilSettled(page)
}

/**
 * The list must be showing rows before the contract is looked for. On a screen without the list it
 * would be absent too, and the check would prove nothing.
 */
const isSigned = async (page: Page, contractId: string) => {
  await expect(page.getByTestId('toast-success').filter({ hasText: 'Ký thành công' })).toBeVisible()
  await expect(rows(page).first()).toBeVisible()
  await expect(page.getByTestId(`contract-${contractId}`)).toHaveCount(0)
}

test('a face and an identity card sign a contract, and nothing comes between', async ({ page, service }) => {
  await startSigning(page, service, BY_FACE, EKYC)
  await next(page).click()
  const sign = page.getByTestId('stepThree.sign')
  await expect(sign).toBeDisabled()
  await takePhotos(page)

  const read = () => page.getByRole('alertdialog').getByRole('button').click()
  // The first attempt is refused with a reason, the second is cut off without an answer. Both
  // leave the photographs in place, so signing can be repeated at once.
  await service.next({ path: 'verify-ekyc', code: '0x1', message: 'Khuôn mặt không khớp' })
  await sign.click()
  await expect(page.getByRole('alertdialog')).toContainText('Khuôn mặt không khớp')
  await read()
  // Limited to one request, so the attempt after it reaches the service again. With no answer the
  // outcome is unknown, and the dialog speaks of looking up the result instead of a refusal.
  await page.route('**/verify-ekyc', (route) => route.abort(), { times: 1 })
  await sign.click()
  await expect(page.getByRole('alertdialog')).toContainText('xem kết quả')
  await read()

  // A message about another contract arrives in the middle of signing and has to wait until the
  // signature is through.
  await open(page, service, WITH_CHECK)
  await expect(page.getByText('Nội dung sẽ mở sau')).toBeVisible()
  await untilSettled(page)
  // Earlier attempts are recorded as well, so just the calls after this point are compared. The
  // double click must add exactly one.
  const before = (await service.calls('verify-ekyc')).length
  await sign.dblclick()
  await expect(page.getByTestId('toast-success').filter({ hasText: 'Ký thành công' })).toBeVisible()
  const sent = (await service.calls('verify-ekyc')).slice(before)
  expect(sent.map(({ body }) => body)).toEqual([
    expect.objectContaining({ contractId: Number(BY_FACE), typeImage: 8, base64ImageFileName: 'a1v.png' }),
  ])
  // What was tapped meanwhile.
  await expect(page.getByTestId('detail-actions')).toBeVisible()
  // Going back from the contract of the message must end on a list that no longer holds the signed
  // one.
  await page.getByTestId('back').last().click()
  await expect(page.getByTestId(`contract-${BY_FACE}`)).toHaveCount(0)
})

test('a code signs once the face is recognised, and each look at it counts', async ({ page, service }) => {
  await startSigning(page, service, WITH_CHECK)
  await next(page).click()
  await takePhotos(page)
  const verify = page.getByTestId('verify')
  await verify.click()
  const refusal = page.getByTestId('identity-refused')
  await expect(refusal).toContainText('Xác thực eKYC không thành công')
  // Trying again discards the refused photographs, which is why the button is disabled until new
  // ones are there.
  await refusal.getByRole('button', { name: 'Xác thực lại' }).click()
  await expect(verify).toBeDisabled()
  await havePhotos(page, 'ekycSupportStore')
  await verify.dblclick()

  // Back to the photographs and on again: they have been accepted.
  await page.getByTestId('stepFour.back').click()
  await untilSettled(page)
  // The accepted photographs are not sent a second time, yet the look counts. Refusal, acceptance
  // and this return make 3, while validate-ekyc was called twice.
  await verify.click()
  expect(await page.evaluate(() => (window as unknown as { store: Store }).store.stepOneStore.quantityEkyc)).toBe(3)
  await page.getByTestId('otp').fill('123456')
  await page.getByTestId('stepFour.sign').click()
  await isSigned(page, WITH_CHECK)
  expect(await service.calls('validate-ekyc')).toHaveLength(2)
})

test('a picture signs file by file, and none counts once one was refused', async ({ page, service }) => {
  await startSigning(page, service, TWO_FILES, PICTURE)
  // Pressed with one file still lacking its signature: the warning names that file, and the step
  // is not left.
  await next(page).click()
  await expect(page.getByTestId('toast-warning')).toContainText('Phụ lục kèm theo.pdf')
  await page.getByTestId('choose-file').last().click()
  await page.getByRole('menuitem', { name: 'Phụ lục kèm theo.pdf' }).click()
  await drag(page, signatureToPlace(page), 60, 100)
  await next(page).click()
  await havePhotos(page, 'ekycSupportStore')

  const SIGN = 'image-without-certificate'
  // Holding the first file keeps the signing open long enough to see both rows at work.
  await service.next({ path: SIGN, held: true })
  await page.getByTestId('verify').click()
  const files = signingResult(page).getByTestId('signing-result-row')
  await expect(files).toHaveText([/Đang ký/, /Đang ký/])
  // One call while two files are waiting shows that the second is not sent before the first is
  // answered.
  await expect.poll(() => service.calls(SIGN)).toHaveLength(1)
  // Queued while the first call is still open, so it meets the second file.
  await service.next({ path: SIGN, code: '0x1', message: 'Tệp đã bị khoá' })
  await service.release()
  await expect(signingResult(page)).toContainText('Tệp đã bị khoá')
  await expect(signingResult(page)).toContainText('0/2')
  // The first file was not refused itself, but it is reported as failed too: either both count or
  // none, hence 0/2.
  await expect(files).toHaveText([/Ký thất bại/, /Phụ lục kèm theo.*Ký thất bại/])
  await page.getByTestId('close-result').click()
  await untilSettled(page)

  await page.getByTestId('verify').click()
  await isSigned(page, TWO_FILES)
  // The second round signs both files on the strength of the identity check made in the first, so
  // one call is enough.
  expect(await service.calls('validate-ekyc')).toHaveLength(1)
  await expect(text(page, 'alert.alert')).toHaveCount(0)
})
