/*
 * Serves the internal edition's documents: lists, counts, details, flow, files and related
 * documents. A list is a function that decides for one document and one user whether there is an
 * entry, and with which status. The list routes and both kinds of counts run the same functions
 * through entriesOf, which keeps their totals equal. Inside the world a document has a numeric id;
 * answers carry the form made by documentId, and requests come back with it.
 */
import { ContractProgress, ContractStatus, ContractUserRole, ENT_TYPE } from '../src/core/constants/codes'
import { detail } from './contractDetail'
import {
  contractFor,
  type Entry,
  hasParty,
  type List,
  listed,
  listedWhen,
  page,
  row,
  search,
  waitingFor,
} from './contractList'
import { linkTo, type Step } from './records/contracts'
import { documentId, type InternalDocument, numberOf } from './records/documents'
import { type Feature, refuse } from './service'
import type { Account, World } from './world'

const { SIGN, APPROVE, INITIAL } = ContractUserRole
const { DRAFT, FINISHED, CANCELLED, WAIT_FOR_SETUP_SIGNING } = ContractStatus

/** An initial that nobody waits for any more says so itself; of signatures and approvals the document tells it. */
const toInitial: List = (document, me) => {
  // There is no entry for a user who isn't asked, and that result is passed on unchanged by the
  // line below.
  const entry = waitingFor(INITIAL)(document, me)
  return entry && document.status === FINISHED ? { ...entry, status: entry.filterStatus } : entry
}

/**
 * Makes a list of documents where the user has a step outside the ordinary ones, as stampers and
 * number givers do. The step's own status is both shown and filtered by, whatever the status of
 * the document.
 */
const ownStep =
  (stepsOf: (document: InternalDocument) => (Step | null)[]): List<InternalDocument> =>
  (document, me) => {
    // A document without a number giver hands in a null here, which is passed over.
    const step = stepsOf(document).find((it) => it?.userId === me.userId)
    return step ? { status: step.status, filterStatus: step.status, time: document.receivedTime } : false
  }

const isMine = (document: InternalDocument, me: Account) => document.createdBy === me.userId

/**
 * Kept apart from the list of the same name below, which builds on it. A partner's draft stays out
 * until it has left that status.
 */
const fromPartners = listedWhen<InternalDocument>(
  (document, me) => document.enterpriseId !== me.enterpriseId && document.status !== DRAFT && hasParty(document, me),
)

/**
 * The satisfies at the end checks the functions but keeps the exact keys, so ListName allows just
 * these names and a misspelt one in the tables below fails to compile.
 */
const lists = {
  toSign: waitingFor(SIGN),
  // An approval comes first, and an initial is looked for when there is none. A user with both
  // therefore has the document once, and it is counted once.
  toApprove: (document, me) => waitingFor(APPROVE)(document, me) || toInitial(document, me),
  toInitial,
  mine: listedWhen<InternalDocument>(isMine, 'createdTime'),
  mineWithoutOthers: listedWhen<InternalDocument>((it, me) => isMine(it, me) && !it.isAuthorizeSetup, 'createdTime'),
  mineSetUpByOthers: listedWhen<InternalDocument>((it, me) => isMine(it, me) && it.isAuthorizeSetup, 'createdTime'),
  ofEnterprise: listedWhen<InternalDocument>((it, me) => it.enterpriseId === me.enterpriseId, 'createdTime'),
  fromPartners: (document, me) => {
    const entry = fromPartners(document, me)
    // While the flow is still to be set up, the document is filtered under that state, but its
    // shown status stays as it was.
    return entry && document.isSetSignFlow ? { ...entry, filterStatus: WAIT_FOR_SETUP_SIGNING } : entry
  },
  received: listedWhen<InternalDocument>((it, me) => it.contractShares.some((one) => one.receiveId === me.userId)),
  toNumber: ownStep((it) => [it.providerNumber]),
  toSetUp: listedWhen<InternalDocument>(
    (it, me) => it.status === DRAFT && it.userAuthorizeSetup?.userId === me.userId && !isMine(it, me),
  ),
  toStamp: ownStep((it) => it.markers),
} satisfies Record<string, List<InternalDocument>>

type ListName = keyof typeof lists

/**
 * Lists and counts both go through here; counting in another way could make the dashboard disagree
 * with its lists.
 */
const entriesOf = (world: World, me: Account, list: ListName) =>
  listed<InternalDocument>(world.documents, me, lists[list])

/**
 * Users of the other kind of enterprise have the documents set up by others in a list and count of
 * their own, so these are left out here.
 */
const ownDocuments = ({ enterpriseType }: Account) => (enterpriseType === ENT_TYPE.OTHER ? 'mineWithoutOthers' : 'mine')

/**
 * Two paths lead to the approvals, and both include initials. An entry added here gets its route
 * without further code.
 */
const LIST_PATHS: Record<string, ListName> = {
  '/contract/wait-sign/filter': 'toSign',
  '/contract/wait-sign-approve/filter': 'toApprove',
  '/contract/wait-sign-approve-and-initial/filter': 'toApprove',
  '/contract/wait-sign-initial/filter': 'toInitial',
  '/contract/filter-mine': 'mine',
  '/contract-partner-no-author/filter-mine': 'mineWithoutOthers',
  '/contract/partner-filter-mine': 'mineSetUpByOthers',
  '/contract/filter': 'ofEnterprise',
  '/contract/side-take/filter': 'fromPartners',
  '/contract/filter-receive-mine': 'received',
  '/contract/wait-provider-number/filter': 'toNumber',
  '/contract/wait-authorize-setup/filter': 'toSetUp',
  '/contract/wait-sign-mark/filter': 'toStamp',
}

/** "Stopped" among the documents of partners is what the counts call cancelled. */
const isWanted = ({ filterStatus }: Entry, status: number) =>
  filterStatus === (status === ContractProgress.STOP_PROCESSING ? CANCELLED : status)

/**
 * Takes the user first, so that the result can be given to map. The id comes after the spread
 * because it has to replace the one that row gives.
 */
const rowOf = (me: Account) => (entry: Entry<InternalDocument>) => {
  const { id, signPlatform, ownerName, isSetSignFlow, steps, mainFiles } = entry.contract
  const { isAuthorizeSetup, authorizeSetupStatus } = entry.contract
  return {
    ...row(entry),
    id: documentId(id),
    signPlatform,
    ownerName,
    isSetSignFlow,
    isAuthorizeSetup,
    authorizeSetupStatus,
    isSignDigitalCertificate: !!steps.find((it) => it.userId === me.userId)?.isSignDigitalCertificate,
    contractAttachments: mainFiles.map((it) => ({ id: it.id, fileName: it.fileName })),
  }
}

/** What the dashboard counts: all of a list, whatever has become of it. */
const COUNTERS: Record<string, ListName | ((me: Account) => ListName)> = {
  statisticDocumentUserHandleSign: 'toSign',
  statisticDocumentUserHandleSignApprove: 'toApprove',
  statisticDocumentUserHandleSignInitial: 'toInitial',
  statisticDocumentUserCreated: ownDocuments,
  statisticDocumentUsersAuthorizeTotal: 'mineSetUpByOthers',
  statisticPartnerDocumentUserCreated: 'mineSetUpByOthers',
  statisticDocumentUserHandleMark: 'toStamp',
  statisticDocumentUserReceive: 'received',
  statisticDocumentEnterpriseCreate: 'ofEnterprise',
  statisticDocumentEnterpriseReceived: 'fromPartners',
  statisticDocumentIssueNumber: 'toNumber',
  statisticDocumentUserHandleAuthorizeSetup: 'toSetUp',
}

/** The lists that are counted by status, by their number. */
const STATISTICS: Record<number, ListName | ((me: Account) => ListName)> = {
  1: ownDocuments,
  2: 'toSign',
  3: 'toApprove',
  4: 'toStamp',
  5: 'fromPartners',
  6: 'toNumber',
  8: 'mineSetUpByOthers',
}

const nameFor = (list: ListName | ((me: Account) => ListName), me: Account) =>
  typeof list === 'function' ? list(me) : list

/**
 * Gives the internal fields their type; finding the document is left to contractFor.
 */
export const documentFor = (world: World, me: Account, id: string | number) =>
  contractFor(world, me, id) as InternalDocument

/** The next number counts those that were given by themselves. */
const numberTemplate = ({ documents }: World) => ({
  template: [
    { configKey: 'NUMBER', configValue: '' },
    { configKey: 'CONFIG_INPUT', configValue: '/' },
    { configKey: 'YYYY', configValue: 'YYYY' },
    { configKey: 'CONFIG_INPUT', configValue: '/QĐ-' },
    { configKey: 'CONTRACT_INPUT', configValue: '' },
  ],
  currentNumberValue: 58 + documents.filter((it) => it.autoNumber && it.contractNumber).length,
})

/** The rows of a flow come in two lists, by the kind of enterprise. */
const flow = (document: InternalDocument, me: Account) => {
  const { parties, steps, markers, providerNumber, userAuthorizeSetup } = document
  const isOwn = (enterpriseId: string) => enterpriseId === me.enterpriseId
  // The kind of another enterprise isn't looked up but taken to be the opposite of the user's: 3 -
  // 1 is 2 and 3 - 2 is 1. This needs the kinds to be 1 and 2, and keeps a step in the same list
  // whichever of two parties looks at it.
  const typeOf = (enterpriseId: string) => (isOwn(enterpriseId) ? me.enterpriseType : 3 - me.enterpriseType)
  // The picture setting follows the spread, so it is true here whatever the step itself says.
  const person = (it: Step) => ({
    ...it,
    isShowImageSignature: true,
    enterpriseName: parties.find((one) => one.enterpriseId === it.enterpriseId)?.enterpriseName,
    enterpriseType: typeOf(it.enterpriseId),
  })
  const people = steps.map(person)
  // Initials have a list of their own, so they are taken out before the rest is divided by kind of
  // enterprise.
  const signing = people.filter((it) => it.role !== INITIAL)
  return {
    enterpriseSign: parties.map((it) => ({ ...it, enterpriseType: typeOf(it.enterpriseId) })),
    userSign: signing.filter((it) => it.enterpriseType === ENT_TYPE.INTERNAL),
    userSignCustomer: signing.filter((it) => it.enterpriseType === ENT_TYPE.OTHER),
    initial: people.filter((it) => it.role === INITIAL),
    markers: markers.map(person),
    providerNumber: providerNumber ? person(providerNumber) : undefined,
    userAuthorizeSetup: userAuthorizeSetup ? person(userAuthorizeSetup) : undefined,
    enterpriseSignIdInFlow: parties.find((it) => isOwn(it.enterpriseId))?.enterpriseId ?? null,
  }
}

/**
 * Digitised documents answer with empty lists, so the client can read the same fields as for a
 * real flow.
 */
const NO_FLOW = { enterpriseSign: [], userSign: [], userSignCustomer: [], initial: [], markers: [] }

/** The documents of the internal edition: its lists with their counts, a document, its flow, and what belongs to it. */
export const internalDocuments: Feature = ({ internal }) => {
  for (const [path, list] of Object.entries(LIST_PATHS))
    internal.post(path, ({ world, user, body }) => {
      // The first status alone counts. A missing list, an empty one and one that starts with null
      // all mean no filter.
      const [status = null] = body.progressStatusList ?? body.statusList ?? []
      const found = search(entriesOf(world, user, list), { nameOrCode: body.nameOrCode ?? '' }).filter(
        (it) => status === null || isWanted(it, status),
      )
      // The total is taken before the page is cut out, so it covers the whole result.
      return { totalRow: found.length, dataRow: page(found, body).map(rowOf(user)) }
    })

  internal.get('/contract/user-statistic', ({ world, user }) => ({
    ...Object.fromEntries(
      Object.entries(COUNTERS).map(([field, list]) => [field, entriesOf(world, user, nameFor(list, user)).length]),
    ),
    statisticDocumentDigital: world.digitised.filter((it) => it.createdBy === user.userId).length,
  }))

  internal.post('/contract/statistic-by-type', ({ world, user, body }) => {
    // Numbers without a list, such as 7, are refused.
    const list = STATISTICS[body.statisticType] ?? refuse('0x00400', 'Loại thống kê không hợp lệ.')
    const statuses = entriesOf(world, user, nameFor(list, user)).map((it) => it.filterStatus)
    const count = (status: number) => statuses.filter((it) => it === status).length
    // Statuses of 2, 2 and 5 give an amount of 2 for status 2 and of 1 for status 5. A status that
    // no document has is left out instead of given as 0.
    return { statisticDocumentUsers: [...new Set(statuses)].map((status) => ({ status, amount: count(status) })) }
  })

  internal.get('/contract/detail/:id', async ({ world, user, params }) => {
    const document = documentFor(world, user, params.id)
    const { contractDTO, ...rest } = await detail(document, world, user)
    // These fields are taken out of the record: the people are served by the flow route, and
    // isCreatedEntType moves up beside contractDTO.
    const { markers, providerNumber, userAuthorizeSetup, isCreatedEntType, ...record } =
      contractDTO as typeof contractDTO & InternalDocument
    // The ids are set after the spread, to replace the numeric ones. A document without a parent
    // keeps its empty parentId, since there is nothing to convert.
    return {
      ...rest,
      contractDTO: { ...record, id: documentId(document.id), parentId: record.parentId && documentId(record.parentId) },
      serviceType: {
        id: 1,
        type: 1,
        name: 'Văn bản nội bộ',
        isOnAutoNumber: document.autoNumber,
        configAutoNumber: numberTemplate(world),
      },
      isCreatedEntType,
    }
  })

  // Ids of digitised documents arrive here too. They are compared as numbers, and a match is
  // answered before documentFor is asked.
  internal.get('/contract/:id/list-enteprise-user-sign-v3', ({ world, user, params }) =>
    world.digitised.some((it) => it.id === numberOf(params.id))
      ? NO_FLOW
      : flow(documentFor(world, user, params.id), user),
  )

  // The bytes are spread into a plain array because JSON has no form for binary data. Promise.all
  // keeps the order of the files, however long one takes to load.
  internal.get('/file/view/contract-files/:id', ({ world, user, params }) =>
    Promise.all(
      documentFor(world, user, params.id).mainFiles.map(async ({ id, content }) => ({
        fileId: id,
        bytes: [...(await content())],
      })),
    ),
  )

  internal.get('/contract/relation/:id', ({ world, user, params, query }) => {
    const document = documentFor(world, user, params.id)
    // When a cancellation is to be agreed to, the related document is the one asked about;
    // otherwise its parents are.
    const related = query.isAgreeCancel ? [linkTo(document)] : document.parents
    // The files are looked up by the numeric id of the link, not by the converted one. A related
    // document that isn't in the world gets no contractAttachments, but its link is still
    // returned.
    return related.map((it) => ({
      ...it,
      id: documentId(it.id),
      contractAttachments: world.documents
        .find(({ id }) => id === it.id)
        ?.mainFiles.map(({ id, fileName }) => ({ id, fileName })),
    }))
  })
}
