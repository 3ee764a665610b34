/*
 * Shows the dialogs that accompany an order: waiting, paused, failed and accepted. The store's
 * single dialog value picks between them, so no two are visible at once. Their buttons either call
 * the store, which moves the order on, or call onLeave to quit the wizard. Who may do what also
 * depends on currentPosition and the order's status.
 */
import { observer } from 'mobx-react-lite'
import { ActivityIndicator, Image, StyleSheet } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { Dialog, DialogFooter } from '@/components/dialogs/Dialog'
import { MessageDialog } from '@/components/dialogs/MessageDialog'
import { texts } from '@/components/styles/texts'
import { AppColors, VELUNA_ORDER_STATUS } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { perfectSize, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'

type Props = { onLeave: () => void }

/** What the wizard says while the order is at the service, and about how that went. None of it can be put aside. */
export const WizardDialogs = observer(({ onLeave }: Props) => {
  const { registerVelunaStore: store } = useStore()
  // Closing the message normally returns the user to the step they were on. With a cancelled order
  // there is nothing to return to, so the wizard is left too. The status is read after
  // closeDialog, so closeDialog must not clear it.
  const closeFailure = () => {
    store.closeDialog()
    if (store.statusProccess === VELUNA_ORDER_STATUS.CANCEL) onLeave()
  }
  return (
    <>
      <WaitingDialog />
      <PauseDialog onLeave={onLeave} />
      <MessageDialog
        isVisible={store.dialog === 'failed'}
        title={translate('alert.alert')}
        message={store.messageCallApiFail}
        buttonText={translate('contractResult.close')}
        onClose={closeFailure}
        testID="order-failed"
      />
      <Dialog isVisible={store.dialog === 'accepted'} testID="order-done">
        <Image source={Icons.SUCCESS_CIRCLE} style={styles.picture} />
        <Text tx="addSignature.receivedAcceptedSuccessfully" style={styles.title} />
        <DialogFooter>
          <FilledButton label={translate('addSignature.signingScreen')} onPressed={onLeave} />
        </DialogFooter>
      </Dialog>
    </>
  )
})

/**
 * Waiting texts by position, counted from 0, so 1 and 2 are the second and third step. Positions
 * without an entry get the general text: at 3 the lookup is undefined and
 * addSignature.messageWaitTime is used.
 */
const MESSAGES: Partial<Record<number, string>> = { 1: 'cloudCA.handleWaitingMinus', 2: 'cloudCA.handleWaitingMinus2' }

const WaitingDialog = observer(() => {
  const { registerVelunaStore: store } = useStore()
  // canContinue turns the same dialog from waiting into ready: the spinner becomes the success
  // picture, the text changes, the warning goes away and the button is enabled. The dialog doesn't
  // close by itself at that moment; the user presses the button, which calls goOn.
  const { currentPosition, canContinue, orderId } = store
  // The order number appears once there is one, and not at the last step.
  return (
    <Dialog isVisible={store.dialog === 'waiting'} testID="order-waiting">
      <Text tx="alert.alert" style={styles.title} accessibilityRole="header" />
      {canContinue ? (
        <Image source={Icons.SUCCESS_CIRCLE} style={styles.picture} />
      ) : (
        <ActivityIndicator size="large" color={AppColors.primaryColor} style={styles.picture} />
      )}
      <Text
        tx={canContinue ? 'addSignature.readyToGoOn' : (MESSAGES[currentPosition] ?? 'addSignature.messageWaitTime')}
        style={styles.message}
      />
      {currentPosition !== 3 && !!orderId && (
        <Text style={styles.message}>
          {translate('listCustomerMenu.productId')}: <Text text={orderId} style={texts.strong} />
        </Text>
      )}
      {!canContinue && <Text tx="addSignature.titleWarning" style={styles.warning} />}
      <DialogFooter>
        <FilledButton
          label={translate('common.continue')}
          isEnabled={canContinue}
          onPressed={store.goOn}
          testID="go-on"
        />
      </DialogFooter>
    </Dialog>
  )
})

/** The order takes longer. At the second step it can still be given up. */
const PauseDialog = observer(({ onLeave }: Props) => {
  const { registerVelunaStore: store } = useStore()
  // The dialog is closed before the request, so it isn't in the way of whatever the store shows
  // next. The wizard is left only when updateVelunaRegisterStatus gives a truthy result; otherwise
  // the user stays on the step.
  const unsubscribe = async () => {
    store.closeDialog()
    if (await store.updateVelunaRegisterStatus()) onLeave()
  }
  // Checking again is offered at every position. At position 1 the order can also be given up, and
  // at position 2 the dialog can merely be closed, which leaves the order as it is. Elsewhere
  // checking again is the one button.
  return (
    <Dialog isVisible={store.dialog === 'paused'} testID="order-paused">
      <Text tx="alert.alert" style={styles.title} accessibilityRole="header" />
      <Text tx="addSignature.errorSystem" style={styles.message} />
      <DialogFooter>
        {store.currentPosition === 1 && (
          <OutlinedButton label={translate('addSignature.unsubscribe')} onPressed={unsubscribe} testID="cancel-order" />
        )}
        {store.currentPosition === 2 && (
          <OutlinedButton label={translate('common.close')} onPressed={store.closeDialog} />
        )}
        <FilledButton label={translate('addSignature.updateAgain')} onPressed={store.checkAgain} testID="check-again" />
      </DialogFooter>
    </Dialog>
  )
})

/**
 * The shared text styles are spread first, so the margins and alignment given here win over
 * theirs.
 */
const styles = StyleSheet.create({
  title: { ...texts.title, textAlign: 'center' },
  picture: { ...perfectSize(56, 56), alignSelf: 'center', marginVertical: verticalScale(16) },
  message: { ...texts.message, marginTop: verticalScale(8), textAlign: 'center' },
  warning: { ...texts.detail, marginTop: verticalScale(8), textAlign: 'center', fontStyle: 'italic' },
})
