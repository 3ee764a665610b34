import { StackActions, useNavigation } from '@react-navigation/native'
import { useRef, useState } from 'react'
import { busy } from '@/core/dialogs'
import { useEdition } from '@/core/edition'
import { replace } from '@/core/navigationRef'
import { useStore } from '@/core/storeContext'
import { ModalEkycNotification } from '@/screens/verification/ModalEkycNotification'
import type { Refusal } from '@/stores/contract/verification/proof'

/** The account holder is verified already. */
const VERIFIED = '0x00115'

type Outcome = 'verified' | Refusal | undefined

/**
 * For a step that sends a proof of identity: `prove(send)` sends one at a time, and opens the success screen or tells what
 * the service refused. `proofDialog` belongs into the step. With `tellsReason` the user reads why an edited profile was
 * refused.
 */
export const useProof = ({ tellsReason = false } = {}) => {
  const { profile } = useEdition().stores(useStore())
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

  /** Out of the wizard and of the screen that opened it, which for a user who has to verify first is the sign-out. */
  const giveUp = () => {
    setRefusal(undefined)
    const opener = navigation.getState()?.routes.at(-2)?.name
    if (opener === 'EditProfile') navigation.dispatch(StackActions.pop(2))
    else replace('login')
  }
  const isReasonTold = tellsReason && !!profile.dataUnidentifiedObject
  const proofDialog = refusal && (
    <ModalEkycNotification
      isVerified={refusal.code === VERIFIED && !isReasonTold}
      reason={isReasonTold ? refusal.message : undefined}
      onClose={() => setRefusal(undefined)}
      onGiveUp={giveUp}
      onSignInAgain={() => replace('login')}
    />
  )
  return { prove, proofDialog }
}
