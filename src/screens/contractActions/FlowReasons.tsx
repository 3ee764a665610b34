import { observer } from 'mobx-react-lite'
import { ReasonDialog } from '@/components/dialogs/ReasonDialog'
import { useEdition, useStores } from '@/core/edition'
import { flowActions, type FlowDialog, isFlowDialog } from '@/stores/shared/flowActions'

/** Texts by their keys. */
export type FlowWords = {
  title: string
  label: string
  placeholder?: string
  confirm: string
  asksBeforeClosing?: boolean
  closesOutside?: boolean
}

type Props = {
  words: Partial<Record<FlowDialog, FlowWords>>
  /** A tap outside closes those that don't say otherwise. */
  closesOutside?: boolean
}

/** Asks why, or for a note, before a step in a contract's flow. */
export const FlowReasons = observer(({ words, closesOutside }: Props) => {
  const { actions } = useStores()
  const { text } = useEdition()
  const { dialog } = actions
  const shown = isFlowDialog(dialog) ? words[dialog] : undefined
  if (!isFlowDialog(dialog) || !shown) return null
  const { title, label, placeholder, confirm, ...ways } = shown
  const isRequired = flowActions[dialog].needsReason
  return (
    <ReasonDialog
      // Each opens empty.
      key={dialog}
      title={text(title)}
      label={text(label)}
      placeholder={text(placeholder ?? (isRequired ? 'shortenFunc.enterReason' : 'shortenFunc.enterNote'))}
      confirmText={text(confirm)}
      isRequired={isRequired}
      closesOutside={closesOutside}
      onClose={actions.close}
      onSubmit={(reason) => actions.submit(dialog, reason)}
      {...ways}
    />
  )
})
