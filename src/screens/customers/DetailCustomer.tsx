/*
 * Shows the customer that the `customer` store holds: `CustomerContent` gets the buttons and the
 * handler for opening files, and the groups are drawn as its child. No id comes in through the
 * route, so `customerInfo` has to be set in the store before this screen is opened. The same
 * stores decide what is offered: `isLocked` hides the back button, and `mayUpdate` decides on the
 * edit button.
 */
import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { RetryView } from '@/components/basics/RetryView'
import { Text } from '@/components/basics/Text'
import { CollapsibleSection } from '@/components/layout/CollapsibleSection'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { sameId } from '@/core/ids'
import { verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { joined } from '@/core/text'
import { CustomerContent } from '@/screens/customers/CustomerContent'

/** One customer, with the groups they belong to. */
export const DetailCustomer = observer(() => {
  const { loginStore } = useStore()
  const { customer: detail, customers: list } = useStores()
  // Missing and empty mean different things here. Without a list, and with nothing loading, the
  // retry view stands; an empty list gives the "no data" text. A group of the user's own
  // enterprise shows its name alone, any other is joined with its enterprise's name.
  const { dataAllGroupName: groups } = detail
  const navigation = useNavigation()
  // `isFromDetail` goes along with the id, so that the form can tell this way in from the one that
  // adds a customer, which passes no parameters.
  const update = () => navigation.navigate('AddCustomer', { customerId: detail.customerInfo.id, isFromDetail: true })
  const open = (kind: 'attachment' | 'profile', index: number) => {
    // Not awaited, so the viewer screen opens at once instead of after the file has come.
    void detail.viewFile(kind, index)
    navigation.navigate('ViewFileCustomer')
  }
  return (
    <View style={styles.screen}>
      <CommonAppbar title={translate('listCustomerMenu.customerDetail')} />
      <CustomerContent
        onOpenFile={open}
        buttons={
          <>
            {!loginStore.isLocked && <OutlinedButton label={translate('common.back')} onPressed={navigation.goBack} />}
            {list.rights.mayUpdate(detail.customerInfo) && (
              <FilledButton
                label={translate('addCustomer.updateCustomer')}
                onPressed={update}
                testID="update-customer"
              />
            )}
          </>
        }
      >
        <CollapsibleSection
          title={translate('listCustomerMenu.groupCustomer')}
          style={styles.section}
          testID="customer-groups"
        >
          <View style={styles.rows}>
            {!groups && !detail.isShowLoading && <RetryView messageTx="common.systemError" onRetry={detail.comp} />}
            {groups?.length === 0 && <Text tx="shortenFunc.noData" style={texts.empty} />}
            {groups?.map(({ id, name, enterpriseId, enterpriseName }) => (
              <Text
                key={id}
                text={sameId(enterpriseId, loginStore.enterpriseId) ? name : joined(name, enterpriseName)}
                style={styles.group}
              />
            ))}
          </View>
        </CollapsibleSection>
      </CustomerContent>
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.color_F4F4F4 },
  section: { borderRadius: 12, backgroundColor: AppColors.color_FFFFFF },
  rows: { paddingHorizontal: 12, paddingBottom: verticalScale(10) },
  group: { ...texts.body, paddingVertical: verticalScale(6) },
})
