import { useEdition } from '@/core/edition'
import { translate } from '@/core/i18n'
import { useStore } from '@/core/storeContext'
import type { LockQuestion } from '@/stores/signingMethods/signingMethodConstants'

type Question = LockQuestion & { title?: string; cancelText?: string; canDismiss?: boolean }

/** Asks before a signing method is changed, or what was entered for one is lost. */
export const useMethodQuestion = () => {
  const { confirmModalStore } = useStore()
  const { canDismissQuestions: canDismiss } = useEdition()
  return (question: Question, onConfirmCallback: () => unknown) =>
    confirmModalStore.openModalWithIcon({
      cancelText: translate('alert.cancel'),
      confirmText: translate('alert.OK'),
      canDismiss,
      ...question,
      onConfirmCallback,
    })
}
