/*
 * Tests what is passed on to other people: forwarding a finished document, handing over the stamp,
 * asking for initials, replacing whoever refused to stamp, and sending an automatic forwarding
 * again. Documents are reached from the user's own lists, by the menu of a row or by opening them,
 * and people are then picked by name in a shared picker. Several tests make the first request
 * fail, so that the second attempt shows whether the choices and notes were kept. The recorded
 * bodies tell who was sent to the service.
 */
import type { Page } from '@playwright/test'
import { agree, documents, expect, PASSWORD, press, pressBack, type Service, test, text } from './app'

const FINISHED = 4
/** Documents of the user's own, with their status. */
const [FORWARDED, CANCELLED, STAMP_REFUSED] = [
  [20141, FINISHED],
  [20145, 5],
  [20149, 12],
]

const sent = async (service: Service, path: string) =>
  (await service.calls(path)).map(({ body }) => body as Record<string, unknown>)

/** The user's own documents of a status. */
const showOwn = async (page: Page, status: number) => {
  await press(page, 'list-type-myCreatedDocInternal')
  await press(page, `status-${status}`)
  await expect(documents(page).first()).toBeVisible()
}
/** Chooses an action from the menu of the first row, and gives the document's id. */
const choose = async (page: Page, action: string) => {
  // Takes the first row, so the wanted list has to be shown before this is called.
  const menu = page.getByTestId(/^menu-/).first()
  await menu.click()
  // The same words may also exist in an element that is not shown, so only the visible one is
  // clicked.
  await text(page, action).filter({ visible: true }).click()
  return (await menu.getAttribute('data-testid'))!.replace('menu-', '')
}
/** Opens a document and a section of what is known of it. */
const read = async (page: Page, [number, status]: number[], section: string) => {
  await showOwn(page, status)
  // Rebuilds the row's test id from the number, as the ids are the Base64 form of `document:` and
  // that number.
  await press(page, `contract-${btoa(`document:${number}`)}`)
  await expect(page.getByTestId('choose-file')).toBeVisible()
  await text(page, 'detailContract.tabInfo').click()
  await page.getByTestId(`detailContract.${section}`).getByRole('button').first().click()
}
/**
 * Works only for a name that leaves a single match, since a click on several would fail.
 */
const add = async (page: Page, name: string) => {
  await page.getByTestId('person-search').fill(name)
  await page.getByTestId('person').filter({ hasText: name }).click()
}

test.beforeEach(async ({ page }) => {
  await page.goto('/')
  await text(page, 'loginScreen.ssoOrbanix').click()
  await page.getByTestId('username').fill('NV001')
  await page.getByTestId('password').fill(PASSWORD)
  await page.getByTestId('password').press('Enter')
  await expect(documents(page).first()).toBeVisible()
})

test('a document is forwarded to colleagues, and those whom it has not reached are named', async ({
  page,
  service,
}) => {
  await showOwn(page, FINISHED)
  await choose(page, 'shortenFunc.contractForwardingInternal')
  await press(page, 'multi-select')
  // The first visit only loads the people and is then left. On the second visit they can be chosen
  // while the new request is still held.
  await expect(page.getByText('Khổng Minh Trí')).toBeVisible()
  await pressBack(page)
  // When released, this answer offers nobody at all, which must not take away the two who were
  // chosen.
  await service.next({ path: '/users/forward-contract', held: true, data: { dataRow: [] } })
  const contractId = await choose(page, 'shortenFunc.contractForwardingInternal')
  await press(page, 'multi-select')
  for (const name of ['Khổng Minh Trí', 'Bạch Tuyết Nhung']) await page.getByText(name).first().click()
  await expect(page.getByTestId('forward-contract')).toContainText('(2/10)')
  await press(page, 'to-note')
  // Those who were chosen stay, whomever the service offers by now.
  await service.release()

  // The first attempt to send fails. The note has to survive both the step back to the people and
  // this failure, as it is typed only once.
  await service.next({ path: '/contract-shared/shared', code: '9', message: 'Hệ thống bận' })
  await page.getByTestId('reason').fill('Để biết')
  await pressBack(page)
  await press(page, 'to-note')
  await press(page, 'submit-reason')
  await expect(page.getByText('Hệ thống bận')).toBeVisible()
  await expect(page.getByTestId('reason')).toHaveValue('Để biết')
  await press(page, 'submit-reason')

  const result = page.getByTestId('forward-result')
  // The list must match in number and order: the first person is shown with the reason why the
  // document did not arrive, the second by name.
  await expect(result.getByTestId('chosen-person')).toHaveText([
    /Khổng Minh Trí.*Tài khoản đã bị khoá/,
    /Bạch Tuyết Nhung/,
  ])
  // The request lists 6001 before 6005 although 6005 was chosen first; the comparison below
  // depends on this order. The last call is taken because the earlier one failed.
  const receiverId = [
    { id: '6001', fullName: 'Bạch Tuyết Nhung' },
    { id: '6005', fullName: 'Khổng Minh Trí' },
  ]
  expect((await sent(service, '/contract-shared/shared')).at(-1)).toEqual({ contractId, receiverId, note: 'Để biết' })
})

test('the stamp is handed to several people, whom nobody loses by a slip', async ({ page, service }) => {
  await showOwn(page, FINISHED)
  const contractId = await choose(page, 'shortenFunc.transferStamp')
  // The name holds a plus sign, which a query string turns into a space unless it is escaped.
  await add(page, 'Thái Bảo + Trâm')
  await add(page, 'Lục Thảo Vy')
  // Choosing the same person again neither doubles nor removes them, so two remain.
  await add(page, 'Lục Thảo Vy')
  await expect(page.getByTestId('chosen-person')).toHaveCount(2)
  await page.getByTestId('people-picker').getByRole('button', { name: 'Đóng' }).first().click()
  // Closing with people chosen asks first, and declining keeps them.
  await page.getByTestId('confirm-dialog').getByRole('button', { name: 'Bỏ qua' }).click()

  await service.next({ path: '/contract/marker-user', code: '9', message: 'Hệ thống bận' })
  await press(page, 'submit-people')
  await agree(page)
  await expect(page.getByTestId('toast-error')).toBeVisible()
  // The picker stays open after the failure with its people in place, so it can be submitted again
  // as it is.
  await press(page, 'submit-people')
  await agree(page)
  await expect(page.getByTestId('toast-success')).toBeVisible()
  await expect(page.getByTestId('people-picker')).toHaveCount(0)
  // Skips the body of the failed attempt and checks the one that succeeded.
  const [, body] = await sent(service, '/contract/marker-user')
  expect(body).toMatchObject({ contractId, userMarkers: [{ userId: '6011' }, { userId: '6006', id: '6006' }] })
})

test('initials are asked of two people, each with a choice of their own', async ({ page, service }) => {
  await documents(page).first().click()
  await press(page, 'more-actions')
  await press(page, 'shortenFunc.forwardInitial')
  await add(page, 'Ninh Thế Anh')
  await add(page, 'Ông Thục Quyên')
  // Ticks the box of the second person only. The bodies below show that the choice belongs to the
  // person and not to the request: false for the first, true for the second.
  await page.getByRole('checkbox').last().click()
  await press(page, 'submit-people')
  await agree(page)
  await expect(page.getByTestId('toast-success')).toBeVisible()
  const [{ userInitials }] = await sent(service, '/contract/initial-user-v2')
  expect(userInitials).toMatchObject([
    { fullName: 'Ninh Thế Anh', isShowImageSignature: false },
    { fullName: 'Ông Thục Quyên', isShowImageSignature: true },
  ])
  await text(page, 'detailContract.tabInfo').click()
  await press(page, 'detailContract.initialList')
  await expect(page.getByTestId('person-card')).toHaveCount(2)
})

test('whoever refused to stamp is replaced by somebody else, or done without', async ({ page, service }) => {
  await read(page, STAMP_REFUSED, 'listMarker')
  await press(page, 'detailContract.changeUserMarker')
  await add(page, 'Diệp Hồng Quân')
  await add(page, 'Lục Thảo Vy')
  // Here the back key closes the picker without a question, even with somebody chosen, and nothing
  // is sent.
  await pressBack(page)
  await expect(page.getByTestId('people-picker')).toHaveCount(0)

  await page.getByTestId('person-card').last().getByRole('button').first().click()
  await press(page, 'detailContract.skipStamper')
  // Doing without the stamper fails, and the screen must still allow the replacement that follows.
  await service.next({ path: '/contract/skip-marker-user', code: '9', message: 'Hệ thống bận' })
  await agree(page)
  await expect(page.getByText('Hệ thống bận')).toBeVisible()

  await press(page, 'detailContract.changeUserMarker')
  await add(page, 'Diệp Hồng Quân')
  // Only one person can take the place, so the second choice replaces the first: the id sent,
  // 6006, is that of "Lục Thảo Vy".
  await add(page, 'Lục Thảo Vy')
  await press(page, 'submit-people')
  await agree(page)
  await expect(page.getByTestId('contract-info')).toHaveCount(0)
  const [body] = await sent(service, '/contract/change-marker-user')
  expect(body).toMatchObject({ userIdNew: '6006' })
})

test('a cancelled document tells who ended it, when and why', async ({ page }) => {
  await read(page, CANCELLED, 'information')
  // The time is checked by its shape alone, while the name before it and the reason after it must
  // match exactly.
  await expect(page.getByTestId('detailContract.information')).toContainText(
    /Đặng Ngọc Mai lúc \d\d\/\d\d\/\d{4} \d\d:\d\d.*Hai bên thống nhất ký lại theo mẫu mới/,
  )
})

test('a receiver whom a document has not reached by itself gets it again', async ({ page, service }) => {
  await read(page, FORWARDED, 'listOfAutomaticDocumentForwarding')
  await press(page, 'forward-again')
  await agree(page)
  await expect(page.getByTestId('toast-success')).toBeVisible()
  // The offer must go once it has been used, and the single recorded call confirms that one press
  // sent it once.
  await expect(page.getByTestId('forward-again')).toHaveCount(0)
  expect(await sent(service, '/forward-shared-config')).toHaveLength(1)
})
