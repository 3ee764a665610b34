/*
 * Turns stored contracts into the records that a contract's screens read: details, files,
 * signature positions, signers and comments. The routes find the contract first, which settles who
 * may see it, and then build new objects, so reading leaves the stored data alone. Comments are
 * the exception: sending one may prepare a partner's answer in the world, and a later read moves
 * that answer into the thread. Ordinary and digitised contracts have separate lookups, and the
 * list of signers serves both.
 */
import { ContractStatus, ContractUserRole } from '../src/core/constants/codes'
import { decodeId } from '../src/core/text'
import { contractFor } from './contractList'
import { type Comment, type Contract, STEP, type Step } from './records/contracts'
import { now } from './records/dates'
import type { DigitisedContract } from './records/digitised'
import { idFor, numberOf } from './records/documents'
import { type StoredFile, uploadedFile } from './records/files'
import { type Feature, refuse } from './service'
import type { Account, World } from './world'

/** How attachments of digitised contracts are marked as the contract itself. */
const MAIN_FILE = 40000

/**
 * The size isn't stored but measured by loading the content, so every record costs a full read of
 * its file.
 */
const fileRecord = async ({ id, fileName, path, allow, content }: StoredFile) => ({
  id,
  fileName,
  path,
  allow,
  fileSize: (await content()).length,
})

/**
 * Files are read side by side, yet the records keep the order of the files. If one read fails, the
 * whole list fails.
 */
const fileRecords = (files: StoredFile[]) => Promise.all(files.map(fileRecord))

/** Where the two signatures stand on a page of 793.92 by 1122.24. */
const SIGNATURE_PLACES = [96, 418].map((x) => ({ x, y: 856, width: 300, height: 136.6 }))

/** The places planned for the parties, on the last page of the contract. */
const signPositions = ({ parties, mainFiles: [file], steps }: Contract) =>
  parties.map((party, i) => ({
    id: i + 1,
    signPositionId: i + 1,
    fileId: file.id,
    pageNumber: file.pages,
    ...SIGNATURE_PLACES[i % 2],
    signType: 'image',
    enterpriseId: party.enterpriseId,
    customerId: null,
    userId: steps[i]?.userId ?? null,
  }))

/**
 * Names only what placedGroups touches; other fields of a group are passed on as they are.
 */
type Group = { signature: { positions: object[] } }

/** The groups of a contract from a template name the places of their parties. */
const placedGroups = (groups: Group[]) =>
  groups.map((group, i) => {
    // Every position in a group gets the group's number, counted from 1. signPositions numbers the
    // parties in the same way, so the second group points to the place of the second party.
    const positions = group.signature.positions.map((it) => ({ ...it, signaturePositionId: i + 1 }))
    return { ...group, signature: { ...group.signature, positions } }
  })

/** The user's own as requests to sign name them. */
const signEntities = (contract: Contract, me: Account) =>
  signPositions(contract)
    .filter((it) => it.enterpriseId === me.enterpriseId)
    .map(({ id, fileId, pageNumber, signType, x, y, width, height }) => ({
      id: contract.id * 100 + id,
      fileId: decodeId(fileId),
      pageNumber,
      signType,
      x,
      y,
      width,
      height,
    }))

/** Signatures that the parties have prepared and somebody else confirms: on the last page, and one on the first. */
const positionsToConfirm = ({ id, steps, mainFiles: [file] }: Contract) =>
  [...SIGNATURE_PLACES, { ...SIGNATURE_PLACES[1], y: 40 }].map((place, i) => {
    // Signers are reused in turn when there are fewer than three: with two steps the places go to
    // the first, the second and the first again. There must be at least one step.
    const { userName, userId } = steps[i % steps.length]
    // The ids start at 50 within the contract's hundred: contract 101 gives 10150 to 10152, while
    // signEntities counts from 10101. The first two places are on the last page, the third is on
    // page 1.
    return {
      id: id * 100 + 50 + i,
      fileId: decodeId(file.id),
      pageNumber: i < 2 ? file.pages : 1,
      signType: 'image',
      ...place,
      metadata: JSON.stringify({ issuedTo: userName, pathImage: `/chu-ky/${userId}.png` }),
    }
  })

/** The signatures of those who have approved. Each comes as a picture and as a certificate at the same place. */
const approvalPositions = ({ steps, mainFiles: [file] }: Contract) =>
  steps
    .filter((it) => it.role === ContractUserRole.APPROVE && it.status === STEP.DONE)
    .flatMap((step) => {
      // The same place is sent under two sets of names, x and width as well as positionX and
      // widthRectangle, so both have to come from this one object.
      const place = { x: 560, y: 40, width: 180, height: 82 }
      return ['image', 'digital'].map((signType) => ({
        id: `${step.id}-${signType}`,
        fileId: decodeId(file.id),
        pageNumber: 1,
        signType,
        ...place,
        positionX: place.x,
        positionY: place.y,
        widthRectangle: place.width,
        heightRectangle: place.height,
        zoom: 1,
        metadata: JSON.stringify({ pathImage: `/chu-ky/${step.userId}.png` }),
      }))
    })

/** Some dates come ready to be shown: "2025-03-31T08:05:00" as "31/03/2025 08:05". */
const shown = (moment: string) => moment.replace(/^(\d+)-(\d+)-(\d+)T(\d+:\d+).*/, '$3/$2/$1 $4')

export const detail = async (contract: Contract, world: World, me: Account) => {
  // The fields named here are kept out of the record; the rest goes into the answer as stored. A
  // field added to Contract is therefore sent to the client unless it is listed here too.
  const { parties, steps, mainFiles, attachments, comments, sharedWith, terminations, hasPlaces, planned, ...record } =
    contract
  // Planned positions win over computed ones, even when the plan is an empty list. Without a plan,
  // places are computed only if the contract has them. The spread record comes first in
  // contractDTO, so the reshaped fields after it replace the stored ones.
  return {
    contractDTO: {
      ...record,
      mainContractAttachments: await fileRecords(mainFiles),
      newUploadContractAttachments: await fileRecords(attachments),
      signPositions: planned ?? (hasPlaces ? signPositions(contract) : []),
      signatures: placedGroups(record.signatures as Group[]),
      documentTypeEnterpriseId: contract.templateId,
      templateFilePath: `/mau/${contract.templateId}.docx`,
      otpNotSigned: false,
      userApproves: record.userApproves.map((it) => ({ ...it, createdTime: shown(it.createdTime) })),
      verifyPriceDetails: record.verifyPriceDetails.map((it) => ({ ...it, signDate: shown(it.signDate) })),
    },
    status: contract.status,
    approveContractSigns:
      contract.status === ContractStatus.WAITVERIFY ? positionsToConfirm(contract) : approvalPositions(contract),
    contractSignEntityList: hasPlaces ? signEntities(contract, me) : null,
    contractTerminations: terminations,
    cecaReTry: contract.cecaReTry,
    expiredMoit: contract.bctConfirmStatus === 3,
    documentTypeEnterpriseDTO: world.templates.find((it) => it.id === contract.templateId),
    serviceType: { id: 1, type: 2, name: 'Hợp đồng điện tử' },
  }
}

/** Whoever still had to act when the contract ended is stopped. */
const approver = (it: Step, { status }: Contract) => {
  // The stored step stays waiting; only the copy in the answer shows 0. Steps that were done or
  // refused before the end keep their status.
  const isStopped = status === ContractStatus.REJECTED || status === ContractStatus.CANCELLED
  return isStopped && it.status === STEP.WAITING ? { ...it, status: 0 } : it
}

const signers = (contract: Contract, me: Account) => {
  // The same steps appear in two views. userSign and initial split them by role with their stored
  // status, while userSignAll groups them by party, leaves out the creating side and shows stopped
  // steps.
  const { parties, steps } = contract
  return {
    enterpriseSign: parties,
    userSign: steps.filter((it) => it.role !== ContractUserRole.INITIAL),
    initial: steps.filter((it) => it.role === ContractUserRole.INITIAL),
    userSignAll: parties
      .filter((it) => !it.isCreatedSide)
      .map((party) => ({
        id: party.contractEnterpriseId,
        data: steps.filter((it) => it.enterpriseSignId === party.enterpriseId).map((it) => approver(it, contract)),
      })),
    enterpriseSignIdInFlow: parties.find((it) => it.enterpriseId === me.enterpriseId)?.enterpriseId ?? null,
  }
}

/**
 * Belonging to the same enterprise is enough to read a digitised contract. An unknown id and one
 * of another enterprise get the same refusal.
 */
export const digitisedFor = (world: World, me: Account, id: string) =>
  world.digitised.find((it) => it.id === numberOf(id) && it.enterpriseId === me.enterpriseId) ??
  refuse('0x002200', 'Quý khách không có quyền xem hợp đồng này.')

/** Those who have signed a digitised contract are all on the side that published it. */
const publishers = ({ enterpriseId, steps }: DigitisedContract) => ({
  enterpriseSign: [{ enterpriseId, isCreatedSide: true }],
  userSign: steps.filter((it) => it.status === STEP.DONE),
})

/**
 * Calls itself for the parent, so an answer carries the whole chain of messages above it, each
 * with its files. The chain ends at a message whose parent is null.
 */
const commentRecord = async ({ files, parent, ...comment }: Comment): Promise<object> => ({
  ...comment,
  parent: parent && (await commentRecord(parent)),
  attachments: (await fileRecords(files)).map(({ path, ...it }) => ({ ...it, filePath: path.slice(1) })),
})

/** Takes a message with its files into the thread. */
const addComment = async (world: World, me: Account, form: Record<string, string | File | (string | File)[]>) => {
  const contract = contractFor(world, me, String(form.contractId))
  // The field may be absent, a single file or a list; wrapping and flattening makes a list of all
  // three. Text values are dropped.
  const uploads = [form['mFiles[]'] ?? []].flat().filter((it) => it instanceof File)
  // Numbers follow the length of the thread, which works because messages are only ever added
  // here. The number also goes into the file ids: in contract 101, the second file of message 3
  // gets 101031, with room for ten files in a message.
  const id = contract.comments.length + 1
  // The uploads are awaited before the message joins the thread, so a failed upload leaves no
  // half-finished message behind.
  const comment: Comment = {
    id,
    userId: me.userId,
    content: String(form.content),
    createTime: now(),
    files: await Promise.all(uploads.map((it, i) => uploadedFile(contract.id * 1000 + id * 10 + i, it))),
    parent: contract.comments.find((it) => String(it.id) === form.parentId) ?? null,
    contractEnterpriseName: world.enterprises.find((it) => it.id === me.enterpriseId)?.name ?? '',
    name: me.fullName,
    fullName: me.fullName,
    phone: me.phone,
  }
  // Whoever else wrote first in the thread is the one to answer. If only the user has written, no
  // answer is prepared.
  const partner = contract.comments.find((it) => it.userId !== me.userId)
  if (partner) {
    const content = 'Cảm ơn quý công ty. Chúng tôi đã nhận được và sẽ phản hồi trong hôm nay.'
    // A contract has one pending answer at most: a further message sent before the next read
    // replaces it, and the answer then refers to the newer message. The copied id is provisional
    // and is set anew on reading.
    world.partnerAnswers.set(contract.id, { ...partner, content, files: [], parent: comment })
  }
  contract.comments.push(comment)
}

/** The app asks once a message is sent, and then every few seconds: the partner has answered by the second time. */
const readComments = async (world: World, { id, comments }: Contract) => {
  // The thread is turned into records before the pending answer is added, so this read doesn't
  // show it yet. With message 3 just sent, the first read ends at 3 and adds 4, and the second
  // read ends at 4.
  const shown = await Promise.all(comments.map(commentRecord))
  const answer = world.partnerAnswers.get(id)
  if (answer) comments.push({ ...answer, id: comments.length + 1, createTime: now() })
  // Removing the answer makes sure it joins the thread once, however often the app asks.
  world.partnerAnswers.delete(id)
  return shown
}

export const contractDetail: Feature = ({ both, contract }) => {
  contract.get('/contract/detail/:id', ({ world, user, params }) =>
    detail(contractFor(world, user, params.id), world, user),
  )

  // The digitised list is searched by number alone. A digitised contract of another enterprise is
  // thus refused by digitisedFor and never looked up as an ordinary contract.
  contract.get('/contract/:id/list-enteprise-user-sign', ({ world, user, params }) =>
    world.digitised.some((it) => it.id === numberOf(params.id))
      ? publishers(digitisedFor(world, user, params.id))
      : signers(contractFor(world, user, params.id), user),
  )

  both.get('/contract/digital/get-by-id/:id', async ({ host, world, user, params }) => {
    // The steps are taken out of the record, so this answer doesn't carry them; the route for
    // signers gives those that are done.
    const { mainFiles, attachments, steps, ...record } = digitisedFor(world, user, params.id)
    // Main files and attachments end up in one list and can be told apart only by this mark, 40000
    // against 40001.
    const main = (await fileRecords(mainFiles)).map((it) => ({ ...it, AttachmentType: MAIN_FILE }))
    const others = (await fileRecords(attachments)).map((it) => ({ ...it, AttachmentType: MAIN_FILE + 1 }))
    return { ...record, id: idFor(host, record.id), contractAttachments: [...main, ...others] }
  })

  contract.post('/contract/negotiate/get-comment/:id', ({ world, user, params }) =>
    readComments(world, contractFor(world, user, params.id)),
  )
  contract.post('/contract/negotiate/comment', ({ world, user, body }) => addComment(world, user, body))

  contract.post('/contract/:id/retrieve-sign-link', ({ world, user, params, body }) => {
    // Seeing the contract isn't enough for a link: the user must have created it. The link ends in
    // contractUserId, or else id, or 0 if the request names nobody.
    const { id, createdBy } = contractFor(world, user, params.id)
    if (createdBy !== user.userId) refuse('0x00123', 'Chỉ người lập hợp đồng mới lấy được liên kết ký.')
    return `https://parvela.example/sign-anonymous/${id}/${body.contractUserId ?? body.id ?? 0}`
  })
}
