import { useState } from 'react'
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native'
import { FilledButton } from '@/components/basics/buttonKit'
import { Text } from '@/components/basics/Text'
import { Dialog } from '@/components/dialogs/Dialog'
import { useSecondsSince } from '@/components/layout/useSecondsSince'
import { AppColors, FontText } from '@/core/constants'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, responsiveFontSize, verticalScale } from '@/core/scaling'
import { ModalHeading } from '@/screens/signIn/ModalHeading'
import type { CloudCertificate } from '@/stores/signIn/types'

type Props = {
  isShow: boolean
  certificateForLogin?: CloudCertificate
  /** Seconds that the user has for the approval. */
  timeWaitSign: number
  messageError: string
  /** The request or its result was refused: the user can send another one at once. */
  signError: boolean
  confirmCallBack: () => void
  onEditCTS: () => void
  onClose: () => void
}

const SERVICE = 'Veluna'

/** Shows the last three characters. */
const mask = (account = '') => account.slice(0, -3).replace(/./g, '*') + account.slice(-3)

const clock = (seconds: number) =>
  [Math.floor(seconds / 60), seconds % 60].map((part) => String(part).padStart(2, '0')).join(':')

/** The user approves the sign-in with a certificate, in the app of the remote-signing service. */
export const ModalTwoStepAuthentication = (props: Props) => {
  const { isShow, certificateForLogin, timeWaitSign, messageError, signError } = props
  const [sentAt, setSentAt] = useState(0)
  const secondsLeft = Math.max(0, Math.ceil(timeWaitSign) - useSecondsSince(sentAt))
  const isWaiting = secondsLeft > 0 && !signError
  const send = () => {
    setSentAt(Date.now())
    props.confirmCallBack()
  }
  return (
    <Dialog isVisible={isShow} backdropOpacity={0.6} testID="two-step">
      <ModalHeading
        title="twoStepAuth.title"
        message="twoStepAuth.message"
        onClose={isWaiting ? undefined : props.onClose}
      />
      <View style={styles.certificate}>
        <Text style={styles.text}>
          {translate('twoStepAuth.messageNoteVeluna')}
          <Text text={SERVICE} style={styles.service} />
        </Text>
        <TouchableOpacity
          style={styles.account}
          onPress={props.onEditCTS}
          disabled={isWaiting}
          accessibilityRole="button"
          testID="change-certificate"
        >
          <View style={styles.accountWords}>
            <Text style={styles.accountLabel}>
              {translate('twoStepAuth.infoVeluna')}
              <Text text="*" style={styles.red} />
            </Text>
            <Text text={mask(certificateForLogin?.cloudCaUserId)} style={styles.accountName} />
          </View>
          <Image
            source={Icons.PEN}
            tintColor={isWaiting ? AppColors.color_BBBEC5 : AppColors.primaryColor}
            style={styles.pen}
          />
        </TouchableOpacity>
      </View>
      <View style={styles.buttons}>
        <FilledButton
          label={translate('common.sendRequest')}
          onPressed={send}
          isEnabled={!isWaiting}
          testID="send-request"
        />
      </View>
      <Text style={styles.guide}>
        {translate('twoStepAuth.openVelunaToVerify')}
        <Text text={SERVICE} style={styles.service} />
        {`${translate('twoStepAuth.verify')}.`}
      </Text>
      {isWaiting && (
        <View style={styles.remaining}>
          <Text style={styles.text}>
            {`${translate('twoStepAuth.remain')} `}
            <Text text={`${clock(secondsLeft)}s`} style={styles.service} testID="remaining" />
          </Text>
        </View>
      )}
      {!!messageError && <Text text={messageError} style={styles.error} accessibilityRole="alert" />}
    </Dialog>
  )
}

const styles = StyleSheet.create({
  certificate: {
    marginBottom: verticalScale(16),
    paddingVertical: verticalScale(16),
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: AppColors.color_EAECF0,
    gap: verticalScale(12),
  },
  text: {
    fontSize: responsiveFontSize(13),
    lineHeight: verticalScale(19),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.text,
  },
  service: { fontFamily: FontText.ROBOTO_BOLD, color: AppColors.textRed },
  red: { color: AppColors.textRed },
  account: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: horizontalScale(12),
    borderRadius: 10,
    backgroundColor: AppColors.color_F9FAFB,
  },
  accountWords: { flex: 1, gap: verticalScale(2) },
  accountLabel: {
    fontSize: responsiveFontSize(12),
    lineHeight: verticalScale(17),
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.textQuiet,
  },
  accountName: {
    fontSize: responsiveFontSize(15),
    lineHeight: verticalScale(21),
    fontFamily: FontText.ROBOTO_MEDIUM,
    color: AppColors.text,
  },
  pen: { width: 20, height: 20 },
  buttons: { flexDirection: 'row' },
  guide: {
    marginTop: verticalScale(12),
    textAlign: 'center',
    fontSize: responsiveFontSize(12),
    lineHeight: verticalScale(18),
    fontFamily: FontText.ROBOTO_REGULAR_ITALIC,
    color: AppColors.textSoft,
  },
  remaining: {
    alignSelf: 'center',
    marginTop: verticalScale(12),
    paddingVertical: verticalScale(8),
    paddingHorizontal: horizontalScale(16),
    borderWidth: 1,
    borderRadius: 8,
    borderColor: AppColors.color_FCCCD6,
    backgroundColor: AppColors.color_FFF7F9,
  },
  error: {
    marginTop: verticalScale(12),
    textAlign: 'center',
    fontSize: responsiveFontSize(13),
    lineHeight: verticalScale(19),
    fontFamily: FontText.ROBOTO_REGULAR_ITALIC,
    color: AppColors.textRed,
  },
})
