/*
 * Answers the signing requests of the sandbox's internal edition and keeps signings, drafts and
 * batches in `world`. A request for a SIM card, a remote certificate or a one-time password only
 * records a signing through `begin`; the document changes in `finish`, which a later poll of the
 * result or the approval on the phone sets off. Signing box by box collects stamps in drafts until
 * 'done' puts them on the files, and a batch moves on when its progress is read. All these ways
 * end in `complete`, which marks the user's waiting entry as done, so a second signing finds no
 * turn.
 */
import { randomUUID } from 'node:crypto'
import { ContractStatus, ContractUserRole, SIGNING_METHOD, SignRoles } from '../src/core/constants/codes'
import { settle, tooLate } from './contractActions'
import { documentFor } from './internalDocuments'
import { STEP, type Step } from './records/contracts'
import { now } from './records/dates'
import type { InternalDocument } from './records/documents'
import type { Batch, Position, Signing } from './records/signings'
import { type Feature, refuse } from './service'
import {
  checkFile,
  fileOf,
  ONE_TIME_PASSWORD,
  POLLS_TO_END,
  positionsOf,
  putOn,
  sendPassword,
  stampOf,
} from './signing'
import type { Account, World } from './world'

/**
 * Signs documents of the internal edition. It tells a result by the document and its certificate: the newest signature
 * of the two takes the place of the last one's result at once. A batch does a document each five seconds.
 */

const { SIM_CA, OTP, CLOUD_CA } = SIGNING_METHOD
const { PROCESSING, STAMPING, MARKED } = ContractStatus

/**
 * The documents of a batch have the same three states, but as the numbers 0, 1 and -1.
 */
const RESULT = { RUNNING: '0', DONE: '1', FAILED: '-1' }
const EACH_DOCUMENT = 5000

/** The user's entry that waits for a certificate: a signature, an approval, initials, a stamp or the number. */
const turnOf = (document: InternalDocument, me: Account) => {
  const isMine = (it: Step | null): it is Step => it?.userId === me.userId && it.status === STEP.WAITING
  return (
    (document.status === PROCESSING && document.steps.find(isMine)) ||
    (document.status === STAMPING && document.markers.find(isMine)) ||
    (isMine(document.providerNumber) && document.providerNumber) ||
    tooLate()
  )
}

/**
 * An approval without the certificate flag is the one turn for which a note will do.
 */
const isByCertificate = (turn: Step) => turn.role !== ContractUserRole.APPROVE || turn.isSignDigitalCertificate

type Done = Pick<Signing, 'method' | 'signer' | 'note' | 'contractNumber'>

const complete = (document: InternalDocument, me: Account, { method, signer, note, contractNumber }: Done) => {
  const entry = turnOf(document, me)
  // The entry has to be done before the branches below, so that `settle` finds it finished when it
  // looks at the document.
  Object.assign(entry, {
    status: STEP.DONE,
    comment: note || null,
    processedAt: now(),
    signMethod: method,
    signMetadata: JSON.stringify(signer),
  })
  // A stamp closes the marking and a granted number is written to the document. Initials change
  // nothing beyond their entry, and any other role lets `settle` decide what follows.
  if (entry.role === SignRoles.MARK) document.status = MARKED
  else if (entry.role === SignRoles.AUTO_NUMBER) document.contractNumber = contractNumber ?? null
  else if (entry.role !== ContractUserRole.INITIAL) settle(document)
}

// Each request sends some of these fields.
// eslint-disable-next-line @typescript-eslint/no-explicit-any
type Body = any

/**
 * An absent number passes unchecked, and the document's own number is no clash, so it can be sent
 * again.
 */
const numberFor = (world: World, document: InternalDocument, number?: string) => {
  const isTaken = (it: InternalDocument) => it !== document && it.contractNumber === number
  if (number && world.documents.some(isTaken)) refuse('0x001740', 'Số tài liệu đã tồn tại.')
  return number
}

/**
 * Turn, files and number are all checked before the signing is stored, so a refused request leaves
 * nothing behind for `resultOf` to find.
 */
const begin = async (world: World, me: Account, body: Body, method: number) => {
  const document = documentFor(world, me, body.contractId)
  turnOf(document, me)
  const positions = positionsOf(body)
  for (const it of positions) await checkFile(fileOf(document, it.fileId), it.pageNumber)
  const signing: Signing = {
    userId: me.userId,
    contractId: document.id,
    certificateId: body.digitalCertificateDetailId,
    method,
    isConfirmation: false,
    positions,
    picture: body.base64Image || undefined,
    signer: { issuedTo: body.issuedTo || me.fullName, serialNumber: body.serialNumber, phoneNumber: body.phoneNumber },
    note: body.message,
    contractNumber: numberFor(world, document, body.contractNumberTemplate),
    isWaiting: false,
    wasApproved: false,
    polls: 0,
  }
  // The code comes from the client. A new code goes to the end of the map, and `resultOf` searches
  // from there.
  world.signings.set(body.signTransactionCode, signing)
  return signing
}

/** The places of a number hold the number itself, or the day. */
const writingOf = ({ metadata }: Position, number: string) => {
  const { type, ...letters } = JSON.parse(metadata ?? '{}')
  const [year, month, day] = now().slice(0, 10).split('-')
  const date = String(type).replace('DD', day).replace('MM', month).replace('YYYY', year)
  return { text: type === 'CONTRACT_NUMBER' ? number : date, letters }
}

const finish = (world: World, me: Account, signing: Signing) => {
  // Both the approval on the phone and the last poll can get here. Without this check the second
  // would stamp the files again and then find no turn left.
  if (signing.isSigned) return
  signing.isSigned = true
  const document = documentFor(world, me, signing.contractId)
  for (const file of document.mainFiles) {
    // Boxes with a width of 1 or less are not drawn, though the signing still counts. `fileOf` is
    // compared by identity, so it has to give the document's own file object.
    const own = signing.positions.filter((it) => it.widthRectangle > 1 && fileOf(document, it.fileId) === file)
    // Files without a box stay untouched. When the signing grants a number, each stamp gets the
    // number or date as its text in addition.
    if (own.length)
      putOn(
        file,
        own.map((it) => ({
          ...stampOf(it, signing.signer, signing.picture),
          ...(signing.contractNumber && writingOf(it, signing.contractNumber)),
        })),
      )
  }
  complete(document, me, signing)
}

const resultOf = (world: World, me: Account, { contractId, digitalCertificateDetailId }: Body) => {
  const document = documentFor(world, me, contractId)
  // The ids are compared as strings because the one in the request and the stored one can differ
  // in type.
  const signing = [...world.signings.values()].findLast(
    (it) => it.contractId === document.id && String(it.certificateId) === String(digitalCertificateDetailId),
  )
  // Null means that nobody has begun to sign this document with this certificate.
  if (!signing) return null
  /** A file's id for each of its boxes. */
  const signed = (positions: Position[]) =>
    positions.map(({ fileId }) => ({ code: fileOf(document, fileId).id, status: RESULT.DONE }))
  // Failure and waiting are answered before the count, so the time until the phone's approval uses
  // up no polls.
  if (signing.error) return { status: RESULT.FAILED, message: signing.error, list: [] }
  if (signing.isWaiting) return { status: RESULT.RUNNING, list: [] }
  // If `POLLS_TO_END` were 4, polls 1, 2 and 3 would report 0, 1 and 2 boxes as signed, and the
  // fourth would finish the document.
  signing.polls++
  if (signing.polls < POLLS_TO_END)
    return { status: RESULT.RUNNING, list: signed(signing.positions.slice(0, signing.polls - 1)) }
  // Only the poll that reaches the limit finishes the signing; later ones repeat the result
  // without touching the document.
  if (signing.polls === POLLS_TO_END) finish(world, me, signing)
  // Keeping the approval is offered only after one was really given for this signing, not when a
  // kept one was used.
  const mayKeep = signing.wasApproved
  const list = signed(signing.positions)
  return { status: RESULT.DONE, list, showPopupSaveTrans: mayKeep, enableSaveTrans: mayKeep }
}

/** Signs one box on the file as the last box left it, and gives the path of the result. */
const signBox = async (world: World, me: Account, body: Body) => {
  const document = documentFor(world, me, body.contractId)
  turnOf(document, me)
  // The position arrives either as JSON text or as an object.
  const position: Position = typeof body.position === 'string' ? JSON.parse(body.position) : body.position
  const file = fileOf(document, position.fileId)
  await checkFile(file, position.pageNumber)
  // The first box has no old path. For a later one the path must be that of the newest draft, as
  // each draft is removed once the next box builds on it.
  if (body.oldPath && !world.signedDrafts.has(body.oldPath)) refuse('0x002033', 'Tệp đã được ký ở phiên bản khác.')
  const drafts = world.signedDrafts.get(body.oldPath) ?? []
  const path = `${file.path}?ban-ky=${randomUUID()}`
  const stamp = stampOf(position, { issuedTo: body.issuedTo || me.fullName }, body.base64Image || undefined)
  world.signedDrafts.delete(body.oldPath)
  // The new draft takes over all earlier stamps, so the last path alone is enough for
  // `closeBoxes`. The file itself isn't changed yet.
  world.signedDrafts.set(path, [...drafts, stamp])
  return { path }
}

const closeBoxes = (world: World, me: Account, body: Body) => {
  const document = documentFor(world, me, body.contractId)
  // Each file is paired with the path of its last draft; an id that the document doesn't have is
  // passed over.
  for (const { id, path } of body.mainContractAttachments) {
    const file = document.mainFiles.find((it) => it.id === id)
    if (file) putOn(file, world.signedDrafts.get(path) ?? [])
  }
  complete(document, me, { method: body.signMethod, signer: { issuedTo: me.fullName }, note: body.message })
}

/**
 * Gives the caller's method itself, not a yes or no, and refuses when there is none. The id may
 * come as text, hence `Number`.
 */
const isRemote = (world: World, me: Account, detailId: string | number) =>
  world.signingMethods.find((it) => it.idDetail === Number(detailId) && it.userId === me.userId) ??
  refuse('0x002050', 'Không tìm thấy chứng thư số.')

/** Signs what is due by now; documents with a file that can't be signed fail. */
const progressOf = async (world: World, me: Account, batch: Batch) => {
  const signing = world.signings.get(batch.code)
  // As long as the phone hasn't approved, the clock doesn't start and no document is due.
  if (signing?.isWaiting) return
  // The approval was needed but its signing is gone, so what is still open fails; `||=` leaves
  // documents with a result alone.
  if (batch.isToApprove && !signing) for (const it of batch.documents) it.status ||= -1
  // Time runs from the first look after the approval, not from the request for the batch.
  batch.startedAt ??= Date.now()
  // After 12,300 ms this is 2, so the first two documents are due. A late look catches up on all
  // that became due since the last one.
  const due = Math.floor((Date.now() - batch.startedAt) / EACH_DOCUMENT)
  for (const it of batch.documents.slice(0, due)) {
    // The slice begins at the first document every time, so those already signed, failed or
    // cancelled have to be skipped.
    if (it.status !== 0) continue
    try {
      // The status becomes 1 only after `complete`. An unreadable file or a lost turn throws,
      // which fails this document and lets the others go on.
      const document = documentFor(world, me, it.contractId)
      for (const file of document.mainFiles) await checkFile(file, 1)
      complete(document, me, { method: CLOUD_CA, signer: { issuedTo: me.fullName } })
      it.status = 1
    } catch {
      it.status = -1
    }
  }
}

const batchRecord = (world: World, me: Account, { documents }: Batch) => {
  // Open documents count as neither: of three with one signed and one failed, the text says 1/3
  // signed and adds the 1 that failed.
  const failed = documents.filter((it) => it.status === -1).length
  const signed = documents.filter((it) => it.status === 1).length
  const contracts = documents.map(({ contractId }) => {
    const { id, name, createdUser } = documentFor(world, me, contractId)
    return { id, contractName: name, createdUser }
  })
  const description = `Đã ký ${signed}/${documents.length} tài liệu.${failed ? ` ${failed} tài liệu không ký được.` : ''}`
  // `contracts` goes out as JSON text, while the details are plain objects.
  return { info: { details: documents, description }, contracts: JSON.stringify(contracts) }
}

export const internalSigning: Feature = ({ internal }) => {
  internal.post('/contract/check-contract-number', ({ world, user, body }) => {
    // A number that is taken is refused for that reason first, even if it also lacks the slash.
    numberFor(world, documentFor(world, user, body.id), body.contractNumber)
    if (!body.contractNumber.includes('/')) refuse('0x110009', 'Số tài liệu không theo mẫu của đơn vị.')
  })

  internal.get('/digital-certificate/get-certificate-v2/:enterpriseId', ({ world, user }) => {
    const own = world.signingMethods.filter((it) => it.userId === user.userId && !it.isDeleted)
    // Each type appears once, in the order of its first method, and locked methods are left out.
    // The alias is added to a copy, so the stored method doesn't get it.
    return [...new Set(own.map((it) => it.typeCertificate))].map((type) => ({
      type,
      listCert: own.filter((it) => it.typeCertificate === type).map((it) => ({ ...it, providerNameAlias: 'VELUNA' })),
    }))
  })

  internal.post('/digital-certificate/change-default-status-after-sign', ({ world, user, body }) => {
    const own = world.signingMethods.filter((it) => it.userId === user.userId)
    // The loop also clears the flag of the others, so at most the method with this detail id stays
    // the default.
    for (const it of own) it.defaultCertificate = it.idDetail === body.idDetail
  })

  // Both paths do the same here; whether there is a picture shows in the body.
  for (const path of ['sim-ca-no-image-multiple-pos', 'sim-ca-image-mobile-positions'])
    internal.post(`/digital-signature/sign/${path}`, async ({ world, user, body }) => {
      await begin(world, user, body, SIM_CA)
    })
  for (const path of ['cloud-ca-no-image-multiple-pos', 'cloud-ca-image-mobile-positions'])
    internal.post(`/digital-signature/sign/${path}`, async ({ world, user, body }) => {
      const { cloudCaUserId, hasTransSaved } = isRemote(world, user, body.digitalCertificateDetailId)
      const phones = world.remoteSigning.devices.get(cloudCaUserId ?? '')
      // Checked before `begin`, so a phone that isn't registered leaves no signing. A kept
      // approval needs no phone.
      if (!hasTransSaved && !phones?.length) refuse('59012', 'Thiết bị chưa được đăng ký.')
      const signing = await begin(world, user, body, CLOUD_CA)
      // Without a kept approval the signing waits, and the approval finishes it at once. With one
      // it isn't waiting, and the polls finish it.
      Object.assign(signing, { isWaiting: !hasTransSaved, onApproval: () => finish(world, user, signing) })
    })
  internal.post('/digital-signature/otp/generate-transaction/:id/:phone', ({ world, user, params }) => {
    const document = documentFor(world, user, params.id)
    turnOf(document, user)
    return sendPassword(world, document)
  })
  for (const path of ['otp-no-image-multi-pos', 'otp-image-mobile-multi-pos'])
    internal.post(`/digital-signature/sign/${path}`, async ({ world, user, body }) => {
      const signing = await begin(world, user, body, OTP)
      // A wrong code doesn't fail this request: the error is stored and told by the next poll. The
      // user's entry is still waiting then, so another try is possible. The transaction must also
      // have been sent for this very document.
      if (world.sentPasswords.get(body.transactionId) !== signing.contractId) signing.error = 'Mã OTP đã hết hiệu lực.'
      else if (body.otp !== ONE_TIME_PASSWORD) signing.error = 'Mã OTP không đúng.'
    })
  internal.post('/digital-signature/sign/get-sign-transaction-result', ({ world, user, body }) =>
    resultOf(world, user, body),
  )

  const boxByBox = [
    'server-signature-no-image-multi-pos',
    'server-signature-image-mobile-multi-pos',
    'image-without-certificate-mobile-multi-pos',
  ]
  for (const path of boxByBox)
    internal.post(`/digital-signature/sign/${path}`, ({ world, user, body }) => signBox(world, user, body))
  internal.post('/digital-signature/sign/done', ({ world, user, body }) => closeBoxes(world, user, body))

  internal.post('/digital-signature/sign-multi-cloud-ca', ({ world, user, body }) => {
    const { hasTransSaved } = isRemote(world, user, body.digitalCertificateDetailId)
    const documents = (body.contractIds as string[]).map((id) => documentFor(world, user, id))
    // One document out of turn refuses the whole batch before anything is stored.
    documents.forEach((it) => turnOf(it, user))
    const code: string = body.signTransactionCode
    // Approvals for which a note is enough need none on the phone.
    const isToApprove = !hasTransSaved && documents.some((it) => isByCertificate(turnOf(it, user)))
    // This signing has no boxes and no certificate. It is there for the approval to release, and
    // `progressOf` finds it by the batch's code.
    if (isToApprove)
      world.signings.set(code, {
        userId: user.userId,
        contractId: documents[0].id,
        method: CLOUD_CA,
        isConfirmation: false,
        positions: [],
        signer: {},
        isWaiting: true,
        wasApproved: false,
        polls: 0,
      })
    // A user has one batch at a time, so a new one takes the place of the last.
    world.batches.set(user.userId, {
      code,
      isToApprove,
      documents: documents.map(({ id }) => ({ contractId: id, status: 0 })),
    })
  })
  internal.get('/digital-signature/detail-process/true', async ({ world, user }) => {
    const batch = world.batches.get(user.userId)
    if (!batch) return { info: { details: [], description: '' }, contracts: '[]' }
    // Reading is what signs the due documents, and it comes first so that the record already shows
    // them.
    await progressOf(world, user, batch)
    return batchRecord(world, user, batch)
  })
  internal.get('/digital-signature/cancel-process', ({ world, user }) => {
    const open = world.batches.get(user.userId)?.documents.filter((it) => it.status === 0)
    if (!open?.length) refuse('0x002060', 'Không có tài liệu nào đang được ký.')
    // Documents already signed stay so; the open ones count as failed, and `progressOf` then skips
    // them.
    for (const it of open!) it.status = -1
  })
}
