import { useNavigation } from '@react-navigation/native'
import { useStores } from '@/core/edition'
import { leaveSigning } from '@/screens/signing/leaving'

/** The contract can't be signed this way, and may have changed meanwhile: back to it, and it is read again. */
export const useReturnToContract = () => {
  const { detail, list, cacheFile } = useStores()
  const navigation = useNavigation()
  return () => {
    leaveSigning(navigation)
    void list.compRefreshWaitSign()
    void cacheFile.clearFilesByContractId(detail.contractInfo.id)
    void detail.compViewFile()
  }
}
