/*
 * Drives the sign-in screen in a browser against a service whose answers can be steered.
 * `service.next` queues an answer for a path, and `service.calls` returns the requests that
 * reached the service, so a test can check both what the user sees and what was sent. A queued
 * answer has to be in place before the step that asks for it. Each test starts at the root page,
 * and the ones about links then go on to an address of their own.
 */
import { closeMessage, expect, home, PASSWORD, showList, signIn, test, text, TO_APPROVE } from './app'

test.beforeEach(({ page }) => page.goto('/'))

test('after four wrong passwords a captcha comes before the next one', async ({ page, service }) => {
  await signIn(page, 'contract', 'wrong')
  // `signIn` sends the first request, and the presses after refusals 1, 2 and 3 send the next
  // three. The press after refusal 4 brings up the captcha instead, which is why four requests are
  // counted below, not five.
  for (let refusals = 1; refusals <= 4; refusals++) {
    await expect(page.getByText('Tên đăng nhập hoặc mật khẩu không đúng.')).toBeVisible()
    await closeMessage(page)
    await page.getByTestId('login').click()
  }
  await page.frameLocator('iframe').getByRole('slider').fill('100')
  await expect(page.getByTestId('captcha')).toBeHidden()
  expect(await service.calls('request-ticket')).toHaveLength(4)

  await page.getByTestId('password').fill(PASSWORD)
  await page.getByTestId('login').click()
  await expect(home(page)).toBeVisible()
  // The newest request is the one made after the captcha. It has to carry the slider's result as a
  // string of digits next to the user name.
  const [last] = (await service.calls('request-ticket')).slice(-1)
  expect(last.body).toMatchObject({ username: 'contract', slideCaptcha: expect.stringMatching(/^\d+$/) })
})

test('an edition is chosen once and remembered, and the user is greeted', async ({ page, service }) => {
  await signIn(page, 'editions')
  await page.getByTestId('edition-2').click()
  await page.getByRole('checkbox').click()
  await page.getByTestId('confirm-edition').click()
  await expect(home(page)).toBeVisible()
  // The choice may reach the service after the home screen shows, so the calls are polled.
  // Comparing the whole list also proves that the choice was sent once and held nothing but the
  // scope.
  await expect
    .poll(async () => (await service.calls('default-scope')).map(({ body }) => body))
    .toEqual([{ scopeType: 2 }])

  // After the reload only the password is asked for: the user name is remembered, and home follows
  // without the edition step.
  await page.reload()
  await expect(page.getByTestId('greeted')).toHaveText('Trần Quốc Bảo')
  await page.getByTestId('password').fill(PASSWORD)
  await page.getByTestId('login').click()
  await expect(home(page)).toBeVisible()
})

test('nobody gets in before their certificate has approved it', async ({ page, service }) => {
  await signIn(page, 'twostep')
  // Queued before the button is pressed, so that the first request for approval is the one
  // refused. The second press then gets the usual answer.
  await service.next({ path: 'get-result-verify', code: '1', message: 'Yêu cầu đã bị từ chối.' })
  await page.getByTestId('send-request').click()
  // The countdown starts at one minute and may have moved on before it is read, so 01:00s and
  // anything from 00:59s down to 00:50s will do.
  await expect(page.getByTestId('remaining')).toHaveText(/01:00s|00:5\ds/)
  await expect(page.getByText('Yêu cầu đã bị từ chối.')).toBeVisible()
  await page.getByTestId('send-request').click()
  await expect(home(page)).toBeVisible()
  const requests = (await service.calls('verify-two-factor-internal')).map(({ body }) => body)
  // Each press has to open a transaction of its own. If the second request reused the refused id,
  // the set would hold one entry instead of two.
  expect(new Set(requests.map((body) => (body as { transactionId: string }).transactionId)).size).toBe(2)
})

test('a certificate without an account approves too, though an answer gets lost meanwhile', async ({
  page,
  service,
}) => {
  // The null user id is what makes this a certificate without an account. Both answers are queued
  // before the sign-in, because the certificates are asked for on the way to the approval step.
  const certificate = { serialNumber: '54042003A7C1', cloudCaProviderName: 'VELUNA', cloudCaUserId: null }
  await service.next({ path: 'get-certificate', data: [certificate] })
  await service.next({ path: 'get-result-verify', drop: 0.1 })
  await signIn(page, 'twostep')
  await page.getByTestId('send-request').click()
  await expect(home(page)).toBeVisible()
})

test('another certificate can approve the sign-in', async ({ page, service }) => {
  await signIn(page, 'twostep')
  await page.getByTestId('change-certificate').click()
  await page.getByTestId('account').fill('0123456789')
  await page.getByTestId('find-certificates').click()
  await page.getByTestId('certificate-1').getByRole('radio').click()
  await page.getByTestId('confirm').click()
  await page.getByTestId('send-request').click()
  await expect(home(page)).toBeVisible()
  // Row ids count from 0, so `certificate-1` is the second one found. Its serial number and
  // credential in the first request prove that the choice replaced the certificate offered at the
  // start.
  const [{ body }] = await service.calls('verify-two-factor-internal')
  expect(body).toMatchObject({ serialNumber: '5404100000000002', credentialId: 'credential-0002' })
})

test('a member of staff enters the internal edition, and finds the same form the next time', async ({ page }) => {
  await text(page, 'loginScreen.ssoOrbanix').click()
  await expect(text(page, 'loginScreen.loginWithSSO')).toBeVisible()
  await page.getByTestId('username').fill('NV001')
  await page.getByTestId('password').fill(PASSWORD)
  await page.getByTestId('password').press('Enter')
  await expect(home(page)).toBeVisible()

  // The page comes back for the known user. Switching the account from there has to lead to the
  // internal form again, not to the form that the test started from.
  await page.reload()
  await text(page, 'loginScreen.switchAccount').click()
  await expect(text(page, 'loginScreen.loginWithSSO')).toBeVisible()
})

test('a linked Google account signs in, an unknown one does not', async ({ page }) => {
  await page.getByLabel('Google').click()
  await page.getByText('stranger@').click()
  await expect(page.getByText('Tài khoản này chưa được liên kết.')).toBeVisible()
  await closeMessage(page)
  await page.getByLabel('Google').click()
  await page.getByText('contract@').click()
  await expect(home(page)).toBeVisible()
})

test('a contract of a link opens after the sign-in, above the list it belongs to', async ({ page, service }) => {
  await page.goto('/view-document/101?goFrom=waitApprove')
  await expect(page.getByText('Vui lòng đăng nhập để tiếp tục')).toBeVisible()
  await signIn(page, 'contract')
  // The contract is fetched once the sign-in is through, so the call is awaited by polling. A
  // length of 1 also rules out a second fetch.
  await expect.poll(() => service.calls('/contract/detail/101')).toHaveLength(1)
  await page.getByTestId('back').click()
  await expect(home(page)).toBeVisible()
  // `goFrom=waitApprove` names the list under the contract. Going back must show that list
  // straight away: its count was asked for once, and the count of the list to sign not at all.
  expect(await service.calls('wait-sign/count')).toHaveLength(0)
  expect(await service.calls('wait-sign-approve/count')).toHaveLength(1)
})

test("a page of the portal leads to the app's own sign-in", async ({ page }) => {
  await page.goto('/sign-anonymous/key/parvela/contract')
  await page.frameLocator('iframe').getByText('Đăng nhập bằng tài khoản').click()
  await expect(page.getByTestId('username')).toBeVisible()
  await expect(page.getByTestId('portal-page')).toBeHidden()
})

test('a page whose link was read late leaves the user signed in', async ({ page }) => {
  // Stands in until the route handler below puts its own `resolve` here. The request has to arrive
  // before `answer()` is called: a call to this empty function releases nothing, and the request
  // would then wait for good.
  let answer = () => {}
  await page.route('**/hash-key-sign-anonymous', async (route) => {
    await new Promise<void>((resolve) => (answer = resolve))
    await route.continue()
  })
  await page.goto('/s/ent/ten')
  await signIn(page, 'contract')
  await expect(home(page)).toBeVisible()
  // Lets the held request go only now that home is showing, so the portal page opens over a user
  // who is already signed in. Leaving that page must uncover home, not a sign-in form.
  answer()
  await page.frameLocator('iframe').getByText('Đăng nhập bằng tài khoản').click()
  await expect(page.getByTestId('portal-page')).toBeHidden()
  await expect(home(page)).toBeVisible()
})

test('a failure of the service is told, and the next try gets in', async ({ page, service }) => {
  // The body is no JSON, so it offers no message to show. The user has to get the general text
  // instead of a parsing error, and the same form must work again afterwards.
  await service.next({ path: 'verify-ticket', status: 500, raw: '<html>' })
  await signIn(page, 'contract')
  await expect(page.getByText('Lỗi hệ thống, vui lòng thử lại')).toBeVisible()
  await closeMessage(page)
  await page.getByTestId('login').click()
  await expect(home(page)).toBeVisible()
})

test('the end of the session leads back to the sign-in, in the language that was chosen', async ({ page, service }) => {
  await page.getByTestId('language').click()
  await page.getByTestId('language-en').click()
  await signIn(page, 'contract')
  await expect(home(page)).toBeVisible()
  // Queued only after home has appeared, so that the refusals meet the opening of the list and not
  // the first load of the home screen.
  await service.next({ path: 'wait-sign-approve', times: 2, status: 401 })
  await showList(page, TO_APPROVE)
  await expect(page.getByTestId('greeted')).toBeVisible()
  // The language was picked before the sign-in, so an English label here shows that the end of the
  // session did not reset it.
  await expect(page.getByTestId('login')).toHaveText('Sign in')
})
