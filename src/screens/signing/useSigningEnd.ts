import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { useStores } from '@/core/edition'
import { useEffectEvent } from '@/platform/useEffectEvent'
import { leaveContract } from '@/screens/signing/leaving'

/** Once there is nothing left to sign, the user is back where they opened the contract, which has changed there. */
export const useSigningEnd = (hasEnded: boolean, forget: () => void) => {
  const { detail, list, cacheFile } = useStores()
  const navigation = useNavigation()
  const leave = useEffectEvent(() => {
    forget()
    leaveContract(navigation)
    void list.compRefreshWaitSign()
    void cacheFile.clearFilesByContractId(detail.contractInfo.id)
  })
  useEffect(() => {
    if (hasEnded) leave()
  }, [hasEnded])
}
