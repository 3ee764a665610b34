/*
 * Lets the user search for customer groups and choose several of them. The choice and the search
 * results both live in the `customerForm` store, and only whether the list is open is kept here.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { RetryView } from '@/components/basics/RetryView'
import { Text } from '@/components/basics/Text'
import { MultiSelect } from '@/components/forms/MultiSelect'
import { texts } from '@/components/styles/texts'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { sameId } from '@/core/ids'
import { FormSection } from '@/screens/customers/formFields'

/** The groups that the customer belongs to. */
export const GroupsStep = observer(() => {
  const { customerForm: form } = useStores()
  const [isOpen, setOpen] = useState(false)
  const { groupCustomers: chosen, dataFilterCustomer } = form
  // Groups already chosen are taken out of the results, as they are listed first on their own.
  // With 3 chosen and 3 and 7 found, the options are 3 and 7, not 3 twice.
  const others = dataFilterCustomer.filter(({ id }) => !chosen.some((it) => sameId(it.id, id)))
  // `void` keeps the effect from returning a value, which React would take for its cleanup.
  useEffect(() => void form.findGroups(), [form])
  if (form.lacksGroups) return <RetryView messageTx="common.systemError" onRetry={form.findGroups} />
  const toggle = (isOpening: boolean) => {
    setOpen(isOpening)
    // Each opening starts from an empty search, so results of an earlier text don't linger.
    if (isOpening) void form.getFilterCustomer('')
  }
  return (
    <FormSection tx="addCustomer.SearchCustomerGroups">
      <MultiSelect
        options={[...chosen, ...others]}
        chosen={chosen.slice()}
        onChange={form.setGroupCustomers}
        keyOf={({ id }) => String(id)}
        labelOf={({ name }) => name}
        renderOption={({ name }) => <Text text={name} style={texts.body} />}
        isOpen={isOpen}
        onToggle={toggle}
        placeholder={translate('addCustomer.selectValue')}
        searchPlaceholder={translate('addCustomer.EnterSearchCustomerGroups')}
        onSearch={(text) => void form.getFilterCustomer(text)}
      />
    </FormSection>
  )
})
