/*
 * Supplies the file view with the contract's actions, less deletion, and with the planned
 * signatures.
 */
import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useStore } from '@/core/storeContext'
import { bottomBar } from '@/screens/contractDetail/bottomBar'
import { detailActions } from '@/screens/contractDetail/detailActions'
import { signaturesOver } from '@/screens/contractDetail/plannedSignatures'
import { FileView } from '@/screens/documents/FileView'

/**
 * Compared with the tx of each action, so it must stay equal to the key that the delete action
 * carries, or deletion would appear here.
 */
const DELETE = 'detailContract.delete'

/** A file of a contract, with what can be done with the contract but its deletion. */
export const ViewFile = observer(() => {
  const store = useStore()
  const { isDigitised, listType } = store.detailContractStore
  const navigation = useNavigation()
  return (
    <FileView
      signaturesOver={signaturesOver}
      barOf={(leave) => {
        // FileView calls this while it renders and hands in its own leave, which refreshes the
        // list and goes back.
        const actions = detailActions(store, navigation, leave).filter(({ tx }) => tx !== DELETE)
        return bottomBar(actions, listType, isDigitised)
      }}
    />
  )
})
