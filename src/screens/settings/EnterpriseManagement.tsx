/*
 * Draws a settings tab out of two shared stores: `loginStore` decides which entries appear,
 * `mainStore` supplies the warning and the quotas. Each time the screen gains focus it calls
 * `comp` on the main store, and the observers redraw as the fields they read change. `Warning` and
 * `Quotas` are observers of their own that take the stores from context instead of props, so a
 * change in what only they read redraws them without the list of entries.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useCallback } from 'react'
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native'
import { MenuItem } from '@/components/basics/MenuItem'
import { RetryView } from '@/components/basics/RetryView'
import { ServiceWarning } from '@/components/basics/ServiceWarning'
import { Text } from '@/components/basics/Text'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { stylesDashboard } from '@/components/styles/dashboard'
import { texts } from '@/components/styles/texts'
import { askToLeave } from '@/core/alerts'
import { AppColors, type RouteName } from '@/core/constants'
import { translate } from '@/core/i18n'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { useBackKey } from '@/platform/backKey'
import { quotas } from '@/screens/settings/quotas'
import { SettingRow } from '@/screens/settings/SettingRow'
import { mayOpenCustomers } from '@/stores/customers/access'

/**
 * The number looked for among `loginStore.permissions`. It decides two of the three entries, the
 * profile and the signatures; the customers have a test of their own in `mayOpenCustomers`.
 */
const MANAGES_ENTERPRISE = 1

/**
 * `titleTx` and `tx` are translation keys, one for the heading and one for the row below it.
 * `route` serves both as the target of the tap and as the React key, so two entries must not share
 * one. `Extract` keeps only names that `RouteName` still has: after a rename there, the entry
 * below no longer compiles.
 */
type Entry = {
  titleTx: string
  tx: string
  route: Extract<RouteName, 'DetailProfile' | 'ListCustomerMenu' | 'ListSignature'>
}

/** The tab that leads to what an enterprise manages, and tells what is left of its packages. */
export const EnterpriseManagement = observer(() => {
  const { loginStore, mainStore } = useStore()
  const navigation = useNavigation()
  // `useCallback` keeps the function the same between renders; a new one each time would make
  // `useFocusEffect` run again after every render, not just on focus. `void` drops the result,
  // because whatever an effect returns is taken for its cleanup.
  useFocusEffect(useCallback(() => void mainStore.comp(), [mainStore]))
  // The answer is given at once, without waiting for what the user picks in the question. In React
  // Native's back handling `true` means that the press has been dealt with.
  useBackKey(() => {
    askToLeave()
    return true
  })
  const managesEnterprise = loginStore.permissions.includes(MANAGES_ENTERPRISE)
  // A refused entry is `false` instead of being left out, and React draws nothing for it. Someone
  // with permission 1 whom `mayOpenCustomers` refuses gets [profile, false, signatures], which
  // makes two groups on the screen. The order here is the order shown.
  const entries: (Entry | false)[] = [
    managesEnterprise && {
      titleTx: 'enterpriseInformationManagement.enterpriseInformationManagement',
      tx: 'editInformationCustomer.VerifyTheSubject',
      route: 'DetailProfile',
    },
    mayOpenCustomers(loginStore) && {
      titleTx: 'mainContract.manageCustomerPortfolio',
      tx: 'mainContract.customerMenu',
      route: 'ListCustomerMenu',
    },
    managesEnterprise && {
      titleTx: 'enterpriseInformationManagement.generalConfiguration',
      tx: 'enterpriseInformationManagement.configSign',
      route: 'ListSignature',
    },
  ]
  return (
    <View style={styles.screen}>
      <CommonAppbar title={translate('enterpriseInformationManagement.generalManagement')} isShowLeading={false} />
      <ScrollView contentContainerStyle={styles.content}>
        <Warning />
        {entries.map(
          (entry) =>
            entry && (
              <View key={entry.route} style={styles.group}>
                <Text tx={entry.titleTx} style={texts.heading} />
                <SettingRow tx={entry.tx} onPress={() => navigation.navigate(entry.route)} />
              </View>
            ),
        )}
        {mainStore.access.isShowByServiceReport && <Quotas />}
      </ScrollView>
    </View>
  )
})

const Warning = observer(() => {
  const { mainStore: home } = useStore()
  // One flag is enough, but a `typeWarning` is needed as well: with a flag set and no type,
  // nothing is drawn. The three dates are handed on together whichever flag is set, so the choice
  // among them is left to `ServiceWarning`.
  const isExpiring =
    home.warningContractQuantityExpire || home.warningStorageDigContractExpire || home.warningContract1MbQuantityExpire
  return isExpiring && home.typeWarning ? (
    <ServiceWarning
      typeWarning={home.typeWarning}
      expireDateContractQuantity={home.expireDateContractQuantity}
      expireDateStorageDigContract={home.expireDateStorageDigContract}
      expireDateContract1MbQuantity={home.expireDateContract1MbQuantity}
      dayToExpire={home.dayToExpire}
      style={styles.warning}
    />
  ) : null
})

/**
 * Mounted only while `isShowByServiceReport` is set. The rows come from `quotas`, which gets the
 * store and the type of enterprise; what is not picked out by name is spread onto `MenuItem`. The
 * spread stands before the other props, so those win over a field of the same name. `row.tx` is
 * the key and must differ between rows.
 */
const Quotas = observer(() => {
  const { mainStore, loginStore } = useStore()
  // An error gives the retry view, and no error with unknown packages gives the spinner. The rows
  // depend on `arePackagesKnown` alone, so when a reload fails after packages were known, the
  // retry view stands above the rows instead of replacing them.
  const { arePackagesKnown, packagesError } = mainStore
  return (
    <View style={styles.group}>
      <Text tx="mainContract.managementInfomationResources" style={texts.heading} />
      <View style={styles.quotas} testID="quotas">
        {packagesError && <RetryView message={packagesError} onRetry={() => void mainStore.getEnterpriseByService()} />}
        {!packagesError && !arePackagesKnown && <ActivityIndicator color={AppColors.primaryColor} />}
        {arePackagesKnown &&
          quotas(mainStore, loginStore.enterpriseType).map(({ hintTx, value, isUsedUp, ...row }) => (
            <MenuItem
              key={row.tx}
              {...row}
              subTitle={translate(hintTx)}
              totalItem={value}
              imageStyle={perfectSize(24, 24)}
              borderIndex={[stylesDashboard.borderIndex, isUsedUp && styles.usedUp]}
              index={[stylesDashboard.index, isUsedUp && styles.usedUpText]}
            />
          ))}
      </View>
    </View>
  )
})

/**
 * The distance between the parts comes from `gap` in `content`, so a part that draws nothing, such
 * as `Warning` returning null, leaves no hole behind.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.color_F7F8FA },
  content: { gap: verticalScale(20), padding: horizontalScale(16), paddingBottom: verticalScale(100) },
  warning: { marginTop: 0, marginHorizontal: 0 },
  group: { gap: verticalScale(8) },
  usedUp: { backgroundColor: AppColors.color_FCCCD6 },
  usedUpText: { color: AppColors.color_A90024 },
  quotas: {
    gap: verticalScale(16),
    padding: horizontalScale(12),
    borderRadius: 12,
    backgroundColor: AppColors.color_FFFFFF,
  },
})
