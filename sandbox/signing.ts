/*
 * Takes signing requests, answers the questions about their results, and puts the signatures on
 * the contracts' files. Requests with a certificate or a one-time password go through `begin`,
 * which checks them and stores a `Signing` in `world.signings` under the caller's transaction
 * code; `resultOf` finds it by that code and, at the closing question, lets `finish` stamp the
 * files and move the contract on with `complete`. A cloud certificate can reach `finish` earlier,
 * by approval. Pictures take another way: `signByPicture` gathers drafts in `world.signedDrafts`,
 * and `closePictures` applies them and completes the step.
 */
import { randomUUID } from 'node:crypto'
import { PDFDocument } from '@cantoo/pdf-lib'
import { ContractStatus, ContractUserRole, SIGNING_METHOD } from '../src/core/constants/codes'
import { decodeId } from '../src/core/text'
import { settle, tooLate } from './contractActions'
import { digitisedFor } from './contractDetail'
import { contractFor } from './contractList'
import { type Contract, STEP } from './records/contracts'
import { now } from './records/dates'
import type { DigitisedContract } from './records/digitised'
import { numberOf } from './records/documents'
import type { StoredFile } from './records/files'
import { identityRules } from './records/identityChecks'
import type { Position, Signing } from './records/signings'
import { type Feature, refuse } from './service'
import { type Stamp, stampPdf } from './stamp'
import type { Account, World } from './world'

/**
 * Signs contracts as the service would. A result comes with the third question for it: the first finds nothing yet, the
 * second a first signature. What is approved on a phone is signed at once. A test that wants another outcome chooses the
 * answers to "get-sign-transaction-result": a record {status: "ERROR", message}, no data at all, or a late one.
 */

const { HSM, SIM_CA, OTP, NO_IMAGE, CLOUD_CA, EASY_CA } = SIGNING_METHOD
const { DRAFT, PROCESSING, WAITVERIFY, RELEASE } = ContractStatus

/** What a user types to sign with a one-time password, and with an EasyCA certificate. */
export const ONE_TIME_PASSWORD = 123456
/**
 * Compared strictly as text, unlike the one-time password, which is a number.
 */
export const PIN = '123456'

export const POLLS_TO_END = 3

const signerOf = (world: World, userId: string) => world.accounts.find((it) => it.userId === userId)

type Signable = Contract | DigitisedContract

/**
 * The kind decides the flow: a digitised contract is signed while in `DRAFT` and goes straight to
 * `RELEASE`, whereas another is signed in `PROCESSING` and left to `settle`.
 */
const isDigitised = (contract: Signable): contract is DigitisedContract => 'contractEnterprise' in contract

const signableFor = (world: World, me: Account, id: string | number): Signable =>
  world.digitised.some((it) => it.id === numberOf(id))
    ? digitisedFor(world, me, String(id))
    : contractFor(world, me, id)

/** The step that the user signs: their signature, or an approval with one. */
export const stepToSign = (contract: Signable, me: Account) =>
  contract.status === (isDigitised(contract) ? DRAFT : PROCESSING)
    ? contract.steps.find(
        (it) => it.userId === me.userId && it.role !== ContractUserRole.INITIAL && it.status === STEP.WAITING,
      )
    : undefined

/** Some contracts take a signature without a certificate only from somebody who has shown who they are. */
const checkIdentity = (world: World, { id }: Contract) => {
  const { ekycSupportConfig, isVerified } = identityRules(world, id)
  if (ekycSupportConfig && !isVerified) refuse('0x002415', 'Quý khách cần xác thực eKYC trước khi ký.')
}

export const sendPassword = (world: World, contract: Contract) => {
  checkIdentity(world, contract)
  const transactionId = randomUUID()
  // Ties the password to one contract. The route that signs with it compares this id, so a
  // password sent for another contract is treated as expired.
  world.sentPasswords.set(transactionId, contract.id)
  return transactionId
}

const waitingConfirmation = (contract: Signable, me: Account) =>
  !isDigitised(contract) && contract.status === WAITVERIFY
    ? contract.userApproves.find((it) => it.userId === me.userId && it.status === STEP.WAITING)
    : undefined

/**
 * The stored id is decoded before comparing, because requests send the file's id as a plain
 * number.
 */
export const fileOf = ({ mainFiles }: Signable, fileId: string | number) =>
  mainFiles.find((it) => decodeId(it.id) === Number(fileId)) ??
  refuse('0x002030', 'Tệp cần ký không thuộc hợp đồng này.')

/**
 * Loading the whole file is the test: one that cannot be parsed, or is encrypted, fails in `load`
 * and becomes a refusal that names it. Pages count from 1, so in a file of 3 pages both 0 and 4
 * are refused.
 */
export const checkFile = async (file: StoredFile, pageNumber: number) => {
  const pages = await PDFDocument.load(await file.content())
    .then((document) => document.getPageCount())
    .catch(() => refuse('0x002032', `Không thể ký tệp ${file.fileName}: tệp bị hỏng hoặc được bảo vệ bằng mật khẩu.`))
  if (pageNumber < 1 || pageNumber > pages) refuse('0x002030', `Tệp ${file.fileName} không có trang ${pageNumber}.`)
}

type Place = Pick<Position, 'positionX' | 'positionY' | 'pageNumber' | 'widthRectangle' | 'heightRectangle'>

/**
 * The first ten characters of the current time are turned round, from YYYY-MM-DD to DD/MM/YYYY.
 */
export const stampOf = (position: Place, signer: Signing['signer'], picture?: string): Stamp => ({
  page: position.pageNumber,
  x: position.positionX,
  y: position.positionY,
  width: position.widthRectangle,
  height: position.heightRectangle,
  picture,
  lines: [`Ký bởi: ${signer.issuedTo}`, `Ngày ký: ${now().slice(0, 10).split('-').reverse().join('/')}`],
})

/** From now on the file comes with these signatures. */
export const putOn = (file: StoredFile, stamps: Stamp[]) => {
  // Kept before the reassignment, as the new function would otherwise call itself. A later call
  // wraps this one in turn, so signatures add up in order.
  const before = file.content
  let signed: Promise<Uint8Array> | undefined
  // Nothing is stamped until the file is first read; `??=` keeps the promise, so later or
  // simultaneous reads share one stamping.
  file.content = () => (signed ??= before().then((content) => stampPdf(content, stamps)))
}

type Signature = Pick<Signing, 'method' | 'signer' | 'note'>

/** The user's part is done: their step shows how, and the contract goes on. */
export const complete = (contract: Signable, me: Account, { method, signer, note }: Signature) => {
  const confirmation = waitingConfirmation(contract, me)
  if (confirmation) {
    Object.assign(confirmation, { status: STEP.DONE, processedAt: now() })
    contract.status = PROCESSING
    // Confirming sends the contract on to signing: steps held at `NOT_YET` become `WAITING`, the
    // status that `stepToSign` looks for.
    for (const it of contract.steps) if (it.status === STEP.NOT_YET) it.status = STEP.WAITING
  } else {
    Object.assign(stepToSign(contract, me) ?? tooLate(), {
      status: STEP.DONE,
      comment: note || null,
      processedAt: now(),
      signMethod: method,
      signMetadata: JSON.stringify(signer),
    })
  }
  if (isDigitised(contract)) contract.status = RELEASE
  else settle(contract)
}

// Each request sends some of these fields.
// eslint-disable-next-line @typescript-eslint/no-explicit-any
type Body = any

/**
 * The list comes under either of two names, as an array or as JSON text, and an entry is either
 * the position itself or an object that holds it.
 */
export const positionsOf = (body: Body): Position[] => {
  const sent = body.signPositions ?? body.listSignPosition
  const list = typeof sent === 'string' ? JSON.parse(sent) : sent
  return list.map((it: Body) => it.position ?? it)
}

const begin = async (world: World, me: Account, body: Body, method: number) => {
  const contract = signableFor(world, me, body.contractId)
  const isConfirmation = body.signApprove === true
  if (!(isConfirmation ? waitingConfirmation(contract, me) : stepToSign(contract, me))) tooLate()

  const positions = positionsOf(body)
  // The boxes are checked before the signing is stored, so one bad file or page leaves nothing
  // behind for `resultOf` to find.
  for (const it of positions) await checkFile(fileOf(contract, it.fileId), it.pageNumber)
  const registration = positions[0]?.signTransactionId ?? ''
  // The registration is read from the first box alone and must belong to this very contract.
  // One-time passwords and digitised contracts are exempt.
  if (
    !isDigitised(contract) &&
    contract.isConfirmBCT &&
    method !== OTP &&
    world.signRegistrations.get(registration) !== contract.id
  )
    refuse('0x002040', 'Hợp đồng chưa được đăng ký giao dịch ký với Bộ Công Thương.')

  const signing: Signing = {
    userId: me.userId,
    contractId: contract.id,
    method,
    isConfirmation,
    positions,
    picture: body.base64Image || undefined,
    signer: { issuedTo: body.issuedTo || me.fullName, serialNumber: body.serialNumber, phoneNumber: body.phoneNumber },
    note: body.message,
    isWaiting: false,
    wasApproved: false,
    polls: 0,
  }
  world.signings.set(body.signTransactionCode, signing)
  return signing
}

/** Puts the signature on its contract, once. */
const finish = (world: World, signing: Signing) => {
  // A cloud signing finishes on approval, and its third question then calls this again; without
  // the guard its files would be stamped twice.
  if (signing.isSigned) return
  signing.isSigned = true
  const me = signerOf(world, signing.userId)!
  world.latestMethods.set(me.userId, signing.method)
  const contract = signableFor(world, me, signing.contractId)
  for (const file of contract.mainFiles) {
    // Boxes on the same file are gathered and stamped in one go; a file without a box is left as
    // it is.
    const own = signing.positions.filter((it) => fileOf(contract, it.fileId) === file)
    // A confirmation adds nothing to the signatures that are there.
    if (own.length && !signing.isConfirmation)
      putOn(
        file,
        own.map((it) => stampOf(it, signing.signer, signing.picture)),
      )
  }
  complete(contract, me, signing)
}

const reported = (positions: Position[]) => positions.map(({ code }) => ({ code, status: 'DONE' }))

const resultOf = (world: World, code: string) => {
  const signing = world.signings.get(code)
  if (!signing) return null
  if (signing.error) return { status: 'ERROR', message: signing.error, list: [] }
  // Answered before the count goes up, so waiting for an approval uses up none of the three
  // questions.
  if (signing.isWaiting) return { status: 'PROCESSING', list: [] }
  signing.polls++
  // With two boxes, the questions get null, then `PROCESSING` with the first box, then `DONE` with
  // both. Later questions repeat `DONE` without finishing again.
  if (signing.polls === 1) return null
  if (signing.polls === 2) return { status: 'PROCESSING', list: reported(signing.positions.slice(0, 1)) }
  if (signing.polls === POLLS_TO_END) finish(world, signing)
  const mayKeep = signing.wasApproved
  return { status: 'DONE', list: reported(signing.positions), showPopupSaveTrans: mayKeep, enableSaveTrans: mayKeep }
}

/** Signs one box with a picture, on the file as the last box left it. Nothing counts until the signing is closed. */
const signByPicture = async (world: World, me: Account, body: Body) => {
  const contract = contractFor(world, me, body.contractId)
  if (!stepToSign(contract, me)) tooLate()
  checkIdentity(world, contract)
  const position: Position = JSON.parse(body.position)
  const file = fileOf(contract, position.fileId)
  await checkFile(file, position.pageNumber)
  // The first box finds no earlier draft and starts a list of one; the second sends the first
  // one's path as `oldPath` and gets a list of two under a new path. Earlier lists stay unchanged,
  // and the file itself is not touched yet.
  const stamps = [
    ...(world.signedDrafts.get(body.oldPath) ?? []),
    stampOf(position, { issuedTo: body.issuedTo || me.fullName }, body.base64Image || undefined),
  ]
  const path = `${file.path}?ban-ky=${randomUUID()}`
  world.signedDrafts.set(path, stamps)
  return { path }
}

const closePictures = (world: World, me: Account, body: Body) => {
  const contract = contractFor(world, me, body.contractId)
  // Each entry names the path of a draft, which holds the stamps gathered up to it. A path without
  // a draft adds no stamps, and an id that is not in the contract is passed over.
  for (const { id, path } of body.mainContractAttachments) {
    const file = contract.mainFiles.find((it) => it.id === id)
    if (file) putOn(file, world.signedDrafts.get(path) ?? [])
  }
  complete(contract, me, { method: NO_IMAGE, signer: { issuedTo: me.fullName }, note: body.message })
}

const remoteMethod = (world: World, me: Account, { digitalCertificateId }: Body) =>
  world.signingMethods.find((it) => it.id === digitalCertificateId && it.userId === me.userId) ??
  refuse('0x002050', 'Không tìm thấy chứng thư số.')

export const signing: Feature = ({ both, contract }) => {
  const on = (path: string, method: number) =>
    both.post(`/digital-signature/sign/${path}`, async ({ world, user, body }) => {
      // The braces drop the stored `Signing`, so the request is answered without it; the outcome
      // comes with the later questions.
      await begin(world, user, body, method)
    })
  on('server-signature-no-image-multi-pos', HSM)
  on('server-signature-image-mobile-multi-pos', HSM)
  on('sim-ca-no-image-multiple-pos', SIM_CA)
  on('sim-ca-image-mobile-positions', SIM_CA)
  contract.post('/digital-signature/sign/cloud-ca-image-mobile', async ({ world, user, body }) => {
    const { cloudCaUserId, hasTransSaved } = remoteMethod(world, user, body)
    const phones = world.remoteSigning.devices.get(cloudCaUserId ?? '')
    if (!hasTransSaved && !phones?.length) refuse('59012', 'Thiết bị chưa được đăng ký.')
    const signing = await begin(world, user, body, CLOUD_CA)
    // With a saved transaction the signing is not held back and ends with the usual questions.
    // Otherwise it waits, and `onApproval` is what finishes it.
    Object.assign(signing, { isWaiting: !hasTransSaved, onApproval: () => finish(world, signing) })
  })

  contract.post('/digital-signature/sign/easy-ca-image-multiple-pos-mobile', async ({ world, user, body }) => {
    const signing = await begin(world, user, body, EASY_CA)
    // The error is kept for the next question about the result instead of refusing this request.
    if (body.pin !== PIN) signing.error = 'Mã PIN không đúng.'
  })

  contract.post('/digital-signature/otp/generate-transaction/:id/:phone', ({ world, user, params }) => {
    const found = contractFor(world, user, params.id)
    if (!stepToSign(found, user)) tooLate()
    return sendPassword(world, found)
  })
  both.post('/digital-signature/sign/otp-image-mobile-multi-pos', async ({ world, user, body }) => {
    const signing = await begin(world, user, body, OTP)
    // The transaction is checked before the password, so a stale one is reported first. The
    // password must arrive as a number: the text `123456` would not match.
    if (world.sentPasswords.get(body.transactionId) !== signing.contractId) signing.error = 'Mã OTP đã hết hiệu lực.'
    else if (body.otp !== ONE_TIME_PASSWORD) signing.error = 'Mã OTP không đúng.'
  })

  both.post('/digital-signature/sign-transaction/create', ({ world, user, body }) => {
    const registration = randomUUID()
    world.signRegistrations.set(registration, contractFor(world, user, body.contractId).id)
    return registration
  })
  both.post('/digital-signature/sign/get-sign-transaction-result', ({ world, body }) =>
    resultOf(world, body.signTransactionCode),
  )

  both.post('/digital-signature/sign/image-without-certificate-mobile-multi-pos', ({ world, user, body }) =>
    signByPicture(world, user, body),
  )
  both.post('/digital-signature/sign/done', ({ world, user, body }) => closePictures(world, user, body))
  both.post('/digital-signature/sign/cancel', ({ world, body }) => {
    // A finished signing cannot be taken back. Otherwise both records go, so further questions get
    // null and the password sent for it no longer counts.
    if (world.signings.get(body.signTransactionCode)?.isSigned) refuse('0x002041', 'Hợp đồng đã được ký.')
    world.signings.delete(body.signTransactionCode)
    world.sentPasswords.delete(body.transactionId)
  })

  const lookOf = (user: Account, type = '') => `${user.userId} ${type}`
  both.get('/user-config/get-user-config', ({ world, user, query }) => ({
    signInfoConfig: world.signatureLooks.get(lookOf(user, query.type)) ?? null,
  }))
  both.post('/user-config/save-user-config', ({ world, user, body }) => {
    const { type, ...look } = body
    // The service gives these two back as flags.
    const flags = { signatureImage: look.signatureImage === 'true', isDraw: look.isDraw === 'true' }
    // The flags are spread last to replace the text values of the same names; anything but the
    // text `true` becomes false.
    world.signatureLooks.set(lookOf(user, type), { ...look, ...flags })
  })

  both.post('/digital-signature/cloud-ca-extend-config', () => ({ duration: 90 }))
  both.post('/digital-signature/cloud-ca-register-extension', ({ world, user, body }) => {
    // From now on, signing with this certificate no longer waits for an approval or needs a
    // registered device.
    remoteMethod(world, user, body).hasTransSaved = true
  })
}
