/*
 * Takes the one-time code and signs the contract with it. On opening, stepFour is prepared with
 * the contract's id, and on leaving, it is told to cancel; in between, the store holds the typed
 * code, its error, the loading state and the result. Signing first captures the system's signature
 * from a hidden copy drawn on this screen and then lets stepFour send the signature. Closing the
 * result dialog clears both stores and goes back.
 */
import { useNavigation } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { LoadingView } from '@/components/dialogs/Loading'
import { PrimaryInput } from '@/components/forms/PrimaryInput'
import { CommonAppbar } from '@/components/layout/CommonAppbar'
import { texts } from '@/components/styles/texts'
import { AppColors } from '@/core/constants'
import { busy } from '@/core/dialogs'
import { useEdition, useStores } from '@/core/edition'
import { horizontalScale, verticalScale } from '@/core/scaling'
import { ModalContractResult } from '@/screens/signing/ModalContractResult'
import { useOnePress } from '@/screens/signing/useOnePress'
import { useSystemSignature } from '@/screens/signing/useSystemSignature'

/**
 * Most characters the code field takes; the real length of a code is not checked here.
 */
const LONGEST_INPUT = 20

/** Signs with a code that has been sent to the signer's phone. */
export const StepFour = observer(() => {
  const { text } = useEdition()
  const { detail, stepOne, stepFour, viewFile } = useStores()
  const navigation = useNavigation()
  // The hook's capture works together with its hiddenCopy, which has to stay in the tree below for
  // as long as the user can sign.
  const signature = useSystemSignature()

  // Preparing and cancelling are a pair: the cleanup runs when the screen is removed, whether by
  // the back button, a gesture or the end of signing. The effect depends on the stores and not on
  // the id, so another contract placed in the same detail store while this screen is open doesn't
  // start it again.
  useEffect(() => {
    void stepFour.comp(detail.contractInfo.id)
    return () => void stepFour.onCancelOTP()
  }, [stepFour, detail])

  // Shared by the button and the keyboard's done key. Without a code the capture is skipped, as no
  // picture is needed yet, but handleSignature is still called and has to deal with the empty
  // code. isHere is asked after the capture because the user may have left while it ran, and then
  // nothing must be signed.
  const sign = useOnePress(async (isHere) => {
    Keyboard.dismiss()
    if (stepFour.otpCode) await busy(signature.capture)
    if (isHere()) await stepFour.handleSignature()
  }, 'Signature by one-time password')
  // Not awaited: the press returns at once, and what comes of it shows through the observed fields
  // of stepFour, such as isCodeSent and errorOTP.
  const resend = () => {
    Keyboard.dismiss()
    void stepFour.getOtpCodeResend()
  }

  // Number lets the setting be a number or a numeric text: "1" and 1 both match. An unset value
  // becomes NaN, or 0 for null, and matches neither, so the title is then that of step four
  // instead of step five.
  const isAfterCheck = [1, 2].includes(Number(stepOne.ekycSupportConfig))
  return (
    <View style={styles.screen}>
      <CommonAppbar title={text('stepFour.contract')} />
      {signature.hiddenCopy}
      <ScrollView keyboardShouldPersistTaps="handled" keyboardDismissMode="on-drag" contentContainerStyle={styles.page}>
        <View style={styles.card}>
          <Text tx={isAfterCheck ? 'stepFour.stepFive' : 'stepFour.stepFour'} style={texts.title} />
          {stepFour.isCodeSent && (
            <>
              <Text style={texts.message} testID="code-sent">
                {`${text('stepFour.contentOTP')} `}
                <Text text={stepOne.dataSign.phoneNumber} style={texts.strong} />
                {` ${text('stepFour.contentOTP2')}`}
              </Text>
              <Text style={texts.message}>
                {`${text('stepFour.contentOTP3')} `}
                <Text text={text('stepFour.contentOTP4')} style={texts.strong} />.
              </Text>
            </>
          )}
          <PrimaryInput
            value={stepFour.otpCode}
            onChangeText={stepFour.onChangeTextOTP}
            error={stepFour.errorOTP}
            placeholder={text('stepFour.enterOTP')}
            accessibilityLabel={text('stepFour.enterOTP')}
            keyboardType="phone-pad"
            autoComplete="one-time-code"
            returnKeyType="done"
            maxLength={LONGEST_INPUT}
            autoFocus
            onSubmitEditing={sign}
            testID="otp"
          />
          <View style={styles.buttons}>
            <OutlinedButton label={text('stepFour.back')} onPressed={navigation.goBack} testID="stepFour.back" />
            <OutlinedButton label={text('stepFour.reSendOTP')} onPressed={resend} testID="stepFour.reSendOTP" />
            <FilledButton label={text('stepFour.sign')} onPressed={sign} testID="stepFour.sign" />
          </View>
        </View>
      </ScrollView>
      {stepFour.isLoadingSign && <LoadingView />}
      <ModalContractResult
        isVisible={stepFour.showModalSign}
        onClose={() => {
          // The dialog's visibility hangs on stepFour.showModalSign, while its result is closed in
          // viewFile, so both are reset. Going back comes last, since removing the screen runs the
          // cleanup of the effect above.
          viewFile.closeResult()
          stepFour.setShowModalSign(false)
          navigation.goBack()
        }}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.BACKGROUND },
  page: { padding: horizontalScale(16) },
  card: {
    gap: verticalScale(12),
    padding: horizontalScale(16),
    borderRadius: horizontalScale(12),
    backgroundColor: AppColors.color_FFFFFF,
  },
  buttons: { flexDirection: 'row', gap: horizontalScale(8), marginTop: verticalScale(8) },
})
