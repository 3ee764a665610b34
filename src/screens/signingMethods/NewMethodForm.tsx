/*
 * Lays out the form for a new signing method, with fields that depend on the kind chosen. The
 * values live in the newMethod store, which the fields write to directly, and FormPage's confirm
 * button calls its save. Saving reports back through the createSuccess flag: an effect here lowers
 * it, closes the form and, on the way to a signature, has stepOne fetch its signing information
 * again. When the store asks for a one-time password, the dialog for it is shown on top.
 */
import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect, type ReactNode } from 'react'
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native'
import { DropdownButton } from '@/components/basics/buttonKit'
import { RequiredMark } from '@/components/basics/RequiredMark'
import { Text } from '@/components/basics/Text'
import { PickedPicture } from '@/components/forms/PickedPicture'
import { texts } from '@/components/styles/texts'
import { tellFailure } from '@/core/api/answers'
import { AppColors, RouterName } from '@/core/constants'
import { useStores } from '@/core/edition'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, perfectSize, verticalScale } from '@/core/scaling'
import { FormPage, useLeaving } from '@/screens/signingMethods/FormPage'
import { ModalConfirmOtp } from '@/screens/signingMethods/ModalConfirmOtp'
import { PhoneField } from '@/screens/signingMethods/PhoneField'
import { PickedCertificateCard } from '@/screens/signingMethods/PickedCertificateCard'
import { SignManagerInput } from '@/screens/signingMethods/SignManagerInput'
import { Terms } from '@/screens/signingMethods/Terms'
import { useClosing } from '@/screens/signingMethods/useClosing'
import type { AddNewSignatureStore } from '@/stores/signingMethods/AddNewSignatureStore'
import type { MethodKind } from '@/stores/signingMethods/types'

/**
 * A Record over MethodKind, so a new kind won't compile until it has a label here.
 */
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

type Props = {
  title: string
  confirmText: string
  /** Opened by the list of methods, not on the way to a signature. */
  isListMethod: boolean
  /**
   * Keeps the kind from being changed in the dropdown; left out, the user may choose.
   */
  isKindLocked?: boolean
  /** Without it nobody is named who manages the method. */
  managersLabel?: string
  /** What else there is to choose for the certificate. */
  options?: ReactNode
  /** What the user has to know before they confirm. */
  warning?: ReactNode
}

/** The form of a new signing method. */
export const NewMethodForm = observer(({ isListMethod, isKindLocked = false, managersLabel, ...props }: Props) => {
  // The store outlives this component, so the flag and the values in it are still there after the
  // form closes unless something resets them.
  const { newMethod: form, stepOne } = useStores()
  const { goBack, navigate } = useNavigation()
  const close = useClosing()
  const { createSuccess, itemTypeCertificate: kind, itemCertificateRegistry: certificate } = form

  // Reacts to the flag rather than to the end of save, so it also covers a method that is finished
  // from the password dialog.
  useEffect(() => {
    if (!createSuccess) return
    // Lowered before closing, because the flag stays in the store and would close the next form as
    // soon as it opened. Lowering it runs the effect once more, which then stops at the check
    // above.
    form.setCreateSuccess(false)
    close()
    // The list of methods loads itself anew.
    if (isListMethod) return
    // Reached only when the form was opened on the way to a signature. The form is closing by
    // then, so a failure is told through tellFailure instead of being shown in the form.
    stepOne
      .getInfomationSign(false, stepOne.fileId, true)
      .catch((error) => tellFailure(error, 'Signing methods after a new one'))
  }, [createSuccess, form, close, isListMethod, stepOne])
  // Gets the store's change flag, the way back and the function that clears the changes, and gives
  // FormPage what to do when the user leaves without saving.
  const leave = useLeaving(form.isChangeData, goBack, form.clearDataChange)

  // EasyCA has a screen of its own, while the other kinds share the list of certificates. The
  // lookup button and the picked card both use this, so choosing again takes the same way as
  // choosing first.
  const find = () => (kind === 'EasyCA' ? navigate(RouterName.EASY_CA_INFORMATION) : navigate('ListItemCTS'))

  return (
    <FormPage
      title={props.title}
      confirmText={props.confirmText}
      isEnabled={!form.isDisableBtn}
      onConfirm={form.save}
      onLeave={leave}
    >
      <KindField form={form} isLocked={isKindLocked} />
      {kind === 'OTP' && (
        <PhoneField
          autoFocus
          value={form.phoneNumberOTP}
          onChangeText={form.setPhoneNumberOTP}
          errorMessage={form.errorTextOtp}
        />
      )}
      {kind === 'CloudCA' && <ProviderField form={form} />}
      {certificate?.serialNumber ? (
        <PickedCertificateCard form={form} certificate={certificate} onChange={find} />
      ) : (
        <LookupButton kind={kind} onPress={find} />
      )}
      {props.options}
      {!!managersLabel && <SignManagerInput editor={form} label={managersLabel} />}
      <View style={styles.section}>
        <Text tx="addSignature.signature" style={texts.heading} />
        <PickedPicture source={form} picture={form.picture?.base64} onClear={() => form.setPicture()} />
      </View>
      <Terms isAccepted={form.isConfirm} onChange={form.setIsConfirm} />
      {props.warning}
      {form.isShowPopupConfirmOTP && <ModalConfirmOtp form={form} />}
    </FormPage>
  )
})

type FieldProps = { form: AddNewSignatureStore }

/**
 * The options come from the store's own list, not from KIND_TX, so a kind that the store leaves
 * out isn't offered even though it has a label.
 */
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

/**
 * The dropdown deals in names, so the chosen one is looked up again among the providers before the
 * store gets it. The first match wins, which means that providers need different names.
 */
const ProviderField = observer(({ form }: FieldProps) => {
  const { listCaProvider, itemProvider, isSynchronized } = form
  // A synchronised method keeps its provider: the list shrinks to that single entry and the
  // dropdown is disabled. With provider A set and isSynchronized true the options are just A;
  // otherwise they are the whole listCaProvider, and an empty list changes the placeholder.
  const providers = isSynchronized && itemProvider ? [itemProvider] : listCaProvider
  return (
    <DropdownButton
      label={translate('addSignature.supplier')}
      placeholder={translate(providers.length ? 'addSignature.supplier' : 'addSignature.pleaseSelect')}
      asterisk
      options={providers.map(({ name }) => ({ label: name, value: name }))}
      value={itemProvider?.name}
      onSelect={(name) => form.setItemProvider(providers.find((it) => it.name === name))}
      disabled={isSynchronized}
      testID="provider"
    />
  )
})

/**
 * Draws nothing for a kind without an entry in LOOKUP_TX. OTP has none, as it is set up with a
 * phone number instead of a certificate, so the form can place this button without checking the
 * kind.
 */
const LookupButton = ({ kind, onPress }: { kind: MethodKind; onPress: () => void }) => {
  const tx = LOOKUP_TX[kind]
  return (
    !!tx && (
      <TouchableOpacity style={styles.lookup} onPress={onPress} accessibilityRole="button" testID="find-certificate">
        <Text style={styles.lookupText}>
          {translate(tx)}
          <RequiredMark />
        </Text>
        <Image source={Icons.CHEVRON_RIGHT} tintColor={AppColors.color_6B7280} style={perfectSize(20, 20)} />
      </TouchableOpacity>
    )
  )
}

const styles = StyleSheet.create({
  section: { gap: verticalScale(8) },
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
})
