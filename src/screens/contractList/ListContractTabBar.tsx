/*
 * Offers the kinds of list as tabs and tells the store which one was chosen. Two fixed tables hold
 * the tabs, one for the home tab and one for the dashboard, and the user's rights thin out
 * whichever applies. The store keeps the selected type, so the bar has no state of its own.
 */
import { observer } from 'mobx-react-lite'
import { ListContractType } from '@/core/constants'
import { useStore } from '@/core/storeContext'
import { ListTabs } from '@/screens/contractList/ListTabs'
import type { ListAccess } from '@/stores/home/listAccess'

/**
 * `key` is the list type itself, which is handed to the store as it is.
 */
type ListTab = {
  key: number
  tx: string
  /** Who lacks it doesn't find the list. */
  right?: keyof ListAccess
}

/**
 * The order here is the order on screen. The table also decides what `isOnHomeTab` answers, so
 * moving an entry to the other table changes both.
 */
const HOME_TABS: ListTab[] = [
  { key: ListContractType.MY_CREATED_CONTRACT, tx: 'contractTab.myCreated', right: 'isShowListContractCreate' },
  { key: ListContractType.PENDING_CONTRACT, tx: 'contractTab.signatureWaiting' },
  { key: ListContractType.APPROVAL_WAITING_CONTRACT, tx: 'contractTab.approvalWaiting' },
  { key: ListContractType.KY_NHAY_CONTRACT, tx: 'contractTab.initialWaiting' },
  {
    key: ListContractType.NEED_CONFIRMATIOM_CONTRACT,
    tx: 'contractTab.needConfirmation',
    right: 'isShowNeedConfirmTab',
  },
  { key: ListContractType.NEGOTIATE_CONTRACT, tx: 'contractTab.negotiate' },
]

/** The lists that only the dashboard opens. */
const DASHBOARD_TABS: ListTab[] = [
  { key: ListContractType.MY_RECEIVED_CONTRACT, tx: 'contractTab.received', right: 'isShowListContractReceived' },
  {
    key: ListContractType.CREATED_BY_BUSINESS_CONTRACT,
    tx: 'contractTab.companyCreated',
    right: 'isShowListContractCompanyCreate',
  },
  {
    key: ListContractType.RECEIVED_FROM_PARTNER_CONTRACT,
    tx: 'contractTab.receivedPartner',
    right: 'isShowListContractFromPartner',
  },
  { key: ListContractType.DIGITAL_CONTRACT, tx: 'contractTab.digitalPersonal', right: 'isShowDigitalDocument' },
  { key: ListContractType.MY_DIGITAL_CONTRACT, tx: 'contractTab.digitalCompany', right: 'isShowDigitalDocument' },
  {
    key: ListContractType.SHARED_FROM_PARTNER,
    tx: 'contractTab.sharedPartner',
    right: 'isShowSharedContractFromPartner',
  },
]

/**
 * Looks at the table only, not at the rights: a type counts as a home type even for a user who
 * does not see its tab.
 */
export const isOnHomeTab = (listType: number) => HOME_TABS.some(({ key }) => key === listType)

/** Switches between the kinds of list. The dates and the search text stay. */
export const ListContractTabBar = observer(({ isFromMainDashboard }: { isFromMainDashboard: boolean }) => {
  const { listContractStore: list, mainStore } = useStore()
  const tabs = isFromMainDashboard ? DASHBOARD_TABS : HOME_TABS
  // A tab without `right` is shown to everybody; one with it needs that flag to be set in
  // `mainStore.access`. As the bar is an observer, tabs appear or go when the flags change.
  return (
    <ListTabs
      tabs={tabs.filter(({ right }) => !right || mainStore.access[right])}
      selectedKey={list.listType}
      onSelect={({ key }) => void list.onChangedContractType(key)}
    />
  )
})
