/*
 * Shows the customer book with two ways to add a customer, by hand or through `AddCustomerAl`, and
 * a filter by customer type. The add button only opens the bottom sheet, whose entries then
 * navigate. The filter writes to the shared `customers` store.
 */
import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { SelectSheet } from '@/components/forms/SelectSheet'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { ContractMenuBottomSheet } from '@/screens/contractList/ContractMenuBottomSheet'
import { CustomerBook } from '@/screens/customers/CustomerBook'

/** The customer book of the contract editions. */
export const ListCustomerMenu = () => {
  const navigation = useNavigation()
  const [isAdding, setAdding] = useState(false)
  return (
    <CustomerBook
      title={translate('listCustomerMenu.listMenuCustomer')}
      onAdd={() => setAdding(true)}
      onOpen={() => navigation.navigate('DetailCustomer')}
      filter={(close) => <KindFilter onClose={close} />}
    >
      <ContractMenuBottomSheet
        isVisible={isAdding}
        onClose={() => setAdding(false)}
        menuItems={[
          {
            labelTx: 'listCustomerMenu.enterInformationManually',
            icon: Icons.PEN,
            // No `customerId` is passed, unlike when the form is opened from a customer's detail.
            onPress: () => navigation.navigate('AddCustomer'),
          },
          {
            labelTx: 'listCustomerMenu.enterInformationUsingAl',
            icon: Icons.ID_CARD,
            onPress: () => navigation.navigate('AddCustomerAl'),
          },
        ]}
      />
    </CustomerBook>
  )
}

/**
 * An observer of its own, since it reads the store while the screen around it does not.
 */
const KindFilter = observer(({ onClose }: { onClose: () => void }) => {
  const { customers: list } = useStores()
  const { listCustomerType, chosenKinds } = list
  // The empty id stands for "all". Ids become strings so that they can share a list with it.
  // Choosing it matches no type, so the store gets an empty list; with no type chosen,
  // `chosenKinds[0] ?? ''` marks this entry again.
  const kinds = [{ id: '', label: translate('listCustomerMenu.all') }].concat(
    listCustomerType.map(({ id, name }) => ({ id: String(id), label: name })),
  )
  return (
    <SelectSheet
      title={translate('listCustomerMenu.customerType')}
      options={kinds}
      selected={String(chosenKinds[0] ?? '')}
      onSelect={(kind) =>
        void list.setChosenKinds(listCustomerType.filter(({ id }) => String(id) === kind.id).map(({ id }) => id))
      }
      onClose={onClose}
    />
  )
})
