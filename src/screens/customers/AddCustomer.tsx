import { StackActions, useNavigation, useRoute } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { FilledButton } from '@/components/basics/buttonKit'
import { ConfirmDialog } from '@/components/dialogs/ConfirmDialog'
import type { RouteOf } from '@/core/constants'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { ContactStep, CustomerStep } from '@/screens/customers/CustomerSteps'
import { FilesStep } from '@/screens/customers/FilesStep'
import { GroupsStep } from '@/screens/customers/GroupsStep'
import { SubjectWizard } from '@/screens/customers/SubjectWizard'

const STEPS = [
  { tx: 'addCustomer.customerInformation', Step: CustomerStep },
  { tx: 'addCustomer.contactInformation', Step: ContactStep },
  { tx: 'addCustomer.profileInformation', Step: FilesStep },
  { tx: 'addCustomer.clientConfiguration', Step: GroupsStep },
]

/** The wizard that adds a customer or changes one. */
export const AddCustomer = observer(() => {
  const { customerForm: form } = useStores()
  const { isFromDetail = false, recognised } = useRoute<RouteOf<'AddCustomer'>>().params ?? {}
  const navigation = useNavigation()
  useEffect(() => {
    void form.comp(recognised)
  }, [form, recognised])

  const { stepCount, isAddCustomer } = form
  // The detail would show the customer as they were.
  const close = () => navigation.dispatch(StackActions.pop(isFromDetail ? 2 : 1))

  return (
    <>
      <SubjectWizard
        title={translate(isAddCustomer ? 'addCustomer.addCustomer' : 'addCustomer.titleUpdateCustomer')}
        steps={STEPS.slice(0, stepCount)}
        lastButtons={
          <FilledButton
            label={translate(isAddCustomer ? 'listSigningMethod.addNew' : 'addCustomer.updateCustomer')}
            onPressed={() => void form.submit(close)}
            testID="next-step"
          />
        }
        onRetry={() => void form.comp(recognised)}
        onLeave={close}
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
