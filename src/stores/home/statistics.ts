/** What the service counts, by the code that asks for it. */
const TypeOptions = {
  SIGN: 1,
  APPROVED: 2,
  INITIALS: 3,
  NEEDED_TO_CONFIRM: 4,
  DIGITALIZED_I_MANAGED: 5,
  MINE: 6,
  NEGOTIATE: 7,
  I_RECEIVE: 8,
  COMPANY_CREATE: 9,
  RECEIVE_FROM_PARTNERS: 10,
  DIGITALIZED_COMPANY_CREATE: 11,
  SHARED_FROM_PARTNERS: 12,
} as const

/**
 * The starting value of each counter. MainContractStore.comp() assigns this object over the store
 * before it asks for new counts, so numbers from an earlier load don't stay on show meanwhile. The
 * assignment goes by name, so a key has to be spelled like the store's field.
 */
export const NO_COUNTERS = {
  totalWaitSign: 0,
  totalWaitApprove: 0,
  totalKyNhay: 0,
  totalChoXacNhan: 0,
  digitalDocumentTotal: 0,
  totalToiLap: 0,
  staticDocumentNegotiate: 0,
  totalReceived: 0,
  totalCtyLap: 0,
  totalNhanTuDoiTac: 0,
  digitalEnterpriseCreateTotal: 0,
  statisticDocumentShare: 0,
}
/**
 * Its keys are the only names that STATISTICS may give as counters, so a misspelt one fails type
 * checking. getUserDashboard writes through them: an answer to the second request with
 * statisticDocumentUserCreated at 4 sets totalToiLap to 4, and a field that is null or absent sets
 * its counter to 0.
 */
export type Counters = typeof NO_COUNTERS

/** Each request counts four lists; each field of its answer fills one counter. */
export const STATISTICS: { typeOptions: number[]; counters: Record<string, keyof Counters> }[] = [
  {
    typeOptions: [TypeOptions.SIGN, TypeOptions.APPROVED, TypeOptions.INITIALS, TypeOptions.NEEDED_TO_CONFIRM],
    counters: {
      statisticDocumentUserHandleSign: 'totalWaitSign',
      statisticDocumentUserHandleSignApprove: 'totalWaitApprove',
      statisticDocumentUserHandleSignInitial: 'totalKyNhay',
      statisticDocumentUserHandleWaitApprove: 'totalChoXacNhan',
    },
  },
  {
    typeOptions: [TypeOptions.DIGITALIZED_I_MANAGED, TypeOptions.MINE, TypeOptions.NEGOTIATE, TypeOptions.I_RECEIVE],
    counters: {
      statisticDocumentDigital: 'digitalDocumentTotal',
      statisticDocumentUserCreated: 'totalToiLap',
      staticDocumentNegotiate: 'staticDocumentNegotiate',
      statisticDocumentUserReceive: 'totalReceived',
    },
  },
  {
    typeOptions: [
      TypeOptions.COMPANY_CREATE,
      TypeOptions.RECEIVE_FROM_PARTNERS,
      TypeOptions.DIGITALIZED_COMPANY_CREATE,
      TypeOptions.SHARED_FROM_PARTNERS,
    ],
    counters: {
      statisticDocumentEnterpriseCreate: 'totalCtyLap',
      statisticDocumentEnterpriseReceived: 'totalNhanTuDoiTac',
      statisticDocumentDigitalEnterpriseCreate: 'digitalEnterpriseCreateTotal',
      statisticDocumentShare: 'statisticDocumentShare',
    },
  },
]
