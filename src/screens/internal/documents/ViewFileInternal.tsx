import { observer } from 'mobx-react-lite'
import { Icons } from '@/core/pictures'
import { useStore } from '@/core/storeContext'
import { FileView } from '@/screens/documents/FileView'

/** A file of a document. One that was scanned can be taken along; what else can be done stands in the detail. */
export const ViewFileInternal = observer(() => {
  const { detailContractStoreInternal: detail, listContractStoreInternal: list } = useStore()
  const download = {
    tx: 'detailContract.download',
    icon: Icons.DOWNLOAD,
    isMain: true,
    onPress: () => list.downloadFileContract(detail.contractInfo),
  }
  return <FileView barOf={() => ({ buttons: detail.isDigitised ? [download] : [], menu: [] })} />
})
