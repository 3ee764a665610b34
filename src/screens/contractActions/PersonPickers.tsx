/*
 * Sets up PersonPicker for two actions that differ in their texts, in whom they search for and in
 * what they do with the person picked. The picker calls search with the typed text and onSubmit
 * with the person; both reach the store's contract through actions.
 */
import { observer } from 'mobx-react-lite'
import { PersonPicker } from '@/components/dialogs/PersonPicker'
import { translate } from '@/core/i18n'
import { useStore } from '@/core/storeContext'
import {
  findConfirmers,
  findInitiallers,
  forwardInitials,
  submitForConfirmation,
} from '@/stores/contractActions/people'

/** Asks somebody to confirm the contract. */
export const SubmitForConfirmation = observer(() => {
  // The contract is read when a search runs, not when the dialog is drawn, so a search uses the
  // one then in the store.
  const { contractActionStore: actions } = useStore()
  return (
    <PersonPicker
      title={translate('shortenFunc.signatureProcess')}
      label={translate('shortenFunc.chooseConfirmer')}
      placeholder={translate('shortenFunc.confirmerPlaceholder')}
      confirmText={translate('shortenFunc.forwardInitialButton')}
      search={(text) => findConfirmers(actions.contract, text)}
      onClose={actions.close}
      onSubmit={(person) => submitForConfirmation(actions, person)}
    />
  )
})

/** Hands the user's initialling step over to somebody else. */
export const ForwardInitials = observer(() => {
  // Needs its own search, findInitiallers, as the people who can take over this step are looked up
  // separately from confirmers.
  const { contractActionStore: actions } = useStore()
  return (
    <PersonPicker
      title={translate('shortenFunc.forwardInitial')}
      label={translate('shortenFunc.initialer')}
      placeholder={translate('shortenFunc.enterInitialerName')}
      confirmText={translate('shortenFunc.forwardInitialButton')}
      search={(text) => findInitiallers(actions.contract, text)}
      onClose={actions.close}
      onSubmit={(person) => forwardInitials(actions, person)}
    />
  )
})
