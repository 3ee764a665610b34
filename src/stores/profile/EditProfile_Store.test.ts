/*
 * Follows the profile editor from loading through typing and leaving to the data handed to a
 * verification. Each test gets a new root store with enterprise 9 logged in, a stubbed service,
 * address data that counts as loaded and fake timers, which let the pause before a tax code check
 * be stepped through exactly. The last tests cover the internal edition, where the identifying
 * fields are fixed, and a service that knows no profile.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { ApiRequest } from '@/core/api/client'
import { downloadFile } from '@/core/api/download'
import { answers, refused, serve } from '@/core/api/testService'
import { Store } from '@/core/store'

// Only downloadFile is replaced; the rest of the module stays real.
vi.mock('@/core/api/download', async (original) => ({ ...(await original<object>()), downloadFile: vi.fn() }))

const profileOf = (id: string, name: string) => ({
  ...{ id, name, enterpriseType: 10001, certificateId: 20000, taxCode: '0301234562', bankName: 'Ngân hàng cũ' },
  ...{
    certificateNo: `GP${id}`,
    addresses: [{ cityId: 1, wardId: 11 }],
    attachments: [{ id: 'f', fileName: 'a.pdf' }],
  },
})

let root: Store
const profile = () => root.editProfileStore
const asked = (path: string) => vi.mocked(ApiRequest).mock.calls.filter(([url]) => url.includes(path))

beforeEach(() => {
  vi.useFakeTimers()
  root = new Store()
  root.loginStore.set({ enterpriseId: '9', tenantId: 't' })
  vi.spyOn(root.addressStore, 'ensureAddressData').mockResolvedValue(true)
  vi.mocked(downloadFile).mockResolvedValue(undefined)
  serve({ '': [], 'enterprises/9': profileOf('9', 'Minh An') })
})
afterEach(() => {
  root.endWork()
  vi.useRealTimers()
})

it('shows nothing of another enterprise whose profile does not come, nor edits it', async () => {
  await profile().comp()
  expect(profile().shown?.name).toBe('Minh An')
  root.forgetUser()
  root.loginStore.set({ enterpriseId: '10' })
  answers['enterprises/10'] = refused('Không có quyền')
  // Showing and editing must both end empty, with nothing left of enterprise 9. The methods are
  // called without their object here, so they have to stay bound to the store.
  for (const open of [profile().comp, profile().initEditProfile]) {
    await open()
    expect(profile()).toMatchObject({ error: 'Không có quyền', shown: null, attachments: [], form: { name: '' } })
  }
})

it('opens the editor at once on the profile that was shown, whatever list is still missing', async () => {
  await profile().comp()
  // This list never arrives. Waiting for the editor to finish could therefore hang the test, which
  // is why the next call is not awaited.
  answers['enterprise-type'] = new Promise(() => {})
  void profile().initEditProfile()
  expect(profile()).toMatchObject({ form: { name: 'Minh An' }, isShowLoading: false })
})

it('takes nothing that was typed into the next opening, whichever way the editor was left', async () => {
  await profile().initEditProfile()
  profile().change({ name: 'Minh An Mới', bankName: 'Ngân hàng mới' })
  // Typing changes the form alone; the shown record keeps the stored name, and dropChanges goes
  // back to it.
  expect(profile().shown?.name).toBe('Minh An')
  profile().dropChanges()
  expect(profile().form).toMatchObject({ name: 'Minh An', bankName: 'Ngân hàng cũ' })
})

it('asks about a tax code once typing has paused, and forgets the answer about an earlier one', async () => {
  await profile().initEditProfile()
  answers['customer-certificate'] = refused('', '0x00117')
  profile().change({ taxCode: '0301' })
  // After 300 ms the question about 0301 is still pending, and the next change replaces it. 500 ms
  // later a single request goes out, for 03012.
  await vi.advanceTimersByTimeAsync(300)
  profile().change({ taxCode: '03012' })
  await vi.advanceTimersByTimeAsync(500)
  expect(asked('customer-certificate').map((call) => call[7])).toEqual([{ filter: '03012', type: 10001 }])
  expect(profile().problems.taxCode).toBe('addCustomer.taxCodeDuplicateError')
  // Emptying the field removes the duplicate error at once, without any timer running.
  profile().change({ taxCode: '' })
  expect(profile().problems.taxCode).toBeUndefined()
})

it.each([
  ['101', '1017', { cityId: 101, wardId: 1017 }, undefined],
  // What nobody could choose there would not be seen either.
  ['1', '11', { cityId: '', wardId: '' }, 'addCustomer.idProvinceError'],
])(
  'carries an address over into the new scheme as far as province %s is in it',
  async (province, areaCode, place, fault) => {
    // Ids above 100 belong to the new scheme here: 101 and 1017 are new, 1 and 11 old.
    const places = (...ids: number[]) => ids.map((id) => ({ id, name: `${id}`, label: `${id}`, isNew: id > 100 }))
    vi.spyOn(root.addressStore, 'provinces', 'get').mockReturnValue(places(1, 101))
    vi.spyOn(root.addressStore, 'wards', 'get').mockReturnValue(places(11, 1017))
    await profile().initEditProfile()
    // The service is asked where the old ward 11 lies now. The answer 101 and 1017 is among the
    // new places and is taken over; the answer 1 and 11 names old ones, so both choices are
    // emptied and the province is reported as missing.
    answers['areaCode=11'] = { _return: { lstProductSpecCharDTOs: [{ province, areaCode }] } }
    await profile().setIsNewAddress(true)
    expect(profile().form).toMatchObject({ isNewAddress: true, districtId: '', ...place })
    // What is missing is seen at once.
    expect(profile().problems).toMatchObject({ cityId: fault, address: 'addCustomer.addressError' })
  },
)

it('hands the form to a verification as it is at that time, with terms made out for it', async () => {
  await profile().initEditProfile()
  profile().change({ name: 'Minh An Mới' })
  profile().getFileProvision()
  // The name is emptied only after the handover. The data must still say "Minh An Mới", which
  // shows that it was copied at the call and does not follow the form.
  profile().change({ name: '' })
  const update = expect.objectContaining({ id: '9', tenantId: 't', name: 'Minh An Mới' })
  expect(profile().dataUnidentifiedObject).toEqual(update)
  expect(vi.mocked(downloadFile).mock.lastCall?.[0]).toMatchObject({ body: update })
  expect(root.verifySubjectStore.certificateId).toBe(20000)
  // The path of the terms is set some time after getFileProvision has returned, so the test waits
  // for it.
  await vi.waitFor(() => expect(root.confirmTermStore.pathFile).not.toBe(''))
})

// The first record is complete, the second has none of the three identifying values, and the third
// has a certificate number with a space and a tax code of twelve digits.
it.each([
  {},
  { certificateId: null, certificateNo: null, taxCode: null },
  { certificateNo: 'GP 10', taxCode: '001090012345' },
])('neither checks nor changes what an internal profile is known by: %j', async (record) => {
  const stored = { ...profileOf('9', 'Minh An'), issuedDate: '01/02/2020', issuedAt: 'Hà Nội', ...record }
  answers['enterprises/9'] = stored
  const internal = root.editProfileStoreInternal
  await internal.initEditProfile()
  expect(internal.fixed).toEqual(['customerType', 'certificateId', 'certificateNo', 'taxCode'])
  internal.change({ name: 'Minh An Mới', representative: 'Lan', position: 'Giám đốc' })
  internal.setCurrentPosition(1)
  // Position 1 is reached with each record, so neither null nor unusual identifying values hold
  // the user back.
  expect(internal.currentPosition).toBe(1)
  const { certificateId, certificateNo, taxCode } = stored
  const known = { certificateId, certificateNo, taxCode, enterpriseType: 10001 }
  // The identifying values go back just as they were stored, nulls included, while the edited name
  // is sent.
  expect(internal.transformPostData()).toMatchObject({ ...known, name: 'Minh An Mới' })
})

it('says so when the service knows no profile', async () => {
  // Null is an answer and not a refusal, so no message comes with it. The store has to supply some
  // text of its own and stop loading.
  answers['enterprises/9'] = null
  await profile().comp()
  expect(profile()).toMatchObject({ shown: null, isShowLoading: false, error: expect.stringMatching(/./) })
})
