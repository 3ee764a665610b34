/*
 * Drives the signing engine from the press of the button to its end, with a stubbed service, a
 * switchable network and a fake clock. `engineFor` fills the contract's store and opens the engine
 * on it; a test then sets answers, presses, moves the clock on and looks at the store's fields and
 * the requests sent. A press that goes on to wait for a result is started with `void`, because its
 * promise can't settle until the clock is moved. Moving it by 0 lets work that is already due
 * finish without any time passing. Several tests turn on the difference between a failed signature
 * and one whose end is unknown.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { ApiRequest } from '@/core/api/client'
import { AuthApis } from '@/core/api/endpoints'
import { answers, hold, inTurn, LOST, refused, requests, sent, serve } from '@/core/api/testService'
import { SIGNING_METHOD } from '@/core/constants'
import { sheetIn } from '@/core/pageGeometry'
import { Store } from '@/core/store'
import { toasts } from '@/core/toasts'
import { showAlert } from '@/platform/alert'
import { leaveContract, readAgain, returnToContract } from '@/stores/signing/leaving'

/**
 * Mock factories are lifted above ordinary constants, so the switch has to be made with
 * `vi.hoisted` to exist by then. `isConnected` reads it at each call, which lets a test cut the
 * line in the middle of a run.
 */
const line = vi.hoisted(() => ({ isUp: true }))
vi.mock('@/platform/network', () => ({ isConnected: async () => line.isUp }))
vi.mock('@/stores/signing/leaving')

const { HSM, SIM_CA, OTP, EASY_CA, NO_IMAGE } = SIGNING_METHOD
const SIGNED = { run: { outcome: { kind: 'signed' } } }
const VIEW = sheetIn({ width: 360, height: 600 })
/**
 * File ids reach the app encoded, while the bodies sent for signing carry the bare number:
 * `fileId(12)` is expected there as '12'.
 */
const fileId = (number: number) => btoa(`file:${number}`)
const FILES = [
  { id: fileId(12), fileName: 'Hợp đồng.pdf', path: '/12' },
  { id: fileId(7), fileName: 'Phụ lục.pdf', path: '/7' },
]
/**
 * A place planned for the user's enterprise, which is '9' in `beforeEach`. The id joins file and
 * page, so page 3 of file 12 gets 123 and page 1 of file 7 gets 71; pages from 10 on could clash.
 */
const planned = (file: number, pageNumber: number) => ({
  id: file * 10 + pageNumber,
  fileId: fileId(file),
  pageNumber,
  x: 10,
  y: 20,
  enterpriseId: '9',
})

const done = (...codes: (string | undefined)[]) => codes.map((code) => ({ code, status: 'DONE' }))

let root: Store
const RESULT = 'get-sign-transaction-result'
const DONE = { status: 'DONE' }
const FAILED = { status: 'ERROR', message: 'Sim đã khóa.' }
const RUNNING = { status: 'PROCESSING' }

/**
 * Opens the engine on contract 5, by default with one file and one place on its first page.
 * Anything else in the second argument goes into the contract as it is. Calling it again in the
 * same test keeps the root, and so acts like the signature's picture arriving once more.
 */
const engineFor = async (
  method: number,
  {
    signPositions = [planned(12, 1)],
    mainContractAttachments = FILES.slice(0, 1),
    ...contract
  }: Record<string, object[]> = {},
) => {
  root.detailContractStore.set({
    mainContractAttachments: mainContractAttachments as never,
    contract: { id: 5, signPositions, ...contract } as never,
  })
  const signData = { digitalCertificateId: 1, digitalCertificateDetailId: 2, issuedTo: 'An', serialNumber: 'S1' }
  await root.viewFileStore.comp({
    contractId: 5,
    typeCertificate: method,
    phoneNumber: '0912',
    signData,
    isClickDrawImage: true,
    imageDrawPath: 'drawn',
  })
  return root.viewFileStore
}

beforeEach(() => {
  // The clock is replaced before the stores are built, so that no timer of theirs can start on the
  // real one.
  vi.useFakeTimers()
  line.isUp = true
  root = new Store()
  root.loginStore.set({ userId: '1', enterpriseId: '9' })
  root.enterpriseStore.getEnterpriseConfig = () => ({ enableHsm: true })
  // The result stays at PROCESSING by default, so a run goes on until the test gives another
  // answer or breaks it off.
  serve({ 'sign-transaction/create': 'T1', [RESULT]: RUNNING })
})

afterEach(() => {
  toasts.hide()
  vi.useRealTimers()
})

// ERROR is a known failure. A refused question leaves the end open, so the message sends the user
// to look the result up. Lost answers alone don't end the run: after four in a row DONE still
// counts.
it.each<[string, unknown[], object]>([
  ['is done', [RUNNING, DONE], { ...SIGNED, isCancel: false }],
  ['fails with a reason', [FAILED], { isCancel: true, messageSign: expect.stringMatching(/Sim đã khóa/) }],
  [
    'stays without an answer',
    [refused('Bận.')],
    { isCancel: true, isResultUnknown: true, messageSign: expect.stringMatching(/^Bận\. Vui lòng xem kết quả/) },
  ],
  ['is heard of again after a while', [LOST, LOST, LOST, LOST, RUNNING, LOST, DONE], SIGNED],
])('tells the truth of a signature that %s', async (_, results, outcome) => {
  answers[RESULT] = inTurn(...results)
  const engine = await engineFor(SIM_CA)
  void engine.onClickSignImage()
  await vi.advanceTimersByTimeAsync(20_000)
  expect(engine).toMatchObject({ isCallDone: false, ...outcome })
  expect(vi.getTimerCount()).toBeLessThan(2)
  // The failed row is the one that sends a cancellation. A run that was signed, or whose result is
  // unknown, must not ask the service to stop it.
  expect(sent('sign/cancel')).toHaveLength(results[0] === FAILED ? 1 : 0)
})

it.each<[string, (answer: (reply: unknown) => void) => unknown, string]>([
  ['the line drops', () => (line.isUp = false), 'Không có kết nối'],
  ['the user stops it', () => root.viewFileStore.setIsCancel(true), 'đã dừng'],
  ['the service refuses it', (answer) => answer(refused('Sim đã khóa')), 'Sim đã khóa'],
])('signs again after %s', async (_, breakOff, message) => {
  const engine = await engineFor(SIM_CA)
  // The signing request stays open until `answer` is called. In the first two rows it never is, so
  // the run has to end by itself while its request is still waiting.
  const answer = hold('sim-ca')
  void engine.onClickSignImage()
  await vi.advanceTimersByTimeAsync(2000)
  await breakOff(answer)
  await vi.advanceTimersByTimeAsync(2000)
  expect(engine).toMatchObject({ isCancel: true, showModalSign: true, messageSign: expect.stringContaining(message) })

  void engine.setIsCancel(false)
  line.isUp = true
  // Replaces the held answer, or the second attempt would hang on it like the first. The count of
  // two requests below shows that the retry really asked again.
  answers['sim-ca'] = null
  answers[RESULT] = DONE
  void engine.onClickSignImage()
  await vi.advanceTimersByTimeAsync(2000)
  expect(engine).toMatchObject({ isCancel: false, ...SIGNED })
  expect(sent('sim-ca')).toHaveLength(2)
})

it('does not call a signature failed that can no longer be stopped', async () => {
  const engine = await engineFor(SIM_CA)
  // The service won't stop the signature, so it may well have gone through. Stopping must then end
  // as unknown and not as failed.
  answers[AuthApis.cancelSign] = refused('Đã ký')
  void engine.onClickSignImage()
  await vi.advanceTimersByTimeAsync(2000)
  void engine.setIsCancel(true)
  await vi.advanceTimersByTimeAsync(0)
  expect(engine).toMatchObject({
    isResultUnknown: true,
    messageSign: expect.stringMatching(/^Quá trình.* xem kết quả/),
  })
})

it('does not call a picture signature failed whose closing got no answer', async () => {
  const engine = await engineFor(NO_IMAGE)
  // The signed picture was stored, and the request that closes the signature was lost on the way.
  // It may still have reached the service, so the end counts as unknown.
  answers[AuthApis.doneSign] = LOST
  answers[AuthApis.API_KV] = { path: 'signed.pdf' }
  void engine.onClickSignImage()
  await vi.advanceTimersByTimeAsync(1000)
  expect(engine).toMatchObject({ isCancel: true, isResultUnknown: true, isCallDone: false })
})

it('asks for the result one question at a time, however late the answer comes', async () => {
  const engine = await engineFor(SIM_CA)
  const answer = hold(RESULT)
  void engine.onClickSignImage()
  await vi.advanceTimersByTimeAsync(60_000)
  // A timer that asked without waiting for the last answer would have sent many questions within
  // this minute.
  expect(sent(RESULT)).toHaveLength(1)
  answer(DONE)
  await vi.advanceTimersByTimeAsync(0)
  expect(engine).toMatchObject({ ...SIGNED, isCancel: false })
})

it('leaves a signature behind with its contract and its user', async () => {
  const engine = await engineFor(SIM_CA)
  engine.setNoteSign('Đồng ý')
  void engine.onClickSignImage()
  await vi.advanceTimersByTimeAsync(1000)
  engine.setSelectedContract({ id: 6 })
  await vi.advanceTimersByTimeAsync(0)
  expect(toasts.current?.text2).toContain('đã dừng')
  // A success that comes in after the user has moved on to contract 6 must change nothing: no
  // leaving, no note brought back, and not even a question for the result.
  answers[RESULT] = DONE
  await vi.advanceTimersByTimeAsync(9000)
  expect(engine).toMatchObject({ noteSign: '', isCallDone: false })
  expect(leaveContract).not.toHaveBeenCalled()
  expect(sent(RESULT)).toHaveLength(0)

  void engine.onClickSignImage()
  // Called in the same tick as the press, so the run has no chance to finish first. Everything
  // that belongs to the user has to go at once, the drawn picture included.
  root.forgetUser()
  expect(engine).toMatchObject({ run: undefined, objSignData: {}, imageDrawPath: '', signPositionsStamp: [] })
})

// How far the press had come decides what is sent. Going back in the same tick leaves just the
// created transaction; after 100 ms the signing request is out as well, so a cancellation has to
// follow it.
it.each<[string, number, (engine: Store['viewFileStore']) => unknown, string[], string]>([
  ['just before the press', SIM_CA, (engine) => engine.resetAfterClose(), [], 'Ký không thành công'],
  [
    'before the service is asked',
    NO_IMAGE,
    (engine) => (void engine.onClickSignImage(), engine.resetAfterClose()),
    ['sign-transaction/create'],
    '',
  ],
  [
    'after the service was asked',
    SIM_CA,
    async (engine) => {
      void engine.onClickSignImage()
      await vi.advanceTimersByTimeAsync(100)
      engine.resetAfterClose()
    },
    ['sign-transaction/create', 'sim-ca', 'sign/cancel'],
    'đã dừng',
  ],
])('signs nothing for a user who goes back %s', async (_, method, goBack, paths, word) => {
  const engine = await engineFor(method, { isConfirmBCT: true } as never)
  await goBack(engine)
  // Another press after going back. The paths are compared in full and in order, so a single
  // request more would fail the test.
  void engine.onClickSignImage()
  await vi.advanceTimersByTimeAsync(1000)
  expect(requests().map(([path]) => path)).toEqual(paths.map((path) => expect.stringContaining(path)))
  expect(toasts.current?.text2 ?? '').toContain(word)
})

it.each<[string, unknown, number]>([
  ['is open', refused(''), 1],
  ['is known', FAILED, 0],
])('reads the contract again when the end %s', async (_, result, times) => {
  answers[RESULT] = result
  const engine = await engineFor(SIM_CA)
  void engine.onClickSignImage()
  await vi.advanceTimersByTimeAsync(20_000)
  engine.closeResult()
  expect(readAgain).toHaveBeenCalledTimes(times)
})

it.each([
  ['waits for the user no longer', { contract: { id: 5, status: 4 } }],
  ['is confirmed by the user already', { contract: { id: 5, status: 9, userApproves: [{ userId: '1', status: 3 }] } }],
  ['was signed by somebody else', { mainContractAttachments: [{ ...FILES[0], path: '/12-signed' }] }],
])('signs no contract that shows, read again, that it %s', async (_, record) => {
  const engine = await engineFor(SIM_CA, { status: 9, userApproves: [{ userId: '1', status: 2 }] } as never)
  // Nothing stands in the way at first, which proves that the message below comes from the changed
  // record. Each record differs from the opened contract in one point: its status, the user's own
  // confirmation or the path of a file.
  expect(engine.missingPlaces).toBe(false)
  root.detailContractStore.set(record as never)
  expect(engine.missingPlaces).toContain('Hợp đồng đã thay đổi')
  await engine.handleSignatureOTPImage(123456, 'T1')
  expect(toasts.current?.text2).toContain('Hợp đồng đã thay đổi')
  expect(returnToContract).toHaveBeenCalledOnce()
  expect(requests()).toEqual([])
})

it('reads a contract whose last reading has failed before it is signed', async () => {
  const engine = await engineFor(SIM_CA)
  const { detailContractStore: detail } = root
  detail.set({ contractInfo: { id: 5 } as never })
  answers['detail/5'] = LOST
  await detail.compViewFile()
  // Both presses can be awaited, since they end at the reading of the contract and never get to
  // wait for a result. The first one fails to read it; the second reads it, but finds another
  // status.
  await engine.onClickSignImage()
  answers['detail/5'] = { contractDTO: { ...detail.contract, status: 4, mainContractAttachments: FILES } }
  await engine.onClickSignImage()
  expect(toasts.current?.text2).toContain('Hợp đồng đã thay đổi')
  expect(sent('sim-ca')).toEqual([])
})

it('signs only once both the contract and its signers were read again, and says what keeps it waiting', async () => {
  const engine = await engineFor(SIM_CA)
  const { detailContractStore: detail } = root
  detail.set({ contractInfo: { id: 5 } as never })
  answers['detail/5'] = { contractDTO: { ...detail.contract, mainContractAttachments: FILES } }
  answers['5/list'] = LOST
  await detail.compViewFile()
  await engine.onClickSignImage()
  expect(toasts.current?.text2).toContain('Không tải được hợp đồng')
  expect(sent('sim-ca')).toEqual([])
  // The contract alone was not enough for the press before. With the list of signers answered too,
  // the next press goes through without opening the contract anew.
  answers['5/list'] = {}
  void engine.onClickSignImage()
  await vi.advanceTimersByTimeAsync(100)
  expect(sent('sim-ca')).toHaveLength(1)
})

it('says why a digitised contract that can’t be read again is not signed', async () => {
  const engine = await engineFor(SIM_CA)
  root.detailContractStore.set({ contractInfo: { id: 5 } as never, isDigitised: true, isOutdated: true })
  // Both addresses get the same refusal, so the reason has to be shown whichever of them the
  // reading uses.
  answers['detail/5'] = answers['get-by-id/5'] = refused('Đang bảo trì')
  await engine.onClickSignImage()
  expect(vi.mocked(showAlert).mock.lastCall?.[1]).toContain('Đang bảo trì')
  expect(sent('sim-ca')).toEqual([])
})

it('shows nothing as signed that an earlier try, or a picture that broke off, has marked', async () => {
  const engine = await engineFor(NO_IMAGE, {
    mainContractAttachments: FILES,
    signPositions: [planned(12, 1), planned(7, 1)],
  })
  // The first file gets its signed picture and the second is refused. The mark on the first must
  // go too, as the signature as a whole was not completed.
  answers[AuthApis.API_KV] = inTurn({ path: 'signed.pdf' }, refused(''))
  void engine.onClickSignImage()
  await vi.advanceTimersByTimeAsync(1000)
  expect(sent(AuthApis.API_KV)).toHaveLength(2)
  expect([engine.isCancel, engine.mainContractAttachmentsStamp.some((row) => row.isDone)]).toEqual([true, false])

  engine.set({
    mainContractAttachmentsStamp: engine.mainContractAttachmentsStamp.map((row) => ({ ...row, isDone: true })),
  })
  void engine.onClickSignImage()
  // Read right after the press, with no time passed: the old marks have to be cleared before the
  // run waits for anything.
  expect(engine.mainContractAttachmentsStamp.some((row) => row.isDone)).toBe(false)
})

it('is not disturbed by a picture that arrives while it signs, and keeps what the user has placed', async () => {
  const engine = await engineFor(SIM_CA, { signPositions: [] })
  root.stepTwoStore.setIndexFilePdf(0, FILES[0].id)
  engine.setPageNumber(3)
  engine.setCurrentPageNumber(2)
  expect(engine.fileNameNoSign).toBe('Hợp đồng.pdf')
  engine.caculatePosition({ x: 100, y: 100 }, VIEW)
  // The contract brings no place this time either, so the box that the user dropped on page 2 has
  // to survive the second opening.
  await engineFor(SIM_CA, { signPositions: [] })
  expect(engine).toMatchObject({
    validateSign: false,
    currentPageNumber: 2,
    signPositionsStamp: [{ pageNumber: 2, isFixed: true }],
  })

  void engine.onClickSignImage()
  await engineFor(SIM_CA)
  expect(engine.isCallDone).toBe(true)
  expect(sent('sim-ca')).toHaveLength(1)
})

it('marks as many rows as boxes are signed, however often the service tells', async () => {
  const engine = await engineFor(SIM_CA, { signPositions: [planned(12, 1), planned(12, 3)] })
  engine.renameFileName()
  void engine.onClickSignImage()
  await vi.advanceTimersByTimeAsync(0)
  const [{ code }, other] = engine.mainContractAttachmentsStamp
  // Two boxes in one file make two rows. They share the file's code, so the code alone can't tell
  // which page was signed.
  expect(other).toMatchObject({ code, fileName: 'Hợp đồng.pdf - Trang 3', originName: 'Hợp đồng.pdf' })
  answers[RESULT] = { ...RUNNING, list: done(code) }
  // The list holds the code once however often it is fetched, so the count stays at 1 and doesn't
  // grow with each answer. With the code listed twice both rows are marked, and an unknown code
  // marks none.
  await vi.advanceTimersByTimeAsync(6000)
  expect(engine.countSign).toBe(1)
  answers[RESULT] = { ...RUNNING, list: done(code, code, 'unknown') }
  await vi.advanceTimersByTimeAsync(2000)
  expect(engine.mainContractAttachmentsStamp.map((row) => row.isDone)).toEqual([true, true])
})

const COMMON = { contractId: 5, id: 1, idDetail: 2, issuedTo: 'An', message: 'Đồng ý', imageUrl: '' }

// The methods differ in form as well as in fields: HSM sends its places as an array, a SIM card
// with a picture sends them as JSON text. EasyCA carries the picture even when signing starts
// without one.
it.each<[string, number, boolean, string, object]>([
  [
    'HSM',
    HSM,
    false,
    'server-signature-no-image',
    { typeCertificate: 2, signPositions: [{ fileId: '12', positionX: 10 }], phoneNumber: '0912' },
  ],
  ['HSM with a picture', HSM, true, 'server-signature-image', { typeCertificate: 0, base64Image: 'drawn' }],
  ['a SIM card', SIM_CA, false, 'sim-ca-no-image', { typeCertificate: 2, serialNumber: 'S1' }],
  [
    'a SIM card with a picture',
    SIM_CA,
    true,
    'sim-ca-image',
    { signPositions: expect.stringContaining('"positionX":10') },
  ],
  ['EasyCA', EASY_CA, false, 'easy-ca', { typeCertificate: 11, pin: '1234', isSavePin: false, base64Image: 'drawn' }],
])('asks for a signature by %s', async (_, method, hasPicture, path, body) => {
  const engine = await engineFor(method)
  root.stepOneStore.objSignData = { pin: '1234' }
  engine.setNoteSign('Đồng ý')
  void (hasPicture ? engine.onClickSignImage() : engine.onClickSignNoImage())
  await vi.advanceTimersByTimeAsync(100)
  expect(sent(path)).toMatchObject([{ ...COMMON, ...body }])
  // The time limit is the fifth argument of `ApiRequest`, so four are skipped. Signing is given
  // 180 seconds.
  const [, , , , seconds] = vi.mocked(ApiRequest).mock.calls.find(([url]) => url.includes(path))!
  expect(seconds).toBe(180)
})

it('puts a picture that is not to be seen nowhere', async () => {
  const engine = await engineFor(NO_IMAGE, { signPositions: [] })
  root.stepOneStore.set({ isApproveWithoutSignature: true })
  void engine.onClickSignImage()
  await vi.advanceTimersByTimeAsync(100)
  const [{ position }] = sent('image-without-certificate')
  expect(JSON.parse(position)).toMatchObject({ positionX: 0, positionY: 0, widthRectangle: 0, heightRectangle: 0 })
})

it('confirms the signatures of others, also for somebody whose own is not to be seen', async () => {
  const place = { x: 96, y: 856, width: 300, height: 136, pageNumber: 3 }
  // Set before the engine opens. `engineFor` writes just the contract and its files, so these
  // fields stay. The place sent is that of the other person's signature, at its full width of 300,
  // although the user's own is hidden.
  root.detailContractStore.set({ isSignConfirm: true, approveContractSigns: [{ id: 51, fileId: 12, ...place }] })
  root.stepOneStore.set({ isApproveWithoutSignature: true })
  const engine = await engineFor(SIM_CA)
  void engine.onClickSignNoImage()
  await vi.advanceTimersByTimeAsync(100)
  const signPositions = [{ contractSignId: 51, positionX: 96, widthRectangle: 300 }]
  expect(sent('sim-ca-no-image')).toMatchObject([{ signApprove: true, signPositions }])
})

it('signs by a code for the places that it was asked for', async () => {
  const engine = await engineFor(OTP, {
    mainContractAttachments: FILES,
    signPositions: [planned(12, 1), planned(12, 2), planned(7, 1)],
  })
  const { stepFourStore, stepOneStore } = root
  stepOneStore.isCertificateDefault = true
  // The places are handed over as they stood when the code was asked for, and signing sends those.
  // They go out file by file and page by page, file 7 before file 12, although the contract lists
  // file 12 first.
  stepFourStore.set({ signPositionsOTP: engine.signPositionsOTP })
  answers['otp-image'] = refused('Mã OTP không đúng')
  void engine.handleSignatureOTPImage(123, 'T')
  await vi.advanceTimersByTimeAsync(100)
  const [body] = sent('otp-image')
  // The number opened as 0912 goes out with the country code in place of its leading zero: 84912.
  expect(body).toMatchObject({ otp: 123, transactionId: 'T', phoneNumber: '84912' })
  const order = JSON.parse(body.signPositions).map((it: { fileId: string; pageNumber: number }) => [
    it.fileId,
    it.pageNumber,
  ])
  expect(order).toEqual([
    ['7', 1],
    ['12', 1],
    ['12', 2],
  ])
  expect(stepFourStore).toMatchObject({ isLoadingSign: false, errorOTP: true })
  expect(toasts.current?.text2).toBe('Mã OTP không đúng.')
})

it('does not call a signature by a code failed whose result can not be had', async () => {
  const engine = await engineFor(OTP)
  answers[RESULT] = refused('Bận.')
  void engine.handleSignatureOTPImage(123, 'T')
  await vi.advanceTimersByTimeAsync(4000)
  expect(toasts.current).toMatchObject({ type: 'info', text2: expect.stringMatching(/^Bận\. Vui lòng xem kết quả/) })
  expect(root.stepFourStore.isLoadingSign).toBe(false)
})

it('a box that is dropped beside the page has to be dragged again', async () => {
  const engine = await engineFor(SIM_CA, { signPositions: [] })
  root.stepTwoStore.setIndexFilePdf(0, FILES[0].id)
  engine.setShowSignText(false)
  // The view is 360 wide, so a drop at 300 leaves at most 60 for the box, which doesn't fit. The
  // second drop differs in x alone, so the width is what decides.
  engine.caculatePosition({ x: 300, y: 100 }, VIEW)
  expect(engine).toMatchObject({ firstShowSignText: true, validateSign: true })
  engine.setShowSignText(false)
  engine.caculatePosition({ x: 100, y: 100 }, VIEW)
  expect(engine).toMatchObject({ firstShowSignText: false, validateSign: false })
})

const entry = (userId: string, role: number, signConfig?: string) => ({ userId, role, status: 2, signConfig })

it.each<[string, object[], boolean, Record<string, unknown>]>([
  [
    'all of their enterprise for a signer',
    [entry('1', 1, '{"resize":"true"}')],
    false,
    { pages: [1, 2], checkResize: true },
  ],
  ['their own for an approver', [entry('1', 1), entry('1', 2)], false, { pages: [2, 1], checkResize: undefined }],
  ['a place that is settled in a digitised contract', [], true, { pages: [1, 2], validateSign: false }],
])('starts with the planned places: %s', async (_, userSign, isDigitised, { pages, ...fields }) => {
  const enterpriseSign = [{ enterpriseId: 9, isCreatedSide: true }]
  root.detailContractStore.set({ userSign, isDigitised, enterpriseSign } as never)
  // The ids mix text and numbers on purpose of the comparison: user 1 is the '1' who is logged in.
  // A signer gets the enterprise's places in their order, pages 1 and 2; an approver gets their
  // own page 2 first. Page 3 belongs to enterprise 8.
  const signPositions = [
    { ...planned(12, 1), userId: '3' },
    { ...planned(12, 2), userId: 1 },
    { ...planned(12, 3), enterpriseId: '8' },
  ]
  const engine = await engineFor(SIM_CA, { mainContractAttachments: FILES, signPositions, status: 2 } as never)
  expect(engine.signPositionsStamp.slice(0, 2).map((box) => box.pageNumber)).toEqual(pages)
  // The second file has no planned place and still gets a box, which is settled from the start in
  // a digitised contract alone.
  expect(engine.signPositionsStamp.at(-1)).toMatchObject({ fileId: FILES[1].id, isFixed: isDigitised })
  expect(engine).toMatchObject(fields)
})

it.each([
  ['kept', 'confirm', 1],
  ['not kept', 'closeModal', 0],
] as const)('leaves once the user has said whether the signing session is %s', async (_, answer, registered) => {
  const engine = await engineFor(SIM_CA)
  void engine.onClickSignImage()
  await vi.advanceTimersByTimeAsync(100)
  serve({ '': { duration: 90 } })
  engine.run?.finish({ kind: 'signed', mayKeepSession: true })
  await vi.advanceTimersByTimeAsync(500)
  // The 90 minutes that the service names are shown as 1 hour and 30 minutes, next to the name the
  // certificate was issued to.
  expect(root.confirmModalStore.message).toMatch(/An\? .*1 giờ 30 phút/)
  expect(leaveContract).not.toHaveBeenCalled()
  // Either answer lets the user leave, but the session is registered just when they confirm. Until
  // then the engine must stay on the contract.
  root.confirmModalStore[answer]()
  await vi.advanceTimersByTimeAsync(100)
  expect(leaveContract).toHaveBeenCalledOnce()
  expect(sent('register-extension')).toHaveLength(registered)
})
