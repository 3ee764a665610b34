/*
 * Collects a serial number and a PIN, asks the service for matching certificates and lets the user
 * pick one. Both fields share a hook that holds the text and its blank error. The search checks
 * both, then fills the list; a tap on a row selects it, and confirming puts the choice in the
 * store for the new signing method and goes back. Nothing reaches that store before the
 * confirmation.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { FilledButton } from '@/components/basics/buttonKit'
import { CommonCheckBox } from '@/components/basics/CommonCheckBox'
import { MaterialIcons } from '@/components/basics/MaterialIcons'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { InfoRow } from '@/components/layout/InfoRow'
import { accepted, ask } from '@/core/api/answers'
import { AuthApis } from '@/core/api/endpoints'
import { AppColors } from '@/core/constants'
import { formatDate } from '@/core/dates'
import { busy } from '@/core/dialogs'
import { translate } from '@/core/i18n'
import { horizontalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { capitalizeFirst } from '@/core/text'
import { UsageBadge } from '@/screens/signingMethods/CertificateDetails'
import { FormPage } from '@/screens/signingMethods/FormPage'
import type { PickedCertificate } from '@/stores/signingMethods/types'

/** Finds the EasyCA certificate for a new signing method, by serial number and PIN. */
export const EasyCAInformation = () => {
  const { loginStore, addNewSignatureStore } = useStore()
  const { goBack } = useNavigation()
  const serial = useRequired('easyCA.serialRequired')
  const pin = useRequired('easyCA.pinRequired')
  const [isSavePin, setSavePin] = useState(false)
  const [certificates, setCertificates] = useState<PickedCertificate[]>([])
  const [selected, setSelected] = useState<PickedCertificate>()

  const find = async () => {
    // Both checks run before every() looks at the results, so two blank fields both show their
    // error. Joined with &&, the second would not be checked once the first failed.
    const areFilled = [serial.check(), pin.check()].every(Boolean)
    if (!areFilled) return
    // The earlier choice may not be in the new list, and left in place it could still be
    // confirmed.
    setSelected(undefined)
    const body = { serial: serial.text, pin: pin.text, enterpriseId: loginStore.enterpriseId }
    const reply = await busy(() => accepted(ask<PickedCertificate[]>(AuthApis.getListEasyCA, { body })))
    // Each certificate carries the PIN it was found with, so editing the field afterwards does not
    // change what is handed on. A falsy reply leaves the previous list standing, while a reply
    // without data empties it.
    if (reply) setCertificates((reply.data ?? []).map((it) => ({ ...it, pin: pin.text })))
  }
  // The name of the signing method's certificate is taken from issuedTo, and the save choice is
  // read now, so ticking the box after selecting still counts.
  const use = () => {
    if (!selected) return
    const certificateName = selected.issuedTo
    addNewSignatureStore.setItemCertificateRegistry({ ...selected, certificateName, isSavePin })
    goBack()
  }

  // The search button needs only some text in both fields, so spaces alone enable it; the check in
  // find is what stops them. The serial number is both key and mark of selection for the rows, so
  // it has to be unique within a list.
  return (
    <FormPage
      title={capitalizeFirst(translate('easyCA.title'))}
      confirmText={translate('addSignature.use')}
      isEnabled={!!selected}
      onConfirm={use}
      onLeave={goBack}
    >
      <PrimaryInput
        {...serial.field}
        onBlur={serial.trim}
        label={translate('easyCA.serial')}
        placeholder={translate('easyCA.enterSerial')}
        maxLength={32}
        autoCapitalize="none"
        testID="serial"
      />
      <PrimaryInput
        {...pin.field}
        onBlur={pin.check}
        label={translate('easyCA.pin')}
        placeholder={translate('easyCA.enterPin')}
        maxLength={10}
        isPassword
        testID="pin"
      />
      <CommonCheckBox
        label={translate('easyCA.savePin')}
        isChecked={isSavePin}
        onPress={() => setSavePin(!isSavePin)}
      />
      <View style={styles.find}>
        <FilledButton
          label={translate('easyCA.listCTS')}
          isEnabled={!!serial.text && !!pin.text}
          onPressed={find}
          testID="find-certificates"
        />
      </View>
      {certificates.map((it) => (
        <CertificateRow
          key={it.serialNumber}
          certificate={it}
          isSelected={it.serialNumber === selected?.serialNumber}
          onSelect={() => setSelected(it)}
        />
      ))}
    </FormPage>
  )
}

/** A text that must not be blank, with the word of that under its field. */
const useRequired = (errorTx: string) => {
  const [text, setText] = useState('')
  // Starts false, so an untouched form shows no errors even though its fields are empty.
  const [isBlank, setBlank] = useState(false)
  // The error follows each keystroke: it appears as soon as the field is cleared or holds only
  // spaces, and goes with the first real character.
  const change = (next: string) => {
    setText(next)
    setBlank(!next.trim())
  }
  // Judges the text without altering it, so spaces around a PIN are kept and sent as typed.
  const check = () => {
    setBlank(!text.trim())
    return !!text.trim()
  }
  return {
    text,
    check,
    // Goes through change so that the error is renewed too: " 5401 " becomes "5401", while a field
    // left with only spaces becomes empty and shows its error.
    trim: () => change(text.trim()),
    field: {
      value: text,
      onChangeText: change,
      error: isBlank,
      errorMessage: translate(errorTx),
      asterisk: true,
      autoCorrect: false,
    },
  }
}

type RowProps = { certificate: PickedCertificate; isSelected: boolean; onSelect: () => void }

/**
 * A certificate already in use is dimmed and cannot be pressed, so it is never selected from here.
 * The row is announced as a radio button, since choosing one replaces the other.
 */
const CertificateRow = ({ certificate: it, isSelected, onSelect }: RowProps) => (
  <TouchableOpacity
    style={[styles.row, it.isUsed && styles.used]}
    onPress={onSelect}
    disabled={it.isUsed}
    accessibilityRole="radio"
    accessibilityLabel={it.issuedTo}
    aria-checked={isSelected}
  >
    <MaterialIcons
      name={isSelected ? 'check-circle' : 'radio-button-unchecked'}
      size={horizontalScale(22)}
      color={isSelected ? AppColors.primaryColor : AppColors.color_6B7280}
    />
    <View style={styles.details}>
      <InfoRow label={translate('easyCA.certificateName')} value={it.issuedTo} />
      <InfoRow label={translate('easyCA.serialNumber')} value={it.serialNumber} />
      <InfoRow label={translate('easyCA.taxCode')} value={it.taxCode} />
      <InfoRow label={translate('easyCA.validFrom')} value={formatDate(it.activeDate)} />
      <InfoRow label={translate('easyCA.validTo')} value={formatDate(it.expireDate)} />
      <UsageBadge isUsed={it.isUsed} usedTx="easyCA.registered" freeTx="easyCA.notRegistered" />
    </View>
  </TouchableOpacity>
)

/**
 * The zero minWidth lets the details shrink beside the icon, so long values do not push the row
 * wider than the screen.
 */
const styles = StyleSheet.create({
  find: { flexDirection: 'row' },
  row: {
    flexDirection: 'row',
    gap: horizontalScale(12),
    padding: horizontalScale(12),
    borderRadius: 12,
    backgroundColor: AppColors.color_FFFFFF,
  },
  used: { opacity: 0.5 },
  details: { flex: 1, minWidth: 0 },
})
