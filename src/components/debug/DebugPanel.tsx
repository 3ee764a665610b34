import { useState } from 'react'
import { FloatingButton } from '@/components/debug/FloatingButton'
import { NetworkDebug } from '@/components/debug/NetworkDebug'
import { Dialog } from '@/components/dialogs/Dialog'

/** For builds with the debug switch: a floating button that opens the log of requests. */
export const DebugPanel = () => {
  const [isOpen, setOpen] = useState(false)
  return (
    <>
      <FloatingButton onPress={() => setOpen(true)} />
      <Dialog isVisible={isOpen} place="full" style={{ flex: 1 }}>
        <NetworkDebug onClose={() => setOpen(false)} />
      </Dialog>
    </>
  )
}
