import { StackActions, useNavigation } from '@react-navigation/native'
import { useRef, useState } from 'react'
import { busy } from '@/core/dialogs'
import { useStores } from '@/core/edition'
import { replace } from '@/core/navigationRef'
import { ModalEkycNotification } from '@/screens/verification/ModalEkycNotification'
import type { Refusal } from '@/stores/verification/proof'

/** The account holder is verified already. */
const VERIFIED = '0x00115'

type Outcome = 'verified' | Refusal | undefined

/**
 * For a step that sends a proof of identity: `prove(send)` sends one at a time, and opens the success screen or tells
 * what the service refused. `proofDialog` belongs into the step.
 */
export const useProof = ({ isSign = false } = {}) => {
  const { profile, verifySubject } = useStores()
  const navigation = useNavigation()
  const isSending = useRef(false)
  const [refusal, setRefusal] = useState<Refusal>()

  const prove = async (send: () => Promise<Outcome>) => {
    if (isSending.current) return
    isSending.current = true
    const outcome = await busy(send).finally(() => (isSending.current = false))
    if (outcome === 'verified') navigation.navigate('VerifySuccess')
    else if (outcome) setRefusal(outcome)
  }

  /** Out of the wizard, or of the screen that opened it as well: for a user who has to verify first, the sign-out. */
  const giveUp = () => {
    setRefusal(undefined)
    if (!verifySubject.leavesOpener) return navigation.goBack()
    const opener = navigation.getState()?.routes.at(-2)?.name
    if (opener === 'EditProfile') navigation.dispatch(StackActions.pop(2))
    else replace('login')
  }
  // Who signs for an edited profile may be verified already: what counts then is why the change was refused.
  const isChange = isSign && !!profile.dataUnidentifiedObject
  const proofDialog = refusal && (
    <ModalEkycNotification
      isVerified={refusal.code === VERIFIED && !isChange}
      reason={refusal.message}
      onClose={() => setRefusal(undefined)}
      onGiveUp={giveUp}
      onSignInAgain={() => replace('login')}
    />
  )
  return { prove, proofDialog }
}
