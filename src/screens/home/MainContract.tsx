/*
 * Shows two groups of counters from the main store, each row opening its list, with a date filter
 * and a service warning above. The period lives in the store, so the counters, the contract list
 * and a list opened from here work with the same dates. Mounting clears the period and each focus
 * loads the figures again; while they load, placeholders stand in for the rows.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useCallback, useEffect, useRef } from 'react'
import { Animated, ScrollView, StyleSheet, View } from 'react-native'
import { MenuItem } from '@/components/basics/componentKit'
import { ServiceWarning } from '@/components/basics/ServiceWarning'
import { useShimmerAnimation } from '@/components/basics/useShimmerAnimation'
import { DateRangeField, type DateRange } from '@/components/forms/DateRangeField'
import { CollapsibleSection } from '@/components/layout/CollapsibleSection'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { stylesDashboard } from '@/components/styles/dashboard'
import { AppColors, RouterName } from '@/core/constants'
import { translate } from '@/core/i18n'
import { verticalScale } from '@/core/scaling'
import { typeMessage } from '@/core/serviceWarning'
import { useStore } from '@/core/storeContext'
import { isOnHomeTab } from '@/screens/contractList/ListContractTabBar'
import { handledCounters, madeCounters, type CounterRow } from '@/screens/home/counterRows'

/** The statistics tab: how many contracts each list holds, and what the enterprise runs out of. */
export const MainContract = observer(() => {
  const { mainStore, listContractStore } = useStore()
  const openList = useOpenList()
  const isFirstTime = useRef(true)

  // Declared before the focus effect, so on mount the dates are cleared before the first load
  // starts. It does not run on later focuses, so a chosen period survives a visit to another
  // screen.
  useEffect(() => {
    mainStore.setDateStart(undefined)
    mainStore.setDateEnd(undefined)
  }, [mainStore])
  // The callback is memoised because useFocusEffect runs its effect again whenever the function
  // changes, which here would mean a load at every render.
  useFocusEffect(
    useCallback(() => {
      mainStore.setTypeWarning('')
      // The first focus calls comp and later ones getUserDashboard. The flag is a ref, as changing
      // it should not render anything.
      void (isFirstTime.current ? mainStore.comp() : mainStore.getUserDashboard())
      isFirstTime.current = false
    }, [mainStore]),
  )

  // The dates go into the store first, because submitFilterWithTime is given none. The contract
  // list gets them too, with its current type, so it does not stay on the old period. Neither
  // request is waited for.
  const applyPeriod = ({ dateStart, dateEnd }: DateRange) => {
    mainStore.setDateStart(dateStart)
    mainStore.setDateEnd(dateEnd)
    void listContractStore.onChangedContractType(listContractStore.listType, { dateStart, dateEnd }, true)
    void mainStore.submitFilterWithTime()
  }

  const { warningContractQuantityExpire, warningStorageDigContractExpire, warningContract1MbQuantityExpire } = mainStore
  // Any of the three expiry flags is enough. Of the values of typeWarning, only the one for
  // password expiry brings up the warning by itself.
  const isWarned =
    warningContractQuantityExpire ||
    warningStorageDigContractExpire ||
    warningContract1MbQuantityExpire ||
    mainStore.typeWarning === typeMessage.passwordExpire
  // The title is a translation key that also forms the testID, so renaming the key changes the
  // testID. The number of placeholders is passed apart from the rows; the last row gets a style of
  // its own, so with 4 rows that is the one at index 3.
  const group = (title: string, rows: CounterRow[], placeholders: number) => (
    <CollapsibleSection
      title={translate(title)}
      style={styles.card}
      headerStyle={styles.cardHeader}
      testID={`group-${title}`}
    >
      <View style={stylesDashboard.bodyContainer}>
        {mainStore.isShowLoading
          ? Array.from({ length: placeholders }, (_, at) => <StatisticsSkeleton key={at} />)
          : rows.map(({ listType, tx, totalItem, icon, color, ground }, at) => (
              <MenuItem
                key={listType}
                tx={tx}
                totalItem={totalItem}
                imageIcon={icon}
                imageStyle={{ width: 24, height: 24, tintColor: color }}
                iconStyle={[stylesDashboard.borderIcon, { backgroundColor: ground }]}
                viewBtnStyle={at === rows.length - 1 ? stylesDashboard.viewBtnLast : stylesDashboard.viewBtn}
                onNavigate={() => openList(listType)}
              />
            ))}
      </View>
    </CollapsibleSection>
  )

  return (
    <View style={styles.screen}>
      <CommonAppbar title={translate('mainContract.statistics')} isShowLeading={false} />
      <ScrollView contentContainerStyle={styles.content}>
        {isWarned && (
          <ServiceWarning
            typeWarning={mainStore.typeWarning}
            expireDateContractQuantity={mainStore.expireDateContractQuantity}
            expireDateStorageDigContract={mainStore.expireDateStorageDigContract}
            expireDateContract1MbQuantity={mainStore.expireDateContract1MbQuantity}
            dayToExpire={mainStore.dayToExpire}
            style={styles.warning}
          />
        )}
        <DateRangeField dateStart={mainStore.dateStart} dateEnd={mainStore.dateEnd} onSubmit={applyPeriod} />
        {group('mainContract.pendingDocumentContract', handledCounters(mainStore), 4)}
        {group('mainContract.statistics', madeCounters(mainStore), 5)}
      </ScrollView>
    </View>
  )
})

/** Opens a list in the period of the dashboard: on the home tab if it has a place there, or on a screen of its own. */
const useOpenList = () => {
  const { mainStore, listContractStore } = useStore()
  const navigation = useNavigation()
  return (listType: number) => {
    const { dateStart, dateEnd } = mainStore
    // A list with a place on the home tab is switched there directly, with its search cleared
    // first, so that an old search text does not narrow what the counter promised.
    if (isOnHomeTab(listType)) {
      listContractStore.setClearInputSearch()
      void listContractStore.onChangedContractType(listType, { dateStart, dateEnd }, true)
      navigation.navigate(RouterName.HOME)
      return
    }
    // Read before the two setters below overwrite them: with list 2 open and 7 tapped, the route
    // must carry 2 as the previous one. The type, filter and search text travel as parameters,
    // along with the period.
    const { listType: previousListType, filter: previousFilter, value: searchValue } = listContractStore
    listContractStore.setListType(listType)
    listContractStore.setClearInputSearch()
    navigation.navigate(RouterName.LIST_CONTRACT, {
      fromMainDashboard: true,
      previousListType,
      previousFilter,
      searchValue,
      dateStart,
      dateEnd,
    })
  }
}

/**
 * Each placeholder runs a shimmer of its own, shared by its three shapes so that they change
 * together. They are Animated views because the shimmer style is applied to them directly.
 */
const StatisticsSkeleton = () => {
  const { shimmerStyle } = useShimmerAnimation()
  return (
    <View style={styles.placeholder}>
      <Animated.View style={[stylesDashboard.borderIcon, styles.shape, shimmerStyle]} />
      <View style={styles.bars}>
        <Animated.View style={[styles.shape, styles.bar, shimmerStyle]} />
        <Animated.View style={[styles.shape, styles.shortBar, shimmerStyle]} />
      </View>
    </View>
  )
}

/**
 * The warning drops its own margins, since the content's gap and padding already space it. The
 * card clips its overflow, or the header's grey ground would cover the rounded corners.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.color_F7F8FA },
  content: { gap: 16, padding: 16, paddingBottom: verticalScale(100) },
  warning: { marginTop: 0, marginHorizontal: 0 },
  card: { borderRadius: 12, overflow: 'hidden', backgroundColor: AppColors.color_FFFFFF },
  cardHeader: { backgroundColor: AppColors.color_EFEFEF },
  placeholder: { flexDirection: 'row', alignItems: 'center', marginBottom: 12 },
  shape: { backgroundColor: AppColors.color_E5E7EB },
  bars: { flex: 1, gap: 6, marginLeft: 10 },
  bar: { height: 16, borderRadius: 8 },
  shortBar: { width: '40%', height: 14, borderRadius: 7 },
})
