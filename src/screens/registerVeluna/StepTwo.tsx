import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState, type RefObject } from 'react'
import { View } from 'react-native'
import { useReveal } from '@/components/layout/RevealingScroll'
import { VELUNA_ORDER_STATUS } from '@/core/constants'
import { translate } from '@/core/i18n'
import { useStore } from '@/core/storeContext'
import { HolderFields, PaperFields, PictureFields } from '@/screens/registerVeluna/HolderFields'
import { StepPage } from '@/screens/registerVeluna/StepPage'
import { faultsOf, type HolderForm } from '@/stores/contract/registerVeluna/holderForm'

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

/** Scrolls to the part of the form where the first fault is, each time the user tries to go on. */
const FaultFinder = ({ attempts, first }: { attempts: number; first: RefObject<View | null> }) => {
  const reveal = useReveal()
  useEffect(() => {
    if (attempts) reveal(first.current)
  }, [attempts, first, reveal])
  return null
}

/** Who gets the certificate: what the service knows, completed by the user. */
export const StepTwo = observer(() => {
  const { registerVelunaStore: store } = useStore()
  const { currentPosition, statusProccess, informationCustomer, informationSaveCustomer, fontId, backId, face } = store
  const [typed, setTyped] = useState<Partial<HolderForm>>({})
  const [attempts, setAttempts] = useState(0)
  const pictures = useRef<View>(null)
  const person = useRef<View>(null)
  const paper = useRef<View>(null)

  // What was looked up when the wizard opened may not have come.
  useEffect(() => {
    if (currentPosition === 1 && !statusProccess && !informationCustomer) void store.getInformationIdentification()
  }, [store, currentPosition, statusProccess, informationCustomer])

  const form = { ...EMPTY, ...(informationSaveCustomer ?? informationCustomer), fontId, backId, face, ...typed }
  const faults = faultsOf(form)
  const hasPictures = !faults.fontId && !faults.backId && !faults.face
  const fields = {
    form,
    faults,
    onChange: (change: Partial<HolderForm>) => setTyped((before) => ({ ...before, ...change })),
  }

  const goOn = () => {
    if (Object.values(faults).some(Boolean)) return setAttempts(attempts + 1)
    if (statusProccess === VELUNA_ORDER_STATUS.NEW) return store.startInterval('')
    if (!store.isEditable) return store.setCurrentPosition(2)
    const { fontId, backId, face, ...holder } = form
    return store.createOrValidateOrder(holder, { fontId, backId, face })
  }

  return (
    <StepPage buttonText={translate('common.continue')} onNext={goOn}>
      <View ref={pictures}>
        <PictureFields {...fields} />
      </View>
      <View ref={person}>
        <HolderFields {...fields} />
      </View>
      <View ref={paper}>
        <PaperFields {...fields} />
      </View>
      <FaultFinder attempts={attempts} first={!hasPictures ? pictures : faults.birthday ? person : paper} />
    </StepPage>
  )
})
