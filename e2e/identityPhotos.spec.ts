/*
 * Plays through the verification of an account by photographs: a portrait taken behind a liveness
 * count, two more pictures taken with a shutter, and the request that sends them. Before each test
 * a controllable clock is installed, the faces for the camera are put into localStorage, and a
 * citizen signs in and walks up to the photo screen. The helpers hold the steps that the tests
 * share, and `sentPhotos` reads back what the service received. Answers that a test wants from the
 * service are queued with `service.next` before the click that asks for them.
 */
import type { Page } from '@playwright/test'
import { expect, havePhotos, home, PASSWORD, pressBack, type Service, signIn, test, text, untilSettled } from './app'

const CHECK = 'verify-account/ekyc'

/** Somebody who blinks, turns to the right and then to the left. */
const WILLING = [{ leftEyeOpenProbability: 0, rightEyeOpenProbability: 0 }, { yawAngle: 45 }, { yawAngle: -45 }]

const slot = (page: Page, photo: string) => page.getByTestId(photo)
const taken = (page: Page, photo: string) => page.getByTestId(`${photo}-taken`)
const verify = (page: Page) => page.getByTestId('verify-photos')

const start = async (page: Page) => {
  await page.getByTestId('verify').click()
  await page.getByTestId('verify-ekyc').click()
  await page.getByRole('checkbox').click()
  await page.getByTestId('next-step').click()
}

/**
 * Expects the portrait camera to be open already. The count must stand at 3/3 before the clock
 * jumps, since a timer started only then would not be moved on by an earlier jump. The jump
 * replaces three seconds of real waiting.
 */
const takeFace = async (page: Page) => {
  await expect(page.getByTestId('liveness')).toHaveText('3/3')
  await page.clock.fastForward(3000)
  await page.getByTestId('use-photo').click()
  await expect(taken(page, 'imagePortrait')).toBeVisible()
}

/**
 * Reduces each recorded request to what can be compared: the types in the order sent, and how many
 * different pictures there are. The Set counts equal base64 strings once, so three images of which
 * two are the same give 2.
 */
const sentPhotos = async (service: Service) =>
  (await service.calls(CHECK)).map(({ body }) => {
    const { typeImage, images } = body as { typeImage: number; images: { type: number; base64Image: string }[] }
    return {
      typeImage,
      images: images.map(({ type }) => type),
      distinct: new Set(images.map((it) => it.base64Image)).size,
    }
  })

test.beforeEach(async ({ page }) => {
  // The clock goes in before the page loads, so that timers set during loading are already under
  // the control of `fastForward`.
  await page.clock.install()
  await page.goto('/')
  // localStorage belongs to an origin, so the page has to be open before this. It holds strings
  // only, hence the JSON.
  await page.evaluate((faces) => localStorage.setItem('camera.faces', JSON.stringify(faces)), WILLING)
  await signIn(page, 'citizen')
  await start(page)
})

/**
 * Stores the permission directly, so that no question about the camera comes up. The camera test
 * leaves this call out because it answers that question itself.
 */
const allow = (page: Page) => page.evaluate(() => localStorage.setItem('permission.camera', 'granted'))

test('a face that moves and both sides of a card verify an account', async ({ page, service }) => {
  await allow(page)
  await slot(page, 'imagePortrait').click()
  await takeFace(page)
  for (const photo of ['imagePreviousPhoto', 'imageAfterPhoto']) {
    // Checked at the start of both rounds, with one photograph taken and then with two: an
    // incomplete set cannot be sent.
    await expect(verify(page)).toBeDisabled()
    await slot(page, photo).click()
    await page.getByTestId('shutter').click()
    await page.getByTestId('use-photo').click()
    await expect(taken(page, photo)).toBeVisible()
  }
  // Two quick clicks must lead to a single request; the list of exactly one entry expected below
  // would fail on a second.
  await verify(page).dblclick()
  await page.getByTestId('verified').click()
  await expect(home(page)).toBeVisible()
  expect(await sentPhotos(service)).toEqual([{ typeImage: 8, images: [85, 80, 81], distinct: 2 }])
  await untilSettled(page)
  // Going back from home must not return to the photo screen of an account that is already
  // verified.
  await pressBack(page)
  await expect(home(page)).toBeVisible()
  await expect(verify(page)).toBeHidden()
})

test('whoever was verified without learning it signs in again', async ({ page }) => {
  await havePhotos(page)
  await page.route(
    `**/${CHECK}`,
    async (route) => {
      // The request does reach the service, but its answer is thrown away, so the page sees a
      // failed connection while the account has been verified. With `times: 1` the second press
      // goes through and learns of it.
      await route.fetch()
      await route.abort()
    },
    { times: 1 },
  )
  await verify(page).click()
  await expect(page.getByTestId('toast-error')).toBeVisible()
  await verify(page).click()
  await expect(text(page, 'pickPhotoVerify.verifiedAccount')).toBeVisible()
  await page.getByTestId('proof-refused').getByRole('button', { name: 'Xác nhận' }).click()
  await page.getByTestId('password').fill(PASSWORD)
  await page.getByTestId('login').click()
  await expect(home(page)).toBeVisible()
})

test('whose photographs are refused sends them again, or is looked at in a video call', async ({ page, service }) => {
  // Makes one video call and finishes it by the label given, either a lost connection or an
  // ordinary end.
  const call = async (end: string) => {
    await page.getByTestId('video-call').click()
    await page.getByText(end).click()
  }
  await havePhotos(page)
  // Three refusals are played in turn. This code shows the service's own message with a button to
  // try again, while the two later ones show texts of the app and offer a video call.
  await service.next({ path: CHECK, code: '0x002413', message: 'Ảnh mờ' })
  await verify(page).click()
  const refusal = page.getByTestId('proof-refused')
  await expect(refusal).toContainText('Ảnh mờ')
  await refusal.getByRole('button', { name: 'Xác thực lại' }).click()

  await service.next({ path: CHECK, code: '0x002417', message: 'Khuôn mặt không rõ' })
  await verify(page).click()
  await expect(text(page, 'verifyEKYC.verifyFailMss1')).toBeVisible()
  // A lost connection must leave the call on offer, or the second call could not be started.
  await call('Mất kết nối')
  await call('Kết thúc cuộc gọi')
  // Queued before the outcome is asked for: the description has to appear as the reason. The last
  // call queues nothing, and its outcome is a verified account.
  await service.next({ path: 'get-status-verify', data: { statusVerify: 2, descVerify: 'Giấy tờ đã hết hạn' } })
  await page.getByTestId('call-outcome').click()
  await expect(page.getByText('Lý do: Giấy tờ đã hết hạn')).toBeVisible()

  await page.getByTestId('back').click()
  await service.next({ path: CHECK, code: '0x002440', message: 'Không tìm thấy giấy tờ' })
  await verify(page).click()
  await expect(text(page, 'verifyEKYC.verifyFailNonExist')).toBeVisible()
  await call('Kết thúc cuộc gọi')
  await page.getByTestId('call-outcome').click()
  await page.getByTestId('verified').click()
  await expect(home(page)).toBeVisible()
})

test('the camera needs a permission, and gives nothing that was not agreed to', async ({ page }) => {
  // Matches the camera whichever way it faces, as the test id ends with the side.
  const camera = page.getByTestId(/^camera-/)
  const preview = page.getByTestId('photo-approval')
  await slot(page, 'imagePreviousPhoto').click()
  await page.getByText('Không cho phép').click()
  await page.getByTestId('shutter').click()
  await expect(camera).toBeHidden()
  await page.getByTestId('close-camera').click()

  await slot(page, 'imagePreviousPhoto').click()
  // Text is matched by substring and without regard to case, so without `exact` this would also
  // find the button "Không cho phép".
  await page.getByText('Cho phép', { exact: true }).click()
  await page.getByTestId('shutter').click()
  await page.getByTestId('take-again').click()
  await page.getByTestId('switch-camera').click()
  await expect(page.getByTestId('camera-front')).toBeVisible()
  await page.getByTestId('shutter').click()
  await expect(preview).toBeVisible()
  // Going back drops the picture but leaves the camera open, which is why the camera is closed
  // separately before the slot is checked to be still empty.
  await pressBack(page)
  await expect(preview).toBeHidden()
  await page.getByTestId('close-camera').click()
  await expect(taken(page, 'imagePreviousPhoto')).toBeHidden()

  const liveness = page.getByTestId('liveness')
  await slot(page, 'imagePortrait').click()
  await expect(liveness).toHaveText('3/3')
  const hint = page.getByText('Vui lòng giữ khuôn mặt trong khung hình')
  await expect(hint).toBeVisible()
  await pressBack(page)
  await expect(liveness).toBeHidden()
  // By itself it would go later.
  await expect(hint).toBeHidden({ timeout: 2500 })

  await slot(page, 'imagePortrait').click()
  await expect(liveness).toHaveText('3/3')
  await page.clock.fastForward(3000)
  await page.getByTestId('take-again').click()
  // The count has to be seen leaving 3/3 first. Otherwise the next expectation could pass on the
  // old value, and the clock would jump before the new round had finished.
  await expect(liveness).not.toHaveText('3/3')
  // Who goes back from a photograph of their face is photographed again as well.
  await expect(liveness).toHaveText('3/3')
  await page.clock.fastForward(3000)
  await expect(preview).toBeVisible()
  await pressBack(page)
  await expect(liveness).not.toHaveText('3/3')
  await takeFace(page)
})
