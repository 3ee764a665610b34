/*
 * Drives AddCustomer_Store through its public methods against faked answers, and judges it by the
 * requests sent, the form's state and the messages shown. Most of the cases concern timing: an
 * answer, a picture or a save is held back while the user opens somebody else, deletes or submits.
 * The rest cover refusals by code, a lost answer and the checks between steps. A fresh store, made
 * observable and given stubbed sibling stores, is built before each test; answers are replaced by
 * assigning to the shared table, and a request that should be slow must be held before the action
 * that sends it.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { withTemporaryFile } from '@/core/api/download'
import { AuthApis } from '@/core/api/endpoints'
import { answers, hold, LOST, refused, sent, serve } from '@/core/api/testService'
import { contractEdition } from '@/core/edition'
import { i18n } from '@/core/i18n'
import { observableStore } from '@/core/observableStore'
import { SessionEnded } from '@/core/session'
import type { Store } from '@/core/store'
import { toasts } from '@/core/toasts'
import { showAlert } from '@/platform/alert'
import { NativeToast } from '@/platform/nativeToast'
import { pickPicture } from '@/platform/pickPicture'
import type { PickedPicture } from '@/platform/pickPicture.types'
import { AddCustomer_Store } from '@/stores/customers/AddCustomer_Store'

vi.mock('@/core/api/download', () => ({ withTemporaryFile: vi.fn() }))

const person = (id: number) => ({
  id,
  customerType: 10000,
  name: `Khách ${id}`,
  certificateNo: `00${id}`,
  attachmentImages: [{ id: `p${id}`, fileType: '4003', fileName: 'Mặt trước.png' }],
})

/**
 * Settles the latest stored picture's download. It is reassigned whenever withTemporaryFile is
 * called, so it can be used only after a customer with a picture was opened.
 */
let picture: (content: string) => void
let customers: { comp: ReturnType<typeof vi.fn>; find: ReturnType<typeof vi.fn>; isShowCustomerMenu: boolean }
let form: AddCustomer_Store

/**
 * Without an id the wizard opens for adding, since customerId stays undefined and isAddCustomer is
 * derived from that.
 */
const open = (customerId?: number) => form.comp({ customerId })

beforeEach(() => {
  toasts.hide()
  // Presses the first button of an alert at once, so that a save which waits for the user's choice
  // goes on by itself.
  vi.mocked(showAlert).mockImplementation((_, __, buttons) => buttons?.[0].onPress?.())
  serve({ '': [], [AuthApis.getDetailCustomerById(1)]: person(1), [AuthApis.getDetailCustomerById(2)]: person(2) })
  // Stored pictures stay on their way until a test calls picture(). Opening a customer still
  // finishes, because loadCustomer does not await loadPictures.
  vi.mocked(withTemporaryFile).mockImplementation(() => new Promise((arrive) => (picture = arrive as never)))
  customers = { comp: vi.fn(async () => undefined), find: vi.fn(async () => []), isShowCustomerMenu: true }
  const addresses = { ensureAddressData: async () => true, provinces: [], districts: [], wards: [] }
  const siblings = { customers, addresses }
  vi.spyOn(contractEdition, 'stores').mockReturnValue(siblings as never)
  form = observableStore(
    new AddCustomer_Store({
      loginStore: { userId: '1', enterpriseId: '9', enterpriseType: 1 },
    } as unknown as Store),
  )
})

it('fills the form with the customer that was opened last, however late the answers come', async () => {
  // Customer 1 is asked for first and answers last. By then the second opening has made wanted()
  // false, so loadCustomer returns before it writes anything to the form.
  const answerLate = hold(AuthApis.getDetailCustomerById(1))
  const first = open(1)
  await open(2)
  answerLate(person(1))
  await first
  expect([form.form.name, form.isShowLoading]).toEqual(['Khách 2', false])
})

it('says why a customer did not come, in place of an empty form that could be saved over them', async () => {
  answers[AuthApis.getDetailCustomerById(1)] = refused('Không có quyền')
  await open(1)
  expect([form.error, form.customer]).toEqual(['Không có quyền', null])
})

// The download is never settled here, so the slot has no content at the time of saving. The stored
// record itself has to go back in attachmentImages, or the edit would drop the picture.
it('keeps the stored pictures of a customer who is saved before they have arrived', async () => {
  await open(1)
  const onSaved = vi.fn()
  await form.submit(onSaved)
  expect(sent(AuthApis.editCustomer)).toMatchObject([{ id: 1, attachmentImages: person(1).attachmentImages }])
  expect(onSaved).toHaveBeenCalled()
})

it('puts no stored picture in a place that the user has changed meanwhile', async () => {
  await open(1)
  // The deletion leaves an emptied slot marked as changed. When the content arrives, loadPictures
  // finds that the slot is no longer untouched and drops it, and the edit then carries no picture
  // at all.
  form.deleteImageProfile('4003')
  picture('b2xk')
  await vi.waitFor(() => expect(form.images['4003']).toMatchObject({ fileContentBase64: '', isChanged: true }))
  await form.submit(vi.fn())
  expect(sent(AuthApis.editCustomer)).toMatchObject([{ attachmentImages: [] }])
})

it('is not saved before a picture that was chosen has been read', async () => {
  await open(1)
  // Holds the resolver of the picker, so that the first submit falls between choosing the picture
  // and reading it. That submit must send nothing; the second, after picking has finished, uploads
  // the one picture.
  let read = (_: PickedPicture) => {}
  vi.spyOn(pickPicture, 'fromLibrary').mockReturnValue(new Promise((resolve) => (read = resolve)))
  const picking = form.pickPicture('4005', 'library')
  await form.submit(vi.fn())
  expect(sent(AuthApis.editCustomer)).toEqual([])
  read({ uri: 'a', name: 'a.png', type: 'image/png', size: 1, width: 1, height: 1, base64: 'eA==' })
  await picking
  await form.submit(vi.fn())
  expect(sent(AuthApis.uploadProfile)).toMatchObject([[{ fileType: '4005', fileName: 'a.png' }]])
})

it('keeps the old picture when the new one could not be sent, and says so', async () => {
  await open(1)
  const changed = { ...form.images['4003'], fileContentBase64: 'data:new', isChanged: true }
  form.images = { ...form.images, 4003: changed }
  // A refused upload does not stop the save: the edit still goes out with the stored picture, and
  // the user gets a warning rather than an error.
  answers[AuthApis.uploadProfile] = refused('Hệ thống bận')
  await form.submit(vi.fn())
  expect(sent(AuthApis.editCustomer)).toMatchObject([{ attachmentImages: person(1).attachmentImages }])
  expect(toasts.current?.type).toBe('warning')

  // An ended session, unlike a refusal, does stop the save. The count stays at 1, which is the
  // edit from the submit before.
  answers[AuthApis.uploadProfile] = new SessionEnded()
  await form.submit(vi.fn())
  expect(sent(AuthApis.editCustomer)).toHaveLength(1)
})

it('saves what the form said when the button was pressed, whoever is opened meanwhile', async () => {
  await open(1)
  // The changed picture makes the save begin with an upload, and holding that leaves a gap in
  // which customer 2 is opened. The edit sent afterwards must still carry id 1 and the name from
  // before the gap.
  const keepPicture = hold(AuthApis.uploadProfile)
  form.images = { ...form.images, 4003: { ...form.images['4003'], fileContentBase64: 'data:new', isChanged: true } }
  answers[AuthApis.editCustomer] = refused('', '0x00118')
  const onSaved = vi.fn()
  const saving = form.submit(onSaved)
  await open(2)
  keepPicture([])
  await saving
  expect(sent(AuthApis.editCustomer)).toMatchObject([{ id: 1, name: 'Khách 1' }])
  // The refusal belongs to a wizard that is no longer open, so it neither closes the new one nor
  // shows the dialog about a taken paper in it.
  expect([onSaved.mock.calls.length, form.isOpenModalError]).toEqual([0, false])
})

// The columns are the refusal's code, whether onSaved is called, how many add requests go out and
// how many alerts appear. With 0x010092 the pressed button sends the customer again with isSmsSend
// false; that is refused too, hence two requests and two alerts. 0x00118 shows no alert because it
// opens the store's own dialog.
it.each([
  ['0x00118', false, 1, 0],
  ['0x00117', false, 1, 1],
  ['0x00116', true, 1, 1],
  ['0x010092', false, 2, 2],
])('a refusal with %s closes the wizard: %s', async (code, isClosed, requests, messages) => {
  await open()
  form.change({ isSmsSend: true })
  answers[AuthApis.addCustomer] = refused('Không được', code)
  const onSaved = vi.fn()
  await form.submit(onSaved)
  expect(sent(AuthApis.addCustomer).map((it) => it.isSmsSend)).toEqual([true, false].slice(0, requests))
  expect([onSaved.mock.calls.length > 0, vi.mocked(showAlert).mock.calls.length]).toEqual([isClosed, messages])
  expect(form.isOpenModalError).toBe(code === '0x00118')
})

it('looks whether a customer was saved whose answer was lost, before it adds them again', async () => {
  await open()
  form.change({ name: 'An', certificateNo: '0012' })
  const onSaved = vi.fn()
  answers[AuthApis.addCustomer] = LOST
  await form.submit(onSaved)
  expect([onSaved.mock.calls.length, toasts.current?.type]).toEqual([0, 'error'])

  // The row found has the name and number of the form, and its createdBy of 1 corresponds to the
  // userId '1' of the login. The second submit therefore counts as a success, though the add
  // request would still get no answer.
  customers.find.mockResolvedValue([{ id: 5, name: 'An', certificateNo: '0012', createdBy: 1 }])
  await form.submit(onSaved)
  expect(customers.find).toHaveBeenCalledWith('0012')
  expect([onSaved.mock.calls.length, toasts.current?.type]).toEqual([1, 'success'])
  expect(sent(AuthApis.addCustomer)).toHaveLength(1)
})

it('lets the number of a paper be corrected that the service has already', async () => {
  await open(1)
  expect(form.fixed).toContain('certificateNo')
  answers[AuthApis.editCustomer] = refused('', '0x00118')
  await form.submit(vi.fn())
  // Closing the dialog leaves isPaperTaken set, and that is what takes certificateNo out of the
  // fixed fields.
  form.correctPaper()
  expect(form.fixed).not.toContain('certificateNo')
})

it('finds a new customer in the guest view by their number first', async () => {
  customers.isShowCustomerMenu = false
  await open()
  form.change({ certificateNo: '0012' })
  await form.submit(vi.fn())
  // The order matters: the search by number is awaited within the save, and the plain reload
  // follows once the save is done.
  expect(customers.comp.mock.calls).toEqual([['0012'], []])
})

it('leads to the first step where something is missing, and says what only from then on', async () => {
  await open()
  expect(form.problems.name).toBeUndefined()
  // Asking for step 2 ends at 0 because the name is missing. Once the first step is complete, the
  // same call ends at 1, where the phone is missing. The problems hold translation keys, while the
  // toast shows the translated text.
  form.setCurrentPosition(2)
  expect([form.currentPosition, form.problems.name]).toEqual([0, 'addCustomer.nameCustomerError'])
  form.change({ name: 'An', certificateNo: '1', issuedDate: new Date(), issuedAt: 'Hà Nội' })
  form.setCurrentPosition(2)
  expect([form.currentPosition, form.problems.phone]).toEqual([1, 'addCustomer.phoneError'])
  expect(vi.mocked(NativeToast.showWithGravity).mock.lastCall?.[0]).toBe(i18n.t('addCustomer.phoneError'))
})

it('begins with what was read from photographs, and with the photographs', async () => {
  const pictures = ['a.png', 'b.jpg'].map((fileName) => ({ fileName, base64: 'eA==', size: 1 }))
  // With no customer recognised, fillIn returns early: the pictures are dropped too, and the form
  // stays empty without an error.
  await form.comp({ recognised: { customer: null, pictures } })
  expect([form.error, form.form.name]).toEqual([null, ''])
  await form.comp({ recognised: { customer: { ...person(1), certificateId: 30000 }, pictures } })
  expect(form.form).toMatchObject({ name: 'Khách 1', certificateId: 30000 })
  // Pictures are placed by their position, so the second one lands in the second kind, 4004. The
  // certificateId of 30000 that was read wins over the default.
  expect(form.images['4004']).toMatchObject({ fileName: 'b.jpg', fileContentBase64: 'data:image/png;base64,eA==' })
})

it('asks again for groups that did not come with the customer, before it shows none', async () => {
  answers[AuthApis.getGroupNameCustomer] = LOST
  await open(1)
  // Lost groups do not fail the opening; they leave groupCustomersEdit null beside a loaded
  // customer. When nobody is loaded, as in the last opening, nothing can be lacking.
  expect(form.lacksGroups).toBe(true)
  answers[AuthApis.getGroupNameCustomer] = [{ id: 3, name: 'VIP' }]
  await form.findGroups()
  expect(form).toMatchObject({ lacksGroups: false, groupCustomers: [{ id: 3 }] })
  await open()
  expect(form.lacksGroups).toBe(false)
})
