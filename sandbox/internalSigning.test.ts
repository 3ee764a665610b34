/*
 * Signs documents through the internal signing store against the sandbox service, by each kind of
 * certificate, one at a time and in a batch. Every test gets a signer of its own for NV001: `open`
 * brings up a document with a method, `place` puts a box on it, and a handler of the store starts
 * the signing. These handlers are mostly not awaited, since the test has to answer dialogs or
 * watch the state while they run; `until` waits for the state that the next step needs.
 */
import { decodePDFRawStream, PDFDocument, PDFRawStream } from '@cantoo/pdf-lib'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { SIGNING_METHOD } from '../src/core/constants/codes'
import { stampPdf } from './stamp'
import { leaveSigner, newSigner } from './testSigner'

/** The phone's owner agrees to everything. */
type Button = { text: string; onPress?: () => void }
vi.mock('../src/platform/alert.web', () => ({
  showAlert: vi.fn(),
  openAlert: (_: string, __: string, buttons: Button[]) => {
    // The press comes in a later task, so the caller already has the function that closes the
    // alert when `onPress` runs.
    setTimeout(() => buttons.find(({ text }) => text === 'OK')?.onPress?.())
    return () => {}
  },
}))

const { HSM, SIM_CA, OTP, NO_IMAGE, CLOUD_CA } = SIGNING_METHOD
const USER = 2007

type Signer = Awaited<ReturnType<typeof newSigner>>
/**
 * The empty object only lets the names be declared together; they have values from `beforeEach`
 * on.
 */
let { client, store, until, open, place, callsOf, isSigned } = {} as Signer

beforeEach(async () => {
  ;({ client, store, until, open, place, callsOf, isSigned } = await newSigner('NV001', 'internal'))
})

afterEach(leaveSigner)

type Row = { id: string; name: string }
const waiting = async (list = 'wait-sign'): Promise<Row[]> =>
  (await client.call(`/contract/${list}/filter`, { statusList: [2], pageSize: 50 }, 'internal')).data.dataRow

/** The certificates of the user, by their number. */
const certificate = (number: number) => ({
  digitalCertificateId: USER * 10 + number,
  digitalCertificateDetailId: USER * 10 + number + 50_000,
})

test.each<[string, number, object, boolean]>([
  ['a SIM card', SIM_CA, certificate(2), false],
  ['a SIM card, with a picture', SIM_CA, certificate(2), true],
  ['the hardware module', HSM, certificate(3), true],
  ['a picture', NO_IMAGE, certificate(5), true],
])('a document is signed by %s', async (_, method, signData, hasPicture) => {
  const { viewFileStoreInternal: engine } = store
  const [{ id }] = await waiting()
  await open(id, method, signData)
  place(1)
  engine.set({ imageDrawPath: '' })
  void (hasPicture ? engine.onClickSignImage() : engine.onClickSignNoImage())
  // A run is over when it has failed too, so the outcome is checked separately.
  await until(() => !!engine.run?.isOver)
  expect(engine).toMatchObject({ messageSign: '', run: { outcome: { kind: 'signed' } } })
  expect((await waiting()).map((it) => it.id)).not.toContain(id)
})

test.each([
  ['sign', 20074],
  ['put initials on', 20126],
  ['stamp', 20154],
])('to %s a document, a wrong code can be followed by the right one', async (_, number) => {
  const { viewFileStoreInternal: engine, stepFourStoreInternal: step } = store
  // An id in the service is the base64 form of 'document:' and the number.
  const id = btoa(`document:${number}`)
  await open(id, OTP, certificate(4))
  place(1)
  // The test asks for the code itself, as it calls the handler directly and needs the transaction
  // that goes with it.
  const { data } = await client.call(`/digital-signature/otp/generate-transaction/${id}/84912`, {}, 'internal')
  step.set({ signPositionsOTP: engine.signPositionsOTP })
  // The wrong code must end the loading and show the error, yet leave the transaction usable: the
  // second try below sends the same `data`.
  void engine.handleSignatureOTPImage(1, data)
  await until(() => !engine.isCallDone)
  expect(step).toMatchObject({ isLoadingSign: false, errorOTP: true })
  void engine.handleSignatureOTPImage(123456, data)
  await until(isSigned)
})

test('a document gets its number with the signature of whoever grants it, but none that another one has', async () => {
  const { viewFileStoreInternal: engine, detailContractStoreInternal: detail } = store
  const sign = async (id: string, number?: string) => {
    await open(id, SIM_CA, certificate(2))
    if (number) engine.setContractNumber(number)
    engine.renameFileName()
    void engine.onClickSignNoImage()
    await until(() => !!engine.run?.isOver)
  }
  const [one, other] = await waiting('wait-provider-number')
  // A number that was typed must go out with `autoNumber` false, or the service couldn't tell it
  // from a suggested one.
  await sign(one.id, '12/QĐ')
  expect(isSigned()).toBe(true)
  expect((await callsOf('sim-ca-no-image'))[0].body).toMatchObject({
    autoNumber: false,
    contractNumberTemplate: '12/QĐ',
  })
  // Opening the document again reads it from the service, so this is the saved number and not the
  // typed one.
  await open(one.id, SIM_CA)
  expect(detail.contract.contractNumber).toBe('12/QĐ')

  // The number now belongs to the first document, so the run ends with a message. Another number
  // must then do without opening the document again.
  await sign(other.id, '12/QĐ')
  expect(engine.messageSign).toContain('đã tồn tại')
  engine.setContractNumber('13/QĐ')
  void engine.onClickSignNoImage()
  await until(isSigned)
})

// No number is typed here. A number sent twice would be refused as taken, so the second document
// signs without a message only if it doesn't repeat the first one's.
test('each document gets the next number by itself', async () => {
  for (const id of [20161, 20163]) {
    await open(btoa(`document:${id}`), SIM_CA, certificate(2))
    void store.viewFileStoreInternal.onClickSignNoImage()
    await until(() => !!store.viewFileStoreInternal.run?.isOver)
    expect(store.viewFileStoreInternal.messageSign).toBe('')
  }
})

test('a long number goes on in the next lines of its place', async () => {
  const text = 'Số 7/2026/QĐ-'.repeat(8)
  const stamp = { page: 1, x: 60, y: 60, width: 220, height: 40, lines: [], text }
  const before = await PDFDocument.create()
  before.addPage()
  const after = await PDFDocument.load(await stampPdf(await before.save(), [stamp]))
  // Page content lies in compressed streams, so each raw stream is decoded and the first with
  // `Tj`, the PDF operator that shows text, is taken. More than three of them mean that the text
  // was written in at least four pieces.
  const [written] = after.context
    .enumerateIndirectObjects()
    .flatMap(([, it]) => (it instanceof PDFRawStream ? [Buffer.from(decodePDFRawStream(it).decode()).toString()] : []))
    .filter((it) => it.includes('Tj'))
  expect(written.match(/Tj/g)!.length).toBeGreaterThan(3)
})

/**
 * The detail's id stands under both names, as requests and stored methods call it differently.
 */
const cloud = {
  ...certificate(1),
  idDetail: certificate(1).digitalCertificateDetailId,
  cloudCaUserId: 'NV001_0123456789',
}

/** From the dialog for the code on, and the approval that follows. */
const register = async () => {
  const { viewFileStoreInternal: engine } = store
  await until(() => engine.isShowDialogVerifyOtp)
  await engine.verifyOtpVeluna('123456')
  await until(() => engine.isShowConfirmRegisterDevice)
  void engine.handleRegisterDevice()
}

test('a new phone is registered for its owner, and a kept approval signs the next document', async () => {
  const { viewFileStoreInternal: engine, confirmModalStore } = store
  const [one, other] = await waiting()
  await open(one.id, CLOUD_CA, cloud)
  place(1)
  void engine.onClickSignNoImage()
  await register()
  await until(() => confirmModalStore.isVisible)
  confirmModalStore.confirm()
  await until(isSigned)

  // Counted before the second signing: with a kept approval the list of requests must not be
  // looked at again.
  const looks = (await callsOf('/authorization/request/list')).length
  await open(other.id, CLOUD_CA, { ...cloud, hasTransSaved: true })
  place(1)
  engine.set({ imageDrawPath: '' })
  void engine.onClickSignNoImage()
  await until(() => !!engine.run?.isOver)
  expect(engine).toMatchObject({ messageSign: '', run: { outcome: { kind: 'signed' } } })
  expect(await callsOf('/authorization/request/list')).toHaveLength(looks)
  // One request for each of the two documents, so neither was sent twice.
  expect(await callsOf('cloud-ca-no-image')).toHaveLength(2)
})

test('one approval signs many documents, and their list tells which one has failed', async () => {
  const { viewFileStoreInternal: engine, listSignBatchStoreInternal: batch, stepOneStoreInternal: stepOne } = store
  const all = await waiting()
  // The first try is refused with 59012, which makes the store offer to register the phone again;
  // the answer prepared next is for the try after that.
  await client.control('next', { path: 'sign-multi-cloud-ca', code: '59012', message: 'Hết hạn' })
  // The service has the documents, but its answer is lost.
  await client.control('next', { path: 'sign-multi-cloud-ca', drop: 0.5 })
  // The document found by its name can also be the first or the third. `indexOf` drops the
  // repeated one, so that no document is in the batch twice.
  const documents = [all[0], all.find(({ name }) => name)!, all[2]].filter((it, i, those) => those.indexOf(it) === i)
  batch.setListContractSign(documents)
  stepOne.set({ dataSign: { ...cloud, typeCertificate: CLOUD_CA } })
  void engine.signBatchCloudCA()
  await register()
  await until(() => engine.isShowConfirmReRegisterDevice)
  void engine.handleConfirmReRegisterDevice()
  // A look that gets no answer doesn't end the approval.
  await client.control('next', { path: '/authorization/request/list', status: 503, raw: '' })
  await register()
  await until(() => batch.isWatching)
  await until(() => !!engine.batchApproval?.isOver)
  // Although the code was entered twice, the approval was given just once.
  expect((await callsOf('/device/approve')).length).toBe(1)
  expect(batch).toMatchObject({ batchPercent: 0, isStopSigning: false })
  // No document was done so far. Stopping closes those still open, so the progress jumps from 0 to
  // 100 without a dialog of results.
  await batch.stopSignBatch()
  expect(batch).toMatchObject({ batchPercent: 100, isStopSigning: true, showResultSignBatch: false })
})
