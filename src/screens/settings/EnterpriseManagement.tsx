import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Text } from '@/components/basics/Text'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { texts } from '@/components/styles/texts'
import { AppColors, type RouteName } from '@/core/constants'
import { translate } from '@/core/i18n'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { SettingRow } from '@/screens/settings/SettingRow'
import { mayOpenCustomers } from '@/stores/contract/customers/access'

const MANAGES_ENTERPRISE = 1

type Entry = {
  titleTx: string
  tx: string
  route: Extract<RouteName, 'DetailProfile' | 'ListCustomerMenu' | 'ListSignature'>
}

/** The tab that leads to what an enterprise manages. */
export const EnterpriseManagement = observer(() => {
  const { loginStore } = useStore()
  const navigation = useNavigation()
  const managesEnterprise = loginStore.permissions.includes(MANAGES_ENTERPRISE)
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
        {entries.map(
          (entry) =>
            entry && (
              <View key={entry.route} style={styles.group}>
                <Text tx={entry.titleTx} style={texts.heading} />
                <SettingRow tx={entry.tx} onPress={() => navigation.navigate(entry.route)} />
              </View>
            ),
        )}
      </ScrollView>
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.color_F7F8FA },
  content: { gap: verticalScale(20), padding: horizontalScale(16) },
  group: { gap: verticalScale(8) },
})
