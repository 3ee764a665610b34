/*
 * Ties the confirm dialog to confirmModalStore and mounts it beside the alert and the notices.
 * Whoever wants an answer fills the store; observer then renders the dialog, and its buttons run
 * the store's own closeModal or confirm.
 */
import { observer } from 'mobx-react-lite'
import { ConfirmDialog } from '@/components/dialogs/ConfirmDialog'
import { ModalAlert } from '@/components/dialogs/ModalAlert'
import { MigrationCheckManager, VersionCheckManager } from '@/components/dialogs/StoreNotices'
import { useStore } from '@/core/storeContext'

/** The dialogs that any screen or store may open. They are mounted once and stay. */
export const ModalWrapper = observer(() => {
  // Passed on as question.closeModal and question.confirm, without their object, so both must work
  // when called detached from the store.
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
        onDismiss={question.canDismiss ? question.closeModal : undefined}
      />
      <VersionCheckManager />
      <MigrationCheckManager />
    </>
  )
})
