/*
 * Merges what is known about the holder with what the user typed, checks it and places the order.
 * Typed values stay in this component and reach the store only through createOrValidateOrder. The
 * three field groups get the same form, faults and change handler, so a change in one is seen by
 * the others on the next render.
 */
import { observer } from 'mobx-react-lite'
import { Fragment, useEffect, useState } from 'react'
import { VELUNA_ORDER_STATUS } from '@/core/constants'
import { translate } from '@/core/i18n'
import { useStore } from '@/core/storeContext'
import { HolderFields, PaperFields, PictureFields } from '@/screens/registerVeluna/HolderFields'
import { StepPage } from '@/screens/registerVeluna/StepPage'
import { faultsOf, firstFault, type HolderFaults, type HolderForm } from '@/stores/registerVeluna/holderForm'

const EMPTY: HolderForm = {
  name: '',
  certificateNo: '',
  issuedAt: '',
  sex: '',
  oldAddress: '',
  contactAddress: { fullAddress: '', shortAddress: '' },
  phoneNumber: '',
  email: '',
}

/** Who gets the certificate: what the service knows, completed by the user. */
export const StepTwo = observer(() => {
  const { registerVelunaStore: store } = useStore()
  const { currentPosition, statusProccess, informationCustomer, informationSaveCustomer, fontId, backId, face } = store
  // Holds just the fields the user changed. Data that arrives from the store later can therefore
  // still fill the rest.
  const [typed, setTyped] = useState<Partial<HolderForm>>({})
  // The attempt number goes up with each refused press. Pressing twice with the same faulty field
  // thus still makes a new state and remounts the sections.
  const [inTheWay, setInTheWay] = useState<{ field?: keyof HolderFaults; attempt: number }>({ attempt: 0 })

  // What was looked up when the wizard opened may not have come.
  useEffect(() => {
    if (currentPosition === 1 && !statusProccess && !informationCustomer) void store.getInformationIdentification()
  }, [store, currentPosition, statusProccess, informationCustomer])

  // Later spreads win: blanks, then saved or else looked-up data, then the store's pictures, then
  // typed changes. A looked-up name "An" with a typed "Binh" gives "Binh". A typed undefined wins
  // as well, because spreading copies the key.
  const form = { ...EMPTY, ...(informationSaveCustomer ?? informationCustomer), fontId, backId, face, ...typed }
  const faults = faultsOf(form)
  const fields = {
    form,
    faults,
    inTheWay,
    onChange: (change: Partial<HolderForm>) => setTyped((before) => ({ ...before, ...change })),
  }

  // The order of the checks matters. A NEW order goes back to waiting, and one that can't be
  // edited just moves on, both without looking at faults. Only an editable form has to be free of
  // them. The pictures are then split off, because createOrValidateOrder takes them as a separate
  // argument.
  const goOn = () => {
    if (statusProccess === VELUNA_ORDER_STATUS.NEW) return store.startInterval('')
    if (!store.isEditable) return store.setCurrentPosition(2)
    const field = firstFault(faults)
    if (field) return setInTheWay({ field, attempt: inTheWay.attempt + 1 })
    const { fontId, backId, face, ...holder } = form
    return store.createOrValidateOrder(holder, { fontId, backId, face })
  }

  // The new key remounts the groups and drops their inner state, but not what was typed, which is
  // kept above them.
  return (
    <StepPage buttonText={translate('common.continue')} onNext={goOn}>
      {/* With each attempt the sections stand open again: the field may be in a closed one. */}
      <Fragment key={inTheWay.attempt}>
        <PictureFields {...fields} />
        <HolderFields {...fields} />
        <PaperFields {...fields} />
      </Fragment>
    </StepPage>
  )
})
