/*
 * Feeds the dashboard with the services an enterprise has left, the enterprise's own data, and
 * counts of contracts. The counts come from a table that ties an option number to a field name and
 * a counting function: one route picks entries from it by number, while another calls the same
 * list counters with a fixed choice of lists. Counting functions take the world and the user, and
 * a range of dates where the request gives one.
 */
import { ContractStatus } from '../src/core/constants/codes'
import { countOf, digitisedOf, type Range } from './contractList'
import { STEP } from './records/contracts'
import { daysAgo } from './records/dates'
import { type Feature, refuse } from './service'
import type { Account, World } from './world'

/** What the dashboard counts: in the lists of steps only what still waits for the user. */
const counters: Record<number, [field: string, count: (world: World, me: Account, range: Range) => number]> = {
  1: ['statisticDocumentUserHandleSign', countOf('toSign', STEP.WAITING)],
  2: ['statisticDocumentUserHandleSignApprove', countOf('toApprove', STEP.WAITING)],
  3: ['statisticDocumentUserHandleSignInitial', countOf('toInitial', STEP.WAITING)],
  4: ['statisticDocumentUserHandleWaitApprove', countOf('toConfirm')],
  5: ['statisticDocumentDigital', (world, me, range) => digitisedOf(world, me, true, range).length],
  6: ['statisticDocumentUserCreated', countOf('mine')],
  7: ['staticDocumentNegotiate', countOf('negotiated')],
  8: ['statisticDocumentUserReceive', countOf('received')],
  9: ['statisticDocumentEnterpriseCreate', countOf('ofEnterprise')],
  10: ['statisticDocumentEnterpriseReceived', countOf('fromPartners')],
  11: ['statisticDocumentDigitalEnterpriseCreate', (world, me, range) => digitisedOf(world, me, false, range).length],
  12: ['statisticDocumentShare', countOf('shared')],
}

const MB = 1024 * 1024

/** What is left of the services that an enterprise bought. One has used up some of them, others will soon expire. */
const quota = (enterpriseId: string) => {
  // Enterprise 1002 shows services that run out; other ids get the well-stocked figures.
  const isExpiring = enterpriseId === '1002'
  // The warning flags are set by hand and not worked out from the amounts, so a changed amount or
  // date needs its flag looked at too. A negative argument to daysAgo means a day still to come:
  // -5 expires in five days, while 3 expired three days ago.
  return {
    contractQuantity: 482,
    documentQuantity: 1960,
    contract1MbQuantity: 1250,
    isBuyContract1Mb: true,
    ekycQuantity: isExpiring ? 0 : 35,
    advanceEkycQuantity: 8,
    smsTotalMoney: isExpiring ? 0 : 1_250_000,
    tsaTotalMoney: isExpiring ? null : 860_000,
    storageDigitalContract: 1536 * MB,
    biggerThan10MBFileSize: 240 * MB,
    expireDateContractQuantity: daysAgo(isExpiring ? -5 : -200),
    expireDateContract1MbQuantity: daysAgo(-200),
    expireDateStorageDigContract: daysAgo(isExpiring ? 3 : -120),
    warningContractQuantity: false,
    warningContract1MbQuantity: false,
    warningEkycQuantity: isExpiring,
    warningAdvanceEkycQuantity: true,
    warningSmsTotalMoney: false,
    warningTsaTotalMoney: false,
    warningStorageDigContract: false,
    warningBiggerThan10MBFileSizeQuantity: false,
    warningContractQuantityExpire: isExpiring,
    warningContract1MbQuantityExpire: false,
    warningStorageDigContractExpire: isExpiring,
  }
}

export const home: Feature = ({ both, contract }) => {
  // Has to be registered before '/enterprises/:id', which also matches this path and would look
  // for an enterprise with the id "enterprise-by-service".
  both.get('/enterprises/enterprise-by-service', ({ user }) => quota(user.enterpriseId))

  both.get('/enterprises/configs/:id', ({ world, params }) => enterpriseOf(world, params.id).config)
  both.get('/enterprises/:id', ({ world, params }) => {
    // The config is left out because it has its own route. The holder's fields are spread last, so
    // they win over equal names, and an enterprise without a holder simply gets none.
    const { config, ...enterprise } = enterpriseOf(world, params.id)
    return { ...enterprise, ...world.holders[enterprise.id] }
  })

  contract.get('/mobile/contract-user-statistic', ({ world, user, query }) => {
    const range = { from: query.fromDate, to: query.toDate }
    // A request for "1,6" picks entries 1 and 6, and so answers with two fields. The numbers must
    // be keys of the table, since the next line takes each entry apart.
    const wanted = query.typeOptions.split(',').map((option) => counters[Number(option)])
    return Object.fromEntries(wanted.map(([field, count]) => [field, count(world, user, range)]))
  })

  // No range is passed here, so the dates of a contract play no part. Drafts are counted from the
  // user's own contracts by status; the other five use the lists behind options 1 to 4 and 7.
  contract.get('/contract/user-statistic', ({ world, user }) => ({
    draftContractUserCreated: countOf('mine', ContractStatus.DRAFT)(world, user),
    processingSignContract: countOf('toSign', STEP.WAITING)(world, user),
    processingSignApproveContract: countOf('toApprove', STEP.WAITING)(world, user),
    processingSignInitialContract: countOf('toInitial', STEP.WAITING)(world, user),
    waitApproveContract: countOf('toConfirm')(world, user),
    staticDocumentNegotiate: countOf('negotiated')(world, user),
  }))
}

/**
 * Defined below its callers, which works because they run on a request, when the module has long
 * been loaded.
 */
const enterpriseOf = (world: World, id: string) =>
  world.enterprises.find((it) => it.id === id) ?? refuse('0x00404', 'Không tìm thấy doanh nghiệp.')
