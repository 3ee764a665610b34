import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { FileRow } from '@/components/documents/FileRow'
import { RouterName } from '@/core/constants'
import { useStore } from '@/core/storeContext'
import { Rows } from '@/screens/contractDetail/sections/Rows'

/** The files that are the contract. A tap shows one in the document tab. */
export const MainContractSection = observer(() => {
  const detail = useStore().detailContractStore
  const show = (index: number) => {
    detail.setSelectedFileIndex(index)
    detail.setActiveTabIndex(0)
  }
  return (
    <Rows items={detail.mainContractAttachments} keyOf={({ id }) => id}>
      {(file, index) => <FileRow file={file} onPress={() => show(index)} />}
    </Rows>
  )
})

/** What comes with the contract. A tap opens one over the whole screen. */
export const AttachmentsSection = observer(() => {
  const { listFileAttach } = useStore().detailContractStore
  const navigation = useNavigation()
  return (
    <Rows items={listFileAttach} keyOf={({ id }) => id}>
      {(file, initialIndex) => (
        <FileRow
          file={file}
          onPress={() => navigation.navigate(RouterName.VIEW_ATTACHMENT, { attachments: listFileAttach, initialIndex })}
        />
      )}
    </Rows>
  )
})
