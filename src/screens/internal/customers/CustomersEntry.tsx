import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useStore } from '@/core/storeContext'
import { SettingRow } from '@/screens/settings/SettingRow'
import { seesCustomers } from '@/stores/internal/customers/access'

/** The settings' way to the customer book, for those whose role has one. */
export const CustomersEntry = observer(() => {
  const { loginStore } = useStore()
  const navigation = useNavigation()
  if (!seesCustomers(loginStore)) return null
  return <SettingRow tx="mainContract.customerMenu" onPress={() => navigation.navigate('ListCustomerMenu')} />
})
