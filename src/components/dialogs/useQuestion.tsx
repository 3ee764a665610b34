import { useState, type ComponentProps } from 'react'
import { ConfirmDialog } from '@/components/dialogs/ConfirmDialog'

type Question = Pick<
  ComponentProps<typeof ConfirmDialog>,
  'title' | 'message' | 'cancelText' | 'confirmText' | 'onConfirm' | 'testID'
>

/** `ask(…)` asks before something is done, most often before a screen is left; `question` belongs into the screen. */
export const useQuestion = () => {
  const [asked, ask] = useState<Question>()
  const close = () => ask(undefined)
  const confirm = () => {
    close()
    asked?.onConfirm()
  }
  const question = asked && (
    <ConfirmDialog isVisible {...asked} onCancel={close} onDismiss={close} onConfirm={confirm} />
  )
  return { ask, question }
}
