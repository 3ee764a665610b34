/*
 * Tests signing a contract from the choice of a method to the mark on the page, including wrong
 * drops, failures, going back and a change of user. startSigning leads from the open contract to
 * its pages, turnPage moves through them, and a drag drops the signature. Where the position
 * matters, the place of the box is measured before signing and searched for ink once the contract
 * is open again. Counts of the recorded requests show that double clicks and steps back don't sign
 * a second time.
 */
import type { Page } from '@playwright/test'
import type { Store } from '../src/core/store'
import {
  drag,
  expect,
  inkAt,
  openByMessage,
  openFromShade,
  placementActions,
  placeOn,
  rows,
  signatureToPlace,
  signButton,
  signIn,
  signingResult,
  test,
  text,
  untilSettled,
} from './app'

const [SIM_CA, EASY_CA] = [2, 11]

const signedIn = async (page: Page, userName: string) => {
  await page.goto('/')
  await signIn(page, userName)
  // The list is the sign that the login is complete; what follows needs a user who is signed in.
  await expect(rows(page).first()).toBeVisible()
}

/** From the open contract to its pages, on which the signature waits for its place. */
const startSigning = async (page: Page, kind?: number) => {
  await page.getByTestId('detail-actions').getByTestId('shortenFunc.sign').click()
  const group = page.getByTestId(`methods-${kind}`)
  // The group has to be unfolded before its radio buttons can be reached. Without a kind both
  // lines are skipped, and the method that is already chosen is kept.
  if (kind) await group.getByRole('button').first().click()
  if (kind) await group.getByRole('radio').first().click()
  await page.getByTestId('stepOne.next').click()
  await expect(signatureToPlace(page)).toBeVisible()
  await untilSettled(page)
}

const turnPage = async (page: Page, counter: string) => {
  const shown = page.getByTestId('page-counter').last()
  // Wheel events go to whatever is under the pointer, so it has to rest on the pages first.
  await page
    .getByTestId('pdf')
    .last()
    .hover({ position: { x: 40, y: 40 } })
  // A turn of the wheel that follows the last one closely is taken for the same.
  await expect(async () => {
    // If the counter doesn't get there, toPass turns the wheel again. The long timeout lets a slow
    // turn finish first, since another turn on top of it would move past the wanted page. For the
    // same reason a caller has to name the very next page, such as '2/12' and then '3/12'.
    await page.mouse.wheel(0, 100)
    await expect(shown).toHaveText(counter, { timeout: 10_000 })
  }).toPass()
}

test('a contract is signed where the signature was dropped, once, and leaves the list', async ({ page, service }) => {
  await signedIn(page, 'contract')
  await openByMessage(page, service, '102')
  await startSigning(page, SIM_CA)
  await signButton(page).click()
  await expect(page.getByTestId('toast-warning')).toContainText('Hợp đồng')
  await turnPage(page, '2/3')
  // This drop misses the page, so the signature goes on waiting and can be dragged again.
  await drag(page, signatureToPlace(page), -170, 0)
  await expect(signatureToPlace(page)).toBeVisible()
  await drag(page, signatureToPlace(page), 100, 120)
  await expect(signatureToPlace(page)).toHaveCount(0)
  const place = await placeOn(page, 2)
  await turnPage(page, '3/3')
  // The box belongs to page 2 and must not follow to page 3. The signing below starts from page 3,
  // and the request still has to name page 2.
  await expect(page.getByTestId('signature')).toHaveCount(0)

  await signButton(page).dblclick()
  await expect(signingResult(page).getByTestId('signing-result-row')).toHaveCount(1)
  await expect(page.getByTestId('toast-success')).toBeVisible()
  await expect(rows(page).first()).toBeVisible()
  await expect(page.getByTestId('contract-102')).toHaveCount(0)
  // The destructuring takes the first request and gathers the others, which have to be none
  // despite the double click.
  const [{ body }, ...others] = await service.calls('/sign/sim-ca')
  expect(others).toHaveLength(0)
  // The positions travel as a JSON string inside the body, so they are parsed before the
  // comparison.
  expect(JSON.parse((body as { signPositions: string }).signPositions)).toMatchObject([{ pageNumber: 2 }])

  await openByMessage(page, service, '102')
  await turnPage(page, '2/3')
  await expect.poll(() => inkAt(page, 2, place)).toBeGreaterThan(0.01)
})

test('on a page that lies across, the signature stands where it was dropped', async ({ page, service }) => {
  await signedIn(page, 'contract')
  await openByMessage(page, service, '104')
  await startSigning(page, SIM_CA)
  await turnPage(page, '2/12')
  await turnPage(page, '3/12')
  // Moving up by 200 ends outside the page, which is wider than high; the drop is refused with a
  // warning, and the signature can still be placed.
  await drag(page, signatureToPlace(page), 60, -200)
  await expect(page.getByTestId('toast-warning')).toContainText('trong phạm vi trang')
  await drag(page, signatureToPlace(page), 60, 60)
  await expect(signatureToPlace(page)).toHaveCount(0)
  const place = await placeOn(page, 3)
  await signButton(page).click()
  await expect(page.getByTestId('toast-success')).toBeVisible()

  await openByMessage(page, service, '104')
  await turnPage(page, '2/12')
  await turnPage(page, '3/12')
  await expect.poll(() => inkAt(page, 3, place)).toBeGreaterThan(0.02)
})

test('whatever goes wrong is told, blocks nothing, and the next try signs', async ({ page, service, context }) => {
  await signedIn(page, 'contract')
  await openByMessage(page, service, '106')
  await startSigning(page, SIM_CA)
  await drag(page, signatureToPlace(page), 60, 100)

  const RESULT = 'sign-transaction-result'
  // The question ends with its signature: the next one doesn't open it.
  const thinkOfStopping = () => page.getByTestId('stop-signing').click()
  // Unlike the bare question above, this also answers it, so the signature is called off.
  const stop = async () => {
    await thinkOfStopping()
    await page.getByTestId('confirm-dialog').getByRole('button').last().click()
  }
  // Each entry has what to prepare before the press, what to do while the signature is under way,
  // and the message that has to appear.
  const failures: [prepare: () => unknown, during: () => unknown, message: string][] = [
    [() => service.next({ path: '/sign/sim-ca', code: '0x1', message: 'Hết lượt ký' }), () => {}, 'Hết lượt ký'],
    [
      () => service.next({ path: RESULT, data: { status: 'ERROR', message: 'SIM đã khóa' } }),
      thinkOfStopping,
      'SIM đã khóa',
    ],
    [() => service.next({ path: RESULT, times: 5, data: null }), () => {}, 'xem kết quả'],
    [() => service.next({ path: RESULT, held: true }), stop, 'Quá trình ký đã dừng'],
    [() => {}, () => context.setOffline(true), 'Không có kết nối mạng'],
  ]
  for (const [i, [prepare, during, message]] of failures.entries()) {
    await prepare()
    await untilSettled(page)
    // The box stays where it was dropped after a failure, so each round signs again without
    // another drag.
    await signButton(page).dblclick()
    await expect(signingResult(page)).toBeVisible()
    // What becomes of a signature is open only once the service has been asked for it.
    await expect.poll(() => service.calls('/sign/sim-ca')).toHaveLength(i + 1)
    // Going offline or stopping counts as happening during the signature only because the request
    // was awaited just before.
    await during()
    await expect(signingResult(page)).toContainText(message)
    // In rounds 2 and 4 the service took the request but no result came back, after five empty
    // answers or a lost connection, so the outcome is unknown. In the other rounds the failure is
    // certain.
    await expect(signingResult(page)).toContainText([2, 4].includes(i) ? 'Chưa rõ kết quả' : 'Ký thất bại')
    // Both resets run after every round, whichever one needed them; a held answer or a dead
    // connection would otherwise spoil the next.
    await context.setOffline(false)
    await service.release()
    await page.getByTestId('close-result').click()
  }

  // One lost answer about the result doesn't end the signing: it still comes to success.
  await service.next({ path: RESULT, drop: true })
  await untilSettled(page)
  await signButton(page).click()
  await expect(signingResult(page)).toBeVisible()
  // The toast may be gone again once the message has been tapped.
  await Promise.all([
    expect(page.getByTestId('toast-success')).toBeVisible(),
    openFromShade(page, { userId: '2001', contractId: '105', route: 'DetailContract', title: 'Hợp đồng' }),
  ])
  // What was tapped meanwhile opens now, over the list that the signed contract has left.
  await expect(page.getByTestId('detail-actions')).toBeVisible()
  await page.getByTestId('back').last().click()
  await expect(rows(page).first()).toBeVisible()
  await expect(page.getByTestId('contract-106')).toHaveCount(0)
})

test('back in the moment of the press signs nothing, and a signature under way is called off with its step', async ({
  page,
  service,
}) => {
  await signedIn(page, 'contract')
  await openByMessage(page, service, '106')
  await startSigning(page, SIM_CA)
  await drag(page, signatureToPlace(page), 60, 100)
  // The click and the event are sent in one go inside the page. As two separate steps of the test,
  // they would leave time for the signing to begin.
  await signButton(page).evaluate((button: HTMLElement) => {
    button.click()
    window.dispatchEvent(new Event('parvela:back'))
  })
  await expect(placementActions(page)).toHaveCount(0)
  await page.getByTestId('stepOne.next').click()
  await untilSettled(page)
  await drag(page, signatureToPlace(page), 60, 100)
  // The count is taken only after the way back to the pages, so a request that left late would be
  // noticed too.
  expect(await service.calls('/sign/sim-ca')).toHaveLength(0)

  await service.next({ path: 'sign-transaction-result', held: true })
  await signButton(page).click()
  await expect.poll(() => service.calls('/sign/sim-ca')).toHaveLength(1)
  // The reset closes the step from within the app while the result is held. It has to take the
  // result window away and send exactly one cancellation.
  await page.evaluate(() => (window as unknown as { store: Store }).store.viewFileStore.resetAfterClose())
  await expect(signingResult(page)).toHaveCount(0)
  await expect(page.getByText('Quá trình ký đã dừng')).toBeVisible()
  expect(await service.calls('/sign/cancel')).toHaveLength(1)
})

test('a person signs with the code that was sent, after a wrong one and a look back', async ({ page, service }) => {
  await signedIn(page, 'person')
  const contract = rows(page).nth(3)
  // The row's id is kept now, because the contract has to be missing from the list at the end.
  const id = await contract.getAttribute('data-testid')
  await contract.click()
  await startSigning(page)
  await drag(page, signatureToPlace(page), 60, 100)
  const next = placementActions(page).getByTestId('stepThree.next')
  // The two refusals of a code lead to different places: this one goes back to the choice of a
  // method, while the one with code 0x1 below stays on the code step.
  await service.next({ path: 'generate-transaction', code: '0x002006', message: 'Không gửi được mã cho số này' })
  await next.click()
  await page.getByRole('alertdialog').getByRole('button').click()
  await expect(placementActions(page)).toHaveCount(0)
  await page.getByRole('radio').first().click()
  await page.getByTestId('stepOne.next').click()
  await drag(page, signatureToPlace(page), 60, 100)
  await next.click()
  await expect(page.getByTestId('code-sent')).toBeVisible()
  await service.next({ path: 'generate-transaction', code: '0x1', message: 'Tổng đài đang bận' })
  await page.getByTestId('stepFour.reSendOTP').click()
  await page.getByRole('alertdialog').getByRole('button').click()
  await expect(page.getByTestId('code-sent')).toHaveCount(0)
  const code = page.getByTestId('otp')
  const signByCode = page.getByTestId('stepFour.sign')
  await code.fill('111111')
  await signByCode.click()
  await expect(page.getByTestId('toast-error')).toContainText('không đúng')
  await expect(code).toHaveValue('')
  await page.getByTestId('stepFour.reSendOTP').click()
  // The four requests are the refused first one, the one that was sent, the refused repetition and
  // this repetition.
  await expect.poll(() => service.calls('generate-transaction')).toHaveLength(4)
  await page.getByTestId('stepFour.back').click()
  // Leaving the code step calls off the transaction at the service, while the box on the page
  // stays, so the next try needs no drag.
  await expect.poll(() => service.calls('/sign/cancel')).not.toHaveLength(0)

  await expect(page.getByTestId('signature')).toHaveCount(1)
  await untilSettled(page)
  await next.click()
  await code.fill('123456')
  await signByCode.dblclick()
  await expect(page.getByTestId('toast-success')).toBeVisible()
  await expect(rows(page).first()).toBeVisible()
  await expect(page.getByTestId(id!)).toHaveCount(0)
  // One request for the wrong code and one for the right one; the double click added none.
  expect(await service.calls('/sign/otp')).toHaveLength(2)
})

test('signatures that wait for the user are confirmed, each with its line in the result', async ({ page, service }) => {
  await signedIn(page, 'contract')
  await openByMessage(page, service, '223')
  await expect(page.getByTestId('planned-signature').getByRole('img', { name: 'Tạ Hữu Phước' })).toHaveCount(2)
  const chooseSimCard = async () => {
    await page.getByTestId('detail-actions').getByTestId('shortenFunc.signConfirmation').click()
    const simCards = page.getByTestId(`methods-${SIM_CA}`)
    await simCards.getByRole('button').first().click()
    await simCards.getByRole('radio').first().click()
    // The contract has a button with the same test id, so last() picks the one on the step of the
    // methods.
    await page.getByTestId('shortenFunc.signConfirmation').last().click()
  }
  // This answer serves one request: the first choice meets a name that doesn't match and is
  // cancelled, and the second goes through to the confirmation.
  await service.next({ path: 'getServiceType', data: { checkName: true } })
  await chooseSimCard()
  await expect(page.getByTestId('toast-info')).toContainText('không khớp')
  await page.getByTestId('stepOne.cancel').click()
  await chooseSimCard()
  await expect(page.getByTestId('confirm-signing')).toContainText('Sim CA')
  await untilSettled(page)
  await page.getByTestId('confirm').dblclick()
  await expect(signingResult(page).getByTestId('signing-result-row')).toHaveCount(3)
  await expect(page.getByTestId('toast-success')).toBeVisible()
  await expect(rows(page).first()).toBeVisible()
  const sent = await service.calls('/sign/sim-ca')
  // Three signatures are listed in the result, yet a single request carries them, marked as a
  // confirmation.
  expect(sent.map(({ body }) => body)).toEqual([expect.objectContaining({ signApprove: true })])
})

test("nobody finds the last user's signature on the phone, and the default certificate can be set aside", async ({
  page,
  service,
}) => {
  await signedIn(page, 'contract')
  await openByMessage(page, service, '106')
  await page.getByTestId('detail-actions').getByTestId('shortenFunc.sign').click()
  // The note and the position are what the first user leaves behind; the second user must find
  // neither.
  await page.getByTestId('note').fill('Ý kiến của Minh Anh')
  await page.getByTestId('signature-settings').getByRole('button').first().click()
  await page.getByRole('checkbox', { name: 'Chức vụ' }).click()
  await page.getByTestId('position').fill('Giám đốc')
  await page.getByTestId('stepOne.next').click()
  await expect(signatureToPlace(page)).toBeVisible()
  await placementActions(page).getByTestId('stepThree.cancel').click()
  await page.getByTestId('back').last().click()
  await page.getByTestId('tab-setting').click()
  await page.getByTestId('setting.logOut').click()
  // The entry in the settings and the button that confirms may share this name, so the last match
  // is taken.
  await page.getByRole('button', { name: 'Đăng xuất' }).last().click()

  await text(page, 'loginScreen.switchAccount').click()
  await signIn(page, 'manager')
  const contract = rows(page).nth(4)
  const id = await contract.getAttribute('data-testid')
  await contract.click()
  await page.getByTestId('detail-actions').getByTestId('shortenFunc.sign').click()
  // This account has a default certificate, so the pages open without a choice of method. The
  // signature prepared for them has to show the new user's name and not the earlier position.
  await expect(page.getByTestId('hidden-signature')).toContainText('Lương Bảo Châu')
  await expect(page.getByTestId('hidden-signature')).not.toContainText('Giám đốc')
  await expect(signatureToPlace(page)).toBeVisible()
  await page.getByTestId('more-actions').last().click()
  await page.getByTestId('stepThree.chooseAnotherMethod').click()

  await expect(page.getByTestId('note')).toHaveValue('')
  // Another certificate is chosen in place of the default one, and the signing has to work with it
  // as well.
  const certificates = page.getByTestId(`methods-${EASY_CA}`)
  await certificates.getByRole('button').first().click()
  await certificates.getByRole('radio').last().click()
  await page.getByTestId('stepOne.next').click()
  await untilSettled(page)
  await drag(page, signatureToPlace(page), 60, 100)
  await signButton(page).click()
  await expect(page.getByTestId('toast-success')).toBeVisible()
  await expect(rows(page).first()).toBeVisible()
  await expect(page.getByTestId(id!)).toHaveCount(0)
})
