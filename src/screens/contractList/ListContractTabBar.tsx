import { observer } from 'mobx-react-lite'
import { StyleSheet, TouchableOpacity } from 'react-native'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors, ListContractType } from '@/core/constants'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { CentredTabs } from '@/screens/contractList/CentredTabs'
import type { ListContractStore } from '@/stores/contract/contractList/ListContractStore'

type TypeTab = { key: number; labelKey: string }
type Props = { tabs: TypeTab[]; selectedKey: number; onSelect: (key: number) => void }

/** The kinds of list that the user can switch between. */
export const TypeTabs = ({ tabs, selectedKey, onSelect }: Props) => (
  <CentredTabs tabs={tabs} selectedKey={selectedKey} contentStyle={styles.bar}>
    {({ key, labelKey }) => {
      const isSelected = key === selectedKey
      return (
        <TouchableOpacity
          style={[styles.tab, isSelected && styles.selectedTab]}
          onPress={() => !isSelected && onSelect(key)}
          accessibilityRole="tab"
          aria-selected={isSelected}
          testID={`list-type-${key}`}
        >
          <Text tx={labelKey} numberOfLines={1} style={[styles.label, isSelected && styles.selectedLabel]} />
        </TouchableOpacity>
      )
    }}
  </CentredTabs>
)

/** The dashboard opens the lists that have no place on the home tab. */
const visibleTabs = (list: ListContractStore, isFromMainDashboard: boolean): TypeTab[] => {
  const tab = (key: number, name: string, isVisible = true) =>
    isVisible ? [{ key, labelKey: `contractTab.${name}` }] : []
  return isFromMainDashboard
    ? [
        ...tab(ListContractType.MY_RECEIVED_CONTRACT, 'received', list.isShowListContractReceived),
        ...tab(ListContractType.CREATED_BY_BUSINESS_CONTRACT, 'companyCreated', list.isShowListContractCompanyCreate),
        ...tab(ListContractType.RECEIVED_FROM_PARTNER_CONTRACT, 'receivedPartner', list.isShowListContractFromPartner),
        ...tab(ListContractType.DIGITAL_CONTRACT, 'digitalPersonal', list.isShowDigitalDocument),
        ...tab(ListContractType.MY_DIGITAL_CONTRACT, 'digitalCompany', list.isShowDigitalDocument),
        ...tab(ListContractType.SHARED_FROM_PARTNER, 'sharedPartner', list.isShowSharedContractFromPartner),
      ]
    : [
        ...tab(ListContractType.MY_CREATED_CONTRACT, 'myCreated', list.isShowListContractCreate),
        ...tab(ListContractType.PENDING_CONTRACT, 'signatureWaiting'),
        ...tab(ListContractType.APPROVAL_WAITING_CONTRACT, 'approvalWaiting'),
        ...tab(ListContractType.KY_NHAY_CONTRACT, 'initialWaiting'),
        ...tab(ListContractType.NEED_CONFIRMATIOM_CONTRACT, 'needConfirmation', list.isShowNeedConfirmTab),
        ...tab(ListContractType.NEGOTIATE_CONTRACT, 'negotiate'),
      ]
}

/** The dates and the search text stay when the user switches. */
export const ListContractTabBar = observer(({ isFromMainDashboard }: { isFromMainDashboard: boolean }) => {
  const { listContractStore } = useStore()
  const { listType, filter } = listContractStore
  return (
    <TypeTabs
      tabs={visibleTabs(listContractStore, isFromMainDashboard)}
      selectedKey={listType}
      onSelect={(key) => {
        const { dateStart, dateEnd } = filter
        void listContractStore.onChangedContractType(key, { dateStart, dateEnd })
      }}
    />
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
  label: { ...texts.heading, color: AppColors.color_6B7280 },
  selectedLabel: { color: AppColors.primaryColor },
})
