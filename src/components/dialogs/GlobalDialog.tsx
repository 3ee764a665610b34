/*
 * Draws one dialog that code outside React can open. On mount it registers `show` and `hide` with
 * `DialogService`, and on unmount it takes them back. `show` stores the request and makes the
 * overlay visible; the button, the back key, a tap on the backdrop and the service's `hide` all
 * end in the same `close`. There is one slot: a later request takes the place of the earlier one,
 * callback included.
 */
import { useEffect, useRef, useState } from 'react'
import { Image, Pressable, StyleSheet, TouchableOpacity } from 'react-native'
import { Text } from '@/components/basics/Text'
import { texts } from '@/components/styles/texts'
import { AppColors, FontText } from '@/core/constants'
import { DialogService, DialogType, type DialogOptions } from '@/core/dialogs'
import { translate } from '@/core/i18n'
import { Icons } from '@/core/pictures'
import { horizontalScale, responsiveFontSize, screenWidth, verticalScale } from '@/core/scaling'
import { Overlay } from '@/platform/Overlay'

/**
 * A type that maps to undefined is drawn without a picture.
 */
const ICONS = {
  [DialogType.alert]: Icons.NOTIFICATION_ALERT,
  [DialogType.warning]: Icons.WARNING,
  [DialogType.none]: undefined,
}

/** Shows what `DialogService` is asked for. */
export const GlobalDialog = () => {
  // Kept after closing, until the next request replaces it; `visible` alone decides whether the
  // overlay is shown.
  const [options, setOptions] = useState<DialogOptions>()
  const [visible, setVisible] = useState(false)
  // A ref and not state, because the registered `hide` is the `close` of the first render. That
  // function would see only the first value of a state, but it reads the current value of a ref.
  const onClose = useRef<DialogOptions['onClose']>(undefined)

  const close = () => {
    setVisible(false)
    // Comes before the callback. If the callback asks for another dialog, a reset after it would
    // wipe the showing state of the new one.
    DialogService.resetShowingState()
    const callback = onClose.current
    // Emptied before the call, for two reasons: a second `close` finds nothing to run again, and a
    // callback that opens the next dialog through `show` keeps the `onClose` it has just stored
    // there.
    onClose.current = undefined
    callback?.()
  }

  useEffect(() => {
    const show = (wanted: DialogOptions) => {
      onClose.current = wanted.onClose
      setOptions(wanted)
      setVisible(true)
    }
    // Shaped like a React ref, with the two functions under `current`. Registering once is enough,
    // since they use only state setters, the ref and the service.
    DialogService.register({ current: { show, hide: close } })
    return () => DialogService.unregister()
  }, [])

  // Before the first request there are no options, and the empty object lets the hidden dialog
  // render with defaults. An empty `title` also falls back to the translated one, but an empty
  // `confirmText` is kept, because only null or undefined is replaced there.
  const { type = DialogType.alert, title, message, confirmText } = options ?? {}
  const icon = ICONS[type]
  // The card is a `Pressable` without a handler: it takes the touch, so a tap on the card does not
  // reach the backdrop and close the dialog.
  return (
    <>
      {/* A browser fetches a picture when it first draws it: too late for the news that the connection is lost. */}
      <Image source={Icons.NOTIFICATION_ALERT} style={styles.fetched} />
      <Overlay visible={visible} onBack={close} fade testID="global-dialog-modal">
        <Pressable style={styles.backdrop} onPress={close} accessible={false} tabIndex={-1}>
          <Pressable style={styles.card} testID="global-dialog-container" accessible={false} tabIndex={-1}>
            {icon && <Image source={icon} style={styles.icon} testID="global-dialog-icon" />}
            <Text
              text={title || translate(type === DialogType.warning ? 'alert.warning' : 'alert.alert')}
              style={styles.title}
              testID="global-dialog-title"
            />
            {typeof message === 'string' ? (
              <Text text={message} style={styles.message} testID="global-dialog-message" />
            ) : (
              message
            )}
            <TouchableOpacity
              style={styles.button}
              onPress={close}
              testID="global-dialog-close-button"
              accessibilityRole="button"
              accessibilityLabel="Close dialog"
            >
              <Text text={confirmText ?? translate('alert.close')} style={styles.label} />
            </TouchableOpacity>
          </Pressable>
        </Pressable>
      </Overlay>
    </>
  )
}

const styles = StyleSheet.create({
  fetched: { display: 'none' },
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  card: {
    width: screenWidth - 36,
    padding: horizontalScale(20),
    borderRadius: 16,
    alignItems: 'center',
    backgroundColor: AppColors.color_FFFFFF,
  },
  icon: { width: 64, height: 64, marginBottom: verticalScale(12) },
  title: { ...texts.title, textAlign: 'center' },
  message: { ...texts.message, marginTop: verticalScale(8), textAlign: 'center' },
  button: {
    alignSelf: 'stretch',
    height: 44,
    marginTop: verticalScale(20),
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppColors.primaryColor,
  },
  label: { fontSize: responsiveFontSize(14), fontFamily: FontText.ROBOTO_MEDIUM, color: AppColors.color_FFFFFF },
})
