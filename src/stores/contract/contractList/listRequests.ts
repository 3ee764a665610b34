import type { AuthApis, SharedApis } from '@/core/api/endpoints'
import { ListContractType } from '@/core/constants'
import { formatDateYYYYMMDD } from '@/core/dates'
import type { ContractListFilter } from '@/stores/contract/contractList/types'

/** Where a list and its numbers by status come from, and what both are asked for. */
type ContractListRequest = { contractUrl: string | null; countUrl: string | null; requestBody: object }

type Search = {
  text: string
  isSearching: boolean
  filter: ContractListFilter
  from: string | null
  to: string | null
}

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

/** Some lists are on the contract editions' host only. */
type ListApis = SharedApis & Partial<typeof AuthApis>

const sources = (apis: ListApis): Record<number, Source | undefined> => ({
  [ListContractType.PENDING_CONTRACT]: {
    url: apis.getListContract,
    countUrl: apis.totalWaitSignCount,
    fields: newestFirst,
  },
  [ListContractType.APPROVAL_WAITING_CONTRACT]: {
    url: apis.getListContractWaitApprove,
    countUrl: apis.getListContractWaitApproveCount,
    fields: newestFirst,
  },
  [ListContractType.KY_NHAY_CONTRACT]: {
    url: apis.totalKyNhay,
    countUrl: apis.totalKyNhayCount,
    fields: newestFirst,
  },
  [ListContractType.NEED_CONFIRMATIOM_CONTRACT]: {
    url: apis.getListContractWaitVerify,
    countUrl: apis.getListContractWaitVerifyCount,
    fields: newestFirst,
  },
  [ListContractType.MY_CREATED_CONTRACT]: {
    url: apis.searchContractCreate,
    countUrl: apis.totalContractCreateCount,
    fields: (search) => ({ ...created(search), negotiate: search.filter.negotiate }),
  },
  [ListContractType.CREATED_BY_BUSINESS_CONTRACT]: { url: apis.searchContractCompanyCreate, fields: created },
  [ListContractType.RECEIVED_FROM_PARTNER_CONTRACT]: { url: apis.totalCustomer },
  [ListContractType.MY_RECEIVED_CONTRACT]: { url: apis.totalReceived },
  [ListContractType.NEGOTIATE_CONTRACT]: {
    url: apis.getNegotiateContract,
    countUrl: apis.getNegotiateContractCount,
  },
  [ListContractType.SHARED_FROM_PARTNER]: {
    url: apis.getContractShared,
    fields: ({ text, isSearching }) => (isSearching ? { nameOrCode: null, searchContractShare: text } : {}),
  },
  [ListContractType.DIGITAL_CONTRACT]: { url: apis.getListContractDigital },
  [ListContractType.MY_DIGITAL_CONTRACT]: { url: apis.getListMyContractDigital },
})

/** The enterprise's contracts, for a user who may find them but not leaf through them. */
const limited = (apis: ListApis): Source => ({
  url: apis.filterLimit,
  fields: ({ text }) => ({ nameOrCode: null, searchKey: text }),
})

export const isDigitalList = (listType: number) =>
  listType === ListContractType.DIGITAL_CONTRACT || listType === ListContractType.MY_DIGITAL_CONTRACT

const commonFields = ({ text, from, to }: Search) => ({
  nameOrCode: text || null,
  receivedTimeFrom: from,
  receivedTimeTo: to,
})

const digitalFields = ({ text, isSearching, from, to }: Search) => ({
  contractNameOrCode: text || null,
  nameOrCode: isSearching ? text : null,
  effectiveTimeFrom: from,
  effectiveTimeTo: to,
  nullExpiredDate: false,
})

/** The service takes a field that is null for a condition. */
const withoutNulls = (fields: object) => Object.fromEntries(Object.entries(fields).filter(([, value]) => value != null))

const day = (date: unknown) => (date ? formatDateYYYYMMDD(date) : null)

export const contractRequest = (
  apis: ListApis,
  listType: number,
  text: string,
  filter: ContractListFilter,
  isLimited: boolean,
): ContractListRequest => {
  const search: Search = {
    text,
    isSearching: Boolean(text.trim()),
    filter,
    from: day(filter.dateStart),
    to: day(filter.dateEnd),
  }
  const source =
    isLimited && listType === ListContractType.CREATED_BY_BUSINESS_CONTRACT ? limited(apis) : sources(apis)[listType]
  const fields = isDigitalList(listType) ? digitalFields(search) : commonFields(search)
  return {
    contractUrl: source?.url ?? null,
    countUrl: source?.countUrl ?? null,
    requestBody: withoutNulls({ ...fields, status: filter.status || null, ...source?.fields?.(search) }),
  }
}
