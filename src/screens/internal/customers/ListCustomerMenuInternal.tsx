/*
 * Fits the shared customer book with a title, the way to add a customer, a filter by kind and the
 * sheet that shows a single customer. Only the sheet's visibility is kept here; the customers'
 * kinds and the chosen ones live in the store, and the sheet reads its customer from there too.
 */
import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { KindsSheet } from '@/components/forms/KindsSheet'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { CustomerBook } from '@/screens/customers/CustomerBook'
import { CustomerSheet } from '@/screens/internal/customers/CustomerSheet'

/** The customer book of the internal edition. A customer opens in a sheet over it. */
export const ListCustomerMenuInternal = () => {
  const navigation = useNavigation()
  const [isOpen, setOpen] = useState(false)
  return (
    <CustomerBook
      title={translate('mainContract.customerMenu')}
      namesAdd
      onAdd={() => navigation.navigate('AddCustomer')}
      onOpen={() => setOpen(true)}
      filter={(close) => <KindsFilter onClose={close} />}
    >
      <CustomerSheet isVisible={isOpen} onClose={() => setOpen(false)} />
    </CustomerBook>
  )
}

/**
 * An observer of its own, since the component above is none and would not follow changes to the
 * kinds.
 */
const KindsFilter = observer(({ onClose }: { onClose: () => void }) => {
  const { customers: list } = useStores()
  return (
    <KindsSheet
      title={translate('listCustomerMenu.customerType')}
      allLabel={translate('listCustomerMenu.all')}
      kinds={list.listCustomerType.map(({ id, name }) => ({ kind: id, label: name }))}
      chosen={list.chosenKinds}
      onApply={(kinds) => void list.setChosenKinds(kinds)}
      onClose={onClose}
    />
  )
})
