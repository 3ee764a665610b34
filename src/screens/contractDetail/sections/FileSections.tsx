import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { FileRow } from '@/components/documents/FileRow'
import { RouterName } from '@/core/constants'
import { useStores } from '@/core/edition'
import { Rows } from '@/screens/contractDetail/sections/Rows'
import type { ContractFile } from '@/stores/contractList/types'

/** The files that are the contract. A tap shows one in the document tab; a scanned paper has a viewer of its own. */
export const MainContractSection = observer(() => {
  const { detail } = useStores()
  const navigation = useNavigation()
  const show = (index: number) => {
    detail.setSelectedFileIndex(index)
    if (detail.isDigitised) navigation.navigate('ViewFile')
    else detail.setActiveTabIndex(0)
  }
  return (
    <Rows items={detail.mainContractAttachments} keyOf={({ id }) => id}>
      {(file, index) => (
        <FileRow
          file={{ ...file, fileName: file.fileName || (detail.contractInfo.name ?? '') }}
          onPress={() => show(index)}
        />
      )}
    </Rows>
  )
})

/** What comes with the contract. A tap opens one over the whole screen. */
export const AttachmentsSection = ({ files }: { files: ContractFile[] }) => {
  const navigation = useNavigation()
  return (
    <Rows items={files} keyOf={({ id }) => id}>
      {(file, initialIndex) => (
        <FileRow
          file={file}
          onPress={() => navigation.navigate(RouterName.VIEW_ATTACHMENT, { attachments: files, initialIndex })}
        />
      )}
    </Rows>
  )
}
