import { useNavigation, useRoute } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native'
import { DropdownButton } from '@/components/basics/buttonKit'
import { CommonCheckBox } from '@/components/basics/CommonCheckBox'
import { RequiredMark } from '@/components/basics/RequiredMark'
import { Text } from '@/components/basics/Text'
import { PickedPicture } from '@/components/forms/PickedPicture'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { texts } from '@/components/styles/texts'
import { tellFailure } from '@/core/api/answers'
import { AppColors, RouterName, type RouteOf } from '@/core/constants'
import { PORTALS } from '@/core/config'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { capitalizeFirst } from '@/core/text'
import { openUrl } from '@/platform/links'
import { FormPage, useLeaving } from '@/screens/signingMethods/FormPage'
import { ModalConfirmOtp } from '@/screens/signingMethods/ModalConfirmOtp'
import { PickedCertificateCard } from '@/screens/signingMethods/PickedCertificateCard'
import { SignManagerInput } from '@/screens/signingMethods/SignManagerInput'
import type { AddNewSignatureStore } from '@/stores/contract/signingMethods/AddNewSignatureStore'
import type { MethodKind } from '@/stores/contract/signingMethods/types'

const KIND_TX: Record<MethodKind, string> = {
  CloudCA: 'listSigningMethod.cloudCA',
  SimCA: 'listSigningMethod.simCA',
  OTP: 'listSigningMethod.otp',
  EasyCA: 'easyCA.signEasyCA',
}

/** Where the certificate of each kind is found. */
const LOOKUP_TX: Partial<Record<MethodKind, string>> = {
  CloudCA: 'addSignature.account',
  SimCA: 'addSignature.phoneNumber',
  EasyCA: 'easyCA.title',
}

type FieldProps = { form: AddNewSignatureStore }

/** Registers a means of signing, or renews the certificate of a registered one. */
export const AddNewSignature = observer(() => {
  const store = useStore()
  const { newMethod: form, stepOne } = useStores()
  const { goBack } = useNavigation()
  const { isListMethod = false, ...params } = useRoute<RouteOf<'AddNewSignature'>>().params ?? {}
  const { dataSynchronized: renewed, indexCertificate } = params
  const { isSynchronized, createSuccess, itemTypeCertificate: kind, itemCertificateRegistry: certificate } = form

  useEffect(() => void form.compAddNewSignature(renewed, indexCertificate), [form, renewed, indexCertificate])
  useEffect(() => {
    if (!createSuccess) return
    form.setCreateSuccess(false)
    goBack()
    // The list of methods loads itself anew.
    if (isListMethod) return
    stepOne
      .getInfomationSign(false, stepOne.fileId, true)
      .catch((error) => tellFailure(error, 'Signing methods after a new one'))
  }, [createSuccess, form, goBack, isListMethod, stepOne])
  const leave = useLeaving(form.isChangeData, goBack, form.clearDataChange)

  return (
    <FormPage
      title={capitalizeFirst(translate(`addSignature.${renewed ? 'synchronousSignature' : 'addSignature'}`))}
      confirmText={translate(renewed ? 'listSigningMethod.synchronized' : 'changePass.save')}
      isEnabled={!form.isDisableBtn}
      onConfirm={form.save}
      onLeave={leave}
    >
      <KindField form={form} isLocked={!!renewed || (!isListMethod && store.listContractStore.isDigitalContract)} />
      {kind === 'OTP' && <PhoneField form={form} />}
      {kind === 'CloudCA' && <ProviderField form={form} />}
      {certificate?.serialNumber ? (
        <PickedCertificateCard form={form} certificate={certificate} />
      ) : (
        <LookupButton kind={kind} />
      )}
      {kind === 'CloudCA' && <CloudCaOptions form={form} />}
      <SignManagerInput
        editor={form}
        label={translate(
          `detailSigningMethod.${isSynchronized ? 'signingMethodProposeManager' : 'signingMethodManager'}`,
        )}
      />
      <View style={styles.section}>
        <Text tx="addSignature.signature" style={texts.heading} />
        <PickedPicture source={form} picture={form.picture?.base64} onClear={() => form.setPicture()} />
      </View>
      <Terms form={form} />
      {form.isOutdated && <Text tx="addSignature.warningCTSExists" style={styles.warning} />}
      {form.isShowPopupConfirmOTP && <ModalConfirmOtp form={form} />}
    </FormPage>
  )
})

const KindField = observer(({ form, isLocked }: FieldProps & { isLocked: boolean }) => (
  <DropdownButton
    label={translate('addSignature.signing_type')}
    placeholder={translate('addSignature.signing_type')}
    asterisk
    options={form.listTypeCertificate.map((kind) => ({ label: translate(KIND_TX[kind]), value: kind }))}
    value={form.itemTypeCertificate}
    onSelect={form.setItemTypeCertificate}
    disabled={isLocked}
    testID="kind"
  />
))

const ProviderField = observer(({ form }: FieldProps) => {
  const { listCaProvider, itemProvider, isSynchronized } = form
  const providers = isSynchronized && itemProvider ? [itemProvider] : listCaProvider
  return (
    <DropdownButton
      label={translate('addSignature.supplier')}
      placeholder={translate(providers.length ? 'addSignature.supplier' : 'addSignature.pleaseSelect')}
      asterisk
      options={providers.map(({ name }) => ({ label: name, value: name }))}
      value={itemProvider?.name}
      onSelect={(name) => form.setItemProvider(providers.find((it) => it.name === name))}
      disabled={isSynchronized || !providers.length}
      testID="provider"
    />
  )
})

const PhoneField = observer(({ form }: FieldProps) => (
  <PrimaryInput
    label={translate('addSignature.phoneNumber')}
    placeholder={translate('addSignature.enterPhone')}
    asterisk
    autoFocus
    value={form.phoneNumberOTP}
    onChangeText={form.setPhoneNumberOTP}
    error={!!form.errorTextOtp}
    errorMessage={form.errorTextOtp}
    keyboardType="phone-pad"
    autoCorrect={false}
    prefixComponent={<Text text="+84" style={styles.prefix} />}
    testID="phone"
  />
))

const LookupButton = ({ kind }: { kind: MethodKind }) => {
  const navigation = useNavigation()
  const tx = LOOKUP_TX[kind]
  const open = () =>
    kind === 'EasyCA' ? navigation.navigate(RouterName.EASY_CA_INFORMATION) : navigation.navigate('ListItemCTS')
  return (
    !!tx && (
      <TouchableOpacity style={styles.lookup} onPress={open} accessibilityRole="button" testID="find-certificate">
        <Text style={styles.lookupText}>
          {translate(tx)}
          <RequiredMark />
        </Text>
        <Image source={Icons.CHEVRON_RIGHT} tintColor={AppColors.color_6B7280} style={perfectSize(20, 20)} />
      </TouchableOpacity>
    )
  )
}

const REGISTRATIONS = ['addSignature.registerVelunaParvela', 'addSignature.changeVelunaParvela']

const CloudCaOptions = observer(({ form }: FieldProps) => {
  const { registerVelunaStore } = useStore()
  const navigation = useNavigation()
  const register = async () => {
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

const Terms = observer(({ form }: FieldProps) => (
  <TouchableOpacity
    style={styles.terms}
    activeOpacity={1}
    onPress={() => form.setIsConfirm(!form.isConfirm)}
    accessible={false}
  >
    <CommonCheckBox isChecked={form.isConfirm} onPress={() => form.setIsConfirm(!form.isConfirm)} />
    <Text style={styles.termsText}>
      {`${translate('addSignature.confirmMess')} `}
      <Text
        tx="addSignature.rules"
        style={styles.link}
        onPress={() => void openUrl(`${PORTALS[0]}/registration-terms-information-sign`)}
        accessibilityRole="link"
      />
    </Text>
  </TouchableOpacity>
))

const styles = StyleSheet.create({
  section: { gap: verticalScale(8) },
  prefix: { ...texts.field, marginRight: horizontalScale(8), color: AppColors.textQuiet },
  lookup: {
    flexDirection: 'row',
    alignItems: 'center',
    height: verticalScale(48),
    paddingHorizontal: horizontalScale(12),
    borderWidth: 1,
    borderRadius: 12,
    borderColor: AppColors.color_D1D3D8,
    backgroundColor: AppColors.color_FFFFFF,
  },
  lookupText: { ...texts.heading, flex: 1 },
  terms: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(8) },
  termsText: { ...texts.body, flex: 1 },
  link: { color: AppColors.textBlue, textDecorationLine: 'underline' },
  warning: { ...texts.body, color: AppColors.color_D11313 },
})
