import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useStores } from '@/core/edition'
import { AttachedFiles } from '@/screens/customers/CustomerFiles'

/** The papers of the profile. Each opens in a screen of its own. */
export const ProfileFiles = observer(({ emptyTx }: { emptyTx?: string }) => {
  const { profile } = useStores()
  const navigation = useNavigation()
  const open = (index: number) => {
    void profile.viewFile(index)
    navigation.navigate('ViewFileCustomer')
  }
  return <AttachedFiles files={profile.attachments} onOpen={open} emptyTx={emptyTx} />
})
