/*
 * Runs the app's signing stores against the sandbox service and judges the outcome by the stores'
 * flags, the calls received and the text of the resulting PDF. Each test opens a contract, starts
 * signing without awaiting it, and then uses `until` to catch the states that the signing passes
 * through. The client, the store and their helpers are made anew before each test.
 */
import { getDocument } from 'pdfjs-dist/legacy/build/pdf.mjs'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { PAGE } from '../src/core/pageGeometry'
import { leaveSigner, newSigner } from './testSigner'

type Signer = Awaited<ReturnType<typeof newSigner>>
/**
 * Empty until `beforeEach` has run, so these must not be used while the tests are being declared.
 */
let { client, store, until, open, place, callsOf, isSigned } = {} as Signer

// The outer parentheses are needed: a statement that starts with a brace would be read as a block.
beforeEach(async () => {
  ;({ client, store, until, open, place, callsOf, isSigned } = await newSigner())
})

afterEach(leaveSigner)

/** What stands on a page, and where, counted from the top left corner of a page of `PAGE`. */
const textsOn = async (id: number, index: number, page: number) => {
  const { data } = await client.call(`/contract/detail/${id}`)
  const response = await client.service.contract.request('/quillon-web-api/api/file/view/contract-by-path', {
    method: 'POST',
    headers: { Authorization: `Bearer ${client.token}` },
    body: JSON.stringify({ mainContractId: id, pdfFilePath: data.contractDTO.mainContractAttachments[index].path }),
  })
  const pdf = await getDocument({ data: new Uint8Array(await response.arrayBuffer()) }).promise
  const paper = await pdf.getPage(page)
  const { width, height } = paper.getViewport({ scale: 1 })
  const { items } = await paper.getTextContent()
  // PDF text is placed from the bottom left, hence `height` minus its position. Both axes use the
  // ratio of the widths: on a paper 600 wide with a `PAGE.width` of 300, text 200 from the left
  // and 100 from the top gives 100 and 50.
  return items.flatMap((it) =>
    'str' in it
      ? {
          text: it.str,
          x: (it.transform[4] * PAGE.width) / width,
          y: ((height - it.transform[5]) * PAGE.width) / width,
        }
      : [],
  )
}

const isWaiting = async (id: number) => {
  // One page of 100 rows is read, so a contract further down would count as not waiting.
  const { data } = await client.call('/mobile/contract-wait-sign/filter', { status: 2, pageSize: 100 })
  return data.dataRow.some((it: { id: number }) => it.id === id)
}

test('a signature by SIM card is sent once, and stands on the contract where its box was dropped', async () => {
  const { viewFileStore: engine } = store
  await open(102, 2)
  place(2)
  // Two clicks in a row, neither awaited; the single `sim-ca` call found below shows that the
  // second one started nothing.
  void engine.onClickSignNoImage()
  void engine.onClickSignNoImage()
  await until(() => engine.countSign === 1)
  expect(engine).toMatchObject({ showModalSign: true, isCallDone: true })
  await until(isSigned)
  expect(engine).toMatchObject({ showModalSign: false, isCallDone: false, isCancel: false })

  expect(await callsOf('sim-ca')).toHaveLength(1)
  expect(await isWaiting(102)).toBe(false)
  const name = (await textsOn(102, 0, 2)).find((it) => it.text.includes('Nguyễn Minh Anh'))
  // Zero digits allows a difference of less than half a unit.
  expect(name?.x).toBeCloseTo(108, 0)
  expect(name?.y).toBeCloseTo(219, 0)
})

test('a digitised contract is signed on each of its files, and published with that', async () => {
  const { viewFileStore: engine, detailContractStore: detail } = store
  await open(9002, 2, {}, true)
  // There is no `place` in this test: opening has already left one box for each file.
  expect(engine.signPositionsStamp).toHaveLength(detail.mainContractAttachments.length)
  void engine.onClickSignNoImage()
  await until(isSigned)
  void detail.comp()
  await until(() => !detail.isShowLoading)
  expect(detail.contractInfo.status).toBe(8)
  expect(detail.listUserSign).toMatchObject([{ userName: 'Nguyễn Minh Anh', signMethod: 2 }])
})

test('a wrong one-time password can be followed by the right one', async () => {
  const { viewFileStore: engine, stepFourStore: step } = store
  await open(102, 3)
  place(1)
  // The same transaction serves both tries, since a wrong password does not use it up in the
  // service.
  const { data: transactionId } = await client.call('/digital-signature/otp/generate-transaction/102/84912000001', {})
  step.set({ signPositionsOTP: engine.signPositionsOTP })

  void engine.handleSignatureOTPImage(1, transactionId)
  expect(step.isLoadingSign).toBe(true)
  await until(() => !engine.isCallDone)
  expect(step).toMatchObject({ isLoadingSign: false, errorOTP: true, showModalSign: false })

  void engine.handleSignatureOTPImage(123456, transactionId)
  await until(() => step.showModalSign)
  expect(step.isLoadingSign).toBe(false)
  await until(isSigned)
  expect(step.showModalSign).toBe(false)
  expect(await isWaiting(102)).toBe(false)
})

test('a picture is put on every file, and none is kept when the user stops', async () => {
  const { viewFileStore: engine } = store
  await open(103, 6)
  place(1)
  // Holding back the answers by a second leaves time to stop between the first file and the
  // second.
  await client.control('next', { path: 'image-without-certificate', times: 2, delayMs: 1000 })
  void engine.onClickSignImage()
  await until(() => engine.countSign === 1)
  await engine.setIsCancel(true)
  expect(engine).toMatchObject({ isCancel: true, messageSign: 'Quá trình ký đã dừng' })
  await vi.advanceTimersByTimeAsync(1000)
  await vi.waitFor(async () => expect(await callsOf('sign/cancel')).toHaveLength(1))
  // A picture is just a draft until the signing is closed, so the contract still waits.
  expect(await isWaiting(103)).toBe(true)

  void engine.setIsCancel(false)
  void engine.onClickSignImage()
  await until(isSigned)
  for (const file of [0, 1]) {
    const name = (await textsOn(103, file, 1)).filter((it) => it.text.includes('Ký bởi'))
    // Exactly one on each file: drafts of the stopped run are not carried over into this one.
    expect(name).toHaveLength(1)
  }
})

test('a contract for the ministry is registered before it is signed, or not signed', async () => {
  const { viewFileStore: engine } = store
  await open(122, 0)
  place(1)
  store.enterpriseStore.getEnterpriseConfig = () => ({ enableHsm: true })
  // Just the next registration fails; after the second click it goes through, and the signing
  // follows.
  await client.control('next', { path: 'sign-transaction/create', code: '0x1', message: 'Chưa kết nối được' })
  void engine.onClickSignNoImage()
  await until(() => !engine.isCallDone)
  expect(await callsOf('server-signature')).toHaveLength(0)

  void engine.onClickSignNoImage()
  await until(isSigned)
})

test('prepared signatures are confirmed, several in one file', async () => {
  const { viewFileStore: engine, detailContractStore } = store
  const { data } = await client.call('/mobile/contract-wait-approve/filter', {})
  await open(data.dataRow[0].id, 2)
  detailContractStore.setIsSignConfirm(true)
  engine.renameFileName()
  expect(engine.mainContractAttachmentsStamp.map((it) => it.pageNumber)).toHaveLength(3)
  void engine.onClickSignNoImage()
  await until(() => engine.countSign === 1)
  await until(isSigned)
  // `signApprove` makes the service confirm the signatures that are there instead of adding new
  // ones.
  expect((await callsOf('sim-ca'))[0].body).toMatchObject({ signApprove: true })
})

test.each([119, 120])('a file that cannot be signed is refused: contract %i', async (id) => {
  const { viewFileStore: engine } = store
  await open(id, 2)
  place(1)
  void engine.onClickSignNoImage()
  await until(() => engine.isCancel)
  // The refusal comes from `checkFile`; the dialog stays open to show its message, although the
  // call has ended.
  expect(engine).toMatchObject({
    showModalSign: true,
    isCallDone: false,
    messageSign: expect.stringContaining('Không thể ký tệp'),
  })
})
