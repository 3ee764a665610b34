import { useState, type ComponentProps } from 'react'
import { ConfirmDialog } from '@/components/dialogs/ConfirmDialog'
import { globalLoading } from '@/core/dialogs'
import { translate } from '@/core/i18n'
import { useBackKey } from '@/platform/backKey'

type Question = Pick<
  ComponentProps<typeof ConfirmDialog>,
  'title' | 'message' | 'highlightedText' | 'cancelText' | 'confirmText' | 'onConfirm' | 'testID'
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

/** For a form that keeps nothing of what was typed: the back key and `leave` ask first, once there is a form. */
export const useLeavingForm = (onLeave: () => void, isThere = true) => {
  const { ask, question } = useQuestion()
  const askFirst = () =>
    ask({
      title: translate('listCustomerMenu.confirm'),
      message: translate('addCustomer.dataChange'),
      cancelText: translate('alert.cancel'),
      confirmText: translate('alert.OK'),
      onConfirm: onLeave,
      testID: 'leave-form',
    })
  const leave = () => {
    // What was just sent is answered where it was sent from.
    if (globalLoading.isShown) return true
    if (isThere) askFirst()
    else onLeave()
    return true
  }
  useBackKey(leave)
  return { leave, question }
}

/** For a dialog that keeps nothing of what was entered: once `markChanged` was called, `close` asks first. */
export const useClosingDialog = (onClose: () => void) => {
  const [isChanged, setChanged] = useState(false)
  const { ask, question } = useQuestion()
  /** A question in the words that these dialogs share. */
  const confirm = (message: string, onConfirm: () => void) =>
    ask({
      title: translate('common.confirm'),
      message,
      cancelText: translate('common.skip'),
      confirmText: translate('alert.OK'),
      onConfirm,
    })
  const close = () => (isChanged ? confirm(translate('alert.changeData'), onClose) : onClose())
  return { close, markChanged: () => setChanged(true), confirm, question }
}
