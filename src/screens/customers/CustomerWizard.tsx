/*
 * Runs the wizard that adds or changes a customer. The route's parameters are handed to the
 * customerForm store, which prepares the form, tells how many steps apply and submits the result.
 * SubjectWizard does the stepping, and a dialog over it reports a duplicate paper and lets the
 * user correct it.
 */
import { useRoute } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useCallback, useEffect, type ComponentType } from 'react'
import { FilledButton } from '@/components/basics/buttonKit'
import { ConfirmDialog } from '@/components/dialogs/ConfirmDialog'
import type { RouteOf } from '@/core/constants'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { SubjectWizard } from '@/screens/customers/SubjectWizard'

type Props = {
  steps: { tx: string; Step: ComponentType }[]
  /** The user leaves, knowing that nothing is kept. */
  onLeave: () => void
  /**
   * Handed to form.submit, which decides when it is called.
   */
  onSaved: () => void
}

/** Adds a customer or changes one, step by step. */
export const CustomerWizard = observer(({ steps, onLeave, onSaved }: Props) => {
  const { customerForm: form } = useStores()
  const { customerId, recognised } = useRoute<RouteOf<'AddCustomer'>>().params ?? {}
  // Shared by the effect and the retry button. The void matters: an effect's return value must be
  // a cleanup function or undefined, not a promise.
  const open = useCallback(() => void form.comp({ customerId, recognised }), [form, customerId, recognised])
  useEffect(open, [open])

  // Compared with undefined, so an id of 0 would still count as an existing customer.
  const isNew = customerId === undefined
  return (
    <>
      <SubjectWizard
        title={translate(isNew ? 'addCustomer.addCustomer' : 'addCustomer.titleUpdateCustomer')}
        steps={steps.slice(0, form.stepCount)}
        lastButtons={
          <FilledButton
            label={translate(isNew ? 'listSigningMethod.addNew' : 'addCustomer.updateCustomer')}
            onPressed={() => void form.submit(onSaved)}
            testID="next-step"
          />
        }
        onRetry={open}
        onLeave={onLeave}
      />
      <ConfirmDialog
        isVisible={form.isOpenModalError}
        title={translate('alert.alert')}
        message={translate('addCustomer.duplicateKindOfPaper')}
        cancelText={translate('common.close')}
        confirmText={translate('addCustomer.change')}
        onCancel={() => form.setIsOpenModalError(false)}
        onDismiss={() => form.setIsOpenModalError(false)}
        onConfirm={form.correctPaper}
        testID="duplicate-paper"
      />
    </>
  )
})
