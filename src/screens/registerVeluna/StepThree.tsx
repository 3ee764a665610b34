/*
 * Shows the registration data and the contract, then takes the one-time password that signs it.
 * What the button does follows from the order's status: it signs, goes on waiting, or moves to the
 * last step. The password lives in StepThree and is passed to VelunaOtp, so the same value enables
 * the button and goes to acceptSign. Once the order counts as signed the password section
 * disappears.
 */
import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { HitArea } from '@/components/basics/HitArea'
import { Text } from '@/components/basics/Text'
import { FileRow } from '@/components/documents/FileRow'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { InfoRow } from '@/components/layout/InfoRow'
import { useSecondsSince } from '@/components/layout/useSecondsSince'
import { texts } from '@/components/styles/texts'
import { AppColors, VELUNA_ORDER_STATUS } from '@/core/constants'
import { formatDate } from '@/core/dates'
import { translate } from '@/core/i18n'
import { horizontalScale } from '@/core/scaling'
import { useStore } from '@/core/storeContext'
import { Section, StepPage } from '@/screens/registerVeluna/StepPage'

const { SIGN, WAIT_HAND_OVER, HAND_OVER, DONE } = VELUNA_ORDER_STATUS
/**
 * The statuses in which the contract is already signed. Typed as plain strings, so that includes
 * accepts a status outside this list.
 */
const SIGNED: string[] = [SIGN, WAIT_HAND_OVER, HAND_OVER, DONE]

/** The contract about the service, signed with a one-time password. */
export const StepThree = observer(() => {
  const { registerVelunaStore: store } = useStore()
  const navigation = useNavigation()
  const [otp, setOtp] = useState('')
  const isSigned = SIGNED.includes(store.statusProccess)

  // Without a file nothing opens. DetailTestRecord expects the content as base64, so contentsByte
  // is renamed on the way.
  const openContract = async () => {
    const file = await store.getProfileSme()
    if (!file) return
    const { fileName, contentsByte: base64 } = file
    navigation.navigate('DetailTestRecord', { data: { fileName, base64, type: 'PDF' } })
  }
  // SIGN has to be tested first, because it is in SIGNED too and would otherwise jump straight to
  // position 3. The later statuses do go there. In any other status the password is sent, and it
  // can't be blank then because the button is disabled without one.
  const confirm = () => {
    if (store.statusProccess === SIGN) return store.startInterval('')
    return isSigned ? store.setCurrentPosition(3) : store.acceptSign(otp)
  }

  return (
    <StepPage buttonText={translate('common.confirm')} isEnabled={isSigned || !!otp} onNext={confirm}>
      <RegistrationInformation />
      <Section tx="listCustomerMenu.serviceProvisionContract">
        <FileRow
          file={{ fileName: `${translate('listCustomerMenu.serviceProvisionContract')}.pdf` }}
          onPress={openContract}
        />
      </Section>
      {!isSigned && <VelunaOtp otp={otp} onChangeText={setOtp} onResend={store.resendOtp} />}
    </StepPage>
  )
})

const RegistrationInformation = observer(() => {
  // Each key in rows serves as the end of a translation key and as the React key, so allName is
  // labelled by listCustomerMenu.allName. Renaming one changes its label, and their order is the
  // order on screen. Before a holder is saved the optional chaining yields undefined, also for the
  // address. A saved holder must have a contactAddress.
  const { informationSaveCustomer: holder, orderId } = useStore().registerVelunaStore
  const rows = {
    allName: holder?.name,
    dateOfBirth: formatDate(holder?.birthday),
    sex: holder?.sex,
    numberPaper: holder?.certificateNo,
    dateRange: formatDate(holder?.issuedDate),
    address: holder?.contactAddress.fullAddress,
    productId: orderId,
  }
  return (
    <Section tx="listCustomerMenu.registerInformation">
      <View>
        {Object.entries(rows).map(([key, value]) => (
          <InfoRow key={key} label={translate(`listCustomerMenu.${key}`)} value={value} />
        ))}
      </View>
    </Section>
  )
})

/**
 * Seconds to wait between two resends.
 */
const PAUSE = 60

/**
 * onResend is given as a bare store method, so it must not depend on being called on the store.
 */
type OtpProps = { otp: string; onChangeText: (otp: string) => void; onResend: () => unknown }

const VelunaOtp = ({ otp, onChangeText, onResend }: OtpProps) => {
  const [sentAt, setSentAt] = useState(0)
  // 15 seconds after a resend this is 45, and the button is disabled and reads "(45s)". At 0 it
  // can be pressed again. Later the value falls below zero, which is why the tests ask for more
  // than 0.
  const left = PAUSE - useSecondsSince(sentAt)
  // The pause starts with the press and doesn't wait for onResend, so a second press can't slip in
  // while the request runs.
  const resend = () => {
    setSentAt(Date.now())
    void onResend()
  }
  return (
    <Section tx="cloudCA.sendOtpSignature">
      <Text tx="cloudCA.velunaSendOtp" style={styles.explanation} />
      <PrimaryInput
        value={otp}
        onChangeText={onChangeText}
        placeholder={translate('cloudCA.handleInputOTP')}
        keyboardType="number-pad"
        autoComplete="one-time-code"
        suffixComponent={
          <TouchableOpacity
            onPress={resend}
            disabled={left > 0}
            style={styles.resend}
            accessibilityRole="button"
            testID="resend"
          >
            <HitArea />
            <Text
              text={`${translate('cloudCA.resend')}${left > 0 ? ` (${left}s)` : ''}`}
              style={[styles.resendText, left > 0 && styles.waiting]}
            />
          </TouchableOpacity>
        }
        testID="otp"
      />
    </Section>
  )
}

const styles = StyleSheet.create({
  explanation: { ...texts.message, textAlign: 'center' },
  resend: { marginLeft: horizontalScale(8) },
  resendText: { ...texts.heading, color: AppColors.textRed },
  waiting: { color: AppColors.textQuiet },
})
