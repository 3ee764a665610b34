/*
 * Holds the dialogs that hang over the screens, together with the debug overlay. The confirm
 * dialog keeps no state here: it shows what confirmModalStore says, and its buttons call back into
 * that store. The debug overlay has its own open flag and loads its two parts on demand.
 */
import { observer } from 'mobx-react-lite'
import { lazy, Suspense, useState } from 'react'
import { ConfirmDialog } from '@/components/dialogs/ConfirmDialog'
import { Dialog } from '@/components/dialogs/Dialog'
import { ModalAlert } from '@/components/dialogs/ModalAlert'
import { MigrationCheckManager, VersionCheckManager } from '@/components/dialogs/StoreNotices'
import { useStore } from '@/core/storeContext'
import { ContractModalWrapper } from '@/screens/contractActions/ContractModalWrapper'

/** The dialogs that any screen or store may open. They are mounted once and stay. */
export const ModalWrapper = observer(() => {
  // The fields are read during render inside observer, so a change to one of them draws the dialog
  // anew.
  const { confirmModalStore: question } = useStore()
  return (
    <>
      <ModalAlert />
      <ConfirmDialog
        isVisible={question.isVisible}
        title={question.title}
        message={question.message}
        messageComponent={question.messageComponent}
        highlightedText={question.highlightedText}
        icon={question.icon}
        cancelText={question.cancelText}
        confirmText={question.confirmText}
        onCancel={question.closeModal}
        onConfirm={question.confirm}
      />
      <VersionCheckManager />
      <MigrationCheckManager />
      <ContractModalWrapper />
    </>
  )
})

/**
 * React's lazy needs a module with a default export, so the named one is wrapped as default.
 */
const FloatingButton = lazy(() =>
  import('@/components/debug/FloatingButton').then((module) => ({ default: module.FloatingButton })),
)
const NetworkDebug = lazy(() =>
  import('@/components/debug/NetworkDebug').then((module) => ({ default: module.NetworkDebug })),
)

/** For builds with the debug switch: a floating button that opens the log of requests. */
export const DebugPanel = () => {
  // Lives outside the dialog, so that both the floating button and the panel's onClose can change
  // it.
  const [isOpen, setOpen] = useState(false)
  // With no fallback given, nothing is shown until the lazy parts have loaded.
  return (
    <Suspense>
      <FloatingButton onPress={() => setOpen(true)} />
      <Dialog isVisible={isOpen} place="full" style={{ flex: 1 }}>
        <NetworkDebug onClose={() => setOpen(false)} />
      </Dialog>
    </Suspense>
  )
}
