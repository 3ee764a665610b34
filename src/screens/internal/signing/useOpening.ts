import { useNavigation } from '@react-navigation/native'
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

/** Reads what the user can sign the open document with, as a signature begins. Without that there is none. */
export const useOpening = ({ isApproval = false, defaultKinds, onOpen }: Opening) => {
  const { detailContractStoreInternal: detail, stepOneStoreInternal: stepOne } = useStore()
  const { id: documentId } = detail.contractInfo
  const navigation = useNavigation()
  const open = useEffectEvent(async () => {
    stepOne.setIsApproveContract(isApproval)
    try {
      const method = stepOne.takeOver(documentId)
        ? stepOne.chosenMethod
        : await busy(() => stepOne.getInfomationSign(true, documentId))
      // Whoever has gone back meanwhile is not led into a signature.
      if (!navigation.isFocused()) return
      const isByDefault = !!method && defaultKinds.includes(method.typeCertificate)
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
