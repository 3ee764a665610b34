/*
 * Shows the package figures, a warning where one is due, and a chart of the user's documents with
 * its legend. HomeScreen has the statistics store load on each focus and lets the chips choose the
 * chart; Statistics draws what the store then holds. A touch on chart or legend goes the other
 * way: the store opens the matching list, then the app moves to the documents. Loading and errors
 * are read from the store as well, so neither component keeps state of its own.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useCallback } from 'react'
import { ActivityIndicator, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native'
import { RetryView } from '@/components/basics/RetryView'
import { ServiceWarning } from '@/components/basics/ServiceWarning'
import { Text } from '@/components/basics/Text'
import { LoadingView } from '@/components/dialogs/Loading'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { texts } from '@/components/styles/texts'
import { AppColors, RouterName, statisticStatus } from '@/core/constants'
import { translate } from '@/core/i18n'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { TabBarContractStatus } from '@/screens/contractList/TabBarContractStatus'
import { CustomChart } from '@/screens/internal/home/CustomChart'
import { PackageFigures } from '@/screens/internal/home/PackageFigures'
import { CHARTS, type ChartType } from '@/stores/internal/home/statistics'

/** The statistics tab: what is left of the packages, and the user's documents by status. */
export const HomeScreen = observer(() => {
  const { homeStoreInternal: statistics, mainContractStoreInternal: home } = useStore()
  // Runs on every return to the screen and not only on the first mount. The void drops the
  // promise, since an effect may return nothing but a cleanup function.
  useFocusEffect(useCallback(() => void statistics.comp(), [statistics]))
  // The chips come from the document list's status bar, which works with numbers. A chart type
  // therefore passes as the status, and the count is a fixed 0.
  return (
    <View style={styles.screen}>
      <CommonAppbar
        title={translate('bottomNav.statistical')}
        isShowLeading={false}
        bottom={statistics.isShowFigures && <PackageFigures packages={statistics.dashboard} />}
      />
      <ScrollView contentContainerStyle={styles.content}>
        {(home.isPackageExpiring || home.typeWarning === '9') && (
          <ServiceWarning
            typeWarning={home.typeWarning}
            expireDateContractQuantity={home.expireDateContractQuantity}
            expireDateStorageDigContract={home.expireDateStorageDigContract}
            dayToExpire={home.dayToExpire}
            style={styles.warning}
          />
        )}
        <Text tx="home.listOfDocuments" style={[texts.title, styles.heading]} />
        <TabBarContractStatus
          chips={statistics.chartTypes.map((type) => ({
            status: Number(type),
            label: translate(CHARTS[type].titleTx),
            count: 0,
          }))}
          status={Number(statistics.chart)}
          onSelect={(type) => void statistics.getStatistic(type as ChartType)}
        />
        <Statistics />
      </ScrollView>
      {statistics.isLoading && <LoadingView />}
    </View>
  )
})

/** The chart with its legend. Each part of both opens the list of what it counts. */
const Statistics = observer(() => {
  const { homeStoreInternal: statistics } = useStore()
  const navigation = useNavigation()
  const { statisticData: shares, chart, chartError } = statistics
  // Colours and labels are both looked up here by status, so each status among the shares needs an
  // entry; reading the colour of a missing one would throw.
  const legend = statisticStatus(Number(chart))
  // The store goes first, so that the list is chosen before the document screen comes up. The
  // status is missing when the chart was touched while all amounts were zero.
  const open = (status?: number) => {
    statistics.openList(status)
    navigation.navigate(RouterName.MY_DOCUMENT)
  }
  // An empty array means that there is no data, which is not the same as nothing to count: shares
  // with amounts of 0 go on to the chart. An error offers a retry for the same chart. The spinner
  // is left out while isLoading, because HomeScreen shows LoadingView then.
  if (!shares.length)
    return (
      <View style={[styles.card, styles.waiting]}>
        {chartError ? (
          <RetryView message={chartError} onRetry={() => void statistics.getStatistic(chart)} />
        ) : (
          !statistics.isLoading && <ActivityIndicator size="large" color={AppColors.primaryColor} />
        )}
      </View>
    )
  // The chart leaves out a status with an amount of 0, but the legend keeps it, so its list can
  // still be opened. Amounts of 3 and 0 give a single closed ring and two legend entries.
  return (
    <View style={styles.card}>
      <CustomChart shares={shares} colorOf={(status) => legend[status].color} onPress={open} />
      <View style={styles.legend}>
        {shares.map(({ status, amount }) => (
          <TouchableOpacity
            key={status}
            style={styles.entry}
            onPress={() => open(status)}
            accessibilityRole="button"
            testID={`legend-${status}`}
          >
            <View style={[styles.dot, { backgroundColor: legend[status].color }]} />
            <Text text={`${legend[status].label()} (${amount})`} style={styles.label} />
          </TouchableOpacity>
        ))}
      </View>
    </View>
  )
})

/**
 * The card's minimum height keeps it from shrinking around a spinner or a retry message. Legend
 * entries take half the width and so stand two to a row, and the label's flex makes a long text
 * wrap beside its dot.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.color_F7F8FA },
  content: { paddingBottom: verticalScale(100) },
  warning: { marginHorizontal: horizontalScale(16) },
  heading: { marginTop: verticalScale(16), marginHorizontal: horizontalScale(16) },
  card: {
    minHeight: verticalScale(380),
    margin: horizontalScale(16),
    padding: horizontalScale(16),
    borderRadius: 12,
    backgroundColor: AppColors.color_FFFFFF,
  },
  waiting: { justifyContent: 'center' },
  legend: { flexDirection: 'row', flexWrap: 'wrap', marginTop: verticalScale(8) },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(8),
    width: '50%',
    minHeight: verticalScale(44),
    paddingRight: horizontalScale(8),
  },
  dot: { ...perfectSize(12, 12), borderRadius: 6 },
  label: { ...texts.body, flex: 1 },
})
