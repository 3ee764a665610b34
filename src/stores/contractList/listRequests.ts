/*
 * Builds the request for a page of a contract list and for its numbers by status.
 * `contractRequest` normalises the search text and dates, picks the addresses by list type, and
 * layers the fields: the common or digital ones, then the status, then the source's own. As later
 * fields replace earlier ones of the same name, that order matters.
 */
import { AuthApis } from '@/core/api/endpoints'
import { ListContractType } from '@/core/constants'
import { formatDateYYYYMMDD } from '@/core/dates'
import { told } from '@/core/nulls'
import type { ContractListFilter } from '@/stores/contractList/types'

/** Where a list and its numbers by status come from, and what both are asked for. */
type ContractListRequest = { url?: string; countUrl?: string; body: object }

type Search = {
  text: string
  isSearching: boolean
  filter: ContractListFilter
  from: string | null
  to: string | null
}

/**
 * A source without `fields` sends just the shared ones. Without a `countUrl` the store empties its
 * status numbers and makes no count request.
 */
type Source = { url?: string; countUrl?: string; fields?: (search: Search) => object }

const newestFirst = () => ({ sorts: { receivedTime: 'DESC' } })

/** These lists also find a contract by its customer. */
const created = ({ text, filter, from, to }: Search) => ({
  createdTimeFrom: from,
  createdTimeTo: to,
  customerCode: text,
  customerCertificateNo: text,
  customerName: text,
  typeId: filter.currentCreatedMethod,
  formType: filter.documentForm,
})

/**
 * A list type with no entry gives undefined, so both addresses stay undefined while a body is
 * still built.
 */
const SOURCES: Record<number, Source | undefined> = {
  [ListContractType.PENDING_CONTRACT]: {
    url: AuthApis.getListContract,
    countUrl: AuthApis.totalWaitSignCount,
    fields: newestFirst,
  },
  [ListContractType.APPROVAL_WAITING_CONTRACT]: {
    url: AuthApis.getListContractWaitApprove,
    countUrl: AuthApis.getListContractWaitApproveCount,
    fields: newestFirst,
  },
  [ListContractType.KY_NHAY_CONTRACT]: {
    url: AuthApis.totalKyNhay,
    countUrl: AuthApis.totalKyNhayCount,
    fields: newestFirst,
  },
  [ListContractType.NEED_CONFIRMATIOM_CONTRACT]: {
    url: AuthApis.getListContractWaitVerify,
    countUrl: AuthApis.getListContractWaitVerifyCount,
    fields: newestFirst,
  },
  [ListContractType.MY_CREATED_CONTRACT]: {
    url: AuthApis.searchContractCreate,
    countUrl: AuthApis.totalContractCreateCount,
    fields: (search) => ({ ...created(search), negotiate: search.filter.negotiate }),
  },
  [ListContractType.CREATED_BY_BUSINESS_CONTRACT]: { url: AuthApis.searchContractCompanyCreate, fields: created },
  [ListContractType.RECEIVED_FROM_PARTNER_CONTRACT]: { url: AuthApis.totalCustomer },
  [ListContractType.MY_RECEIVED_CONTRACT]: { url: AuthApis.totalReceived },
  [ListContractType.NEGOTIATE_CONTRACT]: {
    url: AuthApis.getNegotiateContract,
    countUrl: AuthApis.getNegotiateContractCount,
  },
  [ListContractType.SHARED_FROM_PARTNER]: {
    url: AuthApis.getContractShared,
    // While searching, null replaces the common `nameOrCode`, so the text goes out under
    // `searchContractShare` instead of under both names.
    fields: ({ text, isSearching }) => (isSearching ? { nameOrCode: null, searchContractShare: text } : {}),
  },
  [ListContractType.DIGITAL_CONTRACT]: { url: AuthApis.getListContractDigital },
  [ListContractType.MY_DIGITAL_CONTRACT]: { url: AuthApis.getListMyContractDigital },
}

/** The enterprise's contracts, for a user who may find them but not leaf through them. */
const LIMITED: Source = {
  url: AuthApis.filterLimit,
  fields: ({ text }) => ({ nameOrCode: null, searchKey: text }),
}

export const isDigitalList = (listType: number) =>
  listType === ListContractType.DIGITAL_CONTRACT || listType === ListContractType.MY_DIGITAL_CONTRACT

const commonFields = ({ text, from, to }: Search) => ({
  nameOrCode: text || null,
  receivedTimeFrom: from,
  receivedTimeTo: to,
})

/**
 * Digital lists are narrowed by the effective date, not the received one. Their sources add no
 * fields, so only the status joins these.
 */
const digitalFields = ({ text, isSearching, from, to }: Search) => ({
  contractNameOrCode: text || null,
  nameOrCode: isSearching ? text : null,
  effectiveTimeFrom: from,
  effectiveTimeTo: to,
  nullExpiredDate: false,
})

/**
 * An unset date becomes null, which leaves that end of the range open.
 */
const day = (date: unknown) => (date ? formatDateYYYYMMDD(date) : null)

export const contractRequest = (
  listType: number,
  text: string,
  filter: ContractListFilter,
  isLimited: boolean,
): ContractListRequest => {
  // Blanks alone don't count as a search: for '  ' `isSearching` is false, though `text` keeps the
  // blanks.
  const search: Search = {
    text,
    isSearching: Boolean(text.trim()),
    filter,
    from: day(filter.dateStart),
    to: day(filter.dateEnd),
  }
  // `isLimited` can also be true for the list shared by partners, but that one keeps its usual
  // source; only the enterprise's list switches to LIMITED.
  const source = isLimited && listType === ListContractType.CREATED_BY_BUSINESS_CONTRACT ? LIMITED : SOURCES[listType]
  const fields = isDigitalList(listType) ? digitalFields(search) : commonFields(search)
  // `||` turns a status of 0 into null as well, since both stand for all; a status of 3 would pass
  // unchanged.
  return {
    url: source?.url,
    countUrl: source?.countUrl,
    // The service takes a field that is null for a condition.
    body: told({ ...fields, status: filter.status || null, ...source?.fields?.(search) }),
  }
}
