/*
 * Draws the notices that send the user to the store. `LeaveForStoreDialog` is the frame with
 * picture, texts and one or two buttons. `ModalNotificationUpdate` fills it for a release: it puts
 * the version into the message, turns a mandatory update into a missing `later`, and otherwise
 * adds the check box. Neither keeps state; the owner holds visibility and tick and hears of taps
 * through the callbacks.
 */
import type { ReactNode } from 'react'
import { Image, Keyboard, StyleSheet } from 'react-native'
import { FilledButton, OutlinedButton } from '@/components/basics/buttonKit'
import { CommonCheckBox, Text } from '@/components/basics/componentKit'
import { Dialog, DialogFooter } from '@/components/dialogs/Dialog'
import { texts } from '@/components/styles/texts'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { perfectSize, verticalScale } from '@/core/scaling'

type NoticeProps = {
  isVisible: boolean
  title: string
  message: string
  textBtnAgree: string
  /**
   * The notice does not close itself on this; it stays for as long as the owner keeps `isVisible`
   * true.
   */
  onPressAgree: () => void
  /** Without it the notice has one button and cannot be left. */
  later?: { text: string; onPress: () => void }
  children?: ReactNode
}

/** A notice that asks the user to leave for the store. */
export const LeaveForStoreDialog = ({ isVisible, title, message, later, children, ...agree }: NoticeProps) => (
  <Dialog
    isVisible={isVisible}
    backdropOpacity={0.5}
    onBackdropPress={later?.onPress}
    onBackButtonPress={later?.onPress}
    onModalShow={() => Keyboard.dismiss()}
    testID="store-notice"
  >
    <Image source={Icons.NOTIFICATION_ALERT} style={styles.picture} />
    <Text text={title} style={styles.title} accessibilityRole="header" />
    <Text text={message} style={styles.message} />
    {children}
    <DialogFooter style={styles.footer}>
      {later && <OutlinedButton label={later.text} onPressed={later.onPress} />}
      <FilledButton label={agree.textBtnAgree} onPressed={agree.onPressAgree} />
    </DialogFooter>
  </Dialog>
)

type UpdateProps = {
  isVisible: boolean
  title: string
  releaseVersion: string
  /** The update is mandatory: one button, no check box. */
  isOnlyButton: boolean
  textBtnAgree: string
  textBtnCancel: string
  onPressAgree: () => void
  /**
   * Becomes `later.onPress`, so the cancel button, the backdrop and the back button all lead here.
   * With `isOnlyButton` none of them does.
   */
  onPressCancel: () => void
  isSelected: boolean
  /**
   * Gets the new value: a tap while `isSelected` is false passes true.
   */
  setSelection: (selected: boolean) => void
}

/**
 * `message` and `later` are built here, while the rest passes through. The version is joined to
 * the translated pieces without spaces, so any space round it has to be in the translations.
 */
export const ModalNotificationUpdate = ({
  releaseVersion,
  isOnlyButton,
  isSelected,
  setSelection,
  ...rest
}: UpdateProps) => (
  <LeaveForStoreDialog
    {...rest}
    message={`${translate('modalUpdateApp.mandUpgrade')}${releaseVersion}${translate('modalUpdateApp.mandUpgrade1')}`}
    later={isOnlyButton ? undefined : { text: rest.textBtnCancel, onPress: rest.onPressCancel }}
  >
    {!isOnlyButton && (
      <CommonCheckBox
        label={`${translate('modalUpdateApp.checkUpdate')}${releaseVersion}${translate('modalUpdateApp.checkUpdate1')}`}
        isChecked={isSelected}
        onPress={() => setSelection(!isSelected)}
        containerStyle={styles.checkRow}
      />
    )}
  </LeaveForStoreDialog>
)

const styles = StyleSheet.create({
  picture: { ...perfectSize(64, 64), alignSelf: 'center' },
  title: { ...texts.title, marginTop: verticalScale(12), textAlign: 'center' },
  message: { ...texts.message, marginVertical: verticalScale(12), textAlign: 'center' },
  checkRow: { paddingVertical: verticalScale(8), marginBottom: verticalScale(8) },
  footer: { marginTop: verticalScale(4) },
})
