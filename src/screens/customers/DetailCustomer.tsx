import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { RetryView } from '@/components/basics/RetryView'
import { Text } from '@/components/basics/Text'
import { LoadingView } from '@/components/dialogs/Loading'
import { CollapsibleSection } from '@/components/layout/CollapsibleSection'
import { ButtonBar } from '@/components/layout/ButtonBar'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { Facts } from '@/components/layout/Facts'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { joined } from '@/core/text'
import { RefreshControl } from '@/platform/RefreshControl'
import { AttachedFiles, IdentityPictures } from '@/screens/customers/CustomerFiles'
import { detailSections } from '@/screens/customers/detailSections'
import { sameId } from '@/stores/contract/customers/catalogue'

/** Everything that is known about a customer. */
export const DetailCustomer = observer(() => {
  const { loginStore } = useStore()
  const { customer: detail, customers: list, customerForm, addresses } = useStores()
  const navigation = useNavigation()
  const [isRefreshing, setRefreshing] = useState(false)
  const { customerInfo } = detail
  useEffect(() => {
    void detail.comp()
  }, [detail])

  const refresh = async () => {
    setRefreshing(true)
    await detail.comp()
    setRefreshing(false)
  }
  const update = () => {
    customerForm.setIsAddCustomer(false)
    navigation.navigate('AddCustomer', { isFromDetail: true })
  }
  const catalogues = {
    kinds: list.listCustomerType,
    papers: detail.dataAllCertificate,
    personalPapers: detail.dataAllRepresentativeCertificate,
    provinces: addresses.provinces,
    districts: addresses.districts,
    wards: addresses.wards,
  }
  const { before, after } = detailSections(customerInfo, catalogues, loginStore.enterpriseType, translate)
  const open = (kind: 'attachment' | 'profile', index: number) => {
    void detail.viewFile(kind, index)
    navigation.navigate('ViewFileCustomer')
  }

  return (
    <View style={styles.screen}>
      <CommonAppbar title={translate('listCustomerMenu.customerDetail')} onBackPress={navigation.goBack} />
      <ScrollView
        contentContainerStyle={styles.content}
        refreshControl={
          <RefreshControl refreshing={isRefreshing} onRefresh={refresh} colors={[AppColors.primaryColor]} />
        }
      >
        {detail.error ? (
          <>
            <Facts {...before[0]} rows={before[0].rows.filter(([, value]) => value)} openAtStart />
            <RetryView message={detail.error} onRetry={detail.comp} />
          </>
        ) : (
          <>
            {before.map((section, at) => (
              <Facts key={section.title} {...section} openAtStart={!at} />
            ))}
            <AttachedFiles files={detail.attachedFiles} onOpen={(index) => open('attachment', index)} />
            {after.map((section) => (
              <Facts key={section.title} {...section} />
            ))}
            <IdentityPictures onOpen={(index) => open('profile', index)} />
            <CollapsibleSection
              title={translate('listCustomerMenu.groupCustomer')}
              style={styles.section}
              testID="customer-groups"
            >
              <View style={styles.rows}>
                {!detail.dataAllGroupName.length && <Text tx="shortenFunc.noData" style={texts.empty} />}
                {detail.dataAllGroupName.map(({ id, name, enterpriseId, enterpriseName }) => (
                  <Text
                    key={id}
                    text={sameId(enterpriseId, loginStore.enterpriseId) ? name : joined(name, enterpriseName)}
                    style={styles.group}
                  />
                ))}
              </View>
            </CollapsibleSection>
          </>
        )}
      </ScrollView>
      <ButtonBar>
        {!loginStore.isLocked && <OutlinedButton label={translate('common.back')} onPressed={navigation.goBack} />}
        {list.rights.mayUpdate(customerInfo) && (
          <FilledButton label={translate('addCustomer.updateCustomer')} onPressed={update} testID="update-customer" />
        )}
      </ButtonBar>
      {detail.isShowLoading && !isRefreshing && <LoadingView />}
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.color_F4F4F4 },
  content: { padding: horizontalScale(16), gap: verticalScale(10) },
  section: { borderRadius: 12, backgroundColor: AppColors.color_FFFFFF },
  rows: { paddingHorizontal: 12, paddingBottom: verticalScale(10) },
  group: { ...texts.body, paddingVertical: verticalScale(6) },
})
