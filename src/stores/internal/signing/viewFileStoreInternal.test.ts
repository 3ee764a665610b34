/*
 * Drives the signing engine of the internal edition through a whole root store against a scripted
 * service, and checks what is sent, what outcome a run reaches and what the user is told is
 * missing. A test opens a document with `open`, starts a signature without awaiting it, moves the
 * fake clock on and then reads `sent` or the engine's state. The entries of `answers` may be
 * changed in the middle of a run, which is how late, refused and lost replies are played. The root
 * store is made anew before each test, so nothing typed or placed in one test reaches the next.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { AuthApisInternal } from '@/core/api/endpoints'
import { answers, hold, LOST, refused, sent, serve } from '@/core/api/testService'
import { ContractStatus, SIGNING_METHOD, SignRoles } from '@/core/constants'
import { sheetIn } from '@/core/pageGeometry'
import { Store } from '@/core/store'
import { toasts } from '@/core/toasts'

// Vitest lifts this call above the imports, so the stores load with the replaced module from the
// start.
vi.mock('@/stores/signing/leaving')

const { HSM, SIM_CA, CLOUD_CA } = SIGNING_METHOD
const { PROCESSING } = ContractStatus
const RESULT = 'get-sign-transaction-result'
/**
 * Documents carry encoded ids, while requests carry the bare number: the stamp test places on
 * `fileId(12)` and expects '12' to be sent.
 */
const fileId = (number: number) => btoa(`file:${number}`)
/**
 * There are two files, but `place` lies on the first alone. Methods that sign whole files
 * therefore have one file without a box to cover.
 */
const FILES = [
  { id: fileId(12), fileName: 'Quyết định.pdf', path: '/12' },
  { id: fileId(7), fileName: 'Phụ lục.pdf', path: '/7' },
]
/**
 * The id has to equal the one that `beforeEach` signs on with, or the entry would not be the
 * user's own. `more` comes last and may override the status.
 */
const mine = (role: number, more: object = {}) => [{ userId: '1', role, status: PROCESSING, ...more }]
const place = { fileId: fileId(12), userId: '1', pageNumber: 3, x: 10, y: 20, width: 200, height: 40 }

/** The service has nothing to say of it but that it signs by default. */
const BARE = { id: 1, idDetail: 2, typeCertificate: SIM_CA, defaultCertificate: true, phoneNumber: null, taxCode: null }

let root: Store
/** Answers the request for a signature by a SIM card. */
let answer: (reply: unknown) => void

/**
 * The order matters. Whether the signature is seen is read from the document, so that has to be
 * set first, and the rows depend on the method given to `comp` and on that flag, so they are built
 * last. `contract` is spread last and may replace the id, the status or the places.
 */
const open = (method: number, people: object, contract: object = {}) => {
  const { detailContractStoreInternal: detail, stepOneStoreInternal: stepOne, viewFileStoreInternal: engine } = root
  const document = { id: 5, status: PROCESSING, signPositions: [place], ...contract }
  detail.set({ mainContractAttachments: FILES, contract: document, ...people } as never)
  stepOne.handleCheckIsApproveWithoutSignature()
  engine.comp({ contractId: 5, typeCertificate: method, signData: { digitalCertificateId: 1 } })
  engine.renameFileName(stepOne.isApproveWithoutSignature)
  return engine
}

beforeEach(() => {
  vi.useFakeTimers()
  root = new Store()
  root.loginStore.set({ userId: '1', enterpriseId: '9' })
  serve({
    '': '',
    // Of the document's last signature by this certificate.
    [RESULT]: { status: '1' },
    'enterprises/configs': { enableHsm: true },
    'get-certificate-v2': [{ type: SIM_CA, listCert: [BARE] }],
    'server-signature': { path: '/signed' },
  })
  // The request stays open until a test calls `answer`, so what was sent can be examined while the
  // signature is still under way.
  answer = hold('sim-ca')
})

// The toasts belong to a module and outlive `root`, so they have to be cleared by hand.
afterEach(() => {
  toasts.hide()
  vi.useRealTimers()
})

// The stored result is '1' before the service has replied, then null, then '1' again. That last
// '1' must not turn a refusal or a lost reply into a signature: they end as 'failed' and
// 'unanswered', and only the accepted request ends as 'signed'.
it.each<[string, unknown, string]>([
  ['takes', null, 'signed'],
  ['refuses', refused('Số tài liệu đã tồn tại.'), 'failed'],
  ['may never have got', LOST, 'unanswered'],
])('does not take the last result for that of a request that the service %s late', async (_, reply, kind) => {
  // The signature is not awaited, because its request is held and the promise could not settle
  // before `answer` is called further down.
  const engine = open(SIM_CA, { userSign: mine(SignRoles.SIGNER) })
  void engine.onClickSignNoImage()
  await vi.advanceTimersByTimeAsync(9000)
  answers[RESULT] = null
  await vi.advanceTimersByTimeAsync(9000)
  expect(engine).toMatchObject({ isCallDone: true, countSign: 0 })
  answers[RESULT] = { status: '1' }
  answer(reply)
  await vi.advanceTimersByTimeAsync(2000)
  expect(engine.run?.outcome).toMatchObject({ kind })
})

it('signs nothing for a user who has gone back', async () => {
  const engine = open(SIM_CA, { userSign: mine(SignRoles.SIGNER) })
  engine.resetAfterClose()
  void engine.onClickSignNoImage()
  await vi.advanceTimersByTimeAsync(100)
  expect(sent('sim-ca')).toEqual([])
})

const HIDDEN = { isShowImageSignature: false }
const NUMBER = { autoNumberPositions: [place], contractNumber: '1/QĐ' }

// A number ignores `isShowImageSignature`: its box keeps x 10 and width 200, and the file without
// a place gets width 0. An unseen signature shrinks to width 1 at x 1 on both files, but the box
// keeps its page 3.
it.each<[string, object, object, object[]]>([
  [
    'a number where its place is, whatever is said of signatures',
    { listProviderNumbers: mine(SignRoles.AUTO_NUMBER, HIDDEN) },
    NUMBER,
    [
      { positionX: 1, widthRectangle: 0 },
      { positionX: 10, widthRectangle: 200, pageNumber: 3 },
    ],
  ],
  [
    'a signature that is not seen on no place of its page',
    { userSign: mine(SignRoles.SIGNER, HIDDEN) },
    {},
    [
      { positionX: 1, widthRectangle: 1, pageNumber: 1 },
      { positionX: 1, widthRectangle: 1, pageNumber: 3 },
    ],
  ],
])('puts %s', async (_, people, contract, positions) => {
  const engine = open(SIM_CA, people, contract)
  void engine.onClickSignNoImage()
  await vi.advanceTimersByTimeAsync(100)
  expect(sent('sim-ca')[0].signPositions).toMatchObject(positions)
})

// The typed number is tied to document 5, so opening that document again keeps it.
// `resetAfterClose` drops it, and the document's own number shows again.
it('keeps the number that the user has typed for a document without a place for it', () => {
  const people = { listProviderNumbers: mine(SignRoles.AUTO_NUMBER) }
  const engine = open(SIM_CA, people, { contractNumber: '1/QĐ' })
  engine.setContractNumber('2/QĐ')
  open(SIM_CA, people, { contractNumber: '1/QĐ' })
  expect(engine.contractNumber).toBe('2/QĐ')
  engine.resetAfterClose()
  open(SIM_CA, people, { contractNumber: '1/QĐ' })
  expect(engine.contractNumber).toBe('1/QĐ')
})

// The stamp goes on the file that step two shows, so file 12 gets a box 300 wide, while file 7 is
// still signed as a whole with width 0.
it('stamps only the files on which the user has placed the stamp', async () => {
  const people = { listMarkers: mine(SignRoles.MARK) }
  const engine = open(SIM_CA, people, { status: ContractStatus.STAMPING })
  root.stepTwoStoreInternal.setIndexFilePdf(0, FILES[0].id)
  engine.caculatePosition({ x: 30, y: 100 }, sheetIn({ width: 360, height: 600 }))
  expect(engine.missingPlaces).toBe(false)
  // The rows that `open` built are out of date by now, since only fixed boxes count and the stamp
  // was fixed after that.
  engine.renameFileName()
  void engine.onClickSignNoImage()
  await vi.advanceTimersByTimeAsync(100)
  expect(sent('sim-ca')[0].signPositions).toMatchObject([
    { fileId: '7', widthRectangle: 0 },
    { fileId: '12', widthRectangle: 300 },
  ])
  // A SIM card signs whole files, so file 7 has a row too, though no stamp lies on it.
  expect(engine.mainContractAttachmentsStamp).toHaveLength(2)
})

const MAY_MOVE = { isResize: true }

// Both boxes may be moved, but only the number is released: `offerToPlace` returns at once for a
// signature, which leaves it fixed and `mayPlaceAgain` true.
it.each<[string, object, object, boolean]>([
  ['a signature stays where the document has it', { userSign: mine(SignRoles.SIGNER, MAY_MOVE) }, {}, true],
  ['a number is put down anew', { listProviderNumbers: mine(SignRoles.AUTO_NUMBER, MAY_MOVE) }, NUMBER, false],
])('%s, if it may be moved', (_, people, contract, isFixed) => {
  const engine = open(SIM_CA, people, contract)
  root.stepTwoStoreInternal.setIndexFilePdf(0, FILES[0].id)
  engine.offerToPlace()
  expect(engine).toMatchObject({ signPositionsStamp: [{ isFixed }], mayPlaceAgain: isFixed })
  // Once the box is put down, the second offer does nothing, because the file is already in
  // `filesOffered`. Otherwise the box would come loose again and its place would be missing.
  engine.caculatePosition({ x: 30, y: 100 }, sheetIn({ width: 360, height: 600 }))
  engine.offerToPlace()
  expect(engine.missingPlaces).toBe(false)
})

// The user has two entries here. With the signer's entry gone, the one for the number takes the
// lead, and the same press would now do something else than the user meant.
it('does not number a document by a press that was to sign it', () => {
  const number = { listProviderNumbers: mine(SignRoles.AUTO_NUMBER) }
  const engine = open(SIM_CA, { userSign: mine(SignRoles.SIGNER), ...number }, { contractNumber: '1/QĐ' })
  expect(engine.missingPlaces).toBe(false)
  // The answer was lost, but the document is signed.
  root.detailContractStoreInternal.set({ userSign: [] })
  expect(engine.missingPlaces).toContain('Tài liệu đã thay đổi')
})

// The typed '7/QĐ' switches `autoNumber` off for document 5 only. Document 6 has another id, so
// its own `autoNumber` counts again, with an empty text as no template is set.
it('gives no document an empty number, nor one that was typed for another', () => {
  const people = { listProviderNumbers: mine(SignRoles.AUTO_NUMBER) }
  const engine = open(SIM_CA, people, { contractNumber: null })
  expect(engine.missingPlaces).toBe('Vui lòng nhập số tài liệu trước khi cấp số')
  engine.setContractNumber('7/QĐ')
  expect(engine).toMatchObject({ missingPlaces: false, number: { contractNumberTemplate: '7/QĐ', autoNumber: false } })
  // The service gives this one by itself.
  open(SIM_CA, people, { id: 6, autoNumber: true })
  expect(engine).toMatchObject({ missingPlaces: false, number: { contractNumberTemplate: '', autoNumber: true } })
})

it('shows nothing of an approval by the hardware module', async () => {
  const engine = open(HSM, { userSign: mine(SignRoles.APPROVE) }, { signPositions: [] })
  void engine.onClickSignNoImage()
  await vi.advanceTimersByTimeAsync(100)
  expect(sent('server-signature')[0].position).toMatchObject({ widthRectangle: 0, heightRectangle: 0 })
})

// The hardware module signs only where a box is, hence a single row for two files. It stays undone
// until the closing request has been accepted.
it.each<[string, string, unknown]>([
  ['failed', 'when the service refuses to close it', refused('Bận')],
  ['unanswered', 'when the answer to that is lost', LOST],
])('calls nothing signed of a signature by the hardware module that is %s %s', async (kind, _, closing) => {
  const engine = open(HSM, { userSign: mine(SignRoles.SIGNER) })
  answers[AuthApisInternal.doneSign] = closing
  void engine.onClickSignNoImage()
  await vi.advanceTimersByTimeAsync(100)
  expect(engine.run?.outcome).toMatchObject({ kind })
  expect(engine.mainContractAttachmentsStamp.map((row) => row.isDone)).toEqual([false])
  expect(sent('sign/done')[0]).not.toHaveProperty('message')
})

// The `true` passed here does not mean that the user cancelled: the request has to say
// `userCancel: false`.
it('gives a signature up by itself, not in the name of the user', async () => {
  const engine = open(SIM_CA, { userSign: mine(SignRoles.SIGNER) })
  void engine.onClickSignNoImage()
  await vi.advanceTimersByTimeAsync(100)
  await engine.setIsCancel(true)
  expect(sent('sign/cancel')).toMatchObject([{ userCancel: false }])
})

// The method is not a default one, or no offer would follow. The offer itself waits 1000 ms after
// the question about the session is decided, which the last 2000 ms cover.
it.each(['confirm', 'closeModal'] as const)('offers a default method after the session: %s', async (decide) => {
  const engine = open(SIM_CA, { userSign: mine(SignRoles.SIGNER) })
  const method = { id: 1, idDetail: 2, typeCertificate: SIM_CA }
  root.stepOneStoreInternal.set({ dataSimCA: [method], index: method.idDetail })
  void engine.onClickSignNoImage()
  await vi.advanceTimersByTimeAsync(100)
  serve({ '': { duration: 90 } })
  engine.run?.finish({ kind: 'signed', mayKeepSession: true })
  await vi.advanceTimersByTimeAsync(500)
  root.confirmModalStore[decide]()
  await vi.advanceTimersByTimeAsync(2000)
  expect(engine.methodToOffer).toEqual(method)
})

// The setting is asked for again when signing starts. The earlier `true` doesn't count, and a
// refused or lost answer is as good as switched off.
it.each([{ enableHsm: false }, refused(''), LOST])(
  'does not sign by a hardware module that may be switched off by now: %o',
  async (later) => {
    const engine = open(HSM, { userSign: mine(SignRoles.SIGNER) })
    expect(await root.stepOneStoreInternal.checkShowHSM()).toBe(true)
    answers['enterprises/configs'] = later
    void engine.onClickSignNoImage()
    await vi.advanceTimersByTimeAsync(100)
    expect(sent('server-signature')).toEqual([])
  },
)

// The first source that names a provider wins: the listed certificate, then its record, then the
// client. In the second case the record beats a client that says otherwise, and its mixed-case
// name comes out as the upper-case alias.
it.each<[string, object, unknown, unknown]>([
  ['the list', { providerNameAlias: 'TAMIRO' }, LOST, null],
  ['its own record', {}, { providerName: 'Tamiro' }, { providerNameAlias: 'VELUNA' }],
  ['its client, when the record can’t be had', {}, LOST, { providerNameAlias: 'TAMIRO' }],
])('goes to the service that holds a remote certificate, as told by %s', async (_, listed, record, client) => {
  Object.assign(answers, { 'digital-certificate/view/1/2': record, 'cloud-ca-info': client })
  const engine = open(CLOUD_CA, { userSign: mine(SignRoles.SIGNER) })
  engine.comp({ contractId: 5, typeCertificate: CLOUD_CA, signData: { id: 1, idDetail: 2, ...listed } })
  await engine.remoteConnection
  expect(engine.cloudCaProviderAlias).toBe('TAMIRO')
})

// The nulls must not reach the request: the phone number is sent as '' and the box gets a width of
// 300. The first item, `{}`, matches whatever is sent for the other file.
it('signs by a default certificate and in a box of which the service tells next to nothing', async () => {
  const { stepOneStoreInternal: stepOne } = root
  const signPositions = [{ ...place, width: null, height: null }]
  const engine = open(SIM_CA, { userSign: mine(SignRoles.SIGNER) }, { signPositions })
  await stepOne.getInfomationSign(true, 5)
  const { phoneNumber, typeCertificate } = stepOne.dataSign
  engine.comp({ contractId: 5, phoneNumber, typeCertificate, signData: stepOne.dataSign })
  void engine.onClickSignNoImage()
  await vi.advanceTimersByTimeAsync(100)
  expect(stepOne.isCertificateDefault).toBe(true)
  expect(sent('sim-ca')[0]).toMatchObject({ phoneNumber: '', signPositions: [{}, { widthRectangle: 300 }] })
})
