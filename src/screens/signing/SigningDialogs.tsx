/*
 * Shows the contract result and the remote signing dialogs only while the screen that hosts them
 * has the focus, so that a signing screen left mounted beneath another one doesn't show them too.
 */
import { useIsFocused } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useStores } from '@/core/edition'
import { ModalContractResult } from '@/screens/signing/ModalContractResult'
import { RemoteSigningDialogs } from '@/screens/signing/RemoteSigningDialogs'

/** What the signing engine asks and tells on a screen that signs. */
export const SigningDialogs = observer(() => {
  const { viewFile } = useStores()
  const isInFront = useIsFocused()
  if (!isInFront) return null
  return (
    <>
      <ModalContractResult isVisible={viewFile.showModalSign} onClose={viewFile.closeResult} />
      <RemoteSigningDialogs />
    </>
  )
})
