import { StackActions, useNavigation, useRoute } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { RetryView } from '@/components/basics/RetryView'
import { ConfirmDialog } from '@/components/dialogs/ConfirmDialog'
import { LoadingView } from '@/components/dialogs/Loading'
import { ButtonBar } from '@/components/layout/ButtonBar'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { StepIndicator } from '@/components/layout/StepIndicator'
import { useKeyboard } from '@/components/layout/useKeyboard'
import { AppColors, type RouteOf } from '@/core/constants'
import { useEdition } from '@/core/edition'
import { translate } from '@/core/i18n'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { useBackKey } from '@/platform/backKey'
import { ContactStep, CustomerStep } from '@/screens/customers/CustomerSteps'
import { FilesStep } from '@/screens/customers/FilesStep'
import { GroupsStep } from '@/screens/customers/GroupsStep'

const STEPS = [
  { tx: 'addCustomer.customerInformation', Step: CustomerStep },
  { tx: 'addCustomer.contactInformation', Step: ContactStep },
  { tx: 'addCustomer.profileInformation', Step: FilesStep },
  { tx: 'addCustomer.clientConfiguration', Step: GroupsStep },
]

/** The wizard that adds a customer or changes one. */
export const AddCustomer = observer(() => {
  const { customerForm: form } = useEdition().stores(useStore())
  const { isFromDetail = false, recognised } = useRoute<RouteOf<'AddCustomer'>>().params ?? {}
  const navigation = useNavigation()
  const [isLeaving, setLeaving] = useState(false)
  const isTyping = useKeyboard() > 0
  useEffect(() => {
    void form.comp(recognised)
  }, [form, recognised])
  useBackKey(() => {
    setLeaving(true)
    return true
  })

  const { currentPosition: position, stepCount, isAddCustomer } = form
  const isLast = position === stepCount - 1
  const { Step } = STEPS[position]
  // The detail would show the customer as they were.
  const close = () => navigation.dispatch(StackActions.pop(isFromDetail ? 2 : 1))
  const saveTx = isAddCustomer ? 'listSigningMethod.addNew' : 'addCustomer.updateCustomer'

  return (
    <View style={styles.screen}>
      <CommonAppbar
        title={translate(isAddCustomer ? 'addCustomer.addCustomer' : 'addCustomer.titleUpdateCustomer')}
        onBackPress={() => setLeaving(true)}
      />
      {form.error ? (
        <RetryView message={form.error} onRetry={() => void form.comp(recognised)} />
      ) : (
        <KeyboardAvoidingView behavior="padding" style={styles.fill}>
          <StepIndicator
            labels={STEPS.slice(0, stepCount).map(({ tx }) => translate(tx))}
            currentPosition={position}
            onPress={form.setCurrentPosition}
          />
          <ScrollView
            key={position}
            style={styles.fill}
            contentContainerStyle={styles.content}
            keyboardShouldPersistTaps="handled"
          >
            <Step />
          </ScrollView>
          {!isTyping && (
            <ButtonBar>
              <OutlinedButton
                label={translate(position ? 'common.back' : 'verifySubject.cancel')}
                onPressed={() => (position ? form.setCurrentPosition(position - 1) : setLeaving(true))}
                testID="previous-step"
              />
              <FilledButton
                label={translate(isLast ? saveTx : 'common.continue')}
                onPressed={() => (isLast ? void form.submit(close) : form.setCurrentPosition(position + 1))}
                testID="next-step"
              />
            </ButtonBar>
          )}
        </KeyboardAvoidingView>
      )}
      <ConfirmDialog
        isVisible={isLeaving}
        title={translate('listCustomerMenu.confirm')}
        message={translate('addCustomer.dataChange')}
        cancelText={translate('alert.cancel')}
        confirmText={translate('alert.OK')}
        onCancel={() => setLeaving(false)}
        onDismiss={() => setLeaving(false)}
        onConfirm={close}
        testID="leave-form"
      />
      <ConfirmDialog
        isVisible={form.isOpenModalError}
        title={translate('tabNavigation.notification')}
        message={translate('addCustomer.duplicateKindOfPaper')}
        cancelText={translate('common.close')}
        confirmText={translate('addCustomer.change')}
        onCancel={() => form.setIsOpenModalError(false)}
        onDismiss={() => form.setIsOpenModalError(false)}
        onConfirm={form.correctPaper}
        testID="duplicate-paper"
      />
      {form.isShowLoading && <LoadingView />}
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.color_F4F4F4 },
  fill: { flex: 1 },
  content: { gap: verticalScale(12), padding: horizontalScale(16), paddingTop: 0 },
})
