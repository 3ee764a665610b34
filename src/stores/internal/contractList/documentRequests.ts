import { AuthApisInternal } from '@/core/api/endpoints'
import { ENT_TYPE, ListContractType } from '@/core/constants'

/** What a list of documents is asked for. */
type DocumentSearch = {
  listType: number
  /** Null stands for all. */
  status: number | null
  text: string
  /** The text is being typed. */
  isSearch: boolean
  /** An `ENT_TYPE` of the user's enterprise. */
  enterpriseType: number | ''
  /** The user's own documents whose signing flow somebody else sets up. */
  isMyAuthorizationDocument: boolean
}

type Source = {
  url: string
  /** By this number the service counts the list by status. */
  statisticType?: number
  fields?: (status: number | null) => object
}

const UNSORTED = { sorts: null }
const withStatus = (status: number | null) => ({ status })

const SOURCES: Record<number, Source | undefined> = {
  [ListContractType.PENDING_CONTRACT]: { url: AuthApisInternal.getListContract, statisticType: 2 },
  [ListContractType.APPROVAL_WAITING_CONTRACT]: {
    url: AuthApisInternal.getListContractWaitApprove,
    statisticType: 3,
  },
  [ListContractType.KY_NHAY_CONTRACT]: { url: AuthApisInternal.totalKyNhay, statisticType: 3 },
  [ListContractType.CREATED_BY_BUSINESS_CONTRACT]: {
    url: AuthApisInternal.totalCompanyCreate,
    fields: () => UNSORTED,
  },
  [ListContractType.RECEIVED_FROM_PARTNER_CONTRACT]: {
    url: AuthApisInternal.totalCustomer,
    statisticType: 5,
    fields: (status) => ({ ...UNSORTED, statusList: null, progressStatusList: [status] }),
  },
  [ListContractType.MY_RECEIVED_CONTRACT]: { url: AuthApisInternal.totalReceived, fields: () => UNSORTED },
  [ListContractType.GRANTING_CONTRACT_NUMBERS]: {
    url: AuthApisInternal.getGrantingContractNumber,
    statisticType: 6,
    fields: withStatus,
  },
  [ListContractType.MY_DOC_GET_PARTNER]: { url: AuthApisInternal.getMyDocGetPartner, fields: withStatus },
  [ListContractType.STAMP_CONTRACT]: { url: AuthApisInternal.filterSignMark, statisticType: 4 },
}

/** The user's own documents: at a partner they come in two lists. */
const ownDocuments = ({ enterpriseType, isMyAuthorizationDocument }: DocumentSearch): Source => {
  const { getDocUserCreate, getMyCreatedDocument, totalContractCreate } = AuthApisInternal
  const isPartner = enterpriseType === ENT_TYPE.OTHER
  const url = isPartner ? (isMyAuthorizationDocument ? getDocUserCreate : getMyCreatedDocument) : totalContractCreate
  return { url, statisticType: isPartner && isMyAuthorizationDocument ? 8 : 1, fields: () => UNSORTED }
}

const digitised = ({ text, status }: DocumentSearch) => ({
  contractNameOrCode: text || null,
  contractParent: null,
  serviceType: null,
  effectiveTimeFrom: null,
  effectiveTimeTo: null,
  expireTimeFrom: null,
  expireTimeTo: null,
  nullExpiredDate: false,
  statusList: [status],
  sorts: null,
})

/** Where a list comes from and how it is counted; a list that this edition doesn't have comes from nowhere. */
export const documentRequest = (search: DocumentSearch): { url?: string; statisticType?: number; body: object } => {
  const { listType, status, text, isSearch } = search
  if (listType === ListContractType.DIGITAL_CONTRACT)
    return { url: AuthApisInternal.getListContractDigital, body: digitised(search) }
  const source = listType === ListContractType.MY_CREATED_CONTRACT ? ownDocuments(search) : SOURCES[listType]
  const body = {
    customer: null,
    docsTypeId: null,
    enterpriseId: null,
    parentId: null,
    serviceType: null,
    sorts: { receivedTime: 'DESC' },
    statusList: [status],
    ...(isSearch ? { nameOrCode: text, status: null, createdUser: null } : { nameOrCode: text || null, taxCode: null }),
    ...source?.fields?.(status),
  }
  return { url: source?.url, statisticType: source?.statisticType, body }
}
