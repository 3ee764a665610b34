import { useNavigation, useRoute } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { type RouteOf, SIGNING_METHOD } from '@/core/constants'
import { useStore } from '@/core/storeContext'
import { EmptyStep } from '@/screens/internal/signing/EmptyStep'
import { useOpening } from '@/screens/internal/signing/useOpening'
import { MethodStep } from '@/screens/signing/MethodStep'
import { useEndOfSigning } from '@/screens/signing/useEndOfSigning'
import { useSigningTitle } from '@/screens/signing/useSigningTitle'

const { HSM, SIM_CA, CLOUD_CA, OTP } = SIGNING_METHOD

/** Where each step of a signature has a route of its own, the first asks for the method alone. */
export const StepOneInternal = observer(() => {
  const { params } = useRoute<RouteOf<'StepOne'>>()
  const { isApproveDocument: isApproval } = params
  const { isPerson } = useStore().stepOneStoreInternal
  const navigation = useNavigation()
  const title = useSigningTitle(isApproval)
  const [isOpen, setOpen] = useState(false)
  useEndOfSigning()
  useOpening({
    isApproval,
    // Only persons are sent a code.
    kinds: [HSM, SIM_CA, CLOUD_CA, ...(isPerson ? [OTP] : [])],
    onOpen: (isByDefault) => {
      if (!isByDefault) return setOpen(true)
      // The choice opens when the user comes back for it.
      const stop = navigation.addListener('focus', () => {
        stop()
        setOpen(true)
      })
      navigation.navigate('StepThree', { ...params, isDefaultCertificate: true })
    },
  })
  if (!isOpen) return <EmptyStep title={title} />
  return (
    <MethodStep
      title={title}
      isApproval={isApproval}
      hasLook={false}
      onNext={() => navigation.navigate('StepTwo', params)}
    />
  )
})
