/*
 * Sets up the shared PeoplePicker for three tasks: asking others for initials, handing over the
 * stamp and adding more stampers. Each component supplies the texts, a search, and a submit
 * function that passes the chosen people to the action store. Searching and submitting are done by
 * functions of the people module, so hardly any logic lives here beyond the choice of words.
 */
import { observer } from 'mobx-react-lite'
import { PeoplePicker } from '@/components/dialogs/PeoplePicker'
import { translate } from '@/core/i18n'
import { useStore } from '@/core/storeContext'
import {
  addStampers,
  findInitiallers,
  findStampers,
  forwardInitials,
  type FoundUser,
  showsInitials,
  transferStamp,
} from '@/stores/internal/contractActions/people'

/**
 * Gives an empty string for a missing or empty name, so that the label never stands without a
 * company after it.
 */
const sideOf = (name?: string | null) => (name ? translate('detailContract.sealedSide') + name : '')

/** Asks others for their initials. */
export const ForwardInitials = observer(() => {
  const { contractActionStoreInternal: actions } = useStore()
  // Decides two texts at once, the hint and the label of the tick box, so that both speak of the
  // same way of signing.
  const isShown = showsInitials(actions)
  return (
    <PeoplePicker
      title={translate('shortenFunc.forwardInitial')}
      label={translate('shortenFunc.initialer')}
      hint={translate(isShown ? 'detailContract.hintInputInformation' : 'detailContract.hintInputInformation2')}
      search={(text) => findInitiallers(actions, text)}
      detailOf={({ email }) => (email ? translate('detailContract.contactBy') + email : '')}
      tickLabel={translate(isShown ? 'detailContract.showSignature' : 'detailContract.signByCTS')}
      removeQuestion={translate('detailContract.deleteSignatory')}
      submitQuestion={translate('detailContract.messageSwitchQuotes')}
      onClose={actions.close}
      onSubmit={(people) => forwardInitials(actions, people)}
    />
  )
})

/** How those who stamp are found and shown. */
export const stampers = {
  search: findStampers,
  // Uses the enterprise name from the found record, through the same sideOf that labels the
  // stampers already present.
  detailOf: ({ record }: FoundUser) => sideOf(record.enterpriseName),
}

/** Names those who stamp a signed document. */
export const TransferStamp = observer(() => {
  const { contractActionStoreInternal: actions } = useStore()
  // The order of the props matters: search comes after the spread and replaces the shared one, so
  // that blanks around the typed text are cut off here. detailOf stays as shared.
  return (
    <PeoplePicker
      {...stampers}
      search={(text) => findStampers(text.trim())}
      title={translate('shortenFunc.transferStamp')}
      hint={translate('detailContract.hintInputInformation')}
      removeQuestion={translate('detailContract.removeMarkerUserMessage')}
      submitQuestion={translate('detailContract.changeMarkerMessage')}
      onClose={actions.close}
      onSubmit={(people) => transferStamp(actions, people)}
    />
  )
})

/** Asks more people for the stamp of the open document. */
export const AddStampers = observer(() => {
  const { contractActionStoreInternal: actions, detailContractStoreInternal: detail } = useStore()
  // Those who already stamp the document are passed as present, reduced to a name and a detail
  // line. They are kept apart from the people picked now, and onSubmit gets what the picker hands
  // over.
  return (
    <PeoplePicker
      {...stampers}
      title={translate('detailContract.addUserMarker')}
      hint={translate('detailContract.hintInputInformation')}
      present={detail.listMarkers.map((it) => ({ name: it.userName, detail: sideOf(it.enterpriseName) }))}
      removeQuestion={translate('detailContract.removeMarkerUserMessage')}
      submitQuestion={translate('detailContract.addUserMarkerMessage')}
      onClose={actions.close}
      onSubmit={(people) => addStampers(actions, people)}
    />
  )
})
