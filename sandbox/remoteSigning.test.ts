/*
 * Signs contracts through the app's store against the local service, with the phone owner's
 * answers scripted. A test presses sign, waits for the store's dialog flags, answers the dialogs,
 * and then checks the store's state or the calls that the service recorded. Forced answers and
 * scripted prompts have to be in place before the step that meets them. The hook before each test
 * makes a new signer, drops the stored registration and empties the prompt queue, so that each
 * test starts with an unknown phone.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ModalController } from '../src/core/dialogs'
import { storage, StorageKeys } from '../src/core/storage'
import type { SignData } from '../src/stores/signing/types'
import { leaveSigner, newSigner } from './testSigner'

/** What the phone's owner does at each prompt. */
const KNOWN = 'OK'
const UNKNOWN = 'Ngón tay khác'
const CANCEL = 'Huỷ'
let touches: string[] = []
type Button = { text: string; onPress?: () => void }
// Vitest hoists this call above the imports. The factory may still name `touches` and `KNOWN`,
// because they are read only when a prompt opens, after the module's variables are set.
vi.mock('../src/platform/alert.web', () => ({
  showAlert: vi.fn(),
  openAlert: (_: string, __: string, buttons: Button[]) => {
    // An empty queue means that the owner agrees, so a test that scripts nothing passes its
    // prompts. With `[KNOWN, CANCEL]` the first prompt is approved, the second cancelled, and a
    // third would be approved again.
    const wanted = touches.shift() ?? KNOWN
    setTimeout(() => buttons.find(({ text }) => text === wanted)?.onPress?.())
    return () => {}
  },
}))

const USER = 'contract_0123456789'
const KEY = StorageKeys.VELUNA_AUTHED_INFO(USER)

type Signer = Awaited<ReturnType<typeof newSigner>>
let { client, store, until, open, place, callsOf, isSigned } = {} as Signer

beforeEach(async () => {
  ;({ client, store, until, open, place, callsOf, isSigned } = await newSigner())
  await storage.remove(KEY)
  touches = []
  vi.spyOn(ModalController, 'showModal')
})

afterEach(leaveSigner)

const press = async (id: number, more: SignData = {}) => {
  const certificate = { digitalCertificateId: 20011, idDetail: 70011, cloudCaUserId: USER, issuedBy: 'Veluna CA' }
  await open(id, 10, { ...certificate, ...more })
  place(1)
  // Not awaited: the signing stops at dialogs that the test has to answer itself, so waiting here
  // would block it.
  void store.viewFileStore.onClickSignNoImage()
}

/** From the dialog for the code on. */
const register = async () => {
  const { viewFileStore: engine } = store
  await until(() => engine.isShowDialogVerifyOtp)
  await engine.verifyOtpVeluna('123456')
  await until(() => engine.isShowConfirmRegisterDevice)
  void engine.handleRegisterDevice()
}

/** Signed, and asked whether the next signatures may do without the phone. */
const signed = async (answer: 'confirm' | 'closeModal' = 'closeModal') => {
  const { confirmModalStore } = store
  await until(() => confirmModalStore.isVisible)
  confirmModalStore[answer]()
  await until(isSigned)
}

/** The next answers of a remote-signing service, in its own form. */
const refuseNext = (path: string, error: string, status = 400) =>
  client.control('next', { path, status, raw: JSON.stringify({ error, error_description: 'Lỗi' }) })

/**
 * Leaves the phone registered and one call to `/device/approve` on record, so later counts in the
 * same test start from 1.
 */
const signFirst = async () => {
  await press(102)
  await register()
  await signed()
}

test('a first signature registers the phone, and the next one asks for no code', async () => {
  const { viewFileStore: engine } = store
  await press(102)
  await until(() => engine.isShowDialogVerifyOtp)
  expect(engine.phoneNumberVeluna).toMatch(/^091\d*\*+\d{3}$/)
  // A wrong code comes back as the text to show and leaves the dialog open, so `register` can then
  // enter the right one.
  expect(await engine.verifyOtpVeluna('000000')).toBe('Mã OTP không đúng hoặc đã hết hạn')
  await register()
  await signed()
  expect(await storage.load(KEY)).toMatchObject({ ParvelaUsername: 'contract', userID: USER })

  // The phone's token has expired when it approves.
  await refuseNext('/device/approve', '58038', 401)
  await press(103)
  await signed()
  expect(await callsOf('/user/enrol')).toHaveLength(1)
  // One approval for the first signature and two for the second: the one refused with 401, and its
  // repeat with a new token.
  expect(await callsOf('/device/approve')).toHaveLength(3)
  expect(await callsOf('cloud-ca-image-mobile')).toHaveLength(2)
})

test.each([
  ['cancelled', [KNOWN, CANCEL], 'Xác thực không thành công'],
  ['made by strangers', [KNOWN, ...Array(5).fill(UNKNOWN)], 'đang bị khoá'],
])('an approval that is %s ends the signing, also at the services', async (_, prompts, message) => {
  const { viewFileStore: engine } = store
  await signFirst()
  // Set only after `signFirst`, whose own prompts would otherwise use up the scripted answers.
  touches = prompts
  await press(103)
  await until(() => engine.isCancel)
  expect(engine).toMatchObject({ showModalSign: true, isCallDone: false })
  expect(engine.messageSign).toContain(message)
  await vi.waitFor(async () => expect(await callsOf('/digital-signature/sign/cancel')).toHaveLength(1))
  expect((await callsOf('/authorization/request/')).some((it) => it.method === 'DELETE')).toBe(true)

  await press(103)
  await signed()
})

test.each([
  ['has come through: nobody knows the result', true, 'unanswered'],
  ['has not, and can be called back: the signing has failed', false, 'failed'],
])('an approval without an answer %s', async (_, arrives, kind) => {
  const { viewFileStore: engine } = store
  await signFirst()
  const { fetch } = globalThis
  vi.stubGlobal('fetch', async (url: string, request: RequestInit) => {
    if (!url.includes('/device/approve')) return fetch(url, request)
    // With `arrives` the service takes the approval and only its reply is lost; otherwise the call
    // never gets there. The app sees the same error both times. Calling the request back tells the
    // cases apart: after an approval nothing is pending and the service answers 404, otherwise it
    // deletes the request.
    if (arrives) await fetch(url, request)
    throw new TypeError('Failed to fetch')
  })
  await press(103)
  await until(() => engine.isCancel)
  expect(engine).toMatchObject({ run: { outcome: { kind } }, isResultUnknown: arrives })
})

test('a request that is still listed after its approval is approved no second time', async () => {
  const { viewFileStore: engine } = store
  await signFirst()
  await press(103)
  await vi.waitFor(async () => expect(await callsOf('/device/approve')).toHaveLength(2), { timeout: 30_000 })
  const { code } = engine.run!.order
  // Has to match what `pending` in the service builds: the code in Base64 within the XML, and the
  // XML in Base64 again. Forcing the list any earlier, before the second approval is on record,
  // would replace the real entry that the phone has to approve.
  const request = btoa(`<SignRequest><DisplayText>${btoa(code)}</DisplayText></SignRequest>`)
  const raw = JSON.stringify([{ transaction_id: `103-${code.slice(0, 8)}`, request }])
  await client.control('next', { path: '/authorization/request/list', times: 9, raw })
  await signed()
  expect(await callsOf('/device/approve')).toHaveLength(2)
})

test('an expired registration is renewed, and the signing goes on', async () => {
  const { viewFileStore: engine } = store
  await signFirst()
  // This refusal comes from the app's own service in its usual envelope, so the plain JSON of
  // `refuseNext` wouldn't fit.
  await client.control('next', { path: 'cloud-ca-image-mobile', code: '59012', message: 'Hết hạn' })
  await press(103)
  await until(() => engine.isShowConfirmReRegisterDevice)
  expect(engine.showModalSign).toBe(false)
  void engine.handleConfirmReRegisterDevice()
  await register()
  await signed()
})

test('a phone that is registered for another user of the app is registered anew', async () => {
  await signFirst()
  // The saved registration names `contract` as its user, so with another name stored it no longer
  // fits, although the certificate is the same.
  await storage.save(StorageKeys.USER_NAME, 'binh')
  await press(103)
  await register()
  await signed()
  expect(await storage.load(KEY)).toMatchObject({ ParvelaUsername: 'binh' })
})

test('whoever closes the dialog for the code can sign again', async () => {
  const { viewFileStore: engine } = store
  await press(102)
  await until(() => engine.isShowDialogVerifyOtp)
  engine.clearOTPInterval()
  expect(engine).toMatchObject({ isShowDialogVerifyOtp: false, isCallDone: false })
  await signFirst()
})

test('a kept session signs without the phone', async () => {
  await press(102)
  await register()
  await signed('confirm')
  const looks = (await callsOf('/authorization/request/list')).length
  await press(103, { hasTransSaved: true })
  await until(isSigned)
  expect(await callsOf('/authorization/request/list')).toHaveLength(looks)
})

// The first code has a message of its own. The second falls back to the service's name and its
// description, here the "Lỗi" from `refuseNext`.
test.each([
  ['59009', 'Tài khoản Tamiro không hợp lệ'],
  ['50000', 'Tamiro: Lỗi'],
])('the refusal %s of the service is told, and nothing is sent', async (code, message) => {
  await refuseNext('/authorization/devices', code)
  await press(102, { issuedBy: 'TAMIRO Root CA' })
  await until(() => !store.viewFileStore.isCallDone)
  expect(ModalController.showModal).toHaveBeenCalledWith(message)
  expect(await callsOf('cloud-ca-image-mobile')).toHaveLength(0)
})
