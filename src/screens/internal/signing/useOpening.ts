import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { tellFailure } from '@/core/api/answers'
import { busy } from '@/core/dialogs'
import { useStore } from '@/core/storeContext'
import { useEffectEvent } from '@/platform/useEffectEvent'

type Opening = {
  isApproval?: boolean
  /** What can sign here. */
  kinds: readonly number[]
  /** A default certificate of these kinds signs without a choice. */
  takesDefault?: boolean
  /** Gets whether it does. */
  onOpen: (isByDefault: boolean) => void
  /** Follows instead when the user has only methods of other kinds. They are handed over to the step that it opens. */
  onOtherKinds?: () => void
}

/** Reads what the user can sign the open document with, as a signature begins. Without that there is none. */
export const useOpening = ({ isApproval = false, kinds, takesDefault = true, onOpen, onOtherKinds }: Opening) => {
  const { detailContractStoreInternal: detail, stepOneStoreInternal: stepOne } = useStore()
  const { id: documentId } = detail.contractInfo
  const navigation = useNavigation()
  const open = useEffectEvent(async () => {
    stepOne.setIsApproveContract(isApproval)
    try {
      const method = stepOne.takeOver(documentId)
        ? stepOne.isCertificateDefault && stepOne.chosenMethod
        : await busy(() => stepOne.getInfomationSign(true, documentId))
      // Whoever has gone back meanwhile is not led into a signature.
      if (!navigation.isFocused()) return
      if (!takesDefault) stepOne.setCertificateDefault(false)
      if (onOtherKinds && stepOne.needsOtherSteps(kinds)) {
        stepOne.handOver(documentId)
        return onOtherKinds()
      }
      const isByDefault = takesDefault && !!method && kinds.includes(method.typeCertificate)
      if (!isByDefault) stepOne.setCertificateDefault(false)
      onOpen(isByDefault)
    } catch (error) {
      await tellFailure(error, 'Signing methods')
      if (navigation.isFocused()) navigation.goBack()
    }
  })
  useEffect(() => {
    void open()
  }, [documentId])
}
