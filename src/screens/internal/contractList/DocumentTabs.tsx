/*
 * Draws the row of document lists and switches between them. A fixed table ties each tab to a list
 * type of the store and, where needed, to a test of the user or of the rights; the tabs that pass
 * are shown. Which one is marked follows from the store and not from local state, so a list opened
 * elsewhere marks its tab too. A choice goes back to the store as list type and flag together.
 */
import { observer } from 'mobx-react-lite'
import { ENT_TYPE, ListContractType, USER_TYPE } from '@/core/constants'
import type { Store } from '@/core/store'
import { useStore } from '@/core/storeContext'
import { ListTabs } from '@/screens/contractList/ListTabs'

type Tab = {
  key: string
  /**
   * Not unique: two tabs share MY_CREATED_CONTRACT, so a tab is told by its key.
   */
  listType: number
  /** Of the user's own documents, those whose signing flow somebody else sets up. */
  isForOthers?: boolean
  /**
   * Without this test the tab is shown to everybody.
   */
  isShown?: (store: Store) => boolean
}

const isStaff = ({ loginStore }: Store) => loginStore.userType !== USER_TYPE.INDIVIDUAL_CUSTOMER

/** In their order. The key names the text too. */
const TABS: Tab[] = [
  {
    key: 'myAuthorizationDocument',
    listType: ListContractType.MY_CREATED_CONTRACT,
    isForOthers: true,
    isShown: ({ mainContractStoreInternal: home }) => home.access.isShowMyAuthorizationDocument,
  },
  {
    key: 'myCreatedDocInternal',
    listType: ListContractType.MY_CREATED_CONTRACT,
    isShown: ({ mainContractStoreInternal: home }) => home.access.isShowListContractCreate,
  },
  { key: 'signatureWaitingDocInternal', listType: ListContractType.PENDING_CONTRACT },
  { key: 'approvalWaitingDocInternal', listType: ListContractType.APPROVAL_WAITING_CONTRACT },
  { key: 'stampedDocument', listType: ListContractType.STAMP_CONTRACT, isShown: isStaff },
  { key: 'grantingContractNumbers', listType: ListContractType.GRANTING_CONTRACT_NUMBERS, isShown: isStaff },
  {
    key: 'grantingGetFromPartner',
    listType: ListContractType.MY_DOC_GET_PARTNER,
    isShown: ({ loginStore }) => loginStore.enterpriseType === ENT_TYPE.INTERNAL,
  },
  {
    key: 'contractReceivedInternal',
    listType: ListContractType.MY_RECEIVED_CONTRACT,
    isShown: ({ mainContractStoreInternal: home }) => home.access.isShowListContractReceived,
  },
  {
    key: 'receivedDocFromPartnersInternal',
    listType: ListContractType.RECEIVED_FROM_PARTNER_CONTRACT,
    isShown: ({ mainContractStoreInternal: home }) => home.access.isShowListContractFromPartner,
  },
]

/** The lists that the user may see. The search text stays. */
export const DocumentTabs = observer(() => {
  const store = useStore()
  const { listContractStoreInternal: list } = store
  const tabs = TABS.filter(({ isShown }) => isShown?.(store) ?? true).map((tab) => ({
    ...tab,
    tx: `mainContract.${tab.key}`,
  }))
  const ofList = tabs.filter(({ listType }) => listType === list.listType)
  // With MY_CREATED_CONTRACT open, a true isMyAuthorizationDocument marks the first tab and a
  // false one the second. Where only one of the two is shown, it is marked whatever the flag says.
  // The !! turns a missing isForOthers into false.
  const selected = ofList.find(({ isForOthers }) => !!isForOthers === list.isMyAuthorizationDocument) ?? ofList[0]
  return (
    <ListTabs
      tabs={tabs}
      selectedKey={selected?.key}
      onSelect={({ listType, isForOthers }) => void list.openList(listType, !!isForOthers)}
    />
  )
})
