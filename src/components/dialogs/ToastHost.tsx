/*
 * Draws the current toast, as a card at the top or, for `messageBottom`, as a plain strip at the
 * bottom. Each mounted host enters itself in the shared `hosts` array and only the last entry
 * draws, so one toast does not appear twice while a dialog is open. The array is observable: when
 * the last host goes, the one before it takes over. A swipe or the close button ends a card
 * through `hideToastNotify`.
 */
import { observable, runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { Image, PanResponder, Pressable, StyleSheet, View, type ImageSourcePropType } from 'react-native'
import { Text } from '@/components/basics/Text'
import { CloseButton } from '@/components/dialogs/DialogHeader'
import { AppColors, FontText } from '@/core/constants'
import { Icons, Pictures } from '@/core/pictures'
import { horizontalScale, perfectSize, responsiveFontSize, verticalScale } from '@/core/scaling'
import { hideToastNotify, TOAST_TOP_OFFSET, toasts, type Toast } from '@/core/toasts'

/** The tick has its own two colours. */
const LOOKS: Record<Exclude<Toast['type'], 'messageBottom'>, { icon: ImageSourcePropType; tint?: string }> = {
  success: { icon: Pictures.icon_toastA },
  error: { icon: Icons.INFO_RED, tint: AppColors.color_EE0033 },
  warning: { icon: Icons.INFO_RED, tint: AppColors.color_EA9000 },
  info: { icon: Icons.INFO_RED, tint: AppColors.color_1388CC },
  notify: { icon: Icons.INFO_RED, tint: '#c4abeb' },
}

/** A swipe takes a toast away from what it lies over. */
const swipe = PanResponder.create({
  // The capture phase asks the host before the `Pressable` inside it, so a swipe can take the
  // touch from a press. A finger that wobbles by (3, 4) has moved 5 and still taps; (8, 8) makes
  // about 11.3 and swipes. The toast goes as soon as the gesture is granted, not at its release.
  onMoveShouldSetPanResponderCapture: (_, { dx, dy }) => Math.hypot(dx, dy) > 10,
  onPanResponderGrant: hideToastNotify,
})

/** The hosts on screen in the order they came. */
const hosts = observable.array<object>([], { deep: false })

/** Draws the toast on screen. Dialogs hold one as well, since they lie above the app's own; the topmost draws. */
export const ToastHost = observer(() => {
  // An object without content serves as the host's identity. `deep: false` on the array keeps this
  // very reference; a deep array would hold an observable copy, and the comparison with `self`
  // would fail.
  const [self] = useState({})
  useEffect(() => {
    runInAction(() => hosts.push(self))
    // Removes by identity, so hosts may leave in any order.
    return () => runInAction(() => void hosts.remove(self))
  }, [self])
  const toast = toasts.current
  if (!toast || hosts.at(-1) !== self) return null
  // Has to come before the lookup in `LOOKS`, which has no entry for this type.
  if (toast.type === 'messageBottom') {
    return (
      <View style={[styles.host, styles.bottom]} pointerEvents="none">
        <View style={styles.plain}>
          <Text text={toast.text2} numberOfLines={3} style={styles.plainText} />
        </View>
      </View>
    )
  }
  if (!toast.text1) return null
  // The host spans the whole width, so `box-none` below lets touches beside the card through to
  // what it lies over.
  const { icon, tint } = LOOKS[toast.type]
  return (
    <View style={[styles.host, styles.top]} pointerEvents="box-none" {...swipe.panHandlers}>
      <Pressable style={styles.card} onPress={toast.onPress} accessibilityRole="alert" testID={`toast-${toast.type}`}>
        <View style={styles.iconBox}>
          <Image source={icon} tintColor={tint} style={styles.icon} />
        </View>
        <View style={styles.texts}>
          <Text text={toast.text1} numberOfLines={2} style={styles.title} />
          {!!toast.text2 && <Text text={toast.text2} numberOfLines={5} style={styles.message} />}
        </View>
        <CloseButton onPress={hideToastNotify} />
      </Pressable>
    </View>
  )
})

const styles = StyleSheet.create({
  host: { position: 'absolute', left: 0, right: 0, alignItems: 'center', zIndex: 1 },
  top: { top: TOAST_TOP_OFFSET },
  bottom: { bottom: verticalScale(40) },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    width: horizontalScale(343),
    minHeight: verticalScale(56),
    padding: horizontalScale(12),
    borderRadius: 12,
    borderWidth: 1,
    borderColor: AppColors.color_F2F4F7,
    backgroundColor: AppColors.color_FFFFFF,
    boxShadow: '0 4px 12px rgba(16, 24, 40, 0.12)',
  },
  iconBox: { ...perfectSize(24, 24), alignItems: 'center', justifyContent: 'center' },
  icon: perfectSize(20, 20),
  texts: { flex: 1, marginHorizontal: horizontalScale(8) },
  title: {
    fontSize: responsiveFontSize(14),
    lineHeight: 20,
    fontFamily: FontText.ROBOTO_MEDIUM,
    color: AppColors.text,
  },
  message: {
    fontSize: responsiveFontSize(12),
    lineHeight: 16,
    fontFamily: FontText.ROBOTO_REGULAR,
    color: AppColors.textQuiet,
  },
  plain: {
    width: 315,
    height: 65,
    borderRadius: 10,
    justifyContent: 'center',
    paddingHorizontal: 12,
    backgroundColor: 'rgba(231, 231, 231, 0.8)',
  },
  plainText: { textAlign: 'center', fontSize: 12, fontFamily: FontText.FS_PF_BeauSans_Pro, color: '#5d5d5d' },
})
