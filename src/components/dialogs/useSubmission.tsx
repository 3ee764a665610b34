import { useRef, useState } from 'react'
import { ModalLoading } from '@/components/dialogs/Loading'
import { ModalNoInternet } from '@/components/dialogs/ModalNoInternet'
import { useDialogError } from '@/components/dialogs/useDialogError'
import { isConnected } from '@/platform/network'

/**
 * For a dialog that sends something: `submit` runs one request at a time under a busy overlay, says when there is no
 * connection, and tells a failure in the dialog. `overlays` belongs into the dialog.
 */
export const useSubmission = () => {
  const [state, setState] = useState<'idle' | 'sending' | 'offline'>('idle')
  const isBusy = useRef(false)
  const tell = useDialogError()

  const submit = async (send: () => Promise<unknown>) => {
    if (isBusy.current) return
    isBusy.current = true
    setState('sending')
    try {
      if (!(await isConnected())) return setState('offline')
      await send()
      setState('idle')
    } catch (error) {
      setState('idle')
      tell(error)
    } finally {
      isBusy.current = false
    }
  }

  const overlays = (
    <>
      <ModalLoading isShow={state === 'sending'} />
      <ModalNoInternet modalVisible={state === 'offline'} onClose={() => setState('idle')} />
    </>
  )
  return { submit, overlays }
}
