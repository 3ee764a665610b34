/*
 * Wraps ReasonDialog with one of two sets of texts, picked by a flag in the store. The message is
 * put together from translated pieces and the names of the contract and the confirmer. Both
 * variants submit through the same store method, with the contract and the typed reason, so the
 * flag changes only the words here.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { Text } from '@/components/basics/Text'
import { ReasonDialog } from '@/components/dialogs/ReasonDialog'
import { texts } from '@/components/styles/texts'
import { translate } from '@/core/i18n'
import { useStore } from '@/core/storeContext'

/**
 * Each message needs three keys in this order, since they are taken by position: the first comes
 * before the contract's name, the second before the confirmer's name and the third after it.
 */
const WORDS = {
  withdraw: {
    message: [
      'listCustomerMenu.titleCancelProcess1',
      'listCustomerMenu.titleCancelProcess2',
      'listCustomerMenu.titleCancelProcess3',
    ],
    label: 'shortenFunc.reasonCancel',
    confirm: 'listCustomerMenu.confirm',
  },
  change: {
    message: [
      'detailContract.titleSignConfirmAgain1',
      'detailContract.titleSignConfirmAgain2',
      'detailContract.titleSignConfirmAgain3',
    ],
    label: 'shortenFunc.reasonChange',
    confirm: 'alert.OK',
  },
}

/** Asks why a confirmation request is withdrawn, or given to somebody else. */
export const ConfirmationReason = observer(() => {
  const { contractActionStore: actions } = useStore()
  const { contract, userSignConfirm } = actions
  // A set flag means that somebody else is to confirm; unset, the request is withdrawn.
  const words = actions.isConfirmSignProcess ? WORDS.change : WORDS.withdraw
  // The pieces end up as "asking CONTRACT." and, on the next line, "request PERSON consequence". A
  // missing name leaves its place empty.
  const [asking, request, consequence] = words.message.map((key) => translate(key))
  return (
    <ReasonDialog
      title={translate('certificate_default.confirm')}
      message={
        <Text style={[texts.message, styles.message]}>
          {asking} <Text text={contract?.name ?? ''} style={texts.strong} />
          {`.\n${request} `}
          <Text text={userSignConfirm?.name ?? ''} style={texts.strong} /> {consequence}
        </Text>
      }
      label={translate(words.label)}
      placeholder={translate('shortenFunc.enterReason')}
      confirmText={translate(words.confirm)}
      onClose={actions.close}
      onSubmit={(reason) => actions.triggerCancelSignProcessSuccess({ contract, reason })}
    />
  )
})

const styles = StyleSheet.create({ message: { marginBottom: 16 } })
