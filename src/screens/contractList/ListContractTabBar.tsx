import { observer } from 'mobx-react-lite'
import { StyleSheet, TouchableOpacity } from 'react-native'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors, ListContractType } from '@/core/constants'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { CentredTabs } from '@/screens/contractList/CentredTabs'
import type { ListContractStore } from '@/stores/contract/contractList/ListContractStore'

type ListTab = { key: number; tx: string; isShown?: (list: ListContractStore) => boolean }

const HOME_TABS: ListTab[] = [
  {
    key: ListContractType.MY_CREATED_CONTRACT,
    tx: 'contractTab.myCreated',
    isShown: (list) => list.isShowListContractCreate,
  },
  { key: ListContractType.PENDING_CONTRACT, tx: 'contractTab.signatureWaiting' },
  { key: ListContractType.APPROVAL_WAITING_CONTRACT, tx: 'contractTab.approvalWaiting' },
  { key: ListContractType.KY_NHAY_CONTRACT, tx: 'contractTab.initialWaiting' },
  {
    key: ListContractType.NEED_CONFIRMATIOM_CONTRACT,
    tx: 'contractTab.needConfirmation',
    isShown: (list) => list.isShowNeedConfirmTab,
  },
  { key: ListContractType.NEGOTIATE_CONTRACT, tx: 'contractTab.negotiate' },
]

/** The lists that only the dashboard opens. */
const DASHBOARD_TABS: ListTab[] = [
  {
    key: ListContractType.MY_RECEIVED_CONTRACT,
    tx: 'contractTab.received',
    isShown: (list) => list.isShowListContractReceived,
  },
  {
    key: ListContractType.CREATED_BY_BUSINESS_CONTRACT,
    tx: 'contractTab.companyCreated',
    isShown: (list) => list.isShowListContractCompanyCreate,
  },
  {
    key: ListContractType.RECEIVED_FROM_PARTNER_CONTRACT,
    tx: 'contractTab.receivedPartner',
    isShown: (list) => list.isShowListContractFromPartner,
  },
  {
    key: ListContractType.DIGITAL_CONTRACT,
    tx: 'contractTab.digitalPersonal',
    isShown: (list) => list.isShowDigitalDocument,
  },
  {
    key: ListContractType.MY_DIGITAL_CONTRACT,
    tx: 'contractTab.digitalCompany',
    isShown: (list) => list.isShowDigitalDocument,
  },
  {
    key: ListContractType.SHARED_FROM_PARTNER,
    tx: 'contractTab.sharedPartner',
    isShown: (list) => list.isShowSharedContractFromPartner,
  },
]

export const isOnHomeTab = (listType: number) => HOME_TABS.some(({ key }) => key === listType)

/** Switches between the kinds of list. The dates and the search text stay. */
export const ListContractTabBar = observer(({ isFromMainDashboard }: { isFromMainDashboard: boolean }) => {
  const { listContractStore: list } = useStore()
  const { listType, filter } = list
  const tabs = isFromMainDashboard ? DASHBOARD_TABS : HOME_TABS
  const select = (key: number) => {
    const { dateStart, dateEnd } = filter
    void list.onChangedContractType(key, { dateStart, dateEnd })
  }
  return (
    <CentredTabs
      tabs={tabs.filter(({ isShown }) => isShown?.(list) ?? true)}
      selectedKey={listType}
      contentStyle={styles.bar}
    >
      {({ key, tx }) => {
        const isSelected = key === listType
        return (
          <TouchableOpacity
            style={[styles.tab, isSelected && styles.selectedTab]}
            onPress={() => !isSelected && select(key)}
            accessibilityRole="tab"
            aria-selected={isSelected}
            testID={`list-type-${key}`}
          >
            <Text tx={tx} numberOfLines={1} style={[styles.label, isSelected && styles.selectedLabel]} />
          </TouchableOpacity>
        )
      }}
    </CentredTabs>
  )
})

const styles = StyleSheet.create({
  bar: { paddingHorizontal: horizontalScale(8) },
  tab: {
    height: verticalScale(44),
    justifyContent: 'center',
    marginHorizontal: horizontalScale(8),
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
  selectedTab: { borderBottomColor: AppColors.primaryColor },
  label: { ...texts.heading, color: AppColors.textQuiet },
  selectedLabel: { color: AppColors.textRed },
})
