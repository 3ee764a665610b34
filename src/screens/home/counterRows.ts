/*
 * Turns the counters of the main contract store into rows ready to draw, in two groups. The tables
 * HANDLED and MADE fix the order, texts, icons and colours once, when the module loads. rowsOf
 * binds a table and gives back a function that takes the store, drops the rows the user has no
 * right to and fills in the current numbers. Nothing is cached, so a caller has to call again to
 * see new counts or rights.
 */
import type { ImageSourcePropType } from 'react-native'
import { AppColors, ListContractType } from '@/core/constants'
import { convertNumber } from '@/core/format'
import { Icons, Pictures } from '@/core/pictures'
import type { ListAccess } from '@/stores/home/listAccess'
import type { MainContractStore } from '@/stores/home/MainContractStore'
import type { Counters } from '@/stores/home/statistics'

type Row = {
  /** The list that a tap opens. */
  listType: number
  tx: string
  /**
   * Names a field instead of holding a number: the value is read from the store when the rows are
   * built.
   */
  counter: keyof Counters
  icon: ImageSourcePropType
  /**
   * Limited to the keys of GROUNDS, so a row can't have a colour that lacks a matching background.
   */
  color: keyof typeof GROUNDS
  /** Who lacks it doesn't find the list. */
  right?: keyof ListAccess
}

/**
 * Background for each foreground colour, keyed by the colour's own value. A new row colour needs
 * an entry here first, and two colours with the same value would share one entry, the later
 * winning.
 */
const GROUNDS = {
  [AppColors.primaryColor]: AppColors.color_FAEBEF,
  [AppColors.color_EA9000]: AppColors.color_FBF6EC,
  [AppColors.color_12B76A]: AppColors.color_EEFAF2,
  [AppColors.color_1388CC]: AppColors.color_F1F7FA,
  [AppColors.color_9B6ADB]: AppColors.color_F7F2FC,
}
/**
 * Short names for the five keys of GROUNDS, so that the tables below stay easy to scan.
 */
const {
  primaryColor: RED,
  color_EA9000: AMBER,
  color_12B76A: GREEN,
  color_1388CC: BLUE,
  color_9B6ADB: LILAC,
} = AppColors

/** What waits for the user. */
const HANDLED: Row[] = [
  {
    listType: ListContractType.PENDING_CONTRACT,
    tx: 'mainContract.signatureWaitingDocument',
    counter: 'totalWaitSign',
    icon: Icons.PEN_SIGN,
    color: RED,
  },
  {
    listType: ListContractType.APPROVAL_WAITING_CONTRACT,
    tx: 'mainContract.approvalWaitingDocument',
    counter: 'totalWaitApprove',
    icon: Icons.KY_DUYET,
    color: GREEN,
  },
  {
    listType: ListContractType.KY_NHAY_CONTRACT,
    tx: 'mainContract.initialWaitingDocument',
    counter: 'totalKyNhay',
    icon: Icons.KY_NHAY,
    color: AMBER,
  },
  {
    listType: ListContractType.NEED_CONFIRMATIOM_CONTRACT,
    tx: 'mainContract.initialWaitingVerifyDocument',
    counter: 'totalChoXacNhan',
    icon: Icons.CLOCK,
    color: LILAC,
    right: 'isShowNeedConfirmTab',
  },
  {
    listType: ListContractType.DIGITAL_CONTRACT,
    tx: 'mainContract.digitalDocumentContract',
    counter: 'digitalDocumentTotal',
    icon: Icons.FILE,
    color: BLUE,
    right: 'isShowDigitalDocument',
  },
]

/** What the user, the enterprise and its partners have made. */
const MADE: Row[] = [
  {
    listType: ListContractType.MY_CREATED_CONTRACT,
    tx: 'mainContract.myCreatedDocument',
    counter: 'totalToiLap',
    icon: Icons.MyDocumentCreate,
    color: RED,
    right: 'isShowListContractCreate',
  },
  {
    listType: ListContractType.NEGOTIATE_CONTRACT,
    tx: 'mainContract.negotiateContract',
    counter: 'staticDocumentNegotiate',
    icon: Pictures.negotiation,
    color: LILAC,
  },
  {
    listType: ListContractType.MY_RECEIVED_CONTRACT,
    tx: 'mainContract.contractReceivedDocument',
    counter: 'totalReceived',
    icon: Icons.ForwardedDocument,
    color: GREEN,
    right: 'isShowListContractReceived',
  },
  {
    listType: ListContractType.CREATED_BY_BUSINESS_CONTRACT,
    tx: 'mainContract.createdDocByBusinessContract',
    counter: 'totalCtyLap',
    icon: Icons.BUILDING,
    color: AMBER,
    right: 'isShowListContractCompanyCreate',
  },
  {
    listType: ListContractType.RECEIVED_FROM_PARTNER_CONTRACT,
    tx: 'mainContract.receivedDocFromPartnersContract',
    counter: 'totalNhanTuDoiTac',
    icon: Icons.ReceivedFromPartner,
    color: BLUE,
    right: 'isShowListContractFromPartner',
  },
  {
    listType: ListContractType.MY_DIGITAL_CONTRACT,
    tx: 'mainContract.digitalDocumentCompanyContract',
    counter: 'digitalEnterpriseCreateTotal',
    icon: Icons.FILE,
    color: RED,
    right: 'isShowDigitalDocument',
  },
  {
    listType: ListContractType.SHARED_FROM_PARTNER,
    tx: 'mainContract.sharedContractFromPartner',
    counter: 'statisticDocumentShare',
    icon: Icons.SHARED,
    color: GREEN,
    right: 'isShowSharedContractFromPartner',
  },
]

/**
 * A row without a right is always kept; one with a right needs a truthy flag of that name in
 * home.access. The flag isShowDigitalDocument, for example, governs a row in each table. The
 * counter name is then replaced by its converted number, and the background is looked up from the
 * colour: a RED row gets color_FAEBEF. The other fields, right among them, pass through unchanged,
 * and so does the order.
 */
const rowsOf = (rows: Row[]) => (home: MainContractStore) =>
  rows
    .filter(({ right }) => !right || home.access[right])
    .map(({ counter, color, ...row }) => ({
      ...row,
      totalItem: convertNumber(home[counter]),
      color,
      ground: GROUNDS[color],
    }))

export const handledCounters = rowsOf(HANDLED)
export const madeCounters = rowsOf(MADE)
/**
 * Derived from the function's result, so a change to what rowsOf maps reaches the users of this
 * type by itself. Both groups have the same shape.
 */
export type CounterRow = ReturnType<typeof handledCounters>[number]
