/*
 * Drives the signing-by-photographs step and the identity check that precedes another method
 * through a root `Store`, with the service's answers set by hand. `open` brings a contract to the
 * point where the user can press, the tests then change an entry of `answers` and press, and
 * `sent` shows what reached the service. The thread through them is that a result belongs to one
 * contract: places, late replies and passed checks must not carry over to the next.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { showMessage } from '@/core/alerts'
import { answers, hold, LOST, refused, sent, serve } from '@/core/api/testService'
import { SIGNING_METHOD } from '@/core/constants'
import { Store } from '@/core/store'
import { placesToSign } from '@/stores/signing/engine/photographs'
import type { IdentityStep } from '@/stores/signing/IdentityStep'
import { leaveContract, returnToContract } from '@/stores/signing/leaving'
import type { SignatureBox } from '@/stores/signing/types'

vi.mock('@/stores/signing/leaving')
vi.mock('@/core/alerts', () => ({ showMessage: vi.fn() }))

const FILE = { id: 'f', fileName: 'Hợp đồng.pdf' }
const PLACE = { id: 1, x: 10, y: 20, width: 200, height: 90, pageNumber: 3, signType: 'image' }

let root: Store

const takePhotos = (step: IdentityStep) =>
  step.photos.forEach((photo) => {
    // `takePhoto` gets only the picture, so the photo it belongs to has to be named first.
    step.setWantedPhoto(photo)
    step.takePhoto(`ảnh ${photo}`)
  })

/** The user has placed their signature on a contract, and the step opens. */
const open = async (step: IdentityStep, contractId: number) => {
  root.detailContractStore.set({ contract: { id: contractId }, mainContractAttachments: [FILE] } as never)
  root.viewFileStore.setSelectedContract({ id: contractId })
  // The first step needs the same id, since it compares its own `fileId` with `passedFor` to tell
  // whether a check is still needed.
  root.stepOneStore.setFileId(contractId)
  await root.viewFileStore.comp({ contractId, typeCertificate: SIGNING_METHOD.EKYC, signData: { issuedTo: 'An' } })
  await step.comp(contractId)
  // `comp` clears the photographs, so they can be taken only after it.
  takePhotos(step)
}

beforeEach(() => {
  root = new Store()
  root.loginStore.set({ userId: '1', enterpriseId: '9' })
  // With 2 the first step counts `quantityAdvancedEkyc`, so the 0 that is served for
  // `quantityEkyc` stops nobody.
  root.stepOneStore.set({ certificateId: 30002, ekycSupportConfig: 2 })
  serve({
    '/contract/detail/': { contractSignEntityList: [PLACE] },
    'get-quantity': { quantityEkyc: 0, quantityAdvancedEkyc: 3 },
  })
})

it('signs at the places of the contract, else where the user has put the signature', () => {
  const box = { x: 1, y: 2, width: 5, height: 5, pageNumber: 2, fileId: 'f', isFixed: true } as SignatureBox
  expect(placesToSign(undefined, [box])).toMatchObject([
    { positionX: 1, stampPositionTop: 2, pageIndex: 2, pageNumber: '2', type: 'single', heightRectangle: 136 },
  ])
  // An empty list is an answer too: the contract has no places, and the user's box doesn't stand
  // in as it does for `undefined`.
  expect(placesToSign([], [box])).toEqual([])
  const planned = placesToSign([PLACE, PLACE, PLACE], [box])
  // Equal places are not merged: three go in and three come out.
  expect(planned).toHaveLength(3)
  expect(planned[0]).toMatchObject({ positionX: 10, pageNumber: '3', signType: 'image', widthRectangle: 200 })
})

it.each([
  ['refused', refused('Bận'), 'Bận'],
  ['empty', null, 'Lỗi hệ thống'],
])('never signs a contract at the places of another one when its own are %s, and says so', async (_, reply, told) => {
  const { signEkycStore: step } = root
  await open(step, 5)
  answers['/contract/detail/'] = reply
  await open(step, 6)
  // Opening contract 6 has told of the failure already; only what the press tells is counted.
  vi.mocked(showMessage).mockClear()
  await step.handleSignature()
  expect(sent('verify-ekyc')).toHaveLength(0)
  expect(vi.mocked(showMessage).mock.calls).toEqual([[expect.stringContaining(told)]])
  answers['/contract/detail/'] = { contractSignEntityList: [{ ...PLACE, x: 99 }] }
  // The second press asks again, as nothing was kept from the failed reads, and signs at 99 and
  // not at the 10 of contract 5.
  await step.handleSignature()
  const [body] = sent('verify-ekyc')
  expect(body).toMatchObject({ contractId: 6, documentId: 6, issuedTo: 'An', typeImage: 8, anonymousOtp: false })
  expect(JSON.parse(body.listSignPosition)).toMatchObject([{ positionX: 99 }])
})

it('signs nothing for a press on a contract that another one has taken the place of', async () => {
  const { signEkycStore: step } = root
  const contract = answers['/contract/detail/']
  answers['/contract/detail/'] = refused('Bận')
  await open(step, 5)
  // Contract 5 could not be read at opening, so the press asks again, and that answer is held back
  // until contract 6 is open.
  const arrive = hold('/contract/detail/')
  const pressed = step.handleSignature()
  answers['/contract/detail/'] = contract
  await open(step, 6)
  // The reply for 5 now finds a newer visit begun, so `contractToSign` gives nothing and the press
  // ends there.
  arrive(contract)
  await pressed
  expect(sent('verify-ekyc')).toHaveLength(0)
})

// The two numbers are the expected calls of `leaveContract` and `returnToContract`. In the last
// two rows no clear refusal came, so the contract may be signed already and the user is told to
// look at the result.
it.each<[string, unknown, string, number, number]>([
  ['may not be seen', refused('Lý do', '0x002200'), 'Lý do', 1, 0],
  ['may not be signed so', refused('Lý do', '0x00123'), 'Lý do', 0, 1],
  ['is refused', refused('Lý do', '0x7'), 'Lý do', 0, 0],
  ['may be signed, without an answer', LOST, 'Vui lòng xem kết quả', 0, 0],
  ['may be signed, behind an error page', new Error('?'), 'Vui lòng xem kết quả', 0, 0],
])(
  'tells what became of a contract that %s, and signs at the next press',
  async (_, answer, message, left, returned) => {
    const { signEkycStore: step, viewFileStore: engine } = root
    await open(step, 5)
    answers['verify-ekyc'] = answer
    await step.handleSignature()
    const [[told, onRead]] = vi.mocked(showMessage).mock.calls
    expect(told).toContain(message)
    // The way out is taken only when the message has been read, so the callback is run by hand.
    onRead?.()
    // Either flag left standing would carry this attempt's end into the next press.
    expect(engine).toMatchObject({ isCallDone: false, isCancel: false })
    expect(leaveContract).toHaveBeenCalledTimes(left)
    expect(returnToContract).toHaveBeenCalledTimes(returned)

    answers['verify-ekyc'] = null
    await step.handleSignature()
    expect(engine.run?.outcome).toEqual({ kind: 'signed' })
  },
)

it('pays for no second check once one was passed for the contract', async () => {
  const { ekycSupportStore: step, stepOneStore } = root
  const checks = () => sent('validate-ekyc').length
  await open(step, 5)
  answers['validate-ekyc'] = refused('Lý do', '0x002413')
  expect(await step.handleVerifyEKYC()).toBe('poorPhotos')
  answers['validate-ekyc'] = refused('Lý do', '0x1')
  expect(await step.handleVerifyEKYC()).toBe('refused')
  answers['validate-ekyc'] = null
  // The elements run in order: the first call sends the third check, the second finds `passedFor`
  // equal to 5 and sends none, so the count stays 3.
  expect([await step.handleVerifyEKYC(), await step.handleVerifyEKYC(), checks()]).toEqual(['verified', 'verified', 3])
  expect(stepOneStore.quantityAdvancedEkyc).toBe(3)

  await open(step, 6)
  await step.handleVerifyEKYC()
  // `passedFor` still holds 5, which doesn't match 6, so a fourth check is sent.
  expect(checks()).toBe(4)
})

it('lets the user go on after the last check, which a lost count of them does not hinder', async () => {
  const { ekycSupportStore: step, stepOneStore } = root
  await open(step, 5)
  // The check itself has passed by then; failing to read how many are left must not take the
  // verdict back.
  answers['get-quantity'] = LOST
  expect(await step.handleVerifyEKYC()).toBe('verified')
  await open(step, 6)
  answers['get-quantity'] = { quantityEkyc: 5, quantityAdvancedEkyc: 0 }
  expect(await step.handleVerifyEKYC()).toBe('verified')
  // None is left, yet `passedFor` is 6 already, so contract 6 needs no further check.
  expect(stepOneStore.hasNoIdentityCheckLeft).toBe(false)
  // The way back and on again costs nothing, and the next contract is another matter.
  step.leave()
  await step.comp(6)
  expect([step.isVerified, await step.handleVerifyEKYC(), sent('validate-ekyc').length]).toEqual([true, 'verified', 2])
  stepOneStore.setFileId(7)
  // For 7 nothing was passed, so the same count of 0 now blocks.
  expect(stepOneStore.hasNoIdentityCheckLeft).toBe(true)
})
