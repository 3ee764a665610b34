import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { Icons } from '@/core/pictures'
import { useStore } from '@/core/storeContext'
import { FileView } from '@/screens/documents/FileView'
import { detailBarInternal, openSigning } from '@/screens/internal/contractDetail/detailActionsInternal'

/** A file of a document, with what can be done with the document. One that was scanned can only be taken along. */
export const ViewFileInternal = observer(() => {
  const store = useStore()
  const { detailContractStoreInternal: detail, listContractStoreInternal: list } = store
  const navigation = useNavigation()
  const download = {
    tx: 'detailContract.download',
    icon: Icons.DOWNLOAD,
    isMain: true,
    onPress: () => list.downloadFileContract(detail.contractInfo),
  }
  return (
    <FileView
      barOf={(leave) =>
        detail.isDigitised
          ? { buttons: [download], menu: [] }
          : detailBarInternal(store, navigation, leave, () => openSigning(store, navigation, true))
      }
    />
  )
})
