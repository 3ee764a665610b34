import { useEffect } from 'react'
import { tellFailure } from '@/core/api/answers'
import { busy } from '@/core/dialogs'
import { useStore } from '@/core/storeContext'
import { useEffectEvent } from '@/platform/useEffectEvent'

type Opening = {
  isApproval?: boolean
  /** A default certificate of these kinds signs without a choice. */
  defaultKinds: readonly number[]
  /** Gets whether it does. */
  onOpen: (isByDefault: boolean) => void
}

/** Reads what the user can sign the open document with, as a signature begins. */
export const useOpening = ({ isApproval = false, defaultKinds, onOpen }: Opening) => {
  const { detailContractStoreInternal: detail, stepOneStoreInternal: stepOne } = useStore()
  const { id: documentId } = detail.contractInfo
  const open = useEffectEvent(async () => {
    stepOne.setIsApproveContract(isApproval)
    const method = await busy(() => stepOne.getInfomationSign(true, documentId)).catch((error) => {
      void tellFailure(error, 'Signing methods')
      return null
    })
    const isByDefault = !!method && defaultKinds.includes(method.typeCertificate)
    if (!isByDefault) stepOne.setCertificateDefault(false)
    onOpen(isByDefault)
  })
  useEffect(() => {
    void open()
  }, [documentId])
}
