/*
 * Drives the registration wizard through opening, ordering, signing and hand-over, against a faked
 * service and a faked clock. Before each test a fresh root store is built, the address lists are
 * stubbed and default answers are served. A test then replaces single entries of the shared
 * `answers`, calls the wizard, and checks its fields or the requests that `sent` returns. Polling
 * runs on timers, so a waiting order moves on only when the test advances the clock.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { answers, inTurn, LOST, refused, sent, serve } from '@/core/api/testService'
import { Store } from '@/core/store'
import { toasts } from '@/core/toasts'
import type { AddressItem } from '@/stores/shared/addressCache'

// Vitest hoists this call above the imports, so the store already loads with the replacement.
vi.mock('@/core/api/download', () => ({
  withTemporaryFile: async ({ url }: { url: string }) => {
    if (url.endsWith('/lost')) throw new Error('HTTP 404')
    // The id is the last part of the URL, which lets a test tell that attachment 'a80' was the one
    // fetched.
    return { base64: 'kept', fileName: 'kept.png', size: 9, id: url.split('/').at(-1) }
  },
}))

/**
 * A reply in which the service says no. LOST, in contrast, stands for no answer at all, after
 * which the store has to find out how the order stands.
 */
const refusal = refused('Bận')
/**
 * Orders looked up are called V1, while a newly created one gets V2 from the default answers, so
 * the id shows which answer the store used.
 */
const order = (status: string, more = {}) => ({ status, orderId: 'V1', ...more })

let root: Store
/**
 * A function, because `root` is replaced before each test.
 */
const wizard = () => root.registerVelunaStore

/**
 * File type 80 fills `fontId` and 81 fills `backId`. The attachment 'lost' makes the faked
 * download fail, so by default the back stays empty.
 */
const profile = {
  name: 'Nguyễn Minh Anh',
  certificateId: 30002,
  sex: false,
  birthday: '15/06/1990',
  phone: '0912000001',
  addresses: [{ address: 'Số 18', cityId: 1, districtId: 11, wardId: '110' }],
  attachments: [
    { id: 'a80', fileType: '80', fileName: 'f.png', size: 1 },
    { id: 'lost', fileType: '81', fileName: 'b.png', size: 1 },
  ],
}
const packages = [
  {
    id: 1,
    productOfferingId: 71,
    name: 'Veluna 12',
    code: 'V12',
    lstValidateCharacteristic: [
      { code: 'PREPAID_DURATION', lstValue: '12' },
      { code: 'TYPE', lstValue: 'CN' },
    ],
  },
]

const open = async (current: unknown = order('DONE')) => {
  answers['get-status-veluna-register'] = current
  // The packages come first: fetching them resets the wizard and would wipe whatever `comp` had
  // loaded. With the default DONE there is no order to take up, so the form opens editable at step
  // 0.
  await wizard().getListVelunaPackage()
  await wizard().comp()
}
/** Sends the form of the second step. */
const submit = async () => {
  // What counts as reached depends on the step, so the wizard has to stand at 1 for WAIT_SIGN to
  // let the user continue.
  wizard().setCurrentPosition(1)
  const { informationCustomer, fontId } = wizard()
  await wizard().createOrValidateOrder(informationCustomer!, { fontId, face: { base64: 'new', fileName: '', size: 1 } })
}

beforeEach(() => {
  vi.useFakeTimers()
  root = new Store()
  root.loginStore.set({ userId: '1', enterpriseId: '9' })
  const place = (id: number, name: string, isNew = false) => ({ id, name, isNew }) as AddressItem
  vi.spyOn(root.addressStore, 'ensureAddressData').mockResolvedValue(true)
  // Hà Nội exists twice, as 1 in the former division and as 101 in the new one. Only the new one
  // may be chosen for the contact address.
  vi.spyOn(root.addressStore, 'provinces', 'get').mockReturnValue([place(1, 'Hà Nội'), place(101, 'Hà Nội', true)])
  vi.spyOn(root.addressStore, 'districts', 'get').mockReturnValue([place(11, 'Quận Hoàn Kiếm')])
  vi.spyOn(root.addressStore, 'wards', 'get').mockReturnValue([place(110, 'Phường Hàng Bài')])
  serve({
    'get-list-veluna-packages': { _return: packages },
    'enterprises/9': profile,
    'mapping-area?areaCode=110': {
      _return: {
        lstProductSpecCharDTOs: [
          { province: '101', provinceName: 'Hà Nội', areaCode: '1017', precinctName: 'Phường Cửa Nam' },
        ],
      },
    },
    'create-or-validate-order': { _return: { success: 'true', description: 'V2' } },
    'get-details-order': { _return: { bpId: 5, subscribers: [{ cloudCaInfo: { serialNumber: 'S1' } }] } },
  })
})

afterEach(() => {
  // Ends the polling while the clock is still faked. The toasts are not part of `root`, so they
  // have to be cleared separately.
  root.endWork()
  toasts.hide()
  vi.useRealTimers()
})

// The service is at work in NEW, SIGN and HAND_OVER, so the wizard waits. In the two WAIT statuses
// it is the user's turn and no dialog is shown. DONE and CANCEL lead to no step, and the wizard
// starts without an order.
it.each([
  ['NEW', { currentPosition: 1, dialog: 'waiting' }],
  ['WAIT_SIGN', { currentPosition: 2, dialog: undefined }],
  ['SIGN', { currentPosition: 2, dialog: 'waiting' }],
  ['WAIT_HAND_OVER', { currentPosition: 3, dialog: undefined }],
  ['HAND_OVER', { currentPosition: 3, dialog: 'waiting' }],
  ['DONE', { currentPosition: 0, dialog: undefined, statusProccess: '', orderId: '' }],
  ['CANCEL', { currentPosition: 0, dialog: undefined, statusProccess: '', orderId: '' }],
])('takes up an order that stands at %s', async (status, wanted) => {
  await open(order(status))
  // `wanted` is spread last, so the rows for DONE and CANCEL can replace the status and the id by
  // ''.
  expect(wizard()).toMatchObject({ statusProccess: status, orderId: 'V1', ...wanted })
})

// The former ward 110 is mapped to ward 1017 in province 101, and the new address has no district
// any more. The old one is kept in `oldAddress`.
it('fills the form from the profile, with the address carried over into the new division', async () => {
  await open()
  expect(wizard().informationCustomer).toMatchObject({
    name: 'Nguyễn Minh Anh',
    sex: 'Nữ',
    birthday: new Date(1990, 5, 15),
    expiryDate: undefined,
    oldAddress: 'Số 18, Phường Hàng Bài, Quận Hoàn Kiếm, Hà Nội',
    contactAddress: {
      fullAddress: 'Số 18, Phường Cửa Nam, Hà Nội',
      customerCityId: '101',
      customerWardId: '1017',
      shortAddress: 'Số 18',
    },
  })
  expect(wizard()).toMatchObject({ fontId: { id: 'a80' }, backId: undefined, productIdSelected: 71 })
})

// The first two addresses can't be carried over, so nothing of them is filled in. In the third
// there is no place to carry over, and the street 'Số 18' is kept.
it.each([
  ['is of the new division', { isNewAddress: true }, { fullAddress: '', shortAddress: '' }],
  ['has no counterpart there', { wardId: 5 }, { fullAddress: '', shortAddress: '' }],
  ['names no place', { cityId: null, wardId: null, districtId: null }, { fullAddress: 'Số 18', shortAddress: 'Số 18' }],
])('starts without a place when the address of the profile %s', async (_, address, contactAddress) => {
  answers['enterprises/9'] = { ...profile, addresses: [{ ...profile.addresses[0], ...address }] }
  await open()
  expect(wizard().informationCustomer?.contactAddress).toEqual(contactAddress)
})

it('shows an order under way with what was sent with it, and without a picture that is lost', async () => {
  // The front gets no `idAttachment`, so its picture is expected without an id, while the face
  // keeps 85.
  const file = (fileType: number, path: string) => ({
    fileType,
    fileName: path,
    size: 1,
    idAttachment: fileType === 80 ? null : fileType,
    fileInfo: JSON.stringify({ path }),
  })
  answers['path=face'] = { fileData: 'FACE' }
  // The profile's own back is tried next, as the place is still free, but that download fails too.
  // The front needs no such fallback: the order's picture came, so 'a80' is not taken.
  answers['path=back'] = LOST
  answers['path=front'] = { fileData: 'FRONT' }
  const metadata = JSON.stringify({
    productOffering: { id: 72 },
    sex: 'M',
    birthDate: '1988-01-02',
    contactAddress: 'Số 1, Phường Cửa Nam, Hà Nội',
    customerFile: [file(85, 'face'), file(81, 'back'), file(80, 'front')],
  })
  await open(order('WAIT_SIGN', { metadata }))
  // Package 72 is not in the list that was served; the choice is taken from the order all the
  // same.
  expect(wizard()).toMatchObject({
    productIdSelected: 72,
    face: { base64: 'FACE', id: 85 },
    fontId: { base64: 'FRONT', id: undefined },
    backId: undefined,
    informationSaveCustomer: {
      name: 'Nguyễn Minh Anh',
      sex: 'Nam',
      birthday: new Date(1988, 0, 2),
      contactAddress: { fullAddress: 'Số 1, Phường Cửa Nam, Hà Nội' },
    },
  })
})

it('locks the province that the profile tells, not the one that an earlier order was sent with', async () => {
  const metadata = JSON.stringify({ contactAddress: 'Số 9, Phường An Hòa, Đà Nẵng', customerCityId: '102' })
  // The profile's address maps to 101, which can be chosen, so the province is locked although the
  // order says 102.
  await open(order('WAIT_SIGN', { metadata }))
  expect(wizard().isEnabledSelectProvince).toBe(false)
  // Without an address in the profile there is nothing to lock, and the order's 102 fills the
  // form.
  answers['enterprises/9'] = { ...profile, addresses: [] }
  await open(order('WAIT_SIGN', { metadata }))
  expect(wizard()).toMatchObject({
    isEnabledSelectProvince: true,
    informationCustomer: { contactAddress: { customerCityId: '102' } },
  })
  // Nobody could choose these again: one is unknown, the other only there in the former division.
  answers['enterprises/9'] = profile
  for (const province of ['199', '1']) {
    answers['mapping-area?areaCode=110'] = { _return: { lstProductSpecCharDTOs: [{ province }] } }
    await open()
    expect(wizard().isEnabledSelectProvince).toBe(true)
  }
})

it('sends pictures that the service has by number, and new ones whole', async () => {
  await open()
  await submit()
  const [{ orderDTO }] = sent('create-or-validate-order')
  // The array must match in length, so the back has an entry although no picture was given. The
  // new face came without a file name and gets one. The codes and values of the package are joined
  // in the same order: '12' belongs to PREPAID_DURATION and 'CN' to TYPE.
  expect(orderDTO).toMatchObject({
    customer: { birthDate: '1990-06-15', sex: 'NỮ', contactAddress: 'Số 18, Phường Cửa Nam, Hà Nội' },
    customerFile: [
      { fileName: 'kept.png', idAttachment: 'a80', fileType: 80 },
      { fileName: 'BACK_ID_CARD.png', fileType: 81 },
      { fileName: 'FACE.png', fileBase64: 'new', fileType: 85 },
    ],
    productOrderItem: [
      {
        product: { productCharacteristic: [{}, {}, { name: 'PREPAID_DURATION,TYPE', value: '12,CN' }] },
        productOffering: { id: 71, code: 'V12' },
      },
    ],
  })
})

// In the first row one refusal does not end the waiting; the next answer does. An order that is
// already at WAIT_HAND_OVER takes the wizard from step 1 straight to 3. Without an answer or a
// status the order stays at NEW, so the form remains locked.
it.each<[string, unknown, object]>([
  ['moved on', inTurn(refusal, order('WAIT_SIGN')), { dialog: 'waiting', canContinue: true, currentPosition: 1 }],
  ['far ahead', order('WAIT_HAND_OVER'), { dialog: undefined, currentPosition: 3 }],
  ['complete', order('DONE'), { dialog: 'accepted' }],
  [
    'cancelled for a reason',
    order('CANCEL', { cancelReason: 'Ảnh mờ' }),
    { dialog: 'failed', messageCallApiFail: '[Veluna] - Ảnh mờ' },
  ],
  ['where it was', order('NEW'), { dialog: 'paused', statusProccess: 'NEW' }],
  ['unknown for want of an answer', LOST, { dialog: 'paused', isEditable: false }],
  ['in no status at all', { status: null }, { dialog: 'paused', statusProccess: 'NEW' }],
])('waits until it hears that the order is %s', async (_, status, wanted) => {
  await open()
  // Replaced only after opening, because opening asks for the status too.
  answers['get-status-veluna-register'] = status
  await submit()
  expect(wizard()).toMatchObject({ dialog: 'waiting', orderId: 'V2' })
  await vi.advanceTimersByTimeAsync(5000)
  expect(wizard()).toMatchObject(wanted)
})

it('gives up after thirty refusals, and goes on when the user wants to', async () => {
  await open(order('NEW'))
  answers['get-status-veluna-register'] = refusal
  await vi.advanceTimersByTimeAsync(61_900)
  expect(wizard().dialog).toBe('waiting')
  // These 700 ms cover the last refusal and also the pause between closing one dialog and showing
  // the next.
  await vi.advanceTimersByTimeAsync(700)
  expect(wizard().dialog).toBe('paused')
  // One request came from opening the wizard, the other thirty from the poll.
  expect(sent('get-status-veluna-register')).toHaveLength(31)
  // Not awaited: it pauses on the faked clock, which only moves in the next line.
  void wizard().checkAgain()
  await vi.advanceTimersByTimeAsync(600)
  expect(wizard().dialog).toBe('waiting')
})

it('asks no more once the wizard was left or the session has ended', async () => {
  // `resetForm` is called without its object later on, so this relies on the store binding its
  // methods; `endWork` is bound here.
  for (const leave of [wizard().resetForm, root.endWork.bind(root)]) {
    await open(order('NEW'))
    const asked = sent('get-status-veluna-register').length
    leave()
    await vi.advanceTimersByTimeAsync(10_000)
    expect(sent('get-status-veluna-register')).toHaveLength(asked)
  }
})

// A failure can come as a false status, as an error code or as a refused request. The code has no
// description here, so the general text is shown. An empty answer counts as success, and the
// wizard waits from SIGN.
it.each([
  [
    { status: false, message: 'Hết hạn' },
    { dialog: 'failed', messageCallApiFail: 'Hết hạn' },
  ],
  [{ error: '40001' }, { dialog: 'failed', messageCallApiFail: 'Lỗi hệ thống, vui lòng thử lại' }],
  [refused('Không đúng bước'), { dialog: 'failed', messageCallApiFail: 'Không đúng bước' }],
  [{}, { dialog: 'waiting', statusProccess: 'SIGN' }],
])('tells what became of the signature: %o', async (answer, wanted) => {
  await open(order('WAIT_SIGN'))
  answers['accept-sign'] = answer
  await wizard().acceptSign('123456')
  expect(wizard()).toMatchObject(wanted)
})

it('finds out how the order stands when nobody tells whether it was taken', async () => {
  await open()
  // The new order's id is lost with the answer, so the store asks for the enterprise's current
  // order and takes up V1.
  answers['create-or-validate-order'] = LOST
  answers['get-status-veluna-register'] = order('NEW')
  await submit()
  expect(wizard()).toMatchObject({ orderId: 'V1', currentPosition: 1, dialog: 'waiting' })
})

it('accepts no hand-over with the papers of an older order', async () => {
  await open(order('WAIT_HAND_OVER'))
  await wizard().getDetailsOrder()
  expect(wizard().detailOrder).toEqual({ serialNumber: 'S1' })

  answers['get-details-order'] = refusal
  // The details are kept together with the id of their order. Those of V1 no longer count for V7,
  // and since fetching new ones is refused, the hand-over fails before anything is sent.
  wizard().orderId = 'V7'
  expect(wizard().detailOrder).toEqual({})
  await wizard().approvedHandOver()
  expect(wizard().dialog).toBe('failed')
  expect(sent('approved-hand-over')).toEqual([])
})

it('says so when there is no document to open', async () => {
  await open(order('WAIT_HAND_OVER'))
  // The first two rows get no document. The third fails earlier: without the details there is no
  // `bpId` to ask for the minutes with.
  for (const [path, show] of [
    ['get-profile-sme', wizard().getProfileSme],
    ['view-handover-minutes', wizard().viewHandoverMinutes],
    ['get-details-order', wizard().viewHandoverMinutes],
  ] as const) {
    toasts.hide()
    answers[path] = path === 'get-details-order' ? LOST : null
    // A new id in each round makes the details of the round before invalid, so they are fetched
    // again.
    wizard().orderId = path
    expect(await show()).toBeUndefined()
    expect(toasts.current?.text2, path).toContain('Không mở được tệp')
  }
})
