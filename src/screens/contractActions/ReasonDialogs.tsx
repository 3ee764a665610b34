import { ReasonDialog } from '@/components/dialogs/ReasonDialog'
import { useEdition } from '@/core/edition'

type Props = {
  /** Texts by their keys. Each dialog is drawn while it is visible, so it always opens empty. */
  dialogs: {
    isVisible: boolean
    title: string
    label: string
    placeholder?: string
    confirm: string
    isRequired: boolean
    asksBeforeClosing?: boolean
    closesOutside?: boolean
    onClose: () => void
    onSubmit: (text: string) => Promise<unknown>
  }[]
}

/** The dialogs for a reason or a note, at most one of them open. */
export const ReasonDialogs = ({ dialogs }: Props) => {
  const { text } = useEdition()
  return dialogs.map(
    ({ isVisible, title, label, placeholder, confirm, ...dialog }, i) =>
      isVisible && (
        <ReasonDialog
          key={i}
          title={text(title)}
          label={text(label)}
          placeholder={text(placeholder ?? (dialog.isRequired ? 'shortenFunc.enterReason' : 'shortenFunc.enterNote'))}
          confirmText={text(confirm)}
          {...dialog}
        />
      ),
  )
}
