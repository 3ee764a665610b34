import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { StyleSheet, type TextInput, TouchableOpacity } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { HitArea } from '@/components/basics/HitArea'
import { Text } from '@/components/basics/Text'
import { Dialog, DialogBody, DialogFooter } from '@/components/dialogs/Dialog'
import { DialogHeader } from '@/components/dialogs/DialogHeader'
import { useSubmission } from '@/components/dialogs/useSubmission'
import { CodeBoxes } from '@/components/forms/CodeBoxes'
import { useSecondsSince } from '@/components/layout/useSecondsSince'
import { texts } from '@/components/styles/texts'
import { getCloudCAProviderDisplayName } from '@/core/api/cloudCaProvider'
import { AppColors } from '@/core/constants'
import { useEdition, useStores } from '@/core/edition'
import { verticalScale } from '@/core/scaling'

const LENGTH = 6

/** Asks for the code that a remote-signing service has sent. It is there while its owner draws it. */
export const ModalVerifyVelunaOtp = observer(() => {
  const { text } = useEdition()
  const { viewFile } = useStores()
  const [code, setCode] = useState('')
  const [error, setError] = useState('')
  const [sentAt, setSentAt] = useState(Date.now)
  const field = useRef<TextInput>(null)
  const { submit, overlays } = useSubmission()
  const untilResend = Math.max(0, viewFile.resendAfter - useSecondsSince(sentAt))
  const provider = getCloudCAProviderDisplayName({ alias: viewFile.cloudCaProviderAlias })
  const focus = () => setTimeout(() => field.current?.focus(), 300)

  const type = (digits: string) => {
    setCode(digits)
    setError('')
  }
  const confirm = () =>
    submit(async () => {
      setError((await viewFile.verifyOtpVeluna(code)) ?? '')
      setCode('')
      focus()
    })
  const resend = () =>
    submit(async () => {
      await viewFile.sendOtpVeluna(true)
      type('')
      setSentAt(Date.now())
      focus()
    })

  return (
    <Dialog isVisible onModalShow={focus} testID="remote-signing-code">
      <DialogHeader title={text('cloudCA.titlePopup', { provider })} onClose={viewFile.clearOTPInterval} />
      <DialogBody style={styles.body}>
        <Text style={styles.message}>
          {text('cloudCA.sentOtpMessage')}
          <Text text={`${viewFile.phoneNumberVeluna}, `} style={texts.strong} />
          {text('cloudCA.pleaseEnterCode')}
        </Text>
        <CodeBoxes
          value={code}
          length={LENGTH}
          onChange={type}
          onDone={confirm}
          label={text('cloudCA.handleInputOTP')}
          error={error}
          inputRef={field}
        />
        <TouchableOpacity
          onPress={resend}
          disabled={untilResend > 0}
          accessibilityRole="button"
          style={styles.resend}
          testID="resend"
        >
          <HitArea />
          <Text
            text={
              untilResend > 0
                ? `${text('cloudCA.resend')} (${text('cloudCA.resendCountdownPrefix')}${untilResend}s)`
                : text('cloudCA.resend')
            }
            style={untilResend > 0 ? texts.empty : styles.link}
          />
        </TouchableOpacity>
        <Text text={text('cloudCA.noteOtp', { provider })} style={styles.note} />
      </DialogBody>
      <DialogFooter>
        <OutlinedButton label={text('common.cancel2')} onPressed={viewFile.clearOTPInterval} />
        <FilledButton
          label={text('common.confirm')}
          isEnabled={code.length === LENGTH}
          onPressed={confirm}
          testID="confirm-code"
        />
      </DialogFooter>
      {overlays}
    </Dialog>
  )
})

const styles = StyleSheet.create({
  body: { marginTop: verticalScale(12) },
  message: { ...texts.message, marginBottom: verticalScale(16), textAlign: 'center' },
  resend: { alignSelf: 'center', marginTop: verticalScale(12) },
  link: { ...texts.heading, color: AppColors.textRed },
  note: { ...texts.detail, marginTop: verticalScale(16), textAlign: 'center' },
})
