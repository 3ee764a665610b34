import { useState } from 'react'
import { busy } from '@/core/dialogs'
import { translate } from '@/core/i18n'
import { useStore } from '@/core/storeContext'
import { showToastAnounce } from '@/core/toasts'
import { prepareQuickSign, signPrepared } from '@/screens/internal/contractDetail/quickSign'
import { SigningDialogs } from '@/screens/signing/SigningDialogs'
import { useEndOfSigning } from '@/screens/signing/useEndOfSigning'
import { useOnePress } from '@/screens/signing/useOnePress'
import { useSignaturePicture } from '@/screens/signing/useSignaturePicture'

/**
 * Signs from the detail, with the user's default certificate, where nothing is left to choose or to place. Otherwise
 * `openSteps` leads on. `parts` belong into the screen.
 */
export const useQuickSign = (openSteps: (hasCheckDefaultCertificate: boolean) => void) => {
  const store = useStore()
  const { detailContractStoreInternal: detail } = store
  const { hiddenSignature, takePicture } = useSignaturePicture()
  const [isPreparing, setPreparing] = useState(false)
  useEndOfSigning()

  const press = useOnePress(async (isHere) => {
    const isOpen = detail.whileOpen()
    setPreparing(true)
    const missing = await busy(() => prepareQuickSign(store, takePicture)).finally(() => setPreparing(false))
    // A message may have opened another document meanwhile.
    if (!isHere() || !isOpen()) return
    if (!missing && detail.unreadableTx) return showToastAnounce(translate(detail.unreadableTx))
    if (!missing) return signPrepared(store)
    store.stepOneStoreInternal.handOver(detail.contractInfo.id)
    openSteps(missing === 'place')
  }, 'Quick signature')

  const parts = (
    <>
      {isPreparing && hiddenSignature}
      <SigningDialogs />
    </>
  )
  return { press, parts }
}
