import { useState, type ComponentProps } from 'react'
import { PickField } from '@/components/forms/PickField'
import { SelectSheet, type Choice } from '@/components/forms/SelectSheet'
import type { Id } from '@/core/api/endpoints'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'

type Props<C extends Choice> = Omit<ComponentProps<typeof PickField>, 'icon' | 'onPress' | 'onClear'> & {
  /** The heading of the list. */
  title: string
  options: readonly C[]
  selected?: Id | null
  onSelect: (option: C) => void
  /** A tap on the choice that stands takes it back. */
  onClear?: () => void
  /** What has to be there before the list opens. */
  onOpen?: () => void | Promise<unknown>
  onClose?: () => void
}

/** A field that is filled in from a list. `value` is what it shows. */
export const SelectField = <C extends Choice>(props: Props<C>) => {
  const { title, options, selected, onSelect, onClear, onOpen, onClose, ...field } = props
  const [isOpen, setOpen] = useState(false)
  const open = async () => {
    await onOpen?.()
    setOpen(true)
  }
  const close = () => {
    setOpen(false)
    onClose?.()
  }
  return (
    <>
      <PickField placeholder={translate('addCustomer.selectValue')} {...field} icon={Icons.ARROW_DOWN} onPress={open} />
      {isOpen && <SelectSheet {...{ title, options, selected, onSelect, onClear }} onClose={close} />}
    </>
  )
}
