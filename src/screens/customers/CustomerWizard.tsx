import { useRoute } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect, type ComponentType } from 'react'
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
  onSaved: () => void
}

/** Adds a customer or changes one, step by step. */
export const CustomerWizard = observer(({ steps, onLeave, onSaved }: Props) => {
  const { customerForm: form } = useStores()
  const { recognised } = useRoute<RouteOf<'AddCustomer'>>().params ?? {}
  useEffect(() => {
    void form.comp(recognised)
  }, [form, recognised])

  const { isAddCustomer } = form
  return (
    <>
      <SubjectWizard
        title={translate(isAddCustomer ? 'addCustomer.addCustomer' : 'addCustomer.titleUpdateCustomer')}
        steps={steps.slice(0, form.stepCount)}
        lastButtons={
          <FilledButton
            label={translate(isAddCustomer ? 'listSigningMethod.addNew' : 'addCustomer.updateCustomer')}
            onPressed={() => void form.submit(onSaved)}
            testID="next-step"
          />
        }
        onRetry={() => void form.comp(recognised)}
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
