/*
 * Shows the chosen customer in a sheet, with the files and, given the right, a button to change
 * the data. The customer comes from the store and not from a prop, so it has to be chosen there
 * before the sheet is made visible. An attachment opens in a second sheet, a profile file on a
 * screen of its own.
 */
import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { Sheet } from '@/components/dialogs/Sheet'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { CustomerContent } from '@/screens/customers/CustomerContent'
import { FileSheet } from '@/screens/customers/ShownFile'

/** The chosen customer, over the list. */
export const CustomerSheet = observer(({ isVisible, onClose }: { isVisible: boolean; onClose: () => void }) => {
  const { customer: detail, customers: list } = useStores()
  const navigation = useNavigation()
  const [isFileOpen, setFileOpen] = useState(false)
  const open = (kind: 'attachment' | 'profile', index: number) => {
    // Not awaited: the viewer opens at once, whether or not the file is there yet.
    void detail.viewFile(kind, index)
    if (kind === 'attachment') setFileOpen(true)
    else navigation.navigate('ViewFileCustomer')
  }
  const update = () => {
    // The parent keeps the visibility, so without this the sheet would still be open on coming
    // back.
    onClose()
    navigation.navigate('AddCustomer', { customerId: detail.customerInfo.id })
  }
  return (
    <Sheet
      isVisible={isVisible}
      title={translate('listCustomerMenu.customerInformation')}
      onClose={onClose}
      testID="customer-sheet"
    >
      <CustomerContent
        onOpenFile={open}
        buttons={
          <>
            <OutlinedButton label={translate('common.close')} onPressed={onClose} />
            {list.rights.mayManage(detail.customerInfo) && (
              <FilledButton
                label={translate('addCustomer.updateCustomer')}
                onPressed={update}
                testID="update-customer"
              />
            )}
          </>
        }
      />
      <FileSheet isVisible={isFileOpen} onClose={() => setFileOpen(false)} />
    </Sheet>
  )
})
