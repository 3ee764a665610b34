/*
 * Shows the shared form for a new signing method, worded for a person or an enterprise by the
 * route's `mode`. The form's state is in a store that outlives the screen, so it is prepared each
 * time the screen mounts or the mode changes.
 */
import { useRoute } from '@react-navigation/native'
import { useEffect } from 'react'
import type { RouteOf } from '@/core/constants'
import { translate } from '@/core/i18n'
import { useStore } from '@/core/storeContext'
import { NewMethodForm } from '@/screens/signingMethods/NewMethodForm'

/** Registers a means of signing for the user or for their enterprise. */
export const AddNewSignatureInternal = () => {
  const { addNewSignatureStoreInternal: form } = useStore()
  const { mode, isListMethod = false } = useRoute<RouteOf<'AddNewSignature'>>().params ?? {}
  // The preparation is not awaited: the mode is set as soon as `compAddNewSignature` first yields.
  // A route without params passes `undefined` here and gets the personal title.
  useEffect(() => {
    void form.compAddNewSignature()
    form.setModeScreen(mode)
  }, [form, mode])
  const isOfEnterprise = mode === 'enterprise'
  return (
    <NewMethodForm
      title={translate(`addSignature.addSignature${isOfEnterprise ? 'Enterprise' : 'Personal'}`)}
      confirmText={translate('changePass.save')}
      isListMethod={isListMethod}
      managersLabel={isOfEnterprise ? translate('detailSigningMethod.signingMethodManager') : undefined}
    />
  )
}
