/*
 * Drives the app's signing-method stores against the sandbox service inside the test process. A
 * stubbed `fetch` hands each request to one of the service's two hosts, `next` queues a prepared
 * answer before the step that needs it, and `calls` reads back what the service received. The main
 * block runs once per edition, each with its own host and user; the last three tests sign in on
 * the default host. `client` and `root` are replaced before each test, so helpers read them when
 * called and not when defined.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { contractEdition, internalEdition } from '../src/core/edition'
import { i18n } from '../src/core/i18n'
import { observableStore } from '../src/core/observableStore'
import { storage } from '../src/core/storage'
import { Store } from '../src/core/store'
import { toasts } from '../src/core/toasts'
import { pickPicture } from '../src/platform/pickPicture'
import { SigningMethodPage } from '../src/stores/signingMethods/SigningMethodPage'
import { ACCOUNT, SERIAL, SIM_CARD } from './records/certificates'
import type { HostName } from './service'
import { newClient } from './testClient'

// Vitest lifts this call above the imports, so the page under test gets the mock, and a test can
// hand it a picture of any size without a device.
vi.mock('../src/platform/pickPicture', () => ({ pickPicture: { fromLibrary: vi.fn() } }))

let client: ReturnType<typeof newClient>
let root: Store

/**
 * The service's session and the app's login state have to name the same user, so one sign-in fills
 * both: the token goes to storage and the ids to the login store.
 */
const signIn = async (userName: string, host?: HostName) => {
  const { userId, enterpriseId } = await client.signIn(userName, host)
  await storage.save('QUILLON_TOKEN_KEY', client.token)
  root.loginStore.set({ userId, enterpriseId })
}

beforeEach(async () => {
  client = newClient()
  root = new Store()
  vi.stubGlobal('fetch', (url: string, request: RequestInit) => {
    const { port, pathname, search } = new URL(url)
    return client.service[port === '8081' ? 'internal' : 'contract'].request(pathname + search, request)
  })
})

const next = (answer: object) => client.control('next', answer)
/**
 * Compares the end of the path, so `/create` finds `/digital-certificate/create`, while
 * `default/filter` does not pick up the plain `/digital-certificate/filter`.
 */
const calls = async (path: string) =>
  (await (await client.control('calls')).json()).filter((it: { path: string }) => it.path.endsWith(path))

describe.each([
  ['contract', contractEdition, 'contract'],
  ['internal', internalEdition, 'editions'],
] as const)('in the %s edition', (host, edition, userName) => {
  // Vitest runs the outer `beforeEach` first, so the client and the root store exist by the time
  // this signs in.
  beforeEach(() => signIn(userName, host))
  // A function, because `root` is still unset while the tests are being collected. The first test
  // calls it several times and counts on getting the same stores back.
  const stores = () => edition.stores(root)

  const findCertificates = async () => {
    const { newMethod, certificateLookup: lookup } = stores()
    await newMethod.compAddNewSignature()
    lookup.setAccountCloudCA(ACCOUNT)
    await lookup.getItemCloudCA()
  }

  it('a lookup asks for the providers again when they had not come, and names none while there is none', async () => {
    // Two failures leave the first lookup without a provider. By the second lookup they are used
    // up, the providers arrive, and the request can name one.
    await next({ path: 'get-cloud-ca-providers', times: 2, status: 500 })
    await findCertificates()
    await stores().certificateLookup.getItemCloudCA()
    const [first, second] = await calls('get-cert-cloud-ca')
    expect(first.body).not.toHaveProperty('providerName')
    expect(second.body).toMatchObject({ providerName: 'VELUNA' })
    expect(stores().certificateLookup.dataCloudCa).toHaveLength(3)
  })

  it('a certificate that is valid tomorrow can be picked, and stays picked while it is on the screen', async () => {
    const { newMethod, certificateLookup: lookup } = stores()
    await findCertificates()
    expect(lookup.dataCloudCa.map(({ id }) => id)).toEqual([1, 3, 4])

    // The picked certificate stands at position 0 here. The next answer swaps the two, so `index:
    // 1` shows that the choice follows the certificate and not its place in the list.
    const [picked, other] = lookup.dataCloudCa
    lookup.handleOnclickItem(picked)
    await next({ path: 'get-cert-cloud-ca', data: [other, picked] })
    await lookup.getItemCloudCA()
    expect(lookup).toMatchObject({ index: 1, isContinue: true })
    expect(newMethod.itemCertificateRegistry).toMatchObject({ id: 1, serialNumber: picked.serialNumber })

    // Once the picked certificate is missing from the answer, the choice is dropped in both
    // stores. The index becomes an empty string because 0 is a valid position.
    await next({ path: 'get-cert-cloud-ca', data: [other] })
    await lookup.getItemCloudCA()
    expect(lookup).toMatchObject({ index: '', isContinue: false })
    expect(newMethod.itemCertificateRegistry).toBeUndefined()
  })

  it('a certificate is registered with the provider where it was found, and without a picture that was removed', async () => {
    const { newMethod, certificateLookup: lookup } = stores()
    await findCertificates()
    lookup.handleOnclickItem(lookup.dataCloudCa[0])
    // Changing the provider empties the list of found certificates, but the one already in the
    // form keeps the provider it was found with.
    newMethod.setItemProvider(newMethod.listCaProvider[1])
    expect(newMethod.itemCertificateRegistry).toMatchObject({ provider: { name: 'VELUNA' } })
    expect(lookup.dataCloudCa).toEqual([])

    lookup.setAccountCloudCA(ACCOUNT)
    await lookup.getItemCloudCA()
    lookup.handleOnclickItem(lookup.dataCloudCa[0])
    newMethod.setPicture('aGk=', 'chu-ky.png')
    // The refused save must leave the picture in the form. Only then does removing it prove
    // something: the second request has to carry null instead of the earlier picture.
    await next({ path: '/create', code: '0x001700', message: 'Chưa tạo được.' })
    await newMethod.save()
    expect(newMethod).toMatchObject({ createSuccess: false, imagePath: expect.stringContaining('.png') })

    newMethod.setPicture()
    await newMethod.save()
    expect(newMethod.createSuccess).toBe(true)
    const created = await calls('/create')
    // The log holds both attempts, the refused one first, so `created[1]` is the one that went
    // through.
    expect(created).toMatchObject([{ host }, { host, body: { providerName: 'TAMIRO' } }])
    expect(created[1].body.digitalCertificateDetail[0]).toMatchObject({
      serialNumber: expect.stringMatching(/^7701/),
      imagePath: null,
    })
  })

  it('a phone becomes a signing method once its first password was right', async () => {
    const { newMethod } = stores()
    await newMethod.compAddNewSignature()
    newMethod.setItemTypeCertificate('OTP')
    newMethod.setPhoneNumberOTP('0912 345 678')
    newMethod.setIsConfirm(true)
    expect(newMethod.isDisableBtn).toBe(false)
    // For this type, saving only leads to the question for the code; the method is created after
    // the code has been confirmed.
    await newMethod.save()
    // Differs from `FIRST_PASSWORD`, so the service refuses it. The popup stays open with an
    // emptied field, ready for another try.
    newMethod.setOTPCode('0000')
    await newMethod.createMethodSignatureOtp()
    expect(newMethod).toMatchObject({
      isShowPopupConfirmOTP: true,
      otpCode: '',
      errorOtp: i18n.t('addSignature.errorOtp'),
      createSuccess: false,
    })
    newMethod.setOTPCode('1234')
    await newMethod.createMethodSignatureOtp()
    expect(newMethod).toMatchObject({ isShowPopupConfirmOTP: false, createSuccess: true })
    // `toMatchObject` also compares the length of an array, so this proves that the wrong code
    // created nothing. The typed 0912 345 678 is sent without spaces and with 84 in place of the
    // leading 0.
    expect(await calls('/create')).toMatchObject([{ host, body: { phoneNumber: '84912345678', typeCertificate: 3 } }])
  })

  it('the list for the default method asks for a page once, and for none after the last', async () => {
    const { defaultMethod: list } = stores()
    const rows = (from: number, count: number) => Array.from({ length: count }, (_, i) => ({ id: from + i }))
    // The answers carry no `totalRow`, so the list has to recognise the end by the rows alone: ten
    // first, then three.
    await next({ path: 'default/filter', data: { dataRow: rows(1, 10) } })
    await next({ path: 'default/filter', data: { dataRow: rows(11, 3) } })
    await list.comp()
    // Both calls start before either has its answer and must share one request. The third call
    // comes after the short page and must ask for nothing, which leaves 13 rows from two requests.
    await Promise.all([list.handleLoadMore(), list.handleLoadMore()])
    await list.handleLoadMore()
    expect(list.dataDefaultSignature).toHaveLength(13)
    expect(await calls('default/filter')).toHaveLength(2)
  })

  it('one method that is not locked is the default one, and a refused change shows what is stored', async () => {
    const { defaultMethod: list } = stores()
    await list.comp()
    // The method is read from the list again in each pass, since the save before it may have
    // replaced the rows. Choosing the second must take the default away from the first.
    for (const position of [0, 1]) {
      const method = list.dataDefaultSignature[position]
      await list.saveCertificateDefault({ ...method, STT: position + 1, isSwitch: true })
    }
    expect(list.dataDefaultSignature.map((it) => it.defaultCertificate)).toEqual([false, true])

    // Earlier steps have loaded the list already, so only the difference counts: one refused
    // change causes exactly one reload.
    const before = (await calls('default/filter')).length
    await next({ path: 'change-default-status', code: '0x001700', message: 'Không đổi được.' })
    await list.saveCertificateDefault({ ...list.dataDefaultSignature[0], STT: 1, isSwitch: true })
    expect(toasts.current).toMatchObject({ type: 'error', text2: 'Không đổi được.' })
    expect((await calls('default/filter')).length - before).toBe(1)

    const [locked] = list.dataDefaultSignature
    // Locks the method behind the store's back. The list still shows it as usable, the service
    // refuses the change, and the reload brings the lock to light. The empty object below accepts
    // any second row but fixes the length at two.
    await client.call(`/digital-certificate/change-status/${locked.idDetail}`, undefined, host)
    await list.saveCertificateDefault({ ...locked, STT: 1, isSwitch: true })
    expect(list.dataDefaultSignature).toMatchObject([{ isDeleted: true, defaultCertificate: false }, {}])
  })
})

it('a certificate that is found without a provider is registered with the one of the form, however late that comes', async () => {
  await signIn('contract')
  const { addNewSignatureStore: form, listItemCTSStore: lookup } = root
  await next({ path: 'get-cloud-ca-providers', times: 2, status: 500 })
  await form.compAddNewSignature()
  form.setItemTypeCertificate('SimCA')
  await lookup.getCertificateSimCA(SIM_CARD)
  lookup.handleOnclickItem(lookup.dataSimCa[0])
  await form.save()
  form.setItemTypeCertificate('EasyCA')
  // This certificate is fetched directly and put into the form by hand, so it carries no provider
  // from a lookup. `register` refuses a provider whose id and name do not belong together, so both
  // must be filled in by the time of saving.
  const found = await client.call('/digital-certificate/get-cert-easy-sign', { serial: SERIAL, pin: '123456' })
  form.setItemCertificateRegistry(found.data[0])
  await form.save()
  const provider = { providerId: 1, providerName: 'VELUNA' }
  expect(await calls('/create')).toMatchObject([{ body: provider }, { body: provider }])
})

it('a renewed certificate brings along what its method has, and asks for that until it is there', async () => {
  await signIn('contract')
  const { addNewSignatureStore: form, listItemCTSStore: lookup } = root
  // Switches the setting on in the stored method, so that `isAutoSync` turning true below can only
  // come from what the service keeps, not from the form's own starting value.
  await client.call('/digital-certificate/change-sync?digitalCertificateId=20011&isSync=true')
  await form.compAddNewSignature()
  lookup.setAccountCloudCA(ACCOUNT)
  await lookup.getItemCloudCA()
  lookup.handleOnclickItem(lookup.dataCloudCa.find(({ isExtend }) => isExtend)!)
  expect(form).toMatchObject({ isOutdated: true, isAutoSync: false })
  await form.synchronise()
  expect(form).toMatchObject({ isOutdated: false, isAutoSync: true })
})

it('managers and the picture of a method are saved without taking back each other', async () => {
  await signIn('contract')
  const page = observableStore(new SigningMethodPage(root, { id: 20011, idDetail: 70011, typeCertificate: 10 }))
  await page.getDetailSinature()
  const picture = { base64: 'aGk=\n', type: 'image/png', name: 'a.png', uri: '', width: 9, height: 9 }
  // The limit includes 2,000,000 bytes. The larger size goes first, because after an accepted
  // picture `imagePath` would be filled and a refusal could not be seen.
  for (const size of [2_000_001, 2_000_000]) {
    vi.mocked(pickPicture.fromLibrary).mockResolvedValueOnce({ ...picture, size })
    await page.getImageLaunchImageLibrary()
    expect(!!page.detail?.imagePath).toBe(size === 2_000_000)
  }
  // The same id arrives once as text and once as a number. It must count as one person and end up
  // as a single text entry.
  page.clickSignManager({ id: '12', name: 'anh.cao' })
  page.clickSignManager({ id: 12, name: 'anh.cao' })
  expect(page).toMatchObject({ areManagersChanged: true, lstUserIdManagement: ['12'] })
  await page.onPressSaveUser()
  expect(page.areManagersChanged).toBe(false)
  // The request for the managers also carries the picture, so saving one does not undo the other.
  // The line break at the end of the picked base64 text is gone by then.
  expect((await calls('update-users-manager'))[0].body).toMatchObject({
    imagePath: 'aGk=',
    lstUserIdManagement: ['12'],
    digitalCertificateId: 20011,
    digitalCertificateDetailId: 70011,
  })
})
