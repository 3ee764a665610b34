/*
 * Sets up one form for two tasks: registering a new means of signing, or renewing the certificate
 * passed in as `dataSynchronized`. The route's parameters are handed to the form's store, and both
 * components then read their state from that store, so the options and the warning follow it.
 * `NewMethodForm` gets the wording and restrictions that differ between the tasks.
 */
import { useNavigation, useRoute } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { DropdownButton } from '@/components/basics/buttonKit'
import { CommonCheckBox } from '@/components/basics/CommonCheckBox'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors, type RouteOf } from '@/core/constants'
import { translate } from '@/core/i18n'
import { useStore } from '@/core/storeContext'
import { capitalizeFirst } from '@/core/text'
import { NewMethodForm } from '@/screens/signingMethods/NewMethodForm'

/** Registers a means of signing, or renews the certificate of a registered one. */
export const AddNewSignature = observer(() => {
  const { addNewSignatureStore: form, listContractStore } = useStore()
  // Opened without parameters, the screen registers a new method: `renewed` is undefined and
  // `isListMethod` false.
  const { isListMethod = false, ...params } = useRoute<RouteOf<'AddNewSignature'>>().params ?? {}
  const { dataSynchronized: renewed, indexCertificate } = params
  // `void` makes the effect return undefined; React would take any other returned value for a
  // cleanup function.
  useEffect(() => void form.compAddNewSignature(renewed, indexCertificate), [form, renewed, indexCertificate])
  const managers = form.isSynchronized ? 'signingMethodProposeManager' : 'signingMethodManager'
  // A renewal keeps its kind. A new method opened with `isListMethod` leaves the kind free even if
  // the contract is digital; without it, a digital contract locks the kind.
  return (
    <NewMethodForm
      title={capitalizeFirst(translate(`addSignature.${renewed ? 'synchronousSignature' : 'addSignature'}`))}
      confirmText={translate(renewed ? 'listSigningMethod.synchronized' : 'changePass.save')}
      isListMethod={isListMethod}
      isKindLocked={!!renewed || (!isListMethod && listContractStore.isDigitalContract)}
      managersLabel={translate(`detailSigningMethod.${managers}`)}
      options={form.itemTypeCertificate === 'CloudCA' && <CloudCaOptions />}
      warning={form.isOutdated && <Text tx="addSignature.warningCTSExists" style={warning} />}
    />
  )
})

/**
 * Translation keys that serve both as the options' labels, once translated, and as their values.
 */
const REGISTRATIONS = ['addSignature.registerVelunaParvela', 'addSignature.changeVelunaParvela']

/**
 * An observer of its own, so ticking the automatic synchronisation redraws these options without
 * the whole form.
 */
const CloudCaOptions = observer(() => {
  const { registerVelunaStore, addNewSignatureStore: form } = useStore()
  const navigation = useNavigation()
  const register = async () => {
    // The packages are fetched first, and a falsy answer keeps the user here. The focus is asked
    // after the wait, so someone who has left meanwhile isn't pulled to another screen.
    if ((await registerVelunaStore.getListVelunaPackage()) && navigation.isFocused())
      navigation.navigate('registerVeluna')
  }
  return (
    <>
      <DropdownButton
        placeholder={translate('addSignature.signUpForAVelunaAccount2')}
        options={REGISTRATIONS.map((tx) => ({ label: translate(tx), value: tx }))}
        onSelect={register}
        disabled={form.isSynchronized}
        testID="register-veluna"
      />
      <CommonCheckBox
        label={translate('detailSigningMethod.autoSync')}
        isChecked={form.isAutoSync}
        onPress={() => form.setAutoSync(!form.isAutoSync)}
      />
    </>
  )
})

const warning = { ...texts.body, color: AppColors.color_D11313 }
