/*
 * Draws one signing method as a radio row: a title, facts that depend on its kind, and for an
 * EASY_CA method a PIN field with a box for saving it. A tap hands the whole method to stepOne,
 * unless it is already chosen or locked, and the choice comes back from the list as isChosen. The
 * PIN part stands outside the touchable area, so typing in it or ticking its box doesn't choose
 * the method.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { CommonCheckBox } from '@/components/basics/CommonCheckBox'
import { MaterialIcons } from '@/components/basics/MaterialIcons'
import { Text } from '@/components/basics/Text'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { InfoRow } from '@/components/layout/InfoRow'
import { texts } from '@/components/styles/texts'
import { AppColors, SIGNING_METHOD } from '@/core/constants'
import { formatDate } from '@/core/dates'
import { useEdition, useStores } from '@/core/edition'
import { horizontalScale, verticalScale } from '@/core/scaling'
import type { SigningMethodItem } from '@/stores/signing/types'

const { SIM_CA, OTP, CLOUD_CA, EASY_CA, EKYC } = SIGNING_METHOD

/**
 * Most characters that the PIN field accepts; a shorter PIN is not refused here.
 */
const LONGEST_PIN = 10

type Props = {
  method: SigningMethodItem
  /** Told by the list, so that a choice draws two rows anew and not all. */
  isChosen: boolean
  /**
   * Turns off the tap and greys the icon and the title. It comes from the group, so all rows of a
   * section share it.
   */
  isLocked: boolean
}

/** A means of signing; a tap chooses it. An EasyCA certificate asks for its PIN here. */
export const SigningMethodRow = observer(({ method, isChosen, isLocked }: Props) => {
  const { text } = useEdition()
  const { stepOne, signEkyc } = useStores()
  const { typeCertificate: kind, idDetail } = method
  // Builds the heading by kind. An EKYC method is named by the identity document alone, an OTP
  // method by its phone number, and any other by the subject it was issued to.
  const title = () => {
    if (kind === EKYC) return text(signEkyc.isPassport ? 'stepFour.signHC' : 'stepFour.signCmnd')
    const [label, value] =
      kind === OTP ? ['stepOne.mobileNumber+', method.phoneNumber] : ['stepOne.subjectName', method.issuedTo]
    // The label is trimmed so that exactly one space stands before the value, whether or not the
    // translation ends in one: "Subject: " and "Ann" give "Subject: Ann". A missing value becomes
    // an empty text instead of the word "undefined".
    return `${text(label).trim()} ${value ?? ''}`
  }
  return (
    <View style={[styles.row, isChosen && styles.chosen]}>
      <TouchableOpacity
        onPress={() => isChosen || stepOne.handleOnclickItem(method)}
        disabled={isLocked}
        activeOpacity={0.8}
        accessibilityRole="radio"
        aria-checked={isChosen}
        testID={`method-${idDetail}`}
      >
        <View style={styles.head}>
          <MaterialIcons
            name={isChosen ? 'check-circle' : 'radio-button-unchecked'}
            size={horizontalScale(20)}
            color={isLocked ? AppColors.color_text_disable : AppColors.primaryColor}
          />
          <Text text={title()} numberOfLines={2} style={[styles.title, isLocked && styles.locked]} />
        </View>
        <Facts method={method} />
      </TouchableOpacity>
      {kind === EASY_CA && <Pin method={method} isChosen={isChosen} />}
    </View>
  )
})

/**
 * Lists the details of a certificate. The serial number, tax code and expiry date are common to
 * all kinds drawn here; CLOUD_CA adds its account and whether a session is saved, SIM_CA adds the
 * phone number.
 */
const Facts = ({ method }: { method: SigningMethodItem }) => {
  const { text } = useEdition()
  const { typeCertificate: kind } = method
  // These two kinds have no certificate details to list, and their title already says what there
  // is. The return has to stay below useEdition, since hooks must run in the same order on every
  // draw.
  if (kind === OTP || kind === EKYC) return null
  return (
    <View style={styles.facts}>
      {kind === CLOUD_CA && <InfoRow label={text('addSignature.account')} value={method.cloudCaUserId} />}
      <InfoRow label={text('stepOne.serial')} value={method.serialNumber} />
      <InfoRow label={text('stepOne.taxcode')} value={method.taxCode} />
      {kind === SIM_CA && <InfoRow label={text('stepOne.mobileNumber')} value={method.phoneNumber} />}
      <InfoRow label={text('stepOne.expiredDate')} value={formatDate(method.expireDate)} />
      {kind === CLOUD_CA && (
        <InfoRow
          label={text('listSigningMethod.saveSessionSign')}
          value={text(method.hasTransSaved ? 'common.yes' : 'common.no')}
        />
      )}
    </View>
  )
}

/**
 * An observer of its own, as the row itself never reads pin or isSavePin: where those fields are
 * observable, a keystroke needs to redraw only this part.
 */
const Pin = observer(({ method, isChosen }: { method: SigningMethodItem; isChosen: boolean }) => {
  const { text } = useEdition()
  const { stepOne } = useStores()
  // The field holds no local state: what is typed goes to stepOne.updatePin under idDetail and
  // returns through method. Each call names only the field that changed, the PIN or the wish to
  // save it. An unset isSavePin counts as false, so the first tap on the box sends true. A missing
  // and an empty PIN are both an error, but it shows only on the chosen row, so the other
  // certificates don't ask for theirs.
  const { idDetail, pin, isSavePin = false } = method
  return (
    <View style={styles.pin}>
      <PrimaryInput
        label={text('stepOne.pin')}
        value={pin ?? ''}
        onChangeText={(typed) => stepOne.updatePin(idDetail, { pin: typed })}
        isPassword
        maxLength={LONGEST_PIN}
        autoCapitalize="none"
        autoComplete="off"
        error={isChosen && !pin}
        errorMessage={text('easyCA.pinRequired')}
        testID={`pin-${idDetail}`}
      />
      <CommonCheckBox
        label={text('stepOne.savePin')}
        isChecked={isSavePin}
        onPress={() => stepOne.updatePin(idDetail, { isSavePin: !isSavePin })}
      />
    </View>
  )
})

/**
 * The chosen style changes only the colour of the border and not its width, so a row keeps its
 * size when it is chosen.
 */
const styles = StyleSheet.create({
  row: {
    padding: horizontalScale(12),
    borderWidth: 1,
    borderRadius: horizontalScale(12),
    borderColor: AppColors.color_EAECF0,
  },
  chosen: { borderColor: AppColors.primaryColor },
  head: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(8) },
  title: { ...texts.heading, flex: 1 },
  locked: { color: AppColors.textQuiet },
  facts: { marginTop: verticalScale(6) },
  pin: { gap: verticalScale(10), marginTop: verticalScale(8) },
})
